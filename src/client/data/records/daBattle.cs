namespace Veylorn;

[Unbuilt("the entry answer, the helper candidates and the result")]
public sealed partial class daBattle
{
    /// <summary>The helper that the player has picked.</summary>
    public FriendInfo? selectedHelper;
    public int partyIdx;

    /// <summary>1 for the large field, which has a scene of its own.</summary>
    public int field_type;

    /// <summary>The mode of the coming or last battle.</summary>
    public int lastMode;

    [Unbuilt("the player's progress")]
    public void ClearProgress() => Log.Unbuilt();
}
