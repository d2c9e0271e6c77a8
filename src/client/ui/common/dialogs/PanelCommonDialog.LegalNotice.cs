/*
 * Keeps one callback for the ASCT button and builds the default ones, which differ only in the
 * text they fetch. SetNotice wraps that text in an action that, on a tap, opens a BigTextDialog
 * ten depths above this dialog and holds the back key off until the notice's closing callback
 * runs.
 */
namespace Veylorn;

// The button that opens the legal notice for paid goods. It stays hidden; screens that sell still prepare it.
public sealed partial class PanelCommonDialog
{
    [Ui] SceneObject _nullASCT;
    [Ui] Button _asctButton;
    [Ui] Label _asctLabel;
    [Ui] SceneObject _nullExDialog;

    Action? _asctCallback;
    BigTextDialog? _notice;

    public void SetASCTButtonCallback(Action? action) => _asctCallback = action;
    public void SetASCTButtonText(string text) => _asctLabel.Text = text;
    public void TapASCTButton() => _asctCallback?.Invoke();

    public void SetASCTButtonDefaultCallback() => SetNotice(BigTextDialog.GetAsctText);
    public void SetASCTButtonDefaultCallback(int start, int end, string? addRangeText) => SetNotice(() => BigTextDialog.GetAsctText(start, end, addRangeText));
    public void SetASCTButtonDefaultCallback(string rangeText) => SetNotice(() => BigTextDialog.GetAsctText(rangeText));

    void SetNotice(Func<string> text) => SetASCTButtonCallback(() =>
    {
        // A further tap while a notice stands does nothing; the closing callback clears the field
        // and so allows the next one.
        if (_notice)
            return;
        Sfx.Play("SE_TOUCH");
        _notice = BigTextDialog.Create(_nullExDialog);
        if (!_notice)
            return;
        _notice.Initialize();
        _notice.SetDepth(GetDepth() + 10);
        EnableBackKey(false);
        // The text is fetched here, at the tap, not when the callback was set.
        _notice.BringIn(BigTextDialog.GetAsctTitle(), text(), () =>
        {
            _notice = null;
            EnableBackKey(true);
        });
    });
}
