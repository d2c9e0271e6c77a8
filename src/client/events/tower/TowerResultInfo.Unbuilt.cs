/*
 * Answers no to each question about a battle's outcome, so TowerFloor looks for a next battle
 * after every result.
 */
namespace Veylorn;

public sealed partial class TowerResultInfo
{
    [Unbuilt("whether the battle has bettered the player's record")]
    public bool IsUpdated(daTower.TowerType towerType) => false;

    [Unbuilt("what the battle has cleared")] public bool IsQuestClear() => false;
    [Unbuilt("what the battle has cleared")] public bool IsFloorClear() => false;
    [Unbuilt("what the battle has cleared")] public bool IsSummitClear() => false;
}
