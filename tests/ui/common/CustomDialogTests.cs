/*
 * Drives the shared windows, from confirmation and renaming to the select list and check box,
 * through a simulated stage. A test creates or instantiates a window, brings it in or initializes
 * it, then sends taps and back keys. What the window answers is written by callbacks into _said,
 * or by messages into Owner, and compared with the expected text. Windows open and close over
 * several frames, so a test waits with Stage.WaitUntil before it looks at the end state.
 */
namespace Veylorn.Tests;

public sealed class CustomDialogTests : WindowTest
{
    /// <summary>
    /// Callbacks append here, so an assertion sees both the order and the number of answers. xUnit
    /// makes a new instance for every test case, so each row begins with an empty list.
    /// </summary>
    readonly List<string> _said = [];

    /// <summary>
    /// The back key stands for the weakest button there is: no with a cancel button, yes with OK
    /// alone, silence with neither. The second word is the tick, which begins as false and is
    /// turned to True by one tap.
    /// </summary>
    [Theory]
    [InlineData(true, true, "False True")]
    [InlineData(true, false, "True True")]
    [InlineData(false, false, "")]
    public void Confirmation_answers_the_back_key_once(bool ok, bool cancel, string answer)
    {
        var dialog = ConfirmationDialog.Create(Stage.Root, null)!;
        // Pressed before BringIn, this key must leave no trace; an answer to it would show up as a
        // second entry.
        Stage.PressBack();
        dialog.BringIn("標題", "內文", (yes, ticked) => _said.Add($"{yes} {ticked}"), ok, cancel, outsideEnable: true, isCheck: false);
        dialog.WindowAdjust();
        // The second back key must add nothing, or the joined text would read "False True; False
        // True".
        Stage.Tap("_checkGraphic").PressBack().PressBack();
        Assert.Equal(answer, string.Join("; ", _said));
    }

    [Fact]
    public void A_hasty_finger_answers_nothing_that_is_still_opening()
    {
        var dialog = ConfirmationDialog.Create(Stage.Root, null)!;
        dialog.BringIn("標題", "內文", (yes, _) => _said.Add($"{yes}"), true, true, outsideEnable: true, isCheck: false);
        // Only the taps move the stage onward here, so the loop ends when the opening does. With
        // outsideEnable set, the same tap counts as a no once the window is open.
        while (dialog.IsOpening)
            Stage.TapAt(new(5, 5));
        Assert.Empty(_said);
        Stage.TapAt(new(5, 5));
        Assert.Equal(["False"], _said);
    }

    [Fact]
    public void A_dialog_is_open_until_it_has_closed_and_can_come_back()
    {
        var dialog = ConfirmationDialog.Create(Stage.Root, null)!;
        // The second round reuses the same object, which works because destroy: false hides the
        // window and keeps it.
        for (var i = 0; i < 2; i++)
        {
            dialog.BringIn("", "內文", (_, _) => dialog.Dismiss(destroy: false), true, false, false, false);
            Stage.Tap("OK");
            Stage.Run();
            // One frame after the tap the closing is still under way, and IsOpen must stay true
            // until it ends.
            Assert.True(dialog.IsOpen());
            Stage.WaitUntil(() => !dialog.IsOpen());
            // A closed window that is kept must not go on catching touches.
            Assert.Null(Ui.HitTest(new(480, 320)));
        }
        dialog.Dismiss(destroy: true);
        Stage.WaitUntil(() => !dialog);
    }

    /// <summary>
    /// Times are seconds since 1970, shown eight hours ahead of UTC: 1767225600 is midnight UTC and
    /// reads 08:00, and 1767312000 is 86400 seconds, one day, later. A start of 0 drops the opening
    /// part, and 0 for both gives the undecided text.
    /// </summary>
    [Theory]
    [InlineData(0, 0, null, "期間未決。")]
    [InlineData(0, 1767225600, null, "2026/01/01 08:00為止")]
    [InlineData(1767225600, 1767312000, "每人一次", "2026/01/01 08:00 開始 2026/01/02 08:00為止\n每人一次")]
    public void Legal_notice_tells_the_period(int start, int end, string? more, string period) =>
        Assert.Contains($"内容：\n{period}\n\n", BigTextDialog.GetAsctText(start, end, more));

    [Fact]
    public void Long_text_closes_by_itself()
    {
        var dialog = BigTextDialog.Create(Stage.Root)!;
        dialog.BringIn("標題", BigTextDialog.GetAsctText(), () => _said.Add("closed"));
        Stage.PressBack();
        Assert.Empty(_said);
        // The back key above came during the opening tween and was ignored, so the wait is needed
        // before the button counts. No Dismiss is called: the window destroys itself.
        Stage.WaitUntil(() => !dialog.IsPlayingTween).Tap("關閉").WaitUntil(() => !dialog);
        Assert.Equal(["closed"], _said);
    }

