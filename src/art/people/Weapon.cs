/*
 * Draws one weapon upright around its grip, with negative y above the hand and positive y below
 * it. Draw scales the ink by rarity and offers the weapon to DrawMake; only when that has no form
 * for the make does it add wings, from rarity 5 up, and pick the plain form by kind. The forms
 * share the colours derived from color and trim, and pieces such as Rod, Gem and Wings. Each
 * paints from back to front, so that later pieces hide the joints of earlier ones.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Draws a weapon held upright, with its grip at (0, 0).</summary>
sealed partial class Weapon(Ink ink, SKColor color, SKColor trim)
{
    static readonly SKColor Line = Palette.Hex(0x35345C), Wood = Palette.Hex(0x9A6238), Ivory = Palette.Hex(0xF4E8D4);

    /// <summary>How far back from the grip a bow's string is held; an arrow lies on it then.</summary>
    public float Pull { get; init; }

    readonly SKColor _gem = color.Turned(0, 1.2f), _trimLine = trim.Shaded(0.6f);

    public void Draw(Arm arm, int rarity, Make make = Make.Plain)
    {
        // Rarer ones are larger, and the finest have wings.
        using var _ = ink.At(0, 0, SizeOf(rarity));
        // The scale holds until the method is left, so a make is sized like a plain form.
        // Returning here also skips the wings.
        if (DrawMake(arm, make))
            return;
        // Before the weapon, so that it covers the roots of the wings.
        if (rarity >= 5)
            Wings(arm);
        switch (arm)
        {
            case Arm.Sword: Sword(); break;
            case Arm.Axe: Axe(); break;
            case Arm.Mace: Mace(); break;
            case Arm.Bow: Bow(); break;
            case Arm.Wand: Wand(); break;
            case Arm.Staff: Staff(); break;
            case Arm.Fist: Fist(); break;
            case Arm.Pistol: Pistol(); break;
            case Arm.Rifle: Rifle(); break;
            case Arm.Shield: Shield(); break;
            // Spears come here, as does any kind that has no case above.
            default: Lance(); break;
        }
    }

    /// <summary>
    /// Runs from 0.935 at rarity 1 to 1.075 at 5. What lies outside is clamped, so 0 counts as 1
    /// and 9 as 5; Draw's test for wings uses the number as given.
    /// </summary>
    public static float SizeOf(int rarity) => 0.9f + Math.Clamp(rarity, 1, 5) * 0.035f;

    /// <summary>Where the wings of the finest ones grow, and how large.</summary>
    static (float X, float Y, float Size) WingsOf(Arm arm) => arm switch
    {
        Arm.Sword => (0, -30, 0.85f), Arm.Axe => (0, -66, 0.7f), Arm.Mace => (0, -112, 0.95f), Arm.Bow => (4, 6, 0.8f), Arm.Wand => (0, -128, 0.95f), Arm.Staff => (0, -118, 0.6f),
        Arm.Fist => (0, 4, 0.8f), Arm.Pistol => (-24, -70, 0.6f), Arm.Rifle => (0, -98, 0.6f), Arm.Shield => (0, -50, 1.5f), _ => (0, -152, 0.8f),
    };

    void Wings(Arm arm)
    {
        var (x, y, size) = WingsOf(arm);
        // The wing's path grows to the right, and a negative last argument of At mirrors it. That
        // argument is the whole scale sideways, so it has to carry the size too: the shield's 1.5
        // gives -1.5 and 1.5, with tips 99 to either side.
        foreach (var side in new[] { -1f, 1f })
            using (ink.At(x, y, size, 0, side * size))
                ink.Shape("M0,14 C4,-14 26,-42 66,-54 C66,-42 62,-34 55,-29 C62,-29 62,-21 55,-15 C59,-13 56,-6 48,-2 C36,10 16,18 0,14 Z", (Palette.White, trim.Lit(0.55f), trim), _trimLine, 2.8f);
    }

    /// <summary>
    /// An upright lozenge whose size is half its height, with 0.72 of that as half its width: 10
    /// gives 20 by 14.4.
    /// </summary>
    void Gem(float x, float y, float size) => ink.Shape(Shapes.Polygon(x, y - size, x + size * 0.72f, y, x, y + size, x - size * 0.72f, y), (_gem.Lit(0.75f), _gem, _gem.Shaded(0.2f)), _trimLine, 2.4f);

    void Rod(float top, float bottom, float half, SKColor wood)
    {
        // The rounding equals half the width, which makes both ends round. As y grows downwards,
        // top is the smaller number.
        ink.Shape(Shapes.Box(-half, top, half, bottom, half), wood, wood.Shaded(0.6f), 3);
        ink.Box(-half * 0.5f, top + 4, 0, bottom - 4, half * 0.3f, wood.Lit(0.45f));
    }

    void Sword()
    {
        ink.Shape("M-11,-26 L-12,-168 Q-8,-196 0,-212 Q8,-196 12,-168 L11,-26 Z", (Palette.White, Palette.Silver), Line, 3);
        ink.Fill("M0,-208 Q8,-196 11,-168 L10,-27 L0,-27 Z", Palette.Steel.Clear(0.45f));
        ink.Line("M0,-170 L0,-40", _gem.Lit(0.3f), 3);
        Rod(-20, 34, 6, Wood);
        ink.Shape("M-40,-38 C-30,-22 -16,-30 0,-30 C16,-30 30,-22 40,-38 C44,-22 30,-10 14,-13 L-14,-13 C-30,-10 -44,-22 -40,-38 Z", (trim.Lit(0.5f), trim, trim.Shaded(0.15f)), _trimLine, 3);
        Gem(0, -22, 10);
        ink.Shape(Shapes.Oval(0, 38, 8), (trim.Lit(0.5f), trim), _trimLine, 2.6f);
    }

    void Axe()
    {
        Rod(-150, 52, 6.5f, Wood);
        ink.Shape("M6,-146 C26,-150 54,-170 70,-158 C84,-126 80,-88 60,-62 C46,-72 26,-86 6,-88 Z", (Palette.White, Palette.Silver, Palette.Steel), Line, 3.2f);
        ink.Line("M66,-150 C74,-122 72,-92 58,-70", Palette.White, 5);
        ink.Shape("M-6,-140 C-22,-144 -36,-142 -44,-132 C-36,-116 -36,-108 -42,-94 C-30,-88 -18,-90 -6,-94 Z", (trim.Lit(0.5f), trim), _trimLine, 3);
        // The height of -117 is the middle of both roots, the blade's from -146 to -88 and the
        // spike's from -140 to -94, so the gem sits on the joint.
        Gem(0, -117, 13);
    }

    void Mace()
    {
        Rod(-110, 48, 6.5f, Wood);
        ink.Shape(Shapes.Star(0, -138, 44, 30, 8, 0.2f), (trim.Lit(0.4f), trim, trim.Shaded(0.3f)), _trimLine, 3.2f);
        ink.Shape(Shapes.Oval(0, -138, 27), (Palette.White, Palette.Silver, Palette.Steel), Line, 3);
        Gem(0, -138, 14);
    }

    void Bow()
    {
        // At rest the string reaches back to 24, barely past its ends at 22. A Pull of 10 already
        // lays an arrow on it but leaves it at 24; a Pull of 80 takes string and arrow's tail back
        // to 80.
        var held = MathF.Max(Pull, 24);
        // Invariant, because a decimal comma from the user's culture would read as a separator
        // between two numbers of the path.
        ink.Line(FormattableString.Invariant($"M-22,-112 L{-held},0 L-22,112"), Palette.White.Clear(0.9f), 2.2f);
        if (Pull > 0)
        {
            ink.Line(FormattableString.Invariant($"M{-held},0 L30,0"), Line, 7);
            ink.Line(FormattableString.Invariant($"M{-held},0 L30,0"), Wood.Lit(0.4f), 3.4f);
            ink.Shape("M24,-11 L54,0 L24,11 L30,0 Z", Edge, Line, 2.4f);
            ink.Shape(FormattableString.Invariant($"M{-held + 6},0 L{-held - 2},-11 L{-held + 18},-11 L{-held + 28},0 L{-held + 18},11 L{-held - 2},11 Z"), _gem.Lit(0.3f), Line, 2);
        }
        ink.Line("M-24,-116 C-2,-100 14,-52 6,0 C14,52 -2,100 -24,116", Line, 15);
        ink.Line("M-24,-116 C-2,-100 14,-52 6,0 C14,52 -2,100 -24,116", Wood.Lit(0.15f), 9.5f);
        ink.Line("M-20,-110 C-2,-94 10,-62 6,-26 M6,26 C10,62 -2,94 -20,110", trim, 4);
        ink.Shape(Shapes.Box(-4, -18, 14, 18, 6), (_gem.Lit(0.3f), _gem), Line, 2.6f);
    }

    void Wand()
    {
        Rod(-124, 120, 6, Wood.Shaded(0.15f));
        ink.Glow(0, -166, 48, _gem.Lit(0.5f).Clear(0.7f));
        ink.Shape(Shapes.Oval(0, -164, 26), (_gem.Lit(0.8f), _gem, _gem.Shaded(0.25f)), _trimLine, 3);
        ink.Fill(Shapes.Oval(-9, -174, 7, 9), Palette.White.Clear(0.85f));
        // At the middle the claw spans -138 to -116, which fills the gap between the ball's foot
        // at -138 and the rod's top at -124.
        ink.Shape("M-9,-116 C-36,-124 -46,-158 -28,-190 C-34,-162 -20,-142 0,-138 C20,-142 34,-162 28,-190 C46,-158 36,-124 9,-116 Z", (trim.Lit(0.5f), trim, trim.Shaded(0.15f)), _trimLine, 3);
    }

    void Staff()
    {
        Rod(-120, 120, 5.5f, Ivory);
        ink.Line(Shapes.Oval(0, -158, 32), _trimLine, 13);
        ink.Line(Shapes.Oval(0, -158, 32), trim, 8);
        foreach (var side in new[] { -1f, 1f })
            using (ink.At(side * 30, -150, 1, 0, side))
                ink.Shape("M0,10 C8,-16 26,-34 48,-40 C46,-26 40,-20 34,-16 C40,-14 40,-10 36,-6 C26,6 12,12 0,10 Z", (Palette.White, Palette.Ice), Line, 2.6f);
        ink.Glow(0, -158, 30, _gem.Lit(0.6f).Clear(0.7f));
        ink.Shape(Shapes.Oval(0, -158, 13), (Palette.White, _gem.Lit(0.3f), _gem), _trimLine, 2.4f);
    }

    void Fist()
    {
        ink.Shape("M-24,18 C-32,-10 -28,-36 0,-38 C28,-36 32,-10 24,18 Q0,28 -24,18 Z", (trim.Lit(0.4f), trim, trim.Shaded(0.2f)), _trimLine, 3);
        foreach (var x in new[] { -18f, -6f, 6f, 18f })
            ink.Shape(Shapes.Polygon(x - 6, -32, x, -54, x + 6, -32), (Palette.White, Palette.Silver), Line, 2.4f);
        Gem(0, -8, 11);
    }

    void Pistol()
    {
        ink.Line("M-12,-66 C14,-66 20,-36 6,-16", _trimLine, 8);
        ink.Line("M-12,-66 C14,-66 20,-36 6,-16", trim, 4);
        ink.Shape("M-40,-66 L-12,-66 L-12,-44 C-8,-26 10,-12 30,-2 C42,6 36,32 20,32 C-12,24 -40,0 -40,-44 Z", (Wood.Lit(0.25f), Wood), Wood.Shaded(0.6f), 3);
        ink.Shape("M-36,-60 L-34,-122 L-40,-126 L-40,-134 L-10,-134 L-10,-126 L-16,-122 L-14,-60 Z", (Palette.White, Palette.Silver, Palette.Steel), Line, 3);
        // Covers the joint of stock and barrel. The barrel's middle is x = -25, where ClockPistol
        // and FlarePistol place what they add, so a shift here has to be followed there.
        ink.Shape(Shapes.Box(-42, -72, -9, -52, 5), (trim.Lit(0.5f), trim), _trimLine, 2.6f);
        Gem(-25, -36, 10);
        ink.Shape(Shapes.Oval(26, 16, 9), (trim.Lit(0.5f), trim), _trimLine, 2.6f);
    }

    void Rifle()
    {
        ink.Shape("M-10,-30 L10,-30 L16,70 L-18,76 Z", (Wood.Lit(0.2f), Wood), Wood.Shaded(0.6f), 3);
        // TwinRifle and ScopedRifle fit their additions to this barrel's edges at x = -8 and 8.
        ink.Shape(Shapes.Box(-8, -190, 8, -20, 3), (Palette.White, Palette.Steel), Line, 3);
        ink.Shape(Shapes.Box(-12, -112, 12, -96, 4), (trim.Lit(0.5f), trim), _trimLine, 2.6f);
        ink.Shape(Shapes.Box(-12, -46, 12, -24, 4), (trim.Lit(0.5f), trim), _trimLine, 2.6f);
    }

    void Shield()
    {
        ink.Shape("M0,-92 C26,-76 52,-74 72,-78 C78,-10 56,56 0,92 C-56,56 -78,-10 -72,-78 C-52,-74 -26,-76 0,-92 Z", (trim.Lit(0.5f), trim, trim.Shaded(0.25f)), Line, 3.4f);
        ink.Shape("M0,-74 C22,-62 42,-60 58,-62 C62,-6 44,46 0,74 C-44,46 -62,-6 -58,-62 C-42,-60 -22,-62 0,-74 Z", (color.Lit(0.3f), color, color.Shaded(0.2f)), _trimLine, 2.6f);
        // The same points as the left edge of the field above, in reverse order, so the lighter
        // half fits it exactly; change both together.
        ink.Fill("M0,-74 C-22,-62 -42,-60 -58,-62 C-62,-6 -44,46 0,74 Z", Palette.White.Clear(0.16f));
        ink.Shape(Shapes.Star(0, -4, 34, 13, 4), (Palette.Shine, trim), _trimLine, 2.6f);
    }

    void Lance()
    {
        Rod(-170, 130, 6, Wood);
        ink.Shape("M0,-246 C16,-216 20,-196 16,-168 L0,-156 L-16,-168 C-20,-196 -16,-216 0,-246 Z", (Palette.White, Palette.Silver), Line, 3);
        ink.Fill("M0,-240 C14,-216 18,-196 14,-169 L0,-160 Z", Palette.Steel.Clear(0.45f));
        // The collar hides where the head's foot at -156 meets the rod. Trident counts on it to
        // cover the roots of its prongs as well.
        ink.Shape("M-22,-172 L22,-172 L14,-154 L-14,-154 Z", (trim.Lit(0.5f), trim), _trimLine, 2.8f);
        ink.Shape("M8,-152 C28,-146 44,-126 56,-132 C50,-108 30,-104 8,-124 Z", (_gem.Lit(0.2f), _gem), _gem.Shaded(0.6f), 2.6f);
    }
}
