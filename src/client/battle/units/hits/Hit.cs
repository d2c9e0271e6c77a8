namespace Veylorn;

/// <summary>One hit on its way through the defences of the unit that takes it.</summary>
struct Hit()
{
    public eDamageType Type;
    public CharaBehavior? Attacker;
    /// <summary>The damage before any factor of the attacker.</summary>
    public int BaseDamage;
    public int Damage;
    public float Push;
    public long Flags;
    public Bullet? Bullet;
    public AttackEffectCtrl? Effects;
    public ExAttackParam Options;
    public bool NoSkillShock;

    // How it looks and sounds.
    public int LookFlags;
    public bool ShowsEffect, PlaysSound;
    public string? EffectName;

    // What the defences have made of it.
    public long Powers, Resisted;
    public bool IsGuarded, IsCursed;
    /// <summary>It struck a unit in the middle of a skill, which neither staggers nor gives way.</summary>
    public bool IsLockedSkill;
    /// <summary>A shield has taken its force.</summary>
    public bool IsShieldArmour;
    /// <summary>The factors of elements and freezing, and of armour.</summary>
    public float ElementRate = 1, ArmourRate = 1;
    /// <summary>The flags that abilities have answered to, and what these have added to the damage.</summary>
    public long FlagDefense_DamageAttackFlag;
    public int FlagDefense_DamageValue;

    public readonly bool IsSkill => Type == eDamageType.Skill;
    public readonly bool IsShot => Flags.Has(ATTACK_FLAG.ISBULLET);
    public readonly bool PassesDefence => Flags.Has(ATTACK_FLAG.ISCRACKUP) || Flags.Has(ATTACK_FLAG.GUARD_BREAK);

    /// <summary>Rounds down, but never turns a real hit into none.</summary>
    public void Scale(float rate) => Keep(SaturationUtils.FloorToInt(rate * Damage));
    public void Keep(int reduced) => Damage = Damage >= 1 ? Math.Max(1, reduced) : reduced;

    /// <summary>Whether a row of FlagDefense answers to this hit: by a flag, or by the attacker's home or job.</summary>
    public readonly bool Meets(skillParameter row) => (row.flag & Flags) != 0
        || (Attacker && (((int)row.param2 != 0 && BattleParam.IsTargetHome((int)row.param2, Attacker)) || row.iParam0.Has(Attacker._param.jobType)));
}
