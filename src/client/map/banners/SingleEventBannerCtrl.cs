namespace Veylorn;

/// <summary>Decides which event's banner is shown where only one fits.</summary>
public static class SingleEventBannerCtrl
{
    public enum BannerEvent { None, Raid, Mopup, Touha, Medal, TotalWar, NewRaid }

    /// <summary>The first event that can be played; else the first that still has something to show.</summary>
    public static BannerEvent DispSingleBanner()
    {
        if (SequenceManager.IsTutorial())
            return BannerEvent.None;
        var (game, medals) = (DataManager.gameinfo, DataManager.medalHunt);
        var period = game.GetNewRaidPeriod();
        var hasRaid = game.raid is { } raid && (raid.isOpen() || raid.isPreOpen()) && !raid.isClose();
        var hasCover = game.cover is { } cover && cover.isOpen() && cover.isPlayable();
        ReadOnlySpan<(BannerEvent Event, bool IsShown, bool IsPlayable)> byPriority =
        [
            (BannerEvent.NewRaid, period != daGameInfo.NewRaidPeriod.None, period is daGameInfo.NewRaidPeriod.Prologue or daGameInfo.NewRaidPeriod.MainEvent),
            (BannerEvent.Raid, DataManager.raid.listEnable || DataManager.raid.raidEventList is { Length: > 0 }, hasRaid),
            (game.cover?.is_mop_up == true ? BannerEvent.Mopup : BannerEvent.Touha, false, hasCover),
            (BannerEvent.Medal, medals.IsShopOpen(), medals.IsEventOpen()),
            (BannerEvent.TotalWar, false, game.totalWar?.isOpen() == true),
        ];
        var shown = BannerEvent.None;
        foreach (var candidate in byPriority)
        {
            if (candidate.IsPlayable)
                return candidate.Event;
            if (candidate.IsShown && shown == BannerEvent.None)
                shown = candidate.Event;
        }
        return shown;
    }
}
