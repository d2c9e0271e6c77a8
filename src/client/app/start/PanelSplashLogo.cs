/*
 * Shows the logos in a cycle between tween and routine. OnChangeStatus, meant for the end of a
 * tween, starts CheckLogo after a fade-in and moves to the next logo after a fade-out. The last
 * logo or a tap leads to DoneLogo, which gives AppInit both of its signals at once.
 */
namespace Veylorn;

/// <summary>The logos that the game starts with, one after another. A tap leaves them out.</summary>
public sealed class PanelSplashLogo : Component
{
    enum SplashStatus { Fadein, Show, Fadeout, Next, Skip }

    [Ui] List<AlphaTween> _splashLogos;

    /// <summary>Seconds that a logo stays.</summary>
    float _delay = 1.2f;
    int _index;
    SplashStatus _splashStatus;
    AppInit? _appInit;

    protected override void OnStart()
    {
        _appInit = Object.GetAbove<AppInit>();
        ShowLogo();
    }

    void ShowLogo()
    {
        _splashStatus = SplashStatus.Show;
        _splashLogos[_index].Object.Active = true;
        _splashLogos[_index].PlayForward();
    }

    void OnChangeStatus()
    {
        switch (_splashStatus)
        {
            case SplashStatus.Show:
                StartRoutine(CheckLogo());
                break;
            case SplashStatus.Next:
                // The index stays within the list, since CheckLogo sets Next only before the last
                // logo.
                _splashLogos[_index++].Object.Active = false;
                ShowLogo();
                break;
        }
    }

    IEnumerator CheckLogo()
    {
        yield return Wait.RealSeconds(_delay);
        // A tap during the wait has already called DoneLogo; going on would signal AppInit twice.
        if (_splashStatus == SplashStatus.Skip)
            yield break;
        if (_index == _splashLogos.Count - 1)
        {
            DoneLogo();
            yield break;
        }
        _splashStatus = SplashStatus.Next;
        _splashLogos[_index].PlayReverse();
    }

    void OnSkipSplash()
    {
        if (_splashStatus == SplashStatus.Skip)
            return;
        DoneLogo();
    }

    void DoneLogo()
    {
        // Makes further taps and tween ends do nothing.
        _splashStatus = SplashStatus.Skip;
        _appInit?.DoneFadeLogo();
        _appInit?.SetFinishLogo();
    }
}
