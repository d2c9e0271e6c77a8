/*
 * Builds button groups for one sort order and three filters, and leaves the choice to be read
 * through getters after the answer. Initialize must run before them, since it creates the groups
 * and presses the buttons of the selection it is given. The buttons work with plain numbers:
 * FilterType values for reward and rarity, home ids for place.
 */
namespace Veylorn;

/// <summary>The order and the filters of the list of characters' quests. It answers whether they are to be applied.</summary>
public sealed class QuestJumpSelectFilter : AnswerWindow<bool>
{
    public enum SortType { Rarity_High, Rarity_Low, Name, Max }
    public enum FilterCategory { Reward, Rarity, Place, Max }
    public enum FilterType { Type_Arousal, Type_Item, Rarity_5, Rarity_4, Rarity_3, Rarity_2, Rarity_1, Max }

    [Ui] FilterGroupStack _filterTable;

    readonly Dictionary<FilterCategory, FilterButtonList> _filters = [];
    FilterButtonList _sorts;

    /// <summary>
    /// With nothing selected this gives 0, which is Rarity_High.
    /// </summary>
    public SortType GetSelectedSort() => (SortType)_sorts.GetSelectedIndexList().FirstOrDefault();
    public List<FilterType> GetSelectedFilter() => [.. Chosen(FilterCategory.Reward).Concat(Chosen(FilterCategory.Rarity)).Select(index => (FilterType)index)];
    public List<int> GetSelectedHomeFilter() => Chosen(FilterCategory.Place);

    public void Initialize(SceneObject parent, List<FilterType> selectedFilter, List<int> selectedHome, SortType selectedSort)
    {
        (_owner, _dialogRoot.Active) = (parent, true);
        // Only homes of owned cards are offered. OfType drops the cards for which no home was
        // found.
        var homes = (DataManager.user.player?.ownedCard ?? []).Select(cid => DataManager.home.find(DataManager.chara.get(cid)?.home ?? -1)).OfType<HomeDesc>();
        _sorts = _filterTable.Add("排序", 0, ["稀有度高", "稀有度低", "名稱"], 3, single: true).Buttons;
        _filters[FilterCategory.Reward] = _filterTable.Add("報酬", (int)FilterType.Type_Arousal, ["能力覺醒", "道具"], 3).Buttons;
        // Numbering starts at Rarity_5, 2, so the names must follow the enum: "SSR" is 2 and "N"
        // is 6.
        _filters[FilterCategory.Rarity] = _filterTable.Add("稀有度", (int)FilterType.Rarity_5, ["SSR", "SR", "R", "HN", "N"], 3).Buttons;
        _filters[FilterCategory.Place] =
            _filterTable.Add("所屬", homes.Distinct().OrderBy(home => home.home_id).Select(home => KeyValuePair.Create(home.home_id, home.name ?? "")), 3).Buttons;
        _filterTable.AdjustWindowSize();
        _sorts.SetButtonEnable([(int)selectedSort]);
        // Reward and rarity both get the whole list, as their numbers, 0 to 1 and 2 to 6, don't
        // overlap.
        foreach (var (category, buttons) in _filters)
            buttons.SetButtonEnable(category == FilterCategory.Place ? selectedHome : selectedFilter.ConvertAll(type => (int)type));
    }

    protected override void Ok() => Answer(true, "SE_FIX");
    protected override void Cancel() => Answer(false, "SE_CANCEL");
    protected override void Back() => Cancel();
    /// <summary>
    /// Sent on destruction, whichever answer was given.
    /// </summary>
    protected override void OnDestroy() => _owner?.Send("DestroyedFilterWindow");

    List<int> Chosen(FilterCategory category) => _filters[category].GetSelectedIndexList();

    void OnTapDefault()
    {
        Sfx.Play("SE_TOUCH");
        // The sort order isn't in _filters, so it keeps its selection.
        foreach (var group in _filters.Values)
            group.SetResetAll();
    }
}
