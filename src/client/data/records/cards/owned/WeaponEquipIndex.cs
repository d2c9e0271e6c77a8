/*
 * Numbers the weapon slots from 0, so Max equals their count, 4.
 */
namespace Veylorn;

public enum WeaponEquipIndex
{
    Invalid = -1,
    Weapon_1,
    Weapon_2,
    Weapon_3,
    Weapon_4,
    Max,
}
