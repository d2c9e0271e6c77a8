/*
 * Tests limits from both sides: one unit short must fail, and the exact amount must do. The tests
 * write the player's state directly into a Wayfarer's Player and then send a request, which Does
 * turns into true or, on a Refusal, false. Prices and stocks are tables of requests, while Borders
 * holds a function for each other rule, called with lack 1 and then 0. Some of these read the
 * answer or the changed player instead, because there the request succeeds either way.
 */
using System.Text.Json;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>Whoever has just enough for something gets it, and whoever lacks the last bit of it does not.</summary>
public sealed class JustEnoughTests
{
    /// <summary>
    /// Stones stands for the purse in soulStone, which is not an item; the tests look for this 0 to
    /// choose where to read the balance.
    /// </summary>
    const int Stones = 0, Patrol = 510301, SpecialRune = 5;

    static readonly GameWorld Rules = Wayfarer.World;

    readonly Wayfarer _one = Wayfarer.As("veteran");

    Player Player => _one.Player;

    [Theory]
    [InlineData("/user/recover_ap?type=0", Stones, 1)]
    [InlineData("/user/recover_ap?type=1&item_id=1", ItemId.ApFruit, 1)]
    [InlineData("/user/recover_ap?type=1&item_id=16&use_cnt=3", ItemId.ApSlice, 3)]
    [InlineData("/card/extends?c=2&t=stone", Stones, 2)]
    [InlineData("/gacha?gacha_id=3&offer=0", Stones, 5)]
    [InlineData("/gacha?gacha_id=3&offer=1", Stones, 50)]
    [InlineData("/gacha?gacha_id=22&offer=1", ItemId.Coin, 3000)]
    [InlineData("/shop/buy?g=3&c=2", Stones, 10)]
    [InlineData("/token?goods=1&buy_cnt=3", ItemId.Ring, 15)]
    [InlineData("/destiny_shop/buy?tab_id=1&pid=101&id=1008&price=20", ItemId.Bookmark, 20)]
    [InlineData("/explorer/entry?explorer_idx=1&location_id=1&card_idx=2&pickup=0&interval=1", ItemId.Gold, 300)]
    [InlineData("/explorer/entry?explorer_idx=1&location_id=1&card_idx=2&pickup=0&interval=2", ItemId.Gold, 700)]
    [InlineData("/casino/entry_hal?deck_id=1&stage=0", ItemId.CasinoCoin, 20)]
    public void The_last_coin_buys(string request, int item, int price)
    {
        // Both purses get the same amount, so one function serves prices in stones and in items.
        bool BuysWith(int purse)
        {
            (Player.user.soulStone, Player.item[item]) = (purse, purse);
            // What is refused is not saved, so its traces must not stay here either.
            Player.tallies.Clear();
            return Does(request);
        }

        // The operands run from left to right, so the short purse is tried first. For three AP
        // slices that is 2, refused, and then 3, accepted.
        Assert.Equal((false, true), (BuysWith(price - 1), BuysWith(price)));
        // An empty purse shows that the whole price was taken; a lower charge would leave
        // something over.
        Assert.Equal(0, item == Stones ? Player.user.soulStone : Player.Count(item));
    }

