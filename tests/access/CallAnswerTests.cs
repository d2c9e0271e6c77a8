/*
 * Checks effects of an answer that go beyond storing its data: lists that are filtered or sorted,
 * values compared with earlier ones, and requests that are held back. Each test sets the state it
 * needs, sends calls through Accessor with a canned answer and compares the stores afterwards.
 * Server.Waiting counts the requests not yet taken, so it also shows when a call has sent nothing.
 */
using static Veylorn.DataManager;

namespace Veylorn.Tests;

/// <summary>What the other calls make of their answers, where that is more than filling a store.</summary>
public sealed class CallAnswerTests : CallTest
{
    /// <summary>
    /// After the second Get there is still one waiting request, so it was answered without the
    /// server. Once helper 2 is used, only one of the two is left and the list is fetched again;
    /// the used one is dropped although the server still sends it.
    /// </summary>
    [Fact]
    public void Helpers_are_fetched_once_there_is_no_choice_left()
    {
        const string offer = """{"res":0,"body":{"type":8,"proc":0,"data":{"validtime":1700000000,"list":[{"uid":1,"lasttime":1},{"uid":2,"lasttime":9}]}}}""";
        DP_RESULT Get(string answer) => Ask<DP_RESULT>(answer, Accessor.getHelperList);

        Assert.Equal((DP_RESULT.OK, 2), (Get(offer), battle.helper![0].uid));
        Assert.Equal((DP_RESULT.ERR_API_NOT_MODIFIED, 1), (Get(offer), Server.Waiting));
        battle.useHelper(2);
        Assert.Equal(DP_RESULT.OK, Get(offer));
        Assert.Equal([1], battle.helper!.Select(helper => helper.uid));

        // An answer without a list must not leave the old one on the screen.
        Assert.Equal((DP_RESULT.ERR_NOT_FOUND, null), (Get("""{"res":0,"body":{"type":8,"proc":0,"data":3}}"""), battle.helper));
    }

    [Fact]
    public void When_every_stranger_has_just_helped_all_of_them_count_as_rested()
    {
        battle.helperMaster = [.. Enumerable.Range(101, 12).Select(uid => new FriendInfo { uid = uid })];
        int[] UseAll(FriendInfo[] offered)
        {
            Array.ForEach(offered, helper => battle.useHelper(helper.uid));
            return [.. offered.Select(helper => helper.uid)];
        }
        UseAll(battle.helperMaster);

        var (first, second) = (UseAll(battle.updateHelperList()), UseAll(battle.updateHelperList()));
        // The tuple is evaluated from left to right, so the first ten are used up before the
        // second list is made. That leaves 12 - 10 = 2, and the union of 12 shows that nobody was
        // offered twice.
        Assert.Equal((10, 2, 12), (first.Length, second.Length, first.Union(second).Count()));
    }

    /// <summary>
    /// A refill time ten recovery steps ahead means 50 - 10 = 40 AP. The accepted answer brings the
    /// full 50 and staminaOver on top, 55; the refusal leaves the 40.
    /// </summary>
    [Theory]
    [InlineData("""{"res":0,"body":{"type":0,"proc":1,"data":{"stmRefillTime":1700000000,"staminaOver":5}}}""", DP_RESULT.OK, 55)]
    [InlineData("""{"res":1001}""", DP_RESULT.ERR_STONE_NOT_ENOUGH, 40)]
    public void Recovered_AP_are_there_at_once(string answer, DP_RESULT expected, int ap)
    {
        (user.player!.staminaMax, user.player.stmRefillTime) = (50, Now + 10 * config.stamina_recover);
        Assert.Equal(expected, Ask<DP_RESULT>(answer, done => Accessor.recoverAP(done, ITEMUSE_TYPE.USE_STONE)));
        Assert.Equal(ap, user.player.staminaNow);
    }

    /// <summary>
    /// The call sends card 6 in the second place, the answer has it in the first, and the answer
    /// wins.
    /// </summary>
    [Fact]
    public void Formations_are_held_as_the_server_has_saved_them()
    {
        Ask<DP_RESULT>("""{"res":0,"body":{"type":20,"proc":1,"data":{"nowFormIdx":1,"mainForm1":[6,-1,-1,-1],"subForm1":[-1,-1]}}}""",
            done => Accessor.setParties(done, 1, -1, -1, [new(), new() { mainForm = [-1, 6, -1, -1] }], null, null, null, false));
        Assert.Equal([6, -1, -1, -1], user.player!.GetPartyForm(1)!.mainForm);
    }

    [Fact]
    public void A_lottery_shows_also_the_cards_that_had_no_room()
    {
        gacha.gachaRecommend.regend_cids = [1];
        Ask<DP_RESULT>("""
            {"res":0,"present_text":"in the box","present_card_list":[{"cid":11,"is_new":true},{"type":0}],
             "body":[{"type":1,"proc":2,"data":[{"idx":8,"id":10}]},{"type":1,"proc":2,"data":[{"idx":9,"id":10}]}]}
            """, done => Accessor.execGacha(done, "id=1", "gacha"));

        // The first two cards come from the body and the 11 from present_card_list, where the
        // entry without a cid is left out.
        Assert.Equal([10, 10, 11], RewardManager._lastGetCardList!.Select(card => card.ID));
        Assert.Equal(("in the box", null, false), (gacha.present_text, gacha.gachaRecommend.regend_cids, DataAccessor._presentCardMergeMode));
    }

