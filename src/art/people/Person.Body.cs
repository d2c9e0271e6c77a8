using SkiaSharp;

namespace Veylorn.Art;

sealed partial class Person
{
    const float Thin = 3.2f, Waist = 236;

    float Shoulder => who.Build switch { Build.Child => 50, Build.Slim => 56, Build.Sturdy => 80, _ => 62 } - (IsWoman ? 5 : 0);
    float Middle => who.Build switch { Build.Child => 39, Build.Slim => 37, Build.Sturdy => 60, _ => 44 } - (IsWoman ? 4 : 0);
    float Thick => who.Build switch { Build.Sturdy => 1.3f, Build.Usual => 1.04f, _ => 0.95f };

    SKColor Main => who.Clothes.Main;
    SKColor Second => who.Clothes.Second;
    SKColor Trim => who.Clothes.Trim;
    SKColor Leather => who.Clothes.Leather;
    SKColor Metal => who.Rarity >= 5 ? Palette.Hex(0xF3E3B8) : Palette.Silver;

    static SKColor LineOf(SKColor color) => color.Shaded(0.62f);

    void Cloth(SKPath path, SKColor color, float width = Thin) =>
        ink.Shape(path, (color.Lit(0.2f), color, color.Shaded(0.22f)), LineOf(color), width);

    void Cloth(string path, SKColor color, float width = Thin) => Cloth(Shapes.Svg(path), color, width);

    /// <summary>An arm, a leg or a sleeve: three places with its half width at each.</summary>
    static SKPath Limb(SKPoint a, SKPoint b, SKPoint c, float widthA, float widthB, float widthC)
    {
        var (ab, bc) = (Side(a, b), Side(b, c));
        var middle = new SKPoint((ab.X + bc.X) / 2, (ab.Y + bc.Y) / 2);
        var (endX, endY) = (c.X - bc.Y * widthC * 0.35f, c.Y + bc.X * widthC * 0.35f);
        return Shapes.Curve(true,
            a.X + ab.X * widthA, a.Y + ab.Y * widthA, b.X + middle.X * widthB, b.Y + middle.Y * widthB, c.X + bc.X * widthC, c.Y + bc.Y * widthC,
            endX, endY, c.X - bc.X * widthC, c.Y - bc.Y * widthC, b.X - middle.X * widthB, b.Y - middle.Y * widthB, a.X - ab.X * widthA, a.Y - ab.Y * widthA);
    }

    /// <summary>A sleeve that is widest at its open end.</summary>
    static SKPath Bell(SKPoint a, SKPoint b, SKPoint c, float widthA, float widthB, float widthC)
    {
        var (ab, bc) = (Side(a, b), Side(b, c));
        var (middle, hem) = (new SKPoint((ab.X + bc.X) / 2, (ab.Y + bc.Y) / 2), new SKPoint(-bc.Y * 9, bc.X * 9));
        var path = new SKPath();
        path.MoveTo(a.X + ab.X * widthA, a.Y + ab.Y * widthA);
        path.QuadTo(b.X + middle.X * widthB, b.Y + middle.Y * widthB, c.X + bc.X * widthC, c.Y + bc.Y * widthC);
        path.QuadTo(c.X + hem.X, c.Y + hem.Y, c.X - bc.X * widthC, c.Y - bc.Y * widthC);
        path.QuadTo(b.X - middle.X * widthB, b.Y - middle.Y * widthB, a.X - ab.X * widthA, a.Y - ab.Y * widthA);
        path.QuadTo(a.X + ab.Y * widthA, a.Y - ab.X * widthA, a.X + ab.X * widthA, a.Y + ab.Y * widthA);
        path.Close();
        return path;
    }

    /// <summary>The direction to the left of the way from one point to the other, of length 1.</summary>
    static SKPoint Side(SKPoint from, SKPoint to)
    {
        var (x, y) = (to.X - from.X, to.Y - from.Y);
        var length = Math.Max(0.01f, MathF.Sqrt(x * x + y * y));
        return new(y / length, -x / length);
    }

    static SKPoint Between(SKPoint a, SKPoint b, float share) => new(a.X + (b.X - a.X) * share, a.Y + (b.Y - a.Y) * share);

    static float Degrees(SKPoint from, SKPoint to) => MathF.Atan2(to.X - from.X, from.Y - to.Y) * 180 / MathF.PI;

