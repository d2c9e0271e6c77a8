/*
 * Checks the sprite name and the display name that ItemTreasureBox gives for a kind of reward and
 * its id. The tests fill the character and item tables from JSON first; an entry found there
 * supplies its own name, and a missing one falls back to a general name.
 */
using static Veylorn.TreasureKind;

namespace Veylorn.Tests;

public sealed class RewardNameTests : RewardTest
{
    /// <summary>
    /// Card 5 is in the table, card 6 is not and so gets no sprite and a general name. The small
    /// flag picks the ending _02 for some sprites only: tickets and the stone keep _01.
    /// </summary>
    [Theory]
    [InlineData(card, 5, true, "Main_Icon01_Arcana02_02", "艾莉")]
    [InlineData(card, 6, false, "", "聖靈")]
    [InlineData(chara_rf, 6, false, "", "成長的聖靈")]
    [InlineData(item, 10, true, "Main_Icon01_Coin01_02", "金幣袋")]
    [InlineData(item, 7, true, "Main_Icon01_Ticket01_01", "這個道具")]
    [InlineData(item, 42, false, "Main_Icon01_42_01", "這個道具")]
    [InlineData(item, 1020, true, "Main_Icon01_Ticket03_01", "這個道具")]
    [InlineData(item, 3005, true, "Main_Icon01_3005_02", "這個道具")]
    [InlineData(stone, 9, true, "Main_Icon01_Stone01_01", "精靈石")]
    [InlineData(event_point, 1, false, "Main_Icon02_Achievement01_01", "戰功點數")]
    [InlineData(honor_phrase, 1, false, "Main_Icon01_Phrase_01", "稱號PHRASE")]
    public void Names(TreasureKind kind, int id, bool small, string icon, string name)
    {
        Characters("""{"cid":5,"name":"艾莉","rarity":3}""");
        DataManager.item.FromJSONDictionary(Table("""{"itemlist":[{"item_id":10,"name":"金幣袋"}]}"""));
        Assert.Equal((icon, name), ItemTreasureBox.GetIconNameByItemDetail(kind, id, small));
    }

    [Fact]
    public void Unknown_kind_is_told_and_named_all_the_same()
    {
        Assert.Equal(("UNKNOWN", "不明的道具"), ItemTreasureBox.GetIconName((TreasureKind)13, 1, 1));
        Assert.Equal(["未知のアイテムが排出されたみたいです type:13"], Stage.Errors);
        // The error was provoked on purpose, so it is taken out of the list again once it has been
        // compared.
        Stage.Errors.Clear();
    }

    /// <summary>
    /// The ending is cut only where ＳＰ stands before the word for ticket, in either spelling. 星之券
    /// has no ＳＰ and stays whole.
    /// </summary>
    [Theory]
    [InlineData("星之ＳＰ券", "星之")]
    [InlineData("星之ＳＰチケット", "星之")]
    [InlineData("星之券", "星之券")]
    public void Special_tickets_are_called_by_what_sets_them_apart(string name, string shown)
    {
        DataManager.item.FromJSONDictionary(Table($$"""{"itemlist":[{"item_id":1001,"name":"{{name}}"}]}"""));
        Assert.Equal(shown, ItemTreasureBox.GetSpecialTicketName(1001));
    }
}
