/*
 * Draws what is worn on the head, one method per kind, in coordinates where y grows downwards.
 * Headgear picks the method from who.Clothes.Hat, and Head calls it late, over the face and the
 * front hair. Outlines that should follow the turn go through Around or AroundHair. Where a hat
 * darkens the fringe, ShadowOnHair comes before the brim or band, which then covers the upper part
 * of its own shadow. Lining stands apart from this path, because it paints what lies behind the
 * head.
 */
using SkiaSharp;

namespace Veylorn.Art;

sealed partial class Person
{
    SKColor HatColor => who.Job == Job.Healer ? Second : Main;
    SKColor HatLine => LineOf(HatColor);

    /// <summary>What is worn turns with the head, and throws its shadow on the hair.</summary>
    SKPath Around(string shape) => _turn.Bend(Shapes.Svg(shape));

    /// <summary>
    /// Clips to the fringe and fills the brim's shape, moved 9 down and 3 away from the light. With
    /// LightSide -1 the shift is +3; in a mirrored figure it is -3, which the mirror turns to the
    /// right again. Called after the brim, it would darken the hat itself.
    /// </summary>
    void ShadowOnHair(string brim)
    {
        using (ink.Inside(FringePath()))
        using (ink.At(-LightSide * 3, 9))
            ink.Fill(Around(brim), _hair.Shaded(0.5f).Clear(0.5f));
    }

    void Headgear()
    {
        // There is no default: a value without a case draws nothing, so a new hat needs its own
        // line here.
        switch (who.Clothes.Hat)
        {
            case Hat.Witch: WitchHat(); break;
            case Hat.Hood: Hood(); break;
            case Hat.Feather: FeatherHat(); break;
            case Hat.Veil: Veil(); break;
            case Hat.Circlet: Circlet(); break;
            case Hat.Helm: Helm(); break;
            case Hat.Ribbon: Ribbon(); break;
            case Hat.Flower: Flower(); break;
            case Hat.Goggles: Goggles(); break;
            case Hat.Band: Headband(); break;
            case Hat.Beret: Beret(); break;
            case Hat.Crown: Crown(); break;
        }
    }

    /// <summary>
    /// Painted from back to front. The foot of the cone at y -84 lies under the brim and the band,
    /// so its lower line does not show.
    /// </summary>
    void WitchHat()
    {
        const string Brim = "M-136,-70 C-120,-104 -60,-112 0,-112 C60,-112 120,-104 136,-70 C110,-60 60,-78 0,-78 C-60,-78 -110,-60 -136,-70 Z";
        ink.Shape(Around("M-72,-84 C-58,-150 -36,-196 24,-232 C52,-244 78,-226 84,-204 C66,-212 48,-204 44,-188 C50,-150 62,-118 74,-84 Z"), (HatColor.Lit(0.2f), HatColor, HatColor.Shaded(0.2f)), HatLine, 3.6f);
        ink.Line(Around("M-20,-170 Q8,-160 34,-172 M-36,-136 Q6,-124 52,-138"), HatLine.Clear(0.35f), 3);
        ShadowOnHair(Brim);
        ink.Shape(Around(Brim), (HatColor.Lit(0.3f), HatColor.Shaded(0.15f)), HatLine, 3.6f);
        ink.Shape(Around("M-74,-88 C-44,-106 44,-106 76,-88 L72,-108 C40,-124 -40,-124 -68,-108 Z"), (Trim.Lit(0.3f), Trim), HatLine, 2.6f);
        ink.Fill(Shapes.Star(26, -108, 15, 7, 5), Palette.Shine);
        ink.Line(Shapes.Star(26, -108, 15, 7, 5), HatLine, 2);
    }

    /// <summary>
    /// The edge of the face opening, left open below so that the trim does not cross the neck. It
    /// runs a little outside the inner edge of the Brim in Hood, (86,-56) beside (84,-52), so
    /// change both together.
    /// </summary>
    const string HoodRim = "M-90,68 C-103,28 -102,-24 -86,-56 C-62,-94 62,-94 86,-56 C102,-24 103,28 90,68";

    void Hood()
    {
        // One closed band: over the top of the head from left to right, then back along the
        // opening. That return path is what keeps the face free; there is no clip.
        const string Brim = "M-108,72 C-128,-40 -112,-140 0,-146 C112,-140 128,-40 108,72 Q96,80 85,70 C98,30 98,-20 84,-52 C62,-92 -62,-92 -84,-52 C-98,-20 -98,30 -85,70 Q-96,80 -108,72 Z";
        ShadowOnHair(Brim);
        ink.Shape(Around(Brim), (HatColor.Lit(0.25f), HatColor, HatColor.Shaded(0.2f)), HatLine, 3.6f);
        ink.Line(Around(HoodRim), Trim, 4);
    }

    /// <summary>What one sees of a hood or a veil beside the hair.</summary>
    void Lining()
    {
        // This shape is solid, with no opening for the face, so it must be painted before the
        // head.
        if (who.Clothes.Hat is Hat.Hood or Hat.Veil)
            ink.Fill(Around("M-96,64 C-118,-40 -104,-132 0,-138 C104,-132 118,-40 96,64 Z"), (who.Clothes.Hat == Hat.Hood ? HatColor : Palette.Silver).Shaded(0.5f));
    }

