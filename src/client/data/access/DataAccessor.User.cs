namespace Veylorn;

public sealed partial class DataAccessor
{
    /// <summary>Fetches all that the server knows of the player.</summary>
    [Unbuilt("the request")]
    public void updateAllData(Action<DP_RESULT> callback) => StartRoutine(provider!.callAPI("/user/all_data", answer =>
    {
        dispatchServerData(answer);
        callback(getAPIResult(answer));
    }, null, ErrorRetry.Infinite, null));

    /// <summary>Tells the server the player's option flags.</summary>
    [Unbuilt("the request")]
    public void updateOptionFlag(Action<DP_RESULT> callback) => Log.Unbuilt();

    /// <summary>Gives up the runes of the last draw that were not set.</summary>
    [Unbuilt("the request")]
    public void ExecResetRuneSet(Action<DP_RESULT> callback) => callback(DP_RESULT.ERR_NETWORK_OFFLINE);

    /// <summary>Takes over an account; the second answer tells that its deletion was called off.</summary>
    [Unbuilt("the request")]
    public void transAccount(Action<DP_RESULT, bool> callback, string transferID, string passwd) => callback(DP_RESULT.ERR_NETWORK_OFFLINE, false);

    [Unbuilt("the request")]
    public void questEntry(Action<DP_RESULT> callback, QuestType questType, int questID, long helperID, int helperType, int partyIdx) =>
        callback(DP_RESULT.ERR_NETWORK_OFFLINE);
}
