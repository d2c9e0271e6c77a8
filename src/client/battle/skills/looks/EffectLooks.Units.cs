/*
 * Paints what is shown on or around a single figure: blows taken, healing, changed strength,
 * guards, lasting auras, and the sweep of its own weapon. A method puts its strokes on the brush
 * and returns, sharing nothing with the others but the body heights Feet, Chest and Head and the
 * thin PillarAlpha. Passing looks are made of Pop, Burst and Stream with a running time; lasting
 * ones, such as SteelDome, Medal and Aura, use Keep or a Stream that is given none. Offsets count
 * x backwards, so a weapon's strokes start at a negative x, in front of the body.
 */
using static Veylorn.EffectStrokes;

namespace Veylorn;

// What is shown on a unit: hits, heals, guards, auras, and the swing of its weapon.
public static partial class EffectLooks
{
    static void Hit(EffectBrush b)
    {
        // Turned(0, 180) allows angles from -180 to 180, so repeated hits don't look alike.
        b.Pop("burst", b.Deep, 0.8f, 0.24f).At(0, Chest).Grow(1.9f).Turned(0, 180);
        b.Pop("burst", b.Core, 0.55f, 0.18f).At(0, Chest).Grow(1.8f).Turned(0, 180);
        b.Burst("streak", b.Main, 0.11f, 0.26f, 6, 8).At(0, Chest).Long(5).Or(b.Core);
        b.Motes(0.36f, 4, 4.5f).At(0, Chest);
    }

    static void Guard(EffectBrush b)
    {
        b.Pop("ring", b.Deep, 0.7f, 0.3f).At(0, Chest).Grow(2.2f);
        b.Pop("shield", b.Main, 0.7f, 0.4f).At(0, Chest).Grow(1.3f);
        b.Burst("streak", b.Core, 0.09f, 0.25f, 6, 7).At(0, Chest).Long(5);
    }

    static void Affliction(EffectBrush b, string sign)
    {
        b.Stream("smoke", b.Deep.WithAlpha(0.55f), 0.7f, 0.7f, 16, 0.3f).Within(0.45f, 0.25f).Fly(Up, 30, 1).Grow(1.5f).Soft();
        b.Shed(0.32f, 16, 0.5f).At(0, Chest).Within(0.55f, 0.5f);
        b.Pop(sign, b.Main, 0.5f, 0.9f).At(0, Chest + 0.3f).Fly(Up, 0, 0.7f, 1).Grow(1.5f).Soft(0.1f);
    }

    static void Dizzy(EffectBrush b)
    {
        // The two streams swap sides in a shallow swing. From x = -0.45 the heading is 90 - 115 =
        // -25 degrees: in 0.6 s a twinkle gets about 0.92 across, sinks, and is pulled back to its
        // first height by the Lift of 2.4. The other side mirrors this at 205 degrees.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            b.Stream("twinkle", b.Main, 0.3f, 0.6f, 3, 3).At(side * 0.45f, Head).Fly(Up + side * 115, 0, 1.7f, 1).Lift(2.4f).Whirl(240).Soft();
    }

    /// <summary>The light around a figure is so thin that its face stays clear.</summary>
    const float PillarAlpha = 0.18f;

    static void Heal(EffectBrush b, float size)
    {
        b.Pop("pillar", b.Main.WithAlpha(PillarAlpha), 2.4f * size, 0.8f).At(0, Feet + size).Wide(1.1f).Soft();
        // Wide flattens this ring instead of Lying, which would also put it behind the body.
        b.Pop("ring", b.Main, 0.45f * size, 0.6f).At(0, Feet).Wide(2).Grow(2);
        b.Shed(0.4f * size, 16 * size, 0.5f).At(0, 0.1f).Within(0.55f, 0.35f).Fly(Up, 0, 1.6f).Soft();
        b.Stream("star", b.Core, 0.35f, 0.5f, 18 * size, 0.6f).At(0, Chest).Within(0.6f, 0.7f).Fly(Up, 0, 1).Grow(0.2f);
    }

    static void Arrows(EffectBrush b, float heading)
    {
        // Up is 90 and Down is -90, so the sign tells them apart: rising arrows start at the feet,
        // sinking ones at the head. Long then turns the chevrons the way they fly.
        var from = heading > 0 ? Feet : Head;
        b.Pop("pillar", b.Deep.WithAlpha(PillarAlpha), 2.2f, 0.8f).At(0, 0.7f).Wide(1.1f).Soft();
        b.Stream("ring", b.Main, 0.55f, 0.55f, 4, 0.4f).At(0, from).Wide(2.8f).Fly(heading, 0, 2.4f, 1).Soft();
        b.Stream("chevron", b.Main, 0.5f, 0.55f, 12, 0.5f).At(0, from).Within(0.55f, 0.2f).Fly(heading, 0, 3).Long().Or(b.Core).Soft();
    }