    /// <summary>
    /// The feather comes first, so that the crown of the hat hides its root. The brim then overlaps
    /// the crown.
    /// </summary>
    void FeatherHat()
    {
        const string Brim = "M-106,-52 C-60,-90 60,-92 118,-62 C86,-70 -30,-74 -106,-52 Z";
        ink.Shape(Around("M30,-118 C44,-170 92,-196 132,-190 C120,-160 96,-126 52,-108 Z"), (Second.Lit(0.5f), Second), Second.Shaded(0.6f), 3);
        ink.Line(Around("M40,-112 C62,-146 92,-170 122,-184"), Second.Shaded(0.5f).Clear(0.6f), 2.4f);
        ink.Shape(Around("M-96,-58 C-90,-122 -40,-146 20,-140 C68,-134 96,-104 100,-66 C60,-84 -40,-92 -96,-58 Z"), (HatColor.Lit(0.25f), HatColor, HatColor.Shaded(0.15f)), HatLine, 3.6f);
        ShadowOnHair(Brim);
        ink.Shape(Around(Brim), (HatColor.Lit(0.4f), HatColor), HatLine, 3.2f);
        ink.Shape(Shapes.Oval(52, -86, 8), (Trim.Lit(0.6f), Trim), HatLine, 2.4f);
    }

    /// <summary>
    /// Plays the part of HoodRim for the veil, but reaches down to y 114 instead of 68.
    /// </summary>
    const string VeilRim = "M-92,114 C-106,40 -102,-42 -81,-66 C-45,-102 45,-102 81,-66 C102,-42 106,40 92,114";

    void Veil()
    {
        const string Brim = "M-114,116 C-130,10 -116,-132 0,-140 C116,-132 130,10 114,116 Q100,126 86,114 C100,40 97,-40 78,-62 C44,-98 -44,-98 -78,-62 C-97,-40 -100,40 -86,114 Q-100,126 -114,116 Z";
        ShadowOnHair(Brim);
        // The cloth is white whatever the wearer's colours are; HatColor shows only in the rim and
        // Trim only in the cross.
        ink.Shape(Around(Brim), (Palette.White, Palette.Hex(0xE8E6F6)), Palette.Hex(0x6F6790), 3.4f);
        ink.Line(Around(VeilRim), HatColor, 5);
        ink.Fill(Around("M-4,-118 L4,-118 L4,-108 L12,-108 L12,-101 L4,-101 L4,-90 L-4,-90 L-4,-101 L-12,-101 L-12,-108 L-4,-108 Z"), Trim.Shaded(0.15f));
    }

    void Circlet()
    {
        // The order counts: the band, then LocksOverBand, and the stone last so that neither
        // covers it. The stone takes the colour of the eyes.
        using var band = AroundHair("M-124,-20 C-60,-68 60,-68 124,-20 L124,-12 C60,-60 -60,-60 -124,-12 Z");
        ink.Shape(band, (Trim.Lit(0.5f), Trim), Trim.Shaded(0.5f), 2.4f);
        LocksOverBand();
        ink.Shape(Around("M0,-78 L13,-58 L0,-36 L-13,-58 Z"), (who.Face.EyeColor.Lit(0.6f), who.Face.EyeColor), Trim.Shaded(0.5f), 2.8f);
    }

    void Helm()
    {
        const string Brim = "M-100,-12 C-116,-104 -70,-150 0,-150 C70,-150 116,-104 100,-12 L80,-16 C84,-44 70,-66 46,-72 L0,-58 L-46,-72 C-70,-66 -84,-44 -80,-16 Z";
        ShadowOnHair(Brim);
        ink.Shape(Around(Brim),
            (Palette.White, Palette.Silver, Palette.Steel), Palette.Hex(0x3A4368), 3.6f);
        // The crest ends at (0,-58), the same point to which the helm's lower edge dips in the
        // middle. Move both together.
        ink.Shape(Around("M0,-156 L16,-100 L0,-58 L-16,-100 Z"), (Trim.Lit(0.5f), Trim), Trim.Shaded(0.6f), 2.8f);
        Wings();
    }

    /// <summary>
    /// One wing is drawn for both sides and mirrored by its x scale. At Look 0.5 the right wing
    /// stands at 96 - 2 = 94 with x scale 0.9, and the left one at -96 + 6 = -90 with x scale -1.1,
    /// so the wing on the side turned away looks broader.
    /// </summary>
    void Wings(bool hasLine = true)
    {
        const string Wing = "M-8,18 C0,-14 24,-50 58,-64 C54,-48 48,-40 40,-34 C50,-34 52,-30 52,-28 C44,-16 34,-10 26,-8 C34,-6 36,-2 34,2 C22,16 6,22 -8,18 Z";
        foreach (var side in Sides)
            using (ink.At(side * 96 + _turn.Look * (side * _turn.Look > 0 ? -4 : 12), -62, 1, 0, side * (1 - side * _turn.Look * 0.2f)))
            {
                ink.Fill(Wing, (Palette.White, Palette.Hex(0xC9D8F0)));
                if (hasLine)
                    ink.Line(Wing, Palette.Hex(0x3A4368), 3);
            }
    }

