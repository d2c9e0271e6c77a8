/*
 * Converts gauge points into bonuses: each method lists the kinds it counts with the worth of one
 * point, and Sum adds up the gauges that match. A kind that no gauge has gives 0, and two gauges
 * of one kind both count. Attack, guard, heal and HP come out as whole numbers, the rest as
 * fractions.
 */
using System.Numerics;
using static Veylorn.WeaponParamType;

namespace Veylorn;

/// <summary>The points on a weapon's three gauges, and what a point of each kind and grade is worth.</summary>
internal readonly struct WeaponPoints((WeaponParamType Kind, int Points)[] gauges)
{
    public int calc_weaponAtk() => Sum((Atk_Bonus, 100), (Atk_BonusPlus, 130), (Atk_BonusPlus2nd, 170));
    /// <summary>
    /// The weight kinds count here and again in calc_weaponWeight: 10 points of Weight_Up give 30
    /// guard and 0.3 weight.
    /// </summary>
    public int calc_weaponGuard() => Sum((Def_Bonus, 30), (Def_BonusPlus, 39), (Def_BonusPlus2nd, 51), (Weight_Up, 3), (Weight_UpPlus, 4), (Weight_UpPlus2nd, 5));
    public float calc_weaponCritical() => Sum((Cri_Bonus, 0.005f), (Cri_BonusPlus, 0.0065f), (Cri_BonusPlus2nd, 0.0085f));
    public int calc_weaponHeal() => Sum((Heal_Up, 1), (Heal_UpPlus, 2), (Heal_UpPlus2nd, 3));
    public float calc_weaponHealArea() => Sum((HealArea_Up, 0.03f), (HealArea_UpPlus, 0.04f), (HealArea_UpPlus2nd, 0.05f));
    public int calc_weaponHP() => Sum((Shield_MaxHp, 60), (Shield_MaxHpPlus, 80), (Shield_MaxHpPlus2nd, 100));
    public float calc_weaponContAtk() => Sum((Cont_Atk, 0.01f), (Cont_AtkPlus, 0.015f), (Cont_AtkPlus2nd, 0.02f));
    public float calc_weaponSkillAtk() => Sum((Skill_Bonus, 0.01f), (Skill_BonusPlus, 0.015f), (Skill_BonusPlus2nd, 0.02f));
    public float calc_weaponMove() => Sum((Move_Up, 0.01f), (Move_UpPlus, 0.015f), (Move_UpPlus2nd, 0.02f));
    public float calc_weaponWeight() => Sum((Weight_Up, 0.03f), (Weight_UpPlus, 0.04f), (Weight_UpPlus2nd, 0.05f));
    public float calc_weaponPhysical() => Sum((PhysicalDmg_Down, 0.006f), (PhysicalDmg_DownPlus, 0.008f), (PhysicalDmg_DownPlus2nd, 0.01f));
    public float calc_weaponMagical() => Sum((MagicalDmg_Down, 0.006f), (MagicalDmg_DownPlus, 0.008f), (MagicalDmg_DownPlus2nd, 0.01f));
    public float calc_weaponBadStatus() => Sum((BadStatus_Recover, 0.015f));

    /// <summary>
    /// T follows from the table, so a table of whole numbers is added up in int, without rounding;
    /// the points are converted to T for the product.
    /// </summary>
    T Sum<T>(params ReadOnlySpan<(WeaponParamType Kind, T PerPoint)> grades) where T : INumber<T>
    {
        var sum = T.Zero;
        foreach (var grade in grades)
            foreach (var gauge in gauges)
                if (gauge.Kind == grade.Kind)
                    sum += T.CreateTruncating(gauge.Points) * grade.PerPoint;
        return sum;
    }
}
