/*
 * Takes the call to clear and only passes it to the log.
 */
namespace Veylorn;

public sealed partial class daHeadQuartersPrefab
{
    [Unbuilt("the room models")]
    public void clear() => Log.Unbuilt();
}
