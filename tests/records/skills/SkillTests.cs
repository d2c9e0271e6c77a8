/*
 * Checks how skill rows are read, merged and sorted into filter categories. Each test loads rows
 * through Skills and reads them back from DataManager.skill by id. The filter cases are raw JSON
 * members, so a row can leave a field out and show what its absence means.
 */
using static Veylorn.skillParameter;

namespace Veylorn.Tests;

public class SkillTests : MasterTables
{
    /// <summary>
    /// The ability decides how the numbers are read: the same five params give Stage for 7 and
    /// nothing for 1008. For ability 9, flag0_0 alone moves the skill from Status at 2 to AttackFar
    /// at 3. An ability may also be written as a name, as with UzuID.
    /// </summary>
    [Theory]
    [InlineData("\"ability\":3,\"param1\":1,\"param2\":1,\"param3\":1,\"param4\":0.5", "Heal")]
    [InlineData("\"ability\":3,\"param1\":1,\"param2\":1.2,\"param3\":1", "BossSP")]
    [InlineData("\"ability\":7,\"param0\":0.9,\"param1\":2", "")]
    [InlineData("\"ability\":7,\"param0\":4,\"param1\":1,\"param2\":1,\"param3\":1,\"param4\":2", "Stage")]
    [InlineData("\"ability\":1008,\"param0\":4,\"param1\":1,\"param2\":1,\"param3\":1,\"param4\":2", "")]
    [InlineData("\"ability\":9,\"flag0_0\":2", "Status")]
    [InlineData("\"ability\":9,\"flag0_0\":3", "AttackFar")]
    [InlineData("\"ability\":9,\"param2\":1,\"flag0_1\":1", "AttackFar,Status")]
    [InlineData("\"ability\":10,\"param1\":1", "")]
    [InlineData("\"ability\":17,\"param0\":0.1", "Heal")]
    [InlineData("\"ability\":19,\"param0\":3.5,\"param1\":1,\"param2\":1", "")]
    [InlineData("\"ability\":19,\"param0\":3,\"param1\":1,\"param2\":1", "Heal")]
    [InlineData("\"ability\":26", "Mana")]
    [InlineData("\"ability\":26,\"param2\":1,\"param3\":2", "Mana,Stage")]
    [InlineData("\"ability\":27,\"param3\":1,\"param6\":2", "Mana,Stage")]
    [InlineData("\"ability\":37,\"param3\":1,\"flag0_0\":4", "AttackFar,Status")]
    [InlineData("\"ability\":39,\"param0\":1", "")]
    [InlineData("\"ability\":\"UzuID\"", "UzuPointUp")]
    [InlineData("\"ability\":1090,\"param0\":5", "")]
    public void Filters_find_a_skill_by_what_it_changes(string members, string categories)
    {
        Skills($$"""{"skillid":1,{{members}}}""");

        // GetValues goes by rising enum value, so the expected names must stand in that order.
        var found = Enum.GetValues<eSkillFilterType>().Where(DataManager.skill.get(1)!.IsFilterType);

        Assert.Equal(categories, string.Join(',', found));
    }

    [Fact]
    public void Flag_words_come_in_unsigned_halves()
    {
        Skills("""{"skillid":1,"flag0_0":-1,"flag":7,"flag1_1":1}""");

        var skill = DataManager.skill.get(1)!;

        // The low half of -1 becomes uint.MaxValue and wins over the plain "flag" of 7. flag1_1 is
        // the high half of flag1, hence 1L << 32.
        Assert.Equal((uint.MaxValue, 1L << 32), (skill.flag, skill.flag1));
    }

    [Fact]
    public void Rows_of_the_server_go_before_those_that_ship_with_the_game()
    {
        Skills("""{"skillid":2,"name":"new"}""");
        // The shipped rows come second and just fill gaps: 1 is added, while 2 keeps its server
        // name.
        DataManager.skill.FromScriptableObject(new() { mdSkill = Table("""{"skilllist":[{"skillid":2,"name":"old"},{"skillid":1,"name":"only"}]}""") });

        Assert.Equal("new", DataManager.skill.get(2)!.name);
        Assert.Equal("only", DataManager.skill.get(1)!.name);
        Assert.Null(DataManager.skill.get(3));
    }

    /// <summary>
    /// The keys jump from 4 to 7, so an entry must be found by its key and not by its place in the
    /// list.
    /// </summary>
    [Fact]
    public void The_ability_filter_offers_its_own_categories() => Assert.Equal(
        "4 備用 7 金幣UP 8 經驗值UP 9 寶箱UP 10 AP回復 11 漩渦點",
        string.Join(' ', GetAbilityFilterIndexNameList().Select(entry => $"{entry.Key} {entry.Value}")));
}
