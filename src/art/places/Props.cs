using SkiaSharp;

namespace Veylorn.Art;

/// <summary>What stands in a landscape, with its foot at the given point. At size 1 a house is 70 high.</summary>
sealed partial class Props(Ink ink, Hour hour)
{
    static readonly uint[] Roofs = [0xE0634F, 0x4E86D6, 0xE8A13C, 0x4FA58D, 0xA56BC2, 0xD9577F];

    /// <summary>How much shade lies over what is drawn.</summary>
    public float Shade { get; init; }

    SKColor Tint(SKColor color) => (hour switch
    {
        Hour.Night => color.Mix(Palette.Hex(0x2A3576), 0.5f),
        Hour.Dusk => color.Mix(Palette.Hex(0xF08A6A), 0.2f),
        Hour.Storm => color.Mix(Palette.Hex(0x5159B8), 0.28f),
        _ => color,
    }).Mix(Palette.Hex(0x2B1B48), Shade);

    SKColor Pane => hour is Hour.Night or Hour.Dusk or Hour.Storm ? Palette.Hex(0xFFE58A) : Palette.Hex(0x9FD4EE);

    void Solid(SKPath path, SKColor color, float line = 1.8f)
    {
        color = Tint(color);
        ink.Shape(path, (color.Lit(0.25f), color, color.Shaded(0.14f)), color.Shaded(0.55f), line);
    }

    void Solid(string path, SKColor color, float line = 1.8f) => Solid(Shapes.Svg(path), color, line);

    void Pane_(float x, float y, float width, float height) =>
        ink.Shape(Shapes.Box(x - width, y - height, x + width, y + height, width), Pane, Tint(Palette.Bark).Shaded(0.3f), 1.6f);

    public void House(float x, float y, float size)
    {
        var roof = Palette.Hex(ink.Chance.Pick(Roofs));
        using var _ = ink.At(x, y, size, 0, ink.Chance.Next(2) == 0 ? size : -size);
        ink.Soft(Shapes.Oval(4, 0, 44, 6), Palette.Night.Clear(0.3f), 4);
        Solid("M16,-62 L26,-62 L26,-40 L16,-40 Z", Palette.Hex(0xB98A72));
        Solid("M-32,0 L-32,-38 L32,-38 L32,0 Z", Palette.Hex(0xFFF3DA));
        ink.Line("M-32,-20 L32,-20 M-12,-38 L-12,0 M14,-38 L14,0", Tint(Palette.Hex(0xA8734A)), 2.6f);
        Solid("M-42,-34 L-22,-70 L22,-70 L42,-34 Q0,-40 -42,-34 Z", roof);
        ink.Line("M-34,-46 Q0,-52 34,-46 M-28,-57 Q0,-62 28,-57", Tint(roof).Shaded(0.35f).Clear(0.6f), 1.8f);
        Solid("M-6,0 L-6,-15 C-6,-23 7,-23 7,-15 L7,0 Z", Palette.Hex(0x8A5735));
        Pane_(-22, -29, 4.5f, 5.5f);
        Pane_(23, -29, 4.5f, 5.5f);
        Pane_(0, -52, 4.5f, 4.5f);
    }

    public void Windmill(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        Solid("M-22,0 L-14,-82 L14,-82 L22,0 Z", Palette.Hex(0xFFF0D6));
        Solid("M-20,-80 Q0,-118 20,-80 Z", Palette.Hex(0xDE6450));
        Pane_(0, -48, 5, 6);
        using (ink.At(0, -84, 1, 22))
            for (var i = 0; i < 4; i++)
                using (ink.At(0, 0, 1, i * 90))
                {
                    ink.Line("M0,0 L0,-56", Tint(Palette.Bark), 3);
                    Solid("M2,-14 L16,-14 L16,-56 L2,-56 Z", Palette.Hex(0xFDF8EC), 1.5f);
                }
    }

