namespace Veylorn;

/// <summary>From which character one of the player's characters has learnt a skill.</summary>
public sealed class DenjuMasterData
{
    public int cid;

    /// <summary>The teacher.</summary>
    public int initiation;
    public int forget;
}
