/*
 * Plays through the login of two accounts on one client and looks for anything the second leaves
 * behind for the first. Remembered walks the static fields of the game's assembly and turns them
 * into paths and texts; the test compares one such picture from before the other player's visit
 * with one from after it. LogIn, AskEverything and DrawRunes fill the stores through the real
 * screens and a local GameServer, and Finish waits for each answer.
 */
using System.Reflection;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>Players take turns on one device, as after a take-over or a deletion.</summary>
public sealed class AnotherPlayerTests : ShellTest
{
    /// <summary>
    /// Client and servers both stand still at this second, so no stored time differs merely because
    /// the test went on.
    /// </summary>
    const int Noon = 1799121600;

    /// <summary>Seconds of the game's, which pass much faster than the server's.</summary>
    const float Patience = 3000;

    /// <summary>They keep texts, and nothing about a player.</summary>
    static readonly string[] Caches = ["KeyTable", nameof(StringUtil), "RecordMap"];

    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;

    public AnotherPlayerTests() : base("Map", "V4Map")
    {
        // The client's hash comparison is off to match the server, which is started with
        // ListsHashes false. These settings are static, so Dispose has to put them back for other
        // tests.
        FileLoader.DocumentsPath = Path.Combine(_folder, "files");
        (DataManager.Clock, daFile.ComparesHashes) = (new StoppedClock(Noon), false);
    }

