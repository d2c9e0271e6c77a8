namespace Veylorn;

/// <summary>The base of a weapon screen, and which of its weapons is meant.</summary>
public abstract class WeaponBaseSlot : BaseCardSlot
{
    [Ui] WeaponSlotSelector _slots;

    public int SelectWepIdx => _slots.SelectWepIdx;

    protected override string TapMessage => "OnTouchBaseSelect";

    public void SetAllButtonEnable(bool enable) => _slots.SetAllButtonEnable(enable);

    public void SetCharacter(CardInfo? card)
    {
        if (card is not null && card.idx == GetSelectedCharaIndex())
            return;
        ShowCard(card is { ID: > 0 } ? card : null);
        _slots.Object.Active = GetBaseCardInfo() is not null;
        _slots.Changed = card?.weaponReserve is null ? null : OnSlotChanged;
        UpdateWepStatus();
    }

    /// <summary>Goes to the weapon that the character holds.</summary>
    public void UpdateWepStatus()
    {
        _slots.SetSelectWeaponIdx(GetBaseCardInfo()?.currentWeapon ?? 0);
        ShowSlot();
    }

    protected abstract void ShowCard(CardInfo? card);
    protected abstract void ShowWeapon(WeaponData? weapon, bool isLocked);

    void ShowSlot() => ShowWeapon(GetBaseCardInfo()?.WeaponReserve(SelectWepIdx), (GetBaseCardInfo()?.lockedWeapon >> SelectWepIdx & 1) == 1);

    void OnSlotChanged()
    {
        ShowSlot();
        _parent.Send("OnChangeWepIndex");
    }
}