    /// <summary>It wakes the town: a clock below, and a bell in the open top.</summary>
    public void BellTower(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        var stone = Palette.Hex(0xF6EAD8);
        Solid("M-19,0 L-17,-96 L17,-96 L19,0 Z", stone);
        Solid(Shapes.Box(-22, -102, 22, -94, 2), Palette.Hex(0xC99A63));
        ink.Box(-15, -136, 15, -102, 0, Tint(Palette.Hex(0x5B4A72)));
        Solid("M-9,-108 C-6,-114 -6,-128 0,-129 C6,-128 6,-114 9,-108 Z", Palette.Gold, 1.4f);
        Solid("M-17,-102 L-17,-136 L-11,-136 L-11,-102 Z M11,-102 L11,-136 L17,-136 L17,-102 Z", stone);
        Solid("M-25,-134 L0,-176 L25,-134 Z", Palette.Hex(0x4E79CC));
        Solid(Shapes.Oval(0, -74, 11), Palette.Parchment);
        ink.Line("M0,-74 L0,-81 M0,-74 L5,-72", Tint(Palette.Bark), 2);
        Pane_(0, -40, 4.5f, 6);
        Solid("M-6,0 L-6,-14 C-6,-22 6,-22 6,-14 L6,0 Z", Palette.Hex(0x8A5735));
    }

    public void Castle(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        var (stone, roof) = (Palette.Hex(0xF3EAE2), Palette.Hex(ink.Chance.Pick(0x4E79CCu, 0xD25F5Fu, 0x8C63BEu)));
        void Turret(float at, float half, float height)
        {
            Solid(Shapes.Box(at - half, -height, at + half, 4), stone);
            Solid(Shapes.Polygon(at - half - 5, -height, at, -height - half * 3.1f, at + half + 5, -height), roof);
            ink.Line(Shapes.Polygon(at, -height - half * 3.1f, at, -height - half * 3.1f - 13), Tint(Palette.Bark), 1.6f);
            ink.Fill(Shapes.Polygon(at, -height - half * 3.1f - 13, at + 15, -height - half * 3.1f - 8.5f, at, -height - half * 3.1f - 4), Tint(Palette.Gold));
            Pane_(at, -height + half + 5, half * 0.28f, half * 0.46f);
        }
        Turret(-34, 11, 122);
        Turret(38, 12, 108);
        Turret(0, 17, 142);
        Solid("M-66,0 L-66,-52 L-58,-52 L-58,-60 L-46,-60 L-46,-52 L-34,-52 L-34,-60 L-22,-60 L-22,-52 L-10,-52 L-10,-60 L10,-60 L10,-52 L22,-52 L22,-60 L34,-60 L34,-52 L46,-52 L46,-60 L58,-60 L58,-52 L66,-52 L66,0 Z", stone);
        Turret(-68, 14, 74);
        Turret(68, 14, 82);
        Solid("M-13,0 L-13,-24 C-13,-40 13,-40 13,-24 L13,0 Z", Palette.Hex(0x8A5735));
        Pane_(-34, -32, 4, 7);
        Pane_(34, -32, 4, 7);
    }

    public void GreatTower(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Glow(0, -250, 120, Palette.Shine.Clear(0.8f));
        for (var i = 0; i < 6; i++)
        {
            var (half, top) = (50 - i * 6f, -i * 44f);
            Solid(Shapes.Polygon(-half, top, -half + 5, top - 46, half - 5, top - 46, half, top), Palette.Hex(0xEFE6F2));
            Solid(Shapes.Box(-half - 3, top - 48, half + 3, top - 40, 3), Palette.Hex(0x7D6BC4));
            for (var j = -1; j <= 1; j++)
                Pane_(j * half * 0.5f, top - 20, 4, 7);
        }
        Solid("M-22,-268 L0,-330 L22,-268 Z", Palette.Hex(0x7D6BC4));
        ink.Glow(0, -332, 34, Palette.Shine);
        ink.Fill(Shapes.Star(0, -334, 14, 5, 4), Palette.White);
    }

