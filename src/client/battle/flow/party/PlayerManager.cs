/*
 * Runs the party's side of a battle step by step: the chain of skills, the delayed swap of two
 * units, the sympathy count and the one special skill in progress. ExecSkill adds a link to the
 * chain and restarts its timer, and OnStep counts that timer down and clears the chain when it
 * runs out. RequestSwitch likewise only stores a pair, which OnStep hands to Switch a second
 * later. OnCreate must have run first, because almost everything here reaches the units through
 * _battleManager.
 */
namespace Veylorn;

/// <summary>The party's side of a battle.</summary>
public sealed partial class PlayerManager : Component
{
    const float SwitchSeconds = 1;
    const int _sympathySkillCountMax = 10;

    static PlayerManager? _mgr;

    /// <summary>The indexes of the units whose skills have followed each other.</summary>
    readonly List<int> _skillChain = new(10);
    BattleManager _battleManager;
    CharaBehavior? _charaFront, _charaBack;
    VeylornSkill? _veylornSkill;
    float _switchTimer, _skillTimer;

    /// <summary>What abilities add to the rate of the chain's next skill.</summary>
    public float _skillChainBonus;
    /// <summary>The enemy that fell last fell to a skill.</summary>
    public bool _skillFinish;
    public int SkillUsedMana;

    // One bit for each job, weapon and home on the field.
    public int FieldJobType { get; private set; }
    public long FieldWeaponType { get; private set; }
    public int FieldHomeType { get; private set; }
    public int SympathySkillCount { get; private set; }

    static InterfaceManager Hud => InterfaceManager.Get()!;
    List<CharaBehavior> Party => _battleManager.GetAllCharaList(eCharaType.PLAYER);

    /// <summary>
    /// The truth test is Component's own, so a stored manager that tests false is handed out as
    /// null, and OnCreate lets the next one take its place.
    /// </summary>
    public static PlayerManager? Get() => _mgr ? _mgr : null;

    public bool isSkillChained(CharaBehavior? unit) => unit is not null && _skillChain.Contains(unit._index);
    /// <summary>
    /// The list itself may grow past the cap; only the number used for rates and missions is held
    /// down.
    /// </summary>
    public int GetSkillChainNum() => Math.Min(_skillChain.Count, Constants.MAX_SKILL_CHAIN);

    /// <summary>Seconds in which the unit can still join the chain.</summary>
    public float GetSkillChainTime(CharaBehavior? unit) => unit is null || _skillChain.Count == 0 || BreaksChain(unit) ? 0 : _skillTimer;

    /// <summary>
    /// The timer is left alone, since GetSkillChainTime already gives 0 for an empty list.
    /// </summary>
    public void ClearSkillChain()
    {
        _skillChain.Clear();
        foreach (var unit in _battleManager.GetAllCharaList())
            unit.ClearSkillChain();
    }

    /// <summary>Fires a skill that has been paid for, as the next link of the chain.</summary>
    public void ExecSkill(CharaBehavior unit, bool isUsedExRes)
    {
        if (!unit.IsPlayer)
            return;
        _skillTimer = Constants.SKILL_CHAIN_TIME;
        // A unit can stand in the chain only once. With units 1, 2, 3 chained, another skill of
        // unit 2 empties the list and becomes link 1 of a new chain.
        if (BreaksChain(unit))
            ClearSkillChain();
        _skillChain.Add(unit._index);
        // Counted after the Add, so the first link reads entry 0 of the table and reports 0
        // followers to the mission.
        var (chain, param) = (GetSkillChainNum(), unit._param);
        var rate = Constants.SKILLCHAIN_TABLE[chain - 1] + TakeChainBonus(unit, chain) + (param.IsUsedNatureMana ? NatureManaRate : 0);
        _battleManager.Mission_countChain(chain - 1);

        unit.RequestSkill(rate, isUsedExRes, isSuperSkill: false, param.isHero);
        if (unit is { buddyChara: { } buddy, _denjuSkillRequest: false, _unionSkillRequest: false })
            buddy.RequestSkillBuddy(rate, param.haveAbility(ABILITY_TYPE.AddSuperSkill) && param.sskillGauge >= Constants.SUPER_SKILL_GAUGE_MAX);
        checkExecSkillPartyAbility(unit, chain);
        param.DeleteReqAbilityChainCostCut();
        AppearHeroicSkill(chain);
    }

    /// <summary>The front unit blinks for a moment, and then the other takes its place.</summary>
    public void RequestSwitch(CharaBehavior front, CharaBehavior back)
    {
        // A newer request replaces a waiting one, so the earlier front unit must stop blinking
        // before its reference is lost.
        _charaFront?.charaMat?.SetBlink2(false);
        (_switchTimer, _charaFront, _charaBack) = (SwitchSeconds, front, back);
        front.charaMat?.SetBlink2(true);
    }

    /// <summary>
    /// The leading test keeps a null unit from matching the empty fields when no switch is waiting.
    /// </summary>
    public bool IsSwitch(CharaBehavior? unit) => unit && (unit == _charaFront || unit == _charaBack);
    public bool IsEnableSwitch() => false;
    /// <summary>A switch has taken place in this battle.</summary>
    public bool _switchFlag { get; private set; }

    public void incSympathySkillCount()
    {
        if (!HaveKSympathy)
            return;
        SympathySkillCount++;
        // The gauge is told before the reset below, so the tenth skill shows as 10.
        updateSympathySkillCount();
        if (SympathySkillCount < _sympathySkillCountMax)
            return;
        SympathySkillCount = 0;
        _battleManager.GetMemberList(eCharaType.PLAYER).ForEach(MakeSympathyReady);
    }

