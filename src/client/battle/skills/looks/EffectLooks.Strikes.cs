/*
 * Paints the strikes that fall on a target, burst around it or are breathed across the field. A
 * method adds strokes to the brush it is given, with delays counted from the effect's start, and
 * keeps no state. Omen is the long warning that opens both Meteor and Storm, which then end in
 * Blast and Lightning; those two take their landing time as an argument and so also serve alone.
 * What has to arrive on time is delayed by the landing moment less its own flight.
 */
using static Veylorn.EffectStrokes;

namespace Veylorn;

// What falls, bursts and breathes. Each one lands in the moment in which its skill deals the damage.
public static partial class EffectLooks
{
    /// <summary>
    /// Seconds from the effect's start to the blow; delays and lives below are reckoned back from
    /// them. With RainLands under 0.35, the first ring of Lightning would get a negative delay.
    /// </summary>
    const float RainLands = 0.4f, FallLands = 1.8f, BreathStrikes = 0.5f;

    static void Rain(EffectBrush b, string shape, float size, int count, float aspect = 1)
    {
        const float Flight = 0.22f, Shower = 0.24f;
        // The count is spread over the shower: 7 pieces make about 29 a second for 0.24 s. They
        // start at 0.1 s, so the first lands at 0.32 and the last near 0.56. At must stand before
        // Arriving, which adds its way to the offset that At sets.
        b.Stream(shape, b.Main, size, Flight, count / Shower, Shower).After(RainLands - Flight - Shower / 3)
            .At(0, 0.3f).Within(0.6f, 0.3f).Arriving(1.4f, 4.5f).Long(aspect).Or(b.Core);
        b.Stream("burst", b.Deep, 0.55f, 0.18f, count / Shower, Shower).After(RainLands - Shower / 3).At(0, -0.1f).Within(0.6f, 0.25f).Grow(1.6f).Or(b.Main);
        b.Pop("ring", b.Main, 0.8f, 0.35f).After(RainLands).Lying().Grow(2.2f);
        b.Motes(0.34f, 5, 0).After(RainLands).Within(0.5f, 0.1f).Fly(Up, 60, 5, drag: 4);
    }

    static void Slashes(EffectBrush b)
    {
        // Three cuts of two strokes, a broad deep one and a thin core. The integer division i / 2
        // gives both the same start and angle: 0.24, 0.32 and 0.4 s, at -130, -68 and -6 degrees.
        for (var i = 0; i < 6; i++)
            b.Pop("streak", i % 2 == 0 ? b.Deep : b.Core, i % 2 == 0 ? 0.3f : 0.15f, 0.28f).After(RainLands - 0.16f + i / 2 * 0.08f)
                .At(0, Chest).Wide(i % 2 == 0 ? 6 : 10).Turned(-130 + i / 2 * 62).Grow(1.5f);
        b.Motes(0.36f, 7, 6).After(RainLands).At(0, Chest);
    }

    static void Drop(EffectBrush b, string shape)
    {
        // All three strokes live just as long as RainLands, so they end together on the blow
        // without any delay.
        b.Pop("ring", b.Deep, 1.8f, RainLands).Lying().Grow(0.4f).Soft();
        b.Pop("streak", b.Main.WithAlpha(0.7f), 0.6f, RainLands).At(0.15f, 0.9f).Arriving(1, 5).Long(4);
        b.Pop(shape, b.Core, 0.8f, RainLands).At(0, 0.1f).Arriving(1, 5).Long();
    }

    static void Omen(EffectBrush b)
    {
        // At 0.8 of a life of 2.2 s the rune holds until 1.76 s, just short of the strike.
        b.Pop("rune", b.Deep, 2.2f, FallLands + 0.4f).Lying().Grow(1.6f).Whirl(50).Soft(0.1f).Hold = 0.8f;
        b.Shed(0.35f, 14, FallLands).Within(1.3f, 0.8f).Fly(Up, 0, 1.5f).Soft();
    }

