/*
 * Paints the parts of a book: boards and pages, rows to choose from, seals, framed illustrations
 * and a desk. Each rule pairs a name pattern with a painting method. The number or text in the
 * requested name then selects an entry of Plates, Parts or Seals, or the colours of a row.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The book of menus and stories: its boards, its paper, the rows on it and the desk under it.</summary>
sealed class BookArt : ArtRoom
{
    /// <summary>
    /// The glow's name also fits the later pattern Scenario_bt_*, but it is a bare ring, so its
    /// exact rule stands first. Seals wrap by remainder: ornament 1 is the leaf, 5 the crown, and 7
    /// returns to entry 0.
    /// </summary>
    public override SpriteRule[] Sprites =>
    [
        new("Book_Board", 160, 160, 70, (i, n) => Board(i)),
        new("Book_Page", 160, 160, 70, (i, n) => Page(i, Palette.Parchment)),
        new("Book_Page_Dark", 160, 160, 70, (i, n) => Page(i, Palette.Hex(0xC6D3F0))),
        new("Book_Flourish", 360, 150, 0, (i, n) => Flourish(i)),
        new("Scenario_bt_story_glow", 64, 64, 28, (i, n) => i.Line(Shapes.Box(5, 5, 59, 59, 15), Palette.Hex(0x4FC3FF), 7)),
        new("Scenario_bt_*", 80, 64, 30, (i, n) => Row(i, n.Text)),
        new("Scenario_ornament_veylorn", 240, 240, 0, (i, n) => Seal(i, "star", Palette.Blue)),
        new("Scenario_ornament_##", 240, 240, 0, (i, n) => Seal(i, Seals[n.Number % Seals.Length].Motif, Seals[n.Number % Seals.Length].Color)),
    ];

    public override PictureRule[] Pictures =>
    [
        new("book_desk", 1136, 640, (i, n, book) => Desk(i)) { IsOpaque = true },
        new("book_plate_##", 620, 340, (i, n, book) => Plate(i, Plates, n.Number)),
        new("book_part_#", 620, 340, (i, n, book) => Plate(i, Parts, n.Number)),
    ];

    /// <summary>The illustration of each kind of story beside the main one, in the order of the book's pages.</summary>
    static readonly (Place Place, Hour Hour, string Motif)[] Plates =
    [
        (Place.Forest, Hour.Day, "heart"), (Place.Castle, Hour.Dusk, "hourglass"), (Place.Tower, Hour.Storm, "swords"),
        (Place.Cave, Hour.Night, "key"), (Place.Village, Hour.Dawn, "bell"), (Place.SkyIsles, Hour.Night, "whirl"), (Place.Ruins, Hour.Dusk, "shield"),
        (Place.Harbor, Hour.Day, "fish"), (Place.Desert, Hour.Day, "flag"), (Place.Forest, Hour.Dusk, "acorn"), (Place.Volcano, Hour.Night, "skull"),
        (Place.Castle, Hour.Day, "letter"), (Place.Hall, Hour.Day, "people"), (Place.Village, Hour.Night, "lamp"), (Place.SkyIsles, Hour.Day, "balloon"),
        (Place.Harbor, Hour.Dusk, "clock"), (Place.Village, Hour.Day, "map"),
    ];

    /// <summary>Where each part of the main story plays.</summary>
    static readonly (Place Place, Hour Hour, string Motif)[] Parts =
        [(Place.Forest, Hour.Dawn, "book"), (Place.Harbor, Hour.Dawn, "book"), (Place.Tower, Hour.Dusk, "book"), (Place.SkyIsles, Hour.Dawn, "book")];

    /// <param name="number">From 1.</param>
    static void Plate(Ink ink, (Place Place, Hour Hour, string Motif)[] plates, int number)
    {
        // Counts from 1 and wraps: of 17 plates, 1 gives 17 % 17 = 0 and 18 gives 34 % 17 = 0.
        // Adding the length first keeps number 0 from giving a negative index; it yields the last
        // plate.
        var plate = plates[(number + plates.Length - 1) % plates.Length];
        var frame = Shapes.Box(8, 8, 612, 332, 22);
        using (ink.Inside(frame))
            new Scenery(ink, plate.Place, plate.Hour).Paint(0.68f);
        // Drawn once the clip has ended, so that the line keeps its full width and covers the cut
        // edge of the scene. The narrower line on top leaves 3 units of amber on either side.
        ink.Line(frame, Palette.Amber, 12);
        ink.Line(frame, Palette.Shine, 6);
        ink.Shape(Shapes.Oval(84, 84, 58), (Palette.Paper, Palette.Parchment), Palette.Amber, 5);
        Motifs.Draw(ink, plate.Motif, Palette.Gold, 84, 84, 0.85f);
    }

    /// <summary>The vignette under a short list: faint, so that it suits both papers.</summary>
    static void Flourish(Ink ink)
    {
        var gold = Palette.Amber.Clear(0.45f);
        // Sideways distances and the leaves' turns are multiplied by side, so the halves mirror
        // each other about x = 180. The leaf at 62 with turn -40 stands at 242 on the right, and
        // at 118 with turn 40 on the left.
        foreach (var side in new[] { -1, 1 })
        {
            ink.Line($"M{180 + side * 34},75 c{side * 30},-44 {side * 70},40 {side * 110},4 c{side * 26},-24 {side * -6},-44 {side * -16},-22", gold, 2.5f);
            ink.Line($"M{180 + side * 30},88 c{side * 20},30 {side * 44},34 {side * 62},22", gold, 2);
            foreach (var (x, y, turn) in new[] { (62, 62, -40), (88, 76, 50), (116, 86, -35), (92, 110, 10) })
                using (ink.At(180 + side * x, y, 1, side * turn))
                    ink.Fill($"M0,0 q{side * 10},-10 {side * 24},0 q{side * -14},10 {side * -24},0 Z", gold);
        }
        ink.Fill(Shapes.Star(180, 75, 30, 9, 4), gold);
    }

    /// <summary>From 1 to 5 those of the third story's heroes, after their arms on the chart.</summary>
    static readonly (string Motif, SKColor Color)[] Seals =
    [
        ("star", Palette.Blue), ("leaf", Palette.OfKind(2)), ("moon", Palette.OfKind(3)), ("sun", Palette.OfKind(4)), ("flame", Palette.OfKind(5)),
        ("crown", Palette.OfKind(6)), ("star", Palette.Plum),
    ];

    static void Desk(Ink ink)
    {
        const int Plank = 64;
        for (var row = 0; row < 10; row++)
        {
            // row * 7 % 4 runs 0, 3, 2, 1, so neighbouring planks differ in brightness.
            var (y, wood) = (row * Plank, Palette.Bark.Lit(0.04f * (row * 7 % 4)));
            ink.Shape(Shapes.Box(0, y, 1136, y + Plank, 0), (wood.Lit(0.08f), wood.Shaded(0.12f)), wood, 0);
            for (var grain = 0; grain < 5; grain++)
            {
                // Remainders scatter the grain without chance. A line starts between -120 and 979
                // and is 440 long, so some enter from beyond the left edge.
                var (from, at) = ((row * 389 + grain * 271) % 1100 - 120, y + 10 + grain * 11);
                ink.Line($"M{from},{at} q120,{(row + grain) % 3 * 4 - 4} 240,0 t200,2", wood.Shaded(0.3f).Clear(0.45f), 1.5f);
            }
            var joint = (row * 457 + 130) % 1136;
            ink.Line($"M{joint},{y} l0,{Plank}", Palette.Bark.Shaded(0.5f), 2);
            // The seam lies on the plank's upper edge; on the lower one, the next plank would
            // paint over half of it.
            ink.Line($"M0,{y} L1136,{y}", Palette.Bark.Shaded(0.5f), 2.5f);
            ink.Line($"M0,{y + 2.5f} L1136,{y + 2.5f}", wood.Lit(0.25f).Clear(0.6f), 1);
        }
        ink.Glow(240, 140, 700, Palette.Gold.Clear(0.25f));
    }

    /// <summary>The spine is on the left, here and on the pages.</summary>
    static void Board(Ink ink)
    {
        // Starts at -20, outside the sprite, so that the spine side shows neither rounded corners
        // nor an outline.
        ink.Shape(Shapes.Box(-20, 2, 158, 158, 16), Palette.Deep, Palette.Night, 3);
        ink.Line(Shapes.Box(24, 24, 136, 136, 10), Palette.Gold, 2);
        ink.Shape("M108,2 L142,2 Q158,2 158,18 L158,52 Z", (Palette.Shine, Palette.Gold), Palette.Amber, 2);
        ink.Shape("M108,158 L142,158 Q158,158 158,142 L158,108 Z", (Palette.Gold, Palette.Amber), Palette.Amber, 2);
    }

    static void Page(Ink ink, SKColor paper)
    {
        // From the lowest leaf to the top one: each is smaller and less shaded than the one
        // before, so the edges beneath stay visible.
        for (var leaf = 0; leaf < 3; leaf++)
            ink.Shape(Shapes.Box(-20, 1, 159 - 3 * leaf, 159 - 2.5f * leaf, 8), paper.Shaded(0.12f - 0.06f * leaf), paper.Shaded(0.35f), 1);
        // The shadow of the fold falls off with the square of the distance: 1156 is 34 * 34, so
        // column 0 has strength 0.55 and column 17 a quarter of that. The .5 centres each line on
        // its column of pixels.
        for (var x = 0; x < 34; x++)
            ink.Line($"M{x}.5,2 L{x}.5,153", paper.Shaded(0.6f).Clear(0.55f * (34 - x) * (34 - x) / 1156), 1);
        ink.Line(Shapes.Box(20, 12, 142, 143, 8), Palette.Gold.Clear(0.8f), 1.5f);
        foreach (var (x, y) in new[] { (20, 12), (142, 12), (20, 143), (142, 143) })
            ink.Shape($"M{x},{y - 7} l7,7 l-7,7 l-7,-7 Z", Palette.Gold, Palette.Amber, 1);
    }

    /// <summary>All rows are light, so that one colour of letters suits them. Those ending in "_s" wear a bookmark.</summary>
    static void Row(Ink ink, string name)
    {
        // The first match decides, so the order matters: a name with both gold and unselect turns
        // grey, and main_select turns gold because the select ending is tested before main. Names
        // that match nothing become pale blue.
        var (fill, edge) = name.Contains("unselect") ? (Palette.Hex(0xBDBAC4), Palette.Hex(0x85829A))
            : name.Contains("switch") ? (Palette.Steel, Palette.Steel.Shaded(0.5f))
            : name.Contains("brown") ? (Palette.Hex(0xC4A283), Palette.Bark)
            : name.Contains("gold") || name.EndsWith("_select") ? (Palette.Hex(0xFFD468), Palette.Amber)
            : name.Contains("white") ? (Palette.White, Palette.Blue)
            : name.Contains("main") ? (Palette.Hex(0xF6E6C2), Palette.Hex(0xB8935A))
            : (Palette.Hex(0xCFE2FA), Palette.Blue);
        ink.Shape(Shapes.Box(2, 5, 78, 63, 10), Palette.Night.Clear(0.25f), Palette.Night.Clear(0), 0);
        ink.Shape(Shapes.Box(2, 2, 78, 60, 10), (fill.Lit(0.5f), fill, fill), edge, 2.5f);
        ink.Line(Shapes.Box(6, 6, 74, 56, 7), Palette.White.Clear(0.7f), 1.5f);
        // The bookmark lies where the player reads, not on every row that can be chosen.
        if (name.EndsWith("gold_s"))
            ink.Shape("M12,1 L28,1 L28,29 L20,22 L12,29 Z", Palette.Red, Palette.Red.Shaded(0.4f), 1.5f);
    }

    static void Seal(Ink ink, string motif, SKColor color)
    {
        // Sixteen rays at 22.5 degrees close the circle, long and short in turn. Their feet, about
        // 80 from the centre, vanish under the disc of radius 88 painted next.
        for (var ray = 0; ray < 16; ray++)
            using (ink.At(120, 120, 1, ray * 22.5f))
                ink.Shape(ray % 2 == 0 ? "M-16,-80 L0,-117 L16,-80 Z" : "M-12,-80 L0,-103 L12,-80 Z", (Palette.Shine, Palette.Gold), Palette.Amber, 2);
        // A box whose corner radius is half its side is a circle: 208 - 32 = 176, and half of that
        // is 88.
        ink.Shape(Shapes.Box(32, 32, 208, 208, 88), (Palette.Shine, Palette.Gold, Palette.Amber), Palette.Amber, 2.5f);
        ink.Shape(Shapes.Box(44, 44, 196, 196, 76), (color, color.Shaded(0.55f)), Palette.Night, 2.5f);
        ink.Line(Shapes.Box(54, 54, 186, 186, 66), Palette.Gold.Clear(0.7f), 1.5f);
        Motifs.Draw(ink, motif, Palette.Gold, 120, 120, 1.05f);
    }
}
