/*
 * Creates, replaces and places the icon, speech balloon and talk effect above a resident, at most
 * one of each. Create2D makes each overlay under the shared 2D parent and registers it with the
 * manager, and Remove destroys it and clears its field. Place2D then moves whatever exists to its
 * screen position, with the camera's latest place.
 */
using System.Numerics;

namespace Veylorn;

// What floats over a resident's head.
public sealed partial class HeadquartersChara
{
    HeadquartersCharaBalloon? _talkBalloon;
    HeadquartersCharaTalkEffect? _talkEffect;
    HeadquartersActionIcon? _actionIcon;

    public (Vector3 Top, Vector3 Chin) HeadOnScreen => _chara2DPos.GetHeadOnScreen();

    /// <summary>
    /// Keeps a heart icon that is already there, so repeated calls don't rebuild it;
    /// CreateBelovedIcon replaces it in any case.
    /// </summary>
    public void SetBelovedIcon()
    {
        if (_actionIcon is not { IconType: HeadquartersActionIcon.Type.Beloved })
            CreateBelovedIcon();
    }

    public void CreateBelovedIcon()
    {
        DestroyActionIcon();
        _actionIcon = Create2D<HeadquartersActionIcon>("Btn_Balloon");
        _actionIcon.InitBeloved(() => CheckBelovedAction(), HeadquartersManager.Instance!.IsVipTerm);
    }

    public void SetPresentItemIcon()
    {
        var favorite = DataManager.headquarters.home.GetFavoriteItem(Cid);
        // The icon stays only if it already shows a present and the same item. A heart, or a
        // favourite that has changed, is replaced.
        if (_actionIcon is { IconType: not HeadquartersActionIcon.Type.Beloved } && _actionIcon.Item == favorite)
            return;
        DestroyActionIcon();
        _actionIcon = Create2D<HeadquartersActionIcon>("Btn_Balloon");
        _actionIcon.InitPresentItem(favorite, DataManager.headquarters.belovedItem.GetBoomItem(), () => CheckPresentAction(icon: true));
        // Present icons are registered a second time, apart from the general list that Create2D
        // fills; heart icons are not.
        _manager.AddHqIcon(_actionIcon);
    }

    public void CreateTalkEffect(bool left)
    {
        DestroyTalkEffect();
        _talkEffect = Create2D<HeadquartersCharaTalkEffect>(left ? "Symbol_Effect_01L" : "Symbol_Effect_01R");
        _talkEffect.Left = left;
    }

    public void DestroyActionIcon() => Remove(ref _actionIcon);
    public void DestroyBalloon() => Remove(ref _talkBalloon);
    public void DestroyTalkEffect() => Remove(ref _talkEffect);

    /// <summary>
    /// Leaves out the level placard, since no field here holds it.
    /// </summary>
    public void Destroy2D()
    {
        DestroyActionIcon();
        DestroyBalloon();
        DestroyTalkEffect();
    }

    void CreateBalloon(string text, bool pair)
    {
        DestroyBalloon();
        _talkBalloon = Create2D<HeadquartersCharaBalloon>(pair ? "Btn_BalloonLines_Twin" : "Btn_BalloonLines");
        _talkBalloon.Init(text);
    }

    void CreateBelovedPlacardS(int num)
    {
        // A level that stayed the same or fell shows no placard.
        if (num < 1)
            return;
        var placard = Create2D<HeadquartersBelovedPlacard>("Label_HeartPoint_S");
        placard.Init(num);
        // Placed once, here; Place2D doesn't move it along with the camera.
        placard.Object.LocalPosition = _chara2DPos.GetBalloonScreenPosition();
    }

    /// <summary>
    /// The type must fit the template named. The manager must already have its instance, as its 2D
    /// parent is used without a check.
    /// </summary>
    T Create2D<T>(string template) where T : Headquarters2DBase
    {
        var overlay = HeadquartersManager.Create<T>(template, HeadquartersManager.Instance!.NullChara2D);
        _manager.AddHq2D(overlay);
        return overlay;
    }

    /// <summary>
    /// Taking the field by reference lets it be emptied along with the object, so later null checks
    /// hold and a second call does nothing.
    /// </summary>
    static void Remove<T>(ref T? overlay) where T : Headquarters2DBase
    {
        overlay?.Object.Destroy();
        overlay = null;
    }

    /// <summary>When the camera has moved, or they would trail a frame behind it.</summary>
    void Place2D()
    {
        var camera = _manager.GetCamera();
        _chara2DPos.CalcRotation(camera);
        if (_actionIcon)
        {
            // The icon shrinks with distance: 1.5 up to 4 units away, 1 at 11, and 0.5 from 18 on.
            var scale = Math.Clamp((25 - Vector3.Distance(camera.Object.Position, _chara2DPos.Object.Position)) / 14, 0.5f, 1.5f);
            _actionIcon.PointAt(_chara2DPos.GetBelovedScreenPosition(), scale);
        }
        // The balloon also gets the heads of the other residents, which the icon and the talk
        // effect do not.
        _talkBalloon?.PointAt(_chara2DPos.GetBalloonScreenPosition(), _manager.GetOtherHeads(this));
        _talkEffect?.Object.LocalPosition = _talkEffect.Left ? _chara2DPos.GetTalkEffectLScreenPosition() : _chara2DPos.GetTalkEffectRScreenPosition();
    }
}
