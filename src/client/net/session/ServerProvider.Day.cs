namespace Veylorn;

// The server's day, and when a new one asks for a new login.
public sealed partial class ServerProvider
{
    const int Day = 86400;
    // The server counts its days in Japan.
    const int ServerZone = 9 * 3600;

    int _lastReloadValue;
    bool _needForceRelogin, _isProceeding;

    /// <summary>Every answer tells the server's generation; another one than at login asks for a new login.</summary>
    public void CheckForceRelogin(int reload) => _needForceRelogin = reload != _lastReloadValue;

    public bool isNeedRelogin() =>
        _needForceRelogin || DayOf(_lastLoginTime) < DayOf(DataManager.getServerTime() - DataManager.session.offset_sec);

    public static int DayOf(int time) => (time + ServerZone) / Day;

    /// <summary>
    /// Run when a map opens: brings the list of bundles up to date and, on a new day, logs in again and fetches the player's data.
    /// Answers <see cref="DP_RESULT.ERR_API_NOT_MODIFIED"/> while the day lasts.
    /// </summary>
    public IEnumerator checkDayProceed(Action<Dictionary<string, object?>?> resultCB)
    {
        if (!NativePlugin.IsConnectNetwork())
        {
            resultCB(Only(DP_RESULT.ERR_NETWORK_OFFLINE));
            yield break;
        }
        yield return CheckBundleList();
        // Two maps may open in a row. The second needs the new day's data as well, but a login of its own would end the first one's session.
        while (_isProceeding)
            yield return null;
        if (!isNeedRelogin())
        {
            resultCB(Only(DP_RESULT.ERR_API_NOT_MODIFIED));
            yield break;
        }
        _isProceeding = true;
        try
        {
            yield return ProceedDay(resultCB);
        }
        finally
        {
            _isProceeding = false;
        }
    }

    IEnumerator ProceedDay(Action<Dictionary<string, object?>?> resultCB)
    {
        Dictionary<string, object?>? loginAnswer = null;
        var (result, isForced) = (DP_RESULT.OK, false);
        yield return login(
            answer =>
            {
                (loginAnswer, isForced) = (answer, _needForceRelogin);
                result = checkLogin(answer);
            },
            processError: true);
        if (result == DP_RESULT.OK && !DataManager.MasterDataVersionValid)
            result = DP_RESULT.ERR_MASTER_NEEDUPDATE;
        if (result != DP_RESULT.OK)
        {
            resultCB(Only(result));
            yield break;
        }
        yield return CheckMaster(loginAnswer, withProgress: false);

        var (allQuests, missions) = (_needQuestUpdate || isForced, _needMissionUpdate);
        if (allQuests)
            DataManager.quest.clearNewChampaignQuestList();
        if (missions)
            DataManager.missionlist.ClearNewMissions();
        using var www = WebClient.Post(ServerHost, UserData(half: allQuests, part: !allQuests, missions), null, ErrorRetry.Infinite);
        yield return www.WaitAPIResponse(processException: true);
        if (DataAccessor.getAPIResult(www.jsonData) == DP_RESULT.OK)
            _needQuestUpdate = _needMissionUpdate = false;
        resultCB(www.jsonData);
    }

    IEnumerator CheckBundleList()
    {
        using var www = WebClient.Get(strContentsRoot, AssetBundleRoot + "sum2.json", ErrorRetry.Never);
        yield return www.WaitAPIResponse(processException: false);
        if (www.jsonData?.TryGetValue("files", out var hash) != true || !DataManager.file.checkServerHash(Json.ToConvertString(hash)))
            yield break;
        yield return DataManager.accessor.getMasterFileList(static _ => { }, ErrorRetry.Never);
    }

    static string UserData(bool half, bool part, bool mission) =>
        $"/user/data?half={(half ? 1 : 0)}&part={(part ? 1 : 0)}&mission={(mission ? 1 : 0)}";

    static Dictionary<string, object?> Only(DP_RESULT result) => new() { ["res"] = (int)result };
}
