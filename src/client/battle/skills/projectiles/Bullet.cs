using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>A projectile. This one flies straight and strikes the first foe that it meets, or all; its kin move and strike in their own ways.</summary>
public partial class Bullet : Component
{
    public const float UsualRadius = 0.1f;

    public SceneObject? _myEffect;
    public Vector2 _velocity;
    public int _damage;
    public float _pushPower;

    /// <summary>A hit has stopped it: a shield, or a reflection.</summary>
    public bool _bStopMultihit;

    /// <summary>Its hits don't make a unit flinch.</summary>
    public bool _isNoSkillDamageS;

    // A share of its damage heals the shooter's side.
    public bool _bHealBullet;
    public float _fHealBullet_rate, _HealRegistTime;
    public int _HealJobFlag, _HealTargetType;
    public long _HealAttackFlag;

    /// <summary>Set it before Initialize, which plays the sound.</summary>
    public BULLET_SE_TYPE _seType;
    public string _hitEffectName = "";
    public AttackEffectCtrl? _atkEffCtrl;
    public cAbilitySuperCriticalBulletData? SuperCriticalBulletData;

    protected CharaBehavior? _parentChara;
    protected eCharaType _myType;
    protected eDamageType _dmgType;
    protected long _attackFlag;

    /// <summary>Half of its size along and across the lanes.</summary>
    protected float _radius = UsualRadius, _radius_h;

    /// <summary>The share of its damage that is left after each unit that it goes through.</summary>
    protected float _decRate = 1;

    public Vector3 Position
    {
        get => Object.Position;
        protected set => Object.Position = value;
    }

    /// <summary>A bullet of that class from its pool, ready for its Initialize.</summary>
    public static T Create<T>(string name = "bullet") where T : Bullet, new() => BattleEffectManager.TakeBullet<T>(name);

    /// <param name="checkAbility">The owner's abilities work on it, unless it is a skill's.</param>
    public virtual void Initialize(SceneObject? effect, CharaBehavior owner, eCharaType side, Vector2 velocity, int damage, long flags, float pushPower,
        eDamageType damageType, bool checkAbility, float halfDepth = UsualRadius)
    {
        Take(effect, new(owner, side, velocity, damage, flags | ATTACK_FLAG.ISBULLET.Bit(), pushPower, damageType));
        _radius_h = halfDepth;
        if (checkAbility && damageType != eDamageType.Skill)
            checkBulletAbility(owner._param);
        if (_seType != BULLET_SE_TYPE.NONE)
            Sfx.Play(ShotSound(owner._param), Position);
    }

    /// <summary>Puts it elsewhere; the jump doesn't count as way flown.</summary>
    public void setPosition(Vector3 position) => Position = position;

    public void setHealParam(float rate, int jobFlag, long attackFlag, float registTime, int targetType)
    {
        _bHealBullet = true;
        _fHealBullet_rate = rate;
        _HealJobFlag = jobFlag;
        _HealAttackFlag = attackFlag;
        _HealRegistTime = registTime;
        _HealTargetType = targetType;
    }

    public void StopMultihit() => _bStopMultihit = true;

    /// <summary>Ends it now, with nothing left to see.</summary>
    public void Remove()
    {
        BattleEffectManager.Release(_myEffect);
        _myEffect = null;
        Retire();
    }

    /// <summary>Sets out from its owner with the shot's values as they are.</summary>
    protected void Take(SceneObject? effect, in BulletShot shot)
    {
        Load(shot);
        Position = shot.Owner.Position;
        _myEffect = Wear(effect);
    }

    protected void Load(in BulletShot shot)
    {
        _parentChara = shot.Owner;
        _myType = shot.Side;
        _velocity = shot.Velocity;
        _damage = shot.Damage;
        _attackFlag = shot.Flags;
        _pushPower = shot.Push;
        _dmgType = shot.DamageType;
    }

    /// <summary>The same as a bullet among bullets, and with the plain sound of a shot.</summary>
    protected void Launch(SceneObject? effect, in BulletShot shot)
    {
        Take(effect, shot with { Flags = shot.Flags | ATTACK_FLAG.ISBULLET.Bit() });
        Sfx.Play(SkillCues.Shot(_myType, _attackFlag), Position);
    }

    /// <summary>Ends it now, and lets its tail die away.</summary>
    protected void Finish()
    {
        FadeEffect();
        Retire();
    }

    protected void FadeEffect()
    {
        BattleEffectManager.FadeOut(_myEffect);
        _myEffect = null;
    }

    protected void Move(Vector3 velocity) => Position += velocity * Time.Step;

    /// <summary>Turns what is seen of it the way it flies.</summary>
    protected void TurnEffect(Vector3 way)
    {
        if (way.X != 0 || way.Z != 0)
            _myEffect?.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(way.Z, -way.X));
    }

    /// <param name="margin">The cells that it may be beyond the last column.</param>
    protected static bool IsPastColumns(float x, int margin = 1) => GroundManager.GetGroundX(x) is var column && (column < -1 || column >= GroundManager.groundWidth + margin);

    protected bool IsPastRows(int margin) => GroundManager.GetGroundZ(Position.Z) is var row && (row < -margin || row >= GroundManager.groundDepth + margin);

    protected virtual bool HasLeftField => IsPastColumns(Position.X);

    protected override void OnStep()
    {
        Move(new(_velocity, 0));
        sumLength(_velocity.Length() * Time.Step);
        checkBulletCollision();
    }

    protected override void OnFrame()
    {
        if (HasLeftField)
            Remove();
    }

    /// <summary>Nobody holds a plain one, so it is free for the next shot at once. Its kin leave their leaders at the frame's end.</summary>
    void Retire()
    {
        if (GetType() == typeof(Bullet))
            Object.RecycleNow();
        else
            this.Vanish();
    }

    /// <summary>Effects face the enemies' side.</summary>
    SceneObject? Wear(SceneObject? effect)
    {
        effect.Hang(Object, GroundManager._vOffsetEffect)?.LocalRotation = _velocity.X > 0 ? BattleEffectManager.HalfTurn : Quaternion.Identity;
        return effect;
    }

    void checkBulletAbility(BattleParam owner)
    {
        var (factor, scales) = (1f, false);
        float? kept = null;
        foreach (var row in owner.GetAbilityList(ABILITY_TYPE.Bullet))
        {
            if (row.param3 <= float.Epsilon || Rng.Value <= row.param3)
                _attackFlag |= row.flag;
            kept = MathF.Max(kept ?? row.param0, row.param0);
            if (IsSet(row.param2))
                (factor, scales) = (factor * row.param2, true);
        }
        _decRate = kept ?? _decRate;
        if (!scales)
            return;
        _damage = SaturationUtils.CastToInt(_damage * factor);
        _nAttenuationDamageArray = Array.ConvertAll(_nAttenuationDamageArray, damage => SaturationUtils.CastToInt(damage * factor));
    }

    string ShotSound(BattleParam owner) =>
        _dmgType switch { eDamageType.Critical => owner.criticalBulletSEName, eDamageType.Normal => owner.noramlBulletSEName, _ => "" } is { Length: > 0 } own ? own
        : owner.WeaponParam?.type == WeaponKind.GUN ? "SE_GUN_SHOT_01"
        : owner.WeaponParam?.type == WeaponKind.RIFLE || owner.genderType == GENDER_TYPE.Metal ? "SE_RIFLE_GUN2"
        : SkillCues.Shot(_myType, _attackFlag);
}
