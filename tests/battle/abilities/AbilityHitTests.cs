/*
 * Checks rules of ability rows in table form: a case holds the text of a row, a function that
 * provokes it and the values expected back, joined by spaces. Dealt and Taken land one hit and
 * return the HP it cost, while Poisons, Countered and NewWave first set up the situation that a
 * kind waits for. They all work on shared units such as Me, Foe and Friend, so a helper assigns or
 * resets the state it depends on before it acts.
 */
namespace Veylorn.Tests;

/// <summary>The kinds that a hit, a heal, a death or a new wave reads on its way.</summary>
public sealed class AbilityHitTests : AbilityTest
{
    const string Nothing = "1 1 1 0 0";
    /// <summary>
    /// With bit 1024 on the hit, Resist .5 .25 goes by its second rate: the blow costs 250 instead
    /// of 500.
    /// </summary>
    const long SlowFlag = 128, MagicFlag = 1024;

    /// <summary>
    /// Compares HP before and after instead of assuming a full bar, so a case may call it several
    /// times in a row.
    /// </summary>
    static int Dealt(eDamageType type)
    {
        var before = Hp(Foe);
        Me.Attack(type, Foe, 1000, 0, 0);
        return before - Hp(Foe);
    }

    /// <summary>
    /// A plain blow costs 1000 here, so a result of 250 can be read directly as a rate of .25.
    /// </summary>
    static int Taken(long flags = 0)
    {
        var before = Hp(Me);
        Strike(Foe, Me, flags: flags);
        return before - Hp(Me);
    }

    /// <summary>Whether a blow, then a critical one, then a skill has left the foe poisoned.</summary>
    static object Poisons()
    {
        return (By(eDamageType.Normal), By(eDamageType.Critical), By(eDamageType.Skill));

        static bool By(eDamageType type)
        {
            // Poison left by the blow before would otherwise pass for the work of this one.
            Foe._charaStatus.ResetStatus(false, false);
            Dealt(type);
            return Foe._charaStatus.isPoison;
        }
    }

    static object Countered()
    {
        (Foe.Position, Me._isCounterReq) = (Me.Position with { X = Me.Position.X - 1 }, false);
        // The foe has just been moved to within one unit, so the list of near enemies is rebuilt
        // before the blow lands.
        Me.UpdateNearEnemyListForce();
        // The tuple is filled from left to right, so the rate is read after the blow that sets it.
        return (Taken(), Me._counterRate);
    }

    static object NewWave(Func<object> look)
    {
        // Friend starts lower than the rest, so a heal for one unit shows whom it chose:
        // WaveHealOne gives "0 2500".
        Party.ForEach(unit => unit._param.hp = unit == Friend ? 4000 : 5000);
        Side.ExecWaveBonus();
        return look();
    }

    /// <summary>
    /// Subtracts the HP that NewWave hands out, so the numbers in both must change together.
    /// </summary>
    static object Regained() => (Hp(Me) - 5000, Hp(Friend) - 4000);

    /// <summary>
    /// StealHP .1 .2 .3 returns 100 from the normal hit and 300 from the skill, which takes 5000 to
    /// 5400.
    /// </summary>
    [Fact]
    public void TheAttackersRowsShapeAHit() => Check(
    [
        new("ExtraFlag 1 flag=64", Poisons, "True True False"),
        new("CriticalFlag 1 flag=64", Poisons, "False True False"),
        new("ArtsFlag 1 flag=64", Poisons, "False False True"),
        new("ManaArtsFlag 1 0 2 i0=1 flag=64", () => (Poisons(), After(() => Orbs(2), Poisons)()), "False False False False False True"),
        new("HighCritical 2; Always3 0 1 1 1 1 0 1.75", () => Dealt(eDamageType.Critical), "2250"),
        new("StealHP .1 .2 .3", () => { My.hp = 5000; Dealt(eDamageType.Normal); Dealt(eDamageType.Skill); return Hp(Me); }, "5400"),
        new("StealHP .1", () => { My.hp = 5000; Give(Foe, "AntiStealHP .5 0 0 999"); Dealt(eDamageType.Normal); return Hp(Me); }, "5050"),
        new("FlagAdvance 1 .5 1 1 1 1 flag=128", () => { Strike(Me, Foe, flags: SlowFlag); return Foe._charaStatus._slowTime; }, "30"),
    ]);

