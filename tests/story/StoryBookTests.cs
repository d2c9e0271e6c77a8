/*
 * Opens the story book in the "Option" scene and checks its pages, their order and what is shown
 * after a quest was cleared. The constructor fills the shared DataManager with a few quests and
 * episodes, and single tests replace parts of that before they load the scene. SetBooks sets the
 * clock and the book list, and OpenPage then leads to one page, so SetBooks has to come first. Two
 * tests at the end need no scene: they check an area's condition and the form of a gift code.
 */
namespace Veylorn.Tests;

public sealed class StoryBookTests : ServerTest
{
    /// <summary>
    /// The server time that SetBooks sets. Release times are written against it: Now + 600 is a
    /// book that isn't out yet, and 1 one that has long been.
    /// </summary>
    const int Now = 1_800_000_000;

    public StoryBookTests() : base("Map")
    {
        // The digest is read by quest type, so the table has a list for each type, and the unused
        // ones stay empty.
        var table = Enumerable.Range(0, (int)QuestType.Max).Select(_ => (object?)new List<object?>()).ToList();
        table[(int)QuestType.Main] = Quests(1, 2, 3);
        table[(int)QuestType.Side] = Quests(11, 12, 21, 22);
        DataManager.user.player = new();
        DataManager.quest.createQuestDigest(table);
        DataManager.episode.createEpisodeList((Dictionary<string, object?>)Json.Deserialize($$"""
            {"episodeinfo":[{"type":{{(int)QuestType.Main}},"id":1,"episode":[{"name":"main","quest":[1,2]}]},
              {"type":{{(int)QuestType.Side}},"id":2,"episode":[{"name":"side","quest":[11,12]}]},
              {"type":{{(int)QuestType.Side}},"id":3,"collabo":true,"episode":[{"name":"guests","quest":[21,22]}]}]}
            """)!);
        // The quests must be in the digest and the episodes in their list before the two are
        // merged.
        DataManager.episode.mergeQuestInfo(DataManager.quest);
    }

    /// <summary>
    /// Quest 1 is followed by quest 2 of the same episode, so the page goes on to "第2話" and q2.
    /// Quests 2 and 22 are the last of theirs and complete it. Quest 3 belongs to no episode, and
    /// the page shows the episode "main" instead. Quest 22 lies in the episode marked "collabo",
    /// which is why it has a page other than that of quest 11.
    /// </summary>
    [Theory]
    [InlineData(QuestType.Main, 1, "PanelMainStory", "第2話\nq2")]
    [InlineData(QuestType.Main, 2, "PanelMainStory", "COMPLETE!")]
    [InlineData(QuestType.Main, 3, "PanelMainStory", "main")]
    [InlineData(QuestType.Side, 11, "PanelSideStory", "第2話\nq12")]
    [InlineData(QuestType.Side, 22, "PanelCollaboStory", "COMPLETE!")]
    public void A_cleared_quest_is_shown_on_its_page_and_the_map_follows(QuestType type, int quest, string page, string then)
    {
        Stage.Patience = 15;
        SeqOption.SetQuestClearEffect(type, quest);
        Stage.Load("Option").WaitUntil(() => Stage.Sees("CLEAR!"));
        Assert.True(Stage.Sees(page));
        // Going back while "CLEAR!" is on show must not bring up anything with "Close" on it.
        Assert.False(Stage.Back().Sees("Close"));
        Stage.WaitUntil(() => !Stage.Sees("CLEAR!")).WaitUntil(() => Stage.Sees(then));
        Stage.WaitUntil(() => Scenes.Current == "Map");
        // The target is static and outlives the scene. Left set, it would still be there at the
        // next visit.
        Assert.Equal(-1, PanelMainStory._targetQuestID);
    }

    [Fact]
    public void An_event_that_is_asked_for_in_the_open_book_is_a_leaf_away_also_before_its_own_book_is_out()
    {
        // The book comes out 600 seconds after the server time, so its title can't be seen unless
        // the request for its event brings it up.
        SetBooks($$"""{"type":2,"list":[{"id":1,"title":"running","release_time":{{Now + 600}},"release_type":0,"quest_list":[]}]}""");
        DataManager.cover.result = [new()];
        Answers["/user/book"] = """{"res":0}""";
        Stage.Load("Option").WaitUntil(() => Stage.Sees("劇情一覽"));
        var book = World.Find<SeqOption>();
        SeqOption.ShowSelectedQuest(QuestType.Event, 1);
        Stage.WaitUntil(() => Stage.Sees("PanelVeylorn"), Patience).WaitUntil(() => Stage.Sees("running"));
        // The same SeqOption must still be there: the page is turned in the open book, and the
        // scene isn't loaded again.
        Assert.Same(book, World.Find<SeqOption>());
    }

