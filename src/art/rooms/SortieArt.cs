/*
 * Gives the sortie and the speedrun their rules for sprites and pictures, each with a delegate
 * that paints when called. Sheet, Grade and Ground do the drawing special to this room; banners,
 * icons and scenery go to shared painters. The part of a name that a # or * stands for reaches the
 * delegate as n.Number or n.Text, and decides which character or grade is drawn.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The sortie's crowds, grades and camp, and the speedrun's track.</summary>
sealed class SortieArt : ArtRoom
{
    const int Navigator = 1286, PoseSize = 128;

    public override SpriteRule[] Sprites =>
    [
        SpriteRule.Thing("Sortie_Quest_Full", "book", Palette.Teal, 28),
        SpriteRule.Thing("Sortie_Break_Full", "star", Palette.Gold, 52),
        new("Sortie_*_Empty", 20, 20, 0, (i, n) => i.Shape(Shapes.Oval(10, 10, 4.5f), Palette.Steel, Palette.Silver, 1)),
    ];

    public override PictureRule[] Pictures =>
    [
        new("cha_2d_attack01_#", 2 * PoseSize, 2 * PoseSize, (i, n, book) => Sheet(i, book.Recipe(n.Number))),
        new("Sortie_Rank_*", 320, 256, (i, n, book) => Grade(i, n.Text))
        {
            Served = "Sortie: " + string.Join(' ', "E_N D_N C_N B_M B_N B_P A_M A_N A_P S_N S_P SS_N SS_P SSS_N SSS_P".Split(' ').Select(grade => "Sortie_Rank_" + grade)),
        },
        Ground(260, Place.Castle, Hour.Dusk, Palette.Red),
        Ground(267, Place.Desert, Hour.Dawn, Palette.Teal),
        Banner("banner_sortie", "絆之大出擊", Palette.Red, Place.Castle, Hour.Dusk, Navigator),
        Banner("banner_speedrun", "疾風試煉", Palette.Teal, Place.Desert, Hour.Dawn, 1001),
        new("Portal_Icon_Sortie_00", 128, 128, (i, n, book) => Icons.Thing(i, "flag", Palette.Red)),
    ];

    static PictureRule Banner(string name, string text, SKColor color, Place place, Hour hour, int who) =>
        new(name, 640, 200, (i, n, book) => Posters.Draw(i, text, color, place, hour, book.Recipe(who))) { IsOpaque = true };

    /// <summary>A place under a string of pennants.</summary>
    static PictureRule Ground(int number, Place place, Hour hour, SKColor color) => new($"TownBG_{number}", 1704, 960, (ink, n, book) =>
    {
        const int Pennants = 22;
        new Scenery(ink, place, hour).Paint();
        for (var i = 0; i < Pennants; i++)
        {
            // Runs from about -0.95 to 0.95 across the picture, with 0 in the middle. Squared, it
            // makes the string sag: pennants hang from y 190 in the middle and from about 90 at
            // the ends. Its sign tilts them along the slope.
            var along = (i + 0.5f) / Pennants * 2 - 1;
            var cloth = i % 2 == 0 ? color : Palette.Gold;
            using (ink.At(ink.Width * (along + 1) / 2, 190 - 110 * along * along, 1, -14 * along))
                ink.Shape("M-39,0 L39,0 L0,74 Z", (cloth.Lit(), cloth), cloth.Shaded(0.5f), 3);
        }
    }) { IsOpaque = true, Served = $"Town: TownBG_{number}" };

    /// <summary>Four poses, from the lower left on. They face left, where the enemy stands.</summary>
    static void Sheet(Ink ink, CharacterRecipe who)
    {
        foreach (var (i, pose) in Pose.AttackOf(who).Index())
        {
            // Poses 0 and 1 fill the lower row (top 128), 2 and 3 the upper (top 0). A fifth would
            // land at top -128, off the sheet.
            var (left, top) = (i % 2 * PoseSize, PoseSize - i / 2 * PoseSize);
            using (ink.Inside(Shapes.Box(left, top, left + PoseSize, top + PoseSize)))
            {
                // Mirrors about the cell's middle, so a figure placed at left + 58 shows at left +
                // 70. Nothing here undoes it: it has to end with the using block around it.
                ink.Canvas.Scale(-1, 1, left + PoseSize / 2, 0);
                Portraits.Figure(ink, who, left + 58, top + 34, 0.164f, pose, isFacing: true);
            }
        }
    }

    static void Grade(Ink ink, string name)
    {
        // The first letter alone picks the outline, so S, SS and SSS share red, while C, D and E
        // fall to moss. The name must not be empty.
        var line = name[0] switch { 'S' => Palette.Red, 'A' => Palette.Violet, 'B' => Palette.Blue, _ => Palette.Moss };
        // "SS_P" becomes "SS+", "A_M" becomes "A-" and "B_N" just "B".
        var text = name.Replace("_P", "+").Replace("_M", "-").Replace("_N", "");
        ink.Text(text, ink.Width / 2, ink.Height / 2, 210, Letters.Gold, line.Shaded(0.4f), 16, ink.Width - 40);
    }
}
