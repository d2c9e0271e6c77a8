/*
 * Checks which picture, count, heart or frame the reward widgets show, and how pictures are asked
 * for, dropped and asked for again. The base class supplies artwork in which each picture carries
 * the file name of its path, so comparing names is enough to tell which one was chosen. Loading
 * takes frames, so tests call WaitForPictures, directly or through Shown, before they read a
 * loaded picture.
 */
using static Veylorn.TreasureKind;

namespace Veylorn.Tests;

public sealed class RewardIconTests : RewardTest
{
    /// <summary>The seen picture or sprite.</summary>
    string Shown(SceneObject at)
    {
        WaitForPictures();
        // Single fails on two visible pictures as well as on none, so an old picture left under
        // the new one is caught. Widgets that are neither picture nor sprite give a null name and
        // are passed over.
        return at.GetAllBelow<Widget>(inactive: false).Where(widget => widget.Enabled)
            .Select(widget => widget is Picture picture ? picture.Texture?.Name : (widget as Sprite)?.SpriteName).Single(name => name is not null)!;
    }

    /// <summary>
    /// Card 12 shows its own picture only with a cache and falls back to a general sprite without
    /// one. Item 90012 is drawn with a card picture too, while item 3010 keeps its sprite even with
    /// a cache, ending in _02 for Size_S and _01 for Size_M.
    /// </summary>
    [Theory]
    [InlineData(card, 12, true, CommonItemIcon.Size.Size_M, "cha_2d_icon_00012")]
    [InlineData(card, 12, false, CommonItemIcon.Size.Size_M, "Main_Icon01_Arcana03_01")]
    [InlineData(item, 3010, true, CommonItemIcon.Size.Size_S, "Main_Icon01_3010_02")]
    [InlineData(item, 3010, false, CommonItemIcon.Size.Size_M, "Main_Icon01_3010_01")]
    [InlineData(item, 90012, true, CommonItemIcon.Size.Size_M, "cha_2d_icon_90012")]
    [InlineData(item, 13, true, CommonItemIcon.Size.Size_M, "Main_Icon01_Ring01_01")]
    [InlineData(honor_phrase, 1, false, CommonItemIcon.Size.Size_S, "Main_Icon01_Phrase_02")]
    [InlineData(box, 1, false, CommonItemIcon.Size.Size_L, "Main_Icon01_RandomBox")]
    public void Icon_finds_its_picture(TreasureKind kind, int id, bool hasCache, CommonItemIcon.Size size, string picture)
    {
        Characters("""{"cid":12,"rarity":5}""");
        var icon = Make<CommonItemIcon>("Common/CommonItemIcon");
        var cache = hasCache ? icon.Add<CardResourceManager>() : null;
        // Without a cache both the cache and the dummy texture are null, and the icon has to cope
        // with that.
        icon.Initialize(kind, id, cache, cache?.GetDummyIconTex(), size, false, false, true);
        Assert.Equal(picture, Shown(icon.Object));

        // A picture that comes late must not take the place of what is shown by then.
        icon.Initialize(item, 3001, cache, null, false);
        icon.Initialize(stone, 0, cache, null, false);
        Assert.Equal("Main_Icon01_Stone01_01", Shown(icon.Object));
    }

    /// <summary>
    /// A count of 1 is left out unless it is forced, and 1200 gets its thousands comma. An
    /// honor_plate shows no number even when 5 is forced.
    /// </summary>
    [Theory]
    [InlineData(item, 1, false, null)]
    [InlineData(item, 1, true, "×1")]
    [InlineData(item, 1200, false, "×1,200")]
    [InlineData(honor_plate, 5, true, null)]
    public void Counts_are_shown_where_they_mean_something(TreasureKind kind, int count, bool always, string? text)
    {
        var icon = CommonItemIconExtend.Create(Stage.Root)!;
        icon.Initialize(kind, 1, count, cleared: false, null, null, forceShowNum: always);
        // A hidden label is not found, so the whole expression becomes null and matches the rows
        // that expect no text.
        Assert.Equal(text, icon.Object.GetBelow<Label>(inactive: false)?.Text);
    }

