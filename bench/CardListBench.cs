/*
 * Times the sorting, filtering and searching of a large card box through PartyManager, against a
 * bare array sort by attack. Setup fills the static DataManager first and creates the model last,
 * and the benchmarks share both. The list benchmarks return a count, which keeps their result in
 * use; OpenTwentyParties times the making of a new model instead.
 */
using BenchmarkDotNet.Attributes;
using Veylorn.Desktop;
using static Veylorn.PartyManager;

namespace Veylorn.Bench;

/// <summary>What a player with a box of 2,000 cards waits for between a tap and his list.</summary>
[MemoryDiagnoser]
public class CardListBench
{
    PartyManager _model = null!;

    [GlobalSetup]
    public void Setup()
    {
        LocalSettings.Open(null);
        SampleWorld.Fill();
        DataManager.home.FromJSONDictionary(SampleWorld.Table("homelist"));
        // The fixed seed gives the same box in each run, so figures can be compared. The upper
        // bounds are exclusive: levels go from 1 to 59, attack and hp from 0 to 8999.
        var (characters, random) = (DataManager.chara.charainfo!, new Random(1));
        DataManager.user.player!.card =
        [
            .. Enumerable.Range(1, 2000).Select(idx => new CardInfo(characters[random.Next(characters.Length)].cid, CardType.Chara)
            {
                idx = idx, lv = random.Next(1, 60), atk = random.Next(9000), hp = random.Next(9000),
            }),
        ];
        _model = new();
    }

    /// <summary>The bare figures, without what affection and supporters add.</summary>
    [Benchmark(Baseline = true)]
    public int ByHand()
    {
        // Array.Sort works in place. Without the copy, later calls would get an array already in
        // order, and the box that the model's benchmarks use would be reordered too.
        var cards = (CardInfo[])DataManager.user.player!.card!.Clone();
        Array.Sort(cards, static (a, b) => b.ATK.CompareTo(a.ATK));
        return cards.Length;
    }

    [Benchmark]
    public int SortByAttack() => _model.GetPartySelectMember(0, new(SortType.ATK)).Count;

    [Benchmark]
    public int FilterAndSortByName() => _model.GetPartySelectMember(0, new(SortType.Name)
    {
        Filters = [(int)FilterType.Warrior, (int)FilterType.Archery, (int)FilterType.Rarity_4, (int)FilterType.Rarity_3], Homes = [1, 2, 3],
    }).Count;

    [Benchmark]
    public int SearchSkills() => _model.GetPartySelectMember(0, new(SortType.Party)
    {
        Tab = FilterCategoryType.Filter_TextSearch, Word = new(PanelSortFilter.SearchWordType.Skill, "敵人"),
    }).Count;

    [Benchmark]
    public PartyManager OpenTwentyParties() => new();
}
