/*
 * Keeps the supports and shields of a unit and the totals that come of them. Slot 1 is
 * _supportList, and whoever adds to it or removes from it must call SupportParamsUpdate, which
 * rebuilds the _support_ totals from nothing. Slots 2 to 4 are filled through AddTo, each with a
 * list of its own. UpdateSupports wears slot 1 down by time and HitShields by hits, while
 * ClearAllSupport empties the four slots and ends reflection, steel guard and zero damage as well.
 */
namespace Veylorn;

// Slot 1 holds factors, one set from each supporter, and the shields. The values in slots 2 to 4 add up.
public sealed partial class CharaStatus
{
    const string ShieldEffect = "Prefab/BtEffect_SP_BarrierShield";

    /// <summary>
    /// Either a support or a shield: a ShieldNum above 0 makes it a shield. The defaults change
    /// nothing in the totals, so SetShield can leave out the factors.
    /// </summary>
    sealed class SupportData
    {
        public CharaBehavior? Supporter;
        public float Attack = 1, Move = 1, AtkSpeed = 1, Critical;
        public int Guard;
        public long Resists, Flags;
        /// <summary>Below 0 for no end. It stands still while a shield has hits left.</summary>
        public float Time;
        /// <summary>
        /// Two separate counts: hits until the shield breaks, and pushes it still holds off.
        /// </summary>
        public int ShieldNum, NotPushNum;
        public bool SkillOnly, AttackOnly;
    }

    readonly List<SupportData> _supportList = new(10);

    /// <summary>
    /// Turns away a time of 0 or less, which SetSupport_noCheckTime would take as no end.
    /// </summary>
    public void SetSupport(CharaBehavior? supportChara, float attackRate, float guardRate, long registFlag, long additionFlag, float moveRate,
        float criticalUp, float atkSpeedUp, float push_power, float supportTime)
    {
        if (supportTime > 0)
            SetSupport_noCheckTime(supportChara, attackRate, guardRate, registFlag, additionFlag, moveRate, criticalUp, atkSpeedUp, push_power, supportTime);
    }

    /// <param name="guardRate">The share of the unit's own attack that is taken off every hit.</param>
    /// <param name="atkSpeedUp">A factor, unlike the rates; 0 for none.</param>
    /// <param name="supportTime">0 for no end.</param>
    public void SetSupport_noCheckTime(CharaBehavior? supportChara, float attackRate, float guardRate, long registFlag, long additionFlag, float moveRate,
        float criticalUp, float atkSpeedUp, float push_power, float supportTime)
    {
        // Rates become factors, so 0.2 gives 1.2. Guard is a fixed amount, reckoned once from the
        // attack of this moment: an attack of 500 and a rate of 0.1 give 50, even if the attack
        // changes later.
        var entry = new SupportData
        {
            Supporter = supportChara,
            Attack = attackRate + 1,
            Guard = SaturationUtils.CastToInt(Param.normalAtk * guardRate),
            Resists = registFlag,
            Flags = additionFlag,
            Move = moveRate + 1,
            Critical = criticalUp,
            AtkSpeed = atkSpeedUp == 0 ? 1 : atkSpeedUp,
            Time = supportTime > 0 ? supportTime : -1,
        };
        // A supporter has one entry at most. A new support replaces the old one whole, without
        // words or effects, even if it is weaker. Without a supporter the entry is always added;
        // shields have none and so are not replaced here.
        if (supportChara && _supportList.FindIndex(old => old.Supporter == supportChara) is >= 0 and var at)
            _supportList[at] = entry;
        else
        {
            _supportList.Add(entry);
            SayIf(entry.Attack > 1, eStatusType.AttackUp);
            SayIf(entry.Guard > 0, eStatusType.GuardUp);
            SayIf(entry.Resists > 0, eStatusType.RegistUp);
            SayIf(entry.Flags > 0, eStatusType.WeaponUp);
            // For AtkSpeed a factor below 1 is the gain and one above 1 the loss, the reverse of
            // Attack and Move.
            ShowChange(up: entry.Attack > 1 || entry.Guard > 0 || entry.Move > 1 || entry.Critical > 0 || entry.AtkSpeed < 1,
                down: entry.Attack < 1 || entry.Guard < 0 || entry.Move < 1 || entry.Critical < 0 || entry.AtkSpeed > 1);
        }
        SupportParamsUpdate();
    }

