/*
 * Checks rows that raise a unit's figures, heal, arm attacks, fill gauges or give orbs as time
 * passes or events occur. Each case looks at the shared static units and gauge after some steps,
 * and the result, nested tuples and all, is compared as one line of figures. Helpers such as
 * Kills, Guard, Chains and Sympathy report an event straight to the game's code, while In, Walk
 * and Unseen let the battle run. Tuple elements are evaluated from left to right, so their order
 * is the timeline of a case and can't be changed freely.
 */
using System.Numerics;

namespace Veylorn.Tests;

// The kinds that count, wait or answer an event.
public sealed partial class AbilityKindTests
{
    static object Supports() => (Support(Me), Support(Friend));
    static object OrbCount() => Gauge.GetCurrentManaNum();
    /// <summary>
    /// Each hit is for 1, so a case can count many of them while the foe's hp stays all but whole.
    /// </summary>
    static void Hits(int count) => Times(count, () => Strike(Me, Foe, 1));
    static void Guard() => My.incGuardNum(Foe, eGuardType.kGuard);
    /// <summary>
    /// Reports a kill without touching the foe's hp, so one foe can be killed any number of times.
    /// Both calls are made for each kill, but the damage type goes only to the first.
    /// </summary>
    static void Kills(int count, eDamageType type = eDamageType.Normal) => Times(count, () => { My.deathEnemy(Foe, type); My.OnKilledAbilityCommon(Foe, Me); });

    void Walk()
    {
        Me.SetState(eCharaState.Walk);
        // Eight steps of 0.35 come to 2.8, and the stage runs after each so that the movement is
        // noticed. MoveUp with a step of 1 and a gain of .1 therefore counts two whole steps and
        // gives 1.2.
        Times(8, () => { Me.Position += new Vector3(0.35f, 0, 0); Stage.Run(); });
    }

    /// <summary>
    /// The link is set from both sides, as each call tells only one unit of its buddy.
    /// </summary>
    static void Pair()
    {
        Me.SetBuddyChara(Friend, false);
        Friend.SetBuddyChara(Me, false);
    }

    /// <summary>
    /// Gives back a function and plays nothing yet. A case can take it as it is, but inside a
    /// running case it needs a further () to be carried out.
    /// </summary>
    Func<object> In(float seconds, Func<object> look) => After(() => Play(seconds), look);

