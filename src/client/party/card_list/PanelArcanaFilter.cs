/*
 * Builds the filter groups that a kind of list calls for, sets them from a CardQuery and reads
 * them back into one. CreateFilterPanel takes the groups from GroupsOf and keeps each view in
 * _shown, which InitializeFilter and Fill then consult, so it has to run before them. Plain ticks
 * share the Filters list of the query, while homes, enemies, abilities and presents have lists of
 * their own. A group that the kind lacks is skipped when setting and gives an empty list or false
 * when reading.
 */
using static Veylorn.PartyManager;
using Group = Veylorn.PartyManager.FilterGroup;

namespace Veylorn;

/// <summary>The first tab, which every list has: the groups of ticks that suit its kind.</summary>
public sealed class PanelArcanaFilter : PanelGroupFilter
{
    static readonly Group[] OfCharacters = [Group.Job, Group.Rarity, Group.WeaponType, Group.Location];
    static readonly Group[] OfWeapons = [Group.Rarity, Group.WeaponType, Group.WeaponAbility, Group.WeaponSpParam, Group.WeaponMaterial];

    /// <summary>
    /// Holds just the groups made for this kind of list, so a lookup that finds nothing means "not
    /// offered here" and is no error.
    /// </summary>
    readonly Dictionary<Group, FilterGroupView> _shown = [];

    /// <summary>
    /// The groups whose button values are FilterType numbers. The others use keys of their own,
    /// such as homes, which must not be mixed into CardQuery.Filters.
    /// </summary>
    IEnumerable<FilterButtonList> TickLists =>
        _shown.Where(group => group.Key == Group.Type || FilterTexts.Ticks.ContainsKey(group.Key)).Select(group => group.Value.Buttons);

    public override void CreateFilterPanel(ListType panelType, List<string>? textList)
    {
        // The order from GroupsOf is the order from top to bottom in the window, as each Create
        // appends to the stack.
        foreach (var group in GroupsOf(panelType))
            _shown[group] = Create(group, panelType);
        // These two kinds do have a group of homes, but it gets no switch for battle homes.
        if (panelType is not (ListType.MaterialSeacher or ListType.Biographies))
            _shown.GetValueOrDefault(Group.Location)?.ShowSwitch(FilterTexts.BattleHome);
        _shown.GetValueOrDefault(Group.Ability)?.ShowSwitch("包含武器Ability");
        // There are no weapons of one star.
        if (panelType.IsWeaponList())
            _shown[Group.Rarity].Buttons.GetItem((int)FilterType.Rarity_1)!.Hide(true);
    }

    public override void InitializeFilter(CardQuery query, bool isEnableEventAbility)
    {
        // Has to come before the ticks are set: the loop below passes over values whose button is
        // inactive, so a saved EventAbility is not ticked while its button is hidden.
        Buttons(Group.Type)?.GetItem((int)FilterType.EventAbility)?.Hide(!isEnableEventAbility);
        foreach (var list in TickLists)
            list.SetButtonEnable(query.Filters.FindAll(value => list.GetItem(value) is { Object.Active: true }));
        InitializeExtraFilter(query);
        InitializeAbilityFilter(query);
        Buttons(Group.PresentItem)?.SetButtonEnable(query.Presents);
    }

    /// <summary>
    /// Replaces the filter properties and leaves the rest of the query, such as Union, as it came.
    /// Homes carries the homes or, in a list of enemies, the chosen enemies. Filters is sorted, so
    /// it does not depend on the order of the groups.
    /// </summary>
    public override CardQuery Fill(CardQuery query) => query with
    {
        Filters = [.. TickLists.SelectMany(list => list.GetSelectedIndexList()).Order()],
        Homes = GetSelected(Group.Location) ?? GetSelected(Group.UzuEnemy) ?? [],
        KizunaAbilities = GetSelected(Group.KizunaAbility) ?? [],
        Abilities = GetSelected(Group.Ability) ?? [],
        Presents = GetSelected(Group.PresentItem) ?? [],
        IsBattleHomeIncluded = _shown.GetValueOrDefault(Group.Location)?.IsSwitchedOn ?? false,
        IsWeaponAbilityIncluded = _shown.GetValueOrDefault(Group.Ability)?.IsSwitchedOn ?? false,
    };

