/*
 * Paints places under a roof: Cave step by step, the furnished rooms from data. Interiors keeps an
 * Interior for each such room, with its colours, windows and list of props, and Room paints one
 * from back to front through Wall, Floor, Carpet, the sun's helpers and Lighting. Things are drawn
 * in three passes, chosen by how low their foot is. The order of calls carries meaning: later
 * paint covers earlier, and Lighting tints whatever is already there. Floor, Lighting and
 * Underfoot also serve the built places under the open sky.
 */
using SkiaSharp;

namespace Veylorn.Art;

// Places under a roof.
sealed partial class Scenery
{
    /// <summary>
    /// Takes the horizon as a share of the height and turns it into pixels itself, whereas Ground
    /// and Patches expect pixels.
    /// </summary>
    void Cave(float horizon)
    {
        var (y, unit) = (_h * horizon, _h / 640);
        var (rock, floor) = (Palette.Hex(0x6165B4), Palette.Hex(0x54579F));
        ink.Box(0, 0, _w, _h, 0, (Palette.Hex(0x1C1C4A), Palette.Hex(0x4B4FA0), Palette.Hex(0x87A6DA)));
        ink.Glow(_w / 2, y - _h * 0.1f, _h * 0.6f, Palette.Hex(0x9FE8F2).Clear(0.7f));
        // Three rows of hanging rock, each longer and darker than the one before, so that the last
        // seems nearest.
        for (var layer = 0; layer < 3; layer++)
            for (var i = 0; i < 12; i++)
            {
                // Each tooth falls by chance into its own twelfth of the width. Those at the sides
                // grow longest and leave the middle open: the side factor is 1.1 for i = 5 and 2.1
                // for i = 0. With the layer factor of 0.6 to 1.1, lengths run from 0.066 to 0.69
                // of the height.
                var (x, half, length) = (_w * (i + ink.Between(0, 1)) / 12, _w * 0.055f, _h * ink.Between(0.1f, 0.3f) * (1 + Math.Abs(i - 5.5f) / 5) * (0.6f + layer * 0.25f));
                var tone = rock.Shaded(0.2f + layer * 0.22f);
                ink.Fill(Shapes.Curve(true, x - half, -20, x - half * 0.3f, length * 0.6f, x, length, x + half * 0.3f, length * 0.6f, x + half, -20), (tone.Shaded(0.3f), tone));
            }
        Hill(y, _h * 0.03f, floor);
        // A pool gives the light back.
        ink.Oval(_w * 0.5f, y + _h * 0.1f, _w * 0.2f, _h * 0.045f, floor.Shaded(0.35f));
        // The water is a little smaller than the dark oval and lies 0.006 lower, so the rim shows
        // at the far bank and vanishes at the near one.
        ink.Oval(_w * 0.5f, y + _h * 0.106f, _w * 0.19f, _h * 0.04f, (Palette.Hex(0x63B8DE), Palette.Hex(0xB9F3F5)));
        ink.Oval(_w * 0.46f, y + _h * 0.095f, _w * 0.07f, _h * 0.008f, Palette.White.Clear(0.7f));
        Patches(y, floor, rock);
        // Even numbers go left and odd ones right, which keeps the middle free for the pool. Lower
        // ones are larger and come later, so they cover those behind.
        for (var i = 0; i < 14; i++)
            _props.Crystal(_w * (i % 2 == 0 ? ink.Between(0, 0.32f) : ink.Between(0.68f, 1)), y + _h * (0.03f + i * 0.014f), unit * ink.Between(30, 56) * (1 + i * 0.06f), ink.Chance.Pick(Palette.Sky, Palette.Violet, Palette.Teal, Palette.Rose));
        // Listed from far to near; the larger the rock, the darker it gets. Min keeps a foot from
        // sinking below 1.02 of the height: with the horizon at 0.7, the last rock would stand at
        // 1.06.
        foreach (var (x, depth, size) in new[] { (0.2f, 0.12f, 0.8f), (0.83f, 0.14f, 0.9f), (0.03f, 0.34f, 2.2f), (0.97f, 0.36f, 2.4f) })
            _props.Rock(_w * x, Math.Min(y + _h * depth, _h * 1.02f), unit * size * 1.5f, rock.Shaded(size * 0.14f));
        for (var i = 0; i < 20; i++)
            ink.Glow(ink.Between(0, _w), ink.Between(0.2f, 1) * _h, ink.Between(3, 9) * unit, Palette.Hex(0xA6F4F0).Clear(0.8f));
    }

