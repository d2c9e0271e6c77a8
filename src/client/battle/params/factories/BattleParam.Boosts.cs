using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// The abilities that change base values for good, in place of being folded in at each query.
public sealed partial class BattleParam
{
    float _fastAttackRate = 1;
    /// <summary>Seconds that an enemy's wave entry adds to its wait.</summary>
    float _attackSpeedAddend;

    /// <summary>Runs again whenever a row comes or goes: the same rows must give the same values.</summary>
    /// <param name="defAttack">The attack before abilities; 0 keeps the one that is known.</param>
    public void ability_upskilling(int defAttack)
    {
        if (_CharaParameter is not { } row)
            return;
        var fast = GetAbility_ParamN(FastAttack, 1, high: true);
        ReplaceAttack(defAttack, fast?.param1 ?? 1);
        attackSpeed = (fast?.param0 ?? row.atkspeed) + _attackSpeedAddend;

        shotSpeed = GetAbility_ParamN(ABILITY_TYPE.Bullet, 1, high: true) is { param1: not 0 } bullet ? bullet.param1 : row.shotspeed;
        (noramlBulletEffName, noramlBulletSEName) = (BulletName(0), BulletName(1));
        (criticalBulletEffName, criticalBulletSEName) = (BulletName(2), BulletName(3));

        (criticalRate, attackFlag) = updateAbilityCriticalRateTypeCriticalRate(row.critical, row.attackflag);
        criticalRate += weaponCriticalRate + _condition_critical;

        skillCost = GetAbility_ParamN(SpCostdown, 1, high: true) is { } cut ? Math.Max(row.skill_cost - (int)cut.param0, 1) : row.skill_cost;

        string BulletName(int text) => GetLastAbility_StrN(ABILITY_TYPE.Bullet, text) ?? "";
    }

    (float Rate, long Flags) updateAbilityCriticalRateTypeCriticalRate(float rate, long flags)
    {
        foreach (var row in GetAbilityList(CriticalRate))
            (rate, flags) = (rate + row.param0, flags | row.flag);
        foreach (var row in GetAbilityList(Always3))
            rate += row.param5;
        return (rate, flags);
    }

    void ReplaceAttack(int defAttack, float rate)
    {
        if (defAttack > 0)
            defaultAtk = defAttack;
        else if (rate == _fastAttackRate)
            return;
        // A division, a mutation or a buddy's level has changed the attack since; that must not be lost.
        else if (_fastAttackRate != 0 && normalAtk != SaturationUtils.CastToInt(_fastAttackRate * defaultAtk))
            defaultAtk = SaturationUtils.CastToInt(normalAtk / _fastAttackRate);
        _fastAttackRate = rate;
        normalAtk = rate == 1 ? defaultAtk : SaturationUtils.CastToInt(rate * defaultAtk);
    }

    /// <summary>The growth of buddies and heroes, which have no card of their own.</summary>
    public void SetupAlwaysAbility(float exAtkRate, float exHpRate, int limit_break)
    {
        if (!haveAbilityFlags(s_listSetupAlwaysAbility))
            return;
        foreach (var row in GetAbilityList(AlwaysLvUp))
        {
            SetFullHp(SaturationUtils.CastToInt(row.param3 * limit_break * exHpRate + (row.param1 * lv * exHpRate + hpMax)));
            SetAttack(row.param2 * limit_break * exAtkRate + (row.param0 * lv * exAtkRate + normalAtk));
        }
        updateAbilityAlwaysTypeHP(TargetEneset, TargetRaidID, Always, Always3);
    }

    void updateAbilityAlwaysTypeHP(params ReadOnlySpan<ABILITY_TYPE> factors)
    {
        foreach (var kind in factors)
            foreach (var row in GetAbilityList(kind))
                SetFullHp(HpShare(row.param4));
        foreach (var row in GetAbilityList(Always2))
            AddHp((int)row.param5);
    }
}
