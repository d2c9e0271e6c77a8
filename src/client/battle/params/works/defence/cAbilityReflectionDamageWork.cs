/*
 * Shares a blow between attacker and unit: Reflects only tests whether the blow qualifies, and
 * Reflect, meant to follow a yes, strikes back and starts the rest.
 */
namespace Veylorn;

/// <summary>Sends a share of a blow back to whoever struck it, and then rests.</summary>
internal sealed class cAbilityReflectionDamageWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateAbilityReflectionDamage)
{
    float _waitTime;

    public override void Update(float dt) => RunsOut(ref _waitTime, dt);

    /// <summary>
    /// Height is left out of the distance. Radii of 2 and 1.5 with a param2 of 1 reach 2 × 1.5 + 1
    /// = 4.
    /// </summary>
    public bool Reflects(CharaBehavior attacker, long attackFlag, eDamageType damageType) =>
        (damageType == eDamageType.Normal || damageType == eDamageType.Critical && (int)Row.param0 != 1)
        && !attackFlag.Has(ATTACK_FLAG.ISBULLET) && _waitTime <= 0
        && ((attacker.Position - Unit.Position) with { Y = 0 }).Length() <= Owner.attackRadius * Owner.statusAtkRadius + Row.param2;

    /// <returns>The damage that the unit still takes.</returns>
    public int Reflect(int damage, CharaBehavior attacker)
    {
        // At least 1 goes back. It is sent as Force, which Reflects turns down, so two such units
        // do not trade one blow for ever.
        Unit.Attack(eDamageType.Force, attacker, Math.Max(SaturationUtils.CastToInt(Row.param1 * damage), 1), 0, Rng.Value <= Row.param5 ? Row.flag : 0);
        _waitTime = Row.param3;
        BtlEffectUtil.SetEffect_Reflection(Unit, attacker.Position.X > Unit.Position.X);
        return SaturationUtils.CastToInt(Row.param4 * damage);
    }
}
