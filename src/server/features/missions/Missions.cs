namespace Veylorn.Server;

/// <summary>Missions ask for wins in their quests.</summary>
public sealed partial class Missions : Feature
{
    const int Running = 1, Cleared = 2, Rewarded = 3;

    public override void Map(Routes routes)
    {
        routes.Changes("/mission/get_reward", TakeRewards);
    }

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns) => Count(call, battle.quest);

    /// <summary>Gives the player every mission that runs now.</summary>
    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        foreach (var mission in call.World.Missions.Values.Where(mission => mission.IsActive(call.Now)))
            call.Player.mission.TryAdd(mission.id, new() { mission_id = mission.id, status = Running });
    }

    public static void Count(Call call, int questId)
    {
        foreach (var progress in call.Player.mission.Values)
        {
            if (progress.status != Running || call.World.Missions.GetValueOrDefault(progress.mission_id) is not { } mission
                || !mission.IsActive(call.Now) || mission.quest_id.Length > 0 && !mission.quest_id.Contains(questId))
                continue;
            if (++progress.num >= mission.max_num)
                progress.status = Cleared;
        }
    }

    public static void TakeRewards(Call call)
    {
        foreach (var wanted in call.Json<WantedMission[]>("mission_data"))
        {
            var mission = call.World.Missions.GetValueOrDefault(wanted.mission_id) ?? throw new Refusal(Result.MissionNotExist);
            var progress = call.Player.mission.GetValueOrDefault(mission.id);
            call.Require(progress is not { status: Rewarded }, Result.MissionAlreadyCompleted);
            call.Require(progress is { status: Cleared }, Result.MissionInvalidStatus);
            progress!.status = Rewarded;
            if (mission.type == 0)
                call.Player.user.mission++;
            if (mission.reward is { } reward)
                Rewards.Send(call.Player, reward, "任務達成報酬");
        }
    }

    readonly record struct WantedMission(int mission_id);
}
