/*
 * Tests what can be bought, ordered, exchanged or claimed, mostly by the result code of a request
 * on the veteran's account. Open starts the server, with or without the practice store, and logs
 * in; tests that depend on time then push the stopped clock forward themselves. An order is made
 * by Order and redeemed by Deliver, and the pass is taken through its trial. One test calls Shop
 * directly and reads the bytes of its answer.
 */
using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What the server's shops must refuse or count, and no screen would ask for.</summary>
public sealed class ShopRuleTests : RuleTest
{
    const int Day = 86400;

    /// <summary>
    /// Must come first in a test, as it creates the server and the client that the helpers use.
    /// </summary>
    void Open(bool hasStore = true)
    {
        Start("veteran", hasStore);
        LogInAt("2027-01-12T12:00+08:00");
    }

    string Order(string product) => (string)_client.Post($"/practice_store/order?product={product}")["order"]!;

    int Deliver(string order) => _client.Result("/purchase/android_gpbl", ("data", order));

    [Fact]
    public void An_order_is_delivered_once_and_never_beside_another_of_its_product()
    {
        Open();
        var order = Order("stones_30");
        // Asking again before delivery returns the order that is still open instead of a second
        // one.
        Assert.Equal(order, Order("stones_30"));
        // An unknown order gives 1406, the real one is delivered with 0, and its repetition gives
        // 1405.
        Assert.Equal([1406, 0, 1405], new[] { "guess", order, order }.Select(Deliver));
        Assert.Equal(1402, _client.Result("/practice_store/order?product=stones_30"));
        // Right after delivery the product cannot be ordered (1402); a day later it can.
        _server.Clock.Now += Day;
        Assert.Equal(0, Deliver(Order("stones_30")));
    }

    [Fact]
    public void A_bonus_is_earned_by_draws_and_spent_once_on_a_star_of_its_own_lottery()
    {
        Open();
        int Exchange(int lottery, int cid) => _client.Result($"/gacha/exchange?gacha_id={lottery}&cid={cid}&num=9");
        Assert.Equal(302, Exchange(11, 1036));
        Assert.Equal(0, _client.Result("/gacha?gacha_id=11&offer=1"));
        // The wrong lottery and the wrong star come first, to show that a refusal does not spend
        // the bonus. The third exchange takes it, although num=9 is sent, and the fourth finds
        // nothing left.
        Assert.Equal([204, 204, 0, 302], [Exchange(12, 1036), Exchange(11, 1031), Exchange(11, 1036), Exchange(11, 1036)]);
    }

    [Fact]
    public void The_starters_pack_is_sold_for_a_week()
    {
        Open();
        Assert.True(SellsStarterPack(_client));
        // Counted from the login in Open: after 604,740 seconds the pack is still on sale, after
        // 604,800 it is gone. No login lies between, so the list itself must follow the clock.
        _server.Clock.Now += 7 * Day - 60;
        Assert.True(SellsStarterPack(_client));
        _server.Clock.Now += 60;
        Assert.False(SellsStarterPack(_client));
        // Ordering must agree with the list, or a client could still buy what is no longer shown.
        Assert.Equal(1402, _client.Result("/practice_store/order?product=starter"));
    }

    [Fact]
    public void The_starters_pack_is_there_when_the_tutorial_ends_and_outlasts_a_clock_that_was_behind()
    {
        Open();
        using var newcomer = new WireClient(_server, "newcomer");
        newcomer.LogIn();
        newcomer.Post("/tutorial/skip");
        Assert.False(SellsStarterPack(newcomer));
        // The skip alone does not bring the pack; it appears after this login and the tutorial
        // step that follows.
        newcomer.LogIn();
        Assert.Equal(0, newcomer.Result("/tutorial?tid=20&s=0"));
        Assert.True(SellsStarterPack(newcomer));

        // Far beyond the week for which the pack is sold, yet a login after the jump must still
        // find it.
        _server.Clock.Now += 2000 * Day;
        newcomer.LogIn();
        Assert.True(SellsStarterPack(newcomer));
    }

    static bool SellsStarterPack(WireClient client) =>
        client.Post("/shop/purchase")["purchase"]!["list"]!.AsArray().Any(static row => (string)row!["id"]! == "starter");

    [Fact]
    public void A_review_is_paid_once()
    {
        Open();
        // An unknown type and a second claim get the same code, 116.
        Assert.Equal([116, 0, 116], new[] { "praise", "review", "review" }.Select(type => _client.Result("/user/incentive?type=" + type)));
    }

