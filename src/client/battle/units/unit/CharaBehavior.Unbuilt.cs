/*
 * Answers the calls of a unit's public surface with fixed results and, with few exceptions,
 * changes nothing. The void methods have empty bodies, and most queries return the default of
 * their type: false, 0, null or a zero vector. The exceptions are the two weapon models and the
 * effect control, which are real objects, the scene object handed out by getGameObject and
 * getTransform, a few composed names, and one property that stores what it is given. As the
 * methods share no state, they need no order of calls, and arguments mostly have no effect on the
 * answer.
 */
using System.Numerics;

namespace Veylorn;

public sealed partial class CharaBehavior : Component, ICharaMotionEvent
{
    /// <summary>
    /// The body is empty, so a call sets no field and prepares nothing for the methods below.
    /// </summary>
    [Unbuilt("all that a unit does")]
    public void Initialize() { }
    public void UpdateSub() { }
    public void OnAdd() { }
    public void OnDelete() { }
    public void setCharaMotionEvent(Component motionEvent) { }
    /// <summary>
    /// Created once with the unit and without a setter, so callers can use it without a null test;
    /// the two weapon models are separate objects.
    /// </summary>
    public CharaWeaponModel WeaponModelCtrl1 { get; } = new();
    public CharaWeaponModel WeaponModelCtrl2 { get; } = new();
    public CharaModelEffectCtrl ModelEffectCtrl { get; } = new();
    public int getSkillType() => default!;
    /// <summary>
    /// Returns the same object as getTransform, so a change made through one is seen through the
    /// other.
    /// </summary>
    public SceneObject getGameObject() => Object;
    public SceneObject getTransform() => Object;
    public void ExecActionEvent() { }
    /// <summary>
    /// Null for a reference type; the exclamation mark only quiets the compiler and gives no value.
    /// A caller has to test the result.
    /// </summary>
    public SceneObject? getBodyTransform() => default!;
    public CharaMaterial? getCharaMaterial() => default!;
    /// <summary>
    /// Reads as 0, so a float division by it gives infinity, or NaN for 0 / 0, and no exception.
    /// </summary>
    public float DeadEffectSpeed => default!;
    public void startFallback(float time, int type) { }
    public void startFaceFront(float time) { }
    public SceneObject? getRendererObj() => default!;
    /// <summary>
    /// Returns false and leaves the clip's time alone, in line with isMotionGoTime, which is false
    /// for every name.
    /// </summary>
    public bool setMotionGoTime(string name, float time) => default!;
    public bool isMotionGoTime(string name) => default!;
    /// <summary>
    /// Null here, which is why code that needs a place falls back on the unit's own object, as
    /// OnDelete does with BodyTransform ?? Object.
    /// </summary>
    public SceneObject? BodyTransform => default!;
    public CharaMaterial? charaMat => default!;
    public ClipPlayer? charaAnim => default!;
    public SphereCollider? sphereCollider => default!;
    /// <summary>
    /// An automatic property: it starts as false and remembers what was set, but setting it pauses
    /// or resumes nothing.
    /// </summary>
    public bool charaAnimationEnable { get; set; }
    /// <summary>
    /// Being false, it leaves the flashing in UpdateFlashing to isReqFlashing alone.
    /// </summary>
    public bool isGutsInvincibility => default!;
    public bool isSelectableChara => default!;
    public bool isMajin => default!;
    public bool IsAvailableCopy => default!;
    public bool isWarnLife => default!;
    /// <summary>
    /// With this and isResurrecting both false, IsHeld depends only on isStop and isSteelGuard.
    /// </summary>
    public bool isMutating => default!;
    public bool isMutated => default!;
    public bool isResurrecting => default!;
    public bool isHeroic => default!;
    public bool isShadowImage => default!;
    public bool IsEnableInvisibleTime => default!;
    public bool IsInvisibleTime => default!;
    /// <summary>
    /// Both ground numbers are 0 wherever the unit stands, so they do not tell two units apart.
    /// </summary>
    public int GroundX => default!;
    public int GroundZ => default!;
    public CharaBehavior? buddyChara => default!;
    public bool isManaDropOnDead => default!;
    public bool isAppearSubOnDead => default!;
    /// <summary>
    /// The count is 0 for each job_flag.
    /// </summary>
    public int countHuntAttacked(int job_flag) => default!;
    public void checkHaveSympathyAbility() { }
    /// <summary>
    /// An empty string and not null, so the result can be joined or measured without a test.
    /// </summary>
    public static string GetSkillVoiceName(charaParameter chara, BattleBossPattern? owBossPattern) => "";
    /// <summary>
    /// Formatting an enum gives its member's name, so MotionAttack becomes "MotionAttack"; a number
    /// with no member comes out as digits. The Ex variant below gives the same text, without a
    /// suffix.
    /// </summary>
    public static string getCharaMotionStateName(eCharaMotionState motion) => $"{motion}";
    public static string getCharaMotionStateNameEx(eCharaMotionState motion) => $"{motion}";
    /// <summary>
    /// Gives the motion whose number is 0 for each state, not a value chosen by the state.
    /// </summary>
    public static eCharaMotionState getFirstMotionState(eCharaState state) => default!;
    /// <summary>
    /// Prefixes the name, so "run" gives "OW_run"; null is joined as an empty string and gives
    /// "OW_".
    /// </summary>
    public static string GetOverWriteNomalMotionName(string motName) => "OW_" + motName;
    public string GetCharaMotionStateName(eCharaMotionState motion) => "";
    public void reqState(eCharaState state) { }
    public void SetState(eCharaState next_state, int layer = 0, float weight = 1) { }
    /// <summary>
    /// Chosen once a fourth argument is given; up to three arguments go to the overload above. The
    /// nullable speed lets a caller tell "no speed given" from a speed of 0.
    /// </summary>
    public void SetState(eCharaState next_state, int layer, float weight, float time_rate, float? speed_rate = null) { }
    public void SetStateSpeed(eCharaState next_state, float speed_rate) { }
    public void RestartState() { }
    public void replayState() { }
    public void nowStateSetTime(float time) { }
    /// <summary>
    /// False whatever the state, so a caller that waits for a state's clip to end goes on at once.
    /// </summary>
    public bool isStatePlaying(eCharaState state) => default!;
    public void SetNormalMotionOverWrite(eCharaMotionState state, string motionName) { }
    public void ClearNormalMotionOverWrite() { }
    public void SetMotion(string motionName, int layer, float weight, float time_rate, float speed_rate, bool bCross) { }
    public void SetMotionState(eCharaMotionState next_motion, int layer, float weight, float time_rate, float speed_rate, bool bCross) { }
    public void SetMotionStateSpeed(eCharaMotionState next_motion, float speed_rate, bool bCross) { }
    public bool isMotionPlaying(string name) => default!;
    public void stopMotion(string name) { }
    public void SetExtraState(string animName, float fadeTime) { }
    public void StartSkillFinishMotion() { }
    public bool IsPlaySkillFinishMotion() => default!;
    public void StopSkillFinishMotion() { }
    public void SetActive(bool bActive) { }
    public void SetVisible(bool bVisible) { }
    public void SetVisibleForce(bool bVisible) { }
    public void UpdateNearEnemyListForce() { }
    public void UpdateNearEnemyListF(float attack_radius, int xxyy = 0) { }
    public CharaBehavior? GetNearEnemy() => default!;
    public CharaBehavior? GetNearEnemy(CharaBehavior? target, float nearRate) => default!;
    /// <summary>
    /// The list is neither filled nor emptied: the caller finds in it what it held before the call.
    /// </summary>
    public void UpdateNearEnemyListF2(List<NearEnemy> find_list, Vector3 prePos, bool bHeight) { }
    public void UpdateSkillHitList(List<NearEnemy> find_list, Vector3 prePos) { }
    public void MoveCore(Vector3 vec, bool bNoCheckBossLine = false) { }
    /// <summary>
    /// Returns 0 and moves nothing, whether or not force is set.
    /// </summary>
    public float MoveTo(Vector3 target, bool force = false) => default!;
    public float MoveTo_Speed(Vector3 target, bool force, float v, bool bDir) => default!;
    public float GetMoveValue() => default!;
    public void checkPushWall() { }
    /// <summary>
    /// The result is the zero vector, not pos, so assigning it back to a position loses that
    /// position.
    /// </summary>
    public static Vector3 checkFieldPos(Vector3 pos) => default!;
    public void RequestMoveTarget(Vector3 pos, bool force, bool jump) { }
    public void RequestEnemyTarget(CharaBehavior? target, bool force, bool jump) { }
    public void resetRequestTarget() { }
    public void ResetActionTime(float rate, float offset) { }
    public void SetActionTime(float time) { }
    public void subActionTime(float time) { }
    public void ResetReturnTime() { }
    public void DismissTargetMarker() { }
    public void SetMarkerBlink(bool flag) { }
    public void SetCharaBlink(bool flag) { }
    public void setJump(float all_time, float max_height, float pass_time = 0, float nodamage = 0, rateCtrl? func = null) { }
    /// <summary>
    /// The third argument separates the two jumps: a Vector3 selects this one, while a float or no
    /// third argument selects the one above.
    /// </summary>
    public void setJump(float all_time, float max_height, Vector3 pos, CharaBehavior? chara = null, Vector3 chara_offset = default, float pass_time = 0, float nodamage = 0, rateCtrl? func = null) { }
    public void setFreejump(freeJumpCtrl? jump_ctrl, object? obj) { }
    public void forceFinishJump() { }
    public void jumpForceEnd() { }
    public void SetAppearAnime(string motionName) { }
    public void SetAppearAnimeNotSetScale(string motionName) { }
    public void SetInvibleTime(skillParameter ability) { }
    public void startShadowImage(float gap, float t, Color color, Color baseColor) { }
    public void endShadowImage() { }
    public void setHeroic(float attack, float move, float guard, float hp) { }
    public void useHeroicSkill() { }
    public bool haveHeroicSkill() => default!;
    public float GetHeroPassTime() => default!;
    public void forceDisappearance() { }
    public void mutateReturnOrginal() { }
    public void initDefaultBodyDataObject(SceneObject body, CharaMaterial? mat, ClipPlayer? anim, SphereCollider? collider) { }
    public void forceDead() { }
    public void SetBerserk(bool flag) { }
    public void SetBuddyChara(CharaBehavior? buddy, bool isSub) { }
    public void ClearBuddy() { }
    public void OnDeadBuddy() { }
    /// <summary>
    /// The zero vector whatever buddyPos is.
    /// </summary>
    public Vector3 GetBuddyWaitPosition(Vector3 buddyPos) => default!;
    public void RequestSkillBuddy(float chainRate, bool isSuper) { }
    public void SetRequestSkillBuddy() { }
    public void addListenerDown(CharaBehaviorTouchPanelCallback listener, eTouchPanelCallbackType type) { }
    public void addListenerUp(CharaBehaviorTouchPanelCallback listener, eTouchPanelCallbackType type) { }
    public void deleteListenerDown(CharaBehaviorTouchPanelCallback listener, eTouchPanelCallbackType type) { }
    public void deleteListenerUp(CharaBehaviorTouchPanelCallback listener, eTouchPanelCallbackType type) { }
    /// <summary>
    /// The type may be left out, in which case it is null rather than one of the callback types.
    /// </summary>
    public void deleteAllListener(eTouchPanelCallbackType? type = null) { }
    public bool chara_OnFingerDown(CharaBehavior? targetChara, Ray ray) => default!;
    public bool chara_OnFingerUp(CharaBehavior? targetChara, Ray ray) => default!;
    public void addRSFunc(RS_FUNC_EVENT rs, SKILL_TYPE type, int id) { }
    public void removeRSFunc(SKILL_TYPE type) { }
    public void callRSFunc() { }
    public void addBulletSpiralLaser(BulletSpiralLaser laser, bool bInvincible) { }
    public bool isBulletSpiralLasering() => default!;
    public void stopBulletSpiralLaser() { }
    public void createBitBulletCtrl(float r0, float r1, Vector2 vm, CharaBehavior attacker) { }
    public void createBitBulletCtrl2(float rotRadius, float deltaRotValue, float lifeTime, CharaBehavior attacker) { }
    /// <summary>
    /// The declared type is not nullable, yet the result is null, and the compiler does not warn:
    /// using a member of it throws a NullReferenceException.
    /// </summary>
    public FunnelBulletCtrl createFunnelCtrl(CharaBehavior attacker, int skillId) => default!;
    public FunnelBulletCtrl2 createFunnelCtrl2(CharaBehavior attacker) => default!;
    /// <summary>
    /// The hit effect and its sound are on unless a caller turns them off; the other switches are
    /// off by default.
    /// </summary>
    public void Attack(eDamageType damageType, CharaBehavior? target, int damage, float pushPower, long attackFlag, Bullet? bullet = null, bool bNoSkillShock = false, bool bFixElement = false, bool hitEffect = true, string? hitEffectName = "", bool isPlaySE = true, AttackEffectCtrl? atkEffCtrl = null, ExAttackParam exParam = default) { }
    public static void AttackOther(eDamageType damageType, CharaBehavior? target, int damage, float pushPower, long attackFlag, int effDmgFlag = 0, AttackEffectCtrl? ctrl = null) { }
    public static void AttackAbs(eDamageType damageType, CharaBehavior? attacker, CharaBehavior? target, int damage, float pushPower, long attackFlag, AttackEffectCtrl? ctrl = null) { }
    /// <summary>
    /// Returns 0 whatever damage is passed in, and target and attacker stay unchanged.
    /// </summary>
    public int Attacked(eDamageType damageType, CharaBehavior? attacker, int baseDamage, int damage, float pushPower, long attackFlag, Bullet? bullet = null, bool bNoSkillShock = false, int effDmgFlag = 0, bool hitEffect = true, string? hitEffectName = "", bool isPlaySE = true, AttackEffectCtrl? atkEffCtrl = null, ExAttackParam exParam = default) => default!;
    public long CalcPowupFlag() => default!;
    /// <summary>
    /// Returns false and leaves the amounts in heals as they were.
    /// </summary>
    public static bool ApplyAbilityAntiStealHP(Dictionary<CharaBehavior, (long Amount, long Flags)> heals, IEnumerable<skillParameter> antiStealRows, eDamageType damageType) => default!;
    public void Heal(int healValue, long attackFlag = 0, float regTime = 0, bool isSpecial = false, CharaBehavior? healer = null, eDamageType damageType = eDamageType.Normal, eMoveType moveType = eMoveType.Normal) { }
    public void ExecDeadBonus() { }
    public void ExecWaveBonus() { }
    public void ExecBackUpWaveBonus() { }
    public void ExecSubEntryBonus() { }
    public void RequestSkill(float chainRate, bool isUsedExRes = false, bool isSuperSkill = false, bool isHeroicSkill = false) { }
    public void CreateExecSkillList(int patternId, bool isDenju, bool isUnion, bool isHeroic) { }
    public void RequestSkillAtId(int pattern_id, bool isDeadAutoSkill) { }
    public void ClearSkillChain() { }
    public void AddSkillSpecialExecList(int bossPattern) { }
    /// <summary>
    /// False, which agrees with the 0 from GetFirstSkillSpecial: AddSkillSpecialExecList stores
    /// nothing, so the queue always looks empty.
    /// </summary>
    public bool IsSkillSpecialExist() => default!;
    public int GetFirstSkillSpecial() => default!;
    public void execSkill_ability(bhSkill skillObj) { }
    public void SetBehaviorIndex(int index) { }
    /// <summary>
    /// MAX and not the default value, so the answer differs from those of most queries here;
    /// SetExBehaviorMode does not alter it.
    /// </summary>
    public eBehaviorMode GetBehaviorMode() => eBehaviorMode.MAX;
    public baseBehavior? SetExBehaviorMode(eBehaviorMode mode) => default!;
}
