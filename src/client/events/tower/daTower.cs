namespace Veylorn;

/// <summary>The tower event, climbed floor by floor.</summary>
[Unbuilt("the tower's tables and the player's progress")]
public sealed partial class daTower
{
    public enum TowerType { Normal, Hard }

    public TowerPlayerInfo? player;

    /// <summary>The floor that the player is on.</summary>
    public int NowFloorNo { get; set; }

    public TowerMaster? GetTowerMasterByTime(int time)
    {
        Log.Unbuilt();
        return null;
    }

    [Unbuilt("the player's progress")]
    public void ClearProgress() => Log.Unbuilt();

    [Unbuilt("the music of each tower")]
    public void PlayTowerBgm() => Log.Unbuilt();
}
