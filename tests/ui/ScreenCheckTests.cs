/*
 * Opens each small template on a stage, runs a frame and checks that ScreenCheck finds either
 * nothing or exactly the one fault named.
 */
namespace Veylorn.Tests;

/// <summary>What a road's picture is checked for.</summary>
public sealed class ScreenCheckTests
{
    /// <summary>
    /// Labels 26 units apart don't touch, while 8 apart they overlap. A sprite between two labels
    /// hides the first, so nothing collides. The \n in the raw string reaches the template as two
    /// characters and is turned into a line break there, which makes two lines where one is
    /// allowed.
    /// </summary>
    [Theory]
    [InlineData("""<label text="甲乙"/><label text="丙丁" pos="0 -26"/>""", null)]
    [InlineData("""<label text="甲乙"/><label text="丙丁" pos="20 -8"/>""", "lies over")]
    [InlineData("""<label text="甲乙"/><sprite style="plain"/><label text="丙丁"/>""", null)]
    [InlineData("""<node class="Unchecked"><label text="甲乙"/><label text="丙丁"/></node>""", null)]
    [InlineData("""<label text="一二三四五六七八九十" size="100 16"/>""", "shrunk")]
    [InlineData("""<label text="一\n二" lines="1"/>""", "is cut")]
    [InlineData("""<label text="剩餘{0}個"/>""", "raw mark")]
    [InlineData("""<label text="[FF0000]紅[-]" markup="0"/>""", "raw mark")]
    [InlineData("""<button style="plain" size="100 60" pos="500 0"/>""", "outside the screen")]
    public void Finds(string nodes, string? fault)
    {
        using var stage = Stage.Open();
        ((SceneObject)(BundleFile.OfText("screen", $"<node>{nodes}</node>") with { Type = BundleAsset.Template }).Open()!).SetParent(stage.Root);
        stage.Run();

        if (fault is null)
            Assert.Empty(ScreenCheck.Run());
        else
            Assert.Contains(fault, Assert.Single(ScreenCheck.Run()));
    }
}