    /// <summary>
    /// Several rows are tried on both sides of their limit: HitNormal needs three hits, so two give
    /// Nothing, the text of a unit with no boost, and so does looking 1.1 seconds after a boost of
    /// one second. Growing boosts add a gain for each step: StopUp, at .1 a second, stands at 1.2
    /// after 2.5 seconds, and HitNormalPlus at 1.5 after five hits. Invisible2 multiplies instead:
    /// 1.1 x 1.1 = 1.21, with its second row left out.
    /// </summary>
    Case[] PowerUpsComeAndGo =>
    [
        new("Position 0 1.1 1.2 1.3 .01 1 3 .07 .08 .9", () => (Healed(1.5f), Mine(), My.GetAbilityAtkSpeedRate()), "200 0 1.1 1.2 1.3 0.07 0.08 0.9"),
        new("Position 1 1.1 1.2 1.3 0 0 3", In(0, Mine), Nothing),
        new("HitNormal 3 1.1 1.2 1.3 .8 1 2 .07 .08 flag=64", After(() => Hits(3), () => (Mine(), My.getAbilitySkillAttackRate(), My.getAbilityAttackFlagSkill())),
            "1.1 1.3 0.8 0.07 0.08 1.2 64"),
        new("HitNormal 3 1.1 1 1 1 1", After(() => Hits(2), Mine), Nothing),
        new("HitNormal 3 1.1 1 1 1 1", After(() => { Hits(3); Play(1.1f); }, Mine), Nothing),
        new("HitNormal 1 1.1 1 1 1 0 3 flag=64", After(() => { Hits(1); Play(2); }, () => (Mine(), My.getAbilityAttackFlagSkill_OW())), "1.1 1 1 0 0 64"),
        new("HitNormalPlus 0 .1 0 .01 .02 5 .03 .04", After(() => { Hits(1); Stage.Run(); Hits(4); }, Mine), "1.5 1.05 0.9 0.06 0.08"),
        new("GuardUp 2 1.1 1 1.3 .8 1 0 .07 .08", After(() => Times(2, Guard), () => (Mine(), Stats(Friend))), $"1.1 1.3 0.8 0.07 0.08 {Nothing}"),
        new("GuardUp 1 1.1 1 1 1 1", After(() => My.incGuardNum(Foe, eGuardType.kCounter), Mine), Nothing),
        new("GuardUpAll 1 1.1 1 1.3 .8 1 0 .07 .08", After(Guard, () => Stats(Friend)), "1.1 1.3 0.8 0.07 0.08"),
        new("BuddyHitNormal 1 1.1 1 1.3 .8 1", After(() => { Pair(); Hits(1); }, () => (Mine(), Stats(Friend))), $"{Nothing} 1.1 1.3 0.8 0 0"),
        new("BuddyGuardUp 1 1.1 1 1.3 .8 1 1", After(() => { Pair(); Guard(); }, () => (Mine(), Stats(Friend))), "1.1 1.3 0.8 0 0 1.1 1.3 0.8 0 0"),
        new("BuddyKillUp 0 .1 .2 -.3 0 3 1 0 9", After(() => { Pair(); Kills(6); }, Supports), $"{Nothing} 1.1 1.2 0.7 0 0"),
        new("CharaCount 2 1.1 1.2 1.3 .01 1 5 .07 .08", () => (Healed(1.5f), Mine()), "100 0 1.1 1.2 1.3 0.07 0.08"),
        new("CharaCount 2 1.1 1.2 1.3", In(0, Mine), Nothing),
        new("StateCount 2 1 1 1 .1 .2 .05 flag=64", After(() => { Poison(Foe); Poison(Friend); }, Mine), "1.2 1.4 0.9 0 0"),
        new("MoveUp 1 .1 0 .2 -.1 .01 5 2 0 .02 flag=64", After(Walk, () => (Mine(), My.getAbilityAttackFlagNormal())), "1.2 1.4 0.8 0.02 0.04 64"),
        new("MoveUp 1 .1", After(() => { Walk(); Me.SetState(eCharaState.Wait); Stage.Run(); }, Mine), Nothing),
        new("StopUp 0 1 .1 -.1 .01 .02 -.2", In(2.5f, () => (Mine(), My.GetAbilityAtkSpeedRate())), "1.2 1 0.8 0.02 0.04 0.6"),
        new("DamagedUpPlus 3 0 2 .2 .1 0 .1 -.1 0 5 flag=64", After(() => Times(7, () => Strike(Foe, Me, 1)), () => (Mine(), My.getAbilityAttackFlagNormal())), "1.3 1.1 0.9 0 0 0"),
        new("DamagedUpPlus 0 300 2 .2 .1 0 0 0 0 5 flag=64", After(() => Strike(Foe, Me), () => (Mine(), My.getAbilityAttackFlagNormal())), "1.4 1 1 0 0 64"),
        new("LowHP2 .5 .1 .2 -.3 .04 .05 6", After(() => My.hp = 4000, () => Support(Me)), "1.1 1.2 0.7 0.04 0.05"),
        new("Position2 0 .1 .2 -.3 .04 .05 1 5 4", () => (Support(Me), In(1, () => Support(Me))()), $"{Nothing} 1.1 1.2 0.7 0.04 0.05"),
        new("Invisible 64 .1 .2 -.3 1 9 1", Unseen(1.5f, () => Support(Me)), "1.1 1.2 0.7 0 0"),
        new("Invisible2 1.1 1.2 .9 0 0 .01 .02 1 9; Invisible2 2 2 2 0 0 0 0 9", Unseen(2.5f, () =>
            (My.GetInvisible2Buf_attack(), My.GetInvisible2Buf_move(), My.GetInvisible2Buf_defense(), My.GetInvisible2Buf_critical())), "1.21 1.44 0.81 0.02"),
        // Setting up again, as a mutation does, neither doubles a work nor lets it outlive its row.
        new("Always2 0 0 0 0 0 0 100 9; HitNormal 0 1.5 1 1 1", () => { Give(Me, "Always2 0 0 0 0 0 0 100 9"); return (Healed(1), Mine()); }, $"100 0 {Nothing}"),
    ];

