/*
 * Checks what the story chart does when it opens just after a quest was won. WinFirst writes the
 * quests, their routes and the given tree into the shared DataManager and marks quest 1 as won. It
 * must run before the "StoryChart" scene is loaded.
 */
namespace Veylorn.Tests;

public sealed class StoryChartTests() : ServerTest("Map")
{
    [Fact]
    public void After_a_gathering_only_those_go_on_whose_story_does()
    {
        // Cells 1 and 3 are both gatherings, but only cell 1 has a quest that was won, and cell 2
        // holds the quest it leads to. So the first two icons are active and the third, with quest
        // -1, is not.
        WinFirst(isGathering: true, """
            {"hero_id":1,"cell":1,"story":1,"gathering":1,"quest_ary":[1]},{"hero_id":1,"cell":2,"story":1,"quest_ary":[2]},
            {"hero_id":1,"cell":3,"story":1,"gathering":1,"quest_ary":[-1]}
            """);

        Stage.Load("StoryChart").WaitUntil(() => World.FindAll<PanelStoryChartIcon>().Any(icon => icon.IsPlayDrawLine), seconds: 20);

        // The icons are sorted by object name, so that the three expected values meet cells 1, 2
        // and 3 in turn.
        Assert.Equal([true, true, false], World.FindAll<PanelStoryChartIcon>().OrderBy(icon => icon.Object.Name).Select(icon => icon.Object.Find("_nullActive")!.Active));
        Assert.DoesNotContain(World.FindAll<PanelV3CharaIcon>(), hero => hero.hero_id > 1);
    }

    [Fact]
    public void The_way_into_a_chapter_beyond_the_chart_ends_at_its_edge()
    {
        // The next quest lies in story 14, while the chart opens on story 13.
        WinFirst(isGathering: false, """{"hero_id":1,"cell":1,"story":13,"quest_ary":[1]},{"hero_id":1,"cell":9,"story":14,"quest_ary":[2]}""");
        var lowest = 0f;
        Stage.Load("StoryChart").WaitUntil(() => Scenes.Current == "StoryChart").WaitUntil(() =>
        {
            // The lowest point is gathered at each look, because the layer is gone once the scene
            // has changed. It must reach -1500 exactly: less would stop short of the edge, more
            // would run past it.
            lowest = Math.Min(lowest, World.Find("Layer")?.LocalY ?? 0);
            return Scenes.Current != "StoryChart";
        }, seconds: 30);
        Assert.Equal(-1500, lowest);
    }

    /// <summary>The first hero has just won quest 1, which leads to quest 2.</summary>
    static void WinFirst(bool isGathering, string tree)
    {
        // One list for each quest type, as the digest is read by type. Only the main list is
        // filled.
        var quests = Enumerable.Range(0, (int)QuestType.Max).Select(_ => (object?)new List<object?>()).ToList();
        quests[(int)QuestType.Main] = Json.Deserialize($$"""
            [{"quest_id":1,"v3":true,"hero":1,"is_gathering":{{(isGathering ? "true" : "false")}},"chapter_list":[1]},{"quest_id":2,"v3":true,"hero":1,"chapter_list":[1]}]
            """);
        DataManager.quest.createQuestDigest(quests);
        DataManager.questRoute.FromJSONDictionary(Table("""{"quest_route":[{"quest_id":1},{"quest_id":2,"must_reachi_1":1}]}"""));
        DataManager.questTree.FromJSONDictionary(Table($$"""{"quest_tree":[{{tree}}]}"""));
        // Quest 1 is finished and quest 2 is there but not finished, so the step from 1 to 2 is
        // the one the chart has to show.
        DataManager.quest.UpdateV3MainQuestCurrent((List<object?>)Json.Deserialize("""[{"id":1,"easy":{"finished":true}},{"id":2,"easy":{}}]""")!);
        (DataManager.clientData.selectedQuestDigest, DataManager.clientData.questUpdateStoryChart) = (DataManager.quest.findDigest(1), true);
        SequenceManager.SetPrefsSequenceMap(1);
        LocalSettings.Set("ForceJumpV4", 1);
    }

    static Dictionary<string, object?> Table(string json) => (Dictionary<string, object?>)Json.Deserialize(json)!;
}
