namespace Veylorn;

// The older table of banners with its two tabs. Nothing puts a banner into it, so the home shows neither; the strip has taken its place.
public sealed partial class PanelHome
{
    public enum BannerTabType { BannerTab_Null = -1, BannerTab_Event, BannerTab_Quest, Max }

    [Unbuilt("the table, its tabs and its folding groups")] public void OnTapTab(BannerTabType type) => Log.Unbuilt();
    [Unbuilt("the table, its tabs and its folding groups")] public void ResetBannerPosition() => Log.Unbuilt();
}