    static void Meteor(EffectBrush b)
    {
        const float Flight = 0.55f;
        Omen(b);
        // Tails and chunk share one flight, from 1.25 to 1.8 s, and one way in, so they keep their
        // distances; the tails end higher and further back, and so trail the chunk.
        b.Pop("streak", b.Deep, 1.9f, Flight).After(FallLands - Flight).At(0.65f, 1.6f).Arriving(3, 6).Long(2.4f);
        b.Pop("streak", b.Main, 1.4f, Flight).After(FallLands - Flight).At(0.45f, 1.2f).Arriving(3, 6).Long(2.3f);
        b.Pop("chunk", b.Core, 1.1f, Flight).After(FallLands - Flight).At(0, 0.3f).Arriving(3, 6).Whirl(300);
        Blast(b, 1.7f, FallLands);
    }

    static void Storm(EffectBrush b)
    {
        Omen(b);
        b.Stream("smoke", EffectElement.Dark.Main, 1.6f, 0.9f, 14, FallLands - 0.3f).After(0.3f).At(0, 3.6f).Within(1.3f, 0.25f).Grow(1.3f).Soft();
        Lightning(b, FallLands, 1.6f);
    }

    static void Lightning(EffectBrush b, float lands, float size)
    {
        // This ring closes in and is gone 0.05 s before the landing, just as the main bolt starts.
        b.Pop("ring", b.Main, 1.6f * size, 0.3f).After(lands - 0.35f).Lying().Grow(0.3f).Soft();
        b.Stream("bolt", b.Deep, 5, 0.12f, 16, 0.2f).After(lands - 0.08f).At(0, 2).Within(0.25f * size, 0).Wide(0.3f * size);
        b.Pop("bolt", b.Core, 4.6f, 0.3f).After(lands - 0.05f).At(0, 2.1f).Wide(0.2f * size);
        b.Pop("burst", b.Main, size, 0.3f).After(lands).Grow(1.9f).Wide(1.3f);
        b.Pop("ring", b.Core, size, 0.4f).After(lands).Lying().Grow(2.4f);
        b.Motes(0.4f, 8, 6 * size).After(lands);
    }

    static void Blast(EffectBrush b, float radius, float after = 0)
    {
        // The radius scales sizes and speeds but not times, so a bigger blast spreads faster and
        // lasts no longer.
        b.Pop("ring", b.Deep, radius, 0.5f).After(after).Lying().Grow(2.7f);
        b.Burst("smoke", b.Deep, radius * 0.8f, 0.75f, 9, radius * 4).After(after).At(0, 0.3f).Grow(1.4f).Lift(2).Tumble(60);
        b.Burst("smoke", b.Main, radius * 0.75f, 0.5f, 7, radius * 2.8f).After(after).At(0, 0.3f).Grow(1.3f).Or(b.Core).Tumble(60);
        b.Pop("burst", b.Core, radius, 0.22f).After(after).At(0, 0.3f).Grow(2.2f);
        b.Motes(0.5f, 12, radius * 7).After(after).At(0, 0.3f);
    }

    static void CrossBlast(EffectBrush b)
    {
        // The arms point to 0, 90, 180 and 270 degrees, and those along x are faster. Speeds reach
        // down to 0.15 of the full one, which fills an arm from the middle to its tip.
        for (var arm = 0; arm < 4; arm++)
            b.Burst("smoke", b.Deep, 0.9f, 0.65f, 8, 0).Fly(arm * 90, 3, arm % 2 == 0 ? 14 : 10, 0.15f, 5).Or(b.Main).Grow(1.3f).Tumble(60);
        b.Pop("star", b.Core, 2.5f, 0.3f).Grow(2).Wide(1.3f);
        b.Motes(0.5f, 12, 9);
    }

    static void Geyser(EffectBrush b, float y, float after)
    {
        b.Pop("ring", b.Deep, 0.9f, 0.45f).After(after).At(0, y * 1.3f).Lying().Grow(2.2f);
        b.Stream("flame", b.Deep, 1.3f, 0.45f, 40, 0.25f).After(after).At(0, y + 0.2f).Within(0.3f, 0).Fly(Up, 10, 6).Grow(0.5f).Or(b.Main);
        b.Stream("flame", b.Core, 0.7f, 0.35f, 26, 0.25f).After(after).At(0, y + 0.1f).Within(0.15f, 0).Fly(Up, 6, 5).Grow(0.4f);
        b.Motes(0.4f, 6, 0).After(after).At(0, y).Fly(Up, 50, 7, drag: 3);
    }

