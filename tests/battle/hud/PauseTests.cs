/*
 * Checks the pause menu: the back key, giving up and the battle speed. The tests work through taps
 * and drags and read the pause state, the time scale and the sounds played. Sounds are checked
 * right after the action, before the frames that let a window open or close.
 */
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public class PauseTests : HudTest
{
    [Fact]
    public void The_back_key_pauses_closes_a_skill_and_goes_on()
    {
        StartCalm(Sword);
        Stage.PressBack().Run(10).Tap("技能").Run(1);
        Assert.True(Sounds("SE_TOUCH"));
        // The skill window is open already, so a second tap on its button must stay silent.
        Stage.Run(10).Tap("技能").Run(1);
        Assert.False(Sounds("SE_TOUCH"));
        Stage.Tap("技能1").Run(10);
        Assert.Equal(Party[0]._param._CharaParameter!.skillname, Stage.TextOf("_title"));

        // The back key acts on the topmost window: this press closes the skill's details while the
        // battle stays paused, and the next one resumes it.
        Stage.PressBack();
        Assert.False(Sounds("SE_CANCEL"));
        Stage.Run(10);
        Assert.True(Battle.isGamePaused && !Stage.Sees("_title"));
        Stage.PressBack();
        Assert.True(Sounds("SE_TOUCH"));
        Stage.Run(10);

        Assert.True(!Battle.isGamePaused && Hub._dragMarker.Enabled && Hub.IsEnableInputSPButton());
        Assert.Same(Party[0], Selected);
    }

    [Fact]
    public void Giving_up_asks_first()
    {
        StartCalm(Sword);
        Stage.Tap("Pause").Tap("放棄").Tap("否").Tap("放棄");
        Assert.True(Battle.isGamePaused);

        Stage.Tap("是");

        Assert.Equal(eBattleResult.kGiveUp, PlayOut());
        Stage.WaitUntil(() => Server.Calls.Any(static call => call.Name == "/quest/result" && call.Path.Contains("res=0")), Patience);
    }

    [Fact]
    public void The_slider_sets_the_speed_of_the_fast_button()
    {
        StartCalm(Sword);
        Stage.Tap("Fast");
        Assert.Equal(2, Time.Scale);

        Stage.Tap("Pause").Drag("Speed", 300, 0);
        Assert.True(Stage.Sees("3倍速"));
        Stage.Tap("繼續");
        Assert.Equal(3, Time.Scale);
        // Fast mode is on, so the new value has to reach the time scale at once and not at the
        // next tap.
        Battle.SetFastSpeedValue(1.5f);
        Assert.Equal(1.5f, Time.Scale);
        Stage.Tap("Fast");
        Assert.Equal(1, Time.Scale);
    }

    /// <summary>
    /// Below the end of the slider the speeds fit 1.5 + 2 × slider: 0.3 gives 2.1, and 0.999 gives
    /// 3.498, cut to 3.4 and not rounded. The full slider stands apart, with 3 or, for a vip, 4.
    /// </summary>
    [Theory]
    [InlineData(0, false, "1.5倍速")]
    [InlineData(0.3f, false, "2.1倍速")]
    [InlineData(1, false, "3倍速")]
    [InlineData(0.999f, true, "3.4倍速")]
    [InlineData(1, true, "4倍速")]
    public void Speeds_are_cut_to_tenths(float slider, bool vip, string text) =>
        Assert.Equal(text, PanelBattleGUI.BattleFastSpeed2Text(PanelBattleGUI.SliderValue2BattleFastSpeed(ref slider, vip)));
}
