/*
 * Shows character and weapon models through the viewers that draw them into a texture. ShowPair
 * builds the character viewer for two of the exhibits, and the weapon viewer is set up in place.
 * In both, InitData comes before the model is created.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

static partial class Gallery
{
    const int WithBuddy = 1206;

    static readonly Exhibit[] Viewers =
    [
        new("viewer-pair", root => ShowPair(root)) { Moments = [40] },
        new("viewer-mosaic", root =>
        {
            var picture = ShowPair(root).Object.GetBelow<Picture>()!.Texture;
            // The effect belongs on the camera that draws the picture, found by comparing its
            // target with the picture's texture. First throws if no camera draws there.
            World.FindAll<Camera>().First(camera => camera.Target == picture).Add<MosaicCameraSetting>().changeMosaicParam(14, 14, 1);
        }) { Moments = [40] },
        new("viewer-weapon", root =>
        {
            var viewer = Make<CharaInfoWeaponModel>("Party/Ver3/CharaInfoWeaponModel", root);
            viewer.InitData();
            viewer.CreateWeaponModel(12);
            var picture = new SceneObject("Picture", root).Add<Picture>();
            picture.Texture = viewer.GetRenderTexture();
            picture.SetPixelSize();
        }) { Moments = [40] },
    ];

    static CharaInfoModel ShowPair(SceneObject root)
    {
        var (viewer, card) = (Make<CharaInfoModel>("Party/Ver3/CharaInfoModel", root), new CardInfo(WithBuddy, CardType.Chara));
        viewer.InitData();
        viewer.CreateCharaModel(card, card.weaponid);
        return viewer;
    }
}
