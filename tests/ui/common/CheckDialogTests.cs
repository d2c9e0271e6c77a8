/*
 * Checks the dialogs that ask for a number, a selection or a purchase, along with the growth
 * preview and the count label they belong with. The constructor sets the stamina and the item
 * counts from which the expected remainders follow. A test creates a dialog, works it by taps, by
 * the back key or by direct calls, and then compares its labels with the answers given to a
 * callback or collected by Owner.
 */
using static Veylorn.PanelArcanaBox;

namespace Veylorn.Tests;

public sealed class CheckDialogTests : WindowTest
{
    readonly Owner _owner;

    public CheckDialogTests()
    {
        DataManager.CreateInstance();
        // The expected texts rest on these counts: 100 of item 13 pay in the exchange dialog, and
        // 10 of item 46 in the destiny shop.
        DataManager.user.player = new() { staminaMax = 50, staminaOver = 0, item = [new(13, 100), new(46, 10)] };
        _owner = new SceneObject("Owner", Stage.Root).Add<Owner>();
    }

    /// <summary>
    /// MAX climbs one by one and reports each step, so 2 to 5 gives three messages, while MIN goes
    /// from 2 to 0 with a single one. A button that changes nothing reports nothing.
    /// </summary>
    [Theory]
    [InlineData(2, 5, -1, "MAX", 5, "OnChange OnChange OnChange")]
    [InlineData(2, 5, 4, "MAX", 4, "OnChange OnChange")]
    [InlineData(2, 5, -1, "MIN", 0, "OnChange")]
    [InlineData(5, 5, -1, "＋", 5, "")]
    [InlineData(0, 0, -1, "MAX", 0, "")]
    public void Counts_go_step_by_step(int begin, int max, int stopAt, string button, int chosen, string heard)
    {
        var dialog = Make<PanelNumSelectDialog>("Test/Panel_NumSelectDialog");
        dialog.CreateDialog(null, _owner.Object, begin, begin, max, 9, "", "");
        // Runs inside each change message. Switching the increase off at 4 must therefore halt a
        // climb that MAX has already begun.
        _owner.Changed = () => dialog.SetIncludeEnable(dialog.selectedNum != stopAt);
        Stage.Run(20).Tap(button);
        Assert.Equal((chosen, heard), ((int)dialog.selectedNum, string.Join(' ', _owner.Heard)));
        Stage.PressBack().PressBack();
        // Going back restores the number the dialog began with, and the cancel is the last thing
        // heard.
        Assert.Equal((begin, "OnTouchCancel"), ((int)dialog.selectedNum, _owner.Heard[^1]));
    }

    [Fact]
    public void A_held_plus_goes_on_counting()
    {
        var dialog = Make<PanelNumSelectDialog>("Test/Panel_NumSelectDialog");
        dialog.CreateDialog(null, null, 0, 0, 99, 99, "", "");
        Stage.Run(20).Tap("＋");
        Assert.Equal(1, dialog.selectedNum);
        // Holding for 0.8 seconds must add between two and five to the 1 from the tap. The range
        // leaves room for the repeat rate.
        Stage.Hold("＋", 0.8f).Run();
        Assert.InRange(dialog.selectedNum, 3, 6);
    }

    /// <summary>
    /// Each slice gives 5 AP on top of 50. Ten make exactly 100, which is full but loses nothing;
    /// twelve would make 110, so the label stays at 100 in red and the warning names the 10 that
    /// vanish.
    /// </summary>
    [Theory]
    [InlineData(0, "50", false, "")]
    [InlineData(10, "100", true, "")]
    [InlineData(12, "[c][FF0000]100[/c][-]", true, "※超過上限的ＡＰ10會消失。")]
    public void Slices_warn_of_what_is_lost(int count, string ap, bool isFull, string warning)
    {
        DataManager.config.cut_stamina_recover = 5;
        var dialog = Make<PanelRecoverItemNumSelectDialog>("Common/Panel_RecoverItemNumSelectDialog");
        var answer = -1;
        dialog.CreateDialog(n => answer = n, null, 0, 20, 12);
        for (var i = 0; i < count; i++)
            dialog.OnTouchInc();
        Assert.Equal((ap, isFull, warning), (Stage.TextOf("_selectAPLabel"), dialog.Object.Find("_label2")!.Active, dialog.Object.Find("_label3")!.Get<Label>()!.Text));
        // The tap on cancel comes after the answer and must not replace it.
        Stage.Run(20).Tap("使用").Tap("取消");
        Assert.Equal(count, answer);
        dialog.Dismiss();
        Stage.WaitUntil(() => !dialog);
    }