    /// <summary>
    /// Healed gives what Me and then Friend got back. A rate of .01 is 100 of 10,000 hp. Some kinds
    /// heal at the start and then at each interval: two Always2 rows of 100 every 3 seconds give 2
    /// x 2 x 100 = 400 in 3.5 seconds. Rows of one kind don't combine alike: for .01 and .02,
    /// UnionJob gives 200, the better row, but UnionCount gives 300, the sum. BossBattleAll heals
    /// nobody until the boss wave is set.
    /// </summary>
    Case[] PeriodicHealsReachThoseTheyMean =>
    [
        new($"StrengthWeapon 0 1 1 1 0 70 1 flag={SwordFlag | BowFlag}", () => Healed(2.5f), "0 140"),
        new("BossBattleAll 0 1 1 1 .01 1", () => (Healed(1.5f), SetBossWave(true), Healed(1)), "0 0 True 100 100"),
        new("HoldManaAll 2 1 1 1 .01 1 i1=2", () => (Healed(1.5f), After(() => Orbs(2), () => Hp(Friend))()), "0 0 5100"),
        new("PositionAll 0 1 1 1 .01 1 3.5", () => Healed(1.5f), "100 0"),
        new("SelectCharacter 0 1 1 1 .01 1", () => { InterfaceManager.Get()!._panelCharaInfo.SetCharaInfo(Me); return Healed(1.5f); }, "200 0"),
        new("Always2 0 0 0 0 0 0 100 3; Always2 0 0 0 0 0 0 100 3", () => Healed(3.5f), "400 0"),
        new("StateCountHeal 1 .01 1 .02 flag=64", () => { Poison(Foe); return Healed(0.5f); }, "300 0"),
        new("UnionJob 2 1 1 1 0 0 .01 1 i0=3; UnionJob 2 1 1 1 0 0 .02 1 i0=3", () => Healed(1.5f), "200 200"),
        new($"UnionWeapon 1 1 1 1 0 0 .01 1 flag={BowFlag}", () => Healed(1.5f), "0 100"),
        new("UnionHome 3 1 1 1 0 0 .01 1 3", () => Healed(1.5f), "0 0"),
        new("UnionCount 1 1 1 1 0 0 .01 1 i0=1 i1=2; UnionCount 1 1 1 1 0 0 .02 1 i0=1 i1=2", () => Healed(1.5f), "0 300"),
        new("UnionNewGeneration 1 1 1 1 0 0 .01 1 i0=1", () => Healed(1.5f), "100 0"),
    ];

