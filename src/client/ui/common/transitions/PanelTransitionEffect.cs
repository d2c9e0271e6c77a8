/*
 * Plays a covering clip, an optional loop and an uncovering clip, which the Modes table gives for
 * the current mode. The caller sets Mode, calls StartTransition, waits for IsIdle and calls
 * Finish; OnFrame then destroys the object once the last clip has ended. Mode must stay the same
 * in between, because every step looks its clips up anew.
 */
namespace Veylorn;

/// <summary>
/// A picture that covers the screen while the scene behind it changes. It waits covered, and destroys itself when it
/// has uncovered the screen again.
/// </summary>
public sealed class PanelTransitionEffect : Component
{
    public enum EffectMode { Clock, Tower, Cloud, Kaleidoscope, UniverseQuestEnter, UniverseQuestExit, XwrUniverseQuestChange, XwrUniverseQuestExit }

    sealed record Clips(string In, string Out, string Loop = "", string Sound = "");

    const string Production = "Headquarters_Production_", LightOut = "SE_UNIVERSE_LIGHTOUT";

    /// <summary>
    /// Each EffectMode needs a row here, or Own throws a KeyNotFoundException. An empty Loop or
    /// Sound means that StartTransition leaves that step out.
    /// </summary>
    static readonly Dictionary<EffectMode, Clips> Modes = new()
    {
        [EffectMode.Clock] = new("Home_FadeEff02_in01", "Home_FadeEff02_out01"),
        [EffectMode.Tower] = new("Home_TowerFadeEff01_in01", "Home_TowerFadeEff01_out01"),
        [EffectMode.Cloud] = new("V4HomeChange_in01", "V4HomeChange_out01"),
        [EffectMode.Kaleidoscope] = new("SelectWorldEffect_in01", "SelectWorldEffect_out01"),
        [EffectMode.UniverseQuestEnter] = new(Production + "In", Production + "Out", Production + "loop"),
        [EffectMode.UniverseQuestExit] = new(Production + "In_Gauge", Production + "Out_Gauge", Production + "loop_Gauge", LightOut),
        [EffectMode.XwrUniverseQuestChange] =
            new(Production + "In_Gauge", Production + "Out_Gauge_Crossing", Production + "loop_Gauge_Crossing", LightOut),
        [EffectMode.XwrUniverseQuestExit] =
            new(Production + "In_Gauge_Crossing", Production + "Out_Gauge", Production + "loop_Gauge_Crossing_Clear", LightOut),
    };

    [Ui] ClipPlayer _animation;

    EffectMode _mode;
    bool _destroy;

    public EffectMode Mode { get => _mode; set => _mode = value; }

    Clips Own => Modes[_mode];

    public void StartTransition()
    {
        if (Own.Sound != "")
            Sfx.Play(Own.Sound);
        _animation.Play(Own.In);
        // The loop waits in the queue behind the In clip, so IsIdle becomes true when the loop
        // takes over.
        if (Own.Loop != "")
            _animation.Queue(Own.Loop);
    }

    /// <summary>The screen is covered.</summary>
    public bool IsIdle() => !_animation.IsPlaying(Own.In);

    public void Finish()
    {
        _animation.Play(Own.Out);
        _destroy = true;
    }

    protected override void OnFrame()
    {
        // The Out clip is not playing before Finish either, so without the flag the object would
        // be destroyed in its first frame.
        if (_destroy && !_animation.IsPlaying(Own.Out))
            Object.Destroy();
    }
}
