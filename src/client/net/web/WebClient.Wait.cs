using System.Globalization;

namespace Veylorn;

// The wait for an answer: patience, retries by the player's choice, and the results that end the session.
public sealed partial class WebClient
{
    enum Next { End, Ask, Resend }

    /// <summary>Seconds without a byte after which the player is asked.</summary>
    const float TIMEOUT_TIME = 30;
    /// <summary>Seconds that the server gets to finish an earlier call.</summary>
    const float PROCESSING_WAITTIME = 10;
    const float RELOGIN_WAITTIME = 2;

    const string ConnectionFailed = "[c][D61900]與伺服器通訊失敗[/c][-]\n\n確認電波訊號，仍未改善時\n有可能是伺服器忙碌中。\n請隔一段時間再試一次。";
    const string Unrecoverable = "[c][D61900]發生無法修復的通訊錯誤[/c][-]\n\n結束遊戲，返回標題畫面";
    const string GachaUnfinished = "轉蛋發生錯誤。\n 煩請確認資料，\n 若無法取得道具的話，\n 請與客服中心聯絡。\n(Err:-2003)";
    const string MentoringChanged = "由於在更新使用者情報，\n因此請關閉遊戲返回標題";

    DP_RESULT _APIResult;
    string _ErrorMsg = "";
    string? _CustomErrorMsg;
    Next _next;
    /// <summary>How often the server may still be busy with an earlier call.</summary>
    int _processingRetry = 2;
    bool _isLogin, _bTimeout, _clockWasSet;

    string _ErrorDesc => $"\n(Err:{(int)_APIResult})";

    /// <summary>Asked before the player gives up for good.</summary>
    public void SetCustomErrorMessage(string? question) => _CustomErrorMsg = question;

    /// <summary>Waits for a file. <see cref="getLastError"/> tells how it ended; there is no second try.</summary>
    public IEnumerator Download() => Receive(_www.Completed, TIMEOUT_TIME);

    /// <summary>
    /// Waits until <see cref="jsonData"/> holds the answer, or {"res": code}. With <paramref name="processException"/>
    /// a result that ends the session leads back to the title, and whoever waits here hears no more.
    /// </summary>
    public IEnumerator WaitAPIResponse(bool processException)
    {
        var (retries, patience) = (_retryNum < 0 ? int.MaxValue : _retryNum, TIMEOUT_TIME);
        while (true)
        {
            var reading = Read(_www);
            yield return Receive(reading, patience);
            (_next, _ErrorMsg) = (Next.Ask, ConnectionFailed);
            if (!_bTimeout)
            {
                _answer = reading.Result;
                if (hasError)
                    _APIResult = DP_RESULT.ERR_NOT_FOUND;
                else if (TryGetResult(jsonData, out _APIResult))
                    yield return Judge(jsonData!, processException);
            }
            // An answer that brings a session is a success, whatever its result says.
            var hasSession = _isLogin && !_bTimeout && jsonData?.ContainsKey("login") == true;
            if (_APIResult != DP_RESULT.OK && !hasSession)
                _answer = _answer with { Json = new() { ["res"] = (int)_APIResult } };

            if (_next == Next.Ask)
            {
                if (retries == 0)
                    yield break;
                yield return Ask(mayGiveUp: retries == 1);
                retries = Math.Max(1, retries - 1);
                patience++;
            }
            if (_next == Next.End)
                yield break;
            Resend();
        }
    }

    IEnumerator Receive(Task done, float patience)
    {
        _bTimeout = false;
        var (received, idle) = (0L, 0f);
        while (!done.IsCompleted)
        {
            if (_www.Received != received)
                (received, idle) = (_www.Received, 0);
            else
                idle += Time.RealDelta;
            var isOnline = NativePlugin.IsConnectNetwork();
            if (!isOnline || idle > patience)
            {
                (_bTimeout, _APIResult) = (true, isOnline ? DP_RESULT.ERR_TIMEOUT : DP_RESULT.ERR_NETWORK_OFFLINE);
                yield break;
            }
            yield return null;
        }
    }

