namespace Veylorn;

/// <summary>How one scene gives way to the next.</summary>
public enum TransitionType
{
    None,
    Fade,
    FadeWait,
    Clock_Forward,
    Clock_Reverse,
    Tower_Enter,
    Tower_Exit,
    Speedrun_Enter,
    Speedrun_Exit,
    Clock_Forward_V4,
    Cloud_Fade,
    Kaleidoscope,
    UniverseQuest_Enter,
    UniverseQuest_Exit,
    XwrUniverse_Change,
    XwrUniverse_Exit,
    DuelGate,
    OutDuelGate,
}
