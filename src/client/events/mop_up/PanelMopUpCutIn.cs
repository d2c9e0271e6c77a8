/*
 * Plays the announcement of a rush as one routine: the music fades out, the entry clip runs, a
 * second clip plays until the player taps, and the exit clip follows. The prompt's Active flag is
 * the signal between OnFingerTap and the waiting Run. At the end the callback gets false, and
 * destroying the object is left to Dismiss.
 */
namespace Veylorn;

/// <summary>Announces a rush of the mop-up, and waits for a tap.</summary>
public sealed class PanelMopUpCutIn : Component, IAnsweringWindow
{
    [Ui] ClipPlayer _anim;
    [Ui] SceneObject _prompt;

    public void BringIn(Action<bool>? callback) => StartRoutine(Run(callback));
    public void Dismiss(bool destroy) => Object.Destroy();

    IEnumerator Run(Action<bool>? callback)
    {
        SoundManager.GetBgmPlayer().FadeOut(0.2f, 0.2f);
        yield return Play("MopUpCutIn_in", "SE_ENEMY_FEVER");
        // Started directly and not through Play, because the routine must go on to the prompt
        // without waiting for this clip to end.
        _anim.Play("MopUpCutIn_loop");
        _prompt.Active = true;
        yield return Wait.For(() => !_prompt.Active);
        SoundManager.GetBgmPlayer().FadeIn(0.5f);
        yield return Play("MopUpCutIn_out", "SE_ENEMY_FEVER_OUT");
        // Cleared before the callback, so whatever the caller does next comes after it.
        DataManager.cover.clearRushEffect();
        callback?.Invoke(false);
    }

    Wait Play(string clip, string sound)
    {
        Sfx.Play(sound);
        _anim.Play(clip);
        return Wait.For(() => !_anim.IsPlaying(clip));
    }

    /// <summary>
    /// A tap during the entry clip cannot skip the wait, since Run raises the prompt only
    /// afterwards.
    /// </summary>
    void OnFingerTap()
    {
        if (_prompt.Active)
            Sfx.Play("SE_TOUCH");
        _prompt.Active = false;
    }
}
