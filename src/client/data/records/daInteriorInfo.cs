/*
 * Clearing only reaches the log and changes no state here.
 */
namespace Veylorn;

public sealed partial class daInteriorInfo
{
    [Unbuilt("the interior pieces")]
    public void clear() => Log.Unbuilt();
}
