/*
 * Clearing only reaches the log; no shop state is kept here.
 */
namespace Veylorn;

public sealed partial class daInteriorShop
{
    [Unbuilt("the shop's table")]
    public void clear() => Log.Unbuilt();
}
