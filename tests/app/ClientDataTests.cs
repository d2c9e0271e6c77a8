/*
 * Checks what ClientData remembers about the player's way through the maps, events and rewards.
 * Each test works on a fresh ClientData, but the answers also depend on static state: the map
 * generation in SequenceManager and fields of SeqMap and SeqEventArea. Tests set these before
 * asking, and Dispose puts them back afterwards.
 */
namespace Veylorn.Tests;

public sealed class ClientDataTests : IDisposable
{
    readonly ClientData _data = new();

    public void Dispose()
    {
        LocalSettings.Open(null);
        (SeqMap._selectedQuestId, SeqMap._currentTownID, SeqMap._currentAreaID) = (-1, -1, -1);
        SeqEventArea._eventAreaType = SeqEventArea.EventAreaType.Collabo;
    }

    /// <summary>
    /// With generation 2 and area 5, the town decides between map and quest: -1 and 14 give the
    /// map, 3 the quest. An event flag then turns that quest into home.
    /// </summary>
    [Theory]
    [InlineData(0, -1, -1, 0, 0, "首頁")]
    [InlineData(0, 31, 15, 0, 0, "任務")]
    [InlineData(2, -1, -1, 0, 0, "首頁")]
    [InlineData(2, 5, -1, 0, 0, "地圖")]
    [InlineData(2, 5, 14, 0, 0, "地圖")]
    [InlineData(2, 5, 3, 0, 0, "任務")]
    [InlineData(2, 5, 3, 0, 1, "首頁")]
    [InlineData(1, 5, 3, 1, 0, "返回")]
    [InlineData(1, 5, 3, 1, 1, "首頁")]
    [InlineData(2, 39, -1, 1, 1, "クエスト")]
    [InlineData(2, 37, -1, 0, 0, "任務")]
    [InlineData(3, -1, -1, 0, 0, "返回")]
    public void The_close_button_says_where_it_leads(int generation, int area, int town, int touha, int eventArea, string caption)
    {
        SequenceManager.SetPrefsSequenceMap(generation);
        (SeqMap._selectedQuestId, SeqMap._currentTownID, SeqMap._currentAreaID) = (-1, -1, -1);
        (_data.lastAreaID, _data.lastTownID, _data.goTouhaArea, _data.goEventArea) = (area, town, touha, eventArea);
        Assert.Equal(caption, _data.GetCloseText());
    }

    /// <summary>
    /// At generation 2 the flag becomes 3 and not just 1, while 0 means that it is not set. Clear
    /// resets it but keeps loginDrama.
    /// </summary>
    [Fact]
    public void The_way_to_the_next_map_tells_the_generation_too()
    {
        SequenceManager.SetPrefsSequenceMap(2);
        _data.SetTouhaArea();
        _data.SetRaidArea();
        _data.ClearLastAreaData();
        Assert.Equal((3, 0), (_data.goTouhaArea, _data.goRaidArea));
        Assert.True(_data.IsHome());
        _data.loginDrama = true;
        _data.Clear();
        Assert.Equal((0, true), (_data.goTouhaArea, _data.loginDrama));
    }

    /// <summary>
    /// Entering a raid sets goTouhaArea to 0 and keeps the old 3 aside for LeaveRaid. Entering
    /// again must not overwrite what was kept with that 0. BeginJourney forgets it, so the last
    /// LeaveRaid brings nothing back.
    /// </summary>
    [Fact]
    public void A_raid_leads_back_to_where_it_was_entered_and_a_new_journey_to_neither()
    {
        SequenceManager.SetPrefsSequenceMap(2);
        _data.BeginJourney();
        _data.SetTouhaArea();
        _data.VisitRaid(isNew: false);
        // Back from the party's screen, and on to the other raid.
        _data.VisitRaid(isNew: false);
        _data.VisitRaid(isNew: true);
        Assert.Equal((0, 0, 3), (_data.goTouhaArea, _data.goRaidArea, _data.goNewRaidArea));
        _data.LeaveRaid();
        Assert.Equal((3, 0), (_data.goTouhaArea, _data.goNewRaidArea));

        _data.VisitRaid(isNew: false);
        _data.BeginJourney(31, 4);
        _data.LeaveRaid();
        Assert.Equal((0, 0, 31, 4), (_data.goTouhaArea, _data.goRaidArea, _data.lastAreaID, _data.lastTownID));
    }

    /// <summary>
    /// The area_id chooses the field: 203 fills lastLegend2ID with the event's id 7. Area 100 and
    /// null leave both fields alone.
    /// </summary>
    [Fact]
    public void Event_areas_remember_their_last_event()
    {
        _data.SetLastEventArea(new EventAreaInfo { id = 7, area_id = 203 });
        _data.SetLastEventArea(new EventAreaInfo { id = 8, area_id = 100 });
        _data.SetLastEventArea(null);
        Assert.Equal((7, -1), (_data.lastLegend2ID, _data.lastEventID));
        Assert.Equal([201, 36, 209, 36], new[] { 0, 3, 9, 10 }.Select(kind =>
        {
            // The kind is read from this static field, so it is set right before each call.
            SeqEventArea._eventAreaType = (SeqEventArea.EventAreaType)kind;
            return _data.GetLastEventAreaID();
        }));
    }

    /// <summary>
    /// The 0 in a duo is an empty place, not a helper. A hero's second quest is ignored, and
    /// presents come back ordered by idx, untouched by the null.
    /// </summary>
    [Fact]
    public void Helpers_heroes_and_presents()
    {
        _data.ownHelperList.Add(new HelperDuo(5, 0));
        Assert.True(_data.IsAnyOwnHelper(5) && !_data.IsAnyOwnHelper(0));
        Assert.Null(_data.GetOwnHelperDuo(1));

        _data.AddHeroList(new QuestDigest { hero = 1, quest_id = 1 });
        _data.AddHeroList(new QuestDigest { hero = 1, quest_id = 2 });
        Assert.Equal(1, Assert.Single(_data.newHeroList).quest_id);

        _data.SaveReceivedPresentList([new() { idx = 9 }, new() { idx = 4 }]);
        _data.SaveReceivedPresentList(null);
        Assert.Equal([4L, 9L], _data.GetReceivedPresentList()!.Select(present => present.idx));
    }
}
