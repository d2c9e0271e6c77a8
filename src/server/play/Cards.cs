/*
 * Takes cards and materials from a player in exchange for gold or for another card's experience,
 * and sells space in the card box for stones. Selling and feeding share a pattern: collect the
 * cards that stand in formations, check and remove each card named, then pay the materials that
 * Counted reads from the request. The gain is summed on the way and granted once at the end.
 */
using System.Globalization;

namespace Veylorn.Server;

/// <summary>The card box: selling and making room.</summary>
public static class Cards
{
    const int RoomStep = 10;

    /// <summary>
    /// Cards and materials leave the player before the later checks run, so after a refusal the
    /// half-changed player must not be saved.
    /// </summary>
    public static void Sell(Call call)
    {
        var player = call.Player;
        var used = player.forms.SelectMany(form => form.Members.Concat(form.Supporters)).ToHashSet();
        long gold = 0;
        // An index sent twice counts once; otherwise the second would be looked up after its card
        // had gone.
        foreach (var idx in call.All("c").Distinct())
        {
            var card = player.Card(idx) ?? throw new Refusal(Result.InvalidCardIndex);
            call.Require(!card.locked && card.sellPrice > 0, Result.DisableSell);
            call.Require(!used.Contains(idx), Result.CardInParty);
            player.card.Remove(card);
            gold += card.sellPrice;
        }
        foreach (var (id, count) in Counted(call, "im"))
        {
            call.Require(call.World.CharaMaterials.ContainsKey(id), Result.DisableSell);
            Rewards.PayItem(call, id, count);
            gold += 50 * count;
        }
        call.Require(call.Text("wim") is null, Result.DisableSell);
        Rewards.Give(call.World, player, new() { type = ItemKind.Gold, val = gold });
    }

    /// <summary>One stone makes room for ten cards.</summary>
    public static void MakeRoom(Call call)
    {
        var (user, count) = (call.Player.user, call.Int("c", 1));
        call.Require(call.Text("t") == "stone", Result.ItemCannotUse);
        // Checked before the multiplication: at most 999 stones, so 9990 places.
        call.Require(count is > 0 and < 1000, Result.WrongFormat);
        call.Require(user.cardMax + count * RoomStep <= call.World.Constants.card_limit, Result.OverFormMax);
        Rewards.PayStones(call, count);
        user.cardMax += count * RoomStep;
    }

    /// <summary>Feeds a character with others and with materials; limit-break cards raise its level cap.</summary>
    public static void Grow(Call call)
    {
        var (player, world) = (call.Player, call.World);
        var card = player.Card(call.Int("ba")) ?? throw new Refusal(Result.InvalidCardIndex);
        // The limit-break check below looks the card up among the characters, which only type 0 is
        // sure to allow.
        call.Require(card.type == 0, Result.InvalidCardIndex);
        var used = player.forms.SelectMany(form => form.Members.Concat(form.Supporters)).ToHashSet();
        var exp = 0L;
        foreach (var idx in call.All("mt").Distinct())
        {
            var food = player.Card(idx) ?? throw new Refusal(Result.InvalidCardIndex);
            call.Require(food != card && !food.locked && !used.Contains(idx), Result.CardInParty);
            if (food.type == 4)
            {
                // Asked anew for each such card: with one step left, a second one refuses the
                // whole request.
                call.Require(card.limit_break < world.Characters[card.id].limit_break, Result.LimitBreakOverflow);
                // Raised before AddExp runs, so the experience meets the new limit.
                card.limit_break++;
            }
            else
                exp += world.Levels.food_exp[world.Characters[food.id].rarity - 1] + 1000L * (food.lv - 1);
            player.card.Remove(food);
        }
        foreach (var (id, count) in Counted(call, "im"))
        {
            var material = world.CharaMaterials.GetValueOrDefault(id) ?? throw new Refusal(Result.ItemCannotUse);
            Rewards.PayItem(call, id, count);
            exp += material.exp * count;
        }
        call.Require(call.Text("wi") is null, Result.ItemCannotUse);
        // The sum is a long; the cap keeps the cast from overflowing and leaves as much room again
        // for adding.
        Growth.AddExp(world, card, (int)Math.Min(exp, int.MaxValue / 2));
        call.Answer["success"] = 0;
    }

    /// <summary>Counts by item id, as the client sends them.</summary>
    static IEnumerable<(int Id, long Count)> Counted(Call call, string field)
    {
        if (call.Text(field) is null)
            yield break;
        foreach (var (key, count) in call.Json<Dictionary<string, long>>(field))
        {
            // A negative count would turn the caller's gain into a loss.
            call.Require(count > 0, Result.WrongFormat);
            yield return int.TryParse(key, CultureInfo.InvariantCulture, out var id) ? (id, count) : throw new Refusal(Result.WrongFormat);
        }
    }
}
