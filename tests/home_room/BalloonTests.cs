/*
 * Checks which way a speech balloon moves when another head is near. PointAt is called in each of
 * 20 frames, because the balloon reaches its place gradually, and the sign of its sprite's X tells
 * the side.
 */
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
        // A head is a pair of points, here 40 apart in height. Null leaves the list empty, and the
        // balloon then stays centred.
        List<(Vector3, Vector3)> heads = neighbour is { } x ? [(new(x, 60, 0), new(x, 20, 0))] : [];
        balloon.Init("這張椅子叫「還沒被坐壞的」。");
        for (var frame = 0; frame < 20; frame++, stage.Run())
            balloon.PointAt(Vector3.Zero, heads);
        Assert.Equal(side, MathF.Sign(balloon.Object.GetBelow<Sprite>()!.Object.LocalX));
    }

    [Theory]
    [InlineData(100, 1)]
    [InlineData(-60, -1)]
    public void Near_the_screens_top_it_gives_way_only_as_far_as_the_buttons(int speaker, int side)
    {
        using var stage = Stage.Open();
        var balloon = Templates.Create<HeadquartersCharaBalloon>("Headquarters/Btn_BalloonLines", stage.Root)!;
        balloon.Init("這張椅子叫「還沒被坐壞的」。");
        var words = balloon.Object.GetBelow<Sprite>()!;
        for (var frame = 0; frame < 20; frame++, stage.Run())
            balloon.PointAt(new(speaker, 160, 0), [(new(speaker - side * 90, 220, 0), new(speaker - side * 90, 180, 0))]);

        Assert.Equal(side, MathF.Sign(words.Object.LocalX));
        // The sprite's edges, not only its centre, must stay between -270 and 322: a sprite 200
        // wide may have its centre from -170 to 222.
        Assert.InRange(speaker + words.Object.LocalX, -480 + 210 + words.Width / 2, 480 - 158 - words.Width / 2);
    }
}
