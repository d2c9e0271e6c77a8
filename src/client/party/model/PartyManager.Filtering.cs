/*
 * Narrows a list of cards to those that a query asks for. GetFilterList picks the method by the
 * query's tab; the first tab runs FilterNormal, which sends the list through one group of ticks
 * after another. TestOf turns a tick into a predicate, and AnyOf joins the predicates of one
 * group, so that ticks within a group are alternatives while groups add up. A result may be the
 * very list that was passed in, so a caller that sorts it must own the input.
 */
using static Veylorn.PartyManager.FilterType;

namespace Veylorn;

// Which cards a filter lets through. Lists share their records, and one that needs no filtering is handed back itself.
public sealed partial class PartyManager
{
    /// <summary>In the order of the ticks, which is not that of <see cref="JOB_TYPE"/>.</summary>
    static ReadOnlySpan<JOB_TYPE> FilterJobs => [JOB_TYPE.WARRIOR, JOB_TYPE.SHIELD, JOB_TYPE.ARCHERY, JOB_TYPE.WIZARD, JOB_TYPE.HEALER];

    /// <summary>
    /// The guards matter: without a tick, the voice and illustrator filters would find no chosen
    /// name and return nothing. With the guards such a query falls through to the last arm and gets
    /// its own list back.
    /// </summary>
    public List<MemberData> GetFilterList(List<MemberData> list, CardQuery query) => query.Tab switch
    {
        FilterCategoryType.Filter_Normal => FilterNormal(list, query),
        FilterCategoryType.Filter_Voice when query.Filters.Count > 0 => FilterVoiceActor(list, query.Filters),
        FilterCategoryType.Filter_Illust when query.Filters.Count > 0 => FilterIllustrator(list, query.Filters),
        FilterCategoryType.Filter_Union when query.Union is not null => FilterUnion(list, query.Union),
        FilterCategoryType.Filter_TextSearch => FilterTextSearch(list, query.Word),
        _ => list,
    };

    /// <summary>The cards that pass any of the ticks, those of the first tick first. Ticks that other lists test count for nothing.</summary>
    public static List<MemberData> FilterCards(List<MemberData> list, IEnumerable<FilterType> typeList, CardInfo? baseCard = null) =>
        AnyOf(list, [.. typeList.Select(type => TestOf(type, baseCard)).OfType<Predicate<MemberData>>()]);

    /// <summary>
    /// Each home makes one test, so the result comes grouped in the order of homeList, and a card
    /// whose two homes are both chosen still appears once.
    /// </summary>
    public static List<MemberData> FilterHomeCards(List<MemberData> list, List<int> homeList, bool isBattleHomeIncluded) =>
        AnyOf(list, homeList.ConvertAll(home => OfCharacter(chara => chara.home == home || isBattleHomeIncluded && chara.battle_home == home)));

    /// <summary>
    /// One pass with an inner search, unlike AnyOf, so the cards keep their order. Once an ability
    /// is chosen, entries without a card drop out.
    /// </summary>
    public static List<MemberData> FilterAbilityCards(List<MemberData> list, List<int> abilityList, bool isWeaponAbilityIncluded) =>
        abilityList.Count == 0 ? list
        : list.FindAll(member => member.cardInfo is { } card && abilityList.Exists(ability => card.IsHavingAbility((skillParameter.eSkillFilterType)ability, isWeaponAbilityIncluded)));

    /// <summary>
    /// A single test covers all the presents, as a character has one entry to compare; OfCharacter
    /// then asks once per character.
    /// </summary>
    public static List<MemberData> FilterPresentItem(List<MemberData> list, List<int> presentList) =>
        presentList.Count == 0 ? list : list.FindAll(OfCharacter(chara => CheckFilterPresentItem(chara.cid, presentList)));

