using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Drawn words and digits.</summary>
static class Letters
{
    public static readonly (SKColor, SKColor, SKColor) Gold = (Palette.White, Palette.Hex(0xFFE28A), Palette.Hex(0xF5A93B));

    /// <summary>A word with a dark contour and a soft shadow, as large as the picture allows.</summary>
    public static void Word(Ink ink, string text, Tone tone, SKColor line)
    {
        float w = ink.Width, h = ink.Height, size = h * 0.66f, width = h * 0.075f;
        ink.Text(text, w / 2, h / 2 + h * 0.05f, size, default, line.Clear(0.35f), width, w - 4);
        ink.Text(text, w / 2, h / 2, size, tone, line, width, w - 4);
    }

    /// <summary>A digit or sign that stands close to its neighbours.</summary>
    public static void Digit(Ink ink, string digit, Tone tone, SKColor line)
    {
        float w = ink.Width, h = ink.Height;
        ink.Text(digit, w / 2, h / 2, h * 0.98f, tone, line, h * 0.085f, w + h * 0.1f, story: false);
    }

    /// <summary>A word on a plate, or on a plain tag when there is little room.</summary>
    public static void Caption(Ink ink, string text, SKColor color)
    {
        float w = ink.Width, h = ink.Height;
        var isTag = w < h * 3.4f;
        if (isTag)
            Frames.Strip(ink, color);
        else
            Frames.Plate(ink, color);
        ink.Text(text, w / 2, h / 2 - (isTag ? 0 : 1), h * (isTag ? 0.62f : 0.5f), Gold, color.Shaded(0.7f), h * 0.05f, isTag ? w - 8 : w - h * 1.1f);
    }
}
