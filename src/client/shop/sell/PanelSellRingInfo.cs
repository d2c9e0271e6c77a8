namespace Veylorn;

/// <summary>The rings that a sale brings, over those that the player has.</summary>
public sealed class PanelSellRingInfo : Component
{
    [Ui] Label _gainRing, _curRing;

    public void SetSellRing(long gainRing) => _gainRing.Text = $"+{gainRing:#,0}";
    public void SetCurrentRing(long curRing) => _curRing.Text = $"{curRing:#,0}";
}