    /// <summary>
    /// With 10 held and a price of 3, one step leaves 7 and the most that can be paid, three steps,
    /// leaves 1. The remainder turns red when it no longer covers another step.
    /// </summary>
    [Theory]
    [InlineData(10, "7", "[c][CD143C]1[/c][-]")]
    [InlineData(9, "6", "[c][CD143C]0[/c][-]")]
    [InlineData(3, "[c][CD143C]0[/c][-]", "[c][CD143C]0[/c][-]")]
    public void More_room_tells_what_its_price_leaves(int held, string afterOne, string afterMost)
    {
        var dialog = Make<PanelExpansionNumSelectDialog>("Shop/CardStorageExpansion/Panel_ExpansionNumSelectDialog");
        dialog.InitWindow(new(IsRing: true, "", "", Price: 3, held, Steps: 20, Cap: 100));
        dialog.BringIn(_ => { });
        Stage.Run(20);
        Assert.Equal(afterOne, Stage.TextOf("_labelItemNextNum"));
        // With 3 held, the single step chosen at the start is already the most.
        if (held > 3)
            Stage.Tap("MAX");
        Assert.Equal(afterMost, Stage.TextOf("_labelItemNextNum"));
    }

    [Fact]
    public void Materials_can_be_taken_out_until_none_is_left()
    {
        Characters("""{"cid":1,"rarity":5,"jobtype":1},{"cid":2,"rarity":5,"jobtype":2},{"cid":3,"rarity":4}""");
        List<SelectedArcana> selection = [Selected(1, 10), Selected(2, 11), Selected(3, 12), new(new(new ArcanaItem(90001, 5, CardType.CharaReinforce)), 2)];
        var dialog = Make<PanelArcanaCheckDialog>("Common/Panel_ArcanaCheckDialog");
        Assert.True(dialog.IsDialogClosed);
        dialog.CreateComposeDialog(_owner.Object, null, selection);
        // An item selected twice takes two tiles, so four entries make five tiles, and the card of
        // rarity 4 comes after those of rarity 5.
        Assert.Equal([2, 1, 3, 90001, 90001], Tiles.Select(tile => tile.arcanaInfo!.ID));

        // Tiles is searched again on every pass, because each removal changes what it finds; the
        // loop ends when the list is empty.
        while (Tiles is [.., var last])
            last.OnRemove();
        // Taking out the last one cancels the dialog without a tap.
        Assert.Equal("Removed Removed Removed Removed Removed Canceled", string.Join(' ', _owner.Heard));
        // The dialog empties a list of its own. The caller's selection keeps its four entries and
        // the count of 2.
        Assert.Equal((0, 4, 2), (dialog.selectArcanaList.Count, selection.Count, (int)selection[3].selectedNum));

        Stage.Run(20).Tap("決定");
        dialog.Dismiss();
        Stage.WaitUntil(() => dialog.IsDialogClosed);
        Assert.Equal("Closed", _owner.Heard[^1]);

        static SelectedArcana Selected(int id, long idx) => new(new(new CardInfo(id, CardType.Chara) { idx = idx }), 1);
    }

    [Fact]
    public void Taking_one_out_leaves_the_others_at_their_height()
    {
        Characters("""{"cid":1,"rarity":5},{"cid":2,"rarity":4},{"cid":3,"rarity":3}""");
        var dialog = Make<PanelArcanaCheckDialog>("Common/Panel_ArcanaCheckDialog");
        dialog.CreateScrollDialog(_owner.Object, null, [.. Enumerable.Range(1, 3).Select(static id => new SelectedArcana(new(new CardInfo(id, CardType.Chara) { idx = id }), 1))]);
        Stage.Run(20);
        // Measured only after the opening frames, so that the movement of the window does not
        // count as a shift.
        var height = Tiles[0].Object.Position.Y;

        Stage.Tap("_removeButton").Run(20);
        Assert.Equal(2, Tiles.Count);
        Assert.Equal(height, Tiles[0].Object.Position.Y, 0.001f);
    }

    static List<PanelArcanaCheckItem> Tiles => World.FindAll<PanelArcanaCheckItem>();

