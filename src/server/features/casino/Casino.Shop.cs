/*
 * Serves two counters of the casino and leaves any other shop_id to TicketShops.Sell. Both sales
 * check the request, take payment through Charge and only then deliver, coins by PayCoins and
 * prizes by Rewards.Send. ShopPage writes the prize list with the same Goods and StockDays that
 * SellPrize uses, so page and sale agree on rows and stock round.
 */
namespace Veylorn.Server;

// Coins are bought with gold alone, and buy the prizes of a page. The price in a request is never believed.
public sealed partial class Casino
{
    const int PrizeShop = 2, CoinShop = 3, StockDays = 28;
    const string Goods = "casino";

    static void Exchange(Call call)
    {
        switch (call.Int("shop_id"))
        {
            case PrizeShop: SellPrize(call); break;
            case CoinShop: SellCoins(call); break;
            default: TicketShops.Sell(call); break;
        }
    }

    static void SellCoins(Call call)
    {
        var (count, rules) = ((long)call.Int("val"), call.World.Constants);
        call.Require(count > 0, Result.WrongFormat);
        // The limit is on what the player would hold afterwards, not on one purchase. The count is
        // a long, so this sum and the price below are reckoned in 64 bits.
        call.Require(call.Player.Count(ItemId.CasinoCoin) + count <= rules.casino_coin_exchange_limit, Result.ExchangeOverLimit);
        Charge(call, ItemId.Gold, count * rules.casino_coin_price);
        PayCoins(call, count);
    }

    static void SellPrize(Call call)
    {
        // The row must also belong to this shop, or an id from another shop's goods would be sold
        // for coins.
        var row = Array.Find(call.World.Goods, row => row.id == call.Int("goods") && row.shop == Goods) ?? throw new Refusal(Result.ExchangeFinished);
        var count = GoodsPage.Take(call, row, Calendar.RoundOf(call.Now, StockDays), Result.ExchangeOverLimit);
        Charge(call, ItemId.CasinoCoin, row.price * count);
        Rewards.Send(call.Player, row.item.Times(count), "賭場的獎品");
    }

    static void Charge(Call call, int itemId, long price)
    {
        call.Require(call.Player.Count(itemId) >= price, Result.ExchangeNotEnough);
        Rewards.PayItem(call, itemId, price);
    }

    static string ShopPage(Call call) => $"<h1>賭場交換所</h1><p align=\"center\">持有賭場金幣：{call.Player.Count(ItemId.CasinoCoin)}枚</p>"
        + GoodsPage.Write(call, call.World.Goods.Where(row => row.shop == Goods), Calendar.RoundOf(call.Now, StockDays),
            row => (call.World.ItemNames[row.pay], GoodsPage.PictureOfItem(row.pay), $"shop_id={PrizeShop}"), "Exchange",
            (row, count) => $"要用{row.price * count}枚賭場金幣\\n交換「{GoodsPage.NameOf(call.World, row.item.Times(count))}」嗎？");
}
