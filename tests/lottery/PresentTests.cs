/*
 * Tests the present box: the warning before it overflows, the presents that one request may take,
 * and the saved filter that narrows the list. Limits and contents go into the shared DataManager
 * and LocalSettings first, because the static methods under test read them from there.
 */
using static Veylorn.PanelPresentFilter;
using static Veylorn.PresentCommonUtil;

namespace Veylorn.Tests;

public class PresentTests : MasterTables
{
    static PresentInfo Present(long idx, TreasureKind kind, int id, long count = 1) => new() { idx = idx, data = new() { type = kind, id = id, val = count } };

    [Theory]
    [InlineData(CheckBoxSizeType.Before_EventQuest, 190, 1, false)]
    [InlineData(CheckBoxSizeType.Before_EventQuest, 191, 1, true)]
    [InlineData(CheckBoxSizeType.Before_Gacha, 194, 1, false)]
    [InlineData(CheckBoxSizeType.Before_Gacha, 195, 1, true)]
    [InlineData(CheckBoxSizeType.Before_Gacha, 180, 0, true)]
    public void A_nearly_full_box_is_warned_of(CheckBoxSizeType action, int presents, int roomForCards, bool warns)
    {
        // With room for a card, 191 presents bring the warning before an event quest and 195
        // before a gacha. With room for none, 180 are enough.
        DataManager.user.player = new() { presentCnt = presents, card = [], cardMax = roomForCards };
        Assert.Equal(warns, IsCloseToBoxSizeLimit(action));
    }

    [Fact]
    public void A_request_takes_what_fits_beside_the_rest_and_says_what_it_left()
    {
        DataManager.user.player = new() { card = [], cardMax = 1, presentList = [] };
        DataManager.config.present_recv = 4;
        // Two such stacks fit under ItemNumMax and three exceed it: a maximum of 100 would give
        // 34, thus 68 and 102.
        var third = DataManager.config.ItemNumMax / 3 + 1;

        var taken = SeqPresent.CheckReceivePresentList(
        [
            Present(1, TreasureKind.card, 5), Present(2, TreasureKind.chara_lb, 6), Present(3, TreasureKind.item, 10, third), Present(4, TreasureKind.item, 10, third),
            Present(5, TreasureKind.item, 10, third), Present(6, TreasureKind.stone, 0), Present(7, TreasureKind.stone, 0),
        ]);

        // Present 1 fills the one card slot, so 2 stays behind; 5 would overfill the item, and 6
        // is the fourth taken, which leaves 7 to the limit of 4.
        Assert.Equal([1, 3, 4, 6], taken);
        Assert.Equal("禮物一次可領取\n4件。", SeqPresent.GetAddMessage(new(40, taken, ExcessItem: 0), exceptCards: false, multi: true));
    }

    [Theory]
    [InlineData(",0,10", new long[] { 1 })]
    [InlineData(",4,10", new long[] { 3 })]
    [InlineData(",6,7", new long[] { 1, 2 })]
    [InlineData(",x,24,-1", new long[] { 1, 2, 3 })]
    public void The_saved_filter_narrows_the_box(string saved, long[] shown)
    {
        Characters("""{"cid":5,"rarity":5,"jobtype":4},{"cid":6,"rarity":3,"jobtype":1}""");
        // An entry that is no number must not break loading: the case with x still shows the whole
        // box.
        LocalSettings.Set("PresentFilter_v300", saved);
        PresentInfo[] box = [Present(1, TreasureKind.card, 5), Present(2, TreasureKind.card, 6), Present(3, TreasureKind.item, 10)];
        List<FilterType> filter = SeqPresent.LoadFilterList();

        Assert.Equal(shown, box.Where(present => SeqPresent.CheckFilter(present, filter)).Select(present => present.idx));
    }
}
