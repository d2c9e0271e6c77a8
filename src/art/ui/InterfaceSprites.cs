/*
 * Pairs forms of sprite names with a size, a border and a drawing delegate, so that a name decides
 * what gets painted. Building the table paints nothing: each delegate runs later, when it is
 * handed the ink and the parsed name. Some delegates ignore the name and paint a fixed colour,
 * others turn its number into one through Palette.OfKind or Buttons.ColorOf. The drawing itself
 * lies in Frames, Buttons and Bars, which makes this the place to change colours and sizes, not
 * shapes.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The interface's own sprites by name. The first form that fits counts.</summary>
static class InterfaceSprites
{
    /// <summary>
    /// Both are read inside the delegates, at drawing time, not while the table is being built.
    /// </summary>
    static readonly SKColor Cream = Palette.Hex(0xFFFAEC), Slate = Palette.Hex(0x5C6E9E);

    /// <summary>
    /// Order is part of the meaning: a narrow form must stand above the wider one that would also
    /// fit. Com_Frame08_02 gets its slate strip from its own entry, while Com_Frame08_03 has none
    /// and falls through to Com_Frame##_##, a paper row with an amber edge. With that wide form on
    /// top, no numbered frame would reach its own look.
    /// </summary>
    public static readonly SpriteRule[] Rules =
    [
        new("Com_Frame01_01", 96, 96, 32, (i, n) => Frames.Window(i, Palette.Deep)),
        new("Com_Frame01_02", 120, 44, 0, (i, n) => Frames.Plate(i, Palette.Deep)) { Sides = new(34, 12, 34, 12) },
        new("Com_Frame01_##", 96, 96, 32, (i, n) => Frames.Window(i, Palette.OfKind(n.Number).Shaded(0.3f))),
        new("Com_Frame07_01", 48, 48, 14, (i, n) => Frames.Sheet(i, Palette.Hex(0xFBEBC8))),
        new("Com_Frame07_02", 48, 48, 14, (i, n) => Frames.Sheet(i, Palette.Hex(0xD9E4F7))),
        new("Com_Frame07_##", 48, 48, 16, (i, n) => Frames.Row(i, Cream, Palette.Sand)),
        new("Com_Frame08_01", 40, 26, 10, (i, n) => Frames.Strip(i, Palette.Deep)),
        new("Com_Frame08_02", 40, 26, 10, (i, n) => Frames.Strip(i, Slate)),
        new("Com_Frame08_04", 40, 26, 10, (i, n) => Frames.Strip(i, Palette.Rose.Shaded(0.15f))),
        new("Com_Frame08_05", 40, 26, 10, (i, n) => Frames.Strip(i, Palette.Hex(0xC9741E))),
        new("Com_Frame##_##", 64, 64, 20, (i, n) => Frames.Row(i, Palette.Paper, Palette.Amber)),

        new("Com_Button01_Normal##", 96, 64, 0, (i, n) => Buttons.Wide(i, Buttons.ColorOf(n.Number))) { Sides = new(24, 30, 24, 30) },
        new("Com_Button02_Normal##", 64, 56, 0, (i, n) => Buttons.Wide(i, Buttons.ColorOf(n.Number))) { Sides = new(22, 26, 22, 26) },
        new("Com_Button##_Normal##", 64, 56, 0, (i, n) => Buttons.Wide(i, Buttons.ColorOf(n.Number))) { Sides = new(22, 26, 22, 26) },
        new("Com_Button##_P*##", 96, 64, 0, (i, n) => Buttons.Wide(i, Buttons.ColorOf(n.Number), isPressed: true)) { Sides = new(24, 30, 24, 30) },

        new("Com_tab02", 64, 52, 0, (i, n) => Frames.Tab(i, Palette.Blue, true)) { Sides = new(18, 10, 18, 18) },
        new("Com_tab11", 64, 52, 0, (i, n) => Frames.Tab(i, Palette.Hex(0xEF9A32), true)) { Sides = new(18, 10, 18, 18) },
        new("Com_tab12", 64, 52, 0, (i, n) => Frames.Tab(i, Palette.Hex(0xEF9A32), true)) { Sides = new(18, 10, 18, 18) },
        new("Com_tab##", 64, 52, 0, (i, n) => Frames.Tab(i, Slate, false)) { Sides = new(18, 10, 18, 18) },

        new("Com_Tbox00_01", 48, 44, 12, (i, n) => Frames.Sheet(i, Palette.White)),
        new("Com_Tbox00_02", 48, 44, 12, (i, n) => Frames.Sheet(i, Palette.Ice)),
        new("Com_Tbox01_02", 48, 44, 12, (i, n) => Frames.Strip(i, Palette.Night, 0.75f)),
        new("Com_Tbox10_01", 12, 48, 6, (i, n) => Bars.Thumb(i, Palette.Sand)),
        new("Com_Tbox10_02", 12, 48, 6, (i, n) => Bars.Thumb(i, Palette.Blue)),
        new("Com_Tbox11_02", 12, 48, 6, (i, n) => Bars.Thumb(i, Palette.Gold)),
        new("Com_Tbox20_01", 48, 20, 9, (i, n) => Bars.Groove(i, Palette.Night)),
        new("Com_Tbox20_02", 240, 16, 7, (i, n) => Bars.Level(i, Palette.Leaf)),
        new("Com_Tbox21_02", 48, 16, 7, (i, n) => Bars.Level(i, Palette.Gold)),
        new("Com_Tbox##_##", 48, 44, 12, (i, n) => Frames.Sheet(i, Palette.Paper)),
        new("Com_white_base##", 8, 8, 0, (i, n) => i.Box(0, 0, 8, 8, 0, Palette.White)),
    ];
}