    /// <summary>
    /// The path is refused before any request goes out, so the empty answer is never read.
    /// </summary>
    [Fact]
    public void A_page_reaches_only_the_paths_of_pages()
    {
        Assert.Equal(DP_RESULT.ERR_ARG_MISMATCH, Ask<DP_RESULT>("", done => Accessor.execGacha(done, "account=1", "user/takeover")));
        Assert.Equal(0, Server.Waiting);
    }

    [Fact]
    public void A_composed_card_is_compared_with_what_it_was()
    {
        Ask<DP_RESULT>("""{"res":0,"success":2,"body":{"type":1,"proc":1,"data":[{"idx":5,"lv":9}]}}""", done => Accessor.execCompose(done, 5, [6], 0));
        // prev must hold the state from before the body was applied, or it would show level 9 as
        // well.
        var growth = user.player!.composeInfo!;
        Assert.Equal((5L, 2, 9), (growth.cardIdx, growth.successMode, growth.now!.lv));
        Assert.NotEqual(9, growth.prev!.lv);
    }

    /// <summary>
    /// The answer 5 ends the session, 1402 is a server error, and 1405 counts as success. After the
    /// first two the same receipt can be sent again, while a second FinishPurchase during a running
    /// one sends nothing.
    /// </summary>
    [Fact]
    public void A_receipt_is_posted_once_and_forgotten_only_when_booked()
    {
        // A session that ends on the way takes the answer with it, but not the receipt.
        Server.Answer = """{"res":5}""";
        Accessor.FinishPurchase("t1");
        WaitUntil(() => AppInit.serverErrorMsg != "");
        AppInit.ClearServerError();
        Server.Take();

        PurchaseDelegate.ResetPurchaseStatus();
        Server.Answer = """{"res":1402}""";
        Accessor.FinishPurchase("t1");
        Accessor.FinishPurchase("t1");
        WaitForPurchase(PurchaseDelegate.ePurchaseStatus.ServerError);
        Assert.Equal(1, Server.Waiting);

        PurchaseDelegate.ResetPurchaseStatus();
        Server.Answer = """{"res":1405}""";
        Accessor.FinishPurchase("t1");
        WaitForPurchase(PurchaseDelegate.ePurchaseStatus.Success);
        PurchaseDelegate.ResetPurchaseStatus();

        static void WaitForPurchase(PurchaseDelegate.ePurchaseStatus expected) => WaitUntil(() => PurchaseDelegate.GetPurchaseStatus() == expected);
    }

    [Fact]
    public void A_password_travels_only_where_it_must()
    {
        Assert.True(Ask<bool>("""{"res":0,"is_delete_cancel":true}""", done => Accessor.transAccount((_, isCancelled) => done(isCancelled), "id", "secret")));
        // Raw joins path, form and the nat header, so two pieces mean that the password occurs
        // exactly once in all of them.
        Assert.Equal(2, Server.Raw.Split("secret").Length);
    }

    /// <summary>
    /// Lottery 1 ended at 5 and is passed over; of the two others the first is taken.
    /// </summary>
    [Fact]
    public void Banners_for_beginners_and_returning_players_join_those_of_the_server()
    {
        user.player!.startsale_expire = Now + 1;
        navigation.data = new() { exp_bonus = new() { gacha_end = Now } };
        gacha.FromJSONDictionary(Table("""{"gacha_info":{"fes":{"comeback":[{"gacha_id":1,"end":5},{"gacha_id":2,"end":1800000000},{"gacha_id":3,"end":1800000000}]}}}"""));
        Ask<DP_RESULT>("""{"res":0,"result":[{"name":"x","priority":5}]}""", Accessor.getEventBanner);
        Assert.Equal([("beginner_campagin", 0), ("x", 0), ("ComeBackFes_02", 2)], gameinfo.banner!.Select(banner => (banner.name, banner.gacha_id)));
    }

    /// <summary>
    /// Chapter 9 has no scenes and is left out. The others keep the order of the answer, not that
    /// of their numbers, and are counted from 0.
    /// </summary>
    [Fact]
    public void The_scenes_of_a_quest_keep_their_order()
    {
        var dramas = Ask<List<daDrama>>("""{"res":0,"drama_list":[{"chapter":2,"drama":{"opening":["b"]}},{"chapter":9},{"chapter":1,"drama":{"battle":[["a"]]}}]}""",
            done => Accessor.getDramaData((_, list) => done(list), 30));
        Assert.Equal([(30, 1), (30, 0)], dramas.Select(drama => (drama.dramaID, drama.chapter)));
    }
}
