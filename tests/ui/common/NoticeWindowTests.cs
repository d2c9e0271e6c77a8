/*
 * Drives the small notice windows, the mission news, a badge and a countdown on a test stage, and
 * checks what they say, how often they call back and what they leave on the screen. A test builds
 * its window with Create or Make, taps or presses keys through Stage, lets frames pass with Run or
 * WaitUntil, and then reads labels or flags. Callbacks write words into _said, so the order and
 * the number of answers are compared in one go. The test runner makes a fresh instance for each
 * case, so that list starts empty.
 */
namespace Veylorn.Tests;

public sealed class NoticeWindowTests : RewardTest
{
    readonly List<string> _said = [];

    [Theory]
    [InlineData(true, "Button_Decide", "Decide finished:Decide")]
    [InlineData(true, "Button_Cancel", "Cancel finished:Cancel")]
    [InlineData(false, "Button_Decide", "Decide")]
    public void Event_item_asks_once_whether_to_close(bool closes, string button, string heard)
    {
        var info = new PanelEventItemGotDialog.CreationInfo { Title = "得到了" };
        info.SetItemText("墨水", 3, 12);
        // The returned value decides what follows: true lets the dialog close and FinishCallback
        // speak, false keeps it open, so the third row hears one word only.
        info.ResultCallback = result =>
        {
            _said.Add($"{result}");
            return closes;
        };
        info.FinishCallback = result => _said.Add($"finished:{result}");
        var dialog = PanelEventItemGotDialog.Create(Stage.Root, info)!;
        // The second tap lands beside the button while the answer is being handled. It must add no
        // further word to _said, whether the dialog is closing or stays.
        Stage.Tap(button).TapAt(new(5, 5)).Run(20);
        Assert.Equal(heard, string.Join(" ", _said));
        // A component converts to false once it is destroyed, so !dialog is true only when the
        // window is really gone.
        Assert.Equal(closes, !dialog);
    }

    [Fact]
    public void Banner_leaves_by_itself_or_with_a_tap()
    {
        var info = new PanelEventItemGotCutIn.CreationInfo { FinishCallback = () => _said.Add("gone") };
        info.SetItemText("墨水");
        info.SetItemNumText(1_234_567);
        PanelEventItemGotCutIn.Create(Stage.Root, info);
        Assert.Equal(("獲得了墨水。", "1,234,567"), (Stage.TextOf("Label_Message"), Stage.TextOf("Label_ItemNum")));
        // Still on its way in, it takes no tap.
        Stage.TapAt(new(5, 5)).Run(30);
        // Thirty frames on, the early tap has still not ended the banner. The same tap now does,
        // within twenty frames and with a single "gone".
        Assert.Empty(_said);
        Stage.TapAt(new(5, 5)).Run(20);
        Assert.Equal(["gone"], _said);
    }

    /// <summary>
    /// SetInfo gets 20 as the coins from before, so 20 coins now give no coin line while 30 do.
    /// Three rewards name only the first and add 等等, and with nothing gained at all the text says
    /// that there was no reward and _textButtom stays hidden.
    /// </summary>
    [Theory]
    [InlineData(0, 20, 0, "\n--- 本次的Rank up沒有報酬 ---\n", false)]
    [InlineData(3, 30, 1, "愛心表現的效果小幅提升！\n室內裝飾幣的獲得量提升！\n[c][00CD00]精靈石×1,500[/c][-]獲得！", true)]
    [InlineData(0, 20, 3, "[c][00CD00]精靈石×1,500[/c][-]等等獲得！", true)]
    public void Headquarters_tell_what_the_rank_brought(int affection, int coins, int rewards, string text, bool hasReward)
    {
        var home = DataManager.headquarters.home;
        (home.lv, home.diff_beloved_pt, home.daily_coin_num) = (5, affection, coins);
        home.rankup_reward = [.. Enumerable.Repeat(new HeadquartersHome.RankupReward { reward = new() { type = (int)TreasureKind.stone, val = 1500 } }, rewards)];
        var panel = Make<PanelHeadquartersRankUp>("Headquarters/Interior/Panel_Headquarters_RankUp");
        panel.SetInfo(4, 20);
        // The gain must be back at 0 once it has been told: the second row starts with 3 and still
        // expects 0.
        Assert.Equal((text, hasReward, 0), (Stage.TextOf("_textCenter"), Stage.Sees("_textButtom"), home.diff_beloved_pt));

        // The key needs no patience.
        Stage.Run(2).PressBack().Run();
        // IsDone is asked of a panel that is already destroyed and must still answer true, or a
        // caller that polls it would wait on.
        Assert.True(panel.IsDone() && !panel);
    }

