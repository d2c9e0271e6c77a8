/*
 * Follows the game's tables from the server to the file on the device and back. Some tests load a
 * table by its version and look at the file, the request count and the recorded version. The
 * others make an ordinary call whose answer lists table versions under "mVer", and check which
 * tables are fetched before the caller hears that answer. A version is recorded only for a table
 * that could be used, so a failed one is asked for again.
 */
namespace Veylorn.Tests;

public class TableTests : NetTest
{
    const string Good = """{"res":0,"booklist":[]}""";

    string FileOf(string table) => Path.Combine(FileLoader.GetDocumentsPath(), table + ".data5");

    /// <summary>
    /// Runs one load to its end, or until a window opens, since a load that waits for the player
    /// would not finish by itself. The result is null if no answer was handed over by then.
    /// </summary>
    Dictionary<string, object?>? Load(string table, int version, Action<Dictionary<string, object?>>? edit = null)
    {
        Dictionary<string, object?>? result = null;
        var load = Run(Provider.masterDataGet(answer => result = answer, table, version, edit));
        WaitUntil(() => load.IsDone || Window != "");
        return result;
    }

    [Fact]
    public void A_table_is_fetched_once_for_each_version()
    {
        Script = _ => Good;
        Load("booklist", 258, table => table["edited"] = 1);
        // The file starts with two zero bytes, then the version with its lowest byte first: 258 is
        // 1 * 256 + 2, so 2, 1, 0, 0. Then the gzip data begins with 1F 8B.
        Assert.Equal([0, 0, 2, 1, 0, 0, 0x1F, 0x8B], File.ReadAllBytes(FileOf("booklist"))[..8]);
        // This load passes no edit, so "edited" can only come from the file: the edit is applied
        // before the table is stored.
        Assert.Equal(1, Load("booklist", 258)!["edited"]);
        Assert.Equal((1, 258), (Server.Calls.Length, DataManager.GetLocalMasterVersion("booklist")));

        Load("booklist", 259);
        // Version 0 matches no stored version, so it goes to the server even though a file is
        // there.
        Load("booklist", 0);
        Assert.Equal((3, "/data/booklist"), (Server.Calls.Length, Server.Calls[2].Name));
    }

    /// <summary>The answer or accident, and what lies on the device afterwards.</summary>
    [Theory]
    [InlineData("""{"res":5,"text":"維修"}""")]
    [InlineData("""{"res":103}""")]
    [InlineData("""{"res":0,"booklist":[""")]
    [InlineData("""{"booklist":[]}""")]
    [InlineData("[]")]
    public void A_bad_answer_is_never_kept(string answer)
    {
        // The answers are two refusals, a text that breaks off, an object without "res" and a list
        // in place of an object. None of them may leave a file or a version behind, or a later
        // load would trust it.
        Script = _ => answer;
        Load("booklist", 3);
        Assert.Equal((false, 0), (File.Exists(FileOf("booklist")), DataManager.GetLocalMasterVersion("booklist")));
    }

    /// <summary>
    /// The cases are an empty file, a header without data, a header whose second byte is 1, and a
    /// gzip header with nothing after it. The last three carry version 3, the one asked for, so the
    /// version alone would not reject them.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("000003000000")]
    [InlineData("0001030000001F8B08")]
    [InlineData("0000030000001F8B0800000000000003")]
    public void A_damaged_file_is_fetched_anew(string content)
    {
        Script = _ => Good;
        File.WriteAllBytes(FileOf("booklist"), Convert.FromHexString(content));
        Assert.NotNull(Load("booklist", 3));
        // The second load must be served by the file that the first one replaced, which is why one
        // request is enough for both.
        Assert.NotNull(Load("booklist", 3));
        Assert.Single(Server.Calls);
    }

    [Fact]
    public void Without_room_on_the_disk_the_game_goes_on()
    {
        Script = _ => Good;
        // A folder that bears the file's name makes the write fail on any system, without filling
        // a disk.
        Directory.CreateDirectory(FileOf("booklist"));
        Assert.NotNull(Load("booklist", 3));
        Assert.Contains("can't be kept", Assert.Single(Errors));
    }

