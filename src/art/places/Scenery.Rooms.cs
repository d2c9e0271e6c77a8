using SkiaSharp;

namespace Veylorn.Art;

// Places under a roof.
sealed partial class Scenery
{
    void Cave(float horizon)
    {
        var (y, unit) = (_h * horizon, _h / 640);
        var (rock, floor) = (Palette.Hex(0x6165B4), Palette.Hex(0x54579F));
        ink.Box(0, 0, _w, _h, 0, (Palette.Hex(0x1C1C4A), Palette.Hex(0x4B4FA0), Palette.Hex(0x87A6DA)));
        ink.Glow(_w / 2, y - _h * 0.1f, _h * 0.6f, Palette.Hex(0x9FE8F2).Clear(0.7f));
        for (var layer = 0; layer < 3; layer++)
            for (var i = 0; i < 12; i++)
            {
                var (x, half, length) = (_w * (i + ink.Between(0, 1)) / 12, _w * 0.055f, _h * ink.Between(0.1f, 0.3f) * (1 + Math.Abs(i - 5.5f) / 5) * (0.6f + layer * 0.25f));
                var tone = rock.Shaded(0.2f + layer * 0.22f);
                ink.Fill(Shapes.Curve(true, x - half, -20, x - half * 0.3f, length * 0.6f, x, length, x + half * 0.3f, length * 0.6f, x + half, -20), (tone.Shaded(0.3f), tone));
            }
        Hill(y, _h * 0.03f, floor);
        // A pool gives the light back.
        ink.Oval(_w * 0.5f, y + _h * 0.1f, _w * 0.2f, _h * 0.045f, floor.Shaded(0.35f));
        ink.Oval(_w * 0.5f, y + _h * 0.106f, _w * 0.19f, _h * 0.04f, (Palette.Hex(0x63B8DE), Palette.Hex(0xB9F3F5)));
        ink.Oval(_w * 0.46f, y + _h * 0.095f, _w * 0.07f, _h * 0.008f, Palette.White.Clear(0.7f));
        Patches(y, floor, rock);
        for (var i = 0; i < 14; i++)
            _props.Crystal(_w * (i % 2 == 0 ? ink.Between(0, 0.32f) : ink.Between(0.68f, 1)), y + _h * (0.03f + i * 0.014f), unit * ink.Between(30, 56) * (1 + i * 0.06f), ink.Chance.Pick(Palette.Sky, Palette.Violet, Palette.Teal, Palette.Rose));
        foreach (var (x, depth, size) in new[] { (0.2f, 0.12f, 0.8f), (0.83f, 0.14f, 0.9f), (0.03f, 0.34f, 2.2f), (0.97f, 0.36f, 2.4f) })
            _props.Rock(_w * x, Math.Min(y + _h * depth, _h * 1.02f), unit * size * 1.5f, rock.Shaded(size * 0.14f));
        for (var i = 0; i < 20; i++)
            ink.Glow(ink.Between(0, _w), ink.Between(0.2f, 1) * _h, ink.Between(3, 9) * unit, Palette.Hex(0xA6F4F0).Clear(0.8f));
    }

