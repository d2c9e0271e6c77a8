/*
 * Runs the tower's seasons: tickets, opening hours and the state the client sees. Accept has to
 * come first in a season, since it replaces the player's climb; Open and AddTicket go through
 * Running, which refuses a climb of another season. Both check, then pay, then grant, and end with
 * Tell, which sends the whole climb anew. Date writes the seasons into the client's table by the
 * same SeasonOf that the server's checks use, so both sides agree on the numbers.
 */
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>The tower begins anew every two weeks. It is open to all for twelve days; in the last two a key or a stone opens it for some hours.</summary>
public sealed partial class Tower : Feature
{
    /// <summary>
    /// ByStone and ByItem are the values of "type" in a request. SkipMax caps the skipped floors
    /// however far the player came.
    /// </summary>
    const int SeasonDays = 14, FreeDays = 12, FirstDay = 3, SeasonsInTable = 26, TicketsForKey = 1, ByStone = 0, ByItem = 1, SkipMax = 3;

    public static Round SeasonOf(int now) => Calendar.RoundOf(now, SeasonDays, FirstDay);

    /// <summary>This season's.</summary>
    public static int FloorsWon(Call call, bool isHard) => call.Player.climb is var climb && climb.season != SeasonOf(call.Now).Number ? 0
        : climb.In(isHard) is { cleared: false } ladder ? ladder.bestFloor : call.World.Tower.Slots(isHard).Length;

    public override void Map(Routes routes)
    {
        routes.Changes("/tower/accept", Accept);
        routes.Changes("/tower/recheck", Recheck);
        routes.Changes("/tower/open", Open);
        routes.Changes("/tower/add_ticket", AddTicket);
        routes.Changes("/tower/skip", Skip);
        routes.Reads("/user/tower_help", call => People.ListHelpers(call, NodeType.TowerHelpers));
        routes.Reads("/friend/tower_help", call => People.ListFriends(call, NodeType.TowerFriends));
        routes.Page("tower/total", PointsPage);
        // The normal and the hard tower share their handlers. A foreach variable is new in each
        // pass, so every lambda keeps its own isHard.
        foreach (var (name, isHard) in new[] { ("tower", false), ("ex_tower", true) })
        {
            routes.Changes($"/{name}/entry", call => Enter(call, isHard));
            routes.Changes($"/{name}/result", call => Finish(call, isHard));
            routes.Changes($"/{name}/retire", call => Retire(call, isHard));
            routes.Page($"{name}/reward", call => RewardsPage(call, isHard));
            routes.Page($"{name}/record", call => RecordPage(call, isHard));
        }
    }