    public void updateSympathySkillCount() => Hud._panelBattleGUI.KSympahyGaugeNum(SympathySkillCount);

    /// <summary>
    /// A second call is ignored until ResetVeylornSkill drops the first skill, even when that one
    /// has already struck. The strike itself comes from OnStep.
    /// </summary>
    public void ExecVeylornSkill(int skillId)
    {
        if (_veylornSkill is not null)
            return;
        _veylornSkill = new();
        _veylornSkill.Initialize(this, skillId);
    }

    public void ResetVeylornSkill() => _veylornSkill = null;

    /// <summary>
    /// Heroes are left out, dead or not.
    /// </summary>
    public int GetDeadNum() => Party.Count(static unit => !unit.IsAlive && !unit._param.isHero);

    /// <summary>What the party's abilities set against a blow that would break this unit's guard.</summary>
    public int GetAntiGuardBreakValue(CharaBehavior attacked)
    {
        const int Holder = 0, Everyone = 1, OnField = 0, Anywhere = 1, InReserve = 2;
        var sum = 0;
        foreach (var unit in Party)
            if (unit.IsAlive && (unit._isActive || !unit._param.isHero))
                foreach (var row in unit._param.GetAbilityList(ABILITY_TYPE.AntiGuardBreak))
                    if (((int)row.param0 == Everyone || (int)row.param0 == Holder && unit == attacked)
                        && ((int)row.param2 == Anywhere || (int)row.param2 == (unit._isActive ? OnField : InReserve)))
                        sum += (int)row.param1;
        return sum;
    }

    protected override void OnCreate()
    {
        if (!_mgr)
            _mgr = this;
        _battleManager = BattleManager.Get()!;
    }

    protected override void OnStep()
    {
        // A drama freezes everything below, so both timers keep their remaining time.
        if (EnemyManager.Get() is { isBattleDrama: true })
            return;
        if (_switchTimer > 0)
        {
            _switchTimer -= BattleManager.GetDeltaTime();
            if (_switchTimer <= 0)
                Switch();
        }
        if (_skillTimer > 0)
        {
            _skillTimer -= BattleManager.GetDeltaTime();
            if (_skillTimer <= 0)
                ClearSkillChain();
        }
        // Comes after the switch, so the flags already describe the unit that has just entered.
        NoteField();
        // Party is read anew on each pass; a foreach over the list would throw if UpdateSub
        // changed it.
        for (var i = 0; i < Party.Count; i++)
            if (Party[i] is { _isActive: false, IsAlive: true } waiting)
                waiting.UpdateSub();
        _veylornSkill?.Execute();
    }

    void NoteField()
    {
        (FieldJobType, FieldWeaponType, FieldHomeType) = (0, 0, 0);
        // Built up from zero at each step, so a unit that died or left drops its bits. A home of 2
        // with a battle_home of 5 gives 4 | 32 = 36, while a battle_home of 0 adds no bit.
        foreach (var unit in Party)
            if (unit is { _isActive: true, IsAlive: true, _param: var param })
            {
                FieldJobType |= param.jobType.Bit();
                FieldWeaponType |= param.weaponTypeAttackFlag;
                if (param._CharaParameter is { } chara)
                    FieldHomeType |= 1 << chara.home | (chara.battle_home > 0 ? 1 << chara.battle_home : 0);
            }
    }

    void Switch()
    {
        // The fields are emptied before the checks, so IsSwitch turns false and the blinking ends
        // even when the swap is called off.
        var (front, back) = (_charaFront, _charaBack);
        _charaFront = _charaBack = null;
        front?.charaMat?.SetBlink2(false);
        // A second has passed since the request, so either unit may have died, gone or changed
        // places.
        if (!front || !back || front is not { IsAlive: true, _isActive: true } || back is not { IsAlive: true, _isActive: false })
            return;
        front.SetActive(false);
        back.SetActive(true);
        back.Position = GroundManager.GetPos(GroundManager.groundWidth, 1);
        // The newcomer inherits the place its predecessor returns to and walks there from the
        // edge.
        back.RequestMoveTarget(back._returnTarget = front._returnTarget, force: true, jump: false);
        _switchFlag = true;
    }

    bool BreaksChain(CharaBehavior unit) => isSkillChained(unit) || unit.CalcPowupFlag().Has(POWERUP_FLAG.NO_CHAIN_RATE);

    /// <summary>The bonus is used up also by the first skill of a chain, which gets none of it.</summary>
    float TakeChainBonus(CharaBehavior unit, int chain)
    {
        var bonus = chain > 1 ? _skillChainBonus : 0;
        _skillChainBonus = 0;
        if (bonus <= 0)
            return 0;
        // A bonus of 0.3 against 0.1 leaves 0.2; against 0.5 it leaves 0, never a penalty.
        var against = EnemyGetAntiChainRateUp(chain);
        if (against > 0)
            BtlEffectUtil.SetEffect_Common(true, unit, _antiChainRateUpEffectName);
        return MathF.Max(0, bonus - against);
    }

    static void MakeSympathyReady(CharaBehavior unit)
    {
        // A unit with both skills gets only the first kind ready.
        if (unit._param.hasKSympathySkill)
            unit._param.SetKSympathy();
        else if (unit._param.hasSSympathySkill)
            unit._param.SetSSympathy();
    }
}
