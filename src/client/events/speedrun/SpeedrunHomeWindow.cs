/*
 * Drives a results window through its states: Initialize sets Initialized, BringIn starts Run,
 * which goes from Open to Wait, and a tap or the back key starts Close, which finishes in End.
 * Subclasses supply ShowResult, which Run waits for, and may override StopEffects. Initialize has
 * to come before BringIn, since it rests both tweens at their start and locks the button.
 */
namespace Veylorn;

/// <summary>A window of the speedrun's results: it opens, shows its result and then its message, and only then can be closed.</summary>
public abstract class SpeedrunHomeWindow : Component
{
    protected enum State { None, Initialized, Open, Wait, Close, End }

    const float Pause = 0.3f;

    [Ui] protected Label _termLabel;
    [Ui] Tween _tweener, _messageTweener;
    [Ui] Button _okButton;

    SceneObject? _owner;
    State _state;
    bool _isTweenPlaying, _isCharaExit;

    /// <summary>
    /// None counts as closed too, so a window that was never initialized reads as closed, while one
    /// that is initialized but not yet brought in doesn't.
    /// </summary>
    public bool IsClosed => _state is State.End or State.None;

    public void BringIn() => StartRoutine(Run());

    /// <param name="charaExit">The navigator leaves with this window.</param>
    protected void Initialize(SceneObject owner, bool charaExit)
    {
        (_owner, _isCharaExit, _okButton.IsEnabled, _state) = (owner, charaExit, false, State.Initialized);
        _tweener.Rest(atEnd: false);
        _messageTweener.Rest(atEnd: false);
    }

    protected abstract IEnumerator ShowResult();

    protected virtual void StopEffects() { }

    // The dialog around it is the window that lies on top.
    protected override void OnFrame()
    {
        if (_state == State.Wait && SequenceManager.PollBackButton())
            OnTapOk();
    }

    protected void OnTapOk()
    {
        // Close leaves the Wait state, so a second tap starts no second closing.
        if (_state == State.Wait)
            StartRoutine(Close());
    }

    protected void OnTweenerFinish() => _isTweenPlaying = false;

    IEnumerator Run()
    {
        _state = State.Open;
        yield return Move(TweenDirection.Forward);
        yield return Wait.Seconds(Pause);
        yield return ShowResult();
        _messageTweener.PlayForward();
        yield return Wait.Seconds(Pause);
        (_okButton.IsEnabled, _state) = (true, State.Wait);
    }

    IEnumerator Close()
    {
        (_okButton.IsEnabled, _state) = (false, State.Close);
        StopEffects();
        Sfx.Play("SE_TOUCH");
        if (_isCharaExit)
            _owner?.Send("CallPlayCharacterExit");
        yield return Move(TweenDirection.Reverse);
        _state = State.End;
    }

    Wait Move(TweenDirection direction)
    {
        // Raised before Play, so that a finish reported at once isn't overwritten and the wait
        // can't hang.
        _isTweenPlaying = true;
        _tweener.Play(direction);
        return Wait.For(() => !_isTweenPlaying);
    }
}