    /// <param name="Windows">Where they are, as shares of the width.</param>
    /// <param name="Things">In the order of drawing: how far to the right and how low their foot is, as shares, and their size. What hangs above the floor stands back; what begins below the picture is near and dark.</param>
    sealed record Interior(uint Wall, float[] Windows, (Prop Thing, float Right, float Low, float Size)[] Things)
    {
        /// <summary>
        /// Zero means no carpet, since Room tests for it; pure black can therefore not be asked
        /// for.
        /// </summary>
        public uint Carpet { get; init; }
        /// <summary>
        /// Turns the wall from boards to blocks, and gives the floor a grey tone and cross joints.
        /// </summary>
        public bool IsStone { get; init; }
        /// <summary>
        /// Where the fire's glow is centred, as a share of the width, or null for none. Nothing
        /// ties it to the hearth in Things, so both must be moved together; in the forge each is
        /// 0.345.
        /// </summary>
        public float? Fire { get; init; }
    }

    /// <summary>
    /// Lantern has to remain one shared delegate. Shine finds the lanterns by comparing with it, so
    /// one written as a new lambda would hang there without a glow.
    /// </summary>
    static readonly Prop Lantern = static (p, x, y, size) => p.Lantern(x, y, size), Casks = static (p, x, y, size) => p.Casks(x, y, size), Rail = static (p, x, y, size) => p.Rail(x, y, size);
    static readonly Prop Notices = static (p, x, y, size) => p.Notices(x, y, size), Anvil = static (p, x, y, size) => p.Anvil(x, y, size);
    /// <summary>
    /// These makers bind wares, colours or motifs now and leave place and size open until Furnish
    /// calls the result. Interiors keeps the delegates, and with them the arrays they hold.
    /// </summary>
    static Prop Shelf(params string[] wares) => (p, x, y, size) => p.Shelf(x, y, size, wares);
    static Prop Counter(params string[] wares) => (p, x, y, size) => p.Counter(x, y, size, wares);
    static Prop Table(params string[] wares) => (p, x, y, size) => p.Table(x, y, size, wares);
    static Prop Stand(string ware) => (p, x, y, size) => p.Stand(x, y, size, ware);
    static Prop Hearth(uint stone, bool isForge = false) => (p, x, y, size) => p.Hearth(x, y, size, Palette.Hex(stone), isForge);
    static Prop Banner(SKColor color, string motif) => (p, x, y, size) => p.Banner(x, y, size, color, motif);
    static Prop Thing(string motif, SKColor color) => (p, x, y, size) => p.Thing(motif, color, x, y, size);

