/*
 * Builds the material lists of the card box from the stored list of one kind. The ticks are
 * applied group by group, then the word search if that category is chosen, and sorting comes last.
 * Each tick ends up in Passes, which judges an item by its master row and, for weapons, also by
 * the weapon it stands for.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

public sealed partial class ArcanaItemAccessor
{
    /// <summary>
    /// Passes looks a job tick up here; a tick that reaches its last arm without an entry is tested
    /// as WARRIOR.
    /// </summary>
    static readonly Dictionary<FilterType, JOB_TYPE> Jobs = new()
    {
        [FilterType.Warrior] = JOB_TYPE.WARRIOR,
        [FilterType.Shield] = JOB_TYPE.SHIELD,
        [FilterType.Archery] = JOB_TYPE.ARCHERY,
        [FilterType.Wizard] = JOB_TYPE.WIZARD,
        [FilterType.Healer] = JOB_TYPE.HEALER,
    };

    /// <summary>A new list of one kind, filtered and sorted; none for kinds that are only ever cards.</summary>
    /// <param name="filterList">What the player ticked: one of each group must fit.</param>
    public List<ArcanaItem>? GetArcanaItemList(CardType cardType, SortType sort, SortOrder order, IReadOnlyCollection<FilterType>? filterList) =>
        GetArcanaItemList(cardType, sort, order, FilterCategoryType.Filter_Normal, filterList, default);

    /// <summary>
    /// The word is read only for Filter_TextSearch, which is why the shorter overload can pass a
    /// default one. Ticks apply in both categories.
    /// </summary>
    public List<ArcanaItem>? GetArcanaItemList(CardType cardType, SortType sort, SortOrder order, FilterCategoryType categoryType,
        IReadOnlyCollection<FilterType>? filterList, PanelSortFilter.SearchWordData searchWord)
    {
        if (GetArcanaItemList(cardType) is not { } all)
            return null;
        // Works on a copy, so that sorting does not reorder the stored list. In the loop below,
        // ticks within a group widen the choice and each further group narrows it; a group without
        // ticks is skipped.
        List<ArcanaItem> list = [.. all];
        // Materials are of no type; those ticks are for cards.
        for (var group = FilterGroup.Job; group <= FilterGroup.GroupExpansion; group++)
            if (GetNormalFilterTypeList(group, filterList ?? []) is { Length: > 0 } types)
                list = FilterArcanaItemListGroup(list, types);
        if (categoryType == FilterCategoryType.Filter_TextSearch)
            list = FilterArcanaItemList(list, searchWord);
        // Must follow the filters, because a group filter leaves the items in the order of the
        // ticks.
        SortCards(list, sort, order);
        return list;
    }

    /// <summary>The entries that fit any of the ticks, those of the first tick first.</summary>
    public static List<ArcanaItem> FilterArcanaItemListGroup(List<ArcanaItem> list, IEnumerable<FilterType> types) =>
        [.. types.SelectMany(type => FilterArcanaItemList(list, type)).Distinct()];

    public static List<ArcanaItem> FilterArcanaItemList(List<ArcanaItem> list, FilterType filterType) => list.FindAll(item => Passes(item, filterType));

    /// <summary>Only weapons have texts to search in.</summary>
    public static List<ArcanaItem> FilterArcanaItemList(List<ArcanaItem> list, PanelSortFilter.SearchWordData searchWord)
    {
        // Without a word the caller gets the same list back, not a copy.
        if (string.IsNullOrEmpty(searchWord._word))
            return list;
        var word = searchWord with { _word = ConvertTextSearchFormat(searchWord._word) };
        return list.FindAll(item => IsWeaponTextContains(item.wEvoParam, word));
    }

    static bool Passes(ArcanaItem item, FilterType type)
    {
        // Both are null unless the item is of kind WeaponEvolve, so the paired Exist and NotExist
        // ticks below both reject other materials.
        var (card, weapon) = (item.wEvoParam, item.GetWeaponParam());
        // Rarity and rank count backwards from the last tick of their range: Rarity_1 gives 1, the
        // tick declared just before it 2. A reinforcing material of kind ALL fits every weapon
        // type, and an ALMIGHTY one every job.
        return type switch
        {
            FilterType.NotSatori or FilterType.NoKizuna => true,
            >= FilterType.Rarity_5 and <= FilterType.Rarity_1 => item.GetRarity() == FilterType.Rarity_1 - type + 1,
            >= FilterType.Weapon_Type0 and <= FilterType.Weapon_Type8 =>
                (item.wReinParam?.type ?? weapon?.type) is { } kind && (kind == ConvertFilerType2WeaponType(type) || kind == WeaponKind.ALL && card is null),
            >= FilterType.WeaponRank_S and <= FilterType.WeaponRank_C => weapon?.rank == FilterType.WeaponRank_C - type + 1,
            FilterType.WeaponAbility_Exist => weapon is { skill: not 0 },
            FilterType.WeaponAbility_NotExist => weapon is { skill: <= 0 },
            FilterType.WeaponSpParam_Exist => weapon is not null && IsSpecial(weapon),
            FilterType.WeaponSpParam_NotExist => weapon is not null && !IsSpecial(weapon),
            FilterType.WeaponMaterial_Material => card?.IsAlchemyMaterial() == true,
            FilterType.WeaponMaterial_NonMaterial => card?.IsAlchemyMaterial() == false,
            FilterType.WeaponEquipment_Exist => card?.HaveEquipRule() == true,
            FilterType.WeaponEquipment_NotExist => card?.HaveEquipRule() == false,
            _ => item.cReinParam is { jobtype: var job } && (job == JOB_TYPE.ALMIGHTY || job == Jobs.GetValueOrDefault(type, JOB_TYPE.WARRIOR)),
        };
    }

    /// <summary>
    /// One special type among attack, critical and guard is enough.
    /// </summary>
    static bool IsSpecial(weaponParameter weapon) =>
        WeaponInfo.isParaWeapon(weapon.type_atk) || WeaponInfo.isParaWeapon(weapon.type_cri) || WeaponInfo.isParaWeapon(weapon.type_grd);
}
