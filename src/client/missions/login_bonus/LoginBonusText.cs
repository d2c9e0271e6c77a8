namespace Veylorn;

/// <summary>One item of a login bonus: its picture, its name and how many.</summary>
public sealed class LoginBonusText : Component
{
    const float AloneRow = 125, LargeRow = 43.2f, SmallRow = 36;

    [Ui] Label _labelName, _labelNum;
    [Ui] CommonItemIcon _commonItemIcon;

    public static string AmountOf(ItemDetail item) => item.val + item.type switch
    {
        TreasureKind.item => DataManager.item.GetUnit(item.id),
        TreasureKind.stone => "個",
        TreasureKind.event_point or TreasureKind.tower_point => "pt",
        TreasureKind.card or TreasureKind.chara_rf or TreasureKind.weapon_rf or TreasureKind.weapon_ev or TreasureKind.chara_lb => "張",
        _ => "",
    };

    public static string NameAndAmountOf(ItemDetail item) => $"{ItemTreasureBox.GetItemNameByItemDetail(item)}　{AmountOf(item)}";

    /// <summary>One item with room to itself, below the holder's place.</summary>
    /// <returns>Its height.</returns>
    public static float AddAlone(SceneObject holder, ItemDetail item)
    {
        if (Resources.Instantiate<LoginBonusText>("2D/Prefab/LoginBonus/LoginBonusText_Alone", holder) is { } text)
        {
            text.Initialize(item);
            text.Object.LocalY = -AloneRow / 2;
        }
        return AloneRow;
    }

    /// <summary>A large row for the first item and small ones for the others, downwards from the holder's place.</summary>
    /// <returns>Their height.</returns>
    public static float AddRows(SceneObject holder, ItemDetail?[]? items)
    {
        var height = 0f;
        foreach (var (at, item) in (items ?? []).Index())
        {
            var row = at == 0 ? LargeRow : SmallRow;
            if (item is null || Resources.Instantiate<LoginBonusText>("2D/Prefab/LoginBonus/LoginBonusText_" + (at == 0 ? "L" : "S"), holder) is not { } text)
                continue;
            text.Initialize(item);
            text.Object.LocalY = -height - row / 2;
            height += row;
        }
        return height;
    }

    public static void ShowIcon(CommonItemIcon icon, ItemDetail item)
    {
        var pictures = icon.Object.GetAbove<CardResourceManager>();
        icon.Initialize(item.type, item.id, pictures, pictures?.GetDummyIconTex(), forceAssignIconName: false);
    }

    void Initialize(ItemDetail item)
    {
        ShowIcon(_commonItemIcon, item);
        _labelName.Text = ItemTreasureBox.GetItemNameByItemDetail(item);
        _labelNum.Text = AmountOf(item);
    }
}
