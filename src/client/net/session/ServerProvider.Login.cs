namespace Veylorn;

// The login and what its answer tells.
public sealed partial class ServerProvider
{
    const float ClockRetry = 5;

    int _lastLoginTime;

    /// <summary>A login is under way. Calls that the server refuses for their session wait for it.</summary>
    public static bool onLogin { get; private set; }

    /// <summary>Logs in and hands over the answer, for <see cref="checkLogin"/>. With <paramref name="processError"/> a refusal leads back to the title.</summary>
    public IEnumerator login(Action<Dictionary<string, object?>?> resultCB, bool processError)
    {
        // The server keeps one session for each player: of two logins at once, one would be worth nothing.
        while (onLogin)
            yield return null;
        DataManager.session.sid = daSession.InvalidSid;
        onLogin = true;
        Dictionary<string, object?>? answer;
        try
        {
            while (true)
            {
                NativePlugin.Platform.ReportMilestone("af_login", ("guest_login", "yes"), ("fb_login", "no"));
                using var www = WebClient.Login(ServerHost, "/session/login", new() { { "param", DeviceInfo.CreateDeviceInfo() } });
                yield return www.WaitAPIResponse(processError);
                answer = www.jsonData;
                if (DataAccessor.getAPIResult(answer) != DP_RESULT.ERR_API_INVALID_LOGIN_TIMESTAMP)
                    break;
                yield return Wait.RealSeconds(ClockRetry);
            }
        }
        finally
        {
            onLogin = false;
        }
        TakeOver(answer);
        resultCB(answer);
    }

    void TakeOver(Dictionary<string, object?>? answer)
    {
        DataManager.clientData.loginDrama = true;
        if (answer is null)
            return;
        if (answer.ContainsKey("login"))
            answer["res"] = 0;
        if (answer.TryGetValue("ctroot", out var root))
            strContentsRoot = Json.ToConvertString(root);
        if (answer.GetValueOrDefault("mVer") is Dictionary<string, object?> versions)
            TakeVersions(versions);
    }

    /// <summary>Writes a login answer into the stores. Anything but OK: the player is not logged in.</summary>
    public DP_RESULT checkLogin(Dictionary<string, object?>? answer)
    {
        var result = DataAccessor.getAPIResult(answer);
        if (result != DP_RESULT.OK)
            return result;
        try
        {
            if (answer!.TryGetValue("login", out var login))
                CheckLoginInfo(login);
        }
        catch (InvalidDataException e)
        {
            // The title waits for an end, whatever it is.
            Log.Exception(e);
            return DP_RESULT.ERR_DATA_MISMATCH;
        }
        _lastReloadValue = Json.ToConvertInt32((answer.GetValueOrDefault("mVer") as Dictionary<string, object?>)?.GetValueOrDefault("reload"));
        // The login's own answer has raised it, and the next ones may not tell the generation.
        _needForceRelogin = false;
        DataAccessor.dispatchServerData(answer);
        return DP_RESULT.OK;
    }
}
