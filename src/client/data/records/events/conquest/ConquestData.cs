namespace Veylorn;

/// <summary>How far the player has come in the conquest.</summary>
public sealed class ConquestData
{
    /// <summary>The event that the player takes part in; 0 for none yet.</summary>
    public int subjugation_id;
    public int expedition_cnt;
    public int reached_expedition_cnt;
    /// <summary>Server time at which the bravery points are full again.</summary>
    public int cmdRefillTime;
    /// <summary>Server time until which the bravery time runs.</summary>
    public int bravely_time;
    public bool trying;
    public ConquestRareInfo? rare_expedition;
}

/// <summary>Where a rare enemy has appeared, and when it escapes (0 for none).</summary>
public sealed class ConquestRareInfo
{
    public int expedition_cnt;
    public int escape_at;
}
