/*
 * Checks the windows that celebrate progress: a character's level, group gauges, affection and
 * rank. For the character panel, Show fills the tables, then creates the panel and hands it the
 * values before and after, and Tap moves it from page to page until IsDone. The affection show is
 * a plain object that the test updates and destroys by hand. Gauge sizes and affection grades are
 * computed by static methods and compared directly with numbers.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn.Tests;

public sealed class LevelUpTests : RewardTest
{
    /// <summary>
    /// Shared by all instances, so each test case gets a character id of its own, starting at 1000.
    /// </summary>
    static int _nextCharacter = 1000;

    readonly int _cid = _nextCharacter++;

    PanelLvUpChara Show(CharaLvInfo prev, CharaLvInfo now, QuestDigest? quest = null)
    {
        Characters($$"""{"cid":{{_cid}},"sup1":3}""");
        // The entry sup1 = 3 leads to this ability_id. In the raw literal the doubled backslash is
        // a JSON escape, so the text holds a backslash and an n, not a line break.
        DataManager.superterAbility.FromJSONDictionary(Table("""{"supporterskill":[{"ability_id":3,"name":"加護","text":"a\\nb"}]}"""));
        DataManager.user.player!.lv = 30;
        var panel = Make<PanelLvUpChara>("Common/Ver3/Panel_LvUpChara");
        panel.SetLevelUpInfo(new() { prev = prev, now = now, charaID = _cid, cardIdx = 1, newOpenedQuest = quest });
        return panel;
    }

    /// <summary>Anywhere, as soon as it counts.</summary>
    void Tap()
    {
        // A tap that comes too early does not finish a page, so 32 frames pass first.
        Stage.Run(32);
        Stage.TapAt(new(5, 5));
    }

    [Fact]
    public void Values_are_marked_where_they_rose()
    {
        var panel = Show(new() { lv = 5, maxlv = 20, hp = 100, atk = 50 }, new() { lv = 6, maxlv = 20, hp = 130, atk = 50 });
        // Only risen values are green: level 5 to 6 and hp 100 to 130. The cap and the unchanged
        // atk stay plain, yet atk still gets its "(+0)".
        Assert.Equal([$"{green2}6{end} / 20", $"{green2}130{end}", "50", "(+30)", "(+0)"],
            panel.Object.GetAllBelow<Label>().Where(label => label.Name.StartsWith("_textLevel")).Select(label => label.Text));
        Stage.TapAt(new(5, 5));
        Assert.False(panel.IsDone());
        Tap();
        Assert.True(panel.IsDone());
    }

    [Fact]
    public void Ability_and_quest_follow_and_the_quest_is_told_once()
    {
        DataManager.user.player!.clientFlag = (int)USER_FLAGS.READ_LVUP_QUEST;
        // Reaching level 40 from 39 brings the ability page; in the test of the raised cap the
        // level is 40 on both sides and no such page comes.
        CharaLvInfo prev = new() { lv = 39, maxlv = 50 }, now = new() { lv = 40, maxlv = 50 };
        var panel = Show(prev, now, new());
        Tap();
        Assert.Equal("加護", Stage.TextOf("_abiName"));
        // The first tap ends the movement.
        Tap();
        Tap();
        Assert.True(Stage.Sees("_textNewQuest"));
        Tap();
        Assert.True(panel.IsDone());

        // The same panel and character go on from the former end values, now with another quest.
        panel.SetLevelUpInfo(new() { prev = now, now = new() { lv = 41, maxlv = 50 }, charaID = _cid, cardIdx = 1, newOpenedQuest = new() });
        Assert.False(Stage.Sees("_textNewQuest"));
    }

    [Fact]
    public void Raised_cap_alone_reveals_no_ability()
    {
        var panel = Show(new() { lv = 40, maxlv = 40 }, new() { lv = 40, maxlv = 45 });
        Assert.True(panel.Object.Find("_nullLvUpLogo")!.Get<ClipPlayer>()!.IsPlaying("Result_Logo_Genkaitoppa"));
        // One tap is enough here, which shows that no ability page follows the logo.
        Tap();
        Assert.True(panel.IsDone());
    }

    /// <summary>
    /// With a maximum of 9 the scale starts at 0.2 for level 1 and grows by 0.1 a level, so level 5
    /// gives 0.2 + 4 × 0.1 = 0.6. Level 0 is a case of its own and gives 0, not 0.1.
    /// </summary>
    [Theory]
    [InlineData(0, 9, 0)]
    [InlineData(1, 9, 0.2f)]
    [InlineData(5, 9, 0.6f)]
    [InlineData(9, 9, 1)]
    public void Gauges_begin_with_a_size_that_can_be_seen(int level, int max, float scale) =>
        Assert.Equal(scale, PanelLvUpGroupExpansion.GetLvScale(level, max).X, 0.0001f);

    /// <summary>
    /// Passing a round level is enough: 8 to 31 celebrates although 31 is not round, and 11 to 12
    /// does not. 99,999 is celebrated without being round. A story opens at 10 but not at 100.
    /// </summary>
    [Theory]
    [InlineData(9, 10, "Result_Heart_Change_01", "UE_Heart_Level_Up_a", "JINGLE_SHINAIDO_UP_02", true)]
    [InlineData(11, 12, "", "", "", false)]
    [InlineData(8, 31, "Result_Heart_Change_01", "UE_Heart_Level_Up_a", "JINGLE_SHINAIDO_UP_02", true)]
    [InlineData(95, 100, "Result_Heart_Change_01", "UE_Heart_Level_Up_b", "JINGLE_SHINAIDO_UP_03", false)]
    [InlineData(999, 1000, "Result_Heart_Change_02", "UE_Heart_Level_Up_b", "JINGLE_SHINAIDO_UP_04", false)]
    [InlineData(99_998, 99_999, "Result_Heart_Change_02", "UE_Heart_Level_Up_b", "JINGLE_SHINAIDO_UP_04", false)]
    public void Affection_celebrates_round_levels(int prevLv, int nowLv, string clip, string effect, string jingle, bool opensStory)
    {
        // Both methods take the new level first, the reverse of the order in the rows.
        Assert.Equal(new(clip, effect, jingle), BelovedGrade.Of(nowLv, prevLv));
        Assert.Equal(opensStory, PanelLvUpBeloved.IsOpenInfoLv(nowLv, prevLv));
    }

    [Fact]
    public void Affection_can_be_tapped_through()
    {
        Characters($$"""{"cid":{{_cid}},"name":"艾莉"}""");
        var show = new PanelLvUpBelovedCtrl();
        show.Initilize(Stage.Root, _cid, nowLv: 10, prevLv: 9, charaTex: null, uiRoot: null, bgEnable: true);
        WaitForPictures();
        show.Update();
        Stage.Run(15).TapAt(new(5, 5)).Run(10).TapAt(new(5, 5));
        // At 900 the name is already filled in but its parent has not yet slid to its resting
        // place at 190.
        Assert.Equal(("艾莉", 900), (Stage.TextOf("_openInfoName"), World.Find("_openInfoName")!.Parent!.LocalX));
        Stage.Run(20).TapAt(new(5, 5));
        Assert.Equal(190, World.Find("_openInfoName")!.Parent!.LocalX);
        Stage.TapAt(new(5, 5));
        // The show learns of the last tap through Update, which nothing but this test calls.
        show.Update();
        Assert.True(show.IsDone());
        show.Destory();
    }

    [Fact]
    public void Rank_counts_down_to_its_goal()
    {
        var holder = new SceneObject("Rank", Stage.Root);
        var template = Templates.Create("Common/CommonRankAnimation", holder)!.Get<CommonRankAnimation>()!;
        // The count runs from the worst rank down to 1234 in half a second, and the label groups
        // the digits.
        template.Initialize(1234, 9_999_999, 0.5f);
        template.PlayStart();
        Stage.WaitUntil(template.IsFinished);
        Assert.Equal("1,234", holder.GetBelow<Label>()!.Text);
    }
}
