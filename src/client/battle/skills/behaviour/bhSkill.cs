/*
 * Runs a skill one step per entry. CheckEntry takes a request or goes on with a pattern under way,
 * and sets up the first step in the list; Execute counts the charge and then calls the kind's
 * handler until the step is over; finishTask moves the list on and cleans up. _execPattern and
 * _execSkillList outlive the entry, which is how the next CheckEntry finds the following step.
 * ExecActionEvent leaves marks that a later Execute acts on.
 */
using static Veylorn.SKILL_TYPE;

namespace Veylorn;

/// <summary>Takes a unit's requests for skills, and runs each use step by step: charge, motion, and the handler of the step's kind.</summary>
public sealed partial class bhSkill : baseBehavior
{
    public enum eHealTarget { Own, All, Rand, Weak }
    public enum eHealMode { Life, Support, Addition, Shield, LifeAndSupport_Attack, LifeAndSupport_Defense, LifeAndSupport_Strength, SupportTarget, SupportPlus }

    /// <summary>The ids of steps that are made from a character's row: its own skill, and the one that it was taught.</summary>
    const int OwnStep = 0, TaughtStep = -1;
    const float ChargeFade = 0.3f;

    /// <summary>
    /// One object serves all steps, so InitSkill has to clear it before a new one. ExecActionEvent
    /// sets its attack mark, and Execute reads from it whether the step is over.
    /// </summary>
    readonly SkillStep _step = new();

    /// <summary>The steps that are left of this use, the running one first.</summary>
    readonly List<BattleBossSkill> _execSkillList = new(BattleBossPattern.BOSS_SKILL_NUM);
    BattleBossPattern? _execPattern;
    BattleBossSkill? _execSkill;
    bhSkillUtil? _SkillUtil;
    /// <summary>
    /// The motion last started; Execute tells the handler that the motion has ended when this one
    /// no longer plays.
    /// </summary>
    string _skillMotionName = "";
    bool _isDenjuSkill, _reqSkillAbility;
    float _fSkillAccumulatePassTime, _fSkillAccumulateAllTime;

    public bhSkill(CharaBehavior chr) : base(chr, eBehaviorMode.Skill)
    {
        // The first wait starts with the unit, not with its first entry.
        _skillTime = getAutoSkillTime();
        foreach (var known in Param._listPattern)
            known._pattern.makeListBattleBossSkill();
    }

    public bool SympathySkill { get; private set; }
    public bool KSympathySkill { get; private set; }
    public bool SSympathySkill { get; private set; }

    BattleParam Param => _chara._param;
    bool IsCharging => _chara._bSkillAccumulate && _fSkillAccumulateAllTime > 0;

    /// <summary>A step that is cut off is then tried again.</summary>
    bool StepsOnlyWhenDone => Param.Aparam.Has(ACTION_FLAG.SKILLREPEAT);

    public override bool CheckEntry()
    {
        if (_chara.isParachuting)
            return false;
        // Between two steps of a pattern, with no new request. A forced end drops the remaining
        // steps; otherwise the next one waits for _actionTime. Without a battle the comparison
        // with null is false, and there is no wait.
        if (!_chara._skillRequest && _execPattern is not null)
        {
            if (bhExAttack.checkBossPatternorceEnd(_execPattern, _chara))
            {
                continueReset();
                _chara._bSkillAction = false;
            }
            else if (SkillScene.Battle?.GetBattleTime() < _chara._actionTime)
                return false;
        }
        // An enemy's triggers rest while a pattern is under way, so its timer doesn't run between
        // the steps.
        if (!_chara.IsPlayer && (isEnemySkill_time || isEnemySkill_damage) && _execPattern is null && !CheckEntry_enemy())
            return false;
        if (_chara._skillRequest)
            TakeRequest();
        if (_execSkillList.Count == 0 && !TakeQueued())
            return false;
        // The running step stays at the head until nextPattern removes it, so a step that was cut
        // off under SKILLREPEAT is found here again.
        SetExecSkill(_execSkill = _execSkillList[0]);
        return true;
    }