    /// <summary>
    /// Both kinds of line break are removed from the name. An empty name does not reach the ok
    /// callback, and the two inputs together give one cancel; after a valid name the back key adds
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("星\n光\r", "ok 星光")]
    [InlineData("", "cancel")]
    public void New_name_has_no_line_breaks_and_is_not_empty(string typed, string answer)
    {
        var dialog = CommonRenameDialog.Create(Stage.Root)!;
        dialog.BringIn("舊名", "隊伍名稱", 10, name => _said.Add("ok " + name), () => _said.Add("cancel"));
        dialog.Object.GetBelow<InputField>()!.Value = typed;
        Stage.Tap("決定").PressBack();
        Assert.Equal([answer], _said);
    }

    [Theory]
    [InlineData(20, "進行擴張", "Expand Cancel closed:Expand")]
    [InlineData(2200, "進行出售", "Sell Cancel closed:Sell")]
    public void Full_storage_offers_room_or_sale(int room, string offer, string said)
    {
        DataManager.user.player = new() { cardMax = room };
        var panel = Make<PanelCardNumOver>("Common/Panel_CardNumOver");
        panel.Initialize();
        panel.BringIn(type => _said.Add($"{type}"), type => _said.Add($"closed:{type}"));
        // Two taps on the offer and a back key leave one offer and one Cancel. The closing
        // callback then repeats the offer, not the later Cancel.
        Stage.Tap(offer).Tap(offer).PressBack();
        panel.Dismiss();
        // This key comes after Dismiss and must add no word while the panel goes away.
        Stage.PressBack().WaitUntil(() => !panel);
        Assert.Equal(said, string.Join(" ", _said));
    }

    [Fact]
    public void First_explanation_is_noted_when_shown()
    {
        DataManager.CreateInstance();
        DataManager.user.player = new();
        FirstDesc.ShowFirstDesc(() => _said.Add($"{FirstDesc.IsShowFirstDesc()}"), eFirstDescID.SUPER_GUTS, Stage.Root, resetPosition: true);
        // The flag is set by showing the text, before OK is tapped. That is why the callback,
        // which runs on OK, records False.
        Assert.Equal(0x40000, DataManager.user.player.clientFlag);
        Assert.Contains("不消耗魂力、", Stage.TextOf("_txtMessage"));
        Stage.Tap("OK");
        Assert.Equal(["False"], _said);
    }

    [Theory]
    [InlineData(2, 235)]
    [InlineData(5, 365)]
    [InlineData(7, 450)]
    public void Select_list_reports_values_not_places(int rows, int height)
    {
        var owner = new SceneObject("Owner", Stage.Root).Add<Owner>();
        var list = Make<PanelCommonSelectList>("Common/Ver3/Panel_CommonSelectList");
        list.Object.LocalY = 200;
        list.InitSelectPanel(owner.Object, "OnSelect", 400, 10);
        Assert.Equal("", list.GetCurrentSelectStr());
        // Seven rows are built first so that the second call has to replace them; leftovers would
        // spoil the height and the tap.
        list.CreatePartySelectList(["一", "二", "三", "四", "五", "六", "七"], 0);
        list.CreatePartySelectList([.. new[] { "甲", "乙", "丙", "丁", "戊", "己", "庚" }.Take(rows)], 0, [.. Enumerable.Range(10, rows)]);
        list.BringIn();
        Assert.True(list.IsOpen());
        Stage.Tap("乙");
        // A second choice during the closing must be ignored. 乙 is at place 1 and carries the
        // value 11, so the owner gets 11 while the index stays 1.
        list.OnSelectItem(10);
        Stage.WaitUntil(list.IsTweenEnd);
        Assert.Equal((11, 1, "乙", false), (owner.Chosen, list.GetCurrentSelectIdx(), list.GetCurrentSelectStr(), list.IsOpen()));
        Assert.Equal(height, World.FindAll<PanelCommonSelectList>()[0].Object.GetBelow<Sprite>()!.Height);
    }

    [Fact]
    public void Check_box_tells_one_of_two()
    {
        var owner = new SceneObject("Owner", Stage.Root).Add<Owner>();
        var box = Make<CommonCheckBox>("Common/Ver3/CommonCheckBox");
        box.Initialize(owner.Object, selected: true);
        Stage.Tap("CommonCheckBox");
        Assert.Equal((1, false), (owner.Taps, box.IsChecked()));
        // A new Initialize with a callback takes the place of the owner, so Taps stays at 1 after
        // the next tap.
        box.Initialize(false, on => _said.Add($"{on}"));
        Stage.Tap("CommonCheckBox");
        Assert.Equal((1, "True"), (owner.Taps, _said.Single()));
    }

    /// <summary>
    /// Receives messages by method name: "OnSelect" is handed over by the test, while OnTapCheckBox
    /// is found by the check box itself. Renaming either method breaks the tests without a compile
    /// error.
    /// </summary>
    sealed class Owner : Component
    {
        public int Chosen, Taps;
        void OnSelect(int value) => Chosen = value;
        void OnTapCheckBox() => Taps++;
    }
}
