/*
 * Watches the log for the exception that means a lost session, stops the music and shows a window.
 * Its OK sets the state to StartGame, from which OnFrame opens the title.
 */
namespace Veylorn;

// The way back to the title when the session is lost. Any routine may take it by throwing "ReturnToTitle".
public sealed partial class AppInit
{
    void HandleLog(string logString, string stackTrace)
    {
        if (logString != "Exception: ReturnToTitle")
        {
            // Another exception only drops the server tables; ordinary log lines do nothing.
            if (logString.StartsWith("Exception: ", StringComparison.Ordinal))
                ServerProvider.ForgetTables();
            return;
        }
        // The server's own words take precedence over the general text.
        var message = serverErrorMsg != "" ? serverErrorMsg
            : "[c][D61900]發生不明的系統錯誤[/c][-]\n先中斷遊戲，返回標題畫面。\n\n非常抱歉，問題若是沒有解決\n請經由「各種通知」詢問。";
        SequenceManager.ShowProgressIcon(false);
        SoundManager.GetBgmPlayer().Stop();
        SequenceManager.SetErrorWindow(BackToTitle, message, "OK", "", serverErrorTitle, serverErrorWeb, serverErrorWebUrl);
    }

    void BackToTitle(bool ok)
    {
        if (!ok)
            return;
        if (!SequenceManager.IsTutorial())
            SeqMap.ClearMapStaticValues();
        // OnFrame tries again in each frame until ReturnToTitle accepts.
        _state = SeqState.StartGame;
        // Otherwise the next loss would show this message again.
        ClearServerError();
    }

    public static void ClearServerError() => serverErrorMsg = serverErrorTitle = serverErrorWeb = serverErrorWebUrl = "";
}
