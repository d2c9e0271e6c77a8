/*
 * Gives the skill types a neutral form in which a step lasts exactly as long as its motion.
 * SkillKinds.Exec copies motionEnd into the step's finish flag, and the step reads that flag back
 * as IsOver. Setup methods have empty bodies, while queries give back null, zero, false, one or
 * their own argument, so callers must cope with null from the nullable ones. Bullets go through
 * Create, then field setup, then Initialize, which destroys the object at once. The homing effects
 * run their callback inside the initializing call, so work that waits for an arrival still goes
 * on.
 */
using System.Numerics;

namespace Veylorn;

[Unbuilt("skills")]
public static partial class SkillKinds
{
    /// <summary>One fixed step of a kind's handler with its sound; afterwards <c>step.IsOver</c> tells whether the step has ended.</summary>
    public static void Exec(SKILL_TYPE kind, CharaBehavior unit, bhSkillUtil? runtime, SkillStep step, bool motionEnd) => step._inner_finishFlag = motionEnd;

    /// <summary>What a step's start does to the unit's motion: the held kinds loop it, the wide ones keep their effects.</summary>
    public static void PrepareMotion(SKILL_TYPE kind, CharaBehavior unit) { }
}

[Unbuilt("skills")]
public sealed partial class bhSkill(CharaBehavior chr) : baseBehavior(chr)
{
    /// <summary>
    /// The three sympathy flags read false whatever isUnion or isHeroic was passed to
    /// CreateExecSkillList, which keeps nothing.
    /// </summary>
    public bool SympathySkill => false;
    public bool KSympathySkill => false;
    public bool SSympathySkill => false;
    public void CreateExecSkillList(int patternId, bool isDenju, bool isUnion, bool isHeroic) { }
    public void CreateSkillList_SkillID(int pattern_Id) { }
    /// <summary>
    /// Zero changes nothing when added or subtracted, and one changes nothing when multiplied: an
    /// attack of 120 stays 120 * 1 = 120. The tuple assignment fills both out parameters without
    /// reading bparam. The CardInfo variant gives the same pair.
    /// </summary>
    public static void AbilityShorcutCheck(BattleParam bparam, out float time, out float attack) => (time, attack) = (0, 1);
    public static void AbilityShorcutCheck_CardInfo(CardInfo card_info, out float time, out float attack) => (time, attack) = (0, 1);
}

[Unbuilt("skills")]
public sealed partial class bhSkillUtil
{
    public sealed class PCommand_FreeJumpParam;

    public SKILL_TYPE SkillType;
    public float skillparam0, skillparam1, skillparam2, skillparam3, skillparam4, skillparam5, skillparam6, skillparam7, skillparam8, skillparam9;
    public int iparam0, iparam1;
    public long skillflag, skillflag1, weaponTypeAttackFlag;
    /// <summary>
    /// Starts at 1 because a float field would otherwise start at 0, and a product with it would
    /// wipe out the damage.
    /// </summary>
    public float abilityShorcutAttackRate = 1;
    /// <summary>
    /// Hands out a fresh instance on each call, so parameters written for one run can't leak into
    /// another. The type is not stored: SkillType keeps its default until the caller assigns it.
    /// The return type is nullable, and Exec takes a nullable runtime too.
    /// </summary>
    public static bhSkillUtil? initializeSkillUtil(SKILL_TYPE type) => new();
    public void initialize_ExAttack(CharaBehavior attacker, BattleBossSkill skill_data) { }
    public void initialize_param(SKILL_TYPE type, CharaBehavior attacker) { }
    public void initialize_disp_ExAttack(CharaBehavior attacker, BattleBossSkill skill_data) { }
    public void initialize_disp_param(SKILL_TYPE type, CharaBehavior attacker) { }
    public void OnStartSkillAbility() { }
    public void OnEntrySkillAbility(skillParameter? row) { }
    public void finish_task() { }
    public static CharaBehavior? GetTargetEnemy(CharaBehavior attacker) => null;
    /// <summary>
    /// Gives x back and does not read z: x = 3 with z = 5 yields 3.
    /// </summary>
    public static int Exec_MAKE_AREA_sub_PositionAdjust(int x, int z) => x;

