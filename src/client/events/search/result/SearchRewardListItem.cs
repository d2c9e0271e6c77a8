/*
 * Fills one row of the reward list with an icon and a name, coloured by grade and worded according
 * to the kind of item.
 */
namespace Veylorn;

/// <summary>One thing that a search brought back.</summary>
public sealed class SearchRewardListItem : Component
{
    /// <summary>By grade.</summary>
    static readonly Color[] Colors = [Color.White, Color.White, new(0.623f, 0.937f, 1), new(1, 0.937f, 0)];

    [Ui] CommonItemIconExtend _icon;
    [Ui] Label _name;

    /// <param name="note">Who found it, if not the character.</param>
    public void Initialize(SearchMaterialResult reward, string note)
    {
        var (name, count) = (SearchUtil.ItemName(reward.item_type, reward.item_id, reward.item_val), reward.item_val);
        _icon.Initialize(reward.item_type, reward.item_id, count, cleared: false, Object.GetAbove<CardResourceManager>(), null);
        // Grades outside the table take the nearest end: -1 becomes 0, and 7 becomes 3.
        _name.Color = Colors[Math.Clamp(reward.color, 0, Colors.Length - 1)];
        // The note precedes whichever wording is chosen. Gold puts the count first; other items
        // show it only above 1, except the four ids that always do.
        _name.Text = note + (reward.item_type, reward.item_id) switch
        {
            (TreasureKind.item, (int)ItemCode.GOLD) => $"{count}{name}",
            (TreasureKind.item, 11 or 12 or 15 or 20) => $"{name}{count}枚",
            _ => count > 1 ? $"{name}×{count}" : name,
        };
    }
}
