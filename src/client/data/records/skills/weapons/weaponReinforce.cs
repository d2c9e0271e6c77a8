namespace Veylorn;

/// <summary>A material that raises a weapon's strength values.</summary>
public sealed class weaponReinforce
{
    public int id;
    public string? name, profile;
    public int rank_limit;
    public int rarity;

    /// <summary>What one of this material adds to the chance of success.</summary>
    public float success_rate;
    public WeaponKind type;

    /// <summary>Sale prices; -1 leaves them to the price table by rarity.</summary>
    public int ring = -1;
    [JsonKey("sp_ring")] public int spring = -1;

    public int GetRarityIndex() => CardInfo.GetRarityIndex(rarity);
}
