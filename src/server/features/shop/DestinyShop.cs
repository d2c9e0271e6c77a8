namespace Veylorn.Server;

/// <summary>Characters of the player's choice, with their skills, for bookmarks.</summary>
public sealed class DestinyShop : Feature
{
    public override void Map(Routes routes) => routes.Changes("/destiny_shop/buy", Buy);

    static void Buy(Call call)
    {
        var offer = call.World.DestinyTabs.Where(tab => tab.tab_id == call.Int("tab_id")).SelectMany(tab => tab.shop_data)
            .FirstOrDefault(row => row.pid == call.Int("pid"));
        // A client whose table is old has asked its player about another character or price.
        call.Require(offer is { price: >= 0 } && (offer.id, offer.price) == (call.Int("id"), call.Int("price")), Result.ShopNotSell);
        call.Require(call.Int("buy_cnt", 1) == 1, Result.WrongFormat);
        call.Require(call.Player.card.Count < call.Player.user.cardMax, Result.CardBoxFull);
        Rewards.PayItem(call, ItemId.Bookmark, offer!.price);
        var card = Growth.AddCard(call.World, call.Player, offer.id);
        if (offer.hadskill.Length > 0)
            card.skillid = offer.hadskill;
    }
}
