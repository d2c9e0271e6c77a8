namespace Veylorn;

public static partial class StringUtil
{
    /// <summary>
    /// Gives a label a text in which no line begins with a character that may not stand there. A line may have got one
    /// letter more by that, so the label is widened by one.
    /// </summary>
    /// <returns>The text with its line breaks.</returns>
    public static string SetReprocessedText(Label label, string originalTxt, int originalWidth = -1)
    {
        if (originalWidth > 0)
        {
            label.Width = originalWidth;
            label.Text = originalTxt;
        }
        var wrapped = label.Wrap(originalTxt);
        var mended = wrapped.ReProcessText(originalTxt);
        if (mended != wrapped)
        {
            label.Width += label.FontSize;
            label.Text = mended;
        }
        return mended;
    }
}
