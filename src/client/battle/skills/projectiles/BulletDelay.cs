/*
 * Waits in place, counts _delayTime down and then strikes everyone in range at once. Initialize
 * aims it at a cell, and SetAttackRange_Circle may afterwards change that to a circle. OnStep
 * shows the falling shell shortly before the end, and Land deals the damage and removes the
 * object. The battle keeps it registered from Initialize until OnDestroy.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>A strike that lands on a cell, or in a circle, after a while.</summary>
public sealed class BulletDelay : Bullet
{
    /// <summary>Seconds for which the shell is seen to fall.</summary>
    const float _shootBulletTime = 0.4f;

    (int X, int Z) _area;
    Vector3 _pos;
    /// <summary>
    /// Null means that the cell in _area is struck instead of a circle.
    /// </summary>
    float? _attackRadius;
    float _delayTime;
    string _bulletName = "", _expName = "", _seName = "";
    bool _firedBullet, _isDeadRemove;

    /// <summary>
    /// It doesn't fly, so only the countdown or its owner's fall ends it here, not its place.
    /// </summary>
    protected override bool HasLeftField => false;

    /// <param name="shot">Its owner may be gone; the strike then comes from nobody.</param>
    /// <param name="sound">Empty for none.</param>
    /// <param name="isDeadRemove">It never lands when its owner falls before.</param>
    public void Initialize(SceneObject? marker, in BulletShot shot, Vector3 position, (int X, int Z) cell, float delay, string bulletName, string expName,
        string sound, bool isDeadRemove)
    {
        Load(shot with { Velocity = default, Flags = shot.Flags | ATTACK_FLAG.ISBULLET.Bit() });
        (Position, _area, _pos) = (position, cell, GroundManager.GetPos(cell.X, cell.Z));
        _delayTime = delay;
        (_bulletName, _expName) = (bulletName, expName);
        _seName = sound;
        _isDeadRemove = isDeadRemove;
        // The marker hangs on this object, which stands at position, so the offset brings it to
        // the cell.
        _myEffect = marker.Hang(Object, _pos - position);
        Battle?.addContRemoveBullet(this);
    }

    /// <summary>
    /// Call it after Initialize, which sets _pos to the cell's place.
    /// </summary>
    public void SetAttackRange_Circle(Vector3 center, float radius) => (_pos, _attackRadius) = (center, radius);

    protected override void OnStep()
    {
        // HasOwner forgets a fallen owner, so it is asked only if the strike depends on one.
        if (_isDeadRemove && !HasOwner())
        {
            Remove();
            return;
        }
        var wasWaiting = _delayTime >= _shootBulletTime;
        _delayTime -= Time.Step;
        // With a delay of 1 s the shell appears once less than 0.4 s is left. A delay of 0.3 s
        // never was above that mark, so the shell appears only in the step that lands.
        if (!_firedBullet && _delayTime < (wasWaiting ? _shootBulletTime : 0))
        {
            _firedBullet = true;
            Show(_bulletName, _pos, forward: _myType == eCharaType.PLAYER);
        }
        if (_delayTime < 0)
            Land();
    }

    protected override void OnDestroy() => Battle?.removeContRemoveBullet(this);

    void Land()
    {
        Show(_expName, _pos);
        if (_seName.Length > 0)
            Sfx.Play(_seName, Position);
        // FindAll makes a list of its own, so the strikes can't disturb the loop.
        foreach (var unit in Arena.Present(BtlTargetUtil.GetEnemyType(_myType)).FindAll(IsInRange))
            if (_parentChara)
                _parentChara.Attack(eDamageType.Skill, unit, _damage, _pushPower, _attackFlag, atkEffCtrl: _atkEffCtrl);
            else
                CharaBehavior.AttackOther(eDamageType.Skill, unit, _damage, _pushPower, _attackFlag);
        Remove();
    }

    bool IsInRange(CharaBehavior unit) => _attackRadius is { } radius ? BtlHitUtil.IsHit_Circle(unit, _pos, radius, 0.2f) : (unit.GroundX, unit.GroundZ) == _area;
}
