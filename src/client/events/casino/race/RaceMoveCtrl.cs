/*
 * Moves a runner along a straight line so that it arrives on time at uneven frame rates too. After
 * Initialize, setGoal or setGoal_2 fixes a start and an end speed, and OnFrame works out the place
 * from the time passed since then, not from the place before. NowMode turns to kWait on arrival,
 * and a new goal can follow.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Brings a runner to a place in exactly a given time, at one speed or at one that changes evenly.</summary>
public sealed class RaceMoveCtrl : Component
{
    public enum eMoveMode { kWait, kMove }

    RaceCharaBehavior _CharaBehavior;
    Vector3 _startPos, _endPos;
    float _moveTime, _movePassTime, _sp, _ep, _len;
    bool _bReverseDirection;

    public eMoveMode NowMode { get; private set; }
    public float NowSpeed { get; private set; }
    public Vector3 getVecFrame { get; private set; }
    public float ReverseDirectionTime { get; private set; }

    /// <summary>It looks back.</summary>
    public bool ReverseDirection
    {
        get => _bReverseDirection;
        set => (_bReverseDirection, ReverseDirectionTime) = (value, value ? 0 : ReverseDirectionTime);
    }

    public void Initialize(RaceCharaBehavior runner) => _CharaBehavior = runner;
    public void setGoal(Vector3 target, float time) => setGoal_2(target, time, Vector3.Distance(Object.Position, target) / Math.Max(time, Time.Step));

    /// <param name="startSpeed">Less, if the runner would have to go back at the end.</param>
    public void setGoal_2(Vector3 target, float time, float startSpeed)
    {
        _startPos = Object.Position;
        _endPos = target;
        // A late caller may pass zero or less; the floor keeps the divisions by the time valid.
        _moveTime = Math.Max(time, Time.Step);
        _movePassTime = 0;
        NowMode = eMoveMode.kMove;
        _len = Vector3.Distance(_startPos, _endPos);
        // The mean of both speeds times the time must give the way. For 6 units in 2 seconds from
        // speed 2, the end speed is 6 - 2 = 4; a start at 8 is cut to 6, which ends at 0 and not
        // below.
        NowSpeed = _sp = Math.Min(startSpeed, 2 * _len / _moveTime);
        _ep = 2 * _len / _moveTime - _sp;
    }

    protected override void OnFrame()
    {
        if (NowMode != eMoveMode.kMove)
            return;
        _movePassTime = Math.Min(_movePassTime + Time.Delta, _moveTime);
        ReverseDirectionTime += ReverseDirection ? Time.Delta : 0;
        NowSpeed = float.Lerp(_sp, _ep, _movePassTime / _moveTime);
        NowMode = _movePassTime < _moveTime ? eMoveMode.kMove : eMoveMode.kWait;
        // The last frame takes the goal itself, free of rounding; a way of length 0 would divide
        // by 0.
        var place = NowMode == eMoveMode.kWait || _len == 0 ? _endPos : Vector3.Lerp(_startPos, _endPos, _movePassTime * (_sp + NowSpeed) / 2 / _len);
        (getVecFrame, Object.Position) = (place - Object.Position, place);
        _CharaBehavior.Face(toGoal: _endPos.X >= _startPos.X != ReverseDirection);
    }
}
