/*
 * Casts rays at a turned box and a scaled sphere, one behind the other on the z axis, and at a
 * plane, and compares the hits with distances worked out by hand. The objects are built anew for
 * each test and live in the shared World, which Dispose empties.
 */
using System.Numerics;

namespace Veylorn.Tests;

public sealed class PhysicsTests : IDisposable
{
    readonly SceneObject _far = new("far") { LocalPosition = new(0, 0, 10), LocalScale = new(2, 2, 2) };
    readonly SceneObject _near = new("near") { LocalPosition = new(0, 0, 5), LocalAngles = new(0, 45, 0) };
    readonly Ray _ahead = new(Vector3.Zero, new(0, 0, 3));

    public PhysicsTests()
    {
        _far.Add<SphereCollider>();
        _near.Add<BoxCollider>();
    }

    public void Dispose() => World.Reset();

    [Fact]
    public void Rays_meet_placed_turned_and_scaled_shapes()
    {
        Assert.True(Physics.Cast(_ahead, out RayHit nearest));
        Assert.Equal("near", nearest.Object.Name);
        // Turned by 45 degrees, the unit box points an edge at the ray, half a diagonal or 0.707
        // before its centre: 4.293. The ray's direction has length 3, so distances count world
        // units, not multiples of the direction.
        Assert.Equal(5 - MathF.Sqrt(0.5f), nearest.Distance, 4);

        var hits = new RayHit[64];
        Assert.Equal(2, Physics.Cast(_ahead, hits));
        // A radius of 0.5 scaled by 2 reaches from 10 down to 9. The hit is picked by name, so no
        // order in the buffer is assumed.
        Assert.Equal(9, hits.First(static h => h.Object.Name == "far").Point.Z, 4);
        Assert.Equal(1, Physics.Cast(_ahead, hits.AsSpan(0, 1)));
        Assert.Equal(1, Physics.Cast(_ahead, hits, reach: 6));
        Assert.Equal(0, Physics.Cast(new Ray(Vector3.Zero, -Vector3.UnitZ), hits));
    }

    [Fact]
    public void Hidden_and_ignored_colliders_let_the_next_ray_pass()
    {
        _near.Active = false;
        _far.Layer = Layers.IgnoreRays;
        Assert.False(Physics.Cast(_ahead, out RayHit _));
        Assert.True(Physics.Cast(_ahead, out RayHit _, layers: ~0));
        _near.Active = true;
        Assert.True(Physics.Cast(_ahead, out RayHit _));
    }

    [Fact]
    public void A_copy_is_met_at_its_own_place()
    {
        Assert.True(_near.Get<BoxCollider>()!.Cast(_ahead, out _));
        var copy = _near.Clone(new SceneObject("aside") { LocalPosition = new(50, 0, 0) });
        // Moves the copy until its version has caught up with the original's; a placed shape
        // carried over and checked by version alone would then pass for current. A change of place
        // has to raise the version, or this would not end.
        while (copy.PlaceVersion < _near.PlaceVersion)
            copy.LocalY += 0.01f;
        Assert.False(copy.Get<BoxCollider>()!.Cast(_ahead, out _));
    }

    [Fact]
    public void A_ray_meets_a_plane_only_ahead_of_it()
    {
        // The plane lies at y = 1, where normal times point plus D is zero. From y = 3 that is 2
        // downwards.
        var floor = new Plane(Vector3.UnitY, -1);
        Assert.True(new Ray(new(0, 3, 0), -Vector3.UnitY).Meets(floor, out var distance));
        Assert.Equal(2, distance, 5);
        Assert.False(new Ray(new(0, 3, 0), Vector3.UnitY).Meets(floor, out _));
        Assert.False(new Ray(new(0, 3, 0), Vector3.UnitX).Meets(floor, out _));
    }
}
