namespace Veylorn.Tests;

public sealed class StoryBookTests : ServerTest
{
    public StoryBookTests() : base("Map")
    {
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
        DataManager.episode.mergeQuestInfo(DataManager.quest);
    }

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
        Assert.False(Stage.Back().Sees("Close"));
        Stage.WaitUntil(() => !Stage.Sees("CLEAR!")).WaitUntil(() => Stage.Sees(then));
        Stage.WaitUntil(() => Scenes.Current == "Map");
        Assert.Equal(-1, PanelMainStory._targetQuestID);
    }

    [Fact]
    public void An_event_that_is_asked_for_in_the_open_book_is_a_leaf_away()
    {
        Answers["/user/book"] = """{"res":0}""";
        Stage.Load("Option").WaitUntil(() => Stage.Sees("劇情一覽"));
        var book = World.Find<SeqOption>();
        SeqOption.ShowSelectedQuest(QuestType.Event, 1);
        Stage.WaitUntil(() => Stage.Sees("PanelVeylorn"), Patience);
        Assert.Same(book, World.Find<SeqOption>());
    }

    [Fact]
    public void An_area_that_waits_for_a_quest_names_it_until_it_is_cleared()
    {
        DataManager.map.createAreaInfo((Dictionary<string, object?>)Json.Deserialize("""
            {"world":[],"place":[],"route":[],"place_bg":[],"chara_place":[],"area":[{"areaId":7,"worldId":1,"name":"岸","tex":"","rank":0,"open":0}]}
            """)!);
        var quest = DataManager.quest.findDigest(3)!;
        (quest.area_id, quest.episode) = (7, 2);
        var condition = new AreaOpenCondition(_clearQuestId: 3);
        Assert.Equal((false, "岸 2話通關開放"), (condition.IsReleased(), condition.GetConditionText()));

        DataManager.quest.CheckQuestFinished(Json.Deserialize("""[{"quest_id":3,"type":2}]"""));
        Assert.True(condition.IsReleased());
    }

    [Theory]
    [InlineData("a/b", true)]
    [InlineData("/b", false)]
    [InlineData("a/", false)]
    [InlineData("a/b/c", false)]
    [InlineData("字/b", false)]
    [InlineData("123456789012345678901234567890123456/b", false)]
    public void A_gift_code_has_two_parts(string text, bool isAccepted) => Assert.Equal(isAccepted, PanelSerialCodeEntryDialog.IsAccepted(text));

    static object? Quests(params int[] ids) =>
        Json.Deserialize($"[{string.Join(',', ids.Select(id => $$"""{"quest_id":{{id}},"name":"q{{id}}","chapter_list":[1]}"""))}]");
}
