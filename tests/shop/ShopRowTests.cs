/*
 * Fills single shop rows with made-up offers and checks the text they show for a running plan and
 * for a product with a purchase limit.
 */
using static Veylorn.UtilLoginBonus;

namespace Veylorn.Tests;

public sealed class ShopRowTests : ServerTest
{
    static int Now => DataManager.getServerTime();

    [Fact]
    public void A_running_plan_still_tells_what_it_gives()
    {
        var row = Resources.Instantiate<ShopListDefaultItem>("2D/Prefab/Shop/Ver3/ShopVipItem", Stage.Root)!;

        // Two days are left, yet the plan is BUYABLE. The row must show its description together
        // with the note on the 30 days, which come from login_bonus_days.
        row.InitializeViploginBonus(VipPurchaseStatus.BUYABLE, new() { title = "皇家", text = "每天五顆精靈石", login_bonus_type = VipBonusType.NORMAL, login_bonus_days = 30 },
            new() { bonus_type = VipBonusType.NORMAL, days_left = 2, expiration_time = Now + 100000 }, () => { });

        Assert.True(Stage.Run().Sees("每天五顆精靈石") && Stage.Sees("※目前的方案日數會加上30天*"));
    }

    [Theory]
    [InlineData(0, 5, "還剩*重置")]
    [InlineData(3, 1, "2次可購買 / 還剩*重置")]
    [InlineData(3, 3, "*無法購買*")]
    public void Only_a_product_that_is_bought_out_says_so(int most, int bought, string text)
    {
        var row = Resources.Instantiate<ShopCoinItem>("2D/Prefab/Shop/CoinButton2", Stage.Root)!;

        // With num 0 there is no limit, so five purchases don't close the product. With 3 and 1
        // the row offers 3 - 1 = 2 more, and with 3 and 3 none.
        row.Initialize(Stage.Root, 0, new() { num = most, buy_num = bought, reset_time = Now + 5000 }, _ => { });

        Assert.True(Stage.Run().Sees(text), Stage.TextOf("_saleCommentLimitLabel"));
    }
}
