/*
 * Checks the quest store, which joins the loaded quest table with the player's progress and passes
 * the result on to the map and the battle result. Tests usually load digests with Load, feed
 * progress through the update methods and call updateMap, which places quests and refreshes what
 * is on offer. Regular and fourth-part quests arrive through separate updates, and a battle goes
 * through enterQuest and then exitQuest. Changes meant for the result screen are recorded in
 * Client, for the quest selected there before the update. Errors collects what was logged, so some
 * tests also prove that bad rows are reported or tolerated.
 */
namespace Veylorn.Tests;

public class QuestStoreTests : QuestTest
{
    const RES_TYPE Main = RES_TYPE.MAIN_QUEST_LIST, Other = RES_TYPE.OTHER_QUEST_LIST;

    static ClientData Client => DataManager.clientData;

    [Fact]
    public void Of_two_quests_with_one_id_the_first_counts()
    {
        // The position of a list gives the type: quest 9 is first met in the chara list and keeps
        // that type although the main list repeats it. The null list is passed over.
        Store.createQuestDigest([.. List("""[{"quest_id":9,"chapter_list":[1]},5],null,[{"quest_id":9,"chapter_list":[1]},{"quest_id":3,"v3":true}]""")]);
        Assert.Equal((QuestType.Chara, QuestType.Main, QuestType.None), (Store.getType(9), Store.getType(3), Store.getType(4)));
        Assert.Equal(3, Assert.Single(Store.GetV3MainQuestList(0, 0)).quest_id);
        // The row that is no object, and the quest without chapters.
        Assert.Equal(2, Errors.Count);
    }

    [Fact]
    public void A_copy_shows_the_player_s_progress_and_leaves_the_table_alone()
    {
        Load((QuestType.Other, """{"quest_id":1,"flag":{"time":{"start":5,"end":6}},"eneset_treasure":[{"id":1},{"id":2},{"id":3}]}"""));
        // The step shown is stepNow plus the treasures taken, so 2 and 1 give 3. Of the treasure
        // indices, 0 and 2 open entries and 7 is beyond the three, which is logged without
        // stopping the rest.
        Store.updateCurrent(Other, List($$"""{"id":1,"stepNow":2,"treasure":1,"start":{{Now}},"end":-1,"treasure_idx":[0,2,7]}"""));
        Store.updateMap();

        var quest = Store.getDigestProgress(1)!;
        Assert.Equal((3, Now), (quest.chapter_step, quest.flag!.time!.start));
        Assert.Equal([false, true, false], quest.eneset_treasure!.Select(treasure => treasure.isClosed));
        Assert.Equal("繰り返し報酬情報が範囲外です Idx:7/Max:3", Assert.Single(Errors));
        // The table's digest must keep its own start and closed treasures, since progress belongs
        // on the copy.
        Assert.Equal((5, false), (Quest(1).flag!.time!.start, Quest(1).eneset_treasure![1].isClosed));

        // The server lifts the player's own period.
        Store.updateCurrent(Other, List("""{"id":1,"start":0,"end":0,"treasure_idx":[]}"""));
        Store.updateMap();
        // A period of 0 to 0 is no period of the player's own, so the table's start 5 shows
        // through again.
        Assert.Equal(5, Store.getDigestProgress(1)!.flag!.time!.start);
    }

    /// <summary>
    /// A later reset_time discards the old indices, so they become the new list or null. With the
    /// same reset_time, an update that names no treasures keeps 1 and 2.
    /// </summary>
    [Theory]
    [InlineData("""{"id":1,"reset_time":9,"treasure_idx":[3]}""", new[] { 3 })]
    [InlineData("""{"id":1,"reset_time":9}""", null)]
    [InlineData("""{"id":1,"reset_time":8}""", new[] { 1, 2 })]
    public void A_reset_closes_the_old_treasures_only(string update, int[]? expected)
    {
        const string before = """{"id":1,"reset_time":8,"treasure_idx":[1,2]}""";
        Load((QuestType.Other, """{"quest_id":1}"""));
        Store.updateCurrent(Other, List(before));
        Store.updateCurrent(Other, List(update));
        Store.updateMap();
        Assert.Equal(expected, Store.findCurrent(1)!.treasure_idx);
    }

