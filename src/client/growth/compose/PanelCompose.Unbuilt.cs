/*
 * Keeps the index of the last chosen base, -1 for none.
 */
namespace Veylorn;

public sealed partial class PanelCompose
{
    [Unbuilt("the compose screen")]
    public static long _lastSelectCharaIdx = -1;
}
