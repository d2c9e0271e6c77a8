/*
 * Holds the opening marks as text and derives a Color from each, so that words within a text and
 * whole widgets share one shade. Red and Tinted put a mark before the words and the closing one
 * after them.
 */
namespace Veylorn;

/// <summary>Marks that colour a part of a text: a colour, the words, <see cref="end"/>. The same colours for whole widgets stand below.</summary>
public static class WkitFontColorTag
{
    public const string red = "[c][CD143C]";
    public const string green = "[c][00CD00]";
    public const string blue = "[c][1E90FF]";
    public const string yellow = "[c][FFF92B]";
    public const string red2 = "[c][D61900]";
    public const string green2 = "[c][14F05A]";
    public const string green3 = "[c][32CD32]";
    public const string pureRed = "[c][FF0000]";
    public const string magenta = "[c][FF00FF]";
    /// <summary>
    /// Closes both marks that each opening constant holds.
    /// </summary>
    public const string end = "[/c][-]";

    public static readonly Color TagColorRed = Of(red);
    public static readonly Color TagColorGreen = Of(green);
    public static readonly Color TagColorBlue = Of(blue);
    public static readonly Color TagColorYellow = Of(yellow);
    public static readonly Color TagColorRed2 = Of(red2);
    public static readonly Color TagColorGreen2 = Of(green2);
    public static readonly Color TagColorGreen3 = Of(green3);
    public static readonly Color TagColorPureRed = Of(pureRed);
    public static readonly Color TagColorMagenta = Of(magenta);

    public static string Red(string text) => red + text + end;

    /// <param name="tag">The colour.</param>
    public static string Tinted(this string text, string tag, bool isTinted = true) => isTinted ? tag + text + end : text;

    /// <summary>
    /// Skips the four characters "[c][" and reads the six hex digits after them: "[c][CD143C]"
    /// yields CD143C. A new constant must keep this layout to be read here.
    /// </summary>
    static Color Of(string tag) => Color.Parse(tag.AsSpan(4, 6));
}
