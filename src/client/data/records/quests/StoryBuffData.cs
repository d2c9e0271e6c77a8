namespace Veylorn;

/// <summary>A lasting bonus that the player earns by clearing quests of the main story.</summary>
public sealed class StoryBuffData
{
    public int story;
    /// <summary>The kind of bonus, 1 to 3.</summary>
    public int id;
    public int val;
    public int[]? quest_id_ary;

    public string GetTypeString() => daStoryBuff.GetTypeString(id);

    public string GetValueString() => daStoryBuff.GetValueString(id, val);
}
