/*
 * Tests small helpers for scenes: singletons, assertions, panel depths, finding parts, text
 * fitting, input filters, partial loops and old tables. World and the log are static, so each test
 * starts with an empty world and Note collects the logged messages in _errors. Tests read that
 * list to prove that an error was reported, or that none was.
 */
namespace Veylorn.Tests;

public sealed class SceneHelperTests : IDisposable
{
    sealed class Hall : SceneSingleton<Hall>;

    sealed class Room : Qor.SceneSingleton<Room>
    {
        public int Awoken;
        protected override void OnSingletonAwake() => Awoken++;
    }

    readonly List<string> _errors = [];

    public SceneHelperTests()
    {
        World.Reset();
        Log.Written += Note;
    }

    /// <summary>
    /// The log outlives the test, so the handler has to be taken off or it would go on filling a
    /// finished test's list.
    /// </summary>
    public void Dispose()
    {
        Log.Written -= Note;
        World.Reset();
    }

    void Note(string message, string detail) => _errors.Add(message);

    [Fact]
    public void A_scene_has_one_of_each_singleton()
    {
        Assert.Null(Hall.Instance);
        var first = new SceneObject("first").Add<Hall>();
        var second = new SceneObject("second").Add<Hall>();
        Assert.Same(first, Hall.Instance);
        Assert.Equal(2, _errors.Count);
        first.DestroyNow();
        // Exists doesn't search, so it is false although the second hall lives. Reading Instance
        // afterwards finds that one, which is why the order of these two checks matters.
        Assert.False(Hall.Exists());
        Assert.Same(second, Hall.Instance);

        var room = new SceneObject("room").Add<Room>();
        // Ties the furniture to the room, so it goes when the room is destroyed; a frame is run
        // before this is checked.
        var furniture = room.AutoDestroy(new SceneObject("furniture"));
        Assert.Equal((room, 1), (Room.Instance, room.Awoken));
        room.DestroyNow();
        World.RunFrame();
        Assert.True(furniture.IsDestroyed());
        Assert.False(Room.Exists);
    }

    [Fact]
    public void An_assertion_names_the_line_that_failed()
    {
        DebugUtils.Assert(false, "x");
        // An empty message is not reported, nor does a destroyed object count as null in
        // AssertIsNotNull, so only two errors are expected.
        DebugUtils.LogError("");
        var gone = new SceneObject("gone");
        gone.DestroyNow();
        DebugUtils.AssertIsNotNull(gone);
        Assert.True(gone.IsDestroyedWithAssert("panel"));
        Assert.Collection(_errors,
            error => Assert.Matches(@"^Assertion Failed!! x - File: SceneHelperTests\.cs Line: \d+$", error),
            error => Assert.StartsWith("Assertion Failed!! オブジェクトが既に破棄されています。:panel - File: SceneHelperTests.cs", error));
    }

    [Fact]
    public void Panels_move_above_others_as_a_group()
    {
        var parent = new SceneObject("parent");
        Panel Add(SceneObject under, int depth, string tag = "")
        {
            var panel = new SceneObject("panel", under) { Tag = tag }.Add<Panel>();
            panel.Depth = depth;
            return panel;
        }
        var group = new SceneObject("group", parent);
        Panel[] panels = [Add(group, 5), Add(group, 7), Add(group, 9), Add(group, 1, "other"), Add(parent, 30)];
        PanelDepth.SetDepthAboveParentAndSiblings(group);
        // The lowest panel of the group goes 10 above the sibling at 30, and the others keep their
        // distance: 5, 7, 9 become 40, 42, 44. The panel tagged "other" is left alone.
        Assert.Equal([40, 42, 44, 1, 30], panels.Select(panel => panel.Depth));
    }

    [Fact]
    public void Parts_are_found_by_name()
    {
        var binder = new SceneObject("root").Add<SceneObjectBinder>();
        // Inactive and two levels down, yet it must be found.
        var title = new SceneObject("title", new SceneObject("row", binder.Object)) { Active = false };
        Assert.Same(title, binder.Require("title"));
        Assert.Null(binder.Find<Panel>("title"));
        Assert.Empty(_errors);
        // Names are matched by case, so 'Title' is missing: the action isn't run and one error is
        // logged.
        binder.RequireWith("Title", _ => Assert.Fail("There is no such part"));
        Assert.Contains("SceneObjectBinder: 'Title' not found.", Assert.Single(_errors));
    }

