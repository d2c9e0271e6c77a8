/*
 * Plays whole battles on a stage with a scripted server and checks how they end, what is reported
 * and where the player is led. A test first sets answers, seed or rules, then starts the battle,
 * or calls Enter and Open separately to change the party or mode in between. PlayOut runs to a
 * result, and TapUntilTheMap goes through the closing panels, after which Report finds the call to
 * the server. Battle, party and settings are reached through static members, so the order of these
 * steps matters.
 */
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public sealed class BattleFlowTests : BattleTest
{
    const int Cat = 90005;

    /// <summary>Nobody stops it in time.</summary>
    static EnesetList Runner => Wave(Enemy(Cat, lane: 0, hp: 100000, attack: 1));

    [Fact]
    public void AWinIsReportedOnceWithItsRecordsAndLeadsToTheMap()
    {
        Start([Sword, Spear, Bow, Staff, Wand], Wave(Enemy(hp: 30), Enemy(lane: 2, wait: 1, hp: 30)), BossWave(Enemy(90002, hp: 30)));
        // Four fight and the fifth waits: GetMemberCount leaves the reserve out, Party includes
        // it.
        Assert.Equal((4, 5), (Battle.GetMemberCount(eCharaType.PLAYER), Party.Count));

        Assert.Equal(eBattleResult.kWin, PlayOut());
        TapUntilTheMap();

        var report = Report();
        Assert.Contains("res=1", report.Path);
        // The JSON lies encoded within a form, so it is decoded before it is compared as text. The
        // order of keys and of party members therefore counts.
        var form = System.Web.HttpUtility.ParseQueryString(report.Form);
        Assert.StartsWith("""{"cid":[7015,1004,1001,1003,1002],"sid":[0,0,0,0,0],"fid":[],"hrid":[],""", form["mission"]);
        Assert.Contains("""
            "job":{"0":1,"1":1,"2":1,"3":1,"4":1}
            """, form["mission"]);
        // Two waves give a single entry, for the first.
        Assert.Matches("""^\[\{"wave_num":1,"time":\d+}]$""", form["wvt"]);
    }

    [Fact]
    public void TheReserveIsReportedBehindFourPlaces()
    {
        var scene = Enter([Sword, Bow], [Runner]);
        // Has to happen between Enter and Open. The second character moves from the front places,
        // where -1 leaves a gap, to the reserve.
        DataManager.user.player!.GetPartyForm(DataManager.battle.partyIdx)!.SetSlots([1, -1], [2], null, null, -1);
        Open(scene);
        Battle.SetBelovedUseSkill(Sword, mana: 3, isPlayerChara: true);
        Battle.SetBelovedUseSkill(Sword, mana: 2, isPlayerChara: true);

        // Mana adds up, 3 + 2 = 5. Empty places stay as {}, so that the reserve is always fifth.
        Assert.Equal("""[{"src_cid":7015,"mana":5,"use_skill":true},{},{},{},{"src_cid":1001,"mana":0,"use_skill":false}]""", Battle.makeBeloved());
        Assert.Equal("[]", Battle.makeBelovedFriend());
    }

    [Fact]
    public void AnEnemyAtTheEndLosesTheBattleAndGivingUpReportsThat()
    {
        Start([Staff], Runner);

        Assert.Equal(eBattleResult.kLose, PlayOut());
        // The member still lives: the battle is lost because the enemy has got past the end of the
        // ground.
        Assert.True(Party[0].IsAlive && GroundManager.isEnemyOutbound(Enemies[0].Position));
        Stage.Patience = Patience;
        Stage.Tap("放棄");
        TapUntilTheMap();
        Assert.Contains("res=0", Report().Path);
    }

    [Fact]
    public void AContinueBringsAFreshPartyAgainstTheSameEnemies()
    {
        // The answer must be ready before the button is tapped, since that asks the server.
        Answers["/user/continue"] = """{"res":0,"body":[]}""";
        Start([Sword], Wave(Enemy(Cat, hp: 100000, attack: 100000)));
        Assert.Equal(eBattleResult.kLose, PlayOut());
        // Kept to show later that the very same enemy is still there after the continue.
        var enemy = Enemies.Single();

        Stage.Patience = Patience;
        Stage.Tap("復活！").WaitUntil(static () => Battle.battleSeq == eBattleSeq.Battle);

        var member = Assert.Single(Party);
        Assert.Equal((member._param.hpMax, 1, enemy), (member._param.hp, Battle.GetContinueCount(), Enemies.Single()));
        // After one continue cc is 2, one more than GetContinueCount returns.
        Assert.EndsWith("\"cc\":2,\"bf_atk\":0,\"bf_hp\":0,\"bf_spd\":0}", Battle.makeMissionBattle());
    }

    /// <summary>
    /// The party falls either almost at once after the last enemy or a full second later; both must
    /// lead to the same end.
    /// </summary>
    [Theory]
    [InlineData(0.03f)]
    [InlineData(1)]
    public void AfterADefeatBetweenTwoWavesAContinueBeginsTheNextOne(float secondsAfterTheLastEnemy)
    {
        Answers["/user/continue"] = """{"res":0,"body":[]}""";
        Start([Sword], Wave(Enemy(hp: 100, attack: 1)), BossWave(Enemy(90002, hp: 100000, attack: 1)));
        // The enemy has to be on the field and findable before it is made to fall.
        Stage.WaitUntil(static () => Enemies is [{ CanBeFound: true }], Patience);
        Enemies[0].forceDead();
        Play(secondsAfterTheLastEnemy);
        Party[0].forceDead();
        Assert.Equal(eBattleResult.kLose, PlayOut());

        Stage.Patience = Patience;
        Stage.WaitUntil(() => Stage.Sees("復活！"));
        // While the defeat is being shown, the bonus for the cleared wave must not appear.
        Assert.Empty(World.FindAll<PanelWaveBonus>());
        Stage.Tap("復活！").WaitUntil(static () => Battle.battleSeq == eBattleSeq.Battle);
        Stage.Pace = default;
        // The bonus comes only after the continue and must be gone once the boss can be found, so
        // the two waits can't change places.
        Stage.WaitUntil(static () => World.FindAll<PanelWaveBonus>().Count == 1);
        Stage.WaitUntil(static () => Enemies is [{ _param.cid: 90002, CanBeFound: true }]);

        Assert.Empty(World.FindAll<PanelWaveBonus>());
        // The first wave is recorded once, although a defeat came between it and the next.
        Assert.Matches("""^\[\{"wave_num":1,"time":\d+}]$""", Battle.makeWaveInfo());
    }

    [Fact]
    public void TheReserveComesInForWhoFalls()
    {
        Start([Sword, Staff, Staff, Staff, Spear], Wave(Enemy(Cat, hp: 100000, attack: 100000)));

        Stage.WaitUntil(static () => Party[^1]._isActive, Patience);

        // The count is four again: three who still stand and Spear, who was fifth.
        Assert.Equal((Spear, 4), (Party[^1]._param.cid, Battle.GetMemberCount(eCharaType.PLAYER)));
    }

    [Fact]
    public void ARaidEndsWithItsTimeAndReportsTheDamage()
    {
        Answers["/raid/result"] = Answers["/quest/result"];
        var boss = Enemy(90103, attack: 1);
        // Far more than the party can take off in the time, so only the clock can end the battle.
        boss.hpCrnt = boss.hpMax = 10_000_000;
        var scene = Enter([Spear, Sword, Bow], [BossWave(boss)]);
        DataManager.battle.start(BattleMode.RaidBoss);
        // Set after start, which chooses the raid's mode, and before the scene opens.
        DataManager.battle.rule!.timelimit = 20;
        Open(scene);

        Assert.Equal(eBattleResult.kTimeUp, PlayOut());
        // The battle may run over its limit by a tenth of a second at most.
        Assert.InRange(Battle.BattlePlayTime, 20, 20.1f);
        TapUntilTheMap();
        // The first digit is not 0, so some damage was counted.
        Assert.Matches(@"&damage=[1-9]", Report().Path);
    }

    [Fact]
    public void TheSameSeedGivesTheSameBattle()
    {
        var first = Story(seed: 5);

        Assert.Equal(first, Story(seed: 5));
        // Without this a battle that ignores its seed would pass as well.
        Assert.NotEqual(first, Story(seed: 6));

        List<string> Story(int seed)
        {
            // Set before Start, so that the whole battle draws on it.
            BattleManager.Seed = seed;
            Start([Sword, Spear, Bow, Wand], Wave(Enemy(), Enemy(90003, 0), Enemy(Cat, 2)), Wave(Enemy(90004), Enemy(90007, 2, wait: 1)), BossWave(Enemy(90002)));
            // Skills are then used without taps.
            AutoCtrlManager.enableAutoCtrl = true;
            var story = new List<string>();
            Stage.WaitUntil(() =>
            {
                // Each check adds a line with the place and health of all units, so two stories
                // are equal only if they match step by step and in length.
                story.Add(string.Join(' ', Battle.GetAllCharaList().Select(static unit => $"{unit.Position}{unit._param.hp}")));
                return Battle.battleSeq != eBattleSeq.Battle;
            }, 300);
            return story;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WithoutWavesOrWithAnUnknownEnemyThePlayerIsToldAndLedBack(bool hasWave)
    {
        Stage.Patience = Patience;
        // The first case has no waves at all, the second an enemy with an id that nobody has.
        Stage.Load(Enter([Sword], hasWave ? [Wave(Enemy(cid: 4711))] : []));

        Stage.Tap("OK");

        Stage.WaitUntil(static () => Scenes.Current == "Map");
        // A battle that never began must not be reported.
        Assert.Empty(Server.Calls);
    }

    [Fact]
    public void TargetTypesChooseTheirSideAndOrder()
    {
        Start([Sword, Staff, Bow], Wave(Enemy(90004, hp: 100000, attack: 1)));
        Stage.WaitUntil(static () => Enemies is [{ _isActive: true }], Patience);
        // Health is 300 of 1000, 100 of 100 and 200 of 2000, which gives each measure its own
        // order. By health Staff is lowest with 100, by share Bow with 0.1 before Sword with 0.3
        // and Staff with 1.
        foreach (var (unit, hp, most, x) in new[] { (Party[0], 300, 1000, 5f), (Party[1], 100, 100, 6f), (Party[2], 200, 2000, 8f) })
            (unit._param.hpMax, unit._param.hp, unit.Position) = (most, hp, new(x, 0, 2));

        (TARGET_TYPE Type, int[] Chosen, bool IsAll)[] cases =
        [
            (TARGET_TYPE.pHP_LOW, [Staff, Bow, Sword], false),
            (TARGET_TYPE.pHPMAX_HIGHT, [Bow, Sword, Staff], false),
            (TARGET_TYPE.pHP_LOWRATE, [Bow, Sword, Staff], false),
            (TARGET_TYPE.pDISTANCE_LOW, [Sword, Bow, Staff], false),
            (TARGET_TYPE.pAPPANAGE_NEAR, [Bow, Staff, Sword], false),
            (TARGET_TYPE.pAPPANAGE_FAR2, [Sword, Bow, Staff], false),
            (TARGET_TYPE.aHP_HIGHT, [90004, Sword, Bow, Staff], false),
            (TARGET_TYPE.HP_LOW, [90004], false),
            (TARGET_TYPE.oGROUP_ALL, [90004], true),
            (TARGET_TYPE.pGROUP_ALL_NOMYSELF, [Sword, Bow], true),
            (TARGET_TYPE.MYSELF, [Staff], false),
            (TARGET_TYPE.BUDDY, [], false),
        ];
        Assert.All(cases, static row =>
        {
            // Party[1], the Staff, does the choosing, so MYSELF gives Staff. By distance Sword is
            // 1 away and Bow 2, and Staff itself comes last.
            Assert.Equal(row.Chosen, Battle.GetMemberList(eCharaType.ENEMY, row.Type, Party[1], null, out var isAll).Select(static unit => unit._param.cid));
            Assert.Equal(row.IsAll, isAll);
        });
    }

    /// <summary>
    /// Single also makes sure that the result was sent exactly once. The ending fits quests and
    /// raids alike.
    /// </summary>
    ScriptedServer.Call Report() => Assert.Single(Server.Calls, static call => call.Name.EndsWith("/result", StringComparison.Ordinal));

    void TapUntilTheMap() => Stage.WaitUntil(() =>
    {
        // Taps whichever answer is showing, or else a bare spot near the edge to move on, and
        // repeats until the map is there.
        if (!Stage.TryTap("OK") && !Stage.TryTap("是"))
            Stage.TapAt(new(480, 20));
        return Scenes.Current == "Map";
    }, Patience);
}