    /// <summary>A year of seasons at once, so that the table doesn't change under a player whose season ends during a battle.</summary>
    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        // A world without a tower keeps its empty table.
        if (table("towerinfo")["tower"] is not JsonArray { Count: > 0 } seasons)
            return;
        // The first row is taken before the array is cleared below. It is cloned for each season,
        // because a JsonNode can have only one parent.
        var (pattern, season) = (seasons[0]!, SeasonOf(now));
        // Integer division finds the block of 26 seasons, and one more is listed on either side.
        // Season 60 gives 60 / 26 * 26 - 1 = 51, so the 28 rows run from 51 to 78, and they are
        // the same for seasons 52 to 77.
        var first = season.Number / SeasonsInTable * SeasonsInTable - 1;
        while (season.Number > first)
            season = season.Previous;
        for (seasons.Clear(); seasons.Count < SeasonsInTable + 2; season = season.Next)
        {
            var row = pattern.DeepClone();
            row["tower_id"] = season.Number;
            row["start"] = season.Start;
            row["end"] = season.End;
            row["free"] = season.Start;
            // The last second of the free days, in step with IsOpen.
            row["close"] = season.At(FreeDays) - 1;
            seasons.Add(row);
        }
    }

    public override IEnumerable<string> Bundles(GameWorld world) =>
        world.Tower.stage.SelectMany(floor => floor.quest_list).Where(quest => quest.icon != "").Select(quest => "Card_Icon/" + quest.icon);

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        if (isNewDay)
            RefillTickets(call);
    }

    /// <summary>
    /// A climb of an older season stays untold until Accept has replaced it.
    /// </summary>
    public override void TellAll(Call call)
    {
        if (call.Player.climb.season == SeasonOf(call.Now).Number)
            Tell(call);
    }

    public override void Prepare(Call call, PreparedAccount account)
    {
        var player = call.Player;
        // Accept later carries this into reachedBefore as 4, and SkipFloor then gives min(4, 3) =
        // 3.
        if (account.is_veteran)
            player.climb.normal.bestFloor = SkipMax + 1;
        foreach (var members in account.tower_parties)
        {
            player.towerForms.Add(new());
            // Parties hold a card's idx, not its character id. The cards must already be in
            // player.card, or First throws.
            Array.ConvertAll(members, cid => player.card.First(card => card.id == cid).idx).CopyTo(player.towerForms[^1].main, 0);
        }
    }

    /// <summary>
    /// Lifts the tickets to the initial count but never lowers them: with an initial count of 5, 2
    /// become 5 and 8 stay 8.
    /// </summary>
    static void RefillTickets(Call call) => call.Player.user.tower_ticket = Math.Max(call.Player.user.tower_ticket, call.World.Tower.info.tower_ticket_init);

    static void Accept(Call call)
    {
        var (player, season) = (call.Player, SeasonOf(call.Now).Number);
        call.Require(call.World.Tower.tower.Length > 0, Result.TowerNotFound);
        call.Require(call.Int("twid") == season, Result.TowerEnded);
        call.Require(player.user.lv >= call.World.Tower.info.tower_play_border_lv, Result.TowerRankTooLow);
        // A repeated call in the same season skips this and only tells the state, so it brings no
        // second refill.
        if (player.climb.season != season)
        {
            // reachedBefore comes from the normal ladder of the climb being replaced, even if that
            // is several seasons old. The hard ladder has no part in it.
            player.climb = player.Turn("tower", player.climb.season, player.climb, season, () => new() { season = season, reachedBefore = player.climb.normal.bestFloor });
            RefillTickets(call);
        }
        Tell(call);
    }

    /// <summary>Also after the season's end, since its last battle is still to be shown.</summary>
    static void Recheck(Call call)
    {
        // Comes before Tell, so that the answer already shows the ladder restarted.
        LoseOpenBattle(call.Player);
        Parties.TellTowerDeck(call);
        Tell(call);
    }

    static void LoseOpenBattle(Player player)
    {
        foreach (var ladder in new[] { player.climb.normal, player.climb.hard }.Where(ladder => ladder.status == Ladder.Status.InBattle))
            ladder.Restart();
        // isHardTower is null for a battle outside the tower, and such a battle is kept.
        if (player.battle?.isHardTower is not null)
            player.battle = null;
    }

    static void Open(Call call)
    {
        var (climb, rules) = (Running(call), call.World.Tower.info);
        // Refused while the tower is open, be it by the free days or by hours already bought, so
        // hours can't be bought here in advance.
        call.Require(!IsOpen(call) && call.Int("type") is ByStone or ByItem, Result.TowerUnknownOpenItem);
        // Paid before anything is granted: if the payment is refused, hours and tickets stand as
        // they were.
        Pay(call, rules.tower_open_use_stone);
        climb.closeTime = call.Now + rules.recover_open_time;
        AddTickets(call, rules.tower_open_add_ticket);
        Tell(call);
    }

    static void AddTicket(Call call)
    {
        var (climb, rules) = (Running(call), call.World.Tower.info);
        call.Require(IsOpen(call), Result.TowerClosed);
        call.Require(call.Int("type") is ByStone or ByItem && call.Player.user.tower_ticket < rules.tower_ticket_max, Result.TowerUnknownTicketItem);
        Pay(call, rules.recover_ticket_use_stone);
        // A key also renews the hours. They count from now and aren't added to what is left, so
        // with one hour left and a span of three the tower closes in three, not four. Stones buy
        // tickets only.
        if (call.Int("type") == ByItem)
            climb.closeTime = call.Now + rules.recover_open_time;
        AddTickets(call, call.Int("type") == ByItem ? TicketsForKey : rules.recover_ticket);
        Tell(call);
    }

    /// <summary>
    /// Whatever isn't ByStone is paid with keys, so callers must have checked "type" before. The
    /// stones' price depends on the caller, the price in keys is the same for both.
    /// </summary>
    static void Pay(Call call, int stones)
    {
        if (call.Int("type") == ByStone)
        {
            Rewards.PayStones(call, stones);
            return;
        }
        // The item named must be the tower key itself; holding enough keys while naming another
        // item is refused.
        call.Require(call.Int("item_id") == ItemId.TowerKey && call.Player.Count(ItemId.TowerKey) >= call.World.Tower.info.tower_open_use_key, Result.TowerNoKey);
        Rewards.PayItem(call, ItemId.TowerKey, call.World.Tower.info.tower_open_use_key);
    }

    /// <summary>
    /// What goes over the maximum is lost: 4 tickets and 3 more, with a maximum of 5, make 5.
    /// </summary>
    static void AddTickets(Call call, int count) => call.Player.user.tower_ticket = Math.Min(call.Player.user.tower_ticket + count, call.World.Tower.info.tower_ticket_max);

    /// <summary>
    /// Two things are asked: that the player has accepted this season, and that the request means
    /// it too. A request without "twid" passes the second, as the current season is the default.
    /// </summary>
    static Climb Running(Call call)
    {
        var (climb, season) = (call.Player.climb, SeasonOf(call.Now).Number);
        call.Require(climb.season == season && call.Int("twid", season) == season, Result.TowerEnded);
        return climb;
    }

    /// <summary>
    /// The free days hold for all players, closeTime only for this one, up to and including its
    /// second. It lies in the climb, so a new season starts without bought hours.
    /// </summary>
    static bool IsOpen(Call call) => SeasonOf(call.Now).DayOf(call.Now) < FreeDays || call.Now <= call.Player.climb.closeTime;

    /// <summary>The first floor that can't be skipped.</summary>
    static int SkipFloor(Climb climb) => climb.normal.cleared ? SkipMax : Math.Min(climb.reachedBefore, SkipMax);

    static void Tell(Call call)
    {
        var climb = call.Player.climb;
        var node = new Dictionary<string, object>
        {
            ["tower_id"] = climb.season, ["uid"] = call.Uid, ["point"] = climb.point, ["close_time"] = climb.closeTime,
            ["before_max_floor"] = climb.reachedBefore, ["skip_floor"] = SkipFloor(climb),
        };
        // Both ladders go into one node, the hard one under "ex_" names. The arrival quest is the
        // best one only while the player stands on the best floor: with a record of floor 2, quest
        // 3, standing at floor 2, quest 0 tells 3, but standing at floor 1, quest 4 tells 4.
        foreach (var (ex, at) in new[] { ("", climb.normal), ("ex_", climb.hard) })
        {
            (node[$"{ex}floor"], node[$"{ex}quest"], node[$"{ex}status"], node[$"{ex}cleared"]) = (at.floor, at.quest, at.status, at.cleared);
            (node[$"{ex}use_cids"], node[$"max_{ex}floor"], node[$"arrival_{ex}quest"]) = (at.used, at.bestFloor, at.floor == at.bestFloor ? at.bestQuest : at.quest);
            (node[$"record_{ex}floor"], node[$"record_{ex}quest"]) = (at.bestFloor, at.bestQuest);
            (node[$"record_{ex}wave"], node[$"record_max_{ex}wave"]) = (at.bestWave, at.bestWaves);
        }
        call.Answer.Add(NodeType.Tower, Proc.Replace, node);
    }
}
