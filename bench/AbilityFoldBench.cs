/*
 * Times the folding of twelve ability rows into six stats, against a plain loop over the same
 * rows. Setup runs once, outside the measured time: it builds the rows, keeps them for ByHand and
 * hands the same array to the unit for SixStats. Each benchmark returns the sum of its stats, so
 * the runtime can't drop the work as unused.
 */
using BenchmarkDotNet.Attributes;
using static Veylorn.ABILITY_TYPE;

namespace Veylorn.Bench;

/// <summary>All that one hit asks of a unit with twelve abilities. It must allocate nothing.</summary>
[MemoryDiagnoser]
public class AbilityFoldBench
{
    static readonly ABILITY_TYPE[] Kinds =
        [Always, Always3, LowHP, HighHP, FullHP, BossBattle, TargetStage, HoldMana, ManaCountUp, SuperSkillFull, HyperModeUp, HitNormal];

    readonly BattleParam _unit = new() { hyperGauge = 500, sskillGauge = 1000 };
    skillParameter[] _rows = [];

    [GlobalSetup]
    public void Setup()
    {
        _rows = [.. Kinds.Select(kind => new skillParameter { ability = kind, param1 = 1.1f, param2 = 1.05f, param3 = 0.9f, param4 = 0.01f, param6 = 1 })];
        _unit.SetFullHp(3000);
        _unit.setListSkill(_rows);
        _unit.setupAbility();
    }

    /// <summary>The same six stats from the same rows, without conditions, works or party.</summary>
    [Benchmark(Baseline = true)]
    public float ByHand()
    {
        // Factors start at 1 and sums at 0, so a list without rows would change nothing. Twelve
        // equal rows bring attack to 1.1 to the 12th power, about 3.14, and critical to 12 × 0.01
        // = 0.12.
        float attack = 1, move = 1, defence = 1, critical = 0, damage = 0, speed = 1;
        foreach (var row in _rows)
        {
            (attack, move, defence) = (attack * row.param1, move * row.param2, defence * row.param3);
            (critical, damage, speed) = (critical + row.param4, damage + row.param5, speed * row.param6);
        }
        return attack + move + defence + critical + damage + speed;
    }

    [Benchmark]
    public float SixStats() =>
        _unit.GetAbilityAttack(eCharaType.PLAYER, null, true, eDamageType.Normal)
        + _unit.GetAbilityWalkSpeed(eCharaType.PLAYER)
        + _unit.GetAbilityDefence(eCharaType.PLAYER, null, true, eDamageType.Normal)
        + _unit.GetAbilityCritical(eCharaType.PLAYER, null, true, eDamageType.Normal)
        + _unit.GetAbilityCriticalDmgRate(eCharaType.PLAYER, null, true, eDamageType.Normal)
        + _unit.GetAbilityAtkSpeedRate();
}
