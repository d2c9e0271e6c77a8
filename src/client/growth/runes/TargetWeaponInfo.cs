namespace Veylorn;

/// <summary>A weapon's preview with longer gauges, and its ability or runes below them.</summary>
public sealed class TargetWeaponInfo : SimpleWeaponInfo
{
    [Ui] WeaponSpecialty _weaponSpecialty;

    protected override int GaugeWidthMax => 191;

    public void Initialize(CardResourceManager resourceManager, CharaLvInfo lvInfo, SceneObject root3D)
    {
        SetInfo(lvInfo, root3D);
        _weaponSpecialty.Initialize(resourceManager);
        _weaponSpecialty.SetSpecialty(lvInfo, DataManager.weapon.get(lvInfo.weaponid), WeaponSpecialty.Mode.View);
    }
}
