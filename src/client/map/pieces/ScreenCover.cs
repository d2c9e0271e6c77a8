using System.Numerics;

namespace Veylorn;

/// <summary>How much of the interface the window shows.</summary>
static class ScreenCover
{
    static readonly Vector2 Widest = new(1136, 640);

    public static Vector2 Visible(SceneObject at) => at.GetAbove<UiRoot>()?.Size ?? Widest;

    /// <summary>Scales down what is wider than the window.</summary>
    public static void Shrink(SceneObject wide, float width) => wide.LocalScale = new(new Vector2(Math.Min(Visible(wide).X / width, 1)), 1);

    /// <summary>How much larger than the widest usual window what fills that one must be; at least 1.</summary>
    public static float Excess(SceneObject at)
    {
        var ratio = Visible(at) / Widest;
        return Math.Max(1, Math.Max(ratio.X, ratio.Y));
    }

    /// <summary>The size at which a picture, undistorted, leaves nothing of the window bare.</summary>
    public static Vector2 SizeOf(Texture picture, SceneObject at)
    {
        var (own, wanted) = (new Vector2(picture.Width, picture.Height), Vector2.Max(Visible(at), Widest) + new Vector2(2));
        return own * Math.Max(wanted.X / own.X, wanted.Y / own.Y);
    }
}
