/*
 * Takes one rune through Init, Wait, Playing and Finished. SetRune fills in name and picture and
 * chooses clip and sound by grade; Play starts both, and OnFrame notices the end of the clip
 * unless Skip jumps there first. RevealOf holds the pairs of clip and sound, also for the static
 * getters.
 */
namespace Veylorn;

/// <summary>One drawn rune, revealed as grandly as its grade deserves.</summary>
public sealed class GetEffectRune : Component
{
    public enum State { Init, Wait, Playing, Finished }

    public const string TemplatePath = "2D/Prefab/Compose/GetEffectRune";

    [Ui] ClipPlayer _getAnimation;
    [Ui] CachedPicture _rune;
    [Ui] Label _name;
    [Ui] SceneObject _nullEffect;

    CardResourceManager _resourceManager;
    State _state;
    string _animationName = "", _seName = "";

    public static string GetAnimationName(daRune.Grade grade) => RevealOf(grade).Clip;
    public static string GetSeName(daRune.Grade grade) => RevealOf(grade).Sound;

    public void Initialize(SceneObject owner, CardResourceManager resourceManager) => _resourceManager = resourceManager;
    /// <summary>
    /// True while the rune still waits for Play, not while its clip runs.
    /// </summary>
    public bool IsStillPlay() => _state == State.Wait;
    public bool IsFinished() => _state == State.Finished;

    public void SetRune(RuneData? rune)
    {
        // Null changes nothing, so a fresh component stays in Init and counts neither as waiting
        // nor as finished.
        if (rune is null)
            return;
        (_name.Text, (_animationName, _seName), _state) = (rune.GetName(isShort: false), RevealOf(rune.Grade), State.Wait);
        _rune.Show(_resourceManager, CardResourceManager.CardTexType.Rune, rune.GetBundleName(daRune.IconSize.Size_M), placeholder: null);
        // Holds the clip at its first moment, so the rune does not show its revealed pose while it
        // waits.
        _getAnimation.Sample(_animationName, 0);
    }

    public void Play()
    {
        (_nullEffect.Active, _state) = (true, State.Playing);
        _getAnimation.Play(_animationName);
        Sfx.Play(_seName);
    }

    public void Skip()
    {
        _getAnimation.JumpToEnd(_animationName);
        SoundManager.GetSePlayer().Stop(_seName);
        (_nullEffect.Active, _state) = (false, State.Finished);
    }

    protected override void OnFrame()
    {
        if (_state == State.Playing && !_getAnimation.IsPlaying())
            _state = State.Finished;
    }

    /// <summary>
    /// Grades 3 to 5 share the middle reveal; a grade that is neither among them nor Grade_SP gets
    /// the plain one.
    /// </summary>
    static (string Clip, string Sound) RevealOf(daRune.Grade grade) => grade switch
    {
        daRune.Grade.Grade_SP => ("RunGet_EX01", "SE_SKILL_GET_02"),
        >= daRune.Grade.Grade_3 and <= daRune.Grade.Grade_5 => ("RunGet_02", "SE_SKILL_GET_01"),
        _ => ("RunGet_01", "SE_KIKAN_MEMORI_CLEAR"),
    };
}
