namespace Veylorn;

// Heals that strike: one work for normal heals and one for critical ones.
public sealed partial class BattleParam
{
    cAbilityHealDamageWork? HealStrike => Works<cAbilityHealDamageWork>().First(ABILITY_TYPE.HealDamage);
    cAbilityHealDamageWork? CriticalHealStrike => Works<cAbilityHealDamageWork>().First(ABILITY_TYPE.CriticalHealDamage);

    public bool IsAbilityHealDamage() => HealStrike is not null;
    public bool IsIsAbilityHealDamageAttackMotion() => HealStrike?.Row.str2 is { Length: > 0 };
    public bool IsHealDamageAttack() => HealStrike is { IsReady: true };
    public float GetHealDamageAttack() => HealStrike?.Row.param0 ?? 1;
    public long GetHealDamageFlag() => HealStrike?.DrawFlag() ?? 0;
    public float GetHealDamageCountAttack(CharaBehavior target) => HealStrike?.CountAttack(target) ?? 1;
    public string GetHealDamageEffect() => HealStrike?.Row.str0 ?? "";
    public void SetHealDamageInterval() => HealStrike?.Rest();
    public void ClearHealDamageDic() => HealStrike?.ForgetTargets();

    public bool IsAbilityCriticalHealDamage() => CriticalHealStrike is not null;
    public bool IsAbilityCriticalHealDamageAttackMotion() => CriticalHealStrike?.Row.str2 is { Length: > 0 };
    public bool IsCriticalHealDamageAttack() => CriticalHealStrike is { IsReady: true };
    public float GetCriticalHealDamageAttack() => CriticalHealStrike?.Row.param0 ?? 1;
    public long GetCriticalHealDamageFlag() => CriticalHealStrike?.DrawFlag() ?? 0;
    public float GetCriticalHealDamageCountAttack(CharaBehavior target) => CriticalHealStrike?.CountAttack(target) ?? 1;
    public string GetCriticalHealDamageEffect() => CriticalHealStrike?.Row.str0 ?? "";
    public float getCriticalHealDamagePushPower() => CriticalHealStrike?.Row.param4 ?? 0;
    public void SetCriticalHealDamageInterval() => CriticalHealStrike?.Rest();
    public void ClearCriticalHealDamageDic() => CriticalHealStrike?.ForgetTargets();
}