    /// <summary>Piece by piece, with a purse that never empties.</summary>
    [Theory]
    [InlineData("/shop/buy?g=4&c=1", 3)]
    [InlineData("/token?goods=1", 10)]
    [InlineData("/mopup?goods=17", 3)]
    [InlineData("/exchange?shop_id=2&goods=3303", 2)]
    [InlineData("/exchange?shop_id=1&goods=1611", 1)]
    [InlineData("/medal/buy?goods=3&round=", 5)]
    public void A_stock_is_counted_over_all_purchases(string request, int stock)
    {
        // The purses are filled again before each purchase, so that the stock, and not the money,
        // ends the row.
        bool Buys()
        {
            // Medals belong to a hunt, so the purse is given the number of the current one.
            var hunt = MedalHunt.RoundOf(_one.Now).Number;
            (Player.user.soulStone, Player.medalPurse.round, Player.medalPurse.medals) = (999, hunt, 999);
            foreach (var item in Rules.Items)
                Player.item[item] = 99999;
            foreach (var kind in Rules.PointKinds)
                Player.exchangePoints[kind.point_type] = 999;
            // The medal shop's request ends in "round=" and gets the hunt's number here, since an
            // attribute can hold constants only.
            return Does(request.EndsWith('=') ? request + hunt : request);
        }

        // Not every shop is open every day.
        _one.Await(() => Buys() ? this : null);
        // The purchase that ended the wait is the 1. For a stock of 3, two more succeed and the
        // next is refused: 1 + 2. The range of 99 keeps an unlimited shop from looping forever.
        Assert.Equal(stock, 1 + Enumerable.Range(0, 99).TakeWhile(_ => Buys()).Count());
    }

