using System.Numerics;

namespace Veylorn;

/// <summary>Movements that code begins on an object.</summary>
static class TweenExtensions
{
    public static void Move(this SceneObject target, Vector3 from, Vector3 to, float seconds, float delay, Curve curve, Action? finished = null)
    {
        var tween = target.Add<PositionTween>();
        (tween.From, tween.To) = (from, to);
        Begin(tween, seconds, delay, curve, finished);
    }

    /// <summary>Brings it to its full size.</summary>
    public static void Grow(this SceneObject target, Vector3 from, float seconds, float delay, Curve curve)
    {
        var tween = target.Add<ScaleTween>();
        tween.From = from;
        Begin(tween, seconds, delay, curve, null);
    }

    /// <summary>Plays from the start, wherever it stands.</summary>
    public static void Restart(this Tween tween)
    {
        tween.Play(TweenDirection.Forward);
        tween.ResetToStart();
    }

    /// <summary>Stands at one of its ends at once, without a finish event.</summary>
    public static void Rest(this Tween tween, bool atEnd)
    {
        tween.Play(atEnd ? TweenDirection.Forward : TweenDirection.Reverse);
        tween.Finish();
        tween.Enabled = false;
    }

    static void Begin(Tween tween, float seconds, float delay, Curve curve, Action? finished)
    {
        (tween.Duration, tween.Delay, tween.Curve) = (seconds, delay, curve);
        if (finished is not null)
            tween.Finished.Add(finished);
        tween.PlayForward();
    }
}
