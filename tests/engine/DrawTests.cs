/*
 * Tests cameras, materials, skins and particles through the values they report, with no picture to
 * compare. The scene objects live in the shared World, so it is reset before and after each test,
 * for which xUnit makes a new instance. Time moves only where a test runs frames, and Time.Scale
 * is shared as well, so a test that stops it must set it back.
 */
using System.Numerics;

namespace Veylorn.Tests;

/// <summary>What the cameras and renderers know without anything being drawn.</summary>
public sealed class DrawTests : IDisposable
{
    public DrawTests() => World.Reset();

    public void Dispose() => World.Reset();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Points_go_to_the_screen_and_back(bool flat)
    {
        var camera = new SceneObject("eye") { LocalPosition = new(0, 0, -10) }.Add<Camera>();
        (camera.Orthographic, camera.OrthographicSize) = (flat, 5);
        camera.Target = new RenderTexture(399, 200);
        // The width of 399 is raised to 400, which puts the middle of the picture at (200, 100),
        // the point the next check compares with.
        Assert.Equal((400, 200), (camera.Target.Width, camera.Target.Height));

        var seen = camera.WorldToScreen(new(1, 2, 5));
        Assert.True(seen is { X: > 200, Y: > 100 }, "x grows to the right and y upwards");
        // Z carries the distance from the camera, 5 - (-10) = 15, and ScreenToWorld needs it to
        // find the way back.
        Assert.Equal(15, seen.Z, 3);
        Assert.True(Vector3.Distance(new(1, 2, 5), camera.ScreenToWorld(seen)) < 0.001f);

        new SceneObject("ball") { LocalPosition = new(1, 2, 5) }.Add<SphereCollider>().Radius = 0.1f;
        // The small ball sits at the very point that was projected, so the ray hits it only if it
        // runs through the right pixel.
        Assert.True(Physics.Cast(camera.ScreenRay(new(seen.X, seen.Y)), out RayHit hit));
        Assert.Equal("ball", hit.Object.Name);
    }

    [Fact]
    public void A_material_knows_what_its_shader_knows()
    {
        var material = new Material("Character");
        Assert.Equal((true, Color.Black), (material.Has("_AddColor"), material.GetColor("_AddColor")));
        Assert.False(material.Has("_Sector"));
    }

    [Fact]
    public void Copies_have_their_own_materials_and_bones()
    {
        var body = new SceneObject("body");
        var arm = new SceneObject("arm", body);
        var skin = body.Add<SkinRenderer>();
        // The first vertex hangs wholly on the body, the second half on the arm and half on the
        // body.
        skin.Mesh = new()
        {
            Positions = [Vector3.Zero, Vector3.UnitX],
            Bones = [new(0, 0, 1), new(1, 0, 0.5f)],
            BindPoses = [Matrix4x4.Identity, Matrix4x4.Identity],
        };
        (skin.Bones, skin.Material) = ([body, arm], new("Character"));

        var copy = body.Clone().Get<SkinRenderer>()!;
        copy.Material!.Color = Color.Black;
        copy.Bones[1]!.LocalPosition = new(0, 2, 0);

        Assert.Equal(Color.White, skin.Material.Color);
        // The copy's arm rose by 2 and the second vertex follows it by half, to a height of 1. The
        // first skin stays flat, which shows that the clone uses its own bones.
        Assert.Equal([Vector3.Zero, new(1, 1, 0)], copy.Bake().Positions);
        Assert.Equal([Vector3.Zero, Vector3.UnitX], skin.Bake().Positions);
    }

    [Fact]
    public void A_flood_of_sparks_is_cut_short()
    {
        var sparks = new SceneObject("sparks").Add<ParticleSystem>();
        (sparks.Rate, sparks.Most) = (1e12f, int.MaxValue);
        World.RunFrame();
        World.RunFrame();
        // Neither the rate nor Most sets a bound here, so the limit of 16384 must come from the
        // system itself. The lower bound makes sure that sparks still appear.
        Assert.InRange(sparks.Count, 1, 16384);
    }

    [Fact]
    public void Sparks_end_by_themselves_and_stand_still_in_a_pause()
    {
        var sparks = new SceneObject("sparks").Add<ParticleSystem>();
        (sparks.Duration, sparks.Life, sparks.DestroysItself) = (0.5f, new(0.2f, 0.4f), true);
        for (var i = 0; i < 10; i++)
            World.RunFrame();
        sparks.Play();
        var count = sparks.Count;
        Assert.NotEqual(0, count);

        Time.Scale = 0;
        for (var i = 0; i < 60; i++)
            World.RunFrame();
        Assert.Equal(count, sparks.Count);

        Time.Scale = 1;
        for (var i = 0; i < 30; i++)
            World.RunFrame();
        // Sparks are sent out for 0.5 s and live 0.4 s at most, so the last is gone after 0.9 s of
        // play; the frames at scale 0 add nothing to that.
        Assert.True(sparks.IsDestroyed);
    }
}
