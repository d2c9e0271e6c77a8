/*
 * Tests which units a row strengthens, under what condition and by how much. A case gives its row
 * to Me, or to the unit named in By, lets After arrange the condition, and reads the folded result
 * through Mine, Both or Stats as three factors and two added amounts. The tables go from a unit's
 * own rows to replaced base values, rows that reach others on the field, and rows that work from
 * the reserve. The last one measures allocation instead of values. Cases change shared objects
 * such as the battle mode and the mana gauge, which matters when one is added.
 */
namespace Veylorn.Tests;

// The kinds that change stats. Every parameter of a row has another value, so that a wrong column shows.
public sealed partial class AbilityKindTests
{
    /// <summary>
    /// The place of a number tells its column: BossBattle answers 0.06 0.07, the sixth and seventh
    /// of Values, where LowHP answers 0.04 0.05. Shares holds small amounts that are multiplied by
    /// a count, so .01 counted three times shows as 1.03.
    /// </summary>
    const string Values = "1.1 1.2 1.3 .04 .05 .06 .07 .08", Shares = ".01 .02 .03 .04 .05 .06 .07 .08";

    /// <summary>
    /// Gives ten numbers, five for Me and then five for Friend, so a case shows both who gains from
    /// a row and who does not.
    /// </summary>
    static object Both() => (Stats(Me), Stats(Friend));
    static void BossWave() => SetBossWave(true);
    /// <summary>
    /// Keeps the unit's own model and motion, so what a case sees comes from being in a changed
    /// form and from the rows that ask for it.
    /// </summary>
    static void ChangeForm() =>
        Me._charaStatus.ChangeForm(60, My.modelName, 0, 0, false, 0, "", "", default, SKILL_TYPE.CHANGE_FORM, My.motionID, 1);

