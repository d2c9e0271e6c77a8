/*
 * Sends the accessor's operations to a scripted server and compares the requests that arrive, then
 * checks what an answer does to the player and the stores. Do starts a call, waits for its
 * callback and returns the result with the number of callbacks. The first test walks through the
 * Operations table, while the others set Script to an answer of their own before they call.
 */
using Veylorn;

namespace Veylorn.Tests;

/// <summary>
/// In the Operations table, a form follows the path after one space, and without a form there is no
/// space. Values are written as they are sent: "a&amp;b" becomes a%26b, so that its sign does not
/// start a new field. The list [2, 5] repeats the key aa and an empty list leaves it out, just as
/// empty interior data leaves out the key data. Where a callback has two arguments, the lambda
/// passes on only the result.
/// </summary>
public class OperationTests : NetTest
{
    /// <summary>What each operation sends: path and query, then the form.</summary>
    static readonly (string Request, Action<DataAccessor, Action<DP_RESULT>> Call)[] Operations =
    [
        ("/exchange?kind=casino_shop&type=item&id=15&val=3&price=300&shop_id=3", (a, done) => a.exchangeCasinoCoin(done, 3)),
        ("/casino/racetable?tournament_id=4", (a, done) => a.getCasinoRacerData((result, _) => done(result), 4)),
        ("/casino/raceentry?race_id=4 bet_info=%7B%7D", (a, done) => a.entryCasinoRacer((result, _) => done(result), 4, "{}")),
        ("/casino/raceresult?race_id=4", (a, done) => a.finishCasinoRace((result, _) => done(result), 4)),
        ("/casino/entry_hal?deck_id=1&stage=2", (a, done) => a.entryCasinoHighAndLow(done, 1, 2)),
        ("/casino/start_hal?deck_id=1&stage=2&high=1", (a, done) => a.startCasinoHighAndLow(done, 1, 2, 1)),
        ("/casino/end_hal?deck_id=1&stage=2", (a, done) => a.endCasinoHighAndLow(done, 1, 2)),
        ("/casino/roulette", (a, done) => a.startCasinoRoulette(done)),

        ("/head_quarter/get_home", (a, done) => a.GetHeadquartersUserData(done)),
        ("/head_quarter/set_item_beloved_state?cid=10&ii=3001&c=2", (a, done) => a.SetHeadquartersItemBelovedState(done, 10, 3001, 2)),
        ("/head_quarter/set_direct_beloved_state?cid=10", (a, done) => a.SetHeadquartersDirectBelovedState(done, 10)),
        ("/head_quarter/receive_daily_item", (a, done) => a.ReceiveHeadquartersDailyItem((result, _) => done(result))),
        ("/interior/get_interior_allocation", (a, done) => a.GetHeadquartersInterior(done)),
        ("/interior/reset_interior_allocation rid=2", (a, done) => a.ResetHeadquartersInterior(done, 2)),
        ("/interior/set_interior_allocation rid=2&data=x", (a, done) => a.SetHeadquartersInterior(done, 2, "x")),
        ("/interior/set_interior_allocation rid=2", (a, done) => a.SetHeadquartersInterior(done, 2, "")),
        ("/interior/open_room rid=3", (a, done) => a.OpenCustomRoom(done, 3)),
        ("/interior/room_namecheck name=a%26b", (a, done) => a.CheckCustomRoomName(done, "a&b")),
        ("/interior_shop/buy?tab_id=1&pid=2&gid=3&id=4&price=5&buy_cnt=6", (a, done) => a.ExchangeInteriorShopItem(done, new() { tab_id = 1, pid = 2, group_id = 3, id = 4, price = 5 }, 6)),
        ("/interior_shop/open_chara_interior_all?cid=10", (a, done) => a.ExchangeGroupExpansionRewardItem(done, 10, true, "none")),
        ("/interior_shop/open_chara_interior?cid=10&t=a%26t%3D1", (a, done) => a.ExchangeGroupExpansionRewardItem(done, 10, false, "a&t=1")),
        ("/group_expansion/reinforce?cid=10&aa=2&aa=5", (a, done) => a.BuildupCharaGroupExpansion(done, 10, [2, 5])),
        ("/group_expansion/reinforce?cid=10", (a, done) => a.BuildupCharaGroupExpansion(done, 10, [])),

        ("/mopup/list", (a, done) => a.getExchangeShopData(done)),
        ("/medal/data", (a, done) => a.getMedalHuntShopData(done)),
        ("/purchase/trial?trial_id=a%20b", (a, done) => a.PurchaseVipLoginBonusTrial(done, "a b")),
        ("/user/post_login?apfid=", (a, done) => a.PostLogin_Attribution(done)),
        ("/user/sortie", (a, done) => a.GetUserSortiePlayData(done)),
        ("/sortie/entry?sortie_id=12&damage=300", (a, done) => a.EntrySortie((result, _) => done(result), 12, 300)),
        ("/buff/reward?quest_id=7", (a, done) => a.GetStoryBuff(done, 7)),
        ("/initiation/forget?cid=10", (a, done) => a.forgetDenjuSkill(done, 10)),
    ];

