/*
 * Builds the mission lists for the screens by joining table rows with the player's current
 * progress. Listed takes the rows of one kind, GetDigestProgress writes the progress into a copy
 * of each, and a time check decides which copies stay. Repeat missions go the other way round:
 * GetRepeatMissionList starts from the progress entries and looks up their rows. The cleared
 * counts run over these lists, so a mission that a list leaves out is not counted either.
 */
namespace Veylorn;

// What the screens list and count. Each call makes fresh copies, so none belongs into a frame.
public sealed partial class daMission
{
    /// <summary>The most rewards that one claim takes.</summary>
    public const int ReceiveOnceRewardNumMax = 10;

    public static bool IsTimeActive(int start, int end) => IsTimeActive(start, end, DataManager.getServerTime());
    /// <summary>
    /// A bound of 0 is open, and the end itself lies outside: with start 100 and end 200, the times
    /// 100 and 199 are active and 200 is not.
    /// </summary>
    public static bool IsTimeActive(int start, int end, int nowTime) => (start == 0 || nowTime >= start) && (end == 0 || nowTime < end);

    /// <summary>A reward waits a while after its mission's end.</summary>
    public static bool IsInExtendedTime(int start, int end) => IsTimeActive(start, end == 0 ? 0 : end + DataManager.config.mission_grace_period);

    public static string GetRepeatMissionBannerName(RepeatMissionType type) => type switch
    {
        RepeatMissionType.DailyMission => "Mission_Daily002",
        RepeatMissionType.WeeklyMission => "Mission_Weekly001",
        _ => "",
    };

    public MissionDigest? GetDigestProgress(int missionId)
    {
        // Null without a table row or without current progress, which is how missions that the
        // player has no progress for drop out of the lists.
        if (FindDigest(missionId)?.DeepCopy() is not { } copy || FindCurrent(missionId) is not { } progress)
            return null;
        (copy.cur_num, copy.status) = (progress.num, progress.status);
        return copy;
    }

    public RepeatMissionDigest? GetRepDigestProgress(RepeatMissionCurrent? tgt)
    {
        // Id, kind, start and waiting flag must all match, because one mission can run in this
        // period while its reward from an earlier one still waits. The times are then taken from
        // the progress too, as one table row serves many periods.
        if (tgt is null || FindRepeatDigest(tgt)?.DeepCopy() is not { } copy || FindRepeatCurrent(tgt.mission_id, tgt.type, tgt.start, tgt.isWaiting) is not { } progress)
            return null;
        (copy.cur_num, copy.status, copy.isWaiting) = (progress.num, progress.status, progress.isWaiting);
        (copy.start_time, copy.end_time, copy.limit_time) = (progress.start, progress.end, progress.limit_time);
        return copy;
    }

    /// <summary>Unlike the other kinds, a normal mission leaves its list with its reward.</summary>
    public List<MissionDigest> GetNormalMissionList() => [.. Listed(static row => row.IsNormalMission()).Where(static mission => !mission.IsReceived)];
    public List<MissionDigest> GetAllEventMissionList() => [.. Listed(static row => row.IsEventMission())];
    public List<MissionDigest> GetEventMissionList(EventMissionId eventMissionId) => [.. Listed(row => row.IsEventMission() && row.TabId == eventMissionId)];
    public List<MissionDigest> GetHonorMissionList() => [.. Listed(static row => row.IsHonorMission())];

    /// <summary>A chain: the first one whose reward is still to be had, and those that follow it.</summary>
    public List<MissionDigest> GetStartMissionList()
    {
        // With ids 1, 2 and 3, where 1 is received and 2 is running, the result is 2 with its
        // progress, then 3 as the table row itself, not a copy. Rows without progress cannot be
        // the first. No time check applies here.
        var chain = Rows.Where(static row => row.IsStartMission()).ToList();
        return chain.Select(row => GetDigestProgress(row.id)).FirstOrDefault(static mission => mission is { IsReceived: false }) is { } first
            ? [first, .. chain.Where(row => row.id > first.id).OrderBy(static row => row.id)]
            : [];
    }

