/*
 * Checks small helpers for widgets one at a time, among them screen size, text breaks, repeated
 * clicks, fading, pinching and drawn lines. They need no artwork, so the class opens a plain stage
 * of its own for each case and closes it in Dispose. Make puts the component under test on a new
 * object below the stage root.
 */
using System.Numerics;

namespace Veylorn.Tests;

public sealed class WidgetHelperTests : IDisposable
{
    readonly Stage _stage = Stage.Open();

    public void Dispose() => _stage.Dispose();

    T Make<T>(SceneObject? parent = null) where T : Component, new() => new SceneObject(typeof(T).Name, parent ?? _stage.Root).Add<T>();

    /// <summary>
    /// A height of 640 gives the width, which is held between 960 and 1136: 1920 by 1200 makes
    /// 1024. 800 by 600 would make 853, so the width stays 960 and the height grows to 720. 888 by
    /// 500 would make 1136.64, so the height drops to 639 and the width follows with 1134.
    /// </summary>
    [Theory]
    [InlineData(960, 640, 960, 640)]
    [InlineData(1920, 1080, 1136, 639)]
    [InlineData(1920, 1200, 1024, 640)]
    [InlineData(3000, 2000, 960, 640)]
    [InlineData(800, 600, 960, 720)]
    [InlineData(1136, 640, 1136, 640)]
    [InlineData(888, 500, 1134, 639)]
    public void Virtual_screen_keeps_its_width(int width, int height, int unitsWide, int unitsHigh)
    {
        // The size must be set before the component is added, because the result is read without
        // running a frame.
        Screen.Resize(width, height);
        var root = _stage.Root.Add<WkitRootCustom>();
        Assert.Equal((unitsWide, unitsHigh), (root.manualWidth, _stage.Root.Get<UiRoot>()!.ManualHeight));
    }

    /// <summary>
    /// The mark in the text is a backslash and an n, not a line break. Four letters fit, so the
    /// mark just vanishes; twelve do not, so it becomes a real break. Without replace it is left as
    /// it stands.
    /// </summary>
    [Theory]
    [InlineData("AB\\nCD", true, "ABCD")]
    [InlineData("ABCDEF\\nGHIJKL", true, "ABCDEF\nGHIJKL")]
    [InlineData("AB\\nCD", false, "AB\\nCD")]
    public void Marks_break_only_what_is_too_long(string text, bool replace, string shown)
    {
        var label = Make<Label>();
        (label.Fit, label.FontSize) = (LabelFit.Fixed, 20);
        label.SetSize(200, 40);
        LabelUtil.SetText(label, text, replace);
        Assert.Equal(shown, label.Text);
    }

    [Fact]
    public void Held_button_clicks_ever_faster()
    {
        var clicks = new List<double>();
        var node = new SceneObject("More", _stage.Root);
        node.Add<Collider>();
        var start = 0.0;
        // The first click sets start and records about 0; later ones record the time since then.
        node.Add<RepeatButton>().onClick.Add(() => clicks.Add(Time.RealNow - (clicks.Count == 0 ? start = Time.RealNow : start)));
        // Game time stands still, so clicks come only if the button counts real time.
        Time.Scale = 0;
        _stage.Hold("More", 1.2f).Run(10);
        double[] wanted = [0, 0.5, 0.7, 0.85, 0.95, 1.0];
        // Zip stops at the shorter list, so this loop alone would pass with too few clicks. The
        // count below makes sure that all six times were compared.
        foreach (var (at, due) in clicks.Zip(wanted))
            Assert.InRange(at, due, due + 0.18);
        Assert.InRange(clicks.Count, 7, 10);
    }

    [Fact]
    public void Colours_follow_a_widget_and_come_back()
    {
        var target = Make<Widget>();
        var parent = new SceneObject("Group", _stage.Root);
        var label = Make<Label>(parent);
        label.Color = new(1, 0.5f, 0);
        target.Color = new Color(0, 1, 0, 0.5f);
        var follow = parent.Add<WkitColorInheritance>();
        (follow.target, follow.inheritGrayScaleAndAlpha) = (target, true);
        follow.ForceUpdateColor();
        // Pure green has a grey value of 0.587. It scales the label's red from 1 to 0.587 and its
        // green from 0.5 to 0.2935, and the alpha of 0.5 is taken over.
        Assert.Equal(new(0.587f, 0.2935f, 0, 0.5f), label.Color);
        target.Color = Color.White;
        _stage.Run();
        // White gives the full colour back, which works only if the tint is reckoned from the
        // first colour and not from the last result.
        Assert.Equal(1, label.Color.R, 0.001f);
        target.Color = Color.Black;
        _stage.Run();
        // The label is black by now, so the colour that returns must have been kept aside.
        follow.Enabled = false;
        Assert.Equal(new(1, 0.5f, 0), label.Color);
    }

