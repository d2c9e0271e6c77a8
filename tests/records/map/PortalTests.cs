/*
 * Checks the order of portal entries, which category opens first, when a new banner lights a
 * button, and how icons are named. The constructor sets the clock to a Monday and loads two groups
 * whose entries start or end around that second. Most queries take the time as an argument, so the
 * tests can move through the week without touching the clock.
 */
namespace Veylorn.Tests;

public class PortalTests : RecordTest
{
    const int Monday = 1_699_833_600; // 2023-11-13 08:00 where the game is shown

    static daPortal Portal => DataManager.portal;

    public PortalTests()
    {
        At(Monday);
        Portal.FromJSONDictionary(Table($$"""
            {"event_portal":[
              {"priority":1,"events":[{"category":2,"priority":9,"banner":[{"start":{{Monday - 5}}}]}]},
              {"priority":5,"events":[{"category":6,"priority":3,"icon":"W"},{"category":4,"priority":3},{"category":0,"end":{{Monday - 1}}},{"category":1,"start":{{Monday + 1}}}]}]}
            """));
    }

    [Fact]
    public void Groups_then_categories_then_the_favourites()
    {
        // The group with priority 5 comes before the one with priority 1, even though the latter
        // holds the entry with priority 9. Inside the group, 4 and 6 tie at priority 3 and go by
        // category. Category 0 ended a second ago, 1 starts a second later, and 80 is added
        // without being in the table.
        Assert.Equal([4, 6, 2, 80], Portal.GetPortalEvents(Monday)!.Select(entry => (int)entry.category));
        Portal.ClearMaster();
        Assert.Null(Portal.GetPortalEvents(Monday));
    }

    [Fact]
    public void The_portal_opens_where_it_is_told_or_at_the_most_important()
    {
        // Here the priority of the entry decides and not that of its group, so 9 wins.
        Assert.Equal(PortalEvent.Category.legend, Portal.GetFirstViewCategory(Monday));
        Portal.SetFirstView(PortalEvent.Category.sortie);
        // Setting home has no effect, and the earlier choice stays.
        Portal.SetFirstView(PortalEvent.Category.home);
        Assert.Equal(PortalEvent.Category.sortie, Portal.GetFirstViewCategory(Monday));
    }

    [Fact]
    public void News_light_the_buttons_until_they_were_seen()
    {
        var legend = Portal.GetPortalEvents(Monday)!.Single(entry => entry.category == PortalEvent.Category.legend);
        Assert.True(Portal.IsThereNewBanner(Monday) && legend.IsThereNewBanner(Monday));
        // The portal and its entries remember separately what was seen, so this turns off only the
        // portal's own mark.
        Portal.SavePortalHomeButtonNewPrefs();
        Assert.False(Portal.IsThereNewBanner(Monday));
        legend.SavePortalHomeButtonNewPrefs();
        // The value saved is the start of the banner, not the time it was looked at, so a banner
        // with a later start can count as new again.
        Assert.Equal(Monday - 5, LocalSettings.GetInt("PortalFooterButtonNewPrefs_02"));
    }

    /// <summary>
    /// Entry 1 is category 6 with the icon W, and the weekday number is added to it. Saturday and
    /// Sunday share 06.
    /// </summary>
    [Theory]
    [InlineData(0, "W01")]
    [InlineData(4, "W05")]
    [InlineData(5, "W06")]
    [InlineData(6, "W06")]
    public void Weekly_icons_follow_the_day(int daysLater, string icon) =>
        Assert.Equal(icon, Portal.GetPortalEvents(Monday)![1].GetIconBundleName(Monday + daysLater * 86400));

    /// <summary>
    /// A kind without a text picture gives null but keeps the base of its category, while home
    /// gives an empty base name.
    /// </summary>
    [Theory]
    [InlineData(PortalEvent.Category.game, PortalEvent.Kind.guild, "Portal_ButtonBase_02", "Portal_Text_Totalwar_00")]
    [InlineData(PortalEvent.Category.game, (PortalEvent.Kind)9, "Portal_ButtonBase_02", null)]
    [InlineData(PortalEvent.Category.daily, PortalEvent.Kind.raid, "Portal_ButtonBase_01", "Portal_Text_Daily_00")]
    [InlineData(PortalEvent.Category.home, PortalEvent.Kind.raid, "", null)]
    public void Buttons_have_pictures_by_category(PortalEvent.Category category, PortalEvent.Kind kind, string basis, string? text)
    {
        var entry = new PortalEvent { category = category, kind = kind };
        Assert.Equal((basis, text), (entry.GetIconBaseBundleName(), entry.GetIconTextBundleName()));
    }
}
