/*
 * Checks that SnugWindow draws a window together around a short list and gives it back its full
 * size when the list grows.
 */
namespace Veylorn.Tests;

public sealed class SnugWindowTests
{
    [Fact]
    public void A_window_closes_up_around_few_rows_and_opens_again_for_many()
    {
        using var stage = Stage.Open();
        var window = new SceneObject("window", stage.Root);
        var frame = Make("frame", 0, 500, window);
        var list = new SceneObject("list", window).Add<ScrollView>();
        (list.Panel.Clips, list.Panel.ClipSize) = (true, new(400, 300));
        var (title, button) = (Make("title", 200, 40, window), Make("button", -200, 40, window));
        var sheet = new SceneObject("sheet", window).Add<Sprite>();
        sheet.SetSize(400, 320);
        var rows = Make("rows", 0, 120, list.Object);
        // It is added last, when the parts already have the full sizes and places that the second
        // half expects back.
        window.Add<SnugWindow>();

        list.ResetPosition();
        stage.Run(2);
        // Rows of 120 leave 180 of the 300 high clip unused. Frame and sheet lose all of it, 500
        // to 320 and 320 to 140, while title and button each move in by half, 200 to 110 and -200
        // to -110.
        Assert.Equal((320, 140, 110, -110, 120), (frame.Height, sheet.Height, title.Object.LocalY, button.Object.LocalY, list.Panel.ClipSize.Y));
        Assert.Equal(0, rows.Object.Position.Y, 0.1);

        // 900 is more than the clip holds, so the window returns to its full size but does not
        // grow beyond it.
        rows.SetSize(300, 900);
        list.ResetPosition();
        stage.Run(2);
        Assert.Equal((500, 320, 200, -200, 300), (frame.Height, sheet.Height, title.Object.LocalY, button.Object.LocalY, list.Panel.ClipSize.Y));
    }

    static Widget Make(string name, float y, int height, SceneObject parent)
    {
        var widget = new SceneObject(name, parent) { LocalY = y }.Add<Widget>();
        widget.SetSize(300, height);
        return widget;
    }
}
