namespace Veylorn;

/// <summary>What a unit brings into battle.</summary>
[Unbuilt("all but what card records ask for")]
public sealed partial class BattleParam
{
    public bool isSPHelper, isHero;
    public CardInfo? cardInfo;
    public int cid;
}
