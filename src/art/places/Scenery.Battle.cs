using SkiaSharp;

namespace Veylorn.Art;

// A field of battle, seen steeply from above. The grid lies on the quiet middle; whatever stands up keeps to the rims.
sealed partial class Scenery
{
    /// <summary>Shares of the height between which the floor lies: under even the large field's grid, and under the party that lines up before it after a victory.</summary>
    const float BackRim = 0.2f, FrontRim = 0.88f;
    /// <summary>How large things at the floor's back are, beside those in front.</summary>
    const float FarSize = 0.7f;
    /// <summary>How much the camera's angle shortens what lies flat.</summary>
    const float Slant = 0.767f;

    bool IsPaved => place is Place.Castle or Place.Ruins or Place.Tower or Place.Harbor or Place.Hall or Place.Bridge;
    /// <summary>Behind a parapet it goes down.</summary>
    bool IsHigh => place is Place.Bridge or Place.Tower;
    bool IsGreen => place is Place.Village or Place.Forest or Place.Castle or Place.Ruins or Place.SkyIsles;

    public void PaintField()
    {
        var (far, near, ground) = LandOf(place == Place.Hall ? Place.Cave : place);
        if (IsHigh)
            near = ground = Palette.Hex(place == Place.Bridge ? 0xB5AC9Eu : 0x8C8FB2u);
        (far, near, ground) = (Tint(far), Tint(near), Tint(ground));
        ink.Box(0, 0, _w, _h, 0, (near, ground, near));
        for (var i = 0; i < 60; i++)
            Blot(ink.Between(0, _w), ink.Between(0.1f, 1) * _h, ink.Between(50, 150), (i % 2 == 0 ? near.Shaded(0.12f) : ground.Lit(0.3f)).Clear(0.22f));
        ink.Bent(Receding, Floor);
        Litter(near);
        Beyond(far, near);
        RimRow(BackRim - 0.075f, 15, 0.8f, near);
        RimRow(BackRim - 0.012f, 9, 1, near);
        if (IsHigh)
            Parapet(FrontRim + 0.012f, 1);
        else
            FrontRow(near);
        Air();
        // The corners lie under the controls, which read better on something dark.
        ink.Box(0, _h * 0.8f, _w, _h, 0, (Palette.Night.Clear(0), Palette.Night.Clear(0.4f)));
        ink.Box(0, 0, _w, _h * 0.12f, 0, (Palette.Night.Clear(0.3f), Palette.Night.Clear(0)));
    }

    void Blot(float x, float y, float radius, SKColor color)
    {
        Span<float> points = stackalloc float[14];
        for (var i = 0; i < 7; i++)
        {
            var ((sin, cos), reach) = (MathF.SinCos(i * MathF.Tau / 7), radius * ink.Between(0.7f, 1.1f));
            (points[i * 2], points[i * 2 + 1]) = (x + cos * reach * 1.3f, y + sin * reach * Slant * 0.7f);
        }
        using var blot = Shapes.Curve(true, points);
        ink.Fill(blot, color);
    }

    /// <summary>Where a place of the floor's plan is seen: all that leads away draws together and grows shorter, or the floor would look like a wall.</summary>
    SKPoint Receding(SKPoint plan)
    {
        var (top, bottom) = (_h * BackRim, _h * FrontRim);
        var size = 1 / float.Lerp(1 / FarSize, 1, (plan.Y - top) / (bottom - top));
        return new(_w / 2 + (plan.X - _w / 2) * size, float.Lerp(top, bottom, (size - FarSize) / (1 - FarSize)));
    }

