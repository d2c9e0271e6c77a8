/*
 * Decides from the kind of a card list alone which tabs and filters it offers and how it is first
 * sorted. The small group tests feed the wider ones: weapon bases and helpers count towards
 * HasAbilityFilter, which in turn feeds HasHomeFilter and HasTab. Adding a kind to a group
 * therefore changes several answers, whereas DefaultSort names its kinds one by one and has to be
 * extended separately.
 */
using static Veylorn.PartyManager;
using static Veylorn.PartyManager.ListType;

namespace Veylorn;

/// <summary>Which settings each kind of card list has, and with which it begins.</summary>
public static class CardListRules
{
    /// <summary>
    /// Negative values, Max itself and anything above it give false.
    /// </summary>
    public static bool HasSettings(this ListType kind) => kind is >= 0 and < Max;
    public static bool IsKizunaList(this ListType kind) => kind is KizunaSelect or OwnHelperKizuna;
    public static bool IsHelperList(this ListType kind) => kind is BattleHelperList or BattleUzuHelperList or BattleTowerHelperList;
    public static bool IsCharaQuestList(this ListType kind) => kind is CharaQuest_1_2 or CharaQuest_3 or CharaQuest_4;
    public static bool IsWeaponBaseList(this ListType kind) => kind is WeaponComposeBase or WeaponEvoBase or ListType.WeaponSkinBase;
    public static bool IsWeaponList(this ListType kind) => kind is WeaponEvoList or WeaponEvoResource or WeaponSkinResource or SellWeaponEvo or Alchemy;

    /// <summary>Lists of characters rather than of cards.</summary>
    public static bool IsCharacterList(this ListType kind) => kind is ListType.FavoriteChara or CharaGoods or ListType.Biographies or CustomRoom;

    /// <summary>
    /// Shares no kind with IsWeaponList, although three of these names begin with or contain
    /// Weapon.
    /// </summary>
    public static bool IsMaterialList(this ListType kind) =>
        kind is CharaReinList or WeaponReinList or CharaComposeResource or WeaponComposeResource or SellCharaRein or SellWeaponRein;

    public static bool HasAbilityFilter(this ListType kind) =>
        kind is PartySelect or ArcanaList or CharaComposeBase or LimitBreakBase or SellChara or OwnHelperBase || kind.IsWeaponBaseList() || kind.IsHelperList();

    /// <summary>
    /// A yes here also switches on the home filter, through HasHomeFilter.
    /// </summary>
    public static bool HasPresentFilter(this ListType kind) => kind is PartySelect or ArcanaList or MaterialSeacher || kind.IsCharacterList();

    /// <summary>The vortex keeps its enemies where others keep homes.</summary>
    public static bool HasHomeFilter(this ListType kind) =>
        kind.HasAbilityFilter() || kind.HasPresentFilter() || kind.IsCharaQuestList() || kind is UzuEnemyList or OwnHelperKizuna;

    /// <summary>
    /// PartySelect gets all five tabs named here. BattleHelperList has the ability filter but only
    /// the normal tab, since helpers are excluded from voices and illustrators and appear in no
    /// later arm. MaterialSeacher gets those two tabs without having the ability filter, because
    /// &amp;&amp; binds before ||.
    /// </summary>
    public static bool HasTab(this ListType kind, FilterCategoryType tab) => tab switch
    {
        FilterCategoryType.Filter_Normal => true,
        FilterCategoryType.Filter_Voice or FilterCategoryType.Filter_Illust => kind.HasAbilityFilter() && !kind.IsHelperList() || kind == MaterialSeacher,
        FilterCategoryType.Filter_Union => kind is PartySelect or OwnHelperBase,
        FilterCategoryType.Filter_TextSearch => kind.IsKizunaList() || kind.IsCharacterList()
            || kind is PartySelect or OwnHelperBase or ArcanaList or CharaComposeBase or LimitBreakBase or SellChara
                or WeaponEvoList or WeaponEvoResource or WeaponSkinResource or AlchemyWeapon,
        _ => false,
    };

    /// <summary>
    /// No kind stands in two arms, so their order does not matter. A kind that is not named, such
    /// as SellChara, falls through to Rarity.
    /// </summary>
    public static SortType DefaultSort(this ListType kind) => kind switch
    {
        PartySelect or ArcanaList or CharaComposeBase or LimitBreakBase or WeaponComposeBase or WeaponEvoBase or ListType.WeaponSkinBase => SortType.Party,
        KizunaSelect or OwnHelperBase or OwnHelperKizuna => SortType.Lv,
        ListType.FavoriteChara or CharaGoods or CustomRoom => SortType.Favor,
        BattleHelperList or BattleUzuHelperList or BattleTowerHelperList or FriendList => SortType.LastPlayed,
        UzuEnemyList => SortType.RestNum,
        AlchemyWeapon or ListType.Biographies => SortType.Default,
        _ => SortType.Rarity,
    };

    /// <summary>
    /// Goes with the RestNum sort above, putting the smallest number first.
    /// </summary>
    public static SortOrder DefaultOrder(this ListType kind) => kind == UzuEnemyList ? SortOrder.Ascending : SortOrder.Descending;
}
