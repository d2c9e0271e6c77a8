using System.Net;

namespace Veylorn.Server;

/// <summary>The pieces of which the server makes its pages.</summary>
public static class Html
{
    public static string Text(string text) => WebUtility.HtmlEncode(text);

    /// <summary>A value inside an address.</summary>
    public static string Escape(string text) => Uri.EscapeDataString(text);

    /// <summary>In the zone in which the client shows its times.</summary>
    public static string Moment(int time) => FormattableString.Invariant($"{DateTimeOffset.FromUnixTimeSeconds(time).ToOffset(TimeSpan.FromHours(8)):M/d HH:mm}");

    /// <summary>A button that tells the game to do something.</summary>
    public static string Command(string label, string command) => $"<p align=\"center\"><a class=\"button main\" href=\"game:{Text(command)}\">{Text(label)}</a></p>";

    /// <summary>Rows of plain texts.</summary>
    public static string Table(IEnumerable<string[]> rows) =>
        $"<table>{string.Concat(rows.Select(row => $"<tr>{string.Concat(row.Select(cell => $"<td>{Text(cell)}</td>"))}</tr>"))}</table>";

    /// <summary>Rows of what must be reached, the prize with its picture, and a remark.</summary>
    public static string Prizes(GameWorld world, IEnumerable<(string Goal, ItemRef Prize, string Remark)> rows) =>
        $"<table>{PrizeRows(world, rows)}</table>";

    public static string PrizeRows(GameWorld world, IEnumerable<(string Goal, ItemRef Prize, string Remark)> rows) =>
        string.Concat(rows.Select(row => $"<tr><td>{Text(row.Goal)}</td><td>{Prize(world, row.Prize)}</td><td>{Text(row.Remark)}</td></tr>"));

    public static string Prize(GameWorld world, ItemRef item) => Pictured(item, Name(world, item));

    public static string Pictured(ItemRef item, string name) => $"<img src=\"/web/pictures/{GoodsPage.PictureOf(item)}\" alt=\"\" width=\"48\">{Text(name)}";

    /// <summary>A reward in plain words.</summary>
    public static string Name(GameWorld world, ItemRef item) => item.type switch
    {
        ItemKind.Card => world.Characters[item.id].name,
        ItemKind.Stone => "精靈石",
        ItemKind.Item => world.ItemNames[item.id],
        _ => world.MaterialCards[item.id].Row.name,
    } + (item.val > 1 ? $"×{item.val:#,##0}" : "");

    public static string Portrait(GameWorld world, int cid) =>
        $"<img src=\"/web/pictures/Card_Icon/cha_2d_icon_{cid:D5}\" alt=\"{Text(world.Characters[cid].name)}\" width=\"72\">";
}
