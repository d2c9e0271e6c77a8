namespace Veylorn;

/// <summary>Plays the music, one cue at a time.</summary>
public sealed class BgmPlayer : Component
{
    [Unbuilt("music")]
    public void Play(string cue, float volume = 1, bool loop = true, float speed = 1) => Log.Unbuilt();

    [Unbuilt("music")]
    public void PlayIntroLoop(string intro, string loop, float volume = 1, float speed = 1) => Log.Unbuilt();

    [Unbuilt("music")]
    public void Stop() => Log.Unbuilt();

    /// <summary>Fades to silence, then stops.</summary>
    [Unbuilt("music")]
    public void FadeOut(float seconds, bool stop = true) => Log.Unbuilt();

    [Unbuilt("music")]
    public bool IsPlaying(string cue) => false;

    [Unbuilt("music")]
    public bool IsPlayingMenuBgm() => false;

    /// <summary>Fetches the table of the battle music.</summary>
    [Unbuilt("music")]
    public void loadBGMTable() => Log.Unbuilt();
}
