/*
 * Defines the ticks of the card filter and sorts a mixed list of them into groups.
 * GetNormalFilterTypeList picks the ticks of one group by comparing their values with the first
 * and last entry in FilterGroups, so the order of FilterType is part of the logic. Weapon kinds go
 * by position too: GetCharaWeaponFilter turns a kind into its tick and ConvertFilerType2WeaponType
 * turns it back, both through the order of FilterWeaponKinds.
 */
namespace Veylorn;

public sealed partial class PartyManager
{
    /// <summary>The tabs of the filter window.</summary>
    public enum FilterCategoryType { Filter_Normal, Filter_Voice, Filter_Illust, Filter_Union, Filter_TextSearch, Max }

    /// <summary>What the player can tick on the first tab.</summary>
    public enum FilterType
    {
        /// <summary>
        /// Values are compared as ranges and used in sums, so a new tick has to go inside the block
        /// of its group, and the blocks of jobs, rarities, weapon kinds and ranks must keep their
        /// inner order. LimitBreak and NotLimitBreakMax come after Max and lie in no group's range:
        /// they take effect only when passed to FilterCards directly.
        /// </summary>
        NotSatori, NoKizuna, DenjuFrom, DenjuTo, NotLvMax, UsableKizuna, SameJob, SameHome, AbilityOpen, ItemGet, EventAbility, SympathySkill, CWBonus,
        Warrior, Shield, Archery, Wizard, Healer,
        Rarity_5, Rarity_4, Rarity_3, Rarity_2, Rarity_1,
        Weapon_Type0, Weapon_Type1, Weapon_Type2, Weapon_Type3, Weapon_Type4, Weapon_Type5, Weapon_Type6, Weapon_Type7, Weapon_Type8,
        WeaponRank_S, WeaponRank_A, WeaponRank_B, WeaponRank_C,
        WeaponGage_NotMaxRein,
        WeaponAbility_Exist, WeaponAbility_NotExist,
        WeaponSpParam_Exist, WeaponSpParam_NotExist,
        WeaponMaterial_Material, WeaponMaterial_NonMaterial,
        SearchMaterial_PickUp,
        WeaponType_RuneWeapon,
        AlchemyEnough_AlchemyEnough,
        EventAlchemy_EventAlchemy,
        WeaponEquipment_Exist, WeaponEquipment_NotExist,
        CharaGoods_Receivable, CharaGoods_ExistNotRelease, CharaGoods_AllReleased,
        GroupExpansion_Awaken, GroupExpansion_NotAwake,
        Max, LimitBreak, NotLimitBreakMax,
    }

    public enum FilterUnionGroup { UnionJob, UnionWeapon, UnionHome, Max }

    /// <summary>
    /// One for each name in FilterType, with Max and the two names behind it included: counting
    /// from 0, NotLimitBreakMax is 56.
    /// </summary>
    public const int FILTER_TYPE_MAX_BUFF_SIZE = 57;

    /// <summary>Ticks of one group widen the choice, each further group narrows it.</summary>
    public enum FilterGroup
    {
        /// <summary>
        /// Location, KizunaAbility, UzuEnemy, Ability and PresentItem have no entry in
        /// FilterGroups. Asking for their ticks gives an empty array, which filters nothing; homes,
        /// abilities and presents travel in lists of their own.
        /// </summary>
        Type, Job, Rarity, WeaponType, Location, WeaponRank, WeaponGageMax, KizunaAbility, WeaponAbility, WeaponSpParam, WeaponMaterial,
        UzuEnemy, Ability, SearchMaterial, RuneWeapon, AlchemyEnough, EventAlchemy, Equipment, CharaGoods, GroupExpansion, PresentItem, Max,
    }

