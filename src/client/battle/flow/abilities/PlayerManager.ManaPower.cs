/*
 * Gives supports and heals for each orb that reaches the gauge. For every holder on the field,
 * checkAbilityManaPower walks three kinds of rows and lets checkAddManaIconIParam0 compare the
 * orb's colours with the row's jobs. ManaPower serves the holder alone, ManaPowerAll the whole
 * party and ManaPowerAll2 those on the field. The kinds lay out their parameters differently, so
 * each call names the columns it needs.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// The abilities that answer each orb that reaches the gauge.
public sealed partial class PlayerManager
{
    /// <summary>
    /// One shared colour is enough: an orb with bits 6 answers jobs whose colours are 3, since 3
    /// &amp; 6 is 2. Jobs of 0 take any orb.
    /// </summary>
    public static bool checkAddManaIconIParam0(int job_flag, int icon_type) => job_flag == 0 || (OrbOfAll(job_flag) & icon_type) != 0;

    public void checkAbilityManaPower(int icon_type)
    {
        if (!_bHaveAbilityManaPower)
            return;
        foreach (var holder in Members.OnField(eCharaType.PLAYER))
        {
            foreach (var row in holder._param.GetAbilityList(ManaPower))
                if (checkAddManaIconIParam0(row.iParam0, icon_type))
                {
                    // Param6 is the duration of both the support and the heal over time.
                    GiveOrbSupport(holder, holder, row, OrbSupport(row, skill: 1, critical: 7), row.param6, refresh: true);
                    GiveOrbHeal(holder, holder, row, share: row.param4, every: row.param5, row.param6);
                }
            foreach (var row in holder._param.GetAbilityList(ManaPowerAll))
                if (checkAddManaIconIParam0(row.iParam0, icon_type))
                    foreach (var unit in Arena.Units(eCharaType.PLAYER).Where(unit => unit != null))
                    {
                        // With skill at 0, param0 serves the normal and the skill attack alike,
                        // and move and defence are param1 and param2.
                        GiveOrbSupport(unit, holder, row, OrbSupport(row, skill: 0, critical: 6), row.param5, refresh: true);
                        GiveOrbHeal(unit, holder, row, share: row.param3, every: row.param4, row.param5);
                    }
            foreach (var row in holder._param.GetAbilityList(ManaPowerAll2))
                if (checkAddManaIconIParam0(row.iParam0, icon_type))
                    foreach (var unit in Members.OnField(eCharaType.PLAYER))
                    {
                        GiveOrbSupport(unit, holder, row, OrbSupport(row, skill: 0, critical: 5), row.param4, refresh: false);
                        // Unlike the two kinds above, this heals at once, and its support is not
                        // given as a refresh.
                        unit.HealShare(row.param3, holder, row.flag);
                    }
        }
    }

    /// <param name="skill">The parameter of the skill attack; move and defence follow it.</param>
    /// <param name="critical">The parameter of the critical rate; the critical damage follows it.</param>
    static TimePowerUpData OrbSupport(skillParameter row, int skill, int critical) => new()
    {
        _attackNormal = row.param0,
        _attackSkill = row.GetParam(skill),
        _move = row.GetParam(skill + 1),
        _defense = row.GetParam(skill + 2),
        _critical = row.GetParam(critical),
        _criticalDmgRate = row.GetParam(critical + 1),
    };

    static void GiveOrbSupport(CharaBehavior unit, CharaBehavior holder, skillParameter row, TimePowerUpData data, float seconds, bool refresh)
    {
        // A row that only heals has nothing to raise or lower, and then no support is started.
        if (data.isPowerUp || data.isPowerDown)
            unit.Support(holder, row, data, seconds, refresh);
    }

    static void GiveOrbHeal(CharaBehavior unit, CharaBehavior holder, skillParameter row, float share, float every, float seconds)
    {
        // Both a share and an interval are needed. The amount comes from the receiver's own
        // HpShare, not the holder's.
        if (share != 0 && every != 0)
            unit._charaStatus.setTimeHeal(holder, row, row.skillid, row.ability, SKILL_TYPE.NONE, unit._param.HpShare(share), every, seconds, true);
    }
}
