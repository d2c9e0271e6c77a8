/*
 * Multiplies the EnemyCount rows that apply to the given unit into one factor, each row growing
 * with the foes now fighting.
 */
namespace Veylorn;

// What this unit's rows give to a unit of its side, growing with the number of foes.
public sealed partial class BattleParam
{
    public int GetEnemyCount() => Members.Fighting(OtherSide).Count();

    /// <summary>
    /// With param0 at 1 and param3 at 0.1, four foes give 1.4; the growth stops at 2, so thirty
    /// give 3.
    /// </summary>
    public float GetEnemyCount_attack(CharaBehavior attacker) => FoldEnemyCount(attacker, static (row, n) => row.param0 + Math.Clamp(row.param3 * n, -0.5f, 2));
    public float GetEnemyCount_move(CharaBehavior attacker) => FoldEnemyCount(attacker, static (row, n) => row.param1 + Math.Clamp(row.param4 * n, -0.5f, 2));
    /// <summary>
    /// The growth is subtracted, so a positive param5 lowers the factor, by 0.5 at most.
    /// </summary>
    public float GetEnemyCount_def(CharaBehavior attacker) => FoldEnemyCount(attacker, static (row, n) => row.param2 - Math.Clamp(row.param5 * n, -2, 0.5f));

    /// <summary>
    /// A param6 of 1 serves each unit that matches, 0 only the owner; other whole numbers serve
    /// nobody.
    /// </summary>
    bool CheckEnemyCountParam(skillParameter row, CharaBehavior attacker) =>
        ((int)row.param6 == 1 || (int)row.param6 == 0 && attacker._param == this) && attacker._param.Matches(row.iParam0, row.flag, row.param7);

    float FoldEnemyCount(CharaBehavior attacker, Func<skillParameter, int, float> factor)
    {
        var rate = 1f;
        foreach (var row in GetAbilityList(ABILITY_TYPE.EnemyCount))
            if (CheckEnemyCountParam(row, attacker))
                rate *= factor(row, GetEnemyCount());
        return rate;
    }
}
