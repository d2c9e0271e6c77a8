using System.Drawing;

namespace Veylorn;

/// <summary>A web page over a part of a screen. What the page asks for goes on to the screen, which knows what to do.</summary>
public sealed class PanelWebViewObject : Component
{
    [Ui] Sprite _SupportWindow;

    SceneObject? _owner;

    public SceneObject? WebViewObject { get; private set; }
    public WebViewer? WebViewer { get; private set; }

    /// <param name="topLeft">With the other one it marks the corners of the part.</param>
    public void Initialize(SceneObject? owner, string url, SceneObject topLeft, SceneObject bottomRight)
    {
        _owner = owner;
        _SupportWindow.Object.Active = false;
        if ((World.Find("UI_Camera") ?? World.Find("Camera"))?.Get<Camera>() is not { } camera)
            return;
        var (from, to) = (camera.WorldToScreen(topLeft.Position), camera.WorldToScreen(bottomRight.Position));
        WebViewObject = WebViewer.CreateWebViewInstance(RectangleF.FromLTRB(from.X, Screen.Height - from.Y, to.X, Screen.Height - to.Y), url, Object);
        WebViewer = WebViewObject?.Get<WebViewer>();
    }

    public void Reload() => WebViewer?.Reload();
    public void SetVisibility(bool enable) => WebViewer?.SetVisibility(enable);

    protected override void OnEnable() => SetVisibility(true);
    protected override void OnDisable() => SetVisibility(false);
    protected override void OnDestroy() => WebViewObject?.DestroyNow();

    void WebViewGacha(string param) => PassOn(param);
    void WebViewPurchase(string param) => PassOn(param);
    void WebViewToken(string param) => PassOn(param);
    void WebViewGoSbjToken(string param) => PassOn(param);
    void WebViewSbjToken(string param) => PassOn(param);
    void WebViewReloadWeb(string param) => PassOn(param);
    void WebViewShowGachaInfo(string param) => PassOn(param);

    void PassOn(string param, [System.Runtime.CompilerServices.CallerMemberName] string command = "") => _owner?.Send(command, param, required: true);
}
