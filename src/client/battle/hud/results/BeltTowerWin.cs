namespace Veylorn;

/// <summary>The tower's own sign of victory.</summary>
public sealed class BeltTowerWin : Component
{
    [Ui] ClipPlayer _LogoAnimation;

    bool isEnd;

    public bool IsAnimationPlaying() => _LogoAnimation.IsPlaying();
    public void StartWinLogo() => _LogoAnimation.Restart("ResultTowerWin_in");

    /// <summary>Cuts short its coming or its going.</summary>
    public void SkipWinLogo() => _LogoAnimation.SkipToEnd();

    public void EndWinLogo()
    {
        if (!isEnd)
            _LogoAnimation.Play("ResultTowerWin_out");
        isEnd = true;
    }
}
