using static Veylorn.daMission.EventMissionId;
using static Veylorn.PanelMissionWindow.PanelType;

namespace Veylorn;

/// <summary>What sets one tab of the mission window apart: where its missions come from, and how they are ordered and counted.</summary>
/// <param name="News">The kind under which the store marks its new missions; null where there are no marks.</param>
public sealed record MissionKind(PanelMissionWindow.PanelType Type, string Title, Func<daMission, IEnumerable<MissionEntry>> Source, daMission.MissionType? News)
{
    /// <summary>In the order of <see cref="PanelMissionWindow.PanelType"/>.</summary>
    public static readonly MissionKind[] All =
    [
        new(DailyMission, "每日", static s => s.GetRepeatDailyMissionList(), null),
        new(WeeklyMission, "每週", static s => s.GetRepeatWeeklyMissionList(), null),
        new(NormalMission, "一般", static s => s.GetNormalMissionList(), daMission.MissionType.NormalMission),
        new(Event1Mission, "活動", static s => s.GetEventMissionList(Event_1), daMission.MissionType.EventMission),
        new(Event2Mission, "活動", static s => s.GetEventMissionList(Event_2), daMission.MissionType.EventMission),
        new(StartMission, "新手", static s => s.GetStartMissionList(), null),
        new(HonorMission, "稱號", static s => s.GetHonorMissionList().Where(static m => !m.IsReceived), daMission.MissionType.HonorMission),
    ];

    bool IsEvent => Type is Event1Mission or Event2Mission;
    bool IsRepeat => Type is DailyMission or WeeklyMission;

    BannerInfo? EventBanner => IsEvent ? DataManager.gameinfo.GetEventMissionBanner(Type == Event2Mission ? Event_2 : Event_1) : null;

    public string TabText => EventBanner?.tab_name is { Length: > 0 } name ? name : Title;

    public string BannerName => Type switch
    {
        DailyMission => daMission.GetRepeatMissionBannerName(daMission.RepeatMissionType.DailyMission),
        WeeklyMission => daMission.GetRepeatMissionBannerName(daMission.RepeatMissionType.WeeklyMission),
        HonorMission => "Mission_Honor001",
        _ => EventBanner?.name ?? "",
    };

    /// <summary>The daily, weekly and honor tabs stay when they are empty.</summary>
    public bool IsMissionOpen => IsRepeat || Type == HonorMission || Missions().Count > 0;

    public bool IsExistClearedMission => Missions().Exists(static mission => mission.IsCleared);
    public bool IsExistChallengeableMission => Missions().Exists(static mission => mission.IsRunning);

    /// <summary>As the list shows them: rewards first, then what runs, then what is done; earlier periods last; stars before others.</summary>
    public List<MissionEntry> Missions()
    {
        var store = DataManager.missionlist;
        // Of the first steps, the next one is as closed as those after it.
        return [.. Source(store).OrderBy(mission => (mission is RepeatMissionDigest { isWaiting: true }, !mission.IsCleared, Type != StartMission && !mission.IsRunning,
            IsRepeat || !store._favorite.IsFavorite(mission.id), mission.id))];
    }

    /// <param name="missions">All that are listed with it. Of the first steps only the earliest is open.</param>
    public MissionListItem.ClearState StateOf(MissionEntry mission, List<MissionEntry> missions) =>
        mission.IsCleared ? MissionListItem.ClearState.Cleared
        : Type == StartMission && mission.IsReceived ? MissionListItem.ClearState.Finished
        : Type == StartMission && missions.Exists(earlier => earlier.id < mission.id) ? MissionListItem.ClearState.Locked
        : mission.IsRunning || Type is StartMission or NormalMission ? MissionListItem.ClearState.Active
        : MissionListItem.ClearState.Finished;

    /// <summary>For the tab. Where received missions stay listed they count as done, and an earlier period doesn't count at all.</summary>
    public (int Done, int All) Count(List<MissionEntry> missions)
    {
        var counted = IsRepeat ? missions.FindAll(static mission => mission.end_time > DataManager.getServerTime()) : missions;
        return (counted.Count(mission => IsRepeat || IsEvent ? !mission.IsRunning : mission.IsCleared), counted.Count);
    }
}
