/*
 * Lists the menu's entry types and, for each, its icon, caption, badge number, target scene and
 * preparation. Initialize reads icon and caption from Entries by the type's number, and the Badge
 * property reads s_badgeList the same way. s_badgeList is built from Entries, so Entries has to
 * stay declared above it: static fields are initialised in the order they are written. The Prepare
 * delegates set static fields of other screens when they are invoked, not when the table is built.
 */
using static Veylorn.EventBadgeData;
using static Veylorn.TransitionType;

namespace Veylorn;

// Every entry there is: how it looks, and where it leads.
public sealed partial class CommonMenuItem
{
    /// <summary>
    /// The numbers are array indexes, so Entries must keep exactly this order: a new type goes
    /// before Max, with its row at the same position in the table. A row out of place gives no
    /// error, just another entry's icon, caption and badge. Max has no row in Entries, which ends
    /// at index 23, but s_badgeList has one more element, so Max (24) finds BadgeNo.Portal there.
    /// </summary>
    public enum CommonMenuType
    {
        /// <summary>
        /// Counting from Alcana = 0, Weapon is 8, Shop 19 and Scenario 23. This order doesn't
        /// decide what a group shows: PanelCommonBoxMenu.GroupOf does, and it puts DestinyShop (21)
        /// before NormalShop (20).
        /// </summary>
        Alcana, Party, Compose, LimitBreak, Expansion, Biographies, ArcanaList, Sell,
        Weapon, WeaponReinforce, WeaponEvolve, WeaponSkinChange, Alchemy, ArcanaList_Weapon, Sell_Weapon,
        SearchMaterial, Sortie, Lottery, Friend, Shop, NormalShop, DestinyShop, Etc, Scenario, Max,
    }

    /// <param name="Scene">Empty for the entries that open a group.</param>
    /// <param name="Prepare">Tells the scene what it is to show.</param>
    public sealed record Entry(
        CommonMenuType Type, string Icon, string Caption, BadgeNo Badge, string Scene = "", TransitionType Transition = None, Action? Prepare = null);

    /// <summary>By their type.</summary>
    public static readonly Entry[] Entries =
    [
        new(CommonMenuType.Alcana, "Main_Icon11_01", "角色", BadgeNo.Alcana),
        new(CommonMenuType.Party, "Main_Icon11_11", "隊伍", BadgeNo.Party, "Party", Fade, () => SeqParty._targetPartyIdx = SeqTowerParty._targetPartyIdx = -1),
        new(CommonMenuType.Compose, "Main_Icon11_12", "強化", BadgeNo.Compose, "Compose", Fade),
        new(CommonMenuType.LimitBreak, "Main_Icon11_13", "界限突破", BadgeNo.LimitBreak, "LimitBreak", Fade),
        new(CommonMenuType.Expansion, "Main_Icon11_18", "義勇軍記", BadgeNo.Expansion, "Expansion", FadeWait, HasExpansionManager.SaveCharaIdList),
        new(CommonMenuType.Biographies, "Main_Icon11_22", "列傳", BadgeNo.Biographies, "Biographies", FadeWait),
        new(CommonMenuType.ArcanaList, "Main_Icon11_14", "角色一覽", BadgeNo.ArcanaList, "ArcanaList", Fade, () => PanelArcanaList.s_beginCardType = CardType.Chara),
        new(CommonMenuType.Sell, "Main_Icon11_15", "出售", BadgeNo.Sell, "Sell", Fade, () => PanelSell.StartShowType = CardType.Chara),
        new(CommonMenuType.Weapon, "Main_Icon11_02", "武器", BadgeNo.Weapon),
        new(CommonMenuType.WeaponReinforce, "Main_Icon11_12", "強化", BadgeNo.WeaponReinforce, "WepCompose", FadeWait),
        new(CommonMenuType.WeaponEvolve, "Main_Icon11_17", "進化", BadgeNo.WeaponEvolve, "WepEvolve", FadeWait),
        new(CommonMenuType.WeaponSkinChange, "Main_Icon11_19", "造型", BadgeNo.WeaponSkinChange, "WepSkin", FadeWait),
        new(CommonMenuType.Alchemy, "Main_Icon11_16", "鍊金", BadgeNo.Alchemy, "Alchemy", FadeWait),
        new(CommonMenuType.ArcanaList_Weapon, "Main_Icon11_14", "武器一覽", BadgeNo.ArcanaList_Weapon, "ArcanaList", Fade, () => PanelArcanaList.s_beginCardType = CardType.WeaponEvolve),
        new(CommonMenuType.Sell_Weapon, "Main_Icon11_15", "出售", BadgeNo.Sell_Weapon, "Sell", Fade, () => PanelSell.StartShowType = CardType.WeaponEvolve),
        new(CommonMenuType.SearchMaterial, "Main_Icon11_03", "探索", BadgeNo.SearchMaterial, "SearchMaterial", FadeWait),
        new(CommonMenuType.Sortie, "Main_Icon11_08", "大出擊", BadgeNo.Invalid, "Sortie", FadeWait),
        new(CommonMenuType.Lottery, "Main_Icon11_04", "轉蛋", BadgeNo.Lottery, "Lottery", FadeWait, SeqLottery.SetGlobalMode),
        new(CommonMenuType.Friend, "Main_Icon11_05", "好友", BadgeNo.Friend, "Friend", Fade),
        new(CommonMenuType.Shop, "Main_Icon11_06", "商店", BadgeNo.Shop),
        new(CommonMenuType.NormalShop, "Main_Icon11_20", "道具商店", BadgeNo.NormalShop, "Shop", FadeWait),
        new(CommonMenuType.DestinyShop, "Main_Icon11_21", "命運商店", BadgeNo.DestinyShop, "DestinyShop", FadeWait),
        new(CommonMenuType.Etc, "Main_Icon11_07", "其他", BadgeNo.Etc, "Option", Fade, () => PanelMainStory._targetQuestID = -1),
        new(CommonMenuType.Scenario, "Main_Icon11_09", "故事", BadgeNo.Scenario, "Option", Fade,
            () => (PanelOption._initialPage, PanelMainStory._targetQuestID) = (PanelOption.OptionType.Scenario, -1)),
    ];

    /// <summary>Links each type to what the server says about it.</summary>
    public static readonly BadgeNo[] s_badgeList = [.. Entries.Select(entry => entry.Badge), BadgeNo.Portal];
}