    /// <summary>
    /// The id is first mapped by getSrcOrOwnCharaId, as the items are looked up under that one. A
    /// character without an entry counts as PresentItemNone, so choosing that value finds those
    /// characters.
    /// </summary>
    public static bool CheckFilterPresentItem(int charaId, List<int> presentList) => presentList.Contains(
        DataManager.headquarters.belovedItem.GetBelovedItemInfoByCharaId(DataManager.chara.getSrcOrOwnCharaId(charaId))?.item_id ?? BelovedItem.PresentItemNone);

    /// <summary>
    /// The numbers are positions in the name list as it is built at this moment, not ids, so they
    /// must come from the same list. These three have no shortcut for an empty choice: it lets
    /// nobody through.
    /// </summary>
    public List<MemberData> FilterVoiceActor(List<MemberData> list, List<int> idxList) => Named(list, GetVoiceActorList(), idxList, chara => chara.voice_artist);
    public List<MemberData> FilterIllustrator(List<MemberData> list, List<int> idxList) => Named(list, GetGraphicDesignerList(), idxList, chara => chara.illustrator);
    public List<MemberData> FilterCharaHome(List<MemberData> list, List<int> idxList) => Named(list, GetCharaHomeList(), idxList, HomeNameOf);

    /// <summary>Whether the card is what an area's search asks for now. An area that asks for nothing favours nobody.</summary>
    public static bool IsSearchPickUp(CardInfo? card, int areaId) =>
        DataManager.search.GetPickUpData(areaId) is { } wanted and not { home: -1, jobtype: -1, weapontype: -1 }
        && card?.cacheCharaParameter is { } chara && card.GetCacheWeaponParam() is { } weapon
        && (wanted.home == -1 || wanted.home == chara.home)
        && (wanted.jobtype == -1 || wanted.jobtype == (int)chara.jobtype)
        && (wanted.weapontype == -1 || wanted.weapontype == (int)weapon.type);

    /// <summary>The cards that can break their limit now: with a material first, then with a copy of themselves.</summary>
    public List<MemberData> PickupLimitBreakBaseTarget(List<MemberData> list)
    {
        // Read once, so that all materials are judged at the same moment.
        var now = DataManager.getServerTime();
        // Materials come from the whole MemberList, not from the list passed in, which may hold
        // characters only.
        var materials = MemberList.Select(member => member.cLBParam).OfType<charaLimitBreakParam>().Distinct().Where(row => row.IsInPeriod(now)).ToList();
        // Runs only when the result is put together below. A character with a usable arcana needs
        // just a full match with the material; any other needs its id on the material's list and
        // must itself be able to break its limit.
        var withMaterial = list.Where(member => member.charaParam is { } chara && materials.Exists(material => chara.IsLimitbreakArcanaUsable()
            ? IsMatchLimitBreakCard(member.cardInfo!, material)
            : IsMatchLimitBreakCharaIdOnly(member.cardInfo!, material) && member.cardInfo!.IsAbleLimitBreak()));
        // Copies are counted before IsAbleLimitBreak is asked. Of two copies where one can't go
        // on, the other is still a target; checking first would leave a group of one and lose it.
        var withCopy = list.GroupBy(member => member.CharaId).Where(copies => copies.Count() > 1).SelectMany(copies => copies).ToList();
        Sort(withCopy, ByCopies(withCopy, -1));
        // Union keeps the first occurrence, so a card found both ways stands once, among those
        // with a material.
        return [.. withMaterial.Union(withCopy.Where(member => member.cardInfo!.IsAbleLimitBreak()))];
    }

    public static bool IsMatchLimitBreakCard(CardInfo baseCard, charaLimitBreakParam material) => material.IsMatchLimitBreak(baseCard);
    public static bool IsMatchLimitBreakCharaIdOnly(CardInfo baseCard, charaLimitBreakParam material) => material.IsContainedSelectedCharaIds(baseCard.ID);