    /// <summary>
    /// Passes the flags through untouched, so a skill_flag of 6 comes back as 6 with a time of 0. A
    /// null chara is fine here, since it is not read.
    /// </summary>
    public static long HealSkill_HealFlag(CharaBehavior? chara, long skill_flag, out float heal_reg_time)
    {
        heal_reg_time = 0;
        return skill_flag;
    }
}

[Unbuilt("skills")]
public sealed partial class BattleEffectManager : Component
{
    /// <summary>
    /// Null on every call, so reach the instance methods through a null-conditional call; a plain
    /// member access would throw.
    /// </summary>
    public static BattleEffectManager? Get() => null;
    public SceneObject? SetParticleSystem(string name, Vector3 position, Vector3 scale, bool bDirForward = true) => null;

    /// <summary>
    /// The leading bool tells this overload from the shorter one, whose first argument is the name.
    /// Both end in optional parameters, so that first argument decides which is called.
    /// </summary>
    public SceneObject? SetParticleSystem(bool highPriority, string name, Vector3 position, Vector3 scale,
        bool bDirForward = true, float startTime = 0, bool bSetTime = true, bool flipTexture = true, float speed = 1) => null;

    public SceneObject? SetPrefabModel(string name, string localFolder, string bundleFolder) => null;
    public SceneObject? LoadPrefab(string name, string localFolder, string bundleFolder) => null;
    public SceneObject? ResourcesLoadEffect(string name) => null;
    public SceneObject? CreateEffectObject(string name) => null;

    /// <summary>An instance of a template, from the pool: use this in place of Clone.</summary>
    public SceneObject? Instantiate(SceneObject? template) => null;

    public SceneObject? getBulletPrefab(BattleParam param, WeaponKind weaponKind, eDamageType damageType) => null;
    /// <summary>
    /// The array itself is not null but each of its slots is: a count of 3 gives three nulls and 0
    /// gives an empty array. A negative count throws. The element type fits the effects parameter
    /// of the second Bullet.Initialize, which accepts null entries.
    /// </summary>
    public SceneObject?[] getBulletPrefab_ShortShot(int count, BattleParam param) => new SceneObject?[count];
    public static SceneObject? getBullet_MAGIC_CIRCLE(BattleParam param) => null;
    public void checkEffectRef() { }
    public void clearEffectRef() { }
}

[Unbuilt("skills")]
public partial class Bullet : Component
{
    /// <summary>
    /// Neither Initialize stores its effect argument here, so this stays null until someone assigns
    /// it.
    /// </summary>
    public SceneObject? _myEffect;
    public Vector2 _velocity;
    public int _damage, _HealJobFlag, _HealTargetType;
    public float _pushPower, _fHealBullet_rate, _HealRegistTime;
    public long _HealAttackFlag;
    public bool _bStopMultihit, _isNoSkillDamageS, _bHealBullet;

    /// <summary>Set it before Initialize, which plays the sound.</summary>
    public BULLET_SE_TYPE _seType;
    public string _hitEffectName = "";
    public AttackEffectCtrl? _atkEffCtrl;
    public int NearStrongBullet => 0;

    /// <summary>A new bullet of that class in the battle's bullet group.</summary>
    public static T Create<T>(string name = "bullet") where T : Bullet, new() => new SceneObject(name).Add<T>();

    /// <summary>
    /// Destroys the bullet's object at once and reads none of the arguments. Call it last, after
    /// Create and after the fields are set, because anything done to the bullet later would touch a
    /// destroyed object.
    /// </summary>
    public void Initialize(SceneObject? effect, CharaBehavior owner, eCharaType side, Vector2 velocity, int damage, long flags, float pushPower,
        eDamageType damageType, bool checkAbility, float halfDepth = 0.1f) => Object.Destroy();

    /// <summary>
    /// Takes several effects and a damage for each stage, with a length where the other overload
    /// has half a depth. The two arrays are not compared, so differing lengths raise no error. It
    /// ends the object in the same way.
    /// </summary>
    public void Initialize(SceneObject?[] effects, CharaBehavior owner, eCharaType side, Vector2 velocity, int[] stageDamages, long flags, float pushPower,
        eDamageType damageType, bool checkAbility, float length) => Object.Destroy();