    [Fact]
    public void A_replaced_list_forgets_only_its_kind_of_quests()
    {
        Load((QuestType.Chara, """{"quest_id":1}"""), (QuestType.Main, """{"quest_id":2}"""), (QuestType.Free, """{"quest_id":3}"""));
        // The list arrives as a main list but holds quests of other types too. Clearing goes by
        // the type in the table, so clearCurrent(Main) drops 2 and keeps 1 and 3. Id 99 is not in
        // the table and never becomes active.
        Store.updateCurrent(Main, List("""{"id":1},{"id":2},{"id":3},{"id":99},null"""));
        Assert.Equal([1], Store.getCharaQuestDiff().Select(quest => quest.quest_id));
        Store.clearCurrent(Main);
        Assert.Equal((true, false, true, false), (Store.isActive(1), Store.isActive(2), Store.isActive(3), Store.isActive(99)));
        Store.clearCurrent(Other);
        Assert.False(Store.isActive(3));
    }

    [Fact]
    public void Only_quests_in_their_own_period_are_listed()
    {
        Load((QuestType.Free, """{"quest_id":1},{"quest_id":2},{"quest_id":3}"""));
        // Quest 1 has no period and is listed. Quest 2 has a start but no end, which leaves it
        // closed, and quest 3 is still within its period by one second.
        Store.updateCurrent(Other, List($$"""{"id":1,"type":4},{"id":2,"type":4,"start":5},{"id":3,"type":4,"start":5,"end":{{Now + 1}}}"""));
        Store.updateMap();
        Assert.Equal([1, 3], Store.getAllQuest(QuestType.Free).Select(current => current.id));
    }

    [Fact]
    public void Only_the_last_step_clears_a_quest()
    {
        Load((QuestType.Free, """{"quest_id":1,"chapter_cnt":2}"""), (QuestType.Main, """{"quest_id":2,"chapter_cnt":1,"qversion":4}"""));
        // Quest 1 has two steps and stands at step 0, so this win clears nothing and
        // lastClearedQuestID keeps -999. At stepNow 1 it is on its last step, where a win clears
        // it and a defeat does not.
        Store.enterQuest(1, clearFixHelper: false);
        Store.exitQuest(BattleResult.WIN);
        Assert.Equal((-999, false), (Store.lastClearedQuestID, Store.isCleared(1)));

        Store.updateCurrent(Other, List("""{"id":1,"stepNow":1}"""));
        Store.updateMap();
        Store.enterQuest(1, clearFixHelper: false);
        Store.exitQuest(BattleResult.LOSE);
        Assert.False(Store.isCleared(1));
        // The defeat did not drop the entered quest, so it can be won without entering again.
        Store.exitQuest(BattleResult.WIN);
        Assert.Equal((1, true, false), (Store.lastClearedQuestID, Store.isCleared(1), Store.IsClearedV4Main(1)));

        Store.enterQuest(2, clearFixHelper: false);
        Store.exitQuest(BattleResult.WIN);
        Assert.True(Store.IsClearedV4Main(2));

        // Entering an unknown id also replaces the quest played before, leaving null instead of a
        // stale quest.
        Store.enterQuest(99, clearFixHelper: false);
        Assert.Null(Store.lastPlayedQuest);
        Assert.Contains("スタートするクエストのダイジェストが見つかりません。 qid:99", Assert.Single(Errors));
    }

