/*
 * Plays the forging scene in the look chosen by a pattern number. Play switches the scene objects,
 * starts the main and camera clips together and sets _state to Playing. OnFrame ends the scene
 * once both clips have stopped, and OnTap can end it sooner; both go through Finish, after which
 * IsFinish is true until the next Play.
 */
namespace Veylorn;

/// <summary>The forge at work. The server picks one of sixteen looks, from 1 for the best result to 16 for the plainest.</summary>
public sealed class EffectAlchemy : Component
{
    public enum State { Wait, Playing, End }
    public enum Effect2Type { Normal, Special }
    public enum Effect3Type { Normal, Special_A, Special_B }

    const int Patterns = 16;
    const float TapLock = 1;

    [Ui] ClipPlayer _thisAnim, _cameraAnim;
    [Ui] SceneObject _normalHammer, _specialHammer, _normalAnvil, _specialAnvil, _normalHammerEffect, _specialHammerEffect;
    [Ui] SceneObject _normalBackground, _specialBackground, _starParticle, _specialSparkEffect, _rainbowEffect, _fireworkEffect;

    State _state;
    Effect3Type _sparkPattern;
    float _timer;

    public bool IsFinish() => _state == State.End;

    public void Play(int pattern)
    {
        // Anything outside 1 to 16 counts as 16, the plainest. The rest splits k into halves:
        // pattern 6 gives k = 5, so the background is special (5 < 8), the hammer normal (5 % 8 =
        // 5), the rainbow off and the sparks Special_B (5 % 4 = 1).
        var k = (pattern is >= 1 and <= Patterns ? pattern : Patterns) - 1;
        SetPointA(k < 8 ? Effect2Type.Special : Effect2Type.Normal);
        SetPointB(k % 8 < 4 ? Effect2Type.Special : Effect2Type.Normal);
        _rainbowEffect.Active = k % 4 == 0;
        // Must come before the camera clip is chosen, since it sets _sparkPattern.
        SetPointD((k % 4) switch { < 2 => Effect3Type.Special_B, 2 => Effect3Type.Special_A, _ => Effect3Type.Normal });
        _thisAnim.Play();
        _cameraAnim.Play(_sparkPattern == Effect3Type.Normal ? "normal_camera" : "luck_camera");
        (_timer, _state) = (0, State.Playing);
    }

    void SetPointA(Effect2Type type)
    {
        _specialBackground.Active = _starParticle.Active = type == Effect2Type.Special;
        _normalBackground.Active = type == Effect2Type.Normal;
    }

    void SetPointB(Effect2Type type)
    {
        _specialHammer.Active = _specialAnvil.Active = _specialHammerEffect.Active = type == Effect2Type.Special;
        _normalHammer.Active = _normalAnvil.Active = _normalHammerEffect.Active = type == Effect2Type.Normal;
    }

    void SetPointD(Effect3Type sparks) =>
        (_sparkPattern, _specialSparkEffect.Active, _fireworkEffect.Active) = (sparks, sparks != Effect3Type.Normal, sparks == Effect3Type.Special_B);

    protected override void OnFrame()
    {
        _timer += Time.Delta;
        if (_state == State.Playing && !_thisAnim.IsPlaying() && !_cameraAnim.IsPlaying())
            Finish();
    }

    public void OnTap()
    {
        // The lock keeps a tap left over from the screen before from ending the scene within its
        // first second.
        if (_state == State.Playing && _timer >= TapLock)
            Finish();
    }

    void Finish()
    {
        // Silences effects still sounding when a tap cuts the clips short.
        SoundManager.GetSePlayer().StopAll();
        _thisAnim.Stop();
        _cameraAnim.Stop();
        _state = State.End;
    }

    public void EventPlaySE_Start() => Sfx.Play("SE_HAMMER_BG");
    public void EventPlaySE_Hammer() => Sfx.Play("SE_HAMMER_FLASH_01");
    public void EventPlaySE_Spark() => Sfx.Play(_sparkPattern == Effect3Type.Normal ? "SE_HAMMER_HIT_01" : "SE_HAMMER_HIT_02");

    public void EventPlaySE_Rainbow()
    {
        if (_sparkPattern == Effect3Type.Special_B)
            Sfx.Play("SE_HAMMER_FLASH_02");
    }
}
