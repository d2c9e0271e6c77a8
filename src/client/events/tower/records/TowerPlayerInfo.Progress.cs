using static Veylorn.daTower;

namespace Veylorn;

// Where the player stands in either tower. Floors and quests count from 0.
public sealed partial class TowerPlayerInfo
{
    public PlayStatus GetStatus(TowerType type) => (PlayStatus)Pick(type, status, ex_status);
    public int GetQuest(TowerType type) => Pick<int?>(type, quest, ex_quest) ?? -1;
    public int GetArrivalQuest(TowerType type) => Pick(type, arrival_quest, arrival_ex_quest);
    public int GetMaxFloor(TowerType type) => Pick(type, max_floor, max_ex_floor);
    public bool IsCleared(TowerType type) => Pick(type, cleared, ex_cleared);
    public int GetRecordFloor(TowerType type) => Pick(type, record_floor, record_ex_floor);
    public int GetRecordQuest(TowerType type) => Pick(type, record_quest, record_ex_quest);
    public int GetRecordWave(TowerType type) => Pick(type, record_wave, record_ex_wave);
    public int GetRecordMaxWave(TowerType type) => Pick(type, record_max_wave, record_max_ex_wave);

    /// <summary>Never below the season's lowest playable floor.</summary>
    public int GetFloor(TowerType type) => Math.Max(Pick(type, floor, ex_floor), GetLowestFloor(type));

    /// <summary>A battle was entered, and its result never came.</summary>
    public bool IsThroughBattleResult(TowerType type) => GetStatus(type) == PlayStatus.InBattle;
    public void ResetByIrregularQuest(TowerType type) => SetStatus(type, PlayStatus.NoChallenge);

    public bool IsKeyOpen(int time) => close_time != 0 && close_time >= time;

    /// <summary>A hard floor opens once the same floor of the normal tower is passed.</summary>
    public bool IsFloorReleased(TowerType type, int floorNo) => type != TowerType.Hard || cleared || floorNo < GetFloor(TowerType.Normal);

    public bool IsReleasedTowerType(TowerType type) =>
        type == TowerType.Normal || type == TowerType.Hard && GetLowestFloor(type) is >= 0 and var lowest && IsFloorReleased(type, lowest);

    int GetLowestFloor(TowerType type) => DataManager.tower.GetTowerMaster(tower_id)?.GetLowestFloor(type) ?? -1;
}
