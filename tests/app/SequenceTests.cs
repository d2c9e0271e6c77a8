/*
 * Drives SequenceManager through changes of scene: which map a request ends at, what covers the
 * screen meanwhile, what windows and waits hold back, and how failures lead to the title. A test
 * starts a change, lets the stage run until a condition holds and then looks at the world. The
 * scenes named to the base constructor are empty, so nothing in them calls FinishTransition and a
 * test that needs it does so itself.
 */
namespace Veylorn.Tests;

public sealed class SequenceTests() : ShellTest("Party", "Shop", "Map", "V4Map", "ComposeResult", "TitleTop")
{
    /// <summary>
    /// The words that A_map_is_found accepts besides "area/town". The client is handed in when a
    /// word is applied, so the table keeps none of its own; a word that is missing here throws
    /// KeyNotFoundException.
    /// </summary>
    static readonly Dictionary<string, Action<ClientData>> Flags = new()
    {
        ["touha"] = static c => c.goTouhaArea = 1,
        ["speedrun"] = static c => c.goSpeedrun = 1,
        ["raid"] = static c => c.goRaidArea = 1,
        ["newraid"] = static c => c.goNewRaidArea = 1,
        ["tower"] = static c => c.goTowerArea = 1,
        ["event"] = static c => c.goEventArea = 1,
        ["home"] = static c => c.HomeInitOpenType = ClientData.HomeOpenType.PlayerInfo,
    };

    static ClientData Client => DataManager.clientData;

