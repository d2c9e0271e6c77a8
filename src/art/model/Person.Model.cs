using System.Numerics;
using SkiaSharp;

namespace Veylorn.Art;

// The person as a doll: the pieces of the drawn figure, standing upright with the arms a little away from the body.
sealed partial class Person
{
    /// <summary>Limbs are drawn with light and shade along their edges, which belong to one side only.</summary>
    const float LightRim = 13;

    /// <summary>A tunic's trim must reach behind that rim, which takes on its colour.</summary>
    const float WideTrim = 12;

    const float NeckY = 96, HipY = 292, KneeY = 418, AnkleY = 520;

    /// <summary>Where the joints are, in units of the drawing.</summary>
    /// <param name="shoulder">How far each arm's joint is from the middle.</param>
    /// <param name="right">On which side of the drawing the person's right hand is: 1 or -1.</param>
    public static Dictionary<Bone, Vector3> Joints(float shoulder, int right, float hip = 23)
    {
        var joints = new Dictionary<Bone, Vector3>
        {
            [Bone.pelvis] = new(0, 270, 0), [Bone.spine] = new(0, 236, 0), [Bone.head] = new(0, NeckY, 0), [Bone.hair] = new(0, 50, -50), [Bone.cape] = new(0, 126, -30),
        };
        foreach (var (side, arm, leg) in new[] { (right, Bone.r_arm, Bone.r_leg), (-right, Bone.l_arm, Bone.l_leg) })
        {
            var (elbow, hand) = ArmOf(side, shoulder);
            joints[arm] = new(side * shoulder, 144, 0);
            joints[arm + 1] = new(elbow.X, elbow.Y, 0);
            joints[arm + 2] = joints[arm + 3] = new(hand.X, hand.Y, 0);
            joints[leg] = new(side * hip, HipY, 0);
            joints[leg + 1] = new(side * 32, KneeY, 0);
            joints[leg + 2] = new(side * 40, AnkleY, 0);
        }
        return joints;
    }

    static (SKPoint Elbow, SKPoint Hand) ArmOf(float side, float shoulder) => (new(side * (shoulder + 26), 216), new(side * (shoulder + 48), 284));

    /// <summary>Adds all pieces, and answers where the joints are.</summary>
    public static Dictionary<Bone, Vector3> Sew(Sewing sewing, CharacterRecipe who, int right)
    {
        Person On(Ink ink) => new(ink, who);
        var body = new Person(null!, who);
        var shoulder = body.Shoulder - 9;
        var pose = Pose.Stand with { LeftKnee = new(-32, KneeY), RightKnee = new(32, KneeY), LeftFoot = new(-40, 535), RightFoot = new(40, 535) };

        // Long hair and capes hang behind the back; a cushion as thick as they are wide would swallow the body.
        sewing.Add(new(ink => On(ink).Behind(pose), body.CapeDepth, static at => (Bone.spine, Bone.cape, Fall(at.Y, 260, 130))) { Grain = 24 });
        SewHead(sewing, who);
        sewing.Add(new(
            ink => On(ink).Trunk(), static (_, height) => (MathF.Min(height * 0.66f, 46), -MathF.Min(height * 0.6f, 40)),
            static at => (Bone.spine, Bone.pelvis, Fall(at.Y, 262, 214)), ink => On(ink).TrunkFromBehind()) { Seam = LightRim });
        sewing.Add(new(
            ink => On(ink).Lower(isBehind: false, WideTrim), body.LowerDepth, at => SkirtBones(at, right),
            who.Clothes.Bottom == Bottom.Gown ? ink => On(ink).Lower(isBehind: true) : null) { Grain = 18, Seam = LightRim, Slack = 2.4f });
        foreach (var side in Sides)
        {
            var (elbow, hand) = ArmOf(side, shoulder);
            var (arm, leg) = side == right ? (Bone.r_arm, Bone.r_leg) : (Bone.l_arm, Bone.l_leg);
            sewing.Add(new(ink => On(ink).Sleeves(side, elbow, hand), static (_, height) => (height * 0.8f, -height * 0.8f), at => Chain(at.Y, arm, elbow.Y, hand.Y - 12)) { Grain = 12, Seam = LightRim });
            sewing.Add(new(ink => On(ink).Leg(side, pose), LegDepth, at => Chain(at.Y, leg, KneeY, AnkleY)) { Seam = LightRim });
        }
        return Joints(shoulder, right, 23 * body.Thick);
    }

    static float Fall(float y, float none, float whole) => Math.Clamp((y - none) / (whole - none), 0, 1);

    /// <summary>Three bones that follow each other downwards.</summary>
    static (Bone, Bone, float) Chain(float y, Bone first, float middle, float end) =>
        y < (middle + end) / 2 ? (first, first + 1, Fall(y, middle + 14, middle - 14)) : (first + 1, first + 2, Fall(y, end + 10, end - 10));

