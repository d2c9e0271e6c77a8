/*
 * Builds the message shown after a quest that points to where the story goes on, or null when
 * there is nothing to tell. Each After method returns null for quest types it does not handle and
 * looks for the follower in DataManager: AfterMain takes nextMainQuest, AfterCoverEvent searches
 * the event quests, and AfterChain and AfterSide search episode lists through Point. WalkTo is
 * filled only when the next quest lies elsewhere in the same area.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Tells where a story goes on after the quest just played. There is none where the next quest waits in the same town.</summary>
/// <param name="WalkTo">The quest to which the map leads when the player has read it.</param>
public sealed record NextQuestNotice(string Text, QuestDigest? WalkTo = null)
{
    const int LastQuestOfFirstPart = 211015;
    const string FirstPartEnds = "第1部的主要任務到此為止。\n從下一章開始就是第2部。\n在第2部當中將會離開阿爾德拉，前往嶄新的大陸。\n敬請期待！";

    public static string RankNeeded(int rank) => $"下一章依玩家等級{green}{rank}{end}將可遊玩。\n\n在自由任務與活動任務中升級\n進入下一個故事吧！";

    public static NextQuestNotice? AfterMain(QuestDigest played)
    {
        if (played.type != QuestType.Main)
            return null;
        var endsFirstPart = played.quest_id == LastQuestOfFirstPart;
        if (DataManager.quest.nextMainQuest is not { } next)
            return new(endsFirstPart ? FirstPartEnds : "Brasswyn～Tessaryn～的\n主線到此。\n玩到最後、\n非常感謝。\n接下來義勇軍將更活躍，敬請期待！");

        var area = DataManager.map.getAreaInfo(next.area_id);
        var walkTo = IsElsewhereInArea(played, next) ? next : null;
        // The order of the checks ranks the messages: an area not yet open comes before a missing
        // rank, and both before the end of the first part. A negative open counts as closed
        // whatever the time. An unknown area passes both checks, as the rank comparison with null
        // yields false.
        if (area is not null && (area.open < 0 || DataManager.getServerTime() < area.open))
            return new("現在玩的主線任務到此為止。\n下一章預計在近期推出。\n上市日期確定後，將在通知畫面中公告。\n敬請期待！", walkTo);
        if (DataManager.user.player?.lv < area?.rank)
            return new(RankNeeded(area.rank), walkTo);
        if (endsFirstPart)
            return new(FirstPartEnds, walkTo);
        if (played.area_id != next.area_id)
            return new($"下一個任務在{blue}『{area?.name}』[-]的\n{red}『{PlaceOf(next)}』[-]發生了！\n從主頁畫面進入下一個區域吧。");
        return walkTo is null ? null : new("下一個任務在其他場所發生了！\n離開城鎮，進入下一個任務吧。", walkTo);
    }

    public static NextQuestNotice? AfterChain(QuestDigest played) => played.type != QuestType.Campaign ? null
        : Point(played, DataManager.episode.getCampaginEpisode(), place => $"下一個連鎖故事在\n{place}發生了！", place => $"下一個連鎖故事\n在{place}\n發生了！");

    public static NextQuestNotice? AfterSide(QuestDigest played) =>
        played.type != QuestType.Side || DataManager.episode.getSideStoryEpisodeInfo(played.quest_id) is not { } episode ? null
        : episode.collabo
            ? Point(played, DataManager.episode.getCollaboStoryEpisode(), place => $"下一個連動外傳故事，\n在{place}開放！", place => $"下一個連動外傳故事，\n在{place}\n開放！")
            : Point(played, DataManager.episode.getSideStoryEpisode(), place => $"下一個外傳在\n{place}發生了！", place => $"下一個外傳\n在{place}\n發生了！");

    public static NextQuestNotice? AfterCoverEvent(QuestDigest played)
    {
        if (played is not { type: QuestType.Event, eneset_treasure: null })
            return null;
        var isMopUp = DataManager.cover.isMopUp;
        foreach (var current in DataManager.quest.getAllQuest(QuestType.Event))
        {
            if (DataManager.quest.findDigest(current.id) is not { eneset_treasure: null, is_event: false } next || next.area_id != played.area_id || (int)next.kind == 1)
                continue;
            // The first quest that fits decides, so the order of getAllQuest matters. One in the
            // same place ends the search without a notice, even in a mop-up where its point
            // differs.
            if (next.place_id == played.place_id)
                return null;
            // Outside a mop-up any quest that got this far will do. Within one it must share the
            // played quest's point, and 0 does not count as a point; otherwise the search goes on.
            if (!isMopUp || played.mop_up_point_id != 0 && played.mop_up_point_id == next.mop_up_point_id)
                return new("任務在其他場所發生了！\n離開城鎮，進入下一個任務吧", SeqMap.isMopupEventArea ? null : next);
        }
        return null;
    }

    /// <summary>Names the place of the quest that follows in the same episode.</summary>
    static NextQuestNotice? Point(QuestDigest played, EpisodeList[] stories, Func<string, string> near, Func<string, string> far)
    {
        // Finds the id after the played one in its episode: in 10, 11, 12 it gives 12 after 11 and
        // null after 12. The cast to int? tells a list's end from an id of 0. A follower of 0 or
        // less is passed over for the next episode that holds the quest, while null ends the
        // search.
        var nextId = stories.SelectMany(story => story.episode ?? []).Select(episode => episode.quest ?? []).Where(quests => quests.Contains(played.quest_id))
            .Select(quests => quests.SkipWhile(id => id != played.quest_id).Skip(1).Cast<int?>().FirstOrDefault())
            .FirstOrDefault(id => id is null or > 0);
        if (nextId is null || DataManager.quest.findDigest(nextId.Value) is not { } next)
            return null;
        var place = red + PlaceOf(next) + end;
        if (next.area_id != played.area_id)
            return new(far($"{blue}「{DataManager.map.getAreaInfo(next.area_id)?.name}」{end}的{place}"));
        return !played.isRouteQuest && IsElsewhereInArea(played, next) ? new(near(place)) : null;
    }

    /// <summary>
    /// A route quest counts as elsewhere even when its place_id equals that of the played quest.
    /// </summary>
    static bool IsElsewhereInArea(QuestDigest played, QuestDigest next) => played.area_id == next.area_id && (played.place_id != next.place_id || next.isRouteQuest);
    static string? PlaceOf(QuestDigest quest) => DataManager.map.getAreaInfo(quest.area_id)?.getPlace(quest.place_id)?.name;
}
