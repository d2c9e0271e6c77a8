namespace Veylorn;

/// <summary>Every call to the game's server, one operation each.</summary>
public sealed partial class DataAccessor : Component
{
    [Unbuilt("the request")]
    public void updateCoverData(Action<DP_RESULT> callback) => Log.Unbuilt();

    [Unbuilt("the request")]
    public void getCoverOpeninng(Action<DP_RESULT, daDrama?, string, int> callback) => Log.Unbuilt();
}
