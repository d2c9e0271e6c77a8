/*
 * Goes from Wait through FlyOut to Taut by its own clock, and to ReelIn when exit is called.
 * OnFrame counts the clock down, has Lay draw the wires for the present state, and then moves to
 * the next one. The unit and the goal must be set before init, which looks up the node to aim at.
 * Unlike the base class, exit doesn't destroy the object; OnFrame does so once the reeling is
 * over.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Shoots wires at the goal, holds the unit until they have caught, and reels them in when the move is over.</summary>
public sealed class PcommandCtrl_Wire : PcommandCtrlBase
{
    enum State { Wait, FlyOut, Taut, ReelIn }

    const int Points = 10;
    const float _waitTime = 0.2f, _wireMoveTime = 0.3f, _wireRollBackTime = 0.5f;
    const float _wireNear = 1.5f, _wireFar = 4.5f, _wireHeightNear = 0.2f, _wireHeightFar = 1.5f;

    // Three lists, not one of records: a copy of the template must point to its own lines and heads.
    readonly List<LineRenderer> _wire = [];
    readonly List<SceneObject> _heads = [];
    readonly List<Vector3> _offsets = [];
    State _State;
    float _countTime = _waitTime, _countTimeMax = _waitTime, _wireHeight;
    SceneObject? _hitNodeTrans;

    /// <param name="offset">Where it leaves the body, in the body's own axes.</param>
    public void AddWire(LineRenderer line, SceneObject head, Vector3 offset)
    {
        // Heads stay hidden until Lay has given them a place, so none shows during the wait.
        head.Active = false;
        _wire.Add(line);
        _heads.Add(head);
        _offsets.Add(offset);
    }

    public override void init()
    {
        if (_GoalChara?.BodyTransform is { } body)
            _hitNodeTrans = CharacterFactory.getNodeFromName("head$", body) ?? CharacterFactory.getNodeFromName("neck_b$", body);
    }

    /// <summary>
    /// This rests on the order of State: Wait and FlyOut come before Taut, and ReelIn after it.
    /// </summary>
    public override bool isWait() => _State < State.Taut;

    public override SceneObject? getAttackNode() => _hitNodeTrans;

    /// <summary>When the target is gone, or the wires come back, it is the last point known.</summary>
    public override Vector3 getEndPos()
    {
        // The point is written back to _GoalPos, so that a place remains when the target is lost.
        // While a target is there, this overrides what setGoalPos gave.
        if (_GoalChara && _State != State.ReelIn)
            _GoalPos = _hitNodeTrans ? _hitNodeTrans.Position : MiddleOf(_GoalChara, default);
        return _GoalPos;
    }

    public override void exit() => Enter(State.ReelIn, _wireRollBackTime);

    protected override void OnFrame()
    {
        _countTime = MathF.Max(0, _countTime - Time.Delta);
        // Reeling is also cut short when the unit's work data holds a control.
        if (!_parent || (_State == State.ReelIn && (_countTime <= 0 || _parent._PCommandParamWork._CtrlBase)))
        {
            Object.Destroy();
            return;
        }
        if (_State != State.Wait)
            for (var i = 0; i < _wire.Count; i++)
                Lay(_wire[i].Points, _heads[i], MiddleOf(_parent, _offsets[i]));
        if (_countTime > 0)
            return;
        // Taut has no next state here: when _moveTime is over the wires stay straight until exit.
        if (_State == State.FlyOut)
            Enter(State.Taut, _moveTime);
        else if (_State == State.Wait)
        {
            var distance = ((getEndPos() - MiddleOf(_parent, default)) with { Y = 0 }).Length();
            // The height of the waves grows with the level distance: 0.2 up to 1.5 away, 1.5 from
            // 4.5 on, and 0.85 at 3.
            _wireHeight = float.Lerp(_wireHeightNear, _wireHeightFar, Math.Clamp((distance - _wireNear) / (_wireFar - _wireNear), 0, 1));
            Enter(State.FlyOut, _wireMoveTime);
        }
    }

    static Vector3 MiddleOf(CharaBehavior unit, Vector3 offset)
    {
        var body = unit.BodyTransform ?? unit.Object;
        return body.Position + Vector3.Transform(offset + Vector3.UnitY * unit._bodySphereColliderRadius, body.Rotation);
    }

    void Enter(State state, float seconds) => (_State, _countTime, _countTimeMax) = (state, seconds, seconds);

    void Lay(List<Vector3> points, SceneObject head, Vector3 from)
    {
        // A state of no length, such as a _moveTime of 0, counts as finished instead of dividing
        // by 0.
        var left = _countTimeMax > 0 ? _countTime / _countTimeMax : 0;
        var done = 1 - left;
        var tip = Vector3.Lerp(from, getEndPos(), _State switch { State.FlyOut => done, State.Taut => 1, _ => left });
        points.Clear();
        for (var i = 0; i < Points; i++)
        {
            var along = i / (Points - 1f);
            // FlyOut ends as half a sine wave with the tip on the goal, which is just the shape
            // that Taut starts from, so the change doesn't jump. Taut then swings and is still
            // after two thirds of its time.
            var wave = _State switch
            {
                State.FlyOut => done * MathF.Sin(done * MathF.PI * along),
                State.Taut => MathF.Cos(done * 6.5f * MathF.PI) * MathF.Max(1 - 1.5f * done, 0) * MathF.Sin(along * MathF.PI),
                _ => along * MathF.Sin(left * 3.5f * MathF.PI * along),
            };
            points.Add(Vector3.Lerp(from, tip, along) + Vector3.UnitY * wave * _wireHeight);
        }
        // A head's point is its y.
        var way = SkillScene.Direction(points[^1] - points[^2]);
        (head.Active, head.Position) = (true, points[^1]);
        // This is the turn from the y axis to the wire's last stretch. Straight down it would come
        // to a zero quaternion, which can't be normalized, so near there the head keeps its old
        // rotation.
        if (way.Y > -0.999f)
            head.Rotation = Quaternion.Normalize(new(Vector3.Cross(Vector3.UnitY, way), 1 + way.Y));
    }
}
