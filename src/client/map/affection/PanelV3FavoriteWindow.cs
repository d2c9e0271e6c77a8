/*
 * Offers a list of character ids in a grid, filtered and sorted by a query that is loaded and
 * saved per list type. Each initializer ends in Offer, which builds the list at once, so the
 * optional functions and the resource manager must be set before it. CreateList runs the
 * candidates through GetFilterSortList and fills the cells; the filter panel reports to
 * ExecFilterSort, which builds the list anew. SelectItem answers the chosen id, and Back answers
 * Cancelled.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Lets the player pick one of many characters, or with id 0 none. It answers the id and whether the player has cancelled.</summary>
public sealed class PanelV3FavoriteWindow : AnswerWindow<int>
{
    /// <summary>Not -1, which goods offer as "anybody".</summary>
    const int Cancelled = int.MinValue;

    [Ui] UIEndlessGrid _gridItem;
    [Ui] SceneObject _nullPanelFilterSelect;
    [Ui] Button _spriteSort;
    [Ui] Label _titleLabel, _exMessageLabel;
    [Ui] CardResourceManager _cardResourceManager;

    PanelSortFilter? _panelFilter;
    ListType _sortListType;
    int[] _inittargetList = [];
    /// <summary>
    /// Null when "nobody" can't be chosen; otherwise the text of an extra first cell with id 0.
    /// </summary>
    string? _stringCid0;
    Func<int[], int[]>? _postFilterSortListFunc;
    Func<int, bool>? _hideFavoriteFunc, _grayIconFunc;

    PartyManager Parties => field ??= new();

    /// <summary>
    /// Cancelling reaches the callback as (-1, true), because Math.Max lifts int.MinValue to -1.
    /// Choosing nobody gives (0, false).
    /// </summary>
    public void BringIn(Action<int, bool> callback) => BringIn(cid => callback(Math.Max(cid, -1), cid == Cancelled));
    public void SetExMessage(string text) => (_exMessageLabel.Text, _exMessageLabel.Object.Active) = (text, true);
    public void EnableExMessage(bool show) => _exMessageLabel.Object.Active = show;

    public override void Initialize(SceneObject? owner) => Offer(ListType.FavoriteChara, [.. DataManager.user.player?.ownedCard ?? []], "拿下");

    /// <param name="postFunc">Has the last word on the filtered and sorted list.</param>
    public void InitializeCharaGoodsInterior(int[] candidates, Func<int[], int[]>? postFunc, Func<int, bool>? hidesFavor, bool addZero)
    {
        (_postFilterSortListFunc, _hideFavoriteFunc, _titleLabel.Text) = (postFunc, hidesFavor, "選擇角色");
        Offer(ListType.CharaGoods, candidates, addZero ? "變為素色" : null);
    }

    public void InitializeCustomRoonCharaSelect(CardResourceManager cards, int[] candidates, Func<int[], int[]>? postFunc, Func<int, bool>? hidesFavor, Func<int, bool>? isTaken, bool addZero)
    {
        _cardResourceManager = cards;
        _postFilterSortListFunc = postFunc;
        _hideFavoriteFunc = hidesFavor;
        // A taken character is only marked in its cell and stays in the list.
        _grayIconFunc = isTaken;
        _titleLabel.Text = "選擇待機角色";
        Offer(ListType.CustomRoom, candidates, addZero ? "無角色" : null);
    }

    /// <summary>
    /// Uses nothing of the window, and drops ids for which no character is found. Only the filter
    /// of the query's current tab counts; the others are ignored.
    /// </summary>
    public static int[] GetFilterSortList(int[] candidates, CardQuery query, PartyManager names)
    {
        var charas = (query.Tab == FilterCategoryType.Filter_TextSearch ? FilterCharaTextSearch(candidates, query.Word) : candidates)
            .Select(cid => DataManager.chara.get(cid)).OfType<charaParameter>().Where(chara => query.Tab switch
            {
                FilterCategoryType.Filter_Normal => Passes(chara, query),
                FilterCategoryType.Filter_Voice => IsNamed(chara.voice_artist, names.GetVoiceActorList()),
                FilterCategoryType.Filter_Illust => IsNamed(chara.illustrator, names.GetGraphicDesignerList()),
                _ => true,
            });
        // LINQ's sorts are stable, so the constant key of the last arm keeps the candidates in
        // their given order, descending too.
        Func<charaParameter, object> key = query.Sort switch
        {
            SortType.Name => chara => chara.name,
            SortType.Rarity => chara => chara.rarity,
            SortType.Favor => chara => DataManager.charaFavorLv.getCharaFavorVal(chara.cid),
            _ => _ => 0,
        };
        return [.. (query.Order == SortOrder.Ascending ? charas.OrderBy(key) : charas.OrderByDescending(key)).Select(chara => chara.cid)];

        // The filters are positions in the list of known names. A position outside it gives null,
        // which can't match, since empty names are ruled out first.
        bool IsNamed(string? name, List<string> known) => query.Filters.Count == 0 || !name.IsNullOrEmpty() && query.Filters.Exists(index => known.ElementAtOrDefault(index) == name);
    }

    protected override void Back()
    {
        // While the filter panel is open, going back doesn't close this window.
        if (!_panelFilter)
            Answer(Cancelled);
    }

    protected override void Close() => Back();

    /// <summary>Within a group any chosen value will do; every group has to agree.</summary>
    static bool Passes(charaParameter chara, CardQuery query)
    {
        // The order has to follow the numbers of jobtype, which is used as an index below: jobtype
        // 2 is looked up as Wizard.
        FilterType[] jobs = [FilterType.Warrior, FilterType.Archery, FilterType.Wizard, FilterType.Healer, FilterType.Shield];
        var chosen = query.Filters.ConvertAll(value => (FilterType)value);
        // Rarity_5 is the lowest value and Rarity_1 the highest, so the rarity is counted
        // downwards: rarity 1 gives Rarity_1, rarity 3 gives Rarity_1 - 2. This needs the five
        // values to be consecutive.
        var rarities = chosen.FindAll(type => type is >= FilterType.Rarity_5 and <= FilterType.Rarity_1);
        // With Warrior, Archery and Rarity_5 chosen, a character passes as either job but only
        // with that rarity. A jobtype beyond the table fails as soon as any job is chosen.
        return (!chosen.Exists(jobs.Contains) || (int)chara.jobtype < jobs.Length && chosen.Contains(jobs[(int)chara.jobtype]))
            && (rarities.Count == 0 || rarities.Contains(FilterType.Rarity_1 - (chara.rarity - 1)))
            && (query.Homes.Count == 0 || query.Homes.Contains(chara.home) || query.IsBattleHomeIncluded && query.Homes.Contains(chara.battle_home))
            && (query.Presents.Count == 0 || CheckFilterPresentItem(chara.cid, query.Presents));
    }

    void Offer(ListType kind, int[] candidates, string? nobody)
    {
        (_sortListType, _inittargetList, _stringCid0) = (kind, candidates, nobody);
        _dialogRoot.Active = true;
        CreateList(Parties.LoadQuery(kind));
    }

    void CreateList(CardQuery query)
    {
        var found = GetFilterSortList(_inittargetList, query, Parties);
        found = _postFilterSortListFunc?.Invoke(found) ?? found;
        // The 0 is added after filtering, sorting and the caller's function, so none of them can
        // remove or move it.
        int[] ids = _stringCid0 is null ? found : [0, .. found];
        _gridItem.Show<V3FavoriteItem>(ids.Length, (cell, index) =>
        {
            var cid = ids[index];
            cell.Initialize(Object, _cardResourceManager);
            cell.Cid0String = _stringCid0 ?? "";
            cell.SetCharaId(cid);
            cell.EnableFaverPoint(cid > 0 && _hideFavoriteFunc?.Invoke(cid) != true);
            cell.SetTaken(_grayIconFunc?.Invoke(cid) == true);
        });
        _spriteSort.Get<Sprite>()!.SpriteName = _spriteSort.NormalSprite = query.IsFiltered ? "Com_Button02_Normal05" : "Com_Button02_Normal06";
    }

    void SelectItem(int cid) => Answer(cid);

    void OnTapSort()
    {
        Sfx.Play("SE_TOUCH");
        // Tests false for a destroyed panel as well as for null, so a second tap doesn't create
        // another panel over an open one.
        if (!_panelFilter)
            _panelFilter = PanelSortFilter.Create(_nullPanelFilterSelect, ExecFilterSort, Parties, _sortListType);
        PanelDepth.SetDepthToAllChildren(_nullPanelFilterSelect, Get<Panel>()!.Depth + 10);
        _panelFilter?.Open(Parties.LoadQuery(_sortListType));
    }

    void ExecFilterSort(bool ok)
    {
        // Without ok the saved query and the list stay as they were; the panel is destroyed either
        // way, which lets Back work again.
        if (ok && _panelFilter?.GetQuery() is { } query)
        {
            Parties.SaveQuery(_sortListType, query);
            CreateList(query);
        }
        _panelFilter?.Dismiss(destroy: true);
        _panelFilter = null;
    }
}
