/*
 * Runs a yes/no question whose window grows with its message. SetCommonDialog stores the callback,
 * opens the window and lays it out; the two buttons, or the back key through OnFrame, then lead to
 * Answer, which calls the callback once. Answering does not close the window, so the owner has to
 * call Dismiss. When the closing tween ends the button texts return to their defaults, so custom
 * texts have to be set again for each showing.
 */
namespace Veylorn;

/// <summary>Asks, under a character's face, whether an item is to be used on him. It answers once; its owner dismisses it.</summary>
public sealed class PanelUseItemDialog : DialogBase
{
    public enum TitleType { None, WithCaution, Max }

    public const string TemplatePath = "2D/Prefab/Party/Ver3/Panel_UseItemDialog";

    const int NarrowestWindow = 550, WidestWindow = 850, TextMargins = 70, FrameMargins = 50, ButtonX = 120;
    const int IconRoom = 150, CautionRoom = 44, ButtonRoom = 120;

    [Ui] Sprite _transBase;
    [Ui] SceneObject _nullItems, _nullIcon, _nullButtons, _titleBaseItems;
    [Ui] Button _buttonOK, _buttonCancel;
    [Ui] Label _txtButtonOK, _txtButtonCancel, _txtMessage;
    [Ui] CachedPicture _charaIcon;
    [Ui] CardResourceManager _icons;

    Action<bool>? _callback;
    /// <summary>
    /// Starts as decided, so presses and the back key do nothing until SetCommonDialog arms the
    /// dialog.
    /// </summary>
    bool _androidBackCancel = true, _decided = true;

    public static PanelUseItemDialog? Create(SceneObject? parent) => Create<PanelUseItemDialog>(TemplatePath, parent);

    public bool IsDialogClosed() => !IsOpen();
    public void SetOKButtonTxt(string txt) => _txtButtonOK.Text = txt;
    /// <summary>
    /// With androidBack false the back key skips Cancel and presses OK instead, if OK is shown.
    /// </summary>
    public void SetCancelButtonTxt(string txt, bool androidBack = true) => (_txtButtonCancel.Text, _androidBackCancel) = (txt, androidBack);
    public void Dismiss() => Dismiss(destroy: false);

    /// <summary>The handler gets the text of the button that was pressed.</summary>
    public void SetCommonDialog(SceneObject targetObj, string function, TitleType titleType, string message, bool okButton, bool cancelButton, int cid) =>
        SetCommonDialog(ok => targetObj.Send(function, (ok ? _txtButtonOK : _txtButtonCancel).Text), titleType, message, okButton, cancelButton, cid);

    public void SetCommonDialog(Action<bool>? callback, TitleType titleType, string message, bool okButton, bool cancelButton, int cid)
    {
        (_callback, _decided) = (callback, false);
        BringIn();
        _charaIcon.ShowIcon(_icons, cid);
        _titleBaseItems.Active = titleType == TitleType.WithCaution;
        (_buttonOK.Object.Active, _buttonCancel.Object.Active) = (okButton, cancelButton);
        (_buttonOK.Object.LocalX, _buttonCancel.Object.LocalX) = okButton && cancelButton ? (ButtonX, -ButtonX) : (0, 0);
        // The limit of 850 - 70 = 780 is set before the text, because the wrapped height read
        // below depends on it.
        _txtMessage.MaxWidth = WidestWindow - TextMargins;
        _txtMessage.Text = message.WithLineBreaks();

        var top = _titleBaseItems.Active ? CautionRoom : 0;
        var textEnd = top + IconRoom + _txtMessage.Height;
        // With the caution title, a text 60 high and both buttons: top 44, textEnd 44 + 150 + 60 =
        // 254, height 254 + 120 = 374. The items then start at 187, half the height, with the icon
        // at -44 and the buttons at -254.
        var height = textEnd + (okButton || cancelButton ? ButtonRoom : FrameMargins);
        (_nullItems.LocalY, _nullIcon.LocalY, _nullButtons.LocalY) = (height / 2f, -top, -textEnd);
        // Only the part without the frame is clamped: a text 400 wide gives 470, raised to 550,
        // and a window of 600. The widest window is 900.
        _transBase.SetSize(Math.Clamp(_txtMessage.Width + TextMargins, NarrowestWindow, WidestWindow) + FrameMargins, height);
    }

    protected override void Ok() => Answer(true, "SE_FIX");
    protected override void Cancel() => Answer(false, "SE_CANCEL");

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        SetOKButtonTxt("OK");
        SetCancelButtonTxt("Cancel");
    }

    protected override void OnFrame()
    {
        // The back button is polled last, only while the window is open, at rest and still
        // unanswered.
        if (_decided || _isPlayingTween || !_isOpen || !SequenceManager.PollBackButton(this))
            return;
        if (_buttonCancel.Object.Active && _androidBackCancel)
            Cancel();
        else if (_buttonOK.Object.Active)
            Ok();
    }

    void Answer(bool ok, string sound)
    {
        if (_decided)
            return;
        // Set before the callback runs, so a handler that asks the next question through
        // SetCommonDialog leaves the dialog armed, and a second press in between is ignored.
        _decided = true;
        Sfx.Play(sound);
        _callback?.Invoke(ok);
    }
}
