/*
 * Shows the points gained and the new total, and makes room for a rewards box only when there are
 * rewards. Call BringIn once per created dialog: it shifts the layout relative to its current
 * values, so a second call with rewards would shift it again.
 */
namespace Veylorn;

/// <summary>The points that a boss has brought, and the rewards that they have reached.</summary>
public sealed class NewRaidBossGetDefeatPointDialog : NewRaidNotice
{
    const float IconScale = 0.8f;

    [Ui] Label _getPoint, _totalPoint;
    [Ui] SceneObject _nullRewards, _nullPoints, _nullOk;
    [Ui] Sprite _frame;
    [Ui] CommonRewardsBox _rewardsBox;

    public static NewRaidBossGetDefeatPointDialog? Create(SceneObject? parent) =>
        Create<NewRaidBossGetDefeatPointDialog>(PanelNewRaid.Folder + "NewRaidGetDefeatPointDialog", parent);

    public void BringIn(CardResourceManager resourceManager, int point, int totalPoint, ItemDetail[]? rewards, Action callback)
    {
        const int HalfOfRewards = 110;
        Open(callback);
        (_getPoint.Text, _totalPoint.Text, _nullRewards.Active) = ($"{point:#,0}pt", $"{totalPoint:#,0}pt", rewards is { Length: > 0 });
        if (!_nullRewards.Active)
            return;
        // The frame grows by 220 while points and button move 110 apart each way, which opens a
        // gap of 220 for the box.
        _frame.Height += 2 * HalfOfRewards;
        _nullPoints.LocalY += HalfOfRewards;
        _nullOk.LocalY -= HalfOfRewards;
        _rewardsBox.Initialize(resourceManager);
        // One depth above this dialog's panel puts the rewards in front of it.
        _rewardsBox.SetRewards("撃破pt報酬", rewards, Get<Panel>()!.Depth + 1, IconScale);
    }
}
