using System.Numerics;
using SkiaSharp;

namespace Veylorn.Art;

// The person as a doll: the pieces of the drawn figure, standing upright with the arms a little away from the body.
sealed partial class Person
{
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
        sewing.Add(new(ink => On(ink).BackHair(), HairDepth, static at => (Bone.head, Bone.hair, Fall(at.Y, 150, 30)), ink => On(ink).BackOfHead()));
        sewing.Add(new(ink => On(ink).Behind(pose), CapeDepth, static at => (Bone.spine, Bone.cape, Fall(at.Y, 260, 130))) { Grain = 20 });
        sewing.Add(new(
            ink => On(ink).Head(Mood.Own), static (_, height) => (height * 0.86f, -height * 0.6f),
            static _ => (Bone.head, Bone.head, 1), ink => On(ink).HeadFromBehind()) { Grain = 10, Seam = 14 });
        sewing.Add(new(
            ink => On(ink).Trunk(), static (_, height) => (MathF.Min(height * 0.66f, 46), -MathF.Min(height * 0.6f, 40)),
            static at => (Bone.spine, Bone.pelvis, Fall(at.Y, 262, 214)), ink => On(ink).TrunkFromBehind()));
        sewing.Add(new(ink => On(ink).Lower(), static (_, height) => (height * 0.62f, -height * 0.62f), at => SkirtBones(at, right)));
        foreach (var side in Sides)
        {
            var (elbow, hand) = ArmOf(side, shoulder);
            var (arm, leg) = side == right ? (Bone.r_arm, Bone.r_leg) : (Bone.l_arm, Bone.l_leg);
            sewing.Add(new(ink => On(ink).Sleeves(side, elbow, hand), static (_, height) => (height * 0.8f, -height * 0.8f), at => Chain(at.Y, arm, elbow.Y, hand.Y - 12)) { Grain = 11, Seam = 8 });
            sewing.Add(new(ink => On(ink).Leg(side, pose), LegDepth, at => Chain(at.Y, leg, KneeY, AnkleY)));
        }
        return Joints(shoulder, right, 23 * body.Thick);
    }

    static float Fall(float y, float none, float whole) => Math.Clamp((y - none) / (whole - none), 0, 1);

    /// <summary>Three bones that follow each other downwards.</summary>
    static (Bone, Bone, float) Chain(float y, Bone first, float middle, float end) =>
        y < (middle + end) / 2 ? (first, first + 1, Fall(y, middle + 14, middle - 14)) : (first + 1, first + 2, Fall(y, end + 10, end - 10));

    /// <summary>A skirt goes along with the leg beneath it, the more the further down.</summary>
    static (Bone, Bone, float) SkirtBones(SKPoint at, int right) =>
        (at.X * right > 0 ? Bone.r_leg : Bone.l_leg, Bone.pelvis, 0.9f * Fall(at.Y, 270, 350) * Math.Clamp(MathF.Abs(at.X) / 26, 0, 1));

    static (float Front, float Back) HairDepth(SKPoint at, float height)
    {
        var hangs = Fall(at.Y, 50, 130);
        var middle = -14 - 40 * hangs;
        return (middle + height * (0.5f - 0.45f * hangs), middle - height * (0.95f - 0.75f * hangs));
    }

    static (float Front, float Back) CapeDepth(SKPoint at, float height)
    {
        var place = -34 - MathF.Max(0, at.Y - 250) * 0.1f;
        return (place, place - 6 - MathF.Min(height * 0.3f, 10));
    }

    /// <summary>Toes point forward.</summary>
    static (float Front, float Back) LegDepth(SKPoint at, float height) =>
        (height * 0.8f + 16 * Fall(at.Y, 528, 552) * MathF.Min(height / 8, 1), -height * 0.8f);

    void Leg(float side, Pose pose)
    {
        // The other leg is lifted out of the picture.
        SKPoint knee = new(-side * 23, 120), foot = new(-side * 23, 20);
        // Under a gown there are only feet, or the knees would come through it.
        var top = who.Clothes.Bottom == Bottom.Gown ? 490 : HipY + 4;
        using (ink.Inside(Shapes.Box(-200, top, 200, 620)))
            Legs(side < 0 ? pose with { RightKnee = knee, RightFoot = foot } : pose with { LeftKnee = knee, LeftFoot = foot });
    }

    void Trunk()
    {
        Torso();
        Neck();
        HangingHair();
    }

    /// <summary>What of the head looks out beside the hair that hangs behind it.</summary>
    void HeadFromBehind()
    {
        using (ink.CutOut(_skinShade))
            Head(Mood.Own);
        ink.Canvas.Save();
        ink.Canvas.ClipRect(new(-200, -300, 200, 62));
        using (ink.CutOut(_hair.Shaded(0.2f)))
            FrontHair();
        Headgear();
        ink.Canvas.Restore();
    }

    /// <summary>Hair and hat from behind.</summary>
    void BackOfHead()
    {
        BackHair();
        var covered = who.Clothes.Hat switch { Hat.Hood or Hat.Veil => 70f, Hat.Helm => -10, Hat.Witch or Hat.Feather or Hat.Beret => -62, _ => -200 };
        var hat = who.Clothes.Hat switch { Hat.Veil => Palette.Hex(0xF4F2FB), Hat.Helm => Palette.Silver, _ => who.Job == Job.Healer ? Second : Main };
        ink.Canvas.Save();
        ink.Canvas.ClipRect(new(-130, -200, 130, covered));
        ink.Fill(Shapes.Oval(0, -10, 118, 128), (hat.Lit(0.2f), hat));
        ink.Canvas.Restore();
    }

    /// <summary>Clothes from behind: no buttons, no laces.</summary>
    void TrunkFromBehind()
    {
        using (ink.CutOut(who.Clothes.Top == Top.Plate ? Metal : Main))
            Trunk();
        ink.Box(-Middle - 5, Waist - 9, Middle + 5, Waist + 8, 5, who.Clothes.Top is Top.Dress ? Second : Leather);
    }
}
