namespace Veylorn;

/// <summary>A window in which texts of the profile are changed together. It answers true after a change, false when the player backs out.</summary>
public abstract class ProfileEditWindow : DialogBase
{
    [Ui] Button _btnChange;

    readonly ScreenDialog _commonDialog;
    Action<bool>? _callback;
    bool _selected;

    protected ProfileEditWindow() => _commonDialog = new(this);

    protected abstract bool HasChanges { get; }

    public void BringIn(Action<bool>? callback)
    {
        (_callback, _commonDialog.Holder) = (callback, Object);
        Reset();
        BringIn();
    }

    protected abstract void ShowSaved();
    protected abstract void TakeTyped();
    protected abstract void Request();

    protected void Changed(string message) => _commonDialog.Tell(message, () => _callback?.Invoke(true));
    protected void Refused(string message) => _commonDialog.Tell(message, Reset);

    protected override void Ok()
    {
        OnSubmit();
        if (!_selected && HasChanges && Decide())
            Request();
    }

    protected override void Cancel()
    {
        if (Decide())
            _callback?.Invoke(false);
    }

    protected override bool TakesBackKey => !_selected;

    protected void OnChange() => _btnChange.IsEnabled = HasChanges;

    protected void OnSubmit()
    {
        if (_selected)
            return;
        TakeTyped();
        OnChange();
    }

    bool Decide()
    {
        if (_selected)
            return false;
        Sfx.Play("SE_TOUCH");
        return _selected = true;
    }

    void Reset()
    {
        ShowSaved();
        _selected = _btnChange.IsEnabled = false;
    }
}
