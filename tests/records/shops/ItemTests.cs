/*
 * Checks how item codes and reward kinds become names, units, icon names, tickets and count texts.
 * The tests fill the shared DataManager stores from small JSON tables and then ask the item store,
 * which turns to other stores for event points and honor phrases. Static checks on daItem and
 * ItemDetail work from the number alone and need no table.
 */
namespace Veylorn.Tests;

public class ItemTests : RecordTest
{
    static daItem Items => DataManager.item;

    [Fact]
    public void Items_are_found_by_code_and_have_stand_ins()
    {
        // Asked before the table is loaded, so name and unit fall back to general words. After
        // loading, find still gives null for a code without a row.
        Assert.Equal(("這個道具", "個"), (Items.GetName(13), Items.GetUnit(13)));
        Items.FromJSONDictionary(Table("""{"itemlist":[{"item_id":13,"name":"戒指","unit":"枚"},{"item_id":1,"name":"藥"}]}"""));
        Assert.Equal(("戒指", "枚", "藥"), (Items.GetName(13), Items.GetUnit(13), Items.find(1)!.name));
        Assert.Null(Items.find(2));
    }

    [Theory]
    [InlineData(2000, false, false, false)]
    [InlineData(2013, true, false, false)]
    [InlineData(2014, false, false, false)]
    [InlineData(3999, false, true, false)]
    [InlineData(93903, false, false, true)]
    [InlineData(93904, false, false, false)]
    public void Codes_fall_into_ranges(int code, bool expansion, bool headquarters, bool arcana)
    {
        Assert.Equal((expansion, headquarters, arcana), (daItem.IsExpansionItem(code), daItem.IsHeadQuartersItem(code), daItem.IsArcanaItem(code)));
        // An arcana code has no asset bundle icon: 93903 is in its range and must still answer
        // false here.
        Assert.Equal(expansion || headquarters, new ItemDetail { type = TreasureKind.item, id = code }.IsAssetBundleIconItem());
    }

    /// <summary>
    /// The code is padded to two digits, so 5 becomes 05 while 105 stays whole.
    /// </summary>
    [Theory]
    [InlineData(5, daItem.IconSize.Size_S, "Main_Icon01_05_02")]
    [InlineData(105, daItem.IconSize.Size_M, "Main_Icon01_105_01")]
    public void Icons_carry_code_and_size(int code, daItem.IconSize size, string expected) => Assert.Equal(expected, daItem.GetIconName(code, size));

    /// <summary>
    /// 1 and 35 are the ends of the range and give the bar plus 1000. 0 and 36 lie just outside and
    /// give code 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1001)]
    [InlineData(35, 1035)]
    [InlineData(36, 0)]
    public void Lottery_bars_have_their_tickets(int bar, int ticket) => Assert.Equal((ItemCode)ticket, daItem.GetSpTicketFromBarId(bar));

    [Theory]
    [InlineData(TreasureKind.card, 7, "聖靈卡", "聖靈 5張")]
    [InlineData(TreasureKind.weapon_ev, 7, "武器進化聖靈", "武器進化聖靈 5張")]
    [InlineData(TreasureKind.stone, 0, "精靈石", "精靈石 5個")]
    [InlineData(TreasureKind.event_point, 0, "戰功點數", "戰功點數 5pt")]
    [InlineData(TreasureKind.event_point, 1, "金星", "金星 5pt")]
    [InlineData(TreasureKind.gold, 0, "金幣", "金幣 5")]
    [InlineData(TreasureKind.honor_phrase, 1, "稱號PHRASE 『勇』", "稱號PHRASE 『勇』 5")]
    [InlineData(TreasureKind.honor_phrase, 2, "稱號PHRASE", "稱號PHRASE 5")]
    public void Every_reward_has_a_name(TreasureKind kind, int id, string name, string line)
    {
        // Point 1 takes its name from this cover and phrase 1 from the honor table. Point 0 and
        // phrase 2, which has no text, show the general names instead.
        DataManager.gameinfo.cover = new() { point_list = new() { point1 = new() { name = "金星" } } };
        DataManager.honor.FromJSONDictionary(Table("""{"info_list":{"phrase_list":[{"phrase_id":1,"phrase":"勇"},{"phrase_id":2}]}}"""));

        Assert.Equal(name, Items.GetName(kind, id));
        Assert.Equal(line, ItemDetail.GetItemName(new() { type = kind, id = id, val = 5 }));
        // Falling back to a general name must not count as an error.
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_unknown_kind_is_reported()
    {
        // The player still gets a text to read, while the log receives the kind's number.
        Assert.Equal("不明的道具", Items.GetName((TreasureKind)13, 1));
        Assert.Equal(["未知のアイテムが排出されたみたいです type:13"], Errors);
    }

    /// <summary>
    /// A card gives an empty text even though its val is set.
    /// </summary>
    [Theory]
    [InlineData(TreasureKind.item, "×1,234,567")]
    [InlineData(TreasureKind.card, "")]
    public void Counts_have_separators(TreasureKind kind, string expected) =>
        Assert.Equal(expected, new ItemDetail { type = kind, val = 1234567 }.GetNumTextForIcon());
}
