/*
 * Paints one landscape from back to front on a single ink, each layer covering part of the one
 * before. Paint is the way in: it hands built places to PaintBuilt and caves to Cave, and for open
 * land runs through sky, horizon, sea or hill, landmarks, mist, ground, wayside, foreground and
 * air. The layers share the ink, the place, the hour and the picture's size, and measure
 * themselves as shares of that size. SkyOf and LandOf supply the colours, and Tint fits the land's
 * colours to the hour.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Landscapes in layers from the sky to the leaves in front; what is far takes on the sky's colour.</summary>
sealed partial class Scenery(Ink ink, Place place, Hour hour)
{
    /// <summary>
    /// The size is read once, when the object is made. The props draw on this same ink, which is
    /// why a veil opened here also covers them.
    /// </summary>
    readonly float _w = ink.Width, _h = ink.Height;
    readonly Props _props = new(ink, hour);

    /// <summary>How much of the sky's colour lies over what stands at the horizon.</summary>
    const float Haze = 0.3f;

    /// <summary>
    /// Lights the clouds over a volcano by way of Bright, except at night and in a storm, which are
    /// tested first.
    /// </summary>
    static readonly SKColor Ash = Palette.Hex(0xA98795);

    /// <summary>How many of a kind there are: as many as belong to a wide picture, and fewer where there is less room.</summary>
    int Many(int count) => (int)MathF.Ceiling(count * Math.Min(1, _w / _h * 0.7f));

    /// <summary>
    /// Low does double duty: it colours the foot of the sky and is also the haze mixed into
    /// mountains, hills, features and mist, so changing it shifts the whole distance. Day has no
    /// arm of its own and takes the last one.
    /// </summary>
    static (SKColor Top, SKColor Middle, SKColor Low, SKColor Sun) SkyOf(Hour hour) => hour switch
    {
        Hour.Dawn => (Palette.Hex(0x6F8FE0), Palette.Hex(0xF6B7C6), Palette.Hex(0xFFE7BD), Palette.Hex(0xFFF2CF)),
        Hour.Dusk => (Palette.Hex(0x4B4A9E), Palette.Hex(0xE9788A), Palette.Hex(0xFFC98A), Palette.Hex(0xFFE3A6)),
        Hour.Night => (Palette.Hex(0x131B48), Palette.Hex(0x2F3F8C), Palette.Hex(0x6D6FBE), Palette.Hex(0xF6F3DA)),
        Hour.Storm => (Palette.Hex(0x35305E), Palette.Hex(0x7A5C93), Palette.Hex(0xD59AA6), Palette.Hex(0xFFD7C8)),
        _ => (Palette.Hex(0x3F8FE6), Palette.Hex(0x8CCBF7), Palette.Hex(0xE3F5F3), Palette.Hex(0xFFFCE6)),
    };

    /// <summary>
    /// These are daylight colours, and Paint passes them through Tint before use. Village, Castle,
    /// Forest and Tower share the last arm.
    /// </summary>
    static (SKColor Far, SKColor Near, SKColor Ground) LandOf(Place place) => place switch
    {
        Place.Desert => (Palette.Hex(0xE2A876), Palette.Hex(0xE9BC75), Palette.Hex(0xF3D08C)),
        Place.Snow => (Palette.Hex(0xA9C2E6), Palette.Hex(0xD7E6F8), Palette.Hex(0xF4FAFF)),
        Place.Volcano => (Palette.Hex(0x6B4A6B), Palette.Hex(0x7C4A50), Palette.Hex(0x9A5E50)),
        Place.Harbor => (Palette.Hex(0x7DA9C9), Palette.Hex(0x6FBF9A), Palette.Hex(0xE8D6A6)),
        Place.Ruins => (Palette.Hex(0x7F9FB5), Palette.Hex(0x8AA878), Palette.Hex(0xB6C489)),
        Place.Cave => (Palette.Hex(0x3C3F7A), Palette.Hex(0x4C4E91), Palette.Hex(0x6E6FB0)),
        Place.SkyIsles => (Palette.Hex(0x9CC4EA), Palette.Hex(0x86C77E), Palette.Hex(0xA7D97B)),
        _ => (Palette.Hex(0x7FA9CF), Palette.Hex(0x5FAE6C), Palette.Hex(0x93CB62)),
    };

    /// <param name="horizon">Where the ground begins, as a share of the height.</param>
    public void Paint(float horizon = 0.66f)
    {
        // This test leans on the numbering of Place: Hall is 11 and Tavern 12, so everything from
        // Hall onwards counts as built.
        if (place is Place.Hall or >= Place.Tavern)
        {
            PaintBuilt();
            return;
        }
        Sky();
        if (place == Place.Cave)
        {
            // The cave receives the horizon as a share of the height, not in pixels as the layers
            // below do, and it paints over the sky already laid down.
            Cave(horizon);
            return;
        }
        var (far, near, ground) = LandOf(place);
        var low = SkyOf(hour).Low;
        var y = _h * horizon;
        far = Tint(far).Mix(low, 0.35f);
        Horizon(y, far, low);
        // The sea begins above the ground line, at 0.54 of the height for a horizon of 0.66, and
        // hides the feet of the mountains. SkyIsles gets neither sea nor hill, so its islands hang
        // before open sky.
        if (place == Place.Harbor)
            Sea(y - _h * 0.12f);
        else if (place != Place.SkyIsles)
            Hill(y - _h * 0.07f, _h * 0.06f, Tint(near).Mix(low, 0.28f));
        // Features has to run inside this scope to be veiled. Isles and volcano get a strength of
        // 0 and keep their full colours.
        using (ink.Veiled(low, place is Place.SkyIsles or Place.Volcano ? 0 : Haze))
            Features(y);
        // A band of mist over the feet of the features, before the ground is laid. It reaches a
        // tenth of the width beyond both sides so that its soft ends fall outside the picture.
        ink.Soft(Shapes.Box(-_w * 0.1f, y - _h * 0.03f, _w * 1.1f, y + _h * 0.04f), low.Clear(0.3f), _h * 0.03f);
        Ground(y, Tint(ground), Tint(near));
        // In an upright picture somebody stands in the middle, and there is no room beside them.
        if (_w > _h)
            Wayside(y);
        Front();
        Air();
    }

    /// <summary>Farmland and woods lie among hills, the sea before a low coast, and everything else before mountains.</summary>
    void Horizon(float y, SKColor far, SKColor low)
    {
        // Each pass lies lower, greener and less hazy than the last: the first at 0.27 of the
        // height above the ground line, the third at 0.15. Hill fills down past the bottom edge,
        // so running the loop backwards would bury the nearer rows.
        if (place is Place.Village or Place.Forest)
            for (var i = 0; i < 3; i++)
                Hill(y - _h * (0.27f - i * 0.06f), _h * 0.045f, far.Mix(Tint(Palette.Leaf), 0.16f + i * 0.16f).Mix(low, 0.45f - i * 0.14f));
        else if (place != Place.SkyIsles)
        {
            // The coast skips this high, pale range and keeps only the low one below, which for
            // other lands is drawn in front of it.
            if (place != Place.Harbor)
                Mountains(y - _h * 0.2f, _h * 0.26f, far.Mix(low, 0.4f), hasSnow: place is not Place.Desert and not Place.Volcano);
            Mountains(y - _h * 0.09f, _h * 0.17f, far, hasSnow: false);
        }
    }

    /// <summary>
    /// Interiors is asked first, and a room found there is painted without any sky. Otherwise the
    /// sky comes first and the structure is drawn over it, so each built place needs an entry in
    /// one of the two tables.
    /// </summary>
    void PaintBuilt()
    {
        if (Interiors.TryGetValue(place, out var room))
        {
            Room(room);
            return;
        }
        Sky();
        Structures[place](this);
    }

    /// <summary>
    /// Apply this once per colour: two passes at night would mix in about 0.82 of the blue instead
    /// of 0.58. Colours from SkyOf already belong to the hour and need no tint.
    /// </summary>
    SKColor Tint(SKColor color) => hour switch
    {
        Hour.Night => color.Mix(Palette.Hex(0x1D3E9A), 0.58f),
        Hour.Dusk => color.Mix(Palette.Hex(0xFFA765), 0.2f),
        Hour.Storm => color.Mix(Palette.Hex(0x5159B8), 0.34f),
        Hour.Dawn => color.Mix(Palette.Hex(0xFFD3B8), 0.16f),
        _ => color,
    };

    void Sky()
    {
        var (top, middle, low, sun) = SkyOf(hour);
        ink.Box(0, 0, _w, _h, 0, (top, middle, low));
        // Everything is lit from the left.
        var (x, y) = (_w * ink.Between(0.14f, 0.44f), _h * ink.Between(0.14f, 0.3f));
        if (hour == Hour.Night)
        {
            // The number of stars follows the width, 214 at 1920. They come before the moon so
            // that its glow and disc cover those behind it.
            for (var i = 0; i < _w / 9; i++)
                ink.Dot(ink.Between(0, _w), ink.Between(0, _h * 0.55f), ink.Between(0.5f, 1.8f) * _h / 640, Palette.White.Clear(ink.Between(0.3f, 0.95f)));
            ink.Glow(x, y, _h * 0.34f, sun.Clear(0.35f));
            ink.Dot(x, y, _h * 0.065f, sun);
            // Two darker spots on the moon. Their far edges lie about 0.04 of the height from its
            // centre, inside the radius of 0.065, so they need no clipping.
            ink.Dot(x + _h * 0.016f, y - _h * 0.012f, _h * 0.02f, Palette.Hex(0xDCD5C4).Clear(0.6f));
            ink.Dot(x - _h * 0.022f, y + _h * 0.02f, _h * 0.012f, Palette.Hex(0xDCD5C4).Clear(0.6f));
        }
        else
        {
            ink.Glow(x, y, _h * 0.62f, sun.Clear(0.8f));
            ink.Dot(x, y, _h * 0.05f, sun);
        }
        // The clouds come last because they may pass before the sun or moon.
        Weather(middle, low);
    }

    /// <summary>Each land has clouds of its own: heaps, flocks over the sea, and long veils where the air is dry or cold.</summary>
    void Weather(SKColor middle, SKColor low)
    {
        // Many keeps these counts in step with the shape of the picture: at 1080 by 1920 the
        // factor is about 0.39, so seven veils become three. In the flocks each row has its own
        // count, and that count must also divide the width to keep the spacing even. The middle
        // row is shifted by half a step, and higher rows have larger clouds, as if nearer.
        if (place is Place.Desert or Place.Ruins or Place.Snow)
            for (var i = Many(7); i > 0; i--)
                Veil(ink.Between(0, 1) * _w, _h * ink.Between(0.06f, 0.4f), _h * ink.Between(0.16f, 0.42f), low);
        else if (place is Place.Harbor or Place.Deck or Place.LampRoom or Place.Tower)
            for (var row = 0; row < 3; row++)
                for (var i = Many(8 - row); i > 0; i--)
                    Cloud(_w * (i - 0.5f * (row % 2) + ink.Between(-0.2f, 0.2f)) / Many(8 - row), _h * (0.36f - row * 0.12f + ink.Between(-0.02f, 0.02f)), _h * (0.018f + row * 0.011f), middle, low);
        else
        {
            var clouds = Many(place switch { Place.Forest => 3, Place.Volcano => 9, _ => 6 });
            for (var i = 0; i < clouds; i++)
            {
                // Runs from 0 for the first cloud to 1 for the last, which is highest and largest.
                // The lower bound of 1 prevents a division by zero when there is a single cloud,
                // and MathF.Max makes the division one of floats.
                var near = i / MathF.Max(clouds - 1, 1);
                Cloud(ink.Between(-0.05f, 1.05f) * _w, _h * (0.42f - near * 0.3f) + ink.Between(-0.03f, 0.03f) * _h, _h * (0.05f + near * 0.085f), middle, low);
            }
        }
    }

    void Veil(float x, float y, float half, SKColor light)
    {
        // Offsets and lengths are shares of half, the veil's half width. With half at 100, the
        // second strip is centred 30 to the left and 7 lower and reaches 60 to each side; a
        // positive up lowers a strip, since y grows downwards.
        foreach (var (side, up, share) in new[] { (0f, 0f, 1f), (-0.3f, 0.035f, 0.6f), (0.42f, -0.03f, 0.5f) })
        {
            var (middle, at, reach) = (x + side * half, y + up * half * 2, half * share);
            using var veil = Shapes.Curve(true, middle - reach, at, middle - reach * 0.3f, at - reach * 0.05f, middle + reach * 0.3f, at - reach * 0.07f, middle + reach, at - reach * 0.03f, middle + reach * 0.2f, at + reach * 0.04f);
            ink.Fill(veil, Bright(light).Clear(0.55f));
        }
    }

    /// <summary>How the sun's light looks on a cloud.</summary>
    SKColor Bright(SKColor light) => hour is Hour.Night ? SkyOf(hour).Middle.Lit(0.25f) : hour == Hour.Storm ? light.Mix(SkyOf(hour).Middle, 0.3f) : place == Place.Volcano ? Tint(Ash) : Palette.White;

    /// <summary>Heaped circles that dissolve towards their flat base.</summary>
    void Cloud(float x, float y, float size, SKColor shade, SKColor light)
    {
        // Winding merges the overlapping circles and the base into one body; with the even-odd
        // rule the overlaps would become holes.
        using var cloud = new SKPath { FillType = SKPathFillType.Winding };
        cloud.AddRoundRect(new SKRect(x - size * 1.9f, y - size * 0.3f, x + size * 1.9f, y + size * 0.28f), size * 0.28f, size * 0.28f);
        // The middle circle is the highest and largest. At i = 2 the height above y falls from
        // 0.42 to 0.16 of the size and the radius from 0.66 to 0.42, before the random stretch.
        for (var i = -2; i <= 2; i++)
            cloud.AddCircle(x + i * size * 0.62f + ink.Between(-0.1f, 0.1f) * size, y - size * (0.42f - Math.Abs(i) * 0.13f), size * (0.66f - Math.Abs(i) * 0.12f) * ink.Between(0.88f, 1.12f));
        var bright = Bright(light);
        // The last colour is almost clear, which is what dissolves the base into the sky.
        ink.Fill(cloud, (bright.Clear(0.95f), bright.Mix(light, 0.4f).Clear(0.9f), shade.Mix(light, 0.45f).Clear(0.06f)));
    }

    void Mountains(float baseline, float height, SKColor color, bool hasSnow)
    {
        // Four to six peaks in a wide picture, fewer in a narrow one.
        var count = Many(4 + ink.Chance.Next(3));
        for (var i = 0; i < count; i++)
        {
            // Each peak stays in its own equal slice of the width, but its foot spans 1.5 to 2.3
            // slices, so neighbours overlap into a range. With five peaks on 1000 pixels, a slice
            // is 200 and half a foot 150 to 230.
            var (x, top, half) = (_w * (i + ink.Between(0.15f, 0.85f)) / count, baseline - height * ink.Between(0.45f, 1), _w / count * ink.Between(0.75f, 1.15f));
            using var peak = Shapes.Polygon(x - half, baseline + _h * 0.12f, x - half * 0.46f, (baseline + top) / 2, x - half * 0.3f, (baseline + top) / 2 - height * 0.05f, x, top,
                x + half * 0.26f, (baseline + top) / 2 - height * 0.12f, x + half * 0.42f, (baseline + top) / 2 + height * 0.03f, x + half, baseline + _h * 0.12f);
            ink.Fill(peak, (color.Lit(0.14f), color, color.Mix(SkyOf(hour).Low, 0.6f)));
            // Shadow and snow are cut wider than the peak, and this clip trims them to its slopes.
            // The shadow falls to the right because the light comes from the left.
            using (ink.Inside(peak))
            {
                ink.Fill(Shapes.Polygon(x, top, x + half * 0.1f, top + height * 0.36f, x - half * 0.06f, baseline + height, x + half * 1.2f, baseline + height, x + half * 0.5f, top), color.Shaded(0.3f).Clear(0.38f));
                if (hasSnow)
                    ink.Fill(Shapes.Polygon(x - half * 0.4f, top - 5, x - half * 0.22f, top + height * 0.26f, x - half * 0.1f, top + height * 0.17f, x, top + height * 0.3f, x + half * 0.09f, top + height * 0.18f,
                        x + half * 0.2f, top + height * 0.27f, x + half * 0.4f, top - 5), Palette.White.Clear(0.85f));
            }
        }
    }

    void Hill(float y, float swing, SKColor color)
    {
        // Room for ten points: eight along the crest and two below the picture that close the
        // shape. The crest runs from just left of the picture to exactly its right edge. Size,
        // loop and the fixed indices after it must change together.
        Span<float> points = stackalloc float[20];
        for (var i = 0; i < 8; i++)
            (points[i * 2], points[i * 2 + 1]) = (_w * (i - 0.5f) / 6.5f, y + ink.Between(-1, 1) * swing);
        (points[16], points[17], points[18], points[19]) = (_w * 1.2f, _h * 1.2f, -_w * 0.2f, _h * 1.2f);
        using var hill = Shapes.Curve(true, points);
        ink.Fill(hill, (color.Lit(0.3f), color, color));
    }

    void Sea(float y)
    {
        var (top, middle, _, _) = SkyOf(hour);
        ink.Box(0, y, _w, _h, 0, (middle.Mix(Palette.Teal, 0.35f), top.Mix(Palette.Teal, 0.4f)));
        for (var i = Many(60); i > 0; i--)
        {
            // Squaring the depth crowds the glints towards the horizon: 0.5 lands about a quarter
            // of the way down, with a length of 0.035 of the width. Those further down are also
            // longer, thicker and brighter.
            var depth = ink.Between(0, 1);
            var (x, at, length) = (ink.Between(0, _w), y + 4 + depth * depth * (_h - y), _w * (0.01f + depth * 0.05f));
            ink.Box(x, at, x + length, at + 1 + depth * 2.5f, 2, Palette.White.Clear(0.2f + depth * 0.25f));
        }
    }

    void Features(float y)
    {
        // The same scale as in Wayside and Trees, 1.5 at a height of 640, so that things keep
        // their proportions in every picture size.
        var unit = _h / 640 * 1.5f;
        var front = y + _h * 0.035f;
        switch (place)
        {
            case Place.Village:
                _props.Windmill(_w * ink.Between(0.12f, 0.3f), y - 14 * unit, unit * 1.1f);
                _props.BellTower(_w * ink.Between(0.62f, 0.7f), y, unit * 1.25f);
                // The term i * 5 % 3 - 1 runs -1, 1, 0 and repeats, which staggers the houses over
                // three depths.
                for (var i = 0; i < 8; i++)
                    _props.House(_w * (0.05f + i * 0.13f) + ink.Between(-10, 10) * unit, front + (i * 5 % 3 - 1) * 14 * unit, unit * ink.Between(0.78f, 1.12f));
                break;
            case Place.Castle:
                _props.Castle(_w * ink.Between(0.4f, 0.62f), y - 2 * unit, unit * 1.3f);
                Trees(y, 12, 0.8f, isPine: false);
                break;
            case Place.Forest:
                // The smaller, higher row comes first so that the larger one stands before it.
                Trees(y - 20 * unit, 14, 1.1f, isPine: false);
                Trees(y, 11, 1.6f, isPine: false);
                break;
            case Place.Harbor:
                _props.Ship(_w * ink.Between(0.64f, 0.72f), y - 14 * unit, unit * 1.2f);
                _props.Ship(_w * 0.5f, y - 38 * unit, unit * 0.5f);
                _props.Pier(_w * 0.44f, y + 14 * unit, unit * 1.2f);
                _props.Pier(_w * 0.6f, y + 12 * unit, unit);
                _props.Lighthouse(_w * ink.Between(0.12f, 0.22f), y + 10 * unit, unit * 1.3f);
                for (var i = 0; i < 4; i++)
                    _props.House(_w * (0.26f + i * 0.08f), front + 8 * unit, unit * ink.Between(0.7f, 0.95f));
                break;
            case Place.Desert:
                foreach (var (x, size) in new[] { (0.24f, 1f), (0.66f, 1.5f), (0.82f, 0.8f) })
                    _props.Pyramid(_w * x, y + 6 * unit, unit * 84 * size);
                for (var i = 0; i < 5; i++)
                    _props.Palm(_w * ink.Between(0.04f, 0.96f), front + 12 * unit, unit * ink.Between(0.8f, 1.2f));
                break;
            case Place.Snow:
                _props.Castle(_w * 0.5f, y - 8 * unit, unit * 0.95f);
                Trees(y, 16, 1.1f, isPine: true);
                break;
            case Place.Volcano:
                _props.Volcano(_w * 0.5f, y + 20 * unit, unit * 200);
                break;
            case Place.Ruins:
                // Only columns 1, 4 and 7 are whole, and every other one stands 18 units lower.
                for (var i = 0; i < 8; i++)
                    _props.Column(_w * (0.07f + i * 0.125f), front + i % 2 * 18 * unit, unit * ink.Between(0.8f, 1.5f), isBroken: i % 3 != 1);
                Trees(y, 6, 0.9f, isPine: false);
                break;
            case Place.SkyIsles:
                // Size also decides what an isle carries: above 0.9 a castle, otherwise a tree.
                // Shrinking the middle isle below that would swap its castle for a tree.
                foreach (var (x, up, size) in new[] { (0.16f, 0.3f, 0.62f), (0.86f, 0.36f, 0.7f), (0.52f, 0.26f, 0.92f) })
                {
                    _props.Isle(_w * x, y - _h * up, unit * 125 * size);
                    if (size > 0.9f)
                        _props.Castle(_w * x, y - _h * up + 4 * unit, unit * 0.54f);
                    else
                        _props.Tree(_w * x, y - _h * up + 2 * unit, unit * 0.8f, isPine: false);
                }
                break;
            case Place.Tower:
                _props.GreatTower(_w * 0.5f, y + 8 * unit, unit * 0.84f);
                Trees(y, 10, 0.8f, isPine: true);
                break;
        }
    }

    void Trees(float y, int count, float size, bool isPine)
    {
        // The reduced count sets both the number of trees and the width of their slices, so a
        // shorter row still spans the whole picture. Twelve trees become five at 1080 by 1920.
        count = Many(count);
        for (var i = 0; i < count; i++)
            _props.Tree(_w * (i + ink.Between(0, 1)) / count, y + ink.Between(0, 0.05f) * _h, _h / 640 * 1.5f * size * ink.Between(0.75f, 1.25f), isPine);
    }
}

/// <summary>Stories name them by their numbers, so new ones stand at the end.</summary>
public enum Place
{
    /// <summary>
    /// Order matters to Paint as well as to stories: a place added at the end is treated as built,
    /// so an open landscape there would need Paint's test changed.
    /// </summary>
    Village, Castle, Forest, Harbor, Desert, Snow, Volcano, Ruins, SkyIsles, Tower, Cave, Hall,
    Tavern, Kitchen, Forge, Study, Guild, Shop, Belfry, LampRoom, Bridge, Deck, Station,
}

public enum Hour { Day, Dawn, Dusk, Night, Storm }
