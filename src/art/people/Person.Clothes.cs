/*
 * Paints a figure's clothes below the waist, on the trunk and around the neck, with outlines
 * stretched to the figure's Shoulder, Middle and Waist. Lower, Torso and Neck each pick a case
 * from who.Clothes, lay down the cloth, and where folds or trim would run past its outline they
 * clip them to it. They pass nothing to each other, but their pieces overlap: a skirt, gown or
 * tunic starts at Waist - 8, the trunk ends at Waist + 6, and Torso's belt lies across both edges.
 * The order in which they are called therefore decides which piece covers which.
 */
using SkiaSharp;

namespace Veylorn.Art;

sealed partial class Person
{
    /// <summary>
    /// The whole garment, with nothing left out and a tunic's trim at its usual 4.5.
    /// </summary>
    void Lower() => Lower(isBehind: false);

    /// <param name="isBehind">Without what is worn in front only.</param>
    /// <param name="trim">How wide a tunic's is.</param>
    void Lower(bool isBehind, float trim = 4.5f)
    {
        // At the waist the trunk reaches Middle + 2, the garment Middle + 3 and Torso's belt
        // Middle + 5, so the belt sticks out past both and hides where they meet.
        float m = Middle + 3;
        // The gown alone looks at isBehind and the tunic alone at trim; the other cases ignore
        // them.
        switch (who.Clothes.Bottom)
        {
            case Bottom.Skirt:
                // Path data needs a point as decimal sign. Without Invariant, a culture that
                // writes 4,5 would split one number into two.
                var skirt = Shapes.Svg(FormattableString.Invariant(
                    $"M{-m},{Waist - 8} C{-m - 18},280 -78,326 -92,360 C-74,374 -62,364 -48,374 C-32,384 -18,370 0,380 C18,370 32,384 48,374 C62,364 74,374 92,360 C78,326 {m + 18},280 {m},{Waist - 8} Z"));
                // Plate paints the trunk in Metal, so the skirt brings in Main. With other tops
                // Main is already on the trunk, and the skirt takes Second.
                Cloth(skirt, who.Clothes.Top == Top.Plate ? Main : Second);
                using (ink.Inside(skirt))
                {
                    // This must stay the same choice as for the cloth above, as the folds are a
                    // darker shade of it.
                    var color = who.Clothes.Top == Top.Plate ? Main : Second;
                    ink.Fill("M-30,250 Q-52,320 -66,380 L-46,380 Q-42,320 -30,250 Z M-10,254 Q-18,320 -26,384 L-8,384 Q-10,320 -10,254 Z M12,254 Q14,320 14,384 L32,384 Q24,320 12,254 Z M32,250 Q46,320 54,380 L76,380 Q54,320 32,250 Z", color.Shaded(0.42f).Clear(0.45f));
                    // This is the hem's own curve moved up by 10: it starts at 350 where the hem
                    // has 360. Change both together, or the band leaves the hem. Its ends at 94
                    // pass the skirt's 92 and are clipped.
                    ink.Line("M-94,350 C-74,364 -62,354 -48,364 C-32,374 -18,360 0,370 C18,360 32,374 48,364 C62,354 74,364 94,350", Trim, 6);
                }
                break;
            case Bottom.Gown:
                var color2 = Main;
                var gown = Shapes.Svg(FormattableString.Invariant(
                    $"M{-m},{Waist - 8} C{-m - 14},300 -86,400 -106,506 C-84,522 -64,510 -44,520 C-22,530 -8,514 10,524 C32,530 46,512 64,520 C80,522 94,514 106,506 C86,400 {m + 14},300 {m},{Waist - 8} Z"));
                Cloth(gown, color2);
                using (ink.Inside(gown))
                {
                    // The folds run down to 548, below the hem, and the clip ends them along its
                    // waves.
                    ink.Fill("M-34,256 C-52,370 -66,460 -80,548 L-54,548 C-48,460 -42,370 -34,256 Z M36,256 C48,370 56,460 62,548 L92,548 C74,460 56,370 36,256 Z", color2.Shaded(0.42f).Clear(0.4f));
                    // The panel and its two trimmed edges belong to the front. The hem's band
                    // below is painted either way.
                    if (!isBehind)
                    {
                        ink.Fill("M-17,228 L17,228 C22,340 26,450 30,560 L-30,560 C-26,450 -22,340 -17,228 Z", (Second.Lit(0.15f), Second.Shaded(0.12f)));
                        ink.Line("M-17,228 C-22,340 -26,450 -30,560 M17,228 C22,340 26,450 30,560", Trim, 4);
                    }
                    ink.Line("M-108,494 C-84,510 -64,498 -44,508 C-22,518 -8,502 10,512 C32,518 46,500 64,508 C80,510 94,502 108,494", Trim, 7);
                    if (!isBehind)
                        ink.Fill(Shapes.Star(0, 448, 15, 7, who.Job == Job.Healer ? 4 : 5), Trim);
                }
                break;
            case Bottom.Tassets:
                // One plate is described for the right side and mirrored for the left. As it
                // starts at x = 6, a gap 12 wide stays open in the middle.
                foreach (var side in Sides)
                    using (ink.At(0, 0, 1, 0, side))
                    {
                        Cloth(FormattableString.Invariant($"M6,{Waist} L{m + 4},{Waist} C{m + 26},280 {m + 30},320 {m + 22},352 L38,368 L10,340 Z"), Metal);
                        ink.Line(FormattableString.Invariant($"M{m + 22},350 L38,364 L12,338 M12,290 L{m + 13},294"), Trim, 4.5f);
                    }
                // Comes after both plates, since at 34 wide it has to cover the gap between them.
                Cloth(FormattableString.Invariant($"M-17,{Waist} L17,{Waist} L21,380 L0,396 L-21,380 Z"), Main);
                ink.Fill(Shapes.Star(0, 340, 13, 5, 4), Trim);
                break;
            default:
                var tunic = Shapes.Svg(FormattableString.Invariant(
                    $"M{-m},{Waist - 8} C{-m - 6},262 {-m - 16},296 {-m - 22},332 C{-m - 4},346 -18,338 0,326 C18,338 {m + 4},346 {m + 22},332 C{m + 16},296 {m + 6},262 {m},{Waist - 8} Z"));
                // A vest's panels are in Main over a shirt in Second, so the tunic goes on in the
                // shirt's color.
                var cloth = who.Clothes.Top == Top.Vest ? Second : Main;
                Cloth(tunic, cloth);
                using (ink.Inside(tunic))
                {
                    ink.Line(FormattableString.Invariant($"M{-m + 14},252 Q{-m + 4},296 {-m},340 M{m - 14},252 Q{m - 4},296 {m},340"), cloth.Shaded(0.4f).Clear(0.45f), 3);
                    // Follows the hem 9 higher, 323 against 332 at the sides. With the usual width
                    // of 4.5 a strip of nearly 7 stays free below it.
                    ink.Line(FormattableString.Invariant($"M{-m - 22},323 C{-m - 4},337 -18,329 0,317 C18,329 {m + 4},337 {m + 22},323"), Trim, trim);
                }
                break;
        }
        // Coat tails go over whatever the switch has painted, so they must come last.
        if (who.Clothes.Top == Top.Coat)
            foreach (var side in Sides)
                using (ink.At(0, 0, 1, 0, side))
                    Cloth(FormattableString.Invariant($"M{m - 22},{Waist - 6} L{m + 2},{Waist - 6} C{m + 28},300 {m + 44},380 {m + 58},446 C{m + 40},458 {m + 26},452 {m + 8},462 C{m},390 {m - 8},310 {m - 22},{Waist - 6} Z"), Main);
    }

