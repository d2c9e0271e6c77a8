/*
 * Joins the sort panel and the filter tabs into one window and turns their state into a CardQuery.
 * CreatePanel decides which tabs the kind of list gets, Initialize loads a query into them, and
 * BringIn shows the window; Open does the last two. While it is open, _curTabType names the tab in
 * front, and every read of the result goes through that tab. OK and cancel only report true or
 * false to the callback, so the owner reads the choices itself.
 */
using System.Numerics;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>
/// The window in which the player sorts and filters a card list. It neither saves nor filters. Its owner opens it with
/// <c>Open(model.LoadQuery(kind))</c> and, on the answer true, saves <see cref="GetQuery"/>, rebuilds its list and dismisses it.
/// </summary>
public sealed partial class PanelSortFilter : Component, IWindow
{
    public enum SearchWordType : sbyte { Chara, Skill, Denju, Ability, KAbility, WAbility, Max }

    /// <summary>A word, and where it is looked for.</summary>
    public readonly record struct SearchWordData(SearchWordType _type, string _word);

    public const string TemplatePath = "2D/Prefab/Party/Ver3/PanelFilterSelect";

    public static readonly SearchWordData NullSearchWordData = new(SearchWordType.Chara, "");

    /// <summary>
    /// The sequence in which the headers are laid out. It is separate from _panelFilterList, which
    /// is indexed by the value of the category.
    /// </summary>
    static readonly FilterCategoryType[] TabOrder =
    [
        FilterCategoryType.Filter_Normal, FilterCategoryType.Filter_Union, FilterCategoryType.Filter_Voice, FilterCategoryType.Filter_Illust,
        FilterCategoryType.Filter_TextSearch,
    ];

    [Ui] PanelSort _panelSort;
    [Ui] Tween _tween;

    /// <summary>By <see cref="FilterCategoryType"/>.</summary>
    [Ui] PanelFilterBase[] _panelFilterList;

    Vector3 _tabBasePos, _tabAddPos;
    ListType _panelType;
    FilterCategoryType _curTabType;
    Action<bool>? _callback;

    PanelFilterBase Front => _panelFilterList[(int)_curTabType];

    public static PanelSortFilter? Create(SceneObject? nullFilter, Action<bool>? callback, PartyManager? partyManager, ListType panelType)
    {
        // Without a parent to hang from, no window is made and the caller gets null.
        var panel = nullFilter ? Resources.Instantiate<PanelSortFilter>(TemplatePath, nullFilter) : null;
        panel?.CreatePanel(callback, partyManager, panelType);
        return panel;
    }

    /// <summary>Makes the tabs, once. The window is hidden until it is brought in.</summary>
    /// <param name="partyManager">Only lists with voices and illustrators need one.</param>
    public void CreatePanel(Action<bool>? callback, PartyManager? partyManager, ListType panelType)
    {
        (_callback, _panelType) = (callback, panelType);
        var offered = Array.FindAll(TabOrder, tab => panelType.HasTab(tab));
        // These flags are the record of which tabs are offered: Initialize and SwitchTab later
        // pick their tabs by them.
        foreach (var tab in TabOrder)
            _panelFilterList[(int)tab].Object.Active = offered.Contains(tab);
        foreach (var (place, tab) in offered.Index())
        {
            var panel = _panelFilterList[(int)tab];
            panel.CreateFilterPanel(panelType, tab switch
            {
                FilterCategoryType.Filter_Voice => partyManager?.GetVoiceActorList(),
                FilterCategoryType.Filter_Illust => partyManager?.GetGraphicDesignerList(),
                _ => null,
            });
            // A single tab leaves nothing to switch between, so its header is hidden.
            panel.ShowTab(offered.Length > 1);
            // The place counts offered tabs only, so a missing one leaves no gap: with normal,
            // union and illustrator tabs, the last sits at the base plus 2 steps, not 3.
            panel.NullTab.LocalPosition = _tabBasePos + place * _tabAddPos;
        }
        Object.Active = false;
    }

    public void Open(CardQuery query, bool isEnableEventAbility = false)
    {
        Initialize(query, isEnableEventAbility);
        BringIn();
    }

