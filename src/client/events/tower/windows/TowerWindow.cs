namespace Veylorn;

/// <summary>A window of the tower that is made for one showing. The back key closes it like its button.</summary>
public abstract class TowerWindow : DialogBase
{
    /// <summary>It has its answer, and takes no other.</summary>
    protected bool _isDecided;

    protected virtual string CloseSound => "SE_CANCEL";

    protected override bool TakesBackKey => IsOpen() && !_isPlayingTween;
    protected override void OnBackKey() => Back();

    protected virtual void Back() => Close();

    protected sealed override void Close()
    {
        if (_isDecided)
            return;
        _isDecided = true;
        Sfx.Play(CloseSound);
        Leave();
    }

    protected virtual void Leave() => Dismiss(destroy: true);
}
