/*
 * Builds the HTML pages of both raids from the world's rows and the rules' own constants, so a
 * changed constant changes the text with it. Raid, NewRaid and NewRaidRewards each return one page
 * and share Dates, Specials and Table for its tables. Raid and NewRaidRewards also read the
 * player's standing to mark the rewards already reached.
 */
namespace Veylorn.Server;

/// <summary>The pages that tell the raids' dates, rules and rewards.</summary>
static class RaidPages
{
    public static string Raid(Call call) => $"""
        <h1>{Html.Text(call.World.Raid.name)}</h1>
        {Dates(Raids.RoundOf(call.Now), Raids.MainDay, Raids.CloseDay)}
        <h2>玩法</h2><ul>
        <li>本篇期間，完成魔神區域的任務就會發現魔神。牠只停留一小時。</li>
        <li>消耗魂力就能攻擊，造成的傷害會一直留著。打不完就向朋友求援。</li>
        <li>擊破可得魔神幣{Raids.CoinsForDefeat}枚，依傷害最多再加{Raids.CoinsForAllDamage}枚，發現者再加{Raids.CoinsForFinder}枚。魔神幣可以抽魔神轉蛋。</li>
        <li>自己發現的魔神每擊破{Raids.DefeatsForAnger}隻，就會出現暴走魔神：魔神幣{Raids.AngerRate}倍，還有寶箱。</li>
        {(call.World.Raid.invalid_veypower ? "<li>魔神戰中不可使用Veylorn之力。</li>" : "")}
        <li>沒領取的報酬，會在活動結束時送到禮物箱。</li></ul>
        <h2>特效角色</h2>{Specials(call.World, call.World.Raid.ability)}
        <h2>擊破數報酬</h2>{Table("擊破數", call.World.Raid.defeats, call.Player.raid.smash)}
        """;

    public static string NewRaid(Call call) => $"""
        <h1>{Html.Text(call.World.NewRaid.name)}</h1>
        {Dates(NewRaids.RoundOf(call.Now), NewRaids.MainDay, NewRaids.CloseDay)}
        <h2>玩法</h2><ul>
        <li>從序章起，完成活動任務就能得到喚名鈴。</li>
        <li>本篇期間每天可以領取魂力。用喚名鈴和魂力挑戰脅敵，累積擊破pt。</li>
        <li>每打倒{NewRaids.WinsForAnger}隻脅敵，就會發生{NewRaids.AngerMinutes}分鐘的全軍總攻擊。大家的傷害會加在一起。</li>
        <li>參加總攻擊可得寶箱pt，每{NewRaids.BoxPoints}pt能打開一個寶箱。</li>
        <li>活動結束時，喚名鈴和魂力會歸零；沒領取的報酬會送到禮物箱。</li></ul>
        <h2>特效角色</h2>{Specials(call.World, call.World.NewRaid.ability, ("喚名鈴", call.World.NewRaid.bell_cards), ("擊破pt", call.World.NewRaid.point_cards))}
        <p align="center"><a class="button" href="/web/new_raid/reward">報酬一覽</a></p>
        """;

    /// <summary>
    /// Damage rewards are earned boss by boss and not by a running total, so 0 is given as reached
    /// and no positive border is marked.
    /// </summary>
    public static string NewRaidRewards(Call call) => $"""
        <h1>報酬一覽</h1>
        <h2 id="anchor">擊破pt報酬</h2>{Table("擊破pt", call.World.NewRaid.points, call.Player.newRaid.points)}
        <h2>總傷害報酬</h2>{Table("總傷害", call.World.NewRaid.damage, 0)}
        """;

    /// <param name="raised">What some characters bring more of, the more the further their limits are broken.</param>
    static string Specials(GameWorld world, RaidAbility ability, params (string Name, SpecialCards[] Rows)[] raised)
    {
        // One pair of card and text for each effect, ability cards first. The ability is looked up
        // per card, so without cards none is needed. A row that has cards needs at least one rate,
        // as the first and the last are shown.
        var effects = ability.cards.Select(cid => (Cid: cid, Text: world.Abilities[ability.skill_id].text))
            .Concat(from kind in raised from row in kind.Rows from cid in row.cards select (Cid: cid, Text: $"{kind.Name}＋{row.sp_pt_rate_list[0]}～{row.sp_pt_rate_list[^1]}%"));
        // Grouped by card: one that is in several lists gets a single table row with its texts
        // under each other.
        return "<table>" + string.Concat(effects.GroupBy(effect => effect.Cid).Select(one =>
            $"<tr><td>{Html.Prize(world, new() { type = ItemKind.Card, id = one.Key })}</td><td>{string.Join("<br>", one.Select(effect => effect.Text))}</td></tr>")) + "</table>";
    }

    /// <summary>
    /// Shows three starts for this round and the next. A phase ends where the following one starts,
    /// the last with the round.
    /// </summary>
    static string Dates(Round round, int mainDay, int closeDay) => "<table><tr><th></th><th>序章</th><th>本篇</th><th>僅限領取</th></tr>"
        + string.Concat(new[] { ("本次", round), ("下次", round.Next) }.Select(((string Name, Round Round) row) =>
            $"<tr><td>{row.Name}</td>{Cell(row.Round.Start)}{Cell(row.Round.At(mainDay))}{Cell(row.Round.At(closeDay))}</tr>")) + "</table>";

    static string Cell(int time) => $"<td>{Html.Moment(time)}起</td>";

    /// <summary>
    /// The invariant culture keeps the separators the same on every machine: 12000 shows as 12,000.
    /// A border equal to reached is marked too.
    /// </summary>
    static string Table(string measure, RaidReward[] rewards, int reached) => $"<table><tr><th>{measure}</th><th>報酬</th></tr>" + string.Concat(rewards.Select(reward =>
        FormattableString.Invariant($"<tr><td align=\"right\">{reward.border:#,0}</td><td>{Html.Pictured(reward.item, reward.name)}{(reward.border <= reached ? "（已達成）" : "")}</td></tr>"))) + "</table>";
}
