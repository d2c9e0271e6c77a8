/*
 * Plays fingers, wheel, second button and keys against a simulated screen and checks which object
 * answers. A test builds its scene under the stage's root, sends input through the stage's helpers
 * or straight into Input, and compares what the listeners wrote into _said, in order. What goes
 * straight into Input is taken up by the frames that run afterwards. The screen point (480, 320)
 * is the root's origin, so x = 200 in the scene lies at 680 on the screen. Taps that follow
 * closely count as a double click, so tests that want separate clicks run some frames in between.
 */
using System.Numerics;

namespace Veylorn.Tests;

/// <summary>What a finger reaches, and what it does there.</summary>
public sealed class TouchTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test, so each starts with its own stage and an empty
    /// list, and Dispose closes that stage afterwards.
    /// </summary>
    readonly Stage _stage = Stage.Open();
    readonly List<string> _said = [];

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The collider that takes the touch isn't added here, yet Get&lt;Collider&gt; on the button
    /// finds one. The listener holds the name passed in, not the object's present name, and it
    /// comes first in Clicks, so the name is written before a test's own listener acts.
    /// </summary>
    Button Make(string name, SceneObject? parent = null, float x = 0, int depth = 0)
    {
        var at = new SceneObject(name, parent ?? _stage.Root) { LocalPosition = new(x, 0, 0) };
        at.Add<Widget>().Depth = depth;
        var button = at.Add<Button>();
        button.Clicks.Add(() => _said.Add(name));
        return button;
    }

    /// <summary>
    /// A panel of its own puts its contents above those of panels with a lower depth, whatever the
    /// depth of the single widgets.
    /// </summary>
    Panel MakePanel(int depth)
    {
        var panel = new SceneObject("panel", _stage.Root).Add<Panel>();
        panel.Depth = depth;
        return panel;
    }

    /// <summary>
    /// The tap runs frames itself, and the loops that tap while a tween plays depend on that:
    /// nothing else in them moves time on.
    /// </summary>
    void TapMiddle() => _stage.TapAt(new(480, 320));

    /// <summary>
    /// The limit lies between the two times: 0.2 seconds still give a click, 1.5 seconds give Held
    /// and no click after it.
    /// </summary>
    [Fact]
    public void A_long_press_is_no_tap()
    {
        var button = Make("card");
        button.Get<Collider>()!.Held += () => _said.Add("held");
        _stage.Hold("card", 0.2f).Hold("card", 1.5f);
        Assert.Equal(["card", "held"], _said);
    }

    /// <summary>
    /// A window whose scale is still changing must not be pressed by accident. Each loop taps all
    /// through the movement, first opening and then closing, and the single "yes" comes from the
    /// tap in between, when the window stands at full size.
    /// </summary>
    [Fact]
    public void What_grows_out_of_nothing_or_shrinks_back_takes_no_touch()
    {
        var window = new SceneObject("window", _stage.Root);
        var tween = window.Add<ScaleTween>();
        tween.From = Vector3.Zero;
        Make("yes", window);
        for (tween.PlayForward(); tween.IsPlayingForward;)
            TapMiddle();
        Assert.Empty(_said);
        TapMiddle();
        for (tween.PlayReverse(); tween.Enabled;)
            TapMiddle();
        Assert.Equal(["yes"], _said);
    }

    /// <summary>
    /// The click on "ask" puts "shade" on top of it at once. A tap two frames later is still the
    /// second half of a double click and reaches neither of them. After ten more frames a tap is a
    /// new click and goes to "shade".
    /// </summary>
    [Fact]
    public void The_second_click_does_not_close_what_the_first_has_brought()
    {
        Make("ask").Clicks.Add(() => Make("shade", depth: 1));
        TapMiddle();
        _stage.Run(2);
        TapMiddle();
        Assert.Equal(["ask"], _said);
        _stage.Run(10);
        TapMiddle();
        Assert.Equal(["ask", "shade"], _said);
    }

    /// <summary>
    /// A usual button drops the second half of a double click, so that a nervous finger doesn't do
    /// a thing twice. Quick lets both through.
    /// </summary>
    [Theory]
    [InlineData(false, "card")]
    [InlineData(true, "card card")]
    public void A_button_takes_a_double_click_for_one_unless_it_is_quick(bool isQuick, string said)
    {
        Make("card").Quick = isQuick;
        _stage.DoubleClick("card");
        Assert.Equal(said, string.Join(' ', _said));
    }

    /// <summary>
    /// A bare collider, unlike a button, hears both halves of a double click, hence "ground" twice.
    /// </summary>
    [Fact]
    public void Ground_takes_every_tap_and_a_double_click_on_it_presses_nothing_that_comes_up()
    {
        var ground = new SceneObject("ground", _stage.Root).Add<Collider>();
        ground.Clicked += () => _said.Add("ground");
        _stage.DoubleClick("ground").Run(10);
        ground.Object.Active = false;
        // This tap meets nothing, but it still counts as a first click. "reward" comes up under
        // the finger right after it and must not take the next tap as its own.
        TapMiddle();
        Make("reward");
        TapMiddle();
        Assert.Equal(["ground", "ground"], _said);
    }

    /// <summary>
    /// Whether the second tap is dropped depends on whether the first one did anything. If nobody
    /// hears the tap on the veil, the next one is a fresh click for the card. If a Gestures.Tap
    /// listener acts on it, the next one is the second half of a double click, and the card stays
    /// silent.
    /// </summary>
    [Theory]
    [InlineData(false, "card")]
    [InlineData(true, "")]
    public void A_click_on_a_veil_that_hears_nothing_leaves_the_next_one_to_the_card(bool isHeard, string said)
    {
        Make("card");
        var veil = new SceneObject("veil", MakePanel(1).Object).Add<Collider>();
        if (isHeard)
            Gestures.Tap += (_, _) => veil.Object.Active = false;
        TapMiddle();
        veil.Object.Active = false;
        TapMiddle();
        Assert.Equal(said, string.Join(' ', _said));
    }

    /// <summary>
    /// "resume" and "face" share the point (680, 320), with the window's panel on top. The click
    /// shrinks the window towards its own middle at 480, so "resume" slides away from under the
    /// finger and bares "face" before the second tap.
    /// </summary>
    [Fact]
    public void The_second_click_meets_nothing_beside_a_window_that_shrinks_away_from_it()
    {
        Make("face", x: 200);
        var window = new SceneObject("window", MakePanel(1).Object);
        var tween = window.Add<ScaleTween>();
        (tween.From, tween.Enabled) = (Vector3.Zero, false);
        // Brings the window to its full size without playing, so that "resume" can be tapped at x
        // = 200.
        tween.Finish();
        Make("resume", window, x: 200).Clicks.Add(tween.PlayReverse);
        Gestures.Tap += (_, _) => _said.Add("field");
        _stage.Run(10).Tap("resume").Run(4).TapAt(new(680, 320));
        // The second tap presses no button but is still told to Gestures.Tap. The first wrote no
        // "field", since a button took it.
        Assert.Equal(["resume", "field"], _said);
    }

    /// <summary>
    /// With frames of a quarter second the list can arrive between two clicks, although hardly any
    /// frames have passed. The second click must still not press "slot", which now lies over the
    /// card.
    /// </summary>
    [Fact]
    public void In_slow_frames_too_the_second_click_uses_nothing_that_has_slid_in_since_the_first()
    {
        var tween = new SceneObject("list", _stage.Root) { LocalPosition = new(0, 900, 0) }.Add<PositionTween>();
        (tween.From, tween.Opens, tween.Enabled) = (new(0, 900, 0), true, false);
        Make("slot", tween.Object, depth: 1);
        Make("card").Clicks.Add(tween.PlayForward);
        _stage.Run();
        for (var click = 0; click < 2; click++)
        {
            // The press and the release each get a frame of their own and one more follows, so a
            // click takes three frames or 0.75 seconds.
            Input.Press(0, new(480, 320));
            World.RunFrame(0.25f);
            Input.Release(0, new(480, 320));
            World.RunFrame(0.25f);
            World.RunFrame(0.25f);
        }
        Assert.Equal(["card"], _said);
        TapMiddle();
        Assert.Equal(["card", "slot"], _said);
    }

    /// <summary>
    /// Two whole clicks are queued before each frame, so a finger goes down, up, down and up with
    /// no frame between. Nothing may be lost or merged: two frames of two clicks make four, and
    /// each press must have found its release.
    /// </summary>
    [Fact]
    public void Clicks_that_came_within_a_slow_frame_all_count_and_leave_no_finger_down()
    {
        Make("card").Quick = true;
        for (var frame = 0; frame < 2; frame++)
        {
            for (var click = 0; click < 2; click++)
            {
                Input.Press(0, new(480, 320));
                Input.Release(0, new(480, 320));
            }
            _stage.Run(1);
        }
        _stage.Run(10);
        Assert.Equal(4, _said.Count);
        Assert.Empty(Input.Fingers);
    }

    [Fact]
    public void Tabs_show_their_page_and_a_lone_toggle_flips_once_for_a_double_click()
    {
        // The first two toggles share a group, in which one value excludes the other. The third
        // has none, so it can be switched off again by a tap.
        var tabs = Array.ConvertAll([0, 1, 2], i =>
        {
            var at = new SceneObject($"tab{i}", _stage.Root) { LocalX = i * 150 };
            at.Add<Widget>();
            var toggle = at.Add<Toggle>();
            (toggle.Group, toggle.Page) = (i < 2 ? _stage.Root : null, new($"page{i}", _stage.Root) { Active = false });
            toggle.Changes.Add(on => _said.Add($"{i} {on}"));
            return toggle;
        });
        tabs[0].Value = true;
        _stage.Tap("tab1").DoubleClick("tab2").Tap("tab2");
        // Tab 0 goes off when tab 1 comes on, but no "0 False" is written: the toggle that the
        // group turns off doesn't call its Changes. The double click on tab 2 flips it once, and
        // the next tap flips it back.
        Assert.Equal(["0 True", "1 True", "2 True", "2 False"], _said);
        Assert.Equal([false, true, false], tabs.Select(tab => tab.Page!.Active));
    }

    /// <summary>
    /// The finger carries the map 120 to the right, and gliding adds the rest until the area's edge
    /// stops it at exactly 200. The area has no height, so the 40 in the other direction are lost.
    /// </summary>
    [Fact]
    public void A_coasting_drag_glides_on_and_stays_in_its_area()
    {
        var map = Make("map").Object;
        var handle = map.Add<DragHandle>();
        (handle.Target, handle.Coasts, handle.Area) = (map, true, new(-200, 0, 200, 0));
        _stage.Drag("map", 120, 40).Run(60);
        Assert.Equal(new(200, 0, 0), map.LocalPosition);
    }

    /// <summary>
    /// The far card stands further out, at 300, but also 400 deeper, and perspective draws it
    /// closer to the middle than its position says. The touch has to follow the picture, not the
    /// flat coordinates.
    /// </summary>
    [Fact]
    public void Under_a_camera_in_perspective_a_finger_meets_what_it_sees()
    {
        var near = Make("near", x: 185).Object;
        var far = Make("far", x: 300).Object;
        far.LocalPosition += new Vector3(0, 0, 400);
        var camera = World.Find<UiCamera>()!.Camera;
        (camera.Orthographic, camera.Near, camera.Object.LocalPosition) = (false, 0.1f, new(0, 0, -2));
        _stage.Tap("near");
        near.Active = false;
        _stage.Tap("far");
        Assert.Equal(["near", "far"], _said);
    }

    /// <summary>
    /// The order is judged by the panel first and by the widget second: "above" has widget depth 0
    /// but lies on a panel of depth 1, and so beats "high" with its 5.
    /// </summary>
    [Fact]
    public void The_topmost_collider_takes_the_touch_handler_or_not()
    {
        var high = Make("high", depth: 5);
        Make("low");
        TapMiddle();
        var above = MakePanel(1);
        Make("above", above.Object);
        _stage.Run(10);
        TapMiddle();
        high.Object.Active = above.Object.Active = false;
        TapMiddle();
        Assert.Equal(["high", "above"], _said);
        // That was a double click, whose second half isn't meant for what the first has uncovered.
        _stage.Run(10);
        TapMiddle();
        Assert.Equal(["high", "above", "low"], _said);

        // A collider without any listener still stops the touch. The list stays at three entries,
        // and LastHit proves that the tap was taken by "shade" and not simply dropped.
        new SceneObject("shade", MakePanel(2).Object).Add<Collider>();
        TapMiddle();
        Assert.Equal(3, _said.Count);
        Assert.Equal("shade", UiCamera.LastHit!.Name);
    }

    [Fact]
    public void A_disabled_button_and_a_blocked_camera_take_nothing()
    {
        var button = Make("a");
        // Both colours are set alike because the button tints its widget starting from
        // NormalColor: red drops to a little over half while it is disabled and comes back to
        // exactly 1 afterwards.
        button.Get<Widget>()!.Color = button.NormalColor = new(1, 0, 0);
        button.IsEnabled = false;
        _stage.Tap("a").Run(5);
        Assert.InRange(button.Get<Widget>()!.Color.R, 0.5f, 0.6f);
        button.IsEnabled = true;
        _stage.Run(5);
        Assert.Equal(new Color(1, 0, 0), button.Get<Widget>()!.Color);
        // With the camera off even an enabled button under the finger hears nothing.
        World.Find<UiCamera>()!.Enabled = false;
        TapMiddle();
        Assert.Empty(_said);
    }

    /// <summary>
    /// The clone takes the click listener along, and that listener holds the name "a". So tapping
    /// "b" writes "a", and it does so once, although the first cell has the same listener.
    /// </summary>
    [Fact]
    public void A_copied_button_answers_once_and_for_itself()
    {
        var cell = new SceneObject("cell", _stage.Root);
        Make("a", cell);
        var copy = cell.Clone(_stage.Root, "copy");
        cell.Active = false;
        copy.Child("a")!.Name = "b";
        _stage.Tap("b");
        Assert.Equal(["a"], _said);
    }

    /// <summary>
    /// Five rows of height 100, centred at 0 to -400, reach from 50 down to -450. The view shows
    /// 100 to -100, so the list begins at offset 50 (top on top) and ends at 350 (bottom on
    /// bottom).
    /// </summary>
    [Fact]
    public void A_list_scrolls_springs_back_and_does_not_click()
    {
        var scroll = new SceneObject("scroll", _stage.Root).Add<ScrollView>();
        (scroll.Panel.Clips, scroll.Panel.ClipSize) = (true, new(300, 200));
        for (var i = 0; i < 5; i++)
            Make($"row{i}", scroll.Object).Object.LocalPosition = new(0, -100 * i, 0);
        scroll.ResetPosition();
        Assert.Equal(50, scroll.Object.LocalPosition.Y);

        // The drag starts on a button, but moving the finger that far makes it a scroll and takes
        // the click away. It brings the offset to 200, and gliding may add to that up to the end
        // at 350.
        _stage.Drag("row0", 0, 150);
        Assert.Empty(_said);
        _stage.Run(90);
        var y = scroll.Object.LocalPosition.Y;
        Assert.InRange(y, 200, 350.01f);
        // The view moves its own object, so the clip has to move the opposite way inside it to
        // stay in place on the screen.
        Assert.Equal(-y, scroll.Panel.Clip.Center.Y);
        // Pulled far beyond its beginning, the list springs back to 50. There row4 lies at -350,
        // outside the view, and the stage refuses to tap what can't be seen.
        _stage.Drag("scroll", 0, -2000).Run(90);
        Assert.Equal(50, scroll.Object.LocalPosition.Y, 0.2);
        Assert.Throws<StageException>(() => _stage.Tap("row4"));
    }

    /// <summary>
    /// The label takes no click itself. Tapping by its words has to find the button in the same
    /// cell, here card100 and not its twin at -100, and the empty place between the two cards at x
    /// = 0 must not get in the way.
    /// </summary>
    [Fact]
    public void Words_beside_a_cells_button_lead_to_that_cell_also_when_the_lists_middle_is_a_gap()
    {
        var scroll = new SceneObject("scroll", _stage.Root).Add<ScrollView>();
        (scroll.Panel.Clips, scroll.Panel.ClipSize) = (true, new(500, 200));
        foreach (var x in new[] { -100, 100 })
        {
            var cell = new SceneObject("cell", scroll.Object) { LocalX = x };
            Make($"card{x}", cell);
            new SceneObject("words", cell).Add<Label>().Text = $"at {x}";
        }
        _stage.Run().Tap("at 100");
        Assert.Equal(["card100"], _said);
    }

    [Fact]
    public void Bars_show_and_move_the_list()
    {
        var bar = new SceneObject("bar", _stage.Root) { LocalPosition = new(300, 0, 0) }.Add<ScrollBar>();
        bar.Object.Add<Widget>().SetSize(20, 200);
        bar.Object.Add<Collider>().Cover(bar.Get<Widget>()!);
        bar.Foreground = new SceneObject("thumb", bar.Object).Add<Widget>();
        var scroll = new SceneObject("scroll", _stage.Root).Add<ScrollView>();
        (scroll.Panel.Clips, scroll.Panel.ClipSize, scroll.VerticalBar) = (true, new(300, 200), bar);
        new SceneObject("content", scroll.Object).Add<Widget>().SetSize(300, 800);
        scroll.ResetPosition();
        _stage.Run();
        // The view shows 200 of 800, so the bar's size is 0.25 and the thumb is 50 high on a track
        // of 200. At value 0 it touches the top: 100 - 25 = 75.
        Assert.Equal((0, 0.25f, 50, 75), (bar.Value, bar.BarSize, bar.Foreground.Height, bar.Foreground.Object.LocalPosition.Y));
        // The argument true asks about the horizontal direction: the content is as wide as the
        // view, so there is nothing to scroll that way.
        Assert.Equal((false, true), (scroll.IsScroll(true), scroll.IsScroll(false)));

        // The thumb can travel 200 - 50 = 150, so 75 are half of it. The list goes from offset
        // -300 to 300, and half of that is 0.
        _stage.Drag("bar", 0, -75);
        Assert.Equal(0.5f, bar.Value, 0.01);
        Assert.Equal(0, scroll.Object.LocalPosition.Y, 1.0);

        // Beyond the end and back again the thumb lies under the finger as before.
        var at = new Vector2(780, 320);
        foreach (var y in new[] { 0, -300, 0 })
        {
            Input.Press(0, at);
            Input.Move(0, at + new Vector2(0, y));
            _stage.Run(2);
        }
        Input.Release(0, at);
        _stage.Run();
        Assert.Equal(0.5f, bar.Value, 0.01);

        // The next tab has nothing to list.
        scroll.Object.Children[0].DestroyNow();
        scroll.ResetPosition();
        _stage.Run();
        Assert.False(bar.Foreground.Enabled);
    }

    /// <summary>
    /// A row of 200 fits into the view of 300 and is centred at 0. A row of 800 doesn't fit, so its
    /// left edge goes to -150 and its middle to -150 + 400 = 250.
    /// </summary>
    [Theory]
    [InlineData(200, 0, false)]
    [InlineData(800, 250, true)]
    public void A_short_row_lies_in_the_middle_and_hides_its_bar(int width, float middle, bool hasBar)
    {
        var bar = new SceneObject("bar", _stage.Root).Add<ScrollBar>();
        var track = bar.Object.Add<Widget>();
        var scroll = new SceneObject("scroll", _stage.Root).Add<ScrollView>();
        (scroll.Panel.Clips, scroll.Panel.ClipSize, scroll.Movement, scroll.Centers, scroll.HorizontalBar) =
            (true, new(300, 200), ScrollMovement.Horizontal, true, bar);
        // The row starts off centre at 70, so that the right place can't come about by chance.
        var row = new SceneObject("row", scroll.Object) { LocalX = 70 }.Add<Widget>();
        row.SetSize(width, 100);
        scroll.ResetPosition();
        _stage.Run();
        Assert.Equal(middle, Middle(), 0.1);
        Assert.Equal(hasBar, track.Enabled);

        // In both cases the list gives way to the finger and then springs back to where it was.
        _stage.Drag("scroll", 90, 0).Run(90);
        Assert.Equal(middle, Middle(), 1.0);

        // Measured from the root, because scrolling moves the view's object and leaves the row's
        // own position as it is.
        float Middle() => _stage.Root.ToLocal(row.Object.Position).X;
    }

    [Fact]
    public void A_list_whose_rows_go_away_under_the_finger_moves_on_and_shows_the_rest()
    {
        var scroll = new SceneObject("scroll", _stage.Root).Add<ScrollView>();
        (scroll.Panel.Clips, scroll.Panel.ClipSize) = (true, new(300, 200));
        var rows = Enumerable.Range(0, 9).Select(i => Make($"row{i}", scroll.Object)).ToArray();
        for (var i = 0; i < rows.Length; i++)
            rows[i].Object.LocalPosition = new(0, -100 * i, 0);
        scroll.ResetPosition();
        _stage.Run();

        Input.Press(0, new(480, 320));
        Input.Move(0, new(480, 360));
        _stage.Run(2);
        // After the reset these two rows meet in the middle of the screen, just where the finger
        // went down. The drag must outlive them: the next 40 of the finger move the list by 40,
        // with no jump because the content is now shorter.
        foreach (var row in rows[..2])
            row.Object.DestroyNow();
        var before = scroll.Object.LocalPosition.Y;
        Input.Move(0, new(480, 400));
        _stage.Run();
        Assert.Equal(before + 40, scroll.Object.LocalPosition.Y, 0.1);
        Input.Release(0, new(480, 400));
        _stage.Run(90);
        // The release has to reach the view although the row that was pressed no longer exists.
        Assert.False(scroll.IsPressed);

        _stage.Drag("scroll", 0, 500).Run(90);
        foreach (var row in rows[3..])
            row.Object.DestroyNow();
        // Rows vanished without the view being told, so it is asked to measure again. The tap
        // throws if row2, the last one left, is out of sight.
        scroll.InvalidateBounds();
        _stage.Tap("row2");
        Assert.Equal(["row2"], _said);
    }

    /// <summary>
    /// Five steps allow 0, 0.25, 0.5, 0.75 and 1, so the value 0.3 becomes 0.25, which the first
    /// frame reports.
    /// </summary>
    [Fact]
    public void A_slider_follows_the_finger_in_steps()
    {
        var slider = new SceneObject("slider", _stage.Root).Add<Slider>();
        slider.Object.Add<Widget>().SetSize(200, 20);
        slider.Object.Add<Collider>().Cover(slider.Get<Widget>()!);
        slider.Thumb = new SceneObject("thumb", slider.Object).Add<Widget>();
        (slider.Steps, slider.Value) = (5, 0.3f);
        slider.Changes.Add(value => _said.Add($"{value}"));
        // The tap at 550 lies 70 right of the middle on a track of 200: 170 / 200 = 0.85, which
        // snaps to 0.75. The drag begins in the middle at 0.5 and ends at 60 / 200 = 0.3, which
        // snaps to 0.25 and puts the thumb at 50 - 100 = -50.
        _stage.Run().TapAt(new(550, 320)).Drag("slider", -40, 0);
        Assert.Equal(["0.25", "0.75", "0.5", "0.25"], _said);
        Assert.Equal(-50, slider.Thumb.Object.LocalPosition.X);
    }

    [Fact]
    public void Typed_text_reaches_the_selected_field_whole()
    {
        var at = new SceneObject("name", _stage.Root);
        at.Add<Widget>();
        var label = new SceneObject("text", at).Add<Label>();
        var input = at.Add<InputField>();
        (input.Label, input.CharacterLimit) = (label, 4);
        input.Submits.Add(() => _said.Add(input.Value));
        // No field is selected yet, so there is nowhere for the text to go and the stage reports
        // it.
        Assert.Throws<StageException>(() => _stage.Type("x"));

        // The family is several code points but counts as one character, so it and "a" fill the
        // limit of four and the rest is cut off. Left steps over the "a", and Backspace removes
        // the whole family at once.
        _stage.Tap("name").Type("勇者").Type("👨‍👩‍👧a太長").Press(EditKey.Left).Press(EditKey.Backspace);
        Assert.Equal("勇者a|"[..2] + "|a", label.Text);
        _stage.Press(EditKey.Submit);
        Assert.Equal("勇者a", label.Text);
        Assert.Equal(["勇者a"], _said);
    }

    /// <summary>
    /// With MarksAll the first touch marks the whole value, so typing replaces it and Backspace
    /// empties it. A further touch on the selected field puts the caret under the finger instead,
    /// here between the two letters.
    /// </summary>
    [Fact]
    public void A_name_is_replaced_by_what_is_typed_after_the_first_touch_and_changed_after_the_second()
    {
        var at = new SceneObject("name", _stage.Root);
        at.Add<Widget>().SetSize(300, 50);
        var input = at.Add<InputField>();
        (input.Label, input.MarksAll, input.Value) = (new SceneObject("text", at).Add<Label>(), true, "艾倫");
        _stage.Tap("name").Type("勇者");
        Assert.Equal("勇者", input.Value);
        _stage.Press(EditKey.Submit).Tap("name").Run(20).Tap("name").Type("小");
        Assert.Equal("勇小者", input.Value);
        _stage.Press(EditKey.Submit).Tap("name").Press(EditKey.Backspace);
        Assert.Equal("", input.Value);
    }

    [Fact]
    public void The_caret_goes_where_the_finger_points_and_stays_when_the_text_is_corrected()
    {
        var at = new SceneObject("name", _stage.Root);
        at.Add<Widget>().SetSize(300, 50);
        var label = new SceneObject("text", at).Add<Label>();
        var input = at.Add<InputField>();
        (input.Label, input.Value) = (label, "一二三四");
        // This listener changes the value while the field is reporting a change. The caret must
        // stay between the second and third letter, or the next letter would land in the wrong
        // place.
        input.Changes.Add(() => input.Value = input.Value.Replace("x", ""));
        _stage.Tap("name").Type("x").Type("中");
        Assert.Equal("一二中|三四", label.Text);

        // What is copied may be no text at all.
        Input.Type(null!);
        // The point 600 lies 120 right of the middle, beyond the last letter, so the caret goes to
        // the end.
        _stage.Run().TapAt(new(600, 320)).Type("尾");
        Assert.Equal("一二中三四尾", input.Value);
        // Switching the object off ends the editing: the caret disappears from the label and the
        // value stays. Secret then shows one dot for each of the six letters.
        at.Active = false;
        Assert.Equal("一二中三四尾", label.Text);
        input.Secret = true;
        Assert.Equal("●●●●●●", label.Text);
    }

    [Fact]
    public void Fingers_tap_drag_turn_and_pinch()
    {
        _ = _stage.Root;
        Gestures.Tap += (finger, at) => _said.Add($"tap {at.X}");
        Gestures.DragBegin += (_, _, start) => _said.Add($"drag {start.X}");
        Gestures.DragEnd += (_, at) => _said.Add($"end {at.X}");
        Gestures.PinchBegin += (_, _) => _said.Add("pinch");
        Gestures.TwoFingerDragBegin += _ => _said.Add("turn");

        _stage.TapAt(new(10, 10));
        // Five pixels are too few to be a drag. Once the finger has gone further, the drag begins
        // with the point where it was pressed, 100, and no tap is told on release.
        Input.Press(0, new(100, 10));
        Input.Move(0, new(105, 10));
        _stage.Run(2);
        Input.Move(0, new(150, 10));
        _stage.Run();
        Input.Release(0, new(150, 10));
        _stage.Run();
        Assert.Equal(["tap 10", "drag 100", "end 150"], _said);

        _said.Clear();
        // The wheel is played as a pinch and the second button as two fingers moving together. The
        // twenty frames let the pinch end before the button begins.
        Input.Wheel(1, new(400, 300));
        _stage.Run(20);
        Input.SecondButton(FingerPhase.Began, new(400, 300));
        _stage.Run();
        Input.SecondButton(FingerPhase.Moved, new(440, 300));
        _stage.Run();
        Input.SecondButton(FingerPhase.Ended, new(440, 300));
        _stage.Run(2);
        Assert.Equal(["pinch", "turn"], _said);

        _said.Clear();
        // The filter sees each touch before it becomes a gesture: the tap at 10 is refused and the
        // one at 60 passes.
        Gestures.Filter = (_, at) => at.X > 50;
        _stage.TapAt(new(10, 10)).TapAt(new(60, 10));
        Assert.Equal(["tap 60"], _said);
    }

    /// <summary>
    /// The wheel and the second button act through touches, so the map counts as held meanwhile and
    /// is let go afterwards. Neither may raise Pressed or a click on it.
    /// </summary>
    [Fact]
    public void The_wheel_and_the_right_button_hold_a_map_and_press_nothing_on_it()
    {
        var collider = Make("map").Get<Collider>()!;
        collider.Size = new(900, 600, 1);
        collider.Pressed += _ => _said.Add("press");
        Input.Wheel(1, Screen.Size / 2);
        _stage.Run(2);
        Assert.True(collider.IsPressed);
        _stage.Run(10);
        Input.SecondButton(FingerPhase.Began, Screen.Size / 2);
        _stage.Run();
        Input.SecondButton(FingerPhase.Ended, Screen.Size / 2);
        _stage.Run(2);
        Assert.False(collider.IsPressed);
        Assert.Empty(_said);
    }

    /// <summary>
    /// The key can be read from the call until the next frame has run, and is gone after that one
    /// frame.
    /// </summary>
    [Fact]
    public void The_back_key_is_there_for_one_whole_frame()
    {
        _stage.Back();
        Assert.True(Input.BackPressed);
        _stage.Run();
        Assert.False(Input.BackPressed);
    }

    /// <summary>
    /// The stage won't tap a covered button. Its message names what lies on top, the words on the
    /// screen and the objects that could be meant, so a failed test can be understood from the text
    /// alone.
    /// </summary>
    [Fact]
    public void A_failed_script_shows_the_screen()
    {
        Make("a");
        new SceneObject("shade", MakePanel(2).Object).Add<Collider>();
        new SceneObject("title", _stage.Root).Add<Label>().Text = "標題";
        var message = Assert.Throws<StageException>(() => _stage.Tap("a")).Message;
        Assert.Contains("shade lies over it", message);
        Assert.Contains("title: \"標題\"", message);
        Assert.Contains("a: button", message);
    }
}
