/*
 * Checks the newer raid's rules: opening boxes with points, when the player has a reason to enter,
 * bells won in battle, and the rewards and order of bosses. The constructor sets the clock to
 * 1000, defines the running event with its reward tables and gives the player a record. The tests
 * change that record or build a NewRaidQuestInfo and read the results, some of which depend on the
 * event's tables.
 */
namespace Veylorn.Tests;

public class NewRaidTests : RecordTest
{
    const int Now = 1000;

    static daNewRaid Raid => DataManager.newRaid;

    public NewRaidTests()
    {
        At(Now);
        DataManager.gameinfo.new_raid = new()
        {
            _eventStart = 0, _mainStart = 0, _mainClose = 2000, _eventEnd = 3000, _angerBoxOpenNeedPoint = 100,
            _smashPtRewardTable = [new() { _border = 10 }, new() { _border = 20 }],
            _angerDamageRewardTable = [new() { _id = 2, _val = 1, _border = 500 }, new() { _id = 1, _val = 1, _border = 5 }, new() { _id = 3, _val = 1, _border = 501 }],
        };
        // One second ahead of the clock, so at first no soul has recovered.
        Raid._userData = new() { next_recover_time = Now + 1 };
    }

    /// <summary>
    /// 250 points at 100 a box open 2 and leave 50. 1500 would open 15, but only 10 can be received
    /// at once. A need of 0 gives zeros and logs an error instead of dividing by it.
    /// </summary>
    [Theory]
    [InlineData(250, 100, 2, 50, 2)]
    [InlineData(1500, 100, 15, 0, 10)]
    [InlineData(250, 0, 0, 0, 0)]
    public void Points_open_boxes_in_cycles(int points, int need, int due, int rest, int receivable)
    {
        DataManager.gameinfo.new_raid!._angerBoxOpenNeedPoint = need;
        Raid._userData!.treasure_open_point = points;
        Raid._userData.GetAngerBoxOpenParameters(out var rewardNum, out var spilloverPt);
        Assert.Equal((due, rest, receivable), (rewardNum, spilloverPt, Raid._userData.GetReceivableAngerBoxRewardNum()));
        Assert.Equal(need > 0, Errors.Count == 0);
    }

    [Fact]
    public void Bosses_boxes_or_souls_invite_the_player()
    {
        Assert.False(Raid.IsExistEnterableFactor());
        Raid.NumBoss = 3;
        Assert.True(Raid.IsExistEnterableFactor());
        // A loaded list outranks the mere count: NumBoss is still 3, but the empty list means no
        // boss.
        Raid._raidInfos = [];
        Assert.False(Raid.IsExistEnterableFactor());
        // Recovery counts from the exact second on.
        Raid._userData!.next_recover_time = Now;
        Assert.True(Raid.IsExistEnterableFactor());
    }

    [Fact]
    public void Bells_of_a_battle_are_told_once()
    {
        Raid._userData!.call_bell = 2;
        // Notes the 2 bells held so far; the post step takes them from the new 5, and the first
        // read hands out the 3 and resets them.
        Raid.OnPreDispatchServerData();
        Raid._userData.call_bell = 5;
        Raid.OnPostDispatchServerData();
        Assert.True(Raid.IsBattleNewRaidBell());
        Assert.Equal((3, 0), (Raid.GetBattleNewRaidBell(), Raid.GetBattleNewRaidBell()));
    }

    /// <summary>
    /// 90,061 seconds are 25 hours, 1 minute and 1 second, and hours do not roll over into days.
    /// The boss is still playable with 0 left; below that the text stays at zero.
    /// </summary>
    [Theory]
    [InlineData(90_061, "25:01:01", true)]
    [InlineData(0, "00:00:00", true)]
    [InlineData(-5, "00:00:00", false)]
    public void A_raging_boss_leaves_after_its_last_second(int left, string text, bool isPlayable)
    {
        var boss = new NewRaidQuestInfo { pop_time = Now + left };
        boss.Adjust();
        Assert.Equal((text, isPlayable), (boss.GetLeftTimeString(Now), boss.IsPlayable(Now)));
    }

    [Fact]
    public void All_damage_counts_towards_the_rewards()
    {
        // The attackers' damage adds up to 500, which reaches the border of 500 but not the one of
        // 501. Rewards come out by rising border, although the table lists 500 first.
        var boss = new NewRaidQuestInfo { attacker = [new() { damage = 300 }, new() { damage = 200 }] };
        Assert.Equal([1, 2], boss.GetReceivableTotalDamageRewards()!.Select(reward => reward.id));
    }

    [Fact]
    public void Own_bosses_come_first_then_those_that_leave_earlier()
    {
        // Boss 1 leaves first but is not the player's own, so it follows both own ones. Empty
        // entries go last instead of failing.
        NewRaidQuestInfo?[] bosses = [null, new() { boss_id = 1, pop_time = 5 }, new() { boss_id = 2, own = true, pop_time = 9 }, new() { boss_id = 3, own = true, pop_time = 8 }];
        Array.Sort(bosses, NewRaidQuestInfo.CompareAngerQuestSort);
        Assert.Equal([3, 2, 1, 0], bosses.Select(boss => boss?.boss_id ?? 0));
    }

    /// <summary>
    /// The last border is 20. With a total of 5 a reward is still ahead, so gained points are
    /// shown; at 20 they are not, unless a reward was just won.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 5, false)]
    [InlineData(1, 0, 5, true)]
    [InlineData(1, 0, 20, false)]
    [InlineData(0, 1, 20, true)]
    public void Points_are_announced_while_a_reward_is_ahead(int points, int rewards, int total, bool isShown)
    {
        Raid._userData!.smash_point = total;
        (Raid._record.DefeatPointDiff, Raid._record.DefeatPointRewardNum) = (points, rewards);
        Assert.Equal(isShown, Raid._record.IsNeedDefeatPtRewardDialog());
    }
}
