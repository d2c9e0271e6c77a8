/*
 * Paints open ground from the horizon to the lower edge, and what frames it. Ground lays hill,
 * patches, path and growth over one another, so its calls stand in painter's order. Front sets
 * dark props into the two lower corners and then calls Above for the upper edge, while Air adds
 * the light and specks that float in front. They share ink, the picture's size in _w and _h, the
 * place and the hour. A size divided by 640 grows with the picture's height.
 */
using SkiaSharp;

namespace Veylorn.Art;

// What lies between the horizon and the eye.
sealed partial class Scenery
{
    void Ground(float y, SKColor ground, SKColor near)
    {
        // Twelve clouds, one in the middle of each equal slot, fill the gulf below the horizon.
        // Moving y down by 0.1 of the height afterwards lowers the hill and the rest, which would
        // otherwise cover them.
        if (place == Place.SkyIsles)
        {
            for (var i = 0; i < 12; i++)
                Cloud(_w * (i + 0.5f) / 12, y + _h * ink.Between(0.02f, 0.09f), _h * ink.Between(0.1f, 0.17f), SkyOf(hour).Middle, SkyOf(hour).Low);
            // One looks from the rim of another island.
            y += _h * 0.1f;
        }
        // The hill goes first because the other three are painted onto it: they begin 0.06 to 0.07
        // of the height below y, just under this 0.05.
        Hill(y + _h * 0.05f, _h * 0.014f, ground);
        Patches(y, ground, near);
        Way(y, ground);
        Growth(y, near);
    }

    /// <summary>Light and shade in long flat pieces that widen towards the eye.</summary>
    void Patches(float y, SKColor ground, SKColor near)
    {
        var count = Many(22);
        for (var i = 0; i < count; i++)
        {
            // Piece i falls by chance within its own slice of the depth, so the pieces come from
            // far to near and a nearer one overlaps a farther one.
            var depth = (i + ink.Between(0, 1)) / count;
            // Squaring the depth crowds the pieces towards the horizon. With y at half the height,
            // depth 0.5 gives 0.57 + 0.25 * 0.45 = 0.68 of the height, not the 0.795 of an even
            // spread. Depth 1 ends at 1.02, just past the lower edge, whatever y is.
            var (x, at, half) = (ink.Between(0, _w), y + _h * 0.07f + depth * depth * (_h * 0.95f - y), _h * (0.05f + depth * 0.3f));
            var color = i % 3 == 0 ? near.Shaded(0.14f) : i % 3 == 1 ? ground.Lit(0.5f) : near;
            using var patch = Shapes.Curve(true, x - half, at, x - half * 0.4f, at - half * 0.09f, x + half * 0.3f, at - half * 0.05f, x + half, at + half * 0.02f, x + half * 0.35f, at + half * 0.1f, x - half * 0.5f, at + half * 0.07f);
            ink.Fill(patch, color.Clear(0.3f));
        }
    }

    /// <summary>A path that leads into the picture, with stones in it where people live.</summary>
    void Way(float y, SKColor ground)
    {
        var color = Tint(place switch { Place.Snow => Palette.Hex(0xD5E3F4), Place.Volcano => Palette.Hex(0xF09A55), Place.Desert => Palette.Hex(0xFBE3B0), _ => Palette.Hex(0xF2DCA8) });
        using var way = new SKPath();
        way.MoveTo(_w * 0.47f, y + _h * 0.06f);
        way.CubicTo(_w * 0.6f, y + _h * 0.12f, _w * 0.3f, y + _h * 0.2f, _w * 0.24f, _h * 1.02f);
        way.LineTo(_w * 0.72f, _h * 1.02f);
        way.CubicTo(_w * 0.62f, y + _h * 0.2f, _w * 0.66f, y + _h * 0.12f, _w * 0.5f, y + _h * 0.06f);
        // Stroked before the fill, which covers the inner half of the line and leaves a rim of
        // about 0.006 of the height outside.
        ink.Line(way, ground.Mix(color, 0.3f).Shaded(0.2f).Clear(0.7f), _h * 0.012f);
        ink.Fill(way, (color.Mix(ground, 0.4f), color));
        // Stones are strewn over the full width of the path's foot, 0.24 to 0.72; the clip keeps
        // those that miss the path off the ground beside it.
        using (ink.Inside(way))
            for (var i = 0; i < 70; i++)
            {
                // The root thickens the stones towards the eye: i = 17 lies near depth 0.5, so
                // about a quarter of them share the far half.
                var depth = MathF.Sqrt((i + ink.Between(0, 1)) / 70);
                var (x, at, half) = (_w * ink.Between(0.24f, 0.72f), y + _h * 0.07f + depth * (_h * 0.95f - y), _h * (0.004f + depth * 0.019f));
                var stone = (i % 3 == 0 ? color.Lit(0.55f) : color.Shaded(0.13f)).Clear(0.65f);
                ink.Oval(x, at, half * 1.7f, half * 0.55f, stone);
            }
    }

    void Growth(float y, SKColor near)
    {
        // Depth is drawn afresh for each plant, so these do not come in order from far to near as
        // the patches do.
        for (var i = Many(110); i > 0; i--)
        {
            var depth = MathF.Sqrt(ink.Between(0.02f, 1));
            var (x, at, size) = (ink.Between(0, _w), y + _h * 0.07f + depth * (_h * 0.95f - y), _h / 640 * (1.5f + depth * 6));
            if (place is Place.Desert or Place.Snow or Place.Volcano)
                ink.Oval(x, at, size * 2.2f, size * 0.5f, near.Shaded(0.12f).Clear(0.35f));
            else if (i % 3 == 0)
                ink.Dot(x, at, size * 0.5f, Tint(ink.Chance.Pick(Palette.White, Palette.Rose.Lit(0.3f), Palette.Gold, Palette.Sky.Lit(0.4f))));
            else
                ink.Fill(Shapes.Polygon(x - size, at, x - size * 0.7f, at - size * 1.9f, x - size * 0.1f, at, x + size * 0.4f, at - size * 2.3f, x + size * 0.8f, at), near.Shaded(0.1f).Clear(0.8f));
        }
    }

