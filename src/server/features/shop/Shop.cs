namespace Veylorn.Server;

/// <summary>The item shop. Nothing is sold for money here, so the list of paid products is empty.</summary>
public sealed partial class Shop : Feature
{
    const int ListSeconds = 600;

    public override void Map(Routes routes)
    {
        routes.Reads("/shop/list", List);
        routes.Reads("/shop/purchase", ListProducts);
        routes.Changes("/shop/buy", Buy);
    }

    public static void List(Call call)
    {
        call.Answer["list"] = call.World.Offers.Select(offer => new
        {
            offer.goods_id, offer.title, offer.text, offer.img, offer.start, offer.end, offer.limit, offer.price, offer.priority,
            offer.item_list, offer.to_present_box, bought = call.Player.bought.GetValueOrDefault(offer.goods_id),
        });
        call.Answer["validtime"] = call.Now + ListSeconds;
        ListProducts(call);
    }

    public static void ListProducts(Call call) =>
        call.Answer["purchase"] = new { list = Array.Empty<object>(), validtime = call.Now + ListSeconds };

    public static void Buy(Call call)
    {
        var (player, count) = (call.Player, call.Int("c", 1));
        var offer = call.World.Offers.FirstOrDefault(row => row.goods_id == call.Int("g")) ?? throw new Refusal(Result.ShopNotSell);
        call.Require(count is > 0 and <= 1000, Result.WrongFormat);
        call.Require((offer.start < 0 || offer.start <= call.Now) && (offer.end < 0 || call.Now <= offer.end), Result.ShopNotSell);
        var bought = player.bought.GetValueOrDefault(offer.goods_id) + count;
        call.Require(offer.limit < 1 || bought <= offer.limit, Result.ShopOverLimit);

        Rewards.PayStones(call, offer.price * count);
        player.bought[offer.goods_id] = bought;
        foreach (var item in offer.item_list)
        {
            var all = new ItemRef { treasure = item.treasure, type = item.type, id = item.id, val = item.val * count };
            if (offer.to_present_box)
                Rewards.Send(player, all, offer.title);
            else
                Rewards.Give(call.World, player, all);
        }
    }
}
