/*
 * Passes its calls to one CharaModelWithRenderTexture, which holds the weapon and draws it into a
 * 256 by 256 texture. It has no frame step of its own, so the weapon turns only when SetRotate is
 * called.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>One weapon in a picture of its own, for a template that turns it step by step.</summary>
public sealed class CharaInfoWeaponModel : Component
{
    public const string TemplatePath = "2D/Prefab/Party/Ver3/CharaInfoWeaponModel";
    const int Pixels = 256;

    [Ui] CharaModelWithRenderTexture _view;

    public void InitData() => _view.InitData(Pixels, Pixels);
    public void SetScale(float scale) => _view.SetScale(scale);
    public void CreateWeaponModel(int weaponId) => _view.CreateWeaponModel(weaponId);
    public void DestroyCharaModel() => _view.DestroyModel();
    public void Hide(bool hide) => _view.Hide(hide);
    public void ShowWeaponModel() => Hide(false);
    public bool IsModelSet() => _view.IsModelSet;
    public void StopCoroutines() => _view.StopCoroutines();
    public RenderTexture? GetRenderTexture() => _view.GetRenderTexture();
    /// <summary>
    /// The first three give the axis: 0, 0, 1 with an angle of 5 turns it by 5 about Z.
    /// </summary>
    public void SetRotate(float x, float y, float z, float angle) => _view.Rotate(new Vector3(x, y, z), angle);

    public new void Destroy()
    {
        Object.Active = false;
        Object.Destroy();
    }
}
