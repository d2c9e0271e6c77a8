using System.Net;
using Microsoft.Extensions.Primitives;

namespace Veylorn.Server;

/// <summary>
/// The pages that the game shows in its web view. A link beginning with "game:" is a command to the game.
/// </summary>
public sealed class Pages(GameWorld world)
{
    /// <summary>The page at a path such as "web/info" or "help/about_search.html".</summary>
    public string Get(string path, Func<string, StringValues> query, int now) => path switch
    {
        "web/gacha" => LotteryPage(query, now),
        "web/gacha/tutorial" => Page("新手召喚", "<p>命運占卜師為你召喚最初的夥伴。</p>" + Command("召喚夥伴", "Gacha?text=" + Escape("要召喚夥伴嗎？") + "&tutorial=1")),
        _ => world.Pages.GetValueOrDefault(path) is { } page ? Page(page.title, page.body) : Page("公告", "<p>目前沒有任何消息。</p>"),
    };

    string LotteryPage(Func<string, StringValues> query, int now)
    {
        var (type, id) = (query("type").ToString(), query("gacha_id").ToString());
        var lotteries = world.Lotteries.Where(row => Lottery.IsOpen(row, now) && (type == "" || row.type == type) && (id == "" || id == $"{row.id}"));
        var parts = lotteries.Select(row => $"<h2>{Html(row.name)}</h2><p>{Html(row.text)}</p>{Chances(row)}{DrawButton(row)}").ToArray();
        return Page("召喚夥伴", parts.Length == 0 ? "<p>現在沒有舉行召喚。</p>" : string.Concat(parts));
    }

    string Chances(LotteryRow row)
    {
        var all = row.chances.Sum(chance => chance.weight);
        var pool = Lottery.Pool(world, row);
        return "<table>" + string.Concat(row.chances.Select(chance =>
            $"<tr><td>{new string('★', chance.rarity)}</td><td>{100m * chance.weight / all:0.##}%</td>"
            + $"<td>{Html(string.Join("、", pool[chance.rarity].Select(cid => world.Characters[cid].name)))}</td></tr>")) + "</table>";
    }

    static string DrawButton(LotteryRow row)
    {
        var (kind, item, price) = row.ticket > 0 ? (ItemKind.Item, row.ticket, 1) : (ItemKind.Stone, 0, row.stones);
        return Command(row.name, $"Gacha?text={Escape($"要進行「{row.name}」嗎？")}&stone=False&it={(int)kind}&ii={item}&tc={price}&ctxt={Escape($"{row.cards}次")}&gacha_id={row.id}");
    }

    static string Command(string label, string command) => $"<p><a class=\"button\" href=\"game:{Html(command)}\">{Html(label)}</a></p>";

    static string Page(string title, string body) =>
        $"<!doctype html><html lang=\"zh-Hant\"><head><meta charset=\"utf-8\"><title>{Html(title)}</title></head><body><h1>{Html(title)}</h1>{body}</body></html>";

    static string Html(string text) => WebUtility.HtmlEncode(text);
    static string Escape(string text) => Uri.EscapeDataString(text);
}
