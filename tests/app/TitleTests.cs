/*
 * Plays the way from Boot over the logos and the guide to the title and into the game, and what
 * can go wrong on it: refused or damaged answers, a lost session, a full disk, broken settings.
 * The first test runs a GameServer; others set AppInit.Server to null or to a task that is
 * finished, failed or never ends. Each test has its own temporary folder, deleted in Dispose.
 * Further tests cover the account form and the clearing of old files and settings.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

public sealed class TitleTests : ShellTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;

    /// <summary>
    /// TitleTop is not among the empty scenes, as the tests tap through the real one. The folder
    /// "files" is only named here, not created.
    /// </summary>
    public TitleTests() : base("Intro", "TitleTop2") => FileLoader.DocumentsPath = Path.Combine(_folder, "files");

    public override void Dispose()
    {
        base.Dispose();
        // The host is static and would otherwise still name the first test's server, which has
        // stopped by now.
        ServerProvider.ServerHost = "http://127.0.0.1";
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>Seconds of the game's, which run eight times as fast. The server's first list of pictures waits until all are drawn.</summary>
    const float FirstPictures = 3000;

    [Fact]
    public void A_new_player_gets_from_the_start_into_the_game()
    {
        using var server = GameServer.Start(new() { DataFolder = Path.Combine(_folder, "server"), BundleFolder = TestWorld.Bundles });
        AppInit.Server = Task.FromResult(server.Address);
        using var traffic = new HttpTraffic();
        traffic.HoldGame();
        Stage.Pace = TimeSpan.FromMilliseconds(4);
        Stage.Load("Boot").Tap("Logos").WaitUntil(() => Stage.Sees("Guide")).Run(20).Tap("Guide");
        WaitForScene("TitleTop");

        // Without consent there is no way in.
        Stage.Tap("_nullTouchScreen").Tap("不同意").Tap("上一頁");
        // A fault is spent on one answer: the tries below get past the login again without its
        // being removed.
        server.Faults.Add("/session/login", new() { Result = 5, Text = "現在為維護時間" });
        Stage.Tap("_nullTouchScreen").Tap("同意");
        Stage.WaitUntil(() => Stage.Sees("現在為維護時間"), 60).Tap("OK");

        // Answers that parse but lack what matters end in a code, and the next try begins anew.
        foreach (var (path, key) in new[] { ("/session/login", "ctroot"), ("/user/all_data", "body") })
        {
            // Renaming the key keeps the answer well-formed, so the game fails on the missing
            // value and not in the parser.
            server.Faults.Add(path, new() { Edit = answer => answer.Replace($"\"{key}\"", "\"lost\"") });
            Stage.Tap("_nullTouchScreen").WaitUntil(() => Stage.Sees("*(Err: -5)"), FirstPictures).Tap("OK");
        }

        // Consent is asked for once; without the player's data nothing goes on.
        server.Faults.Add("/user/all_data", new() { Result = 150 });
        Stage.Tap("_nullTouchScreen").WaitUntil(() => Stage.Sees("_progressBar"), 60).WaitUntil(SystemWindow.isWindowExist, FirstPictures).Tap("OK");
        Stage.Tap("_nullTouchScreen").WaitUntil(() => Scenes.Current == "Intro", FirstPictures);
        // The server began with an empty folder, so its first player has number 1.
        Assert.Equal("ID:1", LocalSettings.GetText("YourID"));
    }

    [Fact]
    public void A_lost_session_leads_to_the_title_with_the_servers_words()
    {
        AppInit.Server = null;
        Stage.Load("Boot").Tap("Logos").WaitUntil(() => Stage.Sees("Guide")).Run(20).Tap("Guide");
        WaitForScene("TitleTop");
        SequenceManager.ChangeSequence("Intro", TransitionType.Fade);
        WaitForScene("Intro");

        // The answer that would hide this icon won't come.
        SequenceManager.ShowProgressIconNonBlock(true);
        // The window shows these words, which must be used up afterwards, or the next lost session
        // would repeat them.
        AppInit.serverErrorMsg = "請重新登入";
        Log.Exception(new ReturnToTitleException());
        Stage.Errors.Clear();
        // Another change is on its way; the title must not get lost behind it.
        SequenceManager.ChangeSequence("Intro", TransitionType.Fade);
        Stage.WaitUntil(() => Stage.Sees("請重新登入")).Tap("OK");
        WaitForScene("TitleTop");
        Assert.Equal("", AppInit.serverErrorMsg);
        Assert.False(Stage.Sees("_connectingIcon"));
    }

    [Fact]
    public void A_disk_without_room_is_the_players_to_know()
    {
        // A file where the folder should be refuses everybody, also the administrator.
        var folder = Path.Combine(_folder, "settings");
        File.WriteAllText(folder, "");
        // This task never ends, so the start stays where it is while the settings are tested.
        AppInit.Server = new TaskCompletionSource<string>().Task;
        var hasQuit = false;
        // Notes the wish to quit instead of ending the test run; a harmless action takes its place
        // at the end.
        AppInit.Quit = () => hasQuit = true;
        Stage.Load("Boot").Tap("Logos");
        LocalSettings.Open(Path.Combine(folder, "settings.json"));
        LocalSettings.Set("id", 7);
        LocalSettings.Save();
        // The failed save has logged an error, which would end the script at the next wait.
        Stage.Errors.Clear();
        Stage.WaitUntil(() => Stage.Sees("*設定無法儲存*"));
        // With the file out of the way the folder can be created, so the retry saves what was kept
        // in memory.
        File.Delete(folder);
        Stage.Tap("重試").WaitUntil(() => !SystemWindow.isWindowExist());
        Assert.False(LocalSettings.IsUnsaved);

        AppInit.Server = Task.FromException<string>(new IOException("No space left"));
        // The failed start logs an error, and the stage throws for it. Once it is cleared, the
        // window can be answered, and its OK quits.
        Assert.Throws<StageException>(() => Stage.Run(2));
        Stage.Errors.Clear();
        Stage.Tap("OK").WaitUntil(() => hasQuit);
        AppInit.Quit = static () => { };
    }

    [Fact]
    public void Files_that_were_damaged_are_told_of_before_the_title()
    {
        var settings = Path.Combine(_folder, "settings.json");
        File.WriteAllText(settings, "{");
        // A lone brace is not complete JSON, so opening logs an error; it is cleared before the
        // stage runs.
        LocalSettings.Open(settings);
        Stage.Errors.Clear();
        (AppInit.Server, AppInit.ServerNotice) = (Task.FromResult("http://127.0.0.1"), static () => "已用備份還原");
        // The window about the settings comes first, then the server's notice, and the guide only
        // after both are answered.
        Stage.Load("Boot").Tap("Logos").WaitUntil(() => Stage.Sees("*帳號繼承*")).Tap("OK").WaitUntil(() => Stage.Sees("已用備份還原")).Tap("OK");
        Stage.WaitUntil(() => Stage.Sees("Guide")).Run(20).Tap("Guide");
        WaitForScene("TitleTop");
        AppInit.ServerNotice = static () => null;
    }

    [Theory]
    [InlineData("Splash/Panel_SplashLogo")]
    [InlineData("Splash/Panel_OrvoLogo")]
    [InlineData("Splash/Panel_OrvoLogoVer2")]
    public void Any_logo_starts_the_game(string logo)
    {
        AppInit.Server = null;
        var boot = Templates.Scene("Boot")!;
        // The scene's own logos go first, so the guide can be reached only through the logo under
        // test.
        boot.Find("Logos")!.DestroyNow();
        Templates.Create(logo, boot.Find("_screen"));
        boot.SetParent(null);
        Stage.WaitUntil(() => Stage.Sees("Guide"));
    }

    /// <summary>
    /// An ID of six characters passes and one of five doesn't; a password may have 12 characters
    /// but not 13, and no hyphen.
    /// </summary>
    [Theory]
    [InlineData("abc123", "secret", true)]
    [InlineData("abcdefghijklmnop", "secret123456", true)]
    [InlineData("abc12", "secret", false)]
    [InlineData("abc123", "secret1234567", false)]
    [InlineData("abc123", "sec-ret", false)]
    public void An_account_needs_an_ID_and_a_password(string id, string password, bool isComplete)
    {
        PanelTransAccount.Create(Stage.Root, _ => { })!.BringIn();
        Stage.Run(10);
        // The field cuts what is too long for a password, so the check is asked with the text itself.
        World.Find("_inputPassword")!.Get<InputField>()!.CharacterLimit = 0;
        // Submit ends the typing in one field before the next is tapped.
        Stage.Tap("_inputID").Type(id).Press(EditKey.Submit).Tap("_inputPassword").Type(password).Press(EditKey.Submit);
        Assert.Equal(isComplete, World.Find("_btnGameStart")!.Get<Button>()!.IsEnabled);
    }

    [Fact]
    public void Another_release_drops_the_old_files_once()
    {
        string[] files = ["quest.data5", "old.data", "a.bin", "b.dat", "keep.txt"];
        void Write()
        {
            Directory.CreateDirectory(FileLoader.DocumentsPath);
            foreach (var file in files)
                File.WriteAllText(Path.Combine(FileLoader.DocumentsPath, file), "");
        }
        // Sorted, because the file system promises no order.
        string[] Left() => [.. Directory.GetFiles(FileLoader.DocumentsPath).Select(Path.GetFileName).Order()!];

        Write();
        SeqTitle.CheckVersion();
        Assert.Equal(["keep.txt"], Left());
        Write();
        // The first call has noted the release, so this one leaves all five files alone.
        SeqTitle.CheckVersion();
        Assert.Equal(5, Left().Length);
        Directory.CreateDirectory(Path.Combine(FileLoader.DocumentsPath, "Bundle", "Card"));
        // Asks for no release: it clears the data files again and takes the Bundle folder with
        // everything in it.
        SeqTitle.ClearBundles();
        Assert.Equal(["keep.txt"], Left());
        Assert.False(Directory.Exists(Path.Combine(FileLoader.DocumentsPath, "Bundle")));
    }

    [Fact]
    public void Another_player_begins_with_fresh_settings_on_a_known_device()
    {
        // Pairs of close names mark the limits: PartyName19 goes while PartyName20 stays, so a
        // prefix alone doesn't decide. The same holds for the keys that begin with CardFilter4.
        string[] gone = ["PartyName19", "CardFilter4_PartySelect_CardSort", "CardFilter4_40_Home", "SkipTutorial", "V3LastTownID_35", "FooterIconNew_0106", "BattlePartyIndex_Raid"];
        string[] kept = ["PartyName20", "CardFilter4_40_CardSort", "ReadAgreement", "YourID", "AppVer", "UUID", "SortieID"];
        foreach (var key in gone.Concat(kept))
            LocalSettings.Set(key, 1);
        SeqTitle.ClearPlayerPref();
        // Looks at both lists, so a key that wrongly survived fails the comparison just as one
        // that was wrongly removed.
        Assert.Equal(kept, gone.Concat(kept).Where(LocalSettings.Has));
    }
}
