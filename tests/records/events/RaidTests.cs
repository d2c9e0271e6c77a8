/*
 * Drives the shared raid store through its boss list, the open state of that list, the strength of
 * an attack and the age of fetched lists. The constructor fixes both the clock and the player's
 * uid, because removal compares end times with the former and attackers with the latter. Each case
 * then replaces the store's state it needs before asking.
 */
namespace Veylorn.Tests;

public class RaidTests : RecordTest
{
    const int Now = 1000, Me = 7;

    static daRaid Raid => DataManager.raid;

    public RaidTests()
    {
        At(Now);
        DataManager.session.uid = Me;
    }

    /// <summary>
    /// An own boss stays even after its end. Another's boss goes if it is smashed and the player
    /// never attacked it, or if it expired unsmashed; one that the player helped to smash stays,
    /// expired or not.
    /// </summary>
    [Theory]
    [InlineData(true, false, false, Now - 1, false)]
    [InlineData(false, true, false, Now - 1, true)]
    [InlineData(false, true, true, Now - 1, false)]
    [InlineData(false, true, true, Now, false)]
    [InlineData(false, false, true, Now, true)]
    [InlineData(false, false, false, Now, false)]
    public void A_boss_leaves_when_nothing_is_left_to_do(bool own, bool attacked, bool smashed, int validtime, bool isRemovable)
    {
        Raid.raidEventList = [new() { own = own, smashed = smashed, validtime = validtime, attacker = attacked ? [new() { uid = Me }] : null }];
        Assert.Equal(isRemovable, Raid.isRemovable());
    }

    [Fact]
    public void The_list_stays_open_while_it_has_bosses()
    {
        // changeOpenFlag returns true only when the state changes: opening twice reports false the
        // second time, and closing is refused while a boss remains. Closing the emptied list also
        // sets it to null.
        Raid.raidEventList = [new() { boss_id = 1 }, new() { boss_id = 2 }];
        Assert.True(Raid.changeOpenFlag(true));
        Assert.False(Raid.changeOpenFlag(true) || Raid.changeOpenFlag(false));
        Raid.removeRaidInfo(1);
        Raid.removeRaidInfo(2);
        Assert.True(Raid.listEnable && Raid.changeOpenFlag(false));
        Assert.Null(Raid.raidEventList);
    }

    /// <summary>
    /// A raging boss reaches full power with 1 where a calm one takes 3.
    /// </summary>
    [Theory]
    [InlineData(false, 3, true)]
    [InlineData(true, 3, false)]
    [InlineData(true, 1, true)]
    public void Full_power_depends_on_the_boss(bool anger, int souls, bool isFull)
    {
        Raid.execRaidBoss(new() { boss_param = new() { anger_flg = anger } }, souls);
        Assert.Equal(isFull, Raid.isFullPower());
    }

    [Fact]
    public void Lists_stay_fresh_for_half_a_minute()
    {
        // An age of exactly 30 seconds is still fresh and 31 is stale. Both stores must agree,
        // hence the "or" inside the False check and the "and" inside the True one.
        Raid.SetListUpdateTime(Now - 30);
        DataManager.newRaid._client._raidInfoUpdatedTime = Now - 30;
        Assert.False(Raid.isNeedUpdateList() || DataManager.newRaid.IsNeedUpdateRaidInfoList());
        At(Now + 1);
        Assert.True(Raid.isNeedUpdateList() && DataManager.newRaid.IsNeedUpdateRaidInfoList());
    }
}
