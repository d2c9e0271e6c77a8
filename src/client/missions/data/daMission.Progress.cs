namespace Veylorn;

// Progress comes in two steps: answers change the next list, and an update then shows it to the screens.
public sealed partial class daMission
{
    static readonly Comparer<MissionCurrent> ById = Comparer<MissionCurrent>.Create(static (x, y) => x.mission_id.CompareTo(y.mission_id));

    readonly List<int> _newNormalMission = [], _newEventMission = [], _newHonorMission = [];

    /// <summary>Every list looks up each of its rows, so the search allocates nothing.</summary>
    readonly MissionCurrent _searchObj_MissionCurrent = new();

    /// <summary>The current list is ordered by id.</summary>
    List<MissionCurrent> _missionNext = [], _missionCurrent = [];

    List<int>[] NewMarks => [_newNormalMission, _newEventMission, _newHonorMission];

    /// <summary>An update is due.</summary>
    public bool IsMissionUpdated { get; set; }

    /// <summary>The missions of a kind that have begun since the player last looked.</summary>
    public List<int>? GetNewMissionList(MissionType type) => NewMarks.ElementAtOrDefault((int)type);
    public void ClearNewMissionList(MissionType type) => GetNewMissionList(type)?.Clear();

    public void ClearNewMissions()
    {
        foreach (var missions in NewMarks)
            missions.Clear();
    }

    public MissionCurrent? FindCurrent(int missionId) => IsExistInCurrent(missionId) is >= 0 and var index ? _missionCurrent[index] : null;

    /// <returns>Its place in the current list; -1 without one.</returns>
    int IsExistInCurrent(int id)
    {
        _searchObj_MissionCurrent.mission_id = id;
        return Math.Max(-1, _missionCurrent.BinarySearch(_searchObj_MissionCurrent, ById));
    }

    /// <summary>An element may name only what has changed. Missions that the table lacks are left out.</summary>
    public void UpdateCurrent(RES_TYPE type, List<object?> missions)
    {
        foreach (var element in missions)
        {
            var progress = new MissionCurrent();
            if (!Json.TryFill(progress, element) || FindDigest(progress.mission_id) is not { } mission)
                continue;
            if (_missionNext.Find(held => held.mission_id == progress.mission_id) is { } known)
            {
                Json.TryFill(known, element);
                continue;
            }
            _missionNext.Add(progress);
            if (!mission.IsStartMission())
                GetNewMissionList(mission.type)?.Add(mission.id);
        }
    }

    public void RemoveCurrent(RES_TYPE type, List<object?> missions)
    {
        foreach (var removed in Json.ToRecords<MissionCurrent>(missions))
        {
            _missionNext.RemoveAll(held => held.mission_id == removed.mission_id);
            _missionCurrent.RemoveAll(held => held.mission_id == removed.mission_id);
            foreach (var marks in NewMarks)
                marks.Remove(removed.mission_id);
        }
    }

    public void ClearCurrent(RES_TYPE type) => _missionNext.Clear();

    /// <summary>Shows the collected progress; false when there is nothing new.</summary>
    public bool UpdateMission()
    {
        if (!IsMissionUpdated)
            return false;
        _missionCurrent = [.. _missionNext.Order(ById)];
        foreach (var progress in _missionCurrent)
        {
            if (FindDigest(progress.mission_id) is not { } mission)
                continue;
            // The result screen has a clear to show again.
            if (progress.status == MissionStatus.Cleared && mission.status != MissionStatus.Cleared)
                DataManager.clientData.finishMissionEffect = false;
            (mission.status, mission.cur_num) = (progress.status, progress.num);
        }
        MissionDisplayManager.Instance?.UpdateMissionData(_missionCurrent);
        IsMissionUpdated = false;
        return true;
    }

    public void ClearProgress()
    {
        (_missionNext, _missionCurrent, _repMissionNext, _repMissionCurrent) = ([], [], [], []);
        _favorite = new();
        ClearLastChallengedMission();
        ClearNewMissions();
    }
}
