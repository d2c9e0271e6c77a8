namespace Veylorn;

public sealed partial class PartyManager
{
    /// <summary>The card lists of all screens. Each up to <see cref="Max"/> has settings of its own; the names are part of their keys.</summary>
    public enum ListType
    {
        PartySelect, KizunaSelect, ArcanaList, CharaReinList, WeaponEvoList, WeaponReinList, CharaComposeBase,
        CharaComposeResource, WeaponComposeBase, WeaponComposeResource, WeaponEvoBase, WeaponEvoResource, WeaponSkinBase,
        WeaponSkinResource, LimitBreakBase, SellChara, SellCharaRein, SellWeaponEvo, SellWeaponRein, Alchemy, FavoriteChara,
        CharaQuest_1_2, CharaQuest_3, CharaQuest_4, MaterialSeacher, BattleHelperList, UzuEnemyList, BattleUzuHelperList,
        BattleTowerHelperList, FriendList, CharaGoods, AlchemyWeapon, Biographies, CustomRoom, OwnHelperBase, OwnHelperKizuna, Max,
        LimitBreakResource, CheckSelling,
    }
}
