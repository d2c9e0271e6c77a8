/*
 * Fills the shared special panel from the session's return bonus, with a fixed picture and a
 * header that names the final day.
 */
namespace Veylorn;

/// <summary>The login bonus of a player who has come back.</summary>
public sealed class PanelReturnLoginBonus : PanelSpecialLoginBonus
{
    public static PanelReturnLoginBonus? Create(SceneObject parent) => Resources.Instantiate<PanelReturnLoginBonus>("2D/Prefab/LoginBonus/Panel_ReturnLoginBonus", parent);

    public void Initialize()
    {
        // An index of 0 reads as day 1. Without a return bonus, Show is not called.
        if (DataManager.session.login_bonus?.return_bonus is { } bonus)
            Show(bonus, "cha_2d_whole_07202", $"第{bonus.total_day}天(最終日)獲得SSR特別夥伴！", $"第{bonus.index + 1}天({DayOf(bonus.end_time)}為止）");
    }
}
