namespace Veylorn;

/// <summary>What lies in one weapon slot of a card.</summary>
public sealed class WeaponData
{
    public int weaponid;
    public int weaponlv;
    public int weaponAttack;
    public int weaponCritical;
    public int weaponGuard;
    public int skin_id;
    public int[]? rune_list;

    /// <summary>The weapon whose model is shown.</summary>
    public int WeaponSkinId => skin_id >= 1 ? skin_id : weaponid;
}