    void Torso()
    {
        float s = Shoulder, m = Middle;
        var body = Shapes.Svg(FormattableString.Invariant(
            $"M-20,112 C{-s * 0.6f},118 {-s},124 {-s - 2},150 C{-s + 4},184 {-m - 3},208 {-m - 2},{Waist + 6} L{m + 2},{Waist + 6} C{m + 3},208 {s - 4},184 {s + 2},150 C{s},124 {s * 0.6f},118 20,112 Z"));
        var top = who.Clothes.Top;
        // With a vest the trunk is the shirt at first, and the vest's panels are laid on it below.
        Cloth(body, top switch { Top.Vest => Second.Lit(0.25f), Top.Plate => Metal, _ => Main });
        // The details may be drawn too wide here: a vest's panel goes out to s + 12, while the
        // trunk ends at s + 2.
        using (ink.Inside(body))
            switch (top)
            {
                case Top.Vest:
                    Cloth(FormattableString.Invariant($"M-24,100 L{-s - 12},120 L{-m - 14},260 L-13,260 C-10,200 -20,150 -24,100 Z M24,100 L{s + 12},120 L{m + 14},260 L13,260 C10,200 20,150 24,100 Z"), Main);
                    ink.Line("M-13,176 L13,188 M13,176 L-13,188 M-12,200 L12,212 M12,200 L-12,212", Trim, 3.4f);
                    break;
                case Top.Coat:
                    // The inner cloth comes first, then the lapels over its edges, then three
                    // pairs of buttons 25 to either side of the middle.
                    ink.Fill("M-24,100 L24,100 L11,250 L-11,250 Z", (Second.Lit(0.3f), Second));
                    Cloth("M-26,104 L-44,138 L-30,150 L-10,214 L-8,176 Z M26,104 L44,138 L30,150 L10,214 L8,176 Z", Main.Lit(0.2f));
                    foreach (var y in new[] { 186f, 208f, 229f })
                        foreach (var side in Sides)
                            ink.Shape(Shapes.Oval(side * 25, y, 4.6f), (Palette.White, Trim), LineOf(Trim), 1.8f);
                    break;
                case Top.Plate:
                    // Shade on one half of the metal, from the middle line to the right. The trim
                    // and the gem come later, so that it doesn't dull them.
                    ink.Fill(FormattableString.Invariant($"M0,120 L{s},176 L{m + 6},260 L0,260 Z"), Palette.Steel.Clear(0.35f));
                    ink.Fill("M-40,136 C-28,130 -14,136 -10,150 C-24,160 -36,156 -40,136 Z", Palette.White.Clear(0.75f));
                    ink.Line(FormattableString.Invariant($"M{-s},168 Q0,206 {s},168 M0,186 L0,250"), Trim, 5);
                    ink.Shape("M0,148 L15,166 L0,190 L-15,166 Z", (Main.Lit(0.55f), Main), LineOf(Trim), 2.8f);
                    break;
                // A robe is the same as a dress up to here. They part at the belt, which is Second
                // on a dress and Leather on a robe.
                case Top.Dress:
                case Top.Robe:
                    ink.Fill("M-17,100 L17,100 L17,260 L-17,260 Z", (Second.Lit(0.15f), Second));
                    ink.Line("M-17,100 L-17,260 M17,100 L17,260", Trim, 4);
                    foreach (var y in new[] { 166f, 188f, 210f })
                        ink.Shape(Shapes.Oval(0, y, 4.6f), (Palette.White, Trim), LineOf(Trim), 1.8f);
                    break;
                default:
                    ink.Fill("M-15,100 L15,100 L0,178 Z", (Second.Lit(0.3f), Second));
                    ink.Line("M-16,104 L0,178 L16,104", Trim, 4.5f);
                    // The strap is one line painted twice: 15 wide in the outline's color, then 10
                    // wide in leather, which leaves an edge of 2.5 on both sides.
                    ink.Line(FormattableString.Invariant($"M{-s - 4},134 L{m + 4},236"), LineOf(Leather), 15);
                    ink.Line(FormattableString.Invariant($"M{-s - 4},134 L{m + 4},236"), Leather.Lit(0.15f), 10);
                    break;
            }
        // A belt where it would be worn.
        Cloth(Shapes.Box(-m - 5, Waist - 9, m + 5, Waist + 8, 5), top is Top.Dress ? Second : Leather, 2.8f);
        // The buckle stands out 3 above and below the belt: from Waist - 12 to Waist + 11, against
        // Waist - 9 and Waist + 8.
        ink.Shape(Shapes.Box(-11, Waist - 12, 11, Waist + 11, 5), (Trim.Lit(0.6f), Trim), LineOf(Trim), 2.6f);
        ink.Box(-5, Waist - 6, 5, Waist + 5, 2, Leather.Shaded(0.35f));
    }