    /// <summary>
    /// A blow is 1,000 unless the case says otherwise, and hp starts at 10,000. FlagAbsorb loses
    /// 1,000 to the plain blow and gains 500 from the flagged one: 9,500. DamageHeal gives its 300
    /// once for two blows: 10,000 - 2,000 + 300 = 8,300. PowerDrain stays at 1.1 after two hits, as
    /// the second doesn't stack. AutoSkill keeps its count between looks: two kills are too few,
    /// and one more makes the three it needs.
    /// </summary>
    Case[] AttacksAreArmedAndHitsAnswered =>
    [
        new("ChargeAttack .2 .1 .6 1", In(10, () => (Spend(), Spend())), "1.6 1.6 1 1"),
        new("ChargeAttack2 1 1.5 3 0 0 .5 0 2030 2 flag=2 flag1=4", After(() => { Play(1); My.calcAbilityChargeAttack2(); },
            () => (Armed(), My.GetAbilityNearAtkRangeRate(), My.GetAbilityNearAtkScopeXXYY())), "3 6 0.5 2 1.5 2030"),
        new("SuperCritical 3 0 1 2 0 0 .5 1 2 10 flag=64 s1=hit s2=shot", After(() => My.calcSuperCritical(2, 1),
            () => (Armed(), My.GetSuperCriticalRate(), My.GetAbilityHitEffect(), My.GetAbilityBulletName())), "1 64 0.5 2 2 hit Prefab/shot"),
        new("SuperCritical 1 1 0 0 0 0 0 0 0 10", After(() => { My.calcSuperCritical(0, 0); My.resetSuperCritical(); My.calcSuperCritical(0, 0); },
            () => My.IsEffectiveSuperCritical()), "False"),
        new("SuperCriticalBullet 1 1 0 0 0 0 .5 1 2 flag=64", () =>
            (My.calcSuperCriticalBullet(0), My.getAbilityBulletAttackFlag(), My.getAbilityBulletPushPower(), My.getAbilityNormalAddAttackNumber_line()), "True 64 0.5 2"),
        new("DamageSpike .5 2 1", In(2.5f, () => Hp(Foe)), "9000"),
        new("AwakeningBurst 0 2", After(() => My.awakenGauge = 1000, () => Hp(Foe)), "9000"),
        new("HealDamage 2 .5 1; HealDamage 3 .5 1; HealDamage 3 9 1", () => (My.IsHealDamageAttack(), In(1, () =>
            (My.GetHealDamageAttack(), My.GetHealDamageCountAttack(Foe), My.GetHealDamageCountAttack(Foe), My.GetHealDamageCountAttack(Foe)))()), "False 3 1.5 2 2"),
        new("CriticalHealDamage 2 0 0 1 .5 flag=64", () => (My.IsCriticalHealDamageAttack(), My.GetCriticalHealDamageFlag(), My.getCriticalHealDamagePushPower()), "True 64 0.5"),
        new("PowerDrain 9 1 0 0 .1 .2 -.3 -.1 -.2 .3", After(() => Hits(2), () => (Support(Me), Support(Foe))), "1.1 1.2 0.7 0 0 0.9 0.8 1.3 0 0"),
        new("DamageStatus 9 1 0 0 -.1 -.2 .3", After(() => Hits(1), () => Support(Foe)), "0.9 0.8 1.3 0 0"),
        new("PowerDown 9 1 0 0 -.2", After(() => Hits(1), () => Foe._charaStatus._support4CtrlData._supprotTimePowerUp._attackSkill), "0.8"),
        new("WeakPoint 9 1 0 0 1.5 1", After(() => Hits(1), () => Foe._charaStatus.isWeakIce), "True"),
        new("ReflectionDamage 0 .25 2 5 .5", After(() => Times(2, () => Strike(Foe, Me)), () => (Hp(Me), Hp(Foe))), "8500 9750"),
        new("FlagAbsorb 0 .5 flag=2", After(() => { Strike(Foe, Me); Strike(Foe, Me, flags: 2); }, () => Hp(Me)), "9500"),
        new("DamageHeal 0 0 300 0 5 1", After(() => Times(2, () => Strike(Foe, Me)), () => Hp(Me)), "8300"),
        new("DeadPlus 2 .1 0 0 .5 9", After(() => { Friend._param.hp = 5000; Die(); }, () => (Hp(Friend), Friend._charaStatus._support_SupportAttack, OrbCount())), "5500 1.1 2"),
        new("DeadPlusCID 0 .1 .2 -.3 -500 9 1001", After(Die, () => (Hp(Friend), Supports())), $"9650 {Nothing} 1.1 1.2 0.7 0 0"),
        new("DropMana 0 12; DropMana 0 0 0 2; DropMana 0 3 1", After(Die, () => (OrbCount(), Gauge.GetCurrentScrapManaNum())), "3 2"),
        new("AddFunnel 2 1 1", After(() => Kills(1), () => ((FunnelBulletCtrl)Me.FunnelCtrlBase!).funnelNum), "2"),
        new("AutoSkill 0 0 0 3 0 -1 s0=1201", () => (After(() => Kills(2), () => Me._skillRequest)(), After(() => Kills(1), () => Me._skillRequest)()), "False True"),
        new("AutoSkill 1 0 0 0 0 0 s0=1201", After(() => Side.setEntryAbility(Me), () => Me._skillRequest), "False"),
    ];

