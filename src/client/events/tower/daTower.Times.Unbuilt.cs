/*
 * Decides whether the home shows the tower's button: a season must match the server's time and the
 * tower be playable.
 */
namespace Veylorn;

// What the home's buttons ask.
public sealed partial class daTower
{
    public bool IsTowerButtonDisp() => GetTowerMasterByTime(DataManager.getServerTime()) is not null && IsTowerPlayable();

    [Unbuilt("when the tower is open")] public bool IsOpen(int time) => false;
    [Unbuilt("when the tower is open")] public int GetCloseTime(int time) => -1;
}
