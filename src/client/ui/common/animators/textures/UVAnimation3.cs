using System.Numerics;

namespace Veylorn;

/// <summary>Waits, and then scrolls for a while or for ever.</summary>
public sealed class UVAnimation3 : UVScroller
{
    /// <summary>Where it begins.</summary>
    public float offsetU, offsetV;
    /// <summary>Seconds; it plays for ever at 0.</summary>
    public float delayTime, playTime;

    float _sumCount, _timeCount;

    protected override Vector2 Place => new Vector2(scrollSpeedU, scrollSpeedV) * _timeCount + new Vector2(offsetU, offsetV);

    protected override void Advance()
    {
        _sumCount += Time.Step;
        if (_sumCount > delayTime && (_timeCount < playTime || playTime == 0))
            _timeCount += Time.Step;
    }
}
