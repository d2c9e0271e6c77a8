/*
 * Keeps two views, one for a character and one for a weapon, which Initialize creates and without
 * which the Create methods do nothing. InitData resets the spin and the choice of what to show;
 * once models have been asked for, OnFrame turns both views together and shows the first model
 * that reports itself set. ShowCharaModel and ShowWeaponModel switch between them, each hiding one
 * and unhiding the other.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A character and a weapon that take turns in one place of a screen.</summary>
public sealed class ModelWithRenderTextureCtrl : Component
{
    const string ModelTemplate = "2D/Prefab/Character/CharaModelWithRenderTexture";
    const int Size = 256;

    [Ui] SceneObject _itemRoot, _nullChara, _nullWeapon;

    CharaModelWithRenderTexture? _mainModel, _weaponModel;
    float _rotAngle;
    int _rotDirection = 1;
    bool _isSetModel;

    /// <summary>
    /// Both views must exist, since OnFrame uses them without a null check once this holds.
    /// </summary>
    public bool IsActive => _itemRoot.Active && _mainModel && _weaponModel;
    public bool IsModelSet => _mainModel?.IsModelSet == true;
    public bool IsWeaponModelSet => _weaponModel?.IsModelSet == true;

    public RenderTexture? GetCharaRenderTexture() => _mainModel?.GetRenderTexture();
    public RenderTexture? GetWeaponRenderTexture() => _weaponModel?.GetRenderTexture();

    public void Initialize()
    {
        Make(ref _mainModel, _nullChara);
        Make(ref _weaponModel, _nullWeapon);

        static void Make(ref CharaModelWithRenderTexture? model, SceneObject holder)
        {
            // A view made by an earlier call is kept, so calling Initialize again neither doubles
            // it nor runs its InitData.
            if (model)
                return;
            model = Resources.Instantiate<CharaModelWithRenderTexture>(ModelTemplate, holder);
            model?.InitData(Size, Size);
        }
    }

    /// <summary>Begins anew: both turn slowly, and what is loaded first is shown.</summary>
    public void InitData()
    {
        (_rotAngle, _rotDirection, _isSetModel) = (0.4f, 1, false);
        _mainModel?.InitData(Size, Size);
        _weaponModel?.InitData(Size, Size);
    }

    public void CreateCharaModel(int cid, int weaponId)
    {
        if (!_mainModel)
            return;
        _mainModel.CreateCharaModel(cid, weaponId);
        _mainModel.ModelTransform.LocalPosition = Vector3.Zero;
        _mainModel.SetScale(1);
    }

    public void CreateWeaponModel(int weaponId) => _weaponModel?.CreateWeaponModel(weaponId);
    public void ChangeMainWeapon(int wepId) => _mainModel?.ChangeMainWeapon(wepId);

    /// <param name="angle">Degrees in the first frame; it slows down by itself.</param>
    public void SetRotate(float angle, int direction) => (_rotAngle, _rotDirection) = (angle, direction);

    public void HideChara(bool hide) => _mainModel?.Hide(hide);
    public void HideWeapon(bool hide) => _weaponModel?.Hide(hide);

    public void ShowCharaModel()
    {
        HideChara(false);
        HideWeapon(true);
    }

    public void ShowWeaponModel()
    {
        HideChara(true);
        HideWeapon(false);
    }

    public void DestroyCharaModel() => _mainModel?.DestroyModel();
    public void DestroyWeaponModel() => _weaponModel?.DestroyModel();

    public void StopCoroutines()
    {
        _mainModel?.StopCoroutines();
        _weaponModel?.StopCoroutines();
    }

    /// <summary>Takes the whole view away.</summary>
    public new void Destroy()
    {
        DestroyCharaModel();
        Object.Active = false;
        Object.Destroy();
    }

    protected override void OnFrame()
    {
        if (!IsActive)
            return;
        // The step is per frame and not scaled by time: 0.4 with direction -1 turns both by -0.4
        // degrees now, then SlowDown gives the next step. The sign belongs in the direction, as an
        // angle of zero or less turns nothing.
        if (_rotAngle > 0)
        {
            _mainModel!.Rotate(Vector3.UnitZ, _rotAngle * _rotDirection);
            _weaponModel!.Rotate(Vector3.UnitZ, _rotAngle * _rotDirection);
            _rotAngle = CharaModelWithRenderTexture.SlowDown(_rotAngle);
        }
        // Shows a model once after each InitData, as soon as either is set. When both are set by
        // the same frame, the character wins.
        if (_isSetModel || !IsModelSet && !IsWeaponModelSet)
            return;
        (IsModelSet ? _mainModel : _weaponModel)!.ShowModel();
        _isSetModel = true;
    }
}