    static void Barrier(EffectBrush b)
    {
        b.Pop("dome", b.Deep, 1.5f, 0.9f).At(0, Chest).Grow(1.5f).Soft(0.1f);
        b.Pop("dome", b.Main, 1.45f, 0.8f).At(0, Chest).Grow(1.5f).Soft(0.1f);
        b.Pop("shield", b.Main, 0.55f, 0.9f).At(0, Chest).Grow(1.4f).Soft(0.15f);
        b.Motes(0.3f, 8, 5).At(0, Chest);
    }

    static void SteelDome(EffectBrush b)
    {
        // Beating sets the stroke's Duration as well as its Pulse, so here 1.5 s is the length of
        // one beat.
        b.Keep("dome", b.Main, 2.1f).At(0, Chest).Beating(0.03f, 1.5f);
        b.Stream("star", b.Core, 0.35f, 0.5f, 5).At(0, Chest).Within(0.7f, 0.7f).Soft(0.4f);
    }

    /// <summary>Whoever shows it turns it towards the attacker; unturned it guards against those on the party's side.</summary>
    static void Mirror(EffectBrush b)
    {
        // A positive x lies behind the figure, which is why the unturned mirror faces the party's
        // side. The motes fly Back for the same reason and turn along with it.
        b.Pop("dome", b.Deep, 1.4f, 0.5f).At(0.6f, Chest).Wide(0.4f).Grow(1.4f);
        b.Pop("ring", b.Core, 1.2f, 0.4f).At(0.7f, Chest).Wide(0.4f).Grow(1.9f);
        b.Motes(0.35f, 7, 0).At(0.6f, Chest).Fly(Back, 50, 6, drag: 5);
    }

    static void Drain(EffectBrush b)
    {
        b.Pop("ring", b.Deep, 2.2f, 0.5f).At(0, Chest).Grow(0.2f).Soft();
        // Inward takes its speed from the life: 1.2 units in 0.4 s make 3 a second, so the drops
        // reach the middle just as they end. A changed life needs no other change.
        b.Stream("drop", b.Main, 0.3f, 0.4f, 30, 0.35f).At(0, Chest).Inward(1.2f).Or(b.Core);
    }

    static void Enchant(EffectBrush b)
    {
        b.Pop("rune", b.Deep, 1, 0.9f).At(0, Chest).Grow(1.9f).Whirl(90).Soft();
        b.Pop("lance", b.Core, 1.5f, 0.9f).At(0, Chest).Fly(Up, 0, 0.7f, 1).Long().Soft();
        b.Shed(0.35f, 20, 0.5f).At(0, Chest).Within(0.5f, 0.6f);
    }

    /// <summary>
    /// The negative Lift pulls down. A drop thrown straight up at 2.4 is spent after 0.4 of its 0.5
    /// s, so it tips over before it ends.
    /// </summary>
    static void Sweat(EffectBrush b) => b.Stream("drop", b.Main, 0.26f, 0.5f, 6).At(0, Head - 0.3f).Fly(Up, 70, 2.4f).Lift(-6);

    static void Medal(EffectBrush b)
    {
        b.Keep("twinkle", b.Main, 0.5f).At(0, Head + 0.6f).Beating(0.1f, 1);
        b.Stream("star", b.Core, 0.25f, 0.4f, 5).At(0, Head + 0.6f).Within(0.3f, 0.3f).Soft();
    }

    static void Gathering(EffectBrush b)
    {
        b.Stream("ring", b.Deep, 2.6f, 0.6f, 2.5f).Lying().Grow(0.3f).Soft();
        b.Stream("streak", b.Deep, 0.09f, 0.35f, 26).At(0, Chest).Inward(1.4f).Long(6).Or(b.Core);
    }

    static void Aura(EffectBrush b)
    {
        b.Keep("ring", b.Main, 1.7f).At(0, Feet).Lying().Beating(0.06f, 0.6f);
        // Both colours need the alpha, since Or takes the second one as it is. Behind keeps the
        // flames from covering the figure.
        b.Stream("flame", b.Deep.WithAlpha(0.6f), 1, 0.6f, 18).Within(0.55f, 0.2f).Fly(Up, 8, 2.2f).Grow(0.4f).Or(b.Main.WithAlpha(0.6f)).Soft().Behind();
        b.Stream("streak", b.Core, 0.07f, 0.5f, 9).Within(0.65f, 0.3f).Fly(Up, 0, 3).Long(7).Soft();
    }

