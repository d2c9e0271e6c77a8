namespace Veylorn.Server;

/// <summary>The total war: spent AP bring the guild's requests, three a day and two more for rings. Its weeks follow each other without a gap.</summary>
public sealed partial class TotalWar : Feature
{
    enum Streak { Continuous, ContinuousDone, NoContinuous, GetReward, Chance }

    const int Days = 7, CloseMinutes = 5, FirstAp = 5, LaterAp = 10, RequestsEachDay = 3, RingRequests = 2, RingsForRequest = 5;

    /// <summary>The client's clock reaches midnight so long after the server's day has turned.</summary>
    const int Lag = Calendar.Hour;

    /// <summary>The first second, and the one after the last.</summary>
    static (int Start, int End) PeriodOf(int now) => (Week(now).Start + Lag, Week(now).At(Days) + Lag);

    public static Round Week(int now) => Calendar.Week(now - Lag);
    static int EndOfDay(int now) => Calendar.EndOfDay(now - Lag) + 1 + Lag;
    static bool IsClosing(int now) => EndOfDay(now) - now < CloseMinutes * 60;
    static bool Runs(Call call) => !call.Player.IsInTutorial && call.World.TotalWar.foes.Length > 0;

    public override void Map(Routes routes)
    {
        routes.Changes("/totalwar/accept", Accept);
        routes.Changes("/totalwar/entry", Enter);
        routes.Changes("/totalwar/result", Finish);
        routes.Page("totalwar", Page);
    }

    public override IEnumerable<string> Bundles(GameWorld world) => world.TotalWar.foes.Select(foe => "TotalWar/" + foe.Picture);

    public override void TellGame(Call call, Dictionary<string, object?> game)
    {
        if (!Runs(call))
            return;
        var (row, (start, end)) = (call.World.TotalWar, PeriodOf(call.Now));
        game["totalwar"] = new
        {
            totalwar_id = Week(call.Now).Number, event_start = start, close = end, event_end = end, event_days = Days,
            token_cnt_per_request = RingsForRequest, close_interval = CloseMinutes, first_border_ap = FirstAp, rest_border_ap = LaterAp,
            start_cnt = row.difficulties.Select(difficulty => difficulty.stars),
            banner_image = "banner_totalwar", special_reward_icon = "special_reward_icon", reward_cid = row.special.id,
        };
    }

    public override void TellProgress(Call call) => Tell(call, Proc.Replace);

    /// <summary>Its day turns an hour after the daily login, so the client hears of it here.</summary>
    public override void TellRefresh(Call call)
    {
        var game = new Dictionary<string, object?>();
        TellGame(call, game);
        if (game.Count > 0)
            call.Answer.Add(NodeType.Game, Proc.Override, game);
        Tell(call, Proc.Replace);
    }

    /// <summary>Only an override makes the client announce a new request. A first evening belongs to the story.</summary>
    public override void OnChange(Call call, Player before)
    {
        if (call.Player.battle is { } battle && (before.war.today.spent, before.war.today.come) != (call.Player.war.today.spent, call.Player.war.today.come))
            battle.warBefore = before.war;
        if (before.war.today with { board = null } != call.Player.war.today with { board = null } || (before.war.today.board is null) != (call.Player.war.today.board is null))
            Tell(call, call.Player.arrivalDay == Calendar.Day(call.Now) ? Proc.Replace : Proc.Override);
    }

    /// <summary>The AP come back, so the requests that they brought go.</summary>
    public override void OnQuit(Call call, Battle battle) => call.Player.war = battle.warBefore ?? call.Player.war;

    public static void CountAp(Call call, int points)
    {
        if (!Runs(call) || IsClosing(call.Now))
            return;
        var week = Standing(call);
        var today = week.today;
        for (today.spent += points; today.come < RequestsEachDay && today.spent >= Border(week); week.hasHadRequest = true)
            (today.spent, today.come, today.waiting) = (today.spent - Border(week), today.come + 1, today.waiting + 1);
        if (today.come == RequestsEachDay)
            today.spent = 0;
    }

    static int Border(WarWeek week) => week.hasHadRequest ? LaterAp : FirstAp;
    static bool TakesRings(WarDay today) => today is { come: RequestsEachDay, waiting: 0 };

    /// <summary>The player's week, brought up to today.</summary>
    static WarWeek Standing(Call call)
    {
        var (player, round) = (call.Player, Week(call.Now));
        if (player.war.round != round.Number)
            player.war = player.Turn("total war", player.war.round, player.war, round.Number, () => new() { round = round.Number });
        if (round.DayOf(call.Now - Lag) is var day && player.war.today.day != day)
            player.war.today = new() { day = day };
        // The board may have been drawn from more foes and difficulties than there are since an update.
        if (player.war.today is { board: { } board } today && call.World.TotalWar is var row)
            today.board = [.. board.Take(row.difficulties.Length * Posters).Select(foe => foe % row.foes.Length)];
        return player.war;
    }

    static Streak StreakOf(WarWeek week) => (week.streak - week.today.day, week.today.day == Days - 1) switch
    {
        (0, false) => Streak.Continuous,
        (0, true) => Streak.Chance,
        (1, false) => Streak.ContinuousDone,
        (1, true) => Streak.GetReward,
        _ => Streak.NoContinuous,
    };

    static void Tell(Call call, Proc proc)
    {
        if (!Runs(call))
            return;
        var week = Standing(call);
        var today = week.today;
        call.Answer.Add(NodeType.TotalWar, proc, new
        {
            totalwar_id = week.round, expired_at = EndOfDay(call.Now), event_today_days = today.day + 1, is_first_time = !week.hasHadRequest,
            request_cnt = today.waiting, remain_request_cnt = RequestsEachDay - today.come, next_border_ap = Border(week), consumed_ap = today.spent,
            pending = today.board is not null, ring_enabled = TakesRings(today), ring_entry_count = RingRequests - today.ringWins,
            continuous_status = StreakOf(week), reward_earned = week.streak == Days,
        });
        TellBoard(call, today);
    }
}
