/*
 * Checks the shops and rewards around events: the medal hunt and its shop, destiny tabs, the
 * exchange shop and advert draws. Each test loads its record from JSON at clock time 1000 and
 * reads names, prices or states back. Medal gains and advert times come from comparing two
 * moments, so those tests depend on the order of their calls. The shop tests also pin down the
 * fallbacks used when a setting is empty or missing.
 */
namespace Veylorn.Tests;

public class EventShopTests : RecordTest
{
    const int Now = 1000;

    public EventShopTests()
    {
        At(Now);
    }

    static daMedalHunt Medals => DataManager.medalHunt;

    /// <summary>
    /// Two hunts that follow each other: 3 stops at 1000 but keeps its shop until 2000, then 4
    /// takes over until 3000. Each leaves out a setting the other has, so both defaults can be
    /// seen.
    /// </summary>
    static void Hunt() => Medals.FromJSONDictionary(Table("""
        {"medal_data":[
          {"medal_id":3,"event_end":1000,"dist_end":2000,"telop":"夏","append_setting_list":[{"quest_id":8,"add_medal":2}]},
          {"medal_id":4,"event_end":2000,"dist_end":3000,"bg":7}]}
        """));

    [Fact]
    public void The_medal_shop_outlives_its_event()
    {
        Hunt();
        // At 1000 the event is over while its shop is open. Without a bg the background falls back
        // to 534.
        Assert.Equal((true, false, "夏", "TownBG_534"), (Medals.IsShopOpen(), Medals.IsEventOpen(), Medals.GetEventName(), Medals.GetBackgroundBundleName()));
        // A quest without its own row adds no medals.
        Assert.Equal((2, 0), (Medals.GetCurrentMaster()!.GetQuestAddMedal(8), Medals.GetCurrentMaster()!.GetQuestAddMedal(9)));
        At(2000);
        // Hunt 4 has a background but no telop, so the name is the default one.
        Assert.Equal(("獎牌狩獵戰任務", "TownBG_7"), (Medals.GetEventName(), Medals.GetBackgroundBundleName()));
        At(3000);
        Assert.Null(Medals.GetCurrentMaster());
        // The cached row stays at the last hunt found, even when the lookup now returns null.
        Assert.Equal(4, Medals.CachedCurrentMasterData!.medal_id);
    }

    /// <summary>
    /// At 1000 hunt 3 is current: going from 5 to 9 wins 4. An unchanged count gives no result, and
    /// neither do medals of hunt 4.
    /// </summary>
    [Theory]
    [InlineData(3, 5, 9, 4)]
    [InlineData(3, 5, 5, null)]
    [InlineData(4, 5, 9, null)]
    public void A_battle_wins_medals_of_the_current_event(int medalId, int before, int after, int? won)
    {
        Hunt();
        Medals.user_data = new() { medal_id = medalId, cnt = before };
        // Must run before user_data is replaced, because it notes the old count that the post step
        // subtracts.
        Medals.OnPreDispatchServerData();
        Medals.user_data = new() { medal_id = medalId, cnt = after };
        Medals.OnPostDispatchServerData();
        Assert.Equal(won, Medals.GetBattleResult()?.got_cnt);
        // Reading the result clears it, so it is shown once.
        Assert.Null(Medals.GetBattleResult());
    }

    [Fact]
    public void Destiny_tabs_and_offers_come_by_priority()
    {
        var shop = DataManager.destinyShop;
        // Null tabs and null offers are skipped. Higher priority comes first at both levels, and
        // each offer takes over its tab's id.
        shop.CreateDestinyShopInfo(Table("""
            {"destiny_shop":[null,
              {"tab_id":1,"shop_setting":{"name":"一","tab_priority":1}},
              {"tab_id":2,"shop_setting":{"name":"二","tab_priority":3},"shop_data":[{"pid":5,"priority":1},{"pid":6,"priority":2,"hadskill":[4]},null]}]}
            """));
        Assert.Equal(["二", "一"], shop.GetShopInfos()!.Select(tab => tab.tabName));
        Assert.Equal([(6, 2), (5, 2)], shop.GetShopInfos()![0].itemList!.Select(item => (item.pID, item.tabID)));

        DataManager.gameinfo.version = new() { destinyshop = 3 };
        // The local version equals the server's 3, so no update is started.
        DataManager.SetLocalMasterVersion("destinyshop", 3);
        Assert.False(shop.CheckToUpdate(_ => { }));
    }

    [Fact]
    public void The_exchange_shop_has_defaults()
    {
        var shop = DataManager.exchangeShop;
        Json.ToObject(shop, Table("""{"bg":"","user_data":{"point_type2":7},"shop_setting":[{"shop_id":1,"point_type":2,"icon_bndl":"I"}]}"""));
        Assert.Equal(("EventBG_534", "BGM_SHOP_01", null), (shop.GetBackgroundBundleName(), shop.GetShopBgm(), shop.GetShopEnterVoice()));
        // The icon number is the argument plus one, written with two digits: 1 gives 02 and 9
        // gives 10.
        Assert.Equal(("I_02", "I_10"), (shop.shop_setting![0].GetIcon(1), shop.shop_setting[0].GetIcon(9)));
        // Type 2 is looked up as point_type2 in the user data. Type 5 has no entry, which gives 0
        // and logs the error below.
        Assert.Equal((7, 0), (shop.GetPoint(2), shop.GetPoint(5)));
        Assert.Equal(["Point get error! PointTypeId is Invalid."], Errors);
    }

    /// <summary>
    /// With all 3 draws used nothing is rollable at 999, but the reset at 1000 brings back draw and
    /// badge. One used draw still leaves a roll yet hides the badge.
    /// </summary>
    [Theory]
    [InlineData(3, 999, false, false)]
    [InlineData(3, 1000, true, true)]
    [InlineData(1, 999, true, false)]
    [InlineData(0, 999, true, true)]
    public void Advert_draws_return_at_the_reset(int used, int time, bool isRollable, bool hasBadge)
    {
        DataManager.gacha.FromJSONDictionary(Table("""{"gacha_info":{"fes":{"adreward":[{"gacha_id":1,"end":5000}]}}}"""));
        DataManager.adreward.Gacha.FromJSONDictionary(Table($$"""{"max_count":3,"count":{{used}},"next_reset_time":1000}"""));
        Assert.Equal((isRollable, hasBadge), (DataManager.adreward.Gacha.IsRollable(time), DataManager.adreward.Gacha.IsShowBadge(time)));
    }

    /// <summary>
    /// Between the two SetAdTime calls at least 40 seconds must pass: 39 is too short. In the last
    /// row the second call comes at 1060, past the reset at 1050, so the advert no longer counts.
    /// </summary>
    [Theory]
    [InlineData(39, 5000, false, false)]
    [InlineData(40, 5000, true, false)]
    [InlineData(60, Now + 50, false, true)]
    public void A_watched_advert_counts_until_the_reset(int later, int reset, bool canSkip, bool isOver)
    {
        AdRewardUtil.SetAdTime();
        At(Now + later);
        AdRewardUtil.SetAdTime();
        Assert.Equal((canSkip, isOver), (AdRewardUtil.IsAdRewardSkip(reset), AdRewardUtil.IsAdRewardResetTime(reset)));
        AdRewardUtil.ClearAdTime();
        Assert.False(AdRewardUtil.IsAdRewardSkip(reset));
    }
}
