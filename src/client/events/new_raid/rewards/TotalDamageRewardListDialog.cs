/*
 * Builds a row for each reward from the game info and scrolls to the one to earn next. BringIn
 * makes the rows, and the scrolling follows once the opening tween has finished.
 */
namespace Veylorn;

/// <summary>All rewards for the damage to one raging boss; it opens on the next one.</summary>
public sealed class TotalDamageRewardListDialog : NewRaidNotice
{
    [Ui] Label _nowDamageLabel;
    [Ui] ScrollView _scrollView;
    [Ui] Grid _grid;

    readonly List<TotalDamageRewardItem> _itemList = [];

    public static TotalDamageRewardListDialog? Create(SceneObject? parent) =>
        Create<TotalDamageRewardListDialog>(PanelNewRaid.Folder + "TotalDamageRewardListDialog", parent);

    public void BringIn(CardResourceManager resourceManager, long nowDamage)
    {
        Open(null);
        _nowDamageLabel.Text = $"{nowDamage:#,0}";
        // Damage equal to the border already counts as cleared.
        _itemList.Refill(DataManager.gameinfo.new_raid?.GetTotalDamageRewardList() ?? [], PanelNewRaid.Folder + "TotalDamageRewardItem", _grid.Object,
            (row, reward) => row.SetReward(resourceManager, reward, cleared: nowDamage >= reward._border));
        _grid.Reposition();
    }

    protected override void TweenFinishOpen() => FocusTargeting();

    void FocusTargeting()
    {
        // The first row not cleared is chosen, or the last row when all are cleared; an empty list
        // leaves the view alone.
        if ((_itemList.Find(row => !row.Cleared) ?? _itemList.LastOrDefault()) is { } next)
            _scrollView.Focus(next.Object);
    }
}
