/*
 * Hands out the gifts of a player's first login of a day and describes them in the login's answer.
 * OnLogin has Stamp, Festival, Welcome and Countdown pick their gifts from the world's LoginBonus
 * table, post them through Send and return what the client shows. Stamps and welcomes are counted
 * in the player's LoginBonusState, while festival and countdown follow from the time alone.
 */
namespace Veylorn.Server;

/// <summary>What the first login of a day brings: the week's stamp, a festival's gifts and the countdown to it, and a welcome after a long absence.</summary>
public sealed class LoginBonuses : Feature
{
    const int StampsForTotal = 10, FestivalEvery = 28, CountdownDays = 3;

    /// <summary>The client takes a time for the date that its calendar shows then, and a day begins an hour before midnight.</summary>
    const int Noon = 13 * Calendar.Hour;

    public override IEnumerable<string> Bundles(GameWorld world) => ["Trimmed_Whole/cha_2d_whole_07202"];

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        if (!isNewDay || call.World.LoginBonus.sheet.Length == 0)
            return;
        var bonus = Stamp(call);
        bonus["event_bonus"] = Festival(call);
        bonus["return_bonus"] = Welcome(call);
        // Must come before the newcomer's return, because building the countdown also sends its
        // gift.
        var countdown = Countdown(call);
        // The tutorial ends at the presents, where a newcomer finds these gifts. The sheet is shown from the second day on.
        if (call.Player.DayOfPlaying == 1)
            return;
        login["login_bonus"] = Present(bonus);
        if (countdown is not null)
            login["countdown_login_bonus"] = countdown;
    }

    /// <summary>The client looks for keys, not for values.</summary>
    static Dictionary<string, object?> Present(Dictionary<string, object?> keys) => keys.Where(key => key.Value is not null).ToDictionary();

    static Dictionary<string, object?> Stamp(Call call)
    {
        var (state, gifts, week) = (call.Player.loginBonus, call.World.LoginBonus, Calendar.Week(call.Now));
        if (state.week != week.Number)
            (state.stamps, state.week) = (call.Player.Turn("stamps", state.week, state.stamps, week.Number, static () => 0), week.Number);
        var place = state.stamps++;
        // Past the sheet's end the last gift repeats: with six gifts, the seventh login has place
        // 6 and gets gift 5 again. The complete bonus needs exactly the last place, so extra
        // logins don't repeat it.
        Send(call, gifts.sheet[Math.Min(place, gifts.sheet.Length - 1)], "每日登入獎勵");
        return new()
        {
            ["bonus_idx"] = place,
            ["total_bonus_cnt"] = call.Player.loginDays,
            ["week_end_time"] = week.At(6) + Noon,
            ["crnt_week_items"] = gifts.sheet,
            ["next_week_items"] = gifts.sheet,
            ["complete_bonus"] = place == gifts.sheet.Length - 1 ? Send(call, gifts.complete, "印花集滿獎勵") : null,
            ["total_stamp_bonus"] = call.Player.loginDays % StampsForTotal == 0 ? Send(call, gifts.total, "印花總數獎勵") : null,
        };
    }

    static object? Festival(Call call)
    {
        var (festival, round) = (call.World.LoginBonus.festival, Calendar.RoundOf(call.Now, FestivalEvery));
        // The index is the day of the round, not a count of logins, so the gift of a missed day is
        // lost.
        var day = round.DayOf(call.Now);
        return day >= festival.days.Length ? null : new
        {
            // Its first gift may be handed over in the hour before.
            start_time = Math.Min(round.Start + Noon, call.Now),
            end_time = round.At(festival.days.Length - 1) + Noon,
            festival.text,
            chara_file = Picture(festival.hosts[0]),
            crnt_bonus = Send(call, festival.days[day], festival.name),
            next_bonus = festival.days.ElementAtOrDefault(day + 1),
        };
    }

    static object? Countdown(Call call)
    {
        var gifts = call.World.LoginBonus;
        // Day 25 of the round gives 3, day 27 gives 1, and the modulo turns the 28 of day 0 into
        // 0. The festival's first day therefore still brings a countdown gift.
        var left = (FestivalEvery - Calendar.RoundOf(call.Now, FestivalEvery).DayOf(call.Now)) % FestivalEvery;
        return left > CountdownDays || gifts.countdown is not { } item ? null : new
        {
            get_item = Send(call, [item], gifts.festival.name)![0],
            bonus_name = gifts.festival.name + "倒數",
            day_cnt = left,
            chara_file_left = Picture(gifts.festival.hosts[0]),
            chara_file_right = Picture(gifts.festival.hosts[^1]),
            tex = left == 0 ? "Countdown_BG_02" : "Countdown_BG_01",
            chara_position = left,
        };
    }

    static object? Welcome(Call call)
    {
        var (state, welcome, today) = (call.Player.loginBonus, call.World.LoginBonus.welcome, Calendar.Day(call.Now));
        // Needs the old state.day, so that is overwritten only afterwards. Last seen on day 100
        // and back on day 114, a player is welcome through day 128. A welcome that still runs is
        // continued, not restarted.
        if (state.day > 0 && today - state.day >= LoginBonusState.AbsentDays && !state.IsWelcome(today))
            (state.welcomes, state.welcomeUntil) = (0, today + LoginBonusState.AbsentDays);
        state.day = today;
        if (!state.IsWelcome(today) || state.welcomes >= welcome.days.Length)
            return null;
        // Counts gifts given, so a day missed during the welcome only delays the next one.
        var index = state.welcomes++;
        return new
        {
            index,
            total_day = welcome.days.Length,
            end_time = Calendar.StartOf(state.welcomeUntil) + Noon,
            welcome.text,
            crnt_bonus = Send(call, welcome.days[index], welcome.name),
            next_bonus = welcome.days.ElementAtOrDefault(index + 1),
        };
    }

    static string Picture(int cid) => $"cha_2d_whole_{cid:D5}";

    /// <summary>
    /// Returns null for an empty list, which lets Present drop the key of a stamp bonus without
    /// items.
    /// </summary>
    static ItemRef[]? Send(Call call, ItemRef[] items, string text)
    {
        foreach (var item in items)
            Rewards.Send(call.Player, item, text);
        return items.Length > 0 ? items : null;
    }
}
