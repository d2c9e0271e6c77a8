/*
 * Compares what windows, pages and tables announce with what the game then gives. Most tests share
 * one Wayfarer within a test and reach the features in two ways: by requests through Ask, or by
 * calling a feature directly with a Call that CallAt builds for a chosen time. LogIn does the
 * latter for a login and returns its data as JSON, while the gifts land in Player.present. Tables
 * are dated by Banners or Vortexes before they are read, since their times depend on the day.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What a window or a page announces is what the player then gets, once.</summary>
public sealed partial class PromiseTests
{
    static readonly GameWorld World = Wayfarer.World;
    /// <summary>
    /// The serializer skips public fields unless told otherwise, and the data here are kept in
    /// fields.
    /// </summary>
    static readonly JsonSerializerOptions Fields = new() { IncludeFields = true };

    readonly Wayfarer _one = Wayfarer.As("veteran");

    Player Player => _one.Player;

    /// <summary>
    /// The first group is the last place that a row of the reward page covers, and the second its
    /// number of stones.
    /// </summary>
    [GeneratedRegex("前([0-9]+)名</td><td>精靈石×([0-9]+)")]
    private static partial Regex Prize { get; }

    [Fact]
    public void Each_stamp_brings_the_gift_that_its_sheet_shows()
    {
        for (var day = 0; day < World.LoginBonus.sheet.Length; day++)
        {
            // Old presents must go, or a gift from an earlier day could stand in for a missing
            // one.
            Player.present.Clear();
            var login = LogIn(new LoginBonuses(), Calendar.Week(_one.Now).Next.At(day)).GetProperty("login_bonus");
            var shown = login.GetProperty("crnt_week_items")[login.GetProperty("bonus_idx").GetInt32()].Deserialize<ItemRef[]>(Fields)!;

            // Each gift shown must be among the presents; further presents are allowed.
            Assert.Superset(shown.Select(Name).ToHashSet(), Player.present.Select(static present => Name(present.data)).ToHashSet());
        }
    }

    [Fact]
    public void A_race_pays_each_place_what_its_page_promises()
    {
        var race = Speedruns.EventOf(_one.Now);
        var quest = World.Speedrun.quest_list[0];
        // Maps a place to the stones paid for it. Neighbouring times may share a place or skip
        // some, so not every place gets an entry.
        var paid = new Dictionary<int, long>();
        // From the fastest run down, through all places.
        for (var time = quest.border_time / 2; time < quest.border_time * 3 / 2; time += 10)
        {
            // The run is written straight into the week in which the race began, and the login at
            // the start of the next race pays for it.
            Player.speedrun = new() { times = { [Calendar.Week(race.Start).Number] = new() { [quest.quest_id] = time } } };
            var place = LogIn(new Speedruns(), race.Next.Start).GetProperty("ta_rank_data").GetProperty("rank").GetInt32();
            paid[place] = Player.present[^1].data.val;
        }

        // For a row up to place 10, the last place reached within 10 must get exactly its stones,
        // and the first one reached beyond it fewer.
        var promised = Prize.Matches(new Routes().FindPage("speedrun/reward")!(CallAt(_one.Now))!)
            .Select(static row => (Place: int.Parse(row.Groups[1].Value), Stones: long.Parse(row.Groups[2].Value)));
        // Assert.All passes on an empty list, so a page that the pattern no longer matches has to
        // fail here.
        Assert.NotEmpty(promised);
        // Two who run in nearly the same time leave no run between them.
        Assert.All(promised, prize => Assert.Equal((prize.Stones, true),
            (paid[paid.Keys.Where(place => place <= prize.Place).Max()], paid[paid.Keys.Where(place => place > prize.Place).Min()] < prize.Stones)));
    }

    [Fact]
    public void People_of_the_home_that_a_vortex_names_bring_more_points()
    {
        var table = World.Read("uzuinfo");
        // The lambda hands over this very table, so the dates and the home are written into it and
        // can be read below.
        new Vortexes().Date(World, _one.Now, _ => table);
        var week = Calendar.Week(_one.Now).Number;
        var home = table["uzu"]![0]!["schedule"]!.AsArray().Single(round => (int)round!["schedule_id"]! == week)!["data"]!["home"]!;

        int Points(bool isNative)
        {
            // The comparison of homes is made first and its result compared with isNative, so
            // false musters only people from elsewhere.
            Player.forms[0] = _one.Muster(Player.card.Where(card => card.type == 0 && World.Characters[card.id].home == (int)home == isNative));
            _one.Ask($"/uzu/entry?uzid={table["uzu"]![0]!["uzu_id"]}&scid={week}&st=1&pt=0");
            return JsonDocument.Parse(_one.Ask("/uzu/result?res=1")).RootElement.GetProperty("uzu_result").GetProperty("add_point").GetInt32();
        }

        Assert.True(Points(isNative: true) > Points(isNative: false));
    }

    [Fact]
    public void The_portal_counts_down_to_a_raids_last_battle_and_then_to_its_last_reward()
    {
        var raid = NewRaids.RoundOf(_one.Now);
        int CountsDownTo(int day)
        {
            var tables = new Dictionary<string, JsonNode>();
            // Date asks for its tables by name, and the lambda keeps each one so that the dated
            // portal can be read afterwards.
            new Banners().Date(World, raid.At(day), name => tables[name] = World.Read(name));
            return tables["eventPortal"]["event_portal"]!.AsArray().SelectMany(group => group!["events"]!.AsArray()).SelectMany(entry => entry!["banner"]!.AsArray())
                .Where(banner => (string)banner!["name"]! == "banner_new_raid").Select(banner => (int)banner!["end"]! + 1).Single();
        }

        // The banner's end is its last second, hence the 1 added above. Up to the day before
        // CloseDay it counts down to the close, and from CloseDay on to the next raid's start.
        Assert.Equal([raid.At(NewRaids.CloseDay), raid.At(NewRaids.CloseDay), raid.Next.Start], new[] { 0, NewRaids.CloseDay - 1, NewRaids.CloseDay }.Select(CountsDownTo));
    }

    [Fact]
    public void Every_friend_who_joins_a_search_finds_gold()
    {
        Player.friends = [.. World.People.Keys.Take(2)];
        long Found(int helpers)
        {
            // Puts in a fresh search each time, so that the runs differ only in the number of
            // helpers.
            Player.searches = [new() { explorer_id = 1, location = World.SearchAreas[0].location, interval = 1, card_idx = Player.card[0].idx, helpers = [.. Player.friends.Take(helpers)] }];
            return JsonDocument.Parse(_one.Ask("/explorer/result?explorer_idx=1")).RootElement.GetProperty("help_text").GetProperty("helper_item").GetProperty("val").GetInt64();
        }

        // No helper brings nothing, and two bring twice what one does.
        Assert.Equal((0, 2 * Found(1)), (Found(0), Found(2)));
    }

    [Theory]
    [InlineData("beginner")]
    [InlineData("veteran")]
    [InlineData("teacher")]
    public void A_second_login_of_a_day_brings_nothing(string account)
    {
        var one = Wayfarer.As(account);
        byte[] LogInAgain()
        {
            // Both calls fall on the same new day and draw from equal seeds. The first one starts
            // the day, and the second must leave the saved player unchanged byte for byte.
            Accounts.StartDay(new(World, 1, one.Player, one.Now + Calendar.DaySeconds, static _ => default, new Random(1)), []);
            return Accounts.Save(one.Player);
        }

        Assert.Equal(LogInAgain(), LogInAgain());
    }

    /// <summary>
    /// Tuples compare by value, which the sets of gifts need to find equal ones.
    /// </summary>
    static (ItemKind, int, long) Name(ItemRef item) => (item.type, item.id, item.val);

    [Fact]
    public void Whoever_speaks_of_a_boss_at_home_does_so_on_the_days_of_its_battles()
    {
        var (homes, game) = (World.Read("vignette"), new Dictionary<string, object?>());
        // Only the vignette table is handed over as the object kept here; it receives the dates
        // that are compared below.
        new Banners().Date(World, _one.Now, table => table == "vignette" ? homes : World.Read(table));
        new Raids().TellGame(CallAt(_one.Now), game);
        new NewRaids().TellGame(CallAt(_one.Now), game);

        foreach (var (raid, speaks) in new[] { ("raid", VignetteData.Category.raid), ("new_raid", VignetteData.Category.new_raid) })
        {
            var (told, home) = (JsonSerializer.SerializeToElement(game[raid], Fields), homes["vignette"]!.AsArray().Single(row => (int)row!["v_category"]! == (int)speaks)!);
            // The game is told the first second after the battles, and the home table the last one
            // within them, hence the 1 taken off.
            Assert.Equal((told.GetProperty("main_start").GetInt32(), told.GetProperty("close").GetInt32() - 1), ((int)home["start"]!, (int)home["end"]!));
        }
    }

    JsonElement LogIn(Feature feature, int time)
    {
        var login = new Dictionary<string, object?>();
        feature.OnLogin(CallAt(time), login, isNewDay: true);
        return JsonSerializer.SerializeToElement(login, Fields);
    }

    /// <summary>
    /// The fixed seed gives each call the same random numbers, so a result can be repeated.
    /// </summary>
    Call CallAt(int time) => new(World, 1, Player, time, static _ => default, new Random(1));
}
