/*
 * Describes the sprites of a battle overlay; it has no pictures of its own. Numbers or words
 * matched in a sprite's name choose the variant: States gives popups their icon and word, Bands
 * gives cut-ins their color, and ColorOf gives icons theirs. Plate and State work for several
 * rules, while Halo, Rays and Streaks draw white light effects. The tables are filled once and are
 * only read while drawing.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>What lies over a battle: dark plates that leave the colours to the field, gauges, and the bands of cut-ins.</summary>
sealed class HudArt : ArtRoom
{
    /// <summary>The popups over units, by the number of their sprite.</summary>
    static readonly Dictionary<int, (string Motif, SKColor Color, string Word)> States = new()
    {
        [1] = ("star", Palette.Gold, "暴擊"), [2] = ("back", Palette.White, "反擊"), [3] = ("swords", Palette.Silver, "攻擊↑"),
        [4] = ("shield", Palette.Blue, "防禦↑"), [5] = ("anvil", Palette.Silver, "武器↑"), [6] = ("orb", Palette.Ice, "耐性↑"),
        [7] = ("cross", Palette.Silver, "MISS"), [8] = ("flask", Palette.Leaf, "中毒"), [9] = ("hourglass", Palette.Gold, "緩速"),
        [10] = ("skull", Palette.White, "骨化"), [11] = ("crystal", Palette.Sky, "凍結"), [12] = ("moon", Palette.Gold, "暗闇"),
        [13] = ("whirl", Palette.Gold, "暈眩"), [15] = ("speech", Palette.White, "封印"), [16] = ("skull", Palette.Plum, "詛咒"),
        [18] = ("gem", Palette.Rose, "衰弱"),
    };

    /// <summary>
    /// Picked by the plate's number modulo 6, so 1 is blue and 6 wraps round to steel. Inserting a
    /// color shifts those after it.
    /// </summary>
    static readonly SKColor[] Bands = [Palette.Steel, Palette.Blue, Palette.Rose, Palette.Leaf, Palette.Violet, Palette.Amber];

    /// <summary>
    /// Unknown names still get a drawing. A status number missing from States, such as 14, shows a
    /// question mark without a word, and an icon with an empty name shows a star, which ColorOf
    /// makes gold.
    /// </summary>
    public override SpriteRule[] Sprites =>
    [
        new("Hud_Plate", 64, 64, 20, (i, n) => Plate(i, 16, Palette.Gold, 2)),
        new("btl_gui_HPguageBox_##", 40, 14, 6, (i, n) => Plate(i, 5, n.Number switch { 1 => Palette.Sky, 2 => Palette.Leaf, _ => Palette.Red }, 1.5f)),
        new("Hud_Bar", 32, 8, 0, (i, n) => i.Box(0, 0, 32, 8, 0, (Palette.Hex(0xF4F4E6), Palette.Hex(0xDCDCCC), Palette.Hex(0x9494AC)))),
        new("Hud_Badge", 48, 40, 18, (i, n) => i.Shape(Shapes.Box(2, 2, 46, 38, 17), (Palette.White, Palette.Hex(0xB0B0BC)), Palette.Hex(0x606070), 2)),
        new("Hud_Socket", 52, 52, 0, (i, n) => i.Shape(Shapes.Oval(26, 26, 22), (Palette.Night.Shaded(0.3f), Palette.Deep.Shaded(0.25f)), Palette.Steel.Clear(0.7f), 2)),
        new("Hud_Halo", 128, 128, 0, (i, n) => Halo(i)),
        new("Hud_Glow", 128, 128, 0, (i, n) => i.Glow(64, 64, 64, Palette.White)),
        new("Hud_Rays", 256, 256, 0, (i, n) => Rays(i)),
        new("Hud_Band", 256, 64, 0, (i, n) => i.Soft(Shapes.Box(36, -40, 220, 104), Palette.White.Clear(0.85f), 16)),
        new("Hud_Streaks", 480, 120, 0, (i, n) => Streaks(i)),
        new("Hud_Pause", 32, 32, 0, (i, n) => i.Shape("M7,5 h6 v22 h-6 Z M19,5 h6 v22 h-6 Z", Palette.White, Palette.Night, 2)),
        new("btl_gui_logo_FF_##", 44, 32, 0, (i, n) =>
            i.Shape("M6,5 L23,16 L6,27 Z M23,5 L40,16 L23,27 Z", n.Number == 1 ? Palette.White : Palette.Shine, Palette.Night, 2)),
        new("btl_gui_Logo_AUTO_01*", 60, 24, 0, (i, n) => i.Text("AUTO", 30, 12, 19, n.Text == "a" ? Palette.Shine : Palette.White, Palette.Night, 3, 56, story: false)),
        new("Hud_Selected", 34, 28, 0, (i, n) => i.Shape("M4,4 L30,4 L17,24 Z", (Palette.Shine, Palette.Gold, Palette.Amber), Palette.Night, 3)),
        new("btl_gui_jem_s_empty", 48, 48, 0, (i, n) => i.Line("M15,15 L33,33 M33,15 L15,33", Palette.Steel, 6)),
        new("btl_gui_status_upBase_##", 32, 32, 0, (i, n) => i.Shape(Shapes.Oval(16, 16, 14), n.Number == 1 ? Palette.Deep : Palette.Red, Palette.White, 2)),
        new("btl_gui_Status##", 104, 32, 0, (i, n) => State(i, States.GetValueOrDefault(n.Number, ("question", Palette.White, "")))),
        new("btl_gui_cutin_charaplate_##", 64, 160, 0, (i, n) => CutInBand(i, Bands[n.Number % Bands.Length])),
        SpriteRule.Word("Hud_Chain", "CHAIN!", 170, 56, Palette.Red.Shaded(0.4f)),
        new("Hud_Icon_*", 48, 48, 0, (i, n) => Icons.Thing(i, n.Text is "" ? "star" : n.Text, ColorOf(n.Text))),
    ];

    /// <summary>
    /// Groups motifs by color; one not listed here turns gold, so a new motif works without an
    /// entry.
    /// </summary>
    static SKColor ColorOf(string motif) => motif switch
    {
        "swords" or "heart" or "cross" => Palette.Red,
        "shield" => Palette.Blue,
        "shoe" or "check" => Palette.Leaf,
        "flame" => Palette.Coral,
        "orb" or "crystal" => Palette.Sky,
        "skull" => Palette.Violet,
        _ => Palette.Gold,
    };

    /// <summary>
    /// The box is set in by the width of its edge, so the stroke, which reaches half its width
    /// outwards, is not cut off at the sprite's border. The size is taken from the ink, which lets
    /// one method serve both the square plate and the flat gauge box.
    /// </summary>
    static void Plate(Ink ink, float radius, SKColor edge, float width) => ink.Shape(
        Shapes.Box(width, width, ink.Width - width, ink.Height - width, radius), (Palette.Deep.Shaded(0.3f).Clear(0.92f), Palette.Night.Clear(0.92f)), edge, width);

    static void Halo(Ink ink)
    {
        // Six faint rings of widths 22 down to 7 lie over one another. The middle gets six layers,
        // about 0.6 opaque together, and the outer rim just one, which makes a soft fall-off. The
        // widest reaches 50 + 11 = 61 and so stays inside the 64.
        for (var width = 22; width > 4; width -= 3)
            ink.Line(Shapes.Oval(64, 64, 50), Palette.White.Clear(0.14f), width);
        ink.Line(Shapes.Oval(64, 64, 50), Palette.White, 5);
    }

    static void Rays(Ink ink)
    {
        // The star limits the first glow to the rays. The limit ends with the using, so the second
        // glow can fill the core between them.
        using (ink.Inside(Shapes.Star(128, 128, 128, 22, 14)))
            ink.Glow(128, 128, 128, Palette.White);
        ink.Glow(128, 128, 80, Palette.White.Clear(0.8f));
    }

    static void Streaks(Ink ink)
    {
        for (var i = 0; i < 46; i++)
        {
            // The length is taken first because it also limits the position. A streak of 110 may
            // have its middle between 110 and 370, so it reaches from 0 to 480 at most and is not
            // cut.
            var length = ink.Between(30, 110);
            ink.Oval(ink.Between(length, ink.Width - length), ink.Between(4, ink.Height - 4), length, ink.Between(0.3f, 1), Palette.White.Clear(ink.Between(0.2f, 0.7f)));
        }
    }

    static void CutInBand(Ink ink, SKColor color)
    {
        // The band runs 2 past both sides, so its side edges do not show. The gold strips then
        // cover its first and last 4.
        ink.Box(-2, 0, 66, 160, 0, (color.Shaded(0.6f), color, color.Shaded(0.6f)));
        foreach (var y in new[] { 0, 156 })
            ink.Box(-2, y, 66, y + 4, 0, (Palette.Shine, Palette.Amber));
    }

    static void State(Ink ink, (string Motif, SKColor Color, string Word) state)
    {
        // Icons.Thing is told no size, so it gets an ink of 32 by 32 on the same canvas, which
        // keeps the icon in the left square of the 104 wide popup.
        using (ink.At(0, 0))
        using (var sign = new Ink(ink.Canvas, 32, 32, 0))
            Icons.Thing(sign, state.Motif, state.Color);
        // Centred at 67 with room for 68, the word lies between 33 and 101, just clear of the
        // icon.
        ink.Text(state.Word, 67, 16, 21, Palette.White, Palette.Night, 3, room: 68, story: false);
    }
}
