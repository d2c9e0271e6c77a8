/*
 * Builds bodies and weapons and checks the node names, sizes and directions that clips and battles
 * depend on. Build sends each model through bytes and back, so the file format is tested along
 * with the shapes. The tests on motion then run world frames or sample a clip and read where the
 * nodes have gone. World is static, so it is reset before and after each test.
 */
using Veylorn.Art;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What battles and menus rely on in every body.</summary>
public sealed class ModelTests : IDisposable
{
    /// <summary>
    /// Only 90002 is described, as an enemy; for other ids the function returns null and ArtBook
    /// has to manage without.
    /// </summary>
    static readonly ArtBook Art = new(people: id => id == 90002 ? new("霧之巨像", Job.Any, Arm.None, 0, 3, IsEnemy: true) : null);

    public ModelTests() => World.Reset();

    public void Dispose() => World.Reset();

    static SceneObject Build(string path) => ModelFile.Read(ModelMaker.Make(Art, path)!.ToBytes()).Build("model");

    [Theory]
    [InlineData("char07015_body")]
    [InlineData("char01002_body")]
    [InlineData("char90002_body")]
    public void Bodies_have_the_nodes_that_all_clips_move(string name)
    {
        var body = Build("Character/" + name);

        string[] endings = ["root", "head", "spine", "pelvis", "l_arm", "r_arm", "l_leg", "r_leg", "l_weapon_pos", "r_weapon_pos"];
        // The whole name is compared, so a node that merely ends in the word would fail if it were
        // found first.
        Assert.All(endings, ending => Assert.Equal(ending, CharacterFactory.getNodeFromName(ending + "$", body)!.Name));
        Assert.True(body.Find("r_hand")!.Position.X > 0 && body.Find("l_hand")!.Position.X < 0, "who faces z has the right hand at x");
        // There must be a single renderer, directly below the body.
        Assert.Same(body, Assert.Single(body.GetAllBelow<MeshRenderer>()).Object.Parent);

        var bounds = body.GetBelow<SkinRenderer>()!.Mesh!.Bounds;
        Assert.InRange(bounds.Size.Y, 0.9f, 1.9f);
        // The soles stand at y = 0, give or take 0.05.
        Assert.InRange(bounds.Min.Y, -0.05f, 0.05f);
    }

    [Fact]
    public void Weapons_point_along_z_from_their_grip()
    {
        var weapon = Build("Weapon/wep_sword_01");
        var bounds = weapon.Get<MeshRenderer>()!.Mesh!.Bounds;

        // The origin is the grip, so a little of the weapon lies behind it and more than 0.4 in
        // front. Length exceeds width, and width exceeds thickness.
        Assert.True(bounds is { Max.Z: > 0.4f, Min.Z: < 0 } && bounds.Size.Z > bounds.Size.X && bounds.Size.X > bounds.Size.Y);
    }

    /// <summary>Without a graphics card they are what a battle's frame takes longest for.</summary>
    [Theory]
    [InlineData("Weapon/wep_shield_01", 400)]
    [InlineData("Weapon/wep_bow_01", 700)]
    [InlineData("Character/char90002_body", 1000)]
    [InlineData("Character/char07015_body", 3600)]
    public void Models_have_few_triangles(string path, int most) =>
        Assert.InRange(Build(path).GetBelow<MeshRenderer>()!.Mesh!.Parts[0].Length / 3, most / 4, most);

    [Fact]
    public void Damaged_models_are_refused()
    {
        var file = ModelMaker.Make(Art, "Weapon/wep_bow_01")!.ToBytes();

        Assert.Equal(file, ModelMaker.Make(Art, "Weapon/wep_bow_01")!.ToBytes());
        // A file cut short must fail with an IOException, wrong content with InvalidDataException.
        // The second is not a kind of the first, so a caller has to expect both.
        Assert.ThrowsAny<IOException>(() => ModelFile.Read(file.AsMemory(0, file.Length - 1)));
        // Changes the array in place, so the checks that need the whole file come before.
        file[3] = 0x7F;
        Assert.Throws<InvalidDataException>(() => ModelFile.Read(file));

        // Parents run from -1 to 49,998: each node hangs on the one before, which makes a chain
        // 50,000 deep.
        var chain = Enumerable.Range(-1, 50_000).Select(static parent => new ModelFile.Node("", parent, default));
        Assert.Throws<InvalidDataException>(() => ModelFile.Read(new ModelFile([.. chain], 0, new() { Parts = [[]] }, "", default).ToBytes()));
        // The triangle names corners 0, 1 and 2 of a mesh that was given none.
        Assert.Throws<InvalidDataException>(() => ModelFile.Read(new ModelFile([new("", -1, default)], 0, new() { Parts = [[0, 1, 2]] }, "", default).ToBytes()));
    }

    [Fact]
    public void A_cape_lifts_as_its_body_comes_down_and_then_hangs_as_before()
    {
        var body = Build("Character/char07015_body").Clone();
        body.Add<LooseEnds>();
        var cape = body.Find("cape")!;
        World.RunFrame();
        // Six steps of 0.08 bring the body down by 0.48.
        for (var i = 0; i < 6; i++)
        {
            body.Position -= new System.Numerics.Vector3(0, 0.08f, 0);
            World.RunFrame();
        }
        // At rest Up.Z is 0. The cape hangs below its node, so when Up leans forward to z the hem
        // swings back.
        Assert.True(cape.Up.Z > 0.1f, "its hem is behind the body");

        for (var i = 0; i < 60; i++)
            World.RunFrame();
        // Compared exactly: the cape has to come to rest, not just draw near to it.
        Assert.Equal(System.Numerics.Quaternion.Identity, cape.LocalRotation);
    }

    [Fact]
    public void Enemies_do_with_the_left_hand_what_heroes_do_with_the_right()
    {
        var (hero, enemy) = (Pose("r_atk"), Pose("l_atk"));

        // Mirroring x turns the hero's right hand into the place expected of the enemy's left.
        Assert.Equal(hero.Find("r_hand")!.Position * new System.Numerics.Vector3(-1, 1, 1), enemy.Find("l_hand")!.Position, (a, b) => (a - b).Length() < 0.001f);

        static SceneObject Pose(string clip)
        {
            var body = Build("Character/char90002_body");
            var player = body.Add<ClipPlayer>();
            // The first letter picks the folder: r_atk comes from human_bow_r.
            player.AddClip(Resources.Load<Clip>($"Motion/human_bow_{clip[0]}/{clip}")!, clip);
            player.Sample(clip, 0.3f);
            return body;
        }
    }
}
