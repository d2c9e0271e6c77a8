namespace Veylorn;

/// <summary>What the login bonuses share: they slide in, go on at each tap, and tell the notice queue when they are through.</summary>
public abstract class LoginBonusPanel : Component, IWindow, IAnsweringWindow
{
    [Ui] Tween _tweener;
    [Ui] SceneObject _touchBlock;

    Action<bool>? _callback;
    bool _destroy, _isTap;

    bool IWindow.IsOpen() => _touchBlock.Active;

    public void BringIn(Action<bool>? callback)
    {
        _callback = callback;
        _tweener.Restart();
        SequenceManager.ShowTouchPlease(true);
        StartRoutine(Run());
    }

    public void Dismiss(bool destroy)
    {
        (_destroy, _touchBlock.Active) = (destroy, false);
        _tweener.PlayReverse();
        SequenceManager.ShowTouchPlease(false);
    }

    /// <summary>All that it shows, from its entry to the player's last tap.</summary>
    protected abstract IEnumerator Present();

    /// <param name="deaf">Taps within so many seconds are those that were meant for what came before.</param>
    protected IEnumerator WaitForTap(float deaf)
    {
        yield return Wait.RealSeconds(deaf);
        for (_isTap = false; !_isTap && !SequenceManager.PollBackButton(this);)
            yield return null;
        Sfx.Play("SE_TOUCH");
    }

    protected static string DayOf(int time) => DataManager.getDateTime(time) is var date ? $"{date.Month:D2}月{date.Day:D2}日" : "";

    IEnumerator Run()
    {
        yield return Present();
        _callback?.Invoke(false);
    }

    void OnTapScreen() => _isTap = true;

    void TweenEventReceiver()
    {
        if (_destroy && _tweener.Direction == TweenDirection.Reverse)
            Object.Destroy();
    }
}
