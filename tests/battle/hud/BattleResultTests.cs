/*
 * Puts the result panels for victory, defeat, casino and tower on a running battle's GUI and
 * drives them with taps and passing frames. Gui starts that battle, and the tests then compare the
 * panel's state, the texts on the stage and the calls made to the server. An entry in Answers has
 * to be set before the tap that sends the request. The last test asks only which tips fit a
 * battle.
 */
using static Veylorn.Desktop.SampleBattle;
using static Veylorn.PanelResultWin.ResultDispState;

namespace Veylorn.Tests;

public class BattleResultTests : HudTest
{
    PanelBattleGUI Gui()
    {
        Start([Sword], Wave(Enemy(wait: 600)));
        return Hub._panelBattleGUI;
    }

    [Fact]
    public void A_win_counts_the_board_then_the_gold_of_the_boxes()
    {
        // Of the 1,800 gold gained, 500 lie in the item box and 300 are the bonus, which leaves
        // 1,000 as the base; hence 30%UP. The board ends at 1,000 + 1,300 = 2,300 and the box
        // brings it to 2,800. The stone's 7 is not gold and stays out.
        var panel = Gui().SetPanelResultWin(new()
        {
            exp = 30, chara_exp = 8, prevLv = 2, nowLv = 2, nowExpRate = 0.5f, prevMoney = 1000, nowMoney = 2800, bonus_gold = 300, bonus = new() { d = true },
            treasure = [new() { type = TreasureKind.item, id = 10, val = 500 }, new() { type = TreasureKind.stone, id = 10, val = 7 }],
        }, timeUp: false, openTreasure: true);

        // The texts are awaited one after the other, so their order is tested too.
        foreach (var text in new[] { "VICTORY!", "獲得經驗值　+30", "獲得金幣　+1,000G", "30%UP!", "獲得金幣　+1,300G", "2,300G" })
            Stage.WaitUntil(() => Stage.Sees(text), what: text);
        Stage.WaitUntil(() => panel.State == OpenTreasure);
        Assert.Equal("2,300G", Stage.TextOf("_treasureGoldLabel"));
        Stage.WaitUntil(panel.IsDone, 10);
        Assert.Equal("2,800G", Stage.TextOf("_treasureGoldLabel"));
    }

    [Fact]
    public void A_double_click_that_cuts_a_count_short_leaves_the_sum_to_be_read()
    {
        var panel = Gui().SetPanelResultWin(
            new() { exp = 9, nowMoney = 500, treasure = [new() { type = TreasureKind.item, id = 10, val = 500 }] }, timeUp: true, openTreasure: true);
        Stage.WaitUntil(() => panel.State == GoldTreasure, 10);

        // Two quick taps end the count at its full sum but must not close the panel as well. Only
        // a later tap, some frames on, does that.
        Stage.TapAt(new(5, 300)).TapAt(new(5, 300)).Run(4);
        Assert.Equal((false, "500G"), (panel.IsDone(), Stage.TextOf("_treasureGoldLabel")));
        Stage.Run(10).TapAt(new(5, 300)).Run(2);
        Assert.True(panel.IsDone());
    }

    /// <summary>
    /// Experience for characters or for the user adds its own steps, and without it they are left
    /// out. When time is up, the win logo and the character step are skipped even with 5 points to
    /// show. Without treasure to open, the logo leads straight to the end despite 9 points.
    /// </summary>
    [Theory]
    [InlineData(5, 0, false, true, new[] { Init, ExpChara, WinLogo, Done })]
    [InlineData(0, 9, false, true, new[] { WinLogo, ResultLogo, ExpUser, BonusUser, GoldUser, Done })]
    [InlineData(5, 9, true, true, new[] { ResultLogo, ExpUser, BonusUser, GoldUser, Done })]
    [InlineData(0, 9, false, false, new[] { WinLogo, Done })]
    public void Taps_hurry_through_the_steps_that_the_outcome_has(int charaExp, int exp, bool timeUp, bool opens, PanelResultWin.ResultDispState[] steps)
    {
        var panel = Gui().SetPanelResultWin(new() { chara_exp = charaExp, exp = exp, bonus = new() }, timeUp, opens);

        // The state before the first tap counts too, as the panel may already have moved past
        // Init. Distinct then keeps the order in which the states were first seen.
        List<PanelResultWin.ResultDispState> seen = [panel.State];
        for (var taps = 0; taps < 20; taps++)
        {
            Stage.TapAt(new(5, 300));
            seen.Add(panel.State);
        }

        Assert.Equal(steps, seen.Distinct().Where(static step => step is not (LvUpChara or BelovedLvUp)));
    }

