namespace Veylorn;

/// <summary>The missions, and how far the player is with them.</summary>
public sealed partial class daMission
{
    public enum MissionType { NormalMission, EventMission, HonorMission, Max }
    public enum MissionStatus { None, Challenge, Cleared, GotReward, Max }
    public enum RepeatMissionType { DailyMission, WeeklyMission, Max }

    /// <summary>The two tabs that events share.</summary>
    public enum EventMissionId { Event_1 = 1, Event_2, Max }

    MissionDigest[]? _missionArray;
    RepeatMissionDigest[] _repMissionList = [];

    public MissionFavorite _favorite = new();

    /// <summary>The group of an event mission's tab.</summary>
    public static EventMissionId GetEventMissionId(int tabId) => tabId is 1 or 2 ? (EventMissionId)tabId : EventMissionId.Max;

    public void Clear() => _missionArray = null;

    public void CreateMissionList(object? data)
    {
        if (Json.ToObjectArray2<MissionDigest>(data) is { } missions)
            _missionArray = [.. missions.OfType<MissionDigest>()];
    }

    /// <summary>Of two missions with one id and kind the first counts.</summary>
    public void CreateRepeatMissionList(object? data)
    {
        if (Json.ToObjectArray2<RepeatMissionDigest>(data) is { } missions)
            _repMissionList = [.. missions.OfType<RepeatMissionDigest>().DistinctBy(mission => (mission.id, mission.type))];
    }

    public MissionDigest? FindDigest(int missionId) => _missionArray?.FirstOrDefault(mission => mission.id == missionId);

    RepeatMissionDigest? FindRepeatDigest(RepeatMissionCurrent progress) =>
        Array.Find(_repMissionList, mission => mission.id == progress.mission_id && mission.type == progress.type);
}
