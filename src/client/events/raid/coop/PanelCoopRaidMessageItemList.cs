/*
 * Keeps the attackers as they came and builds the rows from a sorted copy, so that OnTapSort can
 * switch the order without new data. Initialize may be called again and keeps the order last
 * chosen.
 */
namespace Veylorn;

/// <summary>Everybody's attacks on a raging boss, by damage or by number.</summary>
public sealed class PanelCoopRaidMessageItemList : Component
{
    public enum SortType { Damage, Count }

    static readonly string[] _labelTextList = ["傷害順序", "回數順序"];

    [Ui] Grid _gridMessageItem;
    [Ui] ScrollView _scrollView;
    [Ui] Label _sortButtonLabel;

    readonly List<CoopRaidMessageItem> _coopRaidMessageItemList = [];
    RaidAttacker[] _itemList = [];
    SortType _currentSortType;

    /// <summary>
    /// A missing list and null entries are both accepted. The other number breaks ties: by damage,
    /// 500 in 3 attacks comes before 500 in 2. The cast to long gives both tuples the same type.
    /// </summary>
    public static RaidAttacker[] Sorted(IEnumerable<RaidAttacker?>? attackers, SortType type) => [.. (attackers ?? []).OfType<RaidAttacker>()
        .OrderByDescending(player => type == SortType.Damage ? (player.damage, player.combo_cnt) : ((long)player.combo_cnt, player.damage))];

    public void Initialize(RaidInfo raidInfo)
    {
        _itemList = raidInfo.attacker ?? [];
        CreateList(_currentSortType);
    }

    /// <summary>
    /// The button names the order now in use, so _labelTextList must follow the order of SortType.
    /// The grid is laid out after the rows change, and only then does the view return to the top.
    /// </summary>
    void CreateList(SortType sortType)
    {
        (_currentSortType, _sortButtonLabel.Text) = (sortType, _labelTextList[(int)sortType]);
        _coopRaidMessageItemList.Refill(Sorted(_itemList, sortType), PanelRaid.CoopFolder + "CoopRaidMessageItem", _gridMessageItem.Object,
            (row, player) => row.Initialize(player.name, player.damage, player.combo_cnt));
        _gridMessageItem.Reposition();
        _scrollView.ResetPosition();
    }

    void OnTapSort()
    {
        Sfx.Play("SE_TOUCH");
        CreateList(_currentSortType == SortType.Damage ? SortType.Count : SortType.Damage);
    }
}