    /// <summary>
    /// With neither beaten targets nor boxes the panel is done at once. Targets alone give
    /// EventOnly, a box in an event quest gives the event's treasure page, and the same box in the
    /// Tower gives the plain one.
    /// </summary>
    [Theory]
    [InlineData(BattleMode.Quest, 0, 0, new[] { Done })]
    [InlineData(BattleMode.Quest, 2, 0, new[] { EventOnly, GoldTreasure, Done })]
    [InlineData(BattleMode.Quest, 0, 1, new[] { OpenTreasureWithEvent, GoldTreasure, Done })]
    [InlineData(BattleMode.Tower, 0, 1, new[] { OpenTreasure, Done })]
    public void No_page_of_an_event_is_empty(BattleMode mode, int beaten, int boxes, PanelResultWin.ResultDispState[] steps)
    {
        var gui = Gui();
        // The outer list is indexed by quest type, so empty places fill it up to Event.
        DataManager.quest.createQuestDigest([.. new object?[(int)QuestType.Event], new List<object?>
        {
            new Dictionary<string, object?> { ["quest_id"] = 9, ["chapter_list"] = new List<object?> { 1 } },
        }]);
        DataManager.quest.enterQuest(mode == BattleMode.Quest ? 9 : -1, clearFixHelper: true);
        (DataManager.battle.lastMode, Battle._targetTreasure) = (mode, new() { normal = new() { cnt = beaten, val = beaten } });
        var panel = gui.SetPanelResultWin(
            new() { treasure = [.. Enumerable.Repeat(new ItemDetail { type = TreasureKind.item, id = 10, val = 5 }, boxes)] }, timeUp: true, openTreasure: true);

        List<PanelResultWin.ResultDispState> seen = [panel.State];
        for (var taps = 0; taps < 40; taps++)
        {
            Stage.Run(5).TapAt(new(5, 300));
            seen.Add(panel.State);
        }

        Assert.Equal(steps, seen.Distinct());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Goals_are_shown_only_for_a_battle_that_has_them(bool hasGoals)
    {
        var panel = Gui().SetPanelResultWin(new() { exp = 9, bonus = hasGoals ? new() : null }, timeUp: false, openTreasure: true);

        // Both cases wait for the same step, so missing goals are not merely goals that have yet
        // to appear.
        Stage.WaitUntil(() => panel.State == GoldUser);

        Assert.Equal(hasGoals, Stage.Sees("全員生還"));
    }

    [Fact]
    public void A_stranger_who_helped_is_asked_for_friendship()
    {
        var gui = Gui();
        (DataManager.battle.selectedHelper, DataManager.user.player!.friendMax) = (new() { uid = 77, card = new(Bow, CardType.Chara) }, 99);
        Answers["/friend/offer"] = """{"res":0,"body":[]}""";
        Stage.Pace = TimeSpan.FromMilliseconds(1);
        var panel = gui.SetPanelResultWin(new(), timeUp: true, openTreasure: true);

        Stage.Tap("是").WaitUntil(() => panel.IsDone() && Server.Calls.Any(static call => call.Path.Contains("/friend/offer?fid=77")), Patience);
    }

    [Fact]
    public void After_a_break_through_a_failed_continue_is_told_and_can_be_tried_again()
    {
        DataManager.user.player!.soulStone = 3;
        // With an attack of 1 the enemies hardly hurt anyone; the battle is lost because they get
        // past.
        Start([Staff], Wave(Enemy(lane: 0, hp: 90000, attack: 1), Enemy(lane: 2, hp: 90000, attack: 1)));
        Assert.Equal(eBattleResult.kLose, PlayOut());
        Answers["/user/continue"] = """{"res":2,"body":[]}""";

        // Declining to give up has to lead back to the choice, where the revival can still be
        // tapped.
        Stage.Tap("放棄").Tap("否").Tap("復活！").WaitUntil(() => Stage.Sees("接關失敗"), Patience);
        Answers["/user/continue"] = """{"res":0,"body":[]}""";
        Stage.Tap("OK").Tap("復活！").WaitUntil(static () => Battle.battleSeq == eBattleSeq.Battle, Patience);

        // The failed call is in the list as well, so only the last one is looked at.
        Assert.Contains("type=0", Server.Calls.Last(static call => call.Name == "/user/continue").Path);
        Stage.Tap("Pause").Tap("繼續");
    }

    [Theory]
    [InlineData(true, new[] { "復活！", "OK" })]
    [InlineData(true, new[] { "放棄", "是" })]
    [InlineData(false, new[] { "OK" })]
    public void Without_stones_or_a_right_to_continue_the_battle_is_lost(bool canContinue, string[] taps)
    {
        // No revival items and no stones. In the first row the revival therefore ends in a message
        // whose OK gives up, without the server being asked. The fresh settings leave purchase
        // off, so no shop is offered.
        var panel = Gui().SetPanelResultLose(false, 0, 0, BattleMode.Quest, 0, canContinue);
        DataManager.gameinfo.settings = new();

        Array.ForEach(taps, text => Stage.Tap(text));

        Assert.True(panel.IsGiveUp());
        Assert.DoesNotContain(Server.Calls, static call => call.Name == "/user/continue");
    }

    [Fact]
    public void Who_lacks_the_revival_item_after_all_can_go_on_for_a_stone()
    {
        // The panel believes in one item and five stones, but the server answers 703. After the
        // offer to buy is declined, the next revival must be sent as type=0, the payment in
        // stones.
        var panel = Gui().SetPanelResultLose(false, 1, 5, BattleMode.Quest, 0, true);
        DataManager.gameinfo.settings = new() { purchase = true };
        Answers["/user/continue"] = """{"res":703,"body":[]}""";
        Stage.Pace = TimeSpan.FromMilliseconds(1);

        Stage.Tap("復活！").WaitUntil(() => Stage.Sees("精靈石不足"), Patience);
        Answers["/user/continue"] = """{"res":0,"body":[]}""";
        Stage.Tap("否").Tap("復活！").WaitUntil(panel.IsContinue, Patience);

        Assert.Contains("type=0", Server.Calls.Last(static call => call.Name == "/user/continue").Path);
    }

    // The common dialog keeps that button hidden, so no finger gets there.
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Only_a_continue_for_stones_has_a_legal_notice(int fruits, bool hasNotice)
    {
        var panel = Gui().SetPanelResultLose(false, fruits, 5, BattleMode.Quest, 0, true);
        Stage.WaitUntil(() => Stage.Sees("復活！"));

        panel.Object.GetBelow<PanelCommonDialog>()!.TapASCTButton();
        Stage.Run(20);
        Assert.Equal(hasNotice, Stage.Sees(BigTextDialog.GetAsctTitle()));
        // Back closes the notice if it is open and brings the choice into view again. With no
        // notice, it closes the choice itself.
        Stage.PressBack().Run(20);

        Assert.Equal(hasNotice, Stage.Sees("復活！"));
    }

    /// <summary>
    /// Times are in hundredths of a second. 6000 still earns gold, 6001 only silver, and anything
    /// beyond 9000 bronze. The display stops at 999.99, though 123456 would be 1234.56.
    /// </summary>
    [Theory]
    [InlineData(6000, "金", "60.00")]
    [InlineData(6001, "銀", "60.01")]
    [InlineData(123456, "銅", "999.99")]
    public void A_time_attack_is_ranked(int time, string metal, string shown)
    {
        var panel = Gui().SetPanelResultCasino(new() { gold_time = 6000, silver_time = 9000 }, time, 0);

        // A tap made at once must neither finish the panel nor bring up the record.
        Assert.False(Stage.TapAt(new(5, 300)).Sees("NEW RECORD!") || panel.IsDone());
        Assert.True(Stage.Sees($"挑戰「{metal}的輪盤」！") && Stage.Sees($"過關時間：{shown}"));
        Stage.Run(65).TapAt(new(5, 300));
        Assert.True(panel.IsDone());
    }

    [Fact]
    public void The_tower_counts_its_records_up()
    {
        var panel = Gui().SetPanelResultTower(new()
        {
            PreResultTowerUser = new() { record_floor = 2, record_wave = 3, point = 10 },
            NewResultTowerUser = new() { record_floor = 2, record_wave = 5, point = 1500 },
        }, isWin: false, isExtra: false);

        for (var taps = 0; taps < 15; taps++)
            Stage.TapAt(new(5, 300));

        // The floor is shown one higher than record_floor, 2 as 3, while the wave is shown as
        // stored.
        Assert.Equal((true, "3", "5", "1,500pt"), (panel.IsDone(), Stage.TextOf("_floor"), Stage.TextOf("_wave"), Stage.TextOf("_points")));
    }

    [Theory]
    [InlineData(BattleMode.Quest, 7, new[] { 1, 1, 4 })]
    [InlineData(BattleMode.Uzu, 8, new[] { 2, 4 })]
    [InlineData(BattleMode.Conquest, 8, new[] { 4 })]
    public void The_tips_that_fit_most_closely_count(BattleMode mode, int battle, int[] tips)
    {
        (DataManager.battle.lastMode, DataManager.battle.id) = (mode, battle);
        // Tip 1 names battle 7 twice and so counts twice there. Tip 3 has run out by its endTime,
        // and tip 4 fits every mode tried here.
        DataManager.tips.tipsList =
        [
            new() { index = 1, eneset = [7, 7] }, new() { index = 2, uzu = true }, new() { index = 3, uzu = true, endTime = 1 }, new() { index = 4, disp_block = [0] },
        ];

        Assert.Equal(tips, TipsText.Candidates().Select(static tip => tip.index));
    }
}