    // Put together when first asked for: the parts of a class are set up in no certain order.
    static Dictionary<Place, Interior> Interiors => field ??= new()
    {
        [Place.Hall] = new(0x9C6A8C, [0.2f, 0.5f, 0.8f],
        [
            (Shelf(), 0.35f, 0.69f, 1), (Shelf(), 0.65f, 0.69f, 1), (Lantern, 0.06f, 0.17f, 1), (Lantern, 0.35f, 0.15f, 0.9f), (Lantern, 0.65f, 0.15f, 0.9f), (Lantern, 0.94f, 0.17f, 1),
            (Counter("plant", "orb"), 0.03f, 0.93f, 1), (Counter("flask", "plant"), 0.97f, 0.93f, 1),
        ]) { Carpet = 0xDB3F4B },
        [Place.Tavern] = new(0xC4814B, [0.3f],
        [
            (Shelf("bottle", "flask", "bottle", "trophy"), 0.5f, 0.69f, 1), (Shelf("bottle", "trophy", "bottle", "bottle", "plant"), 0.615f, 0.69f, 1), (Banner(Palette.Red, "bell"), 0.4f, 0.13f, 0.85f),
            (Lantern, 0.3f, 0.13f, 0.8f), (Lantern, 0.56f, 0.15f, 0.95f), (Lantern, 0.72f, 0.13f, 0.8f),
            (Hearth(0xA98C86), 0.12f, 0.76f, 1), (Casks, 0.86f, 0.78f, 1.15f), (Counter("bottle", "food", "trophy"), 0.5f, 0.83f, 1.05f), (Counter("slice", "bottle", "fruit"), 0.7f, 0.83f, 1.05f),
            (Table("food", "bottle", "food"), 0.05f, 1.04f, 1.6f), (Table("trophy", "slice", "bottle"), 0.97f, 1.06f, 1.7f),
        ]) { Fire = 0.12f },
        [Place.Kitchen] = new(0xE6C08A, [0.24f, 0.78f],
        [
            (Rail, 0.24f, 0.1f, 0.7f), (Rail, 0.76f, 0.1f, 0.8f), (Shelf("inkJar", "stardust", "food", "food"), 0.36f, 0.69f, 0.92f), (Shelf("food", "food", "inkJar"), 0.645f, 0.69f, 0.92f),
            (Hearth(0xC0805E), 0.5f, 0.77f, 1.08f), (Table("food", "food", "slice"), 0.17f, 0.84f, 1.15f), (Table("fruit", "flask", "food"), 0.83f, 0.84f, 1.15f),
            (Table("food", "food"), 0.02f, 1.08f, 1.8f), (Barrels, 0.96f, 1.04f, 2.8f),
        ]) { Fire = 0.5f },
        [Place.Forge] = new(0x7F7A92, [0.13f],
        [
            (Thing("shield", Palette.Red), 0.55f, 0.38f, 0.9f), (Thing("swords", Palette.Silver), 0.655f, 0.42f, 1.4f), (Thing("shield", Palette.Blue), 0.76f, 0.38f, 0.9f),
            (Shelf("whetstone", "fineWhetstone", "gear", "rune"), 0.9f, 0.69f, 1), (Hearth(0x77708C, isForge: true), 0.345f, 0.78f, 1.2f), (Barrels, 0.13f, 0.8f, 2), (Anvil, 0.62f, 0.86f, 1.1f), (Barrels, 0.8f, 0.8f, 1.8f),
            (Anvil, 0.03f, 1.06f, 1.7f), (Table("gear", "anvil"), 0.98f, 1.06f, 1.7f),
        ]) { IsStone = true, Fire = 0.345f },
        [Place.Study] = new(0x5F7F93, [0.5f],
        [
            (Shelf(), 0.1f, 0.69f, 1.1f), (Shelf(), 0.225f, 0.69f, 1.1f), (Shelf(), 0.775f, 0.69f, 1.1f), (Shelf(), 0.9f, 0.69f, 1.1f), (Thing("map", Palette.Teal), 0.35f, 0.42f, 1.2f), (Thing("picture", Palette.Gold), 0.65f, 0.4f, 1),
            (Lantern, 0.35f, 0.1f, 0.7f), (Lantern, 0.65f, 0.1f, 0.7f), (Table("inkPot", "openBook", "lamp"), 0.5f, 0.82f, 1.25f), (Stand("orb"), 0.33f, 0.81f, 1.1f), (Stand("hourglass"), 0.67f, 0.81f, 1.1f),
            (Table("tome", "inkPot"), 0.03f, 1.07f, 1.8f), (Table("openBook", "scroll"), 0.97f, 1.07f, 1.8f),
        ]) { Carpet = 0x3E74D6 },
        [Place.Guild] = new(0xA8794F, [0.12f, 0.88f],
        [
            (Notices, 0.5f, 0.56f, 1.15f), (Banner(Palette.Blue, "shield"), 0.28f, 0.12f, 1.1f), (Banner(Palette.Red, "swords"), 0.72f, 0.12f, 1.1f), (Lantern, 0.2f, 0.13f, 0.8f), (Lantern, 0.8f, 0.13f, 0.8f),
            (Counter("scroll", "medal", "inkPot"), 0.5f, 0.82f, 1.1f), (Shelf("scroll", "medal", "scroll", "trophy"), 0.36f, 0.72f, 0.7f), (Shelf("trophy", "scroll", "medal"), 0.64f, 0.72f, 0.7f),
            (Barrels, 0.14f, 0.84f, 2), (Table("map", "coins"), 0.86f, 0.85f, 1.1f), (Table("trophy", "map"), 0.02f, 1.06f, 1.7f), (Table("swords", "bottle"), 0.98f, 1.06f, 1.7f),
        ]),
        [Place.Shop] = new(0x6FA79B, [0.5f],
        [
            (Shelf("bottle", "flask", "fruit", "gem"), 0.11f, 0.69f, 1), (Shelf("bag", "gift", "ring", "hourglass"), 0.235f, 0.69f, 1), (Shelf("book", "scroll", "lamp", "crystal"), 0.765f, 0.69f, 1), (Shelf("chest", "shoe", "orb", "key"), 0.89f, 0.69f, 1),
            (Lantern, 0.36f, 0.14f, 0.85f), (Lantern, 0.64f, 0.14f, 0.85f), (Counter("coins", "gem", "bag"), 0.5f, 0.83f, 1.15f), (Thing("chestOpen", Palette.Gold), 0.3f, 0.84f, 1.1f), (Thing("statue", Palette.Silver), 0.7f, 0.84f, 1.1f),
            (Barrels, 0.03f, 1.05f, 2.8f), (Table("fruit", "gift"), 0.98f, 1.06f, 1.7f),
        ]) { Carpet = 0x8B64D8 },
    };

