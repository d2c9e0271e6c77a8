/*
 * Turns five weapon cards and some gold into one new card, up to ten times in one request. Compose
 * checks the event number, the opening and the mix, takes the payment, and then picks the result:
 * a recipe of the running event, else a lasting recipe, else a draw. Events follow a fixed cycle
 * of rounds from RoundAt; Date writes the current round into the client's table, and Compose
 * expects that same number back. Prices and recipes come from AlchemyRules.
 */
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>Five weapon cards become one: the card of a recipe, or for any other mix one that is drawn.</summary>
public sealed class Alchemy : Feature
{
    const int Materials = 5, MostAtOnce = 10, OpeningRank = 50, OpeningQuest = 211115, BestRarity = 5;
    const int BestEffect = 1, PlainEffect = 16;
    const int RoundDays = 28, EventDays = 21, VeteransStock = 15;

    public override void Map(Routes routes) => routes.Changes("/weapon/compose", Compose);

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        if (world.AlchemyEvent is null)
            return;
        var (row, round) = (table("weaponcomposeevent")["weapon_compose_event"]![0]!, RoundAt(now));
        (row["event_id"], row["start"], row["end"]) = (round.Number, round.Start, round.At(EventDays));
    }

    public override void Prepare(Call call, PreparedAccount account)
    {
        foreach (var card in call.World.AlchemyCards.Values.Where(card => account.is_veteran && card.material == 1))
            Rewards.Give(call.World, call.Player, new() { type = ItemKind.Weapon, id = card.id, val = VeteransStock });
    }

    /// <summary>An event runs in each, and then rests until the next.</summary>
    public static Round RoundAt(int now) => Calendar.RoundOf(now, RoundDays);

    /// <summary>
    /// Null during the last 7 of a round's 28 days, and also when the world has no event.
    /// </summary>
    static AlchemyRules? RunningEvent(GameWorld world, int now) => now < RoundAt(now).At(EventDays) ? world.AlchemyEvent : null;

    static void Compose(Call call)
    {
        var (world, player, running, count) = (call.World, call.Player, RunningEvent(call.World, call.Now), call.Int("c", 1));
        // Sorted, because ResultOf compares the mix with sorted materials place by place.
        int[] mix = [.. call.All("wia").Select(id => (int)id).Order()];
        var (named, current) = (call.Int("eid"), running is null ? 0 : RoundAt(call.Now).Number);
        // The client must name the round it was shown, or 0 for none, so nobody pays under rules
        // that have changed. Naming 12 when none runs means finished, 0 while 13 runs means
        // started, and 12 while 13 runs means changed.
        call.Require(named == current, current == 0 ? Result.AlchemyFinished : named == 0 ? Result.AlchemyEventStarted : Result.AlchemyEventChanged);
        call.Require(running?.collabo?.border_quest_check == true || IsOpen(world, player), Result.AlchemyNotOpen);
        // Every id must be a known card before this point is passed, since the lookups of rarity
        // below would throw on others.
        call.Require(mix.Length == Materials && count is >= 1 and <= MostAtOnce && mix.All(world.AlchemyCards.ContainsKey), Result.WrongFormat);

        call.Times = count;
        foreach (var id in mix)
            Rewards.PayWeaponCards(call, id, count);
        // The event's price for a rarity counts only if it is above 0; otherwise the lasting price
        // applies.
        var gold = (long)count * mix.Select(id => world.AlchemyCards[id].rarity)
            .Sum(rarity => running?.GoldOf(rarity) is > 0 and var price ? price : world.AlchemyRules.GoldOf(rarity));
        Rewards.PayGold(call, gold);

        var ofEvent = running?.ResultOf(mix, call.Now);
        var ofRecipe = ofEvent ?? world.AlchemyRules.ResultOf(mix, call.Now);
        // A recipe gives the same card every time, while without one each of the count is drawn
        // anew. The array fixes the draws, so the gifts and the answer below speak of the same
        // cards.
        int[] made = [.. Enumerable.Range(0, count).Select(_ => ofRecipe ?? Draw(call, mix))];
        foreach (var id in made)
            Rewards.Give(world, player, new() { type = ItemKind.Weapon, id = id });
        call.Answer["effect_id"] = made.Any(id => world.AlchemyCards[id].rarity >= BestRarity) ? BestEffect : PlainEffect;
        if (running is not null)
            (call.Answer["is_event_weapon"], call.Answer["is_chara_directing"]) = (ofEvent is not null, made.Select(_ => ofEvent is not null));
    }

    static bool IsOpen(GameWorld world, Player player) =>
        player.user.lv >= OpeningRank || player.finished.Contains(OpeningQuest) || world.MainStory.All(player.finished.Contains);

    /// <summary>As rare as the mix, or as near to that as there is. Never one of the mix: the client learns the result from the counts that rose.</summary>
    static int Draw(Call call, int[] mix)
    {
        var cards = call.World.AlchemyCards;
        // The average is rounded up: rarities 3, 3, 3, 3 and 4 make 3.2, so 4 is sought.
        var rarity = (int)Math.Ceiling(mix.Average(id => cards[id].rarity));
        // Results of event recipes are kept out of the draw even while the event rests.
        var reserved = call.World.AlchemyEvent?.recipe.Select(recipe => recipe.data.weapon_id) ?? [];
        // Groups by distance from the sought rarity, so with no 4 left, cards of 3 and of 5 share
        // one group and either can be drawn.
        var nearest = cards.Values.ExceptBy(mix.Concat(reserved), card => card.id).GroupBy(card => Math.Abs(card.rarity - rarity)).MinBy(group => group.Key)?.ToArray()
            ?? throw new Refusal(Result.WrongFormat);
        return nearest[call.Random.Next(nearest.Length)].id;
    }
}
