/*
 * Counts hits up to param0, then starts again from 0 and pays param1 orbs, at most param2 times,
 * or without limit when that is -1.
 */
namespace Veylorn;

/// <summary>Gives orbs for every so many hits.</summary>
internal sealed class cAbilityCountManaGetWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row)
{
    int _attackCount, execCount;

    public void OnHit(eDamageType damageType)
    {
        if (BattleParam.IsUsedUp(execCount, Row.param2))
            return;
        // IsCountedHit accepts any type for filter 0, so the pattern is what keeps other damage
        // out.
        if (damageType is eDamageType.Normal or eDamageType.Critical or eDamageType.Skill && BattleParam.IsCountedHit(Row.param3, damageType))
        {
            _attackCount++;
            Gauge?.changeNumSAutoMotionManaGet(_attackCount, (int)Row.param0);
        }
        if (_attackCount < (int)Row.param0)
            return;
        _attackCount = 0;
        execCount++;
        Owner.PayManaByType((int)Row.param1, (int)Row.param4, Row.iParam0);
    }
}
