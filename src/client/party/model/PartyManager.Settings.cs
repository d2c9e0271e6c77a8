/*
 * Holds the sorting and filter choices in static arrays indexed by ListType and mirrors them in
 * LocalSettings under keys that start with SettingsKey. LoadAllSortFilterData fills the arrays;
 * LoadQuery then gives a screen its own copy, and SaveQuery writes a query back through the Save
 * method that suits its tab. One tab per kind is in force, and choices such as homes or the search
 * word read as empty while another is chosen. The arrays are shared by all models, but positions
 * of voices and illustrators belong to one model, so those are worked out again from stored names.
 */
using System.Globalization;
using static Veylorn.PanelSortFilter;
using static Veylorn.PartyManager.FilterCategoryType;

namespace Veylorn;

// How the player sorts and filters each card list, by kind. Homes, abilities, presents and people are stored by their
// names, so that the choice outlives a change of the tables.
public sealed partial class PartyManager
{
    public const string PrefsTargetFilterNameBase = "TargetCardFilter4";
    public const int FilterIdxMax = (int)ListType.Max, SearchWordLimit = 10;

    public static readonly SortType[] _cardSortType = PerKind(kind => kind.DefaultSort());
    public static readonly SortOrder[] _cardSortOrder = PerKind(kind => kind.DefaultOrder());
    public static readonly FilterCategoryType[] _cardFilterCategories = new FilterCategoryType[FilterIdxMax];
    public static readonly List<int>[] _cardFilterIdxList = PerKind(_ => new List<int>());
    /// <summary>
    /// A null slot means that the kind does not offer this choice, and loading and saving skip it.
    /// These four arrays must stay above NamedChoices: static fields are initialised in textual
    /// order, and the table takes the array references.
    /// </summary>
    public static readonly List<int>?[] _cardFilterHomeIdxList = ListsFor(CardListRules.HasHomeFilter);
    public static readonly List<int>?[] _cardFilterAbilityIdxList = ListsFor(CardListRules.HasAbilityFilter);
    public static readonly List<int>?[] _cardFilterPresentItemList = ListsFor(CardListRules.HasPresentFilter);
    public static readonly List<int>?[] _cardFilterKizunaIdxList = ListsFor(CardListRules.IsKizunaList);
    public static readonly bool[] _isBattleHomeIncludedList = new bool[FilterIdxMax], _isWeaponAbilityIncludedList = new bool[FilterIdxMax];
    public static readonly SearchWordData[] _cardFilterSearchWords = PerKind(_ => NullSearchWordData);
    /// <summary>
    /// Null means not loaded yet; LoadCardFilterUnionList fills the slot on first request.
    /// </summary>
    static readonly AbilityFilterInfo?[] _cardUnionFilterList = new AbilityFilterInfo?[FilterIdxMax];

    /// <summary>The choices that are stored by name: where they are kept, under which key, and what they are called.</summary>
    static readonly (List<int>?[] Lists, string Suffix, Func<ListType, IEnumerable<KeyValuePair<int, string>>> Names)[] NamedChoices =
    [
        (_cardFilterHomeIdxList, "_Home", HomeNames),
        (_cardFilterKizunaIdxList, "_Kizuna", _ => skillParameter.GetKizunaFilterIndexNameList()),
        (_cardFilterAbilityIdxList, "_Ability", _ => skillParameter.GetAbilityFilterIndexNameList()),
        (_cardFilterPresentItemList, "_PItem", _ => DataManager.headquarters.belovedItem.GetPresentItemFilterIndexNameList()),
    ];

    /// <summary>
    /// The enum member's name is part of the key, so renaming a ListType member cuts its list off
    /// from the stored settings.
    /// </summary>
    public static string SettingsKey(ListType kind) => $"CardFilter4_{kind}";

    /// <summary>Begins from the defaults, so that nothing of the last player stays.</summary>
    public static void LoadAllSortFilterData()
    {
        // A model is needed because voices and illustrators are looked up in the lists of an
        // instance. Without a player the filters stay cleared.
        var model = DataManager.user.player is null ? null : new PartyManager();
        for (ListType kind = 0; kind < ListType.Max; kind++)
        {
            LoadCardSort(kind);
            ClearFilters(kind);
            // ClearFilters leaves the union filter alone, so it is dropped here and read again
            // when next asked for.
            _cardUnionFilterList[(int)kind] = null;
            model?.LoadCardFilter(kind);
        }
    }

