/*
 * Holds party-ability members of PlayerManager that carry no logic: the void methods have empty
 * bodies, and the queries return a constant that does not depend on their arguments. Calling them
 * changes no state, so neither the order nor the number of calls matters, and null attackers or
 * gauges are accepted. The only thing that can change here is the set of flags at the top, which
 * the two properties pass on.
 */
using System.Numerics;

namespace Veylorn;

[Unbuilt("the work of the abilities")]
public sealed partial class PlayerManager
{
    /// <summary>
    /// Plain fields, false until something sets them. IsAnswered reads _bHaveSkillPartyAbility:
    /// while it is false, kills and skills of the party's units get no answer, but those of enemies
    /// still do.
    /// </summary>
    public bool _bHaveParamUpAbility, _bhaveWaveBonusAbility, _bHaveSkillPartyAbility, _bHaveSympathySkillAbility, _bHaveKSympathy;
    /// <summary>
    /// Read from the field on each call, so it follows a later change of the flag at once.
    /// </summary>
    public bool IsSympathyAbilityParty => _bHaveSympathySkillAbility;
    public bool HaveKSympathy => _bHaveKSympathy;
    public const float NatureManaRate = 0.1f;
    public const string _antiChainRateUpEffectName = "BE_AntiChainRateUp_a";
    public void PartyAbilityInit(IReadOnlyList<CharaBehavior> chara_list, bool isContinue, PanelManaGage gauge, bool bConquest_mana, int job_flag) { }
    public void PartyAbilityHPCheck() { }
    public void PartyAbilityOverHeal() { }
    public void PartyAbilityCheck() { }
    public void GenerateManaBonus(Vector3 pos, int manaNum) { }
    public void GenerateMultiManaBonus(Vector3 pos, IReadOnlyList<int> jobTypeFlagList, bool isBoost) { }
    public void GenerateJobManaBonus(Vector3 pos, IReadOnlyList<int> jobTypeFlagList, bool isBoost) { }
    public void GenerateMultiManaBonus(Vector3 pos, int jobTypeFlag, bool isBoost) { }
    public void GenerateJobManaBonus(Vector3 pos, int jobTypeFlag, bool isBoost) { }
    public static void GenerateMultiManasBonus(PanelManaGage? gauge, int num, Vector3 pos, int jobTypeFlag, bool isBoost) { }
    public static void GenerateJobManasBonus(PanelManaGage? gauge, int num, Vector3 pos, int jobTypeFlag, bool isBoost) { }
    public static void GenerateJobManasBonusCheckPlayer(PanelManaGage? gauge, int num, Vector3 pos, int jobTypeFlag, bool isBoost) { }
    public void GenerateManaTypeUtil(Vector3 manaPos, int jobTypeFlag, int manaType, int manaNum) { }
    /// <summary>
    /// As a factor, 1 leaves the speed as it is.
    /// </summary>
    public float getManaSlotSpeedRate() => 1;
    /// <summary>
    /// The list comes back just as the caller filled it.
    /// </summary>
    public void getMultiMana(List<SlotDrumItem.DrumElement> flagList, IReadOnlyList<ELEMENT_TYPE> activeFlagList) { }
    public void getMajinManaSlot(List<SlotDrumItem.DrumElement> flagList) { }
    public void checkAbilityManaPower(ELEMENT_TYPE_FLAG icon_type) { }
    public void checkKillPartyAbility(CharaBehavior? attacker, CharaBehavior target) { }
    public void checkExecSkillPartyAbility(CharaBehavior? attacker, int chainNum) { }
    public void checkExecSkillManaGet(CharaBehavior? attacker, int chainNum) { }
    public void checkExecSkillChainAbility(CharaBehavior? attacker) { }
    public void preUpdateSympathyyAbility(CharaBehavior? attacker) { }
    public void checkSkillPartyAbility(CharaBehavior? attacker, int useMana) { }
    public void checkSympathyySkillAbility(CharaBehavior? attacker, int useMana) { }
    /// <summary>
    /// Zero takes nothing off a chain bonus.
    /// </summary>
    public float EnemyGetAntiChainRateUp(int chainNum) => 0;
    /// <summary>
    /// False for every pair, including a null attacker or target.
    /// </summary>
    public bool checkHaveSympathyyAbility(CharaBehavior? attacker, CharaBehavior? target, int useMana) => false;
    /// <summary>
    /// This and the two below are neutral as factors; as an addend, 1 would not be.
    /// </summary>
    public float GetAbilityEnemyCount_attack(CharaBehavior? attacker) => 1;
    public float GetAbilityEnemyCount_move(CharaBehavior? attacker) => 1;
    public float GetAbilityEnemyCount_def(CharaBehavior? attacker) => 1;
    /// <summary>
    /// No bit is set, so joining this to other flags with OR changes nothing.
    /// </summary>
    public long GetAbilityAttackFlag(BattleParam param, CharaBehavior? target, eDamageType damageType) => 0;
    /// <summary>
    /// The three rates keep the values that the caller passed in.
    /// </summary>
    public void GetAbilityManaLotRate(ref float prize1, ref float prize2, ref float prize3) { }
    /// <summary>
    /// Each call makes a new empty list, so a caller may add to it without touching anyone else's.
    /// </summary>
    public static List<skillParameter> GetOtherAbilityList(IEnumerable<int> cidList) => [];
}