    void Behind(Pose pose)
    {
        if (who.Clothes.HasCape)
        {
            var color = who.Job == Job.Healer ? Second : who.Clothes.Top == Top.Plate ? Main : Second.Mix(Main, 0.35f);
            const string Cape = "M-50,116 C-92,140 -112,240 -128,340 C-138,400 -134,440 -152,476 C-116,470 -94,482 -74,490 C-44,476 -20,486 4,494 C30,478 56,488 80,482 C102,488 122,470 154,470 C134,430 138,390 126,336 C110,240 92,140 50,116 Z";
            Cloth(Cape, color);
            using (ink.Inside(Cape))
            {
                ink.Line("M-72,200 C-86,320 -84,420 -96,520 M-36,260 C-44,360 -40,440 -46,520 M36,260 C46,360 40,440 48,520 M74,200 C88,320 86,420 100,520", color.Shaded(0.45f).Clear(0.6f), 4);
                ink.Line("M-152,470 C-116,464 -94,476 -74,484 C-44,470 -20,480 4,488 C30,472 56,482 80,476 C102,482 122,464 154,464", Trim, 9);
            }
        }
        if (who.Arm == Arm.Bow)
            using (ink.At(58, 150, 1, 24))
            {
                foreach (var x in new[] { -9f, 2f, 12f })
                {
                    ink.Line(Shapes.Polygon(x, -66, x, 0), Palette.Bark, 4);
                    ink.Shape(Shapes.Polygon(x - 7, -76, x, -66, x + 7, -76, x + 7, -52, x, -42, x - 7, -52), (Palette.White, Main.Lit(0.3f)), LineOf(Main), 2.2f);
                }
                Cloth(Shapes.Box(-20, -34, 22, 90, 10), Leather);
                ink.Box(-20, -30, 22, -20, 3, Trim);
            }
    }

    void Body(Pose pose)
    {
        Legs(pose);
        Lower();
        Torso();
        Sleeves(-1, pose.LeftElbow, pose.LeftHand);
        Sleeves(1, pose.RightElbow, pose.RightHand);
        Neck();
        HangingHair();
    }

    void InFront(Pose pose)
    {
        if (who.Arm is Arm.None)
            return;
        using (ink.At(pose.RightHand.X, pose.RightHand.Y, 1, pose.Weapon))
            Weapons.Draw(ink, who.Arm, who.Rarity, Main, Trim);
        Hand(pose.RightElbow, pose.RightHand);
        if (who.Job == Job.Knight && who.Arm != Arm.Shield)
            using (ink.At(pose.LeftHand.X - 8, pose.LeftHand.Y - 6, 0.78f, -6))
                Weapons.Draw(ink, Arm.Shield, who.Rarity, Main, Trim);
    }

    void Legs(Pose pose)
    {
        var isLong = who.Clothes.Bottom is Bottom.Trousers or Bottom.Tassets;
        var cloth = who.Clothes.Bottom == Bottom.Tassets ? Leather.Shaded(0.2f) : Second.Mix(Palette.Ink, IsWoman ? 0 : 0.18f);
        foreach (var side in Sides)
        {
            var (hip, knee, foot) = (new SKPoint(side * 23 * Thick, 292), side < 0 ? pose.LeftKnee : pose.RightKnee, side < 0 ? pose.LeftFoot : pose.RightFoot);
            if (isLong)
                Cloth(Limb(hip, knee, foot, 27 * Thick, 21 * Thick, 15 * Thick), cloth);
            else
            {
                ink.Shape(Limb(hip, knee, foot, 23 * Thick, 17 * Thick, 13 * Thick), (_skin, _skin.Mix(_skinShade, 0.2f)), _skinLine, Thin);
                if (who.Clothes.Bottom == Bottom.Shorts)
                    Cloth(Limb(hip, Between(hip, knee, 0.3f), Between(hip, knee, 0.52f), 28 * Thick, 27 * Thick, 25 * Thick), cloth);
            }
            // Boots reach higher on bare legs.
            var top = Between(knee, foot, isLong ? 0.34f : 0.1f);
            var boot = who.Job == Job.Knight ? Metal : Leather;
            using var shoe = new SKPath(Shapes.Svg("M-14,-30 L13,-30 C13,-12 17,-4 25,4 C37,15 31,26 17,26 L-8,26 C-20,26 -19,6 -14,-30 Z"));
            shoe.Transform(SKMatrix.CreateScale(side * Thick, Thick).PostConcat(SKMatrix.CreateRotationDegrees(Degrees(foot, top) * 0.4f)).PostConcat(SKMatrix.CreateTranslation(foot.X, foot.Y)));
            using var shaft = Limb(top, Between(top, foot, 0.5f), new(foot.X, foot.Y - 12), 20 * Thick, 18 * Thick, 14 * Thick);
            Cloth(shaft.Op(shoe, SKPathOp.Union), boot);
            var cuff = Side(top, foot);
            ink.Line(Shapes.Polygon(top.X + cuff.X * 20 * Thick, top.Y + cuff.Y * 20 * Thick, top.X - cuff.X * 20 * Thick, top.Y - cuff.Y * 20 * Thick), LineOf(boot), 13);
            ink.Line(Shapes.Polygon(top.X + cuff.X * 20 * Thick, top.Y + cuff.Y * 20 * Thick, top.X - cuff.X * 20 * Thick, top.Y - cuff.Y * 20 * Thick), who.Job == Job.Knight ? Trim : boot.Lit(0.35f), 8);
        }
    }

