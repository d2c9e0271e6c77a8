/*
 * Checks what the navigation data says about bought plans, action point boosts and the days on
 * which a service is announced, runs or ends. The clock is set to Now before each test. Data comes
 * in either through Update, which takes a server answer, or by setting the data field directly,
 * and the queries then compare it with a time.
 */
using VipBonusType = Veylorn.UtilLoginBonus.VipBonusType;

namespace Veylorn.Tests;

public class NavigationTests : RecordTest
{
    const int Now = 1_000_000, Day = 86400;

    static daNavigation Navigation => DataManager.navigation;

    public NavigationTests()
    {
        At(Now);
    }

    [Fact]
    public void An_answer_tells_of_plans_and_points()
    {
        Navigation.Update(Table("""
            {"exp_bonus":{"flg":1},"vip_history":["vip003","vip103"],"vip_bonus":[{"bonus_type":1,"days_left":1},{"bonus_type":1,"days_left":2}],
             "vip_service":{"vip_ap_boost":{"remain":40}}}
            """));
        Assert.Equal((true, false, false), (Navigation.IsBoughtVip(VipBonusType.VIP00), Navigation.IsBoughtVip(VipBonusType.VIP00_TRIAL), Navigation.IsBoughtVip(VipBonusType.NORMAL)));
        Assert.Equal((40, Now, 1), (Navigation.RemainingApBoostValue, Navigation.ApBoostUpdateLastTime, LocalSettings.GetInt("isBiginer")));
        // Two bonuses of the same type are present with 1 and 2 days left, and that does not yet
        // count as the last day.
        Assert.True(Navigation.IsRoyalPlanJoin(VipBonusType.NORMAL, VipBonusType.NONE) && !Navigation.IsContinueBonusLastDay());

        // An answer replaces the one before it, so an empty one ends the plan.
        Navigation.Update(Table("{}"));
        Assert.False(Navigation.IsRoyalPlanJoin(VipBonusType.NORMAL, VipBonusType.NONE));
    }

    /// <summary>
    /// The service runs from its start up to, but not including, its end at 2 * Day. The last day
    /// includes that final second, so at 2 * Day the service is over while IsLastDayApBoost is
    /// still true. The announcement begins exactly one day before the start.
    /// </summary>
    [Theory]
    [InlineData(-Day - 1, false, false, false)]
    [InlineData(-Day, true, false, false)]
    [InlineData(0, false, true, false)]
    [InlineData(Day - 1, false, true, false)]
    [InlineData(Day, false, true, true)]
    [InlineData(2 * Day, false, false, true)]
    [InlineData(2 * Day + 1, false, false, false)]
    public void A_service_is_announced_runs_and_ends(int sinceStart, bool isAhead, bool isRunning, bool isLastDay)
    {
        Navigation.data = new() { vip_service = new() { vip_ap_boost = new() { start_time = Now, expiration_time = Now + 2 * Day } } };
        var time = Now + sinceStart;
        Assert.Equal((isAhead, isRunning, isLastDay), (Navigation.IsPreviousDayApBoost(time), Navigation.IsValidApBoost(time), Navigation.IsLastDayApBoost(time)));
        // No sortie bonus was sent, which must give false and an empty text instead of an
        // exception.
        Assert.Equal((false, ""), (Navigation.IsValidSortieBonus(time), Navigation.GetEndDateStringSortieBonus()));
    }

    /// <summary>
    /// The expiration second itself no longer counts. 1_677_686_400 is 16:00 UTC on 1 March, which
    /// is midnight eight hours ahead, so the date shown is the day before.
    /// </summary>
    [Fact]
    public void The_end_date_is_the_last_day_that_still_counts() =>
        // 2 March, midnight where the game is shown
        Assert.Equal("03/01", new SubscriptionService.ServiceRange { expiration_time = 1_677_686_400 }.GetEndDateString());
}
