/*
 * Paints built places that look out on open land or water. Structures maps a place to the method
 * that paints it: Loft for the two tower rooms, then Bridge, Deck and Station. Each starts with
 * the distant view, sets its own stone, wood or iron before it, and ends with the shade near the
 * eye. Loft paints its room in plain colours and lets Lighting tint the whole, while the other
 * three put their colours through Tint as they go and call Underfoot and Air instead. Distances
 * are shares of the picture or units of 1/640 of its height.
 */
using SkiaSharp;

namespace Veylorn.Art;

// Places that somebody built under the open sky, and from which one looks out.
sealed partial class Scenery
{
    /// <summary>
    /// The lambdas read nothing until they are called, so this can be a plain field, whatever order
    /// the static parts are set up in.
    /// </summary>
    static readonly Dictionary<Place, Action<Scenery>> Structures = new()
    {
        [Place.Belfry] = static s => s.Loft(isLit: false),
        [Place.LampRoom] = static s => s.Loft(isLit: true),
        [Place.Bridge] = static s => s.Bridge(),
        [Place.Deck] = static s => s.Deck(),
        [Place.Station] = static s => s.Station(),
    };

    /// <summary>The top room of a tower: below a bell one sees the town, beside a lamp the sea.</summary>
    void Loft(bool isLit)
    {
        // The furniture is drawn as by day because Lighting tints it afterwards; giving it the
        // real hour as well would colour it twice.
        var (unit, low, near) = (_h / 640, SkyOf(hour).Low, new Props(ink, Hour.Day));
        if (isLit)
            Sea(_h * 0.5f);
        else
        {
            Mountains(_h * 0.5f, _h * 0.2f, Tint(LandOf(place).Far).Mix(low, 0.5f), hasSnow: true);
            Hill(_h * 0.52f, _h * 0.02f, Tint(LandOf(place).Near).Mix(low, 0.3f));
            // Seven and 26 share no factor, so i * 7 % 26 visits each of the 26 slots once, in the
            // order 0, 7, 14, 21, 2. Neighbours thus differ in depth, while the houses still come
            // from far to near, with feet from 0.56 to 0.71.
            using (ink.Veiled(low, 0.25f))
                for (var i = 0; i < 26; i++)
                    _props.House(_w * (i * 7 % 26 + 0.5f) / 26, _h * (0.56f + i * 0.006f), unit * (0.5f + i * 0.016f));
        }
        var stone = Palette.Hex(isLit ? 0xA7A0BEu : 0xB9A893u);
        // With the even-odd rule the arches inside the rectangle become holes, through which the
        // view painted before stays visible. The rectangle reaches past the picture so that its
        // outline shows on no outer edge.
        using (var wall = new SKPath { FillType = SKPathFillType.EvenOdd })
        {
            wall.AddRect(new(-5, -5, _w + 5, _h * 0.76f));
            foreach (var x in new[] { 0.17f, 0.5f, 0.83f })
                wall.AddPath(Arch(_w * x, _w * 0.135f));
            ink.Shape(wall, (stone.Shaded(0.5f), stone.Shaded(0.16f), stone), stone.Shaded(0.6f), 4 * unit);
            // The clip keeps blocks and light off the openings. The lit line follows an arch moved
            // 7 units right and is 12 wide, so on the right it covers the stone from 1 to 13 units
            // beside the hole; on the left it falls into the hole and is cut away.
            using (ink.Inside(wall))
            {
                for (var row = 0; row < 12; row++)
                    for (var x = row % 2 * -44 * unit; x < _w; x += 88 * unit)
                        ink.Box(x + 2, row * 42 * unit, x + 84 * unit, (row * 42 + 38) * unit, 6 * unit, stone.Lit(ink.Between(0, 0.35f)).Clear(0.35f));
                // The sun stands to the left, so each opening has a lit edge on its right.
                foreach (var x in new[] { 0.17f, 0.5f, 0.83f })
                    using (var edge = Arch(_w * x + 7 * unit, _w * 0.135f))
                        ink.Line(edge, stone.Lit(0.6f), 12 * unit);
            }
        }
        // Covers the wall's lower part, and the sill that follows hides both the floor's own board
        // and the feet of the arches at 0.66.
        Floor(Palette.Hex(isLit ? 0x7D7A96u : 0xA8744Au), isLit);
        ink.Box(0, _h * 0.64f, _w, _h * 0.7f, 4, (stone.Lit(0.35f), stone));
        ink.Box(0, _h * 0.7f, _w, _h * 0.72f, 0, Palette.Night.Clear(0.35f));
        if (isLit)
        {
            near.Barrels(_w * 0.24f, _h * 0.8f, unit * 1.7f);
            near.Table(_w * 0.77f, _h * 0.82f, unit, "tome", "inkPot", "bottle");
        }
        else
        {
            ink.Box(0, _h * 0.02f, _w, _h * 0.09f, 0, (Palette.Hex(0x8A583A), Palette.Hex(0x56323A)));
            near.Bell(_w * 0.5f, _h * 0.3f, unit * 1.25f);
            // The small bells hang before the pillars: the first opening ends at 0.305 of the
            // width and the next begins at 0.365, with 0.335 between them.
            foreach (var x in new[] { 0.335f, 0.665f })
                near.Bell(_w * x, _h * 0.2f, unit * 0.5f);
            near.Barrels(_w * 0.8f, _h * 0.8f, unit * 1.5f);
            near.Thing("chair", Palette.Moss, _w * 0.23f, _h * 0.82f, unit);
        }
        Lighting();
        // The lamp comes after Lighting, so its glow and the beacon keep their full brightness at
        // any hour.
        if (isLit)
        {
            ink.Glow(_w * 0.5f, _h * 0.52f, _h * 0.9f, Palette.Shine.Clear(0.5f));
            near.Beacon(_w * 0.5f, _h * 0.84f, unit * 1.25f);
        }
    }

