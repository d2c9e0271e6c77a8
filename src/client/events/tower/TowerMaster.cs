namespace Veylorn;

/// <summary>A season of the tower.</summary>
[Unbuilt("floors and rewards")]
public sealed partial class TowerMaster
{
    public int tower_id;

    public int GetFloorNum(daTower.TowerType type)
    {
        Log.Unbuilt();
        return 0;
    }

    public int GetLowestFloor(daTower.TowerType type)
    {
        Log.Unbuilt();
        return -1;
    }
}
