using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>Flies out, hovers, and comes back to its owner, who may throw it again.</summary>
public sealed class BulletYoYo : Bullet
{
    enum STATE { TO_TARGET, WAIT, RETURN }

    STATE _state;
    Vector2 _velocityInit;
    float _moveSpeedInit, _moveSpeed, _accel;
    float _waitTime, _waitingTime, _resetInterval, _resetTime;
    float _atkBase, _atkRateTo, _atkRateWait, _atkRateReturn;
    int _reshootCount;

    /// <summary>It may fly as far out as it likes, but not away behind its own side.</summary>
    protected override bool HasLeftField => IsPastRows(2) || (base.HasLeftField && Position.X < 0 == _velocityInit.X > 0);

    /// <param name="shot">Its velocity is only the direction.</param>
    /// <param name="resetInterval">Seconds after which it strikes the same units again while it hovers.</param>
    public void Initialize(SceneObject? effect, in BulletShot shot, float speed, float accel, float rateTo, float rateWait, float rateReturn,
        float waitTime, float resetInterval, int reshootCount)
    {
        Launch(effect, shot);
        (_velocityInit, _moveSpeedInit, _moveSpeed, _accel) = (shot.Velocity, speed, speed, accel);
        (_atkBase, _atkRateTo, _atkRateWait, _atkRateReturn) = (shot.Damage, rateTo, rateWait, rateReturn);
        (_waitTime, _resetInterval, _reshootCount) = (waitTime, resetInterval, reshootCount);
        Battle?.addContRemoveBullet(this);
    }

    protected override void OnStep()
    {
        var way = Time.Step * _moveSpeed + Time.Step * Time.Step * _accel / 2;
        if (_state == STATE.TO_TARGET)
            FlyOut(way);
        else if (_state == STATE.WAIT)
            Hover();
        else if (!FlyBack(way))
        {
            Finish();
            return;
        }
        _damage = SaturationUtils.CastToInt(_atkBase * GetAtkRate(_state));
        checkBulletCollision();
    }

    protected override void OnDestroy() => Battle?.removeContRemoveBullet(this);

    float GetAtkRate(STATE state) => state switch { STATE.TO_TARGET => _atkRateTo, STATE.WAIT => _atkRateWait, _ => _atkRateReturn };

    void Advance(float way)
    {
        _moveSpeed += Time.Step * _accel;
        Position += new Vector3(_velocity.X, 0, _velocity.Y) * way;
    }

    void FlyOut(float way)
    {
        Advance(way);
        if (_moveSpeed > 0)
            return;
        (_pushPower, _state) = (0, _waitTime > float.Epsilon ? STATE.WAIT : STATE.RETURN);
        ClearHitList();
    }

    void Hover()
    {
        _resetTime += Time.Step;
        if (_resetTime >= _resetInterval)
        {
            _resetTime -= _resetInterval;
            ClearHitList();
        }
        _waitingTime += Time.Step;
        if (_waitingTime >= _waitTime)
            (_waitingTime, _resetTime, _state) = (0, 0, STATE.RETURN);
    }

    /// <summary>Its speed is below 0 by now, so its direction points away from the owner.</summary>
    /// <returns>False when it is over.</returns>
    bool FlyBack(float way)
    {
        // Without a pull it would hang there for ever.
        if (_accel >= 0 || _velocityInit == default)
            return false;
        if (!_parentChara)
        {
            Advance(way);
            return true;
        }
        var away = (Position - _parentChara.Position) with { Y = 0 };
        _velocity = new(Direction(away).X, Direction(away).Z);
        Advance(MathF.Max(way, -away.Length()));
        if (_moveSpeed >= 0 || !IsHitTarget(_parentChara, _radius, _radius_h))
            return true;
        (_velocity, _moveSpeed, _state, Position) = (_velocityInit, _moveSpeedInit, STATE.TO_TARGET, _parentChara.Position);
        ClearHitList();
        return --_reshootCount >= 0;
    }
}
