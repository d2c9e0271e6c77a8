namespace Veylorn;

/// <summary>A story and its episodes.</summary>
public sealed class EpisodeList
{
    /// <summary>The character of a character's story, else the story's own id.</summary>
    public int id;
    public QuestType type;
    public EpisodeInfo[]? episode;
    public bool collabo;
    public bool hide;
}

/// <summary>Where a quest stands within its story.</summary>
public sealed class EpisodeDesc
{
    public string? name;
    /// <summary>The episode's position, from 0; for a side story the story's id.</summary>
    public int index;
    /// <summary>The quest's position within the episode, from 0.</summary>
    public int step;
    public int id;

    public bool IsBefore(EpisodeDesc other) => index < other.index || index == other.index && step < other.step;

    public int getPart() => index + 1 > 10 ? 2 : 1;
}
