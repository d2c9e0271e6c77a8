namespace Veylorn;

/// <summary>A weapon with its strengths.</summary>
[Unbuilt("the view")]
public sealed partial class WeaponStatus : Component
{
    public void SetWeaponParam(weaponParameter? weapon, CardResourceManager? textures) => Log.Unbuilt();
}
