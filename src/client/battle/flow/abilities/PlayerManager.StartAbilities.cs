/*
 * Hands out orbs and adjusts HP for the start or continuation of a battle. PartyAbilityInit walks
 * the given units and turns their TenmaMana, MajinMana and ManaGet rows into orbs on the gauge,
 * with helpers working out the amounts. The two HP methods check every living member against the
 * rows of every living holder, itself included. They write to the units directly, so a repeated
 * call can build on values already raised.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// What the party's abilities give as a battle begins: orbs, and more HP.
public sealed partial class PlayerManager
{
    /// <param name="bConquest_mana">The battle's rule gives one orb for each member.</param>
    /// <param name="job_flag">The jobs on the field.</param>
    public void PartyAbilityInit(IReadOnlyList<CharaBehavior> chara_list, bool isContinue, PanelManaGage gauge, bool bConquest_mana, int job_flag)
    {
        foreach (var unit in chara_list.Where(unit => unit != null && unit.IsAlive))
        {
            var param = unit._param;
            // One orb even when both conditions hold. On a continue it is all that a unit gives.
            if (isContinue || bConquest_mana)
                gauge.ProduceMana(OrbOf(param.jobType));
            if (isContinue)
                continue;
            // Read before heroes are passed over, so an active hero can give these. With param0 1,
            // param1 2, param2 3 and a limit break of 5, the count is 1 + min(5 / 2, 3) = 3.
            if (unit._isActive)
                foreach (var row in param.GetAbilityList(TenmaMana))
                    ForceOrbs(gauge, ManaIcon.transELEMENT_TYPE_FLAG(ELEMENT_TYPE.TENMA), OrbsByLimitBreak(row, param), false);
            if (param.isHero)
                continue;
            // A param4 of 0 asks for an active holder and 2 for an inactive one; other values
            // accept both.
            foreach (var row in param.GetAbilityList(MajinMana))
                if (row.param4 != (unit._isActive ? 2 : 0))
                    ForceOrbs(gauge, MajinOrb, OrbsByLimitBreak(row, param), row.param3 == 1);
            // A param6 of 0 asks for an active holder, 2 for an inactive one, and 1 accepts both.
            // Unlike for MajinMana, other values give nothing.
            foreach (var row in param.GetAbilityList(ManaGet))
                if ((int)row.param6 == 1 || (int)row.param6 == (unit._isActive ? 0 : 2))
                    subPartyAbilityInit_ManaGet(row, OrbOf(param.jobType), gauge, job_flag);
        }
    }

    /// <summary>The rows for a conquest, a raid or the tower raise the maximum, one on top of the other.</summary>
    public void PartyAbilityHPCheck()
    {
        // Each row works on the maximum that the previous one left. Where param4 is not above 0
        // the present maximum is set again, and the floor of 1 keeps it from reaching zero.
        foreach (var unit in Members.Living(eCharaType.PLAYER))
            foreach (var holder in Members.Living(eCharaType.PLAYER))
                foreach (var row in holder._param._listSkill)
                    if (PartyFolds.ReachesInEvent(row, holder._param, unit._param))
                        unit._param.SetFullHp(Math.Max(row.param4 > 0 ? unit._param.HpShare(row.param4) : unit._param.hpMax, 1));
    }

    public void PartyAbilityOverHeal()
    {
        // Only a rate above 1 touches the HP. With 1000 HP and a rate of 1.3 the unit gets 1300,
        // or hpOverMax if that is lower.
        foreach (var unit in Members.Living(eCharaType.PLAYER))
            if (unit._param is { isHero: false } param && OverHealRate(unit) is > 1 and var rate)
                param.hp = Math.Min(param.hpOverMax, SaturationUtils.CastToInt(rate * param.hp));
    }

    static float OverHealRate(CharaBehavior unit)
    {
        var rate = 1f;
        // Shares are added, not multiplied: 0.2 and 0.1 make 1.3, and a negative param1 counts as
        // 0. A param3 of 0 asks for an active holder, 1 for an inactive one. A param0 of 0 limits
        // the row to its holder.
        foreach (var holder in Members.Living(eCharaType.PLAYER))
            foreach (var row in holder._param.GetAbilityList(EntryOverHeal))
                if (!holder._param.isHero && (int)row.param3 != (holder._isActive ? 1 : 0) && (row.param0 != 0 || holder == unit)
                    && unit._param.Matches(row.iParam0, row.flag, row.param2))
                    rate += Math.Max(row.param1, 0);
        return rate;
    }

    static void subPartyAbilityInit_ManaGet(skillParameter row, int ownOrb, PanelManaGage gauge, int jobsOnField)
    {
        var boost = row.param5 == 1;
        ForceOrbs(gauge, ownOrb, (int)row.param0, boost);
        // Passes only when all the jobs named are on the field: 0110 passes against 1110 but not
        // against 1010. Then each named job gives param1 orbs of its own.
        if ((row.iParam0 & ~jobsOnField) == 0)
            for (JOB_TYPE job = 0; job < JOB_TYPE.MAX; job++)
                if (row.iParam0.Has(job))
                    ForceOrbs(gauge, OrbOf(job), (int)row.param1, boost);
        // A param3 of 0 turns this part off; it does not stand for all stages.
        if ((int)row.param3 != 0 && BattleParam.IsTargetStage((int)row.param3))
            ForceOrbs(gauge, ownOrb, (int)row.param2, boost);
        if (OrbOfAll(row.iParam1) is not 0 and var mixed)
            ForceOrbs(gauge, mixed, (int)row.param4, boost);
    }

    /// <summary>param0, and one more for every param1 limit breaks, up to param2 more.</summary>
    static int OrbsByLimitBreak(skillParameter row, BattleParam unit) =>
        (int)row.param0 + ((int)row.param1 < 1 ? 0 : Math.Max(0, Math.Min((unit._cardInfo?.limit_break ?? 0) / (int)row.param1, (int)row.param2)));

    /// <summary>
    /// A count of zero or less gives nothing, so callers pass the row's numbers unchecked.
    /// </summary>
    static void ForceOrbs(PanelManaGage gauge, int orb, int count, bool boost)
    {
        for (var i = 0; i < count; i++)
            gauge.ProduceManaForce(orb, boost);
    }
}
