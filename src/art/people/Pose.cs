using SkiaSharp;

namespace Veylorn.Art;

/// <summary>How a figure stands. Points are measured from the middle of the head.</summary>
/// <param name="Head">How far the head leans, in degrees.</param>
/// <param name="Turn">How far the whole figure leans.</param>
/// <param name="Weapon">Which way the weapon points: 0 is up, 90 to the right.</param>
sealed partial record Pose(
    float Head, float Turn, SKPoint Lean, SKPoint LeftElbow, SKPoint LeftHand, SKPoint RightElbow, SKPoint RightHand,
    SKPoint LeftKnee, SKPoint LeftFoot, SKPoint RightKnee, SKPoint RightFoot, float Weapon, Mood Mood = Mood.Own)
{
    /// <summary>Which way the head is turned: -1 to the drawing's left, 1 to its right, 0 straight ahead. A figure drawn mirrored looks the other way.</summary>
    public float Look { get; init; }

    /// <summary>How far the line of the shoulders slants, in degrees; its right end goes down.</summary>
    public float Shoulders { get; init; }

    /// <summary>The same of the hips. They are higher over the leg that carries the weight.</summary>
    public float Hips { get; init; }

    /// <summary>How far the chest is turned, from -1 to 1.</summary>
    public float Chest { get; init; }

    /// <summary>Which way skirts and capes swing, in degrees: they hang back where the body hurries on.</summary>
    public float Sway { get; init; }

    public Grip Left { get; init; }

    /// <summary>What the right hand does without a weapon.</summary>
    public Grip Right { get; init; }

    public Carried Carried { get; init; }

    /// <summary>There is a barrel below.</summary>
    public bool IsSitting { get; init; }

    public Light Shows { get; init; }

    /// <summary>How far a bow's string is drawn.</summary>
    public float Pull { get; init; }

    /// <summary>The cape flies to the left.</summary>
    public bool IsWindy { get; init; }

    /// <summary>The same for shoulders that are so much wider. What the hands do in front of the body stays there.</summary>
    public Pose Wider(float by)
    {
        SKPoint Out(SKPoint at) => MathF.Abs(at.X) < 64 ? at : new(at.X + MathF.Sign(at.X) * by, at.Y);
        return this with { LeftElbow = Out(LeftElbow), LeftHand = Out(LeftHand), RightElbow = Out(RightElbow), RightHand = Out(RightHand) };
    }

    /// <summary>The same for somebody whose hands can't be seen higher than this before the chest.</summary>
    public Pose Below(float collar)
    {
        SKPoint Down(SKPoint hand) => MathF.Abs(hand.X) < 64 && hand.Y > 90 ? new(hand.X, MathF.Max(hand.Y, collar)) : hand;
        return this with { LeftHand = Down(LeftHand), RightHand = Down(RightHand) };
    }

    static SKPoint At(float x, float y) => new(x, y);
}

enum Grip { Loose, Open, Pointing, Weapon }

/// <summary>Where the weapon is.</summary>
enum Carried { InHand, OnBack, Nowhere }

/// <summary>What lights up: nothing, each open hand, the weapon's head, or the way that the weapon has come.</summary>
enum Light { None, Hand, Head, Trail }

enum Mood { Own, Glad, Bold, Cross, Startled, Sad }
