/*
 * Shows a weapon's name and lock sign in a fixed width, narrowing the text when it is too long. An
 * unknown weapon ID gives an empty name.
 */
namespace Veylorn;

/// <summary>The name of the weapon that a base card holds, squeezed to its room.</summary>
public sealed class EquipWeaponInfoController : Component
{
    public enum LockedIcon { None, UnLocked, Locked }

    [Ui] Label _txtWeaponName;
    [Ui] Sprite _lockIcon;

    float _maxNameWidth = 172;

    public void InitEquipWeaponInfo(int weaponId, LockedIcon lockState)
    {
        _txtWeaponName.Text = DataManager.weapon.get(weaponId)?.name ?? "";
        var (scale, width) = (_txtWeaponName.Object.LocalScale, _txtWeaponName.PrintedSize.X);
        // The Y scale serves as the unsqueezed measure, so repeated calls don't shrink the name
        // further. At Y scale 1 a width of 215 gives X 172 / 215 = 0.8.
        _txtWeaponName.Object.LocalScale = scale with { X = scale.Y * width > _maxNameWidth ? _maxNameWidth / width : scale.Y };
        _lockIcon.Object.Active = lockState != LockedIcon.None;
        _lockIcon.SpriteName = lockState == LockedIcon.Locked ? WeaponInfo._lockIconName : WeaponInfo._unlockIconName;
    }
}
