using static Veylorn.daTower;

namespace Veylorn;

/// <summary>The last tower battle, with the player's progress before and after it.</summary>
public sealed class TowerResultInfo
{
    public TowerBattleResultData? tower_result;
    public TowerPlayerInfo? PreResultTowerUser { get; set; }
    public TowerPlayerInfo? NewResultTowerUser { get; set; }
    public BattleResult BattleResult { get; set; }
    public TowerType TowerType { get; set; }

    public bool IsQuestClear() => IsFloorClear() || Holds((before, after) => after.GetQuest(TowerType) > before.GetQuest(TowerType));
    public bool IsFloorClear() => IsClearSummit() || Holds((before, after) => after.GetFloor(TowerType) > before.GetFloor(TowerType));

    /// <summary>From the second time on, only the fall from the top to the first battle tells it.</summary>
    public bool IsClearSummit() => Holds((before, after) => !before.IsCleared(TowerType) && after.IsCleared(TowerType)
        || DataManager.tower.GetTowerMaster(before.tower_id) is { } season && before.GetFloor(TowerType) + 1 == season.GetFloorNum(TowerType)
        && after.GetFloor(TowerType) == season.GetLowestFloor(TowerType) && after.GetQuest(TowerType) == 0);

    /// <summary>Whether the player's record or points have risen.</summary>
    public bool IsUpdated(TowerType type)
    {
        return Holds((before, after) => after.point > before.point || !before.IsCleared(type) && Record(after).CompareTo(Record(before)) > 0);

        (int, int, int) Record(TowerPlayerInfo of) => (of.GetRecordFloor(type), of.GetRecordQuest(type), of.GetRecordWave(type));
    }

    bool Holds(Func<TowerPlayerInfo, TowerPlayerInfo, bool> change) => PreResultTowerUser is { } before && NewResultTowerUser is { } after && change(before, after);
}

/// <summary>What a tower battle, or the floors that were skipped, brought.</summary>
public sealed class TowerBattleResultData
{
    public TowerResultReward[]? quest_reward, floor_reward;

    /// <summary>A border of the point rewards was reached.</summary>
    public bool point_reward_flag;
    public int add_point;

    public TowerResultReward[] GetQuestAndFloorRewardList() => [.. quest_reward ?? [], .. floor_reward ?? []];
}

public sealed class TowerResultReward : TowerReward
{
    public TreasureType treasure;

    public ItemDetail GetItemDetail() => new() { type = type, id = id, val = val, treasure = treasure, isClosed = true };
}
