using Veylorn.Engine;

namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] Social =
    [
        new("last-reward", root => Make<SelectLastReward>("Friend/Teacher/SelectLastReward", new SceneObject("Choice", root).Add<Panel>().Object).Initialize(
            new() { list = [Got(TreasureKind.stone, 0, 3, TreasureType.Gold), Got(TreasureKind.item, (int)ItemCode.GOLD, 5000, TreasureType.Normal)] }, 0)),
    ];
}
