namespace Veylorn;

/// <summary>Every call to the game's server, one operation each.</summary>
public sealed partial class DataAccessor : Component
{
    /// <summary>Carries the requests.</summary>
    public static ServerProvider? provider { get; private set; }

    protected override void OnCreate() => provider = Add<ServerProvider>();

    /// <summary>Writes the data nodes of an answer into the stores; none when it has no body.</summary>
    [Unbuilt("the stores' data nodes")]
    public static List<RES_TYPE>? dispatchServerData(Dictionary<string, object?>? answer)
    {
        Log.Unbuilt();
        return null;
    }

    /// <summary>Fetches the list of bundles into the file store.</summary>
    [Unbuilt("the request")]
    public void getMasterFileList(Action<DP_RESULT> callback, int retryMode)
    {
        Log.Unbuilt();
        callback(DP_RESULT.ERR_NOT_FOUND);
    }

    /// <summary>Sends the receipt of a paid transaction; the store learns when it was accepted.</summary>
    [Unbuilt("the request")]
    public void FinishPurchase(string transactionId) => Log.Unbuilt();

    [Unbuilt("the request")]
    public void updateCoverData(Action<DP_RESULT> callback) => Log.Unbuilt();

    [Unbuilt("the request")]
    public void getCoverOpeninng(Action<DP_RESULT, daDrama?, string, int> callback) => Log.Unbuilt();

    [Unbuilt("the request")]
    public void GetRegulationsUpdateTime(Action<DP_RESULT> callback) => Log.Unbuilt();

    /// <summary>The address of one of the game's own pages.</summary>
    [Unbuilt("the server's address")]
    public static string getWebURL2(string page) => "/web/" + page.Replace(".html", "");
}
