namespace Veylorn;

/// <summary>The player's state in the total war.</summary>
public sealed partial class TotalWarData
{
    /// <summary>Whether a request was won on each day so far. Who keeps that up has the chance of a special reward on the last.</summary>
    public enum ContinuousStatus { None = -1, Continuous, ContinuousDone, NoContinuous, GetReward, Chance }

    const int SecondsOfDay = 86400;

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

    public int GetSecondsLeft() => expired_at - DataManager.getServerTime();
    public bool HasRequest() => GetSecondsLeft() >= 1 && (request_cnt > 0 || pending);
    public bool IsBeforeFirstRequest() => totalwar_id == -1 || is_first_time;

    /// <summary>After the day's end it foresees what the server will say.</summary>
    public ContinuousStatus GetContinuousStatus() => ((ContinuousStatus)continuous_status, GetSecondsLeft()) switch
    {
        (var sent, >= 1) => sent,
        (ContinuousStatus.ContinuousDone, > -SecondsOfDay) =>
            event_today_days + 1 == DataManager.gameinfo.totalWar?.event_days ? ContinuousStatus.Chance : ContinuousStatus.Continuous,
        (ContinuousStatus.Continuous or ContinuousStatus.ContinuousDone, _) => ContinuousStatus.NoContinuous,
        var (sent, _) => Enum.IsDefined(sent) ? sent : ContinuousStatus.None,
    };

    /// <summary>Begins a new day without asking the server.</summary>
    public void UpdateDate(TotalWarInfo war)
    {
        request_cnt = 0;
        pending = false;
        ring_enabled = false;
        consumed_ap = 0;
        next_border_ap = war.rest_border_ap;
    }

    public bool IsDayOver() => expired_at > 0 && GetSecondsLeft() < 0;

    /// <summary>The AP still to spend for the next request, and the share of them that is spent.</summary>
    public (int Left, float Share) GetAPs(TotalWarInfo war)
    {
        var border = next_border_ap >= 1 ? next_border_ap : IsBeforeFirstRequest() ? war.first_border_ap : war.rest_border_ap;
        return (border - consumed_ap, Math.Clamp((float)consumed_ap / Math.Max(border, 1), 0, 1));
    }
}
