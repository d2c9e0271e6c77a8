namespace Veylorn;

// Files that the game can fetch again: the player clears them by hand, a new release does by itself.
public sealed partial class SeqTitle
{
    static readonly string[] CacheFiles = ["*.dat", "*.bin", "*.data", "*.data2", "*.data3", "*.data4", "*.data5"];

    PanelCommonDialog? _panelCacheClearDialog;
    Task<bool>? _cacheClear;

    void ClearCache()
    {
        switch (Mode)
        {
            case TitleSeq.CacheClearDialog:
                Mode = TitleSeq.QueryRetry;
                var question = Ask(
                    "進行遊戲資料清除。\n無法登入、遊戲畫面怪怪等的現象\n有可能因此改善。\n\n[c][FF0000]※進行本操作、玩家資料並不會被刪除。[/c][-]\n刪除遊戲資料後，建議進行一次下載遊戲。",
                    yes => Mode = yes ? TitleSeq.CacheClear : TitleSeq.WaitEntry, withCancel: true);
                question?.SetOKButtonTxt("刪除");
                question?.SetCancelButtonTxt("返回");
                break;
            case TitleSeq.CacheClear:
                _panelCacheClearDialog = Ask("遊戲快取刪除中。\n請稍等。", null);
                ClearUserPrefSortFilter();
                var documents = FileLoader.GetDocumentsPath();
                _cacheClear = Workers.Run(() => Exec_CacheClear(documents));
                Mode = TitleSeq.CacheClearWait;
                break;
            case TitleSeq.CacheClearWait when _cacheClear is { IsCompleted: true }:
                if (_cacheClear.Exception is { InnerException: { } error })
                    DebugUtils.LogError($"CacheClearError: {error.Message}\n stack:{error.StackTrace}");
                _panelCacheClearDialog?.Dismiss(true);
                Mode = TitleSeq.CacheClearFinish;
                break;
            case TitleSeq.CacheClearFinish:
                Mode = TitleSeq.QueryRetry;
                Ask(_cacheClear is { IsCompletedSuccessfully: true, Result: true } ? "遊戲快取已清除。" : "部分遊戲快取無法清除。\n請重新啟動遊戲後再試一次。", _ => Mode = TitleSeq.WaitEntry);
                break;
        }
    }

    /// <summary>Another release or another device can't use the old files: they go, and the login fetches everything anew.</summary>
    public static void CheckVersion()
    {
        var marker = NativePlugin.HMACSHA1($"vl{Environment.MachineName}ay", AppInit.relVersion);
        if (LocalSettings.GetText("AppVer") == marker)
            return;
        foreach (var old in new[] { "*.data*", "*.bin*", "*.dat*" })
            DeleteFiles(FileLoader.GetDocumentsPath(), old);
        LocalSettings.Set("AppVer", marker);
        LocalSettings.Save();
    }

    public static void ClearBundles() => Exec_CacheClear(FileLoader.GetDocumentsPath());

    /// <summary>Touches nothing but files, so any thread may call it.</summary>
    /// <returns>Whether everything has gone.</returns>
    public static bool Exec_CacheClear(string documentsPath)
    {
        var bundles = Path.Combine(documentsPath, "Bundle");
        var isCleared = !Directory.Exists(bundles) || Delete(bundles, static path => Directory.Delete(path, recursive: true));
        foreach (var pattern in CacheFiles)
            isCleared &= DeleteFiles(documentsPath, pattern);
        return isCleared;
    }

    static bool DeleteFiles(string folder, string pattern) =>
        !Directory.Exists(folder) || Array.FindAll(Directory.GetFiles(folder, pattern), static file => !Delete(file, File.Delete)) is [];

    /// <summary>What can't be deleted is an error line; the rest goes all the same.</summary>
    static bool Delete(string path, Action<string> delete)
    {
        try
        {
            delete(path);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtils.LogError($"FileDelete Failed:{path}({e.Message})");
            return false;
        }
    }

    /// <summary>This device begins again as a new player.</summary>
    public static void ClearForNewGame()
    {
        daSession.DeleteAgreementPrefs();
        ClearBundles();
        LocalSettings.Delete("UUID");
        DataManager.IssueUUID();
    }
}
