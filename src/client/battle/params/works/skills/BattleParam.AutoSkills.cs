/*
 * Handles skills that a unit starts by itself. For automatic ones, ExecAutoSkill puts a work into
 * one of three slots, and UpdateExecAutoSkill, called in the step of those works, serves at most
 * one slot per call: first wave, then kill, then dead. For answers in a skill chain,
 * checkAbility_SAutoMotionSkill tests whether the unit may answer and execAbility_SAutoMotionSkill
 * carries it out. The second does not repeat the tests of the unit's state, so the first must be
 * asked before it.
 */
namespace Veylorn;

// The skills that abilities ask for. A trigger only queues one; it is requested when the unit has its hands free.
public sealed partial class BattleParam
{
    cAbilityAutoSkillData _abilityAutoSkillData;

    bool IsSkillBarred => charaStat is { _silentTime: > 0 } or { _steelGuardTime: > 0 };
    bool IsBusyWithSkill => myCharaBehavior is { _bSkillAction: true } or { _skillRequest: true } or { _skillRequestInvoke: true };

    public bool IsEnableAutoSkill(AutoSkillFlag flag)
    {
        foreach (var work in Works<cAbilityAutoSkillWork>())
            if (work.IsEnable(flag))
                return true;
        return false;
    }

    /// <param name="flagCount">A kill has happened; false only looks whether enough have.</param>
    public void ExecAutoSkill(AutoSkillFlag flag, bool flagCount = true)
    {
        if (IsSkillBarred)
            return;
        // The queue is a struct, so a plain copy would lose what is written to it.
        ref var queue = ref _abilityAutoSkillData;
        foreach (var work in Works<cAbilityAutoSkillWork>())
        {
            if (!work.IsEnable(flag))
                continue;
            switch (flag)
            {
                case AutoSkillFlag.Entry or AutoSkillFlag.BossWave:
                // The wave number is raised by 1 first: an nNowWave of 2 becomes wave 3, which a
                // param1 of 3 accepts.
                case AutoSkillFlag.Wave when work.IsExecWave((EnemyManager.Get()?.nNowWave ?? 0) + 1):
                    work.TakeSlot(ref queue._waveExecWork);
                    break;
                // The test itself counts the kill, so it must run even when no skill comes of it.
                case AutoSkillFlag.Kill when work.CountUpKill(flagCount):
                    work.TakeSlot(ref queue._killExecWork);
                    break;
                // A death skill that gets its slot drops the waiting others, which would otherwise
                // go first.
                case AutoSkillFlag.Dead when work.TakeSlot(ref queue._deadExecWork):
                    queue._waveExecWork = queue._killExecWork = null;
                    break;
            }
        }
    }

    internal void UpdateExecAutoSkill()
    {
        var unit = myCharaBehavior;
        if (IsInAttackMode || unit._skillRequest || unit._bSkillAction)
            return;
        ref var queue = ref _abilityAutoSkillData;
        if (queue._waveExecWork is { } wave)
        {
            queue._waveExecWork = null;
            unit.RequestSkillAtId(wave._bossPatternID, false);
        }
        else if (queue._killExecWork is { } kill)
        {
            // Must be empty before ExecAutoSkill below, since TakeSlot refuses a filled slot.
            queue._killExecWork = null;
            unit.RequestSkillAtId(kill._bossPatternID, false);
            kill.CountClearKill();
            // With 11 kills and 5 needed, 6 remain and can queue the next skill without counting a
            // kill; after that 1 remains and only the gauge changes.
            if (kill.HasKills)
                ExecAutoSkill(AutoSkillFlag.Kill, false);
            else
                kill.ShowKills();
        }
        else if (queue._deadExecWork is { } dead)
        {
            queue._deadExecWork = null;
            unit.RequestSkillAtId(dead._bossPatternID, hp < 1);
            if (hp < 1)
                dead.EndWithDeath();
        }
    }

    /// <summary>
    /// Null means no such work; an empty array means works without a positive pattern number.
    /// </summary>
    public int[]? GetSAutoMotionSkillBossPatternList() =>
        _works.OfType<cSAutoMotionSkillWork>().ToArray() is [_, ..] works ? [.. works.Select(work => work._bossPatternID).Where(id => id > 0)] : null;

    public void ClearSkillChain()
    {
        foreach (var work in Works<cSAutoMotionSkillWork>())
            work.Clear();
    }

    /// <summary>
    /// The attacker may answer its own skill while busy; other units must be free.
    /// </summary>
    public bool checkAbility_SAutoMotionSkill(CharaBehavior attacker, int chainNum) =>
        myCharaBehavior is { _isActive: true, IsAlive: true, isJump: false, _state: not eCharaState.Dead } unit && (unit == attacker || !IsBusyWithSkill)
        && !IsSkillBarred && !(IsInEitherForm && IsOnlyChangeFormSkill()) && AnswerTo(attacker, chainNum) is not null;

    public void execAbility_SAutoMotionSkill(CharaBehavior attacker, int chainNum)
    {
        if (AnswerTo(attacker, chainNum) is not { } work)
            return;
        work.Use();
        if (IsBusyWithSkill)
            myCharaBehavior.AddSkillSpecialExecList(work._bossPatternID);
        else
            myCharaBehavior.RequestSkillAtId(work._bossPatternID, false);
    }

    cSAutoMotionSkillWork? AnswerTo(CharaBehavior attacker, int chainNum)
    {
        foreach (var work in Works<cSAutoMotionSkillWork>())
            if (work.Answers(attacker, chainNum))
                return work;
        return null;
    }
}