    [Fact]
    public void The_map_shows_the_received_quests_at_their_places()
    {
        DataManager.map.createAreaInfo(Table("""
            {"area":[{"areaId":1}],"place":[{"areaId":1,"placeId":4,"enable":true},{"areaId":1,"placeId":5}],
             "route":[{"areaId":1,"from":4,"to":5}],"v4_route":[],"place_bg":[],"world":[],"chara_place":[]}
            """));
        // Quest 2 has kind 1 and lies on the route from 4 to 5, the others at places. Area 7 is
        // missing from the map on purpose.
        Load((QuestType.Main, """{"quest_id":1,"area_id":1,"place_id":4},{"quest_id":2,"area_id":1,"kind":1,"from":4,"to":5},{"quest_id":3,"area_id":7},{"quest_id":4,"qversion":4,"area_id":1,"place_id":5}"""));
        Store.updateCurrent(Main, List("""{"id":1},{"id":3},{"id":2}"""));
        Store.UpdateV4MainQuestCurrent(List("""{"id":4}"""), clear: true);
        // A map version that differs from the server's may lack areas, so quest 3 is left out
        // without an error. Once the versions agree below, the same gap is logged.
        DataManager.gameinfo.version = new() { worldinfo = -1 };
        Store.updateMap();

        var area = DataManager.map.getAreaInfo(1)!;
        Assert.Equal([1, 4, 2], [area.places[0].GetQuestIDList().Single(), area.places[1].GetQuestIDList().Single(), area.routes[0].getQuest()!.quest_id]);
        Assert.Equal((2, 4), (Store.nextMainQuest!.quest_id, Store.GetNextV4MainQuest(1)!.quest_id));
        Assert.Empty(Errors);

        Store.enterQuest(2, clearFixHelper: false);
        Assert.True(Store.isRouteOpenQuest);

        // A current map must have a place for every quest.
        DataManager.gameinfo.version.worldinfo = DataManager.GetLocalMasterVersion("worldinfo");
        DataManager.gameinfo.version.v4_questroute = DataManager.GetLocalMasterVersion("v4_questroute");
        // Nothing new was received since the last updateMap, so the flag is set by hand to have
        // the quests placed again under the new versions.
        Store.isQuestUpdated = true;
        Store.updateMap();
        Assert.Equal("AreaInfo is not found. Target AreaId = 7. (QuestId:3)", Assert.Single(Errors));
    }

    [Fact]
    public void Progress_in_a_listed_quest_shows_at_once_and_on_the_quest_on_offer()
    {
        Load((QuestType.Main, """{"quest_id":1,"chapter_list":[1,2],"chapter_cnt":2},{"quest_id":4,"qversion":4,"area_id":1}"""));
        Store.updateCurrent(Main, List("""{"id":1}"""));
        Store.UpdateV4MainQuestCurrent(List("""{"id":4}"""), clear: true);
        Store.updateMap();

        // Quest 1 is already listed, so its new step shows without updateMap. The quests on offer
        // are checked after updateMap, because they too must carry the new steps.
        Store.updateCurrent(Main, List("""{"id":1,"stepNow":2}"""));
        Assert.True(Quest(1).isLastChapter());
        Store.UpdateV4MainQuestCurrent(List("""{"id":4,"stepNow":1}"""), clear: true);
        Store.updateMap();
        Assert.Equal((2, 1), (Store.nextMainQuest!.chapter_step, Store.GetNextV4MainQuest(1)!.chapter_step));
    }

    [Fact]
    public void Finished_quests_come_as_a_list()
    {
        // An id sent as text is accepted, a row without quest_id is recorded under -1, and the
        // bare 3 is skipped rather than read as an id.
        Store.CheckQuestFinished(List("""{"quest_id":"7","type":4},{"type":4},3"""));
        Assert.Equal((true, true, false), (Store.isCleared(7), Store.isCleared(-1), Store.isCleared(3)));
        Store.CheckV4MainQuestFinished(List("""{"id":8}"""), clear: false);
        // With clear true the new list replaces the old one, so quest 8 is forgotten and 9
        // remains.
        Store.CheckV4MainQuestFinished(List("""{"id":9}"""), clear: true);
        Assert.Equal((false, true), (Store.isCleared(8), Store.isCleared(9)));
    }

    [Fact]
    public void The_result_learns_what_the_battle_opened()
    {
        Load((QuestType.Other, """
            {"quest_id":1,"eneset_treasure":[{"id":1},{"id":2},{"id":3}]},{"quest_id":2}
            """));
        Store.updateCurrent(Other, List("""{"id":1,"treasure_idx":[0],"easy":{"mission":[true,false,false,false]}},{"id":2}"""));
        // The selected quest decides whose changes are recorded, so it has to be set before the
        // update. Until quest 2 is selected, its progress does not set questUpdateClear.
        Client.selectedQuestDigest = Quest(1);
        Store.updateCurrent(Other, List("""{"id":1,"treasure_idx":[0,2],"easy":{"mission":[true,true,false,true]}},{"id":2,"stepNow":1}"""));
        // Only the difference is reported: index 0 was open before, so 2 remains. Likewise only
        // the second mission is new, and the fourth flag has no place in the result of three.
        Assert.Equal([2], Client.questUpdateTreasure);
        Assert.Equal([false, true, false], Client.isMissionUpdate);
        Assert.False(Client.questUpdateClear);

        Client.selectedQuestDigest = Quest(2);
        Store.updateCurrent(Other, List("""{"id":2,"stepNow":2}"""));
        Assert.True(Client.questUpdateClear);
    }

