namespace Veylorn;

/// <summary>The order in which a unit's works advance in a frame: gauges fill before bursts read them, charges grow before spikes use them.</summary>
internal enum AbilityStep
{
    /// <summary>The work only answers events.</summary>
    None,
    UpdateAbilityChainCostCut, UpdateAbilityAddSuperSkill, UpdateAbilityAddAwakening, UpdateAbilityAddHyperMode,
    UpdateAbilityMoveUp, UpdateAbilityStopUp, UpdateAbilityBuddyHitNormal, UpdateAbilityBuddyGuardUp,
    UpdateAbilityReflectionDamage, UpdateAbilityDamagedUpPlus, UpdateAbilityKillManaGet, UpdateAbilityKillCostCut, UpdateAbilityDamageHeal,
    internal_updateAbilityPosition, UpdateHitNormal, UpdateHitNormalPlus, updateAbility_GuardUp, UpdateGuardUpAll,
    /// <summary>Runs for every unit, with or without works.</summary>
    UpdatePartyGuard,
    UpdateCharaCount, UpdateWeaponHeal, UpdateStateCount, UpdateStateCountHeal, UpdateChargeAttack, UpdateChargeAttack2, UpdateSuperCritical,
    UpdateBossHeal, UpdateHeldManaHeal, UpdateZoneHeal, UpdateSelectedHeal, UpdateSelfHeal,
    UpdateUnionJobHeal, UpdateUnionWeaponHeal, UpdateUnionHomeHeal, UpdateUnionCountHeal, UpdateUnionGenerationHeal,
    UpdateDamageSpike, UpdateAwakeningBurst, UpdateAbilityAutoSkill,
    UpdateAbilityInvisibleWork, UpdateAbilityInvisible2Work, UpdateAbilityHpWork, UpdateAbilityPosition2Work,
    UpdateTime_SAutoMotionSkill, UpdateAbilityHealDamage,
}
