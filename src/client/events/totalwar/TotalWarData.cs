namespace Veylorn;

/// <summary>The player's state in the total war.</summary>
public sealed partial class TotalWarData
{
    /// <summary>The event to which this belongs; -1 for none.</summary>
    public int totalwar_id = -1;
    /// <summary>When the day of requests ends; 0 or less without one.</summary>
    public int expired_at = -1;
    public int request_cnt;
    /// <summary>The board of an accepted request waits to be played.</summary>
    public bool pending;
    /// <summary>More requests can be had for rings.</summary>
    public bool ring_enabled;
    public int continuous_status = -1;
    public bool reward_earned;
    /// <summary>AP to spend for the next request, and those already spent.</summary>
    public int next_border_ap, consumed_ap;
    public int event_today_days;
    public bool is_first_time;
    /// <summary>Requests that can still come today, by AP and by rings.</summary>
    public int remain_request_cnt, ring_entry_count;

    /// <summary>The requests that can be entered.</summary>
    public int GetEntrableNum() => ring_enabled && pending ? request_cnt + 1 : request_cnt;
}
