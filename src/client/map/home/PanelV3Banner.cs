/*
 * Creates no banner, so callers must cope with null, while the two static methods reset the raid
 * areas held in the shared client data.
 */
namespace Veylorn;

/// <summary>The banners on the third map.</summary>
[Unbuilt("the banners")]
public sealed partial class PanelV3Banner : Component
{
    public static PanelV3Banner? Create(SceneObject parent) => null;
    public void Initialize(SceneObject owner, EventBannerManager? eventBannerManager) => Log.Unbuilt();

    public static void ClearRaidData() => DataManager.clientData.ResetRaidArea();
    public static void ClearNewRaidData() => DataManager.clientData.ResetNewRaidArea();
}
