namespace Veylorn;

/// <summary>Two lines of gold: what an action costs or brings, and what the player has.</summary>
public sealed class PanelMoneyInfo : Component
{
    [Ui] Label _upperCaption, _upperMoney, _underCaption, _underMoney;

    public static string GetMoneyString(long amount, string? colorTag, bool plus = false) =>
        $"{colorTag}{(plus ? "+" : "")}{amount:#,0}G{(string.IsNullOrEmpty(colorTag) ? "" : WkitFontColorTag.end)}";

    public void SetCaption(string upper, string under) => (_upperCaption.Text, _underCaption.Text) = (upper, under);
    public void SetUpperMoney(long amount, string? colorTag, bool plus) => _upperMoney.Text = GetMoneyString(amount, colorTag, plus);
    public void SetUnderMoney(long amount, string? colorTag) => _underMoney.Text = GetMoneyString(amount, colorTag);
}
