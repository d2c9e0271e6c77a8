/*
 * Shows the reward page for the selected tab, and offers the points tab in the normal tower.
 */
namespace Veylorn;

/// <summary>The rewards for floors, and in the normal tower those for points.</summary>
public sealed class TowerRewardWindow : TowerWebWindow
{
    public enum TabType { Accession, Point }

    [Ui] Toggle _pointTab;

    TabType _selectedTabType;

    protected override string Page => _selectedTabType == TabType.Point ? daTower.WebURLTotalPoint : daTower.GetWebUrlReward(_towerType);

    public override void Initialize(int towerId, daTower.TowerType towerType)
    {
        base.Initialize(towerId, towerType);
        _pointTab.Object.Active = towerType == daTower.TowerType.Normal;
    }

    void OnTapTabMonthly() => Select(TabType.Accession);
    void OnTapTabTotal() => Select(TabType.Point);

    void Select(TabType tab)
    {
        if (tab == _selectedTabType)
            return;
        _selectedTabType = tab;
        Sfx.Play("SE_TOUCH");
        // During the opening tween the web area isn't initialised yet. The tab is stored all the
        // same, and TweenFinishOpen then shows its page.
        if (!_isPlayingTween)
            ShowPage();
    }
}
