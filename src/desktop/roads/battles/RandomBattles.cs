using System.Diagnostics;
using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>
/// Lets the game fight battles that nobody has thought of, in all modes, without a window. Each follows from the seed and its number.
/// Server and client keep to their rules; only some waves are no quest's.
/// </summary>
sealed class RandomBattles : IDisposable
{
    const int MostTries = 30, Height = 640;
    /// <summary>Game seconds. A wave more takes so much longer.</summary>
    const float LongestBattle = 240, LongestWave = 30, LongestLoad = 120;

    static readonly int[] Widths = [960, 1136];

    readonly TextWriter _console = Console.Error;
    readonly RuleServer _server = new();
    readonly Stage _stage;
    readonly Dictionary<string, int> _ends = [];
    string _what = "";
    int _day;

    RandomBattles()
    {
        Workers.AreHeld = true;
        SampleBattle.InstallPlainArt();
        // What breaks a battle is told at its end.
        Console.SetError(TextWriter.Null);
        LocalSettings.Open(null);
        Screen.Resize(Widths[0], Height);
        Scenes.Builder = static name => name is "Battle" or "Battle6" ? Templates.Scene(name) : SceneObject.Detached(name);
        _stage = Stage.Over(RunFrame);
        SequenceManager.CreateLoadingTransition();
        DataManager.CreateInstance();
        (ServerProvider.ServerHost, DataManager.session.sid) = (_server.Address, "aa");
    }

    public static void Start(Arguments arguments)
    {
        var (count, seed, first) = (arguments.Number("--battles", 100), arguments.Number("--seed", 1), arguments.Number("--from", 1));
        using var battles = new RandomBattles();
        var clock = Stopwatch.StartNew();
        for (var number = first; number < first + count; number++)
        {
            try
            {
                battles.Play(seed, number);
            }
            catch (StageException e)
            {
                throw new StageException($"Battle {number}, {battles._what}: {e.Message}\nThe same again: ./play --battles 1 --from {number} --seed {seed}");
            }
            if ((number - first) % 100 == 99)
                Console.WriteLine($"{number}: {clock.Elapsed.TotalSeconds:0} s, {GC.GetTotalMemory(forceFullCollection: true) / (double)(1 << 20):0} MB");
        }
        Console.WriteLine($"{count} battles in {clock.Elapsed.TotalSeconds:0} s: {string.Join(", ", battles._ends.OrderBy(static end => end.Key).Select(static end => $"{end.Key} {end.Value}"))}");
    }

    void RunFrame()
    {
        Workers.CatchUp();
        World.RunFrame();
        // Their texts come only in bundles, and there are none.
        _stage.Errors.RemoveAll(static error => error.Contains("Bundle/Tips/"));
    }

    void Play(int seed, int number)
    {
        var random = new Random(Rng.SeedOf($"{number}", seed));
        _what = "before its entry";
        // What the last player chose in the battle's menus.
        LocalSettings.Open(null);
        AutoCtrlManager.enableAutoCtrl = false;
        Screen.Resize(Widths[random.Next(Widths.Length)], Height);
        Enter(random, BattleEntries.DayOf(number));
        if (random.Next(2) == 0)
            RandomWaves.AddHelper(random);
        if (!BattleWatch.IsRaid && random.Next(2) == 0)
            RandomWaves.Mix(random);

        if (random.Next(4) == 0)
            _server.Refused["continue"] = random.GetItems([Result.ItemLack, Result.StoneNotEnough, Result.WrongFormat], 1)[0];
        if (random.Next(20) == 0)
            _server.Refused["result"] = Result.BattleAlreadyUsedData;

        BattleManager.Seed = random.Next();
        Rng.Seed(random.Next());
        var scene = DataManager.battle.field_type == 0 ? "Battle" : "Battle6";
        _stage.Load(scene, LongestLoad);
        _stage.WaitUntil(static () => BattleManager.Get()!.battleSeq == eBattleSeq.Battle, LongestLoad, "the fight");
        Fight(random);
    }

    void Enter(Random random, int day)
    {
        DataManager.Clock = new DayClock(day);
        for (var tries = 0; tries < MostTries; tries++)
        {
            _server.Begin(day, random);
            if (_day != day)
                LoadTables(_day = day);
            var (name, enter) = new BattleEntries(_server, random).Choose();
            _what = name;
            DataManager.ClearProgress();
            DataManager.battle.selectedHelper = null;
            Finish(DataManager.accessor.updateAllData);
            if (Finish(enter) == DP_RESULT.OK)
                return;
        }
        throw new StageException("Nobody is let into any battle");
    }

    void LoadTables(int day)
    {
        (DataManager.file.needFilelistUpdate, DataManager.gameinfo.version) = (false, new() { bundleinfo = day });
        var tables = new SettingFiles(isNewGame: false);
        _stage.WaitUntil(() => tables.Update2() == SettingFiles.State2.Done, LongestLoad, "the tables");
    }

    DP_RESULT Finish(BattleEntries.Entry operation)
    {
        DP_RESULT? result = null;
        operation(answer => result = answer);
        _stage.WaitUntil(() => result is not null, LongestLoad, "an answer");
        return result!.Value;
    }

    void Fight(Random random)
    {
        var (fighter, watch, battle) = (new HastyFighter(_stage, random), new BattleWatch(), BattleManager.Get()!);
        var (end, sequence) = (Time.RealNow + LongestBattle + LongestWave * BattleDataManager.GetEnemyList().Length, battle.battleSeq);
        while (BattleManager.Get() is { battleSeq: not eBattleSeq.NextScene })
        {
            fighter.Move();
            if (BattleManager.Get() is null)
                break;
            var fault = watch.Look();
            if (sequence == eBattleSeq.Battle && battle.battleSeq != sequence)
                fault ??= BattleWatch.Judge(battle);
            sequence = battle.battleSeq;
            if (fault is not null || Time.RealNow > end)
                throw new StageException($"{fault ?? "It doesn't end"}\n{BattleWatch.Describe(battle)}");
        }
        var result = battle._kBattleResult;
        _ends[$"{DataManager.battle.lastMode} {result}"] = _ends.GetValueOrDefault($"{DataManager.battle.lastMode} {result}") + 1;
        _stage.WaitUntil(static () => BattleManager.Get() is null, LongestLoad, "the next scene");
        // As every scene does that is ready.
        SequenceManager.FinishTransition();
        _stage.WaitUntil(SequenceManager.IsTransitionStateNone, what: "the cover to open");
        // Some sounds fade away.
        _stage.Run((int)Time.FramesPerSecond);
        if (BattleWatch.LookBack(result, _server.Report) is { } wrong)
            throw new StageException(wrong);
    }

    public void Dispose()
    {
        Console.SetError(_console);
        _stage.Dispose();
        _server.Dispose();
    }

    /// <summary>Stands still, so that no battle depends on how long those before it took.</summary>
    sealed class DayClock(int now) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(now);
    }
}