    /// <summary>
    /// Builds the outline of one opening around x, where half is half its width. The curve's
    /// handles stand at 0.08 of the height, but the top reaches only 0.14. The caller owns the new
    /// path.
    /// </summary>
    SKPath Arch(float x, float half)
    {
        var path = new SKPath();
        path.MoveTo(x - half, _h * 0.66f);
        path.LineTo(x - half, _h * 0.32f);
        path.CubicTo(x - half, _h * 0.08f, x + half, _h * 0.08f, x + half, _h * 0.32f);
        path.LineTo(x + half, _h * 0.66f);
        path.Close();
        return path;
    }

    /// <summary>Seen from the first bay, where its keeper stands. It is so long that the other end lies in the mist.</summary>
    void Bridge()
    {
        var (unit, y, low) = (_h / 640, _h * 0.5f, SkyOf(hour).Low);
        var (far, near, _) = LandOf(place);
        var stone = Tint(Palette.Hex(0xD2C4B2));
        Mountains(y - _h * 0.04f, _h * 0.24f, Tint(far).Mix(low, 0.5f), hasSnow: true);
        Hill(y - _h * 0.04f, _h * 0.02f, Tint(near).Mix(low, 0.4f));
        using (ink.Veiled(low, 0.4f))
        {
            Trees(y - _h * 0.03f, 16, 0.7f, isPine: true);
            // Stands at 0.16 of the width, the same spot where the bridge's lines meet, so the
            // bridge leads to it.
            _props.Castle(_w * 0.16f, y - 12 * unit, unit * 0.9f);
        }
        // The water covers whatever of hills, trees and castle reaches below y.
        ink.Box(0, y, _w, _h, 0, (low.Mix(Tint(Palette.Teal), 0.3f), Tint(Palette.Teal), Tint(Palette.Deep)));

        // Its lines meet where it lands: "along" runs from there to the eye, "down" from the roadway to the water.
        SKPoint At(float along, float down) => new(_w * (0.16f + 0.94f * along), y - _h * 0.03f + _h * along * (0.52f * down - 0.13f));
        // The arches are added as further outlines, and the even-odd rule turns them into holes in
        // the side.
        using var side = new SKPath { FillType = SKPathFillType.EvenOdd };
        side.AddPoly([At(0.03f, -0.14f), At(1.1f, -0.14f), At(1.1f, 1), At(0.03f, 1)]);
        // Equal bays shrink with distance, so their places go by 1 / (1 + i * 0.36). The opening
        // takes 0.78 of a bay and the pier the rest: the first spans 1.04 to 0.81, the second
        // starts at 0.76, and the ninth ends at 0.25.
        var arches = Enumerable.Range(0, 9).Select(i => (Near: 1.04f / (1 + i * 0.36f), Far: 1.04f / (1 + (i + 0.78f) * 0.36f))).ToList();
        foreach (var (from, to) in arches)
        {
            using var arch = new SKPath();
            arch.MoveTo(At(from, 1.02f));
            arch.LineTo(At(from, 0.5f));
            arch.CubicTo(At(from, 0.1f), At(to, 0.1f), At(to, 0.5f));
            arch.LineTo(At(to, 1.02f));
            arch.Close();
            side.AddPath(arch);
            // Painted before the side, which covers what spills past the opening. This dark stone
            // is the inside of the arch, and the farther it is, the more mist it takes on.
            using (ink.At(-9 * unit * from, -5 * unit * from))
                ink.Fill(arch, stone.Shaded(0.55f).Mix(low, 0.5f * (1 - from)));
            // The water view is moved further left than the stone, by 34 units against 9, so a
            // dark band of about 25 units remains at the right as the pier's thickness. Both
            // shrink with the distance.
            using (ink.At(-34 * unit * from, 4 * unit * from))
                ink.Fill(arch, Tint(Palette.Teal).Mix(low, 0.35f + 0.4f * (1 - from)));
        }
        ink.Shape(side, (stone.Mix(low, 0.1f), stone.Shaded(0.08f), stone.Shaded(0.4f)), stone.Shaded(0.5f).Mix(low, 0.25f), 2.4f * unit);
        // Starting at 1.08 times the near edge carries a line across the pier to meet the bay
        // before: the second begins at 0.826, where the first ends at 0.812.
        foreach (var (from, to) in arches)
            for (var course = -0.06f; course < 0.1f; course += 0.07f)
                ink.Line(Shapes.Polygon(At(from * 1.08f, course).X, At(from * 1.08f, course).Y, At(to, course).X, At(to, course).Y), stone.Shaded(0.35f).Clear(0.4f), 2 * unit * from);
        // The list runs from near to far, so it is reversed here to let nearer lamps cover farther
        // ones.
        foreach (var (from, _) in arches.AsEnumerable().Reverse())
            _props.Lamp(At(from * 1.04f, 0).X, At(from * 1.04f, -0.13f).Y, unit * 1.5f * from);
        foreach (var (x, up, half) in new[] { (0.14f, -0.01f, 0.2f), (0.26f, 0.02f, 0.16f), (0.62f, 0.13f, 0.3f), (0.05f, 0.12f, 0.24f) })
            ink.Soft(Shapes.Oval(_w * x, y + _h * up, _w * half, _h * 0.025f), low.Clear(0.6f), 16 * unit);

        // The viewer's own bay. The blocks and the coping must follow the floor, because they hide
        // the wooden board it draws.
        Floor(stone.Shaded(0.1f), true);
        for (var x = -30 * unit; x < _w; x += 120 * unit)
            ink.Shape(Shapes.Box(x, _h * 0.66f, x + 118 * unit, _h * 0.76f, 5 * unit), (stone.Lit(ink.Between(0.1f, 0.3f)), stone.Shaded(0.12f)), stone.Shaded(0.5f), 2.4f * unit);
        ink.Shape(Shapes.Box(-20, _h * 0.64f, _w + 20, _h * 0.67f, 6 * unit), (stone.Lit(0.6f), stone.Lit(0.2f)), stone.Shaded(0.5f), 2.8f * unit);
        foreach (var x in new[] { 0.07f, 0.93f })
        {
            ink.Shape(Shapes.Box(_w * x - 44 * unit, _h * 0.6f, _w * x + 44 * unit, _h * 0.8f, 7 * unit), (stone.Lit(0.4f), stone, stone.Shaded(0.2f)), stone.Shaded(0.5f), 3 * unit);
            _props.Lamp(_w * x, _h * 0.6f, unit * 2);
        }
        Underfoot();
        Air();
    }

