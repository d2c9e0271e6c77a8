/*
 * Covers the home with an animation while the world behind it is changed: the first clip closes,
 * the callback swaps the world, and the second clip opens after SetReady.
 */
namespace Veylorn;

/// <summary>Clouds that sweep over the home, and on when the next world is there.</summary>
public sealed class PanelHomeFadeEffect : Component
{
    const float MusicFade = 0.1f, MusicUnderClouds = 0.5f;

    [Ui] ClipPlayer _swipeAnim;

    bool _ready;

    public void SetReady() => _ready = true;

    public void ChangeWorld(Action covered)
    {
        // A new change cuts off a sweep still under way.
        StopAllRoutines();
        StartRoutine(Sweep(covered));
    }

    IEnumerator Sweep(Action covered)
    {
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, MusicUnderClouds);
        Sfx.Play("SE_TOP_CHANGE");
        _swipeAnim.Object.Active = true;
        yield return Play("FadeEffect01");
        // Cleared before the callback, which may itself lead to SetReady; clearing it afterwards
        // would lose that signal and wait forever.
        _ready = false;
        covered();
        yield return Wait.For(() => _ready);
        SoundManager.GetBgmPlayer().FadeIn(MusicFade);
        yield return Play("FadeEffect02");
        _swipeAnim.Object.Active = false;
    }

    Wait Play(string clip)
    {
        _swipeAnim.Play(clip);
        return Wait.For(() => !_swipeAnim.IsPlaying());
    }
}
