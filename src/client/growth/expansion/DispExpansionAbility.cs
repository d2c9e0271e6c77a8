namespace Veylorn;

/// <summary>An ability of a character's expansion as the player can release it now.</summary>
[Unbuilt("what the next level grants, costs and asks for")]
public sealed partial class DispExpansionAbility
{
    public int _charaId, _expansionId;
    /// <summary>The level that is released next, from 0.</summary>
    public int _lvIndex;
}
