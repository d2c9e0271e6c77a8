using SkiaSharp;

namespace Veylorn.Art;

/// <summary>How a figure stands. Points are measured from the middle of the head.</summary>
/// <param name="Head">How far the head leans, in degrees.</param>
/// <param name="Turn">How far the whole figure leans.</param>
/// <param name="Weapon">Which way the weapon points: 0 is up, 90 to the right.</param>
sealed record Pose(
    float Head, float Turn, SKPoint Lean, SKPoint LeftElbow, SKPoint LeftHand, SKPoint RightElbow, SKPoint RightHand,
    SKPoint LeftKnee, SKPoint LeftFoot, SKPoint RightKnee, SKPoint RightFoot, float Weapon, Mood Mood = Mood.Own)
{
    /// <summary>Which way the head is turned: -1 to the drawing's left, 1 to its right, 0 straight ahead. A figure drawn mirrored looks the other way.</summary>
    public float Look { get; init; }

    /// <summary>The left hand shows its palm.</summary>
    public bool IsOpen { get; init; }

    /// <summary>A light hovers over the open hand.</summary>
    public bool IsCasting { get; init; }

    /// <summary>The cape flies to the left.</summary>
    public bool IsWindy { get; init; }

    static SKPoint At(float x, float y) => new(x, y);

    public static readonly Pose Stand = new(-3, 0, default, At(-98, 214), At(-82, 286), At(100, 206), At(118, 262), At(-32, 418), At(-40, 535), At(34, 416), At(46, 533), 8);

    // One leg carries the weight, so the figure never stands like a soldier.
    static readonly Pose Easy = Stand with { Turn = 2, RightKnee = At(44, 408), RightFoot = At(72, 524), LeftKnee = At(-26, 418), LeftFoot = At(-26, 536) };
    static readonly Pose OnHip = Easy with { Head = 4, Turn = 1.5f, LeftElbow = At(-116, 200), LeftHand = At(-58, 246), Weapon = 14 };
    static readonly Pose Greeting = Easy with { Head = 6, Turn = -2, LeftElbow = At(-104, 186), LeftHand = At(-126, 114), Weapon = 10, IsOpen = true };
    static readonly Pose AtHeart = Stand with { Head = -6, LeftElbow = At(-94, 218), LeftHand = At(-16, 196), Weapon = 6 };
    static readonly Pose Resolute = Stand with { Head = -4, Turn = -3, RightElbow = At(108, 196), RightHand = At(130, 222), LeftHand = At(-98, 280), LeftKnee = At(-42, 414), LeftFoot = At(-62, 530), Weapon = 22 };
    static readonly Pose Shouldered = Easy with { Head = -5, Turn = -2, RightElbow = At(106, 208), RightHand = At(88, 152), LeftElbow = At(-114, 200), LeftHand = At(-58, 244), Weapon = 42 };
    static readonly Pose Strolling = Stand with { Head = 3, Turn = 3, LeftElbow = At(-106, 200), LeftHand = At(-118, 268), LeftKnee = At(-44, 404), LeftFoot = At(-74, 516), RightKnee = At(32, 418), RightFoot = At(28, 538), Weapon = 18 };
    static readonly Pose Spell = Easy with { Head = 5, Turn = -2, LeftElbow = At(-108, 206), LeftHand = At(-142, 156), Weapon = 12, IsOpen = true, IsCasting = true };

    public static readonly Pose Cheer = new(4, 2, default, At(-104, 210), At(-62, 258), At(112, 170), At(136, 92), At(-34, 416), At(-48, 533), At(34, 418), At(40, 535), 24, Mood.Glad);
    public static readonly Pose Ready = new(5, 6, default, At(-112, 196), At(-70, 236), At(104, 206), At(140, 232), At(-58, 407), At(-84, 526), At(56, 404), At(80, 530), 34, Mood.Bold);
    public static readonly Pose Raise = new(-8, -10, default, At(-106, 200), At(-96, 270), At(98, 96), At(92, 22), At(-52, 411), At(-76, 530), At(58, 400), At(70, 526), -28, Mood.Bold);
    public static readonly Pose Strike = new(10, 16, At(16, 6), At(-110, 190), At(-120, 244), At(118, 180), At(176, 204), At(-66, 400), At(-120, 515), At(66, 398), At(84, 530), 104, Mood.Bold);
    public static readonly Pose Follow = new(12, 20, At(18, 14), At(-108, 180), At(-132, 220), At(96, 220), At(140, 286), At(-70, 398), At(-128, 512), At(70, 402), At(92, 530), 146, Mood.Bold);

    static readonly Pose Aloft = Ready with { Head = -5, Turn = -5, RightElbow = At(120, 138), RightHand = At(140, 72), LeftElbow = At(-116, 196), LeftHand = At(-62, 242), Weapon = 16, IsWindy = true };
    static readonly Pose Onward = Ready with { Head = 6, Turn = 7, LeftElbow = At(-112, 190), LeftHand = At(-140, 250), RightElbow = At(114, 190), RightHand = At(152, 172), Weapon = 38, IsWindy = true };
    static readonly Pose Summoning = Ready with { Head = -4, Turn = -3, RightElbow = At(116, 150), RightHand = At(132, 112), LeftElbow = At(-112, 186), LeftHand = At(-140, 120), Weapon = 10, Mood = Mood.Own, IsOpen = true, IsCasting = true, IsWindy = true };

    /// <summary>The ways to stand at ease; each character has their own.</summary>
    public static Pose OwnOf(CharacterRecipe who) => Choose(who, "pose", who.Job switch
    {
        Job.Wizard => [Stand, Spell, Greeting, Spell],
        Job.Healer => [AtHeart, Greeting, Spell, Stand],
        Job.Knight => [Resolute, Strolling],
        Job.Archer => [OnHip, Greeting, Strolling, Resolute],
        _ => [OnHip, Shouldered, Greeting, Resolute, Strolling, Shouldered],
    });

    /// <summary>As one would want to be painted.</summary>
    public static Pose GrandOf(CharacterRecipe who) => Choose(who, "grand", who.Job is Job.Wizard or Job.Healer ? [Summoning] : [Aloft, Onward]);

    static Pose Choose(CharacterRecipe who, string what, Pose[] poses) => new Random(Chance.Seed($"{what} {who.Id}")).Pick<Pose>(poses);
}

enum Mood { Own, Glad, Bold, Cross, Startled, Sad }
