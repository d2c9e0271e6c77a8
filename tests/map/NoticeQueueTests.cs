/*
 * Drives the queue that shows notices one after another once a quest is over. The constructor
 * prepares a player past the tutorial, marks some one-time notices as seen and sets the mode from
 * which a run starts. The helpers then call CheckNotification again and again, since the queue
 * advances through these calls, until a text appears or the queue is back in its wait mode. Most
 * of what it tells comes from DataManager and LocalSettings, which a test fills before the first
 * call.
 */
using Mode = Veylorn.PanelNotify.NotifyMode;

namespace Veylorn.Tests;

/// <summary>The notices that the sample world's roads don't meet.</summary>
public sealed class NoticeQueueTests : ShellTest
{
    readonly PanelNotify _queue;

    public NoticeQueueTests()
    {
        DataManager.CreateInstance();
        DataManager.user.player = new() { tutorial = 257, lv = 1 };
        DataManager.battle.earning = new();
        TutorialManager.SavePrefsShownHowToMultiPicDialog();
        // Marked as seen, these notices don't push in between the ones that a test expects.
        foreach (var seen in new[] { "FarSeaWorldOpen", "AlchemyOpenInfo", "HeroSystemOpen" })
            LocalSettings.Set(seen, 1);
        _queue = PanelNotify.Create(Stage.Root)!;
        _queue.Initialize(Stage.Root, Stage.Root, null);
        _queue.notifyMode = Mode.HeroSystemOpen_AfterQuest;
    }

    void RunUntil(Func<bool> condition) => Stage.WaitUntil(() =>
    {
        _queue.CheckNotification();
        return condition();
    });

    void Read(string text)
    {
        RunUntil(() => Stage.Sees(text));
        // Waiting until the text is gone keeps the next Read from meeting the window that is just
        // closing.
        Stage.Tap("OK").WaitUntil(() => !Stage.Sees(text));
    }

    [Fact]
    public void What_a_battle_has_left_is_told_in_order_and_once()
    {
        (DataManager.battle.earning!.recoverAP, DataManager.battle.earning.randomDropItem) = (3, new() { type = TreasureKind.item, id = 10, val = 500 });
        DataManager.clientData.newHeroList.AddRange([new() { hero = 1 }, new() { hero = 3 }]);
        DataManager.session.help_bonus = "謝謝幫忙";
        LocalSettings.Set("TotalFavorClearedBorder", 12500);

        foreach (var text in new[] { "*12,500*", "*回復 3 點。", "*500Ｇ獲得了。", "「赫利歐斯篇」 可以進行了。", "「艾夏露篇」在砂漠*", "謝謝幫忙" })
            Read(text);
        RunUntil(_queue.IsWaitMode);

        // A second run from the same mode finds nothing left, which shows that the first has used
        // up what it told.
        _queue.notifyMode = Mode.HeroSystemOpen_AfterQuest;
        _queue.CheckNotification();
        Assert.True(_queue.IsWaitMode());
        Assert.False(Stage.Sees("NoticeBlock"));
    }

    [Fact]
    public void The_guild_calls_a_newcomer_on_the_day_after_the_tutorial()
    {
        DataManager.gameinfo.totalWar = new() { totalwar_id = 7 };
        FirstDays.Begin();
        RunUntil(_queue.IsWaitMode);

        // Moving the stored day back by one makes today the day after the tutorial. The run before
        // it, on the day itself, reached the wait mode without the guild's call.
        LocalSettings.Set(FirstDays.Key, LocalSettings.GetInt(FirstDays.Key) - 1);
        _queue.notifyMode = Mode.HeroSystemOpen_AfterQuest;
        Read("來自公會的委託開始了*");
    }

    [Fact]
    public void A_tutorial_that_ended_in_the_future_silences_nothing()
    {
        FirstDays.Begin();
        LocalSettings.Set(FirstDays.Key, LocalSettings.GetInt(FirstDays.Key) + 30);
        DataManager.battle.earning!.recoverAP = 3;
        Read("*回復 3 點。");
    }

    [Fact]
    public void A_newcomer_hears_at_once_how_the_week_of_races_ended()
    {
        FirstDays.Begin();
        DataManager.session.period_rank_info = new() { title = "競速", rank = 5, high_order = 40 };
        _queue.CheckNotification();
        Assert.True(DataManager.session.clientData.speedrun_result_done);
        // The result's window asks for a picture that is not there. This one error is expected,
        // and is removed once it has been checked.
        Assert.Contains("cha_2d_wholeLong", Assert.Single(Stage.Errors));
        Stage.Errors.Clear();
    }

    [Fact]
    public void A_start_asked_for_during_a_run_waits_for_its_end_and_begins_at_the_beginning()
    {
        DataManager.battle.earning!.recoverAP = 3;
        _queue.CheckNotification();
        // During a run the assignment is only noted: reading the mode still gives the step in
        // progress. After the run the queue goes to CheckEntry, not to the mode asked for.
        _queue.notifyMode = Mode.SpecialNews;
        Assert.Equal(Mode.APRecoverShow, _queue.notifyMode);

        Read("*回復 3 點。");
        RunUntil(_queue.IsWaitMode);
        Stage.Run();
        Assert.Equal(Mode.CheckEntry, _queue.notifyMode);
    }

    [Fact]
    public void A_secret_quest_that_the_tables_lack_is_passed_over()
    {
        // Neither quest exists in the quest tables, so there is nothing to show; the mark for new
        // quests must be cleared all the same.
        DataManager.secretQuest.quest_id = DataManager.secretQuest.open_quest = [new() { id = 1 }, new() { id = 2 }];
        DataManager.secretQuest.SetNewOpen();

        _queue.CheckNotification();

        Assert.True(_queue.IsWaitMode());
        Assert.Null(DataManager.secretQuest.GetNewOpenQuest());
    }
}
