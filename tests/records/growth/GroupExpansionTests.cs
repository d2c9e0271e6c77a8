/*
 * Covers the colour powers that a group of characters shares, the character that represents its
 * variants, the missions for total progress and the beginners' guide. Powers are found by any cid
 * of the group, then by colour index and level. Missions and bonuses already received come from
 * two separate loads that are matched by mission id. The guide depends on a saved mark as well as
 * on the player's levels.
 */
namespace Veylorn.Tests;

public class GroupExpansionTests : MasterTables
{
    [Fact]
    public void Colour_powers_have_levels_prices_and_texts()
    {
        Skills("""{"skillid":21,"text":"a\\nb"}""");
        var store = DataManager.groupExpansion;
        store.FromJSONDictionary(Table("""
            {"group_expansion":[{"cid_list":[5,6],"expansion":{"0":[20,21],"1":[],"2":[],"3":[],"4":[],"5":[9]},"expansion_text":["藍"]}],
             "req_inkid":{"0":2001},"req_large_inkid":{"0":2007},"req_table":{"0":[3,4]}}
            """));
        var group = store.GetCharaGroupExpansion(6)!;

        // The highest level of a colour is the length of its skill list, so two skills for colour
        // 0 give 2 and the empty lists give 0.
        Assert.Equal([2, 0, 0, 0, 0, 1], store.GetGroupExpansionMaxLvs(6)!);
        // Level 1 is the first skill. Level 0 and a level past the end both give skill 0.
        Assert.Equal([0, 20, 21, 0], new[] { 0, 1, 2, 3 }.Select(lv => group.GetGroupExpansionSkillId(0, lv)));
        Assert.Equal(("a\nb", "沒有特殊效果。"), (group.GetGroupExpansionSkillText(0, 2), group.GetGroupExpansionSkillText(0, 0)));
        // A text missing from the table falls back to the colour's standard one, and an index
        // beyond the six colours gives an empty text.
        Assert.Equal(("藍", "黃之力", ""), (group.GetGroupExpansionShortText(0), group.GetGroupExpansionShortText(3), group.GetGroupExpansionShortText(6)));
        Assert.Equal((ItemCode)2007, store.GetItemCode(0, daGroupExpansion.ItemKind.Large));
        Assert.Equal([3, 4], store.GetNeedNumTable(0, daGroupExpansion.ItemKind.Normal)!);
        // Large items have an id but no table of amounts, which gives null rather than an empty
        // list.
        Assert.Null(store.GetNeedNumTable(0, daGroupExpansion.ItemKind.Large));
        Assert.Null(store.GetCharaGroupExpansion(7));
    }

    [Fact]
    public void Variants_are_listed_behind_the_character_that_stands_for_them()
    {
        Characters(
            """{"cid":27,"rarity":5,"home":2},{"cid":48,"rarity":4},{"cid":50,"rarity":3},{"cid":60,"rarity":1,"home":1}""",
            same: """{"cid":27,"src_cid":48},{"cid":50,"src_cid":48}""");
        // Loading this other table must not lose the links of 27 and 50 to 48.
        DataManager.chara.FromScriptableObject(new() { mdCharacter = Table("""{"samechara":[{"cid":1,"src_cid":2}]}""") });
        DataManager.user.player = new() { ownedCard = [50, 48, 60] };

        // 27 heads its group; the rest follows in neither cid nor rarity order. It also stands for
        // the group among the owned characters, although the player has only 50 and 48, and the
        // last check shows it as not owned.
        Assert.Equal([27, 50, 48], daGroupExpansion.GetCharaListFromSrcCid(48).Select(chara => chara.cid));
        Assert.Equal([60, 27], daGroupExpansion.GetOwnedSrcCharaList().Select(chara => chara.cid));
        Assert.Equal([false, true, true], daGroupExpansion.GetOwnCharaPairListFromSrcCid(48).Select(pair => pair.IsOwn));
    }

    [Fact]
    public void Missions_rise_with_their_border()
    {
        var store = DataManager.totalGroupExpansion;
        Assert.False(store.IsGetBonus(2));
        store.FromJSONDictionary(Table("""{"missions":[{"id":1,"border":10},{"id":2,"border":5,"reward":{"type":"gold","val":3}},{"id":3,"border":20}]}"""));
        store.BonusGetListFromJSONDictionary(Table("""{"is_bonus_get":[{"id":5},{"id":2}]}"""));

        // Missions arrive unsorted and are ordered by border, so index 0 is mission 2 with border
        // 5. An index past the end gives null.
        Assert.Equal([5, 10, 20], store.GetTotalGroupExpansionMissionSpan().ToArray().Select(mission => mission.border));
        Assert.Equal(TreasureKind.gold, store.GetTotalGroupExpansionMissionAt(0)!.reward!.type);
        Assert.Null(store.GetTotalGroupExpansionMissionAt(3));
        Assert.Equal((true, false), (store.IsGetBonus(2), store.IsGetBonus(3)));
    }

    [Fact]
    public void Players_who_know_colour_powers_need_no_guide()
    {
        // The saved mark is cleared first, since it could suppress the guide, and again at the end
        // so that later cases don't meet it.
        BiographiesUtils.ClearReadHowToPlayPrefs();
        Assert.True(BiographiesUtils.IsShowHowToPlay());

        // One level above 0 in any colour is enough to hide the guide, and so is having no player
        // data.
        DataManager.user.player = new() { charaGroupExpansionLvs = [new() { lv = [0, 1] }] };
        Assert.False(BiographiesUtils.IsShowHowToPlay());

        DataManager.user.player = null;
        Assert.False(BiographiesUtils.IsShowHowToPlay());
        BiographiesUtils.ClearReadHowToPlayPrefs();
    }
}