    /// <summary>
    /// A skirt goes along with the leg beneath it, the more the further down, and below the knee half with the shin. Where it
    /// hangs between both legs, each draws at it.
    /// </summary>
    static (Bone, Bone, float) SkirtBones(SKPoint at, int right)
    {
        const float BelowHips = 330;
        var (leg, other) = at.X * right > 0 ? (Bone.r_leg, Bone.l_leg) : (Bone.l_leg, Bone.r_leg);
        var side = Math.Clamp(MathF.Abs(at.X) / 24, 0, 1);
        if (at.Y > KneeY && side == 1)
            return (leg + 1, leg, 0.6f * Fall(at.Y, KneeY, 490));
        return at.Y > BelowHips ? (leg, other, 0.5f + 0.5f * side) : (leg, Bone.pelvis, Fall(at.Y, 262, BelowHips) * (0.5f + 0.5f * side));
    }

    /// <summary>Half the width of a skirt, and where it ends; null for legs that can be seen.</summary>
    (float Half, float Hem)? Skirt => who.Clothes switch
    {
        { Bottom: Bottom.Gown } => (104, 500),
        { Bottom: Bottom.Skirt, Top: Top.Coat } => (104, 440),
        { Bottom: Bottom.Skirt } => (90, 352),
        _ => null,
    };

    /// <summary>How far a skirt stands out from the middle.</summary>
    static float Round(SKPoint at, (float Half, float Hem) skirt) => 0.7f * Round(at.X, float.Lerp(44, skirt.Half, Fall(at.Y, 228, skirt.Hem)));

    /// <summary>Skirts are round, and open below. So is a tunic, or the legs would come through its hem; a coat's tails go on behind it.</summary>
    (float Front, float Back) LowerDepth(SKPoint at, float height)
    {
        if (Skirt is { } skirt)
            return Around(0, Round(at, skirt) * Open(skirt.Hem));
        var closed = MathF.Min(height * 0.62f, 32);
        return Around(0, who.Clothes.Bottom == Bottom.Tassets ? closed : MathF.Max(closed, Tunic(at) * Open(322) * Fall(at.Y, 372, 348)));

        float Open(float hem) => MathF.Max(MathF.Min(height / 14, 1), Fall(at.Y, hem - 18, hem));
    }

    /// <summary>How far a tunic stands out from the middle: wide enough for two thighs side by side.</summary>
    float Tunic(SKPoint at)
    {
        var down = Fall(at.Y, 228, 322);
        var aside = at.X / (Middle + 3 + 19 * down);
        return (Middle + 22) * (0.5f + 0.36f * down) * MathF.Sqrt(MathF.Max(0, 1 - aside * aside * aside * aside));
    }

    (float Front, float Back) CapeDepth(SKPoint at, float height)
    {
        var place = -34 - MathF.Max(0, at.Y - 250) * 0.1f;
        if (Skirt is { } skirt)
            place = MathF.Min(place, -8 - Round(new(0, at.Y), skirt));
        return (place, place - MathF.Min(height * 0.5f, 14));
    }

    /// <summary>Toes point forward.</summary>
    static (float Front, float Back) LegDepth(SKPoint at, float height) =>
        (height * 0.8f + 16 * Fall(at.Y, 528, 552) * MathF.Min(height / 8, 1), -height * 0.8f);

    void Leg(float side, Pose pose)
    {
        // The other leg is lifted out of the picture.
        SKPoint knee = new(-side * 23, 120), foot = new(-side * 23, 20);
        // Under a gown there are only feet, or the knees would come through it; and thighs through a tunic.
        var top = who.Clothes.Bottom switch { Bottom.Gown => 490, Bottom.Trousers or Bottom.Shorts => HipY + 28, _ => HipY + 4 };
        using (ink.Inside(Shapes.Box(-200, top, 200, 620)))
            Legs(side < 0 ? pose with { RightKnee = knee, RightFoot = foot } : pose with { LeftKnee = knee, LeftFoot = foot });
    }

    void Trunk()
    {
        Torso();
        Neck();
        HangingHair();
    }

    /// <summary>Clothes from behind: no buttons, no laces, no brooch.</summary>
    void TrunkFromBehind()
    {
        var color = who.Clothes.Top == Top.Plate ? Metal : Main;
        Clad(Trunk, () => ink.Box(-200, 60, 200, Waist, 0, (color.Lit(0.2f), color, color.Shaded(0.22f))));
        CollarFromBehind();
        ink.Box(-Middle - 5, Waist - 9, Middle + 5, Waist + 8, 5, who.Clothes.Top is Top.Dress ? Second : Leather);
    }

    /// <summary>Closed, and with the nape above it.</summary>
    void CollarFromBehind()
    {
        var (top, end) = who.Clothes.Collar switch
        {
            Collar.High => (92, 142), Collar.Scarf => (96, 150), Collar.Fur => (98, 160), Collar.Bow => (104, 138), Collar.Cape => (106, 220), _ => (106, 128),
        };
        var isCape = who.Clothes.Collar == Collar.Cape;
        Clad(
            () =>
            {
                Neck();
                if (isCape)
                    ink.Fill("M-36,198 L0,120 L36,198 Q0,212 -36,198 Z", CollarColor);
            },
            () =>
            {
                ink.Box(-200, 60, 200, top, 0, _skin.Mix(_skinShade, 0.25f));
                ink.Box(-200, top, 200, end, 0, (CollarColor.Lit(0.2f), CollarColor, CollarColor.Shaded(0.16f)));
                if (isCape)
                    ink.Line(FormattableString.Invariant($"M{-Shoulder - 28},189 Q0,211 {Shoulder + 28},189"), Trim, 7);
            });
    }
}
