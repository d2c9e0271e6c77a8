namespace Veylorn;

/// <summary>Makes a unit's next attack a special one once it has rested long enough.</summary>
internal sealed class cAbilityChargeAttack2Work(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateChargeAttack2)
{
    float _timer;
    SceneObject? _chargeEff;

    /// <summary>From the end of the charge to the end of the attack.</summary>
    public bool IsEffective { get; private set; }

    /// <summary>From the moment of the hit to the end of the attack.</summary>
    public bool _bAttack { get; private set; }
    public long AttackFlag { get; private set; }

    public float _attack => Math.Max(Row.param2, 0);
    public float _push_power => Row.param5;
    public int _add_attack_number => (int)Row.param8;

    /// <summary>The chance that the second set of flags stays away.</summary>
    float _debuf_rate => Row.param6;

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
        if (IsEffective)
            (_bAttack, AttackFlag) = (true, Row.flag | (Rng.Value > _debuf_rate ? Row.flag1 : 0));
    }

    public override void Clear()
    {
        (IsEffective, _bAttack, AttackFlag) = (false, false, 0);
        AbilityEffects.Remove(ref _chargeEff);
    }
}
