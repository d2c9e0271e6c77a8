/*
 * Announces a number of coins won, with one or two buttons, and passes the choice to the callback
 * given to BringIn. Ok and Cancel both end in Answer, which empties _callback before it closes the
 * panel and reports.
 */
namespace Veylorn;

/// <summary>Cheers the top prize of high and low, and answers once.</summary>
public sealed class PanelCoinGet : DialogBase
{
    [Ui] Label _labelTitle, _labelOK, _labelCancel;
    [Ui] SceneObject _buttonOK, _buttonCancel;

    Action<bool>? _callback;

    public void Initialize(int coins, bool okButton, bool cancelButton)
    {
        (_labelTitle.Text, _buttonOK.Active, _buttonCancel.Active) = ($"獲得{coins}枚賭場金幣！", okButton, cancelButton);
        // With just one button shown, both move to local x 0; otherwise their places are kept.
        if (okButton != cancelButton)
            _buttonOK.LocalX = _buttonCancel.LocalX = 0;
    }

    public void SetOKButtonLabel(string text) => _labelOK.Text = text;
    public void SetCancelButtonLabel(string text) => _labelCancel.Text = text;

    public void BringIn(Action<bool> callback)
    {
        _callback = callback;
        BringIn();
    }

    protected override void Ok() => Answer(true);
    protected override void Cancel() => Answer(false);

    protected override bool TakesBackKey => true;

    void Answer(bool yes)
    {
        // Taking the callback out first makes a second tap during the closing return here, without
        // sound or answer.
        if (Interlocked.Exchange(ref _callback, null) is not { } callback)
            return;
        Sfx.Play(yes ? "SE_FIX" : "SE_CANCEL");
        Dismiss(true);
        callback(yes);
    }
}
