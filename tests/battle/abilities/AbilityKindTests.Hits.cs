/*
 * Tests rows that act at a moment instead of all the time: as a hit lands, as it is taken, when a
 * wave starts and when a unit falls. Helpers cause that moment directly and return what changed,
 * mostly as lost HP, a status or a support factor. Dealt and Taken also serve other tables of this
 * class, so a change to them reaches further than the hits tested here. Several cases depend on
 * the order within them, because a kill, a revival or an added-up hit leaves its mark on the
 * shared units.
 */
namespace Veylorn.Tests;

// The kinds that a hit, a heal, a death or a new wave reads on its way.
public sealed partial class AbilityKindTests
{
    /// <summary>
    /// SlowFlag is the bit that rows write as flag=128, so FlagAdvance, ExtraGuard and LowStatus
    /// answer a blow that carries it.
    /// </summary>
    const long SlowFlag = 128, MagicFlag = 1024;

    /// <summary>
    /// Reads HP right after the call, with no frame between, so healing over time cannot blur the
    /// result.
    /// </summary>
    static int Dealt(eDamageType type)
    {
        var before = Hp(Foe);
        Me.Attack(type, Foe, 1000, 0, 0);
        return before - Hp(Foe);
    }

    /// <summary>
    /// The blow comes from Foe and meets the rows of Me; flags stay 0 unless a case tests an
    /// element or a status.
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
        return (With(eDamageType.Normal), With(eDamageType.Critical), With(eDamageType.Skill));

