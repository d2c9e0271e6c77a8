using SkiaSharp;

namespace Veylorn.Art;

/// <summary>
/// Draws one person from their recipe. The middle of the head is (0, 0), the chin at 92, the feet at about 590;
/// all pictures of a character are parts of this one figure.
/// </summary>
sealed partial class Person(Ink ink, CharacterRecipe who)
{
    readonly SKColor _skin = who.Face.Skin, _skinShade = who.Face.Skin.Mix(Palette.Hex(0xC4506A), 0.34f), _skinLine = who.Face.Skin.Mix(Palette.Hex(0x6B2440), 0.62f);
    readonly SKColor _hair = who.Hair.Color, _hairLine = who.Hair.Color.Shaded(0.6f);

    bool IsWoman => who.Sex == Sex.Woman;

    /// <summary>Head and shoulders or the whole figure; what lies outside the picture costs little.</summary>
    public void Draw(Pose pose)
    {
        using (ink.At(pose.Lean.X, pose.Lean.Y, 1, pose.Turn))
        {
            using (HeadPlace(pose))
                BackHair();
            Behind(pose);
            Body(pose);
            using (HeadPlace(pose))
                Head(pose.Mood);
            InFront(pose);
        }
    }

    Ink.Block HeadPlace(Pose pose)
    {
        // The head turns around the neck.
        ink.Canvas.Save();
        ink.Canvas.RotateDegrees(pose.Head, 0, 96);
        return new(ink.Canvas);
    }
}

/// <summary>How a figure stands. Points are measured from the middle of the head.</summary>
/// <param name="Head">How far the head leans, in degrees.</param>
/// <param name="Turn">How far the whole figure leans.</param>
/// <param name="Weapon">Which way the weapon points: 0 is up, 90 to the right.</param>
sealed record Pose(
    float Head, float Turn, SKPoint Lean, SKPoint LeftElbow, SKPoint LeftHand, SKPoint RightElbow, SKPoint RightHand,
    SKPoint LeftKnee, SKPoint LeftFoot, SKPoint RightKnee, SKPoint RightFoot, float Weapon, Mood Mood = Mood.Own)
{
    static SKPoint At(float x, float y) => new(x, y);

    public static readonly Pose Stand = new(-3, 0, default, At(-98, 214), At(-82, 286), At(100, 206), At(118, 262), At(-32, 418), At(-40, 535), At(34, 416), At(46, 533), 8);
    static readonly Pose OnHip = Stand with { Head = 4, Turn = 1.5f, LeftElbow = At(-116, 200), LeftHand = At(-58, 246), Weapon = 14 };
    static readonly Pose Greeting = Stand with { Head = 6, Turn = -2, LeftElbow = At(-104, 186), LeftHand = At(-124, 116), Weapon = 10 };
    static readonly Pose AtHeart = Stand with { Head = -6, LeftElbow = At(-94, 218), LeftHand = At(-16, 196), Weapon = 6 };
    static readonly Pose Resolute = Stand with { Head = -4, Turn = -3, RightElbow = At(108, 196), RightHand = At(130, 222), LeftHand = At(-98, 280), LeftKnee = At(-42, 414), LeftFoot = At(-62, 530), Weapon = 22 };

    /// <summary>The ways to stand at ease; each character has their own.</summary>
    public static Pose OwnOf(CharacterRecipe who) => new Random(Chance.Seed($"pose {who.Id}")).Pick<Pose>(
        who.Clothes.Sleeve == Sleeve.Wide ? [Stand, Greeting] : who.Job is Job.Healer or Job.Wizard ? [Stand, AtHeart, Greeting] : who.Job is Job.Knight ? [Stand, Resolute] : [OnHip, Greeting, Resolute, OnHip]);

    public static readonly Pose Cheer = new(4, 2, default, At(-104, 210), At(-62, 258), At(112, 170), At(136, 92), At(-34, 416), At(-48, 533), At(34, 418), At(40, 535), 24, Mood.Glad);
    public static readonly Pose Ready = new(5, 6, default, At(-112, 196), At(-70, 236), At(104, 206), At(140, 232), At(-58, 407), At(-84, 526), At(56, 404), At(80, 530), 34, Mood.Bold);
    public static readonly Pose Raise = new(-8, -10, default, At(-106, 200), At(-96, 270), At(98, 96), At(92, 22), At(-52, 411), At(-76, 530), At(58, 400), At(70, 526), -28, Mood.Bold);
    public static readonly Pose Strike = new(10, 16, At(16, 6), At(-110, 190), At(-120, 244), At(118, 180), At(176, 204), At(-66, 400), At(-120, 515), At(66, 398), At(84, 530), 104, Mood.Bold);
    public static readonly Pose Follow = new(12, 20, At(18, 14), At(-108, 180), At(-132, 220), At(96, 220), At(140, 286), At(-70, 398), At(-128, 512), At(70, 402), At(92, 530), 146, Mood.Bold);
}

enum Mood { Own, Glad, Bold }
