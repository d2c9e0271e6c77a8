namespace Veylorn;

/// <summary>A character with the weapon whose look is to change.</summary>
[Unbuilt("the view")]
public sealed partial class CharaModelWeaponSkin : Component
{
    public void SetCharaModel(CharaModelWithRenderTexture? model) => Log.Unbuilt();
    public void SetWeaponParam(weaponParameter? weapon) => Log.Unbuilt();
}
