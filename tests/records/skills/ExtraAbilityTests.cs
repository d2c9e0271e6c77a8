/*
 * Checks which units of a battle party receive the extra abilities that its characters bring. The
 * constructor loads a chain of tables: a cid names skill ids, each skill names its target in
 * param0 and the ability handed on in str0. CreateActiveExtraAbilityListForBattle gathers them
 * from the current party, helper and quest, so these must be set before it is called; the slots
 * are read afterwards.
 */
namespace Veylorn.Tests;

public class ExtraAbilityTests : MasterTables
{
    // Characters 1 to 4 reach themselves, everyone, the first unit, and themselves through an unusable id.
    public ExtraAbilityTests()
    {
        DataManager.extraAbility.FromJSONDictionary(Table("""
            {"extra_ability_info":[
              {"cid":1,"extra_abilities":[{"skill_ids":[11]},{"skill_ids":[]}]},
              {"cid":2,"extra_abilities":[{"skill_ids":[12]}]},
              {"cid":3,"extra_abilities":[{"skill_ids":[13]}]},
              {"cid":4,"extra_abilities":[{"skill_ids":[0,11]}]}]}
            """));
        // param0 chooses the target: 0 the unit itself, 1 everyone, 2 the first unit. Skill 101
        // has a row too, so that the parameter of 11 can be followed to a real skill.
        Skills("""
            {"skillid":11,"str0":"101","param0":0},{"skillid":12,"str0":"102","param0":1},{"skillid":13,"str0":"103","param0":2},{"skillid":101}
            """);
        Characters("""{"cid":1},{"cid":2},{"cid":3},{"cid":4}""");
        DataManager.user.player = new()
        {
            card = [.. new[] { 1, 2, 3, 4 }.Select(cid => new CardInfo(cid, CardType.Chara) { idx = cid * 10 })],
            mainForm = [10, 30, -1, 40],
            subForm = [10, -1],
            heroicSkill = 2,
        };
    }

    /// <summary>
    /// Room is the buffer's size and so the most abilities that can come back.
    /// </summary>
    static int[] Abilities(int slot, int room = 64) =>
        DataManager.extraAbility.GetMyActiveAbilityListFromExAbility(new int[room], slot).ToArray();

    [Fact]
    public void A_party_s_abilities_reach_the_units_they_aim_at()
    {
        DataManager.extraAbility.CreateActiveExtraAbilityListForBattle();

        // Slot 0 gets its own ability first, then the one for the first unit, then the one for
        // everyone.
        Assert.Equal([101, 103, 102], Abilities(0));
        Assert.Equal([102], Abilities(1));
        // Character 4 lists skill 0 before 11; the unusable id is skipped and the next one taken.
        Assert.Equal([101, 102], Abilities(3));
        // Slot 5 is the first of the sub party, where character 1 stands again.
        Assert.Equal([101, 102], Abilities(5));
        Assert.Equal([102], Abilities(-1));
        // A full buffer cuts the list short after two, without an error.
        Assert.Equal([101, 103], Abilities(0, room: 2));
    }

    [Fact]
    public void A_friend_s_card_helps_from_the_slot_behind_the_main_party()
    {
        DataManager.battle.selectedHelper = new() { card = new CardInfo(1, CardType.Chara) };
        DataManager.extraAbility.CreateActiveExtraAbilityListForBattle();

        // The main party fills slots 0 to 3, so the friend stands in slot 4, before the sub party.
        Assert.Equal([101, 102], Abilities(4));
    }

    [Fact]
    public void A_quest_with_its_own_party_takes_nobody_else_s_abilities()
    {
        DataManager.quest.createQuestDigest([new List<object?>
        {
            Table("""{"quest_id":1,"chapter_list":[0],"is_sp_party":true,"sp_party":[[{"cid":9},{"cid":1}]]}"""),
        }]);
        DataManager.quest.enterQuest(1, clearFixHelper: true);
        DataManager.extraAbility.CreateActiveExtraAbilityListForBattle();

        // Character 1 is second in the quest's party and reaches just itself. The 102 of the
        // player's own character 2 must be absent.
        Assert.Equal([101], Abilities(1));
        Assert.Empty(Abilities(0));
    }

    [Fact]
    public void A_level_without_skills_has_no_ability()
    {
        var store = DataManager.extraAbility;

        Assert.NotNull(store.GetExtraAbility(1, 0));
        Assert.Null(store.GetExtraAbility(1, 1));
        Assert.Null(store.GetExtraAbility(1, -1));
        // The highest level is the empty one, and there is no step back to the level below it.
        Assert.Null(store.GetMaxExtraAbility(1));
        Assert.Equal(101, store.GetExtraAbilityParam(11)!.GetSkillParam()!.skillid);
    }
}
