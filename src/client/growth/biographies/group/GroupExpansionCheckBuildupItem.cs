/*
 * Fills one line of the confirmation from a PassParam whose levels and ink totals are already
 * worked out, so nothing is calculated here.
 */
namespace Veylorn;

/// <summary>One colour in the confirmation: from which level to which, and for how much ink.</summary>
public sealed class GroupExpansionCheckBuildupItem : Component
{
    [Ui] Widget _namePlate;
    [Ui] Label _nameLabel, _beforeLvLabel, _afterLvLabel, _useItemALabel, _useItemBLabel;
    [Ui] CommonItemIcon _itemAIcon, _itemBIcon;

    /// <summary>
    /// The ability type indexes both the tints and the names, so it must be a real colour. An
    /// amount of 0 reads "-", and 1200 reads "×999+".
    /// </summary>
    public void SetParameters(PassParam colour)
    {
        (_namePlate.Color, _nameLabel.Text) = (Inks.Tints[(int)colour.AbilityType], daGroupExpansion.AbilityNames[(int)colour.AbilityType]);
        (_beforeLvLabel.Text, _afterLvLabel.Text) = ($"Lv.{colour.BeforeLv}", $"[14F05A]{colour.AfterLv}[-]");
        _itemAIcon.Show(TreasureKind.item, (int)colour.ItemA);
        _itemBIcon.Show(TreasureKind.item, (int)colour.ItemB);
        (_useItemALabel.Text, _useItemBLabel.Text) = (Inks.Times(colour.UseItemANum), Inks.Times(colour.UseItemBNum));
    }
}
