/*
 * Takes the title from the login's answer to a loaded player, in steps that hang on Mode.
 * OnLoginResult starts the download, Download moves on by at most one step a frame, and OnUserData
 * brings the device's settings in line with the player who came back. A failure in either answer
 * goes through ShowLoginError, which leads back to the entry. The order matters: the downloaded
 * files are there before the player's data is asked for, and the settings are saved after the last
 * of them is set.
 */
namespace Veylorn;

// From the login to a player with all tables and all data.
public sealed partial class SeqTitle
{
    /// <summary>Notices that the server's option flags stand for, by the key under which the device remembers them.</summary>
    static readonly (string Key, OPTION_FLAGS Flag)[] Notices =
    [
        ("PushRaid", OPTION_FLAGS.NOTIFY_RAID_RESCUE),
        ("PushRecover", OPTION_FLAGS.NOTIFY_FULL_RECOVER),
        ("PushSearch", OPTION_FLAGS.NOTIFY_SEARCH_FINISH),
        ("PushTeacher", OPTION_FLAGS.NOTIFY_TEACHER),
        ("PushVipPurchase", OPTION_FLAGS.NOTIFY_VIP_PURCHASE),
    ];

    /// <summary>
    /// Null until the DataDownload step makes it, and made anew by each pass through that step, so
    /// a retry doesn't go on with old progress.
    /// </summary>
    SettingFiles? _settings;

    /// <summary>
    /// The scene may have gone while the login ran, so that is checked before Mode or a window is
    /// touched.
    /// </summary>
    void OnLoginResult(DP_RESULT result)
    {
        if (IsDestroyed)
            return;
        // Without the address of the files no download could ever succeed.
        if (result == DP_RESULT.OK && string.IsNullOrEmpty(DataAccessor.provider?.strContentsRoot))
            result = DP_RESULT.ERR_DATA_MISMATCH;
        // A login that succeeded still ends in ShowLoginError when the game needs an update.
        if (result == DP_RESULT.OK && !AppInit.needSoftUpdate)
        {
            DataManager.session.news = "";
            Mode = TitleSeq.DataDownload;
            return;
        }
        ShowLoginError(result);
    }

    void ShowLoginError(DP_RESULT result)
    {
        SequenceManager.ShowProgressIcon(false);
        // The text is built before the result may be replaced below, so it shows the number that
        // came in.
        var (message, title, web, url) = ($"[c][D61900]登入錯誤[/c][-]\n登入時發生不明錯誤\n(Err: {(int)result})", "", "", "");
        if (AppInit.needSoftUpdate)
            result = DP_RESULT.ERR_API_INVALID_VERSION;
        var needsUpdate = false;
        if (WebClient.isServerError(result))
        {
            (message, title, web, url) = (AppInit.serverErrorMsg, AppInit.serverErrorTitle, AppInit.serverErrorWeb, AppInit.serverErrorWebUrl);
            // Cleared only after the texts are copied, as the window below still needs them.
            AppInit.ClearServerError();
            needsUpdate = result == DP_RESULT.ERR_API_INVALID_VERSION;
        }
        // OnFrame has no case for QueryRetry: the title stands still until the window is answered,
        // and StartEntry then brings the touch screen back.
        Mode = TitleSeq.QueryRetry;
        SequenceManager.SetErrorWindow(_ =>
        {
            if (needsUpdate)
                NativePlugin.OpenPage(AppInit.StoreURL);
            if (!IsDestroyed)
                Mode = TitleSeq.StartEntry;
        }, message, needsUpdate ? "更新" : "OK", "", title, web, url);
    }

