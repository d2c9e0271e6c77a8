/*
 * Lets a unit strike while it jumps. CheckEntry rolls the pause, picks a target, sets the pose and
 * starts the jump; ExecActionEvent deals the blow, at the latest from AtMotionEnd. finishTask
 * notes the time from which the next pause counts.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Now and then a blow comes with a leap: mostly over the enemy, rarely backwards.</summary>
public sealed class bhJumpAttack(CharaBehavior chara) : bhAttack(chara, eBehaviorMode.JumpAttack)
{
    const float Leap = 1.2f;

    bool _hasJumped;
    double _fLastAttack_time;

    public override bool CheckEntry()
    {
        // The pause is rolled anew at each try, between 1.5 and 4.5 s, so repeated tries tend to
        // end it early.
        if (!MayAct || _chara._isCounterReq || _chara.isJump || Time.Now - _fLastAttack_time < 1.5f + 3 * Rng.Value)
            return false;
        // After the first jump one try in ten is given up, and the pause starts over.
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
        PutOffWalk();
        Aim(target);
        // Two rolls: 30 % leap on the spot, 7 % backwards (0.7 * 0.1) and 63 % forwards.
        var way = Rng.Value >= 0.7f ? 0 : Rng.Value < 0.1f ? -Leap : Leap;
        _chara.setJump(_animetionTime / 2, 1.5f, Position + Vector3.UnitX * (way * _chara.Facing));
        return true;
    }

    public override bool Execute() => PlayOut(isCutShort: !_chara.isJump);

    protected override void AtMotionEnd()
    {
        ExecActionEvent();
        ResumeWalk();
    }

    public override void ExecActionEvent()
    {
        // Keeps the call from AtMotionEnd from dealing a second blow.
        if (_bAttackEnd)
            return;
        _bAttackEnd = true;
        var rate = IsRanged ? Param.GetAbility(ABILITY_TYPE.InFighter)?.param0 ?? Constants.LONGER_RATE : 1;
        StrikeNear(_targetChara, SaturationUtils.CastToInt(rate * Param.normalAtk), 0, OwnFlags, enchanted: false);
    }

    public override void finishTask()
    {
        base.finishTask();
        (_fLastAttack_time, _hasJumped) = (Time.Now, true);
    }
}
