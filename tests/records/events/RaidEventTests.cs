/*
 * Checks both kinds of raid event: the phases of RaidEvent over time, its attack text, and how
 * NewRaidEvent is read from server data. The phase tests move the clock and collect the predicates
 * that hold, while the new raid is loaded through gameinfo and compared value by value. That long
 * test shows how names, icons and quests are derived from raw fields and which defaults fill the
 * gaps.
 */
namespace Veylorn.Tests;

public class RaidEventTests : RecordTest
{
    /// <summary>
    /// Start times belong to the phase they open. Bosses stop appearing at 300 while the raid stays
    /// open, isClose holds from 301, and at 400 the raid is neither open nor after; that begins at
    /// 401.
    /// </summary>
    [Theory]
    [InlineData(99, "before")]
    [InlineData(100, "pre")]
    [InlineData(200, "open bosses")]
    [InlineData(299, "open bosses")]
    [InlineData(300, "open")]
    [InlineData(301, "open close")]
    [InlineData(400, "")]
    [InlineData(401, "after")]
    public void Raids_pass_through_their_phases(int now, string phases)
    {
        At(now);
        Assert.Equal(phases, Phases(new() { raid_id = 1, event_start = 100, main_start = 200, close = 300, event_end = 400 }));
    }

    /// <summary>
    /// With raid_id 0 and no times set, both ends hold at once, so neither check alone proves that
    /// a raid exists.
    /// </summary>
    [Fact]
    public void Without_a_raid_it_is_both_before_and_after() => Assert.Equal("before after", Phases(new()));

    /// <summary>
    /// Names each predicate that holds, in a fixed order, so overlaps and gaps between phases show
    /// in one string.
    /// </summary>
    static string Phases(RaidEvent raid) => string.Join(' ', new (string Name, bool Is)[]
    {
        ("before", raid.isBefore()), ("pre", raid.isPreOpen()), ("open", raid.isOpen()),
        ("bosses", raid.IsRangeAppearRaidBoss()), ("close", raid.isClose()), ("after", raid.isAfter()),
    }.Where(phase => phase.Is).Select(phase => phase.Name));

    /// <summary>
    /// A factor of 1 is left out, and the wide space appears only between two parts. Whole factors
    /// are written without decimals.
    /// </summary>
    [Theory]
    [InlineData(1.5f, 2, "HP1.5倍\u3000ATK2倍")]
    [InlineData(1, 2, "ATK2倍")]
    [InlineData(1, 1, "")]
    public void Full_attacks_name_what_they_multiply(float hp, float atk, string text) =>
        Assert.Equal(text, new RaidEvent { hp_up = hp, atk_up = atk }.GetFullAttackHpAtkRateText(RaidEvent.RaidStyle.Normal));

    [Fact]
    public void The_new_raid_is_read_from_the_servers_names()
    {
        // Some lists arrive as a single value, such as "cards": 4011, and must be read as a list
        // of one.
        DataManager.gameinfo.FromJSONDictionary(Table("""
            {"new_raid": {"raid_id": 7, "event_start": 100, "main_start": 200, "close": 300, "event_end": 400, "name": "R",
              "call_point_img": "bell_a", "tutorial_img_list": [],
              "battle_sp_cards": [{"skill_id": 5, "cards": 4011}], "smash_pt_sp_cards": [{"cards": [4012], "sp_pt_rate_list": 2}],
              "event_quests": [{"quest_id": 5, "bonus": 3}],
              "single_boss_quests": {"icon": "i", "battle_bg": 8, "hp_up": 1.5, "quest_list": [
                {"single_boss_id": 1, "priority": 1, "use_item": 4, "clear_reward": {"type": "item", "id": 9, "val": 2}}, {"single_boss_id": 2, "priority": 6}]},
              "multi_boss_quest": {"icon": "077", "pop_time": 2, "battle_bg": 9},
              "anger_damage_reward_setting": [{"type": 5, "id": 0, "val": 12345, "border": 100}, {"border": 50}],
              "anger_reward_combo_rank": [{"border": 9, "bonus_rate": 2}, {"border": 4}]}}
            """));
        var raid = DataManager.gameinfo.new_raid!;

        // Quest 6 has no row and therefore earns no extra bells.
        Assert.Equal((7, "R", 3, 0), (raid.EventId, raid.Name, raid.GetBonusBellNum(5), raid.GetBonusBellNum(6)));
        Assert.Equal(("bell_a_02", "bell_a_01"), (raid.GetBellIconTextureName(true), raid.GetBellIconTextureName(false)));
        // An empty image list is replaced by the default names, running from 01 to 05.
        Assert.Equal("Tutorial_NewRaid_00_01 Tutorial_NewRaid_00_05", $"{raid._howToPlayBundleNames[0]} {raid._howToPlayBundleNames[^1]}");
        Assert.Equal((4011, 4012, 2), (raid._battleSpCards![0]._cards!.Single(), raid._smashPtSpCards![0]._cards!.Single(), raid._smashPtSpCards[0]._rateList!.Single()));
        // The icon gets the prefix QI_, and pop_time is multiplied by 60: 2 becomes 120.
        Assert.Equal(("QI_077", 120, 9), (raid.AngerBossQuestIcon, raid._angerBossQuestData!.PopTime, raid._angerBossQuestData._battleBg));
        // Damage borders are sorted upwards with a row for 0 in front. The combo list on the next
        // line also gets its 0 but keeps the table's order, 9 before 4.
        Assert.Equal([0, 50, 100], raid.GetTotalDamageRewardListWithZero().Select(reward => reward._border));
        Assert.Equal([0, 9, 4], raid.GetAngerComboPtBonusListWithZero().Select(bonus => bonus._border));

        var quests = raid.GetNewRaidBossQuestDigestList()!;
        // Priority 6 comes before 1, and single_boss_id serves as the quest_id.
        Assert.Equal([2, 1], quests.Select(quest => quest.quest_id));
        // use_item becomes the stamina cost, and the battle_bg of the whole group is passed on to
        // each quest's bg_list.
        Assert.Equal((4, 8), (quests[1].stamina, quests[1].bg_list![0]));
        // One time per border: each period starts exactly at its time, and at event_end 400 there
        // is none again.
        Assert.Equal(
            [daGameInfo.NewRaidPeriod.None, daGameInfo.NewRaidPeriod.Prologue, daGameInfo.NewRaidPeriod.MainEvent, daGameInfo.NewRaidPeriod.EventAfter, daGameInfo.NewRaidPeriod.None],
            new[] { 99, 100, 200, 300, 400 }.Select(DataManager.gameinfo.GetNewRaidPeriod));
    }

    [Fact]
    public void A_border_at_zero_is_not_doubled()
    {
        // The table has its own row for 0, so none is added; it only moves to the front.
        var raid = new NewRaidEvent { _angerDamageRewardTable = [new() { _border = 100 }, new() { _border = 0 }] };
        Assert.Equal([0, 100], raid.GetTotalDamageRewardListWithZero().Select(reward => reward._border));
        // Without a table the damage rewards stay empty, whereas the bonus list below still holds
        // one entry.
        Assert.Empty(new NewRaidEvent().GetTotalDamageRewardListWithZero());
        Assert.Single(new NewRaidEvent().GetAngerDamagePtBonusListWithZero());
    }
}