    /// <summary>
    /// The one dark tone for the upper shade, the ground near the eye and the barrels in front on
    /// Deck.
    /// </summary>
    static readonly SKColor Gloom = Palette.Hex(0x2B1B48);

    /// <summary>Below this share of the height the floor begins.</summary>
    const float Skirting = 0.7f;

    void Room(Interior room)
    {
        var (unit, wall, floor) = (_h / 640, Palette.Hex(room.Wall), Palette.Hex(room.IsStone ? 0x8A8598u : 0xB87C4Du));
        // The lamps keep the colours of things warm at any hour.
        var inside = new Props(ink, Hour.Day);
        Wall(wall, room.IsStone);
        // The day has its own fixed window colours; other hours take them from the sky. The
        // default merely fills the fourth place, so that both sides of the choice have the same
        // shape.
        var (top, middle, low, _) = hour == Hour.Day ? (Palette.Sky, Palette.Ice, Palette.Shine, default) : SkyOf(hour);
        foreach (var x in room.Windows)
            inside.Window(_w * x, _h * 0.34f, unit, (top, middle, low), Tint(Palette.Leaf));
        // Things with a foot above 0.73 of the height stand at the wall, and a light veil of the
        // wall's colour sets them back.
        using (ink.Veiled(wall.Lit(0.2f), 0.16f))
            Furnish(0, Skirting + 0.03f);
        // Has to follow the things at the wall: the floor and its board cover their feet. A shelf
        // with its foot at 0.69 ends behind the board, which spans 0.67 to 0.708.
        Floor(floor, room.IsStone);
        if (room.Carpet != 0)
            Carpet(Palette.Hex(room.Carpet));
        // The spots lie on floor and carpet, so they come before the standing things; the beams
        // hang in the air and come after them.
        foreach (var x in room.Windows)
            Sunspot(_w * x, low);
        Furnish(Skirting + 0.03f, 1);
        foreach (var x in room.Windows)
            Sunbeam(_w * x, low);
        // Tints everything painted so far. The glow of lamps and fire follows it, or the night
        // colour would dull them too.
        Lighting();
        if (hour is not Hour.Day and not Hour.Dawn)
            Shine();
        // Painted after the light, so the nearest things take their darkness from this veil alone,
        // which is thicker at night and in a storm.
        using (ink.Veiled(Palette.Hex(0x1E1438), hour is Hour.Night or Hour.Storm ? 0.84f : 0.66f))
            Furnish(1, 2);

        // The lower bound counts and the upper does not, so the three calls draw a thing once at
        // most, and a foot of exactly 1 belongs to the dark pass. Within a pass the list's order
        // decides. In the guild the shelves are listed after the counter, yet appear behind it,
        // because 0.72 falls into the first pass and 0.82 into the second.
        void Furnish(float from, float to)
        {
            foreach (var (thing, right, foot, size) in room.Things)
                if (foot >= from && foot < to)
                    thing(inside, _w * right, _h * foot, unit * size);
        }

        void Shine()
        {
            // The light grows with the lantern: at a height of 640, one of size 0.9 gets a glow of
            // 135 pixels.
            foreach (var (thing, right, foot, size) in room.Things)
                if (thing == Lantern)
                    ink.Glow(_w * right, _h * foot + 10 * unit, 150 * unit * size, Palette.Hex(0xFFD27A).Clear(0.6f));
            if (room.Fire is { } fire)
                ink.Glow(_w * fire, _h * 0.72f, 300 * unit, Palette.Hex(0xFF9A45).Clear(0.62f));
        }
    }

