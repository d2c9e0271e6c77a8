namespace Veylorn;

/// <summary>Where the player sells cards.</summary>
[Unbuilt("the screen")]
public sealed partial class PanelSell
{
    /// <summary>What the screen shows first.</summary>
    public static CardType StartShowType;
}
