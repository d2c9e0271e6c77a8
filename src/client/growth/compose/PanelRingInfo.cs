namespace Veylorn;

/// <summary>Two lines of one item: what a sale brings, and what the player has.</summary>
public sealed class PanelRingInfo : Component
{
    public const string GainColor = "[FFD100]";

    [Ui] Label _upperMoney, _underMoney;

    public void SetUpperRing(long amount, ItemCode item) => _upperMoney.Text = amount > 0 ? $"{GainColor}+{Text(amount, item)}{WkitFontColorTag.end}" : $"+{Text(amount, item)}";
    public void SetUnderRing(long amount, ItemCode item) => _underMoney.Text = Text(amount, item);

    static string Text(long amount, ItemCode item) => $"{amount:#,0}{DataManager.item.GetUnit((int)item)}";
}
