/*
 * Shows the time until the tower closes; unless it is both playable and open, the end is null and
 * hides it.
 */
namespace Veylorn;

/// <summary>Leads to the tower.</summary>
public sealed class PanelHomeTowerButton : HomeTimedButton
{
    protected override string Message => "OnTapTowerIcon";

    public override void UpdateDispInfo()
    {
        var (tower, now) = (DataManager.tower, DataManager.getServerTime());
        ShowOpenUntil(tower.IsTowerPlayable() && tower.IsOpen(now) ? tower.GetCloseTime(now) : null);
    }
}
