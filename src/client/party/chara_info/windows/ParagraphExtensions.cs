namespace Veylorn;

/// <summary>Texts of the game's tables in labels of a fixed width.</summary>
public static class ParagraphExtensions
{
    /// <summary>Shows a text whose line breaks are escaped, broken anew where a line may end.</summary>
    public static void SetParagraphs(this Label label, string text) => StringUtil.SetReprocessedText(label, text.WithLineBreaks(), label.Width);
}
