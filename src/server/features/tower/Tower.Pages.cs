/*
 * Renders the rewards, points and record of one climb as HTML. The three pages read progress
 * through Shown, which takes the player's climb only if its season is the "twid" asked for. For
 * another season it gives an empty climb, so the page opens with nothing earned instead of
 * refusing.
 */
namespace Veylorn.Server;

// The pages in the tower's windows.
public sealed partial class Tower
{
    static string Got(bool isPaid) => isPaid ? "已獲得" : "－";

    static Climb Shown(Call call) => call.Player.climb.season == call.Int("twid") ? call.Player.climb : new();

    static string RewardsPage(Call call, bool isHard)
    {
        // A floor's own reward has no mark of its own: it counts as had once the floor's last
        // quest is paid. On a floor of five quests both rows ask for HasPaid(number, 4).
        var ladder = Shown(call).In(isHard);
        // One table for all floors, so that their columns stand below each other.
        return "<p>每項報酬每季可獲得一次。通過一層，Veylorn之力就會升級。</p><table>" + string.Concat(call.World.Tower.Floors(isHard).Select((floor, number) =>
            $"<tr><th colspan=\"3\">第{number + 1}層　{Html.Text(floor.name)}</th></tr>" + Html.PrizeRows(call.World,
            [
                .. floor.quest_list.Select((quest, at) => (quest.title, quest.reward, Got(ladder.HasPaid(number, at)))),
                ("階層通關", floor.floor_reward, Got(ladder.HasPaid(number, floor.quest_list.Length - 1))),
            ]))) + "</table>";
    }

    static string PointsPage(Call call) => $"<p>目前的點數：<b>{Shown(call).point:#,##0}pt</b>　報酬會送至禮物盒。</p>"
        + Html.Prizes(call.World, call.World.Tower.Pattern.reward_list.Select(step => ($"{step.border:#,##0}pt", step.ToItem(), Got(step.border <= Shown(call).point))));

    static string RecordPage(Call call, bool isHard)
    {
        var climb = Shown(call);
        var ladder = climb.In(isHard);
        // Characters the world no longer knows are left out before a portrait is drawn.
        var fought = ladder.used.Where(call.World.Characters.ContainsKey).Distinct().Select(cid => Html.Portrait(call.World, cid));
        return "<h3>本季的紀錄</h3>" + Html.Table(
        [
            ["最高紀錄", ladder.cleared ? "全層制霸" : ladder.HasRecord ? $"第{ladder.bestFloor + 1}層 第{ladder.bestQuest + 1}戰" : "－"],
            ["目前位置", $"第{ladder.floor + 1}層 第{ladder.quest + 1}戰"],
            ["累計點數", $"{climb.point:#,##0}pt"],
            ["上季到達", climb.reachedBefore > 0 ? $"第{climb.reachedBefore + 1}層" : "－"],
        ]) + $"<h3>本層已出擊的聖靈</h3><p>{(ladder.used.Count > 0 ? string.Concat(fought) : "還沒有人出擊。")}</p>";
    }
}
