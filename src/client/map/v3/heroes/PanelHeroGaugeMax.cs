namespace Veylorn;

/// <summary>The effect of a full gauge.</summary>
public sealed class PanelHeroGaugeMax : Component
{
    [Ui] ClipPlayer _animOpenEffect;

    /// <summary>Lifts the scene's cover when its pictures are in.</summary>
    public IEnumerator StartEffect()
    {
        _animOpenEffect.Sample(_animOpenEffect.Default, 0);
        yield return ServedPicture.AllBelow(Object);
        SequenceManager.FinishTransition();
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        Sfx.Play("SE_KIKAN_KAIHOU_02");
        _animOpenEffect.Play();
        yield return Wait.For(() => !_animOpenEffect.IsPlaying());
    }
}
