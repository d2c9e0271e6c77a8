/*
 * Draws what stands along roads and shores, from bushes and a lamp to a cabin, a pier and a train.
 * The methods don't call each other; each opens a scope with ink.At and paints from back to front
 * around a local origin, mostly at ground level. Bush, Rock and Branch tint the given colour once
 * and derive their shades from that, while Solid receives colours untinted. Only Lamp looks at the
 * hour, a state of the class, to choose what it paints.
 */
using SkiaSharp;

namespace Veylorn.Art;

// Small things by the way. They stand close to the eye, where a landscape would else be empty.
sealed partial class Props
{
    public void Bush(float x, float y, float size, SKColor color, SKColor flowers)
    {
        using var _ = ink.At(x, y, size);
        // Replaces the parameter, so the shades below come from the tinted colour. Tinting one of
        // them again would apply the hour twice.
        color = Tint(color);
        const string Leaves = "M-58,10 C-74,-14 -54,-40 -34,-36 C-28,-60 6,-66 18,-46 C40,-56 62,-38 56,-18 C72,-8 66,12 54,14 Z";
        ink.Shape(Leaves, (color.Lit(0.3f), color, color.Shaded(0.3f)), color.Shaded(0.5f), 2.4f);
        ink.Fill("M-40,-24 C-36,-38 -24,-38 -18,-30 C-12,-50 8,-52 14,-38 C-2,-40 -10,-30 -14,-20 C-24,-28 -34,-24 -40,-24 Z", color.Lit(0.55f).Clear(0.5f));
        // Flowers are given by place and size; petals and centre both scale with half, so one
        // number resizes a flower.
        foreach (var (dx, dy, half) in new[] { (-38f, -10f, 6f), (-10f, -26f, 7f), (20f, -16f, 6f), (40f, -24f, 5f), (4f, -4f, 5f) })
        {
            ink.Fill(Shapes.Star(dx, dy, half * 1.3f, half * 0.75f, 5, dx), Tint(flowers));
            ink.Dot(dx, dy, half * 0.35f, Tint(Palette.Shine));
        }
    }

    public void Rock(float x, float y, float size, SKColor color)
    {
        using var _ = ink.At(x, y, size);
        color = Tint(color);
        ink.Soft(Shapes.Oval(4, 2, 54, 8), Palette.Night.Clear(0.28f), 4);
        ink.Shape("M-48,6 L-52,-14 L-30,-42 L4,-50 L34,-34 L50,-8 L46,6 Z", (color.Lit(0.25f), color), color.Shaded(0.5f), 2.4f);
        // This lit face and the dark one after it reuse corners of the outline and share the edge
        // from (34, -34) to (10, -28). Move a corner in all the paths that have it, or gaps
        // appear.
        ink.Fill("M-30,-42 L4,-50 L34,-34 L10,-28 L-14,-24 Z", color.Lit(0.55f).Clear(0.75f));
        ink.Fill("M10,-28 L34,-34 L50,-8 L46,6 L16,6 Z", color.Shaded(0.3f).Clear(0.6f));
    }

