/*
 * Checks two things that the watch for second use ends a road for: a button that slides under a
 * second click, and a window made again beside its hidden first copy. The constructor starts the
 * watch before anything is built, and each test has a variant that must pass in silence.
 */
namespace Veylorn.Tests;

/// <summary>What a road sees that a single careful visit doesn't.</summary>
public sealed class SecondClickTests : IDisposable
{
    readonly Stage _stage = Stage.Open();

    public SecondClickTests() => _stage.WatchSecondUse();

    public void Dispose() => _stage.Dispose();

    Button Make(string name, SceneObject? parent = null)
    {
        var at = new SceneObject(name, parent ?? _stage.Root);
        at.Add<Widget>();
        return at.Add<Button>();
    }

    /// <summary>
    /// Expects the script to be stopped by a StageException that gives this reason.
    /// </summary>
    void Ends(string why, Action script) => Assert.Contains(why, Assert.Throws<StageException>(script).Message);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_answer_that_slides_under_the_second_click_ends_a_road_unless_it_waits(bool waits)
    {
        var ask = Make("ask");
        // The window starts 60 units above "ask" and brings "yes" down towards it. Clicking "ask"
        // sets it going, so a second click in the same spot could hit an answer not yet read.
        var window = new SceneObject("window", _stage.Root) { LocalPosition = new(0, 60, 0) };
        // The tween is off until the click plays it. Opens is the only difference between the two
        // cases: when it is set, the moving window is accepted.
        var tween = window.Add<PositionTween>();
        (tween.From, tween.Opens, tween.Enabled) = (new(0, 60, 0), waits, false);
        Make("yes", window).Clicks.Add(() => { });
        ask.Clicks.Add(tween.PlayForward);

        void Ask() => _stage.Tap("ask").Run(20);
        if (waits)
            Ask();
        else
            Ends("window/yes, which is still moving in", Ask);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_window_that_is_made_anew_beside_its_hidden_elder_ends_a_road(bool isDestroyed)
    {
        const string Template = "Common/Ver3/CommonRenameDialog";
        var first = Templates.Create(Template, _stage.Root)!;
        _stage.Run();
        first.Active = false;
        if (isDestroyed)
            first.Destroy();
        Templates.Create(Template, _stage.Root);

        // The complaint comes while these frames run, not when the second window is made.
        void Look() => _stage.Run(90);
        if (isDestroyed)
            Look();
        else
            Ends("stays hidden beside it", Look);
    }
}
