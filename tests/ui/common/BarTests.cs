/*
 * Checks the bars around a screen: the edge buttons, the access bar, the money bar and its cells.
 * Each case creates fresh player data and an Owner object, hands that object to a bar as its
 * screen, taps something and compares the messages that Owner has collected in Heard. The player
 * data must exist before a bar is initialized, since the labels are read from it.
 */
using static Veylorn.PanelCommonEdge;

namespace Veylorn.Tests;

public sealed class BarTests : WindowTest
{
    readonly Owner _owner;

    public BarTests()
    {
        DataManager.CreateInstance();
        // These numbers come back as label texts: 35 cards of 300 as "35/300" and the stones as
        // "1,234,567". Repeat puts one and the same CardInfo into the list 35 times, which will do
        // while only the count matters.
        DataManager.user.player = new() { cardMax = 300, soulStone = 1234567, card = [.. Enumerable.Repeat(new CardInfo(), 35)], item = [new(1005, 2), new(20, 3)] };
        _owner = new SceneObject("Owner", Stage.Root).Add<Owner>();
    }

    PanelCommonEdge Edge()
    {
        var edge = Make<PanelCommonEdge>("Common/Ver3/Panel_CommonEdge");
        edge.Initialize(_owner.Object);
        return edge;
    }

    /// <summary>
    /// Taps each button twice, first enabled and then disabled. The first tap must bring exactly
    /// its own message, the second nothing.
    /// </summary>
    [Theory]
    [InlineData(ObjectType.Close, "OnTouchClose")]
    [InlineData(ObjectType.Back, "OnTouchBack")]
    [InlineData(ObjectType.OK, "OnTouchOK")]
    [InlineData(ObjectType.Reinforce, "OnTouchReinforce")]
    [InlineData(ObjectType.Party, "OnTouchParty")]
    [InlineData(ObjectType.Sort, "OnTouchSort")]
    [InlineData(ObjectType.Auto, "OnTouchAuto")]
    [InlineData(ObjectType.Refine, "OnTouchRefine")]
    [InlineData(ObjectType.SwitchState, "OnTouchSwitchState")]
    [InlineData(ObjectType.SwitchStateSort, "OnTouchSwitchStateSort")]
    [InlineData(ObjectType.Lock, "OnTouchLock")]
    [InlineData(ObjectType.ClearAll, "OnTouchClearAll")]
    [InlineData(ObjectType.UnionPassive, "CallOpenUnionPassive")]
    [InlineData(ObjectType.StorageExpansion, "CloseStorageExpansion")]
    [InlineData(ObjectType.AutoSelect, "CallOpenAutoSelect")]
    [InlineData(ObjectType.OwnHelper, "CallOwnHelper")]
    [InlineData(ObjectType.ReturnParty, "CallReturnParty")]
    [InlineData(ObjectType.FriendInfoSwitch, "CallSwitchHonorInfo")]
    public void Each_button_of_the_edge_tells_its_screen(ObjectType type, string message)
    {
        var edge = Edge();
        // A new edge shows only the common menu. Max and the values above it are left out of the
        // check.
        Assert.Equal([ObjectType.CommonMenu], Enum.GetValues<ObjectType>().Where(t => t < ObjectType.Max && edge.IsObjectActive(t)));
        edge.SetObjectActive(type, true);
        // The button objects bear the names of the enum values, so renaming a value breaks the
        // tap.
        Stage.Run(2).Tap(type.ToString());
        // This button opens a window first, and its message comes only when that window is closed.
        // The frames before and after the tap give it time to open and to go.
        if (type == ObjectType.StorageExpansion)
            Stage.Run(30).Tap("關閉").Run(30);
        Assert.Equal([message], _owner.Heard);
        edge.SetObjectEnable(type, false);
        Stage.Tap(type.ToString());
        Assert.Single(_owner.Heard);
        Assert.False(edge.IsObjectEnable(type));
    }

    [Fact]
    public void The_edge_bars_of_a_screen_are_known_until_they_go()
    {
        var edge = Edge();
        PanelCommonEdgeStaticHolder.AddCommonEdge(edge);
        // Added twice on purpose: once the edge is destroyed, no second entry may still report a
        // window.
        PanelCommonEdgeStaticHolder.AddCommonEdge(edge);
        edge.panelCommonMenu!.OnClickMenuButton();
        Assert.True(edge.IsDispDialog && PanelCommonEdgeStaticHolder.IsDispWindow());
        PanelCommonEdgeStaticHolder.HideMainMenu(true);
        Assert.False(edge.Object.Active);
        // The menu was open until now, so the holder must stop counting an edge that no longer
        // exists.
        edge.Object.DestroyNow();
        Assert.False(PanelCommonEdgeStaticHolder.IsDispWindow());
    }

    [Fact]
    public void The_access_bar_shows_one_window_at_a_time_and_tells_its_screen()
    {
        var bar = Make<PanelCommonAccessBar>("Common/Ver3/Panel_CommonAccessBar");
        bar.Initialize(_owner.Object, null);
        Assert.Null(bar.GetCommonMenu()!.Object.GetBelow<PanelPresentBox>());

        bar.ShowEventWindow();
        Assert.True(bar.IsProtectedBackKey);
        // Drops what opening the event window has sent, so that only the change to the mission
        // window is compared.
        _owner.Heard.Clear();
        bar.ShowMissionWindow();
        // The order matters: the bar reports inactive, then active, and then asks the screen to
        // close its windows.
        Assert.Equal("False True CloseAllWindow", string.Join(' ', _owner.Heard));
        // The old window needs some frames to go, so its absence is awaited and not asserted at
        // once.
        Stage.WaitUntil(() => World.Find<PanelV3EventWindow>() is null);

        _owner.Heard.Clear();
        Stage.Tap("選單").Run(20).Tap("選單");
        // The first tap opens the menu and sends True; after the second, True must no longer be
        // the last message.
        Assert.Equal((true, false), (_owner.Heard.Contains("True"), _owner.Heard[^1] == "True"));
    }

