/*
 * Names the card rarities and gives weapon slots their display labels.
 */
namespace Veylorn;

public static class CardCommon
{
    public enum Rarity
    {
        /// <summary>
        /// Holds 0, so Star_n equals n.
        /// </summary>
        Invalid,
        Star_1,
        Star_2,
        Star_3,
        Star_4,
        Star_5,
        Max,
    }

    static readonly string[] SlotNames = ["第１武器", "第２武器", "第３武器", "第４武器"];

    public static string GetWeaponEquipIndexName(WeaponEquipIndex index) => GetWeaponEquipIndexName((int)index);
    /// <summary>
    /// Below 0 or above 3 gives an empty text.
    /// </summary>
    public static string GetWeaponEquipIndexName(int indexNo) => SlotNames.ElementAtOrDefault(indexNo) ?? "";
}
