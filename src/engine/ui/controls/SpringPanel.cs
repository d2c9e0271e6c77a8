/*
 * Each late update closes a share of the gap between the object and its target, and then switches
 * itself off on arrival.
 */
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Pulls its object to a place, quickly at first. On a scroll view it scrolls.</summary>
public class SpringPanel : Component
{
    const float Arrived = 0.1f;

    public Vector3 Target { get; set; }
    public float Strength { get; set; } = 13;

    /// <summary>Called once when it has arrived.</summary>
    public Action? Finished { get; set; }

    public static SpringPanel Begin(SceneObject on, Vector3 target, float strength = 13, Action? finished = null)
    {
        // One spring serves each object, so a new call replaces the running target and its
        // callback.
        var spring = on.GetOrAdd<SpringPanel>();
        (spring.Target, spring.Strength, spring.Finished, spring.Enabled) = (target, strength, finished, true);
        return spring;
    }

    public void Stop() => Enabled = false;

    protected internal override void OnLate()
    {
        var way = Target - Object.LocalPosition;
        var arrives = way.Length() < Arrived;
        // The exponent keeps the pace independent of frame rate: strength 13 over 0.1 s covers
        // about 73% of the way.
        var step = arrives ? way : way * (1 - MathF.Exp(-Strength * Time.RealDelta));
        if (Get<ScrollView>() is { } scroll)
            scroll.MoveRelative(step);
        else
            Object.LocalPosition += step;
        if (!arrives)
            return;
        // Off before the callback, which may then begin another spring here.
        Enabled = false;
        Finished?.Invoke();
    }
}
