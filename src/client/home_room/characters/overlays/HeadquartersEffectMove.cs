/*
 * Carries its object in a straight line from one point to another, then stops its particles and
 * destroys it once a pause has passed. Init must come first, since it sets the path and starts the
 * flight; OnFrame then advances one clock, and the state only goes forward from there.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A spark that flies to a counter, and goes when its trail has faded.</summary>
public sealed class HeadquartersEffectMove : Component
{
    public enum State { Wait, Move, MoveEnd, End }

    const float FadeSeconds = 3;

    State _state;
    Vector3 _spos, _epos;
    float _movetime, _nowtime;
    Action? _moveEndCallback, _endCallback;

    public bool IsMoveFinish() => _state >= State.MoveEnd;

    public void Init(Vector3 spos, Vector3 epos, float movetime, Action? moveEndCallback, Action? endCallback)
    {
        (_spos, _epos, _movetime, _moveEndCallback, _endCallback) = (spos, epos, movetime, moveEndCallback, endCallback);
        (Object.LocalPosition, _nowtime, _state) = (spos, 0, State.Move);
    }

    public void EmissionEnable(bool flag) => Object.GetAllBelow<ParticleSystem>().ForEach(particles => particles.Emits = flag);

    protected override void OnFrame()
    {
        // The clock runs on after arrival, so the pause is measured from the start: a flight of 1
        // second ends the object at 4.
        _nowtime += Time.Delta;
        if (_state == State.Move)
            Fly();
        else if (_state == State.MoveEnd && _nowtime >= _movetime + FadeSeconds)
        {
            _state = State.End;
            _endCallback?.Invoke();
            Object.Destroy();
        }
    }

    void Fly()
    {
        // Testing before dividing also lets a flight time of 0 land at once, without a division by
        // zero.
        Object.LocalPosition = _nowtime < _movetime ? Vector3.Lerp(_spos, _epos, _nowtime / _movetime) : _epos;
        if (_nowtime < _movetime)
            return;
        _state = State.MoveEnd;
        EmissionEnable(false);
        _moveEndCallback?.Invoke();
    }
}
