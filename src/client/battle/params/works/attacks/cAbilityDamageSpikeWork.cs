namespace Veylorn;

/// <summary>Strikes the foes around a unit every few seconds; a strike that is due waits for one to come near.</summary>
internal sealed class cAbilityDamageSpikeWork(BattleParam owner, skillParameter row) : BlastWork(owner, row, AbilityStep.UpdateDamageSpike)
{
    float _timer;
    SceneObject? _chargeEff;

    public override void Update(float dt)
    {
        if (!Unit.IsAlive || Unit.GetBehaviorMode() == eBehaviorMode.Skill)
            return;
        _timer += dt;
        if (_timer >= Row.param2)
            ExecDamageSpike();
        if (_chargeEff == null)
            _chargeEff = AbilityEffects.Aura(Unit, Row.str3);
    }

    public override void Clear() => AbilityEffects.Remove(ref _chargeEff);

    void ExecDamageSpike()
    {
        if (!FindTargets())
            return;
        _timer = 0;
        Strike(Row.param0, 0, Row.param3 > Rng.Value ? Row.flag : 0, Row.str2);
    }
}
