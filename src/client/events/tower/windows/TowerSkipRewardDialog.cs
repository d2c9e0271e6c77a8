/*
 * Shows what a skip brought: points, the special skill's level before and after, and two grids of
 * reward icons. Initialize must come before BringIn, because the icons need the resource manager
 * and closing needs the callback.
 */
namespace Veylorn;

/// <summary>All that the skipped floors have brought.</summary>
public sealed class TowerSkipRewardDialog : TowerWindow
{
    const float IconScale = 0.8f;

    [Ui] Label _pointLabel, _preLvLabel, _newLvLabel;
    [Ui] Grid _clearRewardGrid, _pointRewardGrid;
    [Ui] SceneObject _clearRewardEmpty, _pointRewardEmpty;
    [Ui] Table _rewardTable;

    CardResourceManager _resourceManager;
    Action _closeCallback;

    protected override string CloseSound => "SE_TOUCH";

    public void Initialize(CardResourceManager resourceManager, Action closeCallback) => (_resourceManager, _closeCallback) = (resourceManager, closeCallback);

    public void BringIn(int point, int preLv, int newLv, TowerReward[] clearRewards, TowerReward[] pointRewards)
    {
        BringIn();
        // A lower level is logged but still shown, so odd data doesn't keep the player from the
        // rewards.
        if (newLv < preLv)
            DebugUtils.LogError("SKIP後の方がVeylornの力Lv.が下がっている");
        _pointLabel.Text = $"{NotNegative(point, "SKIP時の獲得ポイントが負の値")}pt獲得";
        (_preLvLabel.Text, _newLvLabel.Text) = ($"Lv.{NotNegative(preLv, "SKIP時の前のVeylornの力Lvが負の値")}", $"Lv.{Math.Max(newLv, 0)}");
        SetRewards(_clearRewardGrid, _clearRewardEmpty, clearRewards);
        SetRewards(_pointRewardGrid, _pointRewardEmpty, pointRewards);
        _rewardTable.RepositionNow = true;
    }

    /// <summary>
    /// Logs a negative value and shows zero in its place: -5 becomes 0, while 30 stays 30.
    /// </summary>
    static int NotNegative(int value, string complaint)
    {
        if (value < 0)
            DebugUtils.LogError(complaint);
        return Math.Max(value, 0);
    }

    void SetRewards(Grid grid, SceneObject empty, TowerReward[] rewards)
    {
        (grid.Object.Active, empty.Active) = (rewards.Length > 0, rewards.Length == 0);
        foreach (var reward in rewards)
        {
            // Icons are added to those already in the grid, so a second call on the same grid
            // would show both sets.
            var icon = Resources.Instantiate<DropItemDetailsIcon>(DropItemDetailsIcon.TemplatePath, grid.Object)!;
            icon.Object.LocalScale = new(IconScale, IconScale, 1);
            icon.Initialize(_resourceManager, isRare: false, reward.type, reward.id, reward.val, _resourceManager.GetDummyIconTex());
        }
        grid.Reposition();
    }

    protected override void TweenFinishOpen() => _rewardTable.Reposition();

    protected override void Leave()
    {
        // The callback runs first, while the window still exists.
        _closeCallback();
        base.Leave();
    }
}
