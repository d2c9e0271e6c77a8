/*
 * Declares the mission screens' sprites and banners, and the backgrounds of the countdown. Stamped
 * marks share Seal, which draws the rim and then lets a callback fill it, and the banners share
 * one helper that hands the work to Posters.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Missions, the login bonuses and the mark of the VIP pass.</summary>
sealed class MissionArt : ArtRoom
{
    public override SpriteRule[] Sprites =>
    [
        new("Vip_Badge", 60, 30, 0, (i, n) =>
        {
            i.Shape(Shapes.Box(2, 2, 58, 28, 13), (Palette.Violet, Palette.Plum), Palette.Gold, 2.5f);
            i.Text("VIP", 30, 15, 19, Letters.Gold, Palette.Night, 1.5f);
        }),
        new("mission_buttonPlate_03", 96, 96, 20, (i, n) => Frames.Row(i, Palette.Paper, Palette.Sand)),
        new("mission_buttonPlate_04", 96, 96, 20, (i, n) => Frames.Row(i, Palette.Hex(0xFFF0B8), Palette.Gold)),
        new("Mission_Complete", 220, 72, 0, (i, n) => Seal(i, Shapes.Box(8, 10, 212, 62, 10), ink => ink.Text("COMPLETE", 110, 36, 32, Palette.Red, room: 184))),
        new("Mission_Help", 44, 44, 0, (i, n) =>
        {
            Buttons.Coin(i, Palette.Blue);
            i.Text("?", 22, 21, 26, Palette.White, Palette.Deep, 2);
        }),
        new("LoginBonus_Stamp", 120, 120, 0, (i, n) => Seal(i, Shapes.Oval(60, 60, 52), Stamp)),
        new("LoginBonus_Arrow", 64, 48, 0, (i, n) => i.Shape("M10,4 L54,4 L32,42 Z", (Palette.Shine, Palette.Gold, Palette.Amber), Palette.Bark, 3)),
    ];

    /// <summary>
    /// Only number 1 of the countdown is painted at night; any other number gets the dawn.
    /// </summary>
    public override PictureRule[] Pictures =>
    [
        Banner("Mission_Daily002", "每日任務", Palette.Leaf, Place.Village, 1001),
        Banner("Mission_Weekly001", "每週任務", Palette.Teal, Place.Harbor, 1004),
        Banner("Mission_Honor001", "稱號任務", Palette.Violet, Place.Castle, 1002),
        Banner("Mission_Event001", "找回名字週", Palette.Coral, Place.Forest, 7015),
        Banner("Mission_Event002", "鎮上的委託", Palette.Amber, Place.Village, 1003),
        new("Countdown_BG_##", 1704, 960, (i, n, book) => new Scenery(i, Place.Castle, n.Number == 1 ? Hour.Night : Hour.Dawn).Paint())
        {
            IsOpaque = true, Served = "Countdown_BG: Countdown_BG_0{1-2}",
        },
    ];

    /// <summary>
    /// The recipe is looked up inside the lambda, because the book is at hand only when the picture
    /// is painted. The Served text repeats the name.
    /// </summary>
    static PictureRule Banner(string name, string text, SKColor color, Place place, int who) =>
        new(name, 640, 200, (i, n, book) => Posters.Draw(i, text, color, place, Hour.Day, book.Recipe(who))) { IsOpaque = true, Served = "Banner: " + name };

    /// <summary>Red ink on a paler wash, as a rubber stamp leaves it.</summary>
    static void Seal(Ink ink, SKPath rim, Action<Ink> inside)
    {
        // The wash is partly clear and is laid before the callback runs, so the inner marks stay
        // pure red on top of it.
        ink.Shape(rim, Palette.Paper.Clear(0.7f), Palette.Red, 5);
        inside(ink);
    }

    static void Stamp(Ink ink)
    {
        // The inner ring has radius 43 against the rim's 52. The star ends at y 72 at the lowest,
        // above the word centred at 83.
        ink.Line(Shapes.Oval(60, 60, 43), Palette.Red, 2);
        ink.Fill(Shapes.Star(60, 48, 24, 11, 5), Palette.Red);
        ink.Text("GET", 60, 83, 22, Palette.Red);
    }
}
