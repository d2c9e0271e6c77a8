/*
 * Tells the player how to play, where stories have opened and what the game asks for, mostly
 * through the common dialog. The checks say whether a notice is due, the show methods open it, and
 * its callback moves the chain on. What has been told is kept in local settings, user flags or
 * session data, sometimes before the dialog opens and sometimes after it closes. New campaigns are
 * a loop of their own: their ids are queued first, then told one at a time.
 */
using static Veylorn.PanelCommonDialog;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// How to play, where the stories go on, and what the game asks of the player.
public sealed partial class PanelNotify
{
    const string CappedAreaKey = "CappedArea";
    /// <summary>
    /// The interval is 2592000 seconds, which is thirty days.
    /// </summary>
    const int HowToPlayUntilRank = 50, MostMissingFiles = 30, DownloadAdviceInterval = 30 * 86400;

    Queue<int> _newCampaignQuestList = [];

    /// <summary>
    /// The offer follows the last episode of a main quest whose episode index is 0, and stops once
    /// it has been read or its present received.
    /// </summary>
    static bool IsReviewDue => DataManager.gameinfo.settings?.review == true && !HasFlag(USER_FLAGS.READ_REVIEW_OFFER) && !HasFlag(USER_FLAGS.GET_REVIEW_PRESENT)
        && DataManager.quest.lastClearedQuestID is var last && DataManager.episode.isLastEpisode(last)
        && DataManager.quest.findDigest(last)?.type == QuestType.Main && DataManager.episode.getEpisodeDesc(last)?.index == 0;

    /// <summary>
    /// The player's level and the elapsed time are checked first, so the files are counted just
    /// when both allow it.
    /// </summary>
    static bool IsDownloadAdviceDue => Player?.lv >= daFile.ShowDownloadDialogMinRank && daFile.IsOverTimeAdviceBundleDownload(DownloadAdviceInterval)
        && DataManager.file.getNonExistFileListCount(["Weapon"], null, checkHash: false, MostMissingFiles);

    /// <summary>
    /// Without a player a flag reads as unset.
    /// </summary>
    static bool HasFlag(USER_FLAGS flag) => Player?.CheckClientFlag((int)flag) == true;

    /// <summary>
    /// The negation makes a missing player count as below rank 50. Written as lv &lt; 50, the
    /// comparison with null would be false and the tutorial withheld.
    /// </summary>
    static bool IsShowMultiPicTutorial() => !(Player?.lv >= HowToPlayUntilRank) && !TutorialManager.IsShownHowToMultiPicDialogByPrefs();

    /// <summary>
    /// Noted as shown after the dialog closes. If it can't be made, an error is logged and the
    /// chain goes on.
    /// </summary>
    void ShowMultiPicTutorialDialog() => Open(PanelMultipleTutorialDialog.CreateHowToPlay(_nullCommonDialog), null, _ =>
    {
        TutorialManager.SavePrefsShownHowToMultiPicDialog();
        Next();
    }, unmade: ThenNext(static () => DebugUtils.LogError("PanelMultipleTutorialDialog の生成に失敗しました")));

    /// <summary>
    /// The caller must have checked that help_bonus isn't null.
    /// </summary>
    void showHelpBonus() => Tell(Session.help_bonus!, ThenNext(Session.setHelpBonusShown), FriendInfoTitlePrefab, TitleType.Prefab, closeAnywhere: true);

    /// <summary>Notes the area at which the story stands still, and tells when that one has opened.</summary>
    static bool isCappedQuestOpened()
    {
        if (DataManager.quest.nextMainQuest is not { } next || DataManager.map.getAreaInfo(next.area_id) is not { } area)
            return false;
        // While area 7 is capped, 7 is noted and the result is false. Once it opens the noted 7
        // matches, giving true and storing -1, so the next call is false again. The method
        // therefore can't be asked twice for one answer.
        var hasOpened = !area.isCapped() && LocalSettings.GetInt(CappedAreaKey, -1) is >= 0 and var noted && noted == area.areaId;
        if (hasOpened || area.isCapped())
            LocalSettings.Set(CappedAreaKey, hasOpened ? -1 : area.areaId);
        return hasOpened;
    }

    void showCappedQuestOpened() => Tell("新區域開放了！\n前進下個故事吧！", ThenNext(() =>
    {
        // The icons are rebuilt just when the world map is showing, as it displays the areas.
        if (SeqMap.getInstance() is { state: SeqMap.MapSeqState.WorldMap } map)
            map.InitAreaIcons();
    }), AriseQuestTitlePrefab, TitleType.Prefab);