    /// <summary>
    /// Each step works on the result of the one before. With Rarity_5, Rarity_4 and Healer ticked,
    /// the job group leaves the healers and the rarity group keeps those of 5 or 4. A group without
    /// ticks returns the list unchanged.
    /// </summary>
    static List<MemberData> FilterNormal(List<MemberData> list, CardQuery query)
    {
        // Counts through the enum, which needs consecutive values with Max last.
        for (FilterGroup group = 0; group < FilterGroup.Max; group++)
            list = FilterCards(list, GetNormalFilterTypeList(group, query.Filters));
        list = FilterHomeCards(list, query.Homes, query.IsBattleHomeIncluded);
        list = FilterAbilityCards(list, query.Abilities, query.IsWeaponAbilityIncluded);
        return FilterPresentItem(list, query.Presents);
    }

    /// <summary>
    /// Runs the whole list through each test in turn, so the order is that of the tests, then that
    /// of the list. If the first test passes C and the second A and C, the result is C, A. Without
    /// tests the same list object comes back; otherwise it is a new one.
    /// </summary>
    static List<MemberData> AnyOf(List<MemberData> list, List<Predicate<MemberData>> tests) =>
        tests.Count == 0 ? list : [.. tests.SelectMany(list.FindAll).Distinct()];

    static List<MemberData> Named(List<MemberData> list, List<string> names, List<int> positions, Func<charaParameter, string> nameOf)
    {
        // A position outside the list yields null, which OfType drops, so an outdated choice is
        // ignored instead of throwing.
        var chosen = positions.Select(names.ElementAtOrDefault).OfType<string>().ToHashSet();
        return list.FindAll(OfCharacter(chara => chosen.Contains(nameOf(chara))));
    }

    /// <summary>A test that is made once for each character, however many cards of it there are.</summary>
    static Predicate<MemberData> OfCharacter(Predicate<charaParameter> test)
    {
        // The memory belongs to this one predicate. Make a new predicate for each filter run,
        // because a kept one would go on giving old answers after the player's data changes.
        var known = new Dictionary<charaParameter, bool>();
        return member => member.charaParam is { } chara && (known.TryGetValue(chara, out var passes) ? passes : known[chara] = test(chara));
    }

    /// <summary>
    /// Lets only character cards reach the test; materials fail it whatever it asks, even when it
    /// is a negative one such as NotLvMax.
    /// </summary>
    static Predicate<MemberData> OfCard(Predicate<CardInfo> test) => member => member.cardInfo is { type: CardType.Chara } card && test(card);

    /// <summary>
    /// Fails for a card that leads to no weapon, so WeaponAbility_NotExist finds weapons without a
    /// skill, not characters.
    /// </summary>
    static Predicate<MemberData> OfWeaponCard(Predicate<weaponParameter> test) => member => WeaponOf(member) is { } weapon && test(weapon);

    /// <summary>
    /// The weapon is the one that the card's evolve row results in. A character's own weapon is
    /// read through GetCacheWeaponParam instead.
    /// </summary>
    static weaponParameter? WeaponOf(MemberData member) => member.wEvoParam is { } row ? DataManager.weapon.get(row.evol_dst) : null;

