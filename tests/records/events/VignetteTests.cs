/*
 * Covers the bonus events of quests and the banners that the home screen cycles through. Both are
 * picked by the clock, but they treat their end differently: a quest event is over at its end
 * second, while a banner is still shown then. The banner cases also depend on the player's level
 * and on the index kept in clientData.
 */
namespace Veylorn.Tests;

public class VignetteTests : RecordTest
{
    [Fact]
    public void Events_multiply_up_to_their_end()
    {
        DataManager.various.ToObject(Table("""
            {"quest_event": [{"start": 0, "end": 500, "quest_list": [{"quest_id": 5}], "param": {"ap": 0.5, "exp": 1, "chara_exp": 1.5, "gold": 2}}]}
            """)["quest_event"]);
        // At 499 the event runs and halves the AP of quest 5, while quest 6, which it doesn't
        // list, gets the neutral factor 1. At 500 it no longer exists.
        At(499);
        Assert.Equal((0.5f, 1f), (DataManager.various.GetAPBonus(5), DataManager.various.GetAPBonus(6)));
        var running = DataManager.various.GetQuestEventData(5)!;
        // The exp factor of 1 changes nothing and gets no line. A filled ap_text then replaces the
        // generated AP line.
        Assert.Equal(["AP 0.5倍", "角色EXP 1.5倍", "金幣 2倍"], running.GetQuestEventParamTxt());
        running.param!.ap_text = "cheap";
        Assert.Equal("cheap", running.GetQuestEventParamTxt()[0]);
        At(500);
        Assert.False(DataManager.various.IsExistEventData(5));
    }

    [Fact]
    public void The_home_screen_flicks_through_the_categories()
    {
        At(100);
        DataManager.user.player = new PlayerInfo { lv = 10 };
        VignetteData Vignette(int cid, VignetteData.Category category, int priority, int minRank = 1) =>
            new() { cid = cid, v_category = category, priority = priority, min_rank = minRank, max_rank = 99, end = 100 };
        var master = new MasterVignetteData
        {
            vignette =
            [
                Vignette(1, VignetteData.Category.shop, 1), Vignette(2, VignetteData.Category.raid, 5),
                Vignette(3, VignetteData.Category.cover, 9, minRank: 11), Vignette(4, VignetteData.Category.gacha, 1),
            ],
        };
        // Raid leads with priority 5, and shop and gacha tie at 1. The cover entry needs rank 11,
        // so a player of level 10 doesn't get its category at all.
        Assert.Equal([2, 1, 4], master.GetVignetteDataList()!.Select(category => category.list[0].cid));

        // Each call moves the stored index and wraps round: from 2 a step forward lands on 0, cid
        // 2, and the step back from there returns to 2, cid 4.
        DataManager.clientData.vignetteIndex = 2;
        Assert.Equal((2, 4), (master.GetVignetteData(1)!.cid, master.GetVignetteData(-1)!.cid));
        At(101);
        Assert.Null(master.GetVignetteData(0));
    }

    /// <summary>
    /// Neither the request's expiry nor the banner's end has passed at 100, so request_cnt alone
    /// decides.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_guild_calls_while_it_has_requests(int requests)
    {
        At(100);
        DataManager.user.player = new PlayerInfo();
        DataManager.totalwar.data = new() { request_cnt = requests, expired_at = 200 };

        Assert.Equal(requests > 0, new VignetteData { v_category = VignetteData.Category.totalwar, end = 200 }.enable());
    }

    [Fact]
    public void Voices_and_icons_are_named()
    {
        // Favor_02 takes its suffix from voice_05, and the character id is padded to five digits.
        // A motion whose voice field is unset gives an empty name.
        var motion = new VignetteMotionData { voice_05 = "3" };
        Assert.Equal("VOICE_00123_3", motion.GetHomeVoice(VignetteMotionData.HomeMotionType.Favor_02, 123));
        Assert.Equal("", motion.GetHomeVoice(VignetteMotionData.HomeMotionType.Home_01, 123));
        Assert.Equal("QI_Main000001", new VignetteData { v_category = VignetteData.Category.story }.QuestIconName);
    }
}