    [Fact]
    public void A_label_grows_by_the_letter_that_moved_up()
    {
        var label = new SceneObject("label").Add<Label>();
        label.Text = "天地玄人";
        var width = (int)label.PrintedSize.X + 2;
        label.Fit = LabelFit.Fixed;
        // The width holds four letters, but 々 may not begin a line. It is moved up as a fifth, and
        // the label grows by one font size to hold it.
        Assert.Equal("天地玄人々\n宇宙", StringUtil.SetReprocessedText(label, "天地玄人々宇宙", width));
        Assert.Equal(("天地玄人々\n宇宙", width + label.FontSize), (label.Text, label.Width));
        // A text that fits sets the label back to the width given, undoing the earlier growth.
        Assert.Equal("天地", StringUtil.SetReprocessedText(label, "天地", width));
        Assert.Equal(width, label.Width);
    }

    /// <summary>
    /// Full-width letters and the hyphen are dropped, None lets everything through, and a null text
    /// or an unknown mode gives an empty string.
    /// </summary>
    [Theory]
    [InlineData("a1ｂ2", WkitInputValidatorCustom.Validation.Numbers, "12")]
    [InlineData("ａb-c", WkitInputValidatorCustom.Validation.Alphanumeric, "bc")]
    [InlineData(null, WkitInputValidatorCustom.Validation.Alphanumeric, "")]
    [InlineData("a-", WkitInputValidatorCustom.Validation.None, "a-")]
    [InlineData("a", (WkitInputValidatorCustom.Validation)9, "")]
    public void Fields_take_what_they_are_for(string? typed, WkitInputValidatorCustom.Validation mode, string? taken) =>
        Assert.Equal(taken, StringUtil.ValidateTxt(typed, mode));

    [Fact]
    public void A_part_of_a_clip_repeats()
    {
        var at = new SceneObject("clip");
        var player = at.Add<ClipPlayer>();
        player.AddClip(new("spin", 10));
        // Inactive while the fields are filled, so the component isn't running with only some of
        // them set.
        at.Active = false;
        var loop = at.Add<LoopPartialOfAnimation>();
        (loop._clip, loop._startTime, loop._endTime, loop._loopCount) = ("spin", 1, 2, 2);
        at.Active = true;
        player.Play("spin");
        // Each repeat takes the part's length of 1 off the time: 2.5 becomes 1.5 with one repeat
        // left. Three seconds later 4.5 becomes 3.5 and none is left.
        World.RunFrame(2.5f);
        Assert.Equal((1.5f, 1), (player["spin"]!.Time, loop._loopCount));
        World.RunFrame(3);
        Assert.Equal((3.5f, 0), (player["spin"]!.Time, loop._loopCount));
        // Gives both repeats back, so 3.5 + 0.5 = 4 goes down twice to 2 and uses them up at once.
        loop.ResetLoop();
        World.RunFrame(0.5f);
        Assert.Equal((2, 0), (player["spin"]!.Time, loop._loopCount));
    }

    [Fact]
    public void Old_tables()
    {
        // The first line yields no record, and a ninth column is ignored.
        Assert.Equal([new() { _id = 1, _name = "a", _place = 2, _stepMax = 3, _stamina = 4, _difficulty = 5, _type = 6, _reqChara = 7 }],
            QuestManager.Read("x,\n1,a,2,3,4,5,6,7,8"));
        var levels = new LevelInfoParameter { exp = [0, 10, 20] };
        // 5 is halfway from 0 to 10, exactly 10 begins level 2 at rate 0, and anything past the
        // last entry stays at level 3 with a full rate.
        Assert.Equal([(1, 0.5f), (2, 0), (3, 1)], new[] { 5, 10, 30 }.Select(e => (levels.GetCurrentLevel(e), levels.GetExpRate(e))));
    }
}
