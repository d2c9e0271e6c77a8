/*
 * Shows one present with its name, amount, unit and icon, the unit being chosen by the kind of
 * treasure.
 */
namespace Veylorn;

/// <summary>One of the parting presents on offer.</summary>
public sealed class LastRewardItem : Component
{
    [Ui] Label _labelTitle;
    [Ui] CommonItemIcon _commonItemIcon;

    public void Initialize(ItemDetail item)
    {
        // The order of the arms matters: the range below tower_point would also catch lower kinds
        // that have a unit of their own, so those come first. Kinds above it get no unit.
        var unit = item.type switch
        {
            TreasureKind.item => DataManager.item.GetUnit(item.type, item.id),
            TreasureKind.stone => "個",
            TreasureKind.event_point or TreasureKind.tower_point => "pt",
            < TreasureKind.tower_point => "枚",
            _ => "",
        };
        _labelTitle.Text = $"{ItemTreasureBox.GetIconName(item.type, item.id, (int)item.val).itemName} {item.val}{unit}";
        _commonItemIcon.Initialize(item.type, item.id, Object.GetAbove<CardResourceManager>(), null, forceAssignIconName: false);
    }
}
