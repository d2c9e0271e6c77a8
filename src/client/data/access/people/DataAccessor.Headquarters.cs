/*
 * Turns each headquarters action into one request through Send, whose outcome goes to the caller's
 * callback. The calls under /interior/ that name a room or a text put it into a form, while the
 * others carry their values in the query. Two calls also change shared state in DataManager once
 * their answer is there: loading the home lowers headquarters.UpdateRequest, and the daily item is
 * taken out of user.bonusData.
 */
namespace Veylorn;

// The headquarters: its rooms, its furniture and the characters in it.
public sealed partial class DataAccessor
{
    public void GetHeadquartersUserData(Action<DP_RESULT> callback) =>
        Send($"/head_quarter/get_home", callback, _ => DataManager.headquarters.UpdateRequest = false);

    public void SetHeadquartersItemBelovedState(Action<DP_RESULT> callback, int cid, int itemId, int itemNum) =>
        Send($"/head_quarter/set_item_beloved_state?cid={cid}&ii={itemId}&c={itemNum}", callback);

    public void SetHeadquartersDirectBelovedState(Action<DP_RESULT> callback, int cid) =>
        Send($"/head_quarter/set_direct_beloved_state?cid={cid}", callback);

    /// <summary>The callback also hears how many items came.</summary>
    public void ReceiveHeadquartersDailyItem(Action<DP_RESULT, int> callback)
    {
        // Both lambdas share this variable: the answer handler sets it, and the callback reads it
        // only when it runs. It stays 0 when no bonus came.
        var count = 0;
        Send($"/head_quarter/receive_daily_item", result => callback(result, count), _ =>
        {
            count = DataManager.user.bonusData?.cnt ?? 0;
            // Taken out once counted, so that a later answer without a bonus gives 0 and not this
            // number again.
            DataManager.user.bonusData = null;
        });
    }

    public void GetHeadquartersInterior(Action<DP_RESULT> callback) => Send($"/interior/get_interior_allocation", callback);

    public void ResetHeadquartersInterior(Action<DP_RESULT> callback, int roomID) =>
        Send($"/interior/reset_interior_allocation", callback, form: new() { { "rid", roomID } });

    public void SetHeadquartersInterior(Action<DP_RESULT> callback, int roomID, string jsonData, int retry = ErrorRetry.Infinite)
    {
        var form = new WebForm { { "rid", roomID } };
        // An empty layout is left out altogether: room 3 with "" sends only rid=3. The text must
        // not be null, as its length is read.
        if (jsonData.Length > 0)
            form.Add("data", jsonData);
        Send($"/interior/set_interior_allocation", callback, form: form, retry: retry);
    }

    public void OpenCustomRoom(Action<DP_RESULT> callback, int roomNo) =>
        Send($"/interior/open_room", callback, form: new() { { "rid", roomNo } });

    public void CheckCustomRoomName(Action<DP_RESULT> callback, string name) =>
        Send($"/interior/room_namecheck", callback, form: new() { { "name", name } });

    public void ExchangeInteriorShopItem(Action<DP_RESULT> callback, HeadquartersInteriorShop shop, int exchangeNum) =>
        Send($"/interior_shop/buy?tab_id={shop.tab_id}&pid={shop.pid}&gid={shop.group_id}&id={shop.id}&price={shop.price}&buy_cnt={exchangeNum}",
            callback, retry: ErrorRetry.Normal);

    /// <summary>Fetches the goods that a character has earned: all of them, or one kind by its name.</summary>
    public void ExchangeGroupExpansionRewardItem(Action<DP_RESULT> callback, int cid, bool srcReward, string type)
    {
        // With srcReward set, type is ignored and may hold anything.
        if (srcReward)
            Send($"/interior_shop/open_chara_interior_all?cid={cid}", callback, retry: ErrorRetry.Normal);
        else
            Send($"/interior_shop/open_chara_interior?cid={cid}&t={type}", callback, retry: ErrorRetry.Normal);
    }

    /// <summary>
    /// No separator stands between srcCid and the levels, so the aa format has to bring its own.
    /// </summary>
    public void BuildupCharaGroupExpansion(Action<DP_RESULT> callback, int srcCid, List<int> targetLvs) =>
        Send($"/group_expansion/reinforce?cid={srcCid}{targetLvs:aa}", callback, retry: ErrorRetry.Normal);
}