    /// <summary>
    /// Bounds are inclusive: LowHP .25 holds at 2500 of 10,000 HP and fails at 2501. Counts stop at
    /// their limit: ManaCountUp 1 3 sees five orbs as three, so .03 gives 1.09. HyperModeUp scales
    /// with the gauge, and at 500 half of .5 gives 1.25. Factors of several rows multiply and the
    /// damage drops its fraction: 500 x 1.4 x 1.25 x 1.1 is 962.5, dealt as 962. Added amounts are
    /// summed and then capped: .4, .3 and .1 show as 0.6, and a 3 in the next column as 2.
    /// </summary>
    Case[] ARowChangesItsOwnUnitWhileItsConditionHolds =>
    [
        new($"Always 0 {Values}", Mine, "1.1 1.2 1.3 0 0"),
        new($"Always3 0 {Values}", () => (Mine(), My.criticalRate), "1.1 1.2 1.3 0 0 0.05"),
        new($"LowHP .25 {Values}", After(() => My.hp = 2500, Mine), "1.1 1.2 1.3 0.04 0.05"),
        new($"LowHP .25 {Values}", After(() => My.hp = 2501, Mine), Nothing),
        new($"HighHP .75 {Values}", After(() => My.hp = 7600, Mine), "1.1 1.2 1.3 0.04 0.05"),
        new($"FullHP 0 {Values}", After(() => My.hp = 12_000, Mine), "1.1 1.2 1.3 0.04 0.05"),
        new($"BossBattle 0 {Values}", Mine, Nothing),
        new($"BossBattle 0 {Values}", After(BossWave, Mine), "1.1 1.2 1.3 0.06 0.07"),
        new($"TargetCID 90001 {Values}", Mine, "1.1 1 1.3 0 0"),
        new($"TargetCategory 7 {Values}", After(() => Foe._param.genderType = (GENDER_TYPE)7, Mine), "1.1 1 1.3 0.05 0.06"),
        new($"FlagKiller 0 {Values} flag=64", After(() => Poison(Foe), Mine), "1.1 1 1.3 0 0"),
        new($"FlagKiller 0 {Values} flag=128", After(() => Poison(Foe), Mine), Nothing),
        new($"FlagUp 0 {Values} flag=64", After(() => Poison(Me), Mine), "1.1 1.2 1.3 0.06 0"),
        new("TargetStage 305 1.1 1.2 1.3 1 .05 .06 .7", After(() => DataManager.battleinfo.get(1)!.flag = 8, () => (Mine(), My.GetAbilityAtkSpeedRate())),
            "1.1 1.2 1.3 0.05 0.06 0.7"),
        new($"TargetStage 5 {Values}", After(() => DataManager.battleinfo.get(1)!.flag = 1, Mine), Nothing),
        new($"TargetEneset 77 {Values}", After(() => DataManager.battle.id = 77, Mine), "1.1 1.2 1.3 0 0"),
        new("TargetRaidID 0 1.1 1.2 1.3 1 9", After(() => (DataManager.battle.lastMode, DataManager.gameinfo.new_raid) = (BattleMode.NewRaidBoss, new() { EventId = 9 }), Mine),
            "1.1 1.2 1.3 0 0"),
        new($"HeroOne 2 {Values} i0=3", Mine, "1.1 1.2 1.3 0.06 0.07"),
        new($"HeroOne 3 {Values} i0=3", Mine, Nothing),
        new($"HoldMana 2 {Values} i0=1", After(() => Orbs(2), Mine), "1.1 1.2 1.3 0.07 0.08"),
        new("ManaCountUp 1 3 .01 .02 .03 .04 .05 .06 i0=1", After(() => Orbs(5), () => (Mine(), Stats(Me, eDamageType.Skill))),
            "1.03 1.09 1.12 0.15 0.18 1.06 1.09 1.12 0.15 0.18"),
        new("BugManaAttack 1 2", After(() => Orbs(4), () => Stats(Me, eDamageType.Skill)), "1.5 1 1 0 0"),
        new("ManaAttack 1 2", After(() => Orbs(4), () => (Mine(), Stats(Me, eDamageType.Skill))), "1.5 1 1 0 0 " + Nothing),
        new("Hunt 1 1.1 1.2 1.3 i0=2", After(() => Strike(Friend, Foe), () => Stats(Me, eDamageType.Critical)), "1.2 1 1 0 0"),
        new("SuperSkillFull 0 1.1 1.2 1.3 .04 .05 .6 .7 flag=64",
            After(() => My.sskillGauge = 1000, () => (Mine(), My.GetAbilityAtkSpeedRate(), My.GetAbilityNormalHealRate(), My.getAbilityAttackFlagNormal())),
            "1.1 1.2 1.3 0.04 0.05 0.6 1.7 64"),
        new("AwakeningFull 0 1.1 1.2 1.3 .04 .05 .6 .7 1 flag=64", After(() => My.awakenGauge = 1500, () => (Mine(), My.getAbilityAttackRandomFlagNormal())),
            "1.1 1.2 1.3 0.04 0.05 64"),
        new("HyperModeUp 0 .5 .4 .3 .2 .1 .6", After(() => My.hyperGauge = 500, () => (Mine(), My.GetAbilityAtkSpeedRate())), "1.25 1.2 0.85 0.1 0.05 0.7"),
        new($"ChangeFormUp 1.5 {Values}; ChangeFormUp2 3", After(ChangeForm, () => (Mine(), My.GetAbilityNearAtkRangeRate(), My.GetAbilityPowupFlag())),
            "1.1 1.2 1.3 0.04 0.05 1.5 8"),
        new("ManaHealer 2 6 .2 .6 .1 .5 flag=64", After(() => Orbs(3), () => (My.GetAbilityNormalHealRate(), My.GetAbilityNormalHealRange(), My.GetAbilityNormalHealFlag())),
            "1.2 1.3 64"),
        new("EnemyCount 1 1 1 .1 .2 .3 1", () => (Side.GetAbilityEnemyCount_attack(Friend), Side.GetAbilityEnemyCount_move(Friend), Side.GetAbilityEnemyCount_def(Friend)),
            "1.1 1.2 0.7"),
        new("FullHP 0 1 1 1 .4 3; FullHP 0 1 1 1 .3; StrengthHome 0 1 1 1 .1", Mine, "1 1 1 0.6 2"),
        new("LowHP .4 1.4 1 1; BossBattle 0 1.25 1 1; Always 0 1.1 1 1", After(() => { My.hp = 3000; BossWave(); Strike(Me, Foe, 500); }, () => 10_000 - Hp(Foe)), "962"),
        new("AddAbilityLowHP 0 1021 .5", After(() => My.hp = 4000, Mine), "1.1 1 1 0 0"),
        new("AddAbilityLowHP 0 1021 .5", After(() => { My.hp = 4000; Stage.Run(); My.hp = 6000; }, Mine), Nothing),
        new("StPartyAbility 0 3 s0=1021", After(() => { }, () => (Both(), Stats(Party[2]))), $"{Nothing} 1.1 1 1 0 0 {Nothing}"),
    ];

