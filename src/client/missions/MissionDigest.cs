namespace Veylorn;

/// <summary>A mission of the table, with the progress last written into it.</summary>
public sealed partial class MissionDigest
{
    public int id;
    public daMission.MissionType type;
    public string title = "";
    public int max_num = 1;
    public int cur_num;
    /// <summary>The quests in which it advances.</summary>
    public int[]? quest_id;
    /// <summary>Server times; 0 for open. The end second no longer belongs to it.</summary>
    public int start_time, end_time;
    public ItemDetail? reward;
    public string help = "";
    /// <summary>Shown beside the title; "Start" in it makes a normal mission one of the first steps.</summary>
    public string sub_id = "";
    public daMission.MissionStatus status;
    public int tab_id;

    public bool IsStartMission() => type == daMission.MissionType.NormalMission && sub_id.Contains("Start", StringComparison.Ordinal);
    public bool IsNormalMission() => type == daMission.MissionType.NormalMission && !IsStartMission();
    public bool IsEventMission() => type == daMission.MissionType.EventMission;
    public bool IsHonorMission() => type == daMission.MissionType.HonorMission;
}
