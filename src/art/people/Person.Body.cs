/*
 * Paints a person's body in layers, where whatever is drawn later covers what came before. Behind
 * lays down cape, scarf ends and quiver, Body the legs, clothes, arms and neck, and InFront the
 * held weapon, shield and lights, while OnBack shows a weapon carried on the back. They share the
 * recipe in who, the canvas in ink and the curve in _spine. Clothes drawn through ink.Bent follow
 * that spine, whereas hands and weapons follow the points and angles of the Pose.
 */
using SkiaSharp;

namespace Veylorn.Art;

sealed partial class Person
{
    const float Thin = 3.2f, Waist = 236;

    /// <summary>
    /// The last arm is Usual. A usual woman comes to 62 - 5 = 57, a sturdy man to 80.
    /// </summary>
    float Shoulder => who.Build switch { Build.Child => 50, Build.Slim => 56, Build.Sturdy => 80, _ => 62 } - (IsWoman ? 5 : 0);
    float Middle => who.Build switch { Build.Child => 39, Build.Slim => 37, Build.Sturdy => 60, _ => 44 } - (IsWoman ? 4 : 0);
    /// <summary>
    /// Also scales the fingers in Armed, so that hands suit the build.
    /// </summary>
    float Thick => who.Build switch { Build.Sturdy => 1.3f, Build.Usual => 1.04f, _ => 0.95f };

    SKColor Main => who.Clothes.Main;
    SKColor Second => who.Clothes.Second;
    SKColor Trim => who.Clothes.Trim;
    SKColor Leather => who.Clothes.Leather;
    /// <summary>
    /// Changes from silver at rarity 5, whereas the Trim that Casting chooses is gold from 4 on.
    /// </summary>
    SKColor Metal => who.Rarity >= 5 ? Palette.Hex(0xF3E3B8) : Palette.Silver;

    static SKColor LineOf(SKColor color) => color.Shaded(0.62f);

    void Cloth(SKPath path, SKColor color, float width = Thin)
    {
        // The contour comes last, so that folds and light don't cover it.
        Folds(path, (color.Lit(0.2f), color, color.Shaded(0.16f)), color);
        ink.Line(path, LineOf(color), width);
    }

    /// <summary>Cloth without a contour.</summary>
    void Folds(SKPath path, Tone tone, SKColor color)
    {
        // A piece 60 wide and 40 high gets the shadow below but not the light; one 80 wide and 20
        // high gets the light but no shadow. The two offsets have opposite signs, so they stay on
        // opposite sides whichever way LightSide points.
        ink.Fill(path, tone);
        // On small things nobody would see it.
        if (path.Bounds is { Width: > 34, Height: > 34 })
            ink.Beyond(path, LightSide * 10, -6, color.Shaded(0.4f).Clear(0.42f));
        // The light from the upper left catches the edges of what is large enough to show it.
        if (path.Bounds.Width > 70)
            ink.Beyond(path, -LightSide * 4, 4, Palette.Shine.Clear(0.45f));
    }

    void Cloth(string path, SKColor color, float width = Thin) => Cloth(Shapes.Svg(path), color, width);

    /// <param name="shadow">How dark it is at its top.</param>
    void Skin(SKPath path, float shadow = 0)
    {
        ink.Fill(path, (_skin.Lit(0.1f).Mix(_skinShade, shadow), _skin.Lit(0.05f), _skin));
        ink.Beyond(path, LightSide * 8, -5, _skinShade.Clear(0.55f));
        ink.Line(path, _skinLine, Thin);
    }

