namespace Veylorn;

/// <summary>Heals a unit when it is hit in a certain way, and wards off the statuses of such a hit.</summary>
internal sealed class cAbilityDamageHealWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateAbilityDamageHeal)
{
    float _waitTime;

    public override void Update(float dt) => RunsOut(ref _waitTime, dt);

    public bool Matches(long attackFlag, eDamageType damageType, bool isGuard) =>
        (isGuard || Row.param5 != 0) && Allows(Row.param0, damageType == eDamageType.Skill) && Allows(Row.param1, attackFlag.Has(ATTACK_FLAG.ISMAGIC))
        && _waitTime <= 0;

    public void Heal(long attackFlag)
    {
        if ((attackFlag.Has(ATTACK_FLAG.ISBULLET) ? Row.param3 : Row.param2) is not (> 0 and var amount))
            return;
        _waitTime = Row.param4;
        Unit.Heal((int)amount, Row.flag, healer: Unit);
    }

    /// <param name="filter">1 for hits that are not so, 2 for those that are, else both.</param>
    static bool Allows(float filter, bool isSo) => (int)filter != (isSo ? 1 : 2);
}
