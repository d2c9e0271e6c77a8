/*
 * Describes the sprites of an information screen, mostly windows, plates, tabs and labels, and
 * three kinds of present icons. The number matched in a sprite's name selects its color or text,
 * and helpers such as Window, Tab and Word do the painting. Their coordinates are written for the
 * sizes in the rules. The drawing methods hold no state and do not depend on one another.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The windows, tabs and stage of the character information screen.</summary>
sealed class InfoArt : ArtRoom
{
    /// <summary>
    /// Skill label 1 has no number, and those after it count from one, so label 2 reads 必殺技1. Among
    /// the other labels four numbers have words of their own, and the rest count from 50, which
    /// reads 共鳴技1.
    /// </summary>
    public override SpriteRule[] Sprites =>
    [
        new("Info_Window", 64, 64, 18, (i, n) => Window(i, Palette.Deep)),
        new("Prt_Window_##", 64, 64, 18, (i, n) => Window(i, Palette.Hex(n.Number switch { 7 => 0x7A5416, 8 => 0x1E5A7A, _ => 0x4A2C4E }))),
        new("Info_Plate", 40, 28, 12, (i, n) => Plate(i)),
        new("Info_Band", 128, 32, 0, (i, n) => Band(i)),
        new("Info_Stand", 200, 64, 0, (i, n) => Stand(i)),
        new("Info_Light", 128, 128, 0, (i, n) => i.Glow(64, 64, 63, Palette.Shine.Clear(0.6f))),
        new("Info_Pip_##", 14, 22, 0, (i, n) => Pip(i, isLit: n.Number == 1)),
        new("Prt_Tab_##", 64, 40, 16, (i, n) => Tab(i, n.Number)),
        new("prt_Skill_text_##", 96, 30, 0, (i, n) => Word(i, n.Number == 1 ? "必殺技" : $"必殺技{n.Number - 1}")),
        new("prt_gui_text_##", 96, 30, 0, (i, n) => Word(i, n.Number switch { 46 => "決戰號令", 48 => "共鳴技", 57 => "羈絆共鳴", 58 => "超共鳴", _ => $"共鳴技{n.Number - 49}" })),
        SpriteRule.Thing("Info_Favorite", "star", Palette.Gold, 32),
    ];

    /// <summary>The presents that characters like.</summary>
    public override PictureRule[] Pictures =>
    [
        new("Main_Icon01_3901_##", 128, 128, (i, n, book) => Icons.Thing(i, "dice", Palette.Teal)),
        new("Main_Icon01_3902_##", 128, 128, (i, n, book) => Icons.Thing(i, "key", Palette.Silver)),
        new("Main_Icon01_3903_##", 128, 128, (i, n, book) => Icons.Thing(i, "gift", Palette.Rose)),
    ];

    /// <summary>
    /// The room of 90 leaves 3 free on both sides of the 96 wide label, for the outline.
    /// </summary>
    static void Word(Ink ink, string text) => ink.Text(text, 48, 15, 21, Palette.White, Palette.Night, 3, room: 90, story: false);

    static void Window(Ink ink, SKColor color)
    {
        // The edge is 2 wide and centred on 1.5, so it covers 0.5 to 2.5 and is not cut by the
        // sprite's border.
        ink.Shape(Shapes.Box(1.5f, 1.5f, 62.5f, 62.5f, 11), color.Mix(Palette.Night, 0.55f).Clear(0.95f), Palette.Gold, 2);
        ink.Line(Shapes.Box(5, 5, 59, 59, 8), color.Lit(0.3f).Clear(0.35f), 1);
    }

    static void Plate(Ink ink) => ink.Shape(Shapes.Box(1, 1, 39, 27, 9), Palette.Hex(0x0D1433).Clear(0.7f), Palette.Sky.Clear(0.35f), 1);

    /// <summary>White, to be tinted; it fades to the right.</summary>
    static void Band(Ink ink)
    {
        // Columns one wide, whose opacity falls with the square of x: 1 at the left, about 0.81 at
        // x = 64 and 0.26 at the last column. The fade starts gently and so leaves the left part
        // readable.
        for (var x = 0; x < 128; x++)
            ink.Box(x, 0, x + 1, 32, 0, Palette.White.Clear(1 - 0.75f * x * x / (128f * 128)));
    }

    static void Tab(Ink ink, int number)
    {
        var color = number switch
        {
            5 or 10 or 12 => Palette.Night.Lit(0.06f),
            11 => Palette.Teal,
            14 => Palette.Amber,
            15 or 16 => Palette.Hex(0x2A86B0),
            _ => Palette.Blue,
        };
        // These are the same numbers as in the first case above. A new closed tab has to be added
        // in both places, or its color and its edge will disagree.
        var isOpen = number is not (5 or 10 or 12);
        // The box goes down to 60 but the sprite ends at 40, so the lower edge is cut away and the
        // tab stays open towards what lies beneath it.
        ink.Shape(Shapes.Box(1.5f, 1.5f, 62.5f, 60, 12), (color.Lit(isOpen ? 0.2f : 0.05f), color.Shaded(0.35f)), isOpen ? Palette.Gold : Palette.Steel, 2);
    }

    static void Stand(Ink ink)
    {
        // Painted from the ground up: shadow, golden foot, then the blue top 8 higher, which
        // leaves the foot visible as a rim.
        ink.Fill(Shapes.Oval(100, 38, 97, 24), Palette.Night.Clear(0.5f));
        ink.Shape(Shapes.Oval(100, 35, 90, 22), (Palette.Gold, Palette.Amber.Shaded(0.3f)), Palette.Amber.Shaded(0.6f), 1.5f);
        ink.Shape(Shapes.Oval(100, 27, 90, 22), (Palette.Deep, Palette.Blue), Palette.Shine, 2);
        ink.Line(Shapes.Oval(100, 27, 72, 16), Palette.Ice.Clear(0.6f), 1.2f);
        ink.Fill(Shapes.Oval(100, 27, 46, 10), Palette.Night.Clear(0.4f));
    }

    /// <summary>
    /// The unlit filling is a pair of equal colors because both branches of the choice must have
    /// the same type.
    /// </summary>
    static void Pip(Ink ink, bool isLit) => ink.Shape("M7 2 L12.5 11 L7 20 L1.5 11 Z",
        isLit ? (Palette.Shine, Palette.Coral) : (Palette.Night, Palette.Night), isLit ? Palette.Shine : Palette.Steel, 1.2f);
}
