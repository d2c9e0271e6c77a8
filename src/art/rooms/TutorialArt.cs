/*
 * Draws what the opening shows: a pointing hand, a small winged flame, and full-screen scenes
 * mostly sunk in fog. The rules hand their ink to one drawing method each. Foggy is the shared
 * ground: it paints a scenery and lays banks of fog over it, serving as a picture of its own and
 * as the first layer of two others. Whatever should stand out from the fog must therefore be drawn
 * after it.
 */
namespace Veylorn.Art;

/// <summary>The first quarter of an hour: the opening's pictures, the mascot and the pointing hand.</summary>
sealed class TutorialArt : ArtRoom
{
    public override SpriteRule[] Sprites =>
    [
        new("Tutorial_Hand", 96, 96, 0, (i, n) => Hand(i)),
        new("Tutorial_Tofla", 150, 150, 0, (i, n) => Tofla(i)),
    ];

    public override PictureRule[] Pictures =>
    [
        new("main_tut_WholeMap_01", 1704, 960, (i, n, book) => Maps.World(i, 1)) { IsOpaque = true },
        new("main_tut_WholeMap_02", 1704, 960, (i, n, book) => Foggy(i, Place.Village, Hour.Night, 46)) { IsOpaque = true },
        new("main_tut_pic_01", 1704, 960, (i, n, book) => LostThings(i)) { IsOpaque = true },
        new("main_tut_pic_02", 1704, 960, (i, n, book) => LitTower(i)) { IsOpaque = true },
        new("main_tut_BG_01", 1704, 960, (i, n, book) => Foggy(i, Place.Forest, Hour.Dawn, 14)) { IsOpaque = true },
    ];

    /// <summary>Its fingertip lies in the lower right corner.</summary>
    static void Hand(Ink ink)
    {
        const string glove = "M-7,56 L-7,18 C-12,22 -19,20 -20,13 C-27,15 -32,10 -31,3 L-29,-14 C-28,-24 -22,-30 -18,-32 L12,-32 C18,-24 26,-16 27,-2 "
            + "C28,8 18,10 14,2 L9,-4 L9,56 C9,66 -7,66 -7,56 Z";
        // The glove is drawn pointing straight down, its tip near 0, 63. Turned by -45 degrees and
        // scaled by 0.95 around 45, 45, that tip lands near 88, 87 of 96.
        using var _ = ink.At(45, 45, 0.95f, -45);
        // A white rim for dark and busy grounds: 4.5 wide on the outside, of which the dark
        // outline drawn next covers 1.75.
        ink.Line(glove, Palette.White, 9);
        ink.Shape(glove, (Palette.Ice, Palette.White, Palette.White), Palette.Night, 3.5f);
        ink.Line("M-7,18 L-7,2 M-20,13 L-19,0", Palette.Steel, 2);
        ink.Shape(Shapes.Box(-23, -44, 17, -30, 5), (Palette.Shine, Palette.Gold), Palette.Night, 3.5f);
    }

