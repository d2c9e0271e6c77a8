/*
 * Holds the expansion entries of the charainfo table, grouped by character, where a level's number
 * is its index in lv_list.
 */
namespace Veylorn.Server;

/// <summary>One expansion of a character: what opens it, and what its levels cost and grant.</summary>
public sealed class ExpansionRow
{
    public sealed record Quest(int quest_id);
    public sealed record OtherEntry(int id, int lv);
    public sealed record Need(int item_id, int val);
    public sealed record Level(int cid, Need[] items);

    public int id, skill_type;
    public Quest? border_quest;
    public OtherEntry[] border_skills = [];
    public Level[] lv_list = [];
}

public sealed partial class GameWorld
{
    sealed record ExpandableRow(int cid, ExpansionRow[]? expansion);

    /// <summary>
    /// Characters without expansions have no key, so look them up with a default. A repeated cid
    /// would throw.
    /// </summary>
    public IReadOnlyDictionary<int, ExpansionRow[]> Expansions =>
        field ??= Rows<ExpandableRow>("charainfo", "charainfo").Where(row => row.expansion is not null).ToDictionary(row => row.cid, row => row.expansion!);
}
