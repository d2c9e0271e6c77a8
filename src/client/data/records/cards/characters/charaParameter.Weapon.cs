namespace Veylorn;

// The weapons a character comes with. Battle and lists ask for their rows all the time, so the row keeps them.
public sealed partial class charaParameter
{
    weaponParameter? _weapon, _weapon2;

    /// <summary>-1 for none.</summary>
    public int weaponid
    {
        get;
        set
        {
            if (field != value)
                _weapon = null;
            field = value;
        }
    } = -1;

    public int weaponid2
    {
        get;
        set
        {
            if (field != value)
                _weapon2 = null;
            field = value;
        }
    } = -1;

    public weaponParameter? CacheWeaponParamerter => _weapon ??= DataManager.weapon.get(weaponid);
    public weaponParameter? CacheWeaponParamerter2 => _weapon2 ??= DataManager.weapon.get(weaponid2);
}
