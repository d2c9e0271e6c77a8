namespace Veylorn.Server;

/// <summary>The three pages on which a ticket buys a character of the player's choice.</summary>
public sealed class TicketShops : Feature
{
    /// <summary>By the number with which the client finds its way back to the page.</summary>
    static readonly Dictionary<int, string> Pages = new() { [1] = "exchange/shop1", [4] = "exchange/shop2", [5] = "exchange/shop3" };

    public override void Map(Routes routes)
    {
        foreach (var (number, page) in Pages)
            routes.Page(page, call => "<h1>交換所</h1>" + GoodsPage.Write(call, call.World.Goods.Where(row => row.shop == page), Calendar.Week(call.Now),
                row => (call.World.ItemNames[row.pay], GoodsPage.PictureOfItem(row.pay), $"shop_id={number}"), "Exchange",
                (row, count) => $"要用{row.price * count}張{call.World.ItemNames[row.pay]}\\n交換「{GoodsPage.NameOf(call.World, row.item.Times(count))}」嗎？"));
    }

    public static void Sell(Call call)
    {
        var row = Array.Find(call.World.Goods, row => row.id == call.Int("goods") && Pages.ContainsValue(row.shop)) ?? throw new Refusal(Result.ExchangeFinished);
        var count = GoodsPage.Take(call, row, Calendar.Week(call.Now), Result.ExchangeOverLimit);
        call.Require(call.Player.Count(row.pay) >= row.price * count, Result.ExchangeNotEnough);
        Rewards.PayItem(call, row.pay, row.price * count);
        Rewards.Send(call.Player, row.item.Times(count), "交換所");
    }
}
