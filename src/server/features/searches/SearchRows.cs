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
public sealed record SearchLengthRow(int interval_id, int time)
{
    public int exp => interval_id == 1 ? 1500 : 4500;
    public int finds => interval_id == 1 ? 2 : 5;
}

public sealed record SearchPrice(int interval_id, int val);

/// <summary>What an area yields. The higher it stands in the list, from 1 to 3, the finer and rarer it is.</summary>
public sealed record SearchFind(ItemKind type, int id, int val, int priority, int limit = 0)
{
    public int color => 4 - priority;
    public int weight => priority switch { 1 => 1, 2 => 3, _ => 6 };
}

public sealed class SearchAreaRow
{
    public int location, quest_id, open_chara_num;
    /// <summary>Above 0 for an event's area, whose dates the calendar gives.</summary>
    public int start;
    public string name = "", info = "";
    public SearchPrice[] gold = [];
    public SearchFind[] get_item = [];

    public bool is_event => start > 0;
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
