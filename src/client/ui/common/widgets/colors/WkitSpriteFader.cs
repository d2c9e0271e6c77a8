/*
 * FadeIn and FadeOut set the starting opacity and arm a countdown. OnFrame uses up the delay
 * first, then moves the opacity, and ends through Show.
 */
namespace Veylorn;

/// <summary>Fades the sprite beside it in or out, in game time.</summary>
public sealed class WkitSpriteFader : Component
{
    float _duration, _delay, _counter;
    int _mul;
    bool _isFading;

    Sprite? _sprite => field ??= Get<Sprite>();

    public bool IsFading() => _isFading;

    public void SetVisible() => Show(true, 1);
    public void Hide() => Show(false, _sprite?.Alpha ?? 0);
    public void FadeIn(float duration, float delay) => Fade(1, duration, delay);
    public void FadeOut(float duration, float delay) => Fade(-1, duration, delay);

    void Fade(int way, float duration, float delay)
    {
        // Must come before the flag is set below, because Show clears it and so ends a fade still
        // running.
        Show(true, way > 0 ? 0 : 1);
        _duration = duration;
        _counter = duration;
        _delay = delay;
        _mul = way;
        _isFading = true;
    }

    void Show(bool visible, float alpha)
    {
        _isFading = false;
        if (_sprite)
            (_sprite.Enabled, _sprite.Alpha) = (visible, alpha);
    }

    protected override void OnFrame()
    {
        if (!_isFading || !_sprite)
            return;
        if (_delay > 0)
        {
            _delay -= Time.Delta;
            return;
        }
        if (_counter <= 0)
            return;
        // With a duration of 0.5, a frame of 0.1 moves the opacity by 0.2.
        _sprite.Alpha += Time.Delta / _duration * _mul;
        _counter -= Time.Delta;
        // The steps seldom add up exactly, so the end value is set outright; a faded-out sprite is
        // also disabled.
        if (_counter <= 0)
            Show(_mul > 0, _mul > 0 ? 1 : 0);
    }
}
