namespace Veylorn;

/// <summary>Keeps a web page in a part of a screen that two corner marks hold. Screens derive their own, which carry out what the page asks for.</summary>
public class CommonWebArea : Component
{
    /// <summary>How far the page's corners lie from those of the screen's widget, in UI units.</summary>
    public sealed class AnchorOption
    {
        public record struct AnchorTarget(int _topAbsolute, int _bottomAbsolute, int _leftAbsolute, int _rightAbsolute);

        public AnchorTarget _topLeft, _bottomRight;
    }

    [Ui] protected SceneObject _nullWebViewObject;
    [Ui] protected Widget _nullWebTopLeft, _nullWebBottomRight;

    protected SceneObject? _owner;
    protected PanelWebViewObject? _panelWebViewObject;
    protected string _url = "";

    public virtual void Initialize(SceneObject? owner, Widget anchorBase, AnchorOption? option)
    {
        _owner = owner;
        option ??= new();
        Tie(_nullWebTopLeft, anchorBase, 0, 1, option._topLeft);
        Tie(_nullWebBottomRight, anchorBase, 1, 0, option._bottomRight);
    }

    static void Tie(Widget mark, Widget target, float across, float up, AnchorOption.AnchorTarget by)
    {
        mark.AnchorTarget = target;
        mark.Anchors = new()
        {
            Left = new(across, by._leftAbsolute), Right = new(across, by._rightAbsolute),
            Bottom = new(up, by._bottomAbsolute), Top = new(up, by._topAbsolute),
        };
        mark.UpdateAnchors();
    }

    public void BringIn(string url) => BringIn(url, forceReload: false);

    /// <summary>Opens the page, unless it is shown already.</summary>
    public virtual void BringIn(string url, bool forceReload)
    {
        SequenceManager.FinishTransition();
        SequenceManager.ShowProgressIcon(false);
        if (!_panelWebViewObject)
            _panelWebViewObject = Resources.Instantiate<PanelWebViewObject>("2D/Prefab/Common/Ver3/Panel_WebViewObject", _nullWebViewObject);
        if (!_panelWebViewObject || url == _url && !forceReload)
            return;
        _url = url;
        _panelWebViewObject.Initialize(Object, url, _nullWebTopLeft.Object, _nullWebBottomRight.Object);
    }

    public virtual void SetWebViewVisible(bool visible)
    {
        if (_panelWebViewObject)
            _panelWebViewObject.Object.Active = visible;
    }

    /// <summary>None before the first page.</summary>
    public WebViewer? GetWebViewer() => _panelWebViewObject?.WebViewer;
    public SceneObject? GetWebViewObject() => _panelWebViewObject?.WebViewObject;
}