    /// <summary>
    /// Quests 12 and 2 share rank 1, and 11 has none. On the first page 11 comes first, then the
    /// tie is settled by the quest number, 2 before 12. The raid page ignores both and keeps the
    /// order of the list: 12, 2, 11.
    /// </summary>
    [Theory]
    [InlineData(7, PanelScenario.ScenarioType.TrajectoryStory, new[] { 11, 2, 12 })]
    [InlineData(13, PanelScenario.ScenarioType.NewRaid, new[] { 12, 2, 11 })]
    public void Dramas_of_one_rank_stand_by_their_quests_but_a_raid_keeps_its_course(int type, PanelScenario.ScenarioType page, int[] order)
    {
        SetBooks($$"""{"type":{{type}},"list":[{"id":1,"title":"ties","release_time":1,"release_type":1,"quest_list":[{"id":12,"sort_id":1},{"id":2,"sort_id":1},{"id":11}]}]}""");
        OpenPage(page);
        Stage.Tap("ties").WaitUntil(() => Stage.Sees("q12"));
        // Rows that aren't live are left out, and the rest are sorted by their own index, since
        // the order in which the world finds them needn't be that on the screen.
        Assert.Equal(order, World.FindAll<MainMenuItem>().Where(row => row.IsLive).OrderBy(row => row.GetIndex()).Select(row => row.GetQuestID()));
    }

    [Fact]
    public void A_special_drama_among_the_free_quests_leaves_no_place_beside_it()
    {
        // Quest 11 is in the digest, but the special drama 7 isn't. The first row is tapped before
        // it so that a place is on show, which the second tap must then take away.
        SetBooks("""{"type":5,"list":[{"id":-1,"title":"errands","release_time":1,"release_type":1,"quest_list":[{"id":11},{"id":7,"is_spdrama":true}]}]}""");
        OpenPage(PanelScenario.ScenarioType.Free);
        Stage.Tap("errands").Tap("MainMenuItem_000").WaitUntil(() => Stage.Sees("_txtQuestPlace"));
        Stage.Tap("MainMenuItem_001").WaitUntil(() => !Stage.Sees("_txtQuestPlace") && !Stage.Sees("errands"));
    }

    [Fact]
    public void A_tap_opens_the_book_that_was_shown_although_another_came_out()
    {
        // At first only "old" is out. The clock then passes the release of "new" while the page
        // stays open, and a tap on "old" must still open "old", not whatever now holds its place
        // in the list.
        SetBooks($$"""
            {"type":3,"list":[{"id":1,"title":"old","desc":"about the old","release_time":1,"release_type":1,"quest_list":[]},
              {"id":2,"title":"new","desc":"about the new","release_time":{{Now + 600}},"release_type":1,"quest_list":[]}]}
            """);
        OpenPage(PanelScenario.ScenarioType.Event);
        Stage.WaitUntil(() => Stage.Sees("old"));
        DataManager.setServerTime(Now + 700);
        Stage.Tap("old").WaitUntil(() => Stage.Sees("about the old"));
    }

    [Fact]
    public void Both_parts_of_a_chain_story_say_which_they_are()
    {
        // This replaces the constructor's episodes with two campaigns whose names differ only in
        // the number of the part. Both names must be seen whole.
        DataManager.episode.createEpisodeList((Dictionary<string, object?>)Json.Deserialize($$"""
            {"episodeinfo":[{"type":{{(int)QuestType.Campaign}},"id":2,"episode":[{"name":"白衣第１部","quest":[11,12]}]},
              {"type":{{(int)QuestType.Campaign}},"id":3,"episode":[{"name":"白衣第２部","quest":[21,22]}]}]}
            """)!);
        OpenPage(PanelScenario.ScenarioType.Campaign);
        Stage.WaitUntil(() => Stage.Sees("白衣第１部") && Stage.Sees("白衣第２部"));
    }

