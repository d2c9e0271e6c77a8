/*
 * Shows one equipped weapon in a row with its slot, rank, kind and lock. SetWeaponInfo accepts
 * null and then blanks the texts and greys the rank, while the lock's visibility and its sprite
 * are set apart by the other two methods.
 */
namespace Veylorn;

/// <summary>The row with the equipped weapon.</summary>
public sealed class CharaInfoStatusWeapon : Component
{
    static readonly string[] SlotNames = ["第１武器", "第２武器", "第３武器", "第４武器"];

    [Ui] Label _nameLabel, _rankLabel, _indexLabel;
    [Ui] Sprite _rankColorBase, _typeIcon, _lockIcon;

    public void SetCardStatus(bool isLockChangeable) => _lockIcon.Object.Active = isLockChangeable;
    public void SetWeaponLock(bool isLocked) => _lockIcon.SpriteName = isLocked ? WeaponInfo._lockIconName : WeaponInfo._unlockIconName;

    public void SetWeaponInfo(weaponParameter? weapon, int slot)
    {
        (_nameLabel.Text, _indexLabel.Text) = (weapon?.name ?? "", SlotNames.ElementAtOrDefault(slot) ?? "");
        (_rankLabel.Text, _rankColorBase.Color) = weapon?.GetRank() is { } rank ? (daWeapon.GetRankName(rank), daWeapon.GetRankColor(rank, 0)) : ("", CharaDetailBase.Grey);
        // D2 pads the number: icon ID 3 ends in "03", no weapon in "00".
        _typeIcon.SpriteName = $"{WeaponInfo._weaponTypeIconName}{weapon?.GetWeaponTypeIconID() ?? 0:D2}";
    }
}