    /// <summary>
    /// Shows what is left when several rows set one value. A second FastAttack changes nothing, so
    /// 1000 x .7 stays 700. Bullet settles each value by itself: the speed stays 9, the effect
    /// becomes c, and the sound stays b because the second row names none. SpCostdown 30 stops at a
    /// cost of 1. The shape of a healing area is packed as pairs of digits in tenths, so 302010
    /// means width 3, depth 2 and offset 1. The tower case sets the mode first and then calls
    /// initHealerParam again, so that the healer is worked out for that mode.
    /// </summary>
    Case[] SomeKindsReplaceBaseValues =>
    [
        new("FastAttack 1.2 .7; FastAttack 1.5 .5", () => (My.normalAtk, My.attackSpeed), "700 1.2"),
        new("Bullet 0 9 s0=a s1=b; Bullet 0 8 s0=c", () => (My.shotSpeed, My.noramlBulletEffName, My.noramlBulletSEName), "9 c b"),
        new("CriticalRate .1 flag=2", () => (My.criticalRate, My.attackFlag), "0.1 2"),
        new("SpCostdown 30", () => My.skillCost, "1"),
        new("AddSound s0=a; AddSound s0=b; AddSound", () => My.damageSE, "b"),
        new("AlwaysLvUp 10 20 30 40; Always 0 1 1 1 1.5; Always2 0 0 0 0 0 7", After(() => My.SetupAlwaysAbility(1, 2, 3), () => (My.normalAtk, My.hpMax)), "1100 15427"),
        new("StrengthHealer 5 1.2 .8 1 302010 1 flag=64", () => Reach(My.getHealerParam()), "5 1.2 0.8 SQUARE 3 2 1 True 64"),
        new("StrengthHealerTower 2 30 5 1.2 .8", After(() => { DataManager.battle.lastMode = BattleMode.Tower; My.initHealerParam(); }, () => Reach(My.getHealerParam())),
            "5 1.2 0.8 CIRCLE 1.5 1.5 0 False 0"),
        new("RengeHealer 1.5 .5 4; Always2 0 0 0 0 0 0 0 0 30 .5", () => My.getHealerParam() is var heal ? (heal._healRadius, heal._healNearRate, heal._healFarRate, heal._healAdd) : 0,
            "4.5 1.5 0.5 30"),
        new("BuffHealer 6 .1; SuperSkillSupportHeal 50",
            () => (My.getHealerBuffParamList()[0]._atkRate, My.getHealerSupportParamList()[0]._superSkillInclease), "0.1 50"),
        new("ChangeFormHeal 4.5 1.2 .8 1 203015", After(ChangeForm, () => (My.isHealerParamAdd(), Reach(My.getHealerParamAdd()))), "True 1 1.2 0.8 SQUARE 2 3 1.5 False 0"),
        // Twice the usual radius neither adds nor takes any.
        new("HeroOneHeal 2 7 1.2 .8 i0=3 flag1=64", After(() => { }, () => (My.isHealerParamAdd(), Reach(My.getHealerParamAdd()))), "True 0 1.2 0.8 CIRCLE 1.5 1.5 0 False 64"),
    ];

