namespace Veylorn;

/// <summary>A notice whose first answer is final. It tells that answer at once, and again when it has closed.</summary>
public abstract class DecisionDialog : DialogBase
{
    Action<bool>? _tapCallback, _finishCallback;
    bool _isDecided, _result;

    public virtual void BringIn(Action<bool>? tapCallback, Action<bool>? finishCallback)
    {
        (_tapCallback, _finishCallback, _isDecided) = (tapCallback, finishCallback, false);
        BringIn();
    }

    /// <returns>Whether this was the first answer.</returns>
    protected bool Decide(bool result, string sound)
    {
        if (_isDecided)
            return false;
        (_isDecided, _result) = (true, result);
        Sfx.Play(sound);
        _tapCallback?.Invoke(result);
        return true;
    }

    protected override bool TakesBackKey => IsOpen() && !IsPlayingTween;
    protected override void OnBackKey() => Close();

    protected override void TweenFinishClose()
    {
        _finishCallback?.Invoke(_result);
        base.TweenFinishClose();
    }
}
