/*
 * Fades a notice in, waits for a tap, fades it out and reports true to the callback given to
 * BringIn. OnFinishTween moves the state on when a fade ends, and a tap counts only in Show, so it
 * cannot turn a running fade around. Afterwards the object is merely switched off; Dismiss(true)
 * destroys it.
 */
namespace Veylorn;

/// <summary>The guideline on healthy play, shown while the game starts. It goes with a tap anywhere.</summary>
public sealed class PanelPlayGuide : Component
{
    enum State { Init, FadeIn, Show, FadeOut, Finish }

    [Ui] Tween _tweener;

    Action<bool>? _finishedCallback;
    State _state;

    public static PanelPlayGuide? Create(SceneObject? parent) =>
        parent ? Resources.Instantiate<PanelPlayGuide>("2D/Prefab/Tutorial/Panel_PlayGuide", parent) : null;

    public void BringIn(Action<bool> callback)
    {
        _finishedCallback = callback;
        _state = State.FadeIn;
        _tweener.ResetToStart();
        _tweener.PlayForward();
    }

    public void Dismiss(bool destroy)
    {
        if (destroy)
            Object.Destroy();
    }

    void OnTapArea()
    {
        if (_state != State.Show)
            return;
        _state = State.FadeOut;
        // Set only now, so the first fade in keeps the duration the tween came with.
        _tweener.Duration = 0.2f;
        _tweener.PlayReverse();
    }

    void OnFinishTween()
    {
        if (_state == State.FadeIn)
            _state = State.Show;
        else if (_state == State.FadeOut)
        {
            _state = State.Finish;
            _finishedCallback?.Invoke(true);
            Object.Active = false;
        }
    }
}
