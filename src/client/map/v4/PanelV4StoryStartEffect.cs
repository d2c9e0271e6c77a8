/*
 * Plays the opening clip of the story over pictures loaded from a bundle. InitOpenEffect has to
 * come before StartOpenEffect, since it fades the music out and starts the loads that the routine
 * waits for. The routine then fills the widgets, runs the clip, hides it, releases the pictures,
 * fades the music in and calls back.
 */
namespace Veylorn;

/// <summary>Opens the fourth story, once, when its prologue is over.</summary>
public sealed class PanelV4StoryStartEffect : Component
{
    const string Folder = "V4MainStory";
    const float MusicFade = 0.3f;

    static readonly string[] _abTexName =
        ["Home_StoryStart_Bg01", "Home_StoryStart_Char01", "Home_StoryStart_Char02", "Home_StoryStart_Char03", "Home_StoryStart_Logo01"];

    [Ui] ClipPlayer _animEffect;
    [Ui] Picture[] _abTextures;

    AssetWait<Texture>[] _pictures = [];

    /// <summary>
    /// An empty array also counts as ready, so the answer means something only after
    /// InitOpenEffect.
    /// </summary>
    public bool IsReady => Array.TrueForAll(_pictures, static picture => picture.IsOver);

    public void InitOpenEffect()
    {
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, stop: false);
        LoadResources();
    }

    public void StartOpenEffect(Action callback) => StartRoutine(Play(callback));

    void LoadResources() => _pictures = Array.ConvertAll(_abTexName, name => new AssetWait<Texture>(Folder, name));

    IEnumerator Play(Action callback)
    {
        yield return Wait.For(() => IsReady);
        // Zip pairs by position: the widgets must stand in the order of _abTexName.
        foreach (var (widget, picture) in _abTextures.Zip(_pictures))
            widget.Texture = picture.Asset;
        Sfx.Play("SE_QX4_KAIHOU");
        _animEffect.Object.Active = true;
        _animEffect.Play();
        V4MapManager.SetV4MainStartEffectFlg(V4MapManager.StartEffectDue);
        yield return Wait.For(() => !_animEffect.IsPlaying());
        _animEffect.Object.Active = false;
        // Released only once the clip is hidden, so no picture goes while it is on show.
        foreach (var name in _abTexName)
            AssetBundleManager.Get().ReleaseObject(typeof(Texture), "Bundle/" + Folder, name, bGC: false);
        SoundManager.GetBgmPlayer().FadeIn(MusicFade);
        callback();
    }
}