    /// <param name="shieldFlag">A hit with one of these does nothing.</param>
    public void SetShield(float guardRate, long shieldFlag, int shieldCount, bool isSkillOnly, bool isAttackOnly, int notPushCount)
    {
        var guard = SaturationUtils.CastToInt(Param.normalAtk * guardRate);
        // No supporter is noted, so shields pile up as entries of their own. Time stays 0, which
        // does not matter while hits are left, because UpdateSupports passes over shields.
        _supportList.Add(new()
        {
            Guard = guard, Resists = shieldFlag, ShieldNum = shieldCount, SkillOnly = isSkillOnly, AttackOnly = isAttackOnly, NotPushNum = notPushCount,
        });
        SupportParamsUpdate();
        SayIf(guard > 0, eStatusType.GuardUp);
        SayIf(shieldFlag > 0, eStatusType.RegistUp);
        _myBehavior.AttachEffect(ShieldEffect);
    }

    /// <summary>
    /// The largest count and not the sum, as one hit can wear several shields at once: 3 and 5 give
    /// 5. Without shields it is 0.
    /// </summary>
    public int GetShieldMaxNum()
    {
        var most = 0;
        foreach (var entry in _supportList)
            most = Math.Max(most, entry.ShieldNum);
        return most;
    }

    /// <param name="supportTime">0 for no end.</param>
    /// <param name="bMultiCheck">It replaces a support of the same supporter, ability and skill.</param>
    /// <param name="supportBadStatus">It ends with the last of these statuses.</param>
    public void setSupport2(CharaBehavior? supportChara, skillParameter? supportAbility, int abilityID, ABILITY_TYPE abilityType, SKILL_TYPE supportSkill,
        TimePowerUpData supportData, float supportTime, bool bMultiCheck, SupportAliveFuncter? aliveFunc = null, long supportBadStatus = 0) =>
        AddTo(_support2CtrlData, new(supportChara, abilityID, abilityType, supportSkill), supportData, supportTime, bMultiCheck, aliveFunc, supportBadStatus);

    /// <summary>
    /// Works as setSupport2 does, but a replacement is looked for in slot 3 alone.
    /// </summary>
    public void setSupport3(CharaBehavior? supportChara, skillParameter? supportAbility, int abilityID, ABILITY_TYPE abilityType, SKILL_TYPE supportSkill,
        TimePowerUpData supportData, float supportTime, bool bMultiCheck, SupportAliveFuncter? aliveFunc = null, long supportBadStatus = 0) =>
        AddTo(_support3CtrlData, new(supportChara, abilityID, abilityType, supportSkill), supportData, supportTime, bMultiCheck, aliveFunc, supportBadStatus);

    public void setSupport4(CharaBehavior? supportChara, skillParameter? supportAbility, int abilityID, ABILITY_TYPE abilityType, SKILL_TYPE supportSkill,
        TimePowerUpData supportData, float supportTime, bool bMultiCheck, SupportAliveFuncter? aliveFunc = null, long supportBadStatus = 0) =>
        AddTo(_support4CtrlData, new(supportChara, abilityID, abilityType, supportSkill), supportData, supportTime, bMultiCheck, aliveFunc, supportBadStatus);

    /// <summary>The support of an ability row.</summary>
    public void setSupport2(CharaBehavior? supportChara, skillParameter row, TimePowerUpData data, float time, bool bMultiCheck = false, long supportBadStatus = 0) =>
        setSupport2(supportChara, row, row.skillid, row.ability, SKILL_TYPE.NONE, data, time, bMultiCheck, null, supportBadStatus);

    /// <summary>
    /// Looks in slot 2 only; supports laid through the other slots are not found.
    /// </summary>
    public TimePowerUpData? GetSupport2(CharaBehavior? supportChara, SKILL_TYPE supportSkill) => _support2CtrlData.GetSupport(supportChara, supportSkill);
    public void RemoveSupport2ForSkill(CharaBehavior? supportChara, SKILL_TYPE supportSkill) => _support2CtrlData.RemoveSupportForSkill(supportChara, supportSkill);
    public bool CheckSame(TimePowerUpData data) => _support2CtrlData.CheckSame(data);

    /// <summary>Takes from a living unit all that helps it.</summary>
    public void ClearAllSupport()
    {
        if (!_myBehavior || !_myBehavior.IsAlive)
            return;
        var supports = _supportList.Count + _support2CtrlData._supportList.Count + _support3CtrlData._supportList.Count + _support4CtrlData._supportList.Count;
        // Must be read before the lines below empty what it looks at.
        var hadAny = supports > 0 || _reflectParam is not null || isSteelGuard || isDamageZero;
        DropSupports();
        (_reflectParam, _reflect_SupportRegist) = (null, 0);
        EndInvulnerability();
        // CancelSkillRates comes first because || would skip it, and leave the rates as they are,
        // whenever hadAny is true.
        SayIf(CancelSkillRates() || hadAny, eStatusType.Cancel);
    }

    /// <returns>Whether skills had changed any.</returns>
    internal bool CancelSkillRates()
    {
        // Compared before the reset, since afterwards the answer would be lost.
        var changed = (Param.skillAtkRate, Param.skillMovRate, Param.skillDefRate) != (1, 1, 1);
        Param.skillAtkRate = Param.skillMovRate = Param.skillDefRate = 1;
        return changed;
    }

