/*
 * Checks the event data that daGameInfo takes from server answers, and the times at which events
 * and banners count as running. Most tests set the clock with At or pass a time, then ask on both
 * sides of a limit, since the kinds of event treat their last second differently. The others look
 * at how banners are sorted and found, and at the names, icons and bonuses shown for them. Info is
 * shared, so each test puts in the data it asks for.
 */
namespace Veylorn.Tests;

public class GameInfoTests : RecordTest
{
    static daGameInfo Info => DataManager.gameinfo;

    [Fact]
    public void An_answer_replaces_only_what_it_carries()
    {
        // The banner number comes as text and must still be read as 3.
        Info.FromJSONDictionary(Table("""
            {"global": {"tmp_interval": 60, "purchase": true}, "version": {"uzuinfo": 5, "duelgate": 6}, "subjugation_shop_banner": "3",
             "subjugation": [{"subjugation_id": 1, "own_base_position": {"x": 1.5, "y": 2}}]}
            """));
        Assert.Equal((60, 5, 6, 3, 1.5f), (Info.TmpDataRefreshInterval, Info.version!.uzuinfo, Info.version.duelgate, Info.subjugation_shop_banner, Info.subjugation![0].own_base_position!.x));

        // The second answer has no version and no subjugation_shop_banner. A single number where a
        // list is expected becomes a list of one.
        Info.FromJSONDictionary(Table("""{"global": {"tmp_interval": 90}, "expup": {"cids": 4011}, "raid": {"raid_area_quest": 210105}}"""));
        Assert.Equal((4011, 210105), (Info.expup!.cids!.Single(), Info.raid!.raid_area_quest!.Single()));
        // Whole sections that are absent stay, so version still has 5. Inside a section that is
        // present, a missing purchase falls back to false, and the banner number returns to 0.
        Assert.Equal((90, false, 5, 0), (Info.TmpDataRefreshInterval, Info.settings!.purchase, Info.version.uzuinfo, Info.subjugation_shop_banner));
    }

    [Theory]
    [InlineData(22, SingleEventBannerCtrl.BannerEvent.TotalWar)]
    [InlineData(23, SingleEventBannerCtrl.BannerEvent.None)]
    public void The_total_war_leaves_its_place_while_it_takes_no_requests(int hour, SingleEventBannerCtrl.BannerEvent shown)
    {
        // Midnight where the game is shown.
        const int Midnight = 1_677_686_400;
        // The event closes at hour 24 and takes no requests in its last 60 minutes, so from 23:00.
        // One second past 22 lies before that, one second past 23 within it.
        At(Midnight + hour * 3600 + 1);
        DataManager.user.player = new() { tutorial = 257 };
        Info.totalWar = new() { event_start = Midnight, close = Midnight + 86400, close_interval = 60 };
        Assert.Equal(shown, SingleEventBannerCtrl.DispSingleBanner());
    }

    /// <summary>
    /// An end of 0 means no end. At 500 the banner is both shown and over, so the two answers are
    /// not opposites.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, true, false)]
    [InlineData(100, 500, 99, false, false)]
    [InlineData(100, 500, 500, true, true)]
    [InlineData(100, 500, 501, false, true)]
    public void Banners_show_through_their_end_second(int start, int end, int now, bool isShown, bool isOver)
    {
        var banner = new BannerInfo { type = BannerType.Gacha, start = start, end = end };
        Assert.Equal((isShown, isOver), (banner.IsEnable(now), banner.IsTimerOver(now)));
    }

    /// <summary>
    /// Category 2 becomes its number times a thousand in six digits. 14 and 17 do not follow that
    /// pattern.
    /// </summary>
    [Theory]
    [InlineData(17, "QI_speedrun02")]
    [InlineData(14, "QI_007100")]
    [InlineData(2, "QI_002000")]
    public void Banners_have_the_icon_of_their_category(int category, string icon) =>
        Assert.Equal(icon, new BannerInfo { category = category }.GetIconFileName());

