namespace Veylorn;

// The events' banners: the strip of the homes, and the single ones of area and town. Their holders stand in the template.
public sealed partial class PanelMapCommon
{
    [Unbuilt("the banners")] void InitBanner() => Log.Unbuilt();
    [Unbuilt("the banners")] public void CreateTotalWarBanner(SingleEventBannerCtrl.BannerEvent banner) => Log.Unbuilt();
}
