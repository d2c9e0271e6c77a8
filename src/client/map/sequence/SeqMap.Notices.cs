/*
 * Tells the player where a story goes on and turns the area map to that place. InformNextQuest
 * uses up one raised flag, Show holds the map in InfoWait until the text is read, and WalkTo sets
 * the focus.
 */
namespace Veylorn;

// After a story's quest the player is told where it goes on.
public sealed partial class SeqMap
{
    /// <returns>Whether a notice was owed; one comes at a time.</returns>
    bool InformNextQuest()
    {
        // The chain stops at the first raised flag and lowers only that one. With main and side
        // both raised, main is taken now and side at the next call.
        Func<QuestDigest, NextQuestNotice?>? noticeAfter =
            Take(ref _showNextMainInfo) ? NextQuestNotice.AfterMain
            : Take(ref _showNextChainInfo) ? NextQuestNotice.AfterChain
            : Take(ref _showNextCoverInfo) ? NextQuestNotice.AfterCoverEvent
            : Take(ref _showNextSideInfo) ? NextQuestNotice.AfterSide
            : null;
        if (noticeAfter is null)
            return false;
        if (!IsTutorial && DataManager.quest.lastPlayedQuest is { } played && noticeAfter(played) is { } notice)
            Show(notice);
        // True even if nothing was shown, because a flag was used up.
        return true;

        static bool Take(ref bool flag) => Interlocked.Exchange(ref flag, false);
    }

    void Show(NextQuestNotice notice)
    {
        _state = MapSeqState.InfoWait;
        _commonDialog.Tell(notice.Text, () =>
        {
            _state = MapSeqState.SelectQuest;
            if (notice.WalkTo is { } next)
                WalkTo(next);
        });
    }

    void WalkTo(QuestDigest next)
    {
        Exit();
        // A route quest moves the focus only if the area has a route with the same two ends.
        if (DataManager.map.getAreaInfo(next.area_id) is { } area && (!next.isRouteQuest || area.routes.Exists(route => (route.from, route.to) == (next.from, next.to))))
            _panelAreaMap?.SetFocus(area.getLandmarkPos(next.isRouteQuest ? next.to : next.place_id));
    }
}