    [Fact]
    public void Sale_lists_only_what_it_brought()
    {
        var dialog = Make<PanelGetRingDialog>("Common/Panel_GetRingDialog");
        dialog.CreateDialog(_ => dialog.Dismiss(), 0, 1200, 0, 0);
        // Only the 1200 among the four amounts is above zero. Single fails on no match as well as
        // on two, so a line for one of the zeros would be caught.
        Assert.Equal($"[c][00CD00]1,200個[/c][-]", Assert.Single(dialog.Object.GetAllBelow<Label>(inactive: false), label => label.Name == "_labelItemGetNum").Text);
        Assert.Equal(60, World.Find("_itemTextSize")!.Get<Widget>()!.Height);
        Stage.Tap("OK").WaitUntil(dialog.IsDialogClosed);
        // Closing has not destroyed the dialog here, which is why the screen has to be checked for
        // leftovers.
        Assert.True(dialog);
        AssertScreenIsFree();
    }

    /// <summary>A window that stays for the next time neither darkens the screen nor takes its touches.</summary>
    static void AssertScreenIsFree()
    {
        // Tests elsewhere in this class tap the same corner to reach a window beside its buttons,
        // so a cover left behind would be hit here.
        Assert.Null(Ui.HitTest(new(5, 5)));
        Assert.Empty(World.FindAll<Sprite>());
    }

    [Fact]
    public void Notices_answer_once_and_go()
    {
        var mira = Make<PanelMiraEpisodeDialog>("Common/Ver3/Panel_MiraEpisodeDialog");
        mira.SetOkButtonCallback(() => _said.Add("ok"));
        mira.SetMiraButtonCallback(() =>
        {
            _said.Add("mira");
            mira.Dismiss(destroy: true);
        });
        mira.Initialize();
        Stage.Run(20);
        mira.Dismiss(destroy: false);
        Stage.Run(20);
        AssertScreenIsFree();

        // The same object comes back after Dismiss(destroy: false). Its callbacks are not set
        // again, so they must have outlasted the first closing.
        mira.Initialize();
        Stage.Tap("_buttonMira");
        // This comes while the other button is already dismissing the window. "ok" must stay
        // unheard, which the comparison at the end of the test proves.
        mira.OK();
        Stage.WaitUntil(() => !mira);

        var runes = Make<PanelRuneReleaseDialog>("Common/Ver3/Panel_RuneReleaseDialog");
        runes.BringIn(() => runes.Dismiss(destroy: true), () => _said.Add("runes"));
        // Back is pressed twice in a row, yet "runes" may be heard once only, so the second press
        // must find the window already answered.
        Stage.WaitUntil(() => !runes.IsPlayingTween).PressBack().PressBack().WaitUntil(() => !runes);
        Assert.Equal(["mira", "runes"], _said);
    }

