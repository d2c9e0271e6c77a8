/*
 * Lays down the fixed course of a release effect and leaves the content to subclasses. Play calls
 * Initialize, loads background and character, lifts the cover, runs Present and finally waits for
 * a tap. Subclasses build Present from PlayClip, which shares the one animation player with the
 * closing Stop.
 */
namespace Veylorn;

/// <summary>What fills the screen after a release. It lifts the screen's cover once its pictures are there, and ends with the player's tap.</summary>
public abstract class ExpansionEffectBase : Component
{
    const string EffectBackgroundBundleName = "ExpansionEffectBg_01";
    const float PromptDelay = 0.2f;

    [Ui] Picture _background, _character;
    [Ui] ClipPlayer _animation;

    bool _isTouch;

    public static ExpansionEffectBase Create(SceneObject parent, DispExpansionAbility record) => Resources.Instantiate<ExpansionEffectBase>(
        record.Entry.IsGetArcanaSkill() ? "2D/Prefab/Expansion/Panel_ExpansionCharaGetEffect" : "2D/Prefab/Expansion/Panel_ExpansionEffect", parent)!;

    public IEnumerator Play(DispExpansionAbility record)
    {
        // Runs while the cover is still down, so a subclass can fill its texts and pictures
        // unseen.
        Initialize(record);
        var background = new AssetWait<Texture>(daExpansion.ExpansionBundlePath, EffectBackgroundBundleName);
        daCharacter.GetCharaWholeBundleName(record._charaId, out var folder, out var picture);
        var whole = new AssetWait<Texture>(folder, picture);
        yield return background;
        yield return whole;
        (_background.Texture, _character.Texture) = (background.Asset, whole.Asset);
        // Has to follow the assignment of both textures, and to precede Present, whose clips would
        // otherwise run behind the cover.
        SequenceManager.FinishTransition();
        yield return Present();
        yield return Wait.Seconds(PromptDelay);
        yield return TouchWait();
    }

    protected abstract void Initialize(DispExpansionAbility record);

    /// <summary>Ends when the clip that loops has begun.</summary>
    protected abstract IEnumerator Present();

    /// <summary>
    /// Waits for the named clip only; the loop is started and left running, so the coroutine ends
    /// while it plays.
    /// </summary>
    protected IEnumerator PlayClip(string clip, string? loop = null)
    {
        _animation.Play(clip);
        yield return Wait.For(() => !_animation.IsPlaying(clip));
        if (loop is not null)
            _animation.Play(loop);
    }

    IEnumerator TouchWait()
    {
        SequenceManager.ShowTouchPlease(true);
        // Forgets taps made while Present was still running.
        _isTouch = false;
        yield return Wait.For(() => _isTouch);
        SequenceManager.ShowTouchPlease(false);
        // A loop started by PlayClip does not end by itself, so it is stopped here after the tap.
        _animation.Stop();
    }

    void OnTapScreen() => _isTouch = true;
}
