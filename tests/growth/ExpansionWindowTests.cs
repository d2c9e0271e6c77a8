/*
 * Checks the expansion page of character 1001: its ability window under a playing effect, its
 * scrolling and its filter. The constructor gives the character one entry, which OpenPage shows;
 * OpenPageOfClosedEntries first adds five that depend on it. The entries must be in DataManager
 * before the page opens, because the page builds its list from them.
 */
namespace Veylorn.Tests;

public sealed class ExpansionWindowTests : SampleWorldTest
{
    public ExpansionWindowTests() : base("Map", "V4Map")
    {
        (DataManager.user.player!.tutorial, DataManager.user.player.ownedCard) = (257, [1001]);
        DataManager.chara.get(1001)!.expansion = [new() { id = 1, skill_type = (int)ExpansionSkillType.GetArcana, lv_list = [new() { cid = 1002, items = [] }] }];
    }

    [Fact]
    public void A_cards_effect_is_replayed_over_its_window_which_outlasts_the_back_key()
    {
        OpenPage();
        var (top, record) = (World.Find<PanelExpansionTop>()!, DispExpansionAbility.CreateCharaAllAbilityList(1001)[0]);
        top.CallAbilityInfo(record);
        Stage.Run(30);

        top.CallPlayEffect(record);
        Stage.Run(150);
        // The first press must leave the effect running. The tap ends it, the window beneath
        // survives, and the second press closes that window.
        PressBack();
        Assert.NotNull(World.Find<PanelExpansionPowerUpEffect>());
        Stage.Tap("Screen").Run(90);
        Assert.Null(World.Find<PanelExpansionPowerUpEffect>());
        Assert.NotNull(World.Find<ExpansionAbilityVerUpWindow>());

        PressBack();
        Assert.Null(World.Find<ExpansionAbilityVerUpWindow>());
    }

    [Fact]
    public void Conditions_that_unfold_at_the_pages_edge_scroll_into_view()
    {
        var list = OpenPageOfClosedEntries();
        var (view, cut) = (list.Object.GetBelow<ScrollView>()!.Panel, list.Object.GetAllBelow<ExpansionAbilityItem>()[3]);
        // How far the entry's lower edge lies below the view's. With the view ending at -200 and
        // the entry at -230 it is 30; zero or less means that the entry is fully above the edge.
        // It is measured anew at each call, so it follows both growth and scrolling.
        float Overhang() => view.Clip.Center.Y - view.Clip.Size.Y / 2 - (cut.Object.LocalY - cut.Get<Sprite>()!.Height / 2f);
        Assert.True(Overhang() > 0);

        // Unfolding makes the entry need more room, so the list has to scroll until the entry ends
        // at most 20 above the view's edge.
        cut.Object.Send("OnTapCondition");
        Stage.Run(60);
        Assert.InRange(Overhang(), -20, 0);
    }

    /// <summary>
    /// No entry is at its highest level, so one filter passes all six and the other none.
    /// </summary>
    [Theory]
    [InlineData(ExpansionAbilityList.FilterType.NotLvMax, 6)]
    [InlineData(ExpansionAbilityList.FilterType.LvMax, 0)]
    public void The_page_lists_the_entries_that_pass_its_filter(ExpansionAbilityList.FilterType filter, int count)
    {
        var list = OpenPageOfClosedEntries();
        // The filter has to be set before BringIn, which fills the list by it.
        list._filterType = filter;
        list.BringIn(1001);
        list.SetReleaseExpansionItem(2, isReleased: true);
        Stage.Run();
        Assert.Equal(count, list.Object.GetAllBelow<ExpansionAbilityItem>(inactive: false).Count);
        Assert.Equal(count > 0, Stage.Sees("01_ExpansionAbilityItem > 解放"));
    }

    /// <summary>All but the first of six wait for that one.</summary>
    ExpansionAbilityList OpenPageOfClosedEntries()
    {
        var chara = DataManager.chara.get(1001)!;
        var first = chara.expansion![0];
        // The new entries take ids 2 to 6 and share the first one's levels; their border_skills
        // name id 1.
        chara.expansion =
            [first, .. Enumerable.Range(2, 5).Select(id => new CharaExpansion { id = id, skill_type = first.skill_type, lv_list = first.lv_list, border_skills = [new() { id = 1 }] })];
        OpenPage();
        return World.Find<ExpansionAbilityList>()!;
    }

    void OpenPage()
    {
        SeqExpansion.ExpansionStartCharaId = 1001;
        SequenceManager.ChangeSequence("Expansion");
        WaitForScene("Expansion");
        Stage.Run(90);
    }

    void PressBack()
    {
        SequenceManager.SetAndroidBack(true);
        Stage.Run();
        SequenceManager.SetAndroidBack(false);
        Stage.Run(30);
    }
}
