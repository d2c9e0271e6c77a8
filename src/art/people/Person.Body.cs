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

    static readonly (string Outline, string Folds, string Hem)
        HangingCape = (
            "M-50,116 C-92,140 -112,240 -128,340 C-138,400 -134,440 -152,476 C-116,470 -94,482 -74,490 C-44,476 -20,486 4,494 C30,478 56,488 80,482 C102,488 122,470 154,470 C134,430 138,390 126,336 C110,240 92,140 50,116 Z",
            "M-72,200 C-86,320 -84,420 -96,520 M-36,260 C-44,360 -40,440 -46,520 M36,260 C46,360 40,440 48,520 M74,200 C88,320 86,420 100,520",
            "M-152,470 C-116,464 -94,476 -74,484 C-44,470 -20,480 4,488 C30,472 56,482 80,476 C102,482 122,464 154,464"),
        BlownCape = (
            "M-46,114 C-110,126 -150,176 -196,204 C-224,222 -250,222 -276,206 C-272,240 -254,262 -232,270 C-240,298 -232,324 -210,342 C-214,374 -196,404 -166,414 C-160,446 -130,470 -92,468 C-60,486 -20,478 8,452 C50,400 96,260 50,116 Z",
            "M-80,160 C-130,210 -170,240 -226,262 M-70,210 C-110,270 -150,310 -206,338 M-50,260 C-80,330 -110,370 -162,410 M-20,300 C-36,370 -56,420 -92,462",
            "M-276,206 C-270,238 -252,258 -228,268 C-236,296 -228,320 -206,340 C-210,372 -192,400 -162,411 C-156,442 -126,464 -92,463 C-60,480 -20,472 8,446");

    void Behind(Pose pose)
    {
        if (who.Clothes.HasCape)
        {
            var color = who.Job == Job.Healer ? Second : who.Clothes.Top == Top.Plate ? Main : Second.Mix(Main, 0.35f);
            var (cape, folds, hem) = pose.IsWindy ? BlownCape : HangingCape;
            Cloth(cape, color);
            using (ink.Inside(cape))
            {
                ink.Line(folds, color.Shaded(0.45f).Clear(0.6f), 4);
                ink.Line(hem, Trim, 9);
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
        Sleeves(-1, pose.LeftElbow, pose.LeftHand, pose.IsOpen && !HoldsShield);
        Sleeves(1, pose.RightElbow, pose.RightHand);
        Neck();
        HangingHair();
    }

    bool HoldsShield => who.Job == Job.Knight && who.Arm is not (Arm.None or Arm.Shield);

    void InFront(Pose pose)
    {
        if (pose.IsCasting)
        {
            var light = Palette.Jobs[(int)who.Job].Turned(0, 1.1f);
            var (x, y) = (pose.LeftHand.X - 6, pose.LeftHand.Y - 52);
            ink.Glow(x, y, 58, light.Lit(0.6f));
            ink.Dot(x, y, 17, (Palette.White, light.Lit(0.6f)));
            ink.Line(Shapes.Oval(x, y, 29, 9), light.Lit(0.75f), 3);
            ink.Fill(Shapes.Star(x, y, 30, 5, 4), Palette.White);
        }
        if (who.Arm is Arm.None)
            return;
        using (ink.At(pose.RightHand.X, pose.RightHand.Y, 1, pose.Weapon))
            new Weapon(ink, Main, Trim).Draw(who.Arm, who.Rarity);
        Hand(pose.RightElbow, pose.RightHand);
        if (HoldsShield)
            using (ink.At(pose.LeftHand.X - 8, pose.LeftHand.Y - 6, 0.78f, -6))
                new Weapon(ink, Main, Trim).Draw(Arm.Shield, who.Rarity);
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

    void Sleeves(float side, SKPoint elbow, SKPoint hand, bool isOpen = false)
    {
        var shoulder = new SKPoint(side * (Shoulder - 9), 144);
        var wrist = Between(elbow, hand, 0.78f);
        var sleeve = who.Clothes.Top switch { Top.Vest => Second.Lit(0.25f), Top.Plate => Leather.Shaded(0.1f), _ => Main };
        switch (who.Clothes.Sleeve)
        {
            case Sleeve.Wide:
            {
                Hand(elbow, hand, isOpen);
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
        Hand(elbow, hand, isOpen);
        if (!isPlate)
            return;
        using (ink.At(shoulder.X + side * 2, shoulder.Y - 8, Thick, side * 8, side * Thick))
        {
            Cloth("M-26,20 C-28,-16 6,-30 30,-14 C46,0 44,30 34,46 C24,34 -4,26 -26,20 Z", Metal);
            ink.Line("M-24,15 C0,20 24,30 34,40", Trim, 5);
            ink.Fill("M-14,-4 C-6,-16 10,-18 20,-12 C12,-10 0,-6 -8,6 Z", Palette.White.Clear(0.8f));
        }
    }

    void Hand(SKPoint elbow, SKPoint hand, bool isOpen = false)
    {
        var isGloved = who.Clothes.Sleeve is Sleeve.Plate or Sleeve.Fitted;
        var color = isGloved ? who.Clothes.Sleeve == Sleeve.Plate ? Metal : Leather : _skin;
        var line = isGloved ? LineOf(color) : _skinLine;
        using (ink.At(hand.X, hand.Y, Thick, Degrees(hand, elbow)))
        {
            if (isOpen)
            {
                ink.Shape("M-10,-11 C-13,-3 -13,1 -13,5 C-18,9 -23,16 -20,20 C-16,22 -13,17 -9,13 C-11,21 -11,29 -6,29 C-2,29 -2,21 -1,15 C1,22 3,28 7,27 C11,25 8,17 7,12 C10,17 15,20 17,17 C19,13 13,7 12,2 C16,1 22,-3 21,-8 C18,-11 13,-7 10,-11 Z", (color.Lit(0.25f), color), line, 2.6f);
                return;
            }
            ink.Shape("M-11,-9 C-15,2 -13,13 -6,16 C2,19 12,15 13,5 C14,-3 12,-8 10,-11 Z", (color.Lit(0.2f), color), line, 2.8f);
            ink.Line("M-3,15 L-2,7 M4,15.5 L4,8", line.Clear(0.7f), 2);
        }
    }
}
