/*
 * Fills the shared special panel from the session's event bonus, with the event's own picture, its
 * period as the header and the server's current day.
 */
namespace Veylorn;

/// <summary>The login bonus of an event.</summary>
public sealed class PanelEventLoginBonus : PanelSpecialLoginBonus
{
    public static PanelEventLoginBonus? Create(SceneObject parent) => Resources.Instantiate<PanelEventLoginBonus>("2D/Prefab/LoginBonus/Panel_EventLoginBonus", parent);

    public void Initialize()
    {
        // Without an event bonus, Show is not called.
        if (DataManager.session.login_bonus?.event_bonus is { } bonus)
            Show(bonus, bonus.chara_file, $"活動獎勵期間：{DayOf(bonus.start_time)}～{DayOf(bonus.end_time)}", DayOf(DataManager.getServerTime()));
    }
}
