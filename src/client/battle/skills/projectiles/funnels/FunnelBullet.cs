using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>A drone. It flies where its controller points, and strikes each foe once in a sortie.</summary>
public sealed class FunnelBullet : Bullet
{
    const float _accel = 20, _decele = 40, _maxSpeed = 10, TurnRate = 6 * MathF.PI;

    internal FunnelBulletCtrlBase? Flock;
    internal CharaBehavior? _targetChara;

    /// <summary>Seconds before it is given a place to wait at again, and before it moves at all.</summary>
    internal float _wait, _attackDelay;
    internal float _minSpeed = 0.1f;

    Vector3 _moveVec, _targetPos;
    float _moveSpeed, _addFlagRate;
    bool _isShow = true, _forceTurn = true;
    int _addSSGauge;
    long _addRateFlag;

    public float speedRate { get; set; } = 1;

    /// <summary>One more effect on whom it strikes, as a row names it.</summary>
    public string hitEffName { get; set; } = "";

    /// <summary>The seconds that it has left; no end at 0 or less.</summary>
    public float lifeTime { get; private set; }

    public Vector3 angleDir { get; private set; }

    public bool IsHitsTarget => !Arena.Lives(_targetChara) || _hitList.Contains(_targetChara);
    public bool DoesMoveing => Vector3.DistanceSquared(Position, _targetPos) > 0.25f;
    public bool IsArriveAtTarget => Vector3.DistanceSquared(Position, _targetPos) < 0.0001f;

    protected override bool HasLeftField => false;

    /// <param name="addSSGauge">What each hit adds to its owner's super-skill gauge.</param>
    public void Initialize(SceneObject? effectObj, CharaBehavior parent, eCharaType mytype, int damage, long attackflag, float pushPower,
        eDamageType dmgtype, float lifeTime, Vector3 pos, int addSSGauge)
    {
        Take(effectObj, new(parent, mytype, new(mytype == eCharaType.ENEMY ? 1 : -1, 0), damage, attackflag, pushPower, dmgtype));
        _radius = 0.3f;
        this.lifeTime = lifeTime;
        Position = pos;
        _targetPos = pos;
        _addSSGauge = addSSGauge;
        effectObj?.LocalPosition = GroundManager._vOffsetChara + Vector3.UnitZ * 0.3f;
    }

    public void SetRateAddFlag(float addFlagRate, long addRateFlag) => (_addFlagRate, _addRateFlag) = (addFlagRate, addRateFlag);

    /// <param name="forceTurn">It heads there at once, not in a curve.</param>
    public void SetTargetPos(Vector3 pos, bool forceTurn) => (_targetPos, _forceTurn) = (pos, forceTurn);

    public void SetSpeed(float spd, Vector3 dir) => (_moveSpeed, _moveVec) = (spd * speedRate, dir);

    public void SetPosition(Vector3 pos) => (Position, _targetPos, _moveSpeed, _forceTurn) = (pos, pos, 0, false);

    /// <summary>A hidden one strikes nobody.</summary>
    public void SetShow(bool isShow)
    {
        _isShow = isShow;
        _myEffect?.Active = isShow;
    }

    public void SetEffectDir(Vector3 dir) => TurnEffect(angleDir = dir);

    protected override void OnStep()
    {
        if (lifeTime > 0)
        {
            lifeTime -= Time.Step;
            if (lifeTime <= 0)
            {
                Remove();
                return;
            }
        }
        _attackDelay -= Time.Step;
        if (_attackDelay < 0)
            Fly();
        if (_isShow && _parentChara && Touched() is { } unit)
            Hit(unit, _parentChara);
    }

    /// <summary>Its flock must be rid of it before it can be lent to another one.</summary>
    protected override void OnDestroy() => Flock?.Purge();

    void Fly()
    {
        var way = _targetPos - Position;
        var wanted = Direction(way);
        _moveVec = _forceTurn || _moveVec.LengthSquared() < 1e-10f ? wanted : Turned(Direction(_moveVec), wanted, Time.Step * TurnRate);
        var step = Time.Step * MathF.Max(_moveSpeed, _minSpeed * speedRate);
        if (way.Length() < step)
        {
            (Position, _moveSpeed) = (_targetPos, 0);
            return;
        }
        Position += _moveVec * step;
        _moveSpeed = way.Length() * speedRate * _decele < _moveSpeed * _moveSpeed * 0.5f
            ? MathF.Max(_moveSpeed - Time.Step * _decele * speedRate, 0)
            : MathF.Min(_moveSpeed + Vector3.Dot(wanted, _moveVec) * Time.Step * _accel * speedRate, _maxSpeed);
    }

    static Vector3 Turned(Vector3 from, Vector3 to, float mostRadians)
    {
        if (to == default)
            return from;
        if (Vector3.Dot(from, to) >= MathF.Cos(mostRadians))
            return to;
        var axis = Direction(Vector3.Cross(from, to));
        return Direction(Vector3.Transform(from, Quaternion.CreateFromAxisAngle(axis == default ? Vector3.UnitY : axis, mostRadians)));
    }

    CharaBehavior? Touched() => Pierces ? UpdateTargetList() is [var nearest, ..] ? nearest.Chara : null
        : _targetChara && !_hitList.Contains(_targetChara) && IsHitTarget(_targetChara, _radius, _radius) ? _targetChara : null;

    void Hit(CharaBehavior unit, CharaBehavior owner)
    {
        Strike(unit, addedFlags: _addFlagRate > float.Epsilon && Rng.Value <= _addFlagRate ? _addRateFlag : 0);
        ShowMinor(Effect(hitEffName), unit.Position);
        _hitList.Add(unit);
        if (_addSSGauge != 0)
            owner._param.AddSuperSkill(_addSSGauge, true);
    }
}
