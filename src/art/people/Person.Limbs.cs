/*
 * Builds arms, legs, boots and hands from the joints of a pose. Legs and Sleeves pass those joints
 * to Limb or Bell, which return an outline, and give the result to Skin, Cloth, Folds or Grown to
 * paint. The outlines rest on Side, the unit vector across a limb; Between and Degrees place and
 * turn smaller pieces along it. Cuffs and hands are drawn around their own origin, with their
 * upper end turned back along the limb. Later pieces cover earlier ones, so the order of the calls
 * matters.
 */
using SkiaSharp;

namespace Veylorn.Art;

// Arms and legs, and the forms that they share.
sealed partial class Person
{
    /// <summary>An arm, a leg or a sleeve: three joints with its half width at each. It is round outside the bend and has a crease inside.</summary>
    /// <param name="isOpen">Without its upper end, where it grows out of the body.</param>
    static SKPath Limb(SKPoint a, SKPoint b, SKPoint c, float widthA, float widthB, float widthC, bool isOpen = false)
    {
        var (ab, bc) = (Side(a, b), Side(b, c));
        // The sign of the cross product tells which way the limb bends, and both vectors are
        // flipped to point outside. Down and then right gives (1,0) and (0,-1), a product of -1,
        // and so (-1,0) and (0,1): the lower left, outside that bend. A straight limb takes 1.
        var outer = ab.X * bc.Y - ab.Y * bc.X >= 0 ? 1 : -1;
        ab = new(ab.X * outer, ab.Y * outer);
        bc = new(bc.X * outer, bc.Y * outer);
        var (x, y) = (ab.X + bc.X, ab.Y + bc.Y);
        // The sum of the two unit vectors has the squared length 4 on a straight limb, 2 at a
        // right angle and 0 when folded flat. The floor of 1.1 prevents a division by zero and
        // keeps the corner within about 1.9 half widths of the joint; at a right angle it is 1.41
        // away.
        var square = MathF.Max(x * x + y * y, 1.1f);
        // So far from the joint the edges of both parts meet.
        var corner = new SKPoint(x * 2 / square * widthB, y * 2 / square * widthB);

        // The contour runs down the outer edge from a to c, round the end, and back up the inner
        // edge to a.
        var path = new SKPath();
        path.MoveTo(a.X + ab.X * widthA, a.Y + ab.Y * widthA);
        Swell(path, new(b.X + ab.X * widthB, b.Y + ab.Y * widthB), ab, widthA * 0.12f);
        // Here the corner is only a control point, which makes the outside round. On the way back
        // the path passes through the opposite corner itself, and that is the crease.
        path.QuadTo(b.X + corner.X, b.Y + corner.Y, b.X + bc.X * widthB, b.Y + bc.Y * widthB);
        Swell(path, new(c.X + bc.X * widthC, c.Y + bc.Y * widthC), bc, widthB * 0.16f);
        // Multiplying by outer undoes the flip, so the control point lies half a width beyond c,
        // straight on along the limb.
        path.QuadTo(c.X - bc.Y * outer * widthC * 0.5f, c.Y + bc.X * outer * widthC * 0.5f, c.X - bc.X * widthC, c.Y - bc.Y * widthC);
        // Negative, because bc points outside the bend, and the inner edge must bulge the other
        // way, out from the limb's middle.
        Swell(path, new(b.X - corner.X, b.Y - corner.Y), bc, -widthB * 0.16f);
        Swell(path, new(a.X - ab.X * widthA, a.Y - ab.Y * widthA), ab, -widthA * 0.12f);
        // The path is not closed, so a stroke leaves the upper end without a line.
        if (isOpen)
            return path;
        // Points back from a, away from b, and gives the closed form its round cap.
        var up = new SKPoint(ab.Y * outer * widthA, -ab.X * outer * widthA);
        path.CubicTo(a.X - ab.X * widthA + up.X, a.Y - ab.Y * widthA + up.Y, a.X + ab.X * widthA + up.X, a.Y + ab.Y * widthA + up.Y, a.X + ab.X * widthA, a.Y + ab.Y * widthA);
        path.Close();
        return path;
    }

