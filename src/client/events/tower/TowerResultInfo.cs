namespace Veylorn;

/// <summary>The last tower battle, with the player's progress before and after it.</summary>
[Unbuilt("what the result screens ask")]
public sealed partial class TowerResultInfo
{
    public TowerBattleResultData? tower_result;
    public TowerPlayerInfo? PreResultTowerUser { get; set; }
    public TowerPlayerInfo? NewResultTowerUser { get; set; }
    public BattleResult BattleResult { get; set; }
    public daTower.TowerType TowerType { get; set; }
}

/// <summary>What a tower battle, or the floors that were skipped, brought.</summary>
public sealed partial class TowerBattleResultData
{
    public TowerResultReward[]? quest_reward, floor_reward;
    /// <summary>A border of the point rewards was reached.</summary>
    public bool point_reward_flag;
    public int add_point;
}

public sealed partial class TowerResultReward
{
    public TreasureKind type;
    public int id, val;
    public TreasureType treasure;
}
