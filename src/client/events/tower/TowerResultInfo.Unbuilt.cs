namespace Veylorn;

public sealed partial class TowerResultInfo
{
    [Unbuilt("whether the battle has bettered the player's record")]
    public bool IsUpdated(daTower.TowerType towerType) => false;
}
