/*
 * Builds the page from the same HomeOf that pays the points, so what it promises is what counts.
 * The vortex whose boss the request names comes first and gets no link, nor does one the player
 * can't enter yet.
 */
namespace Veylorn.Server;

// The page that says which home each vortex favours, this week and the next.
public sealed partial class Vortexes
{
    static string Page(Call call)
    {
        // OrderBy puts false before true and is stable, so the others keep their order. The link's
        // scid is this week's number, which Enter compares.
        var (world, week, boss) = (call.World, Calendar.Week(call.Now), call.Int("boss_id"));
        return $"<h1>深淵之渦 情報</h1><p>{Html.Moment(week.Next.Start)}切換指定所屬，階段與挑戰權也會重來。點數和魂之碎片會留著。</p>"
            + (call.Player.user.lv < OpenRank ? $"<p><b>玩家RANK {OpenRank}</b>以後才能挑戰。通過第一部後，每天三次的「守門人的特訓」能讓RANK升得很快。</p>" : "")
            + string.Concat(world.Vortexes.Values.OrderBy(row => row.boss_id != boss).Select(row =>
                $"<h2>{Html.Text(row.name)}</h2><table><tr><th>渦之主</th><th>本週的指定所屬</th><th>下週</th><th>需要的魂之碎片</th></tr>"
                + $"<tr><td align=\"center\">{Html.Portrait(world, row.boss_id)}</td>"
                + $"<td>{HomeName(row, week)}</td><td>{HomeName(row, week.Next)}</td><td>{string.Join("、之後每次", row.boss_border)}</td></tr></table>"
                + (row.boss_id == boss || call.Player.user.lv < OpenRank || !IsReleased(call, row) ? ""
                    : Html.Command("前往" + row.name, $"GoUzu?uzid={row.uzu_id}&scid={week.Number}&area={world.VortexPlays[row.uzu_id].pos[0].area}"))));

        string HomeName(VortexRow row, Round round) => Html.Text(world.HomeNames[HomeOf(row.uzu_id, round.Number)]);
    }
}
