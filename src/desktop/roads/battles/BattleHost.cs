using Veylorn.Engine;
using Veylorn.Server;
using static Veylorn.FriendInfo.ServerHelperType;

namespace Veylorn.Desktop;

/// <summary>The game's battles without a window or anything else of the game, against a server that keeps to its rules.</summary>
sealed class BattleHost : IDisposable
{
    const int Height = 640;
    const float LongestLoad = 120, LongestFight = 300, SecondsBetweenOrders = 0.5f;

    readonly TextWriter _console = Console.Error;
    int _day;

    public RuleServer Server { get; } = new();
    public Stage Stage { get; }

    public BattleHost()
    {
        Workers.AreHeld = true;
        SampleBattle.InstallPlainArt();
        // What breaks a battle is told at its end.
        Console.SetError(TextWriter.Null);
        LocalSettings.Open(null);
        Screen.Resize(960, Height);
        Scenes.Builder = static name => name is "Battle" or "Battle6" ? Templates.Scene(name) : SceneObject.Detached(name);
        Stage = Stage.Over(RunFrame);
        SequenceManager.CreateLoadingTransition();
        DataManager.CreateInstance();
        (ServerProvider.ServerHost, DataManager.session.sid) = (Server.Address, "aa");
    }

    void RunFrame()
    {
        Workers.CatchUp();
        World.RunFrame();
        // Their texts come only in bundles, and there are none.
        Stage.Errors.RemoveAll(static error => error.Contains("Bundle/Tips/"));
    }

    /// <summary>The client learns this day's tables, and its player anew.</summary>
    public void Tell(int day)
    {
        if (_day != day)
        {
            (_day, DataManager.file.needFilelistUpdate, DataManager.gameinfo.version) = (day, false, new() { bundleinfo = day });
            var tables = new SettingFiles(isNewGame: false);
            Stage.WaitUntil(() => tables.Update2() == SettingFiles.State2.Done, LongestLoad, "the tables");
        }
        DataManager.ClearProgress();
        DataManager.battle.selectedHelper = null;
        Finish(DataManager.accessor.updateAllData);
    }

    public DP_RESULT Finish(BattleEntries.Entry operation)
    {
        DP_RESULT? result = null;
        operation(answer => result = answer);
        Stage.WaitUntil(() => result is not null, LongestLoad, "an answer");
        return result!.Value;
    }

    /// <summary>After an entry: to the moment when the fight begins.</summary>
    public void Open(int seed)
    {
        BattleManager.Seed = seed;
        Rng.Seed(seed);
        Stage.Load(DataManager.battle.field_type == 0 ? "Battle" : "Battle6", LongestLoad);
        Stage.WaitUntil(static () => BattleManager.Get()!.battleSeq == eBattleSeq.Battle, LongestLoad, "the fight");
    }

    /// <summary>Enters a quest with the player's first party, as the client does.</summary>
    /// <param name="day">For the tables: any moment of it, always the same.</param>
    public DP_RESULT Enter(QuestRow quest, int difficulty, int day)
    {
        World.Top.Child(Scenes.Current)?.DestroyNow();
        DataManager.Clock = new StoppedClock(Server.Now);
        Tell(day);
        daQuest.SetMainQuestDifficultyPrefs(difficulty);
        DataManager.battle.isDramaSkip = true;
        DataManager.clientData.selectedQuestDigest = DataManager.quest.getDigestProgress(quest.quest_id);
        return Finish(done => DataManager.accessor.questEntry(done, DataManager.quest.getType(quest.quest_id), quest.quest_id, -1, Stranger, 0));
    }

    /// <summary>Fights the entered battle with automatic play. Whoever can't end it gives up.</summary>
    public (bool IsWon, float Seconds) PlayOut(int seed, bool usesSkills)
    {
        Open(seed);
        AutoCtrlManager.enableAutoCtrl = true;
        var (battle, nextOrder) = (BattleManager.Get()!, 0d);
        Stage.WaitUntil(() =>
        {
            if (battle.battleSeq != eBattleSeq.Battle || battle.GetBattleTime() > LongestFight)
                return true;
            if (Time.RealNow < nextOrder)
                return false;
            nextOrder = Time.RealNow + SecondsBetweenOrders;
            if (!Stage.TryTap("Select_0") && !Stage.TryTap("DramaNext") && usesSkills)
                PlainSkills.Tap();
            return false;
        }, 10 * LongestFight, "the battle's end");
        return (battle._kBattleResult == eBattleResult.kWin, battle.GetBattleTime());
    }

    public void Dispose()
    {
        Console.SetError(_console);
        Stage.Dispose();
        Server.Dispose();
    }

    /// <summary>Stands still, so that no battle depends on how long those before it took.</summary>
    public sealed class StoppedClock(int now) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(now);
    }
}
