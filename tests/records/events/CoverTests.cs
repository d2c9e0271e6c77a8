/*
 * Checks the cover event: fever countdown, reward messages, remembered dramas, travel to the
 * event's area and abilities of the open event. The constructor sets the clock to 1000 and opens
 * cover event 12 in area 36 until 2000. Several tests also go through state outside the record,
 * such as SeqMap's static fields and LocalSettings.
 */
namespace Veylorn.Tests;

public class CoverTests : RecordTest
{
    const int Now = 1000;

    static daCover Cover => DataManager.cover;

    public CoverTests()
    {
        At(Now);
        DataManager.gameinfo.cover = new() { cover_id = 12, area_id = 36, dist_end = 2000, event_end = 2000 };
    }

    /// <summary>
    /// 125 seconds read as 2:05 with a leading space. At 0 the mode is already None while the
    /// effect still holds; it ends a second later, and the text does not go below 0:00.
    /// </summary>
    [Theory]
    [InlineData(125, " 2:05", FeverType.Fever, true)]
    [InlineData(0, " 0:00", FeverType.None, true)]
    [InlineData(-1, " 0:00", FeverType.None, false)]
    public void A_fever_runs_out(int left, string text, FeverType mode, bool hasEffect)
    {
        Cover.fever = new() { type = FeverType.Fever, validtime = Now + left };
        Cover.setFeverMode("!");
        Assert.Equal((text, mode, hasEffect), (Cover.timeLeft, Cover.feverMode, Cover.hasFeverEffect()));
    }

    [Fact]
    public void A_reward_message_waits_until_it_was_shown()
    {
        Cover.Update(Table("""{"text":"獲得","total_point":5,"point":{"point1":3},"event_pt_reward_list":[{"type":4,"id":13,"val":2}]}"""), isReplace: true);
        // Without isReplace an empty text does not wipe the waiting message, and fields missing
        // from the table keep their values.
        Cover.Update(Table("""{"limited":2,"text":""}"""), isReplace: false);
        Assert.Equal(("獲得", 5, 3, 2), (Cover.text, Cover.total_point, Cover.point!.GetPoint(1), Cover.limited));
        Assert.Equal(13, Assert.Single(Cover.GetShowEventPtRewards()!).id);

        // With isReplace missing numbers fall back to -1, so nothing from the earlier updates is
        // left.
        Cover.Update(Table("{}"), isReplace: true);
        Assert.Equal((-1, -1), (Cover.total_point, Cover.limited));
    }

    [Fact]
    public void Only_the_last_events_drama_is_remembered()
    {
        Cover.SaveEventDrama(daCover.EventDrama.Opening, 12);
        // Saving id 0 must not overwrite the remembered 12, and 0 itself does not count as read.
        Cover.SaveEventDrama(daCover.EventDrama.Opening, 0);
        Assert.Equal([true, false, false], new[] { 12, 13, 0 }.Select(id => Cover.IsReadEventDrama(daCover.EventDrama.Opening, id)));
    }

    /// <summary>
    /// Place -1 means the area map and is remembered as 0; place 5 opens the town map and is
    /// remembered as 5. The key carries the area's number, 36.
    /// </summary>
    [Theory]
    [InlineData(-1, SeqMap.MapType.Area, 0)]
    [InlineData(5, SeqMap.MapType.Town, 5)]
    public void The_journey_ends_at_the_events_area(int place, SeqMap.MapType type, int remembered)
    {
        SeqMap._currentAreaID = 3;
        Cover.SaveEventDrama(daCover.EventDrama.Opening, 12);
        daCover.GoCoverArea(place);
        Assert.Equal((3, 36, place, type), (SeqMap._lastAreaID, SeqMap._currentAreaID, SeqMap._currentTownID, SeqMap._currentMapType));
        Assert.Equal(remembered, LocalSettings.GetInt("LastFrom36"));
    }

    [Fact]
    public void Abilities_belong_to_the_open_event()
    {
        Cover.FromJSONDictionary(Table("""
            {"cover_info":[{"cover_id":12,"start_quest":[8],"sp_cards":[{"cid":4,"skillid":9}],"meta_quest_list":[{"quest_id":8},{"quest_id":8}]}]}
            """));
        var master = Cover.masterData!;
        // A missing pointid reads as -1, and two rows with the same quest_id are both returned.
        Assert.Equal((9, -1, 2, true), (master.GetEventAbilityInfo(4)!.skillid, master.GetEventAbilityInfo(4)!.pointid, master.GetMetaQuestInfo(8)!.Length, master.IsStartQuest(8)));
        // At 2000 the event is over, so the lookup by card alone finds nothing, while the one that
        // also names event 12 still works.
        At(2000);
        Assert.Null(master.GetEventAbilityInfo(4));
        Assert.NotNull(master.GetEventAbilityInfo(12, 4));
    }
}
