namespace Veylorn;

/// <summary>A weapon's kind. A material of kind <see cref="ALL"/> fits every weapon.</summary>
public enum WeaponKind { SWORD, AXE, MACE, BOW, EVIL, HOLY, OTHER, ALL, FIST, GUN, RIFLE, SHIELD }
