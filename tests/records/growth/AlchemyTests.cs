/*
 * Checks which alchemy recipes and prices apply, what an event shows, when alchemy opens and how
 * chosen materials are kept. The clock starts at 1000, the first second of the event built by the
 * helper. A second event is always loaded behind it and takes over once the first has ended.
 * Recipes and prices combine the regular store with the current event, so those cases fill both.
 */
namespace Veylorn.Tests;

public class AlchemyTests : MasterTables
{
    public AlchemyTests() => At(1000);

    /// <summary>
    /// The members are spliced into the first event only. Event 2 overlaps it from 0 to 3000, yet
    /// the first stays current from 1000 until just before 2000.
    /// </summary>
    static void Event(string members) => DataManager.alchemyEvent.FromJSONDictionary(Table($$"""
        {"weapon_compose_event":[{"start":1000,"end":2000,{{members}}},{"start":0,"end":3000,"event_id":2}]}
        """));

    [Fact]
    public void Recipes_are_listed_when_their_time_has_come()
    {
        DataManager.alchemy.FromJSONDictionary(Table("""
            {"weapon_compose":{"gold":[500,400,300,200],"recipe":[
              {"data":{"weapon_id":1,"material":[7,7,9,7,9]}},{"data":{"weapon_id":2,"material":[7],"disp_time":1001}},{"data":{"weapon_id":3}},null]}}
            """));
        Event("""
            "event_id":1,"gold":[0,40,0,0],"recipe":[{"data":{"weapon_id":4,"material":[7],"disp_time":1001}}]
            """);

        // The event's recipe leads and is listed although its disp_time is still ahead. Of the
        // regular ones, 2 is not due yet, 3 has no materials and the last is null, which leaves 1.
        Assert.Equal([4, 1], DataManager.alchemy.GetAllRecipes().Select(recipe => recipe!.GetCreateWeaponId()));
        Assert.Equal([(7, 3), (9, 2)], DataManager.alchemy.GetAllRecipes()[1]!.GetMaterialSuiteList()!.Select(suite => (suite._weaponId, suite._num)));
        // Prices run from 5 down to 2, so 5 costs 500 and 2 costs 200. The event's 40 replaces the
        // regular 400 for 4, its zeros fall back to the regular price, and 1 and 6 lie outside and
        // cost 0.
        Assert.Equal([0, 200, 300, 40, 500, 0], Enumerable.Range(1, 6).Select(DataManager.alchemyEvent.GetNowAlchemyEventData()!.GetGold));
    }

    /// <summary>
    /// The part after the last colon is the picture and the rest is the path, joined without its
    /// colons, so a:b gives ab. With no colon the standard path is used.
    /// </summary>
    [Theory]
    [InlineData("Bundle/Event/A:cha_x", "Bundle/Event/A", "cha_x")]
    [InlineData("a:b:c", "ab", "c")]
    [InlineData("cha_x", "Trimmed_WholeLong", "cha_x")]
    public void An_event_brings_its_own_picture(string name, string path, string picture)
    {
        Event($$"""
            "event_type":16,"collabo":{"img_name":"{{name}}","first_message":"a\\nb"}
            """);
        var store = DataManager.alchemyEvent;

        Assert.Equal((path, picture), (store.GetAlchemyBundlePath(false), store.GetImageName()));
        // The message holds a backslash and an n, which are turned into a line break. A message
        // that isn't set falls back to a fixed text.
        Assert.Equal(("a\nb", "這、這是！"), (store.GetEventCharaCommentContents(), store.GetEventRareCommentContents()));
    }

    /// <summary>
    /// Materials are counted, not just looked up: two units of 7 cover two uses but not three. A
    /// recipe without materials can't be made.
    /// </summary>
    [Theory]
    [InlineData(true, 7, 7)]
    [InlineData(false, 7, 7, 7)]
    [InlineData(false, 7, 8)]
    [InlineData(false)]
    public void A_recipe_needs_its_materials(bool canCreate, params int[] material)
    {
        Weapons("", evolve: """{"id":7},{"id":8}""");
        // The player's items must be set before CreateAllItemList gathers them. Weapon 8 is known
        // but not owned, so its case fails on ownership.
        DataManager.user.player = new() { weaponItem = [new() { item_id = 7, cnt = 2 }] };
        var owned = new ArcanaItemAccessor();
        owned.CreateAllItemList();

        Assert.Equal(canCreate, new AlchemyRecipeData { data = new() { material = material } }.IsCreate(owned));
    }

    /// <summary>
    /// Either way is enough: the story being past quest 2, or level 50.
    /// </summary>
    [Theory]
    [InlineData(2, 49, false)]
    [InlineData(3, 49, true)]
    [InlineData(2, 50, true)]
    public void Alchemy_opens_by_story_or_level(int reached, int level, bool open)
    {
        MainStory(reached);
        DataManager.alchemy.UsableQuestId = 2;
        DataManager.user.player = new() { lv = level };

        Assert.Equal(open, DataManager.alchemy.IsAlchemyOpen());
    }

    [Fact]
    public void An_event_is_over_at_its_end()
    {
        Event("\"event_id\":1");
        Assert.Equal(1, DataManager.alchemyEvent.GetEventCharaCommentNo());

        At(2000);
        Assert.Equal(2, DataManager.alchemyEvent.GetEventCharaCommentNo());
        Assert.Equal("cha_2d_wholeLong_13210", DataManager.alchemyEvent.GetEventRareTextureName());
    }

    [Fact]
    public void Taking_a_card_away_removes_it_with_its_last_unit()
    {
        Weapons("", evolve: """{"id":7},{"id":8}""");
        ArcanaInfo seven = new(new CardInfo(7, CardType.WeaponEvolve)), eight = new(new CardInfo(8, CardType.WeaponEvolve));
        // Removing takes one unit at a time: seven drops from 2 to 1 and stays, while eight loses
        // its only unit and leaves the selection.
        DataManager.alchemy.SetSelectArcanaList([new(seven, 2), new(eight, 1)]);

        DataManager.alchemy.RemoveSelectArcanaList(seven);
        DataManager.alchemy.RemoveSelectArcanaList(eight);

        Assert.Equal([seven], DataManager.alchemy.GetSelectedArcanaInfoList());
    }

    [Fact]
    public void A_whole_alchemy_is_remembered()
    {
        // A selection of four is not kept; all five places must be filled. The closing call drops
        // the stored selection.
        daAlchemy.SetPreSelectPrefs([1, 2, 3, 4]);
        Assert.Null(daAlchemy.GetPreSelectPrefsList());

        daAlchemy.SetPreSelectPrefs([1, 2, 3, 4, 5]);
        Assert.Equal([1, 2, 3, 4, 5], daAlchemy.GetPreSelectPrefsList()!);
        daAlchemy.ClearPreSelectPrefs();
    }
}