    void Ribbon()
    {
        // Both loops share one path, mirrored inside a frame that is already tilted by 24 degrees,
        // so the bow tilts as a whole. The knot comes last and hides where the loops begin.
        using (ink.At(_turn.X(54, -106, HeadTurn.Hair), -106, 1, 24))
        {
            foreach (var side in Sides)
                using (ink.At(0, 0, 1, 0, side))
                    ink.Shape("M4,-6 C20,-34 50,-34 54,-20 C56,0 54,16 46,22 C30,24 14,14 4,6 Z", (Main.Lit(0.35f), Main, Main.Shaded(0.2f)), Main.Shaded(0.6f), 3);
            ink.Shape(Shapes.Box(-9, -10, 9, 10, 6), Main.Lit(0.2f), Main.Shaded(0.6f), 3);
        }
    }

    void Flower()
    {
        // Five petals, 72 degrees apart, fill the circle. They share the root (0,0), which the dot
        // covers at the end. Only the x scale takes _turn.Width, so a turn changes a flower's
        // breadth and not its height.
        foreach (var (x, y, size) in new[] { (-66f, -70f, 1f), (-84f, -44f, 0.66f) })
            using (ink.At(_turn.X(x, y, HeadTurn.Hair), y, size, 0, size * _turn.Width(x)))
            {
                for (var i = 0; i < 5; i++)
                    using (ink.At(0, 0, 1, i * 72))
                        ink.Shape("M0,0 C-16,-8 -16,-28 0,-30 C16,-28 16,-8 0,0 Z", (Palette.White, HatColor.Lit(0.3f)), HatColor.Shaded(0.5f), 2.6f);
                ink.Dot(0, 0, 7, (Palette.Shine, Palette.Gold));
            }
    }

    void Goggles()
    {
        using var strap = AroundHair("M-124,-36 Q0,-98 124,-36 L124,-22 Q0,-84 -124,-22 Z");
        ink.Shape(strap, who.Clothes.Leather.Shaded(0.1f), who.Clothes.Leather.Shaded(0.6f), 2.6f);
        LocksOverBand();
        // At y -74 the lenses sit on the forehead, well above the eyes. The x scale is not
        // mirrored by side, so the highlight at LightSide * 6 falls on the lit half of both.
        foreach (var side in Sides)
            using (ink.At(_turn.X(side * 29, -74), -74, 1, 0, _turn.Width(side * 29)))
            {
                ink.Shape(Shapes.Oval(0, 0, 25), (Trim.Lit(0.3f), Trim.Shaded(0.2f)), Trim.Shaded(0.65f), 3);
                ink.Shape(Shapes.Oval(0, 0, 17), (Palette.Ice, Palette.Sky, Palette.Deep), Trim.Shaded(0.65f), 2.4f);
                ink.Oval(LightSide * 6, -7, 5, 4, Palette.White);
            }
    }

    void Headband()
    {
        // One outline serves twice: bent by Around for the shadow, and laid by AroundHair for the
        // band.
        const string Brim = "M-124,-26 C-60,-70 60,-70 124,-26 L124,-8 C60,-52 -60,-52 -124,-8 Z";
        ShadowOnHair(Brim);
        using var band = AroundHair(Brim);
        ink.Shape(band, (Main.Lit(0.3f), Main), Main.Shaded(0.6f), 3);
        LocksOverBand();
        ink.Shape(Around("M90,-38 C112,-40 128,-24 140,-2 C126,-4 122,-6 116,-8 C118,4 118,10 114,22 C100,10 92,-8 88,-26 Z"), (Main, Main.Shaded(0.25f)), Main.Shaded(0.6f), 3);
    }

    void Beret()
    {
        const string Brim = "M-88,-62 C-124,-110 -60,-156 10,-148 C80,-146 124,-108 92,-66 C50,-88 -40,-88 -88,-62 Z";
        ShadowOnHair(Brim);
        ink.Shape(Around(Brim), (HatColor.Lit(0.3f), HatColor, HatColor.Shaded(0.2f)), HatLine, 3.6f);
        // Retraces the lower edge of Brim backwards with the same control points, so the trim lies
        // exactly on it.
        ink.Line(Around("M-88,-62 C-40,-88 50,-88 92,-66"), Trim, 6);
        ink.Line(Around("M6,-148 Q8,-160 16,-164"), HatLine, 5);
    }

    void Crown()
    {
        // The lower edge bows up to y -111 in the middle, halfway between its ends at -104 and its
        // control point at -118.
        ink.Shape("M-40,-104 L-48,-148 L-22,-126 L0,-158 L22,-126 L48,-148 L40,-104 Q0,-118 -40,-104 Z", (Palette.Shine, Trim, Trim.Shaded(0.2f)), Trim.Shaded(0.65f), 3);
        ink.Dot(0, -126, 6, (Palette.White, Palette.Rose));
    }
}
