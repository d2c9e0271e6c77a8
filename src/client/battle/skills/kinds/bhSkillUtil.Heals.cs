/*
 * Heals units and lays timed supports and shields on them. Exec_HEAL and Exec_HEAL_TARGET only
 * choose the units; Exec_HEAL_common then heals each one if the mode calls for it and passes it to
 * Strengthen, where the mode decides what each skillparam means. The amount is worked out once per
 * call as a Remedy and shared by all who receive it. Support and PowerUp are the two ways to a
 * timed bonus, and other kinds of this class use them too.
 */
using static Veylorn.bhSkill;
using static Veylorn.SkillScene;

namespace Veylorn;

// Heals, and the supports and shields that choose their units in the same ways.
public sealed partial class bhSkillUtil
{
    /// <summary>
    /// Holds what is the same for each receiver, so that Damage and the cure flags are worked out
    /// once and not per unit.
    /// </summary>
    readonly record struct Remedy(int Value, long Flags, float ResistTime);

    internal void Exec_HEAL(eHealTarget target, eHealMode mode)
    {
        // The job filter doesn't touch Own, which takes the user whatever its job. Weak goes by
        // the share of hp, not the amount: 50 of 200 comes before 40 of 100.
        var side = Allies().OfJobs(iparam0);
        // Of two who are equally weak, the one further forward.
        var one = target switch
        {
            eHealTarget.Own => _attacker,
            eHealTarget.Rand => AnyOf(side),
            eHealTarget.Weak => side.MinBy(ally => (ally._param.hp * ally._param.inv_hpMax, -Forward * ally.Position.X)),
            _ => null,
        };
        // With nobody of the right job, Rand and Weak give null, which becomes an empty list, so
        // nothing happens.
        Exec_HEAL_common(target == eHealTarget.All ? side : one is null ? [] : [one], mode);
    }

    /// <param name="count">0 counts as 1, and less as all.</param>
    internal void Exec_HEAL_TARGET(float targetType, eHealMode mode, float count, int jobs = 0, long weapons = 0) =>
        Exec_HEAL_common(Allies(targetType, out var all).OfJobs(jobs).OfWeapons(weapons).Served(all || (int)count < 0, Math.Max(1, (int)count)), mode);

    internal void Exec_REGENERATION()
    {
        // The value is worked out now and handed over finished. With a resist time of 0, only the
        // time from the user's abilities can count.
        var remedy = RemedyOf(skillparam1, skillflag, 0);
        foreach (var ally in Allies().OfJobs(iparam0))
            ally._charaStatus.SetRegeneration((int)skillparam3, skillparam2, remedy.Value, remedy.Flags, remedy.ResistTime, _attacker);
        Sfx.Play(SkillCues.Cure);
    }

    /// <summary>Heals all, and strengthens those of a kind when enough of them are there.</summary>
    internal void Exec_HEAL_UNION(bool multiCheck)
    {
        var allies = Allies();
        ExecHealToTarget(allies, skillparam0, skillflag1, skillparam9);
        // The filtered list serves only for counting. With skillparam7 at 3 and two who fit, all
        // allies are just healed; with a third, all of them are strengthened too, including those
        // who don't fit.
        if (allies.OfJobs(iparam0).OfWeapons(skillflag).OfHome(skillparam8).Count >= (int)skillparam7)
            SupportList_Common(allies, new() { _attack = skillparam1, _move = skillparam2, _defense = skillparam3, _critical = skillparam5, _atkSpeedUp = skillparam6 },
                skillparam4, multiCheck);
    }

    internal void Exec_REACTIVE_HEAL()
    {
        var allies = Allies(skillparam3, out var all).OfJobs(iparam0);
        // Read once, as both shares, by skillparam1 and by skillparam4, are taken from the same
        // attack.
        var attack = getBasicSkillAttack();
        var cures = HealSkill_HealFlag(_attacker, skillflag1, out var resistTime);
        foreach (var ally in allies.Served(all))
            ally._charaStatus.setReactiveHeal(_attacker, Share(attack, skillparam1), Share(attack, skillparam4), skillflag, (int)skillparam2, cures, resistTime, true);
        SoundOnce(SkillCues.Cure);
    }

    void ExecHealToTarget(List<CharaBehavior> charaList, float healRate, long healFlag, float regTime)
    {
        var remedy = RemedyOf(healRate, healFlag, regTime);
        foreach (var ally in charaList)
            Heal(ally, remedy);
    }

    void Exec_HEAL_common(IEnumerable<CharaBehavior> charaList, eHealMode mode)
    {
        var heals = mode is eHealMode.Life or eHealMode.LifeAndSupport_Attack or eHealMode.LifeAndSupport_Defense or eHealMode.LifeAndSupport_Strength;
        // The resist time sits in a different skillparam by type, because Strengthen reads the
        // others: HEAL_WEAK uses 2 to 4 for its support and so falls to 5. Modes that don't heal
        // skip the calculation and never read the default.
        var remedy = !heals ? default : RemedyOf(skillparam1, skillflag, SkillType switch
        {
            SKILL_TYPE.HEAL_OWN or SKILL_TYPE.HEAL_ALL => skillparam2,
            SKILL_TYPE.HEAL_POWER or SKILL_TYPE.HEAL_DEFENSE => skillparam4,
            _ => skillparam5,
        });
        // The remedy is fixed before the loop, so a bonus given to the user on the way doesn't
        // change what later allies receive.
        foreach (var ally in charaList)
        {
            if (heals)
                Heal(ally, remedy);
            Strengthen(ally, mode);
        }
    }

