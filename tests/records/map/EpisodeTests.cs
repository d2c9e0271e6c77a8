/*
 * Checks how quests are placed into campaign, side, collaboration and main stories, and how those
 * stories are ordered, titled and released. The constructor loads the quests and then three
 * episode tables, one for the older stories and one each for v3 and v4. The tests then look up
 * quests by id in that shared data or feed progress through Store.
 */
namespace Veylorn.Tests;

public class EpisodeTests : QuestTest
{
    static daEpisode Episodes => DataManager.episode;

    public EpisodeTests()
    {
        Load((QuestType.Campaign, """{"quest_id":1},{"quest_id":2}"""),
            (QuestType.Side, """{"quest_id":31},{"quest_id":32,"name":"外傳"},{"quest_id":33}"""),
            (QuestType.Main, string.Join(',', Enumerable.Range(100, 22).Select(id => $$"""{"quest_id":{{id}}}""")) + """,{"quest_id":300,"v3":true},{"quest_id":400,"qversion":4}"""));
        // Eleven episodes of two quests each: episode i holds quests 100 + 2i and 101 + 2i, so 109
        // is the second quest of episode 4.
        var main = string.Join(',', Enumerable.Range(0, 11).Select(i => $$"""{"name":"第{{i}}話","quest":[{{100 + 2 * i}},{{101 + 2 * i}}]}"""));
        Episodes.createEpisodeList(Table($$"""
            {"episodeinfo":[
              {"id":5,"type":1,"episode":[{"quest":[1]}]},{"id":3,"type":1,"episode":[{"name":"鎖","quest":[2]}]},
              {"id":9,"type":7,"episode":[{"name":"離","quest":[31,32]}]},{"id":8,"type":7,"collabo":true,"episode":[{"quest":[33]}]},
              {"id":0,"type":2,"episode":[{{main}}]}]}
            """));
        Episodes.createV3EpisodeList(Table("""{"v3_episodeinfo":[{"story":12,"hero":2,"quest":[301]},{"story":3,"hero":2,"quest":[300]}]}"""));
        Episodes.createV4EpisodeList(Table("""{"v4_episodeinfo":[{"id":1,"type":2,"episode":[{"name":"序","quest":[400]}]}]}"""));
    }

    /// <summary>
    /// For the side story the index is the story's own id, 9, and not a position. The step counts
    /// quests inside an episode from 0.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 0, 0, "鎖")]
    [InlineData(32, 9, 9, 1, "離")]
    [InlineData(109, 0, 4, 1, "第4話")]
    [InlineData(300, 0, 2, 0, "３章")]
    [InlineData(400, 1, 0, 0, "序")]
    public void A_quest_has_its_place_in_the_story_of_its_generation(int quest, int id, int index, int step, string name)
    {
        var desc = Episodes.getEpisodeDesc(quest)!;
        Assert.Equal((id, index, step, name), (desc.id, desc.index, desc.step, desc.name));
    }

    [Fact]
    public void Stories_come_in_order()
    {
        // The table gives 5 before 3, so the order comes from sorting by id. Stories 9 and 8 share
        // type 7, and only the collabo flag separates them.
        Assert.Equal([3, 5], Episodes.getCampaginEpisode().Select(story => story.id));
        Assert.Equal((9, 8), (Episodes.getSideStoryEpisode().Single().id, Episodes.getCollaboStoryEpisode().Single().id));
        Assert.Equal(["３章", "１２章"], Episodes.getV3MainEpisode(2)!.Select(chapter => chapter.name));
        // A hero without chapters gives an empty list, but hero 0 gives null, so callers must
        // handle both.
        Assert.Empty(Episodes.getV3MainEpisode(3)!);
        Assert.Null(Episodes.getV3MainEpisode(0));
    }

    /// <summary>
    /// The second part starts at episode 10: quest 119 closes episode 9 and quest 120 opens episode
    /// 10. A quest outside the main story gives 0.
    /// </summary>
    [Theory]
    [InlineData(119, 1)]
    [InlineData(120, 2)]
    [InlineData(1, 0)]
    public void The_main_story_has_two_parts(int quest, int part) => Assert.Equal(part, Episodes.getMainBlockNo(quest));

    [Fact]
    public void Stories_are_released_by_their_first_quests()
    {
        Assert.False(Episodes.IsV2MainScenarioReleased() || Episodes.IsSideStoryReleased() || Episodes.IsCollaboStoryReleased());
        // Quest 33 opens the collaboration story and 120, the first quest of the second part,
        // opens the main scenario. Quest 31 is not in the list, so the side story stays closed.
        Store.CheckQuestFinished(List("""{"quest_id":33,"type":7},{"quest_id":120,"type":2}"""));
        Assert.True(Episodes.IsV2MainScenarioReleased() && Episodes.IsCollaboStoryReleased());
        Assert.False(Episodes.IsSideStoryReleased());
    }

    [Fact]
    public void Episodes_take_their_titles_from_the_quests()
    {
        Episodes.mergeQuestInfo(Store);
        // Quest 31 was loaded without a name and gets the fallback title.
        Assert.Equal("No Name,外傳", string.Join(",", Episodes.getSideStoryEpisode()[0].episode![0].title!));
        Assert.True(Episodes.isLastEpisode(32) && !Episodes.isLastEpisode(31));
    }

    [Fact]
    public void A_story_without_a_type_spoils_the_table() =>
        Assert.Throws<InvalidDataException>(() => Episodes.createEpisodeList(Table("""{"episodeinfo":[{"id":1}]}""")));
}
