using System.Numerics;

namespace Veylorn;

/// <summary>A result that takes taps anywhere: the first cuts a movement short, a later one leads on.</summary>
public abstract class TappedResult : Component
{
    protected const int LongestTime = 99999;

    /// <summary>Seconds in the present step.</summary>
    protected float _sceneTimer;
    protected bool _bDone;

    /// <summary>The battle asks, and goes on from here.</summary>
    public bool IsDone() => _bDone;

    protected abstract void OnFingerTap();

    protected override void OnEnable() => Gestures.Listen(this, tap: Tap);

    void Tap(int finger, Vector2 at)
    {
        if (!_bDone)
            OnFingerTap();
    }
}
