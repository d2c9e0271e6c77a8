using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Web;
using Veylorn.Server;
using static Veylorn.Server.RoomLayout;

namespace Veylorn.Tests;

/// <summary>An update may take a row away that players have something of, and a later one may bring it back.</summary>
public sealed class WorldUpdateTests : IClassFixture<WorldUpdateTests.LargerWorld>
{
    /// <summary>One number for all that comes and goes, but for the other kinds of cards.</summary>
    const int Lost = 998800, Bond = Lost + 1, WeaponCard = Lost + 2;

    /// <summary>The sample world with some more rows, each like another.</summary>
    public sealed class LargerWorld : IDisposable
    {
        readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;

        public LargerWorld()
        {
            foreach (var folder in Directory.GetDirectories(WorldTests.Folder, "*", SearchOption.AllDirectories))
                Directory.CreateDirectory(Copied(folder));
            foreach (var file in Directory.GetFiles(WorldTests.Folder, "*", SearchOption.AllDirectories))
                File.Copy(file, Copied(file));
            Add("charainfo", "cid", Lost, 1001, static table => table["charainfo"]);
            Add("charainfo", "id", Bond, 81001, static table => table["charalb"]);
            Add("weaponlist", "id", WeaponCard, 96041, static table => table["evolve"]);
            Add("questdigest", "quest_id", Lost, 529102, static table => table["questdigest"]![4]);
            Add("honor", "phrase_id", Lost, 1, static table => table["info_list"]!["phrase_list"]);
            Add("explorerlocation", "location", Lost, 1, static table => table["explorer_location"]);
            Add("casinoinfo", "deck_id", Lost, 1, static table => table["high_and_low"]);
            Add("uzuinfo", "uzu_id", Lost, 1, static table => table["uzu"]);
            Add("play/vortexes", "uzu_id", Lost, 1, static table => table);
            Add("play/people", "uid", Lost, 9000004, static table => table);
            Rows = new(_folder);

            string Copied(string path) => Path.Combine(_folder, Path.GetRelativePath(WorldTests.Folder, path));
        }

        public GameWorld Rows { get; }

        public void Dispose() => Directory.Delete(_folder, recursive: true);

        void Add(string table, string key, int id, int like, Func<JsonNode, JsonNode?> list)
        {
            var file = Path.Combine(_folder, table + ".json");
            var json = JsonNode.Parse(File.ReadAllText(file))!;
            var row = list(json)!.AsArray().Single(row => (int)row![key]! == like)!.DeepClone();
            row[key] = id;
            list(json)!.AsArray().Add(row);
            File.WriteAllText(file, json.ToJsonString());
        }
    }

    /// <summary>What names a row, and what the player must have again when it is back: null for what a login ends.</summary>
    static readonly Dictionary<string, (Action<Call> Give, Func<Player, object?> Has)> Cases = new()
    {
        ["card"] = (at => Growth.AddCard(at.World, at.Player, Lost), at => (at.card.Count(card => card.id == Lost), at.ownedCard.Count(cid => cid == Lost))),
        ["limit-break card"] = (at => Give(at, ItemKind.LimitBreak, Bond), at => at.card.Count(card => card.id == Bond)),
        ["loose runes"] = (at => at.Player.looseRunes = new(Growth.AddCard(at.World, at.Player, Lost).idx, 0, [at.World.Runes.Keys.First()], null),
            at => at.looseRunes!.slot),
        ["weapon card"] = (at => Give(at, ItemKind.Weapon, WeaponCard), at => at.weaponItem[WeaponCard]),
        ["present"] = (at => Rewards.Send(at.Player, new() { type = ItemKind.Card, id = Lost }, ""), at => at.present.Count(one => one.data.id == Lost)),
        ["words in a present"] = (at => Rewards.Send(at.Player, new() { type = ItemKind.HonorPhrase, id = Lost }, ""),
            at => at.present.Count(one => one.data.id == Lost)),
        ["quest"] = (at => Quests.Offer(at.World, at.Player, Lost), at => at.quest[Lost].id),
        ["friend"] = (at => at.Player.friends.Add(Lost), at => at.friends),
        ["friend's request"] = (at => at.Player.offered.Add(Lost), at => at.offered.Count(uid => uid == Lost)),
        ["teacher"] = (at => at.Player.bonds.teacher = BondOf(at), at => at.bonds.teacher!.uid),
        ["student"] = (at => at.Player.bonds.students.Add(BondOf(at)), at => at.bonds.students.Single().uid),
        ["new student"] = (at => at.Player.bonds.established.Add(Lost), at => null),
        ["student who left"] = (at => at.Player.bonds.reset.Add(Lost), at => null),
        ["teacher who left"] = (at => (at.Player.bonds.formerTeacher, at.Player.bonds.isLeftByTeacher) = (Lost, true), at => null),
        ["thanks"] = (at => at.Player.bonds.thanks.Add(new(Lost, [], null)), at => null),
        ["cheer"] = (at => at.Player.bonds.cheers.Add(new(Lost, [], null)), at => null),
        ["battle in a vortex"] = (at => at.Player.battle = new() { vortex = new(Lost, 1, 1) }, at => null),
        ["card game"] = (at => at.Player.cardRun = new() { deck = Lost, wins = 1 }, at => null),
        ["card game with fewer rungs"] = (at => at.Player.cardRun = new() { deck = 1, wins = 99 }, at => null),
        ["search's place"] = (at => at.Player.searches.Add(SearchOf(at, Lost, at.Player.forms[0].main[0])), at => at.searches.Single().location),
        ["search's character"] = (at => at.Player.searches.Add(SearchOf(at, 1, Growth.AddCard(at.World, at.Player, Lost).idx)),
            at => at.searches.Single().location),
        ["search's helper"] = (at => at.Player.searches.Add(SearchOf(at, 1, 0)), at => null),
        ["total war's foes"] = (at => at.Player.war = new() { round = TotalWar.Week(at.Now).Number, today = new() { day = 2, board = [99, 99, 99] } },
            at => null),
    };

