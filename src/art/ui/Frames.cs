/*
 * Paints the grounds that text and icons are put on, fitted to whatever size the ink has. The
 * methods work alike: measure the ink, lay a soft shadow or light edge, then stack ever smaller
 * shapes so that a rim of each stays visible. Insets are fixed numbers, not shares of the size, so
 * borders keep their thickness on large and small sprites, and a very small ink has no room for
 * them. Lower insets are often larger than upper ones to leave space for the shadow.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Grounds that hold other things: windows, plates, papers, rows, tabs.</summary>
static class Frames
{
    /// <summary>A window: parchment in a deep blue band between two gold edges.</summary>
    public static void Window(Ink ink, SKColor band)
    {
        float w = ink.Width, h = ink.Height;
        ink.Soft(Shapes.Box(5, 8, w - 5, h - 2, 18), Palette.Night.Clear(0.55f), 3);
        ink.Box(3, 2, w - 3, h - 5, 18, (Palette.Shine, Palette.Gold, Palette.Amber));
        ink.Box(5, 4, w - 5, h - 7, 16, (band.Lit(0.16f), band, band.Shaded(0.3f)));
        ink.Box(13, 12, w - 13, h - 15, 10, (Palette.Gold, Palette.Shine, Palette.Gold));
        ink.Box(14.5f, 13.5f, w - 14.5f, h - 16.5f, 9, band.Shaded(0.45f));
        // The clip hides the outer halves of the two wide lines, which leaves a soft sandy shade
        // just inside the paper's edge.
        using (ink.Inside(Shapes.Box(15.5f, 14.5f, w - 15.5f, h - 17.5f, 8)))
        {
            ink.Box(0, 0, w, h, 0, Palette.Parchment);
            ink.Line(Shapes.Box(15, 14, w - 15, h - 17, 8), Palette.Sand.Clear(0.55f), 7);
            ink.Line(Shapes.Box(15, 14, w - 15, h - 17, 8), Palette.Sand.Clear(0.6f), 3);
        }
        // The stars sit near the middle of the coloured band, which runs from 5 to 13 at the left.
        // The lower pair is 3 further from its edge, like the window itself.
        foreach (var (x, y) in new[] { (9.5f, 8.5f), (w - 9.5f, 8.5f), (9.5f, h - 11.5f), (w - 9.5f, h - 11.5f) })
        {
            ink.Fill(Shapes.Star(x, y, 5.2f, 2.4f, 4), (Palette.Shine, Palette.Gold));
            ink.Dot(x, y, 1.3f, Palette.White);
        }
    }

    /// <summary>A ribbon-like plate for a name or title.</summary>
    public static void Plate(Ink ink, SKColor color)
    {
        // The middle of the gold tag, which spans 1 to h - 4; the two tags inside it share this
        // middle, so the stars line up with their points.
        float w = ink.Width, h = ink.Height, m = (h - 3) / 2;
        ink.Soft(Tag(3, 4, w - 3, h - 1.5f), Palette.Night.Clear(0.5f), 1.8f);
        ink.Fill(Tag(1, 1, w - 1, h - 4), (Palette.Shine, Palette.Gold, Palette.Amber));
        ink.Fill(Tag(3.5f, 3, w - 3.5f, h - 6), (color.Lit(0.24f), color, color.Shaded(0.25f)));
        ink.Line(Tag(7, 6, w - 7, h - 9), Palette.Shine.Clear(0.45f), 1);
        ink.Fill(Shapes.Star(11, m, 3.6f, 1.6f, 4), Palette.Shine);
        ink.Fill(Shapes.Star(w - 11, m, 3.6f, 1.6f, 4), Palette.Shine);
    }

    /// <summary>
    /// A band that comes to a point at left and right. The points take 0.36 of the height: from 1
    /// to 76 the cut is 27, so the straight upper edge starts 27 in from the left. The width must
    /// be more than two cuts.
    /// </summary>
    static SKPath Tag(float left, float top, float right, float bottom)
    {
        var (middle, cut) = ((top + bottom) / 2, (bottom - top) * 0.36f);
        var path = new SKPath();
        path.MoveTo(left, middle);
        path.QuadTo(left + cut * 0.7f, middle - cut * 0.3f, left + cut, top);
        path.LineTo(right - cut, top);
        path.QuadTo(right - cut * 0.7f, middle - cut * 0.3f, right, middle);
        path.QuadTo(right - cut * 0.7f, middle + cut * 0.3f, right - cut, bottom);
        path.LineTo(left + cut, bottom);
        path.QuadTo(left + cut * 0.7f, middle + cut * 0.3f, left, middle);
        path.Close();
        return path;
    }

    /// <summary>A sunken sheet for lists and long texts.</summary>
    public static void Sheet(Ink ink, SKColor color)
    {
        float w = ink.Width, h = ink.Height;
        // Reaches 1 lower than the dark box drawn over it, so a thin light line remains under the
        // sheet and makes it look sunken.
        ink.Box(1, 1, w - 1, h - 0.5f, 9, Palette.White.Clear(0.7f));
        ink.Box(1, 0.5f, w - 1, h - 1.5f, 9, color.Shaded(0.3f));
        using var _ = ink.Inside(Shapes.Box(2.2f, 1.7f, w - 2.2f, h - 2.7f, 8));
        ink.Box(0, 0, w, h, 0, color);
        // The lower side of this line lies below the ink and is cut off, so only the top and the
        // sides are shaded.
        ink.Line(Shapes.Box(1.5f, 0.5f, w - 1.5f, h + 4, 9), color.Shaded(0.3f).Clear(0.35f), 5);
    }

    /// <summary>A raised card: one row of a list.</summary>
    public static void Row(Ink ink, SKColor color, SKColor edge)
    {
        float w = ink.Width, h = ink.Height;
        ink.Soft(Shapes.Box(4, 5, w - 4, h - 1.5f, 10), Palette.Bark.Clear(0.55f), 1.8f);
        ink.Box(2, 1.5f, w - 2, h - 4, 11, edge);
        // White shows as a thin gleam, 1.2 at the top and 0.5 at the bottom, because the coloured
        // box over it starts lower.
        ink.Box(3.5f, 3, w - 3.5f, h - 5.5f, 9.5f, Palette.White);
        ink.Box(4.5f, 4.2f, w - 4.5f, h - 6, 9, color);
        ink.Line(Shapes.Box(8, 7.5f, w - 8, h - 9.5f, 6), edge.Clear(0.5f), 1);
    }

    /// <summary>A small dark strip behind light text.</summary>
    public static void Strip(Ink ink, SKColor color, float opacity = 1)
    {
        // Half the height would make round ends; from 18 upwards the corners stay at 9.
        float w = ink.Width, h = ink.Height, r = Math.Min(h / 2, 9);
        ink.Box(0.5f, 0.5f, w - 0.5f, h - 0.5f, r, color.Lit(0.5f).Clear(opacity));
        ink.Box(2, 2, w - 2, h - 2, r - 1.5f, (color.Clear(opacity), color.Shaded(0.3f).Clear(opacity)));
    }

    /// <summary>A tab that stands on what it opens.</summary>
    public static void Tab(Ink ink, SKColor color, bool isOpen)
    {
        // An open tab stands 4 higher than a closed one.
        float w = ink.Width, h = ink.Height, top = isOpen ? 2 : 6;
        ink.Soft(Shapes.Box(4, top + 2, w - 4, h + 10, 13), Palette.Night.Clear(0.45f), 2);
        // The boxes below go 16 beyond the ink with corners of 13, so their rounded lower ends are
        // cut off and the tab meets its page with straight sides.
        using var _ = ink.Inside(Shapes.Box(0, 0, w, h));
        ink.Box(2, top, w - 2, h + 16, 13, isOpen ? (Palette.Shine, Palette.Gold, Palette.Amber) : color.Lit(0.4f));
        ink.Box(4, top + 2, w - 4, h + 16, 11, (color.Lit(isOpen ? 0.3f : 0.1f), color.Shaded(isOpen ? 0 : 0.15f)));
        ink.Box(9, top + 4, w - 9, top + 9, 2.5f, Palette.White.Clear(isOpen ? 0.4f : 0.2f));
    }

    /// <summary>A frame around an icon or portrait; its middle is empty.</summary>
    public static void Ring(Ink ink, SKColor color)
    {
        float w = ink.Width, h = ink.Height;
        ink.Line(Shapes.Box(5, 5, w - 5, h - 5, 9), Palette.Ink.Clear(0.6f), 9);
        ink.Line(Shapes.Box(5, 5, w - 5, h - 5, 9), color.Shaded(0.2f), 7);
        // Shifted slightly upwards against the ring, so the light gathers at the upper edge.
        ink.Line(Shapes.Box(4.5f, 4.3f, w - 4.5f, h - 5.3f, 9), color.Lit(0.45f), 3.5f);
        ink.Line(Shapes.Box(7.5f, 7.5f, w - 7.5f, h - 7.5f, 7), Palette.White.Clear(0.5f), 1);
    }
}