    public void setPosition(Vector3 position) { }
    /// <summary>
    /// Works one way: nothing in this class sets the flag back to false, and a second call changes
    /// nothing.
    /// </summary>
    public void StopMultihit() => _bStopMultihit = true;
}

/// <summary>Set up by <see cref="Bullet.Initialize(SceneObject?, CharaBehavior, eCharaType, Vector2, int, long, float, eDamageType, bool, float)"/>.</summary>
[Unbuilt("skills")]
public sealed partial class BulletBreak : Bullet;

[Unbuilt("skills")]
public sealed partial class BulletSpiralLaser : Bullet
{
    /// <summary>
    /// True from the first moment, so a loop that waits for the whole laser to fire passes at its
    /// first check.
    /// </summary>
    public bool BulletAllFire => true;
    public void forceStop() { }
}

[Unbuilt("skills")]
public sealed partial class FunnelBullet : Bullet
{
    /// <summary>
    /// An overload beside the inherited ones, not an override. The fourth argument separates them:
    /// an int damage leads here, a Vector2 velocity to the base class. Like those, it destroys the
    /// object before it returns.
    /// </summary>
    public void Initialize(SceneObject? effectObj, CharaBehavior parent, eCharaType mytype, int damage, long attackflag, float pushPower,
        eDamageType dmgtype, float lifeTime, Vector3 pos, int addSSGauge) => Object.Destroy();

    public void SetRateAddFlag(float addFlagRate, long addRateFlag) { }
}

[Unbuilt("skills")]
public partial class FunnelBulletCtrlBase : Component
{
    public int skillid { get; set; }
    /// <summary>
    /// Only speedRate gets the 1; interval has no initializer of its own and starts at 0.
    /// </summary>
    public float speedRate = 1, interval;
    public void initialize(CharaBehavior parent, CharaBehavior attacker) { }
    /// <summary>
    /// Does not keep the bit, so the caller's reference remains the one to use, and funnelNum in
    /// FunnelBulletCtrl is still 0 afterwards.
    /// </summary>
    public virtual void addFunnel(FunnelBullet bit) { }
    public virtual void DeleteAllFunnel() { }
}

[Unbuilt("skills")]
public sealed partial class FunnelBulletCtrl : FunnelBulletCtrlBase
{
    public bool isRotWait;
    public float rotateRate;
    public int maxNum;
    /// <summary>
    /// Does not follow addFunnel. With maxNum at 4, the free places come to 4 - 0 = 4 however many
    /// funnels were added.
    /// </summary>
    public int funnelNum => 0;
}

[Unbuilt("skills")]
public sealed partial class FunnelBulletCtrl2 : FunnelBulletCtrlBase;

[Unbuilt("skills")]
public sealed partial class BitBulletCtrl : Component
{
    public void initialize(CharaBehavior parent, CharaBehavior attacker, Vector2 velocity, float radius, float throwRadius, float turnRate) { }
    /// <summary>
    /// The third argument picks the overload: a float radius comes here, a Vector2 velocity goes to
    /// the one that also takes a throw radius.
    /// </summary>
    public void initialize(CharaBehavior parent, CharaBehavior attacker, float radius, float turnRate, float lifeTime) { }
    public void throwBitBullet() { }
    public void bitAllClear() { }
}

[Unbuilt("skills")]
public sealed partial class AttackEffectCtrl(CharaBehavior attacker)
{
    /// <summary>
    /// Get-only and filled from the constructor, so a controller belongs to one attacker for its
    /// whole life; another attacker needs another controller.
    /// </summary>
    public CharaBehavior attacker { get; } = attacker;
    public void AddSkillParam(skillParameter? param) { }
    /// <summary>
    /// Both ref values leave as they came in, so the caller must have set them before the call and
    /// can go on using them after it.
    /// </summary>
    public void ExecSA_ArtsFlag(ref long atkFlag, ref float pushPow, eDamageType damageType) { }
    /// <summary>
    /// One is neutral as a factor, and the target may be null because it is not read.
    /// CalcAttackFlag matches this with 0, which adds no bits when combined by OR.
    /// </summary>
    public float CalcAttackRate(CharaBehavior? target, eDamageType damageType) => 1;
    public long CalcAttackFlag(CharaBehavior? target, eDamageType damageType) => 0;
    public void OnDamagedTo(CharaBehavior target, eDamageType damageType, int damage, int defaultDamage, long attackFlag, Bullet? bullet) { }
    public void OnKilled(CharaBehavior target, eDamageType damageType) { }
    public void OnDamagedFrom(CharaBehavior target, eDamageType damageType, long registFlag) { }
}

