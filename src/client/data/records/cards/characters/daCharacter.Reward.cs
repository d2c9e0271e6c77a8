namespace Veylorn;

// What the present box's filter asks of a reward: the job, rarity and weapon kind of cards and materials.
public sealed partial class daCharacter
{
    public static JOB_TYPE GetJobType(ItemDetail? itemDetail) => itemDetail?.type switch
    {
        TreasureKind.card => DataManager.chara.get(itemDetail.id)?.jobtype,
        TreasureKind.chara_rf => DataManager.chara.getReinforce(itemDetail.id)?.jobtype,
        _ => null,
    } ?? JOB_TYPE.MAX;

    /// <summary>-1 for what has no rarity.</summary>
    public static int GetRarity(ItemDetail? itemDetail) => itemDetail is null ? -1 : RarityOf(itemDetail.type, itemDetail.id) ?? -1;

    /// <summary>None for what is no card, and for a card that is in no table.</summary>
    internal static int? RarityOf(TreasureKind kind, int id) => kind switch
    {
        TreasureKind.card => DataManager.chara.get(id)?.rarity,
        TreasureKind.chara_rf => DataManager.chara.getReinforce(id)?.rarity,
        TreasureKind.weapon_rf => DataManager.weapon.getReinforce(id)?.rarity,
        TreasureKind.weapon_ev => DataManager.weapon.getEvolve(id)?.rarity,
        TreasureKind.chara_lb => DataManager.chara.getLimitBreak(id)?.rarity,
        _ => null,
    };

    /// <summary>A <see cref="WeaponKind"/>, -1 for what has none.</summary>
    public static int GetWeaponType(ItemDetail? itemDetail) => (int?)(itemDetail?.type switch
    {
        TreasureKind.card => DataManager.chara.get(itemDetail.id)?.CacheWeaponParamerter?.type,
        TreasureKind.weapon_rf => DataManager.weapon.getReinforce(itemDetail.id)?.type,
        TreasureKind.weapon_ev when DataManager.weapon.getEvolve(itemDetail.id) is { } card =>
            DataManager.weapon.get(card.evol_dst)?.type,
        _ => null,
    }) ?? -1;
}
