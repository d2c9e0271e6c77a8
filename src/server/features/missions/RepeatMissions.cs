namespace Veylorn.Server;

/// <summary>The missions of each day and each week. A reward that is not taken in its period waits for some days.</summary>
public sealed class RepeatMissions : Feature
{
    const int Daily = 0, Weekly = 1, WaitingDays = 3, DailyForBonus = 3;

    // The client draws these two by itself and is only told how many there are.
    static readonly ItemRef DailyBonus = new() { type = ItemKind.Stone }, WeeklyBonus = new() { type = ItemKind.Item, id = 20, val = 500 };

    public override void Map(Routes routes) => routes.Changes("/repeat_mission/get_reward", TakeRewards);

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay) => Turn(call);

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns) => Advance(call, 1, deeds => deeds is null);

    public override void OnChange(Call call, Player before)
    {
        Advance(call, call.Times, deeds => deeds?.Contains(call.Path) == true);
        if (!before.repeatMission.SequenceEqual(call.Player.repeatMission))
            TellProgress(call);
    }

    public override void TellProgress(Call call)
    {
        var lists = call.Player.repeatMission.Where(progress => progress.start <= call.Now && call.Now < progress.limit_time)
            .ToLookup(progress => (progress.type, IsWaiting: progress.end <= call.Now));
        // A game may stand on its map over midnight and ask nothing, so it knows the next period's too.
        var next = Begun(call, call.Now + Calendar.DaySeconds).Where(progress => progress.start > call.Now).ToLookup(static progress => progress.type);
        call.Answer.Add(NodeType.RepeatMissions, Proc.Replace, new
        {
            daily = new[] { lists[(Daily, false)], next[Daily] },
            weekly = new[] { lists[(Weekly, false)], next[Weekly] },
            receives_waiting = new { daily = Waiting(Daily), weekly = Waiting(Weekly) },
        });

        IEnumerable<RepeatProgress> Waiting(int type) => lists[(type, true)].Where(progress => progress.status == Missions.Cleared);
    }

    /// <summary>The missions of a period stay as long as its rewards can, for the bonus to count them.</summary>
    static void Turn(Call call)
    {
        var held = call.Player.repeatMission;
        held.RemoveAll(progress => Calendar.Day(progress.limit_time) <= call.Player.SureDay);
        foreach (var begun in Begun(call, call.Now))
        {
            if (!held.Exists(progress => (progress.mission_id, progress.type, progress.start) == (begun.mission_id, begun.type, begun.start)))
                held.Add(begun);
        }
    }

    /// <summary>The missions that run at a time, as they begin.</summary>
    static IEnumerable<RepeatProgress> Begun(Call call, int at) =>
        from row in call.World.RepeatMissions
        where !call.Player.IsInTutorial && (!row.is_vip || call.Player.HasVipMissions(at))
        let period = row.type == Daily ? Calendar.RoundOf(at, days: 1) : Calendar.Week(at)
        select new RepeatProgress { mission_id = row.id, type = row.type, start = period.Start, end = period.End + 1, limit_time = period.At(period.Days + WaitingDays) };

    /// <param name="counts">Is asked with the paths that a mission counts; null for one that counts wins.</param>
    static void Advance(Call call, int times, Func<string[]?, bool> counts)
    {
        Turn(call);
        foreach (var progress in call.Player.repeatMission.Where(progress => progress.status == Missions.Running && progress.start <= call.Now && call.Now < progress.end))
        {
            if (RowOf(call, progress) is not { } row || !counts(call.World.Deeds.repeat.GetValueOrDefault(row.id)))
                continue;
            progress.num = Math.Min(progress.num + times, row.max_num);
            if (progress.num == row.max_num)
                progress.status = Missions.Cleared;
        }
    }

    static RepeatMissionRow? RowOf(Call call, RepeatProgress progress) =>
        Array.Find(call.World.RepeatMissions, row => (row.id, row.type) == (progress.mission_id, progress.type));

    static void TakeRewards(Call call)
    {
        var (held, bonuses, kind) = (call.Player.repeatMission, 0, Daily);
        foreach (var wanted in call.Json<WantedMission[]>("mission_data"))
        {
            // The end of its waiting tells the period, also when that has turned since the player saw the list.
            var progress = held.Find(one => (one.mission_id, one.type, one.limit_time) == (wanted.mission_id, wanted.type, wanted.limit_time));
            call.Require(progress is not null && call.Now < progress.limit_time, Result.MissionMismatch);
            call.Require(progress!.status != Missions.Rewarded, Result.MissionAlreadyCompleted);
            call.Require(progress.status == Missions.Cleared, Result.MissionInvalidStatus);
            (progress.status, kind) = (Missions.Rewarded, progress.type);
            if (RowOf(call, progress)?.reward is { } reward)
                Rewards.Send(call.Player, reward, Missions.RewardText);
            var received = held.Count(one => (one.type, one.start, one.status) == (kind, progress.start, Missions.Rewarded));
            if (received != (kind == Daily ? DailyForBonus : call.World.RepeatMissions.Count(row => row is { type: Weekly, is_vip: false })))
                continue;
            Rewards.Send(call.Player, kind == Daily ? DailyBonus : WeeklyBonus, Missions.RewardText);
            bonuses++;
        }
        call.Answer[kind == Daily ? "daily_mission_complete" : "weekly_mission_complete"] = bonuses > 0 ? 1 : 0;
        call.Answer["complete_num"] = bonuses;
    }

    readonly record struct WantedMission(int mission_id, int type, int limit_time);
}