    /// <summary>
    /// The long rows divide a fixed width among their cells, 950 / 7 being about 135.7 and 850 / 6
    /// about 141.7, while rows of up to three cells use 150 for each.
    /// </summary>
    [Theory]
    [InlineData(PanelCommonMoney.CommonMoneyType.Present, 7, 950f / 7)]
    [InlineData(PanelCommonMoney.CommonMoneyType.Shop, 6, 850f / 6)]
    [InlineData(PanelCommonMoney.CommonMoneyType.DestinyShop, 2, 150)]
    [InlineData(PanelCommonMoney.CommonMoneyType.Gacha, 5, 126)]
    [InlineData(PanelCommonMoney.CommonMoneyType.Extra, 3, 150)]
    [InlineData(PanelCommonMoney.CommonMoneyType.MedalHunt, 1, 150)]
    public void Each_shop_shows_what_counts_there(PanelCommonMoney.CommonMoneyType type, int cells, float width)
    {
        DataManager.exchangeShop.shop_setting = [new() { point_type = 1 }, new() { point_type = 2 }];
        PanelCommonMoney.Create(Stage.Root)!.Initialize(_owner.Object, type);
        var shown = World.FindAll<CommonMoneyItem>();
        Assert.Equal((cells, width, "35/300"), (shown.Count, shown[0].Object.GetAbove<Grid>()!.CellWidth, Stage.TextOf("_labelCount")));
    }

    /// <summary>
    /// The same two labels lead to different places: the stones send OpenStoneStore in one shop and
    /// Shop in another, and with Present neither label sends anything.
    /// </summary>
    [Theory]
    [InlineData(PanelCommonMoney.CommonMoneyType.Shop, "1,234,567", "OpenStoneStore")]
    [InlineData(PanelCommonMoney.CommonMoneyType.Shop, "35/300", "OpenStorageExpansionDialog")]
    [InlineData(PanelCommonMoney.CommonMoneyType.Gacha, "1,234,567", "Shop")]
    [InlineData(PanelCommonMoney.CommonMoneyType.Gacha, "35/300", "OpenStorageExpansionDialog")]
    [InlineData(PanelCommonMoney.CommonMoneyType.Present, "1,234,567", "")]
    [InlineData(PanelCommonMoney.CommonMoneyType.Present, "35/300", "")]
    public void Stones_and_cards_lead_to_more_of_them(PanelCommonMoney.CommonMoneyType type, string tapped, string messages)
    {
        PanelCommonMoney.Create(Stage.Root)!.Initialize(_owner.Object, type);
        Stage.Tap(tapped);
        Assert.Equal(messages, string.Join(' ', _owner.Heard));
    }

    /// <summary>
    /// Both items have the same name, so it is the id that decides whether a name is shown. For
    /// 1005 the ending ＳＰ券 is cut off and 星 remains.
    /// </summary>
    [Theory]
    [InlineData(1005, "星")]
    [InlineData(20, "")]
    public void Special_tickets_show_their_names(int id, string shown)
    {
        DataManager.item.FromJSONDictionary(Table("""{"itemlist":[{"item_id":1005,"name":"星ＳＰ券"},{"item_id":20,"name":"星ＳＰ券"}]}"""));
        var cell = Make<CommonMoneyItem>("Common/Ver3/CommonMoneyItem");
        cell.SetItem(CommonMoneyItem.ItemType.Item, id);
        Assert.Equal(shown, cell.Object.Find("_itemName")!.Get<Label>()!.Text);
    }

    /// <summary>
    /// Stands for the screen behind a bar. The handlers are private and have no caller here; they
    /// are reached by name, so a renamed one no longer hears its message.
    /// </summary>
    sealed class Owner : Component
    {
        public readonly List<string> Heard = [];

        /// <summary>
        /// The compiler fills in the name of the calling handler, which keeps the recorded text
        /// equal to the message name.
        /// </summary>
        void Say([System.Runtime.CompilerServices.CallerMemberName] string name = "") => Heard.Add(name);
        void OnTouchClose() => Say();
        void OnTouchBack() => Say();
        void OnTouchOK() => Say();
        void OnTouchReinforce() => Say();
        void OnTouchParty() => Say();
        void OnTouchSort() => Say();
        void OnTouchAuto() => Say();
        void OnTouchRefine() => Say();
        void OnTouchSwitchState() => Say();
        void OnTouchSwitchStateSort() => Say();
        void OnTouchLock() => Say();
        void OnTouchClearAll() => Say();
        void CallOpenUnionPassive() => Say();
        void CallOpenAutoSelect() => Say();
        void CallOwnHelper() => Say();
        void CallReturnParty() => Say();
        void CallSwitchHonorInfo() => Say();
        void CloseStorageExpansion(bool expanded) => Say();
        /// <summary>
        /// Records the flag in place of the name, which is where "True" and "False" in the access
        /// bar test come from.
        /// </summary>
        void SendCommonAccessBarActive(bool active) => Say($"{active}");
        void CloseAllWindow() => Say();
        void OpenStoneStore() => Say();
        void CloseStoneStore(bool update) => Say();
        void OpenStorageExpansionDialog() => Say();
        void CloseStorageExpansionDialog(bool expanded) => Say();
        void Shop() => Say();
    }
}