    public static void LoadCardSort(ListType kind)
    {
        // A missing entry reads as -1, which fails the range test below and so gives the kind's
        // default.
        var sort = (SortType)LocalSettings.GetInt(SettingsKey(kind) + "_CardSort", -1);
        var order = (SortOrder)LocalSettings.GetInt(SettingsKey(kind) + "_CardSortOrder", -1);
        _cardSortType[(int)kind] = sort is >= 0 and < SortType.Max ? sort : kind.DefaultSort();
        _cardSortOrder[(int)kind] = order is >= 0 and < SortOrder.Max ? order : kind.DefaultOrder();
    }

    /// <summary>What is damaged, or names something that is gone, is left out.</summary>
    public void LoadCardFilter(ListType kind)
    {
        var (at, key) = ((int)kind, SettingsKey(kind));
        ClearFilters(kind);
        // Splitting an empty text gives one empty part, which the pattern refuses, so a kind with
        // nothing stored stays on the normal tab.
        if (LocalSettings.GetText(key).Split(',') is [not "" and var tabName, .. var values])
        {
            // Leaving here keeps the whole kind at its cleared state; the named choices, flags and
            // search word below are not read either.
            if (!IsValidFilterTab(kind, tabName))
                return;
            // Parse cannot fail, since the text has just been matched against the exact member
            // names.
            var tab = _cardFilterCategories[at] = Enum.Parse<FilterCategoryType>(tabName);
            _cardFilterIdxList[at].AddRange(values.Select(value => ReadValue(tab, value)).Where(value => value >= 0));
        }
        foreach (var (lists, suffix, names) in NamedChoices)
            if (lists[at] is { } list && LocalSettings.GetText(key + suffix) is not "" and var stored)
            {
                var chosen = Array.ConvertAll(stored.Split(','), FromBase64);
                // Damaged parts decode to "", so entries with an empty name are excluded;
                // otherwise one damaged part would select them.
                list.AddRange(names(kind).Where(entry => entry.Value != "" && chosen.Contains(entry.Value)).Select(entry => entry.Key));
            }
        _isBattleHomeIncludedList[at] = kind.HasHomeFilter() && LocalSettings.GetInt(key + "_IsBattleHomeIncluded") != 0;
        _isWeaponAbilityIncludedList[at] = kind.HasAbilityFilter() && LocalSettings.GetInt(key + "_IsWeaponAbilityIncluded") != 0;
        var type = LocalSettings.GetInt(key + "_SearchType");
        _cardFilterSearchWords[at] = new(
            type is >= 0 and < (int)SearchWordType.Max ? (SearchWordType)type : SearchWordType.Chara,
            ConvertTextSearchFormat(LocalSettings.GetText(key + "_SearchWord"), SearchWordLimit));
    }

    /// <summary>A copy of everything that is in force for a kind. Kinds without settings have no filter.</summary>
    public CardQuery LoadQuery(ListType kind) => !kind.HasSettings() ? new(LoadCardSortType(kind), LoadCardSortOrder(kind))
        : new(LoadCardSortType(kind), LoadCardSortOrder(kind))
        {
            Filters = [.. LoadCardFilterList(kind)],
            Tab = _cardFilterCategories[(int)kind],
            Homes = [.. LoadCardFilterHomeList(kind)],
            Abilities = [.. LoadCardFilterAbilityList(kind)],
            Presents = [.. LoadCardFilterPresentItemList(kind)],
            KizunaAbilities = [.. LoadCardFilterKizunaAbi(kind)],
            IsBattleHomeIncluded = LoadIsBattleHomeIncluded(kind),
            IsWeaponAbilityIncluded = LoadIsWeaponAbilityIncluded(kind),
            Word = LoadCardSearchWord(kind),
            Union = LoadCardFilterUnionList(kind),
        };

