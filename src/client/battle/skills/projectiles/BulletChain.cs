/*
 * Flies over the ground until it touches someone, strikes all whom it touches, then turns to the
 * nearest unit not yet in _hitList. It ends when StrikeEach has used up its hits or strength, or
 * TurnToNext finds nobody. OnStep replaces the base's step, so the piercing flags don't decide
 * whether it flies on.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>Jumps from the unit that it strikes to the nearest other one, and loses strength with each jump.</summary>
public sealed class BulletChain : Bullet
{
    float _chainRate, _chainRange;
    int _maxChainNum, _chainCount;
    bool _isEffOffset;
    string _hitEffect = "";

    protected override bool HasLeftField => base.HasLeftField || IsPastRows(2);

    /// <param name="jumps">How many units it strikes in all.</param>
    public void Initialize(SceneObject? effect, in BulletShot shot, int jumps, float chainRate, float chainRange, string hitEffect, bool raiseHitEffect)
    {
        Launch(effect, shot);
        _maxChainNum = jumps;
        (_chainRate, _chainRange, _hitEffect) = (chainRate, chainRange, hitEffect);
        _isEffOffset = raiseHitEffect;
    }

    protected override void OnStep()
    {
        Move(new(_velocity.X, 0, _velocity.Y));
        // This test comes first because Strike does nothing without an owner.
        if (!HasOwner())
            Remove();
        else if (UpdateTargetList() is [_, ..] touched && !(StrikeEach(touched) && TurnToNext()))
            Finish();
    }

    /// <returns>Whether it flies on.</returns>
    bool StrikeEach(List<NearEnemy> touched)
    {
        _bStopMultihit = false;
        foreach (var (unit, _) in touched)
        {
            _hitList.Add(unit);
            Strike(unit);
            // With damage 100 and a rate of 0.5 the hits deal 100, 50 and 25, also when several
            // units are touched in one step.
            _damage = SaturationUtils.CastToInt(_damage * _chainRate);
            ShowMinor(_hitEffect, unit.Position + (_isEffOffset ? GroundManager._vOffsetEffect : default));
            _chainCount++;
            if (_chainCount >= _maxChainNum || _damage < 1 || _bStopMultihit)
                return false;
        }
        return true;
    }

    bool TurnToNext()
    {
        // This search refills the list that StrikeEach went through, so it must come after that
        // loop. The range is a box, not a circle.
        if (UpdateTargetList(_hitList, _chainRange, _chainRange) is not [var next, ..])
            return false;
        var way = Direction((next.Chara.Position - Position) with { Y = 0 });
        _velocity = new Vector2(way.X, way.Z) * _velocity.Length();
        TurnEffect(way);
        return true;
    }
}