    /// <summary>
    /// Awakening adds 40 for the hit and, for the damage taken, 500 x 600 / 3,000 = 100, which is
    /// why full hp is set to 3,000 first. Two rows of 70 give 100 for one kill, not 140. With
    /// AddSuperSkill2 the gauge may pass 1,000 but stops at 1,500. A helper's gauge doesn't fall
    /// when 300 is taken away. A hyper gauge that has been full still counts as full at 940.
    /// </summary>
    Case[] GaugesFill =>
    [
        new("Awakening 40 0 500", After(() => { My.SetFullHp(3000); Hits(1); Strike(Foe, Me, 600); }, () => My.awakenGauge), "140"),
        new("AddSuperSkill 0 0 0 0 0 70; AddSuperSkill 0 0 0 0 0 70", After(() => Kills(1), () => My.sskillGauge), "100"),
        new("AddSuperSkill 10 0 0 0 0 0 0 1 50 2", After(() => { Hits(1); Play(3.5f); }, () => My.sskillGauge), "60"),
        new("AddSuperSkill 10; AddSuperSkill2 100 0 0 0 0 0 0 0 0 500", After(() => { My.sskillGauge = 1350; Hits(2); }, () => (My.sskillGauge, My.isOverSSkillGaugeFull)), "1500 True"),
        new("AddSuperSkill", After(() => { (My.sskillGauge, My.isHelper) = (1000, true); My.AddSuperSkill(-300, false); }, () => My.sskillGauge), "1000"),
        new("AddSuperSkill; SuperSkillSupport 301 150 150 70", After(() =>
        {
            // The row is on Me, and these are the events it hears of: a skill of Friend's, one of
            // its own, then Friend's kill and Friend's death. The 320 is what all four leave in
            // the gauge together.
            Side.checkSkillPartyAbility(Friend, 1);
            Side.checkSkillPartyAbility(Me, 1);
            Side.checkKillPartyAbility(Friend, Foe);
            My.OnDeadAbilitySuperSkill(Friend);
        }, () => My.sskillGauge), "320"),
        new("AddSuperSkill; SuperSkillFull2 3 9 .1 .2 -.3 .04 .05", After(() => My.AddSuperSkill(1000, false), Supports), $"{Nothing} 1.1 1.2 0.7 0.04 0.05"),
        new("HyperModeGauge 50 0 0 0 0 0 0 1 10 -20", After(() => { My.AddHyperMode(1000, false); Hits(1); Play(1.5f); }, () => (My.hyperGauge, My.isHyperGaugeFull)), "940 True"),
        new("HyperModeGauge 0 0 0 0 0 30 0 0 10", After(() => Kills(1), () => My.hyperGauge), "30"),
    ];

