namespace Veylorn;

/// <summary>
/// Shows one of the game's web pages over the whole screen. When the player closes it, the caller is told and dismisses
/// it. Exchange pages ask the server through it.
/// </summary>
public sealed partial class PanelWebDialog : Component, IWindow
{
    const int TitleBarHeight = 64;

    [Ui] Tween _panelTweener;
    [Ui] Button _closeButton, _backButton, _reloadButton, _serialCodeButton;
    [Ui] Label _titleLabel, _txtMessage;
    [Ui] SceneObject _nullCommonDialog;

    SceneObject? _webViewObject, _target;
    WebViewer? _webViewer;
    string _function = "";
    Action<bool>? _callbackOnClose;
    Action? _callbackOnFinished;
    bool _destroyOnDismiss, _alwaysHideGoBackButton, _takesPageTitle;

    /// <summary>Callers show it where it helps.</summary>
    public Button ReloadButton => _reloadButton;

    /// <summary>Makes a closed one; it opens with the first page.</summary>
    public static PanelWebDialog? Create(string objName = "")
    {
        var dialog = Resources.Instantiate<PanelWebDialog>("2D/Prefab/Common/Panel_Web", UiRoot.Current?.Object);
        if (dialog && objName != "")
            dialog.Object.Name = objName;
        return dialog;
    }

    protected override void OnCreate()
    {
        HidePageButtons();
        Dismiss(false);
    }

    /// <param name="function">The message that the target gets when the player closes the page.</param>
    public void SetWebViewDialog(SceneObject? targetObj, string function, string title, string url, bool alwaysHideGoBackButton)
    {
        (_target, _function, _callbackOnClose, _callbackOnFinished) = (targetObj, function, null, null);
        Open(title, url, alwaysHideGoBackButton);
    }

    public void SetWebViewDialog(Action<bool>? callbackOnClose, string title, string url, SceneObject? targetObj, bool alwaysHideGoBackButton) =>
        SetWebViewDialog(callbackOnClose, null, title, url, targetObj, alwaysHideGoBackButton);

    /// <param name="callbackOnFinished">Called when it has closed.</param>
    /// <param name="targetObj">Whose notices pause while a serial code is entered.</param>
    public void SetWebViewDialog(
        Action<bool>? callbackOnClose, Action? callbackOnFinished, string title, string url, SceneObject? targetObj, bool alwaysHideGoBackButton)
    {
        (_target, _function, _callbackOnClose, _callbackOnFinished) = (targetObj, "", callbackOnClose, callbackOnFinished);
        Open(title, url, alwaysHideGoBackButton);
    }

    void Open(string title, string url, bool alwaysHideGoBackButton)
    {
        _alwaysHideGoBackButton = alwaysHideGoBackButton;
        var root = Object.GetAbove<UiRoot>();
        root?.Get<WkitRootCustom>()?.CalcUIScale();
        var height = root?.ManualHeight ?? Screen.Height;
        (_titleLabel.Text, _takesPageTitle) = (title, title == "");
        // News tell of codes, and whoever brings the news has room for their entry.
        _serialCodeButton.Object.Active = _target?.Get<PanelNotify>() is not null;
        Object.Active = true;
        _closeButton.IsEnabled = _backButton.IsEnabled = _serialCodeButton.IsEnabled = true;
        _txtMessage.Object.Active = false;

        var top = Screen.Height * TitleBarHeight * 100 / height / 100;
        var address = url.IndexOf("xxx.xxx", StringComparison.Ordinal) > 0 ? DataAccessor.getWebURL("web/info") : url;
        _webViewObject = WebViewer.CreateWebViewInstance(new(0, top, Screen.Width, Screen.Height - top), address, Object);
        _webViewer = _webViewObject?.Get<WebViewer>();
        _webViewer?.IsTitled = _takesPageTitle;
        _panelTweener.PlayForward();
        _panelTweener.ResetToStart();
        _destroyOnDismiss = false;
    }

    bool IWindow.IsOpen() => _webViewer;

    protected override void OnFrame()
    {
        if (SequenceManager.PollBackButton() && !IsShowAnyDialogs)
            PressBackKey();
        if (!_webViewer)
            return;
        if (_webViewer.IsRequestClose())
            OnClose();
        if (_takesPageTitle && _webViewer)
            _titleLabel.Text = _webViewer.PageTitle;
        if (!_alwaysHideGoBackButton && _webViewer)
            _backButton.Object.Active = _webViewer._canGoBack;
    }

    void PressBackKey()
    {
        if (!_backButton.Object.Active)
            _closeButton.Click();
        else if (_backButton.IsEnabled)
            OnBack();
    }

    void OnBack()
    {
        if (!_webViewer)
            return;
        Sfx.Play("SE_TOUCH");
        _webViewer.Back();
    }

    void OnReload()
    {
        if (!_webViewer)
            return;
        Sfx.Play("SE_TOUCH");
        _webViewer.Reload();
    }

    void OnClose()
    {
        if (_function != "")
            _target?.Send(_function);
        _callbackOnClose?.Invoke(false);
        // The page still moves out. Another click would close it twice, and the notices behind it would pass over the next one and wait for good.
        _closeButton.IsEnabled = _backButton.IsEnabled = _serialCodeButton.IsEnabled = false;
        Sfx.Play("SE_CANCEL");
    }

    /// <summary>Asks for a serial code in place of the page.</summary>
    void OpenSerialCodeDialog()
    {
        if (World.Find("Null_SerialCodeDialog") is not { } place)
            return;
        Resources.Instantiate<PanelSerialCodeEntryDialog>("2D/Prefab/Common/Panel_SerialCodeEntryDialog", place)?.Initialize(_target?.Get<PanelNotify>());
        OnClose();
    }

    public void Dismiss() => Dismiss(false);

    /// <summary>The page goes at once, the window after it.</summary>
    /// <param name="destroy">Else it can open another page.</param>
    public void Dismiss(bool destroy)
    {
        _destroyOnDismiss = destroy;
        _panelTweener.PlayReverse();
        RemovePage();
    }

    protected override void OnDestroy() => RemovePage();

    void RemovePage()
    {
        _webViewObject?.DestroyNow();
        (_webViewObject, _webViewer) = (null, null);
    }

    void HidePageButtons() => _reloadButton.Object.Active = _backButton.Object.Active = false;

    void OnFinishTween()
    {
        if (_panelTweener.Direction == TweenDirection.Forward)
            return;
        _callbackOnFinished?.Invoke();
        Object.Active = false;
        if (!_destroyOnDismiss)
            return;
        _target = null;
        Object.Destroy();
    }
}
