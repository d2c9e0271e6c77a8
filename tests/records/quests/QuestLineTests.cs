/*
 * Checks how main quests depend on one another along the heroes' lines, and what the player is
 * shown as a result. LoadLines sets up two lines that meet in quest 30, and Finish then reports
 * quests as won at easy. Store combines the quest table, the route table and this progress to
 * decide what is playable, which heroes appear and what the story chart offers. The fourth-part
 * quests use a route table and area data of their own. The last tests cover choices kept in local
 * settings, which they also remove again.
 */
namespace Veylorn.Tests;

public class QuestLineTests : QuestTest
{
    /// <summary>Lines 1 and 3 meet in quest 30, to which the player's own hero comes along.</summary>
    static void LoadLines()
    {
        Load((QuestType.Main, """
            {"quest_id":10,"v3":true,"hero":1,"area_id":5,"place_id":1,"episode":1,"story":1},{"quest_id":11,"v3":true,"hero":1,"area_id":5,"place_id":1},
            {"quest_id":20,"v3":true,"hero":3,"area_id":5,"place_id":2,"accompany_hero":true},
            {"quest_id":30,"v3":true,"hero":1,"area_id":6,"is_gathering":true,"accompany_hero":true}
            """));
        DataManager.questRoute.FromJSONDictionary(Table("""
            {"quest_route":[{"quest_id":10},{"quest_id":11,"must_reachi_1":10},{"quest_id":20},{"quest_id":30,"must_reachi_1":11,"must_reachi_3":20}]}
            """));
    }

    /// <summary>
    /// Sends the quests as one update of current progress, finished at easy only.
    /// </summary>
    static void Finish(params int[] quests) =>
        Store.UpdateV3MainQuestCurrent(List(string.Join(',', quests.Select(id => $$"""{"id":{{id}},"easy":{"finished":true} }"""))));

    [Fact]
    public void A_quest_opens_when_one_way_is_walked_and_waits_for_those_begun()
    {
        LoadLines();
        // Before any progress, no predecessor of 30 is begun and left open, so it is playable, but
        // neither way has been walked, so it is not active.
        Assert.Equal((true, false), (Store.isPlayable(30), Store.isActive(30)));
        // Finishing 11 walks one way and makes 30 active. Quest 20 is now begun but unfinished,
        // which holds 30 back, and the lock text names that quest; its zeros come from a row
        // without chapter and episode.
        Store.UpdateV3MainQuestCurrent(List("""{"id":20},{"id":11,"easy":{"finished":true}}"""));
        Assert.Equal((false, true), (Store.isPlayable(30), Store.isActive(30)));
        Assert.Equal("「主角・艾夏露篇 第0章 第0話」過關", Quest(30).GetStoryLockText(storyInfoOnly: false));
    }

    [Fact]
    public void Heroes_are_shown_where_their_story_goes_on()
    {
        LoadLines();
        Assert.Equal([1, 3], Store.GetHeroList(5));
        // The 0 is the player's own hero, who joins through accompany_hero on quest 20.
        Assert.Equal([1, 0, 3], Store.GetHeroIconList(5));
        Assert.Equal([3], Store.GetHeroList(5, 2));

        Finish(10, 11);
        Assert.Equal((30, true), (Store.GetLastMainQuest(1)!.quest_id, Store.IsLastMainQuestGathering()));
        // Beginning 20 holds the gathering back, so area 6 shows just hero 1 and the player's own.
        // Once 20 is finished, the same area shows the heroes of the gathering.
        Store.UpdateV3MainQuestCurrent(List("""{"id":20}"""));
        Assert.Equal([1, 0], Store.GetHeroIconList(6));
        Finish(20);
        Assert.Equal([1, 2, 3, 4, 5, 0], Store.GetHeroIconList(6));
    }

    /// <summary>
    /// The quest's hero comes first and the player's own, 0, moves to the end. With hero 0 itself
    /// in front, the plain order 0 to 5 remains. Without a gathering, only the quest's hero and the
    /// companion are listed.
    /// </summary>
    [Theory]
    [InlineData(true, false, 0, new[] { 0, 1, 2, 3, 4, 5 })]
    [InlineData(true, false, 3, new[] { 3, 1, 2, 4, 5, 0 })]
    [InlineData(false, true, 3, new[] { 3, 0 })]
    public void A_gathering_has_every_hero(bool isGathering, bool isHeroAlong, int hero, int[] expected) =>
        Assert.Equal(expected, daQuest.GetHeroList(isGathering, isHeroAlong, hero));