    /// <summary>A line to a place that bulges a little to one side, as a muscle does.</summary>
    static void Swell(SKPath path, SKPoint to, SKPoint side, float by)
    {
        // The path must have a point already; the curve starts from there.
        var from = path.LastPoint;
        // A quadratic curve reaches half as far as its control point, so by * 2 gives a bulge of
        // about by: for a widthA of 18 that is 18 * 0.12 = 2.16. At 0.45 the belly sits slightly
        // nearer the start.
        path.QuadTo(from.X + (to.X - from.X) * 0.45f + side.X * by * 2, from.Y + (to.Y - from.Y) * 0.45f + side.Y * by * 2, to.X, to.Y);
    }

    /// <summary>A sleeve that is widest at its open end.</summary>
    static SKPath Bell(SKPoint a, SKPoint b, SKPoint c, float widthA, float widthB, float widthC, bool isOpen = false)
    {
        var (ab, bc) = (Side(a, b), Side(b, c));
        // The mean of both vectors bends each edge past the elbow in one sweep, with no crease.
        // The hem's control point lies 9 beyond c, so the hem itself bows out by 4.5.
        var (middle, hem) = (new SKPoint((ab.X + bc.X) / 2, (ab.Y + bc.Y) / 2), new SKPoint(-bc.Y * 9, bc.X * 9));
        var path = new SKPath();
        path.MoveTo(a.X + ab.X * widthA, a.Y + ab.Y * widthA);
        path.QuadTo(b.X + middle.X * widthB, b.Y + middle.Y * widthB, c.X + bc.X * widthC, c.Y + bc.Y * widthC);
        path.QuadTo(c.X + hem.X, c.Y + hem.Y, c.X - bc.X * widthC, c.Y - bc.Y * widthC);
        path.QuadTo(b.X - middle.X * widthB, b.Y - middle.Y * widthB, a.X - ab.X * widthA, a.Y - ab.Y * widthA);
        if (isOpen)
            return path;
        path.QuadTo(a.X + ab.Y * widthA, a.Y - ab.X * widthA, a.X + ab.X * widthA, a.Y + ab.Y * widthA);
        path.Close();
        return path;
    }

    /// <summary>The direction to the left of the way from one point to the other, of length 1.</summary>
    static SKPoint Side(SKPoint from, SKPoint to)
    {
        var (x, y) = (to.X - from.X, to.Y - from.Y);
        // Two equal points give (0,0) instead of a division by zero; below a distance of 0.01 the
        // result is shorter than 1.
        var length = Math.Max(0.01f, MathF.Sqrt(x * x + y * y));
        return new(y / length, -x / length);
    }

    /// <summary>
    /// A share of 0 gives a and 1 gives b. It is not clamped, so other values run on past the ends.
    /// </summary>
    static SKPoint Between(SKPoint a, SKPoint b, float share) => new(a.X + (b.X - a.X) * share, a.Y + (b.Y - a.Y) * share);

    /// <summary>
    /// Clockwise from straight up: a point above gives 0, one to the right 90, one below 180. Used
    /// as a rotation about the first point, it turns a drawing's upper end towards the second.
    /// </summary>
    static float Degrees(SKPoint from, SKPoint to) => MathF.Atan2(to.X - from.X, from.Y - to.Y) * 180 / MathF.PI;

    /// <summary>A limb that grows out of a body in the same cloth: no line parts them.</summary>
    void Grown(Func<bool, SKPath> limb, SKColor color)
    {
        // The function is called twice and each path is disposed here, so it must return a new one
        // every time. The closed form is filled; only the open one gets a contour.
        using var whole = limb(false);
        Folds(whole, (color.Lit(0.2f), color, color.Shaded(0.16f)), color);
        using var open = limb(true);
        ink.Line(open, LineOf(color), Thin);
    }

