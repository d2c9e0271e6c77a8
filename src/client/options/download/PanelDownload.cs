/*
 * Compares the bundles on the device with the server's list and downloads the missing ones, in
 * coroutines that _opMode keeps track of. Download starts CheckFile, which ends in an error
 * window, in Finish or in a question about the size. A yes starts FetchAll, where each Fetch is
 * followed by a Scan that finds what is still missing. Stop and OnDisable break this off through
 * Halt. Rest then gives back the idle timer and the bundle manager's settings, which other screens
 * share.
 */
namespace Veylorn;

/// <summary>Fetches every bundle that the device lacks, so that no screen has to wait for one later.</summary>
public sealed partial class PanelDownload : Component
{
    /// <summary>
    /// ConfirmDownload waits for the player's answer, DownloadDone is the scan after a pass, and
    /// Stop lasts until the cancelled requests have drained.
    /// </summary>
    public enum OperationMode { Begin, Checking, ConfirmDownload, Download, DownloadDone, Stop, Done }

    /// <summary>Every so many frames a batch is queued, unless more than the border are still on their way.</summary>
    const int WaitFrame = 15, DataAddBorder = 10, BatchSize = 16, Retries = 4;

    static readonly string[] _excludePath = ["Banner", "RaidBanner"];

    [Ui] Label _labelProgress, _labelButton;
    [Ui] Slider _slider;

    OperationMode _opMode;
    Routine? _work;
    /// <summary>
    /// Shared with the worker that compares the files: the page reads its progress and total size,
    /// and sets IsStopped to make it end.
    /// </summary>
    FileScan? _scan;

    /// <summary>What the last scan found missing; null when it failed.</summary>
    List<string>? _downloadFiles;
    PanelCommonDialog? _noDownloadDialog, _checkSizeDialog, _downloadCancelDialog;

    /// <summary>It checks or downloads.</summary>
    public bool IsRunning => IsChecking || _opMode == OperationMode.Download;
    public bool IsChecking => _opMode == OperationMode.Checking;
    public bool IsOpenDialog => _noDownloadDialog || _checkSizeDialog || _downloadCancelDialog;

    static AssetBundleManager Bundles => AssetBundleManager.Get();
    SceneObject Windows => Object.GetAbove<UiRoot>()!.Object;

    /// <param name="callback">False if the player interrupts, which has stopped it.</param>
    public void CreateDownloadCancelDialog(Action<bool> callback)
    {
        var question = IsChecking ? "正在確認下載所需資料。\n要中斷資料確認嗎？\n" : "要中斷全部下載嗎？\n※即使中斷也可從中途繼續下載。\n";
        _downloadCancelDialog = PanelCommonDialog.Ask(Windows, question, goesOn =>
        {
            // The run may have ended while the question was open, so its state is looked at again.
            // The callback gets the answer in either case.
            if (!goesOn && IsRunning)
                Stop(null);
            callback(goesOn);
        }, "繼續", "中斷", okSound: "SE_TOUCH");
        _downloadCancelDialog.SetDepth(1001);
    }

    /// <param name="stopped">Called once no bundle is on its way any more.</param>
    public void Stop(Action? stopped)
    {
        // Halt must come before Enter, because it decides by the old mode whether there are
        // requests to cancel.
        Halt();
        Enter(OperationMode.Stop, "中斷中");
        _work = StartRoutine(AwaitStop(stopped));
    }

    /// <summary>The one button: it starts, or interrupts.</summary>
    public void Download()
    {
        // In ConfirmDownload, Stop and Done a tap falls through both branches and does nothing.
        if (_opMode == OperationMode.Begin)
        {
            Sfx.Play("SE_FIX");
            _work = StartRoutine(CheckFile());
        }
        else if (IsRunning || _opMode == OperationMode.DownloadDone)
        {
            Sfx.Play(IsChecking || Bundles.isLoadRequestFile() ? "SE_CANCEL" : "SE_CANNOT_TOUCH");
            Stop(null);
        }
    }

    /// <summary>
    /// OnDisable leaves the mode as it was, so it is here that a page shown again returns to Begin.
    /// </summary>
    protected override void OnEnable() => InitDownload();

