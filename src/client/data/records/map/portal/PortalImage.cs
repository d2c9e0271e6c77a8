namespace Veylorn;

/// <summary>A picture on an entry's page: a character with a line of text before a background.</summary>
public sealed class PortalImage
{
    public const string CharacterBundlePath = "Trimmed_Whole";
    public const string BgBundlePath = "Town";

    public int start, end;
    public string chara = "";
    public string? text;
    public string bg_img = "";

    public bool IsTimeValid(int time) => start <= time && (end == 0 || time <= end);
    public bool IsTimerOver(int time) => end >= 1 && end < time;

    /// <summary>The text with its line breaks, which the table writes as \n.</summary>
    public string? GetText() => string.IsNullOrEmpty(text) ? null : text.Replace("\\n", "\n");
}
