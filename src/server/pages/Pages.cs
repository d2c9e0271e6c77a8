using System.Net;
using System.Text.RegularExpressions;
using Microsoft.Extensions.Primitives;

namespace Veylorn.Server;

/// <summary>
/// The pages that the game shows in its web view. A link beginning with "game:" is a command to the game.
/// </summary>
public sealed partial class Pages(GameWorld world)
{
    /// <summary>For a browser; the game's own view has a look of its own.</summary>
    const string Look = "body{max-width:46em;margin:2em auto;padding:0 1em;font:1.1em/1.7 sans-serif;color:#4a3222;background:#fbf3df}"
        + "td,th{padding:.4em .8em;background:#fff8}h1{text-align:center}.button{padding:.5em 1em;border-radius:.5em;background:#e7cf98}";

    /// <summary>The page at a path such as "web/info" or "help/about_search.html".</summary>
    public string Get(string path, Func<string, StringValues> query, int now)
    {
        var name = (path.StartsWith("web/", StringComparison.Ordinal) ? path[4..] : path).Replace(".html", "");
        return Frame(name switch
        {
            "gacha" => LotteryPage(query, now),
            "gacha/tutorial" => "<h1>新手召喚</h1><p>命運占卜師為你召喚最初的夥伴。</p>" + Command("召喚夥伴", "Gacha?text=" + Escape("要召喚夥伴嗎？") + "&tutorial=1"),
            "help/search" => SearchPage(query("q").ToString()),
            _ => world.Pages.GetValueOrDefault(name) ?? "<h1>尚無內容</h1><p>這裡目前還沒有任何消息，請改天再來看看。</p>",
        });
    }

    string LotteryPage(Func<string, StringValues> query, int now)
    {
        var (type, id) = (query("type").ToString(), query("gacha_id").ToString());
        var lotteries = world.Lotteries.Where(row => Lottery.IsOpen(row, now) && (type == "" || row.type == type) && (id == "" || id == $"{row.id}"));
        var parts = lotteries.Select(row => $"<h2>{Html(row.name)}</h2><p>{Html(row.text)}</p>{Chances(row)}{DrawButton(row)}").ToArray();
        return "<h1>召喚夥伴</h1>" + (parts.Length == 0 ? "<p>現在沒有舉行召喚。</p>" : string.Concat(parts));
    }

    string Chances(LotteryRow row)
    {
        var all = row.chances.Sum(chance => chance.weight);
        var pool = Lottery.Pool(world, row);
        return "<table><tr><th>稀有度</th><th>機率</th><th>夥伴</th></tr>" + string.Concat(row.chances.Select(chance =>
            $"<tr><td>{new string('★', chance.rarity)}</td><td align=\"right\">{100m * chance.weight / all:0.##}%</td>"
            + $"<td>{string.Concat(pool[chance.rarity].Select(Portrait))}</td></tr>")) + "</table>";
    }

    string Portrait(int cid) => $"<img src=\"/web/pictures/Card_Icon/cha_2d_icon_{cid:D5}\" alt=\"{Html(world.Characters[cid].name)}\" width=\"72\">";

    static string DrawButton(LotteryRow row)
    {
        var (kind, item, price, cost) = row.ticket > 0 ? (ItemKind.Item, row.ticket, 1, "召喚券1張") : (ItemKind.Stone, 0, row.stones, $"精靈石{row.stones}個");
        return Command($"召喚{row.cards}次（{cost}）", $"Gacha?text={Escape($"要進行「{row.name}」嗎？")}&stone=False&it={(int)kind}&ii={item}&tc={price}&ctxt={Escape($"{row.cards}次")}&gacha_id={row.id}");
    }

    /// <summary>The help pages that say a word.</summary>
    string SearchPage(string word)
    {
        var found = world.Pages.Where(page => word != "" && page.Key.StartsWith("help/about", StringComparison.Ordinal) && Tags.Replace(page.Value, "").Contains(word, StringComparison.OrdinalIgnoreCase));
        var links = string.Concat(found.Select(page => $"<li><a href=\"/web/{page.Key}\">{Title(page.Value)}</a></li>"));
        return $"<h1>說明搜尋</h1><p>「{Html(word)}」的搜尋結果</p>" + (links == "" ? "<p>找不到相關的說明。</p>" : $"<ul>{links}</ul>");
    }

    static string Command(string label, string command) => $"<p align=\"center\"><a class=\"button\" href=\"game:{Html(command)}\">{Html(label)}</a></p>";

    static string Frame(string body) =>
        $"<!doctype html><html lang=\"zh-Hant\"><head><meta charset=\"utf-8\"><title>{Title(body)}</title><style>{Look}</style></head><body>{body}</body></html>";

    static string Title(string body) => TitleOf.Match(body).Groups[1].Value;

    [GeneratedRegex("<h1>(.*?)</h1>", RegexOptions.Singleline)]
    private static partial Regex TitleOf { get; }

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tags { get; }

    static string Html(string text) => WebUtility.HtmlEncode(text);
    static string Escape(string text) => Uri.EscapeDataString(text);
}
