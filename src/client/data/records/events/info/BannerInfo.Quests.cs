/*
 * Resolves a banner's area, place and tab to the active quests behind it. GetImportantQuestNum
 * narrows that list with HasEntriesLeft, which needs a limited, opened quest and the player's
 * current record of it.
 */
namespace Veylorn;

// The quests behind a banner that opens a part of an event area.
public sealed partial class BannerInfo
{
    static readonly HashSet<BannerType> AreaTypes =
    [
        BannerType.Legend1Area, BannerType.Legend2Area, BannerType.EventArea, BannerType.CollaboArea, BannerType.WeekArea,
        BannerType.ChallengeArea, BannerType.PastArea, BannerType.GrandSagaArea, BannerType.MiraEpisode, BannerType.AnniversaryArea,
    ];

    public List<QuestDigest>? GetQuestList()
    {
        // A failed lookup gives null, while a resolved place without fitting quests gives an empty
        // list; the count is 0 for both.
        if (!AreaTypes.Contains(type) || !DataManager.map.IsVer3Area(area_id)
            || DataManager.map.getAreaInfo(area_id)?.getPlace(place_id) is not { } place
            || DataManager.eventAreaInfo.masterData?.GetEventAreaInfo(place, tab_id) is not { } eventArea
            || place.getQuests() is not { } quests)
            return null;
        return [.. quests.Where(quest => DataManager.quest.isActive(quest) && eventArea.IsEnableQuest(quest.quest_id))];
    }

    /// <summary>How many of the quests can still be entered although their entries are counted.</summary>
    public int GetImportantQuestNum(int time) =>
        type == BannerType.WeekArea ? 0 : GetQuestList()?.Count(quest => HasEntriesLeft(quest, time)) ?? 0;

    static bool HasEntriesLeft(QuestDigest quest, int time)
    {
        if (quest.entry_limit_cnt <= 0 || !quest.IsQuestOpenedByTime(time) || !quest.IsQuestOpenedByQuest()
            || DataManager.quest.findCurrent(quest.quest_id) is not { } current)
            return false;
        // From entry_cnt_valid_time on, the stored count no longer applies: with 3 of 3 entries
        // used and a valid time of 1000, 999 gives false and 1000 true. Weekly quests go by the
        // count alone.
        var isCountOver = !current.is_weekly && time >= current.entry_cnt_valid_time;
        return isCountOver || current.entry_cnt < quest.entry_limit_cnt;
    }
}
