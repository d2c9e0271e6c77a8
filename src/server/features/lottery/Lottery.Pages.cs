namespace Veylorn.Server;

public sealed partial class Lottery
{
    static string TutorialPage(Call call) =>
        "<h1>新手召喚</h1><p>命運占卜師為你召喚最初的夥伴。</p>" + Html.Command("召喚夥伴", "Gacha?text=" + Html.Escape("要召喚夥伴嗎？") + "&tutorial=1");

    static string Page(Call call)
    {
        var (type, id) = (call.Text("type") ?? "", call.Text("gacha_id") ?? "");
        var lotteries = call.World.Lotteries.Where(row => IsOpen(row, call.Now) && (type == "" || row.type == type) && (id == "" || id == $"{row.id}"));
        var parts = lotteries.Select(row => $"<h2>{Html.Text(row.name)}</h2><p>{Html.Text(row.text)}</p>{Chances(call.World, row)}{DrawButton(row)}").ToArray();
        return "<h1>召喚夥伴</h1>" + (parts.Length == 0 ? "<p>現在沒有舉行召喚。</p>" : string.Concat(parts));
    }

    static string Chances(GameWorld world, LotteryRow row)
    {
        var all = row.chances.Sum(chance => chance.weight);
        var pool = Pool(world, row);
        return "<table><tr><th>稀有度</th><th>機率</th><th>夥伴</th></tr>" + string.Concat(row.chances.Select(chance =>
            $"<tr><td>{new string('★', chance.rarity)}</td><td align=\"right\">{100m * chance.weight / all:0.##}%</td>"
            + $"<td>{string.Concat(pool[chance.rarity].Select(cid => Html.Portrait(world, cid)))}</td></tr>")) + "</table>";
    }

    static string DrawButton(LotteryRow row)
    {
        var (kind, item, price, cost) = row.ticket > 0 ? (ItemKind.Item, row.ticket, 1, "召喚券1張") : (ItemKind.Stone, 0, row.stones, $"精靈石{row.stones}個");
        return Html.Command($"召喚{row.cards}次（{cost}）", $"Gacha?text={Html.Escape($"要進行「{row.name}」嗎？")}&stone=False&it={(int)kind}&ii={item}&tc={price}&ctxt={Html.Escape($"{row.cards}次")}&gacha_id={row.id}");
    }
}