    /// <summary>
    /// Three things hold the news back in turn: an open reward dialog, the progress icon and a
    /// quest result. Under each of them thirty frames pass with IsMissionAnim still false, and only
    /// when the last one is destroyed may the news start.
    /// </summary>
    [Fact]
    public void News_of_missions_waits_for_a_window_goes_on_over_a_later_one_and_ends_for_their_list()
    {
        var news = Make<PanelMissionInformation>("Map/Ver3/Mission/MissionDisplayManager");
        var reward = BigTextDialog.Create(Stage.Root)!;
        reward.BringIn("獲得報酬", "×3", () => { });
        news.DispMissionData([new(new MissionDigest { title = "win", max_num = 5, cur_num = 2 }, "win", FavoriteFlag: false)], 1);
        Stage.Run(30);
        Assert.False(news.IsMissionAnim);

        // The answer may bring the next reward.
        SequenceManager.ShowProgressIcon(true);
        reward.Dismiss(destroy: true);
        Stage.Run(30);
        Assert.False(news.IsMissionAnim);
        SequenceManager.ShowProgressIcon(false);

        // Notices follow what a battle has changed.
        var change = Make<PanelQuestResult>("Map/Ver3/Panel_QuestResult");
        change.Initialize(new SceneObject("map", Stage.Root) { Active = false }.Add<PanelV3Map>());
        Stage.Run(30);
        Assert.False(news.IsMissionAnim);
        change.Object.Destroy();
        Stage.WaitUntil(() => news.IsMissionAnim);
        var line = news.Object.GetBelow<MissionInformation>()!.Object;
        var place = line.Position.X;
        // A dialog opened after the start must not stop the news. The flag alone would not show a
        // line that stands still, so its place is compared too: ten frames later it must lie
        // further left.
        BigTextDialog.Create(Stage.Root)!.BringIn("", "", () => { });
        Stage.Run(10);
        Assert.True(news.IsMissionAnim);
        Assert.True(line.Position.X < place);

        PanelMissionWindow.IsShown = true;
        Stage.Run(2);
        // The flag is static, so it goes back to false before the assertions; a failing one would
        // otherwise leave it set for other tests. Two frames of it are enough to end the news for
        // good.
        PanelMissionWindow.IsShown = false;
        Assert.False(news.IsMissionAnim);
        Stage.Run(10);
        Assert.False(news.IsMissionAnim);
    }

    [Theory]
    [InlineData("Friend", true)]
    [InlineData("Shop", false)]
    public void News_of_missions_goes_on_in_the_next_scene_but_lies_over_no_goods(string scene, bool goesOn)
    {
        var (builder, news) = (Scenes.Builder, Make<PanelMissionInformation>("Map/Ver3/Mission/MissionDisplayManager"));
        (Scenes.Builder, Stage.Root.Survives) = (SceneObject.Detached, true);
        news.DispMissionData([new(new MissionDigest { title = "win", max_num = 5, cur_num = 2 }, "win", FavoriteFlag: false)], 1);
        Stage.WaitUntil(() => news.IsMissionAnim);
        Scenes.Load(scene);
        Stage.WaitUntil(() => Scenes.Current == scene).Run(2);
        // The builder is shared by the whole program, so it is put back before the assertion,
        // which may throw.
        Scenes.Builder = builder;

        Assert.Equal(goesOn, news.IsMissionAnim);
    }

    [Fact]
    public void A_badge_that_is_shown_before_its_panel_comes_with_it()
    {
        var panel = new SceneObject("panel", Stage.Root) { Active = false };
        var badge = Templates.Create<RoyalPlanVipBadge>("Common/Ver3/RoyalPlanVipBadge", panel)!;
        // The parent is still inactive at this point. Whatever the badge does when the panel wakes
        // must not undo this call.
        badge.SetEnable(true);
        panel.Active = true;
        Assert.True(badge.Object.Active);
    }

    [Fact]
    public void Countdown_tells_its_end_once()
    {
        At(1000);
        var timer = Templates.Create("Common/TimerCountdown", Stage.Root)!.Get<TimerCountdown>()!;
        timer.Initialize(() => _said.Add("over"));
        // 3725 seconds are 1 hour, 2 minutes and 5 seconds, hence "1:02:05" while the clock stands
        // at 1000.
        timer.SetTimer(1000 + 3725);
        timer.Play();
        Assert.Equal("1:02:05", Stage.TextOf("_timerLabels"));
        // The end lies at 4725, so 9000 is well past it. Ten frames then run beyond the end, and a
        // countdown that called back on each of them would leave more than one word in _said.
        At(9000);
        Stage.Run(10);
        Assert.Equal((DataManager.GetRestTimeText(0, false), 1), (Stage.TextOf("_timerLabels"), _said.Count));
    }
}
