namespace Veylorn;

/// <summary>A character with the weapon whose look is to change.</summary>
public sealed class CharaModelWeaponSkin : Component
{
    [Ui] Label _txtWeaponName;
    [Ui] TurningModelPicture _modelTexture;

    public void SetWeaponParam(weaponParameter? weapon) => _txtWeaponName.Text = weapon?.name ?? "";

    public void SetCharaModel(CharaModelWithRenderTexture? model)
    {
        if (!model)
            return;
        model.ResetRotate();
        _modelTexture.Show(model);
    }
}