    /// <summary>The first and the last tick of each group that has any.</summary>
    static readonly Dictionary<FilterGroup, (FilterType First, FilterType Last)> FilterGroups = new()
    {
        [FilterGroup.Type] = ((FilterType)int.MinValue, FilterType.CWBonus),
        [FilterGroup.Job] = (FilterType.Warrior, FilterType.Healer),
        [FilterGroup.Rarity] = (FilterType.Rarity_5, FilterType.Rarity_1),
        [FilterGroup.WeaponType] = (FilterType.Weapon_Type0, FilterType.Weapon_Type8),
        [FilterGroup.WeaponRank] = (FilterType.WeaponRank_S, FilterType.WeaponRank_C),
        [FilterGroup.WeaponGageMax] = (FilterType.WeaponGage_NotMaxRein, FilterType.WeaponGage_NotMaxRein),
        [FilterGroup.WeaponAbility] = (FilterType.WeaponAbility_Exist, FilterType.WeaponAbility_NotExist),
        [FilterGroup.WeaponSpParam] = (FilterType.WeaponSpParam_Exist, FilterType.WeaponSpParam_NotExist),
        [FilterGroup.WeaponMaterial] = (FilterType.WeaponMaterial_Material, FilterType.WeaponMaterial_NonMaterial),
        [FilterGroup.SearchMaterial] = (FilterType.SearchMaterial_PickUp, FilterType.SearchMaterial_PickUp),
        [FilterGroup.RuneWeapon] = (FilterType.WeaponType_RuneWeapon, FilterType.WeaponType_RuneWeapon),
        [FilterGroup.AlchemyEnough] = (FilterType.AlchemyEnough_AlchemyEnough, FilterType.AlchemyEnough_AlchemyEnough),
        [FilterGroup.EventAlchemy] = (FilterType.EventAlchemy_EventAlchemy, FilterType.EventAlchemy_EventAlchemy),
        [FilterGroup.Equipment] = (FilterType.WeaponEquipment_Exist, FilterType.WeaponEquipment_NotExist),
        [FilterGroup.CharaGoods] = (FilterType.CharaGoods_Receivable, FilterType.CharaGoods_AllReleased),
        [FilterGroup.GroupExpansion] = (FilterType.GroupExpansion_Awaken, FilterType.GroupExpansion_NotAwake),
    };

    /// <summary>The ticks that belong to a group, in their order. A rune weapon counts as one with an ability, too.</summary>
    public static FilterType[] GetNormalFilterTypeList(FilterGroup group, IEnumerable<FilterType> filterList) =>
        !FilterGroups.TryGetValue(group, out var range) ? []
        : [.. filterList.Where(type => type >= range.First && type <= range.Last
            || group == FilterGroup.WeaponAbility && type == FilterType.WeaponType_RuneWeapon)];

    /// <summary>
    /// Takes the ticks as plain numbers and casts them unchecked. A number beyond the known ranges
    /// drops out, while a negative one lands in the Type group, whose range starts at int.MinValue;
    /// there it has no test and so changes nothing.
    /// </summary>
    public static FilterType[] GetNormalFilterTypeList(FilterGroup group, List<int> filterList) =>
        GetNormalFilterTypeList(group, filterList.Select(value => (FilterType)value));

    /// <summary>The kinds that filters offer, in the order of their buttons.</summary>
    public static ReadOnlySpan<WeaponKind> FilterWeaponKinds =>
    [
        WeaponKind.SWORD, WeaponKind.AXE, WeaponKind.MACE, WeaponKind.BOW, WeaponKind.EVIL, WeaponKind.HOLY, WeaponKind.FIST, WeaponKind.GUN, WeaponKind.RIFLE,
    ];

    /// <returns>The tick for the character's own kind of weapon; 0 when there is none.</returns>
    public static FilterType GetCharaWeaponFilter(int cid) =>
        DataManager.chara.get(cid)?.CacheWeaponParamerter is { } weapon && FilterWeaponKinds.IndexOf(weapon.type) is >= 0 and var at
            ? FilterType.Weapon_Type0 + at : 0;

    /// <summary>
    /// The tick's distance from Weapon_Type0 is the position in FilterWeaponKinds: Weapon_Type3
    /// gives position 3, which is BOW. Any other tick is logged and answered with SWORD, so callers
    /// should check the range first, as TestOf does.
    /// </summary>
    public static WeaponKind ConvertFilerType2WeaponType(FilterType type)
    {
        // Keeps the position within 0 to 8; outside that the span would throw.
        if (type is >= FilterType.Weapon_Type0 and <= FilterType.Weapon_Type8)
            return FilterWeaponKinds[type - FilterType.Weapon_Type0];
        DebugUtils.LogError($"Invalid FilterType : {type}");
        return WeaponKind.SWORD;
    }
}
