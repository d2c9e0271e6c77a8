/*
 * Holds OK back until the player has opened and closed the page with the rules. BringIn turns OK
 * off, OnTapWeb opens the page through OpenWeb, and OnCloseWeb turns OK on. The tap callback hears
 * of OK once per opening and the finish callback of the end of the closing; pressing OK does not
 * itself close the window.
 */
namespace Veylorn;

/// <summary>A warning that the player can accept only after having opened the rules of use. It answers once each time it is brought in.</summary>
public sealed class CautionDialog : DialogBase
{
    const int DefaultPanelDepth = 1000;

    [Ui(Optional = true)] Label? _title, _message;
    [Ui] Button _okButton;

    Panel? _rootPanel;
    Action? _tapCallback, _finishCallback;
    bool _isDecided, _isWebOpen;

    protected override void OnCreate()
    {
        base.OnCreate();
        _rootPanel = Get<Panel>();
    }

    /// <param name="finishCallback">Called when it has closed.</param>
    public void BringIn(Action? tapCallback, Action? finishCallback, string title, string text, int panelDepth = DefaultPanelDepth)
    {
        if (_title)
            _title.Text = title;
        if (_message)
            _message.Text = text;
        BringIn(tapCallback, finishCallback, panelDepth);
    }

    public void BringIn(Action? tapCallback, Action? finishCallback, int panelDepth = DefaultPanelDepth)
    {
        BringIn();
        SetPanelDepth(panelDepth);
        // Turned off at each opening, so a page read last time does not count for this one.
        _okButton.IsEnabled = false;
        (_tapCallback, _finishCallback, _isDecided) = (tapCallback, finishCallback, false);
    }

    public void SetPanelDepth(int panelDepth)
    {
        if (_rootPanel)
            _rootPanel.Depth = panelDepth;
    }

    public bool IsWebOpen() => _isWebOpen;

    public void OnTapWeb()
    {
        // The server time changes the address from tap to tap, which keeps a cached older page
        // from being shown.
        if (!_isDecided)
            OpenWeb("使用規範", $"{DataAccessor.getWebURL("web/support/article")}?v={DataManager.getServerTimeMsec()}");
    }

    public void OpenWeb(string title, string webUrl)
    {
        if (_isWebOpen)
            return;
        Sfx.Play("SE_TOUCH");
        // If no page could be created the flag stays false, and the player can tap again.
        _isWebOpen = MapCommonUtil.CreateWeb(Object, title, webUrl, OnCloseWeb, alwaysHideGoBackButton: false);
    }

    void OnCloseWeb()
    {
        _isWebOpen = false;
        _okButton.IsEnabled = true;
    }

    protected override void Ok()
    {
        // OK waits while the page is open, even if an earlier visit has already enabled the
        // button.
        if (_isDecided || _isWebOpen)
            return;
        _isDecided = true;
        Sfx.Play("SE_FIX");
        _tapCallback?.Invoke();
    }

    protected override void TweenFinishClose()
    {
        // Runs before the base class does its own closing work.
        _finishCallback?.Invoke();
        base.TweenFinishClose();
    }
}
