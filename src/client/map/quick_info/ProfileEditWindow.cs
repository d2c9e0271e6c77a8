namespace Veylorn;

/// <summary>A window in which texts of the profile are changed together. It answers true after a change, false when the player backs out.</summary>
public abstract class ProfileEditWindow : DialogBase
{
    [Ui] Button _btnChange;

    readonly ScreenDialog _commonDialog;
    Action<bool>? _callback;
    bool _selected;

    protected ProfileEditWindow() => _commonDialog = new(this);

    /// <summary>What can be typed, each with what the player's record says.</summary>
    protected abstract (InputField Input, string Saved)[] Texts { get; }

    protected abstract int Longest { get; }

    bool HasChanges => Array.Exists(Texts, static text => text.Input.Value != text.Saved);

    public void BringIn(Action<bool>? callback)
    {
        (_callback, _commonDialog.Holder) = (callback, Object);
        Reset(Texts);
        BringIn();
    }

    protected abstract void Request();

    protected void Changed(string message) => _commonDialog.Tell(message, () => _callback?.Invoke(true));

    /// <summary>A text that breaks the rules goes, and the other one stays typed. Where only the server knows what is wrong, all go.</summary>
    protected void Refused(string message) => _commonDialog.Tell(message, () =>
        Reset(Array.FindAll(Texts, text => !ProfileTexts.IsValid(text.Input.Value, Longest)) is { Length: > 0 } invalid ? invalid : Texts));

    protected override void Ok()
    {
        OnSubmit();
        if (_selected || !HasChanges)
            return;
        _selected = true;
        Request();
    }

    protected override void Cancel()
    {
        if (_selected)
            return;
        _selected = true;
        Sfx.Play("SE_TOUCH");
        _callback?.Invoke(false);
    }

    protected override bool TakesBackKey => !_selected;

    protected void OnChange() => _btnChange.IsEnabled = HasChanges;

    protected void OnSubmit()
    {
        if (_selected)
            return;
        foreach (var (input, saved) in Texts)
            ProfileTexts.Take(input, saved);
        OnChange();
    }

    void Reset((InputField Input, string Saved)[] texts)
    {
        foreach (var (input, saved) in texts)
            input.Value = saved;
        _selected = false;
        OnChange();
    }
}
