/*
 * Takes the payment for an offer, draws its cards by chance and hands them to the player. Draw
 * runs the checks, then Pay, then picks each card with PrizeAt from the list that Odds makes.
 * Date, Bundles and TellProgress tell the client which lotteries stand in its lists, which
 * pictures belong to them and what is left today. Player.draws holds the daily counts and
 * Player.bonusDraws the cards counted towards a bonus, which the class's bonus half redeems.
 */
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>Draws companions and materials. Festivals begin anew every two weeks, so one is always on.</summary>
public sealed partial class Lottery : Feature
{
    const int CoinsForWin = 20, FestivalDays = 14;

    /// <summary>The lists of the client's table in which each kind must stand to get its icon.</summary>
    static readonly Dictionary<string, string> Listed = new()
    {
        ["legend"] = "legend_fes", ["event"] = "event_fes", ["story"] = "story_fes", ["comeback"] = "comeback", ["ring"] = "ring",
        ["ticket"] = "ticket", ["additional"] = "additional", ["free"] = "free", ["adreward"] = "adreward",
    };

    /// <summary>
    /// Odds looks up the list of each material card here, so a list named in a lottery's materials
    /// needs an entry or the lookup throws.
    /// </summary>
    static readonly Dictionary<string, ItemKind> MaterialKinds = new()
    {
        ["chararein"] = ItemKind.CharaMaterial, ["reinforce"] = ItemKind.WeaponMaterial, ["evolve"] = ItemKind.Weapon,
    };

    public override void Map(Routes routes)
    {
        routes.Changes("/gacha", Draw);
        routes.Changes("/gacha/exchange", ExchangeBonus);
        routes.Page("gacha", Page);
        routes.Page("gacha/exchange", BonusPage);
        routes.Page("gacha/chances", ChancesPage);
        routes.Page("gacha/tutorial", TutorialPage);
    }

