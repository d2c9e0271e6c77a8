namespace Veylorn;

public sealed partial class PartyManager
{
    /// <summary>A card's name; empty when no table has it.</summary>
    public static string getNameFromMemberData(CardInfo? card) => card?.type switch
    {
        CardType.Chara => card.GetCacheCharaParameter()?.name,
        CardType.WeaponEvolve => card.GetCacheWeaponEvolve()?.name,
        CardType.WeaponReinforce => card.GetCacheWeaponReinforce()?.name,
        CardType.CharaReinforce => card.GetCacheCharaReinParam()?.name,
        CardType.CharaLimitBreak => card.GetCacheCharaLimitBreakParam()?.name,
        _ => null,
    } ?? "";
}
