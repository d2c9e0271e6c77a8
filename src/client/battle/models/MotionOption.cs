using System.Globalization;

namespace Veylorn;

/// <summary>The text of an event in a body's clip: up to two values and a motion's name in square brackets, parted by colons.</summary>
public readonly record struct MotionOption(string First, string Second, string Motion)
{
    /// <summary>None for a text with an empty piece; its event does nothing.</summary>
    public static MotionOption? analyseOption(string? text)
    {
        var option = new MotionOption("", "", "");
        if (string.IsNullOrEmpty(text))
            return option;
        foreach (var piece in text[0] == ':' ? [text] : (text[^1] == ':' ? text[..^1] : text).Split(':'))
        {
            if (piece.Length == 0)
                return null;
            if (piece is ['[', .. var motion, ']'])
                option = option with { Motion = motion };
            else if (option.First.Length == 0)
                option = option with { First = piece };
            else
                return option with { Second = piece };
        }
        return option;
    }

    public static float? Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : null;
}
