/*
 * Prepares battles in which damage and movement can be predicted to the point. Meet starts a
 * battle, strips the units of abilities and chance as they appear, waits for their arrival and
 * sets Hero and Foe, so it comes before the other helpers. A test then moves units with Put or
 * PutBefore, adds abilities with Give, and lets a unit act with Wake. Strike and Inflict send hits
 * directly, without waiting for a unit to attack.
 */
using System.Numerics;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

/// <summary>A battle whose units are placed and numbered by the test.</summary>
public abstract class UnitTest : BattleTest
{
    protected const int Fog = 90001;

    protected CharaBehavior Hero { get; private set; }
    protected CharaBehavior Foe { get; private set; }

    /// <summary>
    /// The sum equals the union of the bits as long as the flags differ; one given twice would
    /// carry into another bit. No flags give 0.
    /// </summary>
    protected static long Flags(params ATTACK_FLAG[] flags) => flags.Sum(static flag => flag.Bit());
    protected static int Lost(CharaBehavior unit) => unit._param.hpMax - unit._param.hp;

    /// <summary>Returns when all have arrived. They are plain, have 3000 HP, and only stand there until <see cref="Wake"/>.</summary>
    protected void Meet(int[]? party = null, int foes = 1, EnesetList? wave = null)
    {
        Start(party ?? [Sword], wave ?? Wave([.. Enumerable.Range(0, foes).Select(static lane => Enemy(Fog, (lane + 1) % 3))]));
        Stage.WaitUntil(() =>
        {
            // This runs on each poll, since units may join the battle at different times.
            foreach (var unit in Battle.GetAllCharaList().Where(static unit => unit._behaviorArray.Length > 2))
                MakePlain(unit);
            return Enemies.Count == foes && Battle.GetAllCharaList().TrueForAll(static unit => unit.CanBeFound && unit._exBehavior is null);
        }, 30);
        (Hero, Foe) = (Party[0], Enemies[0]);
        // The first of a side stands in lane 1, the second in lane 2, the third in lane 0; a
        // fourth would share lane 1.
        foreach (var unit in Battle.GetAllCharaList())
            Put(unit, unit.IsPlayer ? 5 : 0, (Battle.GetAllCharaList(unit._type).IndexOf(unit) + 1) % 3);
        Play(0.1f);
    }

    protected static void Put(CharaBehavior unit, int column, int lane)
    {
        // Position and both targets change together, or the unit would walk off towards an old
        // one.
        unit.Position = unit._moveTarget = unit._returnTarget = GroundManager.GetPos(column, lane);
        unit.resetRequestTarget();
    }

    protected static void PutBefore(CharaBehavior unit, CharaBehavior other) => unit.Position = unit._returnTarget = other.Position + Vector3.UnitX * other.Forward;

    protected static void Wake(CharaBehavior unit, MOVE_TYPE? move = null, BATTLE_TYPE? battle = null)
    {
        (unit._param.moveType, unit._param.battleType) = (move ?? unit._param.moveType, battle ?? unit._param.battleType);
        unit.AIClassSetup(unit._type);
    }

    protected static void Give(CharaBehavior unit, params skillParameter[] rows)
    {
        // New rows follow those already there, so repeated calls add up. The list must be complete
        // before the two restarts.
        unit._param.setListSkill([.. unit._param.getListSkill(), .. rows]);
        unit._param.RestartAbilities();
        unit._charaStatus.Start();
    }

    protected static void Inflict(CharaBehavior unit, params ATTACK_FLAG[] flags) => CharaBehavior.AttackOther(eDamageType.Force, unit, 1, 0, Flags(flags));

    /// <summary>What the hit takes of the target's HP.</summary>
    protected static int Strike(CharaBehavior attacker, CharaBehavior target, int damage, eDamageType type = eDamageType.Normal, params ATTACK_FLAG[] flags)
    {
        var before = target._param.hp;
        attacker.Attack(type, target, damage, 0, Flags(flags));
        return before - target._param.hp;
    }

    protected void Until(Func<bool> condition, float seconds = 20) => Stage.WaitUntil(condition, seconds);

    static void MakePlain(CharaBehavior unit)
    {
        var param = unit._param;
        param.setListSkill([]);
        param.RestartAbilities();
        param.SetFullHp(3000);
        (param.normalAtk, param.weaponAtk, param.guardBonus, param.guardRate, param.criticalRate) = (100, 0, 0, -1, -1);
        unit.SetBehaviours(eBehaviorMode.Wait);
    }
}
