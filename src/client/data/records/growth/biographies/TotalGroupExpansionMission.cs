namespace Veylorn;

/// <summary>A reward for having enough characters with every colour at its maximum.</summary>
public sealed class TotalGroupExpansionMission
{
    public int id;
    public int group_id;

    /// <summary>How many characters it takes.</summary>
    public int border;
    public TotalGroupExpansionReward? reward;
}

public sealed class TotalGroupExpansionReward
{
    public TreasureKind type;
    public int id;
    public int val;
}
