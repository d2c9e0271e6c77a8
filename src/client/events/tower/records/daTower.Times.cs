namespace Veylorn;

// When the tower can be climbed: in the free part of a season, or for some hours after a key or stones.
public sealed partial class daTower
{
    public TowerMaster? GetTowerMasterNow() => GetTowerMasterByTime(DataManager.getServerTime());
    public bool IsTowerButtonDisp() => GetTowerMasterNow() is not null && IsTowerPlayable();

    public bool IsOpen() => IsOpen(DataManager.getServerTime());
    public bool IsOpen(int time) => GetTowerMasterByTime(time) is { } season && (season.IsFreeOpen(time) || player?.IsKeyOpen(time) == true);

    /// <summary>-1 while it is closed.</summary>
    public int GetCloseTime(int time) =>
        GetTowerMasterByTime(time) is { } season && season.IsFreeOpen(time) ? season.close
        : player?.IsKeyOpen(time) == true ? player.close_time
        : -1;

    public int GetOpenEndTime(TowerMaster season) => Math.Min(season.end, Math.Max(season.close, player?.close_time ?? 0));
}
