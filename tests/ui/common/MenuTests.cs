/*
 * Checks the common menu: its groups, where it opens, its badge and balloons, and how it leaves
 * for another scene. The constructor sets up the player's data and then a menu whose owner is a
 * Screen that writes down the messages it gets. Tests tap entries or call the menu directly and
 * look at the nodes that are live, the current scene and the window flags. A listener to
 * OnCommonMenuExec receives a callback and may answer it later, which decides whether the scene
 * changes.
 */
using static Veylorn.CommonMenuItem;

namespace Veylorn.Tests;

public sealed class MenuTests : ShellTest
{
    readonly PanelCommonMenu _menu;

    public MenuTests() : base("Party", "Sell", "Option", "Present", "Map")
    {
        DataManager.CreateInstance();
        // The menu is built after this, as its entries depend on the player's data.
        DataManager.user.player = new() { lv = 1, tutorial = 257, is_gunki_enable = true };
        _menu = NewMenu(Stage.Root);
    }

    static PanelCommonMenu NewMenu(SceneObject root)
    {
        var menu = PanelCommonMenu.Create(root)!;
        menu.Initialize(new SceneObject("Screen", root).Add<Screen>().Object);
        return menu;
    }

    /// <summary>
    /// Lists live entries in the order of the enum, not of the screen; types without a node drop
    /// out.
    /// </summary>
    string Entries => string.Join(' ', Enum.GetValues<CommonMenuType>().Where(type => _menu.GetNode(type) is { IsLive: true }));

    [Theory]
    [InlineData("角色", "Party Compose LimitBreak Expansion Biographies ArcanaList Sell")]
    [InlineData("武器", "WeaponReinforce WeaponEvolve WeaponSkinChange Alchemy ArcanaList_Weapon Sell_Weapon")]
    [InlineData("商店", "NormalShop DestinyShop")]
    public void A_group_opens_and_closes_with_its_entry(string opener, string group)
    {
        Stage.Tap("選單");
        var row = Entries;
        // Both clicks must count as one, or the second would close the group again.
        Stage.DoubleClick(opener);
        // Taking away the entries seen before leaves just those that the group has added.
        Assert.Equal(group, string.Join(' ', Entries.Split(' ').Except(row.Split(' '))));
        Assert.True(_menu.IsProtectedBackKey);
        Stage.Tap(opener);
        Assert.Equal(row, Entries);
        Stage.Tap("選單").WaitUntil(() => !_menu.IsProtectedBackKey);
        Assert.False(_menu.IsDispWindow);
    }

    /// <summary>
    /// With the flag on, the group has one cell to the left of its entry, 104 units; without it,
    /// the group starts at the entry's own place.
    /// </summary>
    [Theory]
    [InlineData(true, -104)]
    [InlineData(false, 0)]
    public void A_long_group_begins_one_cell_before_its_entry(bool hasExpansion, int x)
    {
        DataManager.user.player!.is_gunki_enable = hasExpansion;
        _menu.ExecMenuButton(CommonMenuType.Alcana);
        var (first, opener) = (_menu.GetNode(CommonMenuType.Party)!, _menu.GetNode(CommonMenuType.Alcana)!);
        Stage.Run(20);
        Assert.Equal(x, MathF.Round((first.Position.X - opener.Position.X) * 320));
    }

    /// <summary>
    /// In Sell the kind of card last shown decides between the weapon and the character group. In
    /// Party that kind plays no part, and Option opens neither group.
    /// </summary>
    [Theory]
    [InlineData("Sell", CardType.WeaponReinforce, CommonMenuType.Alchemy)]
    [InlineData("Sell", CardType.CharaLimitBreak, CommonMenuType.Party)]
    [InlineData("Party", CardType.WeaponReinforce, CommonMenuType.Party)]
    [InlineData("Option", CardType.Chara, null)]
    public void The_menu_opens_where_the_player_is(string scene, CardType shown, CommonMenuType? neighbour)
    {
        PanelArcanaBox.s_curCardTye = shown;
        Scenes.Load(scene);
        Stage.WaitUntil(() => Scenes.Current == scene);
        var menu = NewMenu(UiRoot.Create());
        menu.OnClickMenuButton();
        // The nullable element type matters: without a match the result is null, not the enum's
        // zero value.
        Assert.Equal(neighbour, new CommonMenuType?[] { CommonMenuType.Party, CommonMenuType.Alchemy }.FirstOrDefault(type => menu.GetNode(type!.Value) is not null));
        // This static value would outlive the test and change where later menus open.
        PanelArcanaBox.s_curCardTye = CardType.Chara;
    }