    public void Tree(float x, float y, float size, bool isPine)
    {
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Oval(3, 0, 24, 5), Palette.Night.Clear(0.25f), 4);
        if (isPine)
        {
            var pine = Palette.Hex(0x3F8F78).Turned(ink.Between(-12, 12));
            Solid("M-4,0 L-4,-16 L4,-16 L4,0 Z", Palette.Bark);
            Solid("M-27,-10 C-14,-22 -8,-34 -6,-40 L6,-40 C8,-34 14,-22 27,-10 Q0,-2 -27,-10 Z", pine);
            Solid("M-21,-32 C-12,-42 -6,-52 -4,-58 L4,-58 C6,-52 12,-42 21,-32 Q0,-25 -21,-32 Z", pine.Lit(0.1f));
            Solid("M-15,-52 C-8,-62 -3,-72 0,-84 C3,-72 8,-62 15,-52 Q0,-46 -15,-52 Z", pine.Lit(0.2f));
            return;
        }
        var green = Palette.Hex(0x5DB257).Turned(ink.Between(-26, 18));
        var leaf = Tint(green);
        Solid("M-8,1 C-4,-8 -5,-20 -14,-34 L-8,-36 L-1,-26 L4,-38 L10,-36 C4,-22 5,-8 11,1 Z", Palette.Hex(0x93633F));
        const string Crown = "M-34,-34 C-46,-40 -42,-58 -30,-58 C-32,-74 -12,-82 -4,-74 C4,-90 28,-84 26,-68 C42,-68 46,-48 35,-42 C38,-28 20,-22 11,-29 C2,-20 -14,-21 -18,-29 C-24,-24 -34,-26 -34,-34 Z";
        ink.Shape(Crown, (leaf.Lit(0.16f), leaf, leaf.Shaded(0.2f)), leaf.Shaded(0.5f), 1.3f);
        // The sun stands to the left: three heaps of leaves catch it, and the lower right lies in the shade.
        ink.Fill("M29,-66 C42,-64 43,-48 34,-42 C37,-29 20,-23 11,-30 C2,-21 -13,-22 -18,-29 C-8,-25 2,-28 6,-35 C16,-32 22,-38 19,-45 C30,-46 32,-56 29,-66 Z", leaf.Shaded(0.4f).Clear(0.5f));
        ink.Fill("M-34,-44 C-38,-54 -30,-58 -24,-54 C-20,-60 -12,-56 -12,-50 C-18,-52 -20,-48 -22,-44 C-26,-48 -31,-48 -34,-44 Z M-24,-64 C-22,-74 -10,-76 -6,-70 C-2,-74 6,-72 6,-66 C-2,-68 -4,-62 -8,-60 C-12,-66 -18,-66 -24,-64 Z M4,-74 C8,-82 18,-80 21,-73 C15,-76 10,-72 9,-68 C8,-72 6,-74 4,-74 Z", Tint(green.Lit(0.55f)).Clear(0.7f));
    }

    public void Palm(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Line("M0,0 Q4,-30 12,-56", Tint(Palette.Hex(0x7E5330)), 8);
        ink.Line("M0,0 Q4,-30 12,-56", Tint(Palette.Hex(0xB98250)), 5);
        foreach (var turn in new[] { -100f, -55f, -10f, 40f, 85f })
            using (ink.At(12, -57, 1, turn))
                Solid("M0,0 C-10,-14 -8,-34 8,-42 C8,-28 8,-12 0,0 Z", Palette.Hex(0x4FA862), 1.4f);
    }

    public void Ship(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Line("M-6,-20 L-6,-112 M36,-20 L36,-86", Tint(Palette.Bark), 4);
        Solid("M-4,-108 C26,-96 28,-66 -4,-44 C6,-66 6,-88 -4,-108 Z M-8,-104 C-40,-92 -42,-60 -10,-44 C-20,-64 -20,-86 -8,-104 Z", Palette.Hex(0xFFF8E8));
        Solid("M38,-82 C58,-72 58,-52 38,-40 C44,-54 44,-70 38,-82 Z", Palette.Hex(0xF6D9D2));
        Solid("M-64,-30 C-40,-22 30,-22 66,-36 C60,-6 44,6 24,6 L-34,6 C-50,4 -60,-10 -64,-30 Z", Palette.Hex(0xA66A3F));
        ink.Line("M-60,-20 C-36,-12 30,-12 61,-24", Tint(Palette.Gold), 3.5f);
        ink.Fill("M-6,-112 L14,-106 L-6,-100 Z", Tint(Palette.Red));
    }

    public void Lighthouse(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        Solid("M-60,10 C-50,-16 -24,-22 0,-20 C26,-22 50,-12 62,10 Z", Palette.Hex(0x8E9AAE));
        Solid("M-17,-14 L-11,-112 L11,-112 L17,-14 Z", Palette.Hex(0xFFF9EC));
        using (ink.Inside("M-17,-14 L-11,-112 L11,-112 L17,-14 Z"))
            foreach (var at in new[] { -44f, -84f })
                ink.Box(-20, at - 10, 20, at + 8, 0, Tint(Palette.Red));
        Solid("M-15,-112 L15,-112 L15,-118 L-15,-118 Z", Palette.Hex(0x56647F));
        Solid("M-9,-118 L-9,-134 L9,-134 L9,-118 Z", Palette.Hex(0xFFE07A));
        Solid("M-14,-133 L0,-152 L14,-133 Z", Palette.Hex(0xC94C4C));
        ink.Glow(0, -126, 46, Palette.Shine.Clear(0.9f));
    }

    public void Pyramid(float x, float y, float size)
    {
        var stone = Tint(Palette.Hex(0xE7B870));
        ink.Fill(Shapes.Polygon(x - size, y, x, y - size * 1.05f, x + size, y), (stone.Lit(0.3f), stone));
        ink.Fill(Shapes.Polygon(x, y - size * 1.05f, x + size, y, x + size * 0.24f, y), stone.Shaded(0.28f).Clear(0.75f));
    }

    public void Peak(float x, float y, float size, SKColor stone, bool hasSnow)
    {
        using var _ = ink.At(x, y, size);
        stone = Tint(stone);
        ink.Shape("M-40,2 L-20,-34 L-12,-30 L0,-62 L12,-36 L18,-40 L40,2 Q0,8 -40,2 Z", (stone.Lit(0.3f), stone), stone.Shaded(0.5f), 1.8f);
        ink.Fill("M0,-62 L12,-36 L18,-40 L40,2 Q20,6 10,5 L14,-18 L4,-30 Z", stone.Shaded(0.25f).Clear(0.6f));
        if (hasSnow)
            ink.Fill("M0,-62 L12,-36 L7,-40 L3,-34 L-2,-41 L-8,-38 Z", Palette.White);
    }

    public void Column(float x, float y, float size, bool isBroken)
    {
        using var _ = ink.At(x, y, size);
        var stone = Palette.Hex(0xEFE7DA);
        ink.Soft(Shapes.Oval(4, 0, 22, 5), Palette.Night.Clear(0.3f), 4);
        Solid(isBroken ? "M-10,-4 L-10,-56 L-3,-50 L2,-62 L10,-54 L10,-4 Z" : "M-10,-4 L-9,-92 L9,-92 L10,-4 Z", stone);
        ink.Line("M-3,-8 L-3,-48 M4,-8 L4,-48", Tint(stone).Shaded(0.3f).Clear(0.6f), 2);
        Solid(Shapes.Box(-15, -7, 15, 2, 2), stone);
        if (!isBroken)
            Solid(Shapes.Box(-16, -100, 16, -90, 3), stone);
        var ivy = Tint(Palette.Leaf);
        ink.Line("M-12,-3 C-16,-14 -6,-20 -9,-30 C-11,-38 -5,-42 -6,-48", ivy.Shaded(0.5f), 1.2f);
        foreach (var (at, up, leaf) in new[] { (-15f, 5f, 4.2f), (-7f, 8f, 4.6f), (-13f, 15f, 4.2f), (-5f, 20f, 3.8f), (-11f, 26f, 3.8f), (-6f, 32f, 3.3f), (-10f, 38f, 2.8f), (-5f, 45f, 2.4f) })
            ink.Shape(Shapes.Oval(at, -up, leaf, leaf * 0.8f), (ivy.Lit(0.35f), ivy), ivy.Shaded(0.45f), 0.9f);
    }

    public void Volcano(float x, float y, float size)
    {
        var rock = Tint(Palette.Hex(0x6F4658));
        ink.Glow(x, y - size, size * 0.8f, Palette.Hex(0xFFA04D).Clear(0.8f));
        using var _ = ink.At(x, y, size / 100);
        ink.Fill("M-125,0 C-84,-26 -54,-64 -32,-97 L-22,-91 L-13,-95 L0,-90 L11,-94 L20,-91 L29,-99 C50,-66 84,-26 130,0 Z", (rock.Lit(0.2f), rock.Shaded(0.1f)));
        ink.Fill("M11,-94 L20,-91 L29,-99 C50,-66 84,-26 130,0 L34,0 C52,-30 22,-58 11,-94 Z", rock.Shaded(0.3f).Clear(0.5f));
        // Each stream finds its own way down, and not all of them reach the foot.
        foreach (var stream in new[]
        {
            "M-23,-91 C-25,-77 -40,-72 -38,-57 C-37,-48 -50,-43 -48,-32 C-47,-25 -55,-25 -55,-33 C-56,-45 -46,-50 -47,-59 C-48,-71 -33,-79 -31,-96 Z",
            "M-4,-91 C-2,-76 8,-72 4,-56 C0,-42 15,-36 11,-17 C10,-8 0,-8 1,-17 C4,-33 -9,-40 -6,-56 C-3,-70 -13,-77 -13,-95 Z",
            "M17,-92 C18,-81 31,-77 31,-63 C31,-53 44,-49 44,-38 C44,-31 36,-31 36,-38 C35,-46 23,-50 23,-61 C23,-71 9,-80 8,-93 Z",
        })
        {
            ink.Line(stream, Palette.Hex(0xFF7A3D).Clear(0.35f), 5);
            ink.Fill(stream, (Palette.Hex(0xFFE08A), Palette.Hex(0xF7803F)));
        }
    }

    public void Isle(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size / 100);
        Solid("M-100,0 C-84,30 -60,44 -44,74 C-34,60 -20,92 -6,116 C8,92 18,74 34,84 C44,50 84,36 100,0 Z", Palette.Hex(0xB08A78));
        Solid("M-104,0 C-90,-14 -40,-16 0,-14 C40,-16 90,-14 104,0 C92,14 72,8 60,18 C44,8 30,22 12,12 C-6,24 -22,10 -40,18 C-60,8 -90,14 -104,0 Z", Palette.Hex(0x83CB6B));
    }

    public void Crystal(float x, float y, float size, SKColor color)
    {
        ink.Glow(x, y - size * 0.5f, size, color.Lit(0.4f).Clear(0.5f));
        foreach (var (dx, scale, turn) in new[] { (-0.3f, 0.66f, -22f), (0.32f, 0.58f, 24f), (0f, 1f, 2f) })
            using (ink.At(x + dx * size, y, size / 100 * scale, turn))
            {
                ink.Shape("M-20,0 L-24,-70 L0,-104 L24,-70 L20,0 Z", (Palette.White, color.Lit(0.4f), color), color.Shaded(0.45f), 3);
                ink.Fill("M0,-104 L24,-70 L20,0 L4,0 Z", color.Shaded(0.2f).Clear(0.55f));
            }
    }

    public void Window(float x, float y, float size, Tone sky, SKColor hill)
    {
        using var _ = ink.At(x, y, size);
        Solid("M-62,90 L-62,-30 C-62,-100 62,-100 62,-30 L62,90 Z", Palette.Hex(0x7B4B33), 3);
        using (ink.Inside("M-52,82 L-52,-28 C-52,-86 52,-86 52,-28 L52,82 Z"))
        {
            ink.Box(-60, -90, 60, 90, 0, sky);
            ink.Fill("M-60,90 L-60,44 Q-20,16 10,40 Q40,30 60,50 L60,90 Z", hill);
        }
        ink.Line("M0,-74 L0,84 M-52,6 L52,6", Palette.Hex(0x7B4B33), 6);
        Solid("M-74,88 L74,88 L74,102 L-74,102 Z", Palette.Hex(0x9C6542), 3);
    }

    public void Lantern(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Glow(0, 10, 120, Palette.Hex(0xFFD98A).Clear(0.7f));
        ink.Line("M0,-200 L0,-18", Palette.Ink, 4);
        ink.Shape("M-18,-14 L18,-14 L22,30 L-22,30 Z", (Palette.White, Palette.Hex(0xFFD25E)), Palette.Ink, 4);
        ink.Shape("M-24,-14 L0,-32 L24,-14 Z M-24,30 L24,30 L16,40 L-16,40 Z", Palette.Hex(0x8A5B35), Palette.Ink, 3.4f);
    }
}
