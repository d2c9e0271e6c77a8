/*
 * Runs the title as a state machine: OnFrame looks at Mode once a frame and does that step, while
 * buttons, dialogs and server answers move Mode on. A touch or the transfer button goes through
 * Begin to the terms, then to the take-over panel if asked for, then to the login; Download and
 * Leave carry on from there, and ClearCache is a side path back to the entry. Modes without a case
 * in OnFrame wait for a callback, so whoever sets one must make sure that something later sets the
 * next.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>
/// The title: the first scene after the start, and the one to which every lost session leads back. A touch takes the player
/// through the terms, the login and the download of the game tables to the map.
/// </summary>
public sealed partial class SeqTitle : Component
{
    /// <summary>
    /// StartEntry stands first because a new component's Mode is the enum's zero value, and the
    /// first frame has to open the entry.
    /// </summary>
    public enum TitleSeq
    {
        StartEntry, WaitEntry, RemoveDialog, CheckAgreement, CheckTransAccount, OnTransAccount, LoginRequest, WaitResponse, QueryRetry,
        WaitUserData, DataDownload, DataDownloadWait, DataDownloadOK, WaitCommonDownload, StartGame, CheckSetRune, Terminate,
        CacheClearDialog, CacheClear, CacheClearWait, CacheClearFinish,
    }

    const string YourID = "YourID", ReadAgreement = "ReadAgreement";

    [Ui] SceneObject _nullTouchScreen, _progressBar, _nullDialog;
    [Ui] Button _btnInquiry, _btnTransfer, _btnCacheClear;
    [Ui] Widget _progressSlider;
    [Ui] Label _waitMessage, _txtVersion, _txtYourID;

    /// <summary>
    /// The bar's width as laid out, read in OnStart before ShowProgress narrows it; later the
    /// slider no longer tells what full is.
    /// </summary>
    int _fullProgress;

    /// <summary>The player chose to take over an account, and then did.</summary>
    bool _checkTransAccount, _isTransAccount;

    public TitleSeq Mode { get; set; }

    protected override void OnStart()
    {
        // Off for as long as the title lives; OnDestroy turns them on again.
        Gestures.Enabled = false;
        _fullProgress = _progressSlider.Width;
        ShowEntry(false);
        _txtVersion.Text = "ver " + AppInit.relVersion;
        // The text ShowYourID stored at an earlier login, shown until a new one replaces it.
        _txtYourID.Text = LocalSettings.GetText(YourID);
        CheckVersion();
        SoundManager.SetSavedVolume();
        SoundManager.GetBgmPlayer().Play("BGM_TITLE_QX4");
        DataManager.session.sid = "INVALID";
        DataManager.clientData.Clear();
        MissionDisplayManager.Instance?.ClearData();
        VeylornAdMovie.AdLoadStart();
        // Whoever showed them went with the last scene, and perhaps with the session: then no answer hides them.
        SequenceManager.ShowProgressIcon(false);
        SequenceManager.ShowProgressIconNonBlock(false);
    }

    protected override void OnDestroy()
    {
        Gestures.Enabled = true;
        AppInit.CleanupMemory();
    }

    protected override void OnFrame()
    {
        switch (Mode)
        {
            case TitleSeq.StartEntry:
                ShowEntry(true);
                // Both flags fall here, so a take-over that was broken off doesn't colour the next
                // plain touch.
                _waitMessage.Object.Active = _checkTransAccount = _isTransAccount = false;
                Mode = TitleSeq.WaitEntry;
                break;
            // Without a press of the back button no case matches, and the title simply waits. Mode
            // stays as it is while the question is open, so a no needs no further step.
            case TitleSeq.WaitEntry when SequenceManager.PollBackButton():
                SequenceManager.SetErrorWindow(QuitCallback, "要結束遊戲嗎？", "是", "不是");
                break;
            case TitleSeq.RemoveDialog:
                RegulationsUpdateChecker.Instance?.StopRequest();
                ShowEntry(false);
                CheckTerms();
                break;
            case TitleSeq.CheckTransAccount:
                // Mode moves on before the panel is made: OnTransAccount has no case, so the next
                // frame doesn't make a second one.
                Mode = TitleSeq.OnTransAccount;
                PanelTransAccount.Create(_nullDialog, CloseTransAccountPanel)?.BringIn();
                break;
            // Has to stand above the plain LoginRequest case, as the first match wins. Without a
            // host no request is sent, and the player gets the offline error at once.
            case TitleSeq.LoginRequest when ServerProvider.ServerHost == "":
                ShowLoginError(DP_RESULT.ERR_NETWORK_OFFLINE);
                break;
            case TitleSeq.LoginRequest:
                // The last player's data goes before the request, so that OnUserData can take a
                // missing player as a failure.
                DataManager.ClearAll();
                _waitMessage.Object.Active = true;
                SequenceManager.ShowProgressIcon(true);
                // Set before the login starts, or an answer given at once would be overwritten and
                // the title would wait for good.
                Mode = TitleSeq.WaitResponse;
                DataManager.accessor.startLogin(OnLoginResult, processError: false);
                break;
            case TitleSeq.WaitResponse:
                // A tenth of a second is 1,000,000 ticks, so the dots change ten times a second
                // and repeat after three steps: 25,000,000 ticks give 25, the rest by 3 is 1, and
                // two dots show.
                _waitMessage.Text = "正在登入" + (DateTime.Now.Ticks / (TimeSpan.TicksPerSecond / 10) % 3) switch { 0 => "・　　", 1 => "・・　", _ => "・・・" };
                break;
            case TitleSeq.DataDownload or TitleSeq.DataDownloadWait or TitleSeq.DataDownloadOK or TitleSeq.WaitCommonDownload:
                Download();
                break;
            case TitleSeq.StartGame:
                Leave();
                break;
            case TitleSeq.CheckSetRune:
                // The component asks on its own from here and hands the answer to LeaveWithRunes;
                // Terminate keeps the next frame from asking again.
                Object.GetOrAdd<SeqRestoreSetRune>().StartSeq(_nullDialog, LeaveWithRunes);
                Mode = TitleSeq.Terminate;
                break;
            case TitleSeq.CacheClearDialog or TitleSeq.CacheClear or TitleSeq.CacheClearWait or TitleSeq.CacheClearFinish:
                ClearCache();
                break;
        }
    }

    void ShowEntry(bool show)
    {
        _nullTouchScreen.Active = show;
        foreach (var button in new[] { _btnTransfer, _btnInquiry, _btnCacheClear })
            button.Object.Active = show;
    }

    void OnTouchScreen() => Begin(transfer: false);
    void OnClickTransfer() => Begin(transfer: true);

    void Begin(bool transfer)
    {
        // The first touch moves Mode away from WaitEntry, so a second one before the next frame is
        // ignored and can't change the choice of transfer.
        if (Mode != TitleSeq.WaitEntry)
            return;
        Sfx.Play("SE_FIX");
        _checkTransAccount = transfer;
        Mode = TitleSeq.RemoveDialog;
    }

    void OnClickCacheClear()
    {
        if (Mode != TitleSeq.WaitEntry)
            return;
        Sfx.Play("SE_FIX");
        Mode = TitleSeq.CacheClearDialog;
    }

    void OnClickInquiry() => PanelInquiry.OpenWebInquiry();

    static void QuitCallback(bool yes)
    {
        if (yes)
            AppInit.Quit();
    }

    void CheckTerms()
    {
        if (LocalSettings.Has(ReadAgreement))
        {
            Mode = AfterTerms;
            return;
        }
        // Waits without a frame step until CloseAgreementMessage hears the answer.
        Mode = TitleSeq.CheckAgreement;
        PanelAgreement.Create(_nullDialog)?.BringIn(CloseAgreementMessage);
    }

    /// <summary>
    /// Read after the terms as well as without them, so a wish to transfer survives the agreement
    /// panel.
    /// </summary>
    TitleSeq AfterTerms => _checkTransAccount ? TitleSeq.CheckTransAccount : TitleSeq.LoginRequest;

    void CloseAgreementMessage(bool accept)
    {
        if (accept)
        {
            Mode = AfterTerms;
            LocalSettings.Set(ReadAgreement, 1);
            LocalSettings.Save();
            return;
        }
        // The one button leads back to StartEntry; as nothing was stored, the next touch asks for
        // the terms again.
        var dialog = Ask("遊玩Brasswyn之前\n[c][CD143C]必須先同意[/c][-]\n利用規範，隱私權條約", _ => Mode = TitleSeq.StartEntry);
        dialog?.SetOKButtonTxt("上一頁");
    }

    /// <summary>A message without a title. It goes before its answer is heard.</summary>
    PanelCommonDialog? Ask(string message, Action<bool>? answer, bool withCancel = false)
    {
        // May be null, so callers reach the result with ?. and the question is then not shown.
        var dialog = PanelCommonDialog.CreateCommonDialog(_nullDialog);
        dialog?.SetCommonDialog(yes =>
        {
            Sfx.Play(yes ? "SE_TOUCH" : "SE_CANCEL");
            dialog.Dismiss(true);
            // Without an answer the dialog has no OK button and can't be closed by a touch
            // elsewhere: the caller must keep it and dismiss it, as the cache clearing does.
            answer?.Invoke(yes);
        }, PanelCommonDialog.TitleType.None, "", message, okButton: answer is not null, cancelButton: withCancel, closeAnywhere: false);
        return dialog;
    }

    /// <summary>The take-over panel closes, with an account taken over or without.</summary>
    void CloseTransAccountPanel(bool startGame)
    {
        // Kept through the login for OnUserData, which then clears the last player's settings.
        _isTransAccount = startGame;
        Mode = startGame ? TitleSeq.LoginRequest : TitleSeq.StartEntry;
    }

    void ShowYourID(string? openId)
    {
        // Null, text that isn't a number, or one above 2,147,483,647 leaves the shown and stored
        // ID as they were.
        if (!int.TryParse(openId, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id))
            return;
        // Groups by thousands with commas on every device: 1234567 becomes ID:1,234,567, and 0
        // becomes ID:0.
        var text = "ID:" + id.ToString("#,0", CultureInfo.InvariantCulture);
        LocalSettings.Set(YourID, text);
        _txtYourID.Text = text;
    }
}