    /// <summary>
    /// Neck takes the collar's cloth from here and its shape from a switch of its own. A collar
    /// missing in both gets the plain one in lighter Main, so a new kind needs a case in each.
    /// </summary>
    SKColor CollarColor => who.Clothes.Collar switch
    {
        Collar.High => Main.Lit(0.1f),
        Collar.Scarf => Second,
        Collar.Fur => Palette.Hex(0xFFF4E2),
        Collar.Bow => Palette.Hex(0xFFFAF0),
        Collar.Cape => who.Job == Job.Healer ? Second : Main.Mix(Second, 0.15f).Shaded(0.12f),
        _ => Main.Lit(0.25f),
    };

    void Neck()
    {
        // The handle at 142 pulls the lower edge down to (118 + 2 * 142 + 118) / 4 = 130 in the
        // middle. That is 18 below the trunk's upper edge at 112, so no gap opens between them.
        const string Throat = "M-19,78 L19,78 C19,100 22,110 32,118 Q0,142 -32,118 C-22,110 -19,100 -19,78 Z";
        ink.Shape(Throat, (_skinShade, _skin), _skinLine, Thin);
        // The chin's shadow belongs on the skin, so it comes before any collar.
        ink.Soft(Shapes.Oval(0, 90, 20, 10), _skinShade.Mix(_skinLine, 0.25f).Clear(0.7f), 4);
        float s = Shoulder;
        switch (who.Clothes.Collar)
        {
            case Collar.High:
                Cloth("M-38,128 C-36,108 -30,96 -24,90 C-18,104 -8,116 0,122 C8,116 18,104 24,90 C30,96 36,108 38,128 C20,142 -20,142 -38,128 Z", CollarColor);
                ink.Line("M-24,92 C-18,106 -8,118 0,124 C8,118 18,106 24,92", Trim, 4);
                ink.Shape(Shapes.Oval(0, 128, 7), (Palette.White, who.Face.EyeColor), LineOf(Trim), 2.4f);
                break;
            case Collar.Scarf:
                Cloth("M-46,108 C-36,92 36,92 46,108 C50,128 30,144 0,146 C-30,144 -50,128 -46,108 Z", CollarColor);
                ink.Line("M-36,116 Q0,132 36,114 M-26,132 Q2,140 24,130", Second.Shaded(0.4f).Clear(0.6f), 3);
                break;
            case Collar.Fur:
                Cloth("M-58,124 C-66,108 -50,98 -42,104 C-38,92 -26,96 -24,106 C-14,126 14,126 24,106 C26,96 38,92 42,104 C50,98 66,108 58,124 C66,136 54,148 44,144 C38,156 22,154 18,146 C10,156 -10,156 -18,146 C-22,154 -38,156 -44,144 C-54,148 -66,136 -58,124 Z", CollarColor);
                break;
            case Collar.Bow:
                Cloth("M-36,126 C-30,106 -20,100 0,118 C20,100 30,106 36,126 C20,138 -20,138 -36,126 Z", CollarColor);
                // The hanging ends come before the loops on each side, and the knot after both
                // sides, where it hides the place at which all four pieces meet.
                foreach (var side in Sides)
                    using (ink.At(0, 138, 1, 0, side))
                    {
                        Cloth("M2,4 L18,44 L6,40 L-2,8 Z", Main.Turned(0, 1, 0.9f));
                        Cloth("M2,-2 C14,-20 34,-20 36,-8 C38,6 36,16 28,18 C16,16 8,8 2,4 Z", who.Job == Job.Healer ? Second : Main.Shaded(0.12f));
                    }
                ink.Shape(Shapes.Oval(0, 139, 7), (Trim.Lit(0.7f), Trim), LineOf(Trim), 2.4f);
                break;
            case Collar.Cape:
                var cape = Shapes.Svg(FormattableString.Invariant(
                    $"M-30,108 C{-s},116 {-s - 22},146 {-s - 26},196 C{-s},208 {-s + 18},196 -30,200 C-16,192 -6,168 0,150 C6,168 16,192 30,200 C{s - 18},196 {s},208 {s + 26},196 C{s + 22},146 {s},116 30,108 Q0,130 -30,108 Z"));
                Cloth(cape, CollarColor);
                // The cape's lower edge again, 6 higher. At 7 wide the band would leave the cape
                // at its outer ends, at s + 28 against s + 26, without the clip.
                using (ink.Inside(cape))
                    ink.Line(FormattableString.Invariant($"M{-s - 28},190 C{-s},202 {-s + 18},190 -30,194 C-16,186 -6,162 0,144 C6,162 16,186 30,194 C{s - 18},190 {s},202 {s + 28},190"), Trim, 7);
                ink.Shape(Shapes.Oval(0, 128, 10), (Trim.Lit(0.7f), Trim), LineOf(Trim), 2.8f);
                ink.Dot(0, 128, 5, (Palette.White, who.Face.EyeColor));
                break;
            default:
                // Open in a V down to 140, so the throat shows between the two flaps.
                Cloth("M-36,126 C-32,112 -28,106 -22,104 L0,140 L22,104 C28,106 32,112 36,126 L4,150 L-4,150 Z", CollarColor);
                break;
        }
    }
}
