using System.Numerics;

namespace Veylorn;

/// <summary>Plays sound effects and voices, as many at once as are asked for.</summary>
public sealed partial class SePlayer : Component
{
    /// <summary>Sources that stay between battles; more are made when all of them play.</summary>
    const int PoolSize = 24;

    readonly List<AudioSource> _sources = [];
    readonly List<SEPoolCtrl> _playing = [];
    bool _isPause;

    /// <summary>What the player chose.</summary>
    public float userSEVolume { get; set; } = 1;
    public float userVoiceVolume { get; set; } = 1;

    public float GetUserVoiceVolume() => userVoiceVolume;

    /// <summary>Plays an effect and answers its length in seconds; 0 for one that doesn't exist or can't be heard.</summary>
    public float PlaySE(string cue, float volume = 1, bool loop = false, float pitch = 1) => PlaySE2D(cue, volume, loop, pitch);

    public float PlaySE(string cue, float volume, bool loop, float pitch, out SEPoolCtrl? slot) => PlaySE2D(cue, volume, loop, pitch, out slot);

    public float PlaySE2D(string cue, float volume, bool loop, float pitch) => PlaySE2D(cue, volume, loop, pitch, out _);

    public float PlaySE2D(string cue, float volume, bool loop, float pitch, out SEPoolCtrl? slot) =>
        LengthOf(slot = Play(cue, null, volume, loop, pitch));

    /// <summary>Plays it from a place, which counts from the player's own.</summary>
    public float PlaySE(string cue, Vector3 position, float volume = 1, bool loop = false, float pitch = 1) =>
        LengthOf(Play(cue, position, volume, loop, pitch));

    /// <summary>Plays a jingle after a while; the music makes room for it.</summary>
    /// <param name="fadeOut">Seconds in which the music goes down to <paramref name="low"/>.</param>
    /// <param name="fadeIn">Seconds in which it comes up again, from <paramref name="from"/>.</param>
    /// <param name="seconds">Until then; 0 for the jingle's length.</param>
    public void PlaySE(string cue, float delay, float fadeOut, float low, float fadeIn, float from, float seconds)
    {
        StartRoutine(Play());

        IEnumerator Play()
        {
            if (delay > 0)
                yield return Wait.Seconds(delay);
            var length = PlaySE(cue);
            if (length <= 0)
                yield break;
            SoundManager.GetBgmPlayer().FadeOut(fadeOut, low);
            yield return Wait.Seconds(seconds > 0 ? seconds : length);
            SoundManager.GetBgmPlayer().FadeIn(fadeIn, from);
        }
    }

    public SEPoolCtrl? PlaySoundEffect(AudioClip? clip, string cue, Vector3 position, float volume, bool loop, float pitch) =>
        IsHeard(volume) ? PlayAudioClip3D(clip, cue, position, volume * userSEVolume, loop, pitch) : null;

    public SEPoolCtrl? PlaySoundEffect2D(AudioClip? clip, string cue, float volume, bool loop, float pitch) =>
        IsHeard(volume) ? PlayAudioClip2D(clip, cue, volume * userSEVolume, loop, pitch) : null;

    /// <summary>Plays a voice, from its bundle if the device has it, else the game's own. The place makes no difference.</summary>
    public SEPoolCtrl? PlayVoice(string cue, Vector3 position, float volume, float pitch = 1)
    {
        // Players without voices don't wait for their files.
        if (volume * userVoiceVolume <= 0)
            return null;
        var clip = AssetBundleManager.Get().GetObjectImmediate<AudioClip>(cue, "Bundle/Voice") ?? Resources.Load<AudioClip>("Sound/Voice/" + cue);
        return PlayVoice(clip, cue, position, volume, pitch);
    }

    public SEPoolCtrl? PlayVoice(AudioClip? clip, string cue, Vector3 position, float volume, float pitch) =>
        volume * userVoiceVolume <= 0 ? null : PlayAudioClip2D(clip, cue, volume * userVoiceVolume, false, pitch);

    /// <summary>Plays a clip at that volume, whatever the player chose.</summary>
    public SEPoolCtrl? PlayAudioClip2D(AudioClip? clip, string cue, float volume, bool loop, float pitch = 1) => Start(clip, cue, null, volume, loop, pitch);

    public SEPoolCtrl? PlayAudioClip3D(AudioClip? clip, string cue, Vector3 position, float volume, bool loop, float pitch = 1) =>
        Start(clip, cue, position, volume, loop, pitch);

    /// <summary>The first sound of that cue that plays.</summary>
    public SEPoolCtrl? GetSESource(string cue) => _playing.Find(slot => slot.playName == cue);

    /// <summary>Stops every sound of a cue.</summary>
    public void Stop(string cue) => Stop(slot => slot.playName == cue);

    public void StopAll() => Stop(_ => true);

    /// <summary>Pauses what repeats; the rest ends by itself.</summary>
    public void PauseAll() => _playing.ForEach(slot => slot.PauseLoop());

    public void ResumeAll() => _playing.ForEach(slot => slot.ResumeLoop());

    /// <summary>Sets a source of one's own to the volume that the player would hear here.</summary>
    public void SetSEVolume(AudioSource source, float volume) => source.Volume = userSEVolume * volume;

    /// <summary>Gives up the sources that a battle needed beyond the usual, also those that play.</summary>
    public void ClearExSEPoolObj()
    {
        foreach (var source in _sources.Skip(PoolSize))
            source.Object.DestroyNow();
        if (_sources.Count > PoolSize)
            _sources.RemoveRange(PoolSize, _sources.Count - PoolSize);
    }

    protected override void OnFrame()
    {
        AdvanceQueue();
        if (_isPause != Time.Scale <= 0)
        {
            _isPause = !_isPause;
            if (_isPause)
                PauseAll();
            else
                ResumeAll();
        }
        _playing.RemoveAll(static slot => slot.IsOver());
    }

    bool IsHeard(float volume) => userSEVolume * volume > 0;

    SEPoolCtrl? Play(string cue, Vector3? position, float volume, bool loop, float pitch) =>
        IsHeard(volume) ? Start(GetSE(Valid(cue)), cue, position, userSEVolume * volume, loop, pitch) : null;

    SEPoolCtrl? Start(AudioClip? clip, string cue, Vector3? position, float volume, bool loop, float pitch)
    {
        if (Valid(cue) is var valid && valid != cue)
            (cue, clip) = (valid, GetSE(valid));
        if (clip is null)
            return null;
        var source = FreeSource();
        source.Object.LocalPosition = position ?? Vector3.Zero;
        (source.Clip, source.Volume, source.Loop, source.Pitch) = (clip, volume, loop, pitch);
        source.SpatialBlend = position is null ? 0 : 1;
        source.Play();
        var slot = new SEPoolCtrl(cue, source);
        _playing.Add(slot);
        return slot;
    }

    AudioSource FreeSource()
    {
        if (_sources.Find(static source => source.Clip is null) is { } free)
            return free;
        var source = new SceneObject("SE", Object).Add<AudioSource>();
        (source.Rolloff, source.MinDistance, source.MaxDistance) = (Rolloff.Linear, 10_000, 100_000);
        _sources.Add(source);
        return source;
    }

    void Stop(Predicate<SEPoolCtrl> which) => _playing.RemoveAll(slot => which(slot) && slot.End());

    static float LengthOf(SEPoolCtrl? slot) => slot?.Length ?? 0;

    static string Valid(string cue) => SoundManager.GetValidFileName(ExSoundData.SoundType.SE, cue);
}
