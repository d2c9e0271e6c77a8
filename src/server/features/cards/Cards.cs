/*
 * Lets the player widen the card box and feed cards and materials to a character, with selling
 * routed from here too. Grow spends cards and items while it walks the request, adding up
 * experience and a count of what was eaten, then takes gold for that count and hands the
 * experience to Growth. InUse tells it which cards must be spared, and WeekendOf when weekend
 * material may be used. Date writes that same weekend into the tables it is given, so the dates
 * shown and the dates enforced come from one place.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>The card box: selling, making room, and growth.</summary>
public sealed partial class Cards : Feature
{
    /// <summary>
    /// Equal by coincidence: the first is a job type that matches all jobs, the second a number of
    /// cards.
    /// </summary>
    const int AnyJob = 5, RoomStep = 5;

    public const int GoldPerLevel = 100;

    /// <summary>The type of a card that breaks limits; a character's is 0.</summary>
    public const int LimitBreak = 4;

    public override void Map(Routes routes)
    {
        routes.Changes("/card/sell", Sell);
        routes.Changes("/card/extends", MakeRoom);
        routes.Changes("/card/compose", Grow);
    }

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        foreach (var secret in table("charainfo")["hidechara"] as JsonArray ?? [])
            secret!["end_time"] = WeekendOf(now).Start;
        // Their heads are large, and gauges hang lower than they reach.
        foreach (var person in table("charainfo")["charainfo"]!.AsArray().Where(static row => (bool?)row!["is_enemy"] != true))
            person!["hp_offset"] ??= 0.18f;
        // Borrowed music is given back for the last week of every four.
        var loan = Calendar.RoundOf(now, days: 28);
        // The limit lies just before day 21 of the round, so a song is on for 21 days and off for
        // 7.
        foreach (var music in table("soundExData")["sound_ex_data"] as JsonArray ?? [])
            (music!["start"], music["limit"]) = (loan.Start, loan.At(21) - 1);
        // Without weekend material the rows of charalb keep the times they came with.
        if (!world.MaterialCards.Values.Any(static card => card.Row.is_for_weekends))
            return;
        var (start, end) = WeekendOf(now);
        // A row whose start_time is missing or 0 has no period to move, and stays as it is.
        foreach (var row in table("charainfo")["charalb"]!.AsArray().Where(static row => (int?)row!["start_time"] > 0))
            (row!["start_time"], row["end_time"]) = (start, end);
    }

    /// <summary>This week's.</summary>
    static (int Start, int End) WeekendOf(int now) => (Calendar.Week(now).At(5), Calendar.Week(now).At(7));

    /// <summary>Each step makes room for five cards and costs a stone, or some rings; for rings some of the room is set aside.</summary>
    public static void MakeRoom(Call call)
    {
        var (player, user, limits, steps) = (call.Player, call.Player.user, call.World.Constants, call.Int("c", 1));
        // Room that is still set aside for rings; stones must leave it free.
        var forRings = limits.ring_card_limit - user.ringCardMax;
        // At most 999 steps, or 4995 cards, which keeps the products below small.
        call.Require(steps is > 0 and < 1000, Result.WrongFormat);
        if (call.Text("t") == "stone")
        {
            // With a limit of 500, a box of 300 and 50 set aside for rings, stones can buy 150
            // more places, which is 30 steps.
            call.Require(steps * RoomStep <= limits.card_limit - user.cardMax - forRings, Result.CardBoxFull);
            call.Require(user.soulStone >= steps, Result.PurchaseLack);
            Rewards.PayStones(call, steps);
        }
        else
        {
            call.Require(call.Int("ii") == ItemId.Ring, Result.ItemCannotUse);
            call.Require(steps * RoomStep <= forRings, Result.CardBoxFull);
            call.Require(player.Count(ItemId.Ring) >= steps * limits.ring_extend_cnt, Result.PurchaseLack);
            Rewards.PayItem(call, ItemId.Ring, steps * limits.ring_extend_cnt);
            // Rings raise both maxima by the same amount, so what stones may still buy doesn't
            // change.
            user.ringCardMax += steps * RoomStep;
        }
        user.cardMax += steps * RoomStep;
    }

    /// <summary>Feeds a character with others and with materials, for gold. Its like and limit-break cards raise its level cap.</summary>
    public static void Grow(Call call)
    {
        var (player, world) = (call.Player, call.World);
        var card = player.Card(call.Int("ba")) ?? throw new Refusal(Result.InvalidCardIndex);
        call.Require(card.type == 0, Result.InvalidCardIndex);
        call.Answer["success"] = 0;
        if (call.Text("wn") is not null)
        {
            // The other kind of growth is done wholly by Forge; nothing below runs for it.
            Forge.Grow(call, card);
            return;
        }
        var (row, used) = (world.Characters[card.id], InUse(player));
        var (exp, copies) = (0L, 0L);
        // An index that is sent twice feeds one card and is charged once.
        foreach (var idx in call.All("mt").Distinct())
        {
            var food = player.Card(idx) ?? throw new Refusal(Result.InvalidCardIndex);
            // Compared with the card itself, not its id: another copy of the same character is
            // welcome as food.
            call.Require(food != card && !food.locked && !used.Contains(idx), Result.CardInParty);
            Searches.RequireAtHome(call, idx);
            if (food.type == LimitBreak)
                RequireFitting(world.MaterialCards[food.id].Row);
            else
                exp += Worth(world.Levels.food_exp[world.Characters[food.id].rarity - 1] + 1000 * (food.lv - 1), world.Characters[food.id].jobtype);
            // A copy of the character gives experience and a limit break; a limit-break card gives
            // the limit break alone.
            if (food.type == LimitBreak || food.id == card.id)
            {
                // Checked for each such card, because the loop raises the value: at 3 of 4, one
                // more fits and a second is refused.
                call.Require(card.limit_break < row.limit_break, Result.LimitBreakOverflow);
                card.limit_break++;
            }
            copies++;
            // The loop runs over the indices in the request, so the list may shrink meanwhile.
            player.card.Remove(food);
        }
        foreach (var (id, count) in Counted(call, "im"))
        {
            var material = world.CharaMaterials.GetValueOrDefault(id) ?? throw new Refusal(Result.ItemCannotUse);
            Rewards.PayItem(call, id, count);
            // Worth rounds down for one piece before the count multiplies it: 101 for another job
            // gives 80, and ten of them 800, not 808.
            exp += Worth(material.exp, material.jobtype) * count;
            copies += count;
        }
        // A request that feeds nothing is refused here, before gold is taken.
        call.Require(copies > 0 && call.Text("wi") is null, Result.ItemCannotUse);
        // Must come before AddExp, since the price goes by the level before growth: three pieces
        // at level 20 cost 6000.
        Rewards.PayGold(call, copies * card.lv * GoldPerLevel);
        // The sum is a long; the cap makes the cast fit and leaves AddExp space to add to it
        // without overflow.
        Growth.AddExp(world, card, (int)Math.Min(WithCampaign(call, card, exp), int.MaxValue / 2));

        void RequireFitting(MaterialRow bond)
        {
            call.Require(bond.rarity == row.rarity && Suits(bond.jobtype), Result.LimitBreakUnmatched);
            // The end needs no check: the weekend is that of the current week and runs to the
            // week's close.
            call.Require(!bond.is_for_weekends || call.Now >= WeekendOf(call.Now).Start, Result.CardExpired);
            // An empty list means that the card suits any character who passed the checks above.
            call.Require(bond.MadeFor is [] || bond.MadeFor.Contains(card.id), Result.LimitBreakForOthers);
        }

        bool Suits(int job) => job == AnyJob || job == row.jobtype;

        // Another trade's lessons are worth less; the client's preview counts the same.
        long Worth(int full, int job) => Suits(job) ? full : (int)(full * 0.8f);
    }

    public override void Prepare(Call call, PreparedAccount account)
    {
        // The veteran test sits in the filter, so other accounts get an empty sequence and no
        // cards.
        foreach (var (id, _) in call.World.MaterialCards.Where(card => account.is_veteran && card.Value is { List: "charalb", Row.rarity: 3 }))
            Rewards.Give(call.World, call.Player, new() { type = ItemKind.LimitBreak, id = id });
    }

    /// <summary>The cards in parties, the best of each hero, and those lent to others; they can't be given away.</summary>
    static HashSet<long> InUse(Player player) =>
    [
        .. player.forms.Concat(player.towerForms).SelectMany(form => form.Members.Concat(form.Supporters)
            .Concat(player.card.Where(card => card.id == form.hero).OrderByDescending(card => card.lv).Take(1).Select(card => card.idx))),
        .. player.helperMain, .. player.helperSupporters,
    ];

    /// <summary>Counts by item id, as the client sends them.</summary>
    public static IEnumerable<(int Id, long Count)> Counted(Call call, string field)
    {
        // A field that is left out means no items, not a bad request.
        if (call.Text(field) is null)
            yield break;
        foreach (var (key, count) in call.Json<Dictionary<string, long>>(field))
        {
            // Runs lazily: a bad count is refused when the caller's loop reaches it, after the
            // pairs before it were handled.
            call.Require(count > 0, Result.WrongFormat);
            yield return int.TryParse(key, CultureInfo.InvariantCulture, out var id) ? (id, count) : throw new Refusal(Result.WrongFormat);
        }
    }
}
