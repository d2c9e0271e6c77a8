using Stage = Veylorn.Server.SpeedrunRow.Stage;

namespace Veylorn.Server;

// Where a time stands among the server's people, and what that brings when the week or the event is over.
public sealed partial class Speedruns
{
    readonly record struct Standing(int Place, int Percent, int Grade, int Time);

    /// <summary>Those of the longest event, and the one before.</summary>
    const int KeptWeeks = 6;

    const int GoldForGrade = 1000;
    const double FastestRival = 0.55, SlowestRival = 1.25;

    /// <summary>From the lowest grade up: its name as its picture shows it, and the share of the runners, from the top, who reach it.</summary>
    static readonly (string Name, int Percent)[] Grades =
        [("E", 100), ("D", 90), ("C", 80), ("B-", 70), ("B", 60), ("B+", 50), ("A-", 40), ("A", 30), ("A+", 25), ("S", 20), ("S+", 10), ("SS", 5)];

    static readonly (int Place, int Stones)[] FinalPrizes = [(1, 20), (3, 10), (10, 5), (int.MaxValue, 2)];

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        var (state, title, thisWeek) = (call.Player.speedrun, call.World.Speedrun.title, Calendar.Week(call.Now).Number);
        foreach (var week in state.times.Keys.Where(week => week > state.paidWeek && week < thisWeek))
        {
            var (best, name) = (BestStanding(call, [week]), $"{title} 第{PeriodOf(week)}週");
            Rewards.Send(call.Player, new() { type = ItemKind.Item, id = ItemId.Gold, val = best.Grade * GoldForGrade }, name + "的評價報酬");
            (state.paidWeek, login["period_rank_info"]) = (week, new { title = name, rank = best.Grade, high_order = best.Percent });
        }
        foreach (var weeks in state.times.Keys.GroupBy(EventOfWeek).Where(weeks => weeks.Key > state.paidEvent && weeks.Key < EventOfWeek(thisWeek)))
        {
            var best = BestStanding(call, weeks);
            Rewards.Send(call.Player, new() { type = ItemKind.Stone, val = FinalPrizes.First(prize => best.Place <= prize.Place).Stones }, title + "的名次報酬");
            (state.paidEvent, login["ta_rank_data"]) = (weeks.Key, new { title, rank = best.Place, best_time = best.Time, valid_time = EventOf(call.Now).End });
        }
        while (state.times.Count > KeptWeeks)
            state.times.Remove(state.times.Keys.First());
    }

    /// <summary>The runners' times lie around the border; the fastest are as good as a grown party.</summary>
    static Rivals.Entry[] RivalsOf(GameWorld world, Stage stage, int week) =>
        Rivals.Scores(world, (stage.sp_flag ? EventOfWeek(week) : week) + stage.quest_id, (_, luck) => (int)(stage.border_time * double.Lerp(FastestRival, SlowestRival, luck)));

    static Standing StandingOf(GameWorld world, Stage stage, int week, int time)
    {
        var rivals = RivalsOf(world, stage, week);
        var place = 1 + rivals.Count(rival => rival.Score < time);
        var percent = (int)Math.Ceiling(100.0 * place / (rivals.Length + 1));
        return new(place, percent, Grades.Count(grade => percent <= grade.Percent), time);
    }

    /// <summary>The player's best place in any quest of those weeks. A quest that has left the world counts as the last place.</summary>
    static Standing BestStanding(Call call, IEnumerable<int> weeks) =>
        (from week in weeks
         from stage in call.World.Speedrun.quest_list
         let time = BestTime(call.Player.speedrun, stage, week)
         where time > 0
         select StandingOf(call.World, stage, week, time)).DefaultIfEmpty(new(call.World.People.Count + 1, 100, 1, 0)).MinBy(standing => standing.Place);

    static string RankingPage(Call call)
    {
        var week = Calendar.Week(call.Now).Number;
        return "<h1>目前的排名</h1>" + string.Concat(call.World.Speedrun.quest_list.Select(stage =>
        {
            var best = BestTime(call.Player.speedrun, stage, week);
            var standing = Rivals.With(call, RivalsOf(call.World, stage, week), best > 0 ? best : null).OrderBy(one => one.Score);
            return $"<h2>{Html.Text(stage.title)}</h2>" + Rivals.Table(standing, "最佳紀錄", time => FormattableString.Invariant($"{time / 100.0:F2}秒"));
        }));
    }

    static string RewardPage(Call call) => "<h1>報酬一覽</h1><p>以你名次最好的任務為準，在結算後第一次登入時送到禮物箱。</p>"
        + "<h2>每週的評價</h2><table><tr><th>評價</th><th>名次</th><th>報酬</th></tr>"
        + string.Concat(Grades.Select((grade, i) => $"<tr><td>{grade.Name}</td><td>前{grade.Percent}%</td><td>金幣×{(i + 1) * GoldForGrade:#,0}</td></tr>").Reverse())
        + "</table><h2>整輪的名次</h2><table><tr><th>名次</th><th>報酬</th></tr>"
        + string.Concat(FinalPrizes.Select(prize => $"<tr><td>{(prize.Place == int.MaxValue ? "參加獎" : $"前{prize.Place}名")}</td><td>精靈石×{prize.Stones}</td></tr>"))
        + "</table>";
}