    public override bool Execute()
    {
        // True ends the step. A dead unit goes on only for a skill that was requested for its
        // death.
        if ((!_chara.IsAlive && !_chara._deadSkillRequest) || _execSkill is null)
            return true;
        if (IsCharging)
        {
            _fSkillAccumulatePassTime += Time.Step;
            if (_fSkillAccumulatePassTime >= _fSkillAccumulateAllTime)
            {
                // InitSkill sets the charge times back to 0, so IsCharging turns false and the
                // handler gets its first call in the next Execute. It comes before the motion
                // because it clears the step.
                InitSkill();
                SetSkillSkillMotion(_execSkill, ChargeFade);
            }
            return false;
        }
        // A hit may end the behaviour, and with it the step.
        var (runtime, kind) = (_SkillUtil, (SKILL_TYPE)_execSkill.skillid0);
        // The rows for the action run before the handler and those for afterwards behind it, all
        // in one Execute; the mark is then dropped until the next motion event.
        if (_reqSkillAbility)
            runtime?.OnActionSkillAbility();
        SkillKinds.Exec(kind, _chara, runtime, _step, motionEnd: !_chara.isMotionPlaying(_skillMotionName));
        if (_reqSkillAbility)
        {
            _reqSkillAbility = false;
            runtime?.OnPostActionSkillAbility();
        }
        // With SKILLREPEAT the list moves on here, where the step is known to be done; finishTask
        // can't tell an end from a cut.
        if (_step.IsOver && StepsOnlyWhenDone)
            nextPattern();
        return _step.IsOver;
    }

    public override void ExecActionEvent()
    {
        // Events of the charging motion must not release the attack.
        if (!IsCharging)
            _step._bAttackReq = _reqSkillAbility = true;
    }

    public override void finishTask()
    {
        base.finishTask();
        // With SKILLREPEAT the list is left alone, since Execute has already moved it on if the
        // step was done.
        if (StepsOnlyWhenDone)
            _bSkillAutoTime = _bSkillDamageAutoTime = false;
        else
            nextPattern();
        _chara._charaMotionEvent?.EffectHighPriority = false;
        _chara._bSkillAccumulate = _chara._isLastNormalAttack = _chara._deadSkillRequest = false;
        // Read after nextPattern, which may have dropped the pattern. The action counts as going
        // on while a pattern or a queued one remains, and the sympathy effects last until then.
        _chara._bSkillAction = _execPattern is not null || _chara.IsSkillSpecialExist();
        if (!_chara._bSkillAction)
        {
            Param.FinishKSympathy();
            Param.FinishSSympathy();
            Param.IsUsedNatureMana = false;
        }
        if (_execPattern is null)
        {
            _chara._bForceSkillProcess = false;
            _chara._charaMotionEvent?.WeaponAutoReleaseOn();
        }
        _SkillUtil?.finish_task();
        _chara.deleteAllListener(CharaBehavior.eTouchPanelCallbackType.kSkill);
        _execSkill = null;
        TakeSympathy(null);
        if (_chara._skillUsedExRes && _chara.IsAlive)
            RewardExtraResource();
    }

    /// <summary>
    /// Both go together: CheckEntry waits by the pattern but runs from the list.
    /// </summary>
    public override void continueReset()
    {
        _execPattern = null;
        _execSkillList.Clear();
    }

    void SetExecSkill(BattleBossSkill skill_data)
    {
        var kind = (SKILL_TYPE)skill_data.skillid0;
        // The order matters: InitSkill clears the last step's state, the runtime learns its unit
        // and data before its start abilities run, and the charge motion hands its attack rate to
        // that runtime.
        InitSkill();
        _SkillUtil = bhSkillUtil.initializeSkillUtil(kind);
        _SkillUtil?.initialize_ExAttack(_chara, skill_data);
        _SkillUtil?.OnStartSkillAbility();
        if (skill_data is { chargemotion.Length: > 0, charge: > 0 })
            SetSkillChargeMotion(skill_data);
        else
            SetSkillSkillMotion(skill_data, 0);
        if (kind is not (ATTACK_NORMAL or ATTACK_REPEAT or KNUCKLE_RUSH or PCOMMAND))
            _chara.charaMat?.SetDirection(_chara._type);
        SkillKinds.PrepareMotion(kind, _chara);
        // Only a step of a pattern sets an action time, the wait before the pattern's next step.
        if (_execPattern is null)
            return;
        var status = _chara._charaStatus;
        _chara.SetActionTime(status._support_SupportAtkSpeed * status.GetSupportAtkSpeed2to4() * Param.GetAbilityAtkSpeedRate() * skill_data.atkspeed);
        _chara._isMoveReq = false;
    }