    /// <summary>What the server's result means for this call. The first rule that fits decides.</summary>
    IEnumerator Judge(Dictionary<string, object?> answer, bool processException)
    {
        _next = Next.End;
        if (_APIResult == DP_RESULT.ERR_API_INVALID_SESSION && !_isLogin && (ServerProvider.onLogin || DataManager.session.sid != _sid))
        {
            yield return WaitForLogin();
            if (_next == Next.Resend)
                yield break;
        }

        // What an earlier answer had to say is not about this end.
        if (ErrorOf(_APIResult) is not null)
            AppInit.ClearServerError();
        var serverTime = LearnVersions(answer);
        switch (_APIResult)
        {
            case var _ when AppInit.needSoftUpdate:
            case DP_RESULT.ERR_API_MAINTENANCE or DP_RESULT.ERR_API_INVALID_VERSION or DP_RESULT.ERR_API_APPLICATION_CLOSE or DP_RESULT.ERR_USER_BAN:
                KeepServerWords(answer);
                break;

            case DP_RESULT.ERR_API_INVALID_LOGIN_TIMESTAMP when serverTime > 0:
                DataManager.setServerTime(serverTime);
                yield break;

            case DP_RESULT.ERR_API_INVALID_TIMESTAMP when serverTime > 0:
                // A server that refuses its own time would refuse it for ever.
                _next = _clockWasSet ? Next.Ask : Next.Resend;
                _clockWasSet = true;
                DataManager.setServerTime(serverTime);
                yield break;

            case DP_RESULT.FATAL_API_PROCESSING_GACHA:
                yield return Wait.RealSeconds(RELOGIN_WAITTIME);
                throw EndSession(GachaUnfinished);

            case DP_RESULT.FATAL_API_PROCESSING when --_processingRetry < 0:
                yield return Wait.RealSeconds(RELOGIN_WAITTIME);
                throw EndSession(Unrecoverable + _ErrorDesc);

            case DP_RESULT.FATAL_API_PROCESSING:
                yield return Wait.RealSeconds(PROCESSING_WAITTIME);
                _next = Next.Ask;
                yield break;

            case > DP_RESULT.FATAL_ERROR_BASE and < DP_RESULT.OK:
                if (_APIResult < DP_RESULT.FATAL_MSG_BASE && answer.TryGetValue("text", out var text))
                    _ErrorMsg = Json.ToConvertString(text);
                _next = Next.Ask;
                yield break;

            case DP_RESULT.FATAL_ERROR_TEACHER when processException:
                throw EndSession(MentoringChanged + _ErrorDesc);

            case < DP_RESULT.FATAL_ERROR_BASE when processException:
                throw EndSession(Unrecoverable + _ErrorDesc);
        }
        if (processException && isServerError(_APIResult))
            throw new ReturnToTitleException();
    }

    /// <summary>Another call logs in anew; with its session this one can be sent again.</summary>
    IEnumerator WaitForLogin()
    {
        do
            yield return Wait.RealSeconds(RELOGIN_WAITTIME);
        while (ServerProvider.onLogin);
        // A login that failed has left no other session to go on with.
        if (DataManager.session.sid != _sid)
            _next = Next.Resend;
    }

    /// <summary>Takes note of what every answer tells about the server, and gives its clock; 0 when it doesn't say.</summary>
    static int LearnVersions(Dictionary<string, object?> answer)
    {
        if (answer.GetValueOrDefault("mVer") is not Dictionary<string, object?> versions)
            return 0;
        if (versions.TryGetValue("reload", out var reload))
            DataAccessor.provider?.CheckForceRelogin(Json.ToConvertInt32(reload));
        return Json.ToConvertInt32(versions.GetValueOrDefault("servertime"));
    }

    static bool TryGetResult(Dictionary<string, object?>? answer, out DP_RESULT result)
    {
        if (!int.TryParse(Json.ToConvertString(answer?.GetValueOrDefault("res")), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var code))
        {
            result = answer is null ? DP_RESULT.ERR_INVALID_RESPONSE : DP_RESULT.ERR_RESULT_MISSING;
            return false;
        }
        result = (DP_RESULT)code;
        if (answer!.TryGetValue("aVer", out var version) && Json.ToConvertString(version) != AppInit.appVersion)
            AppInit.needSoftUpdate = true;
        return true;
    }

    IEnumerator Ask(bool mayGiveUp)
    {
        bool? again = null;
        SequenceManager.SetErrorWindow(Answer, _ErrorMsg + _ErrorDesc, "重試", mayGiveUp ? "放棄" : "");
        while (again is null)
            yield return null;
        _next = again.Value ? Next.Resend : Next.End;

        void Answer(bool retry)
        {
            if (retry || _CustomErrorMsg is null)
                again = retry;
            else
                SequenceManager.SetErrorWindow(giveUp => again = !giveUp, _CustomErrorMsg, "是", "否");
        }
    }
}