    public static TheoryData<string> Names => [.. Cases.Keys];

    static readonly Routes Routes = new();

    readonly GameWorld _larger;
    Player _player;
    /// <summary>The second day of a week.</summary>
    int _now = 1_767_668_400;

    public WorldUpdateTests(LargerWorld larger)
    {
        (_larger, _player) = (larger.Rows, Growth.NewPlayer(Wayfarer.World, _now));
        Wayfarer.World.Prepared("captain").Apply(CallIn(Wayfarer.World));
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void What_the_world_has_lost_is_in_nobodys_way_and_comes_back_with_it(string what)
    {
        var (give, has) = Cases[what];
        give(CallIn(_larger));
        var before = has(_player);

        Assert.DoesNotContain("9988", PlayIn(Wayfarer.World));
        PlayIn(Wayfarer.World);
        LogIn(_larger);

        Assert.Equal(before ?? has(_player), has(_player));
        Assert.Null(_player.aside);
    }

    [Fact]
    public void A_team_is_together_again_unless_the_player_has_made_another()
    {
        var gone = Growth.AddCard(_larger, _player, Lost).idx;
        long[] others = [.. _player.card.Take(4).Select(static card => card.idx)];
        Formation Team() => new() { main = [gone, others[1], others[2], -1], supMain = [others[3], -1, -1, -1], hero = -1 };
        _player.forms = [Team(), Team(), new() { main = [others[1], -1, -1, -1], supMain = [gone, -1, -1, -1] }, new() { main = [gone, -1, -1, -1] }];
        var before = Members();

        PlayIn(Wayfarer.World);
        Assert.Equal([[others[1], others[2]], [others[1], others[2]], [others[1]], [others[0]]], Members());
        _player.forms[1].sub[0] = others[0];
        var changed = Members()[1];
        PlayIn(Wayfarer.World);
        PlayIn(_larger);
        PlayIn(Wayfarer.World);
        LogIn(_larger);

        Assert.Equal([before[0], changed, before[2], before[3]], Members());
        Assert.Single(_player.card, card => card.id == Lost);

        long[][] Members() => [.. _player.forms.Select(static form => form.Members.Concat(form.Supporters).ToArray())];
    }

    [Fact]
    public void A_team_whose_supporter_was_sold_meanwhile_stays_as_it_is()
    {
        var (gone, sold) = (Growth.AddCard(_larger, _player, Lost), Growth.AddCard(_larger, _player, 1001));
        _player.forms = [new() { main = [_player.card[0].idx, gone.idx, -1, -1], supMain = [-1, sold.idx, -1, -1] }];

        LogIn(Wayfarer.World);
        Ask(Wayfarer.World, $"/card/sell?c={sold.idx}");
        LogIn(_larger);

        Assert.All(_player.forms[0].Members.Concat(_player.forms[0].Supporters), idx => Assert.NotNull(_player.Card(idx)));
    }

    /// <summary>They were counted by smaller tables, or by larger ones.</summary>
    [Fact]
    public void Wheels_and_vortexes_go_on_after_they_were_changed()
    {
        const int TimeAttack = 512331;
        _player.user.lv = Vortexes.OpenRank;
        Quests.Offer(_larger, _player, TimeAttack);
        _player.quest[TimeAttack].casino_pay_out = new() { ["copper"] = [1] };
        _player.vortexes[1] = new() { uzu_id = 1, last_schedule_id = Calendar.Week(_now).Number, lap = 99, total_lap = 99, soul_lap = 99, total_soul_lap = 99 };

        _player.battle = new() { quest = TimeAttack };
        new Casino().OnWin(CallIn(_larger), _player.battle, []);
        Ask(_larger, $"/uzu/entry?uzid=1&scid={Calendar.Week(_now).Number}&st=1&pt=0");
        Ask(_larger, "/uzu/result?res=1");

        Assert.Equal(2, _player.quest[TimeAttack].casino_pay_out!["copper"].Sum());
        Assert.Equal(1, _player.vortexes[1].clear_list[0]);
    }

    [Fact]
    public void A_full_mirror_whose_anomalies_are_gone_shows_others()
    {
        (_player.home.gauge, _player.home.quests) = (_larger.Constants.universe_quest_gauge_max, [Lost]);

        LogIn(Wayfarer.World);

        Assert.All(_player.home.quests, id => Assert.Contains(id, Wayfarer.World.Quests));
    }

    [Fact]
    public void A_room_can_be_furnished_though_its_resident_is_gone()
    {
        Growth.AddCard(_larger, _player, Lost);
        _player.openRooms.Add(2);
        Entry[] plain = [new() { gid = 4001, id = 1, pl = Place.Wall }, new() { gid = 5001, id = 1, pl = Place.Floor }];
        _player.layouts[2] = new() { data = new() { b1 = new() { no = 2, ch = [Lost], array = plain } } };
        var layout = Uri.EscapeDataString(JsonSerializer.Serialize(_player.layouts[2].data, Veylorn.Server.Answer.Json));

        LogIn(Wayfarer.World);
        Ask(Wayfarer.World, "/interior/set_interior_allocation?rid=2&data=" + layout);

        Assert.Equal([Lost], _player.layouts[2].data.b1.ch!);
    }

    [Fact]
    public void Cards_know_what_their_characters_know_by_now_and_forget_nothing_that_was_bought()
    {
        const int Taught = 1014;
        var abilities = Wayfarer.World.Characters[Taught].skillid;
        var (bought, drawn) = (Growth.AddCard(_larger, _player, Taught), Growth.AddCard(_larger, _player, Taught));
        (bought.skillid, drawn.skillid) = (abilities, [abilities[0], 998]);

        LogIn(Wayfarer.World);

        var lesson = Wayfarer.World.Lessons[Taught].Single().append_skill!.idx;
        Assert.Equal([abilities, [.. abilities.Where((_, at) => at != lesson)]], _player.card.TakeLast(2).Select(static card => card.skillid!));
    }

    void LogIn(GameWorld world)
    {
        _player = Accounts.Read(Accounts.Save(_player));
        _now += Calendar.DaySeconds;
        Accounts.StartDay(CallIn(world), []);
    }

    /// <summary>A day with all that the game asks for after a login, and a battle.</summary>
    /// <returns>All that it was told.</returns>
    string PlayIn(GameWorld world)
    {
        LogIn(world);
        string[] urls =
        [
            .. _player.searches.Select(static _ => "/explorer/result?explorer_idx=1"), .. _player.present.Select(static present => $"/present/recv?p={present.idx}"),
            "/user/all_data", "/user/data", "/user/book", "/tmp", "/friend/list", "/friend/offered", "/explorer/list", "/present/list",
            "/quest/entry?type=4&qid=510201&pt=0", "/quest/result?qid=510201&res=1",
        ];
        return string.Join('\n', urls.Select(url => Ask(world, url)));
    }

    string Ask(GameWorld world, string url)
    {
        var call = CallIn(world, url);
        (Routes.FindReader(call.Path) ?? Routes.Find(call.Path))(call);
        return Encoding.UTF8.GetString(call.Answer.ToBytes());
    }

    Call CallIn(GameWorld world, string url = "")
    {
        var query = HttpUtility.ParseQueryString(url[(url.IndexOf('?') + 1)..]);
        return new(world, 1, _player, _now, name => query.GetValues(name), new(1)) { Path = url.Split('?')[0] };
    }

    static void Give(Call call, ItemKind type, int id) => Rewards.Give(call.World, call.Player, new() { type = type, id = id });

    static Bond BondOf(Call call) => new() { uid = Lost, since = Calendar.Day(call.Now), lv = 5, fought = call.Now, cheered = call.Now };

    static Search SearchOf(Call call, int location, long card) => new() { explorer_id = 1, location = location, interval = 1, card_idx = card, helpers = [Lost] };
}