    static void Pillar(EffectBrush b)
    {
        b.Pop("rune", b.Main, 1.4f, 0.9f).Lying().Grow(1.9f).Whirl(120);
        b.Pop("pillar", b.Deep, 6, 0.8f).At(0, 2.2f).Wide(0.7f).Soft(0.08f);
        b.Pop("pillar", b.Core, 6, 0.6f).At(0, 2.2f).Wide(0.4f).Soft(0.08f);
        b.Shed(0.55f, 40, 0.5f).At(0, 0.5f).Within(0.8f, 0.8f).Fly(Up, 0, 5);
    }

    static void ShockWave(EffectBrush b)
    {
        b.Stream("ring", b.Deep, 1.2f, 0.4f, 20, 0.2f).At(0, Chest).Fly(Ahead, 0, 6, 0.8f).Wide(0.4f).Grow(1.8f).Or(b.Main);
        b.Pop("burst", b.Core, 0.9f, 0.2f).At(0, Chest).Grow(2);
        b.Burst("streak", b.Main, 0.16f, 0.35f, 8, 0).At(0, Chest).Fly(Ahead, 14, 11).Long(7).Or(b.Core);
        b.Motes(0.4f, 7, 0).At(0, Chest).Fly(Ahead, 25, 9, drag: 3);
    }

    /// <summary>From the field's middle over all of it.</summary>
    static void Tempest(EffectBrush b)
    {
        // SortOrder has to be set after Lying, which sets it to 0 and would undo the 1.
        b.Stream("ring", b.Deep, 2, 0.6f, 8, 0.3f).Lying().Grow(6).Or(b.Main).SortOrder = 1;
        b.Stream("streak", b.Main, 0.25f, 0.35f, 70, 0.45f).At(2, 0.3f).Within(3.5f, 1.9f).Fly(Ahead, 3, 16).Long(10).Or(b.Core).Soft();
        b.Shed(0.6f, 90, 0.45f).At(0.5f, 0.3f).Within(4.5f, 1.9f).Fly(Ahead, 15, 7).Soft();
    }

    static void Echo(EffectBrush b)
    {
        b.Stream("ring", b.Deep, 0.7f, 0.4f, 10, 0.22f).At(0, Chest).Grow(2.8f).Or(b.Main);
        b.Pop("star", b.Core, 1.2f, 0.3f).At(0, Chest).Grow(1.6f).Whirl(120);
    }

    static void RowBreath(EffectBrush b, float heading, float from)
    {
        // The breath pours out from 0.15 to 0.75 s. By the blow at 0.5 s the fastest smoke, at 13
        // units a second, is about 4.5 units away.
        const float Seconds = 0.6f, Begins = BreathStrikes - 0.35f;
        b.Stream("smoke", b.Deep, 0.8f, 0.6f, 50, Seconds).After(Begins).At(from, 0.2f).Fly(heading, 4, 13, 0.6f).Grow(2).Or(b.Main).Tumble(120);
        b.Stream("streak", b.Core, 0.3f, 0.45f, 26, Seconds).After(Begins).At(from, 0.2f).Fly(heading, 3, 15).Long(5).Or(b.Main);
        b.Shed(0.55f, 36, Seconds).After(Begins).At(from, 0.2f).Fly(heading, 7, 14);
    }

    /// <summary>It begins in the last row and comes down the screen.</summary>
    static void ColumnBreath(EffectBrush b)
    {
        const float Seconds = 0.55f, Begins = BreathStrikes - 0.35f;
        b.Stream("smoke", b.Deep, 0.8f, 0.55f, 45, Seconds).After(Begins).At(0, 0.8f).Fly(Down, 6, 7, 0.6f).Grow(2).Or(b.Main).Tumble(120);
        b.Stream("streak", b.Core, 0.3f, 0.4f, 22, Seconds).After(Begins).At(0, 0.8f).Fly(Down, 6, 8).Long(4).Or(b.Main);
        // With no Fly of its own, this shed covers the column through its box, from 0.5 above the
        // origin to 2.5 below.
        b.Shed(0.55f, 30, Seconds).After(Begins).At(0, -1).Within(0.6f, 1.5f);
    }
}
