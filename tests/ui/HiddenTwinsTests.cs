/*
 * Checks that the watch for twins ends a run when a window is made again while its first copy is
 * only hidden. If the first was destroyed, the same 90 frames must pass quietly.
 */
namespace Veylorn.Tests;

public sealed class HiddenTwinsTests : IDisposable
{
    readonly Stage _stage = Stage.Open();

    public HiddenTwinsTests() => _stage.WatchTwins();

    public void Dispose() => _stage.Dispose();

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

        // The watch speaks up only while frames run, so the expected exception comes from here and
        // not from Create.
        void Look() => _stage.Run(90);
        if (isDestroyed)
            Look();
        else
            Assert.Contains("stays hidden beside it", Assert.Throws<StageException>(Look).Message);
    }
}
