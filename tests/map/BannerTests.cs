/*
 * Plays a strip of two banners on a stage and checks what taps, swipes and a resting mouse do
 * while it changes. The constructor gives both banners a button that writes their name into _said,
 * so a test reads there which one a tap has opened. Time passes when the stage runs frames, which
 * makes the moment of a tap exact.
 */
using System.Numerics;

namespace Veylorn.Tests;

/// <summary>Banners change by themselves, but never between a player's eye and hand.</summary>
public sealed class BannerTests : IDisposable
{
    static readonly Vector2 Middle = new(480, 320);

    readonly Stage _stage = Stage.Open();
    readonly List<string> _said = [];
    readonly EventBannerStrip _strip;

    public BannerTests()
    {
        _strip = Templates.Create("Map/Ver3/EventBannerStrip", _stage.Root)!.Get<EventBannerStrip>()!;
        foreach (var name in (string[])["raid", "medals"])
        {
            var banner = new SceneObject(name, _strip.Object);
            banner.Add<Widget>().SetSize(300, 90);
            banner.Add<Button>().Clicks.Add(() => _said.Add(name));
            _strip.Add(banner);
        }
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The raid banner rests at x 0, so the first frame in which it has left that spot is the start
    /// of a change.
    /// </summary>
    void WaitForChange() => _stage.WaitUntil(() => World.Find("raid")!.LocalX != 0, seconds: 6);

    [Theory]
    [InlineData(0, "raid")]
    [InlineData(8, "raid")]
    [InlineData(30, "medals")]
    public void A_click_in_the_moment_of_change_means_what_was_there(int framesLater, string opened)
    {
        WaitForChange();
        _stage.Run(framesLater).TapAt(Middle).Run(10);
        Assert.Equal([opened], _said);
    }

    [Fact]
    public void A_hasty_hand_on_the_arrow_opens_no_banner_that_slides_by()
    {
        var arrow = Middle + new Vector2(170, 0);
        // Pauses of 0 to 7 frames put the second tap at different points of the slide.
        for (var pause = 0; pause < 8; pause++)
            _stage.TapAt(arrow).Run(pause).TapAt(arrow).Run(10);
        Assert.Empty(_said);
    }

    [Fact]
    public void A_swipe_that_ends_within_a_frame_turns_the_strip_and_opens_nothing()
    {
        Input.Press(0, Middle);
        _stage.Run();
        // Move and release follow without a frame between them, so the strip has to recognise the
        // swipe from the release alone.
        Input.Move(0, Middle - new Vector2(40, 0));
        Input.Release(0, Middle - new Vector2(40, 0));
        _stage.Run(20);
        Assert.Empty(_said);
        Assert.Equal(0, World.Find("medals")!.LocalY);
    }

    [Fact]
    public void A_banner_stays_under_the_mouse()
    {
        Input.Mouse = Middle;
        _stage.Run(300);
        Assert.Equal(0, World.Find("raid")!.LocalX);
        Input.Mouse = new(5, 5);
        WaitForChange();
    }
}
