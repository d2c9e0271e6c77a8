namespace Veylorn;

/// <summary>A mission of the table, with the progress last written into it.</summary>
public sealed class MissionDigest : MissionEntry
{
    public daMission.MissionType type;

    /// <summary>The quests in which it advances.</summary>
    public int[]? quest_id;

    public int tab_id;

    public MissionDigest() => max_num = 1;

    public daMission.EventMissionId TabId => daMission.GetEventMissionId(tab_id);

    /// <summary>"Start" beside its title makes a normal mission one of the first steps.</summary>
    public bool IsStartMission() => type == daMission.MissionType.NormalMission && sub_id.Contains("Start", StringComparison.Ordinal);
    public bool IsNormalMission() => type == daMission.MissionType.NormalMission && !IsStartMission();
    public bool IsEventMission() => type == daMission.MissionType.EventMission;
    public bool IsHonorMission() => type == daMission.MissionType.HonorMission;

    public MissionDigest DeepCopy() => Copy<MissionDigest>();
}
