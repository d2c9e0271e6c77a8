using System.Numerics;

namespace Veylorn.Tests;

public sealed class BalloonTests
{
    [Theory]
    [InlineData(null, 0)]
    [InlineData(90, -1)]
    [InlineData(-90, 1)]
    public void A_balloon_gives_way_to_a_neighbours_face(int? neighbour, int side)
    {
        using var stage = Stage.Open();
        var balloon = Templates.Create<HeadquartersCharaBalloon>("Headquarters/Btn_BalloonLines", stage.Root)!;
        List<(Vector3, Vector3)> heads = neighbour is { } x ? [(new(x, 60, 0), new(x, 20, 0))] : [];
        balloon.Init("這張椅子叫「還沒被坐壞的」。");
        for (var frame = 0; frame < 20; frame++, stage.Run())
            balloon.PointAt(Vector3.Zero, heads);
        Assert.Equal(side, MathF.Sign(balloon.Object.GetBelow<Sprite>()!.Object.LocalX));
    }
}
