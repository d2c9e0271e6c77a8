namespace Veylorn;

/// <summary>Leads to the shop in which the mop-up's points are spent.</summary>
public sealed class PanelExchangeShopBanner : Component
{
    public void OnTouch() => SequenceManager.ChangeSequence("ExchangeShop", TransitionType.FadeWait);
}
