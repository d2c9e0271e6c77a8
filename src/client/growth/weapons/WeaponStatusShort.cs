/*
 * Fills a small weapon panel from a weapon's table row, or hides the whole object when there is
 * none.
 */
namespace Veylorn;

/// <summary>A weapon's name, kind and rank.</summary>
public sealed class WeaponStatusShort : Component
{
    [Ui] Label _txtWeaponName, _txtRank;
    [Ui] Sprite _lockIcon, _rankBase, _typeIcon;

    public void SetWeaponData(int weaponId, bool isLocked)
    {
        // Has to come first: it switches the lock icon off, and the next line switches it on again
        // with the right sprite.
        SetWeaponParam(DataManager.weapon.get(weaponId));
        (_lockIcon.Enabled, _lockIcon.SpriteName) = (true, isLocked ? CardListItem.LockIconLock : CardListItem.LockIconUnLock);
    }

    /// <summary>
    /// Called directly, it shows the weapon without any lock icon.
    /// </summary>
    public void SetWeaponParam(weaponParameter? weapon)
    {
        (Object.Active, _lockIcon.Enabled) = (weapon is not null, false);
        if (weapon is null)
            return;
        (_txtWeaponName.Text, _typeIcon.SpriteName) = (weapon.name, WeaponStatus.TypeIconOf(weapon));
        (_txtRank.Text, _rankBase.Color) = (daWeapon.GetRankName(weapon.GetRank()), daWeapon.GetRankColor(weapon.GetRank(), 0));
    }
}
