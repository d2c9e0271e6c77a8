using System.Text.Json.Serialization;

namespace Veylorn.Server;

// A card's four weapons. The client reads the equipped one from the card itself, so those keys are views of its slot.
public sealed partial class OwnedCard : IJsonOnDeserialized
{
    public const int WeaponSlots = 4;

    public int currentWeapon;
    /// <summary>Bit n is set when the player locked slot n.</summary>
    public int lockedWeapon;

    /// <summary>Stands last in a save, so that it is read after the views and replaces what they wrote.</summary>
    [JsonPropertyOrder(1)]
    public OwnedWeapon[] weaponReserve = [new(), new(), new(), new()];

    [JsonIgnore]
    public OwnedWeapon Weapon => weaponReserve[currentWeapon];

    public int weaponid { get => Weapon.weaponid; set => Weapon.weaponid = value; }
    public int weaponlv { get => Weapon.weaponlv; set => Weapon.weaponlv = value; }
    public int weaponAttack { get => Weapon.weaponAttack; set => Weapon.weaponAttack = value; }
    public int weaponCritical { get => Weapon.weaponCritical; set => Weapon.weaponCritical = value; }
    public int weaponGuard { get => Weapon.weaponGuard; set => Weapon.weaponGuard = value; }
    public int skin_id => Weapon.skin_id;
    public int[] rune_list => Weapon.rune_list;

    public bool IsWeaponLocked(int slot) => (lockedWeapon >> slot & 1) != 0;

    /// <summary>Puts that weapon into every slot that has none.</summary>
    public void FillWeaponSlots(int weaponId)
    {
        foreach (var slot in weaponReserve.Where(slot => slot.weaponid == 0))
            slot.weaponid = weaponId;
    }

    // A card that was saved with a single weapon has it in every slot.
    void IJsonOnDeserialized.OnDeserialized() => FillWeaponSlots(weaponid);
}

/// <summary>What lies in one weapon slot of a card.</summary>
public sealed partial class OwnedWeapon
{
    public int weaponid, weaponlv = 1;
    public int weaponAttack, weaponCritical, weaponGuard;
    /// <summary>The weapon whose model it wears; 0 for its own.</summary>
    public int skin_id;
    /// <summary>Never null: the client keeps a list that an answer leaves out.</summary>
    public int[] rune_list = [];
}
