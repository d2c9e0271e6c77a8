namespace Veylorn;

/// <summary>One step of buying room. It takes one answer while it stands still, and gives it when it has closed.</summary>
public abstract class StorageWindow : DialogBase
{
    Action? _onClosed;

    protected bool IsWindowOpen => IsOpen() && !IsPlayingTween;

    protected void Answer(string sound, Action onClosed)
    {
        if (!IsWindowOpen)
            return;
        Sfx.Play(sound);
        _onClosed = onClosed;
        Dismiss(destroy: false);
    }

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        _onClosed?.Invoke();
    }

    protected override bool TakesBackKey => IsWindowOpen;
}
