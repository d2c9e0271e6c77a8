namespace Veylorn;

/// <summary>What the player reached in one difficulty of a quest.</summary>
public sealed class QuestStatus
{
    public bool finished;
    public int time_record;
    public int wave;
    public int continue_count;
    /// <summary>Positions of the repeat treasures already opened.</summary>
    public int[]? treasure_idx;
    public bool[]? mission;
    public int win_cnt;

    public QuestStatus DeepCopy()
    {
        var copy = (QuestStatus)MemberwiseClone();
        copy.treasure_idx = (int[]?)treasure_idx?.Clone();
        copy.mission = (bool[]?)mission?.Clone();
        return copy;
    }
}