    /// <summary>A hunter's: of logs, with antlers over the door and wood for the winter. Stones lead from it to the road on its left.</summary>
    public void Cabin(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        SKColor log = Palette.Hex(0xC58A58), stone = Palette.Hex(0xC9BEC2);
        ink.Soft(Shapes.Oval(8, 0, 64, 7), Palette.Night.Clear(0.3f), 4);
        // Each puff is higher, larger and fainter: radii 5, 7.5 and 10 at opacities 0.6, 0.45 and
        // 0.3. A fifth would come to zero.
        for (var puff = 0; puff < 3; puff++)
            ink.Dot(25 + puff * 6, -90 - puff * 13, 5 + puff * 2.5f, Palette.White.Clear(0.6f - puff * 0.15f));
        // Comes before wall and roof, which hide its foot.
        Solid("M18,-82 L31,-82 L31,-44 L18,-44 Z", stone);
        Solid("M-36,0 L-36,-36 L0,-70 L36,-36 L36,0 Z", log);
        ink.Line("M-36,-9 L36,-9 M-36,-18 L36,-18 M-36,-27 L36,-27 M-36,-36 L36,-36 M-27,-45 L27,-45 M-17,-54 L17,-54", Tint(log).Shaded(0.4f).Clear(0.6f), 1.6f);
        // The round ends of the logs lie midway between the seams, at 4.5, 13.5, 22.5 and 31.5,
        // since the seams are 9 apart. A new row height must change both.
        for (var row = 0; row < 4; row++)
            foreach (var side in (int[])[-37, 37])
                Solid(Shapes.Oval(side, -4.5f - row * 9, 4.4f), log.Lit(0.4f), 1.4f);
        Solid("M-51,-29 L0,-80 L51,-29 L44,-22 L0,-66 L-44,-22 Z", Palette.Hex(0x4F9A7C));
        Solid("M-9,0 L-9,-19 C-9,-28 9,-28 9,-19 L9,0 Z", Palette.Hex(0x7A4A2E));
        ink.Dot(5.5f, -11, 1.4f, Tint(Palette.Gold));
        Pane_(-22, -18, 5.5f, 6);
        Pane_(22, -18, 5.5f, 6);
        ink.Line("M0,-36 Q-9,-38 -10,-48 M-6,-40 L-4,-47 M0,-36 Q9,-38 10,-48 M6,-40 L4,-47", Tint(Palette.Parchment), 2.4f);
        // A pile of three, two and one. Each layer shifts by half a log and rises by 7.6, less
        // than the 9 between neighbours, so the logs settle into the gaps.
        foreach (var (at, height) in new[] { (50, 0), (59, 0), (68, 0), (54.5f, 1), (63.5f, 1), (59, 2) })
            Solid(Shapes.Oval(at, -4 - height * 7.6f, 4.6f), log.Lit(0.45f), 1.4f);
        // Here the second number counts downward, toward the viewer. Stones are flattened to 0.3
        // of their width, as they lie on the ground.
        foreach (var (at, down, wide) in new[] { (0, 3, 12f), (-9, 11, 9), (-23, 18, 10), (-40, 23, 9) })
            Solid(Shapes.Oval(at, down, wide, wide * 0.3f), stone, 1.2f);
    }

