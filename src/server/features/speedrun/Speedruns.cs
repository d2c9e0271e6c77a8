/*
 * Takes a speedrun from its entry to a recorded time. Enter checks the event, the hour and the
 * stage, spends the AP and marks the battle with the moment of entry. Finish ends that battle,
 * pays it and files the time under the week in which it was entered, not the one in which it
 * ended. Those times are what the progress, the ranking page and the prizes at login are computed
 * from. Events and periods are derived from the clock, so nothing has to open or close them.
 */
using System.Text.Json.Nodes;
using Stage = Veylorn.Server.SpeedrunRow.Stage;

namespace Veylorn.Server;

/// <summary>Races against the clock, in events of four weeks without a gap. Each week is ranked by itself, but the special quest over the whole event.</summary>
public sealed partial class Speedruns : Feature
{
    const int LastWeekShortBy = 3 * Calendar.Hour;

    public override void Map(Routes routes)
    {
        routes.Reads("/speedrun/getdata", GetData);
        routes.Changes("/speedrun/entry", Enter);
        routes.Changes("/speedrun/result", Finish);
        routes.Page("speedrun/reward", RewardPage);
        routes.Page("speedrun/ranking", RankingPage);
    }

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        // Without a row there is nothing to copy, and the table stays as it is.
        if (table("speedruninfo")["speed_run_info"] is not JsonArray { Count: > 0 } rows)
            return;
        // The second event is looked up from the first one's end, because its length can differ:
        // an event that takes in a year's extra week has 35 days instead of 28.
        table("speedruninfo")["speed_run_info"] = new JsonArray([.. new[] { EventOf(now), EventOf(EventOf(now).Next.Start) }.Select(round =>
        {
            // The first row serves as the pattern for both events; each needs its own copy, as a
            // JSON node can have only one parent.
            var row = rows[0]!.DeepClone();
            (row["sprun_id"], row["start"], row["end"]) = (round.Number, round.Start, round.Next.Start);
            // One end for each week of the event, so four or five. The last lies three hours
            // before the event's own end.
            row["period_end_times"] = new JsonArray([.. Enumerable.Range(0, round.Days / 7).Select(week => (JsonNode)PeriodEnd(round.At(7 * week)))]);
            return row;
        })]);
    }

    public override void OnQuit(Call call, Battle battle)
    {
        // A free entry cost no AP, so its mark for the day is removed and the next entry is free
        // again. A paid one gets its AP back. Battles that are no speedrun have neither mark and
        // are left alone.
        if (battle.wasFree)
            call.Player.speedrun.enteredOn.Remove(battle.quest);
        else if (battle.speedrunSince > 0)
            ActionPoints.Return(call, battle);
    }

    public override IEnumerable<(string Path, string Text)> Templates(GameWorld world) => [Backdrops.Town(267)];

    public override void TellProgress(Call call)
    {
        var (state, week) = (call.Player.speedrun, Calendar.Week(call.Now).Number);
        if (call.World.Speedrun.quest_list.Length == 0)
            return;
        call.Answer.Add(NodeType.Speedrun, Proc.Replace, new
        {
            uid = call.Uid, is_open_sp_battle = IsSpecialOpen(call), sprun_id = EventOf(call.Now).Number,
            quest_data_list = call.World.Speedrun.quest_list.Select(stage =>
            {
                var best = BestTime(state, stage, week);
                // Without a time the default standing has 0 for both percent and grade, which no
                // real standing has.
                var standing = best > 0 ? StandingOf(call.World, stage, week, best) : default;
                // For the special quest, last week's best covers its event up to that week. In an
                // event's first week it is therefore the best of the whole event before.
                return new
                {
                    stage.quest_id, this_week_best_time = best, last_week_best_time = BestTime(state, stage, week - 1), high_order = standing.Percent, rank = standing.Grade,
                    is_get_reward = IsBeaten(call, stage, call.Now), is_ap_free = IsFree(call, stage),
                };
            }).ToArray(),
        });
    }

    /// <summary>The last period leaves time for its count and for a look at the result.</summary>
    static int PeriodEnd(int now) => Calendar.Week(now).Next.Start - (Calendar.Week(now).End == EventOf(now).End ? LastWeekShortBy : 0);

    /// <summary>The hour after a period is spent on counting it.</summary>
    static bool IsRacing(int now) => now < PeriodEnd(now) && (PeriodOf(Calendar.Week(now).Number) == 1 || now >= Calendar.Week(now).Start + Calendar.Hour);

    /// <summary>
    /// Counted for each quest by itself: the first entry of a day is free, and a quest never
    /// entered has day 0 and is free too.
    /// </summary>
    static bool IsFree(Call call, Stage stage) => call.Player.speedrun.enteredOn.GetValueOrDefault(stage.quest_id) != Calendar.Day(call.Now);

    /// <summary>The record of the last event may be that of a clock that was ahead, but the times stay.</summary>
    static bool IsBeaten(Call call, Stage stage, int time) => EventOf(time).Number is var number && call.Player.speedrun is var state
        && (state.beatenIn.GetValueOrDefault(stage.quest_id) == number
            || state.times.Any(run => EventOfWeek(run.Key) == number && run.Value.GetValueOrDefault(stage.quest_id, stage.border_time) < stage.border_time));

    /// <summary>
    /// The special quest opens when the border of each other quest was beaten in the running event,
    /// so it closes again when a new event starts.
    /// </summary>
    static bool IsSpecialOpen(Call call) => call.World.Speedrun.quest_list.All(stage => stage.sp_flag || IsBeaten(call, stage, call.Now));

    static Stage StageOf(Call call) => Array.Find(call.World.Speedrun.quest_list, stage => stage.quest_id == call.Int("qid")) ?? throw new Refusal(Result.SpeedrunStageUnknown);

    /// <returns>0 without one.</returns>
    static int BestTime(SpeedrunState state, Stage stage, int week) => state.times
        .Where(run => stage.sp_flag ? run.Key <= week && EventOfWeek(run.Key) == EventOfWeek(week) : run.Key == week)
        .Select(run => run.Value.GetValueOrDefault(stage.quest_id)).Where(time => time > 0).DefaultIfEmpty().Min();

    void GetData(Call call)
    {
        TellProgress(call);
        (call.Answer["uid"], call.Answer["sprun_id"], call.Answer["period_num"]) = (call.Uid, EventOf(call.Now).Number, PeriodOf(Calendar.Week(call.Now).Number));
        (call.Answer["is_open"], call.Answer["show_result"]) = (IsRacing(call.Now), false);
    }

    /// <summary>The period that the client names is never the true one; the clock decides.</summary>
    void Enter(Call call)
    {
        var stage = StageOf(call);
        call.Require(call.Int("sprunid") == EventOf(call.Now).Number, Result.SpeedrunEnded);
        call.Require(IsRacing(call.Now), Result.SpeedrunPeriodOver);
        call.Require(!stage.sp_flag || IsSpecialOpen(call), Result.SpeedrunSpecialLocked);
        call.Require(stage.helpers.Any(helper => helper.cid == call.Int("hcid")), Result.SpeedrunHelperWrong);
        // Both must be read before the next two lines: the mark for today would make IsFree false,
        // and spending may change the spare stamina.
        var (isFree, spare) = (IsFree(call, stage), call.Player.user.staminaOver);
        ActionPoints.Spend(call, isFree ? 0 : stage.stamina);
        // Set for paid entries as well, which changes nothing, as today's mark is then already
        // there.
        call.Player.speedrun.enteredOn[stage.quest_id] = Calendar.Day(call.Now);

        var row = Array.Find(call.World.SpeedrunBattles, row => row.enemies.id == stage.quest_id) ?? throw new Refusal(Result.BattleEntryFailure);
        // The battle's worth is the stage's full stamina even if the entry was free, while its
        // stamina is what was really spent.
        var battle = Battles.Begin(call);
        EntryLimits.Require(call, stage.rules, call.Player.forms[call.Player.nowFormIdx]);
        (battle.quest, battle.worth, battle.stamina) = (stage.quest_id, stage.stamina, isFree ? 0 : stage.stamina);
        (battle.spareStamina, battle.speedrunSince, battle.wasFree) = (spare, call.Now, isFree);
        row.enemies.Tell(call, stage.bg, row.percent, isWide: false);
        TellProgress(call);
    }

    /// <summary>A battle that outlasts its period is paid like any other, but its time comes too late for the ranking.</summary>
    void Finish(Call call)
    {
        var (state, stage, time) = (call.Player.speedrun, StageOf(call), call.Int("bt"));
        // The running battle must be a speedrun of the quest that the client names. Its moment of
        // entry, since, decides below on the event and the week.
        if (call.Player.battle is not { speedrunSince: > 0 and var since } battle || battle.quest != stage.quest_id)
            throw new Refusal(Result.BattleAlreadyUsedData);
        if (!Battles.End(call))
            return;
        // A time of 0 would later be read as no time at all.
        call.Require(time > 0, Result.WrongFormat);
        Battles.PayOut(call, battle, []);
        // The border must be undercut, not just met, and its reward comes once in an event. This
        // has to run before the time is stored: IsBeaten also looks through the times and would
        // find the new one.
        if (time < stage.border_time && !IsBeaten(call, stage, since))
        {
            state.beatenIn[stage.quest_id] = EventOf(since).Number;
            Rewards.Give(call.World, call.Player, stage.reward);
            call.Answer["border_reward"] = stage.reward;
        }
        // A battle entered in week 3 and finished in week 4 changes neither week's times, though
        // its payment and border reward stand.
        if (call.Now < PeriodEnd(since))
        {
            var week = Calendar.Week(since).Number;
            var times = state.times[week] = state.times.GetValueOrDefault(week) ?? [];
            // Keeps the lower time: after 4200, a run of 3950 is stored and one of 4300 is not.
            // The first run is compared with itself.
            times[stage.quest_id] = Math.Min(time, times.GetValueOrDefault(stage.quest_id, time));
            // With a clock that was ahead the running week may have been paid before its end.
            (state.paidWeek, state.paidEvent) = (Math.Min(state.paidWeek, week - 1), Math.Min(state.paidEvent, EventOfWeek(week) - 1));
        }
        // Comes last so that the answer already shows the new time, its place and whether the
        // special quest is open.
        TellProgress(call);
    }
}
