/*
 * Finds a clip by name, plays it on a scene object made for it and keeps the source in a list.
 * OnFrame goes through that list and destroys the objects whose sources no longer play, whether
 * they ended or were stopped by the script that holds them. A looping sound therefore stays until
 * somebody stops its source.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Plays the sounds of furniture where it stands, each on an object that goes when it has ended.</summary>
public sealed class InteriorGimmickAudioPlayer : Component
{
    const float CheapDistortion = 0.8f, CheapLowestTone = 700;

    /// <summary>
    /// Set by the latest player created; Instance gives a plain null when there is none to use, so
    /// that callers can write ?. after it.
    /// </summary>
    static InteriorGimmickAudioPlayer? _instance;

    readonly List<AudioSource> _audioList = [];

    public static InteriorGimmickAudioPlayer? Instance => _instance ? _instance : null;

    /// <summary>None for a sound that is nowhere.</summary>
    public AudioSource? PlaySE(string name, Vector3 place, bool cheap = false, bool loop = false, float pitch = 1, float delayTime = 0) =>
        PlayBundleAudio("SE", name, place, cheap, loop, pitch, SoundManager.GetSePlayer().userSEVolume, delayTime);

    /// <summary>
    /// The voice volume, too, is kept by the SE player.
    /// </summary>
    public AudioSource? PlayVoice(string name, Vector3 place, bool cheap = false, bool loop = false, float pitch = 1, float delayTime = 0) =>
        PlayBundleAudio("Voice", name, place, cheap, loop, pitch, SoundManager.GetSePlayer().userVoiceVolume, delayTime);

    protected override void OnCreate() => _instance = this;

    protected override void OnFrame()
    {
        // Backwards, because RemoveAt moves only the entries behind i, which have been looked at
        // already.
        for (var i = _audioList.Count - 1; i >= 0; i--)
            if (!_audioList[i].IsPlaying)
            {
                _audioList[i].Object.Destroy();
                _audioList.RemoveAt(i);
            }
    }

    AudioSource? PlayBundleAudio(string path, string name, Vector3 place, bool cheap, bool loop, float pitch, float volume, float delayTime)
    {
        // The bundle comes first, then the built-in resources: "bell" of "SE" is sought in
        // "Bundle/SE", then as "Sound/SE/bell". Without a clip no object is made.
        if (name.Length == 0 || (AssetBundleManager.Get().GetObjectImmediate<AudioClip>(name, "Bundle/" + path) ?? Resources.Load<AudioClip>($"Sound/{path}/{name}")) is not { } clip)
            return null;
        // The volume is copied here once, so a later change of the setting doesn't reach a sound
        // that is already playing.
        var source = CreateAudiroSource(place);
        (source.Clip, source.Pitch, source.Loop, source.Volume) = (clip, pitch, loop, volume);
        if (cheap)
            (source.Distortion, source.HighPass) = (CheapDistortion, CheapLowestTone);
        source.PlayDelayed(delayTime);
        _audioList.Add(source);
        return source;
    }

    AudioSource CreateAudiroSource(Vector3 place)
    {
        // Voices get a node named "SE" as well.
        var source = new SceneObject("SE", Object) { Position = place }.Add<AudioSource>();
        (source.Rolloff, source.MinDistance, source.MaxDistance, source.SpatialBlend) = (Rolloff.Logarithmic, 10, 25, 0.2f);
        return source;
    }
}
