namespace Veylorn.Server;

/// <summary>A shop that is a page: its table of goods, and the stock behind it. The links' prices are only for the question.</summary>
public static class GoodsPage
{
    const int Several = 5;

    static readonly string[] KindNames = ["card", "chara_rf", "weapon_rf", "weapon_ev", "item", "stone", "event_point", "chara_lb"];

    /// <param name="currency">The name of what pays, the picture of it, and the fields that tell it to the client.</param>
    /// <param name="question">For a command that has no words of its own to ask with.</param>
    public static string Write(Call call, IEnumerable<GoodsRow> goods, Round round, Func<GoodsRow, (string Name, string Picture, string Fields)> currency,
        string command = "Token", Func<GoodsRow, int, string>? question = null) =>
        "<table>" + string.Concat(goods.Select(row =>
        {
            var ((pay, picture, fields), left) = (currency(row), Left(call, row, round));
            var stock = row.limit == 0 ? "" : $"<span style=\"color:#8A7358\">剩餘{left}</span>";
            var buttons = left == 0 ? "已售完" : !CanPay(1) ? Html.Text(pay) + "不足" : (left >= Several && CanPay(Several) ? Offer(Several) + " " : "") + Offer(1);
            return $"<tr><td align=\"center\"><img src=\"/web/pictures/{PictureOf(row.item)}\" alt=\"\" width=\"80\"></td>"
                + $"<td><b>{Html.Text(NameOf(call.World, row.item))}</b>"
                + $"<div><img src=\"/web/pictures/{picture}\" alt=\"{Html.Text(pay)}\" width=\"32\"> ×{row.price}　{stock}</div></td>"
                + $"<td align=\"right\">{buttons}</td></tr>";

            // Where the client asks by itself, it shows what will be left, and whether that is enough.
            bool CanPay(int count) => question is null || call.Player.Count(row.pay) >= row.price * count;

            string Offer(int count) => Button(command, row, count, question is null ? fields : $"{fields}&text={Html.Escape(question(row, count))}");
        })) + "</table>";

    /// <summary>Takes what the request asks for out of the stock.</summary>
    /// <returns>How many.</returns>
    public static int Take(Call call, GoodsRow row, Round round, Result soldOut)
    {
        var count = call.Int("buy_cnt", 1);
        call.Require(count is > 0 and <= 1000, Result.WrongFormat);
        call.Require(count <= Left(call, row, round), soldOut);
        call.Player.tallies[Key(row)] = new(round.Number, call.Player.BoughtIn(round.Number, Key(row)) + count);
        return count;
    }

    /// <summary>The bundle that shows a thing as the player will own it.</summary>
    public static string PictureOf(ItemRef item) => item.type switch
    {
        ItemKind.Item => PictureOfItem(item.id),
        ItemKind.Stone => "Shop/Shop_Goods_gem",
        _ => $"Card_Icon/cha_2d_icon_{item.id:D5}",
    };

    public static string PictureOfItem(int itemId) => $"Shop/Shop_Item_{itemId}";

    static string Key(GoodsRow row) => $"goods{row.id}";

    static int Left(Call call, GoodsRow row, Round round) => row.limit == 0 ? int.MaxValue : row.limit - call.Player.BoughtIn(round.Number, Key(row));

    static string Button(string name, GoodsRow row, int count, string fields)
    {
        var command = $"{name}?goods={row.id}&type={KindNames[(int)row.item.type]}&id={row.item.id}&val={row.item.val}&buy_cnt={count}&price={row.price * count}&{fields}";
        return $"<a class=\"button{(count == 1 ? " main" : "")}\" href=\"game:{Html.Text(command)}\">{(count == 1 ? "交換" : $"{count}次")}</a>";
    }

    public static string NameOf(GameWorld world, ItemRef item) => item.type == ItemKind.Card
        ? $"★{world.Characters[item.id].rarity} {world.Characters[item.id].name}"
        : Html.Name(world, item);
}
