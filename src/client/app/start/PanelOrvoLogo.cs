/*
 * Leads one logo through its states by a countdown in OnFrame: a second's wait, two seconds of
 * show, the fade-out and one more second. AppInit is told to begin as soon as the logo appears, so
 * its work runs behind it. The end of the fade-out comes from OnTweenFinish instead of the
 * countdown.
 */
namespace Veylorn;

/// <summary>A single logo at the game's start. Who has played before can tap it away.</summary>
public sealed class PanelOrvoLogo : Component
{
    enum State { Init, BeforeWait, Show, FadeOut, AfterWait, Finish }

    [Ui] AlphaTween _tweenLogo;

    AppInit? _appInit;
    float _counter;
    State _state;
    bool _skip;

    protected override void OnStart()
    {
        _appInit = Object.GetAbove<AppInit>();
        (_counter, _state) = (1, State.BeforeWait);
    }

    public bool IsFinished() => _state == State.Finish;

    protected override void OnFrame()
    {
        _counter -= Time.RealDelta;
        // In FadeOut the time is already up, but no case matches, so the state waits for the
        // tween. A skip stays set and cuts the last second short too.
        if (_counter >= 0 && !_skip)
            return;
        switch (_state)
        {
            case State.BeforeWait:
                _tweenLogo.Object.Active = true;
                _tweenLogo.PlayForward();
                Sfx.Play("SE_CI");
                _appInit?.DoneFadeLogo();
                (_counter, _state) = (2, State.Show);
                break;
            case State.Show:
                _tweenLogo.PlayReverse();
                _state = State.FadeOut;
                break;
            case State.AfterWait:
                _state = State.Finish;
                break;
        }
    }

    void OnTapArea() => _skip |= _state == State.Show && LocalSettings.GetInt("ReadAgreement") != 0;

    void OnTweenFinish()
    {
        // The end of the fade-in arrives in Show and must change nothing.
        if (_state == State.FadeOut)
            (_counter, _state) = (1, State.AfterWait);
    }
}
