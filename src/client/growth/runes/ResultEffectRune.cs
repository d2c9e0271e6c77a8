/*
 * Shows a rune's icon and plays the clip that drops it in. Initialize comes before SetRune, whose
 * picture needs the resource manager; SetAnimationInit then picks the pose to stand in until Play.
 */
namespace Veylorn;

/// <summary>A rune that drops into its slot on a result panel.</summary>
public sealed class ResultEffectRune : Component
{
    [Ui] ClipPlayer _setAnimation;
    [Ui] CachedPicture _rune;

    CardResourceManager? _resourceManager;
    RuneData? _runeData;

    public void Initialize(SceneObject owner, CardResourceManager? resourceManager) => _resourceManager = resourceManager;

    public void SetRune(RuneData? rune)
    {
        _runeData = rune;
        _rune.ShowRune(_resourceManager, rune, daRune.IconSize.Size_S);
    }

    public void SetAnimationInit(bool isFinished)
    {
        _setAnimation.Stop();
        // The clip's full length gives the landed pose, zero the one before the drop.
        _setAnimation.Sample(_setAnimation.Default, isFinished ? _setAnimation[_setAnimation.Default]!.Length : 0);
    }

    public void Play() => _setAnimation.Play();
    public void Skip() => SetAnimationInit(isFinished: true);
    public bool IsRune() => _runeData is not null;
}
