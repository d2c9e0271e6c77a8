/*
 * Checks that the ornament under a scroll list shows while the list is empty or short, and is
 * switched off when the rows grow long enough to reach it.
 */
namespace Veylorn.Tests;

public sealed class ListFlourishTests
{
    [Theory]
    [InlineData(0, true)]
    [InlineData(100, true)]
    [InlineData(260, false)]
    public void An_ornament_keeps_out_of_a_long_lists_way(int height, bool shows)
    {
        using var stage = Stage.Open();
        var list = new SceneObject("list", stage.Root).Add<ScrollView>();
        (list.Panel.Clips, list.Panel.ClipSize) = (true, new(400, 300));
        // Height 0 stands for a list without any row.
        if (height > 0)
            new SceneObject("rows", list.Object).Add<Widget>().SetSize(300, height);
        var flourish = Resources.Instantiate<ListFlourish>("2D/Prefab/Common/ListFlourish", stage.Root)!;
        flourish.Object.LocalY = -80;

        list.ResetPosition();
        stage.Run(2);

        Assert.Equal(shows, flourish.Object.Children[0].Active);
    }
}
