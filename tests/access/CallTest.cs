/*
 * Runs client calls against a test server and steps the game's frames by hand until a callback is
 * heard. The constructor resets the shared static state, moves the documents folder to a fresh
 * temporary one and sets up a player with two cards. A test then calls through Accessor, either
 * with Ask or with its own wait in WaitUntil, and Dispose undoes the static changes that a later
 * test would see.
 */
namespace Veylorn.Tests;

/// <summary>A player who is past the tutorial, and a server that answers as the test likes.</summary>
public abstract class CallTest : MasterTables
{
    protected const int Now = 1_700_000_000;

    private protected readonly CallServer Server = new();
    readonly string _documents = FileLoader.DocumentsPath;

    protected CallTest()
    {
        World.Reset();
        FileLoader.DocumentsPath = Directory.CreateTempSubdirectory("veylorn").FullName;
        DataManager.Reset();
        At(Now);
        ServerProvider.ServerHost = Server.Address;
        Characters("""{"cid":10,"rarity":5},{"cid":11,"rarity":3}""");
        DataManager.CreateInstance();
        DataManager.user.player = new() { tutorial = 257, next_exp = 100, card = [Card(5, 10), Card(6, 11)], item = [new(10, 1000)] };
    }

    protected static DataAccessor Accessor => DataManager.accessor;

    protected static CardInfo Card(long idx, int id, CardType type = CardType.Chara) => new(id, type) { idx = idx };

    /// <summary>Calls, answers, and returns what the callback heard.</summary>
    protected T Ask<T>(string answer, Action<Action<T>> call)
    {
        Server.Answer = answer;
        // The flag is kept apart from the value, because a callback may pass null or zero, which
        // looks just like default(T).
        var (isDone, heard) = (false, default(T)!);
        call(result => (isDone, heard) = (true, result));
        WaitUntil(() => isDone);
        return heard;
    }

    /// <summary>The server lives in real time.</summary>
    protected static void WaitUntil(Func<bool> condition)
    {
        // The condition is tested before each frame, so a callback that was heard during the call
        // itself needs no frame at all.
        for (var start = Environment.TickCount64; !condition(); World.RunFrame())
        {
            Assert.True(Environment.TickCount64 - start < 10_000, "No answer has come.");
            Thread.Sleep(1);
        }
    }

    public override void Dispose()
    {
        World.Reset();
        // What outlives the stores.
        RewardManager._isInvalid = false;
        RewardManager.ClearNewCardList();
        (ApBoostDialog.ApBoostQuest, ApBoostDialog.ApBoostRate) = (null, 1);
        (BattleManager.BattleStartTime, BattleManager.BattleApBoostRate, BattleManager.BattleNewRaidBossID) = (0, 1, -1);
        Server.Dispose();
        // The path still names the temporary folder here; put back first, it would have the
        // earlier folder deleted.
        Directory.Delete(FileLoader.DocumentsPath, recursive: true);
        FileLoader.DocumentsPath = _documents;
        base.Dispose();
    }
}
