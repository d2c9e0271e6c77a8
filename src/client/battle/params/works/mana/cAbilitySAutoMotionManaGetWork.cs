namespace Veylorn;

/// <summary>Gives orbs for every so many sympathy skills of the party.</summary>
internal sealed class cAbilitySAutoMotionManaGetWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row)
{
    int execCount;

    public bool IsUsedUp => BattleParam.IsUsedUp(execCount, Row.param2);
    public bool IsDue => Unit._isActive && Unit.SympathySkillCount >= (int)Row.param3 && !IsUsedUp;

    public void Pay()
    {
        execCount++;
        Unit.SympathySkillCount = 0;
        Owner.PayManaByType((int)Row.param1, (int)Row.param5, Row.iParam1);
    }
}