    [Fact]
    public void Banners_are_sorted_and_found_by_type()
    {
        // The banner with priority -1 is the only one that ends, at second 5, and it sorts first.
        foreach (var priority in new[] { 3, -1, 1000 })
            Info.AddBannerInfo(new() { type = BannerType.Mission, mission_tab_id = 2, priority = priority, end = priority == -1 ? 5 : 0 });
        Info.SortBannerInfo();
        Assert.Equal([-1, 3, 1000], Info.banner!.Select(banner => banner.priority));
        // One second after that end the first banner must be passed over, so the search gives 3.
        At(6);
        Assert.Equal(3, Info.GetEventMissionBanner(daMission.EventMissionId.Event_2)!.priority);
        Assert.False(Info.IsExistValidBanner(BannerType.Gacha, 6));
        Assert.Null(Info.banner![0].GetQuestList());
    }

    /// <summary>
    /// Conquest 1 runs from 100 to 200. At 200 it is no longer open but not yet after, so all three
    /// answers are false. Id 0 stands for no conquest and is before and after at once.
    /// </summary>
    [Theory]
    [InlineData(0, 100, "before after")]
    [InlineData(1, 99, "before")]
    [InlineData(1, 100, "open")]
    [InlineData(1, 200, "")]
    [InlineData(1, 201, "after")]
    public void Conquests_include_their_start_only(int id, int now, string phases)
    {
        At(now);
        var conquest = new ConquestEvent { subjugation_id = id, event_start = id * 100, event_end = id * 200 };
        Assert.Equal(phases, string.Join(' ', new (string Name, bool Is)[]
            { ("before", conquest.isBefore()), ("open", conquest.isOpen()), ("after", conquest.isAfter()) }
            .Where(phase => phase.Is).Select(phase => phase.Name)));
    }

    [Fact]
    public void Cover_points_are_named_by_index()
    {
        // Points count from 1, and only the first is filled. Index 0 gives an empty name and index
        // 5 an enemy of 0 instead of an error; the large icon adds _03.
        var points = new CoverPointList { point1 = new() { name = "P", icon = "cp", target_enemy_id = 5, rare_target_point_val = 9 } };
        Assert.Equal(("", "P", "cp_03"), (points.GetName(0), points.GetName(1), points.GetIcon(1, CoverPoint.IconSize.Size_L)));
        Assert.Equal((5, 9, 0), (points.GetEnemyID(1, TargetInfo.TargetType.Normal), points.GetPointVal(1, TargetInfo.TargetType.Rare), points.GetEnemyID(5, TargetInfo.TargetType.Normal)));
    }

    [Fact]
    public void Sorties_have_one_theme()
    {
        // Both sorties run at the same time, but the first has two themes and is passed over for
        // the second.
        DataManager.sortie.FromJSONDictionary(Table("""
            {"sortie_info": [{"sortie_id": 1, "start_time": 100, "end_time": 200, "theme_list": [{}, {}]},
                             {"sortie_id": 2, "start_time": 100, "end_time": 200, "theme_list": [{"sp_list": [{"sp_type": "Job"}]}]}]}
            """));
        Assert.Equal(SortieInfo.SpType.Job, DataManager.sortie.GetOpeningSortieInfo(199)!.currentTheme!.sp_list![0].sp_type);
        // The end second is already outside, unlike that of a banner.
        Assert.Null(DataManager.sortie.GetOpeningSortieInfo(200));
    }

    [Fact]
    public void Only_a_speedrun_quest_can_be_chosen()
    {
        // A plain quest digest is refused with a logged error, and the selection stays empty.
        DataManager.speedrun.SetSelectedInfo(new QuestDigest());
        Assert.Null(DataManager.speedrun.GetSelectedInfo());
        Assert.StartsWith("不適切な引数です : ", Assert.Single(Errors));
    }

    /// <summary>
    /// Kind 1 is shown as a percentage and kind 2 as a plain addition. An unknown kind gives empty
    /// texts and logs an error.
    /// </summary>
    [Theory]
    [InlineData(1, 20, "獲得Rank經驗值", "20%UP")]
    [InlineData(2, 5, "最大AP數", "＋5")]
    [InlineData(4, 5, "", "")]
    public void Story_bonuses_name_their_kind(int id, int value, string type, string text)
    {
        var buff = new StoryBuffData { id = id, val = value };
        Assert.Equal((type, text), (buff.GetTypeString(), buff.GetValueString()));
        Assert.Equal(id == 4, Errors.Count > 0);
    }
}