    void Lower()
    {
        float m = Middle + 3;
        switch (who.Clothes.Bottom)
        {
            case Bottom.Skirt:
                var skirt = Shapes.Svg(FormattableString.Invariant(
                    $"M{-m},{Waist - 8} C{-m - 18},280 -78,326 -92,360 C-74,374 -62,364 -48,374 C-32,384 -18,370 0,380 C18,370 32,384 48,374 C62,364 74,374 92,360 C78,326 {m + 18},280 {m},{Waist - 8} Z"));
                Cloth(skirt, who.Clothes.Top == Top.Plate ? Main : Second);
                using (ink.Inside(skirt))
                {
                    var color = who.Clothes.Top == Top.Plate ? Main : Second;
                    ink.Line("M-30,256 Q-44,320 -50,376 M-10,256 Q-14,320 -16,380 M10,256 Q14,320 16,380 M30,256 Q44,320 50,376", color.Shaded(0.4f).Clear(0.55f), 3);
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
                    ink.Line("M-34,270 C-48,380 -56,460 -62,548 M34,270 C48,380 56,460 62,548", color2.Shaded(0.42f).Clear(0.5f), 3.4f);
                    ink.Fill("M-17,228 L17,228 C22,340 26,450 30,560 L-30,560 C-26,450 -22,340 -17,228 Z", (Second.Lit(0.15f), Second.Shaded(0.12f)));
                    ink.Line("M-17,228 C-22,340 -26,450 -30,560 M17,228 C22,340 26,450 30,560", Trim, 4);
                    ink.Line("M-108,494 C-84,510 -64,498 -44,508 C-22,518 -8,502 10,512 C32,518 46,500 64,508 C80,510 94,502 108,494", Trim, 7);
                    ink.Fill(Shapes.Star(0, 448, 15, 7, who.Job == Job.Healer ? 4 : 5), Trim);
                }
                break;
            case Bottom.Tassets:
                foreach (var side in Sides)
                    using (ink.At(0, 0, 1, 0, side))
                    {
                        Cloth(FormattableString.Invariant($"M6,{Waist} L{m + 4},{Waist} C{m + 26},280 {m + 30},320 {m + 22},352 L38,368 L10,340 Z"), Metal);
                        ink.Line(FormattableString.Invariant($"M{m + 22},350 L38,364 L12,338 M12,290 L{m + 24},296"), Trim, 4.5f);
                    }
                Cloth(FormattableString.Invariant($"M-17,{Waist} L17,{Waist} L21,380 L0,396 L-21,380 Z"), Main);
                ink.Fill(Shapes.Star(0, 340, 13, 5, 4), Trim);
                break;
            default:
                Cloth(FormattableString.Invariant($"M{-m},{Waist - 8} C{-m - 8},270 {-m - 10},300 {-m - 14},330 C-30,344 -14,330 0,322 C14,330 30,344 {m + 14},330 C{m + 10},300 {m + 8},270 {m},{Waist - 8} Z"),
                    who.Clothes.Top == Top.Vest ? Second : Main);
                ink.Line(FormattableString.Invariant($"M{-m - 12},322 C-30,336 -14,322 0,314 C14,322 30,336 {m + 12},322"), Trim, 4);
                break;
        }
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
        Cloth(body, top switch { Top.Vest => Second.Lit(0.25f), Top.Plate => Metal, _ => Main });
        using (ink.Inside(body))
            switch (top)
            {
                case Top.Vest:
                    Cloth(FormattableString.Invariant($"M-24,100 L{-s - 12},120 L{-m - 14},260 L-13,260 C-10,200 -20,150 -24,100 Z M24,100 L{s + 12},120 L{m + 14},260 L13,260 C10,200 20,150 24,100 Z"), Main);
                    ink.Line("M-13,176 L13,188 M13,176 L-13,188 M-12,200 L12,212 M12,200 L-12,212", Trim, 3.4f);
                    break;
                case Top.Coat:
                    ink.Fill("M-24,100 L24,100 L11,250 L-11,250 Z", (Second.Lit(0.3f), Second));
                    Cloth("M-26,104 L-44,138 L-30,150 L-10,214 L-8,176 Z M26,104 L44,138 L30,150 L10,214 L8,176 Z", Main.Lit(0.2f));
                    foreach (var y in new[] { 186f, 208f, 229f })
                        foreach (var side in Sides)
                            ink.Shape(Shapes.Oval(side * 25, y, 4.6f), (Palette.White, Trim), LineOf(Trim), 1.8f);
                    break;
                case Top.Plate:
                    ink.Fill(FormattableString.Invariant($"M0,120 L{s},176 L{m + 6},260 L0,260 Z"), Palette.Steel.Clear(0.35f));
                    ink.Fill("M-40,136 C-28,130 -14,136 -10,150 C-24,160 -36,156 -40,136 Z", Palette.White.Clear(0.75f));
                    ink.Line(FormattableString.Invariant($"M{-s},168 Q0,206 {s},168 M0,186 L0,250"), Trim, 5);
                    ink.Shape("M0,148 L15,166 L0,190 L-15,166 Z", (Main.Lit(0.55f), Main), LineOf(Trim), 2.8f);
                    break;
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
                    ink.Line(FormattableString.Invariant($"M{-s - 4},134 L{m + 4},236"), LineOf(Leather), 15);
                    ink.Line(FormattableString.Invariant($"M{-s - 4},134 L{m + 4},236"), Leather.Lit(0.15f), 10);
                    break;
            }
        // A belt where it would be worn.
        Cloth(Shapes.Box(-m - 5, Waist - 9, m + 5, Waist + 8, 5), top is Top.Dress ? Second : Leather, 2.8f);
        ink.Shape(Shapes.Box(-11, Waist - 12, 11, Waist + 11, 5), (Trim.Lit(0.6f), Trim), LineOf(Trim), 2.6f);
        ink.Box(-5, Waist - 6, 5, Waist + 5, 2, Leather.Shaded(0.35f));
    }

