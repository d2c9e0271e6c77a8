/*
 * Lets the player edit one name and reports the result through one of two callbacks. BringIn has
 * to follow creation, since it supplies the texts, the length limit and the callbacks. OK and
 * cancel both pass through Decide, so only the first answer counts until BringIn is called again.
 * Answering does not close the window; that takes a call to Dismiss.
 */
namespace Veylorn;

/// <summary>Asks for a new name of limited length. It opens as soon as it is created.</summary>
public sealed class CommonRenameDialog : DialogBase
{
    [Ui] Panel _panel;
    [Ui] Label _descriptionText;
    [Ui] InputField _input;

    Action<string>? _okCallback;
    Action? _cancelCallback;
    string _startName = "";
    bool _decided;

    public static CommonRenameDialog? Create(SceneObject? parent) => Create<CommonRenameDialog>("2D/Prefab/Common/Ver3/CommonRenameDialog", parent);

    public void Initialize() => Initialize(null);

    public void Initialize(int panelDepth)
    {
        Initialize();
        _panel.Depth = panelDepth;
    }

    /// <param name="target">What gets the name.</param>
    /// <param name="cancelCallback">Called for an empty name, too.</param>
    public void BringIn(string startName, string target, int strMaxNum, Action<string>? okCallback, Action? cancelCallback)
    {
        (_startName, _okCallback, _cancelCallback, _decided) = (startName, okCallback, cancelCallback, false);
        _descriptionText.Text = $"可變更{target}\n※最大{strMaxNum}字為止";
        _input.CharacterLimit = strMaxNum;
        _input.Value = startName;
    }

    /// <summary>
    /// Submitting the field only cleans the text; the name is handed over by Ok alone.
    /// </summary>
    public void OnInputSubmit() => OnInputChange();

    /// <summary>Pasted line breaks go.</summary>
    public void OnInputChange() => _input.Value = _input.Value.Replace("\n", "").Replace("\r", "");

    public void OnInputCancel() => _input.Value = _startName;

    protected override void Ok()
    {
        if (!Decide("SE_FIX"))
            return;
        // Only length zero counts as empty, so a single space still reaches the OK callback. An
        // empty name has used up the answer, too.
        if (_input.Value.Length == 0)
            _cancelCallback?.Invoke();
        else
            _okCallback?.Invoke(_input.Value);
    }

    protected override void Cancel()
    {
        if (Decide("SE_CANCEL"))
            _cancelCallback?.Invoke();
    }

    protected override bool TakesBackKey => true;

    protected override void TweenFinishClose()
    {
        // The base hides just the dialog root, so the whole object is switched off here, even when
        // it is kept.
        Object.Active = false;
        base.TweenFinishClose();
    }

    bool Decide(string sound)
    {
        if (_decided)
            return false;
        Sfx.Play(sound);
        return _decided = true;
    }
}
