namespace Veylorn;

/// <summary>The scene in which the player forms parties.</summary>
[Unbuilt("the scene itself")]
public sealed class SeqParty
{
    /// <summary>The party to show first; -1 for none.</summary>
    public static int _targetPartyIdx = -1;
}
