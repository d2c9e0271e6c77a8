/*
 * Times a particle effect and plays its sound once. Initialize lets the clock run, PlayAction sets
 * it back, and the properties compare it with the effects' lengths. A prefab with a whiteout
 * effect gets the other sound and its own end.
 */
namespace Veylorn;

/// <summary>The light in which soul pieces arrive. When they complete the boss, it ends in white.</summary>
public sealed class UzuGaugeGetEffect : Component
{
    const float TimerMax = 30, TouchableTime = 4;

    [Ui] ParticleSystem _baseEffect;
    [Ui(Optional = true)] ParticleSystem? _whiteoutEffect;

    bool _initialized, _playSe;
    float _timer;

    public bool IsWhiteout => _whiteoutEffect;
    public bool IsTaouchable => _timer >= TouchableTime;
    public bool IsPlayingFinished => IsPast(_baseEffect);
    public bool IsWhiteoutFinished => _whiteoutEffect && IsPast(_whiteoutEffect);

    public void Initialize() => _initialized = true;

    /// <summary>
    /// The clock starts below zero, so a delay of 2 holds the sound back until two seconds have
    /// passed.
    /// </summary>
    public void PlayAction(float delay) => (_timer, _playSe) = (-delay, false);

    bool IsPast(ParticleSystem effect) => _timer >= effect.Delay + effect.Duration;

    protected override void OnFrame()
    {
        if (!_initialized)
            return;
        if (_timer > 0 && !_playSe)
        {
            _playSe = true;
            Sfx.Play(IsWhiteout ? "SE_SOUL_GAUGE_MAX" : "SE_SOUL_GAUGE_UP_01");
        }
        // Counting stops at about 30 seconds, so an effect has to end within that time for IsPast
        // to turn true.
        if (_timer < TimerMax)
            _timer += Time.Delta;
    }
}
