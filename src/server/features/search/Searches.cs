/*
 * Sends characters on timed searches and pays them out on return. Enter checks slot, area and
 * card, takes the gold and stores a Search with its end time. Until then it can be cancelled or,
 * for a stone, finished at once; afterwards Collect draws the finds, adds experience, settles the
 * friends' help and frees the slot. The searches are kept in Player.searches, and having an entry
 * there is what makes a character count as away. Days, events and wishes follow from the clock
 * alone.
 */
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>Characters who are sent away for hours, and come back with items and experience.</summary>
public sealed class Searches : Feature
{
    const int Slots = 3, OpenRank = 20, HelpGold = 200, HelpedGold = 100, EventRoundDays = 14, EventDays = 7;

    public override void Map(Routes routes)
    {
        routes.Reads("/explorer/list", List);
        routes.Changes("/explorer/entry", Enter);
        routes.Changes("/explorer/result", Collect);
        routes.Changes("/explorer/finish", Finish);
        // Cancelling frees the slot and the character, without finds and without giving the gold
        // back. A search that has ended is refused, as it is there to be collected.
        routes.Changes("/explorer/cancel", call => Free(call, Running(call)));
        routes.Changes("/explorer/open_area", OpenAreas);
    }

    public override void TellAll(Call call) => Tell(call);

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        if (world.SearchAreas.Length == 0)
            return;
        var first = EventStart(now);
        // Only areas that already have a start above 0 are event areas; they get the dates of the
        // current round, and the others are left as they are.
        foreach (var area in table("explorerlocation")["explorer_location"]!.AsArray().Where(static row => (int?)row!["start"] > 0))
            (area!["start"], area["end"]) = (Calendar.StartOf(first), Calendar.StartOf(first + EventDays));
    }

    public static void RequireAtHome(Call call, long cardIdx) =>
        call.Require(!call.Player.searches.Exists(search => search.card_idx == cardIdx), Result.SearchCardAway);

    /// <summary>Where the characters of another player are; always the same half of the areas.</summary>
    public static int[] AreasOf(GameWorld world, int uid) => [.. world.SearchAreas.Select(static area => area.location).Where(id => (id + uid) % 2 == 0)];

    /// <summary>
    /// Whole division rounds down to the first day of the round: day 30 gives 28, so the event is
    /// open on days 28 to 34 and closed on 35 to 41.
    /// </summary>
    static int EventStart(int now) => Calendar.Day(now) / EventRoundDays * EventRoundDays;
    static bool IsEventOpen(Call call) => Calendar.Day(call.Now) < EventStart(call.Now) + EventDays;

    /// <summary>Another every day, and of another kind in the next area.</summary>
    static SearchWish WishOf(Call call, int location) => call.World.SearchWishes[(Calendar.Day(call.Now) + 5 * location) % call.World.SearchWishes.Length];

    /// <summary>
    /// The start of the event is part of the key, so its limits begin anew with each event.
    /// Ordinary areas use 0, and their limits hold for good.
    /// </summary>
    static string LimitKey(Call call, SearchAreaRow area, SearchFind find) => $"{area.location}/{find.id}/{(area.is_event ? EventStart(call.Now) : 0)}";
    static int Found(Call call, SearchAreaRow area, SearchFind find) => call.Player.searchFinds.GetValueOrDefault(LimitKey(call, area, find));

    static void Tell(Call call)
    {
        // The list has one place per slot in order, with null for a free one.
        call.Answer.Add(NodeType.Searches, Proc.Replace, Enumerable.Range(1, Slots).Select(slot => call.Player.searches.Find(one => one.explorer_id == slot)).ToArray());
        call.Answer.Add(NodeType.SearchAreas, Proc.Replace, new { open_locations = call.Player.searchAreas });
    }

    static void List(Call call)
    {
        call.Require(!call.Player.IsInTutorial, Result.SearchNotOpen);
        Tell(call);
        if (IsEventOpen(call) && Array.Find(call.World.SearchAreas, static area => area.is_event) is { } special)
            call.Answer["chara"] = new { file = "cha_2d_wholeLong_SearchMaterial", text = $"現在可以去\n{special.name}\n探索喔！" };
        call.Answer["pickup"] = from area in call.World.SearchAreas
            let wish = WishOf(call, area.location)
            select new { location_id = area.location, wish.home, wish.jobtype, wish.weapontype, text = $"今天派{wish.Whom}去，收穫會更多！" };
        call.Answer["limit"] = call.World.SearchAreas.Select(area => new
        {
            location_id = area.location,
            list = area.get_item.Where(static find => find.limit > 0).Select(find => new { find.id, find.type, val = Found(call, area, find) }),
        });
    }

    static SearchAreaRow Area(Call call, long location) =>
        Array.Find(call.World.SearchAreas, area => area.location == location) ?? throw new Refusal(Result.SearchAreaClosed);

    /// <summary>
    /// Areas with a required number of characters must have been opened through OpenAreas. The
    /// others open by their quest, or without it from rank 20.
    /// </summary>
    static bool IsOpen(Player player, SearchAreaRow area) => area.open_chara_num > 0 ? player.searchAreas.Contains(area.location)
        : player.finished.Contains(area.quest_id) || player.user.lv >= OpenRank;

    static void Enter(Call call)
    {
        var (player, slot, area) = (call.Player, call.Int("explorer_idx"), Area(call, call.Int("location_id")));
        var length = Array.Find(call.World.SearchLengths, row => row.interval_id == call.Int("interval"));
        call.Require(!player.IsInTutorial, Result.SearchNotOpen);
        call.Require(slot is >= 1 and <= Slots && length is not null, Result.WrongFormat);
        call.Require(!player.searches.Exists(one => one.explorer_id == slot), Result.SearchSlotUsed);
        call.Require(IsOpen(player, area), Result.SearchAreaClosed);
        call.Require(!area.is_event || IsEventOpen(call), Result.SearchEventClosed);
        if (player.Card(call.All("card_idx").FirstOrDefault(-1)) is not { type: 0 } card)
            throw new Refusal(Result.InvalidCardIndex);
        call.Require(!player.searches.Exists(one => one.card_idx == card.idx), Result.SearchAlreadyAway);
        var isFavoured = WishOf(call, area.location).Fits(call.World, card);
        // The client says whether it showed the bonus. If the day, and so the wish, has changed
        // since, the entry is refused in either direction and nobody gets other terms than he saw.
        call.Require(isFavoured == (call.Int("pickup") == 1), Result.SearchPickUpChanged);
        // Gold is taken only after the checks above, by the area's price for the chosen length.
        Rewards.PayItem(call, ItemId.Gold, area.gold.First(price => price.interval_id == length!.interval_id).val);
        // Intersect drops strangers and repeats, so naming the same friend twice counts as one
        // helper.
        player.searches.Add(new()
        {
            explorer_id = slot, location = area.location, card_idx = card.idx, interval = length!.interval_id, pickup = isFavoured,
            end_time = call.Now + length.time * 60,
            helpers = [.. new[] { call.Int("helper1"), call.Int("helper2") }.Intersect(player.friends)],
        });
        Tell(call);
    }

    static Search Slot(Call call) => call.Player.searches.Find(one => one.explorer_id == call.Int("explorer_idx")) ?? throw new Refusal(Result.SearchNonExist);
    /// <summary>
    /// A search runs until just before its end time and can be collected from that very second, so
    /// it is never both or neither.
    /// </summary>
    static Search Running(Call call) => Slot(call) is var search && call.Now < search.end_time ? search : throw new Refusal(Result.SearchEnded);

    static void Free(Call call, Search search)
    {
        call.Player.searches.Remove(search);
        Tell(call);
    }

    static void Finish(Call call)
    {
        var search = Running(call);
        call.Require(call.Player.user.soulStone > 0, Result.PurchaseLack);
        Rewards.PayStones(call, 1);
        // Only the time is moved. The search keeps its slot until Collect is called, which accepts
        // it in the same second.
        search.end_time = call.Now;
        Tell(call);
    }

    static void Collect(Call call)
    {
        var (world, player, search) = (call.World, call.Player, Slot(call));
        call.Require(call.Now >= search.end_time, Result.SearchNotEnded);
        var (area, length) = (Area(call, search.location), world.SearchLengths.First(row => row.interval_id == search.interval));
        // The array is needed because the finds are read twice, for giving and for the answer; a
        // lazy query would draw again and count limited items twice. The short search gives 2
        // finds, or 3 with the bonus.
        var finds = Enumerable.Range(0, length.finds + (search.pickup ? 1 : 0)).Select(_ => Draw(call, area)).ToArray();
        foreach (var find in finds)
            Rewards.Give(world, player, new() { type = find.type, id = find.id, val = find.val });
        // The card may be gone by now; the items are still given, and only the experience is
        // dropped.
        if (player.Card(search.card_idx) is { } card)
            Growth.AddExp(world, card, length.exp);
        call.Answer["explorer_reward"] = finds.Select(static find => new { item_type = find.type, item_id = find.id, item_val = find.val, find.color });
        call.Answer["earns"] = new { length.interval_id, length.exp };
        call.Answer["help_text"] = PayHelp(call, search);
        call.Answer["result_text"] = area.info;
        Free(call, search);
    }

    /// <summary>Friends who were taken along find gold; another friend in the area is helped by the player's character, and pays for it.</summary>
    static object PayHelp(Call call, Search search)
    {
        var (world, player) = (call.World, call.Player);
        // Helpers who came along are left out, and at most one other friend is taken: the first
        // whose areas include this one.
        int[] helped = [.. player.friends.Except(search.helpers).Where(uid => AreasOf(world, uid).Contains(search.location)).Take(1)];
        // Two helpers find 400 gold, and one friend helped adds 100. With nobody, the amount is 0.
        return new
        {
            helper_text = Names(search.helpers) + "幫忙找到了", helper_item = Pay(HelpGold * search.helpers.Length),
            helpee_text = $"幫了{Names(helped)}的忙", helpee_item = Pay(HelpedGold * helped.Length),
        };

        // A friend who is missing from the world's people is left out of the text, but still
        // counts for the gold.
        string Names(int[] friends) => string.Join("、", friends.Select(world.People.GetValueOrDefault).OfType<PersonRow>().Select(static friend => friend.name));

        ItemRef Pay(int amount)
        {
            var gold = new ItemRef { type = ItemKind.Item, id = ItemId.Gold, val = amount };
            Rewards.Give(world, player, gold);
            return gold;
        }
    }

    static SearchFind Draw(Call call, SearchAreaRow area)
    {
        // Each find is repeated by its weight. With one find of each priority from 1 to 3 there
        // are 1 + 3 + 6 = 10 lots, so the rarest has one chance in ten. Used-up finds are left
        // out, so an area needs at least one without a limit, or the list could run empty and the
        // draw would throw.
        SearchFind[] lots = [.. area.get_item.Where(find => find.limit == 0 || Found(call, area, find) < find.limit).SelectMany(static find => Enumerable.Repeat(find, find.weight))];
        var drawn = lots[call.Random.Next(lots.Length)];
        // Counted at once, so that the next draw of the same collection already sees the limit
        // reached.
        if (drawn.limit > 0)
            call.Player.searchFinds[LimitKey(call, area, drawn)] = Found(call, area, drawn) + 1;
        return drawn;
    }

    static void OpenAreas(Call call)
    {
        foreach (var area in call.All("location_id").Select(id => Area(call, id)))
        {
            // The characters are only counted, not used up. Areas without a required number are
            // refused, because they open by quest or rank.
            call.Require(area.open_chara_num > 0 && call.Player.ownedCard.Count >= area.open_chara_num, Result.SearchTooFewCharacters);
            call.Player.searchAreas.Add(area.location);
        }
        Tell(call);
    }
}
