/*
 * Offers the events one after another to a running choice and returns the one left at the end, or
 * None in the tutorial or when nothing is on. An event counts as playable or as merely lingering,
 * for instance a medal hunt whose shop is still open. Offer drops those that are neither and lets
 * IsSelectEventBanner decide about the rest.
 */
namespace Veylorn;

/// <summary>Decides which event's banner is shown where only one fits.</summary>
public static class SingleEventBannerCtrl
{
    public enum BannerEvent { None, Raid, Mopup, Touha, Medal, TotalWar, NewRaid }

    /// <summary>The lower one wins.</summary>
    public enum BannerPrio { NewRaid, Raid, Mopup, Medal, TotalWar, None }

    /// <summary>The first event that can be played; else the first that still has something to show.</summary>
    public static BannerEvent DispSingleBanner()
    {
        if (SequenceManager.IsTutorial())
            return BannerEvent.None;
        var (game, medals) = (DataManager.gameinfo, DataManager.medalHunt);
        var period = game.GetNewRaidPeriod();
        var hasRaid = game.raid is { } raid && (raid.isOpen() || raid.isPreOpen()) && !raid.isClose();
        var hasCover = game.cover is { } cover && cover.isOpen() && cover.isPlayable();
        var choice = (Event: BannerEvent.None, Prio: BannerPrio.None, IsPlayable: false);
        // The order of the offers counts for lingering events, since the first of them stays until
        // a playable one comes.
        Offer(BannerEvent.NewRaid, BannerPrio.NewRaid, period is daGameInfo.NewRaidPeriod.Prologue or daGameInfo.NewRaidPeriod.MainEvent,
            lingers: period != daGameInfo.NewRaidPeriod.None);
        Offer(BannerEvent.Raid, BannerPrio.Raid, hasRaid, lingers: DataManager.raid.listEnable || DataManager.raid.raidEventList is { Length: > 0 });
        Offer(game.cover?.is_mop_up == true ? BannerEvent.Mopup : BannerEvent.Touha, BannerPrio.Mopup, hasCover);
        Offer(BannerEvent.Medal, BannerPrio.Medal, medals.IsEventOpen(), lingers: medals.IsShopOpen());
        Offer(BannerEvent.TotalWar, BannerPrio.TotalWar, game.totalWar is { } war && war.isOpen() && !war.IsClose());
        return choice.Event;

        void Offer(BannerEvent kind, BannerPrio prio, bool isPlayable, bool lingers = false)
        {
            // With NewRaid lingering and Raid playable, Raid takes over; a playable Medal then
            // fails, as its prio of 3 is not below Raid's 1.
            if ((isPlayable || lingers) && IsSelectEventBanner(choice.Event, choice.Prio, choice.IsPlayable, prio, isPlayable))
                choice = (kind, prio, isPlayable);
        }
    }

    /// <summary>Whether a candidate takes the place of the present choice.</summary>
    public static bool IsSelectEventBanner(BannerEvent nowBanner, BannerPrio nowPrio, bool nowPlayable, BannerPrio banner, bool isPlayable) =>
        nowBanner == BannerEvent.None || isPlayable && (!nowPlayable || banner < nowPrio);
}
