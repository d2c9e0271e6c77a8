namespace Veylorn;

/// <summary>Rings for a sold card by its rarity, one row for each kind of card.</summary>
public sealed class sellRingRate
{
    public int[]? chara, chara_rf, chara_lb, weapon_rf, weapon_ev;
}

public sealed class purchaseRegulation
{
    public int age;
    public int limit;
}
