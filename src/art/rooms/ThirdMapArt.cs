/*
 * Supplies the later world's maps, its heroes' buttons, heads and figures, and the labels of the
 * quest lists. Each rule joins a name to a delegate, and the numbers read from the name choose the
 * colour, hero or place. Sprite delegates get no ArtBook, so they take heroes from the table here,
 * while pictures use the table's ids to ask the book. Heads and buttons share their painters, Head
 * and Plate, which work at any of the sizes asked for.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The first world a generation later, its heroes, and the marks on the quest lists of the newer maps.</summary>
sealed class ThirdMapArt : ArtRoom
{
    /// <summary>
    /// The index is the rarity that ends up in the sprite's name, so rareLevel04 reads SR. Levels 0
    /// and 1 both read N; dropping one would shift the rest.
    /// </summary>
    static readonly string[] Rarities = ["N", "N", "HN", "R", "SR", "SSR", "UR"];
    /// <summary>
    /// Chosen by the number's remainder by 3: 1 gives leaf, 2 red, and 0 or 3 blue.
    /// </summary>
    static readonly SKColor[] Difficulties = [Palette.Blue, Palette.Leaf, Palette.Red];

    /// <summary>As their buttons are numbered. Sprites are drawn without the world's tables, so these repeat its rows.</summary>
    static readonly CharacterRecipe[] Heroes =
    [
        Hero(201, "赫利歐斯", Job.Warrior, Arm.Sword), Hero(2201, "愛麗婕", Job.Wizard, Arm.Wand), Hero(4201, "艾夏露", Job.Archer, Arm.Pistol),
        Hero(5201, "瑟蕾斯蒂", Job.Healer, Arm.Staff), Hero(6201, "天津", Job.Knight, Arm.Spear), Hero(7206, "艾倫", Job.Warrior, Arm.Sword),
    ];

    public override SpriteRule[] Sprites =>
    [
        SpriteRule.Caption("Town_Badge_Clear", "CLEAR", 80, 28, Palette.Blue),
        SpriteRule.Caption("Town_Badge_Complete", "COMPLETE", 116, 28, Palette.Amber),
        SpriteRule.Caption("Town_Badge_Event", "EVENT", 84, 28, Palette.Plum),
        SpriteRule.Thing("Town_Lock", "lock", Palette.Gold, 64),
        new("Town_Chosen", 64, 56, 24, (i, n) => Chosen(i)),
        new("Town_Difficulty##", 132, 52, 0, (i, n) => Plate(i, Difficulties[n.Number % 3])),
        new("Town_Button_MainStory##", 164, 58, 0, (i, n) => HeroButton(i, Heroes[n.Number % Heroes.Length])),
        new("Home_####_Head", 50, 50, 0, (i, n) => Head(i, 25, 25, 22, Hero(n.Number))),
        new("Home_#_walk##", 64, 80, 0, (i, n) => Walkers.Step(i, n.Number, Hero(n.First))),
        .. Rarities.Select((name, rarity) => SpriteRule.Word($"QI_Logo_rareLevel0{rarity}", name, 92, 44, Palette.Bark)),
        SpriteRule.Caption("QI_Logo_IkaGentei01", "以下限定", 96, 30, Palette.Red),
        SpriteRule.Caption("QI_Logo_IjyouGentei01", "以上限定", 96, 30, Palette.Red),
        SpriteRule.Caption("QI_Logo_Gentei01", "限定", 96, 30, Palette.Red),
        SpriteRule.Caption("QI_Logo_Fuka01", "不可", 96, 30, Palette.Plum),
        SpriteRule.Caption("QI_Logo_Shozoku01", "所屬限定", 96, 30, Palette.Red),
        SpriteRule.Caption("QI_Logo_Kyouka01", "能力UP", 96, 30, Palette.Moss),
        SpriteRule.Caption("QI_Logo_KyoukaJob01", "職業強化", 96, 30, Palette.Moss),
        SpriteRule.Caption("QI_Logo_KyoukaHome01", "所屬強化", 96, 30, Palette.Moss),
        new("HeroSystem_Segment00", 88, 88, 0, (i, n) => Memory(i, Palette.Steel.Shaded(0.45f))),
        new("HeroSystem_Segment01", 88, 88, 0, (i, n) => Memory(i, Palette.Gold)),
        new("HeroSystem_DialogPost##", 96, 72, 26, (i, n) => Frames.Row(i, n.Number == 2 ? Palette.Shine : Palette.Parchment, n.Number == 2 ? Palette.Amber : Palette.Blue)),
    ];

    public override PictureRule[] Pictures =>
    [
        new("Main_WorldMap01", 1704, 960, (i, n, book) => Maps.LaterWorld(i)) { IsOpaque = true },
        new("HeroSystem_Map01", 1704, 960, (i, n, book) => Maps.LaterWorld(i)) { IsOpaque = true, Served = "HeroSystem: HeroSystem_Map01 HeroSystem_Bg01 HeroSystem_CharTofla" },
        new("AreaMap_31", 1920, 1440, (i, n, book) => Maps.LaterCoast(i)) { IsOpaque = true },
        new("AreaMap_32", 1920, 1440, (i, n, book) => Maps.Desert(i)) { IsOpaque = true },
        new("AreaMap_33", 1920, 1440, (i, n, book) => Maps.Snowland(i)) { IsOpaque = true },
        new("VignetPicture####", 630, 630, (i, n, book) => Medallion(i, n.Number)),
        Figure("HeroSystem_CharHome07206", 5, Pose.Stand), Figure("HeroSystem_Char07206", 5, Pose.Ready),
        Figure("HeroSystem_CharMax01", 0, Pose.Cheer), Figure("HeroSystem_CharMax02", 5, Pose.Ready), Figure("HeroSystem_CharMax03", 1, Pose.Cheer),
        new("HeroSystem_Logo01", 1020, 240, (i, n, book) => i.Text("歸還篇 開放", 510, 120, 150, Letters.Gold, Palette.Red.Shaded(0.5f), 15)) { Served = "HeroSystem: HeroSystem_Logo01" },
    ];

    /// <summary>
    /// The hero is a position in Heroes, not an id: 5 means 7206. The table gives just the id, and
    /// the look comes from the book.
    /// </summary>
    static PictureRule Figure(string name, int hero, Pose pose) =>
        new(name, 1024, 1024, (i, n, book) => Portraits.Whole(i, book.Recipe(Heroes[hero].Id), pose)) { Served = "HeroSystem: " + name };

    /// <summary>A round window on a place, in a gold rim.</summary>
    static void Medallion(Ink ink, int number)
    {
        Place[] places = [Place.Village, Place.Castle, Place.Forest, Place.Ruins];
        // In a picture of 630 the middle is 315 and the radius 283.5. That leaves 31.5 for the
        // rim, whose widest line reaches 11 beyond the disc, and for the shadow.
        var (middle, radius) = (ink.Width / 2, ink.Width * 0.45f);
        using var disc = Shapes.Oval(middle, middle, radius);
        ink.Soft(Shapes.Oval(middle + 3, middle + 8, radius + 10), Palette.Night.Clear(0.45f), 6);
        // Adding the tens shifts the order of places from one ten to the next: 1 gives the castle,
        // 11 gives (11 + 1) % 4 = 0, the village. Numbers divisible by 3 are at dusk.
        using (ink.Inside(disc))
            new Scenery(ink, places[(number + number / 10) % places.Length], number % 3 == 0 ? Hour.Dusk : Hour.Day).Paint();
        // The rim waits until the clip is gone, or its outer half would be cut away. The lines go
        // from wide to narrow, so each leaves an edge of the last.
        ink.Line(disc, Palette.Deep, 22);
        ink.Line(disc, Palette.Gold, 9);
        ink.Line(disc, Palette.Shine, 3);
    }

    /// <summary>
    /// The two segments differ just in the star's colour: dull steel for 00, gold for 01.
    /// </summary>
    static void Memory(Ink ink, SKColor color)
    {
        ink.Shape(Shapes.Oval(44, 44, 40), (Palette.Deep, Palette.Night), Palette.Gold, 3);
        ink.Shape(Shapes.Star(44, 46, 31, 15, 5), (color.Lit(0.5f), color), color.Shaded(0.5f), 2);
    }

    /// <summary>
    /// Used to fill Heroes, so it must not read that table. The overload below does, and would fail
    /// if called before the table is set.
    /// </summary>
    static CharacterRecipe Hero(int id, string name, Job job, Arm arm) => CharacterRecipe.Of(id, new(name, job, arm, Home: 7, Rarity: 4));
    /// <summary>
    /// An id outside the table still gets a recipe, made without a row, so heads and walkers of
    /// other characters can be drawn.
    /// </summary>
    static CharacterRecipe Hero(int id) => Array.Find(Heroes, hero => hero.Id == id) ?? CharacterRecipe.Of(id, null);

    static void Chosen(Ink ink)
    {
        using var rim = Shapes.Box(4, 4, ink.Width - 4, ink.Height - 4, 19);
        ink.Line(rim, Palette.Amber, 7);
        ink.Line(rim, Palette.Shine, 4);
    }

    static void Plate(Ink ink, SKColor color)
    {
        // Measured from the ink's own size, as the plate serves both the difficulties (132 by 52)
        // and the wider hero buttons (164 by 58).
        ink.Shape(Shapes.Box(2, 2, ink.Width - 2, ink.Height - 2, 17), (color.Lit(0.2f), color.Shaded(0.35f)), color.Shaded(0.6f), 2.5f);
        ink.Box(10, 6, ink.Width - 10, ink.Height * 0.42f, 9, Palette.White.Clear(0.18f));
    }

    static void HeroButton(Ink ink, CharacterRecipe who)
    {
        Plate(ink, Palette.Deep);
        // The head is centred at half the button's height and ends at x 52, leaving the rest of
        // the plate free.
        Head(ink, 30, 29, 22, who);
    }

    static void Head(Ink ink, float x, float y, float radius, CharacterRecipe who)
    {
        using var disc = Shapes.Oval(x, y, radius);
        ink.Fill(disc, (Palette.White, Portraits.Light(who).Lit(0.4f)));
        // Scale and offset follow the radius, so the face fills the disc alike at any size; a
        // radius of 22 gives a scale of about 0.16.
        using (ink.Inside(disc))
            Portraits.Figure(ink, who, x, y + radius * 0.05f, radius * 0.0074f, Pose.Stand, isFacing: true);
        // Drawn outside the clip, so the rim keeps its full width and hides the cut edge of the
        // figure.
        ink.Line(disc, Palette.Gold, 3);
    }
}
