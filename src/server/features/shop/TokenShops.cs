namespace Veylorn.Server;

/// <summary>The shops that take rings and spheres. Their stock comes back every four weeks.</summary>
public sealed class TokenShops : Feature
{
    const int StockDays = 28;

    static readonly string[] Pages = ["token", "premium_token"];

    // Every page of prizes shows these, not only the shops.
    public override IEnumerable<string> Bundles(GameWorld world) =>
        world.Items.Select(id => GoodsPage.PictureOf(new() { type = ItemKind.Item, id = id }));

    public override void Map(Routes routes)
    {
        routes.Changes("/token", Buy);
        foreach (var page in Pages)
            routes.Page(page, call => GoodsPage.Write(call, call.World.Goods.Where(row => row.shop == page), Calendar.RoundOf(call.Now, StockDays),
                row => (call.World.ItemNames[row.pay], GoodsPage.PictureOfItem(row.pay), $"icon_id={row.pay}")));
    }

    static void Buy(Call call)
    {
        var row = Array.Find(call.World.Goods, row => row.id == call.Int("goods") && Pages.Contains(row.shop)) ?? throw new Refusal(Result.TokenNonExistItem);
        var count = GoodsPage.Take(call, row, Calendar.RoundOf(call.Now, StockDays), Result.TokenNonExistItem);
        Rewards.PayItem(call, row.pay, row.price * count);
        Shop.HandOver(call, row.item.Times(count));
    }
}