    [Fact]
    public void The_finale_is_read_again_only_after_it_was_fought()
    {
        // Quest 336011 opens once 331011 is reached, which is finished, while 336011 itself is
        // not. Both therefore stand in the chapter, but only the first can be played again, hence
        // true and then false.
        var table = Enumerable.Range(0, (int)QuestType.Max).Select(_ => (object?)new List<object?>()).ToList();
        table[(int)QuestType.Main] = Json.Deserialize("""
            [{"quest_id":331011,"v3":true,"hero":1,"story":1,"episode":1,"chapter":1,"name":"last","chapter_list":[1]},{"quest_id":336011,"v3":true,"hero":0,"story":1,"episode":2,"name":"finale","chapter_list":[1]}]
            """);
        DataManager.quest.createQuestDigest(table);
        DataManager.quest.V3MainConstantData.SetServerData((Dictionary<string, object?>)Json.Deserialize("""{"final_quest_ids":[331011]}""")!);
        DataManager.questRoute.FromJSONDictionary((Dictionary<string, object?>)Json.Deserialize("""{"quest_route":[{"quest_id":331011},{"quest_id":336011,"must_reachi_1":331011}]}""")!);
        DataManager.quest.UpdateV3MainQuestCurrent((List<object?>)Json.Deserialize("""[{"id":331011,"easy":{"finished":true}},{"id":336011,"easy":{}}]""")!);
        DataManager.episode.createV3EpisodeList((Dictionary<string, object?>)Json.Deserialize("""{"v3_episodeinfo":[{"hero":1,"story":1,"name":"chapter","quest":[331011,336011]}]}""")!);
        OpenPage(PanelScenario.ScenarioType.MainStory, part: 3);
        Stage.Tap("赫利歐斯篇").Tap("chapter").WaitUntil(() => Stage.Sees("finale"));
        Assert.Equal([true, false], World.FindAll<MainMenuItem>().Where(row => row.IsLive).OrderBy(row => row.GetIndex()).Select(row => row.IsDramaPlayable()));
    }

    /// <summary>
    /// Takes the inside of the book list, one or more JSON objects with commas between them, and
    /// sets the clock that decides which of them are out.
    /// </summary>
    static void SetBooks(string books)
    {
        DataManager.setServerTime(Now);
        DataManager.booklist.FromJSONDictionary((Dictionary<string, object?>)Json.Deserialize($$"""{"booklist":[{{books}}]}""")!);
    }

    /// <summary>
    /// Opens the book and turns to one page. Only a test of the main story gives a part; for the
    /// others the target is set to -1, which also clears what an earlier test left in the static
    /// field.
    /// </summary>
    void OpenPage(PanelScenario.ScenarioType kind, int part = -1)
    {
        Answers["/user/book"] = """{"res":0}""";
        DataManager.user.player!.clientFlag = (int)USER_FLAGS.READ_SCENARIO_GUIDE;
        Stage.Load("Option").Tap("劇情一覽").WaitUntil(() => Stage.Sees("第１部*"));
        PanelMainStory._targetMainStory = part;
        // The page is chosen only after the main target is set, and after the wait has shown that
        // the book is open.
        World.Find<SeqOption>()!.SelectScenario(kind);
    }

    [Fact]
    public void An_area_that_waits_for_a_quest_names_it_until_it_is_cleared()
    {
        DataManager.map.createAreaInfo((Dictionary<string, object?>)Json.Deserialize("""
            {"world":[],"place":[],"route":[],"place_bg":[],"chara_place":[],"area":[{"areaId":7,"worldId":1,"name":"岸","tex":"","rank":0,"open":0}]}
            """)!);
        // Quest 3 is placed in area 7 as episode 2, from which the text "岸 2話通關開放" is put
        // together: the name of the area, then the episode.
        var quest = DataManager.quest.findDigest(3)!;
        (quest.area_id, quest.episode) = (7, 2);
        var condition = new AreaOpenCondition(_clearQuestId: 3);
        Assert.Equal((false, "岸 2話通關開放"), (condition.IsReleased(), condition.GetConditionText()));

        DataManager.quest.CheckQuestFinished(Json.Deserialize("""[{"quest_id":3,"type":2}]"""));
        // The same condition is asked again, so it has to look at the quest's state at each call
        // and not only when it is made.
        Assert.True(condition.IsReleased());
    }

    /// <summary>
    /// One slash with something on either side is accepted. An empty part, a second slash, a letter
    /// such as 字 and a first part of 36 characters are each refused.
    /// </summary>
    [Theory]
    [InlineData("a/b", true)]
    [InlineData("/b", false)]
    [InlineData("a/", false)]
    [InlineData("a/b/c", false)]
    [InlineData("字/b", false)]
    [InlineData("123456789012345678901234567890123456/b", false)]
    public void A_gift_code_has_two_parts(string text, bool isAccepted) => Assert.Equal(isAccepted, PanelSerialCodeEntryDialog.IsAccepted(text));

    /// <summary>
    /// Makes a quest list as the server would send it. Each quest is named after its number, so
    /// Quests(11, 12) gives "q11" and "q12", the names the tests look for.
    /// </summary>
    static object? Quests(params int[] ids) =>
        Json.Deserialize($"[{string.Join(',', ids.Select(id => $$"""{"quest_id":{{id}},"name":"q{{id}}","chapter_list":[1]}"""))}]");
}
