namespace Veylorn;

/// <summary>The total-war event.</summary>
public sealed partial class TotalWarInfo
{
    public int totalwar_id, event_start, close, event_end, event_days;
    public int token_cnt_per_request;
    public string banner_image = "";
    /// <summary>The stars of each difficulty.</summary>
    public int[]? start_cnt;
    /// <summary>Minutes before midnight in which nothing can be played.</summary>
    public int close_interval;
    /// <summary>AP to spend for the first request, and for each later one.</summary>
    public int first_border_ap, rest_border_ap;
    public string special_reward_icon = "";
    public int reward_cid;

    public bool isOpen() => DataManager.getServerTime() is var now && event_start < now && now < close;

    /// <summary>In the last minutes of a day no request comes in.</summary>
    public bool IsClose() => DataManager.getDateTime(DataManager.getServerTime()).TimeOfDay > GetCloseTime();

    public TimeSpan GetCloseTime() => TimeSpan.FromDays(1) - TimeSpan.FromMinutes(close_interval);
}
