namespace Veylorn;

/// <summary>The gold that a sale brings, over what the player has.</summary>
public sealed class PanelSellMoneyInfo : Component
{
    [Ui] Label _gainGold, _curGold;

    public void SetSellGold(long gainGold) => _gainGold.Text = PanelMoneyInfo.GetMoneyString(gainGold, null, plus: true);
    public void SetCurrentGold(long curGold) => _curGold.Text = PanelMoneyInfo.GetMoneyString(curGold, null);
}
