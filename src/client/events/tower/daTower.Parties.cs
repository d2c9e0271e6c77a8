namespace Veylorn;

// What the floor that is being climbed asks of a party.
public sealed partial class daTower
{
    /// <summary>The ladder that the tower screen shows.</summary>
    public TowerType NowTowerType { get; set; }

    public LimitBattleData[]? GetCurrentLimitBattleData() => GetFloorRules(NowTowerId, NowFloorNo, NowTowerType);

    public LimitBattleData[]? GetFloorRules(int towerId, int floorNo, TowerType type)
    {
        var season = tower?.FirstOrDefault(row => row.tower_id == towerId);
        return (type == TowerType.Hard ? season?.ex_floor_list : season?.floor_list)?.ElementAtOrDefault(floorNo)?.rules;
    }

    public TowerFloorMaster? GetFloorMaster(int floorId) => stage?.FirstOrDefault(row => row.floor_id == floorId);
}