    /// <returns>Null for a group that this list doesn't have.</returns>
    public List<int>? GetSelected(Group group) => Buttons(group)?.GetSelectedIndexList();

    /// <summary>
    /// The first arm that fits wins, so kinds named outright must stay above the tests such as
    /// IsCharacterList, and the AlchemyWeapon arm with the event above the plain one.
    /// CreateFilterPanel indexes _shown[Group.Rarity] directly for weapon lists, so a kind for
    /// which IsWeaponList holds needs Rarity here or the lookup throws.
    /// </summary>
    static Group[] GroupsOf(ListType kind) => kind switch
    {
        ListType.PartySelect => [Group.Type, .. OfCharacters, Group.Ability, Group.PresentItem],
        ListType.ArcanaList => [Group.Type, .. OfCharacters, Group.WeaponRank, Group.WeaponGageMax, Group.Ability, Group.PresentItem],
        ListType.SellChara => [Group.Type, .. OfCharacters, Group.WeaponRank, Group.WeaponGageMax, Group.Ability],
        ListType.MaterialSeacher => [Group.Type, .. OfCharacters, Group.SearchMaterial],
        ListType.CharaReinList or ListType.CharaComposeResource or ListType.SellCharaRein => [Group.Job, Group.Rarity],
        ListType.WeaponReinList or ListType.WeaponComposeResource or ListType.SellWeaponRein => [Group.WeaponType],
        ListType.WeaponEvoList or ListType.SellWeaponEvo or ListType.Alchemy => [.. OfWeapons, Group.Equipment],
        ListType.WeaponEvoResource or ListType.WeaponSkinResource => [Group.Rarity, Group.WeaponAbility, Group.WeaponSpParam, Group.Equipment],
        ListType.AlchemyWeapon when DataManager.alchemyEvent.IsOpenEventAlchemyWeapon() => [.. OfWeapons, Group.AlchemyEnough, Group.EventAlchemy],
        ListType.AlchemyWeapon => [.. OfWeapons, Group.AlchemyEnough],
        ListType.UzuEnemyList => [Group.UzuEnemy],
        ListType.Biographies => [Group.Rarity, Group.Location, Group.CharaGoods, Group.GroupExpansion, Group.PresentItem],
        _ when kind.IsCharacterList() => [Group.Job, Group.Rarity, Group.Location, Group.PresentItem],
        _ when kind.IsKizunaList() => [Group.Type, Group.Rarity, Group.KizunaAbility],
        _ when kind.IsCharaQuestList() => [Group.Type, Group.Rarity, Group.Location],
        _ when kind.IsWeaponBaseList() => [.. OfCharacters, Group.WeaponRank, Group.WeaponGageMax, Group.Ability],
        _ when kind.HasAbilityFilter() => [Group.Type, .. OfCharacters, Group.Ability],
        _ => [],
    };

    /// <summary>
    /// Gives the type buttons in the order they are shown. Create uses each value as an index into
    /// TypeFilterButtonTexts, so a type added here needs a caption at that place.
    /// </summary>
    static IEnumerable<FilterType> TypesOf(ListType kind)
    {
        // Empty until supporter skills are open. In the default arm that makes three buttons
        // instead of six, which at four columns is one row instead of two. Helper lists name
        // DenjuFrom themselves and so show it either way.
        FilterType[] bonds = IsSupporterSkillOpen() ? [FilterType.NoKizuna, FilterType.DenjuFrom, FilterType.DenjuTo] : [];
        return kind switch
        {
            _ when kind.IsKizunaList() => [FilterType.UsableKizuna, FilterType.SameJob, FilterType.SameHome, FilterType.CWBonus],
            _ when kind.IsCharaQuestList() => [FilterType.AbilityOpen, FilterType.ItemGet],
            _ when kind.IsHelperList() => [FilterType.DenjuFrom, FilterType.SympathySkill, FilterType.EventAbility],
            ListType.LimitBreakBase => [FilterType.NotSatori, .. bonds],
            ListType.MaterialSeacher => [FilterType.NotSatori, .. bonds, FilterType.NotLvMax],
            _ => [FilterType.NotSatori, .. bonds, FilterType.NotLvMax, FilterType.SympathySkill],
        };
    }

