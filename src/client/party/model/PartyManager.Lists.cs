/*
 * Builds the list that a screen shows, from MemberList or from the members of one party. Most
 * methods choose their candidates and hand them to Build, which filters by the query and then
 * sorts. Build may sort the list it receives, so each caller passes a copy or a fresh FindAll
 * result. Supporters take a path of their own, with stricter filters and a split by level, and
 * WithTargetFirst puts the card of the current slot on top.
 */
namespace Veylorn;

// The card list of each purpose: what may serve it, filtered, then sorted. Those that may be null are so in place of empty.
public sealed partial class PartyManager
{
    /// <summary>
    /// The copy is needed: an unfiltered query returns its input, and Build would then sort
    /// MemberList itself.
    /// </summary>
    public List<MemberData> GetAllCards(CardQuery query) => Build([.. MemberList], query);

    /// <summary>
    /// Bundles loose arguments into a query; a null list means that nothing is ticked.
    /// </summary>
    public List<MemberData> GetAllCards(SortType sort, SortOrder order, FilterCategoryType tab = FilterCategoryType.Filter_Normal,
        List<int>? filterList = null, List<int>? filterHomeList = null, List<int>? filterAbilityList = null, List<int>? filterPresentItem = null,
        bool isBattleHomeIncluded = false, bool isWeaponAbilityIncluded = false, PanelSortFilter.SearchWordData searchWord = default) =>
        GetAllCards(new CardQuery(sort, order)
        {
            Tab = tab, Filters = filterList ?? [], Homes = filterHomeList ?? [], Abilities = filterAbilityList ?? [], Presents = filterPresentItem ?? [],
            IsBattleHomeIncluded = isBattleHomeIncluded, IsWeaponAbilityIncluded = isWeaponAbilityIncluded, Word = searchWord,
        });

    /// <summary>The candidates for a slot. The card that stands in it comes first, whatever the filter.</summary>
    public List<MemberData> GetPartySelectMember(int partyIdx, CardQuery query) => WithTargetFirst(GetMemberList(partyIdx), query, partyIdx);

    public List<MemberData> GetOwnHelperBaseList(CardQuery query) => WithTargetFirst(MemberList, query, partyIdx: -1);

    /// <summary>
    /// Leaves out main and sub members only, so a hero stays in the list.
    /// </summary>
    public List<MemberData>? GetOtherMember(int partyIdx, CardQuery query) =>
        OrNull(Build(GetMemberList(partyIdx).FindAll(member => !member.IsMember), query, partyIdx));

    public List<MemberData>? GetComposeBaseList(CardQuery query) => OrNull(Build(CharacterCards(), query));
    public List<MemberData>? GetSearchBaseList(CardQuery query) => GetComposeBaseList(query);
    public List<MemberData>? GetWeaponSkinBaseList(CardQuery query) => OrNull(Build(CharacterCards().FindAll(member => member.cardInfo!.IsHaveRuneWeapon()), query));
    public List<MemberData>? GetLimitBreakBaseList(CardQuery query) => OrNull(Build(PickupLimitBreakBaseTarget(CharacterCards()), query));
    /// <summary>
    /// Forces the first tab, so the ticks in Filters are read as FilterType values whichever tab
    /// was open.
    /// </summary>
    public List<MemberData>? GetComposeResourceList(CardQuery query) => OrNull(Build(AllButBase(), query with { Tab = FilterCategoryType.Filter_Normal }));

    /// <summary>
    /// Takes over only sorting and ticks; homes, abilities, presents and the tab of the query have
    /// no effect here.
    /// </summary>
    public List<MemberData>? GetAlchemyMaterialList(CardQuery query) =>
        OrNull(Build(MemberList.FindAll(member => member.cardInfo!.type == CardType.WeaponEvolve), new(query.Sort, query.Order) { Filters = query.Filters }));

    /// <summary>
    /// The base has to go first: the LimitBreak test accepts cards with the base's character id,
    /// and the base would pass as its own copy.
    /// </summary>
    public List<MemberData>? GetLimitBreakResourceList(CardInfo? baseCardInfo) =>
        OrNull(Build(FilterCards(AllButBase(), [FilterType.LimitBreak], baseCardInfo), new(SortType.GetOrder, SortOrder.Ascending)));

    /// <summary>
    /// Copies baseList, so the caller's order survives the sort.
    /// </summary>
    public List<MemberData>? GetPresentItemList(List<MemberData> baseList, CardQuery query) =>
        OrNull(Build([.. baseList], new(query.Sort, query.Order) { Filters = query.Filters, Homes = query.Homes, Presents = query.Presents }));

