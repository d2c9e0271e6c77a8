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

    public static readonly Pose Stand = new(-3, 0, default, At(-98, 214), At(-82, 286), At(100, 206), At(118, 262), At(-32, 432), At(-40, 562), At(34, 430), At(46, 560), 8);
    public static readonly Pose Cheer = new(4, 2, default, At(-104, 210), At(-62, 258), At(112, 170), At(132, 96), At(-34, 430), At(-48, 560), At(34, 432), At(40, 562), -12, Mood.Glad);
    public static readonly Pose Ready = new(5, 6, default, At(-112, 196), At(-70, 236), At(104, 206), At(140, 232), At(-58, 420), At(-84, 552), At(56, 416), At(80, 556), 34, Mood.Bold);
    public static readonly Pose Raise = new(-8, -10, default, At(-106, 200), At(-96, 270), At(98, 96), At(92, 22), At(-52, 424), At(-76, 556), At(58, 412), At(70, 552), -28, Mood.Bold);
    public static readonly Pose Strike = new(10, 16, At(16, 6), At(-110, 190), At(-120, 244), At(118, 180), At(176, 204), At(-66, 412), At(-120, 540), At(66, 410), At(84, 556), 104, Mood.Bold);
    public static readonly Pose Follow = new(12, 20, At(18, 14), At(-108, 180), At(-132, 220), At(96, 220), At(140, 286), At(-70, 410), At(-128, 536), At(70, 414), At(92, 556), 146, Mood.Bold);
}

enum Mood { Own, Glad, Bold }
