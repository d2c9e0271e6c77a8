/*
 * Opens event, search and tower windows over sample data and checks what they show or answer.
 * Where a window reads stored state, the test first shapes it in DataManager, the local settings
 * or the canned server Answers, and only then opens the window. It then calls the window's methods
 * or taps on the Stage, lets frames run, and looks at texts, object bounds or callbacks.
 */
using Veylorn.Desktop;

namespace Veylorn.Tests;

/// <summary>What the events' windows can do although no button of theirs asks for it.</summary>
public sealed class EventWindowTests : SampleWorldTest
{
    public EventWindowTests() => DataManager.user.player!.tutorial = 257;

    /// <summary>
    /// Choosing twice must give one answer in either case. With the flag set the second choice adds
    /// none; without it both choices give nothing until OK is tapped under the explanation.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_super_fruit_is_explained_until_the_player_has_read_of_it(bool hasRead)
    {
        var (window, answers) = (Resources.Instantiate<PanelRaidBossWindow>(PanelRaid.Folder + "Panel_RaidBossWindow", Stage.Root)!, new List<PanelRaidBossWindow.SelectType>());
        Answers["/user/set_flag"] = """{"res": 0}""";
        DataManager.user.player!.clientFlag = hasRead ? (int)USER_FLAGS.READ_SUPER_GUTS : 0;
        window.BringIn(answers.Add);

        window.SelectSuperSoul();
        window.SelectSuperSoul();
        if (!hasRead)
        {
            Assert.Empty(answers);
            Stage.WaitUntil(() => Stage.Sees("■關於超氣合果實■")).Tap("Panel_Common > OK");
        }

        Assert.Equal([PanelRaidBossWindow.SelectType.SuperSoul], answers);
    }

    [Fact]
    public void A_limited_find_tells_how_many_are_left()
    {
        DataManager.search.FromJSONDictionary(SampleWorld.Table("explorerlocation"));
        // A limit above 1 keeps the remainder above zero: with val 1 recorded for the find, a
        // limit of 3 has to show as 2 left.
        var area = DataManager.search.explorer_location!.First(static area => area.get_item!.Any(static item => item.limit > 1));
        var find = area.get_item!.First(static item => item.limit > 1);
        DataManager.search.limit = [new() { location_id = area.location, list = [new() { id = find.id, type = find.type, val = 1 }] }];
        LocalSettings.Set("SearchAreaSelectFirstIn", 3);

        PanelSelectSearchArea.Open(Stage.Root, area.location, static _ => { });

        Stage.WaitUntil(() => Stage.Sees($"*(限定{find.limit - 1}個)"));
    }

    [Fact]
    public void An_events_find_without_a_place_of_its_own_stays_behind_the_one_before_it()
    {
        DataManager.search.FromJSONDictionary(SampleWorld.Table("explorerlocation"));
        var area = DataManager.search.explorer_location![0];
        (area.start, area.end) = (1, int.MaxValue);
        // Priorities 1, 0 and 2 go to ids 1, 2 and 3. A plain sort by priority would put id 2
        // first, but it has to stay behind id 1.
        area.get_item = [.. new[] { 1, 0, 2 }.Select(static (place, i) => new SearchItem { type = TreasureKind.item, id = i + 1, limit = 1, priority = place })];
        LocalSettings.Set("SearchAreaSelectFirstIn", 3);

        PanelSelectSearchArea.Open(Stage.Root, area.location, static _ => { });

        Stage.WaitUntil(() => Stage.Sees("【活動限定道具】"));
        // Rows are read from the top down, as a larger Y is higher. Names are turned back into
        // ids; a name that matches none of the three would give 0 and fail the comparison.
        Assert.Equal([1, 2, 3], World.FindAll<MaterialList>().OrderByDescending(static row => row.Object.Position.Y)
            .Select(static row => row.Object.GetBelow<Label>()!.Text).Where(static text => text.EndsWith("(限定1個)", StringComparison.Ordinal))
            .Select(static text => Array.FindIndex([1, 2, 3], id => text.StartsWith(DataManager.item.GetName(id), StringComparison.Ordinal)) + 1));
    }

    [Fact]
    public void A_floor_that_admits_many_homes_shows_them_all()
    {
        var rule = Resources.Instantiate<TowerFloorRule>("2D/Prefab/Tower/TowerFloorRule", Stage.Root)!;
        rule.SetRules([new() { category = LimitBattleType.home, param = new() { border = 2, home = [1, 4, 6, 8, 9, 10] } }]);

        var icons = rule.Object.GetAllBelow<CommonRuleIcon>();
        Assert.Equal(6, icons.Count);
        // The last icon's right edge must end left of the label, so it isn't enough that six icons
        // exist: they have to fit the space.
        Assert.True(Bounds.Of(icons[^1].Object, Stage.Root).Max.X < Bounds.Of(World.Find("_needLabel")!, Stage.Root).Min.X);
    }

    [Fact]
    public void The_details_of_a_search_are_left_when_the_player_has_read_the_notice()
    {
        (DataManager.user.friendList, DataManager.user.FriendListExpire, DataManager.user.player!.friendCnt) = ([], int.MaxValue, 0);
        Answers["/explorer/list"] = """{"res": 0}""";
        DataManager.search.FromJSONDictionary(SampleWorld.Table("explorerlocation"));
        DataManager.user.player.lv = daSearchMaterial.SearchOpenRank;
        foreach (var help in new[] { "SearchMaterialFirstIn", "SearchAreaSelectFirstIn", "SearchDetailFirstIn" })
            LocalSettings.Set(help, 3);
        SequenceManager.ChangeSequence("SearchMaterial");
        WaitForScene("SearchMaterial");
        Stage.Tap("Slot1 > 派遣").Tap(DataManager.search.explorer_location![0].name).Tap("決定").Run(30);

        // The call alone doesn't leave the details. They are still there after 30 frames, and only
        // the tap on 是 takes them away.
        World.Find<PanelSearchMaterial>()!.BackToSearchTop();

        Assert.True(Stage.Run(30).Sees("第1部隊"));
        Stage.Tap("是").WaitUntil(() => !Stage.Sees("第1部隊"));
    }
}
