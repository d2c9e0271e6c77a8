/*
 * Finds the foes that a shot touches on the ground plane and deals its damage to them.
 * checkBulletCollision asks UpdateTargetList who is in reach, strikes them in order, then ends the
 * shot or lets it fly on with its damage scaled by _decRate. The searches share one list,
 * _targetList, so a result holds only until the next search. _hitList outlasts the step and keeps
 * a shot that flies on from striking the same unit again.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

// Whom a bullet touches, and what comes of it. Height plays no part, but a unit can jump over it.
public partial class Bullet
{
    /// <summary>Who was struck already.</summary>
    protected readonly List<CharaBehavior> _hitList = [];

    /// <summary>The last search's result, the nearest first.</summary>
    readonly List<NearEnemy> _targetList = [];

    protected bool Pierces => _attackFlag.Has(ATTACK_FLAG.MULTIHIT);

    public void ClearHitList() => _hitList.Clear();

    protected List<NearEnemy> UpdateTargetList() => UpdateTargetList(_hitList, _radius, _radius_h);

    protected List<NearEnemy> UpdateTargetList(List<CharaBehavior>? spared, float halfWidth, float halfDepth)
    {
        _targetList.Clear();
        // A spared unit is passed over before IsHitTarget, so it isn't warned either. Without a
        // battle the result is empty.
        foreach (var unit in Battle?.GetAllCharaList(BtlTargetUtil.GetEnemyType(_myType)) ?? [])
            if (spared?.Contains(unit) != true && IsHitTarget(unit, halfWidth, halfDepth))
                _targetList.Add(new(unit, OnGround(unit.Position - Position).Length()));
        _targetList.Sort();
        return _targetList;
    }

    /// <summary>For what is too fast to be tested only where it is: who touches the way from one point to the next.</summary>
    protected List<NearEnemy> UpdateTargetSpanList(Vector3 from, Vector3 to, List<CharaBehavior>? spared, float halfWidth, float halfDepth)
    {
        _targetList.Clear();
        var way = OnGround(to - from);
        foreach (var unit in Battle?.GetAllCharaList(BtlTargetUtil.GetEnemyType(_myType)) ?? [])
        {
            if (!IsThere(unit) || IsAbove(unit) || spared?.Contains(unit) == true)
                continue;
            var off = OnGround(unit.Position - from);
            // Here the unit's nearest point on the line must lie between both ends, less than
            // halfDepth away. With way (2, 0) and off (1, 0.3), along is 2 of at most 4 and the
            // cross product is 0.6, so halfDepth must exceed 0.3. If the way has no length, the
            // tests at its ends decide alone.
            var isBeside = Vector2.Dot(way, off) is >= 0 and var along && along <= way.LengthSquared() && MathF.Abs(way.X * off.Y - way.Y * off.X) < halfDepth * way.Length();
            if (isBeside || Touches(unit, off, halfWidth, halfDepth) || Touches(unit, off - way, halfWidth, halfDepth))
                _targetList.Add(new(unit, off.Length()));
        }
        _targetList.Sort();
        return _targetList;
    }

    /// <summary>It also warns a unit that stands in its way, which may then dodge.</summary>
    protected bool IsHitTarget(CharaBehavior unit, float halfWidth, float halfDepth)
    {
        if (!IsThere(unit))
            return false;
        var off = OnGround(unit.Position - Position);
        // This comes before the jump test, so a unit in the air is warned too. The minimum keeps a
        // farther shot from hiding a nearer one.
        if (MathF.Abs(off.Y) <= MathF.Abs(unit.Radius + halfDepth) && off.X >= 0 == _velocity.X >= 0)
            (unit._bNearBullet, unit._fNearBulletLen) = (true, MathF.Min(unit._fNearBulletLen, MathF.Abs(off.X)));
        return !IsAbove(unit) && Touches(unit, off, halfWidth, halfDepth);
    }

    /// <summary>Once its owner has fallen it is harmless for good.</summary>
    protected bool HasOwner() => Arena.Lives(_parentChara) || (_parentChara = null) is not null;

    protected void checkBulletCollision()
    {
        if (!HasOwner())
            return;
        // A stop set during Strike or _OnHit must be seen below, but one left from an earlier step
        // must not.
        _bStopMultihit = false;
        foreach (var (unit, _) in UpdateTargetList())
        {
            Strike(unit);
            _OnHit();
            // With SHOT_THROUGH alone it passes only a unit that is no longer alive after the hit,
            // and then strikes nobody else in this step.
            if (_bStopMultihit || !(Pierces || (_attackFlag.Has(ATTACK_FLAG.SHOT_THROUGH) && !unit.IsAlive)))
            {
                Finish();
                return;
            }
            _hitList.Add(unit);
            // The loss counts from the next unit on: damage 100 at a rate of 0.5 deals 100, then
            // 50, then 25.
            _damage = SaturationUtils.CastToInt(_damage * _decRate);
            if (!Pierces)
                return;
        }
    }

    protected virtual void _OnHit() { }

    protected void Strike(CharaBehavior unit, int? damage = null, long addedFlags = 0, float? push = null) =>
        _parentChara?.Attack(_dmgType, unit, damage ?? _damage, push ?? _pushPower, _attackFlag | addedFlags, this, hitEffectName: _hitEffectName, atkEffCtrl: _atkEffCtrl);

    /// <summary>
    /// Needs an owner, whose _param is read unchecked. The blast alone chooses whom it reaches, so
    /// neither _hitList nor a jump spares anyone.
    /// </summary>
    protected void Explode(in BulletBlast blast, Vector3 middle, eCharaType side, float push)
    {
        ShowOver(BtlEffectUtil.GetBombEffect_SPREAD(blast.Type, _parentChara!._param.effectFlag, blast.Effect), middle);
        foreach (var unit in blast.Reached(Arena.Present(side), middle))
            Strike(unit, blast.DamageAt(Vector3.Distance(unit.Position, middle)), push: push);
        Sfx.Play(SkillCues.Bomb, Position);
    }

    static Vector2 OnGround(Vector3 way) => new(way.X, way.Z);

    static bool Touches(CharaBehavior unit, Vector2 off, float halfWidth, float halfDepth) =>
        MathF.Abs(off.Y) <= unit.Radius + halfDepth && MathF.Abs(off.X) <= unit.Radius + halfWidth;

    static bool IsAbove(CharaBehavior unit) => unit.isJump && unit._fJumpHeight > CharaBehavior._HitFarAttackHeight;

    /// <summary>Only skills find the unseen.</summary>
    bool IsThere(CharaBehavior unit) => unit && unit is { _isActive: true, _state: not (eCharaState.Dead or eCharaState.Disappear) }
        && GroundManager.isInboundX(unit.Position) && (unit._isVisible || _dmgType == eDamageType.Skill);
}
