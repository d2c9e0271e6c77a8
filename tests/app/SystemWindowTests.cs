/*
 * Checks the windows that SequenceManager.SetErrorWindow opens: their order, their answers, how
 * they outlast a scene, and their size. The layout tests let the stage run before they measure.
 */
namespace Veylorn.Tests;

public sealed class SystemWindowTests() : ShellTest("Party")
{
    [Fact]
    public void Windows_come_one_after_another_and_outlive_their_scene()
    {
        var answers = new List<string>();
        SequenceManager.SetErrorWindow(ok => answers.Add($"1 {ok}"), "第一", "OK");
        SequenceManager.SetErrorWindow(ok => answers.Add($"2 {ok}"), "第二", "是", "否");
        // The second window waits until the first has its answer.
        Assert.False(Stage.Sees("第二"));

        // A load that was on its way when the window opened.
        Stage.Load("Party").Tap("OK").WaitUntil(() => Stage.Sees("第二"));
        // The second window stays open through this load. The back button then answers it as its
        // cancel button would, with false.
        Stage.Load("Party").Run(10);
        SequenceManager.SetAndroidBack(true);
        Stage.Run(2);
        SequenceManager.SetAndroidBack(false);
        Stage.WaitUntil(() => !SystemWindow.isWindowExist());
        Assert.Equal(["1 True", "2 False"], answers);
    }

    [Fact]
    public void A_notice_longer_than_the_screen_leaves_its_button_there()
    {
        SequenceManager.SetErrorWindow(null, string.Join('\n', Enumerable.Repeat("維修的公告", 40)), "OK");
        Stage.Run(10);
        // Forty lines would push the button far down; its lower edge may lie at most 320 below the
        // layer's origin.
        Assert.InRange(Bounds.Of(World.Find("_btnOK")!, World.Find("SystemLayer")!).Min.Y, -320, 0);
    }

    [Theory]
    [InlineData("短", "OK", "", "", 550, 1, 60)]
    [InlineData("第一行\n第二行", "是", "否", "", 550, 2, 60)]
    [InlineData("說明", "OK", "", "網頁", 550, 1, 120)]
    [InlineData("這一行文字比視窗的最大寬度還要長，所以必須自動換行，視窗也要跟著變高才不會蓋住下面的按鈕。", "OK", "", "", 850, 2, 60)]
    public void A_window_is_as_large_as_its_text(string message, string ok, string cancel, string web, int width, int lines, int buttons)
    {
        SequenceManager.SetErrorWindow(null, message, ok, cancel, "", web, "https://veylorn.example/");
        Stage.Run(10);
        var frame = World.Find("_base")!.Get<Widget>()!;
        Assert.InRange(frame.Width, width - 30, width);
        // Two lines with one row of buttons give 2 * 28 + 70 + 60 = 186. A web button takes a row
        // of its own, so the third case has 28 + 70 + 120 = 218.
        Assert.Equal(lines * (23 + 5) + 70 + buttons, frame.Height);
        foreach (var button in World.FindAll<Button>())
            Assert.InRange(Bounds.Of(button.Object, frame.Object).Min.Y, frame.Min.Y, 0);
    }
}
