/*
 * Checks when a card is marked as useful for an event, through its weapon's skill, its own skills,
 * its character id or a quest's rules. The constructor loads one character with weapon 20, and
 * Card fills that weapon's skill 1001 and the card's own skill 1002 from JSON. Tests then open one
 * event in gameinfo or its own record, and Marked lists the battle types for which the card
 * counts. The abilities, params and times are varied to show which of them must match.
 */
using BattleType = Veylorn.ClientData.BattleType;

namespace Veylorn.Tests;

public class EventCardTests : RecordTest
{
    public EventCardTests()
    {
        At(100);
        // The cases rely on these numbers: job 2, home 3, battle_home 8, and weapon 20 carrying
        // skill 1001.
        DataManager.chara.FromJSONDictionary(Table("""{"charainfo": [{"cid": 1, "jobtype": 2, "home": 3, "battle_home": 8, "weaponid": 20}]}"""));
        DataManager.weapon.FromJSONDictionary(Table("""{"weaponlist": [{"id": 20, "skill": 1001}]}"""));
    }

    /// <summary>
    /// Reloads the skill list before filling both rows, so a second call in the same test keeps
    /// nothing from the first. The default "{}" leaves a skill without an ability.
    /// </summary>
    static CardInfo Card(string weaponSkill, string ownSkill = "{}")
    {
        DataManager.skill.FromJSONDictionary(Table($$"""{"skilllist": [{"skillid": 1001}, {"skillid": 1002}]}"""));
        Json.ReadRow(DataManager.skill.get(1001)!, Table(weaponSkill));
        Json.ReadRow(DataManager.skill.get(1002)!, Table(ownSkill));
        return new(1, CardType.Chara) { skillid = [1002] };
    }

    /// <summary>
    /// Tries each battle type in enum order, so an expected array also states that the types it
    /// omits are not marked.
    /// </summary>
    static BattleType[] Marked(CardInfo card) =>
        [.. Enum.GetValues<BattleType>().Where(type => card.IsEventAbility(0, type, false))];

    /// <summary>
    /// Abilities 44 and 84 count when param0 equals the raid's id 7; another raid's id or ability
    /// 45 does not.
    /// </summary>
    [Theory]
    [InlineData("""{"ability": 44, "param0": 7}""", true)]
    [InlineData("""{"ability": 84, "param0": 7}""", true)]
    [InlineData("""{"ability": 84, "param0": 6}""", false)]
    [InlineData("""{"ability": 45, "param0": 7}""", false)]
    public void Raid_weapons_are_marked_in_raids_and_outside_of_battles(string weaponSkill, bool marked)
    {
        DataManager.gameinfo.raid = new() { raid_id = 7, main_start = 50, event_end = 200 };
        Assert.Equal(marked ? [BattleType.None, BattleType.Raid, BattleType.RaidAnger] : [], Marked(Card(weaponSkill)));
        // The mark is gone in the very second of event_end.
        At(200);
        Assert.Empty(Marked(Card(weaponSkill)));
    }

    [Fact]
    public void The_newer_raid_tells_bosses_from_the_way_there()
    {
        var card = Card("{}");
        // The skills are empty here; the card is found by its cid 1 in the lists of special cards.
        DataManager.gameinfo.new_raid = new()
        {
            _eventStart = 50, _mainStart = 60, _mainClose = 150, _eventEnd = 200,
            _smashPtSpCards = [new() { _cards = [1], _rateList = [2] }],
            _belPtSpCards = [new() { _cards = [1] }],
        };
        Assert.Equal([BattleType.None, BattleType.NewRaid, BattleType.NewRaidAnger], Marked(card));
        // The same card as a special guest is not marked in this battle type.
        Assert.False(card.IsNewRaidAbilityWithBattleType(BattleType.NewRaid, isSpGuest: true));
        // The mark ends with _mainClose at 150, not with _eventEnd at 200.
        At(150);
        Assert.Empty(Marked(card));
    }

    /// <summary>
    /// Ability 104 needs no mop-up, 107 does. Without an active quest point 0 fits and -1 does not.
    /// With a quest for point 5, both -1 and 5 fit and 4 does not; a quest whose point is 0 fits
    /// nothing here.
    /// </summary>
    [Theory]
    [InlineData(false, 104, 0, null, true)]
    [InlineData(false, 107, 0, null, false)]
    [InlineData(true, 107, 0, null, true)]
    [InlineData(true, 107, -1, null, false)]
    [InlineData(true, 107, -1, 5, true)]
    [InlineData(true, 107, 5, 5, true)]
    [InlineData(true, 107, 4, 5, false)]
    [InlineData(true, 107, 0, 0, false)]
    public void Cover_weapons_fit_the_events_points(bool mopUp, int ability, int pointId, int? questPointId, bool marked)
    {
        DataManager.gameinfo.cover = new() { cover_id = 9, dist_start = 1, dist_end = 200, main_start = 1, event_end = 200, is_mop_up = mopUp };
        DataManager.clientData.activeQuestDigest = questPointId is { } id ? new() { mop_up_point_id = id } : null;
        var card = Card($$"""{"ability": {{ability}}, "param0": 9, "param1": {{pointId}}}""");
        Assert.Equal(marked, card.IsCoverAbilityWithBattleType(BattleType.Touha));
        Assert.False(card.IsCoverAbilityWithBattleType(BattleType.Raid));
    }

