namespace Veylorn;

/// <summary>An entry of the card box: a card or a material.</summary>
[Unbuilt("counts, prices and comparisons")]
public sealed partial class ArcanaInfo
{
    readonly CardInfo? _cardInfo;
    readonly ArcanaItem? _itemInfo;

    public ArcanaInfo(CardInfo card) => _cardInfo = card;
    public ArcanaInfo(ArcanaItem item) => _itemInfo = item;

    public CardInfo? CardInfo => _cardInfo;
    public ArcanaItem? ItemInfo => _itemInfo;

    public int ID => _cardInfo?.ID ?? _itemInfo!.itemId;
    public CardType type => _cardInfo?.type ?? _itemInfo!.cardType;
    public int rarity => _cardInfo?.rarity ?? _itemInfo!.GetRarity();
    public JOB_TYPE JobType => _cardInfo?.JobType ?? _itemInfo!.JobType;

    public string GetArcanaName() => _cardInfo is { } card ? PartyManager.getNameFromMemberData(card) : _itemInfo!.GetName();
}
