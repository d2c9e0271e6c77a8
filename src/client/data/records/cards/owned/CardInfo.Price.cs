namespace Veylorn;

// What a card is worth. A row without a price of its own has its rarity's.
public sealed partial class CardInfo
{
    public int rarity => Worth.Rarity;

    public int GetRingEquvalent() => Price(Worth.Ring, DataManager.config.sell_ring);
    public int GetSuperRingEquvalent() => Price(Worth.SuperRing, DataManager.config.sell_sp_ring);
    public int GetDestinyBookmarkEquivalent() => Math.Max(cacheCharaParameter?.destiny_bookmark ?? 0, 0);

    /// <summary>Which of the three icon frames a rarity has.</summary>
    public static int GetRarityIndex(int rarity) => Math.Clamp(rarity - 2, 0, 2);

    (int Rarity, int Ring, int SuperRing) Worth => _master switch
    {
        charaParameter row => (row.rarity, row.ring, row.spring),
        weaponEvolve row => (row.rarity, row.ring, row.spring),
        weaponReinforce row => (row.rarity, row.ring, row.spring),
        charaReinParam row => (row.rarity, row.ring, row.spring),
        charaLimitBreakParam row => (row.rarity, row.ring, row.spring),
        _ => default,
    };

    int Price(int price, sellRingRate byRarity) => price >= 0 ? price : byRarity.Of(type, rarity);
}
