namespace Veylorn;

/// <summary>
/// A window of its own kind over a filter that keeps touches from what lies behind. Its template binds buttons to
/// <see cref="OnTapOk"/> and the like, and the end of its movement to <see cref="OnFinishTweenScale"/>. One whose root
/// is inactive in the template begins closed.
/// </summary>
public abstract class DialogBase : Component, IWindow, IOpening
{
    const float NoFilter = 1 / 255f;

    [Ui(Optional = true)] protected Sprite? _filterSprite;
    [Ui(Optional = true)] protected Collider? _filterCollider;
    [Ui] protected SceneObject _dialogRoot;
    [Ui] protected Tween _dialogTweener;

    protected SceneObject? _owner;
    protected Color _filterDefaultColor;
    protected bool _isPlayingTween, _destroyOnDismiss, _isOpen;

    public virtual bool IsPlayingTween => _isPlayingTween;

    /// <summary>Nobody has read it yet.</summary>
    public bool IsOpening => _dialogTweener.IsPlayingForward;

    bool IOpening.IsOnItsWay => _dialogTweener.IsOnItsWay;

    /// <summary>Whether the window hears the back key now. Left alone, its owner answers the key for it.</summary>
    protected virtual bool TakesBackKey => false;

    /// <summary>Until the closing movement has ended.</summary>
    public virtual bool IsOpen() => _isOpen;

    protected override void OnCreate()
    {
        _filterDefaultColor = _filterSprite ? _filterSprite.Color : new(0, 0, 0, 0.8f);
        if (!_dialogRoot.Active)
            EnableFilter(false);
    }

    protected override void OnFrame()
    {
        if (TakesBackKey && (IsOpening || !_dialogTweener.Enabled) && SequenceManager.PollBackButton(this))
            OnBackKey();
    }

    public virtual void Initialize(SceneObject? owner) => _owner = owner;

    public virtual void BringIn()
    {
        if (_filterSprite)
            _filterSprite.Color = _filterDefaultColor;
        EnableFilter(true);
        _dialogRoot.Active = true;
        _isOpen = _isPlayingTween = true;
        _dialogTweener.PlayForward();
        _destroyOnDismiss = false;
    }

    /// <param name="destroy">Else it can be brought in again.</param>
    public virtual void Dismiss(bool destroy)
    {
        _destroyOnDismiss = destroy;
        if (_filterSprite)
            _filterSprite.Alpha = NoFilter;
        _isPlayingTween = true;
        _dialogTweener.PlayReverse();
    }

    protected virtual void Ok() { }
    protected virtual void Cancel() { }
    protected virtual void Close() { }
    protected virtual void OnBackKey() => Cancel();
    protected virtual void TweenFinishOpen() { }

    protected virtual void TweenFinishClose()
    {
        _isOpen = false;
        _dialogRoot.Active = false;
        EnableFilter(false);
        if (!_destroyOnDismiss)
            return;
        Object.Active = false;
        Object.Destroy();
    }

    public void OnTapOk() => Ok();
    public void OnTapCancel() => Cancel();
    public void OnTapClose() => Close();

    public void OnFinishTweenScale()
    {
        _isPlayingTween = false;
        if (_dialogTweener.Direction == TweenDirection.Forward)
            TweenFinishOpen();
        else
            TweenFinishClose();
    }

    /// <summary>Builds a dialog below its parent; null when there is no parent or no such dialog.</summary>
    protected static T? Create<T>(string path, SceneObject? parent) where T : DialogBase => parent ? Resources.Instantiate<T>(path, parent) : null;

    void EnableFilter(bool enable)
    {
        if (_filterSprite)
            _filterSprite.Enabled = enable;
        if (_filterCollider)
            _filterCollider.Enabled = enable;
    }
}
