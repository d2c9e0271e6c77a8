namespace Veylorn;

/// <summary>Where items are sold.</summary>
[Unbuilt("the shop")]
public sealed partial class PanelItemShop
{
    public static void SetForceShopUpdate() => Log.Unbuilt();
}
