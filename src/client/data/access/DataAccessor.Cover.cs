/*
 * Neither cover request invokes its callback, so a caller must not wait for one.
 */
namespace Veylorn;

public sealed partial class DataAccessor
{
    [Unbuilt("the request")]
    public void updateCoverData(Action<DP_RESULT> callback) => Log.Unbuilt();

    [Unbuilt("the request")]
    public void getCoverOpeninng(Action<DP_RESULT, daDrama?, string, int> callback) => Log.Unbuilt();
}
