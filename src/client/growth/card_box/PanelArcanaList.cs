namespace Veylorn;

/// <summary>The list of all cards.</summary>
[Unbuilt("the screen")]
public sealed partial class PanelArcanaList
{
    /// <summary>What the screen shows first.</summary>
    public static CardType s_beginCardType;
}
