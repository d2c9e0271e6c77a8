using System.Globalization;

namespace Veylorn;

/// <summary>
/// The application itself. It starts the game, step by step up to the title, and outlives every scene. When the session
/// is lost, wherever that happens, it leads the player back to the title.
/// </summary>
public sealed partial class AppInit : Component
{
    enum SeqState { WaitInitialize, WaitServerList, NoServer, WaitORVOLogoFinish, InitPlayGuide, WaitPlayGuide, StartGame, OnGame }

    public static string userAgent = "Veylorn";
    public static string relVersion = "4.8.5";
    /// <summary>The version by which the server knows this client.</summary>
    public static string appVersion = "4.86";

    /// <summary>The last exception and where it came from.</summary>
    public static string logMsg = "", stackMsg = "";

    /// <summary>What the server said about its last refusal, for the window that leads back to the title.</summary>
    public static string serverErrorMsg = "", serverErrorTitle = "", serverErrorWeb = "", serverErrorWebUrl = "";

    public static string StoreName = "Store";
    public static string StoreURL => ServiceSettings.StoreUrl;

    /// <summary>The server knows a newer client. Stays set until this one ends.</summary>
    public static bool needSoftUpdate;

    /// <summary>The address of the game's server. Whoever starts the game may still be starting the server, too.</summary>
    public static Task<string>? Server { get; set; }

    /// <summary>How many of its files the server has ready, from 0 to 1: one that has started with the game may still be making them.</summary>
    public static Func<float> ServerReadiness { get; set; } = static () => 1;

    /// <summary>What a server that has started with the game found amiss in the player's files; null when all is well.</summary>
    public static Func<string?> ServerNotice { get; set; } = static () => null;

    /// <summary>Ends the game. The host decides how.</summary>
    public static Action Quit { get; set; } = static () => { };

    [Ui] SceneObject _screen, _nullPlayGuide;
    [Ui] Tween _tweenLogo;

    PanelPlayGuide? _panelPlayGuide;
    SeqState _state;
    bool _isLogoFinish, _isAskedForRoom;

    protected override void OnCreate()
    {
        SetCulture();
        Time.Scale = 1;
        DataManager.CreateInstance();
        CheckRevision();
    }

    protected override void OnEnable() => Log.Written += HandleLog;
    protected override void OnDisable() => Log.Written -= HandleLog;

    protected override void OnStart()
    {
        ClearRecoverNotification();
        SequenceManager.CreateLoadingTransition();
        MissionDisplayManager.Create();
    }

    // Names in the game sort as Japanese does, wherever the player lives.
    static void SetCulture() => CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("ja-JP");

    static void CheckRevision()
    {
        if (Resources.LoadText("Data/revision") is { } revision && !revision.Contains("dummy"))
            NativePlugin.svnRevision = revision.ReplaceLineEndings("");
    }

    /// <summary>The logo is on the screen: everything else may begin.</summary>
    public void DoneFadeLogo()
    {
        // What the player sees stays behind with its scene.
        _screen.SetParent(null);
        Object.Survives = true;
        var revision = NativePlugin.svnRevision == "" ? "" : " Rev/" + NativePlugin.svnRevision;
        userAgent = $"Veylorn/{relVersion}{revision} ({System.Runtime.InteropServices.RuntimeInformation.OSDescription})";
        SoundManager.GetBgmPlayer();
        SoundManager.GetSePlayer();
        _state = SeqState.WaitServerList;
    }

    public void SetFinishLogo()
    {
        NativePlugin.Platform.ReportMilestone("af_purchase", ("login", "1"));
        _isLogoFinish = true;
    }

    protected override void OnFrame()
    {
        AskForRoom();
        switch (_state)
        {
            case SeqState.WaitServerList when Server is null or { IsCompleted: true }:
                _state = TakeServer() ? SeqState.WaitORVOLogoFinish : SeqState.NoServer;
                break;
            case SeqState.WaitORVOLogoFinish:
                SetFinishLogo();
                _state = SeqState.InitPlayGuide;
                break;
            case SeqState.InitPlayGuide:
                Object.GetOrAdd<RegulationsUpdateChecker>().StartRequest();
                _tweenLogo.PlayReverse();
                _panelPlayGuide = PanelPlayGuide.Create(_nullPlayGuide);
                _panelPlayGuide?.BringIn(LeaveGuide);
                _state = _panelPlayGuide ? SeqState.WaitPlayGuide : SeqState.StartGame;
                break;
            // Another change may be on its way; it must not swallow this one.
            case SeqState.StartGame when _isLogoFinish && DataManager.EnableUUID && SequenceManager.ReturnToTitle():
                _state = SeqState.OnGame;
                break;
        }
    }

    /// <returns>False when there is none to play on: the player learns why, and the game ends.</returns>
    static bool TakeServer()
    {
        if (Server is { IsCompletedSuccessfully: true })
            ServerProvider.ServerHost = Server.Result;
        if (Server?.Exception is not { } e)
        {
            TellOfDamage();
            return true;
        }
        Log.Error("The game's server did not start", e.ToString());
        SequenceManager.SetErrorWindow(static _ => Quit(), $"[c][D61900]遊戲無法啟動[/c][-]\n\n請確認磁碟有足夠的空間且可以寫入。\n{e.GetBaseException().Message}", "OK");
        return false;
    }

    /// <summary>Else whoever finds an earlier day, or a new game, would look for the fault in vain.</summary>
    static void TellOfDamage()
    {
        if (LocalSettings.AreLost)
            SequenceManager.SetErrorWindow(
                null, "[c][D61900]設定的檔案無法讀取[/c][-]\n\n無法得知先前的玩家，遊戲將從頭開始。\n若有繼承ID與密碼，可用「帳號繼承」取回進度。", "OK");
        if (ServerNotice() is { } notice)
            SequenceManager.SetErrorWindow(null, notice, "OK");
    }

    /// <summary>Settings that can't be saved would be lost without a word, the player's identity among them. Who gives up is not asked again.</summary>
    void AskForRoom()
    {
        if (_isAskedForRoom || !LocalSettings.IsUnsaved)
            return;
        _isAskedForRoom = true;
        SequenceManager.SetErrorWindow(
            again =>
            {
                if (again)
                    LocalSettings.Save();
                _isAskedForRoom = !again;
            },
            "[c][D61900]設定無法儲存[/c][-]\n\n請確認磁碟有足夠的空間且可以寫入。", "重試", "放棄");
    }

    void LeaveGuide(bool _)
    {
        _panelPlayGuide?.Dismiss(true);
        _panelPlayGuide = null;
        _state = SeqState.StartGame;
    }

    /// <summary>The back key counts for the whole frame after the one in which it was pressed; the tutorial knows no way back.</summary>
    protected override void OnLate() => SequenceManager.SetAndroidBack(Input.BackPressed && !SequenceManager.IsTutorial());

    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            ManageRecoverNotification();
            CleanupMemory();
            return;
        }
        SetCulture();
        ClearRecoverNotification();
    }

    protected override void OnQuit()
    {
        NativePlugin.AvoidIdleTimer(false);
        ManageRecoverNotification();
    }

    /// <summary>Releases what nothing uses any more, after a screen that held much. It happens beside the game: the next screen need not wait for it.</summary>
    public static void CleanupMemory() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
}
