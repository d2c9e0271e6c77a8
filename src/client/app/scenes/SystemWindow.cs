/*
 * Shows a message with optional OK, cancel and web buttons, and passes the OK or cancel choice to
 * a callback. SetErrorWindow opens a window at once, or queues the request while the static
 * _onShow is set. The rest follows the panel's tween: the first TweenEventReceiver call ends the
 * opening, Answer then plays the tween in reverse, and the next call destroys the window. That
 * call also opens the next request or, with none waiting, enables input again.
 */
namespace Veylorn;

/// <summary>
/// The modal message window above all scenes. One is open at a time, later requests wait in a queue. While any is open
/// or waiting, no scene begins to load and no screen sees the back key.
/// </summary>
public sealed class SystemWindow : Component
{
    /// <summary>An empty caption leaves its button out; the web button needs an address, too.</summary>
    public sealed record WindowElement(
        Action<bool>? callback, string message, string okButton, string cancelButton = "", string title = "", string web = "", string url = "");

    const string Template = "2D/Prefab/System/SystemWindow";

    static readonly Queue<WindowElement> _windowList = new();
    static bool _onShow;

    [Ui] Tween _tweenPanel;
    [Ui] Widget _base;
    [Ui] Label _message, _okMsg, _title, _cancelMsg, _web;
    [Ui] SceneObject _nullWindow, _nullButton, _nullItems, _nullTitle;
    [Ui] Button _btnOK, _btnCancel, _btnWeb;

    Action<bool>? _callback;
    string _webUrl = "";
    bool _webHide, _decided, _isGCThrough;
    /// <summary>
    /// Starts true, so the back key does nothing until TweenEventReceiver is first called.
    /// </summary>
    bool _isPlayingTween = true;

    public static bool isWindowExist() => _onShow || _windowList.Count > 0;

    public static void SetErrorWindow(Action<bool>? callback, string message, string okButton, string cancelButton = "", bool isGCThrough = false) =>
        SetErrorWindow(callback, message, okButton, cancelButton, "", "", "", isGCThrough);

    /// <param name="isGCThrough">Leaves out the sweep of unused memory when the window closes.</param>
    public static void SetErrorWindow(
        Action<bool>? callback, string message, string okButton, string cancelButton, string title, string web, string url, bool isGCThrough)
    {
        var element = new WindowElement(callback, message, okButton, cancelButton, title, web, url);
        if (_onShow)
            _windowList.Enqueue(element);
        else
            Open(element, isGCThrough);
    }

    /// <summary>
    /// Forgets the waiting requests without calling their callbacks; a window already on screen is
    /// not destroyed here.
    /// </summary>
    internal static void Reset()
    {
        _windowList.Clear();
        _onShow = false;
    }

    static void Open(WindowElement element, bool isGCThrough)
    {
        // Set before the window is created, so that a request made meanwhile is queued; taken back
        // if the template yields no window.
        _onShow = true;
        if (SystemLayer.Create<SystemWindow>(Template) is { } window)
            window.ShowErrorWindow(element, isGCThrough);
        else
            _onShow = false;
    }

    void ShowErrorWindow(WindowElement element, bool isGCThrough)
    {
        (_callback, _webUrl, _isGCThrough) = (element.callback, element.url, isGCThrough);
        var web = element.web != "" && element.url != "";
        ShowButton(_btnOK, _okMsg, element.okButton);
        ShowButton(_btnCancel, _cancelMsg, element.cancelButton);
        ShowButton(_btnWeb, _web, web ? element.web : "");
        // A button that stands alone moves to the middle.
        if (element.okButton == "")
            _btnCancel.Object.LocalX = 0;
        else if (element.cancelButton == "")
            _btnOK.Object.LocalX = 0;
        _title.Text = element.title;
        _nullTitle.Active = element.title != "";
        setWindowSize(element.message, element.okButton != "" || element.cancelButton != "", web);
        SequenceManager.EnableInput(false);
        if (WebViewer.FindWebViewInstance(null, visibleOnly: true) is { } page)
        {
            page.Send("SetVisibility", false);
            _webHide = true;
        }
    }

    static void ShowButton(Button button, Label label, string caption)
    {
        button.Object.Active = caption != "";
        label.Text = caption;
    }

    /// <summary>The window grows with its text; everything hangs from its upper edge.</summary>
    void setWindowSize(string message, bool withButton, bool web)
    {
        const int margin = 140, row = 60, secondRow = 65, room = 580;
        var width = PanelCommonDialog.GetMaxTxtWidth(_message, message.Replace("\\n", "\n"));
        // With font size 25 and 3 lines, text is 30 * 3 = 90; with both button rows the height is
        // 90 + 70 + 60 + 60 = 280. Only the width is clamped: a height of 1160 scales the whole
        // window by 580 / 1160 = 0.5.
        var text = (_message.FontSize + 5) * _message.Lines.Count;
        var height = text + 70 + (withButton ? row : 0) + (web ? row : 0);
        _base.SetSize(Math.Clamp(width + margin, 550, 850), height);
        // The server's notices may be longer than the screen, and the buttons come last.
        _nullWindow.LocalScale = new(MathF.Min(1, (float)room / height));
        _nullItems.LocalPosition = new(0, height * 0.5f, 0);
        _nullButton.LocalPosition = new(0, -80 - text - (withButton && web ? secondRow : 0), 0);
        _btnWeb.Object.LocalPosition = new(0, withButton ? secondRow : 0, 0);
    }

    protected override void OnFrame()
    {
        if (_isPlayingTween || !SequenceManager.PollBackButton(ignoreBlockFlag: true))
            return;
        // Back means cancel where that button is shown, else OK; with neither, it does nothing.
        if (_btnCancel.Object.Active)
            Cancel();
        else if (_btnOK.Object.Active)
            Execute();
    }

    void Execute() => Answer(true, "SE_TOUCH");
    void Cancel() => Answer(false, "SE_CANCEL");

    void Answer(bool ok, string sound)
    {
        // Only the first answer counts, so the callback can't run twice while the window closes.
        if (_decided)
            return;
        _decided = _isPlayingTween = true;
        (ok ? _btnOK : _btnCancel).IsEnabled = false;
        Sfx.Play(sound);
        _tweenPanel.PlayReverse();
        // Only a page that this window hid is shown again; being hidden, it must be looked up with
        // visibleOnly false. _onShow is still set during the callback below, so a window requested
        // there is queued until this one has closed.
        if (_webHide)
            WebViewer.FindWebViewInstance(null, visibleOnly: false)?.Send("SetVisibility", true);
        // Last: the window must close whatever comes of the answer.
        _callback?.Invoke(ok);
    }

    /// <summary>
    /// Gives no answer, so the window stays open behind the page.
    /// </summary>
    void Web()
    {
        Sfx.Play("SE_TOUCH");
        NativePlugin.OpenPage(_webUrl);
    }

    void TweenEventReceiver()
    {
        _isPlayingTween = false;
        if (!_decided)
            return;
        Object.Active = false;
        Object.Destroy();
        // Cleared before the queue is read; Open sets it again for the next window. Input stays
        // off from one window to the next.
        _onShow = false;
        if (_windowList.TryDequeue(out var next))
            Open(next, isGCThrough: false);
        else
            SequenceManager.EnableInput(true);
    }

    protected override void OnDestroy()
    {
        if (!_isGCThrough)
            AppInit.CleanupMemory();
    }
}