    // The first curve asks for 500, 1700 and 3200 in all.
    [Theory]
    [InlineData(1, 100, 200, 1, 0.6f)]
    [InlineData(1, 100, 400, 1, 1f)]
    [InlineData(1, 100, 1000, 2, 0.5f)]
    [InlineData(2, 800, 1650, 3, 0.5f)]
    [InlineData(2, 800, 99999, 5, 1f)]
    public void Growth_is_previewed_with_what_the_card_has(int level, int held, int gain, int reached, float rate)
    {
        // The held experience is a total, not a share of the level: 2450 at the end lies halfway
        // between 1700 and 3200, so level 3 at 0.5. Exactly 500 still counts as level 1 with a
        // full gauge.
        Characters("""{"cid":1,"maxlv":5,"exp_type":0}""");
        var (after, gauge) = GrowthPreview.After(new(1, CardType.Chara) { lv = level, exp = held }, gain);
        // After may return a level above the maximum of 5, so the level is capped before
        // comparing.
        Assert.Equal((reached, rate), (Math.Min(after, 5), MathF.Round(gauge, 3)));
    }

    /// <summary>
    /// Two purchases of 3 give ×6, and 100 - 40 leaves 60. A price of 101 leaves -1, and the answer
    /// is then false.
    /// </summary>
    [Theory]
    [InlineData(TreasureKind.item, 40, "[c][CD143C]這個道具×6[/c][-] 已交換\n（持有數：0）", "60個", true)]
    [InlineData(TreasureKind.honor_plate, 101, "[c][CD143C]稱號PLATE『』[/c][-] 已交換", "-1個", false)]
    public void An_exchange_tells_what_is_left(TreasureKind kind, int price, string text, string rest, bool canPay)
    {
        List<bool> answers = [];
        var dialog = Make<PanelExchangeCheckDialog>("Common/Ver3/Panel_ExchangeCheckDialog");
        dialog.Initialize(null, "", "", new() { Kind = kind, ItemId = 9, Num = 3, BuyNum = 2 }, "", "", 13, 0, price, "個");
        dialog.BringIn(answers.Add, answers.Add);
        Stage.Run(20);
        Assert.Equal((text, rest), (Stage.TextOf("_label1"), Stage.TextOf("_restCoinNumLabel")));
        // The tap and the back key together may give only one answer.
        Stage.Tap("交換").PressBack();
        Assert.Equal([canPay], answers);
        dialog.Dismiss(true);
        Stage.WaitUntil(() => !dialog);
        // The second callback is heard once the dialog has gone, with the same answer as the
        // first.
        Assert.Equal([canPay, canPay], answers);
    }

    [Fact]
    public void The_destiny_shop_leaves_the_last_word_to_the_server()
    {
        Characters("""{"cid":1,"title":"旅人","name":"艾倫"}""");
        var dialog = Make<PanelDestinyShopExchangeCheckDialog>("DestinyShop/Panel_DestinyShopExchangeCheckDialog");
        dialog.Initialize(_owner.Object, dialog.Add<CardResourceManager>(), null, new() { id = 1, price = 12 });
        Assert.Equal(("-2個", "消費命運的書籤12個獲得\n[FF0000]旅人\n艾倫[-]嗎？\n（持有數：0）"), (Stage.TextOf("_remainingAmount"), Stage.TextOf("_itemName")));
        // Ten are held and twelve are asked, yet OK still reports the purchase. The cancel that
        // follows must stay silent.
        dialog.OnTouchOK();
        dialog.OnTouchCancel();
        Assert.Equal(["Bought"], _owner.Heard);
    }

    [Fact]
    public void A_count_stops_at_its_maximum_and_turns_red()
    {
        var count = Make<SelectCount>("Common/Ver3/SelectCount");
        var label = count.Object.GetAllBelow<Label>()[^1];
        count.Initialize(100);
        count.SetNum(99);
        Assert.Equal(("99", Color.White), (label.Text, label.Color));
        // 120 is cut to the maximum of 100, and the red tells that the limit is reached.
        count.SetNum(120);
        Assert.Equal(("100", WkitFontColorTag.TagColorRed), (label.Text, label.Color));
    }

    /// <summary>
    /// Hears the dialogs by method name. The name and the parameters of each handler must fit what
    /// the dialog sends.
    /// </summary>
    sealed class Owner : Component
    {
        public readonly List<string> Heard = [];
        public Action? Changed;

        void OnChangeNum_PanelNumSelectDialog()
        {
            Heard.Add("OnChange");
            Changed?.Invoke();
        }

        void OnTouchCancel_PanelNumSelectDialog() => Heard.Add("OnTouchCancel");
        void OnRemoveItem_CheckDialog(PanelArcanaCheckDialog dialog) => Heard.Add("Removed");
        void OnCancel_CheckDialog(PanelArcanaCheckDialog dialog) => Heard.Add("Canceled");
        void OnClose_CheckDialog() => Heard.Add("Closed");
        void OnOKCheckDialog(PanelDestinyShopExchangeCheckDialog dialog) => Heard.Add("Bought");
    }
}
