/*
 * Checks single rules of the map: the order of quests in a town, travel, AP costs and boosts,
 * opening routes, story notices, refused entries, timed quests and the counting of points. The
 * constructor resets the sequence and loads a small map of two areas, on which the tests for
 * travel, routes and stories rely. Several tests also write to the shared DataManager before they
 * call the code, and those with animations or server answers wait for a condition before they look
 * at the result.
 */
namespace Veylorn.Tests;

/// <summary>The rules of the first map that its roads don't reach.</summary>
public sealed class FirstMapTests : CallTest
{
    public FirstMapTests()
    {
        // Places 1 and 3 share x 0, so the route between them has no length, while the one from 1
        // to 2 measures 300. Place 3 also has no name.
        SequenceManager.Reset();
        DataManager.map.createAreaInfo(Table("""
            {"world":[],"place_bg":[],"chara_place":[],"area":[{"areaId":1,"name":"平原"},{"areaId":2,"name":"丘"}],
             "place":[{"areaId":1,"placeId":1,"name":"鎮","x":0},{"areaId":1,"placeId":2,"name":"港","x":300},{"areaId":1,"placeId":3,"x":0},{"areaId":2,"placeId":1,"name":"站"}],
             "route":[{"areaId":1,"from":1,"to":2},{"areaId":1,"from":1,"to":3}]}
            """));
    }

    [Fact]
    public void A_town_lists_the_main_quest_then_the_weighted_ones_then_the_others_by_kind()
    {
        var names = PanelTown.RowNames(
        [
            new() { quest_id = 9, type = QuestType.Chara }, new() { quest_id = 8, type = QuestType.Free }, new() { quest_id = 7, type = QuestType.Side },
            new() { quest_id = 6, type = QuestType.Free, sort = 5 }, new() { quest_id = 5, type = QuestType.Other, sort = 5 },
            new() { quest_id = 4, type = QuestType.Free, sort = 1 }, new() { quest_id = 10, type = QuestType.Main },
        ]);
        // The names are compared as plain text, so they must carry the order themselves: the main
        // quest 10, then weight 5 (quests 5 and 6) before weight 1 (quest 4), then Side, Free and
        // Chara.
        Assert.Equal([10, 5, 6, 4, 7, 8, 9], names.OrderBy(name => name.Value, StringComparer.Ordinal).Select(name => name.Key));
    }

    [Theory]
    [InlineData(5, 3, 5)]
    [InlineData(37, -1, -1)]
    [InlineData(39, -1, -1)]
    [InlineData(40, 2, -1)]
    public void Whoever_goes_to_a_town_here_finds_a_later_maps_town_again_but_has_left_a_mode(int area, int town, int remains)
    {
        var here = DataManager.map.getAreaInfo(1)!;
        here.enable = here.getPlace(1)!.enable = true;
        (DataManager.clientData.lastAreaID, DataManager.clientData.lastTownID) = (area, town);
        SequenceManager.GoToPlace(1, 1);
        // Area 5 is still remembered after the journey to area 1, but 37, 39 and 40 are replaced
        // by -1, whether or not a town was stored with them.
        Assert.Equal(remains, DataManager.clientData.lastAreaID);
    }

    [Fact]
    public void A_description_finds_a_path_only_in_its_own_direction_and_outlives_an_empty_one()
    {
        var area = new AreaMapInfo();
        area.CreateAreaInfo(7, """
            {"AreaMapInfo":[{"id":1,"maptex":"plain","landmarks":[{"placeid":1,"xpos":30,"ypos":-5}],"path":[{"fromid":1,"toid":2,"dist":80,"rot":45}]}]}
            """);
        // An empty list must not wipe what area 7 has loaded, so the id and the texture name stay.
        area.CreateAreaInfo(8, """{"AreaMapInfo":[]}""");
        Assert.Equal((7, "plain"), (area._currentID, area.GetMapTextureName()));
        Assert.Equal((30, 80, 45), (area.GetPathInfo(1, 2, out var dist, out var rot).X, dist, rot));
        // The path is stored from 1 to 2. Asked for from 2 to 1, it is not turned round but
        // answered with zeros.
        Assert.Equal((0, 0), (area.GetPathInfo(2, 1, out dist, out _).X, dist));
    }

