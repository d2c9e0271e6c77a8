namespace Veylorn;

/// <summary>A presentation over the whole screen that goes on with a tap. Its backdrop calls <see cref="OnFingerTap"/>.</summary>
public abstract class TappedScreen : Component, IWindow
{
    bool _awaitsTap;

    public bool IsOpen() => true;

    protected IEnumerator Tapped()
    {
        _awaitsTap = true;
        SequenceManager.ShowTouchPlease(true);
        while (_awaitsTap)
        {
            yield return null;
            if (SequenceManager.PollBackButton(this))
                OnFingerTap();
        }
        SequenceManager.ShowTouchPlease(false);
    }

    public void OnFingerTap()
    {
        if (_awaitsTap)
            Sfx.Play("SE_TOUCH");
        _awaitsTap = false;
    }
}