    /// <summary>
    /// Amounts are counted in whole steps: 25 orbs spent at 10 a step give ManaSpend two gains of
    /// .1, and seven hits at three an orb give CountManaGet 2. For two orbs held, ManaPowerAll
    /// gives its .1 once, while ManaPowerAll2 gives it for each. EntryOverHeal's rows add up to
    /// 1.15 over full for Me, but hp stops at twice full, 20,000; Friend gets only the first row,
    /// 12,500. The case without rows tests the mana cycle by itself.
    /// </summary>
    Case[] OrbsAreGivenAndSaved =>
    [
        new("ManaSpend 10 .1 0 0 0 0 -1 9; ManaSpend 0 .1 0 0 0 0 -1", After(() => { My.PtSkillUsedMana = 25; My.OnUseSkillAbilityManaSpend(Friend); }, () => Support(Me)), "1.2 1 1 0 0"),
        new("ChainCostCut 0 1 1 2 3", () =>
        {
            Side.checkExecSkillPartyAbility(Friend, 3);
            // The shorter chain comes second to show that it doesn't lower the cut, which still
            // reads 3. A second later the cut is gone.
            Side.checkExecSkillPartyAbility(Friend, 2);
            return (My.GetAbilityManaCostCut(false), My.GetAbilityManaCostCut(true), In(1, () => My.GetAbilityManaCostCut(false))());
        }, "3 0 0"),
        new("KillCostCut 2 1; HeroOne 1 1 1 1 0 0 0 0 0 2", After(() => Kills(4), () => My.GetAbilityManaCostCut(false)), "3"),
        new("KillManaGet 2 1 2 1 i0=1", After(() => { Kills(2, eDamageType.Skill); Kills(6); }, OrbCount), "2"),
        new("KillManaGet2 1 2 0 0 3 i0=3", After(() => Kills(1), () => (Gauge.GetManaType(0), Gauge.GetCurrentBoostManaNum())), "24 2"),
        new("ChainManaGet 3 1 1 1 1 4 i0=1", After(() => Chains(1, 2, 3, 1, 2, 1, 2), OrbCount), "5"),
        new("ChainManaGet2 1 0 1 0 0 -1 1 i0=2", After(() => Chains(1, 2, 3), () => (Gauge.GetManaType(0), Gauge.GetCurrentBoostManaNum())), "16 1"),
        new("WaveManaGet 2 2 1 i0=1; WaveManaGet2 1 1 3 0 2 i0=3", After(() => Times(4, () => My.OnExecWaveBonusAbilityWaveManaGet(1)), OrbCount), "5"),
        new("CountManaGet 3 2 1 1", After(() => Hits(7), OrbCount), "2"),
        new("", After(() => { My.startManaCycle(Cycle()); Kills(5); }, () => (Mine(), OrbCount(), In(1.5f, Mine)())), $"1.1 1.3 0.8 0 0 3 {Nothing}"),
        new("ManaGet 1 1 0 0 1 i0=3 i1=3; ManaGet 5 0 0 0 0 0 3", After(StartOrbs, OrbCount), "4"),
        new("TenmaMana 2 5 3", After(() => { My._cardInfo = new() { limit_break = 12 }; StartOrbs(); }, () => Gauge.GetCurrentTenmaManaNum()), "4"),
        new("MajinMana 2; MajinMana 3 0 0 0 2", After(() => { My._CharaParameter!.home = 2; StartOrbs(); }, () => Gauge.GetCurrentMajinManaNum()), "2"),
        new("EntryOverHeal 1 .25; EntryOverHeal 0 .9", After(() => Side.PartyAbilityOverHeal(), () => (Hp(Me), Hp(Friend))), "20000 12500"),
        new("ManaPower .1 0 .2 -.3 0 0 9 .04 .05 i0=1; ManaPower .5 i0=8", After(() => Orbs(2), Supports), $"1.1 1.2 0.7 0.04 0.05 {Nothing}"),
        new("ManaPowerAll .1 .2 -.3 .01 1 9 .04 .05", After(() => Orbs(2), () => (Support(Friend), Healed(1.5f))), "1.1 1.2 0.7 0.04 0.05 100 100"),
        new("ManaPowerAll2 .1 .2 -.1 0 9 .04 .05", After(() => Orbs(2), () => Support(Friend)), "1.2 1.4 0.8 0.08 0.1"),
        new("Concentration .8; Concentration .9", () => Side.getManaSlotSpeedRate(), "0.8"),
        new("MultiMana 0 1 1 0 2 i0=3 i1=3", () => Drums(drums => Side.getMultiMana(drums, [ELEMENT_TYPE.RED])), "8 24+"),
        new("MajinManaSlot 0", () => Drums(Side.getMajinManaSlot), "159"),
        new("ManaLot .05 .03; ManaLot .1 .01", () =>
        {
            var (one, two, three) = (0.55f, 0.4f, 0.05f);
            // The best gain of each column counts, whichever row it is in: .1 for two and .03 for
            // three. Both are taken from one, so the total stays 1: 0.55 - 0.13 = 0.42.
            Side.GetAbilityManaLotRate(ref one, ref two, ref three);
            return (one, two, three);
        }, "0.42 0.5 0.08"),
    ];

