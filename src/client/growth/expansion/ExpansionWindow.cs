namespace Veylorn;

/// <summary>A window of the book: it is answered once, and then goes.</summary>
public abstract class ExpansionWindow : DialogBase
{
    bool _isDecided;

    protected override void Close() => Decide("SE_CANCEL");

    protected override bool TakesBackKey => true;
    protected override void OnBackKey() => Close();

    protected bool Decide(string sound)
    {
        if (_isDecided || IsPlayingTween)
            return false;
        Sfx.Play(sound);
        Dismiss(destroy: true);
        return _isDecided = true;
    }
}
