/*
 * Checks the skill stores whose answers join several master tables: sympathy, special, heroic,
 * taught and crossworld abilities. Each test loads small tables into DataManager and then asks a
 * store by id or by card. A row that points to a skill without a row of its own gives null, or is
 * left out, depending on the method asked.
 */
namespace Veylorn.Tests;

public class BattleAbilityTests : MasterTables
{
    [Fact]
    public void Sympathy_abilities_follow_both_of_their_tables()
    {
        DataManager.sympathyAbility.FromJSONDictionary(Table("""
            {"sympathy_skill_info":[{"_id":7,"ability0":1},{"_id":7,"ability0":2},{"_id":7,"ability0":9},{"_id":7,"ability0":3}]}
            """));
        // The skill table is still empty, so the rows of 7 lead to no skill.
        Assert.Null(DataManager.sympathyAbility.getSympathyAbility(7));

        Skills("""{"skillid":1,"ability":17},{"skillid":2,"ability":17,"sub":[3]},{"skillid":3,"ability":3003}""");
        // The list keeps the order of the rows and holds a null in the place of the missing skill
        // 9.
        Assert.Equal([1, 2, null, 3], DataManager.sympathyAbility.getAbilityList(7)!.Select(skill => skill?.skillid));
        // Skill 1 drops out: it has ability 17 like skill 2, but no sub skill. Skill 3 stays
        // through its own ability 3003.
        Assert.Equal([2, 3], DataManager.sympathyAbility.getSympathyAbilityList(7).Select(skill => skill.skillid));

        // The sympathy table is not loaded again, so the answer must follow the new skill table
        // and not a result kept from the old one.
        Skills("""{"skillid":9,"ability":3000}""");
        Assert.Equal(9, DataManager.sympathyAbility.getSympathyAbility(7)!.skillid);
        Assert.Empty(DataManager.sympathyAbility.getSympathyAbilityList(8));
    }

    [Fact]
    public void Special_skills_need_both_lists()
    {
        var store = DataManager.veylornSkill;
        store.FromJSONDictionary(Table("""
            {"veylorn_power":[{"id":1,"skillid0":1,"skillflag2_0":-1,"skillflag9_1":1}],"veylorn_power_level":[{"levelid":4,"add":0.5}]}
            """));

        // The second list is a number, so the load fails as a whole. The lookups below still find
        // skill 1 and level 4, which shows that a failed load leaves the earlier rows in place.
        Assert.Throws<InvalidDataException>(() => store.FromJSONDictionary(Table("""{"veylorn_power":[],"veylorn_power_level":0}""")));

        var skill = store.get(1)!;
        // The part ending in _0 is the low 32 bits and the one ending in _1 the high 32. A low
        // part of -1 must not spread its sign upwards, so it gives uint.MaxValue; a high part of 1
        // gives 1L << 32.
        Assert.Equal((VEYLORN_TYPE.C_ATTACK_ALL, uint.MaxValue, 1L << 32), (skill.skilltype, skill.flag2, skill.flag9));
        Assert.Equal(0.5f, store.get_level(4)!.add);
    }

    /// <summary>
    /// Loads a hero with one expansion of skill_type 0 and one of skill_type 1 with three levels,
    /// then returns its card with the given releases. Level skill 101 has no row in the heroic
    /// table, while 102 and 103 do.
    /// </summary>
    static CardInfo HeroWith(params ReleaseExpansion[] released)
    {
        Characters("""
            {"cid":7015,"expansion":[
              {"id":1,"skill_type":0,"lv_list":[{"skill_id":101}]},
              {"id":2,"skill_type":1,"lv_list":[{"skill_id":101},{"skill_id":102},{"skill_id":103}]}]}
            """);
        DataManager.heroicSkill.FromJSONDictionary(Table("""
            {"skilllist":[{"skillid":102,"powup2":501,"powup3":502,"appear_flag":1,"appear_flag_num":3},{"skillid":103,"appear_flag":"BossWave","appear_flag_num":2}]}
            """));
        return new(7015, CardType.Chara) { expansion = released };
    }

