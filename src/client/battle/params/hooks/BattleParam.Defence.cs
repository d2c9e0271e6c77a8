/*
 * Answers what happens when a hit lands on this unit: it keeps the guard and damage counts, and
 * reflects, absorbs or turns damage into healing through the works that are present. Each of these
 * effects has a query without side effects here and a method that carries it out. Absorbing and
 * damage healing choose their works by attack flags, reflection uses the first work only.
 */
namespace Veylorn;

// What a hit asks of the unit that it strikes.
public sealed partial class BattleParam
{
    public int _nGuardNum, _nDamagedNum, _nTotalDamaged;

    cAbilityReflectionDamageWork? _abilityReflectionDamageWork => Works<cAbilityReflectionDamageWork>().First();

    public bool HaveInvisible() => haveAbility(ABILITY_TYPE.Invisible) || haveAbility(ABILITY_TYPE.Invisible2);

    public void incGuardNum(CharaBehavior? attacker, eGuardType type)
    {
        _nGuardNum++;
        foreach (var work in Works<cAbilityGuardUpWork>())
            work.Count(attacker, type);
    }

    public void incDamagedNum(int damage)
    {
        // A hit for 0 or less changes neither the count nor the total.
        if (damage >= 1)
            (_nDamagedNum, _nTotalDamaged) = (_nDamagedNum + 1, SaturationUtils.Add(_nTotalDamaged, damage));
    }

    /// <summary>
    /// ExecReflectionDamage does not call Reflects itself, so this check has to come first when
    /// flags and damage type matter.
    /// </summary>
    public bool IsReflectionDamage(int damage, CharaBehavior? attacker, long attackFlag, eDamageType dtype) =>
        damage >= 1 && attacker != null && _abilityReflectionDamageWork?.Reflects(attacker, attackFlag, dtype) == true;

    /// <returns>The damage that the unit still takes.</returns>
    public int ExecReflectionDamage(int damage, CharaBehavior? attacker, long attackFlag, eDamageType dtype) =>
        damage >= 1 && attacker != null && _abilityReflectionDamageWork is { } work ? work.Reflect(damage, attacker) : damage;

    public long GetResistFlagAbilityFlagAbsorb()
    {
        var flags = 0L;
        foreach (var work in Works<cAbilityFlagAbsorbWork>())
            flags |= work.Flag;
        return flags;
    }

    /// <returns>True when the hit has become a heal.</returns>
    public bool OnDamageAbilityFlagAbsorb(CharaBehavior? attacker, int damage, long flag, eDamageType damageType)
    {
        // One shared bit is enough to absorb the whole hit.
        if ((GetResistFlagAbilityFlagAbsorb() & flag) == 0)
            return false;
        // Each work that shares a bit heals separately: param1 values of 0.5 and 1 on 100 damage
        // heal 50 and then 100.
        foreach (var work in Works<cAbilityFlagAbsorbWork>())
            if ((work.Flag & flag) != 0)
                myCharaBehavior.Heal(SaturationUtils.CastToInt(work.Row.param1 * damage));
        // The flag is true when the attacker stands to the right, and also when there is none.
        BtlEffectUtil.SetEffect_Absorb(myCharaBehavior, attacker == null || attacker.Position.X > myCharaBehavior.Position.X);
        return true;
    }

    /// <summary>
    /// Joins the flags of matching works only, so the result holds for this one combination of
    /// flags, damage type and guard.
    /// </summary>
    public long GetResistFlagAbilityDamageHeal(long attack_flag, eDamageType damageType, bool isGuard)
    {
        var flags = 0L;
        foreach (var work in Works<cAbilityDamageHealWork>())
            flags |= work.Matches(attack_flag, damageType, isGuard) ? work.Row.flag : 0;
        return flags;
    }

    /// <summary>
    /// Force damage is shut out here and in OnDamageAbilityDamageHeal; the two must agree, or a hit
    /// could be resisted without its heal.
    /// </summary>
    public bool IsResistFlagDamageHeal(long attack_flag, eDamageType damageType, bool isGuard) =>
        damageType != eDamageType.Force && (GetResistFlagAbilityDamageHeal(attack_flag, damageType, isGuard) & attack_flag) != 0;

    public void OnDamageAbilityDamageHeal(eDamageType damageType, bool isGuard, long attack_flag)
    {
        if (damageType == eDamageType.Force)
            return;
        foreach (var work in Works<cAbilityDamageHealWork>())
            if (work.Matches(attack_flag, damageType, isGuard))
                work.Heal(attack_flag);
    }
}