    /// <summary>
    /// FlagDefense .5 100 halves first and subtracts then: 1000 becomes 500, then 400. The other
    /// order would give 450.
    /// </summary>
    [Fact]
    public void TheTargetsRowsSoftenIt() => Check(
    [
        new("HighGuard .25", () => { My.guardRate = 1; return Taken(); }, "250"),
        new("Resist .5 .25", () => (Taken(), Taken(MagicFlag)), "500 250"),
        new("ResistWeakRate .5 1.5", () => { My.weakFlag = 1; return Taken(ATTACK_FLAG.FIRE.Bit()); }, "1500"),
        new("FlagDefense .5 100 flag=2", () => (Taken(), Taken(ATTACK_FLAG.FIRE.Bit())), "1000 400"),
        new("Fire; Ice", () => (Taken(ATTACK_FLAG.FIRE.Bit()), Taken(ATTACK_FLAG.ICE.Bit())), "500 500"),
        new("ExtraGuard flag=128", () => { Taken(SlowFlag); return Me._charaStatus._slowTime; }, "0"),
        new("ManaCostDefense 0 .5", () => { Foe.Attack(eDamageType.Skill, Me, 1000, 0, 0); return (Hp(Me), Taken()); }, "9500 1000"),
        new("LowStatus .25 flag=128", () => { Taken(SlowFlag); return Me._charaStatus._slowTime; }, "15"),
        new("LowPush .25", () => { Foe.Attack(eDamageType.Normal, Me, 1, 2, 0); return Me._charaStatus._pushedPower; }, "0.5"),
        new("Counter 1 2 .5", Countered, "500 2"),
        new("CriticalCounter 1 3 .25", Countered, "250 3"),
        new("Guts 0 0 0 0 1000 1", () => { Strike(Foe, Me, 20_000); return Hp(Me); }, "1000"),
    ]);

    /// <summary>
    /// Rates of healing are shares of the full 10,000 HP, so .25 restores 2500.
    /// </summary>
    [Fact]
    public void AWaveOrAFallBringsItsBonuses() => Check(
    [
        new("WaveUp 0 .1 .2 .3; WaveUp 0 .5 0 0 .75 1", () => NewWave(() => Stats(Me)), "1.1 1.2 0.7 0 0"),
        new("WaveUp2 1 .1 .2 .3 .04 .05", () => NewWave(() => Stats(Me)), "1.1 1.2 0.7 0.04 0.05"),
        new("WaveSupport 9 .1 .2 -.3 .04 15 0 0 .05 i0=2", () => NewWave(() => (Support(Me), Support(Friend))), $"{Nothing} 1.1 1.2 0.7 0.04 0.05"),
        new("WaveSupportAll 9 .1 .2 -.3 .04 0 .05 i0=2", () => NewWave(() => Support(Friend)), "1.1 1.2 0.7 0.04 0.05"),
        new("WaveHeal .25", () => NewWave(Regained), "2500 0"),
        new("WaveHealAll .25", () => NewWave(Regained), "2500 2500"),
        new("WaveHealOne .25", () => NewWave(Regained), "0 2500"),
        new("WaveHealTarget .25 1 0 15 i0=2", () => NewWave(Regained), "0 2500"),
        new("WaveShield 0 .25 2 4 15", () => NewWave(() => Taken()), "750"),
        new("", () => { Give(Reserve, "BackupBarrier 0 .25 2 4 15"); return NewWave(() => Taken()); }, "750"),
        new("EntryBarrier 0 .25 2", () => { Side.setEntryAbility(Me); return Taken(); }, "750"),
        new("Revenge 20 .3", () => { Me.ExecDeadBonus(); return Me._charaStatus._support_SupportAttack; }, "1.3"),
        new("Heal .02 1", () => Healed(2.5f), "600 0"),
        new("ToflaExtend 2 i1=3", () => Battle.GetToflaHelpMana()[^1], "24 True"),
        // The last: it takes the foe off the field.
        new("KillUp 0 .1 .2 .3; KillUpPlus 0 .1 .2 -.3", () => { Strike(Me, Foe, 20_000); return (Stats(Me), Support(Me)); }, "1.1 1.2 0.7 0 0 1.1 1.2 0.7 0 0"),
    ]);
}
