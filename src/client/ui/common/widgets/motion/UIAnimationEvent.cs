/*
 * Hands each call straight on to the sound effects or to the music player, which is fetched anew
 * every time.
 */
namespace Veylorn;

/// <summary>What a clip may ask of music and sound effects.</summary>
public sealed class UIAnimationEvent : Component
{
    const float FadeSeconds = 0.3f;

    void PlaySE(string cue) => Sfx.Play(cue);
    void PlayBgm(string cue) => SoundManager.GetBgmPlayer().Play(cue);
    void StopBgm() => SoundManager.GetBgmPlayer().Stop();
    void SetVolume(float value) => SoundManager.GetBgmPlayer().SetVolume(value);
    /// <summary>
    /// The argument is the volume, as the duration is fixed; BgmFadeIn takes the duration instead.
    /// </summary>
    void BgmFadeOut(float volume) => SoundManager.GetBgmPlayer().FadeOut(FadeSeconds, volume);
    void BgmFadeIn(float seconds) => SoundManager.GetBgmPlayer().FadeIn(seconds);
}
