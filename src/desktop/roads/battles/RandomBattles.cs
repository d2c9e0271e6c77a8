/*
 * Plays a row of battles drawn from a seed and stops at the first that breaks a rule or doesn't
 * end. For each, Play resets what the last one left in static state, Enter draws battles until the
 * server lets the player in, and the waves, the helper and the server's refusals are varied before
 * the scene opens. Fight then lets a HastyFighter act while a BattleWatch looks on after each
 * move, and compares the outcome with what the server was told. Host and server are shared by all
 * battles, so the order of these steps matters.
 */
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

    readonly BattleHost _host = new();
    /// <summary>
    /// How many battles ended in each pair of mode and result, for the last line of output.
    /// </summary>
    readonly Dictionary<string, int> _ends = [];
    string _what = "";

    RuleServer Server => _host.Server;
    Stage Stage => _host.Stage;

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
            // Starting from 1, this prints after battle 100, 200 and so on. The forced collection
            // leaves only memory still held, so growth from line to line points to something kept
            // between battles.
            if ((number - first) % 100 == 99)
                Console.WriteLine($"{number}: {clock.Elapsed.TotalSeconds:0} s, {GC.GetTotalMemory(forceFullCollection: true) / (double)(1 << 20):0} MB");
        }
        Console.WriteLine($"{count} battles in {clock.Elapsed.TotalSeconds:0} s: {string.Join(", ", battles._ends.OrderBy(static end => end.Key).Select(static end => $"{end.Key} {end.Value}"))}");
    }

    void Play(int seed, int number)
    {
        // Seeded by the battle's own number, so a single battle can be played again without those
        // before it.
        var random = new Random(Rng.SeedOf($"{number}", seed));
        _what = "before its entry";
        // What the last player chose in the battle's menus.
        LocalSettings.Open(null);
        // HastyFighter turns this on when its patience ends; left on, the next battle would start
        // under automatic play.
        AutoCtrlManager.enableAutoCtrl = false;
        Screen.Resize(Widths[random.Next(Widths.Length)], Height);
        Enter(random, BattleEntries.DayOf(number));
        if (random.Next(2) == 0)
            RandomWaves.AddHelper(random);
        if (!BattleWatch.IsRaid && random.Next(2) == 0)
            RandomWaves.Mix(random);

        // Has to come after Enter, because each try there calls Server.Begin, which clears the
        // refusals.
        if (random.Next(4) == 0)
            Server.Refused["continue"] = random.GetItems([Result.ItemLack, Result.StoneNotEnough, Result.WrongFormat], 1)[0];
        if (random.Next(20) == 0)
            Server.Refused["result"] = Result.BattleAlreadyUsedData;

        _host.Open(random.Next());
        Fight(random);
    }

    void Enter(Random random, int day)
    {
        DataManager.Clock = new BattleHost.StoppedClock(day);
        for (var tries = 0; tries < MostTries; tries++)
        {
            Server.Begin(day, random);
            // Begin has reset the player, but the Random runs on, so each try can draw another
            // battle. The name is kept before entering, so that a failure on the way in names the
            // right one.
            var (name, enter) = new BattleEntries(Server, random).Choose();
            _what = name;
            _host.Tell(day);
            if (_host.Finish(enter) == DP_RESULT.OK)
                return;
        }
        throw new StageException("Nobody is let into any battle");
    }

    void Fight(Random random)
    {
        var (fighter, watch, battle) = (new HastyFighter(Stage, random), new BattleWatch(), BattleManager.Get()!);
        // Three waves are given 240 + 3 * 30 = 330 game seconds, twenty-two are given 900. The
        // list is read after the waves were mixed.
        var (end, sequence) = (Time.RealNow + LongestBattle + LongestWave * BattleDataManager.GetEnemyList().Length, battle.battleSeq);
        while (BattleManager.Get() is { battleSeq: not eBattleSeq.NextScene })
        {
            fighter.Move();
            // The move itself may have carried the game out of the battle, and then there is
            // nothing left to look at.
            if (BattleManager.Get() is null)
                break;
            var fault = watch.Look();
            // Judged once as the fight proper is left, which the sequence kept from the round
            // before reveals. A fault already found by Look takes precedence.
            if (sequence == eBattleSeq.Battle && battle.battleSeq != sequence)
                fault ??= BattleWatch.Judge(battle);
            sequence = battle.battleSeq;
            if (fault is not null || Time.RealNow > end)
                throw new StageException($"{fault ?? "It doesn't end"}\n{BattleWatch.Describe(battle)}");
        }
        // Read through the reference taken at the start, since the manager may no longer be there
        // to ask.
        var result = battle._kBattleResult;
        _ends[$"{DataManager.battle.lastMode} {result}"] = _ends.GetValueOrDefault($"{DataManager.battle.lastMode} {result}") + 1;
        Stage.WaitUntil(static () => BattleManager.Get() is null, LongestLoad, "the next scene");
        // As every scene does that is ready.
        SequenceManager.FinishTransition();
        Stage.WaitUntil(SequenceManager.IsTransitionStateNone, what: "the cover to open");
        // Some sounds fade away.
        Stage.Run((int)Time.FramesPerSecond);
        if (BattleWatch.LookBack(result, Server.Report) is { } wrong)
            throw new StageException(wrong);
    }

    public void Dispose() => _host.Dispose();
}
