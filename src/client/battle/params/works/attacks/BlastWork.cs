/*
 * Holds the two halves of a blast for the works built on it: FindTargets fills the list and Strike
 * hits whoever is on it, so the first must run before the second.
 */
namespace Veylorn;

/// <summary>Strikes every foe around a unit.</summary>
internal abstract class BlastWork(BattleParam owner, skillParameter row, AbilityStep step) : AbilityWork(owner, row, step)
{
    readonly List<NearEnemy> _targets = [];

    protected bool FindTargets()
    {
        // Emptied here so that the foes of an earlier blast do not stay listed when there is no
        // BattleManager.
        _targets.Clear();
        BattleManager.Get()?.FindNearPosition(_targets, Unit, Owner.OtherSide, Unit.Position, Row.param1);
        return _targets.Count > 0;
    }

    /// <param name="sound">Empty for that of a normal hit.</param>
    protected void Strike(float rate, float push, long flags, string sound)
    {
        var damage = SaturationUtils.CastToInt(Owner.getAbilityNormalAttackRate() * Owner.normalAtk * rate);
        foreach (var (target, _) in _targets)
        {
            if (sound != "")
                AbilityEffects.Sound(target, sound);
            Unit.Attack(eDamageType.Normal, target, damage, push, flags, isPlaySE: sound == "");
            AbilityEffects.Blast(target, Row.str1);
        }
        // Shown even when the list is empty.
        AbilityEffects.Blast(Unit, Row.str0);
    }
}
