/*
 * Checks the view that draws a character, a weapon or a piece of furniture into a texture. The
 * constructor makes models through the static Artwork.Models, fills the tables that link
 * characters, weapons and motions, and then creates the view and gives it its size. Models arrive
 * some frames after they are asked for, so the tests wait for IsModelSet, for a weapon in the hand
 * or for the finish callback. They then look at the scene below ModelTransform and at the camera.
 */
using System.Numerics;
using Veylorn.Art;
using Veylorn.Server;

namespace Veylorn.Tests;

public sealed class ModelViewTests : WindowTest
{
    static readonly ArtBook Art = new();

    readonly CharaModelWithRenderTexture _view;

    public ModelViewTests()
    {
        // Files are read beside the game.
        Stage.Pace = TimeSpan.FromMilliseconds(2);
        // Furniture paths get the model of a sword, as only its framing and replacement matter
        // here; other paths are made as they are named.
        Artwork.Models = path => path.StartsWith("Headquarters/", StringComparison.Ordinal) ? ModelMaker.Make(Art, "Weapon/wep_sword_01") : ModelMaker.Make(Art, path);
        DataManager.chara.FromJSONDictionary(Table("""{"charainfo": [{"cid": 1, "weaponid": 1, "motionid": 1}]}"""));
        DataManager.weapon.FromJSONDictionary(Table("""{"weaponlist": [{"id": 1, "model": "wep_sword_01"}, {"id": 2, "model": "wep_bow_01"}]}"""));
        DataManager.motionlist.ToObject(Table("""{"rows": [{"_motionID": 1, "_boneType": "human", "_wait": "wait", "_walk": "walk", "_atk": "atk", "_win": "win"}]}""")["rows"]);
        _view = Make<CharaModelWithRenderTexture>("Character/CharaModelWithRenderTexture");
        _view.InitData(255, 100);
    }

    public override void Dispose()
    {
        base.Dispose();
        // The hook is static, so it is put back for the tests that follow.
        Artwork.Models = static _ => null;
    }

    /// <summary>
    /// The hand exists only once the character's model is set, so calling this earlier would throw.
    /// </summary>
    static bool Holds(string weapon) => World.Find("r_weapon_pos")!.Children.Any(child => child.Active && child.Name == weapon);

    [Fact]
    public void Characters_change_their_weapons()
    {
        // The odd width 255 is raised to 256, while 100 stays, so sizes are not forced to powers
        // of two.
        Assert.Equal((256, 100), (_view.GetRenderTexture()!.Width, _view.GetRenderTexture()!.Height));
        // Asking before there is a model must give false and not throw.
        Assert.False(_view.IsPlayAnimation(eCharaMotionState.MotionWin));
        _view.CreateCharaModel(1, -1);
        Stage.WaitUntil(() => _view.IsModelSet);
        Assert.True(Holds("wep_sword_01"));

        _view.ChangeMainWeapon(2);
        // Waits for both halves of the change: the new weapon is there and the old one is gone.
        Stage.WaitUntil(() => Holds("wep_bow_01") && !Holds("wep_sword_01"));
        _view.ChangeMainWeapon(1);
        Stage.WaitUntil(() => Holds("wep_sword_01") && !Holds("wep_bow_01"));

        // It has no model, which is found out once and not in every frame.
        _view.ChangeMainWeapon(99);
        Stage.WaitUntil(() => !Holds("wep_sword_01") && !Holds("wep_bow_01"));

        _view.CrossFadeMotion(eCharaMotionState.MotionWin, 0);
        // After the change to MotionWin the two queries answer crosswise: IsPlayAnimation reports
        // MotionWalk, while setMotionGoTime accepts "win" and refuses "walk".
        Assert.Equal((false, true), (_view.IsPlayAnimation(eCharaMotionState.MotionWin), _view.IsPlayAnimation(eCharaMotionState.MotionWalk)));
        Assert.Equal((true, false), (_view.setMotionGoTime("win", 0.5f), _view.setMotionGoTime("walk", 0.5f)));
    }

    [Fact]
    public void A_lone_weapon_fits_into_the_picture_and_turns_until_the_fling_is_over()
    {
        _view.CreateWeaponModel(2);
        Stage.WaitUntil(() => _view.IsModelSet);
        var weapon = Assert.Single(_view.ModelTransform.Children);
        // The mesh is measured along Z together with its scale, so the check covers the size as it
        // is drawn.
        Assert.InRange(weapon.Get<MeshRenderer>()!.Mesh!.Bounds.Size.Z * weapon.LocalScale.Z, 0.2f, 1);

        // Another shape of the window changes the scale of the interface in which the view hangs.
        Stage.Root.Get<UiRoot>()!.ManualHeight *= 2;
        Stage.Run();
        var camera = _view.Object.GetBelow<Camera>()!;
        // Depth must stay between the clip planes after the interface scale has changed, or the
        // weapon would vanish from the picture.
        Assert.InRange(camera.WorldToScreen(weapon.Position).Z, camera.Near, camera.Far);

        float Angle() => _view.ModelTransform.LocalAngles.Y;
        _view.SetRotate(10, 1);
        Stage.Run(2);
        // A fast turn loses a tenth of its speed each frame: 10 + 9 = 19 degrees after two frames.
        Assert.Equal(19, Angle(), 2);
        Stage.WaitUntil(() => !_view.IsRotating);
        var rest = Angle();
        _view.SetRotate(0.4f, -1);
        Stage.Run(50);
        // A slow turn keeps its speed: 50 frames of 0.4 make 20 degrees, backwards because of the
        // -1.
        Assert.Equal(rest - 20, Angle(), 1);
    }

    [Fact]
    public void Of_two_pieces_of_furniture_the_later_one_stays()
    {
        DataManager.headquartersInterior.FromJSONDictionary(Table("""{"interior": [{"group_id": 1, "variation_id": 1}, {"group_id": 2, "variation_id": 1}]}"""));
        // The file list must name both bundles before either piece is asked for.
        DataManager.file.processServerBundleFileList(Table("""{"files": {"Headquarters": {"interior_0001_01.bdl": "", "interior_0002_01.bdl": ""}}}"""), "x");
        var parts = 0;
        _view.SetLoadFinishCallback(() => parts++);
        void Ask(int group) => _view.CreateInteriorModel(InteriorDefine.SetType.TableSet, group, 1, CharaModelWithRenderTexture.CameraType.Default);
        Ask(1);
        // Asked for while the first piece is still loading. Both requests report that they have
        // finished, but only the later model may remain.
        Ask(2);
        Stage.WaitUntil(() => parts == 2).Run();

        Assert.Equal("Interior_0002_01", Assert.Single(_view.ModelTransform.Children).Name);
        Assert.Null(World.Find("Interior_0001_01"));
        var camera = _view.Object.GetBelow<Camera>()!;
        var seen = camera.WorldToScreen(SceneObjectUtil.CalcObjectEdgeBounds(_view.ModelTransform, false).Center);
        Assert.True(Vector2.Distance(new(seen.X, seen.Y), camera.Size / 2) < 10, "it stands in the middle of the picture");

        // The same model is framed alike, however large the piece was that it takes the place of.
        var far = camera.Far;
        // Blown up tenfold, the old piece would push the camera's far plane outward if it were
        // measured along with the new one.
        _view.ModelTransform.Children[0].LocalScale = new(10);
        Ask(1);
        Stage.WaitUntil(() => parts == 3);
        Assert.Equal(far, camera.Far, 3);
    }
}
