namespace Veylorn;

/// <summary>The map of the third story part.</summary>
[Unbuilt("the map")]
public sealed partial class PanelV3Map : Component
{
    public enum SequenceType { None, Home, Area, Town, HelperSelect, Raid, Uzu, Tower, Speedrun, TotalWar, EventArea, UniverseQuest, NewRaid }

    public void ChangeSequence(SequenceType type, int parameter) => Log.Unbuilt();
}
