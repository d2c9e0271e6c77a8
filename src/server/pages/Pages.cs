using System.Text.RegularExpressions;

namespace Veylorn.Server;

/// <summary>The pages that the game shows in its web view. A link beginning with "game:" is a command to the game.</summary>
public sealed partial class Pages : Feature
{
    /// <summary>For a browser; the game's own view has a look of its own.</summary>
    const string Look = "body{max-width:46em;margin:2em auto;padding:0 1em;font:1.1em/1.7 sans-serif;color:#4a3222;background:#fbf3df}"
        + "td,th{padding:.4em .8em;background:#fff8}h1{text-align:center}.button{padding:.5em 1em;border-radius:.5em;background:#e7cf98}";

    public override void Map(Routes routes) => routes.Page("help/search", Search);

    /// <summary>The page at a path such as "/web/info" or "/help/about_search.html": a feature's, or a file of the world.</summary>
    public static string Get(Routes routes, string path, Call call)
    {
        // The client joins some addresses with one slash too many.
        var name = string.Join('/', path.Split('/', StringSplitOptions.RemoveEmptyEntries).SkipWhile(part => part == "web")).Replace(".html", "");
        var files = call.World.Pages;
        // A screen that borrows another's address has a page of its own.
        if (call.Text("for") is { } screen && files.ContainsKey("help/about_" + screen))
            name = "help/about_" + screen;
        return Frame(routes.FindPage(name)?.Invoke(call) ?? files.GetValueOrDefault(name) ?? files.GetValueOrDefault(name + "/index")
            ?? "<h1>尚無內容</h1><p>這裡目前還沒有任何消息，請改天再來看看。</p>");
    }

    /// <summary>The help pages that say a word.</summary>
    static string Search(Call call)
    {
        var word = call.Text("q") ?? "";
        var found = call.World.Pages.Where(page => word != "" && page.Key.StartsWith("help/about", StringComparison.Ordinal)
            && Tags.Replace(page.Value, "").Contains(word, StringComparison.OrdinalIgnoreCase));
        var links = string.Concat(found.Select(page => $"<li><a href=\"/web/{page.Key}\">{Title(page.Value)}</a></li>"));
        return $"<h1>說明搜尋</h1><p>「{Html.Text(word)}」的搜尋結果</p>" + (links == "" ? "<p>找不到相關的說明。</p>" : $"<ul>{links}</ul>");
    }

    static string Frame(string body) =>
        $"<!doctype html><html lang=\"zh-Hant\"><head><meta charset=\"utf-8\"><title>{Title(body)}</title><style>{Look}</style></head><body>{body}</body></html>";

    static string Title(string body) => TitleOf.Match(body).Groups[1].Value;

    [GeneratedRegex("<h1>(.*?)</h1>", RegexOptions.Singleline)]
    private static partial Regex TitleOf { get; }

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tags { get; }
}
