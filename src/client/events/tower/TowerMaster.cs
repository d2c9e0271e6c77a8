namespace Veylorn;

/// <summary>A season of the tower.</summary>
public sealed partial class TowerMaster
{
    public int tower_id;
    /// <summary>The season, and the part of it in which everyone may play; both ends included.</summary>
    public int start, end, free, close;
    /// <summary>The floors from the ground up, of the normal and the hard tower.</summary>
    public TowerFloorSetting[]? floor_list, ex_floor_list;
    public TowerPointRewardSetting[]? reward_list;

    [Unbuilt("floors and rewards")]
    public int GetFloorNum(daTower.TowerType type)
    {
        Log.Unbuilt();
        return 0;
    }

    [Unbuilt("floors and rewards")]
    public int GetLowestFloor(daTower.TowerType type)
    {
        Log.Unbuilt();
        return -1;
    }
}

/// <summary>A storey of the tower; a negative id lies below those that can be played.</summary>
public sealed class TowerFloorSetting
{
    public string floor = "";
    public int floor_id;
    public LimitBattleData[]? rules;
}

public sealed class TowerPointRewardSetting
{
    public TreasureKind type;
    public int id, val;
    public long border;
}