    public void Lamp(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Oval(2, 0, 16, 4), Palette.Night.Clear(0.3f), 3);
        Solid("M-3,0 L-2.4,-92 L2.4,-92 L3,0 Z M-9,2 L-6,-8 L6,-8 L9,2 Z", Palette.Hex(0x4A5780));
        // The glow appears only in these three hours, and goes under the lantern. The glass itself
        // keeps its bright colours untinted at any hour, while its frame is tinted.
        if (hour is Hour.Night or Hour.Dusk or Hour.Storm)
            ink.Glow(0, -104, 64, Palette.Hex(0xFFD98A).Clear(0.8f));
        ink.Shape("M-8,-92 L8,-92 L11,-114 L-11,-114 Z", (Palette.White, Palette.Hex(0xFFDF80)), Tint(Palette.Hex(0x35406B)), 2);
        Solid("M-14,-113 L0,-126 L14,-113 Z", Palette.Hex(0x4A5780));
    }

    /// <summary>A market stall under a striped awning.</summary>
    public void Stall(float x, float y, float size, SKColor cloth)
    {
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Oval(2, 2, 52, 6), Palette.Night.Clear(0.3f), 4);
        Solid("M-40,0 L-40,-66 L-35,-66 L-35,0 Z M35,0 L35,-66 L40,-66 L40,0 Z", Palette.Hex(0x9A6B45));
        Solid("M-44,0 L-44,-26 L44,-26 L44,0 Z", Palette.Hex(0xC79262));
        // Painted after the counter, so the fruit lies in front of its upper edge at -26.
        foreach (var (dx, color) in new[] { (-30f, Palette.Red), (-16f, Palette.Gold), (-2f, Palette.Leaf), (12f, Palette.Coral), (27f, Palette.Rose) })
            ink.Shape(Shapes.Oval(dx, -30, 8), (Tint(color).Lit(0.4f), Tint(color)), Tint(color).Shaded(0.5f), 1.6f);
        // Six strips of 16.8 reach from -42 to 58.8, within the roof's edge from -46 to 63. The
        // step and the width in the path must be equal, or the strips gape or overlap. The roof
        // comes last and covers their upper ends.
        for (var i = 0; i < 6; i++)
            using (ink.At(-42 + i * 16.8f, 0))
                Solid("M0,-82 L16.8,-82 L16.8,-62 C16.8,-52 0,-52 0,-62 Z", i % 2 == 0 ? cloth : Palette.Parchment, 1.5f);
        Solid("M-46,-80 L-36,-94 L53,-94 L63,-80 Z", cloth.Shaded(0.1f));
    }

    public void Fountain(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        // Water is tinted here because it goes straight to ink; stone stays plain for Solid and is
        // tinted only where it serves as an outline.
        var (stone, water) = (Palette.Hex(0xEFE6DC), Tint(Palette.Hex(0x7CCBEF)));
        ink.Soft(Shapes.Oval(3, 4, 76, 11), Palette.Night.Clear(0.3f), 5);
        Solid("M-70,-22 C-70,10 70,10 70,-22 Z", stone);
        ink.Shape(Shapes.Oval(0, -22, 70, 13), (water.Shaded(0.1f), water.Lit(0.4f)), Tint(stone).Shaded(0.45f), 2.4f);
        // Follows the lower water, so the column rises out of it. The falling streams come next,
        // and then the upper bowl, which hides where the inner two begin.
        Solid("M-7,-18 L-5,-62 L5,-62 L7,-18 Z", stone);
        ink.Line("M-26,-64 C-40,-58 -42,-40 -44,-24 M26,-64 C40,-58 42,-40 44,-24 M-12,-66 C-20,-52 -20,-36 -20,-20 M12,-66 C20,-52 20,-36 20,-20", water.Lit(0.75f).Clear(0.85f), 4);
        Solid("M-30,-72 C-26,-56 26,-56 30,-72 Z", stone);
        ink.Shape(Shapes.Oval(0, -72, 30, 6), water.Lit(0.3f), Tint(stone).Shaded(0.45f), 2);
        ink.Line("M0,-74 C-2,-92 -10,-94 -16,-80 M0,-74 C2,-92 10,-94 16,-80 M0,-74 L0,-96", water.Lit(0.8f).Clear(0.9f), 3.4f);
    }

    public void Barrels(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        ink.Soft(Shapes.Oval(4, 1, 40, 6), Palette.Night.Clear(0.3f), 4);
        Solid("M6,0 L6,-32 L42,-32 L42,0 Z", Palette.Hex(0xC08A58));
        ink.Line("M8,-30 L40,-2 M40,-30 L8,-2", Tint(Palette.Hex(0x8A5A38)), 3);
        // The sides bulge to about -36 and 0, and the hoops below end there. Change the curve and
        // the hoops together.
        Solid("M-32,0 C-38,-14 -38,-28 -32,-42 L-4,-42 C2,-28 2,-14 -4,0 Z", Palette.Hex(0xA86E42));
        ink.Line("M-36,-12 L0,-12 M-36,-30 L0,-30", Tint(Palette.Hex(0x5B6480)), 3.4f);
    }

    /// <summary>Planks on posts that lead out over the water, to the upper right.</summary>
    public void Pier(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        // Posts run from the far end to the near one and are painted before the deck, which hides
        // their tops. Only some 4 to 5 of each shows below the planks, a little more the nearer it
        // is.
        foreach (var (at, up, height) in new[] { (88f, 33f, 12f), (66f, 24f, 15f), (40f, 13f, 19f) })
            Solid(Shapes.Box(at - 2.4f, -up - 6, at + 2.4f, -up + height, 2), Timber.Shaded(0.2f), 1.4f);
        Solid("M-24,6 L30,6 L112,-38 L86,-38 Z", Palette.Hex(0xC59463));
        // The seams draw closer with distance, with steps of 8, 7, 7 and 6, to match a deck that
        // narrows from 54 to 26.
        ink.Line("M-4,-2 L42,-2 M16,-10 L57,-10 M34,-17 L71,-17 M50,-24 L84,-24 M66,-30 L96,-30", Tint(Timber).Clear(0.8f), 1.8f);
    }

    /// <summary>An engine that looks to the right, and two carriages.</summary>
    public void Train(float x, float y, float size)
    {
        using var _ = ink.At(x, y, size);
        // Carriages are 140 apart and their roofs 140 wide, so the roofs meet at -180 while the
        // bodies leave a gap of 12.
        foreach (var (at, color) in new[] { (-250f, Palette.Teal), (-110f, Palette.Red) })
        {
            Solid(Shapes.Box(at - 64, -78, at + 64, -12, 7), color, 2);
            Solid(Shapes.Box(at - 70, -88, at + 70, -76, 5), Palette.Parchment, 2);
            for (var i = -2; i <= 2; i++)
                ink.Shape(Shapes.Box(at + i * 23 - 8, -66, at + i * 23 + 8, -42, 4), Pane, Tint(color).Shaded(0.55f), 1.6f);
        }
        Solid(Shapes.Box(-34, -92, 24, -14, 5), Palette.Deep, 2);
        Solid(Shapes.Box(-40, -100, 30, -90, 5), Palette.Gold, 2);
        ink.Shape(Shapes.Box(-22, -80, 12, -50, 4), Pane, Tint(Palette.Night), 1.6f);
        Solid("M24,-14 L24,-64 L118,-64 C132,-58 132,-20 118,-14 Z", Palette.Blue, 2);
        ink.Line("M48,-62 L48,-16 M78,-62 L78,-16 M108,-62 L108,-16", Tint(Palette.Gold), 4);
        Solid("M86,-64 L82,-100 L78,-110 L114,-110 L110,-100 L106,-64 Z", Palette.Deep, 2);
        Solid("M120,-14 L152,4 L108,4 Z", Palette.Red, 2);
        // Smoke trails to the left, against the way the engine looks, and each cloud is larger and
        // thinner than the last.
        for (var i = 0; i < 4; i++)
            ink.Soft(Shapes.Oval(90 - i * 34, -128 - i * 15, 17 + i * 8), Palette.White.Clear(0.85f - i * 0.14f), 4);
        // The wheels come last, over the bodies. A centre at 4 - radius puts the lowest point of
        // small and large wheels alike at 4, on one rail. Carriage wheels sit 44 to either side of
        // a carriage's middle, so they must move with it.
        foreach (var (at, radius) in new[] { (-294f, 12f), (-206f, 12f), (-154f, 12f), (-66f, 12f), (-16f, 17f), (26f, 17f), (68f, 17f), (106f, 12f) })
        {
            Solid(Shapes.Oval(at, -radius + 4, radius), Palette.Steel, 2);
            ink.Dot(at, -radius + 4, radius * 0.35f, Tint(Palette.Gold));
        }
    }

    /// <summary>A branch that reaches in from the upper left.</summary>
    public void Branch(float x, float y, float size, SKColor color)
    {
        using var _ = ink.At(x, y, size);
        color = Tint(color).Shaded(0.12f);
        ink.Line("M-20,20 C60,40 120,36 190,70", Tint(Palette.Bark).Shaded(0.3f), 12);
        // Clumps of leaves hide most of the wood painted before them. The path is about 50 from
        // middle to edge, so half / 50 scales it to the size wanted: 62 gives 1.24, and 22 at the
        // tip gives 0.44.
        foreach (var (dx, dy, half) in new[] { (0f, 4f, 62f), (64f, 22f, 52f), (116f, 34f, 44f), (166f, 60f, 34f), (30f, 62f, 40f), (204f, 78f, 22f) })
            using (ink.At(dx, dy, half / 50))
            {
                ink.Fill("M-50,0 C-56,-30 -30,-50 -8,-44 C10,-58 44,-46 46,-20 C62,-6 54,24 34,28 C20,46 -8,44 -18,32 C-38,36 -56,22 -50,0 Z", (color.Lit(0.22f), color.Shaded(0.2f)));
                ink.Fill("M-38,-8 C-38,-28 -20,-36 -6,-32 C6,-40 28,-34 32,-18 C14,-26 0,-20 -6,-10 C-18,-18 -30,-12 -38,-8 Z", color.Lit(0.5f).Clear(0.5f));
            }
    }
}
