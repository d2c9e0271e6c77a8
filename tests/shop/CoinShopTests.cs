/*
 * Opens the coin shop with two plans of the same kind and checks that their rows don't overlap.
 * The shop's data are put into DataManager before the panel is made, and the rows are measured
 * once it has reached its Select state.
 */
using static Veylorn.UtilLoginBonus;

namespace Veylorn.Tests;

public sealed class CoinShopTests : ServerTest
{
    [Fact]
    public void Plans_of_one_kind_stand_below_each_other()
    {
        DataManager.shop.list = [new() { login_bonus_type = VipBonusType.NORMAL_TRIAL, title = "通行證" }];
        ItemDetail stone = new() { type = TreasureKind.stone, val = 1 };
        DataManager.shop.purchase = new()
        {
            validtime = int.MaxValue,
            list = [.. new[] { "a", "b" }.Select(id => new shopStoneInfo
                { id = id, title = id, login_bonus_type = VipBonusType.NORMAL_TRIAL, login_bonus_item = stone, join_bonus_item_list = [stone] })],
        };
        var shop = Resources.Instantiate<PanelCoinShop>("2D/Prefab/Shop/Null_CoinShop", Stage.Root)!;
        shop.BringIn(VipBonusType.NORMAL_TRIAL);
        Stage.WaitUntil(() => shop.GetPanelState() == PanelCoinShop.PanelState.Select, Patience);

        var rows = shop.Object.GetAllBelow<ShopCoinItem>();
        Assert.Equal(2, rows.Count);
        // Y grows upwards, so the top of the second row may touch the bottom of the first but not
        // pass it.
        Assert.True(Bounds.Of(rows[1].Object, rows[1].Object.Parent).Max.Y <= Bounds.Of(rows[0].Object, rows[0].Object.Parent).Min.Y);
    }
}
