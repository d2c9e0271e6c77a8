namespace Veylorn;

/// <summary>What the client alone keeps of the total war.</summary>
public sealed class TotalWarClientData
{
    /// <summary>The target of the next battle; -1 for none.</summary>
    public int selected_target_id = -1;
    /// <summary>A new request has come in, and when: its notice is due on that day only.</summary>
    public bool cutin;
    public int unixTime;
    /// <summary>The last battle was given up.</summary>
    public bool lose;
}