    /// <summary>Stores the sorting, and the choices of the query's tab.</summary>
    public void SaveQuery(ListType kind, CardQuery query)
    {
        SaveCardSortType(kind, query.Sort);
        SaveCardSortOrder(kind, query.Order);
        switch (query.Tab)
        {
            case Filter_Union:
                // Stored for the kind inside query.Union, not for the kind argument, so the two
                // must agree.
                SaveCardFilterUnion(query.Tab, query.Union);
                break;
            case Filter_TextSearch:
                SaveCardFilterTextSearch(kind, query.Tab, query.Word);
                break;
            case Filter_Voice or Filter_Illust:
                // The query holds positions in this model's lists, and the overload for these tabs
                // takes names.
                SaveCardFilterList(kind, query.Tab, [.. NamesAt(query.Tab, query.Filters)]);
                break;
            default:
                // Supporter lists hand over their abilities in the parameter that carries homes
                // for other kinds.
                SaveCardFilterList(kind, query.Tab, query.Filters, kind.IsKizunaList() ? query.KizunaAbilities : query.Homes,
                    query.Abilities, query.Presents, query.IsBattleHomeIncluded, query.IsWeaponAbilityIncluded);
                break;
        }
    }

    /// <summary>
    /// Without settings of its own, CheckSelling takes over the sorting of SellChara, as it does
    /// for the order below.
    /// </summary>
    public static SortType LoadCardSortType(ListType kind) =>
        kind.HasSettings() ? _cardSortType[(int)kind] : kind == ListType.CheckSelling ? LoadCardSortType(ListType.SellChara) : SortType.Party;

    public static SortOrder LoadCardSortOrder(ListType kind) =>
        kind.HasSettings() ? _cardSortOrder[(int)kind] : kind == ListType.CheckSelling ? LoadCardSortOrder(ListType.SellChara) : SortOrder.Descending;

    /// <summary>Voices and illustrators are numbered by each model anew.</summary>
    public List<int> LoadCardFilterList(ListType kind)
    {
        if (!kind.HasSettings())
            return [];
        // The shared list may hold positions worked out by another model, so it is rebuilt from
        // storage against this one. The reload clears the kind first, so changes that were not
        // stored are lost. LoadQuery asks for this list before the tab and the other choices, so
        // that those are read after the reload.
        if (_cardFilterCategories[(int)kind] != Filter_Normal)
            LoadCardFilter(kind);
        // This is the shared list itself, not a copy, so changing it changes the settings in
        // memory.
        return _cardFilterIdxList[(int)kind];
    }

    public static List<int> LoadCardFilterHomeList(ListType kind) => InForce(kind, _cardFilterHomeIdxList);
    public static List<int> LoadCardFilterAbilityList(ListType kind) => InForce(kind, _cardFilterAbilityIdxList);
    public static List<int> LoadCardFilterPresentItemList(ListType kind) => InForce(kind, _cardFilterPresentItemList);
    public static List<int> LoadCardFilterKizunaAbi(ListType kind) => InForce(kind, _cardFilterKizunaIdxList);
    public static bool LoadIsBattleHomeIncluded(ListType kind) => IsOnTab(kind, Filter_Normal) && _isBattleHomeIncludedList[(int)kind];
    public static bool LoadIsWeaponAbilityIncluded(ListType kind) => IsOnTab(kind, Filter_Normal) && _isWeaponAbilityIncludedList[(int)kind];
    public static SearchWordData LoadCardSearchWord(ListType kind) => IsOnTab(kind, Filter_TextSearch) ? _cardFilterSearchWords[(int)kind] : NullSearchWordData;

    /// <summary>
    /// With settings, one instance is made on first use and handed out again; without, each call
    /// makes a new one with nothing loaded.
    /// </summary>
    public static AbilityFilterInfo LoadCardFilterUnionList(ListType kind) =>
        kind.HasSettings() ? _cardUnionFilterList[(int)kind] ??= new(kind, load: true) : new(kind, load: false);

    public static void SaveCardSortType(ListType kind, SortType sort)
    {
        if (kind.HasSettings())
            Store(kind, "_CardSort", (int)(_cardSortType[(int)kind] = sort));
    }

    public static void SaveCardSortOrder(ListType kind, SortOrder order)
    {
        if (kind.HasSettings())
            Store(kind, "_CardSortOrder", (int)(_cardSortOrder[(int)kind] = order));
    }

