/*
 * Sends room layouts and shop purchases straight to the server and compares the result codes,
 * where 0 means accepted. Save wraps furniture entries in the JSON of a layout, and Buy names the
 * piece, price and number as a client would. The calls of a test share one account and build on
 * each other, so their order decides the codes expected.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>The layouts and purchases that the server must refuse, and no screen would send.</summary>
public sealed class InteriorRuleTests : RuleTest
{
    /// <summary>
    /// Bed begins with a comma so that it can follow Designs. Sent alone, it needs Bed[1..].
    /// </summary>
    const string Designs = """{"gid":4001,"id":1,"pl":5},{"gid":5001,"id":1,"pl":4}""", Bed = """,{"gid":1006,"id":1,"x":2,"y":2}""";

    public InteriorRuleTests()
    {
        Start("veteran");
        LogInAt("2027-01-12T12:00+08:00");
    }

    /// <summary>
    /// Text given as "more" lands before the array and must bring its own closing comma.
    /// </summary>
    int Save(string entries, int room = 1, string more = "") =>
        _client.Result("/interior/set_interior_allocation", ("rid", $"{room}"), ("data", $$$"""{"v":1,"b1":{"no":{{{room}}},{{{more}}}"array":[{{{entries}}}]}}"""));

    int Buy(int piece, int price, int count = 1) => _client.Result($"/interior_shop/buy?pid={piece}&id={piece}&price={price}&buy_cnt={count}");

    [Fact]
    public void A_refused_layout_leaves_the_saved_one()
    {
        Assert.Equal(0, Save(Designs + Bed));
        // The array below is filled in order, so all the refused layouts have been sent before the
        // saved one is read again and compared with this text.
        var saved = _client.Post("/interior/get_interior_allocation")["body"]!.ToJsonString();
        (int Result, int Expected)[] tries =
        [
            (Save(Bed[1..]), 2),
            (Save(Designs + ",null"), 2),
            (Save(Designs + string.Concat(Enumerable.Repeat(Bed, 600))), 2),
            (Save(Designs + """,{"gid":1006,"id":1,"x":10}"""), 2),
            (Save(Designs + """,{"gid":1006,"id":1,"pl":3}"""), 2),
            (Save(Designs + Bed + Bed), 4402),
            (Save(Designs + """,{"gid":1006,"id":2}"""), 4402),
            (Save(Designs + """,{"gid":3990,"id":1,"cid":90001}"""), 4402),
            (Save(Designs, more: $"\"rn\":[{string.Join(',', Enumerable.Repeat(65, 11))}],"), 4213),
            (Save(Designs, room: 3), 4212),
            (_client.Result("/interior/set_interior_allocation", ("rid", "1")), 2),
        ];
        Assert.Equal(tries.Select(static one => one.Expected), tries.Select(static one => one.Result));
        Assert.Equal(saved, _client.Post("/interior/get_interior_allocation")["body"]!.ToJsonString());
    }

    [Fact]
    public void A_piece_stands_in_one_room_at_a_time()
    {
        // Room 2 has to be opened before it takes a layout; room 3, unopened in the test above,
        // gets 4212.
        Assert.Equal(0, _client.Result("/interior/open_room", ("rid", "2")));
        int[] results =
        [
            Save(Designs + Bed), Save(Designs + Bed, room: 2), _client.Result("/interior/reset_interior_allocation", ("rid", "1")),
            Save(Designs + Bed, room: 2), Save(Designs + Bed), Buy(100601, 200), Save(Designs + Bed),
        ];
        // With one bed, room 2 is refused (4402) until room 1 is reset, and then room 1 is refused
        // in turn. Buying a second bed lets both rooms have one.
        Assert.Equal([0, 4402, 0, 0, 4402, 0, 0], results);
    }

    [Fact]
    public void A_purchase_needs_the_offers_price_time_condition_and_room_under_the_limit()
    {
        // The veteran has won every quest; the other deeds are still to be done.
        Assert.Equal([0, 4504, 4504, 4504, 4504, 4504, 4504, 4504, 4504],
            new[] { Buy(300802, 180), Buy(301103, 55), Buy(101702, 130), Buy(200702, 160), Buy(250103, 150), Buy(500302, 500), Buy(200503, 85), Buy(101003, 120), Buy(101402, 110) });

        // The sortie's damage meets the condition of offer 200503, which was refused with 4504
        // just before.
        Assert.Equal([0, 0], new[] { _client.Result($"/sortie/entry?sortie_id={Calendar.Week(_server.Clock.Now).Number}&damage=50000"), Buy(200503, 85) });

        // A wrong price, a negative number, three pieces at once and an unknown offer. The right
        // price for 100601 is 200.
        Assert.Equal([4501, 2, 4506, 4501], new[] { Buy(100601, 1), Buy(100601, 200, -1), Buy(100601, 200, 3), Buy(999, 0) });

        // Of two offers that take turns, one is on sale.
        Assert.Equal([0, 4501], new[] { Buy(100702, 90), Buy(101002, 120) }.Order());
    }
}
