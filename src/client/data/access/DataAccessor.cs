namespace Veylorn;

/// <summary>Every call to the game's server, one operation each.</summary>
public sealed partial class DataAccessor : Component
{
    [Unbuilt("the request")]
    public void updateCoverData(Action<DP_RESULT> callback) => Log.Unbuilt();

    [Unbuilt("the request")]
    public void getCoverOpeninng(Action<DP_RESULT, daDrama?, string, int> callback) => Log.Unbuilt();

    /// <summary>Fetches the shop's table. The first callback gets the worker that fills it, the second the worker's result.</summary>
    [Unbuilt("the request")]
    public void GetMasterDestinyShop(Action<DP_RESULT, Thread?> started, Action<DP_RESULT> filled) => Log.Unbuilt();

    [Unbuilt("the request")]
    public void GetRegulationsUpdateTime(Action<DP_RESULT> callback) => Log.Unbuilt();

    /// <summary>The address of one of the game's own pages.</summary>
    [Unbuilt("the server's address")]
    public static string getWebURL2(string page) => "/web/" + page.Replace(".html", "");
}