    /// <summary>
    /// These wrap methods of Props in one delegate type, so that Corners can hold them as values
    /// and Front can call them without knowing which they are.
    /// </summary>
    static readonly Prop Garden = static (p, x, y, size) => p.Garden(x, y, size), Hedge = static (p, x, y, size) => p.Hedge(x, y, size), Fern = static (p, x, y, size) => p.Fern(x, y, size);
    static readonly Prop Bollard = static (p, x, y, size) => p.Bollard(x, y, size), Snowdrift = static (p, x, y, size) => p.Snowdrift(x, y, size), Cactus = static (p, x, y, size) => p.Cactus(x, y, size);
    /// <summary>
    /// Crystal takes its size as a length, some 30 to 100 units in Cave, while a prop's size lies
    /// around 1; the factor 70 joins the two scales.
    /// </summary>
    static readonly Prop Bush = static (p, x, y, size) => p.Bush(x, y, size, Palette.Hex(0x5FAE6C), Palette.White), Crystals = static (p, x, y, size) => p.Crystal(x, y, size * 70, Palette.Plum);

    /// <summary>What stands in the corners: the nearer thing, and the one beside it.</summary>
    static Dictionary<Place, (Prop Near, Prop Beside)> Corners => field ??= new()
    {
        [Place.Village] = (Garden, Bush), [Place.Castle] = (Hedge, Hedge), [Place.Forest] = (Fern, Fern), [Place.Harbor] = (Bollard, Barrels), [Place.Snow] = (Snowdrift, Snowdrift),
        [Place.Desert] = (Cactus, Rock(0xD9A36B)), [Place.Volcano] = (Rock(0x7A4C5C), Rock(0x7A4C5C)), [Place.Ruins] = (Rock(0xA9AE98), Fern), [Place.Tower] = (Crystals, Bush), [Place.SkyIsles] = (Bush, Bush),
    };

    /// <summary>Dark, near things in the corners hold the picture together.</summary>
    void Front()
    {
        var unit = _h / 640 * 1.35f;
        // A place without an entry in Corners throws here, so a new place needs one before Front
        // is called for it.
        var (near, beside) = Corners[place];
        var shaded = new Props(ink, hour) { Shade = 0.28f };
        // The last argument of At changes its sign with the side, which mirrors the right corner:
        // positive offsets lead inwards from both edges.
        foreach (var side in new[] { -1f, 1f })
            using (ink.At(side < 0 ? 0 : _w, _h, unit, 0, side * -unit))
            {
                // The farther prop comes first, so that the near one can cover part of it.
                beside(shaded, 104, 16, 0.75f);
                near(shaded, 22, 10, 1.25f);
            }
        Above(unit);
    }

    /// <summary>What reaches into the picture's upper edge.</summary>
    void Above(float unit)
    {
        // A place without a case gets nothing. Neither does a castle whose picture is not wider
        // than high, since the condition then fails.
        switch (place)
        {
            case Place.Village: _props.Branch(0, 0, unit, Palette.Hex(0xF0A0B8)); break;
            case Place.Forest: _props.Branch(0, 0, unit, Palette.Hex(0x4F9E50)); break;
            case Place.Castle when _w > _h: _props.Pennants(-10, 30 * unit, _w * 0.3f, -10, unit * 1.1f); break;
            case Place.Harbor:
                foreach (var (x, y, size) in new[] { (0.36f, 0.2f, 0.7f), (0.42f, 0.14f, 0.5f), (0.8f, 0.24f, 0.6f) })
                    _props.Gull(_w * x, _h * y, unit * size);
                break;
        }
    }

    void Air()
    {
        // The "or" belongs to the pattern and binds before "&&": it must be day or dawn, and also
        // forest or ruins.
        if (hour is Hour.Day or Hour.Dawn && place is Place.Forest or Place.Ruins)
            for (var i = 0; i < 4; i++)
            {
                var x = _w * (0.2f + i * 0.19f) + ink.Between(-0.04f, 0.04f) * _w;
                ink.Fill(Shapes.Polygon(x + _w * 0.1f, 0, x + _w * 0.15f, 0, x + _w * 0.04f, _h * 0.9f, x - _w * 0.08f, _h * 0.9f), (Palette.Shine.Clear(0.3f), Palette.Shine.Clear(0)));
            }
        // Day and dawn get pale specks, night and dusk more and smaller ones lower down. A storm
        // meets none of these conditions and leaves the air empty.
        if (hour is Hour.Day or Hour.Dawn)
            for (var i = 0; i < 14; i++)
                ink.Glow(ink.Between(0, _w), ink.Between(0.3f, 1) * _h, ink.Between(6, 26) * _h / 640, Palette.Shine.Clear(0.35f));
        if (hour is Hour.Night or Hour.Dusk)
            for (var i = 0; i < 26; i++)
                ink.Glow(ink.Between(0, _w), ink.Between(0.45f, 1) * _h, ink.Between(3, 9) * _h / 640, Palette.Hex(0xFFE98F).Clear(0.8f));
    }
}
