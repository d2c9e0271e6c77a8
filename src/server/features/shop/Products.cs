using System.Security.Cryptography;

namespace Veylorn.Server;

/// <summary>
/// What a phone's store would sell, from a practice store that takes no money. All is checked when an order is placed.
/// The order's random id is its receipt, and is never refused: the client would bring it again for ever.
/// </summary>
public sealed class Products : Feature
{
    const string PriceText = "$0（練習）";
    const int SaleIcon = 1, BeginnerIcon = 2, WithItems = 1, WithCard = 2, StarterDays = 7;

    public override void Map(Routes routes)
    {
        routes.Reads("/shop/purchase", List);
        routes.Reads("/practice_store/products", ListTitles);
        routes.Changes("/practice_store/order", Order);
        routes.Changes("/purchase/android_gpbl", Deliver);
        // For the products that a store's points buy, whose ids end in ".rew".
        routes.Changes("/purchase/android_rew", Deliver);
        routes.Page("exchange/beginner", StarterPage);
    }

    public override void TellGame(Call call, Dictionary<string, object?> game) =>
        ((Dictionary<string, object?>)game["global"]!)["purchase"] = call.World.HasPracticeStore;

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay) => BeginStarterSale(call);

    public override void OnChange(Call call, Player before) => BeginStarterSale(call);

    /// <summary>
    /// The starters' week begins when the tutorial is over, and ends early with the purchase. Whoever comes for the second time only after it has
    /// another, for the clock may have been behind on the first evening.
    /// </summary>
    static void BeginStarterSale(Call call)
    {
        var (player, user) = (call.Player, call.Player.user);
        if ((user.startsale_expire == 0 || user.startsale_expire <= call.Now && player.loginDays == 2) && call.World.HasPracticeStore && !player.IsInTutorial
            && call.World.Products.Any(row => row.once && Bought(call, row) == 0))
            user.startsale_expire = call.Now + StarterDays * Calendar.DaySeconds;
    }

    /// <summary>Where the starters' banner leads.</summary>
    static string StarterPage(Call call) => "<p align=\"center\"><img src=\"/web/pictures/Banner/beginner_campagin\" alt=\"\" width=\"560\"></p>"
        + string.Concat(call.World.Products.Where(row => row.once).Select(row => $"<h1>{Html.Text(row.title)}</h1><table>"
            + string.Concat(row.items.Prepend(new() { type = ItemKind.Stone, val = row.stones }).Select(item => $"<tr><td align=\"center\">{Html.Prize(call.World, item)}</td></tr>"))
            + "</table>"))
        + $"<p>只在開始冒險後的{StarterDays}天內販售，每人限購一次。</p>" + Html.Command("前往商店", "GoShop");

    public static void List(Call call) => call.Answer["purchase"] = new
    {
        list = call.World.Products.Where(row => IsOnSale(call, row)).Select(row => Describe(call, row)).Concat(VipPlans.Products(call)),
        validtime = Math.Min(call.Now + Shop.ListSeconds, Calendar.EndOfDay(call.Now)),
    };

    static object Describe(Call call, ProductRow row) => new
    {
        row.id, row.title, row.bonus, row.color, price = 0, is_sale = row.once, num = Limit(row), buy_num = Bought(call, row),
        icon = row.once ? BeginnerIcon : row.per_day > 0 ? SaleIcon : 0,
        end = row.once ? call.Player.user.startsale_expire : 0,
        reset_time = row.per_day > 0 ? Calendar.EndOfDay(call.Now) + 1 : 0,
        type_num = row.items.Any(item => item.IsCard) ? WithCard : row.items.Length > 0 ? WithItems : 0,
    };

    static bool IsOnSale(Call call, ProductRow row) => !row.once || Bought(call, row) == 0 && call.Now < call.Player.user.startsale_expire;

    static int Limit(ProductRow row) => row.once ? 1 : row.per_day;

    static int RoundOf(Call call, ProductRow row) => row.once ? 0 : Calendar.Day(call.Now);

    static int Bought(Call call, ProductRow row) => call.Player.BoughtIn(RoundOf(call, row), row.id);

    static void ListTitles(Call call) => call.Answer["products"] =
        call.World.Products.Select(row => (row.id, row.title)).Concat(VipPlans.OnSale(call).Select(row => (id: row.ProductId, row.title)))
            .Select(product => new { product.id, product.title, price = PriceText });

    static void Order(Call call)
    {
        var (id, orders) = (call.Text("product") ?? "", call.Player.orders);
        // One whose answer was lost is still good, and a second beside it would get round the limit.
        if (orders.FirstOrDefault(order => order.Value == id).Key is not { } receipt)
        {
            call.Require(Array.Find(call.World.Products, row => row.id == id) is { } pack ? IsOnSale(call, pack) && (Limit(pack) == 0 || Bought(call, pack) < Limit(pack))
                : VipPlans.OnSale(call).Any(row => row.ProductId == id && VipPlans.IsBuyable(call, row)), Result.PurchaseInvalidProduct);
            orders[receipt = RandomNumberGenerator.GetHexString(32)] = id;
        }
        call.Answer["order"] = receipt;
    }

    static void Deliver(Call call)
    {
        var (player, receipt) = (call.Player, call.Text("data") ?? "");
        call.Require(!player.deliveredOrders.Contains(receipt), Result.PurchaseAlreadyInserted);
        call.Require(player.orders.Remove(receipt, out var id), Result.PurchaseInvalidData);
        player.deliveredOrders.Add(receipt);
        if (Array.Find(call.World.Plans, row => row.ProductId == id) is { } plan)
            VipPlans.Join(call, plan, isTrial: false);
        if (Array.Find(call.World.Products, row => row.id == id) is not { } pack)
            return;
        player.tallies[pack.id] = new(RoundOf(call, pack), Bought(call, pack) + 1);
        if (pack.once)
            player.user.startsale_expire = call.Now;
        player.user.soulStone += pack.stones;
        foreach (var item in pack.items)
            Rewards.Send(player, item, pack.title);
    }
}
