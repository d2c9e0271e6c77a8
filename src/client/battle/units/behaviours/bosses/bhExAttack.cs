/*
 * CheckEntry settles which pattern and which of its skills comes next, and startSkill prepares
 * that skill and starts its first motion. Execute counts down a charge, if there is one, and then
 * lets SkillKinds.Exec drive the skill until _step is over. _execPattern and _execSkillIndex
 * outlive a single skill: once finishTask has run and the pause is past, the next CheckEntry goes
 * on from them.
 */
namespace Veylorn;

/// <summary>A boss chooses one of its patterns and plays it step by step, each with its charge, its motion and its pause.</summary>
public sealed partial class bhExAttack(CharaBehavior chara) : baseBehavior(chara, eBehaviorMode.ExAttack)
{
    const float Fade = 0.3f;

    readonly SkillStep _step = new() { IsOfBoss = true };
    BattleBossPattern? _execPattern;
    BattleBossSkill? _skill;
    bhSkillUtil? _SkillUtil;
    int _execSkillIndex;
    float _chargeLeft;
    string _skillMotionName = "";

    /// <summary>A step that was cut off is played again instead of being skipped.</summary>
    bool Repeats => _charaBattleParam.Aparam.Has(ACTION_FLAG.SKILLREPEAT);

    public override bool CheckEntry()
    {
        if (Arena.Now < _chara._actionTime || _chara._isEnableAppearAnim)
            return false;
        if (_execPattern is not null && checkBossPatternorceEnd(_execPattern, _chara))
            continueReset();
        // A pattern already under way goes on wherever the boss stands; only the choice of a new
        // one needs a long-range boss, contact or an enemy near its line.
        if (_execPattern is null && (_charaBattleParam.battleType == BATTLE_TYPE.LONG_ATTACK || Touches || _chara.GetNearEnemyBossLine()))
        {
            _execPattern = think_attack(_charaBattleParam, _charaBattleParam._listPattern, _charaBattleParam.skillCost, false, true, true, false, false);
            _execSkillIndex = 0;
            _chara._PCommandParamWork.initializeSkill();
        }
        if (NextRunnable() is not { } skill)
            return false;
        startSkill(skill);
        _chara.SetActionTime(PauseRate * skill.atkspeed);
        _chara._isMoveReq = false;
        return true;
    }

    public override bool Execute()
    {
        if (!_chara.IsAlive || _skill is null)
            return true;
        if (_chara._bSkillAccumulate && _chargeLeft > 0)
        {
            _chargeLeft -= Time.Step;
            // The skill's own motion starts in the call that uses up the charge, but Exec first
            // runs in the next call, since this branch returns false.
            if (_chargeLeft <= 0)
                Play(charging: false);
            return false;
        }
        SkillKinds.Exec((SKILL_TYPE)_skill.skillid0, _chara, _SkillUtil, _step, !_chara.isMotionPlaying(_skillMotionName));
        if (_step.IsOver && Repeats)
            nextPattern();
        return _step.IsOver;
    }

    public override void ExecActionEvent() => _step._bAttackReq = true;

    public override void finishTask()
    {
        base.finishTask();
        // Without Repeats the index moves on even after a cut. With it, Execute has already moved
        // on if the step ran to its end, so a step cut off earlier keeps its index.
        if (!Repeats)
            nextPattern();
        _chara._charaMotionEvent?.EffectHighPriority = false;
        _chara._bSkillAccumulate = _chara._isLastNormalAttack = false;
        // This has to follow nextPattern: the boss stays in its skill action between steps, until
        // the pattern is dropped.
        _chara._bSkillAction = _execPattern is not null;
        _chara._bForceSkillProcess &= _chara._bSkillAction;
        _SkillUtil?.finish_task();
        _chara.deleteAllListener(CharaBehavior.eTouchPanelCallbackType.kSkill);
    }

    public override void continueReset() => (_execPattern, _chara._bSkillAction, _chara._bForceSkillProcess) = (null, false, false);

    /// <summary>Passes over the steps of a kind that no boss can use.</summary>
    BattleBossSkill? NextRunnable()
    {
        for (; _execPattern is not null && _execSkillIndex < _execPattern.getListBattleBossSkill().Length; _execSkillIndex++)
        {
            var skill = _execPattern.getListBattleBossSkill()[_execSkillIndex];
            _SkillUtil = bhSkillUtil.initializeSkillUtil((SKILL_TYPE)skill.skillid0);
            if (_SkillUtil is not null)
                return skill;
            Log.ErrorOnce($"Boss skill {skill.skillid} is of the kind {skill.skillid0}, which a boss can't use; it is skipped");
        }
        // The loop found no step left to run, so the pattern is dropped and a later CheckEntry can
        // choose another.
        if (_execPattern is not null)
            continueReset();
        return null;
    }

    void startSkill(BattleBossSkill skill)
    {
        var runtime = _SkillUtil!;
        runtime.initialize_ExAttack(_chara, skill);
        (_skill, _chara._skillUtil, _chara._bSkillAction) = (skill, runtime, true);
        // A charge of 2 shortened by 0.5 leaves 1.5 to wait; shortened by 2 or more it leaves
        // none, and the skill's motion starts at once.
        var charges = skill is { chargemotion.Length: > 0, charge: > 0 };
        var (shortening, rate) = (0f, 1f);
        if (charges)
            bhSkill.AbilityShorcutCheck(_charaBattleParam, out shortening, out rate);
        (_chargeLeft, runtime.abilityShorcutAttackRate) = (charges ? skill.charge - shortening : 0, rate);
        Play(charging: _chargeLeft > 0);
        _chara.FaceFront();
        runtime.OnStartSkillAbility();
    }

    void Play(bool charging)
    {
        _step.Clear();
        (_chara._bSkillAccumulate, _skillMotionName) = (charging, $"{(charging ? "ExCharge" : "ExSkill")}{_skill!.skillid}");
        _chara.SetExtraState(_skillMotionName, Fade);
        SkillKinds.PrepareMotion((SKILL_TYPE)_skill.skillid0, _chara);
    }

    void nextPattern()
    {
        // A forced finish drops the pattern without counting on. Otherwise a pattern of 3 steps
        // goes on at index 1 and 2 and ends when the index reaches 3.
        if (_execPattern is null || (!_chara._PCommandParamWork._bForceFinish && ++_execSkillIndex < _execPattern.getListBattleBossSkill().Length))
            return;
        _execPattern = null;
        _chara.endShadowImage();
    }
}