    /// <summary>The result that the caller hears, and how often.</summary>
    (DP_RESULT? Result, int Times) Do(Action<DataAccessor, Action<DP_RESULT>> call)
    {
        (DP_RESULT? Result, int Times) heard = default;
        // Adds to the earlier count instead of setting a flag, so a result told twice before the
        // wait ends gives 2, and the tests, which expect 1, fail.
        call(DataManager.accessor, result => heard = (result, heard.Times + 1));
        WaitUntil(() => heard.Times > 0);
        return heard;
    }

    [Fact]
    public void Every_operation_sends_its_request()
    {
        foreach (var (request, call) in Operations)
        {
            Assert.Equal((DP_RESULT.OK, 1), Do(call));
            // Do has returned after the callback, so the last recorded call belongs to this
            // operation.
            Assert.Equal(request, Request(Server.Calls[^1]));
        }
        Assert.Empty(Errors);
    }

    /// <summary>Without what the client adds to every call.</summary>
    static string Request(ScriptedServer.Call call)
    {
        var path = call.Path[..(call.Path.IndexOf("cnt=", StringComparison.Ordinal) - 1)];
        // Split returns the whole form when "nature=" is not in it. Otherwise the part before it
        // ends in the joining sign, which is trimmed: "rid=2&nature=1" gives "rid=2".
        var form = call.Form.Split("nature=")[0].TrimEnd('&');
        // An empty form would leave a space at the end, which the table's entries do not have.
        return $"{path} {form}".TrimEnd();
    }

    /// <summary>
    /// The expected text is the result, the player's soulStone and the idx of lot_data. A result
    /// sent as the string "0" counts as 0, and without lot_data the last place is empty. With 103
    /// this operation still takes the body, hence "103 5 3". In the last case idx is a list where a
    /// number belongs: lot_data is not filled, yet the result is still heard as 0.
    /// </summary>
    [Theory]
    [InlineData("""{"res":0,"body":{"type":15,"proc":0,"data":5},"lot_data":{"idx":3}}""", "0 5 3")]
    [InlineData("""{"res":"0","body":{"type":15,"proc":0,"data":5}}""", "0 5 ")]
    [InlineData("""{"res":103,"body":{"type":15,"proc":0,"data":5},"lot_data":{"idx":3}}""", "103 5 3")]
    [InlineData("""{"res":0,"lot_data":{"idx":[7]},"casino_roulette":[]}""", "0 0 ")]
    public void An_answer_is_taken_and_its_result_heard(string answer, string expected)
    {
        Script = _ => answer;
        // A new player starts with a soulStone of 0, so a 5 can only come from the answer's body.
        DataManager.user.player = new();
        var (result, times) = Do((a, done) => a.startCasinoRoulette(done));
        Assert.Equal((expected, 1), ($"{(int)result!} {DataManager.user.player.soulStone} {DataManager.casino.casino_data.lot_data?.idx}", times));
    }

    [Fact]
    public void A_refused_request_changes_nothing_where_the_server_must_be_content()
    {
        // The body is the one that gives a soulStone of 5 in the test above even with 103. Here it
        // must stay at 0, because GetHeadquartersUserData takes nothing from a refused answer.
        Script = _ => """{"res":103,"body":{"type":15,"proc":0,"data":5}}""";
        DataManager.user.player = new();
        // Set to true beforehand, so that the check below would notice if the refused call cleared
        // it.
        DataManager.headquarters.UpdateRequest = true;
        Assert.Equal(((DP_RESULT)103, 1), Do((a, done) => a.GetHeadquartersUserData(done)));
        Assert.Equal((0, true), (DataManager.user.player.soulStone, DataManager.headquarters.UpdateRequest));
    }
}
