/*
 * Runs the intro scene from the opening to the choice between playing and skipping the lessons.
 * OnStart picks Play, or ResumeSkip when a skip has already begun. Play loads script and pictures,
 * shows the opening if the name is still to be entered, and then leaves the lead to
 * _tutorialDialog, whose script calls back into the name entry. The answer to AskToPlay leads to
 * GamePrologue or SkipTutorial. Meanwhile the lessons' bundles download in the background, and the
 * active state of _nullDLIcon marks that this is going on.
 */
using System.Globalization;
using static Veylorn.TutorialManager;

namespace Veylorn;

/// <summary>The scene "Intro": the opening in pictures, the player's name, and the question whether to play the lessons.</summary>
public sealed partial class SeqIntro : Component
{
    const string PictureFolder = "Tutorial";
    /// <summary>
    /// Matched by position with _AssetBundleTexture, so both must keep the same order; Zip stops at
    /// the shorter one.
    /// </summary>
    static readonly string[] _assetBundleName = ["main_tut_WholeMap_01", "main_tut_WholeMap_02", "main_tut_pic_01", "main_tut_pic_02", "main_tut_BG_01"];

    [Ui] PanelTutorialDialog _tutorialDialog;
    [Ui] PanelIntroEvent _nullIntroEvent;
    [Ui] SceneObject _nullCommonDialog, _nullDLIcon;
    [Ui] Picture[] _AssetBundleTexture;

    /// <summary>Null until the player has answered.</summary>
    bool? _skipTutorial;

    static AssetBundleManager Bundles => AssetBundleManager.Get();

    protected override void OnStart()
    {
        if (DataManager.user.player is not null)
            StartRoutine(Skip > SkipState.None ? ResumeSkip() : Play());
    }

    protected override void OnFrame()
    {
        // The icon doubles as the flag for the background download, so EndDownload runs once and
        // not in every frame.
        if (_nullDLIcon.Active && !Bundles.isLoadRequestFile())
            EndDownload();
    }

    protected override void OnDisable()
    {
        // Leaving the scene during the download must still give back the error handling and the
        // idle timer, which outlive it.
        if (_nullDLIcon.Active)
            EndDownload();
    }

    IEnumerator Play()
    {
        // The pictures start loading here and load while the player data is updated; they are
        // awaited further down.
        var (step, assets) = (_tutorialStep, StartRoutine(LoadOpening()));
        var script = Resources.LoadText("Data/Drama/main0-Av0" + (DataManager.config.tutorial_name_skip ? "2" : "1"));
        _tutorialDialog.LoadDramaData(script, step == TutorialStep.IntroEnd ? "2" : "1");
        yield return Asked(DataManager.accessor.updateAllData);
        // An open_id of "1234567" is kept as "ID:1,234,567". One that is no number, or too big for
        // an int, leaves the setting as it was.
        if (int.TryParse(DataManager.user.player!.open_id, CultureInfo.InvariantCulture, out var id))
            LocalSettings.Set("YourID", FormattableString.Invariant($"ID:{id:#,0}"));
        yield return assets;

        // A player who has already reached the name entry doesn't see the opening again and goes
        // straight to the script.
        if (step < TutorialStep.UserNameEntry)
        {
            step = TutorialStep.IntroDrama;
            yield return WaitAssetBundle();
            yield return Introduction();
        }
        StartTutorial(step, changeSequence: false);
        SequenceManager.FinishTransition();
        _tutorialDialog.StartEvent(Object);
        // The end of the script is not enough: the dialog must also no longer be held.
        yield return Wait.For(() => _tutorialDialog.IsEnd() && !_tutorialDialog.IsHeld);
        _tutorialDialog.HidePanel();
        SetPushDefaults();

        AskToPlay(playsOn => _skipTutorial = !playsOn);
        // Waits for the answer and for an empty request queue, so that neither branch starts in
        // the middle of a download.
        yield return Wait.For(() => _skipTutorial is not null && !Bundles.isLoadRequestFile());
        yield return _skipTutorial == true ? SkipTutorial() : GamePrologue();
    }

    /// <summary>
    /// Turns an operation that answers through a callback into a wait that a coroutine can yield.
    /// It tells that the answer came, not what it was.
    /// </summary>
    static Wait Asked(Action<Action<DP_RESULT>> operation)
    {
        var isAnswered = false;
        Ask(operation, () => isAnswered = true);
        return Wait.For(() => isAnswered);
    }

    IEnumerator LoadOpening()
    {
        var pictures = Array.ConvertAll(_assetBundleName, name => new AssetWait<Texture>(PictureFolder, name));
        foreach (var (picture, widget) in pictures.Zip(_AssetBundleTexture))
        {
            yield return picture;
            widget.Texture = picture.Asset;
        }
    }

    /// <summary>The opening runs by its clip's time, so no voice may come late.</summary>
    static IEnumerator WaitAssetBundle()
    {
        // ToArray creates all the waits before the first is yielded. Without it, the lazy Select
        // would create each one after the one before had finished.
        foreach (var voice in PanelIntroEvent.Voices.Select(cue => new AssetWait<AudioClip>("Voice", cue)).ToArray())
            yield return voice;
    }

    IEnumerator Introduction()
    {
        // Not awaited: the list of files may arrive at any time during the opening, or after the
        // scene has gone.
        DataManager.accessor.getTutorialBundleFiles((_, files) => StartDataDownload(files));
        SequenceManager.FinishTransition();
        SoundManager.GetBgmPlayer().Play("BGM_PROLOGUE");
        _nullIntroEvent.Object.Active = true;
        yield return Wait.For(_nullIntroEvent.IsOver);
        yield return Asked(answer => DataManager.accessor.proceedTutorial(answer, (int)TutorialStep.IntroDrama));
        _nullIntroEvent.Object.Active = false;
        SoundManager.GetBgmPlayer().FadeOut(4);
    }

