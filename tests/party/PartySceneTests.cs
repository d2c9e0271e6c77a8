/*
 * Plays the party screens as a user would, by taps, drags and frames run in a sample world. Each
 * test enters a scene through Enter, acts through Stage and then reads the live objects or the
 * calls that reached Server. Answers must hold the server's reply before the step that sends the
 * request. The player, the tables and the tutorial state are static, so the constructor sets them
 * up and Dispose clears the tutorial.
 */
using Veylorn.Desktop;

namespace Veylorn.Tests;

public sealed class PartySceneTests : SampleWorldTest
{
    public PartySceneTests() : base("Map", "V4Map")
    {
        // The homes must be in place before the lists are built, and the limit of 99 leaves room
        // to add cards.
        DataManager.home.FromJSONDictionary(SampleWorld.Table("homelist"));
        (Player.tutorial, Player.costMax) = (257, 99);
        Player.forms[0].mainForm[0] = 1;
        PartyManager.LoadAllSortFilterData();
    }

    static PlayerInfo Player => DataManager.user.player!;

    public override void Dispose()
    {
        base.Dispose();
        // The lesson test sets the step and chapter in static fields, which would otherwise still
        // hold in the next test.
        TutorialManager.ClearTutorialData();
    }

    void Enter(string scene)
    {
        SequenceManager.ChangeSequence(scene);
        WaitForScene(scene);
    }

