/*
 * Shows web pages inside the game's dialog or web area, served by a game server run in this
 * process. Both ways in call StartServer before asking for a URL, so that the host is already set.
 */
using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] Pages =
    [
        Page("web-info", "公告", "web/info"),
        Page("web-lottery", "召喚夥伴", "web/gacha"),
        Page("web-help", "遊戲說明", "web/help/index"),
        Page("web-terms", "使用規範", "web/support/article"),
        new("web-area", root =>
        {
            StartServer();
            var area = Make<CommonWebArea>("Common/Ver3/CommonWebArea", root);
            area.Initialize(null, area.Object.Find("Frame")!.Get<Widget>()!, null);
            area.BringIn(DataAccessor.getWebURL("web/help/about_party"));
        }),
    ];

    /// <summary>
    /// Null until the first page is opened, then shared by all pages.
    /// </summary>
    static GameServer? _server;

    static Exhibit Page(string name, string title, string path) => new(name, root =>
    {
        StartServer();
        var dialog = PanelWebDialog.Create()!;
        // Create takes no root, so the dialog is moved under the exhibit's afterwards.
        dialog.Object.SetParent(root);
        dialog.SetWebViewDialog(_ => dialog.Dismiss(true), title, DataAccessor.getWebURL(path), null, false);
    });

    static void StartServer()
    {
        // Starts at most one server; later calls only set the host again. Its data folder has a
        // fixed name, so the next run finds the same one.
        _server ??= GameServer.Start(new() { DataFolder = Path.Combine(Path.GetTempPath(), "veylorn-gallery"), ListsHashes = false });
        ServerProvider.ServerHost = _server.Address;
    }
}
