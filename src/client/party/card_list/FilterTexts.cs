/*
 * Holds the captions of the card filters and ties runs of tick buttons to the FilterType values
 * they switch. A Ticks entry gives a title, a first value and the texts. PanelArcanaFilter passes
 * these to FilterGroupStack.Add, which numbers the buttons upward from the first value, so a
 * text's place decides its filter. TypeFilterButtonTexts is instead indexed by the FilterType
 * value itself. Reordering a list here without its enum puts captions on the wrong filters.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>What the groups and buttons of the card filters are called.</summary>
public static class FilterTexts
{
    public const string Job = "職業", Rarity = "稀有度", Weapon = "武器種類", Home = "所屬", BattleHome = "包含戰鬥所屬";

    /// <summary>In the order of the ticks.</summary>
    public static readonly string[] Jobs = ["戰士", "騎士", "弓箭手", "魔法師", "僧侶"];

    /// <summary>In the order of <see cref="JOB_TYPE"/>.</summary>
    public static readonly string[] UnionJobs = ["戰士", "弓箭手", "魔法師", "僧侶", "騎士"];

    /// <summary>
    /// Counts down while the values count up: "★5" gets Rarity_5 and "★1", the fifth text, gets
    /// Rarity_5 + 4.
    /// </summary>
    public static readonly string[] Rarities = ["★5", "★4", "★3", "★2", "★1"];
    /// <summary>
    /// A name's place is that of its kind in FilterWeaponKinds, not the number of the kind. Static
    /// initializers run from top to bottom, so this and the other arrays must stay above Ticks,
    /// which would otherwise store null.
    /// </summary>
    public static readonly string[] Weapons = [.. FilterWeaponKinds.ToArray().Select(kind => WeaponInfo._weaponTypeName[(int)kind])];

    /// <summary>By <see cref="FilterType"/>, up to the jobs.</summary>
    public static readonly string[] TypeFilterButtonTexts =
    [
        "Ability\n未覺醒", "覊絆\n未覺醒", "新世代", "有傳授可能技\n", "LEVEL MAX\n以外", "可選擇\n覊絆", "同職業", "同所屬", "覺醒", "道具", "特效",
        "被動技能\n持有", "交叉\n世界",
    ];

    /// <summary>The groups whose ticks follow each other.</summary>
    public static readonly Dictionary<FilterGroup, (string Title, FilterType First, string[] Texts)> Ticks = new()
    {
        [FilterGroup.Job] = (Job, FilterType.Warrior, Jobs),
        [FilterGroup.Rarity] = (Rarity, FilterType.Rarity_5, Rarities),
        [FilterGroup.WeaponType] = (Weapon, FilterType.Weapon_Type0, Weapons),
        [FilterGroup.WeaponRank] = ("武器等級", FilterType.WeaponRank_S, ["S", "A", "B", "C"]),
        [FilterGroup.WeaponGageMax] = ("武器強化", FilterType.WeaponGage_NotMaxRein, ["尚可強化"]),
        [FilterGroup.WeaponAbility] = ("武器Ability", FilterType.WeaponAbility_Exist, ["有", "無"]),
        [FilterGroup.WeaponSpParam] = ("特殊參數", FilterType.WeaponSpParam_Exist, ["有", "無"]),
        [FilterGroup.WeaponMaterial] = ("鍊金素材", FilterType.WeaponMaterial_Material, ["素材", "素材以外"]),
        [FilterGroup.SearchMaterial] = ("探索", FilterType.SearchMaterial_PickUp, ["推薦對象"]),
        [FilterGroup.AlchemyEnough] = ("鍊金", FilterType.AlchemyEnough_AlchemyEnough, ["素材足夠"]),
        [FilterGroup.EventAlchemy] = ("活動", FilterType.EventAlchemy_EventAlchemy, ["活動鍊金"]),
        [FilterGroup.Equipment] = ("裝備條件", FilterType.WeaponEquipment_Exist, ["有", "無"]),
        [FilterGroup.CharaGoods] = ("角色家具", FilterType.CharaGoods_Receivable, ["可領取", "尚未全部解放", "全部解放"]),
        [FilterGroup.GroupExpansion] = ("覺醒", FilterType.GroupExpansion_Awaken, ["已覺醒", "未覺醒"]),
    };
}