    void InitSkill()
    {
        // An enemy's wait starts anew with each step and again when a charge ends, so it is
        // measured from the last of these.
        if (!_chara.IsPlayer)
            _skillTime = getAutoSkillTime();
        _step.Clear();
        (_chara.SuperArmorDamage, _chara._bSkillAction) = (0, true);
        (_fSkillAccumulatePassTime, _fSkillAccumulateAllTime, _reqSkillAbility) = (0, 0, false);
    }

    /// <summary>An ability that saves more than the whole charge leaves none.</summary>
    void SetSkillChargeMotion(BattleBossSkill skill_data)
    {
        AbilityShorcutCheck(Param, out var cut, out var attack);
        _SkillUtil?.abilityShorcutAttackRate = attack;
        // A charge of 2 with a cut of 0.5 leaves 1.5; with a cut of 2 the motion starts at once.
        // The attack rate is handed over in both cases.
        if (skill_data.charge <= cut)
        {
            SetSkillSkillMotion(skill_data, 0);
            return;
        }
        (_chara._bSkillAccumulate, _fSkillAccumulateAllTime) = (true, skill_data.charge - cut);
        if (skill_data.skillid == OwnStep)
            EnterState(eCharaState.SkillAccumulate, weight: 0.5f);
        else
            PlayExtra(skill_data.skillid == TaughtStep ? nameof(eCharaMotionState.MotionDenjuAccumulate) : $"ExCharge{skill_data.skillid}", ChargeFade);
    }

    /// <summary>
    /// fadeTime counts only for the numbered motions. Dropping _bSkillAccumulate at the end is what
    /// lets Execute and ExecActionEvent past the charge.
    /// </summary>
    void SetSkillSkillMotion(BattleBossSkill skill_data, float fadeTime)
    {
        if (skill_data.skillid == OwnStep)
            EnterState(eCharaState.Skill, weight: 1);
        else if (skill_data.skillid == TaughtStep)
            PlayExtra(nameof(eCharaMotionState.MotionDenju), 0);
        else
            PlayExtra($"ExSkill{skill_data.skillid}", fadeTime);
        _chara._bSkillAccumulate = false;
    }

    void EnterState(eCharaState state, float weight)
    {
        _skillMotionName = CharaBehavior.getCharaMotionStateName(CharaBehavior.getFirstMotionState(state));
        _chara.SetState(state, 0, weight);
    }

    void PlayExtra(string motion, float fadeTime) => _chara.SetExtraState(_skillMotionName = motion, fadeTime);

    void nextPattern()
    {
        // A forced finish drops the steps that are left and goes straight to the end of the use.
        if (!_chara._PCommandParamWork._bForceFinish && _execSkillList.Count > 1)
        {
            _execSkillList.RemoveAt(0);
            return;
        }
        // Has to be read before continueReset clears the pattern.
        if (_execPattern?.flag.Has(BOSS_PATTERN_FLAG.CHANGE_FORM) == true)
            _chara._charaStatus.ReqClearChangeFormeBySkillEnd();
        continueReset();
        _bSkillAutoTime = _bSkillDamageAutoTime = false;
        if (_chara.isShadowImage)
            _chara.endShadowImage();
        ShowDenjuWeapon(false);
        if (_chara._isSubCharacter)
            _chara.SetRequestSkillBuddy();
    }

    void ShowDenjuWeapon(bool show)
    {
        _chara.WeaponModelCtrl1.ShowDenjuWeapon(show);
        _chara.WeaponModelCtrl2.ShowDenjuWeapon(show);
    }

    void RewardExtraResource()
    {
        // Cleared first, so one use is rewarded once. A row whose three values are all 0 is passed
        // over.
        _chara._skillUsedExRes = false;
        foreach (var row in Param.GetAbilityList(ABILITY_TYPE.ExtraResourse))
            if (row.param1 != 0 || row.param2 != 0 || row.param3 != 0)
                _chara._charaStatus.setSupport2(_chara, row, row.skillid, row.ability, NONE,
                    new() { _attack = row.param1, _move = row.param2, _defense = row.param3 }, row.param4, true);
    }
}
