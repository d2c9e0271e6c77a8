/*
 * Decides whether one home screen scene may show now and which icon stands for it. The check in
 * enable tests time and rank first, then asks either IsBetweenQuests or IsFeatureOpen, depending
 * on whether the row names a quest. It is not a pure read: it can store in LocalSettings that the
 * kikanhen story is over, and later calls then reject that category early.
 */
namespace Veylorn;

/// <summary>A scene of the home screen: a character in front of a background says a line that links to a feature.</summary>
public sealed class VignetteData
{
    public enum Category
    {
        Invalid, story, totalwar, raid, cover, explorer, favorite, event_1, event_2, event_3, shop, gacha, mopup,
        speedrun, kikanhen, legend, past, grand_saga, mira_episode, anniversary, new_raid,
    }

    const string AreaLink = "quarn:GoSpecifiedArea";

    // Remembers that the story told by the "kikanhen" vignettes is over.
    const string HeroSystemOpen = "HeroSystemOpen";
    const int HeroSystemDone = 5;

    static readonly Dictionary<Category, string> Icons = new()
    {
        [Category.totalwar] = "QI_010000",
        [Category.raid] = "QI_008000",
        [Category.new_raid] = "QI_008000",
        [Category.cover] = "QI_009000",
        [Category.explorer] = "QI_012010",
        [Category.event_1] = "QI_007000",
        [Category.event_2] = "QI_007000",
        [Category.event_3] = "QI_007000",
        [Category.shop] = "QI_003000",
        [Category.gacha] = "QI_000000",
        [Category.mopup] = "QI_013000",
        [Category.speedrun] = "QI_speedrun02",
        [Category.kikanhen] = "QI_kikan",
        [Category.legend] = "QI_legend001",
        [Category.past] = "QI_PastStory01",
        [Category.grand_saga] = "QI_GrandSaga01",
        [Category.mira_episode] = "QI_MiraEpisode01",
        [Category.anniversary] = "QI_Anniversary01",
    };

    public int cid, v_motionid, bg;
    /// <summary>The line that the character says.</summary>
    public string memo = "";
    public int start, end;
    /// <summary>The vignette shows from the one quest on until the other is cleared.</summary>
    public int open_quest, close_quest;
    public string link = "";
    public VignetteLinkParam? param;
    /// <summary>How often the category is drawn.</summary>
    public int priority;
    public int min_rank, max_rank;
    public Category v_category;
    public int event_area_name, hero;

    /// <summary>
    /// Story icons are numbered from hero plus one, so hero 0 gives QI_Main000001; a category
    /// without an entry in the table gives an empty name.
    /// </summary>
    public string QuestIconName =>
        v_category == Category.story ? $"QI_Main{hero + 1:D6}" : Icons.GetValueOrDefault(v_category, "");

    public bool enable()
    {
        var now = DataManager.getServerTime();
        var rank = DataManager.user.player?.lv ?? 0;
        // Both limits of time and of rank are included. Without player data the rank is 0, so a
        // min_rank of 1 or more hides the vignette.
        if (now < start || end < now || rank < min_rank || max_rank < rank)
            return false;
        if (v_category == Category.kikanhen && LocalSettings.GetInt(HeroSystemOpen) == HeroSystemDone)
            return false;
        // A row with a quest id skips IsFeatureOpen, and with it the check of the linked area.
        return open_quest > 0 || close_quest > 0 ? IsBetweenQuests() : IsFeatureOpen();
    }

    bool IsBetweenQuests()
    {
        var quests = DataManager.quest;
        var (opening, closing) = (quests.findDigest(open_quest), quests.findDigest(close_quest));
        if (opening is null && closing is null)
            return false;
        // Comes before the finished checks, so an active closing quest shows the vignette even if
        // the opening one does not count as finished.
        if (quests.isActive(opening) || quests.isActive(closing))
            return true;
        if (!quests.IsFinishedQuest(opening))
            return false;
        if (close_quest < 1 || !quests.IsFinishedQuest(closing))
            return true;
        // Reached only when both quests count as finished; the stored value lets enable hide the
        // kikanhen vignettes from then on without looking at quests.
        if (v_category == Category.kikanhen)
            LocalSettings.Set(HeroSystemOpen, HeroSystemDone);
        return false;
    }

    /// <summary>
    /// The area test after the switch applies to every category: a vignette with AreaLink and a
    /// param shows only if that area and place are found and enabled.
    /// </summary>
    bool IsFeatureOpen() => v_category switch
    {
        Category.speedrun => UtilSpeedrun.IsOpenSpeedrunTown(),
        Category.explorer => DataManager.search.GetFinishNum() > 0,
        Category.totalwar => DataManager.totalwar.data?.HasRequest() == true,
        Category.story => DataManager.quest.GetHasLastMainQuestHeroList().Length > 0,
        _ => true,
    } && (link != AreaLink || param is null || DataManager.map.getAreaInfo(param.area_id)?.getPlace(param.place_id)?.enable == true);
}

/// <summary>Where a vignette's link leads.</summary>
public sealed class VignetteLinkParam
{
    public int area_id, place_id;
    public string url = "";
    public int type;
}