    void Legs(Pose pose)
    {
        var isLong = who.Clothes.Bottom is Bottom.Trousers or Bottom.Tassets;
        var cloth = who.Clothes.Bottom == Bottom.Tassets ? Leather.Shaded(0.2f) : Second.Mix(Palette.Ink, IsWoman ? 0 : 0.18f);
        foreach (var side in Sides)
        {
            var (hip, knee, foot) = (_spine.At(side * 23 * Thick, 292), side < 0 ? pose.LeftKnee : pose.RightKnee, side < 0 ? pose.LeftFoot : pose.RightFoot);
            // Both values on the right are worked out before either is assigned, so each starts
            // from the old foot. The knee goes to 0.6 of the way to the new one. Under a gown no
            // leg is painted, only the boot.
            if (who.Clothes.Bottom == Bottom.Gown)
                (foot, knee) = (UnderHem(foot), Between(hip, UnderHem(foot), 0.6f));
            // What hangs over the legs casts its shadow on them.
            if (isLong)
            {
                using var leg = Limb(hip, knee, foot, 29 * Thick, 21 * Thick, 16 * Thick);
                Folds(leg, (cloth.Shaded(0.5f), cloth, cloth.Shaded(0.16f)), cloth);
                ink.Line(leg, LineOf(cloth), Thin);
            }
            else if (who.Clothes.Bottom != Bottom.Gown)
            {
                // The bare leg is painted whole, and shorts then cover it down to 0.52 of the
                // thigh. Their half widths of 29 to 27 exceed the 26 of the leg, so that no skin
                // shows beside them.
                Skin(Limb(hip, knee, foot, 26 * Thick, 17 * Thick, 12 * Thick), shadow: 0.9f);
                if (who.Clothes.Bottom == Bottom.Shorts)
                    Cloth(Limb(hip, Between(hip, knee, 0.3f), Between(hip, knee, 0.52f), 29 * Thick, 28 * Thick, 27 * Thick), cloth);
            }
            Boot(side, knee, foot, isLong);
        }
    }

    /// <summary>Whoever wears a gown takes small steps.</summary>
    SKPoint UnderHem(SKPoint foot)
    {
        // With the middle at x 0, a foot at (90,500) goes to (62,526). As y grows downwards, 526
        // is the highest place allowed, and a lower foot keeps its y.
        var middle = _spine.At(0, 520).X;
        return new(Math.Clamp(foot.X, middle - 62, middle + 62), MathF.Max(foot.Y, 526));
    }

    void Boot(float side, SKPoint knee, SKPoint foot, bool isLong)
    {
        // Boots reach higher on bare legs.
        var top = Between(knee, foot, isLong ? 0.34f : 0.1f);
        var boot = who.Job == Job.Knight ? Metal : Leather;
        // A copy, because Transform changes a path in place and the one from Shapes.Svg is to stay
        // as it was.
        using var shoe = new SKPath(Shapes.Svg("M-15,-30 L14,-30 C14,-14 18,-6 27,2 C41,13 37,27 20,27 L-9,27 C-23,27 -20,4 -15,-30 Z"));
        // The order is mirror and scale, turn, then move to the foot; moved first, the shoe would
        // be turned about the wrong point. It takes 0.4 of the shin's tilt: 20 degrees become 8,
        // and the sole stays nearly flat.
        shoe.Transform(SKMatrix.CreateScale(side * Thick, Thick).PostConcat(SKMatrix.CreateRotationDegrees(Degrees(foot, top) * 0.4f)).PostConcat(SKMatrix.CreateTranslation(foot.X, foot.Y)));
        using var shaft = Limb(Between(top, foot, isLong ? 0.24f : 0.14f), Between(top, foot, 0.5f), new(foot.X, foot.Y - 12), 21 * Thick, 19 * Thick, 14 * Thick);
        // Joined into one shape, so that no contour runs between shaft and shoe.
        using var whole = shaft.Op(shoe, SKPathOp.Union);
        Cloth(whole, boot);
        ink.Line(Shapes.Polygon(foot.X - side * 12 * Thick, foot.Y + 23 * Thick, foot.X + side * 26 * Thick, foot.Y + 23 * Thick), LineOf(boot), 5);
        using (ink.At(top.X, top.Y, Thick, Degrees(foot, top)))
            Cloth("M-23,-7 Q0,-1 23,-7 L24,7 Q0,14 -24,7 Z", who.Job == Job.Knight ? Trim : boot.Lit(0.3f), 2.8f);
    }

