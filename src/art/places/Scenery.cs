using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Landscapes in layers from the sky to the leaves in front; what is far takes on the sky's colour.</summary>
sealed class Scenery(Ink ink, Place place, Hour hour)
{
    readonly float _w = ink.Width, _h = ink.Height;
    readonly Props _props = new(ink, hour);

    static (SKColor Top, SKColor Middle, SKColor Low, SKColor Sun) SkyOf(Hour hour) => hour switch
    {
        Hour.Dawn => (Palette.Hex(0x6F8FE0), Palette.Hex(0xF6B7C6), Palette.Hex(0xFFE7BD), Palette.Hex(0xFFF2CF)),
        Hour.Dusk => (Palette.Hex(0x4B4A9E), Palette.Hex(0xE9788A), Palette.Hex(0xFFC98A), Palette.Hex(0xFFE3A6)),
        Hour.Night => (Palette.Hex(0x131B48), Palette.Hex(0x2F3F8C), Palette.Hex(0x6D6FBE), Palette.Hex(0xF6F3DA)),
        Hour.Storm => (Palette.Hex(0x35305E), Palette.Hex(0x7A5C93), Palette.Hex(0xD59AA6), Palette.Hex(0xFFD7C8)),
        _ => (Palette.Hex(0x3F8FE6), Palette.Hex(0x8CCBF7), Palette.Hex(0xE3F5F3), Palette.Hex(0xFFFCE6)),
    };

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
        if (place == Place.Hall)
        {
            Hall();
            return;
        }
        Sky();
        if (place == Place.Cave)
        {
            Cave(horizon);
            return;
        }
        var (far, near, ground) = LandOf(place);
        var low = SkyOf(hour).Low;
        var y = _h * horizon;
        far = Tint(far).Mix(low, 0.35f);
        if (place != Place.SkyIsles)
        {
            Mountains(y - _h * 0.2f, _h * 0.26f, far.Mix(low, 0.4f), hasSnow: place is not Place.Desert and not Place.Volcano);
            Mountains(y - _h * 0.09f, _h * 0.17f, far, hasSnow: false);
        }
        if (place == Place.Harbor)
            Sea(y - _h * 0.05f);
        else
            Hill(y - _h * 0.07f, _h * 0.06f, Tint(near).Mix(low, 0.28f));
        Features(y);
        Ground(y, Tint(ground), Tint(near));
        Front(Tint(near));
        Air(y);
    }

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
        var (x, y) = (_w * ink.Between(0.18f, 0.82f), _h * ink.Between(0.14f, 0.3f));
        if (hour == Hour.Night)
        {
            for (var i = 0; i < _w / 9; i++)
                ink.Dot(ink.Between(0, _w), ink.Between(0, _h * 0.55f), ink.Between(0.5f, 1.8f) * _h / 640, Palette.White.Clear(ink.Between(0.3f, 0.95f)));
            ink.Glow(x, y, _h * 0.34f, sun.Clear(0.35f));
            ink.Dot(x, y, _h * 0.065f, sun);
            ink.Dot(x + _h * 0.016f, y - _h * 0.012f, _h * 0.02f, Palette.Hex(0xDCD5C4).Clear(0.6f));
            ink.Dot(x - _h * 0.022f, y + _h * 0.02f, _h * 0.012f, Palette.Hex(0xDCD5C4).Clear(0.6f));
        }
        else
        {
            ink.Glow(x, y, _h * 0.62f, sun.Clear(0.8f));
            ink.Dot(x, y, _h * 0.05f, sun);
        }
        for (var i = 0; i < 6; i++)
        {
            var near = i / 5f;
            Cloud(ink.Between(-0.05f, 1.05f) * _w, _h * (0.42f - near * 0.3f) + ink.Between(-0.03f, 0.03f) * _h, _h * (0.05f + near * 0.085f), middle, low);
        }
    }

    /// <summary>Heaped circles on a flat base.</summary>
    void Cloud(float x, float y, float size, SKColor shade, SKColor light)
    {
        using var cloud = new SKPath { FillType = SKPathFillType.Winding };
        cloud.AddRoundRect(new SKRect(x - size * 1.9f, y - size * 0.3f, x + size * 1.9f, y + size * 0.28f), size * 0.28f, size * 0.28f);
        for (var i = -2; i <= 2; i++)
            cloud.AddCircle(x + i * size * 0.62f + ink.Between(-0.1f, 0.1f) * size, y - size * (0.42f - Math.Abs(i) * 0.13f), size * (0.66f - Math.Abs(i) * 0.12f) * ink.Between(0.88f, 1.12f));
        var bright = hour is Hour.Night ? shade.Lit(0.25f) : hour == Hour.Storm ? light.Mix(shade, 0.3f) : Palette.White;
        ink.Fill(cloud, (bright.Clear(0.95f), bright.Mix(light, 0.4f).Clear(0.9f), shade.Mix(light, 0.45f).Clear(0.75f)));
    }

    void Mountains(float baseline, float height, SKColor color, bool hasSnow)
    {
        var count = 4 + ink.Chance.Next(3);
        for (var i = 0; i < count; i++)
        {
            var (x, top, half) = (_w * (i + ink.Between(0.15f, 0.85f)) / count, baseline - height * ink.Between(0.45f, 1), _w / count * ink.Between(0.75f, 1.15f));
            using var peak = Shapes.Polygon(x - half, baseline + _h * 0.12f, x - half * 0.46f, (baseline + top) / 2, x - half * 0.3f, (baseline + top) / 2 - height * 0.05f, x, top,
                x + half * 0.26f, (baseline + top) / 2 - height * 0.12f, x + half * 0.42f, (baseline + top) / 2 + height * 0.03f, x + half, baseline + _h * 0.12f);
            ink.Fill(peak, (color.Lit(0.14f), color, color.Mix(SkyOf(hour).Low, 0.6f)));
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
        Span<float> points = stackalloc float[20];
        for (var i = 0; i < 8; i++)
            (points[i * 2], points[i * 2 + 1]) = (_w * (i - 0.5f) / 6.5f, y + ink.Between(-1, 1) * swing);
        (points[16], points[17], points[18], points[19]) = (_w * 1.2f, _h * 1.2f, -_w * 0.2f, _h * 1.2f);
        using var hill = Shapes.Curve(true, points);
        ink.Fill(hill, (color.Lit(0.3f), color, color));
    }

    void Sea(float y)
    {
        var (top, middle, low, _) = SkyOf(hour);
        ink.Box(0, y, _w, _h, 0, (middle.Mix(Palette.Teal, 0.35f), top.Mix(Palette.Teal, 0.4f)));
        for (var i = 0; i < 60; i++)
        {
            var depth = ink.Between(0, 1);
            var (x, at, length) = (ink.Between(0, _w), y + 4 + depth * depth * (_h - y), _w * (0.01f + depth * 0.05f));
            ink.Box(x, at, x + length, at + 1 + depth * 2.5f, 2, Palette.White.Clear(0.2f + depth * 0.25f));
        }
    }

    void Features(float y)
    {
        var unit = _h / 640 * 1.5f;
        var base2 = y + _h * 0.035f;
        switch (place)
        {
            case Place.Village:
                _props.Windmill(_w * ink.Between(0.12f, 0.3f), y - 14 * unit, unit * 1.1f);
                for (var i = 0; i < 8; i++)
                    _props.House(_w * (0.05f + i * 0.13f) + ink.Between(-10, 10) * unit, base2 + (i * 5 % 3 - 1) * 14 * unit, unit * ink.Between(0.78f, 1.12f));
                break;
            case Place.Castle:
                _props.Castle(_w * ink.Between(0.4f, 0.62f), y - 2 * unit, unit * 1.3f);
                Trees(y, 12, 0.8f, isPine: false);
                break;
            case Place.Forest:
                Trees(y - 20 * unit, 14, 1.1f, isPine: false);
                Trees(y, 11, 1.6f, isPine: false);
                break;
            case Place.Harbor:
                _props.Ship(_w * ink.Between(0.55f, 0.8f), y + 6 * unit, unit * 1.25f);
                _props.Lighthouse(_w * ink.Between(0.12f, 0.22f), y + 10 * unit, unit * 1.3f);
                for (var i = 0; i < 4; i++)
                    _props.House(_w * (0.26f + i * 0.08f), base2 + 8 * unit, unit * ink.Between(0.7f, 0.95f));
                break;
            case Place.Desert:
                foreach (var (x, size) in new[] { (0.24f, 1f), (0.66f, 1.5f), (0.82f, 0.8f) })
                    _props.Pyramid(_w * x, y + 6 * unit, unit * 84 * size);
                for (var i = 0; i < 5; i++)
                    _props.Palm(_w * ink.Between(0.04f, 0.96f), base2 + 12 * unit, unit * ink.Between(0.8f, 1.2f));
                break;
            case Place.Snow:
                _props.Castle(_w * 0.5f, y - 8 * unit, unit * 0.95f);
                Trees(y, 16, 1.1f, isPine: true);
                break;
            case Place.Volcano:
                _props.Volcano(_w * 0.5f, y + 20 * unit, unit * 200);
                break;
            case Place.Ruins:
                for (var i = 0; i < 8; i++)
                    _props.Column(_w * (0.07f + i * 0.125f), base2 + i % 2 * 18 * unit, unit * ink.Between(0.8f, 1.5f), isBroken: i % 3 != 1);
                Trees(y, 6, 0.9f, isPine: false);
                break;
            case Place.SkyIsles:
                foreach (var (x, up, size) in new[] { (0.16f, 0.3f, 0.62f), (0.86f, 0.36f, 0.7f), (0.52f, 0.2f, 1.05f) })
                {
                    _props.Isle(_w * x, y - _h * up, unit * 125 * size);
                    if (size > 1)
                        _props.Castle(_w * x, y - _h * up + 4 * unit, unit * 0.66f);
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
        for (var i = 0; i < count; i++)
            _props.Tree(_w * (i + ink.Between(0, 1)) / count, y + ink.Between(0, 0.05f) * _h, _h / 640 * 1.5f * size * ink.Between(0.75f, 1.25f), isPine);
    }

    void Ground(float y, SKColor ground, SKColor near)
    {
        if (place == Place.SkyIsles)
        {
            for (var i = 0; i < 9; i++)
                Cloud(_w * (i + 0.5f) / 9, y + _h * ink.Between(0.12f, 0.3f), _h * ink.Between(0.12f, 0.2f), SkyOf(hour).Middle, SkyOf(hour).Low);
            return;
        }
        Hill(y + _h * 0.05f, _h * 0.014f, ground);
        // A path that leads into the picture.
        var path = place switch { Place.Snow => Palette.Hex(0xD5E3F4), Place.Volcano => Palette.Hex(0xF09A55), Place.Desert => Palette.Hex(0xFBE3B0), _ => Palette.Hex(0xF2DCA8) };
        using (var way = new SKPath())
        {
            way.MoveTo(_w * 0.47f, y + _h * 0.06f);
            way.CubicTo(_w * 0.6f, y + _h * 0.12f, _w * 0.3f, y + _h * 0.2f, _w * 0.24f, _h * 1.02f);
            way.LineTo(_w * 0.72f, _h * 1.02f);
            way.CubicTo(_w * 0.62f, y + _h * 0.2f, _w * 0.66f, y + _h * 0.12f, _w * 0.5f, y + _h * 0.06f);
            ink.Fill(way, (Tint(path).Mix(ground, 0.4f), Tint(path)));
        }
        for (var i = 0; i < 90; i++)
        {
            var depth = MathF.Sqrt(ink.Between(0.02f, 1));
            var (x, at, size) = (ink.Between(0, _w), y + _h * 0.07f + depth * (_h * 0.95f - y), _h / 640 * (1.5f + depth * 5));
            if (place is Place.Desert or Place.Snow or Place.Volcano)
                ink.Oval(x, at, size * 2.2f, size * 0.5f, near.Shaded(0.12f).Clear(0.35f));
            else if (i % 3 == 0)
                ink.Dot(x, at, size * 0.62f, Tint(ink.Chance.Pick(Palette.White, Palette.Rose.Lit(0.3f), Palette.Gold, Palette.Sky.Lit(0.4f))));
            else
                ink.Fill(Shapes.Polygon(x - size, at, x - size * 0.7f, at - size * 1.9f, x - size * 0.1f, at, x + size * 0.4f, at - size * 2.3f, x + size * 0.8f, at), near.Clear(0.75f));
        }
    }

    /// <summary>Bushes in the lower corners hold the picture together.</summary>
    void Front(SKColor color)
    {
        if (place is Place.SkyIsles)
            return;
        var unit = _h / 640;
        foreach (var side in new[] { -1f, 1f })
            using (ink.At(side < 0 ? 0 : _w, _h, unit, 0, side * -unit))
            {
                var leaf = place is Place.Desert or Place.Volcano ? color.Shaded(0.3f) : color.Shaded(0.2f);
                for (var i = 0; i < 9; i++)
                    using (ink.At(i * 21 - 10, 14, 1, -34 + i * 12))
                        ink.Fill("M0,0 C-22,-34 -20,-84 0,-116 C20,-84 22,-34 0,0 Z", (leaf.Lit(0.3f - i % 3 * 0.1f), leaf.Shaded(0.25f)));
                for (var i = 0; i < 4; i++)
                    ink.Fill(Shapes.Star(16 + i * 42, -34 - i * 31 % 40, 11, 6, 5, i), Tint(i % 2 == 0 ? Palette.White : Palette.Rose.Lit(0.4f)));
            }
    }

    void Air(float y)
    {
        if (hour is Hour.Day or Hour.Dawn)
            for (var i = 0; i < 14; i++)
                ink.Glow(ink.Between(0, _w), ink.Between(0.3f, 1) * _h, ink.Between(6, 26) * _h / 640, Palette.Shine.Clear(0.35f));
        if (hour is Hour.Night or Hour.Dusk)
            for (var i = 0; i < 26; i++)
                ink.Glow(ink.Between(0, _w), ink.Between(0.45f, 1) * _h, ink.Between(3, 9) * _h / 640, Palette.Hex(0xFFE98F).Clear(0.8f));
        ink.Soft(Shapes.Box(-_w * 0.1f, y - _h * 0.03f, _w * 1.1f, y + _h * 0.04f), SkyOf(hour).Low.Clear(0.3f), _h * 0.03f);
    }

    void Cave(float horizon)
    {
        ink.Box(0, 0, _w, _h, 0, (Palette.Hex(0x1C1C4A), Palette.Hex(0x4B4FA0), Palette.Hex(0x87A6DA)));
        ink.Glow(_w / 2, _h * 0.45f, _h * 0.6f, Palette.Hex(0x9FE8F2).Clear(0.7f));
        for (var layer = 0; layer < 3; layer++)
        {
            var rock = Palette.Hex(0x6165B4).Shaded(0.2f + layer * 0.22f);
            for (var i = 0; i < 12; i++)
            {
                var (x, half, length) = (_w * (i + ink.Between(0, 1)) / 12, _w * 0.055f, _h * ink.Between(0.1f, 0.3f) * (1 + Math.Abs(i - 5.5f) / 5) * (0.6f + layer * 0.25f));
                ink.Fill(Shapes.Curve(true, x - half, -20, x - half * 0.3f, length * 0.6f, x, length, x + half * 0.3f, length * 0.6f, x + half, -20), (rock.Shaded(0.3f), rock));
            }
        }
        Hill(_h * horizon, _h * 0.03f, Palette.Hex(0x54579F));
        for (var i = 0; i < 16; i++)
            _props.Crystal(ink.Between(0, _w), _h * (horizon + ink.Between(0.02f, 0.3f)), _h / 640 * ink.Between(24, 70), ink.Chance.Pick(Palette.Sky, Palette.Violet, Palette.Teal, Palette.Rose));
    }

    /// <summary>A room for guests: boards, a carpet, windows and lanterns.</summary>
    void Hall()
    {
        var wall = ink.Chance.Pick(Palette.Hex(0xC98F5C), Palette.Hex(0x9C6A8C), Palette.Hex(0x6C86B8), Palette.Hex(0xB85F5A));
        ink.Box(0, 0, _w, _h, 0, (wall.Shaded(0.35f), wall, wall.Lit(0.15f)));
        for (var i = 0; i <= 12; i++)
            ink.Line(Shapes.Polygon(_w * i / 12f, 0, _w * i / 12f, _h * 0.7f), wall.Shaded(0.5f).Clear(0.35f), 3);
        foreach (var x in new[] { 0.2f, 0.5f, 0.8f })
            _props.Window(_w * x, _h * 0.34f, _h / 640);
        ink.Box(0, _h * 0.68f, _w, _h * 0.72f, 0, Palette.Hex(0x6B4030));
        ink.Box(0, _h * 0.72f, _w, _h, 0, (Palette.Hex(0x9A6440), Palette.Hex(0xC98C58)));
        for (var i = -6; i <= 18; i++)
            ink.Line(Shapes.Polygon(_w * (0.25f + i / 24f), _h * 0.72f, _w * (i / 12f), _h), Palette.Hex(0x6B4030).Clear(0.5f), 2.5f);
        ink.Fill(Shapes.Polygon(_w * 0.38f, _h * 0.74f, _w * 0.62f, _h * 0.74f, _w * 0.78f, _h, _w * 0.22f, _h), (Palette.Red.Shaded(0.2f), Palette.Red));
        ink.Line(Shapes.Polygon(_w * 0.4f, _h * 0.74f, _w * 0.6f, _h * 0.74f, _w * 0.745f, _h * 1.02f, _w * 0.255f, _h * 1.02f), Palette.Gold, 5);
        foreach (var x in new[] { 0.06f, 0.35f, 0.65f, 0.94f })
            _props.Lantern(_w * x, _h * 0.2f, _h / 640);
    }
}

public enum Place { Village, Castle, Forest, Harbor, Desert, Snow, Volcano, Ruins, SkyIsles, Tower, Cave, Hall }
public enum Hour { Day, Dawn, Dusk, Night, Storm }
