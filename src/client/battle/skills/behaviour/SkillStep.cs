namespace Veylorn;

/// <summary>How far the running step of a skill has come: what its behaviour and the handler of its kind tell each other.</summary>
public sealed class SkillStep
{
    /// <summary>The step's motion is no longer playing.</summary>
    public bool motionEnd;

    /// <summary>The step has acted.</summary>
    public bool _bAttack;

    /// <summary>The motion's action event has come and was not taken yet.</summary>
    public bool _bAttackReq;

    /// <summary>The handler ends the step.</summary>
    public bool _bEndReq;

    /// <summary>The step's sound has played.</summary>
    public bool _bSeHit;

    /// <summary>The step has ended with its motion.</summary>
    public bool _inner_finishFlag;

    /// <summary>The handler wants its sound in this fixed step.</summary>
    public bool bSoundTiming;

    /// <summary>A motion without an action event acts at its end.</summary>
    public bool IsDue => motionEnd || _bAttackReq;

    public bool IsOver => _bEndReq || _inner_finishFlag;

    /// <summary>A boss's own blows and heals are loud enough: of all kinds only its firearms and the held heal add a sound.</summary>
    public bool IsOfBoss { get; init; }

    public void Clear() => motionEnd = _bAttack = _bAttackReq = _bEndReq = _bSeHit = _inner_finishFlag = bSoundTiming = false;

    public void Acted() => (_bAttack, _bAttackReq) = (true, false);

    public void ActedAndEnd() => (_bAttack, _bAttackReq, _bEndReq) = (true, false, true);
}
