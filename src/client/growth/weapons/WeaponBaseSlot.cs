/*
 * Ties the base card of a weapon screen to a selector for its weapon slots. SetCharacter shows the
 * card and starts at the weapon in use; a change in the selector redraws the slot here and then
 * tells the parent by message. Subclasses do the drawing in ShowCard and ShowWeapon.
 */
namespace Veylorn;

/// <summary>The base of a weapon screen, and which of its weapons is meant.</summary>
public abstract class WeaponBaseSlot : BaseCardSlot
{
    [Ui] WeaponSlotSelector _nullWepSelect;

    public int SelectWepIdx => _nullWepSelect.SelectWepIdx;

    protected override string TapMessage => "OnTouchBaseSelect";

    public void SetAllButtonEnable(bool enable) => _nullWepSelect.SetAllButtonEnable(enable);

    public void SetCharacter(CardInfo? card)
    {
        // The same card again would throw the player back to the weapon in use, so his chosen slot
        // is kept.
        if (card is not null && card.idx == GetSelectedCharaIndex())
            return;
        ShowCard(card is { ID: > 0 } ? card : null);
        _nullWepSelect.Object.Active = GetBaseCardInfo() is not null;
        _nullWepSelect.Changed = card?.weaponReserve is null ? null : OnSlotChanged;
        UpdateWepStatus();
    }

    /// <summary>Goes to the weapon that the character holds.</summary>
    public void UpdateWepStatus()
    {
        _nullWepSelect.SetSelectWeaponIdx(GetBaseCardInfo()?.currentWeapon ?? 0);
        ShowSlot();
    }

    protected abstract void ShowCard(CardInfo? card);
    protected abstract void ShowWeapon(WeaponData? weapon, bool isLocked);

    /// <summary>
    /// Bit n of lockedWeapon locks slot n; without a card the shift yields null, which counts as
    /// unlocked.
    /// </summary>
    void ShowSlot() => ShowWeapon(GetBaseCardInfo()?.WeaponReserve(SelectWepIdx), (GetBaseCardInfo()?.lockedWeapon >> SelectWepIdx & 1) == 1);

    void OnSlotChanged()
    {
        ShowSlot();
        _parent.Send("OnChangeWepIndex");
    }
}