    /// <param name="extraList">Homes; in lists of supporters their abilities, in the vortex its enemies.</param>
    public void SaveCardFilterList(ListType kind, FilterCategoryType tab, List<int>? idxList, List<int>? extraList, List<int>? abilityList,
        List<int>? presentList, bool isBattleHomeIncluded, bool isWeaponAbilityIncluded)
    {
        if (!kind.HasSettings())
            return;
        var (at, key) = ((int)kind, SettingsKey(kind));
        // The other overload sets the tab and the main entry for people. The named choices and
        // flags below are stored for these tabs as well.
        if (tab is Filter_Voice or Filter_Illust)
            SaveCardFilterList(kind, tab, [.. NamesAt(tab, idxList ?? [])]);
        else
        {
            _cardFilterCategories[at] = tab;
            // The tab's name comes first, then the values: 3 and 5 on the normal tab are stored as
            // Filter_Normal,3,5, the form that LoadCardFilter splits.
            LocalSettings.Set(key, string.Join(',', Refill(_cardFilterIdxList[at], idxList).Select(value => $"{value}").Prepend($"{tab}")));
        }
        // Zip pairs these with NamedChoices by position, so both must keep the order homes,
        // supporters' abilities, abilities, presents. extraList stands twice because it serves
        // either of the first two, depending on the kind.
        List<int>?[] choices = [kind.IsKizunaList() ? null : extraList, extraList, abilityList, presentList];
        // The home list of a supporter kind is left as it is, in memory and in storage. An empty
        // choice is stored as "", which loading skips.
        foreach (var ((lists, suffix, names), chosen) in NamedChoices.Zip(choices))
            if (lists[at] is { } list && !(kind.IsKizunaList() && lists == _cardFilterHomeIdxList))
                LocalSettings.Set(key + suffix, Refill(list, chosen).Count == 0 ? ""
                    : string.Join(',', names(kind).Where(entry => list.Contains(entry.Key)).Select(entry => ToBase64(entry.Value))));
        (_isBattleHomeIncludedList[at], _isWeaponAbilityIncludedList[at]) = (isBattleHomeIncluded, isWeaponAbilityIncluded);
        LocalSettings.Set(key + "_IsBattleHomeIncluded", isBattleHomeIncluded ? 1 : 0);
        // Store also calls Save, which covers the Set calls above it.
        Store(kind, "_IsWeaponAbilityIncluded", isWeaponAbilityIncluded ? 1 : 0);
    }

    /// <summary>For the tabs of voices and illustrators.</summary>
    public void SaveCardFilterList(ListType kind, FilterCategoryType tab, List<string>? names)
    {
        if (!kind.HasSettings() || tab is not (Filter_Voice or Filter_Illust))
            return;
        names ??= [];
        _cardFilterCategories[(int)kind] = tab;
        // Names that this model's cards lack have index -1 and are left out of the list in memory.
        Refill(_cardFilterIdxList[(int)kind], [.. names.Select(name => PeopleOf(tab).IndexOf(name)).Where(index => index >= 0)]);
        // All the names are stored, even those just left out, so a model whose cards include them
        // finds them again.
        LocalSettings.Set(SettingsKey(kind), string.Join(',', names.Select(ToBase64).Prepend($"{tab}")));
        LocalSettings.Save();
    }

    public static void SaveCardFilterTextSearch(ListType kind, FilterCategoryType tab, SearchWordData word)
    {
        if (!kind.HasSettings() || tab != Filter_TextSearch)
            return;
        (_cardFilterCategories[(int)kind], _cardFilterSearchWords[(int)kind]) = (tab, word);
        // The main entry holds the tab alone; the word and its type have their own keys.
        LocalSettings.Set(SettingsKey(kind), $"{tab}");
        LocalSettings.Set(SettingsKey(kind) + "_SearchWord", word._word ?? "");
        Store(kind, "_SearchType", (int)word._type);
    }

