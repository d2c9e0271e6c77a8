using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Gauges, scroll bars and the marks on them.</summary>
static class Bars
{
    /// <summary>The groove that a level fills.</summary>
    public static void Groove(Ink ink, SKColor color)
    {
        float w = ink.Width, h = ink.Height, r = Math.Min(w, h) / 2;
        ink.Box(0, 0, w, h, r, (Palette.Gold, Palette.Shine, Palette.Amber));
        ink.Box(1.5f, 1.5f, w - 1.5f, h - 1.5f, r - 1.5f, (color.Shaded(0.5f), color));
    }

    public static void Level(Ink ink, SKColor color)
    {
        float w = ink.Width, h = ink.Height, r = Math.Min(w, h) / 2;
        ink.Box(0, 0, w, h, r, (color.Lit(0.45f), color, color.Shaded(0.22f)));
        ink.Box(r * 0.6f, h * 0.14f, w - r * 0.6f, h * 0.42f, h * 0.14f, Palette.White.Clear(0.5f));
    }

    /// <summary>An upright thumb of a scroll bar, or its track.</summary>
    public static void Thumb(Ink ink, SKColor color)
    {
        float w = ink.Width, h = ink.Height, r = w / 2;
        ink.Box(0.5f, 0.5f, w - 0.5f, h - 0.5f, r, color.Shaded(0.4f));
        ink.Box(1.5f, 1.5f, w - 1.5f, h - 1.5f, r - 1, color);
        ink.Box(w * 0.28f, 4, w * 0.48f, h - 4, w * 0.1f, Palette.White.Clear(0.55f));
    }
}
