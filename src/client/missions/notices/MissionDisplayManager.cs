namespace Veylorn;

/// <summary>Tells the player of every mission that advanced, in whatever scene the news arrives.</summary>
public sealed class MissionDisplayManager : Component
{
    /// <summary>A mission as it stood when progress last came.</summary>
    /// <param name="Family">What the tiers of one mission share: the title without its target.</param>
    public sealed record DigestData(MissionEntry Mission, string Family, bool FavoriteFlag)
    {
        public bool IsComplete => Mission.cur_num >= Mission.max_num;
        public bool IsRepeat => Mission is RepeatMissionDigest;

        public (bool, int, int, int) Identity => (IsRepeat, Mission.id, Mission.start_time, Mission.end_time);

        /// <summary>An unfinished tier needs no line beside another of its family.</summary>
        public bool IsSame(DigestData other) => !other.IsComplete && (IsRepeat, Family) == (other.IsRepeat, other.Family) || Identity == other.Identity;
    }

    [Ui] PanelMissionInformation _missionPanel;

    readonly List<DigestData> _dispDigestDataList = [];

    /// <summary>Each kind as it last stood; null until its first progress after the login, which is no news.</summary>
    List<DigestData>? _missions, _repeatMissions;

    public static MissionDisplayManager? Instance { get => field ? field : null; private set; }

    public static void Create()
    {
        if (Instance is null)
            SystemLayer.Create<MissionDisplayManager>("2D/Prefab/Map/Ver3/Mission/MissionDisplayManager");
    }

    protected override void OnCreate() => Instance = this;

    public void ClearData()
    {
        _missions = _repeatMissions = null;
        _dispDigestDataList.Clear();
        _missionPanel.AllHide();
    }

    public void UpdateMissionData(List<MissionCurrent> missionCurrent) =>
        Compare(ref _missions, missionCurrent.Select(static progress => DataManager.missionlist.GetDigestProgress(progress.mission_id)));

    public void UpdateRepeatMissionData(List<RepeatMissionCurrent> missionCurrent) =>
        Compare(ref _repeatMissions, missionCurrent.Select(DataManager.missionlist.GetRepDigestProgress));

    void Compare(ref List<DigestData>? known, IEnumerable<MissionEntry?> missions)
    {
        var fresh = missions.OfType<MissionEntry>().Where(static m => !m.IsReceived && daMission.IsTimeActive(m.start_time, m.end_time)).Select(Digest).ToList();
        foreach (var now in known is null || !PanelStandardSetting.IsMissionNoticeSetting() ? [] : fresh)
        {
            var isNews = known!.Find(old => old.Identity == now.Identity) is { } before ? now.Mission.cur_num > before.Mission.cur_num : now.IsComplete;
            if (!isNews)
                continue;
            // While the news waits, a mission may advance once more.
            _dispDigestDataList.RemoveAll(waiting => waiting.Identity == now.Identity);
            _dispDigestDataList.Add(now);
        }
        known = fresh;
    }

    static DigestData Digest(MissionEntry mission) => new(
        mission, mission.title.Replace($"{mission.max_num}", ""), mission is MissionDigest && DataManager.missionlist._favorite.IsFavorite(mission.id));

    protected override void OnFrame()
    {
        // Lessons have the player's eyes to themselves; what advanced meanwhile is told after them, at once.
        if (_dispDigestDataList.Count == 0 || SequenceManager.IsTutorial())
            return;
        var lines = MergeDigestDataList(_dispDigestDataList).OrderBy(static line => (!line.IsComplete, !line.FavoriteFlag, line.Mission.id));
        _missionPanel.DispMissionData([.. lines], _dispDigestDataList.Count);
        _dispDigestDataList.Clear();
    }

    /// <summary>Of the tiers of a family the nearest target stays. What is starred always gets its line.</summary>
    public static List<DigestData> MergeDigestDataList(List<DigestData> list)
    {
        var merged = new List<DigestData>();
        foreach (var next in list)
        {
            var at = next.FavoriteFlag ? -1 : merged.FindIndex(line => line.IsSame(next));
            if (at < 0)
                merged.Add(next);
            else if (merged[at].Mission.max_num > next.Mission.max_num)
                merged[at] = next;
        }
        return merged;
    }
}
