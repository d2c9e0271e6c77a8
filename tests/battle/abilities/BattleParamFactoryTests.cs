/*
 * Builds BattleParam objects from cards and enemy entries and compares their attack, HP, rates and
 * ability rows with worked numbers. Several tests first change the tables or the rule in
 * DataManager and then call Player or Foe, because creation works with what these hold at that
 * moment. The others open a battle and look at the units it has made, or at a param made while it
 * runs.
 */
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public sealed class BattleParamFactoryTests : BattleTest
{
    const int Chopper = 1201, Sleeper = 1203, Counter = 1206, Junior = 1291;

    /// <summary>
    /// By default an ATK of 6960 becomes a normalAtk of 696, a tenth, while HP is kept as it is.
    /// The card brings no ability rows, so those found in a param come from elsewhere.
    /// </summary>
    static CardInfo Card(int cid = Bow, int hp = 4176, int atk = 6960) => new(cid, CardType.Chara) { idx = 1, lv = 10, HP = hp, ATK = atk, skillid = [] };

    static BattleParam Player(CardInfo card, CardInfo? supporter = null, int belovedLv = 0)
    {
        var param = new BattleParam();
        Assert.True(param.CreatePlayer(card, belovedLv: belovedLv, partyOrder: 0, supinfo: supporter));
        return param;
    }

    static BattleParam Foe(EnemyInfo entry)
    {
        var param = new BattleParam();
        Assert.True(param.CreateEnemy(entry, 0));
        return param;
    }

    /// <summary>
    /// Starting from 696 and 4176, the two limited_ values give 348 and 4276, but not in the Tower.
    /// atk_up doubles the attack in Conquest and is passed over in a Quest. In the last row job and
    /// home both double HP, 4176 * 2 * 2 = 16704, while only the job raises attack, by half to
    /// 1044.
    /// </summary>
    [Theory]
    [InlineData(BattleMode.Quest, "{}", 696, 4176)]
    [InlineData(BattleMode.Quest, """{"limited_atk_rate": 0.5, "limited_hp_val": 100, "atk_up": 3}""", 348, 4276)]
    [InlineData(BattleMode.Tower, """{"limited_atk_rate": 0.5, "limited_hp_val": 100}""", 696, 4176)]
    [InlineData(BattleMode.Conquest, """{"atk_up": 2}""", 1392, 4176)]
    [InlineData(BattleMode.Quest, """{"debuff_atk": 0.5, "debuff_hp": 0.25}""", 348, 1044)]
    [InlineData(BattleMode.Quest, """{"up_job": {"enable_jobs": [1], "atk_up": 1.5, "hp_up": 2}, "up_home": {"home": [77], "hp_up": 2}}""", 1044, 16704)]
    public void TheRuleScalesAPartyMember(BattleMode mode, string rule, int attack, int hp)
    {
        (DataManager.battle.lastMode, DataManager.battle.rule) = (mode, Json.ToObjectArray2<daBattleRule>(Json.Deserialize($"[{rule}]"))![0]);
        DataManager.chara.get(Bow)!.battle_home = 77;

        var param = Player(Card());

        // hp has to be scaled along with hpMax, or hpRate would not stay at 1.
        Assert.Equal((attack, attack, hp, hp, 1f), (param.normalAtk, param.skillAtk, param.hp, param.hpMax, MathF.Round(param.hpRate, 5)));
    }

    /// <summary>
    /// Level 39 lends nothing, level 50 lends 9 percent to both values: 3600 to 3924 and 600 to
    /// 654. Ability row 1021 is there at either level, so it does not depend on that bonus.
    /// </summary>
    [Theory]
    [InlineData(39, 3600, 600)]
    [InlineData(50, 3924, 654)]
    public void ASupporterOfTheSameHomeLendsStrengthFromLevelForty(int level, int hp, int attack)
    {
        var supporter = DataManager.chara.get(1008)!;
        supporter.home = DataManager.chara.get(Sword)!.home;

        var param = Player(Card(Sword, 3600, 6000), new(1008, CardType.Chara) { lv = level });

        Assert.Equal((hp, attack), (param.hpMax, param.normalAtk));
        Assert.Contains(DataManager.skill.get(1021), param._listSkill);
    }

    [Fact]
    public void ARetryOfTheMainStoryMakesThePartyHalfAsStrongAgain()
    {
        Answers["/user/continue"] = """{"res":0,"body":[]}""";
        // An enemy this strong brings the defeat that the revival below needs.
        var scene = Enter([Sword], [Wave(Enemy(hp: 100_000, attack: 100_000))]);
        var story = new QuestDigest { type = QuestType.Main, kind = QuestKind.Place };
        typeof(daQuest).GetProperty(nameof(daQuest.lastPlayedQuest))!.SetValue(DataManager.quest, story);
        Open(scene);
        PlayOut();
        Stage.Patience = Patience;
        Stage.Tap("復活！").WaitUntil(static () => Battle.battleSeq == eBattleSeq.Battle);

        // Made anew after the continue, so the gain comes from creation: 696 and 4176 raised by
        // half.
        var param = Player(Card());

        Assert.Equal((1044, 6264), (param.normalAtk, param.hpMax));
    }

    [Fact]
    public void AVariantHasTheRowsOfItsOwnGroupAtTheLevelsOfItsSource()
    {
        const int ofSource = 1001, own = 1002;
        // Bow becomes a variant of Sword. The levels are stored under Sword alone, yet the single
        // row found must be 1002 of Bow's own group, not 1001 of Sword's.
        DataManager.chara.FromJSONDictionary(Table($$"""{"samechara": [{"cid": {{Bow}}, "src_cid": {{Sword}} }]}"""));
        DataManager.groupExpansion.FromJSONDictionary(Table($$"""{"group_expansion": [{{Group(Sword, ofSource)}}, {{Group(Bow, own)}}]}"""));
        DataManager.user.player!.charaGroupExpansionLvs = [new() { src_cid = Sword, lv = [1, 0, 0, 0, 0, 0] }];

        Assert.Equal(own, Assert.Single(Player(Card())._listSkill).skillid);

        // The space between the last braces is needed: with two dollar signs, a doubled brace
        // would count as part of an interpolation.
        static string Group(int cid, int row) => $$"""{"cid_list": [{{cid}}], "expansion": {"0": [{{row}}]} }""";
        static Dictionary<string, object?> Table(string json) => (Dictionary<string, object?>)Json.Deserialize(json)!;
    }

    [Fact]
    public void APairSharesItsSkillAndTenPercent()
    {
        var param = Player(Card(Chopper, 1000, 10_000), new(Counter, CardType.Chara) { lv = 40 });

        // HP of 1,000 and a tenth of 10,000 ATK are both 1,000, so 1150 is 15 percent more on
        // each, all told.
        Assert.Equal((true, 3, 1150, 1150), (param.hasDenjuSkill, param.denjuSkill!.skillid0, param.normalAtk, param.hpMax));
    }

    [Fact]
    public void WeaponPointsCountByTheirKinds()
    {
        // These kinds decide what the weapon's points turn into, so they are set before the param
        // is made.
        var weapon = DataManager.weapon.get(2)!;
        (weapon.type_cri, weapon.type_grd) = ((int)WeaponParamType.Cri_BonusPlus, (int)WeaponParamType.Weight_UpPlus);
        var card = Card();
        (card.weaponid, card.weaponAttack, card.weaponCritical, card.weaponGuard) = (2, 10, 20, 10);

        var param = Player(card);

        Assert.Equal((1000, 0.18f, 40, 0.4f), (param.weaponAtk, MathF.Round(param.criticalRate, 4), param.guardBonus, MathF.Round(param.weaponWeight, 4)));
    }

    [Fact]
    public void AnEnemyIsScaledByItsEntryAndTheRule()
    {
        DataManager.battle.rule = new() { strength = 1.5f };

        var boss = Foe(Enemy(90101, hp: 50, attack: 120));
        // Its HP is taken straight from hpCrnt and hpMax; neither the hp of 1 nor the rule's 1.5
        // touches it.
        var raid = Foe(new() { eneid = 90101, hp = 1, attack = 1, hpCrnt = 300, hpMax = 9000, skill0 = 1220, skill1 = 1021 });

        Assert.Equal((720, 4500, false), (boss.normalAtk, boss.hpMax, boss.isRaidBoss));
        Assert.Equal((300, 9000, true), (raid.hp, raid.hpMax, raid.isRaidBoss));
        Assert.Equal((false, true), (raid.haveAbility(ABILITY_TYPE.Division), raid.haveAbility(ABILITY_TYPE.Always)));
    }

    [Fact]
    public void ARowThatComesAndGoesLeavesTheValuesAsTheyWere()
    {
        var card = Card();
        (card.weaponid, card.weaponCritical, card.skillid) = (2, 20, [1202]);
        // An attack speed of 0.5 and a weapon's critical points keep the values off their
        // defaults, so a mere reset would be noticed. They are compared without rounding: removal
        // may not leave even a small float error.
        foreach (var param in new[] { Player(card), Foe(new() { eneid = 90001, hp = 100, attack = 100, atk_spd = 0.5f, skill0 = 1202 }) })
        {
            var before = (param.normalAtk, param.attackSpeed, param.criticalRate);

            param.AddAdditionalAbility(DataManager.skill.get(1002));
            param.RemoveAdditionalAbility(DataManager.skill.get(1002));

            Assert.Equal(before, (param.normalAtk, param.attackSpeed, param.criticalRate));
        }
    }

    [Fact]
    public void ABuddyGrowsWithItsPartnerAndComesAlong()
    {
        Start([Counter], Wave(Enemy()));

        var buddy = Party[0].buddyChara!._param;
        Assert.Equal((Junior, 20, 180 + 4 * 20, 1400 + 40 * 20), (buddy.cid, buddy.lv, buddy.normalAtk, buddy.hpMax));
    }

    [Fact]
    public void TheSleeperStrikesWhenTheBossComesAndWakesInTheFight()
    {
        // The first enemy falls quickly. The boss hits for little and has HP enough to keep the
        // fight going until the awaken gauge is full.
        Open(EnterWithAbilities([Sleeper, Spear], Wave(Enemy(hp: 10)), BossWave(Enemy(90103, hp: 5000, attack: 1))));
        var sleeper = Party[0];

        Stage.WaitUntil(() => sleeper._bSkillAction, 60);
        // The first skill may only come once the boss wave has begun, so this is asked the moment
        // the skill is seen.
        Assert.True(EnemyManager.Get()!.IsBossMode);
        Stage.WaitUntil(() => sleeper._param.isAwakenGaugeFull, 200);
        Assert.Equal(1.3f, sleeper._param.GetAbilityAttack(eCharaType.PLAYER, null, true, eDamageType.Normal));
    }

    [Fact]
    public void AUnitOfAnUnknownCharacterIsLeftOut()
    {
        var party = Enter([Sword, Bow], [Wave(Enemy())]);
        DataManager.user.player!.card![1].ID = 99_902;
        // The line is written once in a process; here, and not in the battle, where it would stop the stage.
        Assert.False(new BattleParam().CreatePlayer(DataManager.user.player.card[1]));
        // Drops the error provoked just above, so that it is not held against the battle opened
        // next.
        Stage.Errors.Clear();
        Open(party);

        Assert.Equal(Sword, Assert.Single(Party)._param.cid);
    }

    /// <summary>A parameter that a row leaves out reads 0, which as a factor takes all HP, speed or strength.</summary>
    [Fact]
    public void NoRowOfTheWorldLeavesAFactorOut() => Assert.All(DataManager.skill.skilllist!, row =>
    {
        var card = Card();
        card.skillid = [row.skillid];
        var param = Player(card);
        (param.hp, param.sskillGauge, param.awakenGauge) = (param.hpMax / 4, 1000, 1000);

        // The getters are asked after HP has been cut to a quarter, so rows bound to low HP can
        // count too. The row's name tells which one failed.
        Assert.True(param.hpMax > 0 && param.normalAtk > 0 && param.GetAbilityWalkSpeed(eCharaType.PLAYER) > 0
            && param.GetAbilityAttack(eCharaType.PLAYER, null, true, eDamageType.Normal) > 0
            && param.GetAbilityDefence(eCharaType.PLAYER, null, true, eDamageType.Normal) > 0, row.name);
    });
}
