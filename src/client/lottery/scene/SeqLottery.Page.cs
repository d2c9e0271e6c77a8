using System.Drawing;

namespace Veylorn;

// The server's page, and the commands that it sends.
public sealed partial class SeqLottery
{
    [Ui] Camera _uiCamera;
    [Ui] SceneObject _nullWebTopLeft, _nullWebBottomRight;

    WebViewer? _webViewer;
    string _lastWebPage = FrontPage;

    /// <summary>A link may have led on from the page that the scene has opened.</summary>
    string ShownPage => (_webViewer ? _webViewer.Path : null) ?? _lastWebPage;

    bool IsAcceptWebViewCallback => _currentState is SeqState.Idle or SeqState.TutorialLot;

    void DisplayWebView(bool show)
    {
        if (show)
            ProcViewerLoadURL(GetLotteryUrl());
        else
        {
            // A command may be on its way through the page right now, so it is only hidden.
            _webViewer?.SetVisibility(false);
            _webViewer = null;
        }
    }

    void ProcViewerLoadURL(string path)
    {
        var (from, to) = (_uiCamera.WorldToScreen(_nullWebTopLeft.Position), _uiCamera.WorldToScreen(_nullWebBottomRight.Position));
        var window = RectangleF.FromLTRB(from.X, Screen.Height - from.Y, to.X, Screen.Height - to.Y);
        _webViewer = WebViewer.CreateWebViewInstance(window, ServerProvider.ServerHost + (_lastWebPage = path), Object)?.Get<WebViewer>();
        _currentState = SeqState.WaitLoadHtml;
    }

    public void WebViewGacha(string query) => CheckWebRequest(LotteryRequest.OfDraw(query));
    public void WebViewPurchase(string query) => CheckWebRequest(LotteryRequest.OfPurchase(query));
    public void WebViewToken(string query) => CheckWebRequest(LotteryRequest.OfToken(query, isSubjugation: false));
    public void WebViewSbjToken(string query) => CheckWebRequest(LotteryRequest.OfToken(query, isSubjugation: true));

    void OnClickTutorialGacha() => WebViewGacha("tutorial=1&text=" + Uri.EscapeDataString("要抽普通轉蛋嗎？"));

    public void WebViewGoSbjToken(string query) => LoadSoon("/web/sbjtoken");

    /// <summary>The player may have gone on to another page since.</summary>
    public void WebViewReloadWeb(string query) => Soon(() =>
    {
        Sfx.Play(SE_TOUCH);
        if (!_webViewer)
        {
            ProcViewerLoadURL(_lastWebPage);
            return;
        }
        _webViewer.Reload();
        (_webViewer._finishLoad, _currentState) = (false, SeqState.WaitLoadHtml);
    });

    /// <summary>In the next frame, when the page that asked is no longer at work.</summary>
    void LoadSoon(string path) => Soon(() => ProcViewerLoadURL(path));

    void Soon(Action act)
    {
        if (IsAcceptWebViewCallback)
            StartRoutine(Later());

        IEnumerator Later()
        {
            yield return null;
            act();
        }
    }

    public void WebViewGoComebackGacha(string query) => Soon(() =>
    {
        if (_panelLotteryMenu?.SelectComeBackGacha() == true)
            Sfx.Play(SE_TOUCH);
    });

    /// <summary>The page makes the jump by itself.</summary>
    public void WebViewGoLegendArea(string query)
    {
        if (IsAcceptWebViewCallback)
            Sfx.Play(SE_TOUCH);
    }

    public void WebViewShowGachaInfo(string query) => Soon(() =>
    {
        Sfx.Play(SE_TOUCH);
        Cover(SeqState.GachaCheck);
        var (window, page) = (PanelWebDialog.Create("Panel_Web")!, ShownPage);
        window.SetWebViewDialog(_ =>
        {
            window.Dismiss(destroy: true);
            if (this)
                ResumeOn(page);
        }, "", DataAccessor.getWebURL(query.Replace("'", "").Replace("`", "")), null, alwaysHideGoBackButton: false);
    });
}