    /// <summary>
    /// Two StrengthJob rows do not multiply: Friend gets 1.1, not 1.155. PartyUp needs its row on
    /// all three units of the field, and one in reserve does not fill a gap. ManaSlotUp multiplies
    /// a share by the orbs from slots and by its last parameter, so .01 x 2 x 2 gives 1.04.
    /// StrengthTower takes its first two parameters as a range of floors: floor 12 lies within 2 to
    /// 15, which raises HP to 15000, but outside 2 to 10, which leaves 10000.
    /// </summary>
    Case[] ARowOnTheFieldChangesThoseItMeans =>
    [
        new($"StrengthJob 0 {Values} i0=3; StrengthJob 0 1.05 1 1 i0=3", Both, $"{Nothing} 1.1 1.2 1.3 0 0"),
        new($"StrengthJob2 1 {Values} i0=1", Both, $"1.1 1.2 1.3 0.04 0.05 {Nothing}"),
        new($"PartyUp 0 {Values}", After(() => { Give(Friend, "PartyUp"); Give(Party[2], "PartyUp"); }, Mine), "1.1 1.2 1.3 0 0"),
        new($"PartyUp 0 {Values}", After(() => Give(Reserve, "PartyUp"), Mine), Nothing),
        new($"StrengthWeapon 0 {Values} flag={SwordFlag | BowFlag}", Both, $"{Nothing} 1.1 1.2 1.3 0.04 0.07"),
        new($"StrengthHome 3 {Values} i0=2", Both, $"{Nothing} 1.1 1.2 1.3 0.04 0.08"),
        new("StrengthHome 3 1 1 1 0 0 1 flag=64", () => Side.GetAbilityAttackFlag(Friend._param, Foe, eDamageType.Critical), "64"),
        new($"TargetStageAll 0 {Values}", () => Stats(Friend), "1.1 1.2 1.3 0.04 0.05"),
        new("ManaSlotUp 3 .01 .02 .03 .04 .05 2", After(() => Battle.ManaNumFromManaSlot = 2, Both), $"{Nothing} 1.04 1.08 1.12 0.16 0.2"),
        new($"BossBattleAll 0 {Values}", After(BossWave, () => Stats(Friend)), "1.1 1.2 1.3 0.06 0.07"),
        new("HeroicElapsedTime 0 3 .01 .02 .03 .04 .05 .06 10", () =>
        {
            (Friend._param.isHero, Friend._heroWork._fHeroPassTime) = (true, 25);
            // 25 seconds hold two whole steps of 10, so each share counts twice: .01 gives 1.02
            // and .05 gives 0.1.
            return Both();
        }, $"1.02 1.06 1.08 0.1 0.12 {Nothing}"),
        new($"OverHP 1 {Values}", After(() => Friend._param.hp++, Both), $"{Nothing} 1.1 1.2 1.3 0.04 0.05"),
        new($"HoldManaAll 2 {Values} i0=1 i1=2", After(() => Orbs(2), Both), $"{Nothing} 1.1 1.2 1.3 0.07 0.08"),
        new("PositionAll 0 1.1 1.2 1.3 0 0 3.5 .07 .08", Both, $"1.1 1.2 1.3 0.07 0.08 {Nothing}"),
        new($"SelectCharacter 1 {Values}", After(() => InterfaceManager.Get()!._panelCharaInfo.SetCharaInfo(Me), () => Stats(Friend)), "1.1 1.2 1.3 0.06 0.07"),
        new("ManaExtendUp 0 .01 .02 .03 .04 .05 2", () =>
        {
            // Two more places on the gauge, times the row's last parameter of 2, count each share
            // four times: .01 gives 1.04.
            Gauge._manaGageNowMaxNum += 2;
            var seen = Stats(Friend);
            // The gauge is shared, so it goes back to its size once the stats are read; otherwise
            // later cases would start with a wider one.
            Gauge._manaGageNowMaxNum -= 2;
            return seen;
        }, "1.04 1.08 1.12 0.16 0.2"),
        new("ManaCountUp2 1 0 .01 .02 .03 .04 .05 .06 i0=1", After(() => Orbs(2), () => Stats(Friend)), "1.02 1.06 1.08 0.1 0.12"),
        new($"CountUpAll 3 {Shares}", () => Stats(Friend), "1.03 1.06 1.09 0.12 0.15"),
        new("HighHPAll .5 1.1 1.2 1.3 .04 .05 1 flag=64", After(() => My.hp = 4000, () => (Both(), Side.GetAbilityAttackFlag(Friend._param, Foe, eDamageType.Normal))),
            $"{Nothing} 1.1 1.2 1.3 0.04 0.05 64"),
        new($"UnionJob 2 {Values} i0=3", () => (Stats(Friend), Stats(Party[2])), $"1.1 1.2 1.3 0.04 0.05 {Nothing}"),
        new($"UnionJob 1 {Values} i0=5", Mine, Nothing),
        new($"UnionWeapon 2 {Values} flag={SwordFlag | BowFlag}", () => Stats(Friend), "1.1 1.2 1.3 0.04 0.05"),
        new("UnionHome 2 1.1 1.2 1.3 .04 .05 0 0 3", () => (Stats(Friend), Stats(Party[2])), $"1.1 1.2 1.3 0.04 0.05 {Nothing}"),
        new("UnionHome 2 1.1 1.2 1.3 .04 .05 0 0 1203", Mine, Nothing),
        new("UnionCount 2 1.1 1.2 1.3 .04 .05 0 0 4 i1=2", Both, $"{Nothing} 1.1 1.2 1.3 0.04 0.05"),
        new("UnionNewGeneration 2 1.1 1.2 1.3 .04 .05 0 0 1", () => (Stats(Friend), Stats(Party[2]), My.GetAbilityManaCostCut(false)), $"1.1 1.2 1.3 0.04 0.05 {Nothing} 1"),
        new("ToubatsuID 0 0 0 1.3 1.5 1 i0=2", After(() => Event(BattleMode.Conquest), () => (Both(), Hp(Friend))), $"{Nothing} 1.3 1 1 0 0 15000"),
        new("RaidIDPlus 7 0 0 1.3 1.5", After(() => Event(BattleMode.RaidBoss), () => (Both(), Hp(Me))), $"1.3 1 1 0 0 {Nothing} 15000"),
        new("StrengthTower 2 15 3 1.3 1.5 1 1.6 .7", After(() => Event(BattleMode.Tower), () => (Stats(Friend), Hp(Friend))), "1.3 1.6 0.7 0 0 15000"),
        new("StrengthTower 2 10 3 1.3 1.5 1 1.6 .7", After(() => Event(BattleMode.Tower), () => (Stats(Friend), Hp(Friend))), $"{Nothing} 10000"),
        new($"Backup 0 {Values}", Mine, Nothing),
    ];

