namespace Veylorn;

/// <summary>Supports and heals a unit's buddy, and perhaps the unit, after every few kills.</summary>
internal sealed class cAbilityBuddyKillUpWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row)
{
    int _execCount;

    public void OnKill(int killNum)
    {
        if (Owner.Buddy is not { } buddy || BattleParam.IsUsedUp(_execCount, Row.param6) || killNum % (int)Row.param5 != 0)
            return;
        _execCount++;
        Reward(buddy);
        if ((int)Row.param7 == 1)
            Reward(Unit);
    }

    void Reward(CharaBehavior unit)
    {
        unit.Support(Unit, Row, new() { _attackNormal = Row.param1, _move = Row.param2, _defense = Row.param3 }, Row.param8);
        unit.HealShare(Row.param4, Unit);
    }
}
