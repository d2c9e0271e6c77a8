namespace Veylorn;

/// <summary>How far the player came with a character, also one that isn't owned any more.</summary>
public sealed class CardProgress
{
    public int cid;

    /// <summary>The character's own quests that are cleared.</summary>
    public int[]? quest;
    public int[]? skillid;
    public ReleaseExpansion[]? expansion;

    /// <summary>The highest level reached.</summary>
    public int lv;
}