    /// <summary>
    /// Without a listener the menu leaves at once. With one, nothing happens until the reply, and
    /// false cancels the move.
    /// </summary>
    [Theory]
    [InlineData(null, "Party")]
    [InlineData(true, "Party")]
    [InlineData(false, "")]
    public void A_screen_has_a_say_before_it_is_left(bool? answer, string scene)
    {
        Action<bool>? reply = null;
        if (answer is not null)
            _menu.OnCommonMenuExec += callback => reply = callback;
        Stage.Tap("選單").Tap("角色").Run(10).Tap("隊伍");
        if (reply is not null)
        {
            // Nothing else can be touched while the screen thinks about it.
            Stage.TapAt(new(480, 20)).Run(5);
            Assert.Equal(("", true), (Scenes.Current, _menu.IsDispWindow));
            reply(answer!.Value);
        }
        if (scene != "")
            WaitForScene(scene);
        // After a refusal the menu must still exist with its window closed; after a move it is
        // either destroyed or still showing.
        Assert.Equal((scene, scene != ""), (Scenes.Current, _menu.IsDestroyed || _menu.IsDispWindow));
    }

    [Fact]
    public void An_answer_to_a_closed_menu_leads_nowhere()
    {
        Action<bool>? reply = null;
        _menu.OnCommonMenuExec += callback => reply = callback;
        _menu.ExecMenuButton(CommonMenuType.Friend);
        _menu.CloseMenu();
        // The reply comes after the menu was closed, so even a yes must not load a scene.
        reply!(true);
        Stage.Run(5);
        Assert.Equal("", Scenes.Current);
        Assert.Equal(["True", "False"], World.Find<Screen>()!.Heard);
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(7, "7")]
    [InlineData(150, "99+")]
    public void Waiting_friends_are_counted(int offers, string badge)
    {
        DataManager.user.offeredCount = new() { cnt = offers };
        _menu.OnClickMenuButton();
        Stage.Run();
        // With no offers there is no badge object at all, which the null checks turn into an empty
        // text. Counts too large for the badge read "99+".
        Assert.Equal(badge, _menu.GetNode(CommonMenuType.Friend)!.GetBelow<PanelNumCrc>()?.Object.GetBelow<Label>()!.Text ?? "");
    }

    [Fact]
    public void Back_key_closes_what_lies_on_top()
    {
        // This item hangs outside the menu but shares its click handler, so the message it opens
        // belongs to the menu.
        var sortie = CommonMenuItem.Create(Stage.Root, 0, _menu.Object, CommonMenuType.Sortie, _menu.OnClickCommonMenuItem)!;
        _menu.OnClickMenuButton();
        sortie.OnClick();
        Stage.Run(20);
        Assert.Equal("目前尚未開放。", Stage.TextOf("_txtMessage"));
        // The first back key reaches only the message; the menu stays open until the second.
        Stage.PressBack().WaitUntil(() => !_menu.IsDispDialog);
        Assert.True(_menu.IsDispWindow);
        Stage.PressBack();
        Assert.False(_menu.IsDispWindow);
    }

    [Fact]
    public void Balloons_come_one_at_a_time()
    {
        _menu.AddBalloonInfo("第４部在這裡！", 0, closeOnTouch: false);
        _menu.AddBalloonInfo("", 0, closeOnTouch: true);
        _menu.AddBalloonInfo("追加了！", 0, closeOnTouch: true);
        _menu.BringInBalloon();
        Assert.True(Stage.Run(20).Sees("第４部在這裡！"));
        Stage.TapAt(new(100, 300));
        // With closeOnTouch off a touch elsewhere changes nothing. Opening the menu removes the
        // balloon and stores that it was shown.
        Assert.True(Stage.Sees("第４部在這裡！"));
        Stage.Tap("選單");
        Assert.Equal((false, 1), (Stage.Sees("第４部在這裡！"), LocalSettings.GetInt("ShowedV4Balloon")));
        _menu.CloseMenu();
        _menu.BringInBalloon();
        Stage.Run(20).TapAt(new(100, 300)).Run();
        Assert.False(Stage.Sees("追加了！"));
    }

    sealed class Screen : Component
    {
        public readonly List<string> Heard = [];
        /// <summary>
        /// Called by name when the menu opens and closes, so it must keep its name and parameter.
        /// </summary>
        void SetCommonMenuActive(bool active) => Heard.Add($"{active}");
    }
}
