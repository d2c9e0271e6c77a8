namespace Veylorn;

/// <summary>The character whose weapon is to be strengthened or to evolve, with that weapon's figures.</summary>
public sealed class WepComposeCharaBase : WeaponBaseSlot
{
    protected override void ShowCard(CardInfo? card)
    {
        ShowCell(card, CardListItem.CardListDispType.WepComposeSelectedBase);
        BaseCardItem?.SetStatusDispType(CardListItem.CardStatusType.Weapon);
    }

    protected override void ShowWeapon(WeaponData? weapon, bool isLocked)
    {
        if (weapon is not null)
            BaseCardItem?.SetWeaponStatus(weapon, isLocked);
    }
}
