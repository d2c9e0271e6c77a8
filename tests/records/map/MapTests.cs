/*
 * Checks how the map table becomes areas, places and routes, and how progress, level, time and
 * quests decide what is open on it. The constructor builds the map in the shared DataManager.
 * Tests then send place lists through updatePlaceFlag, as the server would, or change single
 * fields and read the areas back.
 */
namespace Veylorn.Tests;

public class MapTests : QuestTest
{
    static daMap Map => DataManager.map;
    static daAreaInfo Area(int id) => Map.getAreaInfo(id)!;

    /// <summary>
    /// The place row for area 99 names an area that does not exist, and loading must get past it.
    /// </summary>
    public MapTests() => Map.createAreaInfo(Table("""
        {"area":[
          {"areaId":10,"worldId":1,"name":"草原"},{"areaId":11,"worldId":2,"rank":30},{"areaId":20,"worldId":5},
          {"areaId":102,"worldId":1},{"areaId":200,"worldId":1},{"areaId":4011,"worldId":6}],
         "place":[
          {"areaId":10,"placeId":3,"name":"ルーン","x":1.5,"y":2},{"areaId":10,"placeId":1},{"areaId":99,"placeId":1},
          {"areaId":20,"placeId":1},{"areaId":102,"placeId":1},{"areaId":200,"placeId":7},{"areaId":4011,"placeId":1}],
         "route":[{"areaId":10,"from":1,"to":3}],"v4_route":[{"areaId":4011,"from":1,"to":2}],
         "place_bg":[{"id":5}],"world":[],"chara_place":[{"id":2,"name":"港"}]}
        """));

    [Fact]
    public void The_table_becomes_areas_with_their_places_and_routes()
    {
        // Places keep the order of the table and are not sorted by id.
        Assert.Equal([3, 1], Area(10).places.Select(place => place.placeId));
        Assert.Equal((1.5f, 2f, 1f), (Area(10).getLandmarkPos(3).X, Area(10).getLandmarkPos(3).Y, Area(10).getLandmarkPos(3).Z));
        // A route is stored once and found from either end.
        Assert.Same(Area(10).getRoute(1, 3), Area(10).getRoute(3, 1));
        Assert.NotNull(Area(4011).getRoute(2, 1));
        Assert.Equal(("港", "", "ル｜ン"), (Map.getCharaPlaceName(2), Map.getCharaPlaceName(9), Area(10).getPlace(3)!.GetVerticalName()));
        Assert.Equal("ルーン（第１～２部）", Map.GetPlaceName(new() { area_id = 10, place_id = 3 }));
        // An unknown place still gets the part suffix of its area, with an empty name before it.
        // World 1 reads as parts 1 to 2 and world 5 as part 3.
        Assert.Equal("（第３部）", Map.GetPlaceName(new() { area_id = 20, place_id = 9 }));
    }

    [Theory]
    [InlineData("""{"area":[],"place":[],"place_bg":[],"world":[]}""")]
    [InlineData("""{"area":[],"place":[],"place_bg":[],"world":[],"chara_place":[{"id":1},{"id":1}]}""")]
    public void A_table_with_a_hole_leaves_no_map(string table)
    {
        // Drops the map built by the constructor, so the null below tells only of the failed load.
        Map.clear();
        Assert.ThrowsAny<Exception>(() => Map.createAreaInfo(Table(table)));
        Assert.Null(Map.getAreas());
    }

    [Fact]
    public void Places_open_and_stay_open()
    {
        // Two rows for the same area do not add up: the later one counts, so place 3 opens and
        // place 1 does not.
        Map.updatePlaceFlag(List("""{"area_id":10,"place_id":[1]},{"area_id":10,"place_id":[3]}"""));
        Assert.Equal((true, false, true), (Area(10).enable, Area(10).getPlace(1)!.enable, Area(10).getPlace(3)!.enable));
        // Any list opens the areas that depend on no progress.
        Assert.All([20, 102, 200], id => Assert.True(Area(id).enable && Area(id).places[0].enable));
        Assert.False(Area(11).enable);

        // An empty place list closes the area but leaves the flag of place 3 set; only
        // ClearProgress takes that back.
        Map.updatePlaceFlag(List("""{"area_id":10,"place_id":[]}"""));
        Assert.Equal((false, true), (Area(10).enable, Area(10).getPlace(3)!.enable));

        Map.ClearProgress();
        Assert.False(Area(10).getPlace(3)!.enable || Area(200).enable);
    }

    [Fact]
    public void The_last_area_waits_for_the_end_of_the_first_story()
    {
        Map.updatePlaceFlag(List("""{"area_id":4011,"place_id":[1]}"""));
        // Must run after updatePlaceFlag, since it closes area 4011 again although the list has
        // just named it.
        Map.PostUpdatePlaceFlag();
        Assert.Equal((false, true), (Area(4011).enable, Area(4011).isCapped()));
    }

    /// <summary>
    /// Area 11 asks for rank 30. An open time of 0 means no time limit and -1 keeps the area
    /// closed; otherwise it opens in the very second given, so Now is open and Now + 1 is not.
    /// </summary>
    [Theory]
    [InlineData(29, 0, true)]
    [InlineData(30, 0, false)]
    [InlineData(30, -1, true)]
    [InlineData(30, Now, false)]
    [InlineData(30, Now + 1, true)]
    public void Areas_open_by_level_and_time(int level, int open, bool isCapped)
    {
        DataManager.user.player!.lv = level;
        Area(11).open = open;
        Assert.Equal(isCapped, Area(11).isCapped());
    }

    /// <summary>
    /// The area and the place do not share one rule: 102 is an event area, but its place is not an
    /// event place.
    /// </summary>
    [Theory]
    [InlineData(36, true, true)]
    [InlineData(102, true, false)]
    [InlineData(205, true, true)]
    [InlineData(210, false, false)]
    public void Event_areas_have_fixed_ids(int id, bool area, bool place) =>
        Assert.Equal((area, place), (new daAreaInfo { areaId = id }.isEventArea(), new daPlaceInfo { areaId = id }.IsEventArea()));

    [Fact]
    public void A_place_lists_its_quests()
    {
        Load((QuestType.Side, """{"quest_id":4,"area_id":10,"place_id":3},{"quest_id":5,"area_id":10,"place_id":3,"flag":{"time":{"start":1,"end":2}}}"""),
            (QuestType.Main, """{"quest_id":6,"area_id":10,"place_id":3,"v3":true}"""));
        var place = Area(10).getPlace(3)!;
        // Main quest 6 is listed as soon as it is loaded, while side quests 4 and 5 wait for
        // addQuest. A place without quests gives null, not an empty list.
        Assert.Equal([6], place.getQuests()!.Select(quest => quest.quest_id));
        Assert.Null(Area(10).getPlace(1)!.getQuests());

        place.addQuest(4);
        place.addQuest(5);
        // Quest 5 stays out because its time window has long ended, and 4 comes before 6 although
        // it was added later.
        Assert.Equal([4, 6], place.getQuests()!.Select(quest => quest.quest_id));
        Assert.Equal(2, Area(10).notifications);
    }
}
