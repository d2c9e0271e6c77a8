/*
 * Checks how CommonStatusCheck decides whether the player has enough AP or bells, what it offers
 * when AP or soul run short, and how it goes on after the server has answered a recovery. The
 * tests set up the shared player data, call a check or use Choose to send the message of a choice,
 * and read the outcome from Shown. Close then dismisses whatever window is open, after which the
 * follow-up is counted: a quest chosen again, a callback or an event. The check and Screen sit on
 * the same scene object.
 */
namespace Veylorn.Tests;

public sealed class StatusCheckTests : CallTest
{
    readonly CommonStatusCheck _check;
    readonly Screen _screen;

    static PlayerInfo Player => DataManager.user.player!;

    public StatusCheckTests()
    {
        SequenceManager.Reset();
        var screen = UiRoot.Create();
        _screen = screen.Add<Screen>();
        _check = screen.Add<CommonStatusCheck>();
        _check.NullCommonDialog = screen;
        DataManager.gameinfo.settings = new() { purchase = true };
        DataManager.config.cut_stamina_recover = 5;
        Player.staminaMax = 50;
        Player.staminaOver = -1;
    }

    /// <summary>What the player sees: a message with its buttons, or the offers to recover.</summary>
    static string Shown =>
        World.Find<SystemWindow>() is { } error ? "error: " + error.Object.Find("_message")!.Get<Label>()!.Text
        : World.Find<PanelCommonDialog>() is { } dialog
            ? string.Join('|', new[] { "_txtMessage", "_txtButtonOK", "_txtButtonCancel" }.Select(n => dialog.Object.Find(n)!).Where(n => n.IsLive).Select(n => n.Get<Label>()!.Text))
        : World.Find<PanelRecoverSelect>() is not null ? "offers" : "";

    /// <summary>
    /// A cost of 50 is covered. Each slice adds the 5 set in the constructor, so two of them reach
    /// 60 but not 61, where only buying stones is left. A cost of 100, twice staminaMax, can still
    /// be had, but 101 is refused outright, even with nine stones.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0, "")]
    [InlineData(50, 0, 0, 0, "")]
    [InlineData(101, 0, 0, 9, "任務所需的最大AP不足。\n請再選擇一次。|OK")]
    [InlineData(100, 0, 0, 1, "offers")]
    [InlineData(60, 0, 1, 0, "offers")]
    [InlineData(60, 2, 0, 0, "offers")]
    [InlineData(55, 1, 0, 0, "offers")]
    [InlineData(61, 2, 0, 0, "[c][CD143C]ＡＰが不足しています！[/c][-]\n\n為了回復ＡＰ，\n要購買精靈石嗎？|購入|不要")]
    public void Ap_suffice_or_can_be_had(int cost, int slices, int fruits, int stones, string shown)
    {
        // Nine STAMINA_02 are in the bag in each row, yet the last row still ends in the question
        // whether to buy stones, so they do not count as help.
        Player.item = [new((int)ItemCode.CUT_STAMINA, slices), new((int)ItemCode.STAMINA_01, fruits), new((int)ItemCode.STAMINA_02, 9)];
        Player.soulStone = stones;
        Assert.Equal(shown == "", _check.CheckAP(cost, new()));
        Assert.Equal(shown, Shown);
        // The slice is listed even when the player owns none, but its row is then disabled.
        if (shown == "offers")
            Assert.Equal(slices > 0, World.FindAll<RecoverItem>().Find(static row => row.ItemId == (int)ItemCode.CUT_STAMINA)!.IsEnable);
    }

    /// <summary>
    /// Result 109 tells that AP are already full, so the quest goes on just as after 0, in spite of
    /// the error window. After 121 and 5201 no quest is chosen and the remembered boost is dropped.
    /// </summary>
    [Theory]
    [InlineData(0, "體力果實成功使用。|OK", 1)]
    [InlineData(109, "error: 因ＡＰ已經完全回復，\n體力果實無法使用。", 1)]
    [InlineData(121, "error: 由於ＡＰ回復，需要的消耗量改變，\n請重新再選擇一次。", 0)]
    [InlineData(5201, "error: 沒有剩餘的廣告影片收看次數。", 0)]
    public void After_a_recovery_the_quest_is_chosen_again_with_its_boost(int result, string shown, int chosen)
    {
        Player.soulStone = 1;
        ApBoostDialog.ApBoostQuest = new() { quest_id = 7 };
        _check.CheckAP(60, ApBoostDialog.ApBoostQuest);
        Choose("RecoverAP", PanelRecoverSelect.RecoverApItem.Use_Stamina_01, result);
        Assert.Equal("/user/recover_ap?type=1&item_id=1", Server.Take());
        Assert.Equal(shown, Shown);
        Close();
        // Zero repeats make an empty list, so the same line also proves that no quest was chosen.
        Assert.Equal(Enumerable.Repeat(7, chosen), _screen.Quests);
        Assert.Equal(chosen > 0, ApBoostDialog.ApBoostQuest is not null);
    }

