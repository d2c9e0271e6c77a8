/*
 * Fetches story scenes and the data behind the event, book and home screens. The scene requests
 * all go through GetDrama, which collects scene, title and hero in locals and gives them to the
 * callback; some callers pass on only the scene. The other requests copy the parts that the answer
 * has into the shared managers, so that a missing part leaves the held data alone.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// Scenes and what the event screens show.
public sealed partial class DataAccessor
{
    /// <summary>The scene before a stage of the vortex.</summary>
    public void getUzuOpening(Action<DP_RESULT, daDrama?> callback, int uzuId) =>
        GetDrama($"/uzu/opening?uzid={uzuId}", (result, drama, _, _) => callback(result, drama));

    public void updateCoverData(Action<DP_RESULT> callback) => Send($"/event/data", callback, mode: DispatchMode.Always);

    public void getCoverPrologue(Action<DP_RESULT, daDrama?, string, int> callback) => GetDrama($"/event/prologue", callback);
    public void getCoverOpeninng(Action<DP_RESULT, daDrama?, string, int> callback) => GetDrama($"/event/opening", callback);

    /// <param name="mode">0 the prologue, 1 the opening, 2 the ending.</param>
    public void getCoverDrama(Action<DP_RESULT, daDrama?> callback, int eventid, int mode)
    {
        // Mode 2, for example, asks for /event/ending_drama. The title and hero that come with the
        // scene are dropped, as this callback takes only the scene.
        var kind = mode switch { 0 => "prologue_drama", 1 => "opening_drama", 2 => "ending_drama", _ => "" };
        GetDrama($"/event/{kind}?id={eventid}", (result, drama, _, _) => callback(result, drama));
    }

    /// <param name="book">The scene is read again in the book.</param>
    public void getSpDramaData(Action<DP_RESULT, daDrama?, string, int> callback, int drama_id, bool book) =>
        GetDrama($"/spdrama/{(book ? "get_book_drama" : "get_drama")}?dramaid={drama_id}", callback, ErrorRetry.Normal);

    /// <summary>The callback gets the scene, its title and its hero, who is -1 for none.</summary>
    void GetDrama(ApiPath path, Action<DP_RESULT, daDrama?, string, int> callback, int retry = ErrorRetry.Infinite)
    {
        // Both lambdas below share these locals: one fills them from the answer, the other reads
        // them when it calls back. After a failure the callback therefore gets null, an empty
        // title and -1.
        daDrama? drama = null;
        var (title, hero) = ("", -1);
        Send(path, result => callback(result, drama, title, hero), answer =>
        {
            if (!answer.IsOk)
                return;
            (drama, title) = (answer.ReadDrama(), answer.Text("title"));
            // Asked for first, because a scene without a hero must keep -1 and not take on a
            // number read from nothing.
            if (answer.Has("hero"))
                hero = answer.Number("hero");
        }, retry: retry, mode: DispatchMode.Always);
    }

    /// <summary>Fetches all that the player has finished, met and read.</summary>
    public void getUserPlayedProgress(Action<DP_RESULT> callback) => Send($"/user/book", callback, answer =>
    {
        if (answer.Has("finished_quest"))
        {
            quest.CheckQuestFinished(answer["finished_quest"]);
            // Raised only after the finished quests are taken in, so whoever waits for it finds
            // them there. An answer without them doesn't raise it.
            PanelHeroSystem._isUserProgressReady = true;
        }
        if (answer.Has("cover_list"))
            cover.GetResult(answer["cover_list"]);
        if (answer.Has("card_list"))
            user.player!.CheckCardProgress(answer["card_list"]);
        if (answer.Has("drama_list"))
            user.player!.UpdateSpDramaList(answer["drama_list"]);
        if (answer.Has("new_raid_list"))
            newRaid.SetPastResults(answer["new_raid_list"]);
    }, retry: ErrorRetry.Normal);

    /// <summary>Counters of the home screen that change while the player does nothing.</summary>
    public void refreshTmpData(Action<DP_RESULT> callback) => Tell($"/tmp", callback);

    public void getEventBanner(Action<DP_RESULT> callback) => Send($"/data/banner", callback, answer =>
    {
        // Without a readable list the held banners stay, and nothing is added to them.
        if (Json.ReadRows<BannerInfo>(answer.Data, "result") is not { } banners)
            return;
        // The server's list replaces the held one before the client adds its own banners.
        gameinfo.banner = banners;
        // Offered only while the player's starting sale runs; the banner ends with the sale.
        if (user.player is { startsale_expire: var end } && end > getServerTime())
            gameinfo.AddBannerInfo(new()
            {
                name = "beginner_campagin", url = "web/exchange/beginner", type = (BannerType)8, category = 3, priority = -1, end = end, is_list = true,
            });
        // Needs a comeback bonus and an open comeback lottery at once. The first open lottery
        // gives the id, the bonus gives the end.
        if (navigation.data?.exp_bonus is { } bonus && bonus.isComeBackGacha() && gacha.gacha_info?.fes?.comeback?.FirstOrDefault(lottery => lottery.isOpen()) is { } open)
            gameinfo.AddBannerInfo(new()
            {
                name = "ComeBackFes_02", type = (BannerType)1, priority = 1000, end = bonus.gacha_end, gacha_type = "comeback", gacha_id = open.gacha_id,
            });
        // Sorted last, so that the banners added here take their place among the server's.
        gameinfo.SortBannerInfo();
    }, mode: DispatchMode.Always);
}
