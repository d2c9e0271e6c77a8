/*
 * Answers a pattern lookup with null, so callers must handle null.
 */
namespace Veylorn;

public sealed partial class daBattleBossParameter
{
    [Unbuilt("the table of patterns")]
    public BattleBossPattern? getBossPattern(int id)
    {
        Log.Unbuilt();
        return null;
    }
}
