using System.Text.Json;

namespace Veylorn.Server;

/// <summary>The skills that each colour grants to the characters of one job, level by level.</summary>
public sealed class ColourGroupRow
{
    public int jobtype;
    public Dictionary<int, int[]> expansion = [];

    public int MaxLevel(int colour) => expansion.GetValueOrDefault(colour)?.Length ?? 0;
}

/// <summary>By colour, its two inks and how much of each the step from one level to the next takes.</summary>
public sealed class InkPrices
{
    public Dictionary<int, int> req_inkid = [], req_large_inkid = [];
    public Dictionary<int, int[]> req_table = [], req_large_table = [];

    public IEnumerable<(int Item, int Count)> Between(int colour, int from, int to) =>
        new (int Item, int Count)[] { (req_inkid[colour], req_table[colour][from..to].Sum()), (req_large_inkid[colour], req_large_table[colour][from..to].Sum()) }
            .Where(price => price.Count > 0);
}

public sealed class BiographyMissionRow
{
    public int id, border;
    public ItemRef reward = new();
}

public sealed partial class GameWorld
{
    sealed record SameCharacter(int cid, int src_cid);

    Dictionary<int, int> VersionSources => field ??= Rows<SameCharacter>("charainfo", "samechara").ToDictionary(row => row.cid, row => row.src_cid);

    public ColourGroupRow[] ColourGroups => field ??= Rows<ColourGroupRow>("groupexpansion", "group_expansion");
    public InkPrices InkPrices => field ??= Read("groupexpansion").Deserialize<InkPrices>(Master)!;
    public BiographyMissionRow[] BiographyMissions => field ??= Rows<BiographyMissionRow>("totalgroupexpansion", "missions");

    /// <summary>The character of whom this one is a version, or itself.</summary>
    public int SourceOf(int cid) => VersionSources.GetValueOrDefault(cid, cid);

    /// <summary>The player's own character, with whom everybody begins and whom nobody can get again.</summary>
    public bool IsHero(int cid) => Newcomer.cards is [var own, ..] && SourceOf(cid) == own.cid;

    public ColourGroupRow? ColourGroupOf(int cid) =>
        Characters.GetValueOrDefault(SourceOf(cid)) is { is_enemy: false } source ? Array.Find(ColourGroups, group => group.jobtype == source.jobtype) : null;
}

public sealed partial class Player
{
    /// <summary>The levels of the six colours, by source character.</summary>
    public SortedDictionary<int, int[]> colourLevels = [];
    public SortedSet<int> biographyRewards = [];
    /// <summary>By the kind's key in the furniture list, the characters whose goods were fetched.</summary>
    public SortedDictionary<string, SortedSet<int>> goods = [];
}