    public List<RepeatMissionDigest> GetRepeatMissionList(bool includeGotReward = true, bool isDaily = true, bool isWeekly = true)
    {
        // Read once, so that one moment decides for the whole list.
        var now = DataManager.getServerTime();
        return [.. _repMissionCurrent.Select(GetRepDigestProgress).OfType<RepeatMissionDigest>().Where(mission => IsWanted(mission) && IsListed(mission))];

        bool IsWanted(RepeatMissionDigest mission) => (isDaily || !mission.IsDailyMission()) && (isWeekly || !mission.IsWeeklyMission());
        // The condition groups as cleared, or received and wanted; such missions stay until
        // limit_time, the others go by start and end. With end 200 and limit_time 260, a cleared
        // mission is still listed at 230 and a running one is not. A limit_time of 0 does not mean
        // open-ended here, unlike an end of 0.
        bool IsListed(RepeatMissionDigest mission) =>
            mission.IsCleared || includeGotReward && mission.IsReceived ? now < mission.limit_time : IsTimeActive(mission.start_time, mission.end_time, now);
    }

    public List<RepeatMissionDigest> GetRepeatDailyMissionList(bool includeGotReward = true) => GetRepeatMissionList(includeGotReward, isWeekly: false);
    public List<RepeatMissionDigest> GetRepeatWeeklyMissionList(bool includeGotReward = true) => GetRepeatMissionList(includeGotReward, isDaily: false);

    public bool IsExistNormalMission() => GetNormalMissionList().Count > 0;
    public bool IsExistStartMission() => GetStartMissionList().Count > 0;
    public bool IsExistEventMission(EventMissionId eventMissionId) => GetEventMissionList(eventMissionId).Count > 0;

    /// <summary>
    /// One source is enough: a valid mission banner answers true even when both tabs are empty.
    /// </summary>
    public bool IsExistAllEventMission() =>
        DataManager.gameinfo.IsExistValidBanner(BannerType.Mission, DataManager.getServerTime())
        || IsExistEventMission(EventMissionId.Event_1) || IsExistEventMission(EventMissionId.Event_2);

    public bool IsAnyEventMission() => GetAllEventMissionList().Exists(static mission => mission.IsRunning || mission.IsCleared);
    /// <summary>
    /// Start and honor missions do not count here, unlike in GetTotalClearedMissionNum.
    /// </summary>
    public bool IsExistClearedMission() => GetClearedNormalMissionNum() + Cleared(GetAllEventMissionList()) + GetClearedRepMissionNum() > 0;
    public bool IsExistNewMission(MissionType type) => GetNewMissionList(type) is { Count: > 0 };

    public int GetClearedNormalMissionNum() => Cleared(GetNormalMissionList());
    public int GetClearedStartMissionNum() => Cleared(GetStartMissionList());
    public int GetClearedHonorMissionNum() => Cleared(GetHonorMissionList());
    public int GetClearedEventMissionNum(EventMissionId eventMissionId) => Cleared(GetEventMissionList(eventMissionId));
    public int GetClearedRepMissionNum() => Cleared(GetRepeatMissionList());

    public int GetTotalClearedMissionNum() => GetClearedEventMissionNum(EventMissionId.Event_1) + GetClearedEventMissionNum(EventMissionId.Event_2)
        + GetClearedRepMissionNum() + GetClearedNormalMissionNum() + GetClearedStartMissionNum() + GetClearedHonorMissionNum();

    public int GetTotalNormalMissionNum() => Rows.Count(static row => row.type == MissionType.NormalMission);

    /// <summary>
    /// The lists are also empty while there is no table, so the row count is asked first; otherwise
    /// a missing table would pass for completion. Received event missions do not stand in the way,
    /// and start, honor and repeat missions are not looked at.
    /// </summary>
    public bool CompleteAllMission() => Rows.Length > 0 && DataManager.user.player is { mission: > 0 } && !IsExistNormalMission() && !IsAnyEventMission();

    MissionDigest[] Rows => _missionArray ?? [];

    /// <summary>
    /// The kind is tested on the table row, before a copy is made. Only cleared missions get the
    /// grace period: with end 200 and a grace of 50 they are listed up to 249, the others up to
    /// 199.
    /// </summary>
    IEnumerable<MissionDigest> Listed(Func<MissionDigest, bool> isOfKind) =>
        Rows.Where(isOfKind).Select(row => GetDigestProgress(row.id)).OfType<MissionDigest>().Where(static mission =>
            mission.IsCleared ? IsInExtendedTime(mission.start_time, mission.end_time) : IsTimeActive(mission.start_time, mission.end_time));

    static int Cleared(IEnumerable<MissionEntry> missions) => missions.Count(static mission => mission.IsCleared);
}
