namespace Veylorn;

// The commands that concern the page itself, and who may send any.
public sealed partial class WebViewer
{
    const float SecondsBetweenSounds = 0.5f;

    /// <summary>Commands that its owner carries out, as messages with "WebView" before their name.</summary>
    static readonly HashSet<string> OwnersCommands =
    [
        "Gacha", "Purchase", "Token", "SbjToken", "GoSbjToken", "ReloadWeb", "ShowGachaInfo", "GoComebackGacha", "GoLegendArea",
    ];

    static readonly Dictionary<string, Action<WebViewer, string>> PageCommands = new()
    {
        ["CloseWebViewer"] = static (viewer, _) => viewer._closeReq = true,
        ["FinishLoad"] = static (viewer, _) => (viewer._canGoBack, viewer._finishLoad) = (viewer._WebViewObject.CanGoBack, true),
        ["CanGoBack"] = static (viewer, _) => viewer._canGoBack = true,
        ["LoadError"] = static (viewer, _) => viewer.OfferRetry(),
        ["StartLoadWithRequest"] = static (viewer, _) => viewer.SoundNewPage(),
    };

    static readonly Dictionary<string, Action<WebViewer, string>> GameCommands = new()
    {
        ["GoWeb"] = static (_, address) => NativePlugin.OpenPage(address),
        ["GoWebView"] = static (viewer, path) => viewer.UpdateURL(DataAccessor.getWebURL(path)),
        ["GoCover"] = Page("web/cover"),
        ["GoSubjugation"] = Page("web/subjugation"),
        ["GoRaid"] = Page("web/raid"),
        ["GoRaidInfo"] = Page("web/raid"),
        ["GoMopUp"] = Page("web/mopup"),
        ["CopyClipboard"] = static (_, param) => CopyText(param),
        ["Exchange"] = static (_, param) => AskForExchange(param),
        ["ExchangeGacha"] = static (_, param) =>
        {
            Sfx.Play("SE_TOUCH");
            _parent?.Send("CallExchangeGacha", param);
        },
    };

    static Action<WebViewer, string> Page(string path) => (viewer, _) => viewer.UpdateURL(DataAccessor.getWebURL(path));

    /// <summary>Takes what a page says: a command, and after the first question mark what belongs to it.</summary>
    public void WebViewCallback(string msg)
    {
        var (command, param) = msg.IndexOf('?') is > 0 and var at ? (msg[..at], msg[(at + 1)..]) : (msg, "");
        if (PageCommands.TryGetValue(command, out var ofPage))
        {
            ofPage(this, param);
            return;
        }
        // Some commands spend what the player owns, and terms or the member portal lie on other hosts.
        if (!IsOnGameHost)
        {
            DebugUtils.LogError($"\"{_WebViewObject.Address?.Host}\" is not the game's host and may not say \"{command}\"");
            return;
        }
        if (OwnersCommands.Contains(command))
            _parent?.Send("WebView" + command, param);
        if (GameCommands.TryGetValue(command, out var ofGame))
            ofGame(this, param);
        else if (Destinations.TryGetValue(command, out var go))
            go(this, new(param));
    }

    bool IsOnGameHost => _WebViewObject.Address is { } page && Uri.TryCreate(ServerProvider.ServerHost, UriKind.Absolute, out var game)
        && (page.Scheme, page.Authority) == (game.Scheme, game.Authority);

    void OfferRetry()
    {
        _finishLoad = true;
        SequenceManager.SetErrorWindow(again =>
        {
            if (again && !this.IsDestroyedWithAssert())
                Reload();
        }, "[c][D61900]與伺服器通訊失敗[/c][-]\n\n確認電波訊號，仍未改善時\n有可能是伺服器忙碌中。\n請隔一段時間再試一次。", "重試", "放棄");
    }

    void SoundNewPage()
    {
        if (_counter <= SecondsBetweenSounds)
            return;
        Sfx.Play("SE_TOUCH");
        _counter = 0;
    }

    static void CopyText(string param)
    {
        if (param == "")
            return;
        var query = new PageQuery(param);
        NativePlugin.SetClipBoard(query.Text("text"));
        if (query.Has("dialog") && query.Text("dialog") != "0")
            Say("已複製");
    }

    /// <summary>The owner asks the player with the page's text, and then sends the rest to the server.</summary>
    static void AskForExchange(string param)
    {
        Sfx.Play("SE_TOUCH");
        var query = new PageQuery(param);
        var rest = query.Pieces.Where(piece => piece.Split('=') is not ["text", _]);
        _parent?.Send("CheckWebRequest", new[] { string.Join('&', rest), query.Text("text") });
    }

    static void Say(string text) => SequenceManager.SetErrorWindow(null, text, "OK");

    /// <summary>The page may show something else by the time the player has read this.</summary>
    void SayAndReload(string text) => SequenceManager.SetErrorWindow(_ =>
    {
        if (this)
            Reload();
    }, text, "OK");
}