    [Fact]
    public void A_memory_counts_whatever_the_difficulty_it_was_won_at()
    {
        Load((QuestType.Main, """{"quest_id":1,"v3":true,"hero":1,"playable_difficult":[true,true,true]},{"quest_id":2,"v3":true,"hero":1}"""));
        // Quest 1 has three playable difficulties and counts as finished with easy alone. Quest 2
        // has an easy entry without a finished flag, which is not enough.
        Store.UpdateV3MainQuestCurrent(List("""{"id":1,"easy":{"finished":true}},{"id":2,"easy":{}}"""));

        Assert.Equal((true, false), (Store.IsFinishedQuest(1), Store.IsFinishedQuest(2)));
    }

    [Fact]
    public void A_finished_main_quest_leads_to_the_next()
    {
        Load((QuestType.Main, """
            {"quest_id":1,"v3":true,"hero":1,"area_id":5},{"quest_id":2,"v3":true,"hero":1,"area_id":6},
            {"quest_id":3,"v3":true,"hero":2,"story":1,"episode":1,"chapter":1}
            """));
        // Quest 1 leads both to quest 2 in another area and to quest 3, which opens the line of
        // hero 2.
        DataManager.questRoute.FromJSONDictionary(Table("""
            {"quest_route":[{"quest_id":1},{"quest_id":3,"must_reachi_1":1},{"quest_id":2,"must_reachi_1":1}]}
            """));
        DataManager.questTree.FromJSONDictionary(Table("""
            {"quest_tree":[{"hero_id":1,"cell":1,"quest_ary":[1]},{"hero_id":1,"cell":2,"quest_ary":[2]}]}
            """));
        // Quest 1 must first be known as unfinished, so that the next update is seen as the moment
        // of finishing it.
        Store.UpdateV3MainQuestCurrent(List("""{"id":1,"easy":{}}"""));
        Client.selectedQuestDigest = Quest(1);
        Store.UpdateV3MainQuestCurrent(List("""{"id":1,"easy":{"finished":true}}"""));

        Assert.Equal((true, true, false), (Client.questUpdateMain, Client.questUpdateStoryChart, Client.questUpdateNoDelivered));
        // Quest 2 lies in area 6 while 1 lies in area 5, so it is reported as the next area and
        // not as a next place.
        Assert.Equal((2, null), (Client.questUpdateNext_Area?.quest_id, Client.questUpdateNext_Place));
        Assert.Equal([3], Client.newHeroList.Select(quest => quest.quest_id));

        // No route continues from quest 2, so finishing it delivers no further quest.
        Client.selectedQuestDigest = Quest(2);
        Store.UpdateV3MainQuestCurrent(List("""{"id":2,"easy":{"finished":true}}"""));
        Assert.True(Client.questUpdateNoDelivered);
    }

    /// <summary>
    /// A valid time of 0 never lapses, Now + 1 still holds and Now is already over. The
    /// difficulty's own list [0, 2] hides the quest's [1], so index 1 is closed; when that list is
    /// null, the quest's list is used and index 1 is open.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 0, 2 }, 2, true)]
    [InlineData(0, new[] { 0, 2 }, 1, false)]
    [InlineData(Now + 1, new[] { 0, 2 }, 2, true)]
    [InlineData(Now, new[] { 0, 2 }, 2, false)]
    [InlineData(0, null, 1, true)]
    public void Opened_treasures_lapse(int validTime, int[]? opened, int index, bool expected)
    {
        var current = new QuestCurrent { entry_cnt_valid_time = validTime, treasure_idx = [1], normal = new() { treasure_idx = opened } };
        Assert.Equal(expected, current.IsTreasureOpened(1, index));
    }
}