    /// <summary>The trodden or paved band along which the two sides meet.</summary>
    void Floor()
    {
        var color = Tint(Palette.Hex(place switch
        {
            Place.Snow => 0xCBDCF0, Place.Volcano => 0x73505A, Place.Desert => 0xE3B97A, Place.Cave => 0x8486BE, Place.Harbor => 0xC79A66,
            Place.Castle or Place.Ruins or Place.Bridge => 0xC4BDAE, Place.Tower or Place.Hall => 0x9C9FBF, _ => 0xD2B884,
        }));
        var (top, bottom) = (_h * (BackRim + 0.015f), _h * (FrontRim - 0.005f));
        // At its back the picture shows more of the plan.
        var (left, right) = (-_w * 0.25f, _w * 1.25f);
        if (IsPaved)
        {
            Pave(left, top, right, bottom, color);
            return;
        }
        for (var pass = 0; pass < 2; pass++)
            for (var x = left; x < right; x += 56)
                foreach (var y in (float[])[top + 66, bottom - 66])
                    Blot(x, y + ink.Between(-12, 12) + (y < _h / 2 ? 16 : -16) * pass, 112, pass == 0 ? color.Shaded(0.14f).Clear(0.4f) : color);
        ink.Box(left, top + 70, right, bottom - 70, 0, color);
        for (var i = 0; i < 64; i++)
            Blot(ink.Between(left, right), ink.Between(top + 80, bottom - 80), ink.Between(30, 100), (i % 2 == 0 ? color.Shaded(0.14f) : color.Lit(0.4f)).Clear(0.25f));
        for (var x = left + ink.Between(0, 300); x < right; x += ink.Between(360, 560))
            Tracks(x, top + 24, bottom - 44, color);
    }

    /// <summary>Where a cart or a sledge has crossed the floor, away from the eye.</summary>
    void Tracks(float x, float top, float bottom, SKColor color)
    {
        var (sway, lean, third) = (ink.Between(-30, 30), ink.Between(-60, 60), (bottom - top) / 3);
        foreach (var (side, width, tone) in new[] { (0f, 20f, color.Shaded(0.2f)), (14, 7, color.Lit(0.4f)), (92, 20, color.Shaded(0.2f)), (106, 7, color.Lit(0.4f)) })
        {
            var at = x + side;
            using var rut = Shapes.Curve(true, at + lean, top, at + sway, top + third, at - sway, bottom - third, at, bottom,
                at + width, bottom, at - sway + width, bottom - third, at + sway + width, top + third, at + lean + width, top);
            ink.Fill(rut, tone.Clear(0.4f));
        }
    }

    /// <summary>Stones lie in rows from side to side, a pier's planks lead away from the eye.</summary>
    void Pave(float left, float top, float right, float bottom, SKColor color)
    {
        ink.Box(left, top - 3, right, bottom + 12, 0, color.Shaded(0.2f));
        if (place == Place.Harbor)
            for (var x = left; x < right; x += 56)
                for (var y = top - ink.Between(0, 330); y < bottom;)
                    Slab(x, y, x + 56, y += 330 * ink.Between(0.75f, 1.25f), 2);
        else
            for (var (y, depth) = (top, (bottom - top) / 11); y < bottom - 1; y += depth)
                for (var x = left - ink.Between(0, 104); x < right;)
                    Slab(x, y, x += 104 * ink.Between(0.75f, 1.25f), y + depth, 9);
        if (place == Place.Ruins)
            for (var i = 0; i < 44; i++)
                Blot(ink.Between(left, right), i % 2 == 0 ? top + ink.Between(-10, 24) : bottom + ink.Between(-20, 14), ink.Between(24, 70), Tint(LandOf(place).Ground).Clear(0.85f));

        void Slab(float x, float y, float endX, float endY, float radius)
        {
            var stone = color.Lit(ink.Between(0, 0.16f)).Shaded(ink.Between(0, 0.07f));
            ink.Box(x + 1.5f, MathF.Max(y, top) + 1.5f, endX - 1.5f, MathF.Min(endY, bottom) - 1.5f, radius, (stone.Lit(0.12f), stone, stone));
        }
    }

