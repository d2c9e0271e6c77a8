/*
 * Checks when a character's expansions open, which skills the released ones show, and when the
 * menu should point to new candidates. An expansion can depend on a quest and on the levels of
 * other expansions that the card already has. The menu's part compares the characters found now
 * with a list saved in the local settings, so that case writes its own setting and deletes it at
 * the end.
 */
namespace Veylorn.Tests;

public class ExpansionTests : MasterTables
{
    /// <summary>
    /// Loads character 1 with the given entries and returns them as the store parsed them.
    /// </summary>
    static CharaExpansion[] Entries(string entries)
    {
        Characters($$"""{"cid":1,"expansion":[{{entries}}]}""");
        return daExpansion.GetExpansions(1)!;
    }

    /// <summary>
    /// A quest_id of 0 asks for nothing. The card has expansion 2 at index 0, which meets lv 0 but
    /// not lv 1, and it lacks 3. A condition on 9, which is not among the entries, is ignored.
    /// </summary>
    [Theory]
    [InlineData("\"border_quest\":{\"quest_type\":2,\"quest_id\":210101}", true)]
    [InlineData("\"border_quest\":{\"quest_id\":0}", true)]
    [InlineData("\"border_quest\":{\"quest_type\":2,\"quest_id\":211733}", false)]
    [InlineData("\"border_skills\":[{\"id\":2,\"lv\":0}]", true)]
    [InlineData("\"border_skills\":[{\"id\":2,\"lv\":1}]", false)]
    [InlineData("\"border_skills\":[{\"id\":3,\"lv\":0}]", false)]
    [InlineData("\"border_skills\":[{\"id\":9,\"lv\":5}]", true)]
    public void An_expansion_opens_by_quest_and_by_others(string condition, bool open)
    {
        var entries = Entries($$"""{"id":1,{{condition}}},{"id":2},{"id":3}""");
        var card = new CardInfo(1, CardType.Chara) { expansion = [new() { id = 2, lv_idx = 0 }] };

        Assert.Equal(open, entries[0].IsOpened(entries, card));
    }

    /// <summary>
    /// The quest the story stands at, 3, is reached but not done, so only 1 and 2 count.
    /// </summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, true)]
    [InlineData(3, false)]
    [InlineData(4, false)]
    public void A_main_quest_is_done_once_the_story_is_past_it(int quest, bool open)
    {
        MainStory(reached: 3);

        Assert.Equal(open, new CharaExpansion { border_quest = new() { quest_type = 2, quest_id = quest } }.IsOpenedByQuest());
    }

    [Fact]
    public void Released_levels_show_their_skills()
    {
        Entries("""{"id":1,"lv_list":[{"skill_id":4},{"skill_id":5}]},{"id":2,"skill_type":1,"lv_list":[{"skill_id":5}]}""");
        Skills("""{"skillid":5,"name":"a\\nb"}""");
        DataManager.user.player = new()
        {
            card =
            [
                new CardInfo(1, CardType.Chara) { idx = 9, lv = 5 },
                new CardInfo(1, CardType.Chara) { idx = 8, lv = 5, expansion = [new() { id = 2 }, new() { id = 1, lv_idx = 1 }] },
                new CardInfo(1, CardType.Chara) { idx = 7, lv = 4 },
            ],
        };

        var released = daExpansion.GetCurrentExpansionAbility(1)!;

        // The card with idx 8 supplies the levels. Results follow the order of the entries, not of
        // the card, and lv_idx counts from zero, so 1 reads Lv.2. The entry with skill_type 1 gets
        // no name although skill 5 has one.
        Assert.Equal([("a\nb", "Lv.2", 5), ("", "Lv.1", 5)], released.Select(one => (one.GetSkillName(), one.GetLvTxt(), one.GetAbilityId())));
    }

    [Fact]
    public void The_menu_tells_of_characters_that_can_awaken_since_the_last_look()
    {
        LocalSettings.Set(HasExpansionManager.SavedExpansionPrefs, "12,,x,12");
        HasExpansionManager.LoadCharaIdList();
        // Empty and non-numeric pieces are dropped, while the repeated 12 is kept.
        Assert.Equal([12, 12], HasExpansionManager.SavedExpnasionCharaIdList);
        Assert.False(HasExpansionManager.IsMoreByPlayerPrefs());

        // A character that was saved before is no news; 345 is, and it remains so until the list
        // is saved.
        HasExpansionManager.AddCharaId(12);
        HasExpansionManager.AddCharaId(345);
        Assert.True(HasExpansionManager.IsMoreByPlayerPrefs());

        HasExpansionManager.SaveCharaIdList();
        Assert.False(HasExpansionManager.IsMoreByPlayerPrefs());
        Assert.Equal("12,12,345", LocalSettings.GetText(HasExpansionManager.SavedExpansionPrefs));
        LocalSettings.Delete(HasExpansionManager.SavedExpansionPrefs);
    }
}
