using System.Numerics;

namespace Veylorn;

/// <summary>Now and then a blow comes with a leap: mostly over the enemy, rarely backwards.</summary>
public sealed class bhJumpAttack(CharaBehavior chara) : bhAttack(chara, eBehaviorMode.JumpAttack)
{
    const float Leap = 1.2f;

    CharaBehavior? _targetChara;
    bool _bOnMove, _hasJumped;
    double _fLastAttack_time;

    public override bool CheckEntry()
    {
        if (!MayAct || _chara._isCounterReq || _chara.isJump || Time.Now - _fLastAttack_time < 1.5f + 3 * Rng.Value)
            return false;
        if (_hasJumped && Rng.Value < 0.1f)
        {
            _fLastAttack_time = Time.Now;
            return false;
        }
        if (ChooseTarget() is not { } target)
            return false;
        _dmgType = Arena.Chance(CriticalChance(target)) ? eDamageType.Critical : eDamageType.Normal;
        _chara.SetState(IsCritical ? eCharaState.SpAttack : eCharaState.Attack);
        _chara.ResetActionTime(PauseRate, 0);
        _chara.FaceTowards(target.Position, 0.01f);
        (_bOnMove, _chara._isMoveReq) = (_chara._isMoveReq, false);
        _targetChara = _chara._attackTarget = target;
        BeginHits();
        var way = Rng.Value >= 0.7f ? 0 : Rng.Value < 0.1f ? -Leap : Leap;
        _chara.setJump(_animetionTime / 2, 1.5f, Position + Vector3.UnitX * (way * _chara.Facing));
        return true;
    }

    public override bool Execute()
    {
        if (!_chara.IsAlive)
            return true;
        if (!MotionEnds() && _chara.isJump)
            return false;
        ExecActionEvent();
        _chara._isMoveReq = _bOnMove;
        return true;
    }

    public override void ExecActionEvent()
    {
        if (_bAttackEnd)
            return;
        _bAttackEnd = true;
        var rate = IsRanged ? Param.GetAbility(ABILITY_TYPE.InFighter)?.param0 ?? Constants.LONGER_RATE : 1;
        StrikeNear(_targetChara, SaturationUtils.CastToInt(rate * Param.normalAtk), 0, OwnFlags, enchanted: false);
    }

    public override void finishTask()
    {
        base.finishTask();
        (_targetChara, _fLastAttack_time, _hasJumped) = (null, Time.Now, true);
    }
}