    /// <summary>On board. The sails are sheets, and one has a duckling on it.</summary>
    void Deck()
    {
        var (unit, wood) = (_h / 640, Palette.Hex(0xB07A4C));
        Sea(_h * 0.52f);
        using (ink.Veiled(SkyOf(hour).Low, 0.45f))
            _props.Lighthouse(_w * 0.93f, _h * 0.54f, unit * 0.9f);
        var rope = Tint(Palette.Hex(0x7A5A3C));
        foreach (var side in new[] { -1f, 1f })
        {
            var foot = _w * (0.5f + side * 0.4f);
            // Four ropes stand 26 units apart at the rail and 5 apart above the picture, so they
            // close up as they rise.
            for (var i = 0; i < 4; i++)
                ink.Line(Shapes.Polygon(foot + side * i * 26 * unit, _h * 0.68f, _w * 0.5f + side * (24 + i * 5) * unit, -20), rope, 3.4f * unit);
            for (var step = 0; step < 13; step++)
            {
                // The share says how far down the ropes a rung sits, from 0 at their top to 1 at
                // their foot. Their span is 0.71: 0.68 of the height plus the 20 pixels above the
                // edge, at a height of 640. The lowest rung has a share of 0.94, the highest 0.10.
                var (at, share) = (_h * (0.64f - step * 0.05f), 1 - (step * 0.05f + 0.04f) / 0.71f);
                // A rung runs from the first rope to the fourth. The fourth starts 24 + 3 * 5 = 39
                // units from the middle and ends 3 * 26 = 78 beyond the first, hence 39 twice; a
                // change to the ropes' spacing must be carried over here.
                var (from, to) = (_w * 0.5f + side * (24 * unit + (_w * 0.4f - 24 * unit) * share), _w * 0.5f + side * (39 * unit + (_w * 0.4f + 39 * unit) * share));
                ink.Line(Shapes.Polygon(from, at, to, at), rope, 2.4f * unit);
            }
        }
        var mast = Tint(wood).Shaded(0.2f);
        ink.Shape(Shapes.Box(_w * 0.5f - 19 * unit, -20, _w * 0.5f + 19 * unit, _h * 0.8f, 4), (mast.Lit(0.1f), mast), mast.Shaded(0.5f), 3.4f * unit);
        // The middle sail comes first and the two side sails may overlap it. Only the sign "duck"
        // is tested; any other word gives a patch.
        foreach (var (x, top, size, cloth, sign) in new[]
        {
            (0.5f, 0.06f, 1.5f, Palette.Hex(0xFFF8E8), "duck"), (0.2f, 0.02f, 1f, Palette.Hex(0xD6E6F7), "patch"), (0.8f, 0.02f, 1f, Palette.Hex(0xF9DADF), "patch"),
        })
            Sheet(_w * x, _h * top, unit * size, Tint(cloth), sign == "duck");

        // The posts run down to 0.72, and the deck painted after them covers their feet and the
        // mast's.
        for (var x = _w * 0.01f; x < _w; x += 46 * unit)
            ink.Shape(Shapes.Box(x, _h * 0.585f, x + 15 * unit, _h * 0.72f, 6 * unit), (Tint(wood).Lit(0.4f), Tint(wood)), Tint(wood).Shaded(0.55f), 2.4f * unit);
        ink.Shape(Shapes.Box(-20, _h * 0.56f, _w + 20, _h * 0.595f, 7 * unit), (Tint(wood).Lit(0.5f), Tint(wood).Lit(0.1f)), Tint(wood).Shaded(0.55f), 3 * unit);
        Floor(Tint(Palette.Hex(0xC99561)), false);
        _props.Barrels(_w * 0.17f, _h * 0.8f, unit * 2);
        _props.Barrels(_w * 0.84f, _h * 0.82f, unit * 2.2f);
        Underfoot();
        // Comes after the shade, with its foot below the picture, and gets its own veil to frame
        // the corner.
        using (ink.Veiled(Gloom, 0.5f))
            _props.Barrels(_w * 0.02f, _h * 1.06f, unit * 3.4f);
        Air();
    }

