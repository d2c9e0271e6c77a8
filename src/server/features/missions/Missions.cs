/*
 * Keeps each player's progress in the listed missions, from the offer to the reward. Offer creates
 * the records at login, Advance raises them after a win or a matching request, and TakeRewards
 * pays those that are cleared. Records live in Player.mission by mission id and carry the round
 * they belong to, so that an event's old progress can be told from the current one. What the
 * client sees passes through Told, which may show less than is stored.
 */
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>Missions count wins in their quests, or the requests that "play/mission_deeds" names. Those of events begin anew every two weeks.</summary>
public sealed class Missions : Feature
{
    /// <summary>
    /// A record moves only upwards through these: Advance touches Running ones, and a reward is
    /// paid only from Cleared, which then becomes Rewarded.
    /// </summary>
    public const int Running = 1, Cleared = 2, Rewarded = 3;
    public const string RewardText = "任務達成報酬";

    const int NormalKind = 0, EventKind = 1, EventDays = 14;

    public override void Map(Routes routes) => routes.Changes("/mission/get_reward", TakeRewards);

    public static Round EventRound(int now) => Calendar.RoundOf(now, EventDays, offset: 0);

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        // The same round numbers the players' records in RoundOf, so window and progress turn
        // together. IsActive wants now < end_time, hence the added second.
        var round = EventRound(now);
        foreach (var row in table("missionlist")["missionlist"]?.AsArray().Where(row => (int?)row!["type"] == EventKind) ?? [])
            (row!["start_time"], row["end_time"]) = (round.Start, round.End + 1);
    }

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay) => Offer(call);

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns) => Count(call, battle.quest);

    public override void TellProgress(Call call) => call.Answer.Add(NodeType.Missions, Proc.Override, Told(call.World, call.Player));

    public override void OnChange(Call call, Player before)
    {
        // Comes before the comparison, so that progress made by this very request is in its
        // answer.
        Advance(call, call.Times, mission => call.World.Deeds.missions.GetValueOrDefault(mission.id)?.Contains(call.Path) == true);
        // Compares what the client was told, not what is stored. Clearing step 1 can reveal that
        // step 2 was cleared long ago, although the record of step 2 did not change.
        var known = Told(call.World, before).Select(old => (old.mission_id, old.num, old.status)).ToHashSet();
        if (Told(call.World, call.Player).Where(now => !known.Contains((now.mission_id, now.num, now.status))).ToList() is { Count: > 0 } changed)
            call.Answer.Add(NodeType.Missions, Proc.Override, changed);
    }

    /// <summary>What the first steps ask for, a veteran has long done.</summary>
    public override void Prepare(Call call, PreparedAccount account)
    {
        Offer(call);
        foreach (var mission in call.World.Missions.Values.Where(mission => account.is_veteran && mission.IsStart))
        {
            // Replaces what Offer has just begun, and marks the step as Rewarded without sending
            // its reward. The counter rises as it does when a normal mission's reward is taken.
            call.Player.mission[mission.id] = new() { mission_id = mission.id, num = mission.max_num, status = Rewarded };
            call.Player.user.mission++;
        }
    }

    /// <summary>
    /// Missions listed in the deeds are left out, since OnChange counts those by path. An empty
    /// quest_id accepts a win in any quest.
    /// </summary>
    public static void Count(Call call, int questId) => Advance(call, 1, mission =>
        !call.World.Deeds.missions.ContainsKey(mission.id) && (mission.quest_id.Length == 0 || mission.quest_id.Contains(questId)));

    /// <summary>Gives the player every mission that runs now. A reward left over from the last event goes to the presents.</summary>
    static void Offer(Call call)
    {
        foreach (var mission in call.World.Missions.Values.Where(mission => mission.IsActive(call.Now)))
        {
            var (old, round) = (call.Player.mission.GetValueOrDefault(mission.id), RoundOf(mission, call.Now));
            // Makes repeated logins harmless. Missions outside events have round 0 for good, so
            // one that was offered is not begun again.
            if (old?.round == round)
                continue;
            if (old?.status == Cleared && mission.reward is { } reward)
            {
                old.status = Rewarded;
                Rewards.Send(call.Player, reward, RewardText);
            }
            // A story's quest can't be played again, so it counts even if it came before the mission.
            var isPast = mission.quest_id is [var only] && call.World.Quests.GetValueOrDefault(only) is { IsMain: true } && call.Player.finished.Contains(only);
            // Only a record from another round goes through Turn; a mission the player never had
            // simply begins. A story quest already finished begins as Cleared with a full count,
            // ready for its reward.
            call.Player.mission[mission.id] = old is null ? Begin() : call.Player.Turn($"mission {mission.id}", old.round, old, round, Begin);

            MissionProgress Begin() => new() { mission_id = mission.id, status = isPast ? Cleared : Running, num = isPast ? mission.max_num : 0, round = round };
        }
    }

    static int RoundOf(MissionRow mission, int now) => mission.type == EventKind ? EventRound(now).Number : 0;

    static void Advance(Call call, int times, Func<MissionRow, bool> counts)
    {
        foreach (var progress in call.Player.mission.Values.Where(progress => progress.status == Running))
        {
            // Skips a record whose mission is gone, is not running now, or belongs to an earlier
            // round that Offer has not replaced yet.
            if (call.World.Missions.GetValueOrDefault(progress.mission_id) is not { } mission
                || !mission.IsActive(call.Now) || progress.round != RoundOf(mission, call.Now) || !counts(mission))
                continue;
            // The cap makes the equality below sufficient: 4 of 5 with 3 more gives 5, not 7, and
            // clears the mission.
            progress.num = Math.Min(progress.num + times, mission.max_num);
            if (progress.num == mission.max_num)
                progress.status = Cleared;
        }
    }

    /// <summary>All first steps count at once, but the client hears of a reward only when all steps before it are done.</summary>
    static IEnumerable<MissionProgress> Told(GameWorld world, Player player)
    {
        // The dictionary is sorted by id, so this finds the lowest first step still running. With
        // step 1 rewarded, 2 running and 3 cleared, turn is 2 and step 3 is told as Running with
        // its true num. That is a copy; the stored status stays Cleared.
        var turn = player.mission.Values.FirstOrDefault(progress => IsStart(progress) && progress.status == Running)?.mission_id ?? int.MaxValue;
        return player.mission.Values.Select(progress => !IsStart(progress) || progress.mission_id <= turn ? progress
            : new() { mission_id = progress.mission_id, num = progress.num, status = Running });

        bool IsStart(MissionProgress progress) => world.Missions.GetValueOrDefault(progress.mission_id) is { IsStart: true };
    }

    static void TakeRewards(Call call)
    {
        foreach (var wanted in call.Json<WantedMission[]>("mission_data"))
        {
            var mission = call.World.Missions.GetValueOrDefault(wanted.mission_id) ?? throw new Refusal(Result.MissionNotExist);
            var progress = call.Player.mission.GetValueOrDefault(mission.id);
            // A missing record passes this check and is refused by the next one. An id sent twice
            // in one request is refused here the second time, as the first has set Rewarded.
            call.Require(progress is not { status: Rewarded }, Result.MissionAlreadyCompleted);
            call.Require(progress is { status: Cleared }, Result.MissionInvalidStatus);
            // A reward can still be taken for mission_grace_period after the end; an end_time of 0
            // sets no limit.
            call.Require(mission.end_time == 0 || call.Now < mission.end_time + call.World.Constants.mission_grace_period, Result.MissionEnded);
            progress!.status = Rewarded;
            if (mission.type == NormalKind)
                call.Player.user.mission++;
            if (mission.reward is { } reward)
                Rewards.Send(call.Player, reward, RewardText);
        }
    }

    readonly record struct WantedMission(int mission_id);
}
