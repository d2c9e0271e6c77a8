/*
 * Sends the use, purchase and exchange of items, and keeps the shop's lists in the shared shop
 * object. checkShopItem asks the server only once shop.validtime has passed; the other requests go
 * out on each call.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// Items used, bought and exchanged.
public sealed partial class DataAccessor
{
    /// <summary>
    /// Using an item can start a fever or rush, so the answer is read as after a battle.
    /// </summary>
    public void useItem(Action<DP_RESULT> callback, int itemID, long param) =>
        Send($"/item/use?item={itemID}&prm={param}", callback, TakeFever);

    /// <summary>Fetches what is sold for money.</summary>
    public void checkStoneList(Action<DP_RESULT> callback) => Send($"/shop/purchase?os=android", callback, answer =>
    {
        if (answer.Has("purchase"))
            answer.Fill(shop);
    });

    public void checkShopItem(Action<DP_RESULT> callback)
    {
        // A list still valid is reported as not modified, without a request. At validtime itself
        // it counts as expired.
        if (getServerTime() < shop.validtime)
        {
            callback(DP_RESULT.ERR_API_NOT_MODIFIED);
            return;
        }
        Send($"/shop/list?os=android", callback, answer =>
        {
            if (answer.Has("list"))
                answer.Fill(shop);
            // With 0 the next call is sure to ask the server again.
            if (!answer.Has("validtime"))
                shop.validtime = 0;
        }, retry: ErrorRetry.Normal, mode: DispatchMode.Always);
    }

    public void purchaseShopItem(Action<DP_RESULT> callback, int item, int num) =>
        Send($"/shop/buy?g={item}&c={num}", callback, mode: DispatchMode.Always);

    public void ExchangeDestinyShopItem(Action<DP_RESULT> callback, DestinyShopItemInfo offer, int exchangeNum) =>
        Send($"/destiny_shop/buy?tab_id={offer.tabID}&pid={offer.pID}&type={offer.type}&id={offer.id}&val={offer.val}&price={offer.price}&buy_cnt={exchangeNum}",
            callback, mode: DispatchMode.Always);
}