    [Fact]
    public void Picture_that_the_server_lacks_is_not_asked_for()
    {
        // Only these two names are known to the server. The empty name and 0025 must therefore be
        // refused at once with false.
        ListPictures("Home", "HomeIcon_0003", "HomeIcon_0004");
        var picture = new SceneObject("Picture", Stage.Root).Add<Picture>();
        Assert.False(picture.LoadTextureFromBundle("Home", ""));
        Assert.False(picture.LoadTextureFromBundle("Home", "HomeIcon_0025"));

        Assert.True(picture.LoadTextureFromBundle("Home", "HomeIcon_0003"));
        // This is asked for before 0003 has arrived. The last request has to win, in whatever
        // order the two finish.
        Assert.True(picture.LoadTextureFromBundle("Home", "HomeIcon_0004"));
        WaitForPictures();
        Assert.Equal("HomeIcon_0004", picture.Texture?.Name);
    }

    [Fact]
    public void Screen_asks_again_for_a_card_that_was_dropped()
    {
        var cache = new SceneObject("Cache", Stage.Root).Add<CardResourceManager>();
        for (var i = 0; i < 3; i++)
            cache.LoadIconTexture("cha_2d_icon_00005");
        // Nothing has arrived yet, so even a forced unload must leave the three requests alone.
        cache.UnloadResouces(0, force: true);
        // Three requests for one name count as three, not as one texture.
        Assert.Equal(3, cache.GetTextureNum());

        WaitForPictures();
        Assert.NotNull(cache.GetTexture("cha_2d_icon_00005"));
        // With 1 all three stay, with 0 all three go, though neither call is forced.
        cache.UnloadResouces(1, force: false);
        Assert.Equal(3, cache.GetTextureNum());
        cache.UnloadResouces(0, force: false);
        Assert.Equal(0, cache.GetTextureNum());
        // This call finds nothing, but it also asks for the dropped card again. That is why the
        // same name is there after the wait, with no new LoadIconTexture.
        Assert.Null(cache.GetTexture("cha_2d_icon_00005"));
        WaitForPictures();
        Assert.NotNull(cache.GetTexture("cha_2d_icon_00005"));
        Assert.Null(cache.GetTexture("cha_2d_icon_00006"));
    }

    /// <summary>
    /// The number stops at 99999, and _nullPlus appears to tell that the real level, here 150000,
    /// is higher.
    /// </summary>
    [Theory]
    [InlineData(7, "7", "prt_gui_heart_02", false)]
    [InlineData(100, "100", "prt_gui_heart_03", false)]
    [InlineData(150_000, "99999", "prt_gui_heart_05", true)]
    public void Heart_shows_the_level(int level, string text, string heart, bool more)
    {
        FaverIcon.Create(Stage.Root)!.Initialize(null, level);
        Assert.Equal((text, heart, more), (Stage.TextOf("_favor"), World.Find("_spriteHeart")!.Get<Sprite>()!.SpriteName, Stage.Sees("_nullPlus")));
    }

    [Fact]
    public void Grid_uses_its_frames_again()
    {
        var rewards = Make<CommonRewardsBox>("Common/CommonRewardsBox");
        rewards.Initialize(rewards.Add<CardResourceManager>());
        rewards.SetRewards("獎勵", [.. Enumerable.Range(1, 8).Select(id => Item(item, id))], 1, 1);
        var frames = rewards.Object.GetAllBelow<ItemIconFrame>();
        // The null in the middle must take up no frame. Of three entries two remain, so item 10
        // moves into the second frame.
        rewards.SetRewards(null, [Item(stone, 0), null, Item(item, 10)], 1, 1);

        // The frames must be the very same objects as before, not new ones that look alike.
        Assert.Equal(frames.Take(2), rewards.Object.GetAllBelow<ItemIconFrame>());
        Assert.Equal("Main_Icon01_Coin01_01", frames[1].Child!.GetBelow<Sprite>(inactive: false)!.SpriteName);
        // The null title given above must hide the tag that the first call filled.
        Assert.False(Stage.Sees("_nullTag"));
    }
}