    [Fact]
    public void A_hero_has_the_skill_of_its_released_level()
    {
        var card = HeroWith(new() { id = 1 }, new() { id = 2, lv_idx = 1 });
        var store = DataManager.heroicSkill;

        // Expansion 1 has skill_type 0 and is passed over. In expansion 2, lv_idx 1 picks the
        // second level: skill 102, shown as level 2.
        Assert.Equal(102, store.GetActiveHeroicSkill(card)!.skillid);
        Assert.Equal(2, store.GetHeroicSkillLv(card));
        // The buffer has room for three, but just the two power-ups that are set come back, packed
        // from the front.
        Assert.Equal([501, 502], store.GetHeroicPowerUp(new int[3], card).ToArray());

        // Without lv_idx the first level applies, and its skill 101 has no heroic row.
        card.expansion = [new() { id = 2 }];
        Assert.Null(store.GetActiveHeroicSkill(card));
        Assert.Equal(0, store.GetHeroicSkillLv(HeroWith()));
    }

    /// <summary>
    /// Index 1 leads to skill 102 and index 2 to skill 103, whose appear_flag is written as a name
    /// and not as a number. TargetWave with 3 is met at 3, but BossWave with 2 is met at 1 and no
    /// longer at 2.
    /// </summary>
    [Theory]
    [InlineData(1, daHeroicSkill.AppearType.TargetWave, 3, true)]
    [InlineData(1, daHeroicSkill.AppearType.TargetWave, 2, false)]
    [InlineData(1, daHeroicSkill.AppearType.LastWave, 3, false)]
    [InlineData(2, daHeroicSkill.AppearType.BossWave, 1, true)]
    [InlineData(2, daHeroicSkill.AppearType.BossWave, 2, false)]
    public void A_hero_enters_at_its_moment(int lvIndex, daHeroicSkill.AppearType type, int limited, bool appears) =>
        Assert.Equal(appears, DataManager.heroicSkill.IsAppear(HeroWith(new ReleaseExpansion { id = 2, lv_idx = lvIndex }), type, limited));

    [Fact]
    public void Taught_skills_grow_with_limit_breaks_or_stay_the_same()
    {
        DataManager.denju.FromJSONDictionary(Table("""{"denju":[{"denju_id":5,"sname":"five"},{"denju_id":6,"weaponChange":false}]}"""));
        DataManager.limitBreakDenju.FromJSONDictionary(Table("""
            {"denju_limit_break_info":[{"cid":5,"denju_limit_break":[{"lv":"1"},{"lv":"MAX"}]},{"cid":5,"denju_limit_break":[{"lv":"9"}]}]}
            """));
        var store = DataManager.limitBreakDenju;

        // The first row of a cid wins, so "9" does not show up. Nine breaks go past the list and
        // stay at its last level, MAX.
        Assert.Equal(["1", "MAX", "MAX"], new[] { 0, 1, 9 }.Select(breaks => store.GetDenju(5, breaks)!.lv));
        // Without limit break rows the plain denju stands in, whatever the number of breaks; 7 is
        // in neither table and gives null.
        Assert.Equal((6, false), (store.GetDenju(6, 3)!.denjuId, store.GetDenju(6, 3)!.weaponChange));
        Assert.Null(store.GetDenju(7, 0));
        Assert.Equal("[c][FFED00]Lv.MAX[/c][-]", daLimitBreakDenju.GetLvTextForLabel("MAX"));
        Assert.Equal("Lv.3", daLimitBreakDenju.GetLvTextForLabel("3"));
    }

    [Fact]
    public void Records_of_taught_characters_are_merged()
    {
        var store = new daDenjuMaster();
        // Removing from a store that holds no data yet must not fail.
        store.RemoveData(1);
        store.Replace([new() { cid = 5, initiation = 1 }, new() { cid = 3 }]);
        store.AddData([new() { cid = 5, initiation = 2 }, new() { cid = 4 }]);
        store.RemoveData(3);

        // The record added later replaces the one with the same cid, so 5 has initiation 2. The
        // records come out by rising cid, though 5 was stored first.
        Assert.Equal([(4, 0), (5, 2)], store.data!.Select(record => (record.cid, record.initiation)));
    }

    [Fact]
    public void A_supporter_of_another_home_brings_an_ability()
    {
        var store = DataManager.crossworldAbility;
        store.FromJSONDictionary(Table("""
            {"crossworld_ability_info":[{"_id":10,"crossworld_id":3,"ability0":100},{"_id":10,"crossworld_id":5,"ability0":200}]}
            """));

        Assert.Equal((200, 0), (store.GetXWRAblity(10, 5), store.GetXWRAblity(10, 4)));
        // Without a world, either row of id 10 may be given, so both values are accepted.
        Assert.Contains(store.GetXWRAblity(10), new[] { 100, 200 });
        Assert.False(store.IsXWRAblity(11));
    }
}
