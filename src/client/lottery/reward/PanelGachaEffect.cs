namespace Veylorn;

/// <summary>The opening of a draw: the crystal ball wakes, then the cards circle it. A tap goes straight to the flash.</summary>
public sealed class PanelGachaEffect : Component
{
    public enum EffectState { TouchEffect, GachaEffect, Max }

    const float FlashAt = 3.9f;

    [Ui] ClipPlayer _animTouch, _animEffect;

    EffectState _effectState;

    public bool IsEffectEnd() => _effectState == EffectState.Max;

    protected override void OnStart() => StartRoutine(Play());

    IEnumerator Play()
    {
        Sfx.Play("SE_GACHA_01");
        yield return Wait.For(() => !_animTouch.IsPlaying());
        (_animTouch.Object.Active, _animEffect.Object.Active, _effectState) = (false, true, EffectState.GachaEffect);
        yield return Wait.For(() => !_animEffect.IsPlaying());
        SoundManager.GetSePlayer().StopAll();
        _effectState = EffectState.Max;
    }

    public void OnTap()
    {
        if (_animEffect["GachaAuthor01"] is { IsPlaying: true, Time: < FlashAt } draw)
            draw.Time = FlashAt;
    }
}