    /// <summary>
    /// A code does not always tell the reason: 1402 also answers a product ordered again too soon,
    /// and 1415 a trial taken twice.
    /// </summary>
    [Theory]
    [InlineData("/practice_store/order?product=stones_5", false, 1402)]
    [InlineData("/practice_store/order?product=plan_3", false, 1402)]
    [InlineData("/purchase/trial?trial_id=plan_3_trial", false, 1415)]
    [InlineData("/purchase/trial?trial_id=plan_2_trial", true, 1415)]
    [InlineData("/shop/buy?g=9003&c=1", true, 902)]
    [InlineData("/token?goods=1&buy_cnt=11", true, 1603)]
    [InlineData("/token?goods=3&buy_cnt=-1", true, 2)]
    [InlineData("/token?goods=3&buy_cnt=999&price=1", true, 703)]
    [InlineData("/token?goods=11", true, 1603)]
    [InlineData("/mopup?goods=1", true, 3202)]
    [InlineData("/mopup?goods=14&buy_cnt=2", true, 3203)]
    [InlineData("/mopup?goods=12&buy_cnt=51", true, 3204)]
    [InlineData("/destiny_shop/buy?tab_id=2&pid=201&id=1009&price=1", true, 902)]
    public void What_is_not_on_offer_is_refused(string request, bool hasStore, int result)
    {
        Open(hasStore);
        Assert.Equal(result, _client.Result(request));
    }

    [Theory]
    [InlineData(ItemKind.Card, 1034, 0)]
    [InlineData(ItemKind.LimitBreak, 81006, 4)]
    public void A_card_without_room_is_shown_as_the_kind_that_it_is(ItemKind kind, int id, int type)
    {
        Open();
        // Built by hand around a fresh player, not the veteran, so that no request or login adds
        // anything to the answer.
        var call = new Call(_server.World, 1, new(), 0, _ => default, Random.Shared);

        Shop.HandOver(call, new() { type = kind, id = id });

        var shown = JsonNode.Parse(call.Answer.ToBytes())!["present_card_list"]![0]!;
        Assert.Equal((id, type), ((int)shown["cid"]!, (int)shown["type"]!));
    }

    [Fact]
    public void The_pass_boosts_from_its_second_day_to_its_last()
    {
        Open();
        // The boosted yield is checked on the first treasure, so it must exist and be no card; the
        // list pattern also passes over quests whose treasure is null or empty.
        var quest = _server.World.Quests.Values.First(row => row is { Type: (int)QuestType.Free, stamina: > 1, eneset_treasure: [{ IsCard: false }, ..] });
        var entry = $"/quest/entry?type={quest.Type}&qid={quest.quest_id}&abr=3";
        // The second trial is refused, and so is a boosted entry on the day on which the pass
        // begins.
        Assert.Equal([0, 1415, 513], new[] { "/purchase/trial?trial_id=plan_3_trial", "/purchase/trial?trial_id=plan_3_trial", entry }.Select(path => _client.Result(path)));

        _server.Clock.Now += Day;
        Assert.Equal(43, (int)Node(_client.LogIn(), NodeType.Navigation)["vip_bonus"]![0]!["get_item"]!["id"]!);
        // At abr=3 the two additional shares of stamina come out of the boost's 300: a quest of 5
        // would leave 290.
        Assert.Equal(300 - 2 * quest.stamina, Remaining(_client.Post(entry)));
        var gold = Gold(_client.Post("/user/all_data"));
        var won = _client.Post($"/quest/result?qid={quest.quest_id}&res=1&d=1");
        var earns = won["earns"]!;
        Assert.Equal(3 * quest.eneset_treasure![0].val, (long)earns["treasure"]![0]!["val"]!);
        // The result's board multiplies the bonus by itself.
        var boxes = earns["treasure"]!.AsArray().Where(item => (int)item!["id"]! == ItemId.Gold).Sum(item => (long)item!["val"]!);
        // Gold from treasure is taken out of the gain, since it is multiplied already. With 100
        // gold and a bonus of 20, the purse must grow by 360 besides the boxes.
        Assert.Equal(3 * ((long)earns["gold"]! + (long)earns["bonus_gold"]!), Gold(won) - gold - boxes);

        // Seven days after the trial the boost still counts; one day more and the entry is refused
        // with 513.
        _server.Clock.Now += 6 * Day;
        Assert.Equal(600, Remaining(_client.Post("/quest/apboost_recheck")));
        _server.Clock.Now += Day;
        Assert.Equal(513, _client.Result(entry));

        static long Gold(JsonNode answer) => (long)Node(answer, NodeType.Items).AsArray().Single(item => (int)item!["item_id"]! == ItemId.Gold)!["cnt"]!;
        static int Remaining(JsonNode answer) => (int)Node(answer, NodeType.Navigation)["vip_service"]!["vip_ap_boost"]!["remain"]!;
    }

    [Fact]
    public void The_pass_lends_the_players_own_helper()
    {
        Open();
        var quest = _server.World.Quests.Values.First(row => row is { Type: (int)QuestType.Free });
        var entry = $"/quest/entry?type={quest.Type}&qid={quest.quest_id}&fid={_client.LogIn()["login"]!["uid"]}&htype=8";
        // The same entry is sent before and after the trial, so the change from 407 to 0 is due to
        // the pass alone.
        Assert.Equal([0, 407, 0, 0], new[] { "/user/helpers?h=1&hs=0", entry, "/purchase/trial?trial_id=plan_3_trial", entry }.Select(path => _client.Result(path)));
        _server.Clock.Now += 9 * Day;
        Assert.Equal(407, _client.Result(entry));
    }
}
