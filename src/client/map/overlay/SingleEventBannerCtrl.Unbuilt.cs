namespace Veylorn;

/// <summary>Decides which event's banner is shown where only one fits.</summary>
[Unbuilt("the choice")]
public static partial class SingleEventBannerCtrl
{
    public enum BannerEvent { None, Raid, Mopup, Touha, Medal, TotalWar, NewRaid }

    public static BannerEvent DispSingleBanner() => BannerEvent.None;
}