    void Wall(SKColor wall, bool isStone)
    {
        var (unit, wood) = (_h / 640, Palette.Hex(0x6B4030));
        ink.Box(0, 0, _w, _h * Skirting, 0, (wall.Shaded(0.42f), wall, wall.Lit(0.12f)));
        // Odd rows start 40 units further left, about half a block, so the joints do not line up.
        // The eleventh row reaches below the skirting, and the floor painted later hides that
        // part.
        if (isStone)
            for (var row = 0; row < 11; row++)
                for (var x = row % 2 * -40 * unit; x < _w; x += 82 * unit)
                    ink.Box(x + 2, _h * 0.045f + row * 40 * unit, x + 78 * unit, _h * 0.045f + (row * 40 + 36) * unit, 6 * unit, wall.Lit(ink.Between(0, 0.28f)).Clear(0.4f));
        else
            for (var i = 0; i <= 16; i++)
                ink.Line(Shapes.Polygon(_w * i / 16f, 0, _w * i / 16f, _h * Skirting), wall.Shaded(0.4f).Clear(0.28f), 2.4f * unit);
        ink.Box(0, 0, _w, _h * 0.045f, 0, (wood.Shaded(0.45f), wood));
        // The posts at both edges run down to the floor, half of each outside the picture; the two
        // between them are short stubs that end at 0.08.
        foreach (var x in new[] { 0f, 0.42f, 0.58f, 1 })
            ink.Box(_w * x - 13 * unit, 0, _w * x + 13 * unit, _h * (x is 0 or 1 ? Skirting : 0.08f), 4 * unit, (wood.Shaded(0.35f), wood));
    }

    /// <summary>
    /// Expects the wall to be painted already, as it covers the seam. Loft, Bridge and Deck use it
    /// too, so a change here shows in them as well.
    /// </summary>
    void Floor(SKColor floor, bool isStone)
    {
        var unit = _h / 640;
        ink.Box(0, _h * Skirting, _w, _h, 0, (floor.Shaded(0.28f), floor, floor.Lit(0.12f)));
        // Joints stand twice as far apart at the lower edge as at the wall, so they all point to
        // one spot at 0.4 of the height, in the middle. Joint 6 runs straight down, from 0.5 to
        // 0.5. The range from -9 to 21 goes past both sides, so no corner stays bare.
        for (var i = -9; i <= 21; i++)
            ink.Line(Shapes.Polygon(_w * (0.25f + i / 24f), _h * Skirting, _w * (i / 12f), _h), floor.Shaded(0.5f).Clear(0.4f), 2.2f * unit);
        // Squaring the row widens the gaps towards the eye: 0.0115 below the wall for row 1,
        // 0.2875 for row 5, still within the floor's 0.3.
        for (var row = 1; isStone && row < 6; row++)
            ink.Line(Shapes.Polygon(0, _h * (Skirting + row * row * 0.0115f), _w, _h * (Skirting + row * row * 0.0115f)), floor.Shaded(0.5f).Clear(0.4f), (1 + row * 0.3f) * unit);
        // The board hides the line where wall and floor meet; the shade under it fades out within
        // 0.06 of the height.
        ink.Box(0, _h * (Skirting - 0.03f), _w, _h * (Skirting + 0.008f), 0, (Palette.Hex(0x8A583A), Palette.Hex(0x56323A)));
        ink.Box(0, _h * Skirting, _w, _h * (Skirting + 0.06f), 0, (Palette.Night.Clear(0.35f), Palette.Night.Clear(0)));
    }