    /// <summary>A lantern's flame that wears its name on a tag, to be safe from the fog.</summary>
    static void Tofla(Ink ink)
    {
        var line = Palette.Amber.Shaded(0.4f);
        ink.Glow(75, 80, 74, Palette.Gold.Clear(0.7f));
        // Before the body, which hides the roots of the wings. The side is also passed to At as a
        // factor, so one path serves as both wings, mirrored.
        foreach (var side in new[] { -1f, 1f })
            using (ink.At(75 + side * 34, 84, 1, 0, side))
                ink.Shape("M0,4 C6,-22 26,-30 36,-24 C36,-6 24,12 0,12 Z", (Palette.White, Palette.Ice), Palette.Blue, 2.5f);
        ink.Shape("M80,10 C84,32 116,46 116,84 C116,110 98,124 75,124 C52,124 34,110 34,84 C34,62 48,54 54,38 C58,44 60,48 64,48 C62,32 68,18 80,10 Z",
            (Palette.Coral, Palette.Gold, Palette.Shine), line, 3);
        ink.Oval(75, 92, 31, 26, Palette.Parchment.Clear(0.85f));
        // The cheeks sit 9 further out than the eyes, at 51 and 97; the glints are on the left in
        // both eyes, as from one light.
        foreach (var x in new[] { 60, 88 })
        {
            ink.Oval(x, 86, 5.5f, 8, Palette.Ink);
            ink.Dot(x - 2, 83, 2.4f, Palette.White);
            ink.Oval(x + (x < 75 ? -9 : 9), 98, 6, 3.5f, Palette.Rose.Clear(0.55f));
        }
        ink.Shape("M68,98 Q74,110 80,98 Z", Palette.Red, Palette.Ink, 1.5f);
        // The tag's string sags behind the tag, which is drawn next and covers its middle.
        ink.Line("M52,114 Q75,132 98,114", Palette.Red, 2.5f);
        ink.Shape(Shapes.Box(38, 117, 112, 145, 6), (Palette.White, Palette.Paper), Palette.Bark, 2);
        ink.Text("Tofla", 75, 131, 24, Palette.Bark, room: 66);
    }

    static void Foggy(Ink ink, Place place, Hour hour, int banks)
    {
        new Scenery(ink, place, hour).Paint();
        // Banks lie only in the lower part: with a height of 960, their middles fall between 557
        // and 960.
        for (var i = 0; i < banks; i++)
            ink.Glow(ink.Between(0, ink.Width), ink.Between(0.58f, 1) * ink.Height, ink.Between(260, 460), Palette.Ice.Clear(0.4f), 0.3f);
    }

    /// <summary>The fog carries off the name tags, and what they belonged to grows pale.</summary>
    static void LostThings(Ink ink)
    {
        // The background is drawn on the ink that Distant hands over, not on the outer one.
        ink.Distant(far => Foggy(far, Place.Forest, Hour.Night, 60));
        StoryArt.Spoon(ink, 400, 500, 0.8f);
        // From left to right the things fade: the spoon is whole, the bell at 0.55, the house at
        // 0.25. Each using block ends the fading before the next thing or tag is drawn.
        using (ink.Faded(0.55f))
            Motifs.Draw(ink, "bell", Palette.Gold, 850, 510, 3);
        using (ink.Faded(0.25f))
            Motifs.Draw(ink, "house", Palette.Coral, 1300, 500, 3.2f);
        // The words are spoon, morning and bakery, each placed above its thing. Coordinates in the
        // loop are relative to the tag, so its string and text lean with it.
        foreach (var (name, x, y, lean) in new[] { ("湯匙", 520, 290, -8), ("早上", 960, 230, 12), ("麵包店", 1325, 180, -16) })
            using (ink.At(x, y, 1, lean))
            {
                ink.Glow(0, 0, 220, Palette.Ice.Clear(0.8f), 0.6f);
                ink.Shape(Shapes.Polygon(-130, 0, -96, -44, 120, -44, 120, 44, -96, 44), (Palette.White, Palette.Paper), Palette.Bark, 5);
                ink.Line("M-106,0 C-150,20 -130,70 -180,90", Palette.Red, 4);
                ink.Text(name, 14, 0, 54, Palette.Bark, room: 190);
            }
    }

    static void LitTower(Ink ink)
    {
        Foggy(ink, Place.Tower, Hour.Night, 30);
        // Both beams start at 852, 210, where the glow below hides their meeting point; move all
        // three together. They end at -148 and 1852, beyond the 1704 of the picture, so no blurred
        // end is seen.
        foreach (var side in new[] { -1, 1 })
            ink.Soft(Shapes.Polygon(852, 210, 852 + side * 1000, 70, 852 + side * 1000, 380), Palette.Shine.Clear(0.32f), 18);
        ink.Glow(852, 210, 260, Palette.Shine);
    }
}