    [Fact]
    public void Sprite_fades_after_a_delay()
    {
        var sprite = Make<Sprite>();
        var fader = sprite.Object.Add<WkitSpriteFader>();
        fader.FadeOut(0.2f, 0.2f);
        _stage.Run(4);
        // Four frames are still within the delay, so nothing has faded yet. At the end the sprite
        // is also disabled, not just transparent.
        Assert.Equal(1, sprite.Alpha);
        _stage.WaitUntil(() => !fader.IsFading());
        Assert.Equal((0f, false), (sprite.Alpha, sprite.Enabled));
    }

    /// <summary>
    /// The fingers start 100 apart, so 5 more give 105 / 100 = 1.05. 300 more would give 4 and stop
    /// at 1.1, and 60 less would give 0.4 and stop at 0.9.
    /// </summary>
    [Theory]
    [InlineData(300, 1.1f)]
    [InlineData(-60, 0.9f)]
    [InlineData(5, 1.05f)]
    public void Pinch_zooms_within_limits_and_is_no_tap(float spread, float scale)
    {
        var map = new SceneObject("Map", _stage.Root);
        map.Add<Collider>().Size = new(900, 600, 1);
        var zoom = map.Add<PinchZoom>();
        (zoom._nullScaleObject, zoom._collider) = (map, map.Get<Collider>());
        Input.Press(0, new(430, 320));
        Input.Press(1, new(530, 320));
        _stage.Run(2);
        Input.Move(1, new(530 + spread, 320));
        _stage.Run(2);
        Assert.Equal(scale, map.LocalScale.X, 0.001f);
        Input.Release(0, new(430, 320));
        Input.Release(1, new(530, 320));
        _stage.Run(2);
        // The pinch still counts for a moment after both fingers are up, so that letting go is not
        // taken for a tap.
        Assert.True(zoom.IsPinchZoom());
        _stage.WaitUntil(() => !zoom.IsPinchZoom(), seconds: 0.4f);
    }

    [Fact]
    public void Things_keep_in_step_with_a_button()
    {
        var button = Make<Button>();
        var (on, off) = (new SceneObject("On", _stage.Root), new SceneObject("Off", _stage.Root));
        // The null among the objects to enable must be passed over without stopping the others.
        var change = button.Object.Add<UIButtonChangeActive>();
        (change._enableObjects, change._disableObjects) = ([on, null], [off]);
        _stage.Run();
        Assert.Equal((true, false), (on.Active, off.Active));
        button.IsEnabled = false;
        _stage.Run();
        Assert.Equal((false, true), (on.Active, off.Active));
    }

    [Fact]
    public void Lines_bulge_and_wave_between_two_objects()
    {
        var (from, to) = (new SceneObject("From"), new SceneObject("To"));
        to.LocalPosition = new(2, 0, 0);
        // The lines stay inactive until their fields are set, so neither component runs half
        // prepared.
        var lines = new SceneObject("Lines") { Active = false };
        var arc = new SceneObject("Arc", lines).Add<WireRender>();
        (arc.m_Center, arc.m_Target, arc.m_Div, arc.m_Shift) = (from, to, 2, new(0, 0.5f, 0));
        var wave = new SceneObject("Wave", lines).Add<WireRender2>();
        (wave.m_Center, wave.m_Target, wave.m_Div) = (from, to, 2);
        // Both point lists are fetched before the first frame and read after it, so the components
        // must fill these lists in place.
        var (bulge, waves) = (arc.Add<LineRenderer>().Points, wave.Add<LineRenderer>().Points);
        lines.Active = true;
        _stage.Run();
        Assert.Equal([new(0, 0, 0), new(1, 1, 0), new(2, 0, 0)], bulge);
        Assert.Equal(new(1, -2, 0), waves[1]);

        // Straight towards the eye there is no side to wave to.
        to.LocalPosition = new(0, 0, 2);
        _stage.Run();
        // The middle point stays on the straight line. A side direction of zero length must not be
        // normalised, which would give NaN.
        Assert.Equal(new(0, 0, 1), waves[1]);
    }

    [Fact]
    public void Small_numbers()
    {
        Assert.Equal(105.3f, new SimpleClockHands().AngleAt(new(2026, 1, 1, 3, 30, 0)), 0.01f);
        // 205, 20 and 60 are CD, 14 and 3C in hex, the same red as in the [CD143C] text tag.
        Assert.Equal(new(205 / 255f, 20 / 255f, 60 / 255f), WkitFontColorTag.TagColorRed);

        var move = Make<SimpleXform>();
        (move.wait, move.sec, move.offset) = (1, 2, new Vector3(10, 0, 0));
        _stage.Run(120);
        Assert.Equal(20, move.Object.LocalX, 0.5f);
    }
}