    /// <summary>
    /// Outline, folds and hem of a cape share one set of coordinates and must be changed together.
    /// The hanging folds run down to 520 while the outline ends at 494, so they rely on Behind to
    /// clip them. The hem runs a few units inside the lower edge.
    /// </summary>
    static readonly (string Outline, string Folds, string Hem)
        HangingCape = (
            "M-50,116 C-92,140 -112,240 -128,340 C-138,400 -134,440 -152,476 C-116,470 -94,482 -74,490 C-44,476 -20,486 4,494 C30,478 56,488 80,482 C102,488 122,470 154,470 C134,430 138,390 126,336 C110,240 92,140 50,116 Z",
            "M-74,190 C-92,300 -100,410 -118,520 L-90,520 C-84,420 -78,300 -74,190 Z M-34,280 C-44,360 -50,440 -58,520 L-32,520 C-34,440 -36,360 -34,280 Z M40,260 C44,350 40,440 36,520 L62,520 C58,430 50,350 40,260 Z M78,180 C90,300 94,410 96,520 L126,520 C108,410 94,300 78,180 Z",
            "M-152,470 C-116,464 -94,476 -74,484 C-44,470 -20,480 4,488 C30,472 56,482 80,476 C102,482 122,464 154,464"),
        BlownCape = (
            "M-46,114 C-110,126 -150,176 -196,204 C-224,222 -250,222 -276,206 C-272,240 -254,262 -232,270 C-240,298 -232,324 -210,342 C-214,374 -196,404 -166,414 C-160,446 -130,470 -92,468 C-60,486 -20,478 8,452 C50,400 96,260 50,116 Z",
            "M-76,156 C-130,196 -180,226 -240,240 L-232,274 C-170,256 -120,210 -76,156 Z M-66,206 C-110,262 -160,300 -216,318 L-208,346 C-150,324 -100,270 -66,206 Z M-46,256 C-80,326 -120,366 -176,394 L-160,418 C-110,390 -70,330 -46,256 Z M-16,296 C-36,366 -66,420 -108,462 L-76,470 C-46,420 -26,366 -16,296 Z",
            "M-276,206 C-270,238 -252,258 -228,268 C-236,296 -228,320 -206,340 C-210,372 -192,400 -162,411 C-156,442 -126,464 -92,463 C-60,480 -20,472 8,446");

    void Barrel()
    {
        Cloth("M-66,296 L66,296 C88,380 88,480 66,562 L-66,562 C-88,480 -88,380 -66,296 Z", Palette.Bark.Lit(0.2f));
        ink.Line("M-30,300 C-40,380 -40,480 -30,560 M30,300 C40,380 40,480 30,560", Palette.Bark.Shaded(0.4f), 3);
        // Invariant formatting keeps the numbers readable as path data under any culture.
        foreach (var y in new[] { 336, 516 })
            ink.Line(FormattableString.Invariant($"M-75,{y} Q0,{y + 8} 75,{y}"), Palette.Steel, 13);
    }

    void Behind(Pose pose)
    {
        if (who.Clothes.HasCape)
        {
            // Casting gives healers a near-white Main and puts their home's colour in Second, so
            // the cape takes Second. With plate it takes Main, otherwise Second with some Main in
            // it.
            var color = who.Job == Job.Healer ? Second : who.Clothes.Top == Top.Plate ? Main : Second.Mix(Main, 0.35f);
            var (cape, folds, hem) = pose.IsWindy ? BlownCape : HangingCape;
            // It is its inner side that one sees, in the body's shadow.
            ink.Fill(cape, (color.Shaded(0.42f), color.Shaded(0.12f), color));
            // Folds and hem are cut off at the cape's edge; the contour is drawn once the clip is
            // gone, so its full width shows.
            using (ink.Inside(cape))
            {
                ink.Fill(folds, color.Shaded(0.5f).Clear(0.42f));
                ink.Line(hem, Trim, 9);
            }
            ink.Line(cape, LineOf(color), Thin);
        }
        if (who.Clothes.Collar == Collar.Scarf)
        {
            Cloth("M-20,104 C-58,100 -84,112 -106,134 C-122,150 -142,152 -160,142 C-158,152 -152,158 -146,162 C-152,166 -156,172 -156,180 C-128,190 -104,178 -88,164 C-66,148 -44,142 -22,142 Z", Second);
            ink.Line("M-34,122 C-70,120 -92,136 -112,154", Second.Shaded(0.4f).Clear(0.6f), 3);
        }
        if (who.Arm == Arm.Bow)
            using (ink.At(58, 150, 1, 24))
            {
                // Arrows go first, so that the case drawn after them hides the lower ends of the
                // shafts: these reach from -66 to 0, and the case begins at -34.
                foreach (var x in new[] { -9f, 2f, 12f })
                {
                    ink.Line(Shapes.Polygon(x, -66, x, 0), Palette.Bark, 4);
                    ink.Shape(Shapes.Polygon(x - 7, -76, x, -66, x + 7, -76, x + 7, -52, x, -42, x - 7, -52), (Palette.White, Main.Lit(0.3f)), LineOf(Main), 2.2f);
                }
                Cloth(Shapes.Box(-20, -34, 22, 90, 10), Leather);
                ink.Box(-20, -30, 22, -20, 3, Trim);
            }
    }

