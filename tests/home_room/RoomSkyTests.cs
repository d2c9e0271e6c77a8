using Veylorn.Server;

namespace Veylorn.Tests;

public sealed class RoomSkyTests : IDisposable
{
    public void Dispose() => World.Reset();

    /// <summary>The room's camera may sink until it looks over the walls, and stand far away on a narrow screen.</summary>
    [Fact]
    public void Every_room_stands_under_a_sky_as_high_as_the_camera_looks()
    {
        const float Eye = 3.6f, Distance = 180, HighestLook = 16.3f;
        var rooms = new GameWorld(Path.Combine(AppContext.BaseDirectory, "world")).Furniture.Templates().Where(static model => model.Name.Contains("HQ_Room")).ToList();

        Assert.Equal(5, rooms.Count);
        Assert.All(rooms, static room =>
        {
            var model = (SceneObject)(BundleFile.OfText(room.Name, room.Text) with { Type = BundleAsset.Template }).Open()!;
            var land = SceneObjectUtil.CalcObjectEdgeBounds(model.Find("Item_Outside")!, includeInactive: true);
            Assert.True(land.Max.Y > Eye + Distance * MathF.Tan(HighestLook * MathF.PI / 180), room.Name);
        });
    }
}
