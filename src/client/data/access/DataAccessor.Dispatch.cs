/*
 * Yields null node kinds for any answer; merging runs dispatch immediately.
 */
namespace Veylorn;

public sealed partial class DataAccessor
{
    public static List<RES_TYPE>? dispatchServerData(Dictionary<string, object?>? answer) => null;
    internal static void MergeNewCards(Action dispatch) => dispatch();
}
