/*
 * Checks how the card lists are sorted, filtered and searched, and that a query survives a
 * restart. Expected results are strings with one digit for each card, in list order, so "157"
 * means three cards and their sequence. A query goes to PartyManager directly, or through
 * SaveQuery into the settings and back through AfterRestart. Settings and the player's cards are
 * shared state, so a test that changes them does so before it loads.
 */
using static Veylorn.PanelSortFilter;
using static Veylorn.PartyManager;
using static Veylorn.PartyManager.FilterCategoryType;
using static Veylorn.PartyManager.FilterType;

namespace Veylorn.Tests;

public sealed class CardQueryTests : PartyTest
{
    const ListType Kind = ListType.PartySelect;

    /// <summary>
    /// The base for the filter cases. In this order all cards read 12345678, so a filter's result
    /// shows at a glance which ones it removed.
    /// </summary>
    static readonly CardQuery Oldest = new(SortType.GetOrder, SortOrder.Ascending);

    /// <summary>
    /// Ticks of one category add up, and categories narrow each other: two jobs give 12578, and two
    /// rarities on top take away the 7. Ticks that belong to another list or another tab are
    /// ignored and hide nothing. Homes work apart from the ticks, and the battle homes widen 15 to
    /// 1258.
    /// </summary>
    static readonly Dictionary<string, (CardQuery Query, string Cards)> Filters = new()
    {
        ["nothing"] = (Oldest, "12345678"),
        ["a job"] = (Ticks(Warrior), "157"),
        ["either job"] = (Ticks(Warrior, Archery), "12578"),
        ["job and rarity"] = (Ticks(Warrior, Archery, Rarity_4, Rarity_3), "1258"),
        ["nobody"] = (Ticks(Warrior, Rarity_5), ""),
        ["a tick of another list"] = (Ticks(ItemGet), "12345678"),
        ["a home"] = (Oldest with { Homes = [1] }, "15"),
        ["a home in battle"] = (Oldest with { Homes = [1], IsBattleHomeIncluded = true }, "1258"),
        ["home and rarity"] = (Ticks(Rarity_5) with { Homes = [1, 3] }, "6"),
        ["a name in any width"] = (Search(SearchWordType.Chara, "ｄ a"), "15"),
        ["a bond's text"] = (Search(SearchWordType.KAbility, "fist"), "15"),
        ["no word, and ticks of another tab"] = (Search(SearchWordType.Chara, "") with { Filters = [(int)Warrior] }, "12345678"),
    };

    /// <summary>
    /// The theory gets names and looks the queries up itself, so the test data are plain strings.
    /// </summary>
    public static TheoryData<string> FilterNames => [.. Filters.Keys];

    static CardQuery Ticks(params FilterType[] ticks) => Oldest with { Filters = [.. ticks.Select(tick => (int)tick)] };
    /// <summary>
    /// The tab has to be set along with the word, because the query's tab decides whether the word
    /// or the ticks count.
    /// </summary>
    static CardQuery Search(SearchWordType type, string word) => Oldest with { Tab = Filter_TextSearch, Word = new(type, word) };

    /// <summary>
    /// Reads the settings anew and asks a fresh PartyManager, so nothing that an earlier manager
    /// held can help the result.
    /// </summary>
    static CardQuery AfterRestart()
    {
        LoadAllSortFilterData();
        return new PartyManager().LoadQuery(Kind);
    }

    /// <summary>
    /// Each string gives the place of all eight cards, so a change in how equal cards are ordered
    /// fails here too.
    /// </summary>
    [Theory]
    [InlineData(SortType.Party, SortOrder.Ascending, "12348765")]
    [InlineData(SortType.HP, SortOrder.Descending, "61532784")]
    [InlineData(SortType.ATK, SortOrder.Ascending, "48725136")]
    [InlineData(SortType.Lv, SortOrder.Descending, "52167438")]
    [InlineData(SortType.Cost, SortOrder.Ascending, "47825136")]
    [InlineData(SortType.Rarity, SortOrder.Descending, "63512874")]
    [InlineData(SortType.GetOrder, SortOrder.Descending, "87654321")]
    [InlineData(SortType.CardNum, SortOrder.Descending, "28134567")]
    [InlineData(SortType.Name, SortOrder.Descending, "76543281")]
    [InlineData(SortType.Total_Evaluation, SortOrder.Ascending, "61352784")]
    public void Sorts(SortType sort, SortOrder order, string cards) => Assert.Equal(cards, Numbers(new PartyManager().GetAllCards(new CardQuery(sort, order))));

