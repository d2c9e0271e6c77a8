/*
 * Saves up attack power in steps of param3 seconds until an attack spends it. UpdateStep handles
 * all the works it is given in one call: it rebuilds the shared Sum from each work's own charge
 * and shows the auras for them together. SpendInto moves a work's charge into the attack and
 * starts it from zero.
 */
namespace Veylorn;

/// <summary>Charges a unit's next blow or skill in steps while it does not attack.</summary>
internal sealed class cAbilityChargeAttackWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateChargeAttack)
{
    float _timer, _attackNormal, _attackSkill;
    SceneObject? _chargeEff, _chargeMaxEff;

    protected override PowerUp Sum => Owner._abilityChargeAttackDataTemp;

    /// <summary>
    /// A share whose step is 0 cannot grow, so it is left out.
    /// </summary>
    bool IsBelowCap => Row.param0 != 0 && _attackNormal < Row.param2 || Row.param1 != 0 && _attackSkill < Row.param2;

    public override void UpdateStep(AbilityWork[] works, float dt)
    {
        // Emptied before the attack test, so Sum stays empty during an attack while each work
        // keeps its charge.
        Sum.init();
        if (Owner.IsAttacking)
            return;
        bool charging = false, capped = false;
        foreach (cAbilityChargeAttackWork work in works)
        {
            // Only a work that finished a step in this update counts, so new auras appear at steps
            // and not between them.
            if (work.Charge(dt))
                (charging, capped) = (charging || work.IsBelowCap, capped || !work.IsBelowCap);
            Sum.Add(work._attackNormal, work._attackSkill, 0, 0);
        }
        if (charging && _chargeEff == null)
            _chargeEff = AbilityEffects.Aura(Unit, AbilityEffects.ChargingAura);
        else if (capped && _chargeMaxEff == null)
        {
            AbilityEffects.Fade(ref _chargeEff);
            _chargeMaxEff = AbilityEffects.Aura(Unit, AbilityEffects.ChargedAura);
        }
    }

    public void SpendInto(PowerUp attack)
    {
        attack.Add(_attackNormal, _attackSkill, 0, 0);
        _timer = _attackNormal = _attackSkill = 0;
        RemoveAuras();
    }

    public override void Clear()
    {
        base.Clear();
        RemoveAuras();
    }

    bool Charge(float dt)
    {
        _timer += dt;
        if (_timer < Row.param3)
            return false;
        // The surplus is kept: with steps of 2 seconds, 2.5 leaves 0.5. One call makes one step at
        // most, however long dt is.
        _timer -= Row.param3;
        _attackNormal = Math.Min(Math.Max(_attackNormal + Row.param0, 0), Row.param2);
        _attackSkill = Math.Min(Math.Max(_attackSkill + Row.param1, 0), Row.param2);
        return true;
    }

    void RemoveAuras()
    {
        AbilityEffects.Remove(ref _chargeEff);
        AbilityEffects.Remove(ref _chargeMaxEff);
    }
}
