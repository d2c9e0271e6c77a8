/*
 * Builds the looks of shots from strokes on an EffectBrush, most of them at chest height and
 * pointing ahead. Strokes marked Trailing form the tail, while those from Keep are the head and
 * stay with the shot. The size arguments scale the strokes, so one builder serves small and large
 * shots, and Floating reuses Orb as its middle.
 */
using static Veylorn.EffectStrokes;

namespace Veylorn;

// What flies: a head that stays, and a tail that is left behind and fades when the shot has ended.
public static partial class EffectLooks
{
    /// <param name="power">0 for a plain one; 1 for one that burns with its element.</param>
    static void Missile(EffectBrush b, string shape, float length, float power)
    {
        // The power blends between two looks: at 0 the streak has alpha 0.4, size 0.16 and width
        // factor 8, at 1 it has 0.8, 0.66 and 4.5.
        b.Keep("streak", b.Main.WithAlpha(0.4f + power * 0.4f), 0.16f + power * 0.5f).At(0.5f, Chest).Turned(Ahead).Wide(8 - power * 3.5f);
        if (power > 0)
        {
            // At power 0 this ring's size and the motes' rate would both be 0, so the strokes are
            // left out altogether.
            b.Stream("ring", b.Deep, 0.7f * power, 0.3f, 10).At(0, Chest).Wide(0.35f).Grow(1.9f).Trailing();
            b.Shed(0.4f, 26 * power).At(0.3f, Chest).Within(0.3f, 0.2f).Trailing();
        }
        b.Keep(shape, b.Core, length).At(0, Chest).Turned(Ahead);
    }

    static void Slug(EffectBrush b, float size)
    {
        // The rate follows the size as well: a slug of 0.3 sheds 15 motes a second.
        b.Shed(size, 50 * size).At(0.3f, Chest).Trailing();
        b.Keep("streak", b.Deep, size * 1.3f).At(size * 2, Chest).Turned(Ahead).Wide(4.5f);
        b.Keep("streak", b.Core, size * 0.7f).At(size * 1.2f, Chest).Turned(Ahead).Wide(5);
    }

    static void Orb(EffectBrush b, float size)
    {
        b.Stream("disc", b.Deep.WithAlpha(0.55f), size, 0.3f, 40).At(0, Chest).Grow(0.1f).Or(b.Main.WithAlpha(0.55f)).Trailing();
        b.Shed(size * 0.6f, 16).At(0, Chest).Within(size / 2, size / 2).Trailing();
        // The layers go from the widest to the heart, as later strokes cover earlier ones. For the
        // 0.55 that Floating passes, the glow is 1.65 across, the inner disc about 0.37 and the
        // star 0.88.
        b.Keep(null, b.Main, size * 3).At(0, Chest);
        b.Keep("disc", b.Main, size).At(0, Chest);
        b.Keep("disc", b.Core, size * 0.68f).At(0, Chest);
        b.Keep("star", b.Core, size * 1.6f).At(0, Chest).Whirl(300);
    }

    static void Glob(EffectBrush b, string shape)
    {
        b.Stream(shape, b.Deep, 0.36f, 0.4f, 20).At(0.1f, Chest).Within(0.1f, 0.15f).Lift(-2).Grow(0.3f).Or(b.Main).Trailing();
        b.Keep(shape, b.Main, 0.62f).At(0, Chest).Whirl(120);
    }

    static void Sound(EffectBrush b, float size)
    {
        b.Stream("ring", b.Deep, size, 0.35f, 12).At(0, Chest).Wide(0.4f).Grow(0.4f).Trailing();
        b.Shed(0.25f, 8).At(0, Chest).Within(0.1f, size / 2).Trailing();
        b.Keep("wave", b.Main, size).At(0, Chest).Turned(Ahead);
    }

    static void Tornado(EffectBrush b, float size)
    {
        // A picture is placed by its middle, so half the size above the feet makes the funnel
        // stand on the ground.
        var middle = Feet + size / 2;
        // At size * 2.4 a second for at most 0.4 seconds, a ring climbs no more than 0.96 of the
        // size and fades near the funnel's top.
        b.Stream("ring", b.Deep, size * 0.15f, 0.4f, 14).At(0, Feet).Wide(3).Grow(2.2f).Fly(Up, 5, size * 2.4f, 1).Soft();
        b.Keep("funnel", b.Main, size).At(0, middle);
        b.Shed(0.3f, 12).At(0, middle).Within(size / 3, size / 3).Trailing();
    }

    static void Cutter(EffectBrush b)
    {
        b.Shed(0.22f, 10).At(0, Chest).Trailing();
        b.Keep(null, b.Deep, 1.4f).At(0, Chest);
        b.Keep("blade", b.Main, 0.75f).At(0, Chest).Whirl(700);
    }

    static void Floating(EffectBrush b)
    {
        // The rune comes first so that the orb lies over it, and it turns against the orb's star.
        b.Keep("rune", b.Deep, 1.3f).At(0, Chest).Whirl(-70).Beating(0.08f, 1);
        Orb(b, 0.55f);
    }

    static void Muzzle(EffectBrush b)
    {
        b.Keep("rune", b.Deep, 1.7f).At(0, Chest).Wide(0.4f);
        // Twenty bursts a second that live at most 0.14 seconds, each turned at random, leave two
        // or three in view, which makes the flash flicker.
        b.Stream("burst", b.Main, 1.3f, 0.14f, 20).At(0, Chest).Turned(0, 180);
        b.Keep("disc", b.Core, 0.6f).At(0, Chest).Beating(0.15f, 0.15f);
        b.Shed(0.35f, 26).At(0, Chest).Fly(Ahead, 25, 8);
    }
}