    /// <summary>A room for guests: shelves between the windows, a counter, a carpet and lanterns.</summary>
    void Hall()
    {
        var unit = _h / 640;
        var wall = ink.Chance.Pick(Palette.Hex(0xC98F5C), Palette.Hex(0x9C6A8C), Palette.Hex(0x6C86B8), Palette.Hex(0xB85F5A));
        var wood = Palette.Hex(0x7B4B33);
        ink.Box(0, 0, _w, _h, 0, (wall.Shaded(0.35f), wall, wall.Lit(0.15f)));
        for (var i = 0; i <= 12; i++)
            ink.Line(Shapes.Polygon(_w * i / 12f, 0, _w * i / 12f, _h * 0.7f), wall.Shaded(0.5f).Clear(0.35f), 3);
        ink.Box(0, 0, _w, _h * 0.045f, 0, (wood.Shaded(0.3f), wood));
        var (top, middle, low, _) = hour == Hour.Day ? (Palette.Sky, Palette.Ice, Palette.Shine, default) : SkyOf(hour);
        foreach (var x in new[] { 0.2f, 0.5f, 0.8f })
            _props.Window(_w * x, _h * 0.32f, unit, (top, middle, low), Tint(Palette.Leaf));
        foreach (var x in new[] { 0.35f, 0.65f })
            Shelf(_w * x, _h * 0.62f, unit);
        ink.Box(0, _h * 0.68f, _w, _h * 0.72f, 0, Palette.Hex(0x6B4030));
        ink.Box(0, _h * 0.72f, _w, _h, 0, (Palette.Hex(0x9A6440), Palette.Hex(0xC98C58)));
        for (var i = -6; i <= 18; i++)
            ink.Line(Shapes.Polygon(_w * (0.25f + i / 24f), _h * 0.72f, _w * (i / 12f), _h), Palette.Hex(0x6B4030).Clear(0.5f), 2.5f);
        // By day each window lays its light on the boards.
        if (hour is not Hour.Night and not Hour.Storm)
            foreach (var x in new[] { 0.2f, 0.5f, 0.8f })
                ink.Fill(Shapes.Polygon(_w * (x - 0.04f), _h * 0.74f, _w * (x + 0.04f), _h * 0.74f, _w * (x + 0.02f), _h * 0.95f, _w * (x - 0.11f), _h * 0.95f), low.Clear(0.28f));
        ink.Fill(Shapes.Polygon(_w * 0.38f, _h * 0.76f, _w * 0.62f, _h * 0.76f, _w * 0.78f, _h, _w * 0.22f, _h), (Palette.Red.Shaded(0.2f), Palette.Red));
        ink.Line(Shapes.Polygon(_w * 0.4f, _h * 0.775f, _w * 0.6f, _h * 0.775f, _w * 0.745f, _h * 1.02f, _w * 0.255f, _h * 1.02f), Palette.Gold, 5);
        Counter(_w * 0.03f, unit, wood);
        Counter(_w * 0.97f, unit, wood);
        foreach (var (x, motif, color) in new[] { (0.07f, "plant", Palette.Leaf), (0.93f, "plant", Palette.Leaf), (0.02f, "orb", Palette.Violet), (0.98f, "flask", Palette.Teal) })
            Motifs.Draw(ink, motif, color, _w * x, _h * 0.655f, unit * 1.15f);
        foreach (var x in new[] { 0.06f, 0.35f, 0.65f, 0.94f })
            _props.Lantern(_w * x, _h * 0.17f, unit);
    }

    void Shelf(float x, float foot, float unit)
    {
        using var _ = ink.At(x, foot, unit);
        var wood = Palette.Hex(0x8A583A);
        ink.Shape(Shapes.Box(-62, -250, 62, 40, 6), (wood, wood.Shaded(0.2f)), wood.Shaded(0.55f), 4);
        for (var row = 0; row < 4; row++)
        {
            var at = -178 + row * 70;
            ink.Box(-54, at - 62, 54, at, 2, wood.Shaded(0.5f));
            for (var i = 0; i < 7; i++)
            {
                var (height, color) = (ink.Between(34, 54), Palette.Hex(ink.Chance.Pick(0xC9574Fu, 0x4E7DC0u, 0xDDA944u, 0x5C9E6Au, 0x8664B4u, 0xE9D9B8u)));
                if (i != row * 3 % 7)
                    ink.Shape(Shapes.Box(-52 + i * 15, at - height, -39 + i * 15, at, 2), (color.Lit(0.2f), color), color.Shaded(0.5f), 1.6f);
            }
            ink.Box(-60, at, 60, at + 7, 2, wood.Lit(0.2f));
        }
    }

    void Counter(float x, float unit, SKColor wood)
    {
        using var _ = ink.At(x, _h * 0.9f, unit);
        ink.Soft(Shapes.Oval(0, 4, 170, 14), Palette.Night.Clear(0.35f), 8);
        ink.Shape(Shapes.Box(-150, -116, 150, 4, 6), (wood.Lit(0.25f), wood), wood.Shaded(0.5f), 4);
        for (var i = -1; i <= 1; i++)
            ink.Shape(Shapes.Box(i * 96 - 40, -92, i * 96 + 40, -12, 5), (wood, wood.Lit(0.2f)), wood.Shaded(0.4f), 3);
        ink.Shape(Shapes.Box(-162, -132, 162, -112, 7), (wood.Lit(0.55f), wood.Lit(0.25f)), wood.Shaded(0.5f), 4);
    }
}
