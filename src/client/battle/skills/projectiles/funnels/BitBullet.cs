using System.Numerics;

namespace Veylorn;

/// <summary>One bit of a ring. It glides out from its shooter to the place that the ring gives it.</summary>
public sealed class BitBullet : Bullet
{
    public enum HitType
    {
        /// <summary>It strikes once, and is gone.</summary>
        Normal,

        /// <summary>It strikes whom it newly touches, and is slow to leave its shooter.</summary>
        Multi,
    }

    internal BitBulletCtrl Ring;

    /// <summary>Its place on the ring in degrees, and the seconds before it sets out.</summary>
    internal float m_fbaseRotValue, m_delay;

    HitType _hitType;
    Vector3 m_startPos;
    float _glided, _flagRate;
    long _addAttackFlag;

    protected override bool HasLeftField => Ring.IsLetGo && IsPastColumns(Position.X, margin: 2);

    /// <param name="flagRate">The chance that a hit carries the added flags.</param>
    public void Initialize(SceneObject? effect, in BulletShot shot, long addAttackFlag, float flagRate, HitType hitType)
    {
        Take(effect, shot with { Velocity = new(shot.Owner.Forward, 0), Flags = shot.Flags | ATTACK_FLAG.ISBULLET.Bit() });
        (_radius, _isNoSkillDamageS, m_startPos) = (0.03f, true, Position);
        (_addAttackFlag, _flagRate, _hitType) = (addAttackFlag, flagRate, hitType);
    }

    protected override void OnStep()
    {
        if (m_delay > 0)
        {
            m_delay -= Time.Step;
            if (m_delay > 0)
                return;
        }
        if (!Arena.IsFighting || !HasOwner())
        {
            Remove();
            return;
        }
        _glided = MathF.Min(1, _glided + Time.Step);
        var (share, side) = (_hitType == HitType.Multi ? _glided * _glided : _glided, _velocity.X);
        var turn = Angles.About(Vector3.UnitY, side * (Ring.m_fRotValue + m_fbaseRotValue));
        Position = Vector3.Lerp(m_startPos, Ring.Middle, share) + Vector3.Transform(Vector3.UnitX * Ring.m_fNowRotRadius * share * side, turn);
        if (!Ring.Strikes)
            return;
        if (_hitType == HitType.Multi)
            StrikeNewContacts();
        else if (UpdateTargetList() is [var nearest, ..])
        {
            Strike(nearest.Chara, addedFlags: RandomAttackFlag());
            Remove();
        }
    }

    protected override void OnDestroy() => Ring?.Drop(this);

    void StrikeNewContacts()
    {
        var touched = UpdateTargetList(null, _radius, 0);
        foreach (var (unit, _) in touched)
            if (!_hitList.Contains(unit))
                Strike(unit, addedFlags: RandomAttackFlag());
        _hitList.Clear();
        foreach (var (unit, _) in touched)
            _hitList.Add(unit);
    }

    long RandomAttackFlag() => _flagRate >= 1 || Rng.Range(float.Epsilon, 1) <= _flagRate ? _addAttackFlag : 0;
}
