/*
 * Sends the requests of the player's room: buying and arranging furniture, opening rooms, presents
 * for guests and the daily item. Room numbers, names and layouts travel in a form, the other
 * values in the query. The daily item and the home data also change client state in their answer
 * steps; the other calls just pass the result on.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// The player's room: its furniture, its guests and their presents.
public sealed partial class DataAccessor
{
    /// <summary>
    /// The price is the offer's own, not multiplied by the count: three pieces at 50 send price=50
    /// and buy_cnt=3, unlike the casino's coins.
    /// </summary>
    public void ExchangeInteriorShopItem(Action<DP_RESULT> callback, HeadquartersInteriorShop offer, int exchangeNum) =>
        Send($"/interior_shop/buy?tab_id={offer.tab_id}&pid={offer.pid}&gid={offer.group_id}&id={offer.id}&price={offer.price}&buy_cnt={exchangeNum}",
            callback, retry: ErrorRetry.Normal);

    public void ResetHeadquartersInterior(Action<DP_RESULT> callback, int roomID) =>
        Send($"/interior/reset_interior_allocation", callback, form: new() { { "rid", roomID } });

    /// <param name="jsonData">The layout; nothing is said of an empty one.</param>
    public void SetHeadquartersInterior(Action<DP_RESULT> callback, int roomID, string jsonData)
    {
        var form = new WebForm { { "rid", roomID } };
        if (!string.IsNullOrEmpty(jsonData))
            form.Add("data", jsonData);
        Send($"/interior/set_interior_allocation", callback, form: form);
    }

    /// <summary>
    /// The $ is needed even without a hole, since a plain string does not convert to ApiPath.
    /// </summary>
    public void GetHeadquartersInterior(Action<DP_RESULT> callback) => Send($"/interior/get_interior_allocation", callback);

    /// <summary>The callback also gets the number of items.</summary>
    public void ReceiveHeadquartersDailyItem(Action<DP_RESULT, int> callback)
    {
        // Written by the answer step and read by the callback, so it stays 0 if that step does not
        // run.
        var count = 0;
        Send($"/head_quarter/receive_daily_item", result => callback(result, count), _ =>
        {
            // Has to be read before the next line drops the bonus; a missing bonus counts as 0.
            count = user.bonusData?.cnt ?? 0;
            user.bonusData = null;
        });
    }

    public void OpenCustomRoom(Action<DP_RESULT> callback, int roomNo) => Send($"/interior/open_room", callback, form: new() { { "rid", roomNo } });

    public void CheckCustomRoomName(Action<DP_RESULT> callback, string name) =>
        Send($"/interior/room_namecheck", callback, form: new() { { "name", name } });

    /// <summary>
    /// Lowers UpdateRequest without looking at the result.
    /// </summary>
    public void GetHeadquartersUserData(Action<DP_RESULT> callback) =>
        Send($"/head_quarter/get_home", callback, _ => headquarters.UpdateRequest = false);

    /// <summary>Gives a guest a present.</summary>
    public void SetHeadquartersItemBelovedState(Action<DP_RESULT> callback, int cid, int itemId, int itemNum) =>
        Send($"/head_quarter/set_item_beloved_state?cid={cid}&ii={itemId}&c={itemNum}", callback);

    public void SetHeadquartersDirectBelovedState(Action<DP_RESULT> callback, int cid) =>
        Send($"/head_quarter/set_direct_beloved_state?cid={cid}", callback);

    /// <summary>Receives the furniture that a character has earned: all of it, or one kind.</summary>
    public void ExchangeGroupExpansionRewardItem(Action<DP_RESULT> callback, int cid, bool srcReward, string type) =>
        Send(srcReward ? (ApiPath)$"/interior_shop/open_chara_interior_all?cid={cid}" : $"/interior_shop/open_chara_interior?cid={cid}&t={type}",
            callback, retry: ErrorRetry.Normal);
}
