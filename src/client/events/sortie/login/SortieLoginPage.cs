/*
 * Moves a notice window in and out, with _state advancing as each tween ends. BringIn starts the
 * base tween, whose end starts the dialog tween and the navigator's clip; the end of the dialog
 * tween gives Stay, the one state in which Dismiss works. Dismiss plays everything backwards, and
 * the owner polls IsDone.
 */
namespace Veylorn;

/// <summary>A window of the sortie's notice. The navigator comes in and speaks when it has opened.</summary>
public abstract class SortieLoginPage : Component
{
    public enum DispState { WindowOpen, CharaIn, Stay, WindowClose, Done, Max }

    const string CharaClip = "Sortie_LoginChar_in01";
    const float CloseDelay = 0.2f;

    [Ui] protected Label _labelDialog;
    [Ui] protected Picture _texChara;
    [Ui] Tween _tweenBase, _tweenDialog;
    [Ui] ClipPlayer _animChara;

    DispState _state = DispState.Max;

    public bool IsWindowOpen => _state == DispState.Stay;
    public bool IsDone => _state == DispState.Done;

    public void BringIn()
    {
        _animChara.Sample(CharaClip, 0);
        (_tweenBase.Delay, _state) = (0, DispState.WindowOpen);
        _tweenBase.PlayForward();
    }

    /// <returns>False before it has been fully shown.</returns>
    public bool Dismiss()
    {
        if (!IsWindowOpen)
            return false;
        (_tweenBase.Delay, _state) = (CloseDelay, DispState.WindowClose);
        // The delay set above holds the window for 0.2 seconds, so the words and the navigator
        // start leaving first.
        _tweenBase.PlayReverse();
        _tweenDialog.PlayReverse();
        _animChara.Restart(CharaClip, backwards: true);
        return true;
    }

    protected void OnFinishBaseTween()
    {
        // The same handler serves both ways, and the tween's direction tells which one has ended.
        _state = _tweenBase.Direction == TweenDirection.Forward ? DispState.CharaIn : DispState.Done;
        if (IsDone)
            return;
        _tweenDialog.PlayForward();
        _animChara.Play(CharaClip);
    }

    protected void OnFinishDialogTween()
    {
        // The backward run is ignored, or a closing page would count as open again.
        if (_tweenDialog.Direction == TweenDirection.Forward)
            _state = DispState.Stay;
    }
}
