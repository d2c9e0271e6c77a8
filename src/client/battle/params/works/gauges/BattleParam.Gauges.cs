/*
 * Fills and drains the super-skill, awakening and hyper gauges as battle events come in. An On…
 * method names the gauge and the event, GainByHit, GainByDamage or GainIfOwn may filter or scale
 * it, and Gain turns it into points from the unit's ability rows. The Add… methods then limit and
 * store the result and pause the GaugeWorks of that kind. Super skills also have a side path,
 * SupportSuperSkill, which gives points to a chosen group of units through their own
 * AddSuperSkill.
 */
using Kind = Veylorn.ABILITY_TYPE;

namespace Veylorn;

// The three gauges. Each belongs to one ability kind, and the rows of all three keep an event's gain in the same parameter.
public sealed partial class BattleParam
{
    /// <summary>
    /// Gains are refused while the hyper gauge is full, so this speeds up only its losses.
    /// </summary>
    const int HyperDrainRate = 3;

    /// <summary>The events, numbered as their parameters.</summary>
    enum GaugeEvent { Hit, CriticalHit, Damaged, Heal, Skill, Kill, ComradeDied }

    /// <summary>
    /// A plain field, unlike the other two gauges, because its top depends on the unit's abilities.
    /// AddSuperSkill keeps it in range; code that sets it directly must do so itself.
    /// </summary>
    public int sskillGauge;
    public int awakenGauge { get; set => field = Math.Clamp(value, 0, Constants.AWAKEN_GAUGE_MAX); }
    /// <summary>
    /// The setter keeps the range but does not touch isHyperGaugeFull, which AddHyperMode brings up
    /// to date.
    /// </summary>
    public int hyperGauge { get; set => field = Math.Clamp(value, 0, Constants.HYPER_GAUGE_MAX); }

    /// <summary>From the moment the gauge is full until it has drained.</summary>
    public bool isHyperGaugeFull;
    /// <summary>The length of the second gauge, which lies above a full super-skill gauge.</summary>
    public int _overSSkillGageMax = Constants.SUPER_SKILL_GAUGE_MAX;

    public bool isSSkillGaugeFull => sskillGauge >= Constants.SUPER_SKILL_GAUGE_MAX;
    public bool isOverSSkillGaugeFull => sskillGauge >= OverGaugeTop;
    public bool isAwakenGaugeFull => awakenGauge >= Constants.AWAKEN_GAUGE_MAX;

    internal GaugeWork? _cAbilityAddOverSuperSkill => Works<GaugeWork>().First(Kind.AddSuperSkill2);
    /// <summary>
    /// The second gauge is stacked on the first: with lengths of 100 for the first and 50 for the
    /// second, the first is full at 100 and the second at 150.
    /// </summary>
    int OverGaugeTop => SaturationUtils.Add(_overSSkillGageMax, Constants.SUPER_SKILL_GAUGE_MAX);

    public bool HasSuperSkillAbility() => haveAbility(Kind.AddSuperSkill);
    public bool HasOverSuperSkillAbility() => haveAbility(Kind.AddSuperSkill2);
    public bool HasAwakeningAbility() => haveAbility(Kind.Awakening);
    public bool HasHyperModeAbility() => haveAbility(Kind.HyperModeGauge);

    public void AddSuperSkill(int addValue, bool bResetWaitTime)
    {
        var hasOver = HasOverSuperSkillAbility();
        // The full gauge of an enemy or of a borrowed unit waits to be spent.
        if (!HasSuperSkillAbility() || isSSkillGaugeFull && !isPlayerChara && !hasOver)
            return;
        sskillGauge = Math.Clamp(SaturationUtils.Add(sskillGauge, addValue), 0, hasOver ? OverGaugeTop : Constants.SUPER_SKILL_GAUGE_MAX);
        // A change of 0 pauses nothing, even when the caller asks for it.
        PauseGauge(Kind.AddSuperSkill, addValue != 0 && bResetWaitTime);
    }

    public void AddAwakening(int addValue, bool bResetWaitTime)
    {
        if (!HasAwakeningAbility())
            return;
        awakenGauge = SaturationUtils.Add(awakenGauge, addValue);
        PauseGauge(Kind.Awakening, addValue != 0 && bResetWaitTime);
    }