    /// <summary>A request for any map leads where the player belongs. "home" stands for a way that must end at the home level.</summary>
    [Theory]
    [InlineData("Map", 0, "")]
    [InlineData("V3Map", 1, "")]
    [InlineData("V4Map", 2, "")]
    [InlineData("Map", 2, "touha")]
    [InlineData("V3Map", 0, "speedrun")]
    [InlineData("V3Map", 0, "raid")]
    [InlineData("NewRaid", 0, "newraid tower")]
    [InlineData("V3Map", 0, "tower")]
    [InlineData("EventArea", 2, "event")]
    [InlineData("TotalWar", 0, "31/15 event")]
    [InlineData("Uzu", 0, "40/1")]
    [InlineData("UzuHome", 0, "40/2")]
    [InlineData("V4Map", 2, "40/2 home")]
    [InlineData("UniverseQuestArea", 0, "41/1")]
    public void A_map_is_found(string expected, int generation, string flags)
    {
        // Keeps the one-time lead to the newest map, which the next test covers, from standing in
        // for the generation chosen here.
        LocalSettings.Set("ForceJumpV4", 1);
        SequenceManager.SetPrefsSequenceMap(generation);
        // "31/15 event" sets lastAreaID to 31 and lastTownID to 15, then finds "event" in Flags,
        // as a word without a slash doesn't match the pattern of two parts. An empty string
        // applies nothing.
        foreach (var flag in flags.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (flag.Split('/') is [var area, var town])
                (Client.lastAreaID, Client.lastTownID) = (int.Parse(area), int.Parse(town));
            else
                Flags[flag](Client);
        string? asked = null;
        // Notes the name that the manager settles on and returns a bare object for it, so no map
        // is built. The base class puts the former builder back.
        Scenes.Builder = name =>
        {
            asked = name;
            return SceneObject.Detached(name);
        };

        SequenceManager.ChangeSequence("Map", TransitionType.None);

        Stage.WaitUntil(() => asked is not null);
        Assert.Equal(expected, asked);
    }

    [Fact]
    public void The_newest_map_comes_first_once_on_each_device()
    {
        SequenceManager.ChangeSequence("Map", TransitionType.None);
        Stage.WaitUntil(() => Scenes.Current == "V4Map");
        SequenceManager.SetPrefsSequenceMap(0);
        // The request names V4Map, yet the stored generation 0 decides and the player lands on
        // Map.
        SequenceManager.ChangeSequence("V4Map", TransitionType.None);
        Stage.WaitUntil(() => Scenes.Current == "Map");
    }

    [Fact]
    public void A_change_covers_the_screen_until_the_new_scene_is_ready_and_drops_a_second_one()
    {
        SequenceManager.ShowTouchPlease(true);
        Assert.True(SequenceManager.ChangeSequence("Party", TransitionType.FadeWait));
        // The first change is still under way, so this one returns false and Shop never follows
        // Party by itself.
        Assert.False(SequenceManager.ChangeSequence("Shop", TransitionType.Fade));
        Stage.WaitUntil(() => Scenes.Current == "Party").Run(30);
        // FadeWait keeps its cover opaque although Party has loaded; only FinishTransition below
        // takes it away. The touch icon shown before the change is gone as well.
        Assert.Equal(1, World.Find("_fader")!.Get<Sprite>()!.Alpha);
        Assert.False(Stage.Sees("_touchPleaseIcon"));

        SequenceManager.FinishTransition();
        WaitForScene("Party");
        Assert.Null(World.Find("_fader"));

        // Fade, unlike FadeWait, uncovers the scene without a call to FinishTransition.
        Assert.True(SequenceManager.ChangeSequence("ComposeResult", TransitionType.Fade));
        WaitForScene("ComposeResult");
        SequenceManager.ChangeSequence("Shop", TransitionType.Fade);
        WaitForScene("Shop");
        Assert.Equal("", SequenceManager.GetLastSequenceName());
    }

    [Fact]
    public void No_scene_loads_under_a_window()
    {
        SequenceManager.SetErrorWindow(null, "請稍等", "OK");
        SequenceManager.ChangeSequence("Party", TransitionType.Fade);
        // The change was asked for but waits for the window: no scene is current after this run,
        // and the tap on OK sets it going.
        Stage.Run(60);
        Assert.Equal("", Scenes.Current);
        Stage.Tap("OK");
        WaitForScene("Party");
    }

    [Fact]
    public void A_scene_that_is_not_there_leads_back_to_the_title()
    {
        // Error lines end a script, so this one is played by hand.
        SequenceManager.ChangeSequence("Casino", TransitionType.Clock_Forward);
        // The limit ends the loop if the window never opens; the assertions below then fail
        // instead of the test hanging.
        for (var i = 0; i < 150 && !SystemWindow.isWindowExist(); i++)
            World.RunFrame();
        Assert.Contains("Casino", Assert.Single(Stage.Errors));
        Stage.Errors.Clear();
        // The failed change is over when its window shows, not only once OK is tapped.
        Assert.True(SequenceManager.IsTransitionStateNone());
        Stage.Tap("OK");
        WaitForScene("TitleTop");
    }

    /// <summary>The table that broke a scene must not lock it for good.</summary>
    [Fact]
    public void A_scene_that_never_gets_ready_leads_back_to_the_title_and_the_tables_come_anew()
    {
        var table = KeepTable();
        SequenceManager.ChangeSequence("Party", TransitionType.FadeWait);
        // Nobody calls FinishTransition for the empty Party, so the manager itself has to give up
        // on it within these frames.
        for (var i = 0; i < 700 && !SystemWindow.isWindowExist(); i++)
            World.RunFrame();
        Assert.Contains("Party", Assert.Single(Stage.Errors));
        Stage.Errors.Clear();
        Assert.True(SequenceManager.IsTransitionStateNone());
        Assert.False(File.Exists(table));
        Stage.Tap("OK");
        WaitForScene("TitleTop");
    }

    [Fact]
    public void After_an_exception_the_tables_come_anew()
    {
        var table = KeepTable();
        new SceneObject("App").Add<AppInit>();
        Log.Exception(new ReturnToTitleException());
        // A return to the title says nothing against the tables, so the file stays; the
        // NullReferenceException that follows removes it.
        Assert.True(File.Exists(table));
        Log.Exception(new NullReferenceException());
        Assert.False(File.Exists(table));
        Stage.Errors.Clear();
    }

    /// <summary>
    /// Puts an empty table into the documents folder and returns its path, so that a test sees by
    /// its absence that the tables were dropped. The folder is made first because WriteAllText
    /// creates none.
    /// </summary>
    static string KeepTable()
    {
        var table = Path.Combine(FileLoader.GetDocumentsPath(), "gachainfo.data5");
        Directory.CreateDirectory(FileLoader.GetDocumentsPath());
        File.WriteAllText(table, "");
        return table;
    }

    /// <summary>
    /// Goes by the enum's values: a member added behind Clock_Forward is tested without a change
    /// here.
    /// </summary>
    public static TheoryData<TransitionType> Covers => [.. Enum.GetValues<TransitionType>().Where(static t => t >= TransitionType.Clock_Forward)];

    /// <summary>A lost session cuts into any change, also in a paused battle.</summary>
    [Theory, MemberData(nameof(Covers))]
    public void Every_cover_goes_again_and_gives_way_to_the_title(TransitionType type)
    {
        SequenceManager.StartTransition(type, null);
        Stage.Run(40);
        SequenceManager.FinishTransition();
        Stage.WaitUntil(SequenceManager.IsTransitionStateNone, 10).WaitUntil(() => World.Find<PanelTransitionEffect>() is null);

        SequenceManager.StartTransition(type, null);
        Stage.Run(10);
        // Whatever counts scaled time now stands still, as in a paused battle. The change to the
        // title must be accepted during the running cover, get through without that time and set
        // the scale back to 1.
        Time.Scale = 0;
        Assert.True(SequenceManager.ChangeSequence("TitleTop", TransitionType.Fade));
        WaitForScene("TitleTop");
        Assert.Null(World.Find<PanelTransitionEffect>());
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void The_old_scenes_cover_doesnt_hold_up_a_change()
    {
        SequenceManager.ChangeSequence("Party", TransitionType.Fade);
        Stage.Run(2);
        // This cover comes while Party is already on its way. Its action must not bring Shop
        // instead, and its FadeWait, which nobody finishes, must not keep the change from ending.
        SequenceManager.StartTransition(TransitionType.FadeWait, static () => SequenceManager.ChangeSequence("Shop"));
        WaitForScene("Party");
    }

    [Fact]
    public void A_session_that_several_calls_lose_brings_the_title_once()
    {
        var titles = 0;
        // Counts the load of any scene, so the 1 at the end also rules out a detour.
        Scenes.Loaded += (_, _) => titles++;
        new SceneObject("App") { Survives = true }.Add<AppInit>().SetFinishLogo();
        Stage.Run();
        Log.Exception(new ReturnToTitleException());
        Log.Exception(new ReturnToTitleException());
        Stage.Errors.Clear();
        // The first tap sets out for the title. The second answers the other call's window while
        // that change runs, and must not start another.
        Stage.Tap("OK").WaitUntil(() => !SequenceManager.IsTransitionStateNone()).Tap("OK");
        WaitForScene("TitleTop");
        // Gives a second load the time to show up before it is counted.
        Stage.Run(30);
        Assert.Equal(1, titles);
    }

    [Fact]
    public void A_wait_blocks_the_scene_and_comes_back_after_a_change()
    {
        // The value is dropped; the read is there for what it sets up, as the camera is looked up
        // right after.
        _ = Stage.Root;
        var actions = 0;
        var camera = World.Find("UI_Camera")!.Get<UiCamera>()!;
        SequenceManager.SetAndroidBack(true);
        SequenceManager.ShowProgressIcon(true);
        // The icon blocks input in two ways: it turns the camera off and hides the back button
        // from callers that don't pass ignoreBlockFlag.
        Assert.False(camera.Enabled);
        Assert.False(SequenceManager.PollBackButton());
        Assert.True(SequenceManager.PollBackButton(ignoreBlockFlag: true));

        SequenceManager.StartTransition(TransitionType.Fade, () => actions++);
        Stage.WaitUntil(SequenceManager.IsTransitionStateNone);
        Assert.Equal(1, actions);
        // The change has ended but the icon still shows, so the end of a change may not simply
        // turn the camera on.
        Assert.False(camera.Enabled);
        SequenceManager.ShowProgressIcon(false);
        Assert.True(camera.Enabled);
        Assert.True(SequenceManager.PollBackButton());
    }

    [Fact]
    public void A_wait_is_told_only_when_it_lasts()
    {
        _ = Stage.Root;
        SequenceManager.ShowProgressIcon(true);
        var sign = World.Find("_connectingSign")!.Get<Widget>()!;
        Stage.Run(5);
        // The sign exists from the start but is transparent, so a short wait passes without a
        // flicker.
        Assert.Equal(0, sign.Alpha);
        Stage.WaitUntil(() => sign.Alpha == 1);
    }
}