    public override void Dispose()
    {
        base.Dispose();
        (DataManager.Clock, daFile.ComparesHashes, ServerProvider.ServerHost) = (TimeProvider.System, true, "http://127.0.0.1");
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Who_comes_back_finds_nothing_that_another_left()
    {
        using var traffic = new HttpTraffic();
        traffic.HoldGame();
        // Starting a server prepares one account in the shared data folder. This one is stopped at
        // once, and the next, on the same folder, then knows both accounts.
        Serve("champion").Dispose();
        using var server = Serve("beginner");
        AppInit.Server = Task.FromResult(server.Address);
        LocalSettings.Set("ReadAgreement", 1);
        Stage.Pace = TimeSpan.FromMilliseconds(1);
        Stage.Load("Boot").Tap("Logos").WaitUntil(() => Stage.Sees("Guide")).Run(20).Tap("Guide");

        LogIn("beginner");
        AskEverything();
        // The first picture is taken after a second login, with everything already asked once.
        // Both pictures thus follow the same step, and stores that fill on first use don't count
        // as differences.
        LogIn("beginner");
        var before = Remembered();
        LogIn("champion");
        AskEverything();
        DrawRunes();
        LogIn("beginner");
        var after = Remembered();

        // The union also catches paths found in only one picture; the missing side reads as null.
        // The message names each path with both values.
        var left = string.Join('\n', before.Keys.Union(after.Keys).Where(key => before.GetValueOrDefault(key) != after.GetValueOrDefault(key))
            .Select(key => $"{key} was {before.GetValueOrDefault(key)}, now {after.GetValueOrDefault(key)}"));
        Assert.True(left == "", left);
    }

    GameServer Serve(string account) => GameServer.Start(new()
    {
        DataFolder = Path.Combine(_folder, "server"), BundleFolder = TestWorld.Bundles, ListsHashes = false, HasPracticeStore = true,
        Time = new StoppedClock(Noon), Prepare = (account, account),
    });

    void LogIn(string device)
    {
        if (Scenes.Current != "TitleTop")
            SequenceManager.ChangeSequence("TitleTop");
        WaitForScene("TitleTop");
        // The device's id has to be in place before the tap that starts the login, since it
        // decides which account answers.
        LocalSettings.Set("UUID", device);
        DataManager.InitUUID();
        Stage.Tap("_nullTouchScreen").WaitUntil(() => Scenes.Current != "TitleTop", Patience);
        SequenceManager.FinishTransition();
        Stage.WaitUntil(SequenceManager.IsTransitionStateNone);
        SeqTitle.ClearPlayerPref();
    }

    /// <summary>All that the screens read without a choice of the player's.</summary>
    void AskEverything()
    {
        // Found by reflection, so a new public request whose only parameter is the callback joins
        // in by itself if its name begins with one of these words.
        foreach (var ask in typeof(DataAccessor).GetMethods().Where(static method => method.GetParameters() is [var only] && only.ParameterType == typeof(Action<DP_RESULT>)))
            if (new[] { "get", "check", "update", "refresh" }.Any(word => ask.Name.StartsWith(word, StringComparison.OrdinalIgnoreCase)))
                Finish(ask.CreateDelegate<Action<Action<DP_RESULT>>>(DataManager.accessor));
        foreach (var vortex in DataManager.Uzu.uzu ?? [])
            Finish(done => DataManager.accessor.getUzuOpening((result, _) => done(result), vortex.uzu_id));
    }

    /// <summary>They wait until the player sets them.</summary>
    void DrawRunes()
    {
        var player = DataManager.user.player!;
        var materials = player.item!.Where(item => DataManager.weapon.getReinforce(item.item_id) is not null)
            .Select(item => new PanelArcanaBox.SelectedArcana(new(new ArcanaItem(item.item_id, item.cnt, CardType.WeaponReinforce)), 200));
        Finish(done => DataManager.accessor.ExecRuneGetCompose(done, player.card![0].idx, [.. materials], 3));
        // Makes sure that runes really are pending, or the champion would leave nothing of this
        // kind to find.
        Assert.True(DataManager.rune.compose.IsNeedRuneSet());
    }

    /// <summary>
    /// Any answer ends the wait, whatever its result; only silence beyond Patience does not.
    /// </summary>
    void Finish(Action<Action<DP_RESULT>> ask)
    {
        DP_RESULT? result = null;
        ask(answer => result = answer);
        Stage.WaitUntil(() => result is not null, Patience);
    }

    /// <summary>Whatever the stores and the screens' statics hold, by its path.</summary>
    static Dictionary<string, string> Remembered()
    {
        const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var found = new Dictionary<string, string>();
        // Compares by reference, which ends cycles and lists a shared object only under the path
        // that reached it first.
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var type in typeof(DataManager).Assembly.GetTypes().Where(static type => !type.ContainsGenericParameters && !type.Name.Contains('<') && !Caches.Contains(type.Name)))
            foreach (var field in type.GetFields(Own | BindingFlags.Static).Where(static field => !field.IsLiteral))
                Walk($"{type.Name}.{field.Name}", field.GetValue(null));
        return found;

        void Walk(string path, object? value)
        {
            switch (value)
            {
                // Nulls leave no path, so a field that goes from null to a value shows up as a new
                // key.
                case null or Delegate or Type or MemberInfo or EngineObject or Task:
                    break;
                case string or decimal or DateTime or Enum:
                case var _ when value.GetType().IsPrimitive:
                    found[path] = value.ToString()!;
                    break;
                // Structs are exempt because each read boxes a new object, which would never be
                // found again.
                case var _ when !value.GetType().IsValueType && !seen.Add(value):
                    break;
                // Has to stand before ICollection, which dictionaries implement too. Entries go by
                // key, so their order does not matter, while list items go by index.
                case IDictionary map:
                    foreach (DictionaryEntry entry in map)
                        Walk($"{path}[{entry.Key}]", entry.Value);
                    break;
                case ICollection list:
                    foreach (var (i, item) in list.Cast<object?>().Index())
                        Walk($"{path}[{i}]", item);
                    break;
                // The game's tables are everybody's.
                case var _ when value.GetType() is { Namespace: nameof(Veylorn) } type && !type.Name.StartsWith("MasterList", StringComparison.Ordinal):
                    // Reflection does not return a base class's private fields from the derived
                    // type, so each level is read for itself.
                    for (; type != typeof(object) && type is not null; type = type.BaseType)
                        foreach (var field in type.GetFields(Own | BindingFlags.Instance))
                            Walk($"{path}.{field.Name}", field.GetValue(value));
                    break;
            }
        }
    }
}
