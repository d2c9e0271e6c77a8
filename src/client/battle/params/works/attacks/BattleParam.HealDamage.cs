/*
 * Answers the same set of questions for two works of one class, told apart by their ability kind.
 * Each method finds its work afresh and passes the question on. Targets have to be counted before
 * the interval is set, since CountAttack gives a flat 1 while the work rests. Without a work,
 * rates are 1, flags and push are 0 and names are empty.
 */
namespace Veylorn;

// Heals that strike: one work for normal heals and one for critical ones.
public sealed partial class BattleParam
{
    cAbilityHealDamageWork? _cAbilityHealDamageActive => Works<cAbilityHealDamageWork>().First(ABILITY_TYPE.HealDamage);
    cAbilityHealDamageWork? _cAbilityCriticalHealDamageActive => Works<cAbilityHealDamageWork>().First(ABILITY_TYPE.CriticalHealDamage);

    public bool IsAbilityHealDamage() => _cAbilityHealDamageActive is not null;
    public bool IsIsAbilityHealDamageAttackMotion() => _cAbilityHealDamageActive?.Row.str2 is { Length: > 0 };
    public bool IsHealDamageAttack() => _cAbilityHealDamageActive is { IsReady: true };
    public float GetHealDamageAttack() => _cAbilityHealDamageActive?.Row.param0 ?? 1;
    /// <summary>
    /// Draws at each call, so two calls for one strike may differ.
    /// </summary>
    public long GetHealDamageFlag() => _cAbilityHealDamageActive?.DrawFlag() ?? 0;
    /// <summary>
    /// Not a plain read: each call while the work is ready raises the count for that target. With
    /// param1 at 0.25, the calls give 1.25, 1.5, 1.75 and then 2, the cap.
    /// </summary>
    public float GetHealDamageCountAttack(CharaBehavior target) => _cAbilityHealDamageActive?.CountAttack(target) ?? 1;
    public string GetHealDamageEffect() => _cAbilityHealDamageActive?.Row.str0 ?? "";
    public void SetHealDamageInterval() => _cAbilityHealDamageActive?.Rest();
    /// <summary>
    /// The interval leaves the counts alone, so repeats go on adding up until this is called.
    /// </summary>
    public void ClearHealDamageDic() => _cAbilityHealDamageActive?.ForgetTargets();

    public bool IsAbilityCriticalHealDamage() => _cAbilityCriticalHealDamageActive is not null;
    public bool IsAbilityCriticalHealDamageAttackMotion() => _cAbilityCriticalHealDamageActive?.Row.str2 is { Length: > 0 };
    public bool IsCriticalHealDamageAttack() => _cAbilityCriticalHealDamageActive is { IsReady: true };
    public float GetCriticalHealDamageAttack() => _cAbilityCriticalHealDamageActive?.Row.param0 ?? 1;
    public long GetCriticalHealDamageFlag() => _cAbilityCriticalHealDamageActive?.DrawFlag() ?? 0;
    public float GetCriticalHealDamageCountAttack(CharaBehavior target) => _cAbilityCriticalHealDamageActive?.CountAttack(target) ?? 1;
    public string GetCriticalHealDamageEffect() => _cAbilityCriticalHealDamageActive?.Row.str0 ?? "";
    public float getCriticalHealDamagePushPower() => _cAbilityCriticalHealDamageActive?.Row.param4 ?? 0;
    public void SetCriticalHealDamageInterval() => _cAbilityCriticalHealDamageActive?.Rest();
    public void ClearCriticalHealDamageDic() => _cAbilityCriticalHealDamageActive?.ForgetTargets();
}