    void Sleeves(float side, SKPoint elbow, SKPoint hand, Grip grip = Grip.Loose)
    {
        // The lift below is 0.16 of the elbow's height above the shoulder: 50 gives 8, from 75 on
        // it stays at 12, and a hanging arm gives 0.
        var shoulder = _spine.At(side * (Shoulder - 9), 146);
        // A raised arm lifts its shoulder.
        shoulder.Y -= Math.Clamp((shoulder.Y - elbow.Y) * 0.16f, 0, 12);
        // Sleeves other than the wide one end here, at 0.78 of the forearm; the cuff and the hand
        // cover the rest.
        var wrist = Between(elbow, hand, 0.78f);
        var (root, bend) = (shoulder, elbow);
        // Of an arm that is folded up one sees the forearm only.
        var (upper, fore) = (Side(shoulder, elbow), Side(elbow, hand));
        // The product of the two unit vectors is the cosine of the bend, so -0.85 means a turn of
        // more than about 148 degrees. Root and bend then move down, and the three joints span the
        // forearm only.
        var isFolded = upper.X * fore.X + upper.Y * fore.Y < -0.85f;
        if (isFolded)
            (root, bend) = (elbow, Between(elbow, wrist, 0.5f));
        var isShirt = who.Clothes.Top is Top.Vest or Top.Plate;
        // The first match wins, so a vest sets the colour before a plate sleeve can.
        var sleeve = who.Clothes switch
        {
            { Top: Top.Vest } => Second.Lit(0.25f),
            { Sleeve: Sleeve.Plate } => Palette.Steel.Lit(0.1f),
            { Top: Top.Plate, Sleeve: Sleeve.Bare } => Metal,
            { Top: Top.Plate, Sleeve: Sleeve.Fitted } => Leather.Shaded(0.1f),
            _ => Main,
        };
        // The contour stays open only where the sleeve grows out of the body: not for a shirt
        // under vest or plate, and not for a folded arm. The wrist's width c is not scaled by
        // Thick.
        SKPath Arm(float a, float b, float c, bool isOpen) => Limb(root, bend, wrist, a * Thick, b * Thick, c, isOpen && !isShirt && !isFolded);
        switch (who.Clothes.Sleeve)
        {
            case Sleeve.Wide:
            {
                // The hand goes first, so that the wide opening hangs over it. This case returns
                // early and gets no cuff.
                Hand(elbow, hand, grip);
                SKPath Bells(bool isOpen) => Bell(shoulder, elbow, Between(elbow, hand, 0.84f), 19 * Thick, 21, 31, isOpen && !isShirt);
                Grown(Bells, sleeve);
                // The strip of trim reaches 40 to each side and the opening only 31, so the clip
                // cuts it to the sleeve.
                using (ink.Inside(Bells(false)))
                {
                    var (edge, across) = (Between(elbow, hand, 0.84f), Side(elbow, hand));
                    ink.Line(Shapes.Polygon(edge.X + across.X * 40, edge.Y + across.Y * 40, edge.X - across.X * 40, edge.Y - across.Y * 40), Trim, 9);
                }
                return;
            }
            case Sleeve.Puffed:
                // The lower sleeve starts halfway down the upper arm, where the puff will cover
                // its end. A folded arm shows no upper arm and so gets no puff.
                Cloth(Limb(isFolded ? root : Between(shoulder, elbow, 0.5f), bend, wrist, 13 * Thick, 13 * Thick, 11), Second);
                if (isFolded)
                    break;
                var puff = Between(shoulder, elbow, 0.26f);
                using (ink.At(puff.X, puff.Y, Thick, Degrees(puff, shoulder)))
                    Cloth("M-17,-19 C-30,-12 -34,16 -20,28 Q0,36 20,28 C34,16 30,-12 17,-19 Q0,-28 -17,-19 Z", sleeve);
                break;
            case Sleeve.Bare:
                Skin(Arm(15, 12.5f, 10.5f, false));
                // This leaves the switch only; the cuff and the hand still follow.
                if (isFolded)
                    break;
                if (isShirt)
                    using (ink.At(shoulder.X, shoulder.Y, Thick, Degrees(elbow, shoulder)))
                        Cloth("M-19,-8 C-25,4 -25,18 -24,27 Q0,37 24,27 C25,18 25,4 19,-8 Q0,-25 -19,-8 Z", sleeve);
                else
                    Grown(isOpen => Limb(shoulder, Between(shoulder, elbow, 0.2f), Between(shoulder, elbow, 0.36f), 19 * Thick, 21 * Thick, 20 * Thick, isOpen), sleeve);
                break;
            default:
                Grown(isOpen => Arm(18, 15, 12.5f, isOpen), sleeve);
                break;
        }
        var isPlate = who.Clothes.Sleeve == Sleeve.Plate;
        // The drawing's upper end points to the elbow, so negative y lies on the forearm. The cuff
        // hides the end of the sleeve, and the hand comes after it.
        using (ink.At(hand.X, hand.Y, Thick, Degrees(hand, elbow)))
        {
            Cloth("M-16,-56 Q0,-51 16,-56 C18,-40 14,-24 13,-12 Q0,-7 -13,-12 C-14,-24 -18,-40 -16,-56 Z", isPlate ? Metal : Leather);
            ink.Line("M-14,-46 Q0,-41 14,-46", (isPlate ? Trim : Leather.Lit(0.35f)), 3.5f);
        }
        Hand(elbow, hand, grip);
        if (!isPlate)
            return;
        // The shoulder plate comes last, over sleeve and arm, and is mirrored by its x scale.
        using (ink.At(shoulder.X + side * 2, shoulder.Y - 8, Thick, side * 8, side * Thick))
        {
            Cloth("M-26,20 C-28,-16 6,-30 30,-14 C46,0 44,30 34,46 C24,34 -4,26 -26,20 Z", Metal);
            ink.Line("M-24,15 C0,20 24,30 34,40", Trim, 5);
            ink.Fill("M-14,-4 C-6,-16 10,-18 20,-12 C12,-10 0,-6 -8,6 Z", Palette.White.Clear(0.8f));
        }
    }