    [Fact]
    public void A_changed_table_is_loaded_before_the_caller_hears_the_answer()
    {
        var order = new List<string>();
        Script = call =>
        {
            // Cuts the count and what follows it, which change with the clock, but keeps the
            // parameters before them.
            order.Add(call.Path.Split("&cnt=")[0].Split("?cnt=")[0]);
            return call.Name switch
            {
                "/test" => """{"res":0,"mVer":{"episodeinfo":5,"worldinfo":9,"const":3,"repeatmissionlist":2,"servertime":1700000000}}""",
                "/data/episodeinfo" => """{"res":0,"episodeinfo":[]}""",
                "/data/questdigest" => """{"res":0,"questdigest":[]}""",
                // This one does not come, and must not hold up the call.
                "/data/repeatmissionlist" => """{"res":103}""",
                _ => """{"res":0}""",
            };
        };
        // The second round shows what was remembered: of all the tables only the refused one is
        // asked for again.
        for (var i = 0; i < 2; i++)
        {
            var call = Run(Provider.callAPI("/test", _ => order.Add("answer"), null, ErrorRetry.Normal));
            WaitUntil(() => call.IsDone);
        }
        // A new episodeinfo also brings questdigest, which the answer does not name, and then the
        // player's progress. The versions of worldinfo and const lead to no request. The answer
        // comes last in both rounds.
        Assert.Equal(
            ["/test", "/data/episodeinfo", "/data/questdigest", "/data/repeatmissionlist", "/user/data?half=1&part=0&mission=0", "answer", "/test", "/data/repeatmissionlist", "answer"],
            order);
        Assert.Equal((5, 0), (DataManager.GetLocalMasterVersion("episodeinfo"), DataManager.GetLocalMasterVersion("repeatmissionlist")));
    }

    [Fact]
    public void A_changed_table_that_no_store_can_use_is_fetched_again()
    {
        // The table's answer has "res" 0 but no questdigest in it. It counts as an answer, but its
        // version is not recorded, so both rounds fetch it.
        Script = call => call.Name == "/test" ? """{"res":0,"mVer":{"questdigest":5}}""" : """{"res":0}""";
        for (var i = 0; i < 2; i++)
        {
            var call = Run(Provider.callAPI("/test", _ => { }, null, ErrorRetry.Normal));
            WaitUntil(() => call.IsDone);
        }
        Assert.Equal(2, Server.Calls.Count(call => call.Name == "/data/questdigest"));
    }

    [Fact]
    public void A_session_that_ends_with_a_changed_table_ends_the_call()
    {
        var isAnswered = false;
        // Unlike result 103, which is passed over, -2003 for a table stops the outer call: it ends
        // without its answer being heard.
        Script = call => call.Name == "/test" ? """{"res":0,"mVer":{"skilllist":5}}""" : """{"res":-2003}""";
        var call = Run(Provider.callAPI("/test", _ => isAnswered = true, null, ErrorRetry.Normal));
        WaitUntil(() => call.IsDone);
        Assert.Equal((false, "Exception: ReturnToTitle"), (isAnswered, Assert.Single(Errors)));
    }

    /// <summary>New quests are blank until the player's progress in them has come.</summary>
    [Fact]
    public void Nobody_hears_of_new_quests_without_the_players_progress()
    {
        var (isBlank, failures, heard) = (false, 1, new List<bool>());
        Script = call =>
        {
            // New quests make the state blank, and progress that arrives clears it. With failures
            // at 1, the first /user/data finds 1 <= 0 false and gets the 500; the second finds 0
            // <= 0 true and succeeds.
            if (call.Name == "/data/questdigest")
                isBlank = true;
            else if (call.Name == "/user/data" && failures-- <= 0)
                isBlank = false;
            else if (call.Name == "/user/data")
                return new([], Status: "500 Internal Server Error");
            return call.Name == "/data/questdigest" ? """{"res":0,"questdigest":[]}""" : """{"res":0,"mVer":{"questdigest":5}}""";
        };
        // The first answer finds the server in trouble; the others make up for it.
        for (var i = 0; i < 3; i++)
            Run(Provider.callAPI("/test", _ => heard.Add(isBlank), null, ErrorRetry.Normal));
        WaitUntil(() => heard.Count == 3);
        Assert.Equal([true, false, false], heard);
        // The quests themselves are not fetched again; only the progress is, once more after its
        // failure.
        Assert.Equal((1, 2), (Server.Calls.Count(call => call.Name == "/data/questdigest"), Server.Calls.Count(call => call.Name == "/user/data")));
    }
}