        static bool With(eDamageType type)
        {
            // Each kind of hit starts from a clean foe, so its answer does not depend on the hits
            // before it.
            Foe._charaStatus.ResetStatus(false, false);
            Dealt(type);
            return Foe._charaStatus.isPoison;
        }
    }

    /// <summary>
    /// Clears a pending counter and puts the foe one unit to the left, in reach. Counter 1 2 .5
    /// then gives "500 2": half the damage, and a rate of 2 for the blow in return.
    /// </summary>
    static object Countered()
    {
        (Foe.Position, Me._isCounterReq) = (Me.Position with { X = Me.Position.X - 1 }, false);
        Me.UpdateNearEnemyListForce();
        return (Taken(), Me._counterRate);
    }

    /// <summary>
    /// Wounds the party first, since a heal could not show on full HP, and looks after the bonuses
    /// have been handed out.
    /// </summary>
    static object NewWave(Func<object> look)
    {
        Party.ForEach(unit => unit._param.hp = unit == Friend ? 4000 : 5000);
        Side.ExecWaveBonus();
        return look();
    }

    /// <summary>
    /// Returns a function, so the kill happens when the case runs and not while the table is built.
    /// </summary>
    static Func<object> Slain(Func<object> look, int stageFlags = 0) => () =>
    {
        // Written even when it is 0, so that the 8 of one case does not stay on for the next.
        DataManager.battleinfo.get(1)!.flag = stageFlags;
        // Twice the foe's 10,000 HP, so the blow kills even when a row or a guard takes some of
        // it.
        Strike(Me, Foe, 20_000);
        return look();
    };

    static bool Staggers(CharaBehavior attacker, CharaBehavior target)
    {
        // Back to waiting first; a stagger requested by an earlier hit would otherwise be read as
        // the answer to this one.
        target.reqStateSpeed(eCharaState.Wait, 1);
        attacker.Attack(eDamageType.Skill, target, 1000, 0, 0);
        return target._isStateReq == eCharaState.DamageS;
    }

    static object Regained() => (Hp(Me) - 5000, Hp(Friend) - 4000);

    /// <summary>
    /// HighCritical and Always3 are tested together on one critical hit, while AntiStealHP sits on
    /// the foe and halves what Me draws: 100 becomes 50.
    /// </summary>
    Case[] TheAttackersRowsShapeAHit =>
    [
        new("ExtraFlag 1 flag=64", Poisons, "True True False"),
        new("CriticalFlag 1 flag=64", Poisons, "False True False"),
        new("ArtsFlag 1 flag=64", Poisons, "False False True"),
        new("ManaArtsFlag 1 0 2 i0=1 flag=64", () => (Poisons(), After(() => Orbs(2), Poisons)()), "False False False False False True"),
        new("HighCritical 2; Always3 0 1 1 1 1 0 1.75", () => Dealt(eDamageType.Critical), "2250"),
        new("StealHP .1 .2 .3", () => { My.hp = 5000; Dealt(eDamageType.Normal); Dealt(eDamageType.Skill); return Hp(Me); }, "5400"),
        By(() => Foe, "AntiStealHP .5 0 0 999", () => { My.hp = 5000; Give(Me, "StealHP .1"); Dealt(eDamageType.Normal); return Hp(Me); }, "5050"),
        new("FlagAdvance 1 .5 1 1 1 1 flag=128", () => { Strike(Me, Foe, flags: SlowFlag); return Foe._charaStatus._slowTime; }, "30"),
        new("FlagAdvancePlus 1 -.1 .2 -.3 0 1 flag=64; FlagAdvancePlus 1 .5 0 0 0 2 flag=64", () =>
        {
            // The poison brings the first row's changes with it: -.1 gives 0.9, -.3 gives 0.7 and
            // .2 gives 1.2. The second row, which ends in 2, adds nothing.
            Strike(Me, Foe, flags: ATTACK_FLAG.POISON.Bit());
            // Support is read once before the poison is healed and once after, which shows that
            // the changes end with it.
            return (Support(Foe), After(() => Foe._charaStatus.CalcHeal(ATTACK_FLAG.POISON.Bit(), 0), () => Support(Foe))());
        }, $"0.9 0.7 1.2 0 0 {Nothing}"),
    ];

    /// <summary>
    /// FalterGuard .85 fits the HP after each hit: 9000 of 10,000 is above the share and holds,
    /// 8000 is below it and staggers.
    /// </summary>
    Case[] TheTargetsRowsSoftenIt =>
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
        new("AntiGuardBreak 1 300 0; AntiGuardBreak 0 100 1; AntiGuardBreak 1 50 2", () =>
        {
            Strike(Foe, Friend, flags: ATTACK_FLAG.GUARD_BREAK.Bit());
            // A guard break on Me loses 300 and 100, which leaves 600. On Friend the row of 300
            // counts alone, which leaves 700, and the row of 50 reaches neither.
            return (Taken(), Taken(ATTACK_FLAG.GUARD_BREAK.Bit()), 10_000 - Hp(Friend));
        }, "1000 600 700"),
        new("FalterGuard .85", () => (Staggers(Foe, Me), Staggers(Foe, Me)), "False True"),
        By(() => Foe, "SuperArmor 2500 1 1; SuperArmor 100 1 1", () =>
        {
            (Foe._bSkillAction, Foe.SuperArmorDamage) = (true, 0);
            // Damage adds up against the armour of 2500: this blow and the next make 2000, which
            // holds, and the third makes 3000, which staggers. The row of 100 does not lower the
            // limit.
            Strike(Me, Foe);
            return (Staggers(Me, Foe), Staggers(Me, Foe));
        }, "False True"),
        // The last: nothing can hurt the revived for a while.
        new("Guts 0 0 0 0 1000 1", () => { Strike(Foe, Me, 20_000); return Hp(Me); }, "1000"),
    ];

    /// <summary>
    /// Rows for support can name whom they mean: WaveSupport with i0=2 leaves Me at 1 1 1 0 0 and
    /// raises Friend. A shield of .25 lets 750 of 1000 through.
    /// </summary>
    Case[] AWaveOrAFallBringsItsBonuses =>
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
        By(() => Reserve, "BackupBarrier 0 .25 2 4 15", () => NewWave(() => Taken()), "750"),
        new("EntryBarrier 0 .25 2", () => { Side.setEntryAbility(Me); return Taken(); }, "750"),
        new("Revenge 20 .3", () => { Me.ExecDeadBonus(); return Me._charaStatus._support_SupportAttack; }, "1.3"),
        new("Heal .02 1", () => Healed(2.5f), "600 0"),
        new("ToflaExtend 2 i1=3", () => Battle.GetToflaHelpMana()[^1], "24 True"),
        new("WaveScrapConvert 1 1 1 1 5 1 i0=2", () => { Scraps(4); return NewWave(() => (ScrapCount(), Yellow(), Gauge.GetCurrentBoostManaNum())); }, "2 2 2"),
        new("WaveScrapConvert 1 0 0 1 i0=4", () => { My.jobType = JOB_TYPE.ALMIGHTY; Scraps(1); return NewWave(() => (ScrapCount(), Gauge.GetManaType(0))); }, "0 1"),
        new("WaveScrapConvert 1 1 -1 0 2", () => { Scraps(4); BossWave(); return NewWave(ScrapCount); }, "1"),
        new("SubAppearanceUp 9 .1 .2 -.3 .04 .05 15 2 i0=2 flag1=64", After(() => { Poison(Friend); Me.ExecSubEntryBonus(); },
            () => (Supports(), Friend._charaStatus.isPoison, Me._charaStatus.GetExtraResourceParam()._num)), $"{Nothing} 1.1 1.2 0.7 0.04 0.05 False 2"),
        new("VeylornPowerExtend 2 .1 .2 .3 -.15 .05 9 .06 .07", () =>
        {
            (My.hp, Friend._param.hp) = (5000, 4000);
            // HP was set to the values that Regained subtracts, without NewWave. Friend regains
            // 500, which is .05 of 10,000, and Me nothing.
            Side.ExecAbilityVeylornSkillBonus();
            var sum = Friend._charaStatus.Support3;
            return (Regained(), sum._attackNormal, sum._attackSkill, sum._move, sum._defense, sum._critical, sum._criticalDmgRate);
        }, "0 500 1.1 1.2 1.3 0.85 0.06 0.07"),
    ];

    // No frame passes after a kill, so the foe stays on the field for the next case.
    Case[] AKillPays =>
    [
        new("ManaHunter 1 0 0 0 0 0 0 0 0 3 i0=3; ManaHunter 1 0 0 0 0 0 0 0 0 3 i0=3", Slain(Loot), "1 24 1"),
        new("ManaHunter 0 0 0 0 0 1 3 0 0 1 i0=2", Slain(Loot, stageFlags: 8), "1 16 1"),
        new("ManaHunter 0 1 1 1 1 0 3; ManaHunter 0 0 0 0 0 1 2 0 0 2 i0=3", Slain(OrbCount, stageFlags: 8), "0"),
        By(() => Friend, "KillUpPlusAll 0 .1 .2 -.3 9 .04 .05 .1 1; KillUpPlusAll 0 .5 0 0 9", () => { My.hp = 5000; return Slain(() => (Support(Me), Hp(Me)))(); },
            "1.1 1.2 0.7 0.04 0.05 6000"),
        new("KillUpPlusAll 2 .1 .2 -.3 9; KillUpPlusAll 2 .5 0 0 9 i0=16", Slain(() => Support(Me)), "1.1 1.2 0.7 0 0"),
        new("KillUp 0 .1 .2 .3; KillUpPlus 0 .1 .2 -.3; KillUpPlus 2 .5", Slain(() => (Stats(Me), Support(Me))), "1.1 1.2 0.7 0 0 1.1 1.2 0.7 0 0"),
        // The last: it brings new foes. The second row is for a generation that there is not.
        By(() => Foe, "Division -1 3 1; Division -1 2 0; Division 90001 1 1",
            Slain(() => string.Join(" ", Enemies.Skip(1).Select(part => $"{part._param.cid}/{part._nGeneration}"))), "90001/1 90001/1 90001/1 90001/1"),
    ];
}
