namespace Veylorn;

public sealed partial class PartyManager
{
    /// <summary>A card as party screens handle it.</summary>
    [Unbuilt("all but the card and its name")]
    public sealed partial class MemberData
    {
        public CardInfo? cardInfo;
        public string cardName = "";
    }
}
