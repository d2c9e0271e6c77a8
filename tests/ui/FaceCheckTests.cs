/*
 * Lays small templates over a figure and checks which of them FaceCheck complains about. Each case
 * is opened as one screen on a stage of its own, the figure gets its texture, and a frame is run
 * before the check looks at the result.
 */
using Veylorn.Art;
using Veylorn.Desktop;

namespace Veylorn.Tests;

/// <summary>What may lie over a figure, a place or a text. The figure's picture is 500 units wide: its face lies at about (0, 80), its trunk at (0, -20).</summary>
public sealed class FaceCheckTests
{
    static readonly ArtBook Art = new();

    /// <summary>
    /// A sprite beside the figure is no fault, but one on its face or trunk is. Under a veil over
    /// the whole screen the figure no longer counts. "Unchecked" excuses a covered trunk but not a
    /// covered face. For texts the order decides: a sprite before the label lies under it. A place
    /// may be covered from within its own panel, but not from a panel of greater depth.
    /// </summary>
    [Theory]
    [InlineData("""<sprite style="plain" size="90 60" pos="0 -200"/>""", null)]
    [InlineData("""<sprite style="plain" size="90 60" pos="0 80"/>""", "of the face")]
    [InlineData("""<sprite style="plain" size="300 40" pos="0 -15"/>""", "of the trunk")]
    [InlineData("""<sprite style="plain" size="2000 2000" color="00000099"/><sprite style="plain" size="90 60" pos="0 80"/>""", null)]
    [InlineData("""<node class="Unchecked"><sprite style="plain" size="90 60" pos="0 80"/></node>""", "of the face")]
    [InlineData("""<node class="Unchecked"><sprite style="plain" size="300 40" pos="0 -15"/></node>""", null)]
    [InlineData("""<label text="任務一覽" pos="300 200"/><sprite style="plain" size="40 40" pos="330 200"/>""", "任務一覽")]
    [InlineData("""<sprite style="plain" size="200 40" pos="300 200"/><label text="任務一覽" pos="300 200"/>""", null)]
    [InlineData("""<panel><panel><sprite sprite="map_icon_01" size="96 96" pos="300 200"/><sprite style="plain" size="40 96" pos="300 200"/></panel></panel>""", null)]
    [InlineData("""<panel><panel><sprite sprite="map_icon_01" size="96 96" pos="300 200"/><label text="城" pos="300 140"/></panel></panel><panel depth="5"><sprite style="plain" size="40 96" pos="300 200"/></panel>""", "of the place")]
    [InlineData("""<drag><panel><panel><sprite sprite="Map_NextMark" size="96 64" pos="300 200"/><label text="城" pos="300 140"/></panel></panel></drag><panel depth="5"><sprite style="plain" size="200 40" pos="300 210"/></panel>""", "of the sign")]
    [InlineData("""<panel><sprite sprite="btl_gui_HPguageBox_01" size="104 14" pos="300 200"/><label text="▲" pos="300 214"/></panel><panel depth="5"><sprite style="plain" size="200 80" pos="300 180"/></panel>""", "of the fighter")]
    [InlineData("""<panel><node class="Unchecked"><sprite sprite="btl_gui_HPguageBox_01" size="104 14" pos="300 200"/><use path="Battle/StatusMessage" pos="300 152"/></node></panel>""", "of the face below")]
    [InlineData("""<panel><node class="Unchecked"><sprite sprite="btl_gui_HPguageBox_01" size="104 14" pos="300 200"/><use path="Battle/StatusMessage" pos="300 200"/></node></panel>""", null)]
    public void Finds(string nodes, string? fault)
    {
        using var stage = Stage.Open();
        // The texture node comes first, so the nodes of the case are drawn over the figure.
        var screen = (SceneObject)(BundleFile.OfText("screen", $"""<node><texture size="500 500"/>{nodes}</node>""") with { Type = BundleAsset.Template }).Open()!;
        screen.SetParent(stage.Root);
        // The figure is known by the name of its texture, which is why the template can leave the
        // picture empty and the test names it here.
        screen.GetBelow<Picture>()!.Texture = new("cha_2d_whole_01005", 1024, 1024);
        stage.Run();

        // With a fault expected there must be exactly one, so a case that sets off a second
        // complaint fails too.
        if (fault is null)
            Assert.Empty(FaceCheck.Run(Art));
        else
            Assert.Contains(fault, Assert.Single(FaceCheck.Run(Art)));
    }
}
