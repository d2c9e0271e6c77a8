namespace Veylorn;

/// <summary>The server's global switches.</summary>
public sealed class GlobalInfo
{
    /// <summary>Seconds after which temporary map data is asked for again.</summary>
    public int tmp_interval;
    public bool purchase, review, benefit, compose_up;
    public int raid_item;
}