    /// <summary>
    /// Pages and tables both take the festival's dates from here, so they agree on them.
    /// </summary>
    public static Round RoundOf(int now) => Calendar.RoundOf(now, FestivalDays);

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        if (table("gachainfo")["gacha_info"]?["fes"] is not JsonObject lists)
            return;
        var round = RoundOf(now);
        // Types missing from Listed, such as rare and raid, are dropped before the lookup that
        // would throw on them. Only lists that have a lottery are replaced; the others stay as the
        // table had them.
        foreach (var kind in world.Lotteries.Where(row => Listed.ContainsKey(row.type)).GroupBy(row => Listed[row.type]))
            lists[kind.Key] = new JsonArray([.. kind.Select(row => new JsonObject
            {
                ["gacha_id"] = row.id, ["start"] = round.Start - 1, ["end"] = round.End, ["icon"] = $"lot_icon_{row.id}", ["priority"] = row.id,
            })]);
    }

    /// <summary>
    /// These names have to match the icon that Date writes and the picture that Poster shows.
    /// </summary>
    public override IEnumerable<string> Bundles(GameWorld world) =>
        world.Lotteries.SelectMany(row => new[] { $"Lottery/lot_icon_{row.id}", $"Lottery/lot_poster_{row.id}" });

    public override void TellProgress(Call call)
    {
        // The first second of the next day, when the daily counts start again.
        var (tomorrow, daily) = (Calendar.EndOfDay(call.Now) + 1, call.World.Lotteries.ToLookup(row => row.type));
        if (daily["free"].Any())
            call.Answer.Add(NodeType.FreeDraws, Proc.Replace, new
            {
                free = daily["free"].Select(row => new { gacha_id = row.id, next_free_zero_time = Left(call, row) > 0 ? 0 : tomorrow }),
            });
        // The client gets one count for adverts, so only the first such lottery is told.
        if (daily["adreward"].FirstOrDefault() is { } advert)
            call.Answer.Add(NodeType.AdvertDraws, Proc.Replace, new { max_count = advert.per_day, count = advert.per_day - Left(call, advert), next_reset_time = tomorrow });
    }

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        if (call.World.Items.Contains(ItemId.Coin))
            Rewards.GiveItem(call, ItemId.Coin, CoinsForWin);
    }

    /// <summary>Draws left today.</summary>
    static int Left(Call call, LotteryRow row) => row.per_day - (call.Player.draws.GetValueOrDefault(row.id) is { } last && last.day == Calendar.Day(call.Now) ? last.count : 0);

    /// <summary>
    /// A rare lottery tied to bars opens once the player has reached a place with one of them.
    /// Types without a case are open.
    /// </summary>
    static bool IsOpen(Call call, LotteryRow row) => row.type switch
    {
        "comeback" => call.Player.loginBonus.IsWelcome(Calendar.Day(call.Now)),
        "raid" or "raidex" => Raids.IsOpen(call.Now),
        "rare" => row.bars.Length == 0 || call.World.Bars.Any(bar => row.bars.Contains(bar.Value) && call.Player.places.GetValueOrDefault(bar.Key.Area)?.Contains(bar.Key.Place) == true),
        _ => true,
    };

    /// <summary>
    /// Payment comes before the first card, so a player who can't pay gets none.
    /// </summary>
    void Draw(Call call)
    {
        var (player, world) = (call.Player, call.World);
        var lottery = Array.Find(world.Lotteries, row => row.id == call.Int("gacha_id")) ?? throw new Refusal(Result.InvalidGachaId);
        // An index outside the list, a negative one included, gives null and is refused.
        var offer = lottery.offers.ElementAtOrDefault(call.Int("offer")) ?? throw new Refusal(Result.InvalidGachaId);
        call.Require(IsOpen(call, lottery), lottery.type switch
        {
            "rare" => Result.GachaPlaceClosed,
            "raid" or "raidex" => Result.RaidEventFinished,
            _ => Result.GachaFinished,
        });
        Pay(call, lottery, offer);

        // The assignment is also the argument: call.Times and the bonus count both get the number
        // of cards.
        CountForBonus(player, lottery, call.Times = offer.cards);
        // The odds are worked out once, as no card drawn here changes them.
        var (odds, shown, met) = (Odds(world, lottery), new List<object>(), new HashSet<int>());
        for (var i = 0; i < offer.cards; i++)
        {
            var prize = PrizeAt(call.Random.NextDouble(), odds);
            // Both this and the room must be asked before Give, which may change the answers. A
            // second copy within one draw isn't new, even if the first was.
            var isNew = met.Add(prize.id) && !player.ownedCard.Contains(prize.id);
            // A full box sends the card on to the presents, and the client shows it from this list.
            if (!Rewards.HasRoom(player, prize))
                shown.Add(new { cid = prize.id, type = 0, is_new = isNew });
            Rewards.Give(world, player, prize);
        }
        call.Answer["regend_cids"] = lottery.type == "legend" ? lottery.pickup : null;
        if (shown.Count > 0)
            (call.Answer["present_card_list"], call.Answer["present_text"]) = (shown, "角色箱已滿，所以放進了禮物箱。");
    }

    /// <summary>
    /// Takes the chances off the roll until it falls below 0. With 0.2, 0.3 and 0.5 a roll of 0.4
    /// goes to 0.2, then to -0.1, and picks the second. The list must not be empty.
    /// </summary>
    static ItemRef PrizeAt(double roll, List<(ItemRef Item, int Rarity, double Chance)> odds)
    {
        foreach (var (item, _, chance) in odds)
        {
            roll -= chance;
            if (roll < 0)
                return item;
        }
        // Rounding may leave a last crumb of the roll.
        return odds[^1].Item;
    }

    void Pay(Call call, LotteryRow lottery, LotteryOffer offer)
    {
        if (offer.item > 0)
            Rewards.PayItem(call, offer.item, offer.price);
        else
            Rewards.PayStones(call, offer.price);
        if (lottery.per_day == 0)
            return;
        call.Require(Left(call, lottery) > 0, Result.FreeGachaClosed);
        // Today's count plus one: with 3 a day and 2 left this stores 2. A ten draw also counts as
        // one, and an entry from an earlier day starts over at 1.
        call.Player.draws[lottery.id] = new(Calendar.Day(call.Now), lottery.per_day - Left(call, lottery) + 1);
        // Reads the entry just stored, so it has to follow it.
        TellProgress(call);
    }

    /// <summary>Every prize with its chance. The draw and the page both read this, so the page can't lie. A rarity without prizes gives its share to the others.</summary>
    public static List<(ItemRef Item, int Rarity, double Chance)> Odds(GameWorld world, LotteryRow lottery)
    {
        // Without materials the lottery draws characters, otherwise cards from the lists it names.
        var pool = lottery.materials.Length == 0
            ? world.Drawable.ToLookup(row => row.rarity, row => new ItemRef { type = ItemKind.Card, id = row.cid })
            : world.MaterialCards.Values.Where(card => lottery.materials.Contains(card.List))
                .ToLookup(card => card.Row.rarity, card => new ItemRef { type = MaterialKinds[card.List], id = card.Row.id });
        // Rarities without prizes drop out before the sum is taken. Of weights 5, 15 and 80 with
        // nothing for the 5, the others get 15/95 and 80/95, and the chances still add up to 1.
        var chances = lottery.chances.Where(chance => pool.Contains(chance.rarity)).OrderByDescending(chance => chance.rarity).ToList();
        double all = chances.Sum(chance => chance.weight);
        return [.. chances.SelectMany(chance =>
        {
            // The featured prizes share one half of their rarity's chance and the rest share the
            // other. At 10% with 2 featured and 8 others, each featured one gets 2.5% and each
            // other 0.625%. If only one of the groups exists, it gets the whole 10%.
            var halves = pool[chance.rarity].GroupBy(item => lottery.pickup.Contains(item.id)).OrderByDescending(half => half.Key).ToList();
            return halves.SelectMany(half => half.Select(item => (item, chance.rarity, chance.weight / all / halves.Count / half.Count())));
        })];
    }
}
