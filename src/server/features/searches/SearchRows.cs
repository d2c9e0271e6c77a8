namespace Veylorn.Server;

/// <summary>A search that is under way, or waits to be collected.</summary>
public sealed class Search
{
    public int explorer_id, location, interval, end_time;
    public long card_idx;
    public bool pickup;
    public int[] helpers = [];
}

/// <summary>How many minutes a search takes, and what it is worth.</summary>
public sealed record SearchLengthRow(int interval_id, int time, int exp, int finds);

public sealed record SearchPrice(int interval_id, int val);

public sealed record SearchFind(ItemKind type, int id, int val, int color, int weight, int limit = 0);

public sealed class SearchAreaRow
{
    public int location, quest_id, open_chara_num;
    public bool is_event;
    public string info = "";
    public SearchPrice[] gold = [];
    public SearchFind[] get_item = [];
}

public sealed partial class GameWorld
{
    public SearchLengthRow[] SearchLengths => field ??= Rows<SearchLengthRow>("explorerinfo", "explorer_info");
    public SearchAreaRow[] SearchAreas => field ??= Rows<SearchAreaRow>("explorerlocation", "explorer_location");
}

public sealed partial class Player
{
    public List<Search> searches = [];
    public SortedSet<int> searchAreas = [];
    /// <summary>How many of each limited item were found.</summary>
    public SortedDictionary<string, int> searchFinds = [];
}
