/*
 * Drives a MoviePlayer through a small state machine: Initialize creates it and sets Load, then
 * OnFrame loads the film, starts it once its media is Ready and sets Finished when it no longer
 * plays. While the film is awaited or playing, IsStuck watches the seek position and can send the
 * state back to Load. A skip only sends the owner a message and changes no state here.
 */
using static Veylorn.VideoPicture;

namespace Veylorn;

/// <summary>Plays the opening film. The player may leave it at any time; what follows is the owner's to decide.</summary>
public sealed class PanelMoviePlayer : Component
{
    public enum State { Init, Load, NotReady, Playing, Finished }

    /// <summary>Seconds between two looks at the film, and without progress until it is loaded anew.</summary>
    const float CheckEvery = 1, Patience = 5;

    [Ui] SceneObject _loading;
    [Ui] Label _debugLabel;

    SceneObject? _owner;
    MoviePlayer? _moviePlayer;
    State _state;
    float _checkStep, _retryStep;
    int _seekPosition;

    /// <param name="owner">Hears "SkipPanelMoviePlayer".</param>
    public void Initialize(SceneObject? owner)
    {
        _owner = owner;
        if (!_moviePlayer)
        {
            _moviePlayer = Resources.Instantiate<MoviePlayer>("2D/Prefab/Common/Ver3/MoviePlayer");
            _moviePlayer?.Initialize();
        }
        _debugLabel.Object.Active = false;
        _state = State.Load;
    }

    public bool IsFinished() => _state == State.Finished;

    public void OnTapSkip() => Skip();
    public void Skip() => _owner?.Send("SkipPanelMoviePlayer");

    public void Play()
    {
        _moviePlayer?.Play();
        SoundManager.GetBgmPlayer().FadeOut(0.3f, stop: false);
    }

    public void UpdateBack()
    {
        if (SequenceManager.PollBackButton(ignoreBlockFlag: true))
            Skip();
    }

    protected override void OnFrame()
    {
        // Comes before the early return, so the back key still skips when no player could be
        // created.
        UpdateBack();
        // IsStuck runs only in NotReady and Playing. When it asks for a reload, the switch waits
        // until the next frame.
        if (!_moviePlayer || _state is State.NotReady or State.Playing && IsStuck())
            return;
        switch (_state)
        {
            case State.Load:
                _moviePlayer.Load();
                _state = State.NotReady;
                break;
            case State.NotReady when _moviePlayer.GetState() == MediaState.Ready:
                Play();
                _state = State.Playing;
                break;
            case State.Playing when !_moviePlayer.IsPlaying():
                _state = State.Finished;
                break;
        }
    }

    /// <summary>A film that never began is loaded anew; one that pauses on its way is waited for.</summary>
    bool IsStuck()
    {
        _checkStep += Time.Delta;
        _retryStep += Time.Delta;
        if (_checkStep <= CheckEvery)
            return false;
        var position = _moviePlayer!.GetSeekPosition();
        var stands = position == _seekPosition;
        // Position 0 counts as never begun. With looks a little over a second apart, a film that
        // stays at 0 is loaded again at about the fifth; one standing at 4200 is reloaded only on
        // Error.
        if (stands && _retryStep > Patience && (_moviePlayer.GetState() == MediaState.Error || position < 1))
        {
            (_state, _retryStep) = (State.Load, 0);
            return true;
        }
        if (!stands || _retryStep > Patience)
            _retryStep = 0;
        _loading.Active = stands;
        (_seekPosition, _checkStep) = (position, 0);
        return false;
    }

    protected override void OnDestroy()
    {
        SoundManager.GetBgmPlayer().FadeIn(0.3f);
        // The player was created without a holder, so it is destroyed here by hand.
        _moviePlayer?.Object.Destroy();
    }
}
