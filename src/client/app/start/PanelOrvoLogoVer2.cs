/*
 * Shows the logos by a countdown, each fading out while the next fades in. After the last one
 * AppInit hears DoneFadeLogo and, a second later, SetFinishLogo. The list needs at least one logo,
 * as OnStart shows the first unchecked.
 */
namespace Veylorn;

/// <summary>Several logos at the game's start, two seconds each.</summary>
public sealed class PanelOrvoLogoVer2 : Component
{
    [Ui] List<AlphaTween> _tweenLogo;

    AppInit? _appInit;
    int _playIndex;
    /// <summary>
    /// Below zero no countdown runs.
    /// </summary>
    float _counter = -1;
    bool _isLogoDone;

    protected override void OnStart()
    {
        _appInit = Object.GetAbove<AppInit>();
        ShowLogo();
    }

    void ShowLogo()
    {
        _tweenLogo[_playIndex].Object.Active = true;
        _tweenLogo[_playIndex].PlayForward();
        _counter = 2;
    }

    protected override void OnFrame()
    {
        if (_counter < 0)
            return;
        _counter -= Time.RealDelta;
        if (_counter > 0)
            return;
        // Stays so after SetFinishLogo, which is therefore called once.
        _counter = -1;
        if (_isLogoDone)
            _appInit?.SetFinishLogo();
        else if (_playIndex + 1 < _tweenLogo.Count)
        {
            _tweenLogo[_playIndex++].PlayReverse();
            ShowLogo();
        }
        else
        {
            _appInit?.DoneFadeLogo();
            (_isLogoDone, _counter) = (true, 1);
        }
    }
}
