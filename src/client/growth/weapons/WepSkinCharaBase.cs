/*
 * Keeps the chosen card and hands it, with its weapon's id and lock, to a WeaponSkinBase that does
 * the showing.
 */
namespace Veylorn;

/// <summary>The character whose weapon is to look different.</summary>
public sealed class WepSkinCharaBase : WeaponBaseSlot
{
    [Ui] WeaponSkinBase _baseCardItem;

    CardInfo? _card;

    public override CardInfo? GetBaseCardInfo() => _card;
    public override void ResetEventAbility() => _baseCardItem.SetEventAbility(_card);

    protected override void ShowCard(CardInfo? card)
    {
        // Kept even when null, so that GetBaseCardInfo doesn't go on answering with the previous
        // card.
        _card = card;
        EnableBase(card is not null);
        if (card is not null)
            _baseCardItem.Initialize(_cardManager, Object, card);
    }

    /// <summary>
    /// No weapon is passed on as id -1.
    /// </summary>
    protected override void ShowWeapon(WeaponData? weapon, bool isLocked) => _baseCardItem.SetWeaponStatus(weapon?.weaponid ?? -1, isLocked);

    void CreateModelViewWindow() => _parent.Send(nameof(CreateModelViewWindow));
}