    /// <summary>
    /// The keys become the button values, and so what ends up in CardQuery.Homes. Three of the
    /// quest lists narrow the homes by an argument, and helper lists take theirs from
    /// DataManager.home.
    /// </summary>
    static SortedDictionary<int, string> HomesOf(ListType kind) => kind switch
    {
        ListType.CharaQuest_1_2 => daHome.GetIndexNameList(1),
        ListType.CharaQuest_3 => daHome.GetIndexNameList(3),
        ListType.CharaQuest_4 => daHome.GetIndexNameList(4),
        _ => kind.IsHelperList() ? DataManager.home.GetAllIndexNameList() : daHome.GetIndexNameList(),
    };

    /// <summary>A list has at most one of homes, bond abilities and enemies.</summary>
    void InitializeExtraFilter(CardQuery query)
    {
        (Buttons(Group.Location) ?? Buttons(Group.UzuEnemy))?.SetButtonEnable(query.Homes);
        // Fits a single group, since the bond abilities are a choice of one.
        Buttons(Group.KizunaAbility)?.SetButtonEnable(query.KizunaAbilities);
        _shown.GetValueOrDefault(Group.Location)?.IsSwitchedOn = query.IsBattleHomeIncluded;
    }

    /// <summary>
    /// The buttons and the switch are set apart from each other. IsSwitchedOn turns a true into
    /// false while the switch is not shown, so a saved value cannot switch on something the player
    /// doesn't see.
    /// </summary>
    void InitializeAbilityFilter(CardQuery query)
    {
        Buttons(Group.Ability)?.SetButtonEnable(query.Abilities);
        _shown.GetValueOrDefault(Group.Ability)?.IsSwitchedOn = query.IsWeaponAbilityIncluded;
    }

    /// <summary>
    /// Groups whose buttons come from game data have an arm here; any other falls through to
    /// CreateTicks and must have an entry in FilterTexts.Ticks, or the lookup there throws.
    /// </summary>
    FilterGroupView Create(Group group, ListType kind) => group switch
    {
        Group.Type => _groups.Add("類型", TypesOf(kind).Select(type => KeyValuePair.Create((int)type, FilterTexts.TypeFilterButtonTexts[(int)type])), columns: 4),
        Group.Location => _groups.Add(FilterTexts.Home, HomesOf(kind), columns: 4),
        Group.KizunaAbility => _groups.Add("羈絆Ability", skillParameter.GetKizunaFilterIndexNameList(), columns: 3, single: true),
        Group.Ability => _groups.Add("Ability", skillParameter.GetAbilityFilterIndexNameList(), columns: 3, single: true),
        Group.UzuEnemy => _groups.Add("敵人", DataManager.Uzu.GetFilterIndexNameList(), columns: 3),
        Group.PresentItem => _groups.Add("喜歡的物品", DataManager.headquarters.belovedItem.GetPresentItemFilterIndexNameList(), columns: 3, showsItems: true),
        _ => CreateTicks(group),
    };

    FilterGroupView CreateTicks(Group group)
    {
        var (title, first, texts) = FilterTexts.Ticks[group];
        // The two answers of these groups exclude each other, so one at most can be on.
        // GroupExpansion also has two opposite answers but is not among them, so both may be
        // ticked.
        var isEitherOr = group is Group.WeaponAbility or Group.WeaponSpParam or Group.WeaponMaterial or Group.Equipment;
        // At least four columns keep short groups from getting huge buttons: one text still gets a
        // cell of 536 / 4 = 134. Five texts get five columns of 107.2, and longer groups wrap
        // after the fifth.
        return _groups.Add(title, (int)first, texts, columns: Math.Clamp(texts.Length, 4, 5), isEitherOr);
    }

    /// <summary>
    /// Null when the group was not created, which is why callers use ?. or a fallback.
    /// </summary>
    FilterButtonList? Buttons(Group group) => _shown.GetValueOrDefault(group)?.Buttons;
}
