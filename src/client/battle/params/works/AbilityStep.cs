namespace Veylorn;

/// <summary>The order in which a unit's works advance in a frame: gauges fill before bursts read them, charges grow before spikes use them.</summary>
internal enum AbilityStep
{
    /// <summary>The work only answers events.</summary>
    None,
    ChainCostCut, SuperSkillGauge, AwakeningGauge, HyperGauge,
    MoveUp, StopUp, BuddyHit, BuddyGuard, Reflection, DamagedUp, KillMana, KillCostCut, DamageHeal,
    Position, Hit, HitPlus, GuardUp, GuardUpAll,
    /// <summary>Runs for every unit, with or without works.</summary>
    PartyGuard,
    CharaCount, WeaponHeal, StateCount, StateCountHeal, Charge, Charge2, SuperCritical,
    BossHeal, HeldManaHeal, ZoneHeal, SelectedHeal, SelfHeal,
    UnionJobHeal, UnionWeaponHeal, UnionHomeHeal, UnionCountHeal, UnionGenerationHeal,
    DamageSpike, AwakeningBurst, AutoSkill, Invisible, Invisible2, LowHpSupport, ZoneSupport, AutoMotionSkill, HealDamage,
}
