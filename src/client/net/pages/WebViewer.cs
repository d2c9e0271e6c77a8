using System.Drawing;

namespace Veylorn;

/// <summary>
/// The one web page inside the game, on an object called "WebViewObject". Its owner makes it, asks for its state each
/// frame and destroys it. A page leads the player through the game by commands such as "GoShop" or "GoGacha?type=ring".
/// </summary>
public sealed partial class WebViewer : Component
{
    const string ObjectName = "WebViewObject", Template = "2D/Prefab/Common/WebView";
    const int FrontDepth = 1150, BackDepth = 650;

    /// <summary>Hears of the page's commands, as messages.</summary>
    public static SceneObject? _parent;

    /// <summary>The page wants to be closed.</summary>
    public bool _closeReq;

    public bool _canGoBack;

    /// <summary>The page is there, or has failed to come.</summary>
    public bool _finishLoad;

    [Ui] WebView _WebViewObject;

    /// <summary>Seconds since the player last heard that a page comes.</summary>
    float _counter;

    bool _uzuLoading;

    /// <param name="window">Where it lies, in pixels from the top left of the screen.</param>
    /// <param name="parent">Gets the page's commands.</param>
    public static SceneObject? CreateWebViewInstance(RectangleF window, string url, SceneObject? parent)
    {
        DestroyWebViewInstance();
        if (Resources.Instantiate<WebViewer>(Template, UiRoot.Current?.Object) is not { } viewer)
            return null;
        viewer.Object.Name = ObjectName;
        _parent = parent;
        viewer.Open(RectangleF.Intersect(window, new(0, 0, Screen.Width, Screen.Height)), url);
        return viewer.Object;
    }

    /// <param name="parent">Becomes the page's owner when given.</param>
    public static SceneObject? FindWebViewInstance(SceneObject? parent, bool visibleOnly)
    {
        var found = World.Find(ObjectName);
        if (found && parent)
            _parent = parent;
        return !visibleOnly || found?.Get<WebView>() is { IsVisible: true } ? found : null;
    }

    public static void DestroyWebViewInstance() => World.Find(ObjectName)?.DestroyNow();

    public bool IsRequestClose() => _closeReq;

    /// <summary>What the page calls itself; empty until it is there.</summary>
    public string PageTitle => _WebViewObject.Title;

    /// <summary>Where the player is on the game's own server, wherever links have led; null before the first page and elsewhere.</summary>
    public string? Path => _WebViewObject.Address?.AbsoluteUri is { } shown && shown.StartsWith(ServerProvider.ServerHost, StringComparison.Ordinal)
        ? shown[ServerProvider.ServerHost.Length..] : null;

    /// <inheritdoc cref="WebView.IsTitled"/>
    public bool IsTitled { set => _WebViewObject.IsTitled = value; }

    public void UpdateURL(string url)
    {
        if (FindWebViewInstance(null, visibleOnly: true))
            _WebViewObject.Load(url);
    }

    public void SetVisibility(bool visible) => _WebViewObject.IsVisible = visible;

    /// <summary>Lets the page be seen below the shade of its screen's windows, or takes it to the front again.</summary>
    public void StepBack(bool back)
    {
        var by = (back ? BackDepth : FrontDepth) - Get<Panel>()!.Depth;
        foreach (var panel in Object.GetAllBelow<Panel>())
            panel.Depth += by;
    }

    /// <summary>The button or answer that asks for it has been heard; the page comes silently.</summary>
    public void Reload()
    {
        _counter = 0;
        _WebViewObject.LoadAgain();
    }

    /// <summary>To the page before, silently too.</summary>
    public void Back()
    {
        _counter = 0;
        _WebViewObject.GoBack();
    }

    void Open(RectangleF window, string url)
    {
        var view = _WebViewObject;
        view.UserAgent = AppInit.userAgent;
        view.Message += WebViewCallback;
        view.Asked += () => WebViewCallback("StartLoadWithRequest");
        view.Loaded += _ => WebViewCallback("FinishLoad");
        view.Failed += reason =>
        {
            DebugUtils.LogWarning("WebView err." + reason);
            WebViewCallback("LoadError");
        };
        view.HttpFailed += error => DebugUtils.LogError("WebView {{httpError:}} " + Shorten(error));
        view.Place((int)window.Left, (int)window.Top, (int)window.Right, (int)window.Bottom);
        if (DataManager.isInitialize && DataManager.session.sid is { Length: > 0 } session && Uri.TryCreate(ServerProvider.ServerHost, UriKind.Absolute, out var host))
            view.SetCookie("sid", session, host);
        view.Load(url);
    }

    /// <summary>The status and the page's name; what stands in the query is nobody's business.</summary>
    static string Shorten(string error)
    {
        var (status, address) = error.Split(',', 2) is [var a, var b] ? (a, b) : (error, "");
        return $"{status} {address.Split('?')[0].Split('/')[^1]}";
    }

    protected override void OnEnable() => Scenes.Loaded += LeaveWithScene;
    protected override void OnDisable() => Scenes.Loaded -= LeaveWithScene;

    void LeaveWithScene(string scene, bool added)
    {
        if (Scenes.Current is not ("Lottery" or "Reward"))
            Object.Destroy();
    }

    protected override void OnFrame()
    {
        _counter += Time.Delta;
        if (SequenceManager.GetTransitionState() == (int)LoadingTransition.TransitionState.FadeIn)
            SetVisibility(false);
    }
}
