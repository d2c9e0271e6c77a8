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
    public static int GetRarity(ItemDetail? itemDetail) => itemDetail?.type switch
    {
        TreasureKind.card => DataManager.chara.get(itemDetail.id)?.rarity,
        TreasureKind.chara_rf => DataManager.chara.getReinforce(itemDetail.id)?.rarity,
        TreasureKind.weapon_rf => DataManager.weapon.getReinforce(itemDetail.id)?.rarity,
        TreasureKind.weapon_ev => DataManager.weapon.getEvolve(itemDetail.id)?.rarity,
        TreasureKind.chara_lb => DataManager.chara.getLimitBreak(itemDetail.id)?.rarity,
        _ => null,
    } ?? -1;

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
