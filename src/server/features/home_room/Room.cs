/*
 * Runs the day of a player's headquarters and tells the client its state. BeginDay clears
 * residents, hearts and wins when the day changes, so it has to run before anything is counted for
 * the new day. Enter then lets Settle move in those whom Latest names and draw hearts, each backed
 * by ChargeOfHeart of the charge that wins refill. The rank is not stored but worked out from the
 * growth, so OnChange finds new ranks by comparing the player with the state before the request,
 * sends their rewards and calls Tell.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>
/// The headquarters. The player's favourite and the party of the last win live in its main room; the AP of wins become
/// their hearts. Hearts and presents win their affection and light the mirror, and three wins earn the day's coins.
/// </summary>
public sealed partial class Room : Feature
{
    const string WinterRoom = "HQ_Room_MainRoom_Winter";
    const string PresentHelp = "help/about_present_item";
    const int MostResidents = 5, ChargeOfHeart = 40, HeartsOfDay = 3, WinsForGift = 3, BonusOneIn = 5, LongestName = 10;

    public override void Map(Routes routes)
    {
        routes.Changes("/head_quarter/get_home", Enter);
        routes.Changes("/head_quarter/set_direct_beloved_state", TouchHeart);
        routes.Changes("/head_quarter/set_item_beloved_state", GivePresent);
        routes.Changes("/head_quarter/receive_daily_item", GiveDailyCoins);
        routes.Changes("/interior/open_room", Open);
        routes.Page(PresentHelp, ListPresents);
        routes.Reads("/interior/room_namecheck", call => call.Require(IsFitName(call.Text("name")), Result.RoomNameInvalid));
    }

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay) => BeginDay(call);
    /// <summary>
    /// With the present rank as the old one, Tell reports no new ranks and no rise in affection.
    /// </summary>
    public override void TellProgress(Call call) => Tell(call, Rank(call.Player));
    public override void TellAll(Call call) => TellDeeds(call);

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        var (player, home) = (call.Player, call.Player.home);
        if (player.IsInTutorial)
            return;
        // A win can be the first act of a new day; begun any later, the day would wipe this win
        // from the count.
        BeginDay(call);
        home.wins++;
        Charge(call, battle.StaminaSpent());
        // Cards that the player does not own drop out before the slots are counted. The party
        // moves in only when Settle next finds no heart waiting.
        home.party = [.. battle.party.Select(player.Card).OfType<OwnedCard>().Take(Formation.MainSlots).Select(card => card.id)];
    }

    public override void OnChange(Call call, Player before)
    {
        var (player, oldRank) = (call.Player, Rank(before));
        // One request can pass several ranks: growth from 90 to 310 leads from rank 1 to 3, since
        // 100 and 200 points are used up on the way, and the rewards of ranks 2 and 3 are both
        // sent.
        for (var level = oldRank.Level + 1; level <= Rank(player).Level; level++)
            Rewards.Send(player, RoomRank.RewardOf(call.World, level), $"本部Rank{level}的達成報酬");
        // The headquarters' own requests are answered with the room even if nothing in it has
        // changed, others only if something has.
        if (call.Path.StartsWith("/head_quarter/", StringComparison.Ordinal) || Sign(before) != Sign(player))
            Tell(call, oldRank);

        // Holds what the player can change of Tell's answer. The favourite belongs to it because
        // Latest puts it first.
        static string Sign(Player player) => JsonSerializer.Serialize(new { player.home, player.openRooms, player.user.favorite }, Answer.Json);
    }

    public override void Prepare(Call call, PreparedAccount account)
    {
        var player = call.Player;
        // The day has to begin before the wins are set, as it resets them to 0. A later BeginDay
        // on the same day returns at once and keeps them.
        BeginDay(call);
        player.home.party = [.. player.ownedCard.Take(account.residents ?? (account.is_veteran ? MostResidents : Formation.MainSlots))];
        // A veteran can collect the day's coins without another battle.
        player.home.wins = account.is_veteran ? WinsForGift : 0;
        foreach (var present in call.World.Presents.Where(row => row.grade == 1 && !account.is_veteran))
            player.item.TryAdd(present.item_id, 3);
    }

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        if (BoomItem(world, now) is { } item && Calendar.Week(now) is var week)
            table("beloved_item")["boom_beloved_item_info"] = new JsonArray(new JsonObject { ["item_id"] = item, ["start"] = week.Start, ["end"] = week.End });
        // December of the current year in UTC, up to its last second.
        var december = new DateTimeOffset(DateTimeOffset.FromUnixTimeSeconds(now).Year, 12, 1, 0, 0, 0, TimeSpan.Zero);
        table("head_quarters_prefab")["head_quarters_prefab"] = new JsonArray(new JsonObject
        {
            ["prefab"] = WinterRoom, ["start"] = december.ToUnixTimeSeconds(), ["end"] = december.AddMonths(1).ToUnixTimeSeconds() - 1,
        });
    }

    /// <summary>The ranks that this reaches are rewarded when the request is through.</summary>
    public static void Grow(Call call, int points) => call.Player.home.growth += points;

    public static int RankOf(Call call) => Rank(call.Player).Level;
    public static bool IsOpen(Call call, int room) => call.Player.openRooms.Contains(room);

    /// <summary>Up to ten letters, none of them a picture or one that steers the text.</summary>
    public static bool IsFitName(string? name) => name is { Length: > 0 and <= LongestName } && !string.IsNullOrWhiteSpace(name) && name.All(letter =>
        char.GetUnicodeCategory(letter) is not (UnicodeCategory.Surrogate or UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.PrivateUse
            or UnicodeCategory.OtherSymbol or UnicodeCategory.NonSpacingMark or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator));

    /// <summary>The client reads the room's days off the calendar that it shows, which is an hour behind the logins'.</summary>
    static int DayOf(int time) => Calendar.Day(time - Calendar.Hour);

    static void BeginDay(Call call)
    {
        var home = call.Player.home;
        // Makes repeated calls on one day harmless, so that each handler may call this without
        // asking whether another has.
        if (home.day == DayOf(call.Now))
            return;
        (home.day, home.wins, home.residents, home.hearts) = (DayOf(call.Now), 0, [], []);
        // Lifts the charge to at least 3 * 40 = 120, enough for three hearts; a larger rest from
        // the day before is kept, not added to.
        home.charge = Math.Max(home.charge, HeartsOfDay * ChargeOfHeart);
    }

    static void Charge(Call call, int ap) => call.Player.home.charge = Math.Min(call.Player.home.charge + ap, call.World.Constants.head_quarters_max_charge_ap);

    /// <summary>
    /// The favourite is put first so that it is never the one cut off by the limit. Cards no longer
    /// owned are dropped, and the sorting comes last, since it loses that precedence.
    /// </summary>
    static List<int> Latest(Player player) =>
        [.. player.home.party.Prepend(player.user.favorite).Where(player.ownedCard.Contains).Distinct().Take(MostResidents).Order()];

    /// <summary>Nobody leaves who still waits to be touched. When the last heart is gone, the newcomers move in and new hearts are drawn.</summary>
    static void Settle(Call call)
    {
        var home = call.Player.home;
        if (home.hearts.Count > 0)
            return;
        home.residents = Latest(call.Player);
        // The shuffle decides who gets a heart when the charge does not reach for all: with 130
        // left, 130 / 40 = 3 of five residents do. Below 40 nobody does, and the next call draws
        // again. The charge itself is only paid when a heart is touched.
        home.hearts = [.. home.residents.OrderBy(_ => call.Random.Next()).Take(home.charge / ChargeOfHeart)];
    }

    static void Enter(Call call)
    {
        call.Require(!call.Player.IsInTutorial, Result.RoomNotOpen);
        // Clearing yesterday's hearts first is what lets Settle change the residents.
        BeginDay(call);
        Settle(call);
        Interior.Tell(call);
    }

    static void GiveDailyCoins(Call call)
    {
        var home = call.Player.home;
        call.Require(home.day == DayOf(call.Now), Result.RoomDayChanged);
        // The time of the last gift is compared by the room's day, so the coins are given once a
        // day however many wins follow.
        call.Require(home.wins >= WinsForGift && DayOf(home.lastGift) != home.day, Result.RoomConditionUnmet);
        home.lastGift = call.Now;
        var coins = Rank(call.Player).DailyCoins;
        // The doubling happens inside the answer and also holds for the gift below. Rank 3 gives
        // 120 coins, or 240 with the bonus; the pass multiplies only what is given, not the number
        // told here.
        if (call.Random.Next(BonusOneIn) == 0)
            call.Answer.Add(NodeType.HomeBonus, Proc.Replace, new { cnt = coins *= 2 });
        Rewards.GiveItem(call, ItemId.RoomCoin, coins * (IsVip(call) ? call.World.Constants.vip_hq_dailycoin : 1));
    }

    static void Open(Call call)
    {
        var room = call.Int("rid");
        call.Require(call.World.Constants.hq_req_room.TryGetValue(room, out var needed), Result.RoomUndefined);
        call.Require(call.Player.ownedCard.Count >= needed, Result.RoomConditionUnmet);
        // Add opens the room and is false for one already open, so it has to stay the last check.
        call.Require(call.Player.openRooms.Add(room), Result.RoomAlreadyOpen);
    }

    static RoomRank Rank(Player player) => RoomRank.Of(player.home.growth);
    static bool IsVip(Call call) => call.Player.plans.GetValueOrDefault(PlanRow.Pass)?.FullDays().Contains(call.Now) ?? false;

    /// <param name="oldRank">What the ranks since then have brought is told too.</param>
    static void Tell(Call call, RoomRank oldRank)
    {
        var (player, home, rank) = (call.Player, call.Player.home, Rank(call.Player));
        // The hearts in "hl" are those the charge could pay for, or 0 if there is nobody to have
        // them. The ranks gained are those above the old one: from 1 to 3, the range starts at 2
        // and counts 2. Max keeps that count from going below zero, which Range would refuse.
        call.Answer.Add(NodeType.Home, Proc.Replace, new
        {
            cid = home.residents, req_item_id = home.residents.Select(cid => WishOf(call, cid)), latest_cid = Latest(player),
            heart = home.hearts, hl = Latest(player).Count + home.hearts.Count > 0 ? home.charge / ChargeOfHeart : 0, charge_ap = home.charge,
            universe_gauge = home.gauge, quest_id = home.quests, xwr_fail_cnt = home.xwrFails, is_xwr_quest = home.isXwr ? 1 : 0,
            quest_clear_cnt = home.wins, last_receive_time = home.lastGift, daily_coin_num = rank.DailyCoins, open_room = player.openRooms,
            lv = rank.Level, growth_pt = home.growth, disp_growth_pt = rank.Points, next_growth_pt = rank.Border,
            diff_beloved_pt = rank.AffectionBonus - oldRank.AffectionBonus,
            rankup_reward = Enumerable.Range(oldRank.Level + 1, Math.Max(0, rank.Level - oldRank.Level)).Select(Reward),
            next_rank_reward = rank.IsHighest ? null : Reward(rank.Level + 1),
        });

        object Reward(int lv) => new { id = lv, lv, reward = RoomRank.RewardOf(call.World, lv) };
    }
}
