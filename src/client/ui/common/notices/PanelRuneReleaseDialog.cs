/*
 * Asks for one OK and offers a help page beside it. BringIn stores the callbacks and clears the
 * earlier decision; the buttons are enabled when the opening tween ends. Ok disables them and
 * calls the tap callback, which has to start the closing, and TweenFinishClose then runs the
 * finish callback.
 */
namespace Veylorn;

/// <summary>A weapon's slots for runes have opened. A button leads to the help page about them.</summary>
public sealed class PanelRuneReleaseDialog : DialogBase
{
    [Ui] Button _okButton, _webButton;

    PanelWebDialog? _webDialog;
    Action? _tapCallback, _finishCallback;
    bool _isDecided, _isWebOpen;

    /// <param name="tapCallback">Hears of OK, and closes the window.</param>
    /// <param name="finishCallback">Goes on when it has closed.</param>
    public void BringIn(Action? tapCallback, Action? finishCallback)
    {
        (_tapCallback, _finishCallback, _isDecided) = (tapCallback, finishCallback, false);
        BringIn();
    }

    public void OnTapWeb() => OpenWeb(daRune.WebURLRuneReleaseDetailTitle, DataAccessor.getWebURL2(daRune.WebURLRuneReleaseDetail));

    protected override void Ok()
    {
        if (_isDecided)
            return;
        _isDecided = true;
        SetButtonsEnabled(false);
        Sfx.Play("SE_FIX");
        _tapCallback?.Invoke();
    }

    protected override void TweenFinishOpen()
    {
        base.TweenFinishOpen();
        SetButtonsEnabled(true);
    }

    protected override void TweenFinishClose()
    {
        _finishCallback?.Invoke();
        base.TweenFinishClose();
    }

    /// <summary>
    /// While the help page is open or a tween runs, the back key isn't taken here, so it can't
    /// count as OK.
    /// </summary>
    protected override bool TakesBackKey => IsOpen() && !IsPlayingTween && !_isWebOpen;
    protected override void OnBackKey() => Ok();

    void OpenWeb(string title, string url)
    {
        if (_isWebOpen)
            return;
        Sfx.Play("SE_TOUCH");
        _webDialog = MapCommonUtil.CreateWeb(Object, title, url, () => _isWebOpen = false, alwaysHideGoBackButton: false);
        // False when no dialog was created, so the button can be tried again; otherwise true until
        // the page's close callback clears it.
        _isWebOpen = _webDialog;
    }

    void SetButtonsEnabled(bool enable) => _okButton.IsEnabled = _webButton.IsEnabled = enable;
}