    public void AddHyperMode(int addValue, bool bResetWaitTime)
    {
        // Once full, the gauge takes no gains until it has drained to 0; losses still pass.
        if (!HasHyperModeAbility() || isHyperGaugeFull && addValue > 0)
            return;
        // Widened to long so that the tripled value cannot overflow. While the gauge is full, a
        // change of -10 takes 30.
        hyperGauge = SaturationUtils.CastToInt(hyperGauge + (long)addValue * (isHyperGaugeFull ? HyperDrainRate : 1));
        // Has to follow the line above, which needs the old flag, while this one needs the clamped
        // gauge. The flag rises at the top and holds on the way down, so a half-drained gauge
        // still counts as full.
        isHyperGaugeFull = hyperGauge >= Constants.HYPER_GAUGE_MAX || isHyperGaugeFull && hyperGauge > 0;
        PauseGauge(Kind.HyperModeGauge, addValue != 0 && bResetWaitTime);
    }

    public void OnAttackAbilitySuperSkill(CharaBehavior? target, int damage, eDamageType damageType) => GainByHit(Kind.AddSuperSkill, target, damageType);
    public void OnAttackAbilityAwakening(CharaBehavior? target, int damage, eDamageType damageType) => GainByHit(Kind.Awakening, target, damageType);
    public void OnAttackAbilityHyperMode(CharaBehavior? target, int damage, eDamageType damageType) => GainByHit(Kind.HyperModeGauge, target, damageType);

    public void OnAttackedAbilitySuperSkill(int damage) => GainByDamage(Kind.AddSuperSkill, damage);
    public void OnAttackedAbilityAwakening(int damage) => GainByDamage(Kind.Awakening, damage);
    public void OnAttackedAbilityHyperMode(int damage) => GainByDamage(Kind.HyperModeGauge, damage);

    public void OnHealActionAbilitySuperSkill() => Gain(Kind.AddSuperSkill, GaugeEvent.Heal);
    public void OnHealActionAbilityAwakening() => Gain(Kind.Awakening, GaugeEvent.Heal);
    public void OnHealActionAbilityHyperMode() => Gain(Kind.HyperModeGauge, GaugeEvent.Heal);

    public void OnDeadMyPartyAbilitySuperSkill() => Gain(Kind.AddSuperSkill, GaugeEvent.ComradeDied);
    public void OnDeadMyPartyAbilityAwakening() => Gain(Kind.Awakening, GaugeEvent.ComradeDied);
    public void OnDeadMyPartyAbilityHyperMode() => Gain(Kind.HyperModeGauge, GaugeEvent.ComradeDied);

    public void OnKilledAbilityAwakening(CharaBehavior attacker) => GainIfOwn(Kind.Awakening, GaugeEvent.Kill, attacker);
    public void OnKilledAbilityHyperMode(CharaBehavior attacker) => GainIfOwn(Kind.HyperModeGauge, GaugeEvent.Kill, attacker);

    public void OnKilledAbilitySuperSkill(CharaBehavior attacker)
    {
        GainIfOwn(Kind.AddSuperSkill, GaugeEvent.Kill, attacker);
        // Limited here because this path goes straight to AddSuperSkill and misses the clamp in
        // Gain.
        SupportSuperSkill(attacker, static row => Math.Clamp(row.param2, -GaugeWork.MostGain, GaugeWork.MostGain));
    }

    public void OnUseSkillAbilityAwakening(CharaBehavior attacker) => GainIfOwn(Kind.Awakening, GaugeEvent.Skill, attacker);
    public void OnUseSkillAbilityHyperMode(CharaBehavior attacker) => GainIfOwn(Kind.HyperModeGauge, GaugeEvent.Skill, attacker);

    public void OnUseSkillAbilitySuperSkill(CharaBehavior attacker)
    {
        // The support is given whatever _isSelectDenjuSkill says; that flag holds back only the
        // unit's own gain.
        SupportSuperSkill(attacker, static row => row.param1);
        if (!_isSelectDenjuSkill)
            GainIfOwn(Kind.AddSuperSkill, GaugeEvent.Skill, attacker);
    }