    public void Initialize(CardQuery query, bool isEnableEventAbility = false)
    {
        _panelSort.InitializePanel(_panelType, query.Sort, query.Order);
        // A query may name a tab that this kind of list lacks; the normal tab then comes to the
        // front. This must be settled before the loop, which compares each tab with Front.
        _curTabType = _panelType.HasTab(query.Tab) ? query.Tab : FilterCategoryType.Filter_Normal;
        // The tab in front gets the query itself, the others a new one that carries just the sort
        // key, so choices made for one tab are not read as those of another.
        foreach (var tab in _panelFilterList.Where(static tab => tab.Object.Active))
            tab.InitializeFilter(tab == Front ? query : new(query.Sort), isEnableEventAbility);
    }

    public void BringIn()
    {
        Object.Active = true;
        SwitchTab();
        _tween.Restart();
    }

    /// <summary>
    /// Without destroy the window is merely hidden, and Open can show it again without another
    /// CreatePanel.
    /// </summary>
    public void Dismiss(bool destroy = false)
    {
        Object.Active = false;
        if (destroy)
            Object.Destroy();
    }

    public bool IsPanelIn() => Object.Active;
    public bool IsOpen() => IsPanelIn();
    public ListType GetCurrentPanelType() => _panelType;
    public FilterCategoryType GetSelectedFilterType() => _curTabType;
    public SortType GetSelectedSort() => _panelSort.GetSelectedSort();
    public SortOrder GetSortOrder() => _panelSort.GetSelectedOrder();

    /// <summary>All that the player has chosen: the sorting, and the filter of the tab in front.</summary>
    public CardQuery GetQuery() => Front.Fill(new(GetSelectedSort(), GetSortOrder()) { Tab = _curTabType });

    /// <summary>
    /// Built anew from the buttons at each call, so it follows the player's taps even before OK.
    /// </summary>
    public List<int> GetSelectedFilter() => GetQuery().Filters;
    public List<string>? GetSelectedFilterTxt() => Front.GetSelectedFilterTxt();
    public List<int>? GetSelectedFilterHome() => Selected(FilterGroup.Location);
    public List<int>? GetSelectedFilterKizuna() => Selected(FilterGroup.KizunaAbility);
    public List<int>? GetSelectedFilterUzuEnemy() => Selected(FilterGroup.UzuEnemy);
    public List<int>? GetSelectedFilterAbility() => Selected(FilterGroup.Ability);
    public List<int>? GetSelectedFilterPresentItem() => Selected(FilterGroup.PresentItem);
    public bool IsBattleHomeIncluded() => GetQuery().IsBattleHomeIncluded;
    public bool IsWeaponAbilityIncluded() => GetQuery().IsWeaponAbilityIncluded;
    public AbilityFilterInfo? GetSelectedFilterUnion() => GetQuery().Union;
    public SearchWordData GetSearchWord() => GetQuery().Word;

    protected override void OnFrame()
    {
        if (SequenceManager.PollBackButton(this))
            OnSelectCancel();
    }

    /// <summary>
    /// Null when the tab in front is not a PanelArcanaFilter, whatever was chosen elsewhere.
    /// </summary>
    List<int>? Selected(FilterGroup group) => (Front as PanelArcanaFilter)?.GetSelected(group);

    void OnSelectTab(SceneObject header)
    {
        Sfx.Play("SE_TOUCH");
        // The position in _panelFilterList is the category's value, so the index found can be
        // cast. The header must belong to one of the tabs.
        _curTabType = (FilterCategoryType)Array.FindIndex(_panelFilterList, tab => tab.NullTab == header);
        SwitchTab();
    }

    void OnSelectDefault()
    {
        Sfx.Play("SE_TOUCH");
        // Resets the tab in front; the sort key and order stay as they are.
        Front.SetDefault();
    }

    void OnSelectOK()
    {
        Sfx.Play("SE_FIX");
        // The window stays open here, so that the owner can still read GetQuery before it
        // dismisses it.
        _callback?.Invoke(true);
    }

    void OnSelectCancel()
    {
        Sfx.Play("SE_CANCEL");
        // The owner hears of the cancel while the window is still active, since Dismiss comes
        // after.
        _callback?.Invoke(false);
        Dismiss();
    }

    /// <summary>Only one tab's filter is ever in force, so the others forget theirs.</summary>
    void SwitchTab()
    {
        // Runs on opening and on each change of tab, so going to another tab and back loses what
        // was chosen on the first.
        foreach (var tab in _panelFilterList.Where(tab => tab.Object.Active))
        {
            if (tab != Front)
                tab.SetDefault();
            tab.SelectTab(tab == Front);
        }
    }
}