    void Download()
    {
        switch (Mode)
        {
            case TitleSeq.DataDownload:
                _waitMessage.Object.Active = false;
                _settings = new(isNewGame: false);
                ShowProgress(0);
                _progressBar.Active = true;
                Mode = TitleSeq.DataDownloadWait;
                break;
            case TitleSeq.DataDownloadWait:
                // One call a frame drives the files on; until it reports Done, the step repeats in
                // the next frame.
                var state = _settings!.Update2();
                // Nearly all of the wait for a server that still makes its files is for the one list of them.
                ShowProgress(Math.Min((float)_settings.FinishWorkNum / SettingFiles.stepMax, AppInit.ServerReadiness()));
                if (state != SettingFiles.State2.Done)
                    break;
                _progressBar.Active = false;
                Mode = TitleSeq.DataDownloadOK;
                break;
            case TitleSeq.DataDownloadOK:
                DataManager.ClearProgress();
                HasExpansionManager.LoadCharaIdList();
                // Set before the request, so that an answer given at once isn't overwritten:
                // OnUserData sets the next Mode itself.
                Mode = TitleSeq.WaitUserData;
                DataManager.accessor.updateAllData(OnUserData);
                break;
            // While files are still being loaded no case matches and the frame does nothing.
            case TitleSeq.WaitCommonDownload when !AssetBundleManager.Get().isLoadRequestFile():
                SoundManager.GetSePlayer().finishLoadSEData();
                DataManager.loadTipsData(TextOf("tips"));
                DataManager.loadStoryData(TextOf("story"));
                Mode = TitleSeq.StartGame;
                break;
        }

        static string? TextOf(string name) => AssetBundleManager.Get().GetObject(typeof(string), name, "Bundle/Tips") as string;
    }

    /// <summary>
    /// Takes a share from 0 to 1 and cuts to whole units: of a full width of 300, 0.5 gives 150 and
    /// 0.999 gives 299.
    /// </summary>
    void ShowProgress(float share) => _progressSlider.Width = (int)(_fullProgress * share);

    void OnUserData(DP_RESULT result)
    {
        if (IsDestroyed)
            return;
        if (result != DP_RESULT.OK || DataManager.user.player is not { } player)
        {
            // What the last login left of the player is gone by now: nothing can go on without the new data.
            ShowLoginError(result == DP_RESULT.OK ? DP_RESULT.ERR_DATA_MISMATCH : result);
            return;
        }
        CheckVersionUpSettings(player);
        // A taken-over account brings its own choices: the last player's keys go first, then the
        // notices follow the player's option flags instead of what the device held.
        if (_isTransAccount)
        {
            ClearPlayerPref();
            LocalSettings.Set("PushEnable", 1);
            foreach (var (key, flag) in Notices)
                LocalSettings.Set(key, player.CheckOptionFlag((int)flag) ? 1 : 0);
        }
        ShowYourID(player.open_id);
        if (SequenceManager.IsTutorial())
            TutorialManager.StartTutorial(changeSequence: false);
        LocalSettings.Save();
        Mode = TitleSeq.WaitCommonDownload;
    }

    /// <summary>A device that has never seen a kind of notice begins with it on, and the server learns of it.</summary>
    static void CheckVersionUpSettings(PlayerInfo player)
    {
        // Looked at before the loop below sets PushRecover; afterwards the key would exist and the
        // old files would stay.
        if (!LocalSettings.Has("PushRecover"))
            DeleteFiles(FileLoader.GetDocumentsPath(), "*.dat");
        // The pattern takes all three names before && applies, so each counts only while its key
        // is missing. ToArray fixes the list now: looked up again after the loop it would be
        // empty, and the server would hear nothing.
        var fresh = Notices.Where(static n => n.Key is "PushRecover" or "PushSearch" or "PushTeacher" && !LocalSettings.Has(n.Key)).ToArray();
        foreach (var (key, flag) in fresh)
        {
            LocalSettings.Set(key, 1);
            player.SetOptionFlag((int)flag, true);
        }
        if (fresh.Length > 0)
            DataManager.accessor.updateOptionFlag(static _ => { });
        if (!LocalSettings.Has("CollaboBGMSetting"))
            LocalSettings.Set("CollaboBGMSetting", 1);
        foreach (var key in new[] { "PushEnable", "PushVipPurchase" })
            if (LocalSettings.GetInt(key) == 0)
                LocalSettings.Set(key, 1);
    }
}
