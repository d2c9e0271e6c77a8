namespace Veylorn;

// Fades go by real time: the music of a paused battle ends as well.
public sealed partial class BgmPlayer
{
    enum AfterFade { GoOn, Pause, Stop }

    sealed record Fade(float From, float To, float Seconds, double Start, AfterFade After);

    Fade? _fade;

    /// <summary>A screen has ended it. Jingles and films that lower the music and raise it again don't bring it back; only a cue does.</summary>
    bool IsEnding => _fade is { After: AfterFade.Stop };

    /// <summary>Fades to silence, then stops or, if told so, pauses.</summary>
    public void FadeOut(float seconds, bool stop = true)
    {
        if (_currentState == eState.Load && stop)
            Stop();
        else if (_currentState == eState.Load)
            (currentVolume, _currentState) = (0, eState.LoadWait);
        else if (IsPlaying())
            _fade = new(currentVolume, 0, seconds, Time.RealNow, stop || IsEnding ? AfterFade.Stop : AfterFade.Pause);
    }

    /// <summary>Fades down to a volume and goes on playing.</summary>
    public void FadeOut(float seconds, float volume)
    {
        if (_currentState == eState.Load)
            (currentVolume, _currentState) = (volume, eState.LoadWait);
        else if (!IsEnding && IsPlaying() && currentVolume >= volume)
            _fade = new(currentVolume, volume, seconds, Time.RealNow, volume > 0 ? AfterFade.GoOn : AfterFade.Pause);
    }

    /// <summary>Fades up to full volume.</summary>
    public void FadeIn(float seconds) => FadeIn(seconds, currentVolume);

    /// <summary>Fades from one volume up to another, and plays on if the music had paused.</summary>
    public void FadeIn(float seconds, float from, float to = 1)
    {
        if (_currentState == eState.LoadWait)
            (currentVolume, _currentState) = (to, eState.Load);
        if (_currentState != eState.Play || IsEnding)
            return;
        SetVolume(from);
        // A pause keeps the place, also that of an intro which is not over.
        if (!IsPlaying() && audioIntro.Time > 0)
            audioIntro.Play();
        if (!audioMain.IsPlaying)
            audioMain.Play();
        if (to >= from)
            _fade = new(from, to, seconds, Time.RealNow, AfterFade.GoOn);
    }

    /// <summary>What plays already need not begin anew. It comes back if the last scene was fading it out, or left while a jingle held it down.</summary>
    bool GoesOn(bool isCurrent)
    {
        if (!isCurrent || _currentState == eState.LoadWait)
            return false;
        if ((_fade?.To ?? currentVolume) >= _fullVolume)
            return true;
        if (_currentState == eState.Load)
            currentVolume = _fullVolume;
        var seconds = _fade?.Seconds ?? 0.5f;
        _fade = null;
        FadeIn(seconds, currentVolume, _fullVolume);
        return true;
    }

    void AdvanceFade()
    {
        if (_fade is not { } fade)
            return;
        var share = fade.Seconds > 0 ? (float)Math.Min(1, (Time.RealNow - fade.Start) / fade.Seconds) : 1;
        SetVolume(float.Lerp(fade.From, fade.To, share));
        if (share < 1)
            return;
        _fade = null;
        if (fade.After == AfterFade.Stop)
            Stop();
        else if (fade.After == AfterFade.Pause)
            Pause();
    }
}
