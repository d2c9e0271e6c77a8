/*
 * Offers the calls by which statuses are laid, asked about and cleared, with bodies that keep no
 * state. Setters and clearing calls return at once, and queries answer with a constant, mostly the
 * default of their type: false, 0 or null. No call affects a later one, so their order does not
 * matter here.
 */
using System.Numerics;

namespace Veylorn;

[Unbuilt("what statuses do")]
public sealed partial class CharaStatus
{
    /// <summary>
    /// Neither flag is read, as there is no state that a result or a death could clear.
    /// </summary>
    public void ResetStatus(bool bResult, bool bDead) { }
    public void UpdateInvisible(float delta_time) { }
    /// <summary>
    /// Stays false after SetDown too. The ! only quiets the compiler's null check and does not
    /// change the value.
    /// </summary>
    public bool isDown => default!;
    public bool isPoison => default!;
    public bool isCurse => default!;
    public bool isCrackup => default!;
    public bool isWeakFire => default!;
    public bool isWeakIce => default!;
    public bool isChangedForm => default!;
    public bool isChangedForm2 => default!;
    /// <summary>
    /// 0 means no bit set, which agrees with the false of isBadState and of the single queries.
    /// </summary>
    public long getCharaStatusAttackFlag() => default!;
    /// <summary>
    /// False for each flag word, also for 0.
    /// </summary>
    public bool isBadState(long attackFlag) => default!;
    /// <summary>
    /// False for each tie, so a caller that waits for true to end something goes on waiting.
    /// </summary>
    public bool HasOutlived(long tie) => default!;
    /// <summary>
    /// A time above 0 and a time of 0 come to the same here: nothing starts and nothing ends.
    /// </summary>
    public void SetSlow(CharaBehavior? attacker, float rate, float time, long resistFlag, bool forceEffect) { }
    public void SetDown(CharaBehavior? attacker, float time, long resistFlag, bool forceEffect) { }
    public void SetStop(CharaBehavior? attacker, float time, long resistFlag, bool forceEffect) { }
    public void SetBone(CharaBehavior? attacker, float time, long resistFlag, bool forceEffect) { }
    public void SetBlind(CharaBehavior? attacker, float time, long resistFlag, bool forceEffect) { }
    public void SetSilent(CharaBehavior? attacker, float time, long resistFlag, bool forceEffect) { }
    public void SetDeathCount(CharaBehavior? attacker, float time, long resistFlag, bool forceEffect) { }
    /// <summary>
    /// Neither num nor dmgRate is read, so no damage follows.
    /// </summary>
    public void SetPoison(CharaBehavior? attacker, int num, float dmgRate, float time, long resistFlag, bool forceEffect) { }
    public void SetCrackup(CharaBehavior? attacker, int num, float dmgRate, float time, long resistFlag, bool forceEffect) { }
    public void SetMinimum(CharaBehavior? attacker, float time, long resistFlag) { }
    public void SetMaximum(CharaBehavior? attacker, float time, long resistFlag) { }
    public void SetHealReverse(CharaBehavior? attacker, float time, long resistFlag) { }
    public void SetHealCut(CharaBehavior? attacker, float time, long resistFlag) { }
    /// <summary>
    /// The compiler writes the defaults null and 0 into each call that leaves them out, so callers
    /// must be rebuilt when a default changes.
    /// </summary>
    public void setSupport2(CharaBehavior? supportChara, skillParameter? supportAbility, int abilityID, ABILITY_TYPE abilityType, SKILL_TYPE supportSkill, TimePowerUpData supportData, float supportTime, bool bMultiCheck, SupportAliveFuncter? aliveFunc = null, long supportBadStatus = 0) { }
    /// <summary>
    /// Same parameters, order and defaults as setSupport2, so a call moves between the slots by its
    /// name alone.
    /// </summary>
    public void setSupport3(CharaBehavior? supportChara, skillParameter? supportAbility, int abilityID, ABILITY_TYPE abilityType, SKILL_TYPE supportSkill, TimePowerUpData supportData, float supportTime, bool bMultiCheck, SupportAliveFuncter? aliveFunc = null, long supportBadStatus = 0) { }
    public void setSupport4(CharaBehavior? supportChara, skillParameter? supportAbility, int abilityID, ABILITY_TYPE abilityType, SKILL_TYPE supportSkill, TimePowerUpData supportData, float supportTime, bool bMultiCheck, SupportAliveFuncter? aliveFunc = null, long supportBadStatus = 0) { }
    /// <summary>
    /// Takes no time and no forceEffect, unlike SetPoison and SetCrackup: an end is written with
    /// three zeros after the attacker.
    /// </summary>
    public void SetCurse(CharaBehavior? attacker, int num, float damage, long resistFlag) { }
    public void SetWeakPoint(CharaBehavior? attacker, int abilityId, WEAK_FLAG flag, float time, float rate, long resistFlag, bool bMulti) { }
    public void SetSteelGuard(float time) { }
    public void SetDamageZero(float time) { }
    /// <summary>
    /// Five floats in a row close the list, and the compiler does not notice when two of them are
    /// swapped; named arguments help.
    /// </summary>
    public void SetSupport(CharaBehavior? supportChara, float attackRate, float guardRate, long registFlag, long additionFlag, float moveRate, float criticalUp, float atkSpeedUp, float push_power, float supportTime) { }
    public void SetSupport_noCheckTime(CharaBehavior? supportChara, float attackRate, float guardRate, long registFlag, long additionFlag, float moveRate, float criticalUp, float atkSpeedUp, float push_power, float supportTime) { }
    /// <summary>
    /// The return type allows null and null is what comes back, so callers have to test it before
    /// use.
    /// </summary>
    public TimePowerUpData? GetSupport2(CharaBehavior? supportChara, SKILL_TYPE supportSkill) => default!;
    public void RemoveSupport2ForSkill(CharaBehavior? supportChara, SKILL_TYPE supportSkill) { }
    public bool CheckSame(TimePowerUpData data) => default!;
    public void ClearAllSupport() { }
    public void SetShield(float guardRate, long shieldFlag, int shieldCount, bool isSkillOnly, bool isAttackOnly, int notPushCount) { }
    /// <summary>
    /// The flags are neighbours of the same type, and so are the three effect names; a swapped pair
    /// compiles without a warning.
    /// </summary>
    public void setReflectionGuard(float near_rate, float far_rate, float def, int count, float itime, long flag0, long flag1, float flag1_rate, string refEffect, string refReflectEffect, string refHitEffect, AttackEffectCtrl? atkEff) { }
    public void ClearReflectionRegist() { }
    public void SetEnchantGuts(int healHp, float invincibilityTime, string effectName, float atk_rate, float move_rate, float def_rate, float time) { }
    public void SetEnchantWeapon(float damageRate, float effectiveTime, int usableCount, float addEffectRate, long addEffect1, long addEffect2, string effectName, string effectName2, string effectName3) { }
    public void ClearEnchantWeapon() { }
    public void SetUnionSkill(BattleBossSkill? skillParam, BattleBossPattern skillPattern, float effectiveTime, int usableCount, string effectName, List<EnchantUnionSkill.EnchantSkillVoice> voiceList, CharaBehavior? chara) { }
    public void ClearEnchantUnionSkill() { }
    /// <summary>
    /// False before and after ClearExtraResource.
    /// </summary>
    public bool IsExtraResource() => default!;
    public void ClearExtraResource() { }
    /// <summary>
    /// isChangedForm and isChangedForm2 stay false after this call, so code that waits for the new
    /// form must not rely on it.
    /// </summary>
    public void ChangeForm(float time, string modelName, int addAttackNum, float addAttackRevision, bool useSkillEnd, int wepHideType, string effectName, string bulletEffectName, BULLET_SE_TYPE bulletSeType, SKILL_TYPE skill_type, int mot_id, float body_scale) { }
    public void ClearChangeForm() { }
    public void AddChangeFormTime(float time) { }
    public void ReqClearChangeFormeBySkillEnd() { }
    /// <summary>
    /// Returns a literal because default! would hand null to callers of a type that does not allow
    /// it.
    /// </summary>
    public string GetOverrideBulletName() => "";
    /// <summary>
    /// supportTime follows heal_time and both are floats, so a swap goes unnoticed.
    /// </summary>
    public void setTimeHeal(CharaBehavior? supportChara, skillParameter? supportAbility, int abilityID, ABILITY_TYPE abilityType, SKILL_TYPE supportSkill, int heal_value, float heal_time, float supportTime, bool bMultiCheck, long supportBadStatus = 0) { }
    public void setReactiveHeal(CharaBehavior? supportChara, int heal_value, int heal_value_flag, long attackFlag, int heal_num, long heal_flag, float healRegTime, bool bMultiCheck) { }
    /// <summary>
    /// chara comes last and may be left out, unlike the supporter in setTimeHeal and
    /// setReactiveHeal.
    /// </summary>
    public void SetRegeneration(int num, float time, int val, long flag, float healRegTime, CharaBehavior? chara = null) { }
    /// <summary>
    /// Cures nothing and leaves no resistance, whatever flags and time it is given.
    /// </summary>
    public void CalcHeal(long attackFlag, float regTime) { }
}
