namespace Veylorn;

/// <summary>Rings for a sold card by its rarity, one row for each kind of card.</summary>
public sealed class sellRingRate
{
    public int[]? chara, chara_rf, chara_lb, weapon_rf, weapon_ev;

    public int Of(CardType type, int rarity) => (type switch
    {
        CardType.Chara => chara,
        CardType.WeaponEvolve => weapon_ev,
        CardType.WeaponReinforce => weapon_rf,
        CardType.CharaReinforce => chara_rf,
        _ => chara_lb,
    })?.ElementAtOrDefault(rarity) ?? 0;
}

public sealed class purchaseRegulation
{
    public int age;
    public int limit;
}
