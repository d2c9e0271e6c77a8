namespace Veylorn.Art;

/// <summary>What the game's tables say of a character, as far as one can see it.</summary>
/// <param name="Name">Two ids with one name are one person in other clothes.</param>
/// <param name="Home">Whose colours they wear.</param>
/// <param name="Rarity">From 1 to 5: more gold, richer cloth.</param>
/// <param name="Thing">The motif on a card that is no person but a material, or the name of a weapon's model.</param>
/// <param name="Weapon">The model that they hold in a battle, where it isn't the usual one of their <paramref name="Arm"/>.</param>
public sealed record CharacterTraits(string Name, Job Job, Arm Arm, int Home, int Rarity, bool IsEnemy = false, string? Thing = null, bool IsBoss = false, string? Weapon = null);

/// <summary>In the order of the game's tables.</summary>
public enum Job { Warrior, Archer, Wizard, Healer, Knight, Any }

/// <summary>What is held in the hand, in the order of the game's tables.</summary>
public enum Arm { Sword, Axe, Mace, Bow, Wand, Staff, Spear, None, Fist, Pistol, Rifle, Shield }