    /// <summary>
    /// What counts is the rest of the division: 250 seconds at 180 each leave 70, shown as 1:10. A
    /// rest of zero shows the whole period, 3:00, and a period of zero must not end in a division
    /// by zero.
    /// </summary>
    [Theory]
    [InlineData(250, 180, " 1:10")]
    [InlineData(360, 180, " 3:00")]
    [InlineData(500, 0, " 0:20")]
    public void The_bar_counts_down_to_the_next_ap(int toFull, int period, string text) => Assert.Equal(text, PanelGameInfo.TimeToNextAp(toFull, period));

    [Fact]
    public void The_cost_is_cut_to_a_whole_number_before_the_boost_multiplies_it()
    {
        var quest = new QuestDigest { quest_id = 7, stamina = 7 };
        DataManager.various.ToObject(Table("""{"list":[{"start":0,"end":2000000000,"quest_list":[{"quest_id":7}],"param":{"ap":1.5}}]}""")["list"]);
        (ApBoostDialog.ApBoostQuest, ApBoostDialog.ApBoostRate) = (quest, 2);
        // 7 times 1.5 is 10.5, cut to 10 and then doubled to 20; multiplying first would give 21.
        Assert.Equal((10, 20), (SeqMap.ApOf(quest), SeqMap.BoostedApOf(quest)));
    }

    /// <summary>
    /// With enough points the maximum over the cost is rounded up: 50 over 40 allows 2. Few points
    /// lower the bound, 10 allowing 2 and 11 allowing 3 at a cost of 10. A quest that costs nothing
    /// stays at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 50, 600, 1)]
    [InlineData(10, 50, 600, 5)]
    [InlineData(40, 50, 600, 2)]
    [InlineData(10, 50, 10, 2)]
    [InlineData(10, 50, 11, 3)]
    [InlineData(101, 50, 600, 1)]
    public void A_boost_is_bounded_by_the_ap_maximum_and_the_points(int cost, int maximum, int points, int rate) =>
        Assert.Equal(rate, ApBoostDialog.getMaxRate(cost, maximum, points));

    /// <summary>
    /// On the route of 300 a ratio of 0.1 would give 30, but the margin lifts the edge to 70; half
    /// way it is 150, and a full ratio reaches the very end.
    /// </summary>
    [Theory]
    [InlineData(2, 0.1f, 70)]
    [InlineData(2, 0.5f, 150)]
    [InlineData(2, 1, 300)]
    [InlineData(3, 0.5f, 0)]
    public void A_route_opens_between_its_margins_even_when_it_has_no_length(int to, float ratio, float edge)
    {
        var path = Resources.Instantiate<MapPath>("2D/Prefab/Map/MapPath", UiRoot.Create())!;
        path.Initialize(DataManager.map.getAreaInfo(1)!.getRoute(1, to)!);
        path.SetOpenPathRatio(ratio);
        // The edge moves over several frames, so it is read after the animation has ended.
        WaitUntil(() => !path.IsAnimating());
        Assert.Equal(edge, path.GetCurrentEdgePos().X, 0.01f);

        path.SetOpenPathRatio(0);
        Assert.DoesNotContain(path.Object.GetAllBelow<Sprite>(), line => line.Enabled);
    }