    void showCampaignClearPresent()
    {
        DataManager.quest.hasCampaignPresent = false;
        Tell("連鎖故事完成可獲得獎勵。\n獎勵可從禮物箱\n領取。", Next);
    }

    void TakeNewCampaigns() => _newCampaignQuestList = new(DataManager.quest.getNewCampaignQuestList());

    void showNewCampaignShow()
    {
        // The queue must not be empty, or Dequeue throws.
        var id = _newCampaignQuestList.Dequeue();
        if (DataManager.quest.findDigest(id) is { } quest && DataManager.map.getAreaInfo(quest.area_id) is { } area && area.getPlace(quest.place_id) is { } town)
        {
            // Closing returns to the loop's mode instead of calling Next, so that the remaining
            // ids get their turn.
            Tell($"因為遇見了新的夥伴\n{blue}「{area.name}{area.GetAreaVersionText()}」{end}的{red}{town.name}{end}在\n發生了連鎖故事！",
                () => _notifyMode = NotifyMode.NewCampaignInfoLoop, AriseQuestTitlePrefab, TitleType.Prefab);
            return;
        }
        DebugUtils.LogError($"キャンペーンクエストの情報が取得できません qid:{id}");
        _notifyMode = NotifyMode.NewCampaignInfoLoop;
    }

    void showFirstCampaignInfo()
    {
        FirstDesc.ShowFirstDesc(Next, eFirstDescID.CHAIN_QUEST, _nullCommonDialog, resetPosition: false);
        // If no explanation came up there is nothing to call back, so the chain is moved on here.
        if (!FirstDesc.IsShowFirstDesc())
            Next();
    }

    void showReviewRequestInfo()
    {
        // Sent before the player answers, so a refusal also counts as having read the offer.
        DataManager.accessor.updateUserFlag(_ => { }, (int)USER_FLAGS.READ_REVIEW_OFFER);
        OpenDialog($"謝謝您支持本作品！\n請協助給予評價。\n\n給評價後，現在還可獲得{red}精靈石{end}為禮物！", "", TitleType.None, "寫！", "不用", closeAnywhere: false, agrees =>
        {
            _commonDialog.Dismiss("SE_FIX");
            // Room in the present box matters just while the present is still to come. Whoever
            // already has it goes straight to the page.
            if (agrees && (HasFlag(USER_FLAGS.GET_REVIEW_PRESENT) || Player!.IsAvailablePresentBox(PlayerInfo.ReviewNeedPresentBoxSpaceNum)))
                WriteReview();
            else if (agrees)
                checkPresentBoxRecommend();
            Next();
        });
    }

    void checkPresentBoxRecommend() => OpenDialog(
        $"{red}禮物箱已滿！{end}\n\nレビューを書いて精霊石を獲得すると\n舊的道具可能會遺失。\n\n不整理禮物箱\n要給予評價嗎？", "", TitleType.None, "是", "否", closeAnywhere: false, agrees =>
        {
            _commonDialog.Dismiss(agrees ? "SE_FIX" : "SE_CANCEL");
            if (agrees)
                WriteReview();
        });

    static void WriteReview()
    {
        NativePlugin.OpenPage(AppInit.StoreURL);
        if (HasFlag(USER_FLAGS.GET_REVIEW_PRESENT))
            return;
        SequenceManager.ShowProgressIconNonBlock(true);
        DataManager.accessor.getIncentive(result =>
        {
            SequenceManager.ShowProgressIconNonBlock(false);
            // The flag follows a successful answer, so a failed request doesn't count as a present
            // received.
            if (result == DP_RESULT.OK)
                DataManager.accessor.updateUserFlag(_ => { }, (int)USER_FLAGS.GET_REVIEW_PRESENT);
        }, "review");
    }

    void showFileDownloadRecommend()
    {
        const string message = "使用遊戲資料全下載功能的話\n可以減少連線、進行得更順暢。\n馬上進行全下載嗎？\n\n"
            + $"{green}※現在不下載也可以遊玩。\n此外，全下載可於Menu中隨時可以進行。{end}";
        // The time is stored when the advice appears, so the thirty days run from then whatever
        // the answer.
        daFile.SavePrefsAdviceBundleDownload(Now);
        OpenDialog(message, "■ 可以下載追加遊戲資料■", TitleType.TextOnly, "下載", "現在不進行", closeAnywhere: false, agrees =>
        {
            _commonDialog.Dismiss("SE_FIX");
            Next();
            if (!agrees)
                return;
            // The page is chosen before the change of scene, so that it is set when the options
            // open.
            PanelOption._initialPage = PanelOption.OptionType.Download;
            SequenceManager.ChangeSequence("Option");
        });
    }
}
