using System.Collections;

namespace Veylorn;

/// <summary>Carries the requests to the server and the answers back. A stand-in until the real one lands.</summary>
public sealed partial class ServerProvider : Component
{
    /// <summary>The address of the server that answers the calls, without a slash at its end.</summary>
    public static string ServerHost { get; set; } = "";

    /// <summary>Posts the path, refreshes the game tables that the answer declares stale, and hands over the answer.</summary>
    [Unbuilt("the request")]
    public IEnumerator callAPI(string path, Action<Dictionary<string, object?>?> resultCB, WebForm? form, int mode, string? customError) => Offline(resultCB);

    /// <summary>The same without a look at the tables, so that a battle can go on at once.</summary>
    [Unbuilt("the request")]
    public IEnumerator callAPI_NoMasterCheck(string path, Action<Dictionary<string, object?>?> resultCB, WebForm? form, int mode, string? customError) => Offline(resultCB);

    /// <summary>One try without any window: for what the player need not know of.</summary>
    [Unbuilt("the request")]
    public IEnumerator callAPI_ErrorIgnore(string path, Action<Dictionary<string, object?>?> resultCB) => Offline(resultCB);

    /// <summary>A game table, from the device when it is there in that version, else from the server. The edit runs before it is kept.</summary>
    [Unbuilt("the request")]
    public IEnumerator masterDataGet(Action<Dictionary<string, object?>?> resultCB, string dataName, int serverVerTime, Action<Dictionary<string, object?>>? func) => Offline(resultCB);

    /// <summary>Drops a table that could not be used from the device, so that the next try fetches it.</summary>
    [Unbuilt("the tables on the device")]
    public static void ForgetMasterData(string dataName) => Log.Unbuilt();

    /// <summary>The list of files that the server offers, and the digest of its text.</summary>
    [Unbuilt("the request")]
    public IEnumerator getDeliverList(Action<Dictionary<string, object?>?, string> resultCB, int mode) => Offline(answer => resultCB(answer, ""));

    [Unbuilt("the request")]
    public IEnumerator getTutorialFiles(Action<Dictionary<string, object?>?> resultCB) => Offline(resultCB);

    [Unbuilt("the request")]
    public IEnumerator RequestWebViewCacheTime(Action<Dictionary<string, object?>?> resultCB) => Offline(resultCB);

    [Unbuilt("the request")]
    public IEnumerator RequestRegulationUpdateTime(Action<Dictionary<string, object?>?> resultCB) => Offline(resultCB);

    [Unbuilt("the request")]
    public IEnumerator login(Action<Dictionary<string, object?>?> resultCB, bool processError) => Offline(resultCB);

    /// <summary>Reads a login's answer into the session and the stores.</summary>
    [Unbuilt("the session")]
    public DP_RESULT checkLogin(Dictionary<string, object?>? answer) => DataAccessor.getAPIResult(answer);

    [Unbuilt("downloads")]
    public int requestDownloadBundle(DeliverFileInfo fileinfo) => 0;

    [Unbuilt("downloads")]
    public DownloadInfo? getDownloadInfo(int handle) => null;

    [Unbuilt("downloads")]
    public void releaseDownload2(int handle) => Log.Unbuilt();

    [Unbuilt("downloads")]
    public IEnumerator downloadFile2(Action<DP_RESULT> resultCB, int handle, float delay)
    {
        resultCB(DP_RESULT.ERR_NETWORK_OFFLINE);
        yield break;
    }

    [Unbuilt("downloads")]
    public IEnumerator downloadFile(Action<WebClient> resultCB, DeliverFileInfo info)
    {
        Log.Unbuilt();
        yield break;
    }

    static IEnumerator Offline(Action<Dictionary<string, object?>?> resultCB)
    {
        Log.Unbuilt();
        resultCB(new() { ["res"] = (int)DP_RESULT.ERR_NETWORK_OFFLINE });
        yield break;
    }
}