    void Carpet(SKColor color)
    {
        ink.Fill(Shapes.Polygon(_w * 0.37f, _h * 0.76f, _w * 0.63f, _h * 0.76f, _w * 0.79f, _h, _w * 0.21f, _h), (color.Shaded(0.32f), color.Shaded(0.08f)));
        // The gold line runs inside the carpet's edge and ends at 1.02, so its lower side stays
        // out of sight.
        ink.Line(Shapes.Polygon(_w * 0.39f, _h * 0.775f, _w * 0.61f, _h * 0.775f, _w * 0.755f, _h * 1.02f, _w * 0.245f, _h * 1.02f), Palette.Gold, 4 * _h / 640);
    }

    /// <summary>
    /// Dusk and dawn count as sunny, so they get beams and spots in their own colour.
    /// </summary>
    bool IsSunny => hour is not Hour.Night and not Hour.Storm;

    /// <summary>By day the sun comes in from the left, and fades before it reaches the floor.</summary>
    void Sunbeam(float x, SKColor light)
    {
        var unit = _h / 640;
        // The beam leaves the window 86 units wide and drifts right as it falls. Its slant and the
        // offsets in Sunspot are separate numbers that must be changed together: at 0.79 of the
        // height its right side is about 234 units from the window's middle, and the spot's is
        // 236.
        if (IsSunny)
            ink.Soft(Shapes.Polygon(x - 42 * unit, _h * 0.25f, x + 44 * unit, _h * 0.24f, x + 286 * unit, _h * 0.94f, x + 104 * unit, _h * 0.94f), (light.Clear(0.34f), light.Clear(0.14f), light.Clear(0)), 7 * unit);
    }

    /// <summary>Where the beam falls on the floor, below whatever stands there: two panes, and the bar's shadow between them.</summary>
    void Sunspot(float x, SKColor light)
    {
        var unit = _h / 640;
        // Pane 0 covers 96 to 158 units at its upper edge and pane 1 174 to 236, which leaves 16
        // units for the bar. Without sun the list is empty and nothing is drawn.
        foreach (var pane in IsSunny ? new[] { 0f, 1 } : [])
            ink.Soft(Shapes.Polygon(x + (96 + pane * 78) * unit, _h * 0.79f, x + (158 + pane * 78) * unit, _h * 0.79f, x + (196 + pane * 94) * unit, _h * 0.92f, x + (120 + pane * 94) * unit, _h * 0.92f),
                light.Clear(0.34f), 6 * unit);
    }

    /// <summary>The hour's own light, and the shade of the corners.</summary>
    void Lighting()
    {
        // Multiplying by white changes nothing, so day and dawn keep their colours. At night a
        // channel value of 200 becomes about 96 in red but 154 in blue, which both darkens and
        // cools the picture.
        var light = hour switch { Hour.Night => Palette.Hex(0x7A82C4), Hour.Storm => Palette.Hex(0x9A96CC), Hour.Dusk => Palette.Hex(0xFFD2B4), _ => Palette.White };
        using (var paint = new SKPaint { Color = light, BlendMode = SKBlendMode.Multiply })
            ink.Canvas.DrawRect(0, 0, _w, _h, paint);
        ink.Box(0, 0, _w, _h * 0.3f, 0, (Gloom.Clear(0.35f), Gloom.Clear(0)));
        Underfoot();
    }

    /// <summary>The nearest ground is the darkest, and carries the words that are laid over it.</summary>
    void Underfoot() => ink.Box(0, _h * 0.8f, _w, _h, 0, (Gloom.Clear(0), Gloom.Clear(0.35f)));
}
