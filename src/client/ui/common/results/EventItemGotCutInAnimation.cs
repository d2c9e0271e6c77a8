/*
 * Moves a banner through BringIn, Wait and Dismiss; OnFrame changes the state when the tweens have
 * stopped or the rest is over. BringIn starts it and keeps the callback, which is called once the
 * banner is out. Skip and the timer both leave by Dismiss, and Play sets up the same three tweens
 * for either way.
 */
namespace Veylorn;

/// <summary>Brings a banner in from the right, lets it rest, and takes it out to the left.</summary>
public sealed class EventItemGotCutInAnimation : Component
{
    enum State { None, BringIn, Wait, Dismiss }

    const float DisplayWaitTime = 2, OutsideX = 1500;

    AlphaTween? _background;
    ScaleTween? _base;
    PositionTween? _contents;

    State _state;
    float _countTimer;
    Action? _finishedCallback;

    protected override void OnCreate()
    {
        var binder = Object.GetAbove<SceneObjectBinder>()!;
        _background = binder.Require<AlphaTween>("Tween_Background");
        _base = binder.Require<ScaleTween>("Tween_Base");
        _contents = binder.Require<PositionTween>("Tween_Contents");
    }

    public void BringIn(Action? finishedCallback)
    {
        _finishedCallback = finishedCallback;
        Sfx.Play("SE_MISSION_CLEAR_QX3");
        Play(TweenDirection.Forward, OutsideX);
        _state = State.BringIn;
    }

    /// <summary>Ends the rest.</summary>
    public void Skip()
    {
        // On the way in or out there is no rest to end, so the call does nothing.
        if (_state == State.Wait)
            Dismiss();
    }

    public void Dismiss()
    {
        Play(TweenDirection.Reverse, -OutsideX);
        _state = State.Dismiss;
    }

    protected override void OnFrame()
    {
        switch (_state)
        {
            case State.BringIn when !IsMoving:
                (_state, _countTimer) = (State.Wait, 0);
                break;
            case State.Wait when (_countTimer += Time.Delta) >= DisplayWaitTime:
                Dismiss();
                break;
            case State.Dismiss when !IsMoving:
                // Cleared before the callback, so that a BringIn called from there keeps the state
                // it sets.
                _state = State.None;
                _finishedCallback?.Invoke();
                break;
        }
    }

    bool IsMoving => _background is { Enabled: true } || _base is { Enabled: true } || _contents is { Enabled: true };

    void Play(TweenDirection direction, float outside)
    {
        if (_contents is { } contents)
        {
            // From is the outside end both ways: in reverse the contents run from 0 to -1500. Y
            // and Z stay as the template has them.
            contents.From = contents.From with { X = outside };
            contents.To = contents.To with { X = 0 };
        }
        foreach (var tween in new Tween?[] { _background, _base, _contents })
        {
            tween?.Play(direction);
            tween?.ResetToStart();
        }
    }
}
