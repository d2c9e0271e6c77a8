/*
 * Gives weapon screens their base card, slot and weapon, all read afresh from the base slot at
 * each use, so nothing here can go stale when the player switches. The base slot reports a switch
 * by sending OnChangeWepIndex by name, which redraws the screen.
 */
namespace Veylorn;

/// <summary>A growth screen that works on one weapon slot of its base.</summary>
public abstract class WeaponGrowthScreen : GrowthScreen
{
    [Ui] protected WeaponBaseSlot _selectBase;

    protected override CardInfo? BaseCard => _selectBase.GetBaseCardInfo();
    protected override PartyManager.ListType BaseListType => PartyManager.ListType.WeaponComposeBase;

    protected int SlotIndex => _selectBase.SelectWepIdx;
    protected WeaponData? Slot => BaseCard?.WeaponReserve(SlotIndex);
    /// <summary>
    /// Null without a base, with an empty slot or for an unknown weapon id.
    /// </summary>
    protected weaponParameter? Weapon => Slot is { } slot ? DataManager.weapon.get(slot.weaponid) : null;

    protected override void ShowBase(CardInfo? card)
    {
        // The slot gets its owner and managers before the card, which it needs them to show.
        _selectBase.Initialize(Object, _partyManager, _cardResourceManager);
        _selectBase.SetCharacter(card);
    }

    protected override void OnBaseSeen()
    {
        _selectBase.SetCardTexture();
        _selectBase.UpdateWepStatus();
    }

    protected override void WeaponChanged(CardInfo card) => _selectBase.ResetEventAbility();
    protected virtual void OnChangeWepIndex() => RedrawTop(listUpdate: false);
}