    /// <summary>Fetches what the lessons need while the player watches; nobody is asked about failures meanwhile.</summary>
    void StartDataDownload(List<string> files)
    {
        if (!this)
            return;
        // Icon and requests are set in the same call, so OnFrame sees both. With an empty list it
        // ends the download in its next run.
        _nullDLIcon.Active = true;
        Bundles.SetDownloadErrorHandle(AssetBundleManager.ErrorHandleMode.TutorialForceRetry);
        NativePlugin.AvoidIdleTimer(true);
        // Splits the path at its last slash into folder and bundle name, so a path without a slash
        // would throw. Low priority lets what the scene itself needs go first.
        foreach (var file in files)
            Bundles.DownloadRequest(typeof(object), "Bundle/" + file[..file.LastIndexOf('/')], Path.GetFileNameWithoutExtension(file), AssetBundleManager.ePriority.Low);
    }

    /// <summary>
    /// Undoes StartDataDownload. It is also called from Register, which may find the download
    /// already over; repeating it sets the same values.
    /// </summary>
    void EndDownload()
    {
        _nullDLIcon.Active = false;
        Bundles.SetDownloadErrorHandle(AssetBundleManager.ErrorHandleMode.QueryRetry);
        NativePlugin.AvoidIdleTimer(false);
    }

    static void SetPushDefaults()
    {
        foreach (var key in new[] { "PushEnable", "PushRaid", "PushRecover" })
            LocalSettings.Set(key, 1);
        const OPTION_FLAGS all = OPTION_FLAGS.USE_PUSH_NOTIFY | OPTION_FLAGS.NOTIFY_RAID_RESCUE | OPTION_FLAGS.NOTIFY_FULL_RECOVER
            | OPTION_FLAGS.NOTIFY_SEARCH_FINISH | OPTION_FLAGS.NOTIFY_TEACHER | OPTION_FLAGS.NOTIFY_VIP_PURCHASE;
        // The flags are joined into one value, so a single call sets all six. The server is told
        // afterwards, and the intro goes on without waiting for it.
        DataManager.user.player!.SetOptionFlag((int)all, true);
        SequenceManager.ShowProgressIconNonBlock(true);
        DataManager.accessor.updateOptionFlag(_ => SequenceManager.ShowProgressIconNonBlock(false));
    }

    /// <summary>
    /// The answer is true for "開始" and false for "跳過"; Play stores the opposite in _skipTutorial.
    /// </summary>
    void AskToPlay(Action<bool> answer) => ShowDialog("■ 關於新手教學 ■",
        "至此新手教學即將開始。\n可以跳過新手教學。\n\n[c][00CD00]【注意點】\n・主線故事一部份會被跳過。\n・戰鬥操作方法會被跳過。\n\n[/c][-][c][CD143C]確定要開始新手教學嗎？\n[/c][-]",
        answer, "開始", "跳過");

    static IEnumerator GamePrologue()
    {
        // The server records the step before the game moves on locally.
        yield return Asked(answer => DataManager.accessor.proceedTutorial(answer, (int)TutorialStep.IntroEnd));
        StartTutorial(TutorialStep.IntroEnd, changeSequence: false);
        NextTutorialSequence(changeSequence: true);
        RewardManager.ClearNewCardList();
    }

    /// <summary>
    /// Stands in for Play when the skip was already chosen: the pictures are loaded, but neither
    /// opening nor question is shown again.
    /// </summary>
    IEnumerator ResumeSkip()
    {
        yield return LoadOpening();
        SequenceManager.FinishTransition();
        yield return SkipTutorial();
    }

    IEnumerator SkipTutorial()
    {
        // Marked before the server is asked, so that a new start of the scene resumes the skip.
        Skip = SkipState.Running;
        var digest = PanelTutorialSkipDigest.Create(_nullCommonDialog, DataManager.user.player?.heroName ?? DefaultName, FinishSkipTutorial);
        // Null means that no answer has come yet. It differs from OK, so the request is sent at
        // least once, and again after each failure.
        for (DP_RESULT? result = null; result != DP_RESULT.OK;)
        {
            result = null;
            SequenceManager.ShowProgressIcon(true);
            DataManager.accessor.skipTutorial(answer => result = answer);
            yield return Wait.For(() => result is not null);
            SequenceManager.ShowProgressIcon(false);
            // Closing the window tries again.
            if (result != DP_RESULT.OK)
                SequenceManager.SetErrorWindow(null, $"因為發生錯誤，無法跳過新手教學。\n(Err:{(int)result!})", "OK");
            // Holds the next try until the error window is closed; after a success there is none
            // to wait for.
            yield return Wait.For(() => !SystemWindow.isWindowExist());
        }
        RewardManager.ClearNewCardList();
        digest.EnableOkButton();
    }

    static void FinishSkipTutorial()
    {
        // The state and the tutorial step are settled first, and the change to the map comes last,
        // since it leaves this scene.
        Skip = SkipState.Finished;
        StartTutorial(TutorialStep.IntroduceCompose, changeSequence: false);
        UpdateTutorialStep();
        UpdateDramaChapter();
        SequenceManager.ChangeSequence("Map");
    }

    void ShowDialog(string title, string message, Action<bool> answer, string ok = "OK", string cancel = "") =>
        PanelCommonDialog.Ask(_nullCommonDialog, message, answer, ok, cancel, title, okSound: "SE_FIX");
}
