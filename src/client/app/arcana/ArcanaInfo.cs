/*
 * Gives cards and stacked materials one common face. Each constructor sets just one of the two
 * sources and neither changes afterwards, so a getter reads whichever is set and otherwise falls
 * back to the other or to a fixed value. Values are read from the wrapped object on each call, not
 * stored here.
 */
namespace Veylorn;

/// <summary>An entry of the card box: a card or a material.</summary>
public sealed class ArcanaInfo
{
    public ArcanaInfo(CardInfo card) => cardInfo = card;
    public ArcanaInfo(ArcanaItem item) => itemInfo = item;

    public CardInfo? cardInfo { get; }
    public ArcanaItem? itemInfo { get; }

    /// <summary>For the reward screens, which show some entries in detail.</summary>
    public bool isItemDetail { get; set; }

    /// <summary>
    /// The fallback may assume an item, since an entry without a card was built from one; a further
    /// constructor must keep this true.
    /// </summary>
    public int ID => cardInfo?.ID ?? itemInfo!.itemId;
    public CardType type => cardInfo?.type ?? itemInfo!.cardType;
    /// <summary>
    /// A card counts as one; a material gives its current stock.
    /// </summary>
    public long Num => itemInfo?.itemNum ?? 1;
    public long Idx => cardInfo?.idx ?? -1;
    public int rarity => cardInfo?.rarity ?? itemInfo!.GetRarity();
    public int weaponid => cardInfo?.weaponid ?? -1;
    public bool is_new => cardInfo?.is_new ?? false;
    public daDrama? drama => cardInfo?.drama;
    public bool notOwnedCard => cardInfo?.notOwnedCard ?? false;
    public JOB_TYPE JobType => cardInfo?.JobType ?? itemInfo!.JobType;

    public string GetArcanaName() => itemInfo?.name ?? PartyManager.getNameFromMemberData(cardInfo);
    public int GetSellPrice() => cardInfo?.sellPrice ?? itemInfo!.GetSellPrice();
    public int GetSellRing() => cardInfo?.GetRingEquvalent() ?? itemInfo!.GetSellRing();
    public int GetSellSuperRing() => cardInfo?.GetSuperRingEquvalent() ?? itemInfo!.GetSellSuperRing();
    public int GetSellDestinyBookmark() => cardInfo?.GetDestinyBookmarkEquivalent() ?? 0;

    /// <summary>
    /// False for a material even when the numbers match, because a missing card gives null, which
    /// equals no ID.
    /// </summary>
    public bool CompareID(CardInfo card) => cardInfo?.ID == card.ID;
    public bool CompareItem(ArcanaItem item) => itemInfo?.itemId == item.itemId && itemInfo.cardType == item.cardType;

    /// <summary>Characters and limit-break materials are only ever cards, all else counts as an item.</summary>
    public bool CompareID(int id, CardType type) => type is CardType.Chara or CardType.CharaLimitBreak
        ? cardInfo?.ID == id
        : itemInfo?.itemId == id && itemInfo.cardType == type;
}
