namespace Veylorn;

/// <summary>The banners on the third map.</summary>
[Unbuilt("the banners")]
public sealed partial class PanelV3Banner
{
    public static void ClearRaidData() => DataManager.clientData.ResetRaidArea();
    public static void ClearNewRaidData() => DataManager.clientData.ResetNewRaidArea();
}