    /// <summary>Whatever is carried there looks out over the shoulder: a blade's hilt, or the head of what has a shaft.</summary>
    void OnBack()
    {
        switch (who.Arm)
        {
            case Arm.None or Arm.Fist or Arm.Pistol:
                break;
            case Arm.Sword:
                var hilt = _spine.At(102, 108);
                using (ink.At(hilt.X, hilt.Y, 1, 220))
                {
                    // The blade is drawn before the scabbard, which covers it from -46 outwards
                    // and leaves the hilt to be seen.
                    new Weapon(ink, who.Weapon.Main, who.Weapon.Trim).Draw(who.Arm, who.Rarity);
                    Cloth("M-19,-46 L19,-46 L18,-196 L0,-222 L-18,-196 Z", Leather);
                }
                break;
            // Everything else lands here, a shield too, with its grip at one point of the spine
            // and a tilt of 44.
            default:
                var grip = _spine.At(18, 206);
                using (ink.At(grip.X, grip.Y, 1, 44))
                    new Weapon(ink, who.Weapon.Main, who.Weapon.Trim).Draw(who.Arm, who.Rarity);
                break;
        }
    }

    void Body(Pose pose)
    {
        // The thighs of those who sit come forward, unless a skirt covers them.
        var isOver = pose.IsSitting && who.Clothes.Bottom is not (Bottom.Skirt or Bottom.Gown);
        if (!isOver)
            Legs(pose);
        ink.Bent(_spine.At, Lower);
        if (isOver)
            Legs(pose);
        ink.Bent(_spine.At, Torso);
        // With both hands on the weapon, the sleeve must end where Armed draws the left fingers,
        // so both take the point from SecondGrip and not from the pose.
        var left = pose.Left == Grip.Weapon && !HoldsShield(pose) && who.Arm != Arm.None ? SecondGrip(pose) : pose.LeftHand;
        // The arm that draws a bow lies before whatever hangs from the neck.
        var draws = pose.Pull > 0;
        // Otherwise the left arm goes under the right one, the neck and the hanging hair.
        if (!draws)
            LeftArm();
        Sleeves(1, pose.RightElbow, pose.RightHand, pose.Right);
        ink.Bent(_spine.At, () =>
        {
            Neck();
            HangingHair();
        });
        if (draws)
            LeftArm();

        // With a shield the hand is drawn loose, even if the pose has it on the weapon.
        void LeftArm() => Sleeves(-1, pose.LeftElbow, left, HoldsShield(pose) ? Grip.Loose : pose.Left);
    }

    /// <summary>
    /// A shield needs a knight with some other arm in hand and a left hand that is loose or on the
    /// weapon. A two-handed pose thus becomes weapon on the right and shield on the left; an open
    /// left hand gets none.
    /// </summary>
    bool HoldsShield(Pose pose) => who.Job == Job.Knight && who.Arm is not (Arm.None or Arm.Shield) && pose.Carried == Carried.InHand && pose.Left is (Grip.Loose or Grip.Weapon);

    void InFront(Pose pose)
    {
        if (who.Arm != Arm.None && pose.Carried == Carried.InHand)
            Armed(pose);
        // Each open hand gets its own light, 52 above it.
        if (pose.Shows == Light.Hand)
            foreach (var (grip, hand) in new[] { (pose.Left, pose.LeftHand), (pose.Right, pose.RightHand) })
                if (grip == Grip.Open)
                    Spark(hand.X, hand.Y - 52, 1);
    }

