/*
 * Gives the queue of notices fixed answers for the fourth map: the three checks return false, and
 * the two methods that take a callback run it at once, so a caller waiting for it simply goes on.
 */
namespace Veylorn;

// What the queue of notices asks of the fourth map.
public static partial class V4MapManager
{
    [Unbuilt("whether it is due")] public static bool ShowV4MainStartEffect() => false;
    [Unbuilt("whether it is due")] public static bool ShowHeadquartersOpenInfo() => false;
    [Unbuilt("whether it is due")] public static bool ShowNoMoreHQActionDialog() => false;
}

public sealed partial class PanelV4Map
{
    [Unbuilt("the effect")] public void ShowV4StoryStartEffect(Action callback) => callback();
}

public sealed partial class V4MapCommonContents
{
    [Unbuilt("the explanation")] public void ShowHeadquartersOpenInfo(Action callback) => callback();
}
