namespace Veylorn;

/// <summary>A step on the way to the account's end. It answers once, and goes.</summary>
public abstract class DeleteAccountDialog : DialogBase
{
    [Ui] protected Button _btnCancel, _btnDelete;

    bool _isDecided;

    protected abstract void Answer(bool goesOn);

    protected override void Ok() => Decide(true);
    protected override void Cancel() => Decide(false);

    protected override bool TakesBackKey => !_isPlayingTween;

    void Decide(bool goesOn)
    {
        if (_isDecided)
            return;
        Sfx.Play(goesOn ? "SE_FIX" : "SE_CANCEL");
        (_isDecided, _btnCancel.IsEnabled, _btnDelete.IsEnabled) = (true, false, false);
        Dismiss(destroy: true);
        Answer(goesOn);
    }
}
