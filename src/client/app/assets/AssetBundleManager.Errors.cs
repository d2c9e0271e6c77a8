using System.Globalization;

namespace Veylorn;

// What happens when the server doesn't deliver. One question at a time; its answer counts for all that failed meanwhile.
public sealed partial class AssetBundleManager
{
    /// <summary>Whether the player is asked about a failed download, it is repeated, or it is left at that.</summary>
    public enum ErrorHandleMode { QueryRetry, TutorialForceRetry, ForceIgnore, Default = QueryRetry }

    /// <summary>After so many the game's own asset must do, or the player would never get on. A lost connection doesn't count: it comes back.</summary>
    const int MostRefusals = 3;

    const string StorageFull =
        "このゲームのデータを保存できませんでした。\n\n本体のストレージ容量が不足している場合は\n空き容量を確保して、リトライボタンを押してください。";

    readonly List<LoadInfo> _retryQueue = [];
    /// <summary>The one that the player is asked about.</summary>
    LoadInfo? _failed;
    ErrorHandleMode _downloadErrorHandleMode;

    public ErrorHandleMode downloadErrorHandleMode => _downloadErrorHandleMode;

    public void SetDownloadErrorHandle(ErrorHandleMode mode) => _downloadErrorHandleMode = mode;

    /// <summary>Downloads are never held back, so there is nothing to switch.</summary>
    public void setDownloadDelay(bool delay) { }

    void Fail(LoadInfo info, DP_RESULT result)
    {
        if (info.reqRelease)
            return;
        if (_failed is not null)
            _retryQueue.Add(info);
        else if (info.Refusals > MostRefusals)
            TryAgain(info, false);
        else if (result == DP_RESULT.ERR_STORAGE_SHORTAGE)
            Ask(info, StorageFull, "リトライ");
        else if (_downloadErrorHandleMode != ErrorHandleMode.QueryRetry || info.ignoreError)
            TryAgain(info, _downloadErrorHandleMode == ErrorHandleMode.TutorialForceRetry);
        else
            Ask(info, string.Create(CultureInfo.InvariantCulture,
                $"[c][D61900]網路錯誤[/c][-]\n資料下載失敗。\n\n確認電波訊號，仍未改善時\n有可能是伺服器忙碌中。\n請隔一段時間再試一次。\n(Err:{(int)result})"), "重試");
    }

    /// <summary>The right file by its digest, and yet not the asset. Another download may help, a tenth will not.</summary>
    void Reject(LoadInfo info)
    {
        DebugUtils.LogError($"[AssetBundlemanager] ファイル名と中身が違います :{info.FullName}");
        Delete(info.fileFullPath);
        info.Refusals++;
        if (info.Refusals < MostRefusals)
            TryAgain(info, true);
        else
            Fail(info, DP_RESULT.ERR_DATA_MISMATCH);
    }

    void Ask(LoadInfo info, string question, string button)
    {
        _failed = info;
        SequenceManager.SetErrorWindow(retry =>
        {
            _failed = null;
            _retryQueue.ForEach(Enqueue);
            _retryQueue.Clear();
            TryAgain(info, retry);
        }, question, button);
    }

    void TryAgain(LoadInfo info, bool fromServer)
    {
        info.try_count++;
        info.IsGivenUp = !fromServer;
        if (fromServer || !info.reqDownloadOnly)
            Enqueue(info);
    }
}
