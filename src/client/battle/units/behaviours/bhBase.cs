/*
 * Handles the states that override a unit's own wishes. CheckEntry tests them in a fixed order: no
 * HP, disappearance, a requested state, a knockdown, a hold by script, the battle's result, and
 * being off the field. The first that applies decides, even if its answer is false. Execute then
 * plays the state and returns true when it is over. Death, disappearance and stun share the timer
 * _ctr, so each resets it on entry.
 */
namespace Veylorn;

/// <summary>What comes before all that a unit may want: dying, leaving, flinching, lying stunned, and getting onto the field.</summary>
public sealed partial class bhBase(CharaBehavior chara) : baseBehavior(chara)
{
    public override bool CheckEntry()
    {
        if (_charaBattleParam.hp < 1)
            return BeginDeath();
        // Only a unit with HP gets here, so one that was revived may try its last skill again at
        // its next death.
        _deathSkill = default;
        if (_chara.charaDisappearance)
        {
            if (_chara._state == eCharaState.Disappear)
                return true;
            _chara.SetState(eCharaState.Disappear);
            _chara.DismissTargetMarker();
            _chara.UpdateDropSweat();
            _ctr = 0;
            return true;
        }
        // If the requested state is already showing, the answer is false, so it isn't restarted
        // and nothing below is asked.
        if (_chara._isStateReq != eCharaState.None)
            return _chara._isStateReq != _chara._state && EnterRequestedState();
        if (_chara._isDownReq)
            return _chara._state != eCharaState.Stun && KnockDown();
        if (IsHeldByScript)
            return Enter(eCharaState.Wait);
        if (Arena.Sequence is eBattleSeq.ResultWin or eBattleSeq.ResultLose or eBattleSeq.ReportWait)
        {
            _chara.FaceFront();
            return Enter(Arena.Sequence == eBattleSeq.ResultWin ? eCharaState.Win : eCharaState.Wait);
        }
        return !IsOnField && !_chara._bForceSkillProcess && Enter(eCharaState.Walk);
    }

    public override bool Execute()
    {
        if (_chara._state == eCharaState.Disappear)
            return Disappear();
        if (_chara._state == eCharaState.Dead && _charaBattleParam.hp < 1)
            return LieDead();
        // Losing the last HP ends any other state at once, because CheckEntry must be asked again
        // before BeginDeath can run.
        return IsOver() || _charaBattleParam.hp < 1;
    }

    bool IsHeldByScript => _chara._isWaitReq && Position.X >= _chara._waitXLimit;
    bool IsOnField => GroundManager.isInboundX(Position);

    /// <summary>A clip that loops has said all after one round.</summary>
    bool HasMotionEnded => !_chara.isStatePlaying(_chara._state) || _chara.MotionTimeLeft < 0;

    bool IsOver()
    {
        // A different request replaces the current state. The same one lasts until its clip ends
        // or a counter cuts it short, and is then withdrawn.
        if (_chara._isStateReq != eCharaState.None)
        {
            if (_chara._isStateReq != _chara._state)
                EnterRequestedState();
            else if (HasMotionEnded || _chara._isCounterReq)
                _chara.reqState(eCharaState.None);
            else
                return false;
            return true;
        }
        if (_chara._state == eCharaState.Stun)
            return GetsUp();
        if (IsHeldByScript)
        {
            // Without a time it is held until the script lets go.
            if (_chara._WaitReqTime <= 0)
                return false;
            _chara._WaitReqTime -= Time.Step;
            if (_chara._WaitReqTime > 0)
                return false;
            (_chara._isWaitReq, _chara._WaitReqTime) = (false, 0);
            return true;
        }
        if (_chara._state == eCharaState.Wait)
            return Arena.IsFighting;
        if (_chara._state == eCharaState.Win && Arena.Sequence == eBattleSeq.ResultWin)
            return false;
        // The field is tested again after the move, so the walk ends in the very step that brings
        // the unit in.
        if (!IsOnField)
            _chara.MoveTo(_chara._moveTarget);
        return IsOnField;
    }

    bool EnterRequestedState()
    {
        _chara.SetStateSpeed(_chara._isStateReq, _chara._fSpeedStateReq);
        // A body without that clip would be asked for ever.
        if (_chara._state != _chara._isStateReq)
            _chara.reqState(eCharaState.None);
        return true;
    }

    bool KnockDown()
    {
        _ctr = 0;
        Arena.Effect("Prefab/BtEffect_NM_Down", Position, _chara.BodyScale);
        _chara.SetState(eCharaState.Stun);
        // If the unit didn't take the Stun state, the request is dropped and the answer is false;
        // otherwise the knockdown would be tried again and again.
        return _chara._isDownReq = _chara._state == eCharaState.Stun;
    }

    bool GetsUp()
    {
        _ctr += Time.Step;
        if (_ctr < _chara._charaStatus._downTime)
            return false;
        // The request must go before the unit leaves Stun, or CheckEntry would knock it down
        // again.
        _chara._isDownReq = false;
        _chara.ResetActionTime(1, 0);
        return true;
    }
}
