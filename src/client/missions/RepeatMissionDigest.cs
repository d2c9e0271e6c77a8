namespace Veylorn;

/// <summary>A daily or weekly mission of the table; one id may serve both kinds.</summary>
public sealed partial class RepeatMissionDigest
{
    public int id;
    public daMission.RepeatMissionType type;
    public string title = "";
    public int max_num, cur_num;
    public ItemDetail? reward;
    public string help = "", sub_id = "";
    public daMission.MissionStatus status;
    public int start_time, end_time;
    /// <summary>Until then the reward of a finished one can be had.</summary>
    public int limit_time;
    public bool is_vip;
    /// <summary>Of an earlier period, its reward still waits.</summary>
    public bool isWaiting;
}
