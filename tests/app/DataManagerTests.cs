/*
 * Checks the hub that holds the game's shared data: how it is created, how it keeps its id, and
 * how it swaps or clears tables. The hub is static, so the constructor resets it before a test and
 * Dispose resets it again together with the world and the settings. Without that, one test's
 * tables or id would show up in the next.
 */
namespace Veylorn.Tests;

public sealed class DataManagerTests : IDisposable
{
    public DataManagerTests() => DataManager.Reset();

    public void Dispose()
    {
        DataManager.Reset();
        World.Reset();
        LocalSettings.Open(null);
    }

    [Fact]
    public void The_hub_is_made_once_and_knows_its_device()
    {
        Assert.False(DataManager.isInitialize);
        DataManager.CreateInstance();
        var (accessor, id) = (DataManager.accessor, DataManager.UUID);
        DataManager.CreateInstance();
        Assert.True(DataManager.isInitialize && DataManager.EnableUUID);
        Assert.Same(accessor, DataManager.accessor);
        Assert.True(accessor.Object.Survives);

        // Reset forgets the hub but not the stored id, so the new hub answers with the same UUID
        // until IssueUUID replaces it.
        DataManager.Reset();
        DataManager.CreateInstance();
        Assert.Equal(id, DataManager.UUID);
        DataManager.IssueUUID();
        Assert.NotEqual(id, DataManager.UUID);
    }

    [Fact]
    public void Battle_music_has_a_list_of_its_own_until_the_table_comes()
    {
        Assert.Equal("BGM_BOSS_03", DataManager.getBttleBGMFromID(7)!._mainLoop);
        // The given table replaces the built-in list as a whole: it holds id 1 alone, so 7, found
        // just before, now gives null.
        DataManager.setBattleBGMTable([new() { _bgmID = 1 }]);
        Assert.Null(DataManager.getBttleBGMFromID(7));
    }

    [Fact]
    public void A_login_starts_with_empty_headquarters()
    {
        var (old, map) = (DataManager.headquarters, DataManager.map);
        DataManager.ClearAll();
        Assert.NotSame(old, DataManager.headquarters);
        Assert.Same(map, DataManager.map);
    }

    [Fact]
    public void Tips_and_stories_come_as_texts()
    {
        DataManager.loadTipsData("""{"tips":[{},{}]}""");
        DataManager.loadStoryData("""{"story":[{"section":1,"chapter":2,"text":"前情"}]}""");
        Assert.Equal((2, "前情"), (DataManager.tips.tipsList!.Length, DataManager.story.GetText(1, 2)));
        // Null leaves the two tips in place, while unreadable story text empties the list to null.
        DataManager.loadTipsData(null);
        DataManager.loadStoryData("broken");
        Assert.Equal((2, null), (DataManager.tips.tipsList!.Length, DataManager.story.storyList));
    }
}
