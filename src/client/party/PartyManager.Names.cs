namespace Veylorn;

public sealed partial class PartyManager
{
    /// <summary>A card's name by its kind; empty when it has none.</summary>
    public static string getNameFromMemberData(CardInfo? card) => card?.type switch
    {
        CardType.Chara => card.cacheCharaParameter?.name,
        CardType.WeaponEvolve => card.GetCacheWeaponEvolve()?.name,
        CardType.WeaponReinforce => card.GetCacheWeaponReinforce()?.name,
        CardType.CharaReinforce => card.GetCacheCharaReinParam()?.name,
        CardType.CharaLimitBreak => card.GetCacheCharaLimitBreakParam()?.name,
        _ => null,
    } ?? "";
}
