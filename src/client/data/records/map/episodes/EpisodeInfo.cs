namespace Veylorn;

/// <summary>One chapter of a story: its quests in the order of play.</summary>
public class EpisodeInfo
{
    public string? name;
    public int[]? quest;
    /// <summary>One title for each quest.</summary>
    public string?[]? title;
    public bool collabo;

    public static string ToZenkakuNum(int number) =>
        string.Concat($"{number}".Select(c => char.IsAsciiDigit(c) ? (char)(c - '0' + '０') : c));
}

public sealed class V3EpisodeInfo : EpisodeInfo
{
    /// <summary>The chapter's number.</summary>
    public int story;
    /// <summary>The hero whose story it belongs to.</summary>
    public int hero;
}
