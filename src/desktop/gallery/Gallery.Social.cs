/*
 * Lists windows about friends, choices and searching, each made from a prefab and filled with
 * fixed values. Some are put below a new object with a Panel of its own instead of directly on the
 * root. Moments are set where a picture should wait for some frames first.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] Social =
    [
        new("friend-switch", root =>
        {
            // Make returns the component, but the Panel has to exist before it, because the new
            // object serves as the prefab's parent.
            var info = Make<FriendSwitchInfo>("Friend/FriendSwitchInfo", new SceneObject("Row", root).Add<Panel>().Object);
            info.SetParams(rank: 42, powerLevel: 7);
            info.PlayStart();
        }) { Moments = [30, 130] },
        new("select-version", root => Make<PanelSelectVersion>("Tutorial/Panel_SelectVersion", root).Initialize(root)) { Moments = [90] },
        new("button-selecter", root =>
        {
            var selecter = Make<ButtonSelecter>("UI/ButtonSelecter", new SceneObject("Choice", root).Add<Panel>().Object);
            foreach (var choice in new[] { "早上", "中午", "晚上" })
                selecter.AddSelecterItem(choice);
        }),
        new("search-home", root => Make<PanelSearchHome>("MaterialSearch/Ver3/Panel_SearchHome", root).Initialize()) { Moments = [60] },
        new("last-reward", root => Make<SelectLastReward>("Friend/Teacher/SelectLastReward", new SceneObject("Choice", root).Add<Panel>().Object).Initialize(
            new() { list = [Got(TreasureKind.stone, 0, 3, TreasureType.Gold), Got(TreasureKind.item, (int)ItemCode.GOLD, 5000, TreasureType.Normal)] }, 0)),
    ];
}