    /// <summary>Each puts the player where he just meets a rule, or lacks one step, and answers whether he gets what it gives.</summary>
    static readonly Dictionary<string, Func<JustEnoughTests, int, bool>> Borders = new()
    {
        ["the AP of a quest"] = static (at, lack) =>
        {
            // AP are stored as the time at which they are full. With a maximum of 100 and a cost
            // of 10, a wait worth 90 AP leaves exactly 10, and lack 1 makes it 91 and leaves 9.
            at.Player.user.stmRefillTime = at._one.Now + (at.Player.user.staminaMax - Rules.Quests[Patrol].stamina + lack) * Rules.Constants.stamina_recover;
            return at.Does($"/quest/entry?type={Rules.Quests[Patrol].Type}&qid={Patrol}");
        },
        ["the cost of a party"] = static (at, lack) =>
        {
            // The limit is set to the summed cost of the first party's members, or to one below
            // it.
            at.Player.user.costMax = at.Player.forms[0].Members.Sum(idx => Rules.Characters[at.Player.Card(idx)!.id].cost) - lack;
            return at.Does($"/quest/entry?type={Rules.Quests[Patrol].Type}&qid={Patrol}");
        },
        ["room for AP slices"] = static (at, lack) =>
        {
            // The gap is exactly two slices wide, so two fit and a third, sent when lack is 1,
            // does not.
            at.Player.user.staminaOver = at.Player.user.staminaMax - 2 * Rules.Constants.cut_stamina_recover;
            return at.Does($"/user/recover_ap?type=1&item_id={ItemId.ApSlice}&use_cnt={2 + lack}");
        },
        ["room for a card"] = static (at, lack) =>
        {
            // Leaves one free place, or none when lack is 1.
            at.Player.user.cardMax = at.Player.card.Count + 1 - lack;
            return at.Does("/destiny_shop/buy?tab_id=1&pid=101&id=1008&price=20");
        },
        ["room for a card from the presents"] = static (at, lack) =>
        {
            // The single present is a card with idx 1, the number that the request asks for.
            at.Player.present = [new() { idx = 1, data = new() { type = ItemKind.Card, id = 1008 } }];
            at.Player.user.cardMax = at.Player.card.Count + 1 - lack;
            return at.Does("/present/recv?p=1");
        },
        ["the rank for the vortexes"] = static (at, lack) =>
        {
            at.Player.user.lv = 50 - lack;
            return at.Does("/uzu/opening?uzid=1");
        },
        ["a limit left to break"] = static (at, lack) =>
        {
            var card = at.Player.card.First(static card => card.type == 0 && Rules.Characters[card.id].limit_break > 0);
            // One step below the character's highest limit break there is a step left; with lack 1
            // the card already stands at the top.
            card.limit_break = Rules.Characters[card.id].limit_break - 1 + lack;
            // The copy is the material (mt) that the composition uses up on the base card (ba).
            var copy = Growth.AddCard(Rules, at.Player, card.id);
            return at.Does($"/card/compose?ba={card.idx}&mt={copy.idx}");
        },
        ["the last second for a mission's reward"] = static (at, lack) =>
        {
            var mission = at.Player.repeatMission[0];
            (mission.status, mission.limit_time) = (Missions.Cleared, at._one.Now + 1 - lack);
            // The request repeats the limit_time just set. A limit one second ahead still counts,
            // and one that equals the present is already over.
            return at.Does("/repeat_mission/get_reward?mission_data=" + Uri.EscapeDataString(JsonSerializer.Serialize(new[] { new { mission.mission_id, mission.type, mission.limit_time } })));
        },
        ["a place for a friend"] = static (at, lack) =>
        {
            (at.Player.friends, at.Player.user.friendMax) = ([], 1 - lack);
            // With no friends yet, a limit of 1 leaves room for one offer and a limit of 0 for
            // none.
            return at.Does("/friend/offer?fid=9000001");
        },
        ["the stock of a shop"] = static (at, lack) => at.Does($"/token?goods=1&buy_cnt={10 + lack}"),
        ["the AP of a guild's request"] = static (at, lack) =>
        {
            const int FirstRequest = 5;
            // Calls the counter directly with 5 or 4 AP; the fifth is what makes a request wait.
            TotalWar.CountAp(at.After(days: 0), FirstRequest - lack);
            return at.Player.war.today.waiting == 1;
        },
        ["the end of a search"] = static (at, lack) =>
        {
            // A search that ends this very second can be collected, and one that ends a second
            // later cannot.
            at.Player.searches.Add(new() { explorer_id = 1, location = 1, interval = 1, card_idx = at.Player.card[0].idx, end_time = at._one.Now + lack });
            return at.Does("/explorer/result?explorer_idx=1");
        },
        ["the company that opens an area"] = static (at, lack) =>
        {
            var area = Rules.SearchAreas.First(static row => row.open_chara_num > 0);
            // Keeps the first open_chara_num - lack entries. With 20 owned, 8 needed and lack 1,
            // it removes 13 from index 7 on. The account must own at least as many as needed, or
            // RemoveRange throws.
            at.Player.ownedCard.RemoveRange(area.open_chara_num - lack, at.Player.ownedCard.Count - area.open_chara_num + lack);
            return at.Does($"/explorer/open_area?location_id={area.location}");
        },
        ["the company for a second room"] = static (at, lack) =>
        {
            // The entry at index 2 is for room 2; the list is then cut as for the search area.
            var needed = Rules.Constants.hq_req_room[2];
            at.Player.ownedCard.RemoveRange(needed - lack, at.Player.ownedCard.Count - needed + lack);
            return at.Does("/interior/open_room?rid=2");
        },
        ["a character's next level"] = static (at, lack) =>
        {
            var card = Growth.NewCard(Rules, at.Player.card[0].id, level: 1);
            // The mark itself is not yet enough.
            Growth.AddExp(Rules, card, card.next_exp + 1 - lack);
            return card.lv == 2;
        },
        ["the slots for runes"] = static (at, lack) =>
        {
            var (card, weapon) = (at.Player.card[0], Rules.RuneWeapons.Values.First());
            // Takes as many runes as the weapon has slots, or one more. Those of the special type
            // are left out, so that the number alone decides.
            int[] runes = [.. Rules.Runes.Values.Where(static rune => rune.type != SpecialRune).Take(weapon.runeMax + lack).Select(static rune => rune.id)];
            (card.weaponReserve[0], at.Player.looseRunes) = (new() { weaponid = weapon.id }, new(card.idx, 0, runes, null));
            // The runes must be among the loose ones of this card, set just above, before they can
            // be put into the weapon.
            return at.Does($"/weapon/set_rune?ba={card.idx}&wn=0&rl={string.Join("&rl=", runes)}");
        },
        ["the sortie's grade that brings somebody"] = static (at, lack) =>
        {
            var (cards, rules) = (at.Player.card.Count, Rules.Sortie);
            // Damage below the grade's border is still a valid entry, so the number of cards
            // before and after tells whether somebody came.
            at._one.Ask($"/sortie/entry?sortie_id={Calendar.Week(at._one.Now).Number}&damage={rules.BorderOf(rules.chara_grade) - lack}");
            return at.Player.card.Count > cards;
        },
        ["the tower's first reward for points"] = static (at, lack) =>
        {
            const int PointsForDifficulty = 20;
            var (first, tower) = (Rules.Tower.Floors(isHard: false)[0].quest_list[0], Rules.Tower);
            // The win itself adds difficulty * 20 points, so the climb starts that far below the
            // first border, and one point lower when lack is 1.
            at.Player.climb = new() { point = tower.Pattern.reward_list[0].border - first.difficulty * PointsForDifficulty - lack };
            (at.Player.climb.normal.status, at.Player.battle) = (Ladder.Status.InBattle, new() { isHardTower = false, climbers = [], party = [] });
            // The battle state is written by hand, without an entry. The win is accepted in both
            // cases, and only the flag shows whether the border was reached.
            return at._one.Ask("/tower/result?res=1").Contains("\"point_reward_flag\":true");
        },
        ["the day's missions for its bonus"] = static (at, lack) =>
        {
            foreach (var mission in at.Player.repeatMission)
                mission.status = Missions.Cleared;
            // Three missions of type 0 bring the day's bonus. With lack 1 two are taken, which is
            // accepted but leaves the bonus out.
            var taken = at.Player.repeatMission.Where(static mission => mission.type == 0).Take(3 - lack).Select(static mission => new { mission.mission_id, mission.type, mission.limit_time });
            return at._one.Ask("/repeat_mission/get_reward?mission_data=" + Uri.EscapeDataString(JsonSerializer.Serialize(taken))).Contains("\"daily_mission_complete\":1");
        },
        ["the beginner's third day"] = static (at, lack) =>
        {
            (at.Player.loginDays, at.Player.user.lv) = (2, 1);
            // This login turns two login days into three and begins the bonus. Two days later 1
            // experience still becomes 2, and three days later it no longer does.
            new ExpBonuses().OnLogin(at.After(days: 0), [], isNewDay: true);
            return ExpBonuses.RaiseExp(at.After(days: 2 + lack), 1) == 2;
        },
        ["the first of the golden guides"] = static (at, lack) =>
        {
            // Item 29 raises the cost limit to 150 and item 28 does not. The player's own limit of
            // 1 cannot be mistaken for either.
            const int FirstGolden = 29, Golden = 150;
            (at.Player.user.costMax, at.Player.item[FirstGolden - lack]) = (1, 1);
            at._one.Ask($"/item/use?item={FirstGolden - lack}");
            return Boosts.CostLimit(at.After(days: 0)) == Golden;
        },
    };

    /// <summary>
    /// Takes the names from Borders, so a new entry there becomes a test case by itself.
    /// </summary>
    public static TheoryData<string> Rows => [.. Borders.Keys];

    /// <summary>
    /// Each half of the tuple gets a new instance with its own Wayfarer, so the failed try leaves
    /// nothing behind for the second.
    /// </summary>
    [Theory]
    [MemberData(nameof(Rows))]
    public void The_last_step_counts(string border) =>
        Assert.Equal((false, true), (Borders[border](new(), 1), Borders[border](new(), 0)));

    /// <summary>
    /// Catches nothing but a Refusal, so that another error fails the test instead of passing for a
    /// limit.
    /// </summary>
    bool Does(string request)
    {
        try
        {
            _one.Ask(request);
            return true;
        }
        catch (Refusal)
        {
            return false;
        }
    }

    /// <summary>
    /// Builds a call without request parameters for code that is tested below the level of
    /// requests, as if the given number of days had passed.
    /// </summary>
    Call After(int days) => new(Rules, 1, Player, _one.Now + days * Calendar.DaySeconds, static _ => default, Random.Shared);
}
