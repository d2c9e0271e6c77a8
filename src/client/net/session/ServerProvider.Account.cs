namespace Veylorn;

// The player's account: passwords, take-over and deletion.
public sealed partial class ServerProvider
{
    /// <summary>Sets the password with which another device may take the account over.</summary>
    public IEnumerator transPassword(Action<Dictionary<string, object?>?> resultCB, string passwd) =>
        CallAccount(resultCB, "/user/set_password", new() { { "pass", passwd } });

    /// <summary>Sets the password of the linked account of the partner platform.</summary>
    public IEnumerator platformLinkPassword(Action<Dictionary<string, object?>?> resultCB, string passwd) =>
        CallAccount(resultCB, "/user/set_coordination_password", new() { { "pass", passwd } });

    public IEnumerator transAccount(Action<Dictionary<string, object?>?> resultCB, string transferID, string passwd) =>
        CallAccount(resultCB, "/user/takeover", new() { { "uuid", DataManager.UUID }, { "account", transferID }, { "pass", passwd } });

    // Here alone the server wants the identifier with the mark of the platform.
    public IEnumerator deleteAccount(Action<Dictionary<string, object?>?> resultCB, string transferID, string passwd) =>
        CallAccount(resultCB, "/user/remove_user_account", new() { { "uuid", "AND" + DataManager.UUID }, { "account", transferID }, { "pass", passwd } });

    /// <summary>Asks whether this device is linked to the partner platform.</summary>
    public IEnumerator PlatformLinkDataCheck(Action<Dictionary<string, object?>?> resultCB) =>
        CallAccount(resultCB, "/user/coordination_check", new() { { "uuid", DataManager.UUID } });

    IEnumerator CallAccount(Action<Dictionary<string, object?>?> resultCB, string path, WebForm form) =>
        callAPI_NoMasterCheck(path, resultCB, form, ErrorRetry.Infinite);

    /// <summary>When the game's web pages last changed.</summary>
    public IEnumerator RequestWebViewCacheTime(Action<Dictionary<string, object?>?> resultCB) => FetchPage(resultCB, "webview.json");

    /// <summary>When the terms last changed.</summary>
    public IEnumerator RequestRegulationUpdateTime(Action<Dictionary<string, object?>?> resultCB) => FetchPage(resultCB, "regulations_update.json");

    static IEnumerator FetchPage(Action<Dictionary<string, object?>?> resultCB, string file)
    {
        using var www = WebClient.GetWithHeader(ServerHost + "/web/", file, ErrorRetry.Never);
        yield return www.WaitAPIResponse(processException: false);
        resultCB(www.jsonData);
    }
}