    /// <summary>The present supporter, then those who are old enough to be one, then the others.</summary>
    public List<MemberData> GetSupporterList(CardQuery query, int curPartyIdx)
    {
        // An own helper is the base itself. Otherwise the base is looked up in the party, whose
        // entry knows the present supporter.
        var supported = _partyType == PartyType.OwnHelper ? _supporterBase : GetMemberDataFromIndex(_supporterBase?.CardIdx ?? -1, curPartyIdx);
        var current = GetMainMemberDataFromIndex(supported?._supporterCardIdx ?? -1);
        // Removes the present supporter, who is put back on top at the end, and the base, which
        // can't support itself.
        var list = CharacterCards().FindAll(member => member != current && member.CardIdx != _supporterBase?.CardIdx);
        // The other tabs offer no candidates, which leaves the present supporter alone.
        list = query.Tab switch
        {
            FilterCategoryType.Filter_Normal => FilterSupporter(list, query, curPartyIdx, supported),
            FilterCategoryType.Filter_TextSearch => FilterTextSearch(list, query.Word),
            _ => [],
        };
        SortSupporter(list, query.Sort, query.Order);
        // OrderBy is stable and puts false before true, so both halves keep the order just sorted.
        // With a required level of 30, the levels 20, 60, 40 become 60, 40, 20.
        var byLevel = list.OrderBy(member => member.cardInfo!.lv < _supporterReqLv);
        return current is null ? [.. byLevel] : [current, .. byLevel];
    }

    /// <summary>Every condition and every ability must hold, one of the jobs, and one of the rarities.</summary>
    List<MemberData> FilterSupporter(List<MemberData> list, CardQuery query, int partyIdx, MemberData? supported)
    {
        var (chara, members) = (_supporterBase?.charaParam, GetMemberList(partyIdx).FindAll(member => member.IsMember));
        // The present supporter's cost is given back, since a new one takes that place: a maximum
        // of 100, a total of 95 and a supporter of 10 leave 15. Tower and own helper pass -1 in
        // place of a budget.
        var costLeft = _partyType is PartyType.Tower or PartyType.OwnHelper ? -1
            : Math.Max(0, GetPartyMaxCost() + (supported?.SupporterCost ?? 0) - GetTotalPartyCost(partyIdx));
        // Narrows once per tick, so the ticks add up; FilterCards would treat them as
        // alternatives.
        foreach (var condition in GetNormalFilterTypeList(FilterGroup.Type, query.Filters))
            list = list.FindAll(member => member.charaParam is { } candidate && condition switch
            {
                FilterType.UsableKizuna => IsActiveSupporter(member, members, candidate.sup_cost, costLeft),
                FilterType.SameJob => candidate.jobtype == chara?.jobtype,
                FilterType.SameHome => IsHomeBounsAvailable(chara, candidate),
                FilterType.CWBonus => IsCWBonusCheck(chara, candidate),
                _ => true,
            });
        list = FilterCards(list, GetNormalFilterTypeList(FilterGroup.Job, query.Filters));
        list = FilterCards(list, GetNormalFilterTypeList(FilterGroup.Rarity, query.Filters));
        // Looks through the four abilities of the bond. A character without a bond row fails.
        foreach (var type in query.KizunaAbilities)
            list = list.FindAll(OfCharacter(candidate => DataManager.superterAbility.get(candidate.sup1) is { } bond
                && Skills([bond.abi0, bond.abi1, bond.abi2, bond.abi3]).Any(skill => skill.IsFilterType((skillParameter.eSkillFilterType)type))));
        return list;
    }

    /// <summary>
    /// FindAll makes a new list, which Build may sort.
    /// </summary>
    List<MemberData> CharacterCards() => MemberList.FindAll(member => member._type != CharacterType.SP);
    List<MemberData> AllButBase() => MemberList.FindAll(member => member._composeType != ComposeType.Base);

    /// <param name="list">A list of the caller's own: it may be sorted in place.</param>
    List<MemberData> Build(List<MemberData> list, CardQuery query, int partyIdx = -1)
    {
        list = GetFilterList(list, query);
        SortCards(list, query.Sort, query.Order, partyIdx);
        return list;
    }

    List<MemberData> WithTargetFirst(List<MemberData> cards, CardQuery query, int partyIdx)
    {
        // The target is taken out before filtering and inserted after sorting, so it can't be
        // filtered away, moved or listed twice. If it isn't found, nothing is inserted.
        var target = cards.ElementAtOrDefault(FindMemberDataIdx(cards, TargetMember?.CardIdx ?? -1));
        var list = Build(cards.FindAll(member => member._type != CharacterType.SP && member != target), query, partyIdx);
        if (target is not null)
            list.Insert(0, target);
        return list;
    }
}