    void Litter(SKColor near)
    {
        for (var i = 0; i < 260; i++)
        {
            var (x, y, size) = (ink.Between(0, _w), ink.Between(0.12f, 1) * _h, ink.Between(4, 9));
            var isOnFloor = y > _h * (BackRim + 0.02f) && y < _h * FrontRim;
            if (isOnFloor && (IsPaved || i % 3 > 0))
                continue;
            if (place == Place.Volcano && i % 4 == 0)
            {
                ink.Glow(x, y, size * 7, Palette.Coral.Clear(0.35f), 0.5f);
                using var crack = Shapes.Curve(false, x - size * 5, y, x - size * 2, y - size, x + size, y + size * 0.6f, x + size * 5, y - size * 0.5f);
                ink.Line(crack, Palette.Gold.Mix(Palette.Coral, 0.5f), 2.5f);
            }
            else if (isOnFloor || !IsGreen)
            {
                ink.Oval(x + 1, y + 2, size, size * 0.6f, Palette.Night.Clear(0.14f));
                ink.Oval(x, y, size, size * 0.6f, Palette.White.Clear(0.22f));
            }
            else if (i % 3 == 0)
                ink.Dot(x, y, size * 0.55f, Tint(ink.Chance.Pick(Palette.White, Palette.Rose.Lit(0.3f), Palette.Gold)));
            else
                ink.Fill(Shapes.Polygon(x - size, y, x - size * 0.7f, y - size * 1.9f, x, y - 2, x + size * 0.4f, y - size * 2.3f, x + size, y), near.Shaded(0.16f));
        }
    }

    /// <summary>What the ground ends in: water, clouds, a wall or the shade of a thicket.</summary>
    void Beyond(SKColor far, SKColor near)
    {
        var (edge, sky) = (_h * (BackRim - 0.05f), SkyOf(hour));
        if (place == Place.Bridge)
            Parapet(BackRim - 0.055f, 0);
        else if (place is Place.Harbor or Place.SkyIsles)
        {
            ink.Box(0, 0, _w, edge, 0, place == Place.Harbor ? (Tint(Palette.Blue), Tint(Palette.Teal.Lit(0.3f))) : (sky.Middle, sky.Low));
            for (var i = 0; i < 40; i++)
                if (place == Place.Harbor)
                    ink.Oval(ink.Between(0, _w), ink.Between(0, edge), ink.Between(14, 44), 2.5f, Palette.White.Clear(0.45f));
                else if (i < 9)
                    Cloud(_w * i / 8, edge * ink.Between(0.5f, 0.9f), ink.Between(44, 70), sky.Middle, sky.Low);
            ink.Box(0, edge - 4, _w, edge + 12, 0, (near.Lit(0.4f), near));
        }
        else if (place is Place.Castle or Place.Tower or Place.Hall)
        {
            var wall = Tint(Palette.Hex(0xA9A6B8));
            ink.Box(0, 0, _w, edge, 0, wall.Shaded(0.3f));
            for (var row = 0; row < 4; row++)
                for (var x = row % 2 * -44f; x < _w; x += 88)
                    ink.Box(x + 2, edge * row / 4 + 2, x + 86, edge * (row + 1) / 4 - 2, 4, wall.Lit(ink.Between(0, 0.25f)));
            ink.Box(0, edge, _w, edge + 36, 0, (Palette.Night.Clear(0.35f), Palette.Night.Clear(0)));
        }
        else
            ink.Box(0, 0, _w, edge + 40, 0, (far.Mix(near, 0.5f).Shaded(0.45f), near.Shaded(0.25f), near.Clear(0)));
    }

