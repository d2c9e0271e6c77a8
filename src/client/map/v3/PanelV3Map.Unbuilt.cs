/*
 * Answers each request to change the step or start a quest with Log.Unbuilt alone. The type and
 * parameter given to ChangeSequence are ignored and no step is kept, so callers see no change of
 * state.
 */
namespace Veylorn;

/// <summary>The map of the third story part.</summary>
[Unbuilt("the map")]
public sealed partial class PanelV3Map : Component
{
    public enum SequenceType { None, Home, Area, Town, HelperSelect, Raid, Uzu, Tower, Speedrun, TotalWar, EventArea, UniverseQuest, NewRaid }

    public void ChangeSequence(SequenceType type, int parameter) => Log.Unbuilt();
    public void ExecQuestRequest() => Log.Unbuilt();
    public void ExecRaid() => Log.Unbuilt();
    public void ExecTotalWar() => Log.Unbuilt();
    public void ExecUzu() => Log.Unbuilt();
    public void ExecTower() => Log.Unbuilt();
    public void ExecSpeedrun() => Log.Unbuilt();
    public void ExecUniverseQuest() => Log.Unbuilt();
}