    protected override void OnDisable()
    {
        Halt();
        Rest();
    }

    void InitDownload()
    {
        // Rest has to run before Begin is entered, since it returns at once in that mode and would
        // leave the shared settings changed.
        Rest();
        Enter(OperationMode.Begin, "確認資料");
        (_labelProgress.Text, _slider.Value) = ("---", 0);
    }

    void Enter(OperationMode mode, string button) => (_opMode, _labelButton.Text) = (mode, button);

    /// <summary>Only its own requests are cancelled: an idle page must leave those of the next scene alone.</summary>
    void Halt()
    {
        StopRoutine(_work);
        // Stopping the routine ends the waiting, not the worker, which has to be told through the
        // scan object.
        _scan?.IsStopped = true;
        if (_opMode is OperationMode.Download or OperationMode.DownloadDone)
            Bundles.CancelRequestAll();
    }

    void Rest()
    {
        // In Begin this page has changed none of these settings, so it must not overwrite what
        // another screen has set.
        if (_opMode == OperationMode.Begin)
            return;
        NativePlugin.AvoidIdleTimer(false);
        Bundles.SetDownloadErrorHandle(AssetBundleManager.ErrorHandleMode.QueryRetry);
        Bundles.setDownloadDelay(false);
    }

    IEnumerator AwaitStop(Action? stopped)
    {
        // Cancelled requests can still be on their way, and Begin would let the player start a new
        // check among them.
        yield return Wait.For(static () => !Bundles.isLoadRequestFile());
        InitDownload();
        stopped?.Invoke();
    }

    IEnumerator CheckFile()
    {
        Enter(OperationMode.Checking, "中斷");
        _labelProgress.Text = "確認中...";
        NativePlugin.AvoidIdleTimer(true);
        if (!NativePlugin.IsConnectNetwork())
        {
            ShowErrorWindow("發生通訊錯誤，故\n資料下載失敗。");
            yield break;
        }
        yield return BeginCheck();
        // If the player is just being asked whether to stop, the result waits. The mode is still
        // Checking, so the answer "中斷" stops this routine before any result is shown.
        yield return Wait.For(() => !_downloadCancelDialog);

        if (_downloadFiles is null)
            ShowErrorWindow("發生通信錯誤，故\n資料下載失敗。");
        else if (_downloadFiles.Count == 0)
            Finish("下載所需的檔案\n沒有。");
        else
            ConfirmDownload();
    }

    /// <summary>The device is compared with the server's newest list.</summary>
    IEnumerator BeginCheck()
    {
        DP_RESULT? listed = null;
        _downloadFiles = null;
        DataManager.accessor.getMasterFileList(result => listed = result, ErrorRetry.Normal);
        yield return Wait.For(() => listed is not null);
        // An unmodified list is as good as a new one. Any other answer leaves _downloadFiles null,
        // which CheckFile reports as a failure.
        if (listed is DP_RESULT.OK or DP_RESULT.ERR_API_NOT_MODIFIED)
            yield return Scan();
    }

    IEnumerator Scan()
    {
        var (scan, files, folder) = (_scan = new(), DataManager.file, FileLoader.GetDocumentsPath() + "/Bundle/");
        var worker = Workers.Run(() => files.getNonExistFileList(null, _excludePath, folder, scan, daFile.ComparesHashes));
        while (!worker.IsCompleted)
        {
            // Max stays 0 until the worker has set it, and dividing by it would give no usable
            // slider value.
            if (scan.Max > 0)
                _slider.Value = (float)scan.Index / scan.Max;
            yield return null;
        }
        // A worker that failed yields null and not an empty list, as an empty list means that
        // nothing is missing.
        _downloadFiles = worker.IsCompletedSuccessfully ? worker.Result : null;
        if (worker.Exception is { } fault)
            DebugUtils.LogError($"The downloaded files can't be checked: {fault.InnerException?.Message}");
    }

