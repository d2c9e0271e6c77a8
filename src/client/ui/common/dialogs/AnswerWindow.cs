namespace Veylorn;

/// <summary>A window that answers its opener once for each opening. The opener dismisses it.</summary>
public abstract class AnswerWindow<T> : DialogBase
{
    Action<T>? _callback;

    protected bool IsAnswered => _callback is null;

    public void BringIn(Action<T> callback)
    {
        _callback = callback;
        BringIn();
    }

    public override void Dismiss(bool destroy)
    {
        _callback = null;
        base.Dismiss(destroy);
    }

    /// <summary>The back key.</summary>
    protected abstract void Back();

    protected override bool TakesBackKey => !IsAnswered;
    protected override void OnBackKey() => Back();

    protected void Answer(T answer, string? sound = "SE_TOUCH")
    {
        if (_callback is not { } callback)
            return;
        _callback = null;
        if (sound is not null)
            Sfx.Play(sound);
        callback(answer);
    }
}
