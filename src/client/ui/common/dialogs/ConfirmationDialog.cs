/*
 * Puts a question with up to two buttons and hands the answer, together with the tick, to one
 * callback. BringIn resets the message, the notice, the tick and the buttons shown; further texts
 * are written after it, and WindowAdjust comes last because it measures them. Buttons, touches
 * outside and the back key all end in Ok or Cancel and so in Answer, which lets the first one
 * through. The window then stays until Dismiss is called.
 */
namespace Veylorn;

/// <summary>A question with a notice and, if wanted, a box to tick. It answers once each time it is brought in.</summary>
public sealed class ConfirmationDialog : DialogBase
{
    const int BoxRoom = 81, BoxCenter = 30;

    [Ui] SceneObject _nullContents;
    [Ui] Sprite _spriteFrame;
    [Ui] Label _title, _message;
    [Ui] SceneObject _checkMark;
    [Ui] Label _txtNotice, _txtCheckLabel;
    [Ui] Grid _buttonGrid;
    [Ui] SceneObject _okButtonObj;
    [Ui] Button _buttonOk;
    [Ui] Label _buttonOkLabel;
    [Ui] SceneObject _cancelButtonObj;
    [Ui] Button _buttonCancel;
    [Ui] Label _buttonCancelLabel;
    [Ui] SceneObject _nullCheckBox, _nullPost, _checkGraphic;

    Action<bool, bool>? _callback;
    Action<bool>? _checkCallback;
    bool _outsideEnable, _outsideIsOk, _isDecided, _isChecked;

    public static ConfirmationDialog? Create(SceneObject? parent, SceneObject? owner)
    {
        var dialog = Create<ConfirmationDialog>("2D/Prefab/Headquarters/Panel_ConfirmationDialog", parent);
        dialog?.Initialize(owner);
        return dialog;
    }

    /// <param name="callback">Learns the answer and whether the box is ticked.</param>
    /// <param name="outsideEnable">A touch beside the window answers, too.</param>
    public void BringIn(string title, string message, Action<bool, bool>? callback, bool okEnable, bool cancelEnable, bool outsideEnable, bool isCheck) =>
        BringIn(title, message, callback, null, okEnable, cancelEnable, outsideEnable, isCheck);

    public void BringIn(
        string title, string message, Action<bool, bool>? callback, Action<bool>? checkCallback, bool okEnable, bool cancelEnable, bool outsideEnable, bool isCheck)
    {
        BringIn();
        SetTitleText(title, encodeFlag: false);
        // The markup mode is not set here: it stays as the template or the last SetMessageText
        // left it.
        _message.Text = message;
        (_callback, _checkCallback, _outsideEnable, _isDecided) = (callback, checkCallback, outsideEnable, false);
        _okButtonObj.Active = okEnable;
        _cancelButtonObj.Active = cancelEnable;
        _buttonGrid.Reposition();
        // The starting tick is set without a call to checkCallback, which hears of taps only.
        SetChecked(isCheck);
        // Clears the notice of the last showing, so a new one must be written after BringIn.
        SetNoticeText("", encodeFlag: false);
    }

    /// <param name="encodeFlag">Whether colour tags are read.</param>
    public void SetTitleText(string txt, bool encodeFlag) => Write(_title, txt, encodeFlag);
    public void SetMessageText(string txt, bool encodeFlag) => Write(_message, txt, encodeFlag);
    public void SetNoticeText(string txt, bool encodeFlag) => Write(_txtNotice, txt, encodeFlag);
    public void SetOkButtonLabel(string text) => _buttonOkLabel.Text = text;
    public void SetCancelButtonLabel(string text) => _buttonCancelLabel.Text = text;
    public void SetCheckMessage(string text) => _txtCheckLabel.Text = text;
    public void EnableOKButton(bool flag) => _buttonOk.IsEnabled = flag;
    public void EnableCancelButton(bool flag) => _buttonCancel.IsEnabled = flag;
    /// <summary>
    /// BringIn does not reset this. Until it is set, an accepted touch outside means cancel.
    /// </summary>
    public void SetOutsideTapCallOk(bool ok) => _outsideIsOk = ok;

    /// <summary>Fits box and frame to the texts; call it when they are all written.</summary>
    public void WindowAdjust()
    {
        // Box and label are centred as a pair. A label 119 wide makes 200 in all: left is -100,
        // the box goes to -70 and the label's object to -19.
        var left = -(_txtCheckLabel.Width + BoxRoom) / 2f;
        _checkGraphic.LocalX = left + BoxCenter;
        _txtCheckLabel.Object.LocalX = left + BoxRoom;
        // Without a notice the box moves up into its place.
        var notice = _txtNotice.Text.Length == 0 ? _txtNotice.Height : 0;
        // With the message at -60 and 100 high, the box lies at -176; an empty notice label 24
        // high lifts it to -152.
        _nullCheckBox.LocalPosition = new(0, notice + _message.Object.LocalY - _message.Height - 16, 0);

        var size = Bounds.Of(_nullContents).Size;
        var height = (int)size.Y + 20;
        // Content 400 wide would need 502 and gets the least width of 550; content 500 wide gets
        // 602.
        _spriteFrame.SetSize(Math.Max((int)size.X + 102, 550), height);
        _nullPost.LocalY = height / 2f;
    }

    public void OnTapOutside()
    {
        if (!_outsideEnable)
            return;
        if (_outsideIsOk)
            Ok();
        else
            Cancel();
    }

    public void OnTapCheck()
    {
        Sfx.Play("SE_TOUCH");
        SetChecked(!_isChecked);
        _checkCallback?.Invoke(_isChecked);
    }

    protected override void Ok() => Answer(true, "SE_FIX");
    protected override void Cancel() => Answer(false, "SE_CANCEL");

    protected override void OnFrame()
    {
        // The base method is not called, so TakesBackKey has no say here and the key is polled as
        // long as the window counts as open.
        if (!_isOpen || !SequenceManager.PollBackButton(this))
            return;
        // Cancel goes first; a window that shows only OK takes the key as OK, and one without
        // buttons does nothing.
        if (_cancelButtonObj.Active)
            Cancel();
        else if (_okButtonObj.Active)
            Ok();
    }

    void Answer(bool ok, string sound)
    {
        if (_isDecided)
            return;
        // Set before the callback runs, so that a callback may bring the dialog in again and have
        // its fresh state kept.
        _isDecided = true;
        Sfx.Play(sound);
        _callback?.Invoke(ok, _isChecked);
    }

    void SetChecked(bool isChecked) => _checkMark.Active = _isChecked = isChecked;

    static void Write(Label label, string text, bool markup) => (label.Markup, label.Text) = (markup, text);
}