    /// <summary>
    /// Most looks show Me and then Friend, so a case proves both who gets the boost and who
    /// doesn't. AutoMotion2 stacks, 4 x .1 = 1.4, while AutoMotion stays at 1.1 after three skills.
    /// Where two SAutoMotion rows of a kind differ in their condition, the .5 row is the one that
    /// must not act, so a wrong match would show as 1.5 or 1.6. The AntiChainRateUp row is given to
    /// the foe.
    /// </summary>
    Case[] SkillsAreAnswered =>
    [
        new("ChainBuff 2 .1 .2 -.3 .04 .05 9 15", After(() => Chains(1, 2, 3, 3), () => Support(Friend)), "1.1 1.2 0.7 0.04 0.05"),
        new("ChainRateUp 0 .1 .2 0 0 1; ChainRateUp 0 .5; ChainTimeExtend 0 3", () =>
        {
            Side.ExecSkill(Friend, false);
            Side.checkExecSkillChainAbility(Friend);
            return (Side._skillChainBonus, Side.GetSkillChainTime(Me));
        }, "0.1 18"),
        By(() => Foe, "AntiChainRateUp 0 .1 .15", In(0, () => (Side.EnemyGetAntiChainRateUp(1), Side.EnemyGetAntiChainRateUp(3))), "0 0.15"),
        new("AutoMotion 3 .1 0 .2 -.3 0 9 13 .04 .05", After(() => { Skill(Friend, 2); Skill(Me, 3); Skill(Friend, 3); }, () => Support(Friend)), "1.1 1.2 0.7 0.04 0.05"),
        new("AutoMotionFieldJob 0 0 .1 0 .04 .2 -.3 0 9 i0=5; AutoMotionFieldJob 0 1 .5 i0=5", After(() => Skill(Friend), Supports), $"1.1 1.2 0.7 0.04 0 {Nothing}"),
        new("AutoMotionEnemyCount 4 1 9 .1 .2 -.3 .05", After(() => Times(2, () => Skill(Me)), Supports), $"1.15 1.2 0.7 0 0 {Nothing}"),
        new("AutoMotion2 15 .1 0 0 9 2 2 0 0 64", After(() => Times(4, () => Skill(Friend)), Supports), $"1.4 1 1 0 0 {Nothing}"),
        new("SAutoMotion 2 .1 0 0 0 0 9 0 0 3 i0=2; SAutoMotion 2 .5 i0=1", Sympathy(1, Answered), "1 1.1"),
        new("SAutoMotionField 1 .1", Sympathy(1, Answered), "1.1 1.1"),
        new("SAutoMotionWave 0 .1 0 0 0 0 0 0 0 2; SAutoMotionWave 0 .5 0 0 0 0 0 0 0 1", Sympathy(1, Answered), "1.1 1"),
        new("SAutoMotionChain 0 .1 0 0 0 0 0 0 0 -1; SAutoMotionChain 0 .5", Sympathy(1, Answered), "1.1 1"),
        new("SAutoMotionMana 0 .1 0 0 0 0 0 0 0 1; SAutoMotionMana 0 .5 0 0 0 0 0 0 0 2", Sympathy(1, Answered), "1.1 1"),
        new("SAutoMotionSkill 5 s0=1201", Sympathy(1, () => Me._skillRequest), "True"),
        new("SAutoMotionManaGet 1 1 2 3", Sympathy(9, OrbCount), "2"),
    ];

