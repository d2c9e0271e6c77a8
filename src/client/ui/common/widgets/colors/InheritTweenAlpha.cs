/*
 * On creation, walks down from the object and puts a copy of its AlphaTween on the uppermost
 * widget of each active branch. The copies are kept in a list, through which SetEnabled and Reset
 * drive them together; the object's own tween is not in it.
 */
namespace Veylorn;

/// <summary>Gives every widget below the same fade as the object's own.</summary>
public sealed class InheritTweenAlpha : Component
{
    readonly List<AlphaTween> _list = [];

    protected override void OnCreate()
    {
        if (Get<AlphaTween>() is { } own)
            Spread(own, Object);
    }

    /// <summary>Opacity passes down by itself, so the uppermost widgets carry the rest.</summary>
    void Spread(AlphaTween own, SceneObject at)
    {
        if (at.Get<Widget>())
        {
            // A widget on the object itself already fades all below it, so the walk ends without a
            // copy.
            if (at != Object)
                _list.Add(Copy(own, at));
            return;
        }
        foreach (var child in at.Children)
            if (child.Active)
                Spread(own, child);
    }

    static AlphaTween Copy(AlphaTween own, SceneObject to)
    {
        var copy = to.Add<AlphaTween>();
        (copy.From, copy.To, copy.Duration, copy.Delay, copy.Curve) = (own.From, own.To, own.Duration, own.Delay, own.Curve);
        (copy.Loop, copy.IgnoreTimeScale, copy.SteeperCurves, copy.Group) = (own.Loop, own.IgnoreTimeScale, own.SteeperCurves, own.Group);
        copy.Enabled = own.Enabled;
        return copy;
    }

    public void SetEnabled(bool flag) => _list.ForEach(tween => tween.Enabled = flag);
    public void Reset() => _list.ForEach(tween => tween.ResetToStart());
}
