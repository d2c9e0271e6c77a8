namespace Veylorn;

public static class LabelUtil
{
    /// <summary>Breaks a text at its written "\n" marks only when it is too long for one line.</summary>
    public static void SetText(Label label, string src_text, bool replace_line_code)
    {
        if (!replace_line_code)
        {
            label.Text = src_text;
            return;
        }
        var room = label.FontSize < 1 ? 0 : label.Width / label.FontSize;
        var line = src_text.Replace("\\n", "");
        label.Text = room > 0 && room < line.Length ? src_text.Replace("\\n", "\n") : line;
    }
}
