/*
 * Writes the sortie's two HTML pages: what each grade needs and brings, and where the player
 * stands this week. Both take their numbers from the world's rules, so they match what an entry is
 * graded and paid by.
 */
namespace Veylorn.Server;

public sealed partial class Sorties
{
    /// <summary>
    /// Grades count from 1, so grade g has the name at g - 1. The length must match the 15 grades
    /// of the rules.
    /// </summary>
    static readonly string[] Grades = ["E", "D", "C", "B-", "B", "B+", "A-", "A", "A+", "S", "S+", "SS", "SS+", "SSS", "SSS+"];

    static string RewardPage(Call call)
    {
        // Without themes ThemeOf would divide by zero.
        if (call.World.SortieThemes.Length == 0)
            return "<h1>評價報酬</h1><p>目前尚未開放。</p>";
        var (rules, cid) = (call.World.Sortie, ThemeOf(call).reward_cid);
        // Put in front, the week's character comes first among the prizes of its grade. A grade
        // without prizes gives an empty group, shown as a dash.
        var prizes = rules.prizes.Prepend(new() { grade = rules.chara_grade, item = new() { type = ItemKind.Card, id = cid } })
            .ToLookup(static prize => prize.grade, prize => Html.Prize(call.World, prize.item));
        var rows = Grades.Select((name, i) => $"<tr><td align=\"center\">{name}</td><td align=\"right\">{rules.BorderOf(i + 1):#,0}</td><td>"
            + string.Join('　', prizes[i + 1].DefaultIfEmpty("－")) + "</td></tr>");
        return $"<h1>評價報酬</h1><p>{Html.Portrait(call.World, cid)}本週第一次達到評價{Grades[rules.chara_grade - 1]}時，{Html.Text(call.World.Characters[cid].name)}會加入。</p>"
            + $"<p>每次出擊可得到{Boxes}個寶箱，持有VIP通行證再加{Boxes}個。評價越高，寶箱裡可能出現的東西越多；最後一箱一定是其中最好的。</p>"
            + $"<table><tr><th>評價</th><th>所需傷害</th><th>新增的報酬</th></tr>{string.Concat(rows)}</table>";
    }

    static string RankingPage(Call call)
    {
        const int DamageForLevel = 3000;
        var (state, rules) = (StateOf(call), call.World.Sortie);
        var rivals = Rivals.Scores(call.World, state.week, (person, luck) => (int)(rules.first_border + person.lv * DamageForLevel * (0.5 + luck)));
        // Null, not 0, stands for a player without a play, because a damage of 0 is a valid
        // result.
        var standing = Rivals.With(call, rivals, state.isPlayed ? state.best : null).OrderByDescending(one => one.Score);
        return "<h1>本週排名</h1>" + Rivals.Table(standing, "最高傷害", damage => $"{damage:#,0}（{Grades[rules.GradeOf(damage) - 1]}）");
    }
}
