namespace Veylorn;

/// <summary>What the three strength values of a weapon slot raise.</summary>
public sealed record WeaponBP(
    WeaponParamType bpID0 = WeaponParamType.Atk_Bonus,
    WeaponParamType bpID1 = WeaponParamType.Cri_Bonus,
    WeaponParamType bpID2 = WeaponParamType.Def_Bonus)
{
    public static readonly WeaponBP Ordinary = new();

    /// <summary>Kinds that the server leaves out stay ordinary.</summary>
    public static WeaponBP From(WeaponBP_J? received)
    {
        var kinds = received?.bp_id ?? [];
        return new(Kind(0, Ordinary.bpID0), Kind(1, Ordinary.bpID1), Kind(2, Ordinary.bpID2));

        WeaponParamType Kind(int slot, WeaponParamType ordinary) =>
            slot < kinds.Length ? (WeaponParamType)kinds[slot] : ordinary;
    }
}
