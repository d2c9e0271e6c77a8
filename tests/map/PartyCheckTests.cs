/*
 * Checks whether a party may enter a quest under its limits, and how the list of helpers is sorted
 * and filtered. The limit tests hand their rule, total cost and members to PartyLineup directly.
 * The filter test also needs the weapon and character tables in the shared DataManager, so it
 * resets them before and after itself.
 */
using static Veylorn.LimitBattleType;
using static Veylorn.LimitParamType;

namespace Veylorn.Tests;

public class PartyCheckTests
{
    /// <summary>
    /// The costs add up to the 20 that the tests pass as total. The first member's home is 1 but
    /// its battle_home is 2, so it meets a rule for home 2 by the latter.
    /// </summary>
    static readonly charaParameter[] Members = [new() { rarity = 3, cost = 8, home = 1, battle_home = 2 }, new() { rarity = 4, cost = 12, home = 2 }];

    /// <summary>
    /// Borders count as met: a cost of 8 satisfies over 8. For rarity only 4, the member of rarity
    /// 3 keeps the party out.
    /// </summary>
    [Theory]
    [InlineData(cost, only, 20, true)]
    [InlineData(cost, only, 19, false)]
    [InlineData(rarity, only, 4, false)]
    [InlineData(rarity, over, 4, true)]
    [InlineData(characost, under, 11, false)]
    [InlineData(characost, over, 8, true)]
    [InlineData(home, only, 0, true)]
    [InlineData(home, over, 3, false)]
    [InlineData(newgeneration, only, 0, false)]
    [InlineData(up_job, only, 0, true)]
    public void A_party_must_meet_the_quests_rule(LimitBattleType category, LimitParamType compare, int value, bool enters)
    {
        LimitBattleData rule = new() { category = category, param = new() { compare = compare, border = value, rarity = value, home = [2], is_ref_battle_home = true } };

        Assert.Equal(enters, PartyLineup.IsEnterableByQuestLimit([rule], totalCost: 20, Members));
    }

    [Fact]
    public void Only_the_rule_for_the_new_generation_needs_no_values() =>
        Assert.Equal([cost], new[] { cost, newgeneration }.Where(category => PartyLineup.IsEnterableByQuestLimit([new() { category = category }], totalCost: 20, Members)));

    [Fact]
    public void Helpers_are_sorted_within_their_relation_to_the_player()
    {
        List<FriendInfo> helpers =
        [
            new() { uid = 1, lasttime = 90 }, new() { uid = 2, lasttime = 10, isFriend = true }, new() { uid = 3, lasttime = 99 },
            new() { uid = 4, lasttime = 20, isStudent = true }, new() { uid = 5, IsOwnHelper = true }, new() { uid = 6, isTeacher = true },
        ];

        var shown = PanelHelperSelect.GetFilterSortList(helpers, new(PartyManager.SortType.LastPlayed), 0);

        // The relation outweighs the time: teacher, own helper, student and friend come first, so
        // 2 with time 10 precedes 3 with 99. Among the strangers the later time leads.
        Assert.Equal([6, 5, 4, 2, 3, 1], shown.Select(one => one.uid));
    }

    [Fact]
    public void Helpers_are_filtered_by_their_character()
    {
        DataManager.Reset();
        DataManager.weapon.FromJSONDictionary(new() { ["weaponlist"] = Json.Deserialize("""[{"id":1,"type":"SWORD"},{"id":2,"type":"BOW"}]""") });
        DataManager.chara.FromJSONDictionary(new() { ["charainfo"] = Json.Deserialize("""[{"cid":10,"weaponid":1}]""") });
        List<FriendInfo> helpers = [new() { uid = 1 }, new() { uid = 2, card = new(10, CardType.Chara) { weaponid = 2 } }];

        int[] Passing(CardQuery query) => [.. PanelHelperSelect.GetFilterSortList(helpers, query, 0).Select(one => one.uid)];
        CardQuery query = new(PartyManager.SortType.LastPlayed);

        // Helper 1 has no card, so there is no weapon to compare and the filter drops it.
        Assert.Equal([2], Passing(query with { Filters = [(int)PartyManager.FilterType.Weapon_Type0] }));
        Assert.Empty(Passing(query with { Abilities = [1] }));
        DataManager.Reset();
    }
}
