namespace Veylorn;

// Results that end the session for everybody: the player is told why, above the title.
public sealed partial class WebClient
{
    readonly record struct ServerError(string Message, string Title = "", string Web = "");

    static ServerError? ErrorOf(DP_RESULT result) => result switch
    {
        DP_RESULT.ERR_API_INVALID_SESSION => new("伺服器工作階段發生錯誤。\n中斷遊戲返回標題畫面。"),
        DP_RESULT.ERR_API_MAINTENANCE => new("非常抱歉。\n伺服器正在維修中。\n返回標題畫面。", "維修的公告", "詳細情報請至"),
        DP_RESULT.ERR_API_INVALID_VERSION => new($"App正在更新。\n請在{AppInit.StoreName}升級版本。"),
        DP_RESULT.ERR_API_APPLICATION_CLOSE => new("Brasswyn3\nPC版服務已結束。", "PC版服務結束的公告", "至退款窗口"),
        DP_RESULT.ERR_USER_BAN => new("現在您登入的玩家ＩＤ\n根據使用規範被停權\n "),
        _ => null,
    };

    /// <summary>Whether the result ends the session. Then the application's words for the player are set; the server's own stay.</summary>
    public static bool isServerError(DP_RESULT result)
    {
        var error = ErrorOf(result);
        (AppInit.serverErrorTitle, AppInit.serverErrorWeb) = (error?.Title ?? "", error?.Web ?? "");
        if (error is null)
            return false;
        if (AppInit.serverErrorMsg.Length == 0)
            AppInit.serverErrorMsg = error.Value.Message;
        return true;
    }

    static void KeepServerWords(Dictionary<string, object?> answer)
    {
        if (answer.TryGetValue("text", out var text))
            AppInit.serverErrorMsg = Json.ToConvertString(text);
        if (answer.TryGetValue("url", out var address))
            AppInit.serverErrorWebUrl = Json.ToConvertString(address);
    }

    static ReturnToTitleException EndSession(string message)
    {
        AppInit.ClearServerError();
        AppInit.serverErrorMsg = message;
        return new();
    }
}
