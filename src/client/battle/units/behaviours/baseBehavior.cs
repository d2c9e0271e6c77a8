using System.Numerics;

namespace Veylorn;

/// <summary>
/// One thing that a unit can be busy with. In every step the unit asks the behaviours that rank above the running one
/// whether they want to begin, and then lets the running one act. The highest of every unit is a <see cref="bhBase"/>.
/// </summary>
public abstract class baseBehavior(CharaBehavior chara, eBehaviorMode mode = eBehaviorMode.Base)
{
    protected readonly CharaBehavior _chara = chara;

    /// <summary>Seconds: one counts up, the other is what is left of a motion.</summary>
    protected float _ctr, _animetionTime;

    /// <summary>It is the running one.</summary>
    protected bool _bExec;
    /// <summary>It is in the middle of an action.</summary>
    protected bool _onProcess;

    /// <summary>A walk that was ordered goes on after the action.</summary>
    protected bool _bOnMove;

    public eBehaviorMode mode { get; protected set; } = mode;

    protected BattleParam _charaBattleParam => _chara._param;
    protected Vector3 Position => _chara.Position;

    /// <summary>Whether it wants to begin. Asking may draw lots and set the unit's state: whoever asks must act on the answer.</summary>
    public virtual bool CheckEntry() => false;

    /// <summary>One step; true when it has finished.</summary>
    public virtual bool Execute() => true;

    /// <summary>Another one takes over.</summary>
    public virtual bool Interrupted()
    {
        _onProcess = false;
        return true;
    }

    /// <summary>The unit becomes idle.</summary>
    public virtual int Terminate()
    {
        _onProcess = false;
        return 0;
    }

    /// <summary>The motion has come to its strike.</summary>
    public virtual void ExecActionEvent() { }

    public virtual void startTask() => _bExec = true;

    /// <summary>Follows both <see cref="Interrupted"/> and <see cref="Terminate"/>.</summary>
    public virtual void finishTask() => _bExec = false;

    /// <summary>The player goes on after a defeat.</summary>
    public virtual void continueReset() { }

    /// <summary>The unit is being destroyed.</summary>
    public virtual void ClearBaseBehavior() { }

    /// <summary>The pause after an action is over, and the unit has landed.</summary>
    protected bool MayAct => Arena.Now >= _chara._actionTime && !_chara.isParachuting;
    protected bool MayWalk => Arena.Now >= _chara._walkTime && !_chara.isParachuting;
    protected bool IsLasering => _chara._isLaserSkillMotion || _chara.isBulletSpiralLasering();

    /// <summary>It only stands or walks, and is free to do something else.</summary>
    protected bool IsAtLeisure => MayWalk && !_chara._isCounterReq && !_chara._bSkillAction && _chara._state < eCharaState.Attack;

    /// <summary>An enemy is so near that it must be fought or passed.</summary>
    protected bool Touches => _chara._nearAttackChara;

    /// <summary>The flags of the unit's own blows.</summary>
    protected long OwnFlags => _charaBattleParam.attackFlag | _charaBattleParam.weaponTypeAttackFlag;

    /// <summary>The factor of the pause after an attack.</summary>
    protected float PauseRate =>
        _chara._charaStatus._support_SupportAtkSpeed * _chara._charaStatus.GetSupportAtkSpeed2to4() * _charaBattleParam.GetAbilityAtkSpeedRate();

    /// <summary>For the end of a <see cref="CheckEntry"/> that begins.</summary>
    protected bool Enter(eCharaState state)
    {
        _chara.SetState(state);
        return true;
    }

    /// <summary>Counts <see cref="_animetionTime"/> down by one step.</summary>
    protected bool MotionEnds() => (_animetionTime -= Time.Step) <= 0;

    /// <summary>For the <see cref="Execute"/> of an action that is one motion. The dead don't come to <see cref="AtMotionEnd"/>.</summary>
    /// <param name="isCutShort">It ends now, whatever is left of the motion.</param>
    protected bool PlayOut(bool isCutShort = false)
    {
        if (!_chara.IsAlive)
            return true;
        var ends = MotionEnds() || isCutShort;
        if (ends)
            AtMotionEnd();
        return ends;
    }

    protected virtual void AtMotionEnd() { }

    protected void PutOffWalk() => (_bOnMove, _chara._isMoveReq) = (_chara._isMoveReq, false);
    protected void ResumeWalk() => _chara._isMoveReq = _bOnMove;
}