    void Sheet(float x, float top, float size, SKColor cloth, bool hasDuck)
    {
        // Held until the method ends, on the early return too. The numbers below are therefore the
        // sail's own: x from its middle, y from its top.
        using var _ = ink.At(x, top, size);
        var edge = cloth.Shaded(0.5f);
        ink.Shape("M-130,6 C-112,70 -116,120 -138,172 C-80,196 76,200 134,166 C112,120 110,60 128,4 Z", (cloth.Shaded(0.14f), cloth, cloth.Lit(0.4f)), edge, 3);
        ink.Fill("M-64,10 C-50,70 -52,130 -66,184 L-34,188 C-22,130 -22,70 -34,10 Z M66,8 C58,70 60,130 74,182 L98,178 C86,120 84,60 92,8 Z", cloth.Shaded(0.22f).Clear(0.4f));
        // The spar is drawn after the cloth to hide its upper edge.
        ink.Shape(Shapes.Box(-142, -6, 142, 8, 6), Tint(Palette.Hex(0x9A6B45)), edge, 3);
        if (!hasDuck)
        {
            ink.Shape("M20,86 L62,78 L68,118 L26,126 Z", Tint(Palette.Coral.Lit(0.3f)), edge, 2);
            return;
        }
        ink.Shape("M-52,104 C-48,140 34,146 44,100 C40,92 30,92 22,100 C30,74 8,52 -12,62 C-32,70 -30,90 -22,100 C-34,106 -44,100 -52,104 Z", (Tint(Palette.Shine), Tint(Palette.Gold)), edge, 3);
        ink.Shape("M-28,82 L-46,90 L-27,94 Z", Tint(Palette.Coral), edge, 2);
        ink.Dot(-12, 79, 4, edge);
    }

