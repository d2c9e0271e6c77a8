/*
 * Checks how event areas, open sea groups, collaboration towns and event badges are chosen by
 * time, priority and last visit. Most tests load a small table through FromJSONDictionary at clock
 * time 1000, query the record and then change the clock or clientData to see the answer switch.
 * The table rows sit right at the time borders or share priorities, so small changes in
 * comparisons show up.
 */
namespace Veylorn.Tests;

public class EventAreaTests : RecordTest
{
    const int Now = 1000;

    public EventAreaTests()
    {
        At(Now);
    }

    [Fact]
    public void The_event_visited_last_comes_before_the_most_important()
    {
        DataManager.eventAreaInfo.FromJSONDictionary(Table("""
            {"event_area_info":[
              {"id":1,"area_id":204,"priority":1,"end":1000,"quest_list":[7]},{"id":2,"area_id":204,"priority":5,"start":1001,"quest_list":[8]},
              {"id":3,"area_id":36,"priority":9},{"id":4,"area_id":204,"priority":2}],
             "event_area_mid_info":[{"event_area_id":1,"priority":1},{"event_area_id":1,"priority":2},{"event_area_id":2}]}
            """));
        var events = DataManager.eventAreaInfo.masterData!;
        // Event 1 still counts in its end second 1000, event 2 starts one second too late, and
        // event 3 lies in another area. Priority 2 comes before 1.
        Assert.Equal([4, 1], events.GetEventAreaInfoList(new() { areaId = 204 }).Select(info => info.id));
        Assert.Equal([2, 1], events.GetEventAreaMidInfoList(1)!.Select(group => group.priority));
        // Quest 8 belongs to event 2, which is not open yet, so the answer is -1.
        Assert.Equal((1, -1), (events.GetEventAreaID(7), events.GetEventAreaID(8)));
        // With no visit stored the highest priority wins, here event 3 with 9, even though its
        // area_id is 36. A stored visit to event 1 then outranks it.
        Assert.Equal(3, events.GetLastEventID(204));
        DataManager.clientData.lastDailyEventID = 1;
        Assert.Equal(1, events.GetLastEventID(204));
    }

    [Fact]
    public void Open_sea_groups_fall_back_to_the_most_important()
    {
        DataManager.openSeaAreaInfo.FromJSONDictionary(Table("""
            {"open_sea_info":[{"id":1,"priority":5,"quest_list":[7]},{"id":2,"priority":9,"quest_list":[7]},{"id":3,"priority":9}]}
            """));
        var groups = DataManager.openSeaAreaInfo.masterData!;
        // Groups 2 and 3 tie at priority 9 and the first is taken. Quest 7 is listed in groups 1
        // and 2, and again the first row wins, despite its lower priority.
        Assert.Equal((2, 1, -1), (groups.GetPriorityEventID(), groups.GetOpenSeaAreaID(7), groups.GetOpenSeaAreaID(-1)));
        DataManager.clientData.lastOpenSeaID = 3;
        Assert.Equal(3, groups.GetLastEventID());
        // An id that matches no group is ignored and the choice falls back to priority.
        DataManager.clientData.lastOpenSeaID = 99;
        Assert.Equal(2, groups.GetLastEventID());
    }

    [Fact]
    public void An_intro_belongs_to_the_loop_at_its_place()
    {
        var town = new CollaboInfo { bgm = ["a", "b"], bgm_intro = ["i"] };
        // The loop is picked at random, so twenty draws make it very likely that both come up.
        // Loop "b" has no intro at its index and must give an empty one.
        for (var i = 0; i < 20; i++)
        {
            town.GetRandomBGM(out var intro, out var loop);
            Assert.Equal(loop == "a" ? "i" : "", intro);
        }
    }

    [Fact]
    public void A_collaboration_town_opens_a_second_before_the_collaboration()
    {
        DataManager.collabo.FromJSONDictionary(Table("""{"place_event_bg":[{"area_id":1,"place_id":2,"start":1000,"end":1001}]}"""));
        // In the start second 1000 the town already counts while the collaboration does not; it
        // opens at 1001.
        Assert.Equal((true, false), (DataManager.collabo.isCollaboTown(1, 2), DataManager.collabo.isCollaboOpen()));
        At(Now + 1);
        Assert.True(DataManager.collabo.isCollaboOpen());
        // Place 3 has no row, and both out values come back as empty strings, not null.
        DataManager.collabo.getRandomBGM(1, 3, out var intro, out var loop);
        Assert.Equal(("", ""), (intro, loop));
    }

    /// <summary>
    /// 8 and 206 have no menu of their own and give 0; the other two positions are their own menu.
    /// </summary>
    [Theory]
    [InlineData(8, 0)]
    [InlineData(206, 0)]
    [InlineData(602, 602)]
    [InlineData(7, 7)]
    public void Badges_know_their_menu(int position, int menu) =>
        Assert.Equal((EventBadgeData.BadgeNo)menu, new EventBadgeData { position = (EventBadgeData.BadgeNo)position }.GetMenuNo());

    [Fact]
    public void The_fourth_story_opens_once_on_its_badges_area()
    {
        var badge = DataManager.v4EventBadge;
        badge.FromJSONDictionary(Table("""{"v4_event_badge":[{"start":900,"end":1001,"area_id":4005,"texture":"t"},{"start":1001,"end":2000,"area_id":4006}]}"""));
        Assert.Equal(4005, badge.NewAreaId);
        // Asking for the area also marks it as viewed, so the second call returns -1. The order of
        // the calls in this tuple matters.
        Assert.Equal((4005, -1, "t"), (badge.GetFirstViewAreaId(), badge.GetFirstViewAreaId(), badge.GetV4MainStoryBtnTexture()));
        At(Now + 1);
        // The next badge brings a new area, which is again given out once.
        Assert.Equal((4006, -1), (badge.GetFirstViewAreaId(), badge.GetFirstViewAreaId()));
    }
}
