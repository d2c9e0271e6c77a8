namespace Veylorn;

/// <summary>An entry of the card box: a card or a material.</summary>
public sealed class ArcanaInfo
{
    public ArcanaInfo(CardInfo card) => CardInfo = card;
    public ArcanaInfo(ArcanaItem item) => ItemInfo = item;

    public CardInfo? CardInfo { get; }
    public ArcanaItem? ItemInfo { get; }

    /// <summary>For the reward screens, which show some entries in detail.</summary>
    public bool isItemDetail { get; set; }

    public int ID => CardInfo?.ID ?? ItemInfo!.itemId;
    public CardType type => CardInfo?.type ?? ItemInfo!.cardType;
    public long Num => ItemInfo?.itemNum ?? 1;
    public long Idx => CardInfo?.idx ?? -1;
    public int rarity => CardInfo?.rarity ?? ItemInfo!.GetRarity();
    public int weaponid => CardInfo?.weaponid ?? -1;
    public bool is_new => CardInfo?.is_new ?? false;
    public daDrama? drama => CardInfo?.drama;
    public bool notOwnedCard => CardInfo?.notOwnedCard ?? false;
    public JOB_TYPE JobType => CardInfo?.JobType ?? ItemInfo!.JobType;

    public string GetArcanaName() => ItemInfo?.name ?? PartyManager.getNameFromMemberData(CardInfo);
    public int GetSellPrice() => CardInfo?.sellPrice ?? ItemInfo!.GetSellPrice();
    public int GetSellRing() => CardInfo?.GetRingEquvalent() ?? ItemInfo!.GetSellRing();
    public int GetSellSuperRing() => CardInfo?.GetSuperRingEquvalent() ?? ItemInfo!.GetSellSuperRing();
    public int GetSellDestinyBookmark() => CardInfo?.GetDestinyBookmarkEquivalent() ?? 0;

    public bool CompareID(CardInfo card) => CardInfo?.ID == card.ID;
    public bool CompareItem(ArcanaItem item) => ItemInfo?.itemId == item.itemId && ItemInfo.cardType == item.cardType;

    /// <summary>Characters and limit-break materials are only ever cards, all else counts as an item.</summary>
    public bool CompareID(int id, CardType type) => type is CardType.Chara or CardType.CharaLimitBreak
        ? CardInfo?.ID == id
        : ItemInfo?.itemId == id && ItemInfo.cardType == type;
}