    [Theory, MemberData(nameof(FilterNames))]
    public void A_filter_finds_the_same_cards_after_a_restart(string name)
    {
        var ((query, cards), model) = (Filters[name], new PartyManager());
        Assert.Equal(cards, Numbers(model.GetAllCards(query)));

        model.SaveQuery(Kind, query);
        Assert.Equal(cards, Numbers(model.GetAllCards(AfterRestart())));
        // Queries are kept for each list separately: saving one for PartySelect must leave
        // SellChara without a filter.
        Assert.False(model.LoadQuery(ListType.SellChara).IsFiltered);
    }

    [Fact]
    public void A_voice_is_remembered_by_its_name()
    {
        var model = new PartyManager();
        // In the query a voice is an index into the list of voice actors, which is why the name is
        // looked up here.
        model.SaveQuery(Kind, Oldest with { Tab = Filter_Voice, Filters = [model.GetVoiceActorList().IndexOf("Wren")] });
        // With fewer cards the list of voices may be shorter, and a stored index could then mean
        // another voice or none.
        Player.card = [.. Player.card!.Where(card => card.ID is 12 or 13 or 17)];

        Assert.Equal("278", Numbers(new PartyManager().GetAllCards(AfterRestart())));
    }

    [Theory]
    [InlineData("", "Filter_Gone,13")]
    [InlineData("", "Filter_Normal,x,-4,99999,")]
    [InlineData("", "Filter_Voice,%%%")]
    [InlineData("", "Filter_Union,0=1")]
    [InlineData("", "Filter_Union,0=99=1")]
    [InlineData("_Home", "*,R29uZQ==")]
    public void Damaged_filters_hide_no_card(string suffix, string stored)
    {
        // Writes past SaveQuery, straight to the keys that loading reads: an unknown tab, ticks
        // that are no numbers or out of range, and broken voice, union and home values.
        LocalSettings.Set(SettingsKey(Kind) + suffix, stored);
        LocalSettings.Set(SettingsKey(Kind) + "_CardSort", 77);

        var query = AfterRestart();
        Assert.False(query.IsFiltered);
        // The sort value 77 is dropped as well: this is the order that Sorts expects for Party,
        // ascending.
        Assert.Equal("12348765", Numbers(new PartyManager().GetAllCards(query)));
    }

    [Fact]
    public void Nothing_of_the_last_player_stays()
    {
        new PartyManager().SaveQuery(Kind, Ticks(Warrior) with { Homes = [1] });
        // Opens settings without the saved query. Loading must then also clear what was held in
        // memory, or the old filter would still apply.
        LocalSettings.Open(null);

        Assert.Equal("12348765", Numbers(new PartyManager().GetAllCards(AfterRestart())));
    }

    /// <summary>
    /// Card 1 is the target and is not offered to itself. Without a tick, 5 leads as the present
    /// supporter, then 7, 6, 2 in falling order, then the young 8, 4, 3. Ticks remove cards but
    /// keep these groups, so SameHome gives 5, 2, 8 although 8 is the later card.
    /// </summary>
    [Theory]
    [InlineData(null, "5762843")]
    [InlineData(SameJob, "57")]
    [InlineData(SameHome, "528")]
    [InlineData(UsableKizuna, "57")]
    public void The_present_supporter_comes_first_and_the_young_last(FilterType? tick, string cards)
    {
        var model = new PartyManager();
        SetSupportTarget(Slot(model, "1"));
        var query = (tick is null ? Oldest : Ticks(tick.Value)) with { Order = SortOrder.Descending };

        Assert.Equal(cards, Numbers(model.GetSupporterList(query, 0)));
    }
}