    [Fact]
    public void The_story_chart_shows_the_heroes_at_their_cells()
    {
        LoadLines();
        DataManager.questTree.FromJSONDictionary(Table("""
            {"quest_tree":[{"hero_id":1,"cell":1,"story":1,"quest_ary":[10,11]},{"hero_id":3,"cell":1,"area_id":2,"story":5,"quest_ary":[20],"accompany_hero":1},
             {"hero_id":1,"cell":2,"story":14,"quest_ary":[30],"gathering":1},{"hero_id":1,"cell":3,"story":20,"quest_ary":[-1]}]}
            """));
        var tree = DataManager.questTree.masterData;
        // The last cell has no real quest, just -1, so its story 20 does not raise the maximum
        // above 14. Asking for cell -1 still returns it as the hero's last cell.
        Assert.Equal((14, 1, 3), (tree.GetStoryMax(), tree.GetCellMax(), tree.GetData(1, -1)!.cell));
        Assert.Equal([0, 2], tree.GetAreaList(1));

        var cells = tree.quest_tree[..2];
        Assert.Equal([1, 3, 0], DataManager.questTree.GetLastHeroList(cells, PanelHeroRefineWindow.CallBackType.All)!);
        Assert.Equal([3, 0], DataManager.questTree.GetLastHeroList(cells, PanelHeroRefineWindow.CallBackType.HOME_03)!);
        // A cell stands for its first unfinished quest, here 10, and for its last one when all are
        // finished. The gathering cell becomes active only after 10 and 11 are both finished.
        Assert.Equal((10, true, false), (cells[0].GetQuestDigest()!.quest_id, cells[0].IsActive(), tree.quest_tree[2].IsActive()));
        Finish(10, 11);
        Assert.Equal((11, true, true), (cells[0].GetQuestDigest()!.quest_id, cells[0].IsAllFinished(), tree.quest_tree[2].IsActive()));
    }

    [Fact]
    public void Fourth_part_quests_wait_for_a_quest_and_for_areas()
    {
        Load((QuestType.Main, """{"quest_id":1,"qversion":4,"area_id":4002,"episode":2},{"quest_id":2,"qversion":4,"area_id":4003},{"quest_id":3,"qversion":4,"area_id":4004}"""));
        // Area 4003 is given twice and the first row counts, so quest 2 stays its last quest
        // rather than 9. The bare 5 is skipped.
        Store.V4MainConstantData.SetServerData(Table("""{"v4_last_quest_ids":[{"area":4002,"quest_id":1},{"area":4003,"quest_id":2},{"area":4003,"quest_id":9},5]}"""));
        DataManager.v4QuestRoute.FromJSONDictionary(Table("""{"v4_quest_route":[{"quest_id":3,"must_reach":1,"area_clear_count":1},{"quest_id":2}]}"""));
        Store.UpdateV4MainQuestCurrent(List("""{"id":3},{"id":2}"""), clear: true);

        // Quest 3 has been received and is active, but it needs quest 1 and one completed area.
        // The lock text gives each condition a line.
        Assert.Equal((false, true), (Store.isPlayable(3), Store.isActive(3)));
        Assert.Equal("「序章 第2話」通關\n新世界合計1個通關", Quest(3).GetStoryLockText(false));
        Store.CheckV4MainQuestFinished(List("""{"id":1}"""), clear: true);
        // Finishing quest 1 clears the prologue, yet area 4002 does not count towards the
        // completed areas, so quest 3 remains locked and 4004 is not listed.
        Assert.Equal((true, 0), (Store.IsV4PrologueCleared(), Store.V4MainConstantData.GetV4AreaCompleteNum()));
        Assert.Equal([4003], Store.GetActiveV4AreaList());
        // With clear false, quest 1 stays finished beside quest 2, and both conditions of quest 3
        // are met.
        Store.CheckV4MainQuestFinished(List("""{"id":2}"""), clear: false);
        Assert.Equal((true, 2), (Store.isPlayable(3), Store.V4MainConstantData.GetLastMainQuestId(4003)));
    }

    [Fact]
    public void Entering_a_place_filters_the_list_to_its_only_hero()
    {
        LoadLines();
        // Difficulty 2 is closed for quest 20, so entering its place replaces the saved 2 with the
        // playable 1.
        Quest(20).playable_difficult = [true, true, false];
        daQuest.SetMainQuestDifficultyPrefs(2);
        daQuest.SetAutoQuestFileterPlayerPrefs(5, 2);
        Assert.Equal((3, 1), (LocalSettings.GetInt("MainQuestFilter"), daQuest.GetMainQuestDifficultyPrefs()));
        // Quest 30 has no place_id, so place 1 of area 6 yields no single hero and the filter
        // becomes 6.
        daQuest.SetAutoQuestFileterPlayerPrefs(6, 1);
        Assert.Equal(6, LocalSettings.GetInt("MainQuestFilter"));
        LocalSettings.Delete("MainQuestFilter");
        LocalSettings.Delete("MainQuestDifficulty");
    }

    /// <summary>
    /// A time of 0 means the hero was never saved. On a tie, which includes both being unsaved, the
    /// hero earlier in the list wins; only a later time puts 4 ahead of 2.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2)]
    [InlineData(100, 100, 2)]
    [InlineData(100, 101, 4)]
    public void The_hero_played_last_is_remembered(int time2, int time4, int expected)
    {
        daQuest.ClearLastV3MainQuestTime();
        foreach (var (hero, time) in new[] { (2, time2), (4, time4) })
        {
            At(time);
            if (time > 0)
                daQuest.SaveLastV3MainQuestTime(hero);
        }
        Assert.Equal(expected, daQuest.GetLastPlayedHeroType([2, 4]));
        daQuest.ClearLastV3MainQuestTime();
        // An empty list has no hero to return and gives 6.
        Assert.Equal(6, daQuest.GetLastPlayedHeroType([]));
    }
}
