namespace Veylorn;

/// <summary>The player's state in the total war.</summary>
public sealed partial class TotalWarData
{
    public int expired_at;
    public int request_cnt;
    public int pending;
    public bool ring_enabled;

    /// <summary>The requests that can be entered.</summary>
    public int GetEntrableNum() => ring_enabled ? request_cnt + pending : request_cnt;
}
