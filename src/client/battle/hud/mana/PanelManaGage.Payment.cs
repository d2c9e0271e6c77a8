/*
 * Decides whether a unit can pay for its skill, marks the orbs that would go and later destroys
 * the marked ones. IsExistEnoughMana only answers yes or no; SetActiveEffect makes the actual
 * choice and stores it as a mark on each orb. ExecSpSkill trusts those marks and computes no cost,
 * so SetActiveEffect must have run for the same skill before it. The pulse for abilities that
 * depend on held orbs is separate and spends nothing.
 */
using static Veylorn.ELEMENT_TYPE;

namespace Veylorn;

// Which orbs a skill takes: plain ones if they suffice, else one boosted, heavenly or nature orb pays for all.
public sealed partial class PanelManaGage
{
    /// <summary>
    /// A majin orb is drawn as one element and so ranks 6, behind even an orb of five colours at 5.
    /// </summary>
    const int MajinRank = 5;

    /// <summary>For the skill that the unit would use now.</summary>
    public bool IsExistEnoughMana(CharaBehavior? unit)
    {
        if (!unit || unit._charaStatus is null)
            return false;
        var (param, cost) = (unit._param, unit._param.skillCost);
        // The first matching case sets the cost: union skill, then taught skill, then free skill,
        // then the next pattern. A union whose data is incomplete keeps the unit's own cost, and a
        // pattern counts only if it costs more than 0.
        if (unit.HasUnionEnchant())
            cost = unit._charaStatus.GetEnchantUnionSkillParam() is { _skillparam: not null, _skillPattern: { } union } ? union.skillcost : cost;
        else if (param is { hasDenjuSkill: true, isSelectDenjuSkill: true, denju: { } taught })
            cost = taught.skillcost;
        else if (unit.HasFreeSkill())
            return true;
        else if (param.NextPattern(param._listPattern, cost) is { skillcost: > 0 } pattern)
            cost = pattern.skillcost;
        return IsExistEnoughMana(unit, Constants.GetJobMana(param.jobType), cost);
    }

    public bool IsExistEnoughMana(CharaBehavior? unit, ELEMENT_TYPE type, int cost)
    {
        if (!unit)
            return false;
        if (unit._heroWork._bHero || cost == 0 && unit.HasFreeSkill() || CanPay(unit, type, Need(unit, cost)))
            return true;
        // The substitutes below do not help a taught skill.
        if (unit._param.isSelectDenjuSkill)
            return false;
        // With this ability and no orb but scrap in the row, its use count alone decides, and the
        // extra resource is not asked.
        if (GetCurrentJobManaNum() == 0 && unit._param.haveAbility(ABILITY_TYPE.ExtraResourse))
            return unit._param.ExecExtraResourse == 0;
        return unit._charaStatus.IsExtraResource() && unit._charaStatus.GetExtraResourceParam()._num > 0;
    }

    /// <summary>
    /// At least one orb is needed whatever the reduction: cost 3 less 1 gives 2, cost 2 less 2
    /// gives 1. Free skills are handled by the callers.
    /// </summary>
    static int Need(CharaBehavior unit, int cost) => Math.Max(1, cost - unit._param.GetAbilityManaCostCut(unit._param.isSelectDenjuSkill));
    /// <summary>
    /// A majin orb of the right colour still serves only a majin unit.
    /// </summary>
    static bool Serves(ManaIcon orb, CharaBehavior unit, ELEMENT_TYPE type) => orb.isElementType(type) && (!orb.isElementType(MAJIN) || unit.isMajin);
    static bool PaysAll(ManaIcon orb) => orb.IsBoostMana() || orb.isElementType(TENMA) || orb.isElementType(NATURE);

    bool CanPay(CharaBehavior unit, ELEMENT_TYPE type, int need)
    {
        foreach (var orb in _manaList)
        {
            if (!Serves(orb, unit, type))
                continue;
            // With a need of 3, two plain orbs leave 1 and a boosted one then brings it to 0. The
            // order of the orbs does not change the answer.
            need = PaysAll(orb) ? 0 : need - 1;
            if (need == 0)
                return true;
        }
        return false;
    }

    /// <summary>Marks exactly the orbs that the skill would take.</summary>
    public void SetActiveEffect(CharaBehavior unit, ELEMENT_TYPE type, int cost)
    {
        // The most useful orbs are kept longest: those of several colours, and the majin's.
        var usable = _manaList.Where(orb => Serves(orb, unit, type)).OrderBy(static orb => orb.getManaFlagNum() + (orb.isElementType(MAJIN) ? MajinRank : 0));
        var need = Need(unit, cost);
        // The sort is stable, so among equal ranks the oldest orbs go first.
        var chosen = usable.Where(static orb => !PaysAll(orb)).Take(need).ToList();
        if (cost == 0 && unit.HasFreeSkill())
            chosen = [];
        else if (chosen.Count < need)
            chosen = (usable.FirstOrDefault(static orb => orb.IsBoostMana()) ?? First(TENMA) ?? First(NATURE)) is { } whole ? [whole] : [];
        // Orbs not chosen are unmarked here, so no mark of an earlier skill survives to be spent.
        foreach (var orb in _manaList)
            orb.SetActiveEffect(chosen.Contains(orb));

        ManaIcon? First(ELEMENT_TYPE kind) => _manaList.Find(orb => orb.isElementType(kind));
    }

    public void ClearActiveEffect()
    {
        ClearAnimEffect();
        _manaList.ForEach(static orb => orb.SetActiveEffect(false));
    }

    /// <summary>Spends the marked orbs.</summary>
    /// <returns>Whether a nature orb was among them.</returns>
    public bool ExecSpSkill()
    {
        // Has to be asked before DestroyAll takes the orbs off the list.
        var usesNature = _manaList.Exists(static orb => orb.IsActive() && orb.isElementType(NATURE));
        DestroyAll(static orb => orb.IsActive());
        return usesNature;
    }

    public void ClearAnimEffect() => _manaList.ForEach(static orb => orb.endManaAnimEffect());

    /// <summary>Lets the orbs pulse that keep an ability going by being held.</summary>
    public void setAnimEffect(skillParameter ability)
    {
        var (jobFlag, num) = (ability.iParam0, (int)ability.param0);
        if (!((int)ability.param6 != 0 ? isCurrentManaJob_and(jobFlag, num) : isCurrentManaJob_or(jobFlag, num)))
            return;
        // JobsWith gives 0 for an empty jobFlag, so the loop below then adds nothing.
        if (jobFlag == 0)
            isCurrentManaJob_animset_sub(~0, num);
        var jobs = JobsWith(jobFlag, num);
        // Each job gets its own quota of num. An orb of two colours may be started twice, which
        // leaves its running pop alone.
        for (var job = 0; job < Jobs; job++)
            if ((jobs >> job & 1) != 0)
                isCurrentManaJob_animset_sub(1 << (int)Constants.GetJobMana((JOB_TYPE)job), num);
    }

    void isCurrentManaJob_animset_sub(int mask, int num)
    {
        // Only matching orbs use up the quota: with num 2 and three matches, the two oldest pulse.
        foreach (var orb in _manaList)
            if ((orb._ManasFlag & mask) != 0 && num-- > 0)
                orb.startManaAnimEffect();
    }
}
