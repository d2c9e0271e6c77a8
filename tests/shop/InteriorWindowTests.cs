/*
 * Plays through the shop for furniture: what can be bought, how a long list scrolls, and what a
 * purchase changes. The constructor runs before each test case and opens the window on the sample
 * furniture, so a test starts with the shop in view.
 */
using Veylorn.Desktop;
using static Veylorn.HeadquartersManager;

namespace Veylorn.Tests;

public sealed class InteriorWindowTests : SampleWorldTest
{
    readonly PanelInteriorWindow _window;

    public InteriorWindowTests()
    {
        // The coins and flags must be set before the window opens. In -1 every bit is set, so no
        // flag reads as missing.
        DataManager.user.player!.item = [new((int)ItemCode.INTERIOR_COIN, 2000)];
        DataManager.user.player.clientFlag = -1;
        _window = SampleFurniture.Open(Stage.Root, ModeHeadquarters.Shop);
        Stage.Run(20);
    }

    [Theory]
    [InlineData("祭典", false)]
    [InlineData("橡木", false)]
    [InlineData("白樺", true)]
    public void Only_a_piece_in_stock_whose_condition_is_met_can_be_bought(string piece, bool isBuyable)
    {
        Stage.Tap(piece).Tap("購買").Run(20);
        Assert.Equal(isBuyable, Stage.Sees("室內裝飾品購買確認"));
        Assert.False(Stage.Sees("長桌"));
    }

    [Fact]
    public void A_long_line_up_scrolls_to_its_end_and_gives_timed_offers_more_room()
    {
        var (master, end) = (DataManager.headquartersInterior, DataManager.getServerTime() + 60);
        var pieces = Enumerable.Range(1, 30).ToList();
        master.FromJSONDictionary(SampleWorld.Read($$"""
            {"interior_group": [{"id":1,"name":"椅子","type":0}],
             "interior": [{{string.Join(',', pieces.Select(n => $$"""{"id":{{100 + n}},"group_id":1,"variation_id":{{n}},"name":"款式{{n}}","limit":{{n + 1}}}"""))}}]}
            """));
        var shop = Stage.Root.GetBelow<PanelInteriorShop>()!;
        // The first two pieces are offers that end in 60 seconds; -1 marks those without an end.
        shop.Entries = pieces.ConvertAll(n => new InteriorEntry(master.GetInteriorGroup(1)!, master.GetInterior(1, n)!, new() { pid = 100 + n, id = 100 + n, end = n <= 2 ? end : -1 }));
        shop.Open();
        Stage.Run(2);
        // Two timed rows are 91 apart and two plain ones 66. Between a timed and a plain row it is
        // the mean, (91 + 66) / 2 = 78.5.
        Assert.Equal([91, 78.5f, 66], pieces.Take(3).Select(n => Row(n).LocalY - Row(n + 1).LocalY));

        // The third visible piece is looked up again for each drag, since the one dragged before
        // may have scrolled out of sight.
        for (var drags = 0; drags < 10; drags++)
            Stage.Drag($"款式{pieces.Where(n => Stage.Sees($"款式{n}")).ElementAt(2)}", 0, 250).Run(90);
        Stage.Tap("款式30").Run(2);
        // None is owned, and the limit of piece 30 is n + 1 = 31.
        Assert.Equal("0/31", Stage.TextOf("_currentNumLable"));

        SceneObject Row(int piece) => Stage.Reachable().First(seen => seen.Object.GetBelow<Label>()?.Text == $"款式{piece}").Object;
    }

    [Fact]
    public void A_purchase_raises_the_rank_and_joins_what_the_player_owns()
    {
        Answers["/interior_shop/buy"] = """
            {"res":0,"body":[{"type":122,"proc":0,"data":{"lv":3,"disp_growth_pt":10,"next_growth_pt":200}},
              {"type":126,"proc":0,"data":{"max":99,"list":[{"id":12,"group_id":1,"variation_id":2,"val":1}]}}]}
            """;
        Stage.Tap("白樺").Tap("購買").Run(20).Tap("購入").WaitUntil(() => Stage.Sees("*購買完成！*"), Patience).Run(20).Tap("OK").Run(20);

        Assert.True(Stage.Sees("總部Rank 2 → 3"));
        // The answer's val of 1 is the owned count, and its lv of 3 is the new rank shown above.
        Assert.Equal("1/2", Stage.TextOf("_currentNumLable"));
        _window.BringIn(ModeHeadquarters.PossessionList, doTweenAnimation: false);
        Assert.True(Stage.Run(2).Sees("白樺"));
    }
}
