namespace Veylorn;

/// <summary>The areas and towns of the fourth map.</summary>
[Unbuilt("the map")]
public sealed partial class PanelV4Map : Component
{
    public static void SaveLastV4TownID(int areaId, int townId) => Log.Unbuilt();
}
