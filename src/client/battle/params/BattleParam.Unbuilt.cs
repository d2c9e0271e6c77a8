/*
 * Answers questions about a battle unit's abilities with fixed, neutral results. Factors come back
 * as 1, added amounts and flag words as 0, texts as empty, lookups as null and yes-or-no questions
 * mostly as false, while the void methods have empty bodies. Two methods look at an argument:
 * IsEnableAbility tests its row for null, and ExecReflectionDamage hands its damage back. No
 * method or property here reads or writes the fields, so the calls need no order among themselves,
 * and a field keeps its initial value until other code sets it.
 */
using System.Numerics;

namespace Veylorn;

[Unbuilt("the work of the abilities")]
public sealed partial class BattleParam
{
    /// <summary>
    /// Returns false whatever the id, as the other Create methods with a bool result do, and leaves
    /// the instance as it was.
    /// </summary>
    public bool CreateByID(int chara_id, bool bInitSkill, eCharaType chara_type) => false;
    /// <summary>
    /// The long run of optional bools is easy to shift by one without a compile error, so pass them
    /// by name.
    /// </summary>
    public bool CreatePlayer(CardInfo? info, bool bHelper = false, bool bFriend = false, bool bMaster = false, bool bDisciple = false, bool bNPC = false, bool bHero = false, bool bSpParty = false, bool bOwnHelper = false, FriendInfo? friend_info = null, int belovedLv = 0, int partyOrder = -1, IReadOnlyList<skillParameter>? heroSkillParam = null, CardInfo? supinfo = null) => false;
    public bool CreateEnemy(EnemyInfo? info, int enesetWaveIndex) => false;
    public bool CreateBuddy(CardInfo? card, int charaid, bool bHelper, bool bFriend, bool bMaster, bool bDisciple, bool bNPC) => false;
    public bool CreateHero(CardInfo? card, int charaid, bool bHelper, bool bFriend, bool bMaster, bool bDisciple, bool bNPC) => false;
    public void CreateCharaParamInitialize() { }
    public void setupAbility() { }
    public void initHealerParam() { }
    public void UpdateParam() { }
    public void UpdateParamSub() { }
    public void ClearSkillChain() { }
    public void PostCharaCreate() { }
    public void ability_upskilling(int defAttack) { }
    public void IndexFolds() { }
    /// <summary>
    /// A null row is not enabled and any other row is, whoever the target; nothing inside the row
    /// is looked at.
    /// </summary>
    public bool IsEnableAbility(skillParameter? row, CharaBehavior? target = null) => row is not null;
    /// <summary>
    /// The target tests answer true for any code, 0 included, so a condition built on them alone
    /// holds nobody back.
    /// </summary>
    public static bool IsTargetStage(int code) => true;
    /// <summary>
    /// The three overloads differ only in their second argument. A bare null literal fits both the
    /// unit and the parameter one, and does not compile without a cast.
    /// </summary>
    public static bool IsTargetHome(int code, CharaBehavior? unit) => true;
    public static bool IsTargetHome(int code, BattleParam? param) => true;
    public static bool IsTargetHome(int code, int home) => true;
    public static bool IsTargetType(int type, CharaBehavior? chara0, CharaBehavior? chara1) => true;
    public static bool IsInPositionAbility(bool fromRight, float length, Vector3 position) => false;
    /// <summary>
    /// Gives 0 even when units has entries, so a caller that divides by the count must handle 0
    /// first.
    /// </summary>
    public static int CalcCharaNum(eCharaType side, int jobs, long weapons, int home, IReadOnlyList<CharaBehavior> units) => 0;
    public static int GetAbilityTargetNum_CountUpAll(skillParameter row, IReadOnlyList<CharaBehavior> units) => 0;
    /// <summary>
    /// The flag is a bit number and not a mask: SYMPATHY_FLAG is 13, whose mask would be 1 &lt;&lt;
    /// 13 = 8192. The answer is false for any of them.
    /// </summary>
    public static bool IsCharaSympathySkill(charaParameter? chara, BOSS_PATTERN_FLAG flag = BOSS_PATTERN_FLAG.SYMPATHY_FLAG) => false;
    /// <summary>
    /// Makes a new one on each call, so a change to one result does not show in the next.
    /// </summary>
    public sHealerParam getHealerParam() => new();
    public sHealerParam getHealerParamAdd() => new();
    /// <summary>
    /// Drops its argument; getHealerParam still returns a newly made one afterwards.
    /// </summary>
    public void setHealerParam(sHealerParam param) { }
    /// <summary>
    /// Each instance gets its own empty list, so it can be looped over without a null check.
    /// </summary>
    public List<cHealerBuffParam> _healerBuffParamList = [];
    public List<cHealerSupportParam> _healerSupportParamList = [];
    /// <summary>
    /// As a factor, 1 leaves 250 at 250. Side, target, mark and damage type do not alter it, and
    /// the target may be null.
    /// </summary>
    public float GetAbilityAttack(eCharaType side, CharaBehavior? target, bool noMark, eDamageType damageType) => 1;
    public float GetAbilityDefence(eCharaType side, CharaBehavior? target, bool noMark, eDamageType damageType) => 1;
    public float GetAbilityCritical(eCharaType side, CharaBehavior? target, bool noMark, eDamageType damageType) => 0;
    public float GetAbilityCriticalDmgRate(eCharaType side, CharaBehavior? target, bool noMark, eDamageType damageType) => 0;
    public float GetAbilityWalkSpeed(eCharaType side) => 1;
    public float GetAbilityAtkSpeedRate() => 1;
    public float GetAbilityNormalHealRate() => 1;
    public float GetAbilityNormalHealRange() => 1;
    public float GetAbilityNearAtkRangeRate() => 1;
    public float getAbilityMoveRate() => 1;
    public float getAbilitySkillAttackRate() => 1;
    public float getAbilityNormalAttackRate() => 1;
    public float GetManaCycleAtk() => 1;
    public float GetManaCycleDef() => 1;
    public float GetManaCycleMove() => 1;
    public float GetHealDamageAttack() => 1;
    public float GetCriticalHealDamageAttack() => 1;
    public float GetInvisible2Buf_attack() => 1;
    public float GetInvisible2Buf_move() => 1;
    public float GetInvisible2Buf_defense() => 1;
    /// <summary>
    /// The neutral number turns from 1 to 0 here: 0 leaves a sum as it is, but would wipe out a
    /// product. Keep the two groups apart when adding a member.
    /// </summary>
    public float getAbilityPushPower() => 0;
    public float getAbilityBulletPushPower() => 0;
    public float GetSuperCriticalRate() => 0;
    public float getHitNormalLongestTime() => 0;
    public float GetManaCycleCriticalRate() => 0;
    public float GetManaCycleCriticalDamage() => 0;
    public float GetManaCycleAtkSpeed() => 0;
    public float getCriticalHealDamagePushPower() => 0;
    public float GetInvisible2Buf_critical() => 0;
    public float GetInvisible2Buf_criticalDmgRate() => 0;
    /// <summary>
    /// A word with no bit set: joining it to other flags with | changes nothing, and testing it for
    /// any bit gives 0.
    /// </summary>
    public long GetAbilityNormalHealFlag() => 0;
    public long GetAbilityPowupFlag() => 0;
    public long getAbilityAttackFlag() => 0;
    public long getAbilityBulletAttackFlag() => 0;
    public long getAbilityAttackFlagNormal() => 0;
    public long getAbilityAttackRandomFlagNormal() => 0;
    public long getAbilityAttackFlagSkill() => 0;
    public long getAbilityAttackFlagSkill_OW() => 0;
    public long GetResistFlagAbilityFlagAbsorb() => 0;
    public long GetHealDamageFlag() => 0;
    public long GetCriticalHealDamageFlag() => 0;
    public int GetAbilityNearAtkScopeXXYY() => 0;
    public int getAbilityNormalAddAttackNumber() => 0;
    public int getAbilityNormalAddAttackNumber_line() => 0;
    /// <summary>
    /// Empty and not null, so a caller has to test for a missing name by its length.
    /// </summary>
    public string GetAbilityHitEffect() => "";
    public string GetAbilityBulletName() => "";
    public string GetAbilityBulletEffectName() => "";
    public string GetHealDamageEffect() => "";
    public string GetCriticalHealDamageEffect() => "";
    public bool isHealerParamAdd() => false;
    public bool isAbilityAttackPowerUp() => false;
    public bool isAbilityDefencePowerUp() => false;
    public bool isAbilityAttackPowerUp_First() => false;
    public bool isAbilityDefencePowerUp_First() => false;
    public bool IsEffectiveChargeAttack2() => false;
    public bool haveChargeAttack2Motion() => false;
    public bool isHitNormalPowerup() => false;
    /// <summary>
    /// Agrees with getAbilityAttackFlagSkill_OW, which returns 0; change the two together.
    /// </summary>
    public bool isAbilityAttackFlagSkill_OW() => false;
    public bool IsEffectiveSuperCritical() => false;
    public bool IsEffectiveSuperCriticalBullet() => false;
    public bool HasSuperCriticalBulletMotion() => false;
    public bool HasSuperSkillAbility() => false;
    public bool HasOverSuperSkillAbility() => false;
    public bool HasAwakeningAbility() => false;
    public bool HasHyperModeAbility() => false;
    public bool CanKSympathy() => false;
    public bool CanSSympathy() => false;
    public bool IsExecKSympathy() => false;
    public bool IsExecSSympathy() => false;
    public bool IsOnlyChangeFormSkill() => false;
    public bool IsAbilityHealDamage() => false;
    public bool IsAbilityCriticalHealDamage() => false;
    public bool IsIsAbilityHealDamageAttackMotion() => false;
    public bool IsAbilityCriticalHealDamageAttackMotion() => false;
    public bool IsHealDamageAttack() => false;
    public bool IsCriticalHealDamageAttack() => false;
    public bool HaveInvisible() => false;
    public bool IsInvisible2Buf() => false;
    /// <summary>
    /// These row getters return null in step with the tests that return false, such as
    /// IsEffectiveChargeAttack2, so check for null before reading a row.
    /// </summary>
    public skillParameter? getChargeAttack2Param() => null;
    public skillParameter? getSuperCriticalParam() => null;
    public skillParameter? getSuperCriticalBulletParam() => null;
    public skillParameter? getHealDamageParam() => null;
    public skillParameter? getCriticalHealDamageParam() => null;
    /// <summary>
    /// Keeps none of the five bonuses, so GetAbilityAttack still gives 1 after it.
    /// </summary>
    public void AddSkillBonus(float atk, float mov, float def, float criticalRate, float criticalDamage) { }
    public void calcAbilityChargeAttack() { }
    public void resetAbilityChargeAttack() { }
    public void calcAbilityChargeAttack2() { }
    public void resetAbilityChargeAttack2() { }
    public void resetSuperCritical() { }
    public void resetSuperCriticalBullet() { }
    public void updateAbilityCharaCount() { }
    public void updateAbilityPosition() { }
    public void DeleteReqAbilityChainCostCut() { }
    public void ResetAbilityKillCostCut() { }
    public void SetKSympathy() { }
    public void SetSSympathy() { }
    public void ExecKSympathy() { }
    public void ExecSSympathy() { }
    public void FinishKSympathy() { }
    public void FinishSSympathy() { }
    public void SetHealDamageInterval() { }
    public void SetCriticalHealDamageInterval() { }
    public void ClearHealDamageDic() { }
    public void ClearCriticalHealDamageDic() { }
    public void calcSuperCritical(float criticalRate, int attackType) { }
    /// <summary>
    /// Reports its outcome, unlike calcSuperCritical: false for any rate, to which the None of
    /// GetSuperCriticalBulletData corresponds.
    /// </summary>
    public bool calcSuperCriticalBullet(float criticalRate) => false;
    public bool HasSuperCriticalMotion(int attackType) => false;
    public cAbilitySuperCriticalBulletData GetSuperCriticalBulletData() => cAbilitySuperCriticalBulletData.None;
    /// <summary>
    /// The hooks from here on have empty bodies, so calling one twice, or with a null attacker
    /// where that is allowed, changes nothing.
    /// </summary>
    public void OnDeadAbilityCommon(CharaBehavior? attacker, eDamageType damageType) { }
    public void OnAttackAbilityCommon(CharaBehavior? attacker, eDamageType damageType) { }
    public void OnAttackAbilityPowerDrain(CharaBehavior target, eDamageType damageType) { }
    public void OnAttackAbilityDamageStatus(CharaBehavior target, eDamageType damageType) { }
    public void OnAttackAbilityPowerDown(CharaBehavior target, eDamageType damageType) { }
    public void deathEnemy(CharaBehavior target, eDamageType damageType) { }
    public void OnAttackAbilityWeakPoint(CharaBehavior target, eDamageType damageType, long registFlag) { }
    public void incAttackNum(eDamageType damageType) { }
    public void manaCycleAttackCount(eDamageType damageType) { }
    public void countAttack_CountManaGet(eDamageType damageType) { }
    public void incGuardNum(CharaBehavior? attacker, eGuardType type) { }
    public void incDamagedNum(int damage) { }
    public void OnAttackedAbilitySuperSkill(int damage) { }
    public void OnAttackedAbilityAwakening(int damage) { }
    public void OnAttackedAbilityHyperMode(int damage) { }
    /// <summary>
    /// Leaves sskillGauge alone: adding 300 to a gauge of 0 still leaves 0.
    /// </summary>
    public void AddSuperSkill(int addValue, bool bResetWaitTime) { }
    public void AddAwakening(int addValue, bool bResetWaitTime) { }
    public void AddHyperMode(int addValue, bool bResetWaitTime) { }
    public void OnAttackAbilitySuperSkill(CharaBehavior? target, int damage, eDamageType damageType) { }
    public void OnAttackAbilityAwakening(CharaBehavior? target, int damage, eDamageType damageType) { }
    public void OnAttackAbilityHyperMode(CharaBehavior? target, int damage, eDamageType damageType) { }
    public void OnHealActionAbilitySuperSkill() { }
    public void OnHealActionAbilityAwakening() { }
    public void OnHealActionAbilityHyperMode() { }
    public void OnDeadMyPartyAbilitySuperSkill() { }
    public void OnDeadMyPartyAbilityAwakening() { }
    public void OnDeadMyPartyAbilityHyperMode() { }
    public void OnDeadAbilitySuperSkill(CharaBehavior unit) { }
    public void OnUseSkillAbilityManaSpend(CharaBehavior unit) { }
    /// <summary>
    /// The initializer belongs to the last name only; the three gauges start at 0.
    /// </summary>
    public int sskillGauge, awakenGauge, hyperGauge, _overSSkillGageMax = 1000;
    /// <summary>
    /// isHyperGaugeFull is a plain field that other code may set, while the full tests of the other
    /// gauges are properties fixed at false.
    /// </summary>
    public bool isHyperGaugeFull, IsUsedNatureMana, isSelectDenjuSkill, isSelectUnionSkill, isUsedUnionSkill;
    /// <summary>
    /// Not worked out from sskillGauge, so it stays false however high that field is set.
    /// </summary>
    public bool isSSkillGaugeFull => false;
    public bool isOverSSkillGaugeFull => false;
    public bool isAwakenGaugeFull => false;
    /// <summary>
    /// ClipBinder.Character asks this before it binds the teacher's clips; on false it skips them
    /// and does not read denjuListPattern.
    /// </summary>
    public bool hasDenjuSkill => false;
    public bool hasUnionSkill => false;
    public bool hasSupperSkill => false;
    public bool hasdenjuListPattern => false;
    public bool hasHeroicSkill => false;
    public bool hasSympathySkill => false;
    public bool hasKSympathySkill => false;
    public bool hasSSympathySkill => false;
    public int SkillUsedMana, PtSkillUsedMana, LastSkillUsedMana, ExecExtraResourse, denjuWeponId1, denjuWeponId2;
    public BattleDenju? denju;
    public BattleBossSkill? denjuSkill, heroicSkill;
    /// <summary>
    /// An entry in denjuListPattern needs its _pattern set, because ClipBinder.Character reads the
    /// patternid from it once hasDenjuSkill holds.
    /// </summary>
    public List<BossPatternCtrl> denjuListPattern = [], heroicListPattern = [];
    public List<skillParameter> unionSkillList = [];
    /// <summary>
    /// An amount and not a factor: taking 0 from a cost of 120 leaves 120.
    /// </summary>
    public int GetAbilityManaCostCut(bool isDenju) => 0;
    public void ProduceManaFromField(int jobFlag, int manaNum) { }
    public void OnExecWaveBonusAbilityWaveManaGet(int waveNum) { }
    public void startManaCycle(bhSkillUtil? skill) { }
    public void ExecAutoSkill(AutoSkillFlag flag, bool flagCount = true) { }
    public bool IsEnableAutoSkill(AutoSkillFlag flag) => false;
    /// <summary>
    /// Null means no patterns. ClipBinder.Character replaces it with an empty list before spreading
    /// it, since spreading null would throw.
    /// </summary>
    public int[]? GetSAutoMotionSkillBossPatternList() => null;
    public bool IsReflectionDamage(int damage, CharaBehavior? attacker, long attackFlag, eDamageType dtype) => false;
    /// <summary>
    /// Hands the damage back unchanged, 80 in and 80 out, which fits the false of
    /// IsReflectionDamage. A 0 here would mean no damage at all.
    /// </summary>
    public int ExecReflectionDamage(int damage, CharaBehavior? attacker, long attackFlag, eDamageType dtype) => damage;
    public bool OnDamageAbilityFlagAbsorb(CharaBehavior? attacker, int damage, long flag, eDamageType damageType) => false;
    public bool IsResistFlagDamageHeal(long attack_flag, eDamageType damageType, bool isGuard) => false;
    /// <summary>
    /// The empty flag word goes with the false of IsResistFlagDamageHeal; the two must keep
    /// agreeing.
    /// </summary>
    public long GetResistFlagAbilityDamageHeal(long attack_flag, eDamageType damageType, bool isGuard) => 0;
    public void OnDamageAbilityDamageHeal(eDamageType damageType, bool isGuard, long attack_flag) { }
    /// <summary>
    /// Despite the word count in its name this is a float of 1, neutral when multiplied and not
    /// when added.
    /// </summary>
    public float GetHealDamageCountAttack(CharaBehavior target) => 1;
    public float GetCriticalHealDamageCountAttack(CharaBehavior target) => 1;
}
