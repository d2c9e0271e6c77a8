/*
 * Shows and plays the band, and lets a tap shorten it without cutting off its ending.
 */
namespace Veylorn;

/// <summary>The band over a character who carries on another's legacy.</summary>
public sealed class NextGeneration : Component
{
    const string ShowAnimationName = "Lottely_NG_Start";
    const float SkipLock = 0.1f, Tail = 0.25f;

    [Ui] ClipPlayer _animEff;

    public bool IsPlaying => _animEff.IsPlaying();

    public void PlayAnimation()
    {
        Object.Active = true;
        _animEff.Play(ShowAnimationName);
        Sfx.Play("SE_GACHA_NEXT_GENERATION");
    }

    public void SkipAnimation()
    {
        // Jumps to the last 0.25 seconds. Math.Max keeps a band already past that point from being
        // set back.
        if (_animEff[ShowAnimationName] is { IsPlaying: true, Time: >= SkipLock } band)
            band.Time = Math.Max(band.Time, band.Length - Tail);
    }
}
