/*
 * Checks the arithmetic and bookkeeping of PlayerInfo: item totals, action points, party cost,
 * present box, buffs, cards and snapshots. The constructor fixes the clock at Now and gives the
 * shared DataManager a new player, so times in the rows are offsets from Now.
 */
namespace Veylorn.Tests;

public class PlayerTests : RecordTest
{
    const int Now = 1_700_000_000;

    static PlayerInfo Player => DataManager.user.player!;

    public PlayerTests()
    {
        At(Now);
        DataManager.user.player = new PlayerInfo();
    }

    [Fact]
    public void New_totals_change_what_is_held_and_keep_the_order()
    {
        List<(int, long)> changes = [];
        Player.SetItemNumList([(5, 10)], changes);
        // Without an item list nothing is stored, but a change of 0 is still noted, which is the
        // first entry expected below.
        Assert.Null(Player.item);

        Player.item = [new(5, 4), new(9, 1)];
        // The numbers are new totals, not amounts to add: 5 goes from 4 to 10, a change of 6, and
        // 7 goes to 3 and then to 2, a change of -1. Item 7 is placed between 5 and 9 to keep the
        // list sorted by id.
        Player.SetItemNumList([(5, 10), (7, 3), (7, 2)], changes);

        Assert.Equal([(5, 0), (5, 6), (7, 3), (7, -1)], changes);
        Assert.Equal([(5, 10), (7, 2), (9, 1)], Player.item.Select(item => (item.item_id, item.cnt)));
    }

    [Fact]
    public void New_weapon_totals_change_what_is_held()
    {
        // Without a weapon item list the change is 0 and nothing is stored.
        Assert.Equal(0, Player.SetWeaponItemNum(3, 8, Now));

        Player.weaponItem = [new(4, 2)];
        Assert.Equal((8, -1), (Player.SetWeaponItemNum(3, 8, Now), Player.SetWeaponItemNum(4, 1, Now)));
        Assert.Equal([(3, 8, Now), (4, 1, Now)], Player.weaponItem.Select(item => (item.item_id, item.cnt, item.timestamp)));
    }

    /// <summary>
    /// One point returns every 300 seconds, and a point under way counts as missing: 301 seconds
    /// need two points, so 100 - 2 = 98. A negative staminaOver is ignored. The result has no floor
    /// at zero: 40000 seconds are 134 points, which gives -34.
    /// </summary>
    [Theory]
    [InlineData(301, 0, 98)]
    [InlineData(300, 0, 99)]
    [InlineData(0, 5, 105)]
    [InlineData(-50, -5, 100)]
    [InlineData(40000, 0, -34)]
    public void Ap_comes_back_with_time(int untilFull, int over, int expected)
    {
        DataManager.config.stamina_recover = 300;
        (Player.staminaMax, Player.staminaOver, Player.stmRefillTime) = (100, over, Now + untilFull);
        Assert.Equal(expected, Player.staminaNow);
    }

    /// <summary>
    /// The boost is a new limit and not an addition, so 100 replaces 80. A running boost that is
    /// lower than the limit still lifts it by one, from 80 to 81, and an expired one does nothing.
    /// </summary>
    [Theory]
    [InlineData(100, 10, 100)]
    [InlineData(60, 10, 81)]
    [InlineData(100, -1, 80)]
    public void A_cost_boost_lifts_the_party_limit(int boost, int timeLeft, int expected)
    {
        Player.costMax = 80;
        Player.limited_param = new() { cost = new() { val = boost, time = Now + timeLeft } };
        Assert.Equal(expected, Player.nowMaxCost());
    }

    /// <summary>
    /// 190 presents are the most that leave enough room for a quest. 191 is refused quietly, while
    /// 201 is also logged as an error.
    /// </summary>
    [Theory]
    [InlineData(190, true, false)]
    [InlineData(191, false, false)]
    [InlineData(201, false, true)]
    public void The_present_box_must_have_room(int presents, bool expected, bool isLogged)
    {
        Player.presentCnt = presents;
        Assert.Equal((expected, isLogged), (Player.IsAvailablePresentBox(PlayerInfo.QuestNeedPresentBoxSpaceNum), Errors.Count > 0));
    }

    [Fact]
    public void Buffs_are_listed_whether_owned_or_not()
    {
        Player.buff = [new(PlayerBuffType.AP_MAX, 7)];
        // The list has a fixed place for each of three buffs, with 0 for those the player lacks.
        Assert.Equal([0, 7, 0], Player.GetPlayerBuffList().Select(buff => buff.val));
    }

    [Fact]
    public void Removed_cards_are_counted_and_a_wrong_count_is_reported()
    {
        Player.card = [new() { idx = 1 }, new() { idx = 2 }, new() { idx = 3 }];
        Assert.Equal(2, Player.RemoveCards([1, 3]));
        Assert.Empty(Errors);
        // Card 3 is already gone, so the expected count does not match, and this is reported once.
        Assert.False(Player.RemoveCard(3));
        Assert.Equal("カード削除エラー：カード枚数論理エラー", Assert.Single(Errors));
        Assert.Equal(2, Assert.Single(Player.card).idx);
    }

    [Fact]
    public void A_snapshot_keeps_its_counts()
    {
        Player.item = [new(5, 4)];
        Player.comment = "hi";
        var before = Player.DeepCopy();
        Player.item[0].cnt = 9;
        Player.forms[0].mainForm[0] = 12;
        // The item is copied, not shared, so the later 9 does not reach the snapshot. The comment
        // is not carried over.
        Assert.Equal((4, false, null), (before.GetItemNum(5), before.forms[0].isEnable, before.comment));
    }
}
