namespace Veylorn;

/// <summary>Makes a unit's next attack a special one once it has rested long enough.</summary>
internal sealed class cAbilityChargeAttack2Work(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.Charge2)
{
    float _timer;
    SceneObject? _chargeEff;

    /// <summary>From the end of the charge to the end of the attack.</summary>
    public bool IsEffective { get; private set; }

    /// <summary>The row, from the moment of the hit to the end of the attack.</summary>
    public skillParameter? Armed { get; private set; }
    public long AttackFlag { get; private set; }

    public override void Update(float dt)
    {
        if (!IsEffective && !Owner.IsAttacking)
            IsEffective = (_timer += dt) >= Row.param0;
        if (IsEffective && _chargeEff == null)
            _chargeEff = AbilityEffects.Aura(Unit, Row.str0, AbilityEffects.ChargedAura);
    }

    public void Arm()
    {
        _timer = 0;
        // param6 is the chance that the second set of flags stays away.
        if (IsEffective)
            (Armed, AttackFlag) = (Row, Row.flag | (Rng.Value > Row.param6 ? Row.flag1 : 0));
    }

    public override void Clear()
    {
        (IsEffective, Armed, AttackFlag) = (false, null, 0);
        AbilityEffects.Remove(ref _chargeEff);
    }
}
