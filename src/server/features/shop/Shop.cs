/*
 * Lists the offers sold for stones and carries out their purchase, and hands over what page shops
 * such as the exchange have sold. List and Buy draw on the same OnSale, Term and Bought, so they
 * agree on which offers a player sees, when these run and how many were bought. Weekly offers are
 * counted in the player's tallies under the week's number, the others in bought, with no round.
 */
namespace Veylorn.Server;

/// <summary>The item shop, which takes stones. Its list also names the plans, which are bought elsewhere.</summary>
public sealed partial class Shop : Feature
{
    public const int ListSeconds = 600;

    public override void Map(Routes routes)
    {
        routes.Reads("/shop/list", List);
        routes.Changes("/shop/buy", Buy);
    }

    public static void List(Call call)
    {
        // An offer outside its term is listed all the same, with its dates; Buy is what refuses
        // it.
        call.Answer["list"] = OnSale(call).Select(object (offer) => new
        {
            offer.goods_id, offer.title, offer.text, offer.img, offer.url, offer.limit, offer.price, offer.priority, offer.item_list, offer.to_present_box,
            start = Term(offer, call.Now).Start, end = Term(offer, call.Now).End, bought = Bought(call, offer),
        }).Concat(VipPlans.Offers(call));
        call.Answer["validtime"] = call.Now + ListSeconds;
        Products.List(call);
    }

    public static void Buy(Call call)
    {
        var (player, count) = (call.Player, call.Int("c", 1));
        var offer = OnSale(call).FirstOrDefault(row => row.goods_id == call.Int("g")) ?? throw new Refusal(Result.ShopNotSell);
        var (start, end) = Term(offer, call.Now);
        call.Require(count is > 0 and <= 1000, Result.WrongFormat);
        // A start or end below 0 leaves that side open, and both ends belong to the term.
        call.Require((start < 0 || start <= call.Now) && (end < 0 || call.Now <= end), Result.ShopNotSell);
        var bought = Bought(call, offer) + count;
        // A limit below 1 means none. With a limit of 3 and 2 bought, 2 more make 4 and are
        // refused, before any stones are taken.
        call.Require(offer.limit < 1 || bought <= offer.limit, Result.ShopOverLimit);
        Rewards.PayStones(call, offer.price * count);
        if (offer.weekly)
            player.tallies[Key(offer)] = new(Calendar.Week(call.Now).Number, bought);
        else
            player.bought[offer.goods_id] = bought;
        foreach (var item in offer.item_list)
            if (offer.to_present_box)
                Rewards.Send(player, item.Times(count), offer.title);
            else
                Rewards.Give(call.World, player, item.Times(count));
    }

    /// <summary>Gives what a shop's page has sold. Cards that find no room go to the presents, and the client shows them from a list.</summary>
    public static void HandOver(Call call, ItemRef item)
    {
        // Room and is_new are read before Give, since they must tell how things stood before the
        // item arrived.
        if (!Rewards.HasRoom(call.Player, item))
        {
            call.Answer["present_card_list"] = new[] { new { cid = item.id, type = item.type == ItemKind.LimitBreak ? Cards.LimitBreak : 0, is_new = !call.Player.ownedCard.Contains(item.id) } };
            call.Answer["present_text"] = "角色箱已滿，所以放進了禮物箱。";
        }
        Rewards.Give(call.World, call.Player, item);
    }

    static IEnumerable<OfferRow> OnSale(Call call) => call.World.Offers.Where(offer => offer.after == 0 || call.Player.finished.Contains(offer.after));

    /// <summary>
    /// The prefix keeps these counts apart from those of GoodsPage, whose keys start with goods in
    /// the same tallies.
    /// </summary>
    static string Key(OfferRow offer) => $"offer{offer.goods_id}";

    static (int Start, int End) Term(OfferRow offer, int now) => offer.weekly ? (Calendar.Week(now).Start, Calendar.Week(now).End) : (offer.start, offer.end);

    static int Bought(Call call, OfferRow offer) =>
        offer.weekly ? call.Player.BoughtIn(Calendar.Week(call.Now).Number, Key(offer)) : call.Player.bought.GetValueOrDefault(offer.goods_id);
}
