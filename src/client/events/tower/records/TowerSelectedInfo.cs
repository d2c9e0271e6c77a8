namespace Veylorn;

/// <summary>The tower quest chosen for entry.</summary>
public sealed record TowerSelectedInfo(
    int _towerId, int _floorId, int _floorNo, int _questNo, string _questName, int _home, daTower.TowerType _towerType)
{
    public string GetFloorName() => TowerFloorMaster.GetName(_floorNo);
}
