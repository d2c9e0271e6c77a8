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

public sealed record HomeRow(int home_id, string name);

/// <summary>Who finds more than others: a home, a job and a kind of weapon by the client's numbers, -1 for any.</summary>
public sealed record SearchWish(string Whom, int home = -1, int jobtype = -1, int weapontype = -1)
{
    public bool Fits(GameWorld world, OwnedCard card) => world.Characters[card.id] is var chara && world.ForgedWeapons.GetValueOrDefault(card.weaponid) is { } weapon
        && (home < 0 || home == chara.home) && (jobtype < 0 || jobtype == chara.jobtype) && (weapontype < 0 || weapontype == weapon.type);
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
    public SearchWish[] SearchWishes => field ??=
    [
        .. new[] { "戰士", "弓手", "魔法師", "僧侶", "騎士" }.Select(static (name, job) => new SearchWish(name, jobtype: job)),
        .. new[] { "斬", "打", "突", "弓", "魔" }.Select(static (name, kind) => new SearchWish($"用「{name}」武器的人", weapontype: kind)),
        .. Rows<HomeRow>("homelist", "homelist").Select(static home => new SearchWish($"{home.name}的人", home: home.home_id)),
    ];
    public SearchAreaRow[] SearchAreas => field ??= Rows<SearchAreaRow>("explorerlocation", "explorer_location");
}

public sealed partial class Player
{
    public List<Search> searches = [];
    public SortedSet<int> searchAreas = [];
    /// <summary>How many of each limited item were found.</summary>
    public SortedDictionary<string, int> searchFinds = [];
}