    public static void SaveCardFilterUnion(FilterCategoryType tab, AbilityFilterInfo? info)
    {
        // A null is only logged here; the next test then returns before anything is changed.
        if (info is null)
            DebugUtils.LogError("SaveCardFilterAbilityの引数がnullです");
        if (info is null || !info.listType.HasSettings())
            return;
        (_cardFilterCategories[(int)info.listType], _cardUnionFilterList[(int)info.listType]) = (tab, info);
        LocalSettings.Set(info.PrefKey, info.Convert2String());
        LocalSettings.Save();
    }

    /// <summary>
    /// Comparing with the member names refuses numeric text such as "2", which Enum.Parse would
    /// accept.
    /// </summary>
    public static bool IsValidFilterTab(ListType kind, string text) => Enum.GetValues<FilterCategoryType>().Any(tab => $"{tab}" == text && kind.HasTab(tab));

    /// <summary>
    /// True for the six kinds named here even where HasAbilityFilter is false.
    /// </summary>
    public static bool IsNeedAbilityFilter(ListType kind) => kind.HasAbilityFilter() || kind is ListType.CharaReinList or ListType.WeaponEvoList
        or ListType.WeaponReinList or ListType.SellCharaRein or ListType.SellWeaponEvo or ListType.SellWeaponRein;

    /// <summary>
    /// The function runs once per kind, so each slot gets a list of its own; one shared list would
    /// mix the choices of different kinds.
    /// </summary>
    static T[] PerKind<T>(Func<ListType, T> value) => [.. Enumerable.Range(0, FilterIdxMax).Select(kind => value((ListType)kind))];
    static List<int>?[] ListsFor(Func<ListType, bool> has) => PerKind(kind => has(kind) ? new List<int>() : null);
    static bool IsOnTab(ListType kind, FilterCategoryType tab) => kind.HasSettings() && _cardFilterCategories[(int)kind] == tab;
    /// <summary>
    /// Off the normal tab this is a new empty list, so what a caller adds to it reaches no
    /// settings.
    /// </summary>
    static List<int> InForce(ListType kind, List<int>?[] lists) => (IsOnTab(kind, Filter_Normal) ? lists[(int)kind] : null) ?? [];

    /// <summary>
    /// An index means something only in the table chosen here, so saving and loading must both go
    /// through this method. The vortex list uses the home slot for its enemies.
    /// </summary>
    static IEnumerable<KeyValuePair<int, string>> HomeNames(ListType kind) =>
        kind == ListType.UzuEnemyList ? DataManager.Uzu.GetFilterIndexNameList()
        : kind.IsHelperList() ? DataManager.home.GetAllIndexNameList()
        : daHome.GetIndexNameList();

    /// <summary>Callers often hand back the very list that they were given.</summary>
    static List<int> Refill(List<int> list, List<int>? values)
    {
        // Compares references: clearing a list that is also the source would empty the values
        // before they are copied.
        if (list == values)
            return list;
        list.Clear();
        list.AddRange(values ?? []);
        return list;
    }

    /// <summary>
    /// Empties the lists in place instead of replacing them, so a caller that still holds one sees
    /// it empty. Sorting is not touched.
    /// </summary>
    static void ClearFilters(ListType kind)
    {
        var at = (int)kind;
        (_cardFilterCategories[at], _cardFilterSearchWords[at]) = (Filter_Normal, NullSearchWordData);
        _isBattleHomeIncludedList[at] = _isWeaponAbilityIncludedList[at] = false;
        _cardFilterIdxList[at].Clear();
        foreach (var choice in NamedChoices)
            choice.Lists[at]?.Clear();
    }

    static void Store(ListType kind, string suffix, int value)
    {
        LocalSettings.Set(SettingsKey(kind) + suffix, value);
        LocalSettings.Save();
    }

    /// <summary>
    /// Gives -1 for anything unusable, and LoadCardFilter drops negative values. A damaged name
    /// decodes to "", which is never in the lists of people because Names leaves empty texts out.
    /// </summary>
    int ReadValue(FilterCategoryType tab, string text) => tab switch
    {
        Filter_Normal when int.TryParse(text, CultureInfo.InvariantCulture, out var value) && value < FILTER_TYPE_MAX_BUFF_SIZE => value,
        Filter_Voice or Filter_Illust => PeopleOf(tab).IndexOf(FromBase64(text)),
        _ => -1,
    };
}
