namespace Veylorn;

/// <summary>A material that the player owns in any number and the card box shows like a card.</summary>
/// <param name="time">When it was received; only weapons have that.</param>
public sealed class ArcanaItem(int id, long num, CardType type, int time = 0)
{
    public int itemId { get; } = id;
    public long itemNum { get; internal set; } = num;
    public CardType cardType { get; } = type;
    public int time { get; } = time;

    /// <summary>The newest and the number of those among them that are still single cards in the box.</summary>
    public long cardIdx { get; internal set; }
    public int cardNum { get; internal set; }

    /// <summary>The master row, by the kind of material.</summary>
    public charaReinParam? cReinParam { get; } = type == CardType.CharaReinforce ? DataManager.chara.getReinforce(id) : null;
    public weaponEvolve? wEvoParam { get; } = type == CardType.WeaponEvolve ? DataManager.weapon.getEvolve(id) : null;
    public weaponReinforce? wReinParam { get; } = type == CardType.WeaponReinforce ? DataManager.weapon.getReinforce(id) : null;

    public string name => cReinParam?.name ?? wEvoParam?.name ?? wReinParam?.name ?? "";
    public JOB_TYPE JobType => cReinParam?.jobtype ?? JOB_TYPE.MAX;

    public int GetRarity() => cReinParam?.rarity ?? wEvoParam?.rarity ?? wReinParam?.rarity ?? 0;

    /// <summary>The weapon that the card stands for.</summary>
    public weaponParameter? GetWeaponParam() => wEvoParam is null ? null : DataManager.weapon.get(wEvoParam.evol_dst);

    public string GetIconName() => GetIconName(itemId);
    public static string GetIconName(int itemId) => itemId < 1 ? "" : CharaPicture.Icon(itemId);

    public int GetSellPrice() => DataManager.config.sell_price?.ElementAtOrDefault(GetRarity()) ?? 0;
    public int GetSellRing() => Price(cReinParam?.ring ?? wEvoParam?.ring ?? wReinParam?.ring, DataManager.config.sell_ring);
    public int GetSellSuperRing() => Price(cReinParam?.spring ?? wEvoParam?.spring ?? wReinParam?.spring, DataManager.config.sell_sp_ring);

    int Price(int? price, sellRingRate byRarity) => price >= 0 ? price.Value : price is null ? 0 : byRarity.Of(cardType, GetRarity());
}
