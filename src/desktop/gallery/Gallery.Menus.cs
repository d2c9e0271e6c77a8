/*
 * Opens the bars and menus that frame other screens: access bar, edge bar, their common menu,
 * shortcuts and money displays. Access and Edge make and initialize a bar and hand it back, so an
 * exhibit can go on to open its menu or balloon. Group builds on Edge to open one menu group.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

static partial class Gallery
{
    /// <summary>
    /// The spread at the end makes one exhibit for each money type. GetValues returns a value once
    /// per name, so without Distinct two names for one value would give two exhibits called the
    /// same.
    /// </summary>
    static readonly Exhibit[] Menus =
    [
        new("access-bar", root => Access(root)),
        new("access-menu", root => Access(root).GetCommonMenu()!.OnClickMenuButton()),
        new("edge-few", root => Edge(root, PanelCommonEdge.ObjectType.Close, PanelCommonEdge.ObjectType.Back, PanelCommonEdge.ObjectType.Sort, PanelCommonEdge.ObjectType.SwitchState)),
        new("edge-many", root => Edge(root, PanelCommonEdge.ObjectType.Close, PanelCommonEdge.ObjectType.Lock, PanelCommonEdge.ObjectType.OwnHelper,
            PanelCommonEdge.ObjectType.UnionPassive, PanelCommonEdge.ObjectType.Sort, PanelCommonEdge.ObjectType.SwitchState)),
        Group("menu-characters", CommonMenuItem.CommonMenuType.Alcana),
        Group("menu-weapons", CommonMenuItem.CommonMenuType.Weapon),
        Group("menu-shops", CommonMenuItem.CommonMenuType.Shop),
        new("menu-balloon", root =>
        {
            var menu = Access(root).GetCommonMenu()!;
            // The balloon's text is queued before BringInBalloon shows it.
            menu.AddBalloonInfo("商店內「期間限定商品」\n 追加了！", 0, closeOnTouch: true);
            menu.BringInBalloon();
        }),
        new("shortcuts", root =>
        {
            var story = Make<PanelStoryButton>("Common/Ver3/Panel_StoryButton", root);
            story.Initialize(root);
            story.SetLabels("新章開放！");
            Make<ButtonRouteMap>("Common/Ver3/ButtonRouteMap", root).Object.LocalX = 120;
            var count = Make<SelectCount>("Common/Ver3/SelectCount", root);
            count.Object.LocalY = -100;
            count.Initialize(100);
            count.SetNum(12);
            foreach (var mode in Enum.GetValues<CommonSceneName.SceneMode>())
            {
                var name = Make<CommonSceneName>("Common/Ver3/CommonSceneName", root);
                // Modes are stacked downwards by their number: mode 0 at y 140, mode 1 at 70.
                name.Object.LocalPosition = new(-300, 140 - 70 * (int)mode, 0);
                name.Initialize(mode, "命運商店");
            }
        }),
        .. Enum.GetValues<PanelCommonMoney.CommonMoneyType>().Distinct().Select(type => new Exhibit($"money-{type}", root =>
        {
            ListPictures();
            PanelCommonMoney.Create(root)!.Initialize(root, type);
        })),
    ];

    /// <summary>
    /// Returns the bar already initialized, so callers can ask for GetCommonMenu straight away.
    /// </summary>
    static PanelCommonAccessBar Access(SceneObject root)
    {
        var bar = Make<PanelCommonAccessBar>("Common/Ver3/Panel_CommonAccessBar", root);
        bar.Initialize(root, null);
        return bar;
    }

    /// <summary>
    /// Switches on the named buttons after Initialize and turns none off, so whatever Initialize
    /// leaves showing stays.
    /// </summary>
    static PanelCommonEdge Edge(SceneObject root, params PanelCommonEdge.ObjectType[] buttons)
    {
        var bar = Make<PanelCommonEdge>("Common/Ver3/Panel_CommonEdge", root);
        bar.Initialize(root);
        foreach (var button in buttons)
            bar.SetObjectActive(button, true);
        return bar;
    }

    /// <summary>
    /// The bar is made inside the exhibit's function, not when the table is built. ExecMenuButton
    /// then does what pressing that group's button would, with only Close asked for on the bar.
    /// </summary>
    static Exhibit Group(string name, CommonMenuItem.CommonMenuType type) =>
        new(name, root => Edge(root, PanelCommonEdge.ObjectType.Close).panelCommonMenu!.ExecMenuButton(type));
}
