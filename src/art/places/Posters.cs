/*
 * Holds the rules for banners, buttons, openings and drifting decoration, along with their
 * painters. Poster, Word, Button and Somebody build rules for the common shapes, and the rest of
 * the table calls painters directly. Draw does the work for posters and also serves the banners of
 * PlacePictures. It lays scenery, shade, figure, words and frame over one another in that order.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Pictures that call to a part of the game: a place, somebody in it, and a word. And what flies across the screen when it opens.</summary>
static class Posters
{
    /// <summary>A wide picture with its caption; whoever is on it follows from its name.</summary>
    static PictureRule Poster(string form, string text, SKColor color, Place place, Hour hour = Hour.Day, int width = 640, int height = 200) =>
        new(form, width, height, (i, n, book) => Draw(i, text, color, place, hour, book.Recipe(Chance.Seed(n.Name) % 9000 + 1000))) { IsOpaque = true };

    /// <summary>
    /// The letters keep the gold fill; color only serves, darkened by half, as the second colour.
    /// </summary>
    static PictureRule Word(string form, string text, SKColor color) => new(form, 640, 160, (i, n, book) => Letters.Word(i, text, Letters.Gold, color.Shaded(0.5f)));

    /// <summary>
    /// The picture is laid out on 180 by 80 and doubled to fill 360 by 160. The motif sits at 40,
    /// and the words are centred at 112 with room for 104, so they begin at 60 or later.
    /// </summary>
    static PictureRule Button(string form, string motif, string text, SKColor color) => new(form, 360, 160, (i, n, book) =>
    {
        using (i.At(0, 0, 2))
        using (var half = new Ink(i.Canvas, 180, 80, 1))
        {
            Buttons.Wide(half, color);
            Motifs.Draw(half, motif, Palette.Gold, 40, 37, 0.52f);
            half.Text(text, 112, 37, 27, Palette.White, color.Shaded(0.6f), 2, 104);
        }
    });

    /// <summary>
    /// The last digit of the number is added to id, so each rule covers ten neighbouring recipes:
    /// with 1000, number 3 shows 1003.
    /// </summary>
    static PictureRule Somebody(string form, int id, Pose pose) => new(form, 1024, 1024, (i, n, book) => Portraits.Whole(i, book.Recipe(id + n.Number % 10), pose));

    /// <summary>
    /// Narrow forms stand above wider ones that fit the same names: Home_BannerV4_Prolog before
    /// Home_BannerV4_*, and HeroSystem_* after all others of its family. WorldArea counts from 1
    /// while Maps.Area counts from 0, hence the minus one.
    /// </summary>
    public static readonly PictureRule[] Rules =
    [
        Poster("Banner_UZU_##", "深淵之渦", Palette.Teal, Place.Cave),
        // The window writes the days that are left on it.
        Poster("banner_LoginBonus##", "", Palette.Rose, Place.Castle, width: 540, height: 128),
        Poster("Home_BannerV4_Prolog", "序章", Palette.Deep, Place.SkyIsles, Hour.Dawn),
        Poster("Home_BannerV4_*", "主線故事", Palette.Deep, Place.SkyIsles),
        Poster("WorldArea_ComingSoon", "敬請期待", Palette.Violet, Place.SkyIsles, Hour.Night, 640, 360),
        Poster("V3MainStory_ChapterEnd", "完結", Palette.Deep, Place.SkyIsles, Hour.Dusk, 960, 300),
        Poster("V3MainStory_*", "集結", Palette.Deep, Place.Castle, Hour.Dawn, 960, 300),
        new("banner_Blank", 640, 200, (i, n, book) => Frames.Sheet(i, Palette.Paper)),
        new("WorldArea_#", 640, 360, (i, n, book) => Maps.Area(i, n.Number - 1)) { IsOpaque = true },
        new("BG_World*", 1704, 960, (i, n, book) => Maps.World(i, 3)) { IsOpaque = true },
        new("HeroSystem_Map##", 1704, 960, (i, n, book) => Maps.World(i, n.Number)) { IsOpaque = true },

        // Openings: a ground, those who step on it, and a word.
        new("Home_StoryStart_Bg##", 1704, 960, (i, n, book) => new Scenery(i, Place.SkyIsles, Hour.Dawn).Paint()) { IsOpaque = true },
        new("Home_StoryStart_Logo##", 1440, 480, (i, n, book) => Title.Logo(i)),
        Somebody("Home_StoryStart_Char##", 1000, Pose.Ready),
        new("HeroSystem_Bg##", 1704, 960, (i, n, book) => new Scenery(i, Place.Castle, Hour.Dusk).Paint()) { IsOpaque = true },
        Word("HeroSystem_Logo##", "義勇軍集結", Palette.Red),
        Somebody("HeroSystem_CharTofla", 1003, Pose.Greeting),
        Somebody("HeroSystem_CharMax##", 1000, Pose.Ready),
        new("HeroSystem_Char*#", 1024, 1024, (i, n, book) => Portraits.Whole(i, book.Recipe(n.Number))),
        new("HeroSystem_Symbol", 256, 256, (i, n, book) => IconSprites.Emblem(i, 0)),
        new("HeroSystem_*", 512, 512, (i, n, book) => Icons.Thing(i, "scroll", Palette.Red)),
        new("AdvtStart#_Deco##", 320, 320, (i, n, book) => Corner(i)),
        Word("AngerBossKOText_##", "K.O.", Palette.Red),

        Button("create_quest_button_area_*", "map", "地區", Palette.Leaf),
        Button("create_quest_button_chara_*", "people", "角色", Palette.Blue),
        Button("create_quest_button_time_*", "hourglass", "時間", Palette.Violet),
        new("Icon_Fukubukuro*", 192, 192, (i, n, book) => Icons.Thing(i, "bag", n.Text.StartsWith("Blue", StringComparison.OrdinalIgnoreCase) ? Palette.Blue : Palette.Red)),
        new("DestinyShopBG_##", 1704, 960, (i, n, book) => new Scenery(i, Place.Shop, Hour.Night).Paint()) { IsOpaque = true },
        new("RaidBossCutin", 1280, 480, Boss) { IsOpaque = true },
        // Petals, snow, leaves or lights that drift over a story's ground.
        new("EventBGDeco_#", 1704, 960, (i, n, book) => Drift(i, n.Number)),
    ];

    /// <param name="start">The share of the width that the words leave to somebody who stands before the left edge.</param>
    /// <param name="end">Where the words end, as a share of the width: sooner before a raised shield.</param>
    public static void Draw(Ink ink, string text, SKColor color, Place place, Hour hour, CharacterRecipe who, float start = 0, float end = 0.625f)
    {
        // Places and sizes are mostly shares of width and height, so one layout serves 640 by 200
        // as well as 960 by 300. Only the strokes of the frame are fixed in pixels.
        float w = ink.Width, h = ink.Height;
        new Scenery(ink, place, hour).Paint(0.8f);
        // Dark behind the words, open where somebody stands.
        using (var shader = SKShader.CreateLinearGradient(new(0, 0), new(w * 0.78f, 0), [color.Shaded(0.55f).Clear(0.85f), color.Shaded(0.45f).Clear(0.6f), color.WithAlpha(0)], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = shader })
            if (text.Length > 0)
                ink.Canvas.DrawRect(0, 0, w, h, paint);
        // Light behind the figure, at the same 0.8 of the width, lifts it off the scenery; it has
        // to be painted before the figure.
        ink.Glow(w * 0.8f, h * 0.5f, h * 0.7f, Palette.Shine.Clear(0.7f));
        // The smaller of the height and 0.34 of the width sets the scale, so a tall picture does
        // not let the figure spread over the words. At 640 by 200 the height counts and gives
        // 0.76; at 640 by 360 the width does and gives about 0.83.
        Portraits.Figure(ink, who, w * 0.8f, h * 0.52f, Math.Min(h, w * 0.34f) * 0.0038f, Pose.Announcing(who), isFacing: true);
        // The words are centred between 0.055 + start and end. With the defaults on a width of 640
        // they may run from 35 to 400, around 218. A larger start moves the left limit and narrows
        // the room by the same amount.
        if (text.Length > 0)
            ink.Text(text, w * (0.055f + start + end) / 2, h * 0.49f, Math.Min(h * 0.4f, w * 0.14f), Letters.Gold, color.Shaded(0.72f), h * 0.03f, w * (end - start - 0.055f));
        // A poster has no free corners, so the frame has to fill them.
        ink.Line(Shapes.Box(0, 0, w, h, 0), Palette.Bark.Shaded(0.2f), 17);
        // The dark stroke lies centred on the edge and shows 8.5 pixels inside. The gold covers it
        // up to 6.5, which leaves a thin dark line towards the picture.
        ink.Line(Shapes.Box(3, 3, w - 3, h - 3, 0), Palette.Gold, 7);
        ink.Line(Shapes.Box(4, 4, w - 4, h - 4, 0), Palette.Shine.Clear(0.6f), 1.5f);
    }

    static void Corner(Ink ink)
    {
        // Three nested arcs run from the left edge to the top edge. Each is 40 shorter than the
        // last and 2 thinner: they end at 300, 260 and 220, with widths 9, 7 and 5. The middle one
        // is the bright one.
        for (var i = 0; i < 3; i++)
            ink.Line(FormattableString.Invariant($"M8,{300 - i * 40} C20,{140 - i * 30} {140 - i * 30},20 {300 - i * 40},8"), i == 1 ? Palette.Shine : Palette.Gold, 9 - i * 2);
        // The wedge fills the corner inside the arcs and carries the star, so it has to come
        // before it.
        ink.Shape("M10,10 L120,10 C104,54 54,104 10,120 Z", (Palette.Shine, Palette.Gold, Palette.Amber), Palette.Bark, 5);
        ink.Shape(Shapes.Star(48, 48, 34, 12, 4), (Palette.White, Palette.Sky), Palette.Deep, 3);
    }

    /// <summary>
    /// The point 640, 240 is the middle of the 1280 by 480 picture, and rays and glow spread from
    /// it behind the figure. Recipe 90110 lies beyond the ids from 1000 to 9999 that are made from
    /// names, so no poster shows the same one by chance.
    /// </summary>
    static void Boss(Ink ink, NameParts name, ArtBook book)
    {
        ink.Box(0, 0, ink.Width, ink.Height, 0, (Palette.Night, Palette.Red.Shaded(0.45f), Palette.Night));
        Portraits.Rays(ink, 640, 240, 900, Palette.Coral.Clear(0.3f));
        ink.Glow(640, 240, 380, Palette.Coral.Clear(0.9f));
        Portraits.Figure(ink, book.Recipe(90110), 640, 150, 0.95f, Pose.Ready);
    }

    /// <summary>
    /// Scatters seventy pieces over the 1704 by 960 of the rule. At sets the position, size and
    /// turn of each, which is why the shapes are drawn around 0, 0 and spin in place. Kinds repeat
    /// after four, so 5 is snow like 1. No ground is painted, and the rule is not marked opaque, so
    /// the story's picture stays visible behind.
    /// </summary>
    static void Drift(Ink ink, int kind)
    {
        for (var i = 0; i < 70; i++)
            using (ink.At(ink.Between(0, 1704), ink.Between(0, 960), ink.Between(0.4f, 1.5f), ink.Between(0, 360)))
                switch (kind % 4)
                {
                    case 0: ink.Fill("M0,-14 C12,-10 12,8 0,14 C-10,8 -10,-10 0,-14 Z", (Palette.White, Palette.Rose.Lit(0.4f))); break;
                    case 1: ink.Dot(0, 0, 8, Palette.White.Clear(0.85f)); break;
                    case 2: ink.Fill("M-18,6 C-12,-10 6,-14 20,-6 C10,10 -6,14 -18,6 Z", (Palette.Hex(0xF9D56E), Palette.Coral)); break;
                    default: ink.Glow(0, 0, 26, Palette.Shine); break;
                }
    }
}
