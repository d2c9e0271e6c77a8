namespace Veylorn.Server;

/// <summary>
/// What a login gives is the player's in any case. So on a day that announces much else, some windows about the gifts stay away,
/// and the player is free after a few clicks.
/// </summary>
static class LoginWindows
{
    const int Most = 5, News = 1, Sheet = 2, PlanRank = 5;

    /// <summary>By the day of playing: the beginner's bonus and the guild, the morning's story, the teachers, and the bonus's end with the sortie.</summary>
    static readonly int[] FirstDays = [0, 0, 2, 2, 3, 2, 0, 0];

    public static void Thin(Call call, Dictionary<string, object?> login)
    {
        if (login.GetValueOrDefault("login_bonus") is not Dictionary<string, object?> sheet)
            return;
        // From the one that is missed least.
        (Dictionary<string, object?> Of, string Key, int Clicks)[] gifts =
        [
            (login, "help_bonus", 1), (login, "old_login_bonus", 1), (sheet, "total_stamp_bonus", 1), (login, "countdown_login_bonus", 2),
            (sheet, "complete_bonus", 1), (sheet, "event_bonus", 1),
        ];
        var told = Array.FindAll(gifts, static gift => gift.Of.GetValueOrDefault(gift.Key) is not null);
        var isWelcome = sheet.ContainsKey("return_bonus");
        var clicks = News + Sheet + Announced(call) + told.Sum(static gift => gift.Clicks) + (isWelcome ? 1 : 0);
        foreach (var (of, key, saved) in told)
        {
            if (clicks <= Most)
                return;
            of.Remove(key);
            clicks -= saved;
        }
        // A welcome and a plan's gifts are shown only with the sheet.
        if (clicks > Most && !isWelcome && call.Player.plans.Count == 0)
            login.Remove("login_bonus");
    }

    /// <summary>What has begun since the player was last here, each with a window of its own.</summary>
    static int Announced(Call call)
    {
        var (player, before) = (call.Player, call.Player.latest);
        if (before == 0)
            return 0;
        bool[] begun =
        [
            IsNew(Calendar.Week), IsNew(Sorties.RoundOf),
            IsNew(Tower.SeasonOf) && player.user.lv >= call.World.Tower.info.tower_play_border_lv,
            MonthOf(before) != MonthOf(call.Now) && player.user.lv >= PlanRank && player.plans.Count == 0,
        ];
        return FirstDays[player.DayOfPlaying] + begun.Count(static one => one);

        bool IsNew(Func<int, Round> roundOf) => roundOf(before).Number < roundOf(call.Now).Number;
    }

    static int MonthOf(int time) => DateTimeOffset.FromUnixTimeSeconds(time).Month;
}