    void Sleeves(float side, SKPoint elbow, SKPoint hand)
    {
        var shoulder = new SKPoint(side * (Shoulder - 9), 144);
        var wrist = Between(elbow, hand, 0.78f);
        var sleeve = who.Clothes.Top switch { Top.Vest => Second.Lit(0.25f), Top.Plate => Leather.Shaded(0.1f), _ => Main };
        switch (who.Clothes.Sleeve)
        {
            case Sleeve.Wide:
            {
                Hand(elbow, hand);
                using var bell = Bell(shoulder, elbow, Between(elbow, hand, 0.84f), 18 * Thick, 21, 31);
                Cloth(bell, sleeve);
                using (ink.Inside(bell))
                {
                    var (edge, across) = (Between(elbow, hand, 0.84f), Side(elbow, hand));
                    ink.Line(Shapes.Polygon(edge.X + across.X * 40, edge.Y + across.Y * 40, edge.X - across.X * 40, edge.Y - across.Y * 40), Trim, 9);
                }
                return;
            }
            case Sleeve.Puffed:
                Cloth(Limb(Between(shoulder, elbow, 0.5f), elbow, wrist, 13 * Thick, 13 * Thick, 11), Second);
                var puff = Between(shoulder, elbow, 0.26f);
                using (ink.At(puff.X, puff.Y, Thick, Degrees(puff, shoulder)))
                    Cloth("M-17,-19 C-30,-12 -34,16 -20,28 Q0,36 20,28 C34,16 30,-12 17,-19 Q0,-28 -17,-19 Z", sleeve);
                break;
            case Sleeve.Bare:
                ink.Shape(Limb(shoulder, elbow, wrist, 15 * Thick, 12.5f * Thick, 10), (_skin, _skin.Mix(_skinShade, 0.15f)), _skinLine, Thin);
                Cloth(Limb(shoulder, Between(shoulder, elbow, 0.16f), Between(shoulder, elbow, 0.28f), 19 * Thick, 21, 18), sleeve);
                break;
            default:
                Cloth(Limb(shoulder, elbow, wrist, 17 * Thick, 14.5f * Thick, 12), sleeve);
                break;
        }
        var isPlate = who.Clothes.Sleeve == Sleeve.Plate;
        Cloth(Limb(Between(elbow, hand, 0.2f), Between(elbow, hand, 0.5f), Between(elbow, hand, 0.8f), 15 * Thick, 14 * Thick, 12), isPlate ? Metal : Leather);
        Hand(elbow, hand);
        if (!isPlate)
            return;
        using (ink.At(shoulder.X + side * 2, shoulder.Y - 8, Thick, side * 8, side * Thick))
        {
            Cloth("M-26,20 C-28,-16 6,-30 30,-14 C46,0 44,30 34,46 C24,34 -4,26 -26,20 Z", Metal);
            ink.Line("M-24,15 C0,20 24,30 34,40", Trim, 5);
            ink.Fill("M-14,-4 C-6,-16 10,-18 20,-12 C12,-10 0,-6 -8,6 Z", Palette.White.Clear(0.8f));
        }
    }

