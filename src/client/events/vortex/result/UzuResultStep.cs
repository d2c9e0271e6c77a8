namespace Veylorn;

/// <summary>One part of the show after a vortex battle. The scene waits for its end, and passes the taps on to it.</summary>
public abstract class UzuResultStep : Component
{
    protected bool _isTouch;

    public bool IsFinished { get; private set; }

    public void TapScreen() => _isTouch = true;

    protected void Play(IEnumerator show)
    {
        StartRoutine(Run());

        IEnumerator Run()
        {
            yield return show;
            IsFinished = true;
        }
    }

    protected IEnumerator WaitTouch()
    {
        _isTouch = false;
        SequenceManager.ShowTouchPlease(true);
        yield return Wait.For(() => _isTouch);
        SequenceManager.ShowTouchPlease(false);
    }
}