    [Fact]
    public void Vortex_points_add_up_over_weapon_and_skills()
    {
        var card = Card("""{"ability": 106, "param0": -1, "param1": 2.9}""", """{"ability": 106, "param0": 4, "param1": 3}""");
        // Nothing counts until an Uzu is selected.
        Assert.False(card.IsUzuAbility());
        DataManager.Uzu.SetSelectedUzuInfo(new(4, 0, 0, "", 1, _home: 3, _homeRate: 10, 0));
        // The weapon's 2.9 is cut to 2 before the skill's 3 is added, which makes 5. The weapon's
        // param0 of -1 fits the selected Uzu as well as the exact id 4 does.
        Assert.Equal((true, 5), (card.IsUzuAbility(), card.getUzuAbilityPoint()));

        card = Card("{}");
        Assert.False(card.IsUzuAbility());
        // No skill is left to match; what remains is the character's home 3, equal to the Uzu's
        // _home. It counts only through the check that looks at the battle type.
        DataManager.clientData.battleType = BattleType.Uzu;
        Assert.True(card.IsUzuAbilityWithBattleType());
    }

    /// <summary>
    /// The floor is 10, and param1 must lie above it: 10 fails and 11 passes. iParam0 is a set of
    /// bits by job: 4 is 1 &lt;&lt; 2 and admits the character's job 2, while 2 stands for job 1.
    /// </summary>
    [Theory]
    // Own skills: without a last floor, for heroes only, past the last floor, for another job, on a sub skill.
    [InlineData("{}", """{"ability": 1064}""", true, true)]
    [InlineData("{}", """{"ability": 1064, "param0": 1}""", false, true)]
    [InlineData("{}", """{"ability": 1064, "param1": 10}""", false, false)]
    [InlineData("{}", """{"ability": 1064, "iParam0": 2}""", false, false)]
    [InlineData("{}", """{"ability": 1064, "iParam0": 4}""", true, true)]
    [InlineData("""{"ability": 1064, "param1": 11, "param0": 1}""", """{"sub": [1001]}""", true, true)]
    // Weapons: they need a last floor, and only a healer's asks who fights.
    [InlineData("""{"ability": 1064}""", "{}", false, false)]
    [InlineData("""{"ability": 1064, "param0": 1, "param1": 11}""", "{}", true, true)]
    [InlineData("""{"ability": 1065, "param0": 1, "param1": 11}""", "{}", false, true)]
    public void Tower_skills_count_up_to_their_floor(string weaponSkill, string ownSkill, bool asMember, bool asHero)
    {
        DataManager.tower.NowFloorNo = 10;
        var card = Card(weaponSkill, ownSkill);
        Assert.Equal((asMember, asHero), (card.IsTowerAbility(false), card.IsTowerAbility(true)));
    }

    /// <summary>
    /// Category 7 compares with battle_home 8, not with home 3. enable_jobs counts under category 6
    /// but not under 1, and a missing or empty param leaves the card unmarked without failing.
    /// </summary>
    [Theory]
    [InlineData("""{"category": 7, "param": {"home": [8]}}""", true)]
    [InlineData("""{"category": 7, "param": {"home": [4]}}""", false)]
    [InlineData("""{"category": 6, "param": {"enable_jobs": [1, 2]}}""", true)]
    [InlineData("""{"category": 1, "param": {"enable_jobs": [1, 2]}}""", false)]
    [InlineData("""{"category": 8, "param": {}}""", false)]
    [InlineData("""{"category": 7}""", false)]
    public void Quests_strengthen_those_they_name(string rule, bool marked)
    {
        var quest = new QuestDigest();
        Json.ToObject(quest, Table($$"""{"entry_limited": [{"rules": [{{rule}}]}]}"""));
        // The rules are read from the selected quest, so it must be set before Marked runs.
        DataManager.clientData.selectedQuestDigest = quest;
        Assert.Equal(marked ? [BattleType.Normal] : [], Marked(Card("{}")));
    }

    [Fact]
    public void Medal_hunts_reward_cards_in_ordinary_battles()
    {
        DataManager.medalHunt.FromJSONDictionary(Table("""
            {"medal_data": [{"dist_start": 1, "dist_end": 300, "event_start": 1, "event_end": 200, "cards_rate_list": [{"cid": 1, "rate": 0.5}]}]}
            """));
        Assert.Equal([BattleType.None, BattleType.Normal, BattleType.Touha, BattleType.MopUpA, BattleType.MopUpB], Marked(Card("{}")));
        // 250 is still before dist_end but after event_end, and the bonus follows the latter.
        At(250);
        Assert.Empty(Marked(Card("{}")));
    }
}
