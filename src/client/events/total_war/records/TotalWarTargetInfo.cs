namespace Veylorn;

/// <summary>One target on the request board of the total war.</summary>
public sealed class TotalWarTargetInfo
{
    public int target_id;
    public int level;
    public string eneset_icon = "";
    public string eneset_text = "";
    public string reward_icon = "";
    public string reward_text = "";
    /// <summary>The battle's background; its name is shown as the terrain.</summary>
    public int bg;

    // Set when the board is read: the group in which the target stands, 0 the easiest.
    public bool isRare;
    public int difficulty;
}