    /// <summary>A platform, with the train that waits at it.</summary>
    void Station()
    {
        var (unit, low, y) = (_h / 640, SkyOf(hour).Low, _h * 0.56f);
        var (far, near, ground) = LandOf(place);
        Mountains(y, _h * 0.22f, Tint(far).Mix(low, 0.5f), hasSnow: true);
        Hill(y - _h * 0.03f, _h * 0.03f, Tint(near).Mix(low, 0.25f));
        // The remainder by 3 sets the houses at three heights, so the row does not look ruled.
        using (ink.Veiled(low, 0.3f))
            for (var i = 0; i < 12; i++)
                _props.House(_w * (i + 0.5f) / 12, y + _h * 0.02f * (i % 3), unit * 1.2f);
        ink.Box(0, _h * 0.63f, _w, _h * 0.8f, 0, (Tint(ground), Tint(Palette.Hex(0x9A8A7C))));
        // The train stands at 0.735, exactly where the platform begins. The platform is painted
        // next and hides anything of the train below that line, so the two numbers belong
        // together.
        _props.Train(_w * 0.36f, _h * 0.735f, unit * 1.9f);
        var stone = Tint(Palette.Hex(0xCDBFAE));
        ink.Box(0, _h * 0.735f, _w, _h, 0, (stone.Lit(0.3f), stone));
        ink.Box(0, _h * 0.76f, _w, _h * 0.785f, 0, Tint(Palette.Gold));
        // The same fan of joints as in Floor, but begun below the gold line; joint 6 again runs
        // straight down the middle.
        for (var i = -9; i <= 21; i++)
            ink.Line(Shapes.Polygon(_w * (0.25f + i / 24f), _h * 0.785f, _w * (i / 12f), _h), stone.Shaded(0.4f).Clear(0.4f), 2 * unit);
        var iron = Tint(Palette.Hex(0x3E6A72));
        foreach (var x in new[] { 0.08f, 0.92f })
        {
            ink.Shape(Shapes.Box(_w * x - 10 * unit, 0, _w * x + 10 * unit, _h * 0.86f, 4), (iron.Lit(0.2f), iron), iron.Shaded(0.5f), 3 * unit);
            // The base is drawn over the post's end, which reaches 0.86 and so stays hidden.
            ink.Shape(Shapes.Box(_w * x - 19 * unit, _h * 0.84f, _w * x + 19 * unit, _h * 0.875f, 5), iron, iron.Shaded(0.5f), 3 * unit);
        }
        // The roof's edge, with a clock that is always right.
        for (var x = 0f; x < _w; x += 40 * unit)
            using (ink.At(x, _h * 0.1f, unit))
                ink.Shape("M0,0 L40,0 L40,18 C40,38 0,38 0,18 Z", (int)(x / unit / 40) % 2 == 0 ? Tint(Palette.Parchment) : iron.Lit(0.3f), iron.Shaded(0.5f), 2);
        // Reaches 0.005 below the line where the awning's scallops start, and so covers their
        // upper edges.
        ink.Box(0, 0, _w, _h * 0.105f, 0, (iron.Shaded(0.5f), iron));
        // The rod goes before the clock, so that the clock can cover its lower end.
        ink.Line(Shapes.Polygon(_w * 0.74f, _h * 0.1f, _w * 0.74f, _h * 0.2f), iron.Shaded(0.4f), 6 * unit);
        Motifs.Draw(ink, "clock", Palette.Gold, _w * 0.74f, _h * 0.26f, unit);
        _props.Barrels(_w * 0.83f, _h * 0.86f, unit * 1.7f);
        Underfoot();
        Air();
    }
}
