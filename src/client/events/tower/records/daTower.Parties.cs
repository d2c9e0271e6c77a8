namespace Veylorn;

// What the floor that is being climbed asks of a party.
public sealed partial class daTower
{
    /// <summary>The ladder that the tower screen shows.</summary>
    public TowerType NowTowerType { get; set; }

    public LimitBattleData[]? GetCurrentLimitBattleData() => GetFloorRules(NowTowerId, NowFloorNo, NowTowerType);

    public LimitBattleData[]? GetFloorRules(int towerId, int floorNo, TowerType type) => GetTowerMaster(towerId)?.GetFloorSetting(type, floorNo)?.rules;

    public TowerFloorMaster? GetFloorMaster(int floorId) => stage?.FirstOrDefault(row => row.floor_id == floorId);

    public TowerFloorMaster? GetFloorMaster(TowerMaster? season, TowerType type, int floorNo) =>
        season?.GetFloorSetting(type, floorNo) is { } slot ? GetFloorMaster(slot.floor_id) : null;
}