[Unbuilt("skills")]
public sealed partial class HomingEffect : Component
{
    /// <summary>
    /// Calls func before returning, whatever len and height are, so the state the callback relies
    /// on must be ready before this call. The obj is handed over unchanged, and a null func is
    /// skipped.
    /// </summary>
    public void Initialize(Action<object?>? func, object? obj, CharaBehavior target, float len, float height) => func?.Invoke(obj);
    /// <summary>
    /// A time of 0.5 and one of 5 both lead to an immediate callback. Here the target may be null,
    /// which the signature of Initialize does not allow.
    /// </summary>
    public void InitializeTime(Action<object?>? func, object? obj, CharaBehavior? target, float time, float height) => func?.Invoke(obj);
}

[Unbuilt("skills")]
public sealed partial class HomingEffect2 : Component
{
    /// <summary>
    /// Aims at a scene object plus an offset instead of a unit, with the same immediate callback.
    /// </summary>
    public void InitializeTime(Action<object?>? func, object? obj, SceneObject target_tr, Vector3 offset, float time, float height) => func?.Invoke(obj);
}

[Unbuilt("skills")]
public sealed partial class HomingEffect3 : Component
{
    public void init(SceneObject obj, Vector3 offset) { }
}

[Unbuilt("skills")]
public sealed partial class ShieldBreakCtrl : Component
{
    public void InitializeBreak(float fDir_Length, bool reverse, int seed) { }
    public void InitializeBreakRand(float fDir_Length, bool reverse, int seed) { }
    public void InitializeBreakPos(float fDir_Length, Vector3 pos, bool reverse, int seed, float maxlife, bool bAutoDel, Material? effect_mat) { }
    public void InitializeFlip(float fDir_Length, bool reverse, int seed, float maxlife) { }
}

[Unbuilt("skills")]
public sealed partial class ObjectWall : Component
{
    /// <summary>
    /// Reads 0 both before and after setBreak, which stores none of its arguments.
    /// </summary>
    public float lifeTime => 0;
    public void setBreak(int type, float len, float time) { }
}

[Unbuilt("skills")]
public sealed partial class BombThrowCtrl : Component;

[Unbuilt("skills")]
public sealed partial class CoveringFirePoint : Component
{
    public CharaBehavior? attcker => null;
}

[Unbuilt("skills")]
public sealed partial class EchoArea : Component
{
    public CharaBehavior? attcker => null;
    public void OnAttacked(CharaBehavior hitChara, int dmg, eDamageType echoDmgType, long atkFlag) { }
}

[Unbuilt("skills")]
public partial class PutMapWeapon : Component
{
    /// <summary>
    /// NONE stands last, so its value is 3, and an unset variable of this type holds INTARVAL_FALL,
    /// which is 0. That is why putCategory names NONE outright and does not rely on the default.
    /// </summary>
    public enum PUT_CATEGORY { INTARVAL_FALL, DAMAGE_AREA, HEAL_AREA, NONE }

    public CharaBehavior? putChara => null;
    public PUT_CATEGORY putCategory => PUT_CATEGORY.NONE;
}

[Unbuilt("skills")]
public sealed partial class BtEffect_makeArea : Component;

[Unbuilt("skills")]
public sealed partial class BtEffect_Line : Component;

[Unbuilt("skills")]
public sealed partial class BtEffect_DamageLine : Component;

[Unbuilt("skills")]
public sealed partial class BtEffect_FixPosition : Component
{
    public void Initialize(SceneObject parent, Vector3 pos) { }
}

[Unbuilt("skills")]
public partial class PcommandCtrlBase : Component
{
    /// <summary>
    /// The base body is empty, so an override loses nothing by not calling it.
    /// </summary>
    public virtual void exit() { }
}
