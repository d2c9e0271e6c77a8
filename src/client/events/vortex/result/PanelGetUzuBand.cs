/*
 * Plays the band and its two headlines, points and rewards, each through its own clip player.
 * Initialize hides all three, and each Show call makes its part visible again. The result steps
 * call these in turn and wait on the two properties before they go on.
 */
namespace Veylorn;

/// <summary>The band that carries the headlines of a vortex's result.</summary>
public sealed class PanelGetUzuBand : Component
{
    const string BandInAnimationName = "Uzu_SeqPoint", BandTextInAnimationName = "Uzu_Band_IN", BandTextOutAnimationName = "Uzu_Band_OUT";

    [Ui] ClipPlayer _bandAnimation, _pointTextAnimation, _getTextAnimation;
    [Ui] Label _pointLabel;

    public bool IsAnimationPlay => _bandAnimation.IsPlaying() || _pointTextAnimation.IsPlaying() || _getTextAnimation.IsPlaying();
    /// <summary>
    /// Covers the entry clip alone, so a caller can wait for the headline to arrive without waiting
    /// for the band.
    /// </summary>
    public bool IsShowPointPlaying => _pointTextAnimation.IsPlaying(BandTextInAnimationName);

    public void Initialize() => _bandAnimation.Object.Active = _pointTextAnimation.Object.Active = _getTextAnimation.Object.Active = false;

    public void ShowBand() => Show(_bandAnimation, BandInAnimationName);
    public void DismissBand() => Initialize();

    public void ShowPointText(int point)
    {
        _pointLabel.Text = $"獲得 {Math.Max(point, 0)}pt！";
        Show(_pointTextAnimation, BandTextInAnimationName);
        Sfx.Play("SE_REWARD_POINT_GET");
    }

    /// <summary>
    /// Plays the exit clip and leaves the object active; DismissBand is what hides the parts.
    /// </summary>
    public void DismissPointText() => _pointTextAnimation.Play(BandTextOutAnimationName);
    public void ShowGetText() => Show(_getTextAnimation, BandTextInAnimationName);
    public void DismissGetText() => _getTextAnimation.Play(BandTextOutAnimationName);

    static void Show(ClipPlayer part, string clip)
    {
        // Activated before the clip plays, because Initialize leaves the part inactive.
        part.Object.Active = true;
        part.Play(clip);
    }
}
