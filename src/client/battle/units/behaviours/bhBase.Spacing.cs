/*
 * Pushes overlapping bodies apart and throws party members back when they cross the boss line.
 * AdjustPosition runs the overlap test on a unit's first call, then at intervals, and again in the
 * next step whenever something was moved. The boss line is checked in each call. Big bosses and
 * units in a forced skill skip both.
 */
using System.Numerics;

namespace Veylorn;

// Units that stand keep out of each other, and the party out of a big boss.
public sealed partial class bhBase
{
    const float SpacingSpeed = 0.5f, BossLinePush = 2, BossLineGap = 0.2f;
    const int PlayerSpacingSteps = 5, EnemySpacingSteps = 10, BossLineDamage = 10;

    int _nUpdateCount;
    bool _bAdjust;

    /// <summary>In every step, whichever behaviour runs.</summary>
    public void AdjustPosition()
    {
        if (_charaBattleParam.isBigBossType || _chara._bForceSkillProcess)
            return;
        // _index staggers the units so that they don't all test in the same step. A player with
        // _index 2 is due at counts 0, 3, 8, 13 and so on.
        var isDue = _nUpdateCount == 0 || _bAdjust || (_nUpdateCount + _chara._index) % (_chara.IsPlayer ? PlayerSpacingSteps : EnemySpacingSteps) == 0;
        _bAdjust = isDue && inner_AdjustPosition();
        _nUpdateCount++;
        if (_chara.IsPlayer && BattleManager.Get()?._bossLine is > 0 and var line && Position.X < line)
            ThrowBackTo(line);
    }

    static bool StandsStill(CharaBehavior unit) => unit._state is not (eCharaState.Walk or eCharaState.Dead or eCharaState.Disappear);

    void ThrowBackTo(float line)
    {
        _chara.Position = Position with { X = line };
        CharaBehavior.AttackOther(eDamageType.Skill, _chara, BossLineDamage, BossLinePush, ATTACK_FLAG.IGNORENOTPUSH.Bit());
        _chara._isMoveReq = false;
        // One that hardly gives way would be hit again in every step.
        if (_chara._isStateReq == eCharaState.DamageL && _chara._charaStatus._pushedPower < BossLineGap)
            _chara.Position = Position with { X = line + BossLineGap };
    }

    bool inner_AdjustPosition()
    {
        if (!StandsStill(_chara) && !_chara._charaStatus._wallContact)
            return false;
        var moved = false;
        foreach (var other in Arena.Units(eCharaType.ALL))
        {
            // Wall contact overrides the last test: such a unit makes others give way even while
            // it walks or is a big boss.
            if (!other || other == _chara || !other._isActive || !other.IsAlive || other._bForceSkillProcess || !_chara.IsLevelWith(other)
                || (!other._charaStatus._wallContact && (other._param.isBigBossType || !StandsStill(other))))
                continue;
            var apart = Position - other.Position;
            var overlap = (_charaBattleParam.bodyRadius + other._param.bodyRadius) * Constants.NEAR_BODY_RATE - apart.Length();
            if (overlap <= 0)
                continue;
            var axis = MakesRoomAlongX() ? Vector3.UnitX : Vector3.UnitZ;
            // Each of the two moves by at most 0.5 a second and never by more than the overlap. At
            // exactly the same spot the dot product is 0, which counts as negative, so they still
            // part.
            var push = axis * Math.Min(Time.Step * SpacingSpeed, overlap) * (Vector3.Dot(apart, axis) > 0 ? 1 : -1);
            _chara.MoveCore(push);
            other.MoveCore(-push);
            moved = true;
        }
        return moved;
    }

    /// <summary>It steps aside from the way that it wants to go.</summary>
    bool MakesRoomAlongX()
    {
        // A way of (3, 0, 1) runs mostly along X, so the unit gives way along Z. With neither an
        // order nor an enemy the way is zero, which also means Z.
        var way = (_chara._isMoveReq ? _chara._moveTarget : _chara._enemyTarget ? _chara._enemyTarget.Position : Position) - Position;
        return Math.Abs(way.X) < Math.Abs(way.Z);
    }
}