    [Fact]
    public void A_long_list_has_few_cells_and_each_shows_its_own_card()
    {
        Enter("Party");
        Stage.Tap("Empty_Main_1").Run(60);
        var list = World.Find<SeqParty>()!.CardList.Object;

        // Four long drags move the list far beyond its first cells, so cells have to be reused for
        // other cards. The 90 frames after each drag let the movement go on before the next.
        for (var i = 0; i < 4; i++)
            Stage.Drag("_panelCardList > _scrollView", -600, 0).Run(90);

        var cells = list.GetAllBelow<CardListItem>().ToList();
        Assert.InRange(cells.Count, 6, 13);
        Assert.All(cells, cell =>
        {
            // Behind the leader come the newest cards.
            var card = Player.card![^int.Parse(cell.Object.Name[^3..])];
            // The last three characters of a cell's name are its place in the list, counted here
            // from the end of the player's cards: cell 001 shows the last card, 002 the one
            // before. Cell 000 has no such card and must be out of the window by now.
            Assert.Same(card, cell.GetCardInfo());
            Assert.Equal($"cha_2d_tanz_{card.ID:D5}", cell.Object.GetBelow<CachedPicture>()!.Get<Picture>()!.Texture!.Name);
            Assert.Contains(cell.Object.GetAllBelow<Label>(), label => label.Text == PartyManager.getNameFromMemberData(card));
        });
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-600)]
    public void A_list_is_where_it_was_after_the_window_has_been_wider(int dragged)
    {
        var (width, height) = (Screen.Width, Screen.Height);
        Enter("Party");
        Stage.Tap("Empty_Main_1").Run(60).Drag("_panelCardList > _scrollView", dragged, 40).Run(200);
        var strip = World.Find<SeqParty>()!.CardList.Object.GetBelow<CardStrip>()!;
        var before = strip.PositionX;

        // The size changes and returns with frames run after each change, so that both layouts
        // take effect. The strip may end at most one unit from where it was, whether it had been
        // scrolled or not.
        Screen.Resize(1136, 640);
        Stage.Run(2);
        Screen.Resize(width, height);
        Stage.Run(2);

        Assert.Equal(before, strip.PositionX, tolerance: 1);
    }

    [Theory]
    [InlineData("Party")]
    [InlineData("ArcanaList")]
    [InlineData("Sell")]
    public void Scrolling_over_cards_whose_pictures_are_at_hand_allocates_nothing(string scene)
    {
        Enter(scene);
        // Only the party scene needs a tap to open its card list. The other two show theirs at
        // once, and the line below falls back to PanelArcanaBox when no SeqParty is found.
        if (scene == "Party")
            Stage.Tap("Empty_Main_1").Run(60).Drag("_panelCardList > _scrollView", -600, 0).Run(200);
        var view = (World.Find<SeqParty>()?.CardList.Object ?? World.Find<PanelArcanaBox>()!.Object).GetBelow<ScrollView>()!;

        // Pictures seen in the first rounds have to stay loaded, or the measured round would load
        // them again and allocate. The home icons are requested ahead for the same reason.
        view.Object.GetAbove<CardStrip>()!._resourceReleaseEnable = false;
        foreach (var home in DataManager.home.GetAllIndexNameList().Keys)
            AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/Home", $"HomeIcon_{home:D4}");

        // The ring of cells must come round, until each has shown each of these cards.
        for (var i = 0; i < 4; i++)
        {
            ThereAndBack();
            // On a busy machine a picture would otherwise arrive during the measured round.
            Stage.WaitUntil(() => !AssetBundleManager.Get().isLoadRequestFile());
        }

        // By now the same path has been travelled four times, so only the scrolling itself is left
        // to measure.
        Assert.Equal(0, Allocations.Of(ThereAndBack));

        // Thirty frames of -50 and thirty of +50 go 1500 units out and back, so each round starts
        // where the last one did and shows the same cards.
        void ThereAndBack()
        {
            for (var i = 0; i < 60; i++)
            {
                view.MoveRelative(new(i < 30 ? -50 : 50, 0, 0));
                World.RunFrame();
            }
        }
    }

    [Fact]
    public void Two_orders_to_the_whole_party_are_called_alike()
    {
        // The patterns differ in id and text but carry the same flag, and the label must follow
        // the flag. The character of the first card is pointed at both before the panel is shown.
        DataManager.bossparameter.FromJSONDictionary(SampleWorld.Read("""{"bosspattern":[{"patternid":1,"sinfo":"衝","flag":2048},{"patternid":2,"sinfo":"退","flag":2048}]}"""));
        var chara = DataManager.chara.get(Player.card![0].ID)!;
        (chara.pattern0, chara.pattern1) = (1, 2);
        var info = CharaInfo.Create(Stage.Root)!;
        info.Initialize(null, Stage.Root, CharaInfo.SideMenuType.Searcher);

        info.Show(Player.card[0]);

        // Sprites that are not live are left out, since they would add names that the panel does
        // not show.
        var labels = World.FindAll<Sprite>().Where(static sprite => sprite.IsLive).Select(static sprite => sprite.SpriteName);
        Assert.Equal(["prt_gui_text_46", "prt_gui_text_46"], labels.Where(static name => name.StartsWith("prt_gui_text", StringComparison.Ordinal)));
    }

    [Fact]
    public void The_lesson_seats_the_newcomer_on_the_bench_and_sends_no_party()
    {
        (Player.tutorial, Player.card, Player.forms[0].mainForm) = (14, Player.card![..5], [1, 2, 3, 4]);
        // The tutorial step, the five cards and the full main row are set before the scene is
        // entered, so that the lesson finds them when it starts.
        Answers["/tutorial"] = """{"res":0}""";
        (TutorialManager._tutorialStep, TutorialManager._tutorialDramaChapter) = (TutorialManager.TutorialStep.TownEvnet_PartyInfo, 3);
        Enter("Party");

        // Advances the lesson by tapping the guide's target, or a fixed point when there is none
        // to tap. Forty rounds of 30 frames bound the wait, so a stuck lesson fails instead of
        // hanging.
        for (var i = 0; i < 40 && !Stage.Sees("編好了*"); i++)
            if (!Stage.Run(30).TryTap("GuideTarget"))
                Stage.TapAt(new(0, -100));
        // The main row is full with cards 1 to 4, so a highest number of 5 shows that the newcomer
        // was seated elsewhere. Empty cells give null, which Max passes over.
        Assert.Equal(5, World.Find<SeqParty>()!.PartyList.Object.GetAllBelow<CardListItem>().Max(cell => cell.GetCardInfo()?.idx));

        for (var i = 0; i < 40 && Server.Calls is []; i++)
            Stage.TapAt(new(0, -100)).Run(30);
        Stage.WaitUntil(() => Scenes.Current == "Map", Patience);

        // Exactly one call is allowed, and it is the tutorial's: a request for the party would
        // make a second.
        Assert.Contains("tid=14", Assert.Single(Server.Calls).Path);
    }

    [Fact]
    public void The_tower_takes_any_cost_but_no_party_of_reserves_and_saves_its_own_formations()
    {
        // With a limit of 1, success at the end shows that the cost is not held against the tower
        // party.
        Player.costMax = 1;
        Answers["/tower/parties"] = """{"res":0}""";
        Enter("TowerParty");
        // With only a reserve chosen, Close brings a message and the scene stays.
        Stage.Tap("Empty_Sub_0").Tap("CardListItem_000").Run(60).Tap("Close");
        Stage.WaitUntil(() => Stage.Sees("未設定出擊隊伍*")).Tap("OK");

        Stage.Tap("Empty_Main_0").Tap("CardListItem_001").Run(60).Tap("Close");
        Stage.WaitUntil(() => Scenes.Current != "TowerParty", Patience);

        var (sent, count) = (Assert.Single(Server.Calls), Player.card!.Length);
        // The first cell was the newest card and went to the reserve, the second the one before
        // it. With 50 cards that gives s0=50 and m0=49. The single call also shows that the
        // refused Close sent nothing.
        Assert.Contains($"m0={count - 1}", sent.Form);
        Assert.Contains($"s0={count}", sent.Form);
    }
}