    /// <summary>A low wall along the field's rim, and mist over the depth beyond it, up to that end of the picture.</summary>
    void Parapet(float share, float end)
    {
        var (y, low, stone, deep) = (_h * share, SkyOf(hour).Low, Tint(Palette.Hex(0xC4BDAE)), Tint(Palette.Teal));
        ink.Box(0, Math.Min(y, _h * end), _w, Math.Max(y, _h * end), 0, end > share ? (deep.Mix(low, 0.3f), deep.Shaded(0.35f)) : (low.Mix(deep, 0.25f), deep.Mix(low, 0.3f)));
        for (var i = 0; i < 16; i++)
            ink.Soft(Shapes.Oval(ink.Between(0, _w), y + (_h * end - y) * ink.Between(0.1f, 0.8f), ink.Between(120, 260), ink.Between(8, 22)), low.Clear(0.32f), 14);
        ink.Box(0, y + 30, _w, y + 52, 0, (Palette.Night.Clear(0.35f), Palette.Night.Clear(0)));
        for (var x = -40f; x < _w; x += 96)
            ink.Shape(Shapes.Box(x, y, x + 94, y + 34, 5), (stone.Lit(ink.Between(0.1f, 0.3f)), stone.Shaded(0.18f)), stone.Shaded(0.5f), 2);
        ink.Shape(Shapes.Box(-10, y - 10, _w + 10, y + 5, 5), (stone.Lit(0.6f), stone.Lit(0.2f)), stone.Shaded(0.5f), 2);
    }

    void RimRow(float share, int count, float size, SKColor near)
    {
        var isBehind = size < 1;
        if (isBehind && place is Place.Bridge or Place.Harbor or Place.SkyIsles or Place.Castle or Place.Tower or Place.Hall)
            return;
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (_w * (i + (IsPaved ? 0.5f : ink.Between(0.2f, 0.8f))) / count, _h * share - (IsPaved ? 0 : ink.Between(0, 18)));
            var (thing, scale) = RimThing(i, isBehind, near);
            ink.Glow(x, y, 70 * size, Palette.Night.Clear(0.35f), 0.3f);
            thing(_props, x, y, size * scale * ink.Between(0.92f, 1.08f));
        }
    }

    (Prop Thing, float Size) RimThing(int index, bool isBehind, SKColor near) => (place, isBehind, index % 3) switch
    {
        (Place.Village, false, 1) => (House, 1.9f),
        (Place.Village, false, 2) => (index % 2 == 0 ? Barrels : Lamp, 1.2f),
        (Place.Castle, _, 1) or (Place.Harbor, _, 1) or (Place.Hall, _, 1) or (Place.Bridge, _, _) => (Lamp, 1.4f),
        (Place.Harbor, _, 0) => (Barrels, 1.5f),
        (Place.Harbor, _, _) => (Stall(index % 2 == 0 ? Palette.Blue : Palette.Coral), 1.4f),
        (Place.Castle or Place.Tower or Place.Hall, _, _) or (Place.Ruins or Place.SkyIsles, false, 0) => (Column, 1.6f),
        (Place.Ruins or Place.SkyIsles, false, 1) => (Stump, 1.6f),
        (Place.Snow, _, _) => (Pine, 2),
        (Place.Desert, _, not 1) => (Palm, 1.8f),
        (Place.Cave, false, not 1) => ((p, x, y, size) => p.Crystal(x, y, size * 70, index % 2 == 0 ? Palette.Sky : Palette.Rose), 1.5f),
        (Place.Desert or Place.Volcano or Place.Cave, _, _) => ((p, x, y, size) => p.Rock(x, y, size, near.Shaded(0.1f)), 1.5f),
        _ => (Oak, 2),
    };

    void FrontRow(SKColor near)
    {
        for (var i = 0; i < 12; i++)
        {
            var (x, y) = (_w * (i + ink.Between(0.1f, 0.9f)) / 12, _h * ink.Between(FrontRim + 0.07f, 1.03f));
            if (IsGreen && i % 4 > 0)
                _props.Bush(x, y, ink.Between(0.9f, 1.5f), near, Palette.White);
            else
                _props.Rock(x, y, ink.Between(0.5f, 1), IsGreen ? Palette.Hex(0xB5B8AE) : near);
        }
    }
}
