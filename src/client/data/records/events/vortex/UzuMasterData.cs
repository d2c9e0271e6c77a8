namespace Veylorn;

/// <summary>One vortex: its boss, when and where it runs, and what its points earn.</summary>
public sealed class UzuMasterData
{
    public int uzu_id;
    public string name = "";
    public int boss_id;
    /// <summary>For each soul lap, the soul pieces that complete it.</summary>
    public int[]? boss_border;
    public int open_quest_id;
    public string banner = "";
    /// <summary>For each point lap, its rewards.</summary>
    public UzuMasterPointReward[]? reward_map;
    public UzuMasterSchedule[]? schedule;
    /// <summary>Characters whose quests must all be cleared before the vortex opens.</summary>
    public int[]? release_chara_ids;

    public UzuMasterSchedule? GetMasterSchedule(int scheduleId) =>
        schedule?.FirstOrDefault(period => period.schedule_id == scheduleId);

    public int GetMasterScheduleStartDate(int scheduleId) => GetMasterSchedule(scheduleId)?.start ?? 0;

    public bool IsScheduling(int time) => schedule?.Any(period => period.IsScheduling(time)) ?? false;

    public List<UzuMasterSchedule>? GetMasterScheduleList(int time) =>
        schedule?.Where(period => period.IsScheduling(time)).ToList();

    public UzuMasterSchedule? GetNextMasterSchedule(int time) =>
        schedule?.Where(period => period.start > time).MinBy(period => period.start);

    public bool IsUzuAppear(int time, int areaId) =>
        schedule?.Any(period => period.IsScheduling(time) && period.IsAppear(areaId)) ?? false;

    public UzuMasterPointReward? GetOneCyclePointReward(int cycleLap)
    {
        if (reward_map is null)
            return null;
        if (cycleLap < reward_map.Length)
            return reward_map[cycleLap];
        DebugUtils.LogError($"Uzu Reward Lap Size Error:lap={cycleLap} lapMax={reward_map.Length}");
        return null;
    }

    public int GetOnCycleSoulPieceMax(int cycleLap) => boss_border?.ElementAtOrDefault(cycleLap) ?? 0;

    public int[]? GetReleaseCharaIds() => release_chara_ids;

    public bool IsReleasedByChara() =>
        release_chara_ids?.All(id => UtilityCharacter.GetCharaQuestInfo(id, out var quests, out var cleared) && cleared == quests)
        ?? true;
}
