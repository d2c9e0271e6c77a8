using System.Numerics;

namespace Veylorn;

/// <summary>Has a clock of its own, and goes on where it stood when it was switched off.</summary>
public sealed class UVAnimation2 : UVScroller
{
    float _timeCount;

    public UVAnimation2() => (scrollSpeedU, scrollSpeedV) = (-0.2f, 0.03f);

    protected override Vector2 Place => new Vector2(scrollSpeedU, scrollSpeedV) * _timeCount;

    protected override void Advance() => _timeCount += Time.Step;
}