    void ConfirmDownload()
    {
        _opMode = OperationMode.ConfirmDownload;
        // ConfirmDownload is reached after a successful Scan, so _scan is set and holds the size
        // of that same check.
        var size = daFile.GetFileSizeStringFromBToMB(_scan!.TotalSize);
        _checkSizeDialog = PanelCommonDialog.Caution(Windows, $"開始下載\n請確認是否進行下載？\n\n資料大小：{size}MB\n\n※推薦Wi-Fi等，\n網路穩定的環境\n", yes =>
        {
            if (yes)
                _work = StartRoutine(FetchAll());
            else
                Stop(null);
        }, "確定", "取消", okSound: "SE_TOUCH");
    }

    /// <summary>A download that fails is dropped without a word: the scan after each pass finds it again.</summary>
    IEnumerator FetchAll()
    {
        Bundles.SetDownloadErrorHandle(AssetBundleManager.ErrorHandleMode.ForceIgnore);
        Bundles.setDownloadDelay(true);
        // Up to five passes: the first and four retries, each with the files that the last scan
        // found missing. An empty list, a failed scan or a lost connection ends the loop early.
        for (var pass = 0; pass <= Retries && _downloadFiles is { Count: > 0 } files && NativePlugin.IsConnectNetwork(); pass++)
        {
            if (pass > 0)
                yield return Wait.RealSeconds(1);
            Enter(OperationMode.Download, "中斷");
            yield return Fetch(files);
            if (!NativePlugin.IsConnectNetwork())
            {
                Bundles.CancelRequestAll();
                // CheckFile tests the connection again: still offline it shows the error window,
                // otherwise it starts a fresh check and asks again.
                yield return CheckFile();
                yield break;
            }
            Enter(OperationMode.DownloadDone, "完了確認中");
            yield return Scan();
        }
        // Null does not match the empty list pattern either, so a failed scan counts as a failure
        // just like files left over.
        if (_downloadFiles is not [])
        {
            ShowErrorWindow("下載時發生通訊錯誤，故\n所有資料無法接收。");
            yield break;
        }
        daFile.ClearPrefsAdviceBundleDownload();
        Finish("下載完畢。");
    }

    IEnumerator Fetch(List<string> files)
    {
        var (all, queued) = (DataManager.file.serverBundleFiles, 0);
        // Queuing the last file is not the end: the loop runs on until the manager has no request
        // left or the connection is lost.
        while ((queued < files.Count || Bundles.isLoadRequestFile()) && NativePlugin.IsConnectNetwork())
        {
            // With 10 requests waiting, 16 more are queued, which makes 26; with 11 the loop waits
            // another 15 frames.
            if (Bundles.GetLoadRequestNum() <= DataAddBorder)
                queued += DownloadRequestC(files, queued);
            // Files already on the device count as done, and queued ones too: with 200 in all, 50
            // missing and 16 queued, (200 - 50 + 16) / 200 shows 83.0%.
            _slider.Value = (float)(all - files.Count + queued) / all;
            _labelProgress.Text = $"{_slider.Value * 100:f1}%";
            for (var frame = 0; frame < WaitFrame; frame++)
                yield return null;
        }
    }

    /// <summary>Queues the next batch, and answers its size.</summary>
    static int DownloadRequestC(List<string> files, int first)
    {
        // The last batch may be smaller: of 20 files the second batch takes 4. A greater count
        // would make GetRange throw.
        var batch = files.GetRange(first, Math.Min(BatchSize, files.Count - first));
        // "A/b.c" is requested as "b" from "Bundle/A". Each path needs a slash, as the slice
        // throws without one.
        foreach (var file in batch)
            Bundles.DownloadRequest(typeof(object), "Bundle/" + file[..file.LastIndexOf('/')], Path.GetFileNameWithoutExtension(file), AssetBundleManager.ePriority.High);
        return batch.Count;
    }

    void Finish(string message)
    {
        Rest();
        Enter(OperationMode.Done, "最新狀態");
        (_labelProgress.Text, _slider.Value) = ("100.0%", 1);
        _noDownloadDialog = PanelCommonDialog.Ask(Windows, message);
    }

    void ShowErrorWindow(string text)
    {
        InitDownload();
        SequenceManager.SetErrorWindow(again =>
        {
            // The window can outlive the page, so a retry starts only if the page still exists and
            // is live.
            if (again && this && IsLive)
                _work = StartRoutine(CheckFile());
        }, text + "\n\n要重試嗎？\n(取消並不影響遊玩)", "重試", "取消");
    }
}
