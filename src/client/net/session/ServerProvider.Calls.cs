namespace Veylorn;

public sealed partial class ServerProvider
{
    /// <summary>
    /// Calls the API. Game tables that the answer declares out of date are loaded first, then the callback gets the answer
    /// or {"res": code}. After a result that ends the session it gets nothing.
    /// </summary>
    /// <param name="mode">How often to retry: <see cref="ErrorRetry"/>.</param>
    /// <param name="customError">Asked before the player gives up.</param>
    public IEnumerator callAPI(string strCommand, Action<Dictionary<string, object?>?> resultCB, WebForm? form, int mode, string? customError = null)
    {
        using var www = WebClient.Post(ServerHost, strCommand, form, mode);
        www.SetCustomErrorMessage(customError);
        yield return www.WaitAPIResponse(processException: true);
        yield return CheckMaster(www.jsonData, withProgress: true);
        resultCB(www.jsonData);
    }

    /// <summary>The same without a look at the game tables.</summary>
    public IEnumerator callAPI_NoMasterCheck(string strCommand, Action<Dictionary<string, object?>?> resultCB, WebForm? form, int mode, string? customError = null)
    {
        using var www = WebClient.Post(ServerHost, strCommand, form, mode);
        www.SetCustomErrorMessage(customError);
        yield return www.WaitAPIResponse(processException: true);
        resultCB(www.jsonData);
    }

    /// <summary>For what the player need not hear of: one attempt, no window.</summary>
    public IEnumerator callAPI_ErrorIgnore(string strCommand, Action<Dictionary<string, object?>?> resultCB)
    {
        using var www = WebClient.Post(ServerHost, strCommand, null, ErrorRetry.Never);
        yield return www.WaitAPIResponse(processException: false);
        resultCB(www.jsonData);
    }

    /// <summary>New quests and missions have come with the tables; this fetches how far the player is in them.</summary>
    IEnumerator UpdateProgress()
    {
        var (quests, missions) = (_needQuestUpdate, _needMissionUpdate);
        using var www = WebClient.Post(ServerHost, UserData(half: quests, part: false, missions), null, ErrorRetry.Never);
        yield return www.WaitAPIResponse(processException: false);
        // Until it comes the player has no quests at all, so the next answer tries again.
        if (DataAccessor.getAPIResult(www.jsonData) != DP_RESULT.OK)
            yield break;
        _needQuestUpdate = _needMissionUpdate = false;
        DataAccessor.dispatchServerData(www.jsonData);
        if (quests)
            DataManager.quest.clearNewChampaignQuestList();
        if (missions)
            DataManager.missionlist.ClearNewMissions();
    }
}
