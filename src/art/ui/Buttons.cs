/*
 * Paints wide and round buttons by stacking shapes from back to front: shadow, gold rim, dark
 * edge, coloured face and gloss. Later shapes cover the middle of earlier ones, so their order and
 * the small differences in their insets make the visible edges.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Things to press: they stand out, catch light at their upper edge and have a thick lower one.</summary>
static class Buttons
{
    /// <summary>Button colours by the number at the end of the name.</summary>
    public static SKColor ColorOf(int number) => number switch
    {
        1 => Palette.Blue,
        2 => Palette.Hex(0x7E8DB8),
        3 => Palette.Leaf,
        4 => Palette.Hex(0x8B90A3),
        5 => Palette.Hex(0xF0952B),
        6 => Palette.Hex(0x5F7FBD),
        7 => Palette.Teal,
        8 => Palette.Rose,
        9 => Palette.Violet,
        42 => Palette.Leaf,
        43 => Palette.Rose,
        44 => Palette.Violet,
        _ => Palette.OfKind(number),
    };

    public static void Wide(Ink ink, SKColor color, bool isPressed = false)
    {
        // A pressed button moves down by 3 and loses its shadow. The radius shrinks on low
        // buttons: 30 high gives 12.
        float w = ink.Width, h = ink.Height, sink = isPressed ? 3 : 0, r = Math.Min(20, h / 2 - 3);
        if (!isPressed)
            ink.Soft(Shapes.Box(6, 8, w - 6, h - 1, r), Palette.Night.Clear(0.55f), 2.2f);
        ink.Box(3, 2 + sink, w - 3, h - 3, r + 1, (Palette.Shine, Palette.Gold, Palette.Amber.Shaded(0.2f)));
        ink.Box(5, 4 + sink, w - 5, h - 5, r - 1, color.Shaded(0.5f));
        // The face keeps its height of h - 13. Unpressed it leaves 4 of the dark edge below it,
        // pressed only 1, which is what makes it look pushed in.
        ink.Box(5, 4 + sink, w - 5, h - 9 + sink, r - 1, (color.Lit(0.32f), color, color.Shaded(0.12f)));
        using (ink.Inside(Shapes.Box(5, 4 + sink, w - 5, h - 9 + sink, r - 1)))
        {
            ink.Box(9, 5.5f + sink, w - 9, 4 + sink + (h - 13) * 0.46f, r - 4, (Palette.White.Clear(0.36f), Palette.White.Clear(0.02f)));
            ink.Line(Shapes.Box(5, 4 + sink, w - 5, h - 9 + sink, r - 1), Palette.White.Clear(0.22f), 2);
        }
    }

    /// <summary>The round base of a map or menu button.</summary>
    public static void Coin(Ink ink, SKColor color)
    {
        // Only the width is used, so the ink should be square.
        float m = ink.Width / 2, r = m - 4;
        ink.Soft(Shapes.Oval(m, m + 2, r), Palette.Night.Clear(0.55f), 2.5f);
        ink.Dot(m, m - 1, r, (Palette.Shine, Palette.Gold, Palette.Amber));
        ink.Dot(m, m - 1, r - 3, color.Shaded(0.35f));
        ink.Dot(m, m - 2, r - 4, (color.Lit(0.4f), color, color.Shaded(0.2f)));
        ink.Oval(m, m - r * 0.5f, r * 0.62f, r * 0.3f, (Palette.White.Clear(0.55f), Palette.White.Clear(0.05f)));
    }
}