    /// <summary>
    /// Quest 2 follows 1 in the same place, so nothing is said. Quest 3 lies in another town of the
    /// area and 4 in another area, which is then named too. Quest 4 is the last of its episode, and
    /// 5 belongs to none.
    /// </summary>
    [Theory]
    [InlineData(1, null)]
    [InlineData(2, "下一個外傳在港發生了！")]
    [InlineData(3, "下一個外傳在「丘」的站發生了！")]
    [InlineData(4, null)]
    [InlineData(5, null)]
    public void A_story_says_where_it_goes_on_unless_that_is_here_or_nowhere(int played, string? text)
    {
        DataManager.quest.createQuestDigest((List<object?>)Table("""
            {"list":[[],[],[],[],[],[],[],[
              {"quest_id":1,"area_id":1,"place_id":1,"chapter_list":[1]},{"quest_id":2,"area_id":1,"place_id":1,"chapter_list":[1]},
              {"quest_id":3,"area_id":1,"place_id":2,"chapter_list":[1]},{"quest_id":4,"area_id":2,"place_id":1,"chapter_list":[1]},
              {"quest_id":5,"area_id":1,"place_id":1,"chapter_list":[1]}]]}
            """)["list"]!);
        DataManager.episode.createEpisodeList(Table("""{"episodeinfo":[{"type":7,"id":1,"episode":[{"quest":[1,2,3,4]}]}]}"""));
        Assert.Equal(text, NextQuestNotice.AfterSide(DataManager.quest.findDigest(played)!) is { } notice ? StringUtil.RemoveBBCode(notice.Text) : null);
    }

    [Theory]
    [InlineData(508, "任務已結束，\n無法出擊。")]
    [InlineData(510, "[c][D61900]網頁錯誤[/c][-]\n任務進行失敗了。\n請再次重新選擇。\n(Err:510)")]
    public void A_refused_entry_is_explained_and_leaves_no_quest_to_come_back_to(int code, string text)
    {
        // lastQuestID starts as 7, so the -1 at the end proves that the refusal has cleared it.
        var (client, entered) = (DataManager.clientData, false);
        (client.selectedQuestDigest, client.lastQuestID, Server.Answer) = (new() { quest_id = 7 }, 7, $$"""{"res":{{code}}}""");
        MapCommonUtil.ExecQuestRequest(QuestType.Free, 7, 0, () => entered = true, null);
        WaitUntil(() => World.Find<SystemWindow>() is not null);

        Assert.Contains("qid=7&fid=-1&htype=0", Server.Take());
        Assert.Equal((text, -1, false), (World.Find<SystemWindow>()!.Object.Find("_message")!.Get<Label>()!.Text, client.lastQuestID, entered));
    }

    [Fact]
    public void A_timed_quest_opens_and_closes_under_the_players_eyes()
    {
        var root = UiRoot.Create();
        var (owner, row) = (root.Add<Owner>(), Resources.Instantiate<QuestListItem>(QuestListItem.TemplatePath, root)!);
        var quest = new QuestDigest { quest_id = 7, type = QuestType.Other, flag = new() { time = new() { start = Now + 10, end = Now + 20 } } };
        row.InitQuestItem(root.Add<MapTextureManager>(), root, quest, 0);
        foreach (var (seconds, chosen) in new[] { (0, 0), (11, 1), (21, 1) })
        {
            At(Now + seconds);
            World.RunFrame();
            row.Execute();
            // Chosen adds up over the rounds: 0 before the start, 1 while the quest is open, and
            // still 1 after its end because that tap no longer counts.
            Assert.Equal(chosen, owner.Chosen);
        }
    }

    [Fact]
    public void Points_wait_a_second_and_count_up_to_their_cap()
    {
        var root = UiRoot.Create();
        var (gain, total) = (new SceneObject("Gain", root).Add<Label>(), new SceneObject("Total", root).Add<Label>());
        var count = new PointAddEffect<SceneObject> { _preBattleMedal = 9_900 };
        Assert.True(count.init(root, gain, total, "×", 10_100, 4));
        Assert.False(count.init(gain.Object, gain, total, "×", 10_100, 4));

        var shown = Enumerable.Range(0, 150).Select(_ =>
        {
            World.RunFrame();
            count.update(root, total, "×");
            return total.Text;
        }).ToList();
        // The gain is the full difference of 200, although the total stops at 9,999 instead of
        // 10,100. Frame 25 still shows the old total because the count has not begun.
        Assert.Equal(("+200", "×9,900", "×9,999"), (gain.Text, shown[25], shown[^1]));
    }

    sealed class Owner : Component
    {
        public int Chosen;

        /// <summary>
        /// No code calls this directly, yet the row's Execute raises the count, so it is reached by
        /// its name; renaming it would break the test above.
        /// </summary>
        void SelectQuest(QuestDigest quest) => Chosen++;
    }
}