    public void OnDeadAbilitySuperSkill(CharaBehavior deadChara) => SupportSuperSkill(deadChara, static row => row.param3);

    internal void OnFullGaugeAbilitySuperSkillFull2()
    {
        foreach (var row in GetAbilityList(Kind.SuperSkillFull2))
            foreach (var unit in CalcAbilityCommonTarget((int)row.param0, myCharaBehavior))
            {
                unit.Support(myCharaBehavior, row, row.SupportFrom(2, critical: true), (int)row.param1, refresh: true);
                unit.HealShare(row.param7, myCharaBehavior);
            }
    }

    void SupportSuperSkill(CharaBehavior cause, Func<skillParameter, float> points)
    {
        // param0 is used twice: whole, to test who caused the event, and by its last two digits,
        // to choose who receives. A value of 203 is tested as 203 and chooses by 3.
        foreach (var row in GetAbilityList(Kind.SuperSkillSupport))
            if (IsExecOnUseSkillTarget((int)row.param0, cause, myCharaBehavior))
                foreach (var unit in CalcAbilityCommonTarget((int)row.param0 % 100, myCharaBehavior))
                    unit._param.AddSuperSkill((int)points(row), true);
    }

    void PauseGauge(Kind gauge, bool pause)
    {
        if (!pause)
            return;
        // Only the exact kind matches, so a change of the super-skill gauge pauses the works of
        // AddSuperSkill but not those of AddSuperSkill2.
        foreach (var work in Works<GaugeWork>())
            if (work.Row.ability == gauge)
                work.Pause();
    }

    void GainByHit(Kind gauge, CharaBehavior? target, eDamageType damageType)
    {
        // The "or" joins the two patterns, so a null target gains nothing for either kind of hit.
        if (target != null && damageType is eDamageType.Normal or eDamageType.Critical)
            Gain(gauge, damageType == eDamageType.Critical ? GaugeEvent.CriticalHit : GaugeEvent.Hit);
    }

    /// <summary>
    /// Scaled by the share of full health: 50 damage out of 200 gives 0.25, so a parameter of 400
    /// pays 100 points. The cast keeps the fraction, and an hpMax below 1 gives 0 instead of a
    /// division by zero.
    /// </summary>
    void GainByDamage(Kind gauge, int damage) => Gain(gauge, GaugeEvent.Damaged, hpMax < 1 ? 0 : damage / (float)hpMax);

    void GainIfOwn(Kind gauge, GaugeEvent cause, CharaBehavior attacker)
    {
        // Compares the parameter objects themselves, so the gain goes only to the unit that caused
        // the event.
        if (attacker._param == this)
            Gain(gauge, cause);
    }

    void Gain(Kind gauge, GaugeEvent cause, float scale = 1)
    {
        if (!haveAbility(gauge))
            return;
        var points = 0f;
        // A full super-skill gauge is fed by the first AddSuperSkill2 row alone, or by nothing if
        // there is none. Damage is the exception: without that ability the ordinary rows are still
        // summed, so a negative parameter can lower a full gauge where AddSuperSkill lets it. The
        // event's number picks the parameter, which ties the order of GaugeEvent to the rows.
        if (gauge == Kind.AddSuperSkill && isSSkillGaugeFull && (HasOverSuperSkillAbility() || cause != GaugeEvent.Damaged))
            points = scale * (_cAbilityAddOverSuperSkill?.Row.GetParam((int)cause) ?? 0);
        else
            foreach (var row in GetAbilityList(gauge))
                points += scale * row.GetParam((int)cause);
        // Damage, skills and fallen comrades are not limited here.
        if (cause is GaugeEvent.Hit or GaugeEvent.CriticalHit or GaugeEvent.Heal or GaugeEvent.Kill)
            points = Math.Clamp(points, -GaugeWork.MostGain, GaugeWork.MostGain);

        // The casts below drop the fraction: 2.7 points become 2, and 0.6 becomes 0, which changes
        // nothing and so pauses nothing.
        if (gauge == Kind.AddSuperSkill)
            AddSuperSkill((int)points, true);
        else if (gauge == Kind.Awakening)
            AddAwakening((int)points, true);
        else
            AddHyperMode((int)points, true);
    }
}
