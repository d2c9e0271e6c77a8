namespace Veylorn;

/// <summary>A quest that the hero-system list offers.</summary>
public sealed class HeroSystemQuestInfo
{
    public int quest_id;
    public string? text;
    /// <summary>Label of the entry's button.</summary>
    public string? go_text;
}