    /// <summary>
    /// Raises only the event of the death. Hp is left as it is.
    /// </summary>
    static void Die() => My.OnDeadAbilityCommon(Foe, eDamageType.Normal);
    static void Skill(CharaBehavior user, int cost = 1) => Side.checkSkillPartyAbility(user, cost);
    /// <summary>
    /// This call hands out the starting orbs, so a case that sets the card or the home must do so
    /// before it.
    /// </summary>
    static void StartOrbs() => Side.PartyAbilityInit(Party, false, Gauge, false, Side.FieldJobType);
    /// <summary>
    /// The figures are rate, flags, push and added attacks. ChargeAttack2 shows that a row's two
    /// flags are joined: 2 + 4 = 6.
    /// </summary>
    static object Armed() => (My.getAbilityNormalAttackRate(), My.getAbilityAttackFlag(), My.getAbilityPushPower(), My.getAbilityNormalAddAttackNumber());
    /// <summary>
    /// Reads the normal attack alone, for Me and then Friend; 1 means that no boost arrived.
    /// </summary>
    static object Answered() => (Me._charaStatus._support3CtrlData._supprotTimePowerUp._attackNormal, Friend._charaStatus._support3CtrlData._supprotTimePowerUp._attackNormal);

    static bhSkillUtil Cycle()
    {
        var skill = bhSkillUtil.initializeSkillUtil(SKILL_TYPE.MANA_CYCLE)!;
        // Mine shows these as 1.1 1.3 0.8: the second and third parameters come out in the
        // opposite order.
        skill.initialize_ExAttack(Me, new() { skillid0 = (int)SKILL_TYPE.MANA_CYCLE, skillparam1 = 1.1f, skillparam2 = 0.8f, skillparam3 = 1.3f, skillparam5 = 12005 });
        return skill;
    }

    static object Spend()
    {
        My.calcAbilityChargeAttack();
        var rates = (My.getAbilityNormalAttackRate(), My.getAbilitySkillAttackRate());
        // The rates have to be read before this, as the reset clears the charge. That is why
        // ChargeAttack gives 1.6 on the first Spend and 1 on the second.
        My.resetAbilityChargeAttack();
        return rates;
    }

    static void Chains(params int[] lengths)
    {
        foreach (var length in lengths)
        {
            // The length is simply told to the game, so no chain has to be built up. Both calls
            // are made because boosts and orbs for a chain are asked for separately.
            Side.checkExecSkillPartyAbility(Friend, length);
            Side.checkExecSkillManaGet(Friend, length);
        }
    }

    /// <summary>
    /// Starts from a single red drum without a boost and writes each drum's flag, with + for a
    /// boosted one. "8 24+" is thus two drums, the second boosted, and "159" is still one.
    /// </summary>
    static string Drums(Action<List<SlotDrumItem.DrumElement>> change)
    {
        List<SlotDrumItem.DrumElement> drums = [new((int)ELEMENT_TYPE_FLAG.RED, false)];
        change(drums);
        return string.Join(" ", drums.Select(drum => drum._flag + (drum._isBoost ? "+" : "")));
    }

    /// <summary>
    /// Friend is always the user, and the update comes before the check each time. Nine rounds of
    /// SAutoMotionManaGet still give only 2 orbs, so the row stops giving.
    /// </summary>
    Func<object> Sympathy(int times, Func<object> look) =>
        After(() => Times(times, () => { Side.preUpdateSympathyyAbility(Friend); Side.checkSympathyySkillAbility(Friend, 0); }), look);

    /// <summary>A unit hides by itself when no foe is near.</summary>
    Func<object> Unseen(float seconds, Func<object> look) => After(() =>
    {
        Foe.Position = new(0.75f, 0, 0.75f);
        // The list of near foes is renewed at once, so that it fits the foe's new place before the
        // wait begins.
        Me.UpdateNearEnemyListForce();
        // Waiting for the unit to hide first makes the seconds count from that moment, however
        // long hiding takes.
        Stage.WaitUntil(static () => !Me._isVisible);
        Play(seconds);
    }, look);
}
