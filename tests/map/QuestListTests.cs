/*
 * Checks the quest lists of the later maps: sorting of episodes, ticket icons, the rows and titles
 * of events, zooming, the pause after a result and the wording of missions. Most tests instantiate
 * a real template under a fresh UiRoot and read what its labels, sprites or rows show. The event
 * test first fills the shared quest tables, since the town panel builds its rows from them. The
 * nested Flow supplies the smallest sequence with which the base class's pause can be watched.
 */
using System.Numerics;
using static Veylorn.QuestDigest;

namespace Veylorn.Tests;

/// <summary>The rules of the later maps' quest lists that their roads don't reach.</summary>
public sealed class QuestListTests : CallTest
{
    [Fact]
    public void Episodes_go_by_hero_and_then_the_newest_first()
    {
        (int Hero, int Story, int Episode)[] expected = [(1, 2, 1), (1, 1, 2), (1, 1, 1), (2, 3, 1)];
        // Reversed, the input starts in the wrong order, so the sort has to do the work: heroes
        // ascending, stories and episodes descending.
        var groups = expected.Reverse().Select(e => new QuestHeaderData { type = HeaderType.Main, hero = e.Hero, story = e.Story, episode = e.Episode }).ToList();
        groups.Sort(QuestHeaderData.CompareDefault);
        Assert.Equal(expected, groups.Select(group => (group.hero, group.story, group.episode)));
    }

    [Fact]
    public void The_two_exchange_tickets_can_be_told_apart_on_a_row()
    {
        var icon = Resources.Instantiate<QuestListItem>(QuestListItem.TemplatePath, UiRoot.Create())!.Object.GetBelow<RewardItemIcon>()!;
        Assert.NotEqual(SpriteOf(ItemCode.SSR_TRADE_TICKET), SpriteOf(ItemCode.SSR_TRADE_TICKET_BEGINNER));

        string SpriteOf(ItemCode ticket)
        {
            icon.SetIcon(0, new(TreasureKind.item, (int)ticket, 1), QuestType.Free, isClosed: true);
            return icon.Object.GetBelow<Sprite>()!.SpriteName;
        }
    }

    [Fact]
    public void An_event_lists_its_story_among_its_other_quests_and_keeps_the_players_hero_filter()
    {
        const int OtherHero = 5;
        // The digest takes one list per QuestType, found by its number, so the unused kinds need
        // an empty list to keep the others in place.
        var quests = Enumerable.Range(0, (int)QuestType.Max).Select(_ => (object?)new List<object?>()).ToList();
        quests[(int)QuestType.Main] = Json.Deserialize("""[{"quest_id":1,"v3":true,"hero":2,"area_id":36,"place_id":1,"chapter_list":[1]}]""");
        quests[(int)QuestType.Free] = Json.Deserialize("""[{"quest_id":2,"area_id":36,"place_id":1,"chapter_list":[1]}]""");
        DataManager.quest.createQuestDigest(quests);
        DataManager.quest.updateCurrent(RES_TYPE.OTHER_QUEST_LIST, (List<object?>)Json.Deserialize("""[{"id":2}]""")!);
        DataManager.questRoute.FromJSONDictionary(Table("""{"quest_route":[{"quest_id":1}]}"""));
        DataManager.eventAreaInfo.FromJSONDictionary(Table("""{"event_area_info":[{"id":7,"area_id":36,"quest_list":[1,2]}]}"""));
        // Quest 1 belongs to hero 2 and the saved filter asks for hero 5, so a list that obeyed
        // the filter would lack it.
        LocalSettings.Set(MainQuestFilter._playerPrefsMainQuestFilter, OtherHero);
        var place = new daPlaceInfo { areaId = 36, placeId = 1, name = "廣場" };
        place.addQuest(2);

        var root = UiRoot.Create();
        Resources.Instantiate<PanelNormalTown>(PanelNormalTown.TemplatePath, root)!.Initialize(root, place, root.Add<CardResourceManager>());

        Assert.Equal([1, 2], World.FindAll<QuestContentsItem>().Where(row => row.IsLive).Select(row => row.QuestDigest!.quest_id).Order());
        // Showing the event's story must not be bought by overwriting the player's saved choice.
        Assert.Equal(OtherHero, LocalSettings.GetInt(MainQuestFilter._playerPrefsMainQuestFilter));
    }

