namespace Veylorn;

/// <summary>A part of the room's display that moves in when it is shown, and hides itself when it has moved out.</summary>
public abstract class FadingPanel : Component
{
    [Ui] protected Tween _tweener;

    public bool IsOpen() => !IsLeaving;

    protected bool IsLeaving => _tweener.Direction == TweenDirection.Reverse;

    public void Show()
    {
        if (Object.Active && !IsLeaving)
            return;
        Object.Active = true;
        _tweener.Restart();
    }

    public void FadeoutStart()
    {
        if (Object.Active)
            _tweener.PlayReverse();
    }

    protected void TweenerFadeoutFinish() => Object.Active = !IsLeaving;
}
