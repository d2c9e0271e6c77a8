using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>The game's own client in the sample world: what the server sends must fill its stores, and the story must have no gap.</summary>
public sealed class ClientSessionTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;
    readonly GameServer _server;
    readonly Stage _stage = Stage.Open();
    readonly HttpTraffic _traffic = new();

    public ClientSessionTests()
    {
        DataManager.Reset();
        _traffic.HoldGame();
        // Tables are read beside the game.
        _stage.Pace = TimeSpan.FromMilliseconds(1);
        _server = GameServer.Start(new() { DataFolder = _folder, BundleFolder = TestWorld.Bundles });
        _server.Prepared.Wait();
        ServerProvider.ServerHost = _server.Address;
        DataManager.CreateInstance();
    }

    public void Dispose()
    {
        _stage.Dispose();
        _traffic.Dispose();
        World.Reset();
        DataManager.Reset();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void A_new_player_can_play_the_story_to_its_end()
    {
        DP_RESULT? login = null;
        DataManager.accessor.startLogin(result => login = result, processError: false);
        WaitUntil(() => login is not null);
        Assert.Equal(DP_RESULT.OK, login);
        var tables = new SettingFiles(isNewGame: false);
        WaitUntil(() => tables.Update2() == SettingFiles.State2.Done);

        Call("/user/all_data");
        var player = DataManager.user.player!;
        Assert.True(player.GetParty(0)!.Length > 0);
        Assert.Equal(player.staminaMax, player.staminaNow);
        PlayTutorial();
        DataManager.user.player!.heroName = "Namu";
        Assert.Equal("Namu", DataManager.chara.get(charaParameter.HERO_CID_4)!.name);

        var world = new GameWorld(Path.Combine(AppContext.BaseDirectory, "world"));
        var story = world.Quests.Values.Where(quest => quest.Type == QuestRow.Main && quest.quest_id != world.Newcomer.tutorial_quest && !DataManager.quest.isCleared(quest.quest_id)).ToList();
        while (story.Count > 0)
        {
            DataManager.quest.updateMap();
            var next = story.Find(quest => DataManager.quest.isPlayable(quest.quest_id));
            Assert.True(next is not null, "Nothing leads to " + string.Join(", ", story.Select(quest => $"{quest.quest_id} {quest.name}")));
            for (var step = 0; step < (next.v3 ? 1 : next.Steps); step++)
                PlayStep(next, step);
            story.Remove(next);
        }

        var patrol = world.Quests.Values.First(quest => quest.Type == (int)QuestType.Free);
        PlayStep(patrol, 0);
        PlayStep(patrol, 0);
        Assert.Equal([1], DataManager.clientData.questUpdateTreasure);
    }

    /// <summary>Every step as its screens end it: most by a call, some by a battle.</summary>
    void PlayTutorial()
    {
        while (TutorialStep is <= 20 and var step)
        {
            if (step is 2 or 3 or 6 or 8 or 10 or 13 or 15 or 17 or 18)
            {
                Call($"/tutorial/entry?tid={step}&pt=0");
                Call("/quest/result?qid=0&res=1&bt=3000&time=3.50&d=1&s=1&wn=1");
            }
            else
                Call($"/tutorial?tid={step}&s=0");
            Assert.True(TutorialStep > step);
        }
        DataManager.quest.CheckQuestFinished(Call("/user/all_data")["finished_quest"]);
    }

    static int TutorialStep => DataManager.user.player!.tutorial;

    void PlayStep(QuestRow quest, int step)
    {
        _server.Clock.Now += 86400;
        if (quest.route_treasure.ElementAtOrDefault(0) is { } treasure && step == treasure.pre + 1)
        {
            Call($"/quest/treasure?type={quest.Type}&qid={quest.quest_id}");
            return;
        }
        DataManager.quest.enterQuest(quest.quest_id, clearFixHelper: true);
        DataManager.clientData.selectedQuestDigest = DataManager.quest.lastPlayedQuest;
        DataManager.clientData.questUpdateClear = false;
        var generation = quest.v3 ? "v3_" : quest.qversion == 4 ? "v4_" : "";
        Call($"/quest/{generation}entry?type={quest.Type}&qid={quest.quest_id}&fid=-1&htype=0&lv=0&ds=0&pt=0");
        Call($"/quest/{generation}result?qid={quest.quest_id}&res=1&bt=3000&lv=0&time=3.50&d=1&s=1&wn=1");
        // Without these marks the map wouldn't show what the battle has changed.
        Assert.Equal(quest.Type == QuestRow.Main, DataManager.clientData.questUpdateClear);
    }

    Dictionary<string, object?> Call(string path)
    {
        Dictionary<string, object?>? answer = null;
        DataManager.accessor.StartRoutine(DataAccessor.provider!.callAPI_NoMasterCheck(path, data => answer = data, null, ErrorRetry.Never));
        WaitUntil(() => answer is not null);
        Assert.True(DataAccessor.getAPIResult(answer) == DP_RESULT.OK, $"{path}: {DataAccessor.getAPIResult(answer)}");
        DataAccessor.dispatchServerData(answer);
        return answer!;
    }

    void WaitUntil(Func<bool> condition) => _stage.WaitUntil(condition, 300);
}