    // Plain blows come by the dozen: one or two strokes each, gone before the next.
    static void Swing(EffectBrush b)
    {
        // The arc starts at 130 degrees, 50 short of straight ahead, and Whirl carries it through
        // 180, where the blow falls.
        b.Pop("slash", b.Main.WithAlpha(0.6f), 1.7f, 0.2f).At(-0.5f, Chest).Turned(Ahead - 50).Whirl(420).Grow(1.15f);
        b.Pop("slash", b.Core, 1.45f, 0.17f).At(-0.5f, Chest).Turned(Ahead - 50).Whirl(420).Grow(1.15f);
    }

    /// <summary>
    /// A slowest share of 1 gives the streak one fixed speed, and the drag of 6 brakes it: it darts
    /// out and stops.
    /// </summary>
    static void Stab(EffectBrush b) => b.Pop("streak", b.Core, 0.28f, 0.18f).At(-0.9f, Chest).Fly(Ahead, 0, 6, 1, 6).Long(6);

    static void Bump(EffectBrush b) => b.Pop("burst", b.Core, 0.5f, 0.16f).At(-0.8f, Chest).Grow(1.7f).Turned(0, 180);

    static void Slash(EffectBrush b)
    {
        // One blade in three layers, from the large deep one to the small bright one. They share
        // angle, spin and flight, so they stay on top of each other.
        foreach (var (color, size) in (ReadOnlySpan<(Color, float)>)[(b.Deep, 2.5f), (b.Main, 2.3f), (b.Core, 2)])
            b.Pop("slash", color, size, 0.3f).At(-0.4f, Chest).Turned(Ahead - 35).Whirl(260).Grow(1.25f).Fly(Ahead, 0, 5, 1, 6);
        b.Motes(0.4f, 7, 0).At(-1.2f, Chest).Within(0.2f, 0.7f).Fly(Ahead, 35, 7, drag: 4);
    }

    static void Thrust(EffectBrush b)
    {
        b.Pop("streak", b.Deep, 0.6f, 0.3f).At(-1, Chest).Fly(Ahead, 0, 9, 1, 6).Long(5);
        b.Pop("streak", b.Core, 0.3f, 0.26f).At(-1, Chest).Fly(Ahead, 0, 9, 1, 6).Long(8);
        b.Stream("ring", b.Main, 0.9f, 0.3f, 16, 0.14f).At(-0.9f, Chest).Fly(Ahead, 0, 4).Wide(0.35f).Grow(1.7f);
        b.Motes(0.35f, 5, 0).At(-1.4f, Chest).Fly(Ahead, 25, 8, drag: 4);
    }

    static void Whirl(EffectBrush b)
    {
        // The turns are 0, 180, 360 and 540 degrees, so each colour gets two blades opposite each
        // other and the core pair lies on the deep pair. SortOrder comes last because Lying resets
        // it to 0.
        for (var i = 0; i < 4; i++)
            b.Pop("slash", i < 2 ? b.Deep : b.Core, i < 2 ? 3.1f : 2.7f, 0.45f).Lying().Turned(i * 180).Whirl(800).Grow(1.4f).SortOrder = 1;
        b.Motes(0.45f, 14, 9);
    }

    static void Stomp(EffectBrush b)
    {
        b.Pop("ring", b.Deep, 1, 0.5f).Lying().Grow(4);
        b.Pop("ring", b.Core, 0.6f, 0.4f).Lying().Grow(4.5f);
        // The dust takes the colour of earth whatever the element of the effect, and Lying spreads
        // it over the ground instead of upwards.
        b.Burst("smoke", EffectElement.Earth.Core, 0.7f, 0.6f, 10, 8).Lying().Grow(1.5f);
        b.Motes(0.45f, 10, 0).Within(0.8f, 0.2f).Fly(Up, 45, 8, drag: 4);
    }

    static void Cast(EffectBrush b)
    {
        b.Pop("rune", b.Deep, 1.6f, 1).At(0, Feet).Lying().Grow(1.6f).Whirl(80).Soft(0.15f);
        b.Shed(0.35f, 22, 0.6f).Within(0.8f, 0.3f).Fly(Up, 0, 2.6f).Soft();
    }

    /// <summary>A shout that rolls over the enemies' half.</summary>
    static void Taunt(EffectBrush b)
    {
        b.Pop("ring", b.Deep, 1.3f, 0.7f).At(0, Feet).Lying().Grow(5);
        // The wave is turned by hand because Fly sets only its course; without Long a shape
        // doesn't align itself to its flight.
        b.Stream("wave", b.Deep, 0.9f, 0.6f, 10, 0.35f).At(-0.7f, Head - 0.4f).Turned(Ahead).Fly(Ahead, 0, 6, 1).Grow(2.8f).Or(b.Main);
        b.Pop("burst", b.Deep, 0.5f, 0.6f).At(0.4f, Head + 0.3f).Grow(1.4f).Whirl(60);
        b.Pop("burst", b.Core, 0.3f, 0.6f).At(0.4f, Head + 0.3f).Grow(1.4f).Whirl(60);
    }
}
