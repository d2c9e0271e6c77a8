namespace Veylorn;

/// <summary>Repeats a part of a clip so many times before the clip goes on; endlessly for a count below 0.</summary>
public sealed class LoopPartialOfAnimation : Component
{
    public float _startTime, _endTime;
    public int _loopCount;
    public string _clip = "";

    ClipState? _state;
    int _orgLoopCount;

    protected override void OnCreate()
    {
        _state = Get<ClipPlayer>()?[_clip];
        _orgLoopCount = _loopCount;
    }

    public void ResetLoop() => _loopCount = _orgLoopCount;

    protected override void OnFrame()
    {
        if (_endTime <= _startTime || _state is not { IsPlaying: true })
            return;
        for (; _loopCount != 0 && _state.Time >= _endTime; _loopCount--)
            _state.Time -= _endTime - _startTime;
    }
}