    /// <summary>
    /// Null means that the tick has no test here, and FilterCards leaves it out. Sums rely on the
    /// order of the enum: Rarity_4 lies three after Rarity_1 counted backwards, so it gives 1 + 3 =
    /// 4, and WeaponRank_S likewise gives 4. For pairs of opposite ticks, the answer is compared
    /// with whether the positive one is asked. Where that answer is null, as for a card without an
    /// evolve row, it equals neither true nor false, and the card fails both ticks.
    /// </summary>
    static Predicate<MemberData>? TestOf(FilterType type, CardInfo? baseCard) => type switch
    {
        NotSatori => OfCard(card => card.cacheCharaParameter?.skillid.Skip(1).Any(id => id >= 1 && card.skillid?.Contains(id) != true) ?? false),
        NoKizuna => member => member.cardInfo?.lv < _supporterReqLv,
        DenjuFrom => OfCharacter(chara => chara.isDenjuFrom),
        DenjuTo => OfCharacter(chara => chara.isDenjuTo),
        NotLvMax => OfCard(card => !card.IsNowLvMax()),
        SympathySkill => OfCharacter(chara => PatternsOf(chara).Any(pattern => (pattern.flag & 1 << (int)BOSS_PATTERN_FLAG.SYMPATHY_FLAG) != 0)),
        >= Warrior and <= Healer => member => SuitsJob(member, FilterJobs[type - Warrior]),
        >= Rarity_5 and <= Rarity_1 => member => member.GetRarity() == 1 + (Rarity_1 - type),
        >= Weapon_Type0 and <= Weapon_Type8 => member => SuitsWeapon(member, ConvertFilerType2WeaponType(type)),
        >= WeaponRank_S and <= WeaponRank_C => OfCard(card => card.GetCacheWeaponParam()?.rank == 1 + (WeaponRank_C - type)),
        WeaponGage_NotMaxRein => OfCard(card => WeaponGrowthLeft(card) >= 1),
        WeaponAbility_Exist => OfWeaponCard(weapon => weapon.skill >= 1 && DataManager.skill.get(weapon.skill) is { ability: not ABILITY_TYPE.NONE }),
        WeaponAbility_NotExist => OfWeaponCard(weapon => weapon.skill <= 0),
        WeaponSpParam_Exist or WeaponSpParam_NotExist => OfWeaponCard(weapon => type == WeaponSpParam_Exist
            == (WeaponInfo.isParaWeapon(weapon.type_atk) || WeaponInfo.isParaWeapon(weapon.type_cri) || WeaponInfo.isParaWeapon(weapon.type_grd))),
        WeaponMaterial_Material or WeaponMaterial_NonMaterial => member => member.wEvoParam?.IsAlchemyMaterial() == (type == WeaponMaterial_Material),
        SearchMaterial_PickUp => member => IsSearchPickUp(member.cardInfo, DataManager.search.curSearchAreaID),
        WeaponType_RuneWeapon => OfCard(card => card.IsHaveRuneWeapon()),
        WeaponEquipment_Exist or WeaponEquipment_NotExist => member => member.wEvoParam?.HaveEquipRule() == (type == WeaponEquipment_Exist),
        CharaGoods_Receivable => OfCharacter(chara => UserHeadquarterInterior.IsReceivableCharaGoodsInVersions(chara.cid)),
        CharaGoods_ExistNotRelease or CharaGoods_AllReleased =>
            OfCharacter(chara => UserHeadquarterInterior.IsCharaGoodsAllOwnedInVersions(chara.cid) == (type == CharaGoods_AllReleased)),
        GroupExpansion_Awaken or GroupExpansion_NotAwake =>
            OfCharacter(chara => Player.IsGroupExpansionLvMax(DataManager.chara.getSrcOrOwnCharaId(chara.cid)) == (type == GroupExpansion_Awaken)),
        LimitBreak => member => member.cLBParam?.IsMatchLimitBreak(baseCard) == true || baseCard is { idx: >= 0 } && baseCard.ID == member.CharaId,
        NotLimitBreakMax => OfCard(card => card.limit_break < card.cacheCharaParameter?.limit_break),
        _ => null,
    };

    /// <summary>Weapons and their materials have no job, and pass.</summary>
    static bool SuitsJob(MemberData member, JOB_TYPE job) =>
        member._type != CharacterType.SP ? member.charaParam?.jobtype == job
        : member.cardInfo?.type is CardType.WeaponEvolve or CardType.WeaponReinforce
            || (member.cLBParam?.jobtype ?? member.cReinParam?.jobtype) is { } suited && (suited == job || suited == JOB_TYPE.ALMIGHTY);

    /// <summary>
    /// Characters are judged by their own weapon. Among the other cards, character reinforcements
    /// pass for each kind, evolve cards go by the weapon they result in, and weapon reinforcements
    /// by their kind or ALL.
    /// </summary>
    static bool SuitsWeapon(MemberData member, WeaponKind kind) =>
        member._type != CharacterType.SP ? member.cardInfo?.GetCacheWeaponParam()?.type == kind
        : member.cardInfo?.type == CardType.CharaReinforce || WeaponOf(member)?.type == kind
            || member.wReinParam is { } material && (material.type == kind || material.type == WeaponKind.ALL);
}
