/*
 * Calls the raid screens' static helpers directly and compares the order or text they return with
 * literal answers. The constructor sets the clock to Now, from which the friend and boss cases
 * count their login ages and end times. The gauge, attacker and effect cases depend only on the
 * arguments they pass.
 */
namespace Veylorn.Tests;

/// <summary>What the raids' screens work out for themselves.</summary>
public class RaidScreenRuleTests : RecordTest
{
    const int Day = 86400, Now = 200 * Day;

    public RaidScreenRuleTests() => At(Now);

    [Theory]
    [InlineData(2, new[] { 3, 2 })]
    [InlineData(3, new[] { 3, 2, 4 })]
    [InlineData(9, new[] { 3, 2, 4, 1 })]
    public void Friends_who_were_away_long_are_called_last(int most, int[] called)
    {
        // Each uid is the position plus one, so uids 1 to 4 were last seen 150, 2, 1 and 30 days
        // ago. Latest login first gives 3, 2, 4, 1, and a smaller most cuts that order short.
        DataManager.user.friendList = [.. new[] { 150, 2, 1, 30 }.Select((days, i) => new FriendInfo { uid = i + 1, lasttime = Now - days * Day })];
        Assert.Equal(called, PanelRaid.SamplingFriends(most, init: true, PanelRaid.RecentLoginSeconds).Select(friend => friend.uid));
    }

    [Fact]
    public void Raging_and_own_bosses_head_the_list_and_those_to_remove_end_it()
    {
        // Boss 3 has no end time, yet being own puts it ahead of boss 2, whose end equals Now and
        // still counts as running. Boss 1 ended a second ago and goes last.
        RaidInfo[] bosses =
        [
            new() { boss_id = 1, validtime = Now - 1 }, new() { boss_id = 2, validtime = Now }, new() { boss_id = 3, own = true },
            new() { boss_id = 4, validtime = Now, boss_param = new() { anger_flg = true } },
        ];
        Assert.Equal([4, 3, 2, 1], bosses.OrderBy(PanelRaidList.RowName, StringComparer.Ordinal).Select(boss => boss.boss_id));
    }

    /// <summary>
    /// Equal damage is settled by combo_cnt: b and c both did 5, but c's 3 beats b's 2.
    /// </summary>
    [Theory]
    [InlineData(PanelCoopRaidMessageItemList.SortType.Damage, "cba")]
    [InlineData(PanelCoopRaidMessageItemList.SortType.Count, "acb")]
    public void The_hardest_or_the_busiest_attackers_come_first(PanelCoopRaidMessageItemList.SortType sort, string names) =>
        Assert.Equal(names, string.Concat(PanelCoopRaidMessageItemList.Sorted(
            [new() { name = "a", damage = 1, combo_cnt = 9 }, new() { name = "b", damage = 5, combo_cnt = 2 }, new() { name = "c", damage = 5, combo_cnt = 3 }], sort).Select(one => one.name)));

    /// <summary>
    /// Three borders are returned even past the last one: 900 million has reached 300 million, but
    /// the window slides back to begin at 5 million.
    /// </summary>
    [Theory]
    [InlineData(0, "0 100萬 500萬")]
    [InlineData(1_000_000, "100萬 500萬 2.5億")]
    [InlineData(900_000_000, "500萬 2.5億 3億")]
    public void The_gauge_begins_at_the_last_border_reached(long damage, string labels)
    {
        List<NewRaidRewardBorder> borders = [.. new[] { 0, 1_000_000, 5_000_000, 250_000_000, 300_000_000 }.Select(border => new NewRaidRewardBorder { _border = border })];
        Assert.Equal(labels, string.Join(' ', TotalDamageGauge.BordersAround(borders, damage).Select(border => TotalDamageGaugeStep.DamagePointText(border._border))));
    }

    /// <summary>
    /// A factor of 1 is left out of the text, and decimals are cut rather than rounded, so 1.239
    /// reads 1.23.
    /// </summary>
    [Theory]
    [InlineData(1, 1, false, "・沒有效果")]
    [InlineData(1.5f, 1, true, "[c][FF1313]・HP1.5倍\n・幫手Tofla強化[/c][-]")]
    [InlineData(2, 1.239f, false, "[c][FF1313]・HP2倍　ATK1.23倍[/c][-]")]
    public void An_attack_names_only_what_it_changes(float hp, float atk, bool mascot, string text) => Assert.Equal(text, ConsumeSoulButton.GetEffectText(hp, atk, mascot));
}