    /// <summary>
    /// The counterpart of the table above: Backup does nothing on the field and works from here,
    /// while StrengthJob2 works there and does nothing from here. Backup 3 with i0=1 reaches Me and
    /// leaves Friend at 1 1 1 0 0. HeroicSetUp is tried with the reserve unit marked as a hero.
    /// </summary>
    Case[] ARowInReserveWorksFromThere =>
    [
        By(() => Reserve, "Backup 3 1.1 1.2 1.3 .04 .05 1 i0=1 flag1=64", () => (Both(), Side.GetAbilityAttackFlag(My, Foe, eDamageType.Normal)), $"1.1 1.2 1.3 0.04 0.05 {Nothing} 64"),
        By(() => Reserve, "BackUpTargetStage 0 1.1 1.2 1.3 .04 .05 .2 1 15", () => (Mine(), Healed(2.5f)), "1.1 1.2 1.3 0.04 0.05 400 400"),
        By(() => Reserve, "BackupHeal .3 1 15 i0=2; BackupHeal 9 0 15", () => Healed(2.5f), "0 600"),
        By(() => Reserve, $"HeroicSetUp 0 {Values}; Backup 0 {Values}", After(() => Reserve._param.isHero = true, Mine), "1.1 1.2 1.3 0.06 0.07"),
        By(() => Reserve, $"StrengthJob2 1 {Values} i0=1", Mine, Nothing),
    ];

    /// <summary>
    /// Guards the code that runs on a hit against creating garbage. The twelve rows mix a unit's
    /// own conditions with counts over the party, so that many branches of the fold are walked in
    /// one measurement.
    /// </summary>
    Case[] TwelveAbilitiesAndThePartysAreFoldedWithoutAllocating =>
    [
        new($"Always 0 {Values}; LowHP 1 {Values}; HeroOne 1 {Values}; HoldMana 0 {Values}; ManaCountUp 1 {Values}; FlagKiller; HitNormal; StopUp 0 9; "
            + $"UnionJob 2 1 1 1 i0=3; UnionCount 1 1 1 1 i0=1 i1=1; CountUpAll 3 {Shares}; StrengthJob2 1 {Values} i0=1", () =>
        {
            // The expected text is "0", so a single allocation within Hit fails the case.
            return Allocations.Of(Hit);

            // Being static, it can capture nothing, so no closure of the test itself gets into the
            // measurement.
            static void Hit()
            {
                My.GetAbilityAttack(Me._type, Foe, false, eDamageType.Normal);
                My.GetAbilityDefence(Me._type, Foe, false, eDamageType.Normal);
                My.GetAbilityCritical(Me._type, Foe, false, eDamageType.Normal);
                My.GetAbilityWalkSpeed(Me._type);
                My.UpdateParam();
            }
        }, "0"),
    ];

    /// <summary>
    /// Expected texts list the healer's values in exactly this order, so moving a field here breaks
    /// each case that reads through it.
    /// </summary>
    static object Reach(sHealerParam heal) => (heal._healRadius, heal._healRate, heal._healSpeed, heal._healRangeType,
        heal._healRangeWidth, heal._healRangeDepth, heal._healRangeOffsetX, heal._isShortWaitTime, heal._healFlag);

    /// <summary>
    /// Puts the party on floor 12 and into raid 7, the id that RaidIDPlus 7 looks for; the mode
    /// decides which of these matters.
    /// </summary>
    static void Event(BattleMode mode)
    {
        (DataManager.battle.lastMode, DataManager.gameinfo.raid, DataManager.tower.NowFloorNo) = (mode, new() { raid_id = 7 }, 12);
        // HP bonuses of an event are applied by this check, so the mode, raid and floor have to be
        // in place before it.
        Side.PartyAbilityHPCheck();
    }
}