    /// <summary>What one sees of a hand: metal, leather or skin, and its contour.</summary>
    (Tone Tone, SKColor Line) Glove
    {
        get
        {
            // Only plate and fitted sleeves bring a glove with them; otherwise the hand is bare
            // and takes the contour of the skin.
            var color = who.Clothes.Sleeve switch { Sleeve.Plate => Metal, Sleeve.Fitted => Leather, _ => _skin };
            return ((color.Lit(0.25f), color), color == _skin ? _skinLine : LineOf(color));
        }
    }

    void Hand(SKPoint elbow, SKPoint hand, Grip grip = Grip.Loose)
    {
        var (tone, line) = Glove;
        // The wrist is at negative y and the fingers point to positive y, away from the elbow. A
        // grip without its own case gets the loose hand.
        using (ink.At(hand.X, hand.Y, Thick * 1.08f, Degrees(hand, elbow)))
            switch (grip)
            {
                case Grip.Open:
                    ink.Shape("M-10,-11 C-13,-3 -13,1 -13,5 C-18,9 -23,16 -20,20 C-16,22 -13,17 -9,13 C-11,21 -11,29 -6,29 C-2,29 -2,21 -1,15 C1,22 3,28 7,27 C11,25 8,17 7,12 C10,17 15,20 17,17 C19,13 13,7 12,2 C16,1 22,-3 21,-8 C18,-11 13,-7 10,-11 Z", tone, line, 2.6f);
                    break;
                case Grip.Pointing:
                    ink.Shape("M-10,-11 C-14,-2 -14,8 -10,14 L-9,36 C-8,42 -1,42 0,36 L0,18 C6,20 12,16 13,9 C14,1 12,-6 10,-11 Z", tone, line, 2.6f);
                    ink.Line("M0,18 L0,9 M6,18 L6,10 M-12,2 Q-4,6 4,2", line.Clear(0.7f), 2);
                    break;
                default:
                    ink.Shape("M-10,-11 C-15,-3 -15,7 -12,13 C-10,20 -4,21 -1,19 C3,21 9,18 11,13 C14,6 12,-5 10,-11 Z", tone, line, 2.6f);
                    ink.Line("M-5,18 L-4,9 M2,18.5 L2,9 M-13,2 C-8,4 -6,8 -7,13", line.Clear(0.7f), 2);
                    break;
            }
    }

    /// <summary>Fingers around a shaft, which stands upright here.</summary>
    void Fingers()
    {
        var (tone, line) = Glove;
        // Drawn at the current origin, so the caller must have set place and turn. The three lines
        // below start at the notches of this contour, (13,-7), (13,1) and (12,9); change them
        // together.
        ink.Shape("M-12,-12 C-8,-18 6,-19 12,-15 C16,-12 15,-8 13,-7 C17,-5 16,0 13,1 C16,3 15,8 12,9 C14,13 10,17 4,17 C-3,18 -11,16 -13,9 C-15,2 -15,-7 -12,-12 Z", tone, line, 2.6f);
        ink.Line("M13,-7 L0,-8 M13,1 L-1,1 M12,9 L0,10", line.Clear(0.75f), 2.2f);
    }
}
