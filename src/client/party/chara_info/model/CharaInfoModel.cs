/*
 * Wraps a CharaInfoModelCtrl made at creation, which does the loading, placing and turning, and
 * gives it the picture to draw into. Calls go through to it, and Hide also switches the picture's
 * own object. InitData has to come before CreateCharaModel, since the inner view shows and places
 * loaded bodies only once after each InitData.
 */
namespace Veylorn;

/// <summary>A character with its buddy, complete with the picture that shows them: the model view for use outside the information screen.</summary>
public sealed class CharaInfoModel : Component
{
    public const string TemplatePath = "2D/Prefab/Party/Ver3/CharaInfoModel";

    [Ui] Picture _picture;

    CharaInfoModelCtrl _view;

    public bool IsActive() => _picture.Object.Active;
    public bool IsModelSet() => _view.IsModelSet();
    public void InitData() => _view.InitData();
    public void CreateCharaModel(CardInfo card, int weaponId) => _view.CreateCharaModel(card, weaponId, denjuCharaId: 0, denjuLimitBreak: 0);
    public void DestroyCharaModel() => _view.DestroyCharaModel();
    public void ChangeMainWeapon(int weaponId) => _view.ChangeMainWeapon(weaponId);
    public void SetRotate(float angle, int direction) => _view.SetRotate(angle, direction);
    public void DisableModelView(bool disable) => _view.DisableModelView(disable);
    public void StopCoroutines() => _view.StopCoroutines();
    public void ShowCharaModel() => Hide(false);

    public void Hide(bool hide)
    {
        _picture.Object.Active = !hide;
        _view.Hide(hide);
        _view.DisableModelView(hide);
    }

    /// <summary>The turning stops for the skill.</summary>
    public void PlaySpMotion()
    {
        if (!IsModelSet() || _view.IsMotionPlaying())
            return;
        // The zero angle ends the turning, and the next frame's step also drops the degrees
        // gathered towards a stun.
        _view.SetRotate(0, 1);
        _view.PlaySpMotion(null, isDenju: false);
    }

    protected override void OnCreate()
    {
        _view = Resources.Instantiate<CharaInfoModelCtrl>(CharaInfoModelCtrl.TemplatePath)!;
        _view.Initialize(_picture);
        // Initialize leaves camera and picture off, so they are switched on here.
        _view.DisableModelView(false);
    }

    protected override void OnDestroy() => _view?.Destroy();
}
