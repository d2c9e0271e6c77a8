/*
 * Checks what the shops offer, when it may be bought and what the player is told about it. Offers,
 * products, exchanges and interior conditions are built by hand or from JSON and then judged
 * against the clock set by At and the player held in DataManager.
 */
namespace Veylorn.Tests;

public class ShopTests : RecordTest
{
    /// <summary>
    /// A limit of 0 means no limit, and -1 leaves that side of the term open. Both ends belong to
    /// the term: start 100 and end 100 is open at 100. What was bought must stay below the limit,
    /// so 3 of 3 is closed.
    /// </summary>
    [Theory]
    [InlineData(0, 10, -1, -1, true)]
    [InlineData(3, 3, -1, -1, false)]
    [InlineData(3, 2, 100, 100, true)]
    [InlineData(3, 2, 101, -1, false)]
    [InlineData(3, 2, 0, 99, false)]
    public void Offers_end_with_their_limit_or_time(int limit, int bought, int start, int end, bool isOpen)
    {
        At(100);
        Assert.Equal(isOpen, new ShopItemDesc { limit = limit, bought = bought, start = start, end = end }.enable());
    }

    /// <summary>
    /// Here the end is exclusive, unlike that of the offers: 100 is over at 100. An end of 0 means
    /// no end, yet without a reset time such a product is in term but not buyable. An end of -1
    /// counts as past.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true, false)]
    [InlineData(100, 200, false, false)]
    [InlineData(101, 200, true, true)]
    [InlineData(-1, 200, false, false)]
    public void Products_are_sold_up_to_their_end(int end, int resetTime, bool isInTerm, bool isBuyable)
    {
        At(100);
        var product = new StoneShopInfo { end = end, reset_time = resetTime, num = 1 };
        Assert.Equal((isInTerm, isBuyable), (product.IsNowBuyableTerm(), product.IsBuyable()));
    }

    [Fact]
    public void Trials_and_rewards_are_no_purchases()
    {
        var products = new purchaseItem();
        // Bonus type 101 takes b off the list, while type 3 leaves c.rew on it.
        Json.ToObject(products, Table("""{"list": [{"id": "a"}, {"id": "b", "login_bonus_type": 101}, {"id": "c.rew", "login_bonus_type": 3}]}"""));
        Assert.Equal(["a", "c.rew"], products.GetItems());
        // An empty id still counts as a purchase, whereas c.rew counts as a store reward and not
        // as a purchase.
        Assert.True(daShopItem.HavePurchaseProduct([""]) && !daShopItem.HavePurchaseProduct(["c.rew"]) && daShopItem.HaveStoreRewardProduct(["a", "c.rew"]));
    }

    [Fact]
    public void Offers_are_sorted_by_priority_then_number()
    {
        DataManager.shop.list = [new() { goods_id = 3, priority = 1 }, new() { goods_id = 2, priority = 1 }, new() { goods_id = 9, priority = 5 }];
        // The higher priority comes first, and equal ones go by rising goods_id.
        Assert.Equal([9, 2, 3], DataManager.shop.GetSortedList()!.Select(offer => offer.goods_id));
    }

    [Fact]
    public void The_plan_is_suggested_again_next_month()
    {
        // In UTC+8 this is 23:59 on the last day of the year, and the time expected below is 10:00
        // on the first of January. The step must therefore carry over both month and year.
        At((int)new DateTimeOffset(2026, 12, 31, 15, 59, 0, TimeSpan.Zero).ToUnixTimeSeconds());
        daShop.SaveSuggestPlanDialogPrefs();
        Assert.Equal(new DateTimeOffset(2027, 1, 1, 2, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds(), LocalSettings.GetInt(daShop.ShowSuggestRoyalPlanPrefsName));
        // Local settings outlive the test, so the entry is taken out again.
        LocalSettings.Delete(daShop.ShowSuggestRoyalPlanPrefsName);
    }

    [Fact]
    public void Exchanges_name_what_the_player_has()
    {
        DataManager.chara.FromJSONDictionary(Table("""{"charainfo": [{"cid": 7, "title": "T", "name": "N", "limit_break": 4}]}"""));
        var exchange = new ExchangeItemInfo { Kind = TreasureKind.card, ItemId = 7, Num = 30, BuyNum = 4 };
        // The total is 30 × 4 = 120. No player is set yet, which must read as a stock of 0.
        Assert.Equal((120, "T N", "（持有數：0）"), (exchange.TotalNum, exchange.GetItemName(), exchange.GetUserStockNumText(null)));

        DataManager.user.player = new PlayerInfo { soulStone = 1234, card = [new CardInfo { ID = 7, limit_break = 1 }, new CardInfo { ID = 7, limit_break = 2 }] };
        // Of the two copies the one with 2 limit breaks is shown, neither their number nor their
        // sum. The 4 comes from the character's table.
        Assert.Equal("（現在的界限突破數：2/4）", exchange.GetUserStockNumText(null));
        Assert.Equal("（持有數：1,234）", ExchangeItemInfo.GetUserStockNumText(null, TreasureKind.stone, 0));
        Assert.Equal("", ExchangeItemInfo.GetUserStockNumText(null, TreasureKind.box, 0));
    }
}

/// <summary>
/// Checks the verdict, progress, goal and text that a condition gives for one player. Each row runs
/// against the same character table, owned card and heart count.
/// </summary>
public class InteriorConditionTests : RecordTest
{
    /// <summary>
    /// "none" is met with 0 but not with -1. For card 7 the goal is its maxlv of 60; card 8 has no
    /// character, so the goal is 100 and the text a general one. An unknown kind counts as met,
    /// with progress and goal both 0.
    /// </summary>
    [Theory]
    [InlineData("none", 0, true, 1, 1, "無")]
    [InlineData("none", -1, false, 0, -1, "達成某條件")]
    [InlineData("hq_heart", 3, false, 0, 3, "輕觸愛心表現3次")]
    [InlineData("card_lvmax", 7, false, 1, 60, "T N育成至Lv60")]
    [InlineData("card_lvmax", 8, false, 0, 100, "達成某條件")]
    [InlineData("unheard", 0, true, 0, 0, "達成某條件")]
    public void Conditions_tell_how_far_the_player_is(string kind, int param, bool isMet, int reached, int needed, string text)
    {
        DataManager.chara.FromJSONDictionary(Table("""{"charainfo": [{"cid": 7, "title": "T", "name": "N", "maxlv": 60}]}"""));
        DataManager.user.player = new PlayerInfo { ownedCard = [7] };
        // A negative count must be reported as 0, as the hq_heart row expects.
        DataManager.userRecord.hqCommunication.heart_cnt = -2;
        var shop = new HeadquartersInteriorShop { condition = kind, condition_param1 = param };
        Assert.Equal(isMet, DataManager.userRecord.IsConditionClear(shop, out var description, out var achievement, out var goal, out _));
        Assert.Equal((reached, needed, text), (achievement, goal, description));
    }
}
