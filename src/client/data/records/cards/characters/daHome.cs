namespace Veylorn;

/// <summary>The regions that characters come from, in the table's order.</summary>
public sealed class daHome
{
    public HomeDesc[]? homelist;

    public void clear() => homelist = null;

    public HomeDesc? find(int id)
    {
        if (homelist is null)
            Log.Error("homelist master == null");
        return homelist?.FirstOrDefault(home => home.home_id == id);
    }

    public string GetName(int id) => find(id)?.name ?? "這個地區";

    /// <summary>Regions of the player's characters by id: of one generation (1 or 2, 3, 4) or of all.</summary>
    public static SortedDictionary<int, string> GetIndexNameList(int version = -1) => [];

    /// <summary>Every region that a filter offers, by id.</summary>
    public SortedDictionary<int, string> GetAllIndexNameList() => [];
}