    /// <summary>
    /// Shared by slots 2 to 4. A tie other than 0 names the bad statuses with which the support
    /// ends.
    /// </summary>
    void AddTo(SupportType2CtrlData slot, SupportSource source, TimePowerUpData data, float time, bool replaces, SupportAliveFuncter? alive, long tie)
    {
        time = time > 0 ? time : -1;
        // A refreshed support returns here, so words and effects appear only for a new one.
        if (replaces && slot.Refresh(source, data, time))
            return;
        slot._supportList.Add(new() { Source = source, Data = data, Time = time, Alive = alive, BadStatus = tie });
        SayIf(data.isPowerUpAttack, eStatusType.AttackUp);
        SayIf(data.isPowerUpDefense, eStatusType.GuardUp);
        SayIf(data._flagUp > 0, eStatusType.WeaponUp);
        ShowChange(data.isPowerUp, data.isPowerDown);
        slot.ParamsUpdate();
    }

    /// <summary>
    /// One support can help and harm at once, and then both effects show.
    /// </summary>
    void ShowChange(bool up, bool down)
    {
        if (up)
            BtlEffectUtil.SetEffect_PowerUp(_myBehavior);
        if (down)
            BtlEffectUtil.SetEffect_PowerDown(_myBehavior);
    }

    void DropSupports()
    {
        _supportList.Clear();
        SupportParamsUpdate();
        _support2CtrlData.Clear();
        _support3CtrlData.Clear();
        _support4CtrlData.Clear();
    }

    /// <summary>
    /// Starts from the neutral values each time, so that a removed entry leaves no trace and no
    /// rounding error. Attack factors of 1.2 and 1.5 make 1.8, while guards of 50 and 30 make 80.
    /// </summary>
    void SupportParamsUpdate()
    {
        _support_SupportAttack = _support_SupportMove = _support_SupportAtkSpeed = 1;
        (_support_SupportGuard, _support_SupportCritical) = (0, 0);
        // What shields resist is gathered apart from what other supports resist; Flags of both
        // kinds share one word.
        _support_SupportRegist = _support_ShieldRegist = _support_ShieldFlag = 0;
        foreach (var entry in _supportList)
        {
            _support_SupportAttack *= entry.Attack;
            _support_SupportMove *= entry.Move;
            _support_SupportAtkSpeed *= entry.AtkSpeed;
            _support_SupportGuard = SaturationUtils.Add(_support_SupportGuard, entry.Guard);
            _support_SupportCritical += entry.Critical;
            _support_ShieldFlag |= entry.Flags;
            (entry.ShieldNum > 0 ? ref _support_ShieldRegist : ref _support_SupportRegist) |= entry.Resists;
        }
    }

    void UpdateSupports(float dt)
    {
        var count = _supportList.Count;
        // Runs backwards so that RemoveAt does not shift entries still to come. The pattern is
        // tested before the subtraction, so shields and endless supports, with a Time of -1, lose
        // nothing.
        for (var i = count - 1; i >= 0; i--)
            if (_supportList[i] is { ShieldNum: < 1, Time: >= 0 } entry && (entry.Time -= dt) <= 0)
                _supportList.RemoveAt(i);
        if (_supportList.Count != count)
            SupportParamsUpdate();
    }

    /// <summary>Every shield that fits the hit loses one of its own.</summary>
    void HitShields(ref Hit hit)
    {
        var count = _supportList.Count;
        for (var i = count - 1; i >= 0; i--)
        {
            if (_supportList[i] is not { ShieldNum: > 0 } shield)
                continue;
            // A skill wears shields marked SkillOnly, any other hit those marked AttackOnly. A
            // shield with neither mark, or with both, is worn by either kind.
            if ((hit.IsSkill ? shield.SkillOnly : shield.AttackOnly) || !(shield.SkillOnly || shield.AttackOnly))
            {
                shield.ShieldNum--;
                Gauge?.SetShieldStatus(GetShieldMaxNum() > 0, GetShieldMaxNum(), true);
            }
            // Counted even when the hit did not fit the shield above. A skill uses one up without
            // any push, another hit only if it pushes.
            if (shield.NotPushNum > 0 && (hit.IsSkill || hit.Push > 0))
                (shield.NotPushNum, hit.IsShieldArmour) = (shield.NotPushNum - 1, true);
            // A broken shield takes its guard, its resistances and any pushes left with it.
            if (shield.ShieldNum < 1)
                _supportList.RemoveAt(i);
            _myBehavior.AttachEffect(ShieldEffect);
        }
        // The totals are rebuilt once after the loop, however many shields broke.
        if (_supportList.Count != count)
            SupportParamsUpdate();
    }
}
