namespace Veylorn;

/// <summary>A box to tick. It tells a callback, or else its owner by the message "OnTapCheckBox".</summary>
public sealed class CommonCheckBox : Component
{
    [Ui] SceneObject _checkmark;
    [Ui] Collider _tapCollider;
    [Ui] Sprite _boxSprite;

    SceneObject? _owner;
    Action<bool>? _tapCallback;

    public void Initialize(SceneObject? owner, bool selected) => Initialize(owner, null, selected);
    public void Initialize(bool selected, Action<bool>? callback) => Initialize(null, callback, selected);

    void Initialize(SceneObject? owner, Action<bool>? callback, bool selected)
    {
        (_owner, _tapCallback) = (owner, callback);
        _checkmark.Active = selected;
    }

    /// <summary>A locked box is grey and can't be tapped.</summary>
    public void SetLock(bool isLock)
    {
        _tapCollider.Enabled = !isLock;
        _boxSprite.Color = isLock ? new(0.5f, 0.5f, 0.5f) : Color.White;
    }

    public bool IsChecked() => _checkmark && _checkmark.Active;

    public void OnTap()
    {
        var ticked = !IsChecked();
        Sfx.Play(ticked ? "SE_TOUCH" : "SE_CANCEL");
        _checkmark.Active = ticked;
        if (_tapCallback is not null)
            _tapCallback(ticked);
        else
            _owner?.Send("OnTapCheckBox");
    }
}