    /// <summary>
    /// The tables write the break as a backslash and an n. The title of five characters loses it,
    /// and the one of ten gets a real line break there.
    /// </summary>
    [Theory]
    [InlineData("森林與\\n湖畔", "森林與湖畔")]
    [InlineData("森林深處與\\n寂靜的湖畔", "森林深處與\n寂靜的湖畔")]
    public void An_events_banner_breaks_its_title_only_if_that_is_too_long(string title, string shown)
    {
        var banner = Resources.Instantiate<TownBannerItem>("2D/Prefab/Map/Ver3/Town/TownBannerItem", UiRoot.Create())!;
        banner.SetBannerInfo(new EventAreaInfo { title = title }, 0, isChosen: true, tapped: null);
        Assert.Equal(shown, banner.Object.GetBelow<Label>()!.Text);
    }

    [Theory]
    [InlineData("_nullDragObj")]
    [InlineData("000_MapIconItem")]
    public void Two_fingers_zoom_an_area_wherever_they_lie(string touched)
    {
        DataManager.map.createAreaInfo(Table("""
            {"world":[],"place_bg":[],"chara_place":[],"route":[],"area":[{"areaId":3001,"name":"岸","tex":"shore"}],"place":[{"areaId":3001,"placeId":1,"name":"港","x":0,"y":0}]}
            """));
        var area = Resources.Instantiate<PanelV3Area>("2D/Prefab/Map/Ver3/Area/Panel_V3Area", UiRoot.Create())!;
        area.Initialize(null!, 3001, 1);
        World.RunFrame();
        // One case starts on open ground, the other in the middle of the screen, where the icon
        // lies and could keep the touch for itself.
        var at = touched == "_nullDragObj" ? new Vector2(200, 500) : Screen.Size / 2;
        Input.Press(0, at);
        Input.Press(1, at + new Vector2(60, 0));
        World.RunFrame();
        World.RunFrame();
        Input.Move(1, at + new Vector2(90, 0));
        World.RunFrame();
        World.RunFrame();
        // Spreading the fingers from 60 to 90 enlarges the area to 1.1, not by the 1.5 of the
        // plain ratio.
        Assert.Equal(1.1f, area.Object.Find("_nullDragObj")!.LocalScale.X, 0.001f);
    }

    [Fact]
    public void A_results_pause_counts_only_while_the_map_is_shown_and_blocks_it_meanwhile()
    {
        var flow = UiRoot.Create().Add<Flow>();
        var block = flow.Begin();
        // Sixty frames pass while IsMapReady is false, and none of them may count towards the
        // pause.
        for (var frame = 0; frame < 60; frame++)
            World.RunFrame();
        Assert.Equal((Flow.Phase.Pause, true), (flow.currentType, block.Active));

        flow.IsShown = true;
        WaitUntil(() => flow.currentType == Flow.Phase.None);
        Assert.False(block.Active);
    }

    /// <summary>
    /// The time is given in hundredths, so 12000 reads as 120 seconds. An unknown job leaves the
    /// quotes empty and an unknown id gives an empty text, both without an exception.
    /// </summary>
    [Theory]
    [InlineData(6, 12000, "120秒以內過關")]
    [InlineData(18, 1, "僧侶1人以上過關")]
    [InlineData(7, 99, "職種只有「」過關")]
    [InlineData(99, 0, "")]
    public void A_mission_is_put_into_words_whatever_the_server_sends(int id, int param, string text) =>
        Assert.Equal(text, MissionInfoItem.TextOf(new() { id = id, param = param }));

    sealed class Flow : QuestResultFlow<Flow.Phase>
    {
        public enum Phase { None, Pause }

        public bool IsShown;

        protected override bool IsMapReady => IsShown;

        public SceneObject Begin()
        {
            // The block is in place before the sequence starts, because it has to be active from
            // the first phase on.
            _nullTouchBlock = new("Block", Object);
            ChangeSequence(Phase.Pause);
            return _nullTouchBlock;
        }

        /// <summary>
        /// Returning currentType stays in the phase; None ends the flow and with it the block.
        /// </summary>
        protected override Phase Step() => HasWaited(ListPause) ? Phase.None : currentType;
    }
}