    /// <summary>
    /// Result 110 goes on for RecoverSoul but not for RecoverNewRaidSoul, so the two answers cannot
    /// share one rule. The callback is counted rather than flagged, to catch a second call.
    /// </summary>
    [Theory]
    [InlineData("RecoverSoul", 0, "超魂力果實已被使用。|OK", true)]
    [InlineData("RecoverSoul", 110, "error: 因為魂力已經全回復了、\n超魂力果實無法使用。", true)]
    [InlineData("RecoverSoul", 100, "error: 超魂力果實無法使用，無法進行\n魂力的回復。\n請再嘗試一次", false)]
    [InlineData("RecoverNewRaidSoul", 0, "這個道具已使用。|OK", true)]
    [InlineData("RecoverNewRaidSoul", 110, "error: 因魂力已達MAX，\n無法使用道具。", false)]
    public void A_recovered_soul_goes_on_once(string message, int result, string shown, bool goesOn)
    {
        var went = 0;
        // Without stones the way leads into the coin shop, whose own request would race with this one.
        Player.soulStone = 10;
        _check.ShowRecoverNewRaidSoulSelect(() => went++);
        Assert.Equal("offers", Shown);
        Choose(message, PanelRecoverSelect.RecoverSoulItem.Use_Guts_02, result);
        Assert.Equal(shown, Shown);
        Close();
        Assert.Equal(goesOn ? 1 : 0, went);
    }

    /// <summary>
    /// Success opens no window at all, and 126, keys already full, raises the event as well. Only
    /// the plain failure 100 stays silent.
    /// </summary>
    [Theory]
    [InlineData(0, "", 1)]
    [InlineData(126, "error: 已經挑戰權全部回復，\n精靈石無法使用。", 1)]
    [InlineData(100, "error: 精靈石無法使用，無法進行\n挑戰權的回復。\n請再嘗試一次", 0)]
    public void Recovered_keys_raise_the_event(int result, string shown, int raised)
    {
        var heard = 0;
        _check.OnCommonStatusCheckExec += () => heard++;
        Choose("RecoverChallengeKey", PanelRecoverSelect.RecoverChallengeKeyItem.Use_Stone, result);
        Assert.Equal(shown, Shown);
        Close();
        Assert.Equal(raised, heard);
    }

    /// <summary>
    /// An owned value of null stands for raid data that is not there, and both checks must then
    /// answer false instead of throwing.
    /// </summary>
    [Theory]
    [InlineData(null, 1, false)]
    [InlineData(3, 3, true)]
    [InlineData(3, 4, false)]
    public void Bells_are_counted_when_there_are_any(int? owned, int cost, bool suffice)
    {
        // Bells and soul get the same number, so one expected value serves both checks.
        DataManager.newRaid._userData = owned is { } bells ? new() { call_bell = bells, soul = bells } : null;
        Assert.Equal((suffice, suffice), (_check.CheckNewRaidBell(cost, new(), null), CommonStatusCheck.IsEnoughNewRaidSoul(cost)));
    }

    [Fact]
    public void An_answer_to_a_screen_that_is_gone_changes_nothing()
    {
        Server.Answer = """{"res":0}""";
        _check.Object.Send("RecoverSoul", PanelRecoverSelect.RecoverSoulItem.Use_Stone);
        // The screen goes while the request is still under way. The answer that comes afterwards
        // must open no window.
        _check.Object.DestroyNow();
        WaitForAnswer();
        Assert.Equal("", Shown);
    }

    void Choose<T>(string message, T choice, int result) where T : struct
    {
        // The answer has to be in place first, because Send sets off the request that will take it
        // up.
        Server.Answer = $$"""{"res":{{result}}}""";
        _check.Object.Send(message, choice, required: true);
        WaitForAnswer();
    }

    /// <summary>The game is blocked from the request to its answer, and then only by a window that tells of an error.</summary>
    static void WaitForAnswer() => WaitUntil(() => !SequenceManager.GetBlockFlag() || SystemWindow.isWindowExist());

    /// <summary>
    /// Works for an error window, a common dialog or neither, and returns once both kinds are gone.
    /// </summary>
    static void Close()
    {
        World.Find<SystemWindow>()?.Object.Send("Execute", required: true);
        if (World.Find<PanelCommonDialog>() is { } dialog)
            dialog.OK();
        WaitUntil(() => World.Find<PanelCommonDialog>() is null && World.Find<SystemWindow>() is null);
    }

    sealed class Screen : Component
    {
        public readonly List<int> Quests = [];
        /// <summary>
        /// No code here calls this directly: it is reached by its name through a message to the
        /// scene object, so renaming it would leave Quests empty.
        /// </summary>
        void OnTouchQuest(QuestDigest quest) => Quests.Add(quest.quest_id);
    }
}
