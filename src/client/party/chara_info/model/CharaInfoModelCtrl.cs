/*
 * Loads a main body, perhaps with a buddy, or a weapon, and turns them a step in each frame.
 * Initialize comes first, for it ties the camera to the picture; InitData then re-arms the
 * display, and a Create call starts the loading. OnFrame asks ShowLoaded until something stands
 * ready, which is then shown once, a pair side by side. SetRotate only stores a speed, which Turn
 * applies and slows down, while the sum of fast turning decides when the bodies play their stun.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The turning models of the information screen: a character with its buddy, or a weapon. Both are drawn into pictures, so that windows can lie over them.</summary>
public sealed class CharaInfoModelCtrl : Component
{
    public const string TemplatePath = "2D/Prefab/Party/Ver3/Null_Chara3D";
    const int WeaponPixels = 256, PixelsPerUnit = 2;
    /// <summary>Degrees in a frame.</summary>
    const float IdleTurn = 0.4f, DizzyBelow = 0.8f;
    const float DizzyDegrees = 1800, ClearlyTaller = 0.3f;
    /// <summary>Two need more room than one.</summary>
    const float LoneView = 4.6f, PairView = 5;

    [Ui] Camera _camera;
    [Ui] SceneObject _modelTransform;
    [Ui] CharaInfoCharaModel _mainModel, _buddyModel;
    [Ui] CharaModelWithRenderTexture _weaponModel;

    Picture? _view;
    bool _hasBuddy, _isSetModel;
    float _rotAngle, _stunRotAccumulate;
    int _rotDirection = 1;

    /// <param name="view">Shows the characters.</param>
    public void Initialize(Picture view)
    {
        _view = view;
        view.Texture = _camera.Target = new(view.Width * PixelsPerUnit, view.Height * PixelsPerUnit, Name);
        _camera.Layers = Layers.Mask("Player");
        _camera.Passes.Add(new("SmoothFigure"));
        _weaponModel.InitData(WeaponPixels, WeaponPixels);
        DisableModelView(true);
    }

    public void InitData()
    {
        (_stunRotAccumulate, _rotAngle, _rotDirection, _isSetModel) = (0, IdleTurn, 1, false);
        _modelTransform.LocalRotation = Quaternion.Identity;
        _mainModel.InitData();
        _buddyModel.InitData();
    }

    public void CreateCharaModel(CardInfo card, int weaponId, int denjuCharaId, int denjuLimitBreak)
    {
        _mainModel.CreateCharaModel(card, weaponId, denjuCharaId, denjuLimitBreak);
        // Undoes the shift and scale that an earlier pair may have left on the main body.
        _mainModel.Place(Vector3.Zero, 1);
        _buddyModel.DestroyCharaModel();
        // A buddyId below 1, missing parameters or an id without data all mean no buddy, and the
        // camera then takes the narrower view.
        var buddy = card.cacheCharaParameter is { buddyId: >= 1 and var id } ? DataManager.chara.get(id) : null;
        (_hasBuddy, _camera.FieldOfView) = buddy is null ? (false, LoneView) : (true, PairView);
        if (buddy is not null)
            _buddyModel.CreateCharaModel(new(buddy.cid, CardType.Chara), buddy.weaponid, 0, 0);
    }

    public void CreateWeaponModel(int weaponId) => _weaponModel.CreateWeaponModel(weaponId);
    public void DestroyWeaponModel() => _weaponModel.DestroyModel();
    public void HideWeapon(bool hide) => _weaponModel.Hide(hide);
    public RenderTexture? GetWeaponModel() => _weaponModel.GetRenderTexture();
    public bool IsWeaponModelSet() => _weaponModel.IsModelSet;

    public bool IsModelSet() => _mainModel.IsModelSet();
    /// <summary>
    /// isPlaySpMotion is read the other way round from its name: a motion counts as running while
    /// the flag is false on the main body, or on the buddy if there is one.
    /// </summary>
    public bool IsMotionPlaying() => !_mainModel.isPlaySpMotion || _hasBuddy && !_buddyModel.isPlaySpMotion;
    public void ChangeMainWeapon(int weaponId) => _mainModel.ChangeMainWeapon(weaponId);
    public void SetRotate(float angle, int direction) => (_rotAngle, _rotDirection) = (angle, direction);

    /// <summary>The bodies stand complete, and the card has not got a weapon since that they lack.</summary>
    public bool CanShowAgain(int weaponId) => _mainModel.HasWeapon(weaponId) && (!_hasBuddy || _buddyModel.IsModelSet());

    public void DestroyCharaModel()
    {
        _mainModel.DestroyCharaModel();
        _buddyModel.DestroyCharaModel();
        _hasBuddy = false;
    }

    public new void Destroy()
    {
        Object.Active = false;
        Object.Destroy();
    }

    public void Hide(bool hide)
    {
        _mainModel.Hide(hide);
        _buddyModel.Hide(hide);
    }

    public void DisableModelView(bool disable)
    {
        _camera.Object.Active = !disable;
        _view?.Enabled = !disable;
    }

    public void StopCoroutines()
    {
        _mainModel.StopCoroutines();
        _buddyModel.StopCoroutines();
        _weaponModel.StopCoroutines();
    }

    /// <returns>The pattern's own voice; empty when it has none.</returns>
    public string PlaySpMotion(BattleBossPattern? pattern, bool isDenju)
    {
        if (IsMotionPlaying())
            return "";
        // With isDenju the buddy stays out of it. Otherwise it plays too, but its voice is
        // dropped, as only the main body's is returned.
        if (_hasBuddy && !isDenju)
            _buddyModel.PlaySpMotion(null, isDenju: false);
        return _mainModel.PlaySpMotion(pattern, isDenju);
    }

    protected override void OnFrame()
    {
        // The stun waits until more than 1800 degrees, five full turns, have been gathered and the
        // speed has dropped below 0.8. Pushes add up: 1000 and then 900 degrees are enough, if the
        // speed did not reach zero between them.
        if (_rotAngle < DizzyBelow && _stunRotAccumulate > DizzyDegrees && _mainModel.IsPlayStun() && (!_hasBuddy || _buddyModel.IsPlayStun()))
        {
            _mainModel.PlayStun(_stunRotAccumulate);
            _buddyModel.PlayStun(_stunRotAccumulate);
            _stunRotAccumulate = 0;
        }
        Turn();
        if (!_isSetModel)
            _isSetModel = ShowLoaded();
    }

    protected override void OnDestroy() => _camera.Target?.Release();

    void Turn()
    {
        if (_rotAngle <= 0)
        {
            _stunRotAccumulate = 0;
            return;
        }
        _modelTransform.LocalRotation *= Angles.About(Vector3.UnitY, _rotAngle * _rotDirection);
        _weaponModel.Rotate(Vector3.UnitZ, _rotAngle * _rotDirection);
        if (_rotAngle > IdleTurn)
            _stunRotAccumulate += _rotAngle;
        _rotAngle = CharaModelWithRenderTexture.SlowDown(_rotAngle);
    }

    bool ShowLoaded()
    {
        // A weapon goes first and does not wait for the bodies. Otherwise false makes OnFrame ask
        // again; a buddy that stopped loading without a model does not hold up the main body.
        if (IsWeaponModelSet())
            _weaponModel.ShowModel();
        else if (!IsModelSet() || _hasBuddy && _buddyModel.IsLoading)
            return false;
        Hide(false);
        if (IsModelSet() && _buddyModel.IsModelSet())
            PlacePair();
        return true;
    }

    void PlacePair()
    {
        var (mainScale, buddyScale) = (_mainModel.RecordScale, _buddyModel.RecordScale);
        var (main, buddy) = (_mainModel.Measure() * mainScale, _buddyModel.Measure() * buddyScale);
        var both = main + buddy;
        // Only a main body more than 0.3 taller takes this way; a taller buddy does not. The main
        // body gets scale 1 and the buddy keeps its proportion: scales of 1.2 and 0.6 give 0.5.
        if (main.Y - buddy.Y > ClearlyTaller)
        {
            _mainModel.Place(new(0.2f, 0, -0.2f), 1);
            _buddyModel.Place(new(-Math.Min(both.X / 4, 0.6f), 0, Math.Min(both.Z / 6, 0.5f)), buddyScale / mainScale);
            return;
        }
        // The two stand at mirrored points. A joint width of 2 shifts each by 0.25, and from 4 on
        // the shift stays at 0.5.
        var aside = new Vector3(Math.Min(both.X / 8, 0.5f), 0, Math.Min(both.Z / 7, 0.5f));
        _mainModel.Place(aside, mainScale);
        _buddyModel.Place(-aside, buddyScale);
    }
}