    void Hand(SKPoint elbow, SKPoint hand)
    {
        var isGloved = who.Clothes.Sleeve is Sleeve.Plate or Sleeve.Fitted;
        var color = isGloved ? who.Clothes.Sleeve == Sleeve.Plate ? Metal : Leather : _skin;
        var line = isGloved ? LineOf(color) : _skinLine;
        using (ink.At(hand.X, hand.Y, Thick, Degrees(hand, elbow)))
        {
            ink.Shape("M-11,-9 C-15,2 -13,13 -6,16 C2,19 12,15 13,5 C14,-3 12,-8 10,-11 Z", (color.Lit(0.2f), color), line, 2.8f);
            ink.Line("M-3,15 L-2,7 M4,15.5 L4,8", line.Clear(0.7f), 2);
        }
    }

    void Neck()
    {
        const string Throat = "M-19,78 L19,78 C19,100 22,110 32,118 Q0,142 -32,118 C-22,110 -19,100 -19,78 Z";
        ink.Shape(Throat, (_skinShade, _skin), _skinLine, Thin);
        ink.Soft(Shapes.Oval(0, 90, 20, 10), _skinShade.Mix(_skinLine, 0.25f).Clear(0.7f), 4);
        float s = Shoulder;
        switch (who.Clothes.Collar)
        {
            case Collar.High:
                Cloth("M-38,128 C-36,108 -30,96 -24,90 C-18,104 -8,116 0,122 C8,116 18,104 24,90 C30,96 36,108 38,128 C20,142 -20,142 -38,128 Z", Main.Lit(0.1f));
                ink.Line("M-24,92 C-18,106 -8,118 0,124 C8,118 18,106 24,92", Trim, 4);
                ink.Shape(Shapes.Oval(0, 128, 7), (Palette.White, who.Face.EyeColor), LineOf(Trim), 2.4f);
                break;
            case Collar.Scarf:
                Cloth("M24,116 C56,130 78,150 104,148 C96,166 92,176 98,192 C66,190 36,160 18,136 Z", Second == Main ? Trim : Second);
                Cloth("M-46,108 C-36,92 36,92 46,108 C50,128 30,144 0,146 C-30,144 -50,128 -46,108 Z", Second);
                ink.Line("M-36,116 Q0,132 36,114 M-26,132 Q2,140 24,130", Second.Shaded(0.4f).Clear(0.6f), 3);
                break;
            case Collar.Fur:
                Cloth("M-58,124 C-66,108 -50,98 -42,104 C-38,90 -22,94 -20,102 C-10,110 10,110 20,102 C22,94 38,90 42,104 C50,98 66,108 58,124 C66,136 54,148 44,144 C38,156 22,154 18,146 C10,156 -10,156 -18,146 C-22,154 -38,156 -44,144 C-54,148 -66,136 -58,124 Z", Palette.Hex(0xFFF4E2));
                break;
            case Collar.Bow:
                Cloth("M-36,126 C-30,106 -20,100 0,118 C20,100 30,106 36,126 C20,138 -20,138 -36,126 Z", Palette.Hex(0xFFFAF0));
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
                var color = who.Job == Job.Healer ? Second : Main.Mix(Second, 0.15f).Shaded(0.12f);
                Cloth(cape, color);
                using (ink.Inside(cape))
                    ink.Line(FormattableString.Invariant($"M{-s - 28},190 C{-s},202 {-s + 18},190 -30,194 C-16,186 -6,162 0,144 C6,162 16,186 30,194 C{s - 18},190 {s},202 {s + 28},190"), Trim, 7);
                ink.Shape(Shapes.Oval(0, 128, 10), (Trim.Lit(0.7f), Trim), LineOf(Trim), 2.8f);
                ink.Dot(0, 128, 5, (Palette.White, who.Face.EyeColor));
                break;
            default:
                Cloth("M-36,126 C-32,112 -28,106 -22,104 L0,140 L22,104 C28,106 32,112 36,126 L4,150 L-4,150 Z", Main.Lit(0.25f));
                break;
        }
    }
}
