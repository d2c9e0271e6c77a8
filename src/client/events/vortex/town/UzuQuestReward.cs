/*
 * Shows a stage's reward and whether it has been received. Initialize picks the icon, the tag and
 * the layout, and SetSelected then colours them, so it relies on the _isGot stored before.
 */
namespace Veylorn;

/// <summary>What a stage gives the first time in each period.</summary>
public sealed class UzuQuestReward : Component
{
    const float SoulPieceRewardIconPosX = -18, NormalItemRewardIconPosX = 0;

    static readonly Color Gray = Color.Parse("4C4C4C"), Half = new(0.5f, 0.5f, 0.5f);
    static readonly Color RewardLabelColor = Color.Parse("0FFFE9"), RewardLabelGrayColor = Color.Parse("076960");
    static readonly Color GotLabelColor = Color.Parse("A8601C"), GotLabelGrayColor = Color.Parse("47290B");

    [Ui] SceneObject _itemPos, _rewardTag, _gotTag;
    [Ui] Label _numLabel, _rewardLabel, _gotLabel;
    [Ui] RewardItemIcon _rewardIcon;

    bool _isGot;

    public void Initialize(UzuStageReward? stageReward, bool isGot)
    {
        (Object.Active, _isGot, _rewardTag.Active, _gotTag.Active) = (stageReward is not null, isGot, !isGot, isGot);
        // A stage without a reward leaves the whole object inactive.
        if (stageReward is null)
            return;
        // Soul pieces show their amount, such as ×5, and move 18 to the left; other items show no
        // number.
        var isSoulPiece = UzuGauge.IsSoulPiece(stageReward.type, stageReward.id);
        (_itemPos.LocalX, _numLabel.Text) = isSoulPiece ? (SoulPieceRewardIconPosX, $"×{stageReward.val}") : (NormalItemRewardIconPosX, "");
        _rewardIcon.SetIcon(SeqMap._uzuTownID, new(stageReward.type, stageReward.id, stageReward.val), QuestType.Other, isClosed: true);
    }

    public void SetSelected(bool selected)
    {
        // A received reward stays dark grey even when selected; only the two labels still follow
        // the selection.
        var color = _numLabel.Color = _isGot ? Gray : selected ? Color.White : Half;
        _rewardIcon.SetIconColor(color.R, color.G, color.B, 1);
        (_rewardLabel.Color, _gotLabel.Color) = selected ? (RewardLabelColor, GotLabelColor) : (RewardLabelGrayColor, GotLabelGrayColor);
    }
}
