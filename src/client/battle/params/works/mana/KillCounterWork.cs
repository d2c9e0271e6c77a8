/*
 * Holds the count for subclasses, whose OnKill must ask CountsKill, raise _EnemyCount and then
 * call TakeReward, in that order.
 */
namespace Veylorn;

/// <summary>Rewards every param0 kills, at most param2 times, and shows its count on the unit's gauge.</summary>
internal abstract class KillCounterWork(BattleParam owner, skillParameter row, AbilityStep step) : AbilityWork(owner, row, step)
{
    enum TargetDamageType { All, Normal, Skill }

    bool _Init;
    int _getCount;

    protected int _EnemyCount { get; set; }
    protected int EnemyCountMax => (int)Row.param0;
    /// <summary>
    /// A param2 of 0 or less sets no limit. With param0 of 3 and param2 of 2, the sixth counted
    /// kill brings the last reward.
    /// </summary>
    protected bool IsUsedUp => (int)Row.param2 > 0 && _getCount >= (int)Row.param2;

    public override void Update(float dt)
    {
        // The counter appears on the first update, not when the work is made.
        if (!_Init)
            StartCounter();
        _Init = true;
    }

    protected abstract void StartCounter();

    protected bool CountsKill(eDamageType damageType) => !IsUsedUp && (TargetDamageType)(int)Row.param3 switch
    {
        TargetDamageType.All => true,
        TargetDamageType.Normal => damageType != eDamageType.Skill,
        TargetDamageType.Skill => damageType == eDamageType.Skill,
        _ => false,
    };

    protected bool TakeReward()
    {
        if (_EnemyCount < EnemyCountMax)
            return false;
        _EnemyCount = 0;
        _getCount++;
        return true;
    }
}