    void Armed(Pose pose)
    {
        // From here the origin is the right hand and the axes turn with the weapon, so the trail
        // and the light at (0, -160) go along with it.
        using (ink.At(pose.RightHand.X, pose.RightHand.Y, 1, pose.Weapon))
        {
            if (pose.Shows == Light.Trail)
                Trail();
            // Drawn over the trail but under the light and the fingers, which have to close in
            // front of the grip.
            new Weapon(ink, who.Weapon.Main, who.Weapon.Trim) { Pull = pose.Pull }.Draw(who.Arm, who.Rarity);
            if (pose.Shows == Light.Head)
                Spark(0, -160, 1.5f);
            using (ink.At(0, 0, Thick))
                Fingers();
        }
        if (pose.Left == Grip.Weapon && !HoldsShield(pose))
        {
            var held = SecondGrip(pose);
            using (ink.At(held.X, held.Y, Thick, pose.Weapon))
                Fingers();
        }
        // Comes last, to hide the left hand. It hangs from that hand at a fixed tilt and doesn't
        // turn with the weapon.
        if (HoldsShield(pose))
            using (ink.At(pose.LeftHand.X - 8, pose.LeftHand.Y - 6, 0.78f, -6))
                new Weapon(ink, who.Shield.Main, who.Shield.Trim).Draw(Arm.Shield, who.Rarity);
    }

    /// <summary>Where the left hand takes hold of the weapon, too.</summary>
    SKPoint SecondGrip(Pose pose)
    {
        // In the weapon's own coordinates: a bow's string is drawn back by Pull, other weapons are
        // held further down the shaft.
        var place = who.Arm switch { Arm.Bow => new SKPoint(-pose.Pull, 0), Arm.Sword => new(0, 28), Arm.Axe or Arm.Mace => new(0, 36), _ => new(0, 64) };
        var size = Weapon.SizeOf(who.Rarity);
        // Scale, then turn, then move: in another order the hand would leave the shaft. At size 1
        // with the right hand at (100, 200), a sword's (0, 28) lands on (100, 228) at 0 degrees
        // and on (72, 200) at 90.
        return SKMatrix.CreateScale(size, size).PostConcat(SKMatrix.CreateRotationDegrees(pose.Weapon)).PostConcat(SKMatrix.CreateTranslation(pose.RightHand.X, pose.RightHand.Y)).MapPoint(place);
    }

    /// <summary>A light in the job's colour.</summary>
    void Spark(float x, float y, float size)
    {
        // Palette.Jobs is read by the number of the job, so its order has to follow the enum.
        var light = Palette.Jobs[(int)who.Job].Turned(0, 1.1f);
        // Lasts to the end of the method, so everything below is placed around x, y and scaled by
        // size. The wide glow goes first and the star on top.
        using var _ = ink.At(x, y, size);
        ink.Glow(0, 0, 58, light.Lit(0.6f));
        ink.Dot(0, 0, 17, (Palette.White, light.Lit(0.6f)));
        ink.Line(Shapes.Oval(0, 0, 29, 9), light.Lit(0.75f), 3);
        ink.Fill(Shapes.Star(0, 0, 30, 5, 4), Palette.White);
    }

    /// <summary>The way that a blade has come, from above.</summary>
    void Trail()
    {
        // Drawn inside Armed's turned axes: a crescent from above the hand round to its left, with
        // a thinner white streak over it.
        var light = Palette.Jobs[(int)who.Job].Lit(0.55f);
        ink.Fill("M0,-214 C-120,-214 -214,-120 -214,-10 C-190,-96 -110,-150 0,-150 Z", (light.Clear(0.85f), light.Clear(0.35f)));
        ink.Fill("M0,-206 C-104,-210 -186,-134 -206,-50 C-176,-132 -96,-184 0,-186 Z", Palette.White.Clear(0.8f));
    }
}