    void Strengthen(CharaBehavior ally, eHealMode mode)
    {
        // The modes that don't heal multiply attack and guard, or the shield's strength, by this.
        // Those that also heal pass their values as they are.
        var chain = _skillChainRate;
        switch (mode)
        {
            // Plain life gives no bonus except for HEAL_WEAK, and there only if attack or guard is
            // set; otherwise no case matches and nothing is laid on the unit.
            case eHealMode.Life when SkillType == SKILL_TYPE.HEAL_WEAK && (skillparam2 != 0 || skillparam3 != 0):
                Support(ally, time: skillparam4, attack: skillparam2, guard: skillparam3);
                break;
            case eHealMode.Support:
                Support(ally, time: skillparam3, chain * skillparam1, chain * skillparam2, resists: skillflag, move: chain * skillparam6, speed: skillparam4, push: skillparam5);
                break;
            // Differs from Support in what skillflag does: here it is added to the unit's attacks
            // through adds, there it goes to resists.
            case eHealMode.Addition:
                Support(ally, time: skillparam3, chain * skillparam1, chain * skillparam2, adds: skillflag, speed: skillparam4, push: skillparam5);
                break;
            case eHealMode.SupportTarget:
                Support(ally, time: skillparam3, chain * skillparam1, chain * skillparam2, resists: skillflag, speed: skillparam4);
                break;
            case eHealMode.Shield:
                ally._charaStatus.SetShield(chain * skillparam1, skillflag, (int)skillparam2, (int)skillparam5 > 0, (int)skillparam6 > 0, (int)skillparam7);
                break;
            case eHealMode.LifeAndSupport_Attack:
                Support(ally, time: skillparam3, attack: skillparam2);
                break;
            case eHealMode.LifeAndSupport_Defense:
                Support(ally, time: skillparam3, guard: skillparam2);
                break;
            case eHealMode.LifeAndSupport_Strength:
                Support(ally, time: skillparam4, attack: skillparam2, guard: skillparam3);
                // Support has no place for critical damage, so this part goes through PowerUp, for
                // the same skillparam4 seconds.
                PowerUp(ally, new() { _move = skillparam6, _critical = skillparam7, _criticalDmgRate = skillparam8 }, skillparam4);
                break;
            case eHealMode.SupportPlus:
                PowerUp(ally, new() { _attack = skillparam0 * chain, _defense = chain * skillparam1, _move = skillparam2, _atkSpeedUp = skillparam4 }, skillparam3);
                // Bits outside the weapon mask are the price: they are laid on the same ally as a
                // curse. A flag with nothing but weapon bits leaves 0, and no curse follows.
                if ((skillflag & ~Constants.sAttackFlagWeaponMask) is not 0 and var price)
                    exec_curse(ally, price, bDefaultTime: true, 1, forceEffect: true);
                break;
        }
    }

    /// <summary>
    /// The longer resist time wins and the two aren't added: 3 seconds from abilities and 5 from
    /// the row give 5.
    /// </summary>
    Remedy RemedyOf(float rate, long flags, float resistTime)
    {
        var cures = HealSkill_HealFlag(_attacker, flags, out var byAbilities);
        return new(Damage(rate), cures, MathF.Max(byAbilities, resistTime));
    }

    void Heal(CharaBehavior ally, Remedy remedy) => ally.Heal(remedy.Value, remedy.Flags, remedy.ResistTime, isSpecial: true, _attacker, eDamageType.Skill);

    /// <param name="guard">A share of the receiver's attack, which is taken off each hit.</param>
    void Support(CharaBehavior ally, float time, float attack = 0, float guard = 0, long resists = 0, long adds = 0,
        float move = 0, float critical = 0, float speed = 0, float push = 0) =>
        ally._charaStatus.SetSupport(_attacker, attack, guard, resists, adds, move, critical, speed, push, time);

    /// <summary>
    /// Names no ability as the source, only the skill type.
    /// </summary>
    void PowerUp(CharaBehavior unit, TimePowerUpData data, float time, bool multiCheck = true) =>
        unit._charaStatus.setSupport2(_attacker, null, 0, ABILITY_TYPE.NONE, SkillType, data, time, multiCheck);

    void SupportList_Common(List<CharaBehavior> charaList, TimePowerUpData supportData, float time, bool bMultiCheck = true, string effName = "")
    {
        foreach (var unit in charaList)
        {
            PowerUp(unit, supportData, time, bMultiCheck);
            ShowMinor(Effect(effName), unit.Position);
        }
    }
}
