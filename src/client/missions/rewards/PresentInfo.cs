namespace Veylorn;

/// <summary>A present that waits in the player's box, or was just received.</summary>
public sealed class PresentInfo
{
    /// <summary>Given by the server; a larger one is newer.</summary>
    public long idx;
    /// <summary>Shown in place of the reward's own name when not empty.</summary>
    public string title = "";
    public string text = "";
    public ItemDetail? data;

    // The list's own: what its cell shows, and whether the player ticked it.
    public string name = "";
    public bool check;

    public static int CompareIndexOrder(PresentInfo? a, PresentInfo? b) => a is null || b is null ? 0 : a.idx.CompareTo(b.idx);
}
