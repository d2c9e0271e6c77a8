namespace Veylorn;

/// <summary>The kind and the rarity of the card in each slot. It glows when all five are filled.</summary>
public sealed class AlchemyMaterialGauge : Component
{
    /// <summary>In the order of their icons and of their filters.</summary>
    public static readonly WeaponKind[] Kinds =
        [WeaponKind.SWORD, WeaponKind.AXE, WeaponKind.MACE, WeaponKind.BOW, WeaponKind.EVIL, WeaponKind.HOLY, WeaponKind.FIST, WeaponKind.GUN, WeaponKind.RIFLE];

    [Ui] Sprite[] _weaponTypeSprite;
    [Ui] Label[] _rarities;
    [Ui] SceneObject _nullEmblemEffect, _emblemEffect;

    public void SetInfo(List<ArcanaInfo> cards)
    {
        for (var slot = 0; slot < _weaponTypeSprite.Length; slot++)
        {
            var card = cards.ElementAtOrDefault(slot);
            SetWeaponType(slot, card?.itemInfo?.GetWeaponParam() is { } weapon ? Array.IndexOf(Kinds, weapon.type) : -1);
            _rarities[slot].Text = new('★', Math.Min(card?.rarity ?? 0, 5));
        }
        _emblemEffect.Active = cards.Count == daAlchemy.AlchemyMaterialNum;
    }

    public void SetVisibleEffect(bool isVisible) => _nullEmblemEffect.Active = isVisible;

    /// <param name="kind">Its place among <see cref="Kinds"/>; with -1 the slot shows its number.</param>
    void SetWeaponType(int slot, int kind) =>
        _weaponTypeSprite[slot].SpriteName = kind < 0 ? $"alche_gui_num_luminous{slot + 1:X2}" : $"prt_gui_WeaponIconSmall_{kind:X2}";
}
