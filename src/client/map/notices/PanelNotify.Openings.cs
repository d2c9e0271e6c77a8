/*
 * Tells of features that have opened, events and tower seasons that have begun, the experience
 * bonus and shop offers. The Is and Has properties serve as tests in Steps, and the show methods
 * run when these hold. What has been told is often kept in LocalSettings as a flag, an id or an
 * end time, so that another id or a later end makes the notice due again. A button that takes the
 * player to another place leaves the queue without Next, while closing the dialog goes on to the
 * next notice.
 */
using static Veylorn.PanelCommonDialog;

namespace Veylorn;

// Features that have opened, events that have begun, and offers.
public sealed partial class PanelNotify
{
    public const string _playerPrefsAlchemyOpenInfo = "AlchemyOpenInfo", _playerPrefsTotalWarID = "TotalWarID";

    const string FarSeaKey = "FarSeaWorldOpen", TowerSeasonKey = "TowerNewSeasonDialogReadPrefs";
    const string ExpBonusKey = "ExpBonusInfoDate", ExpBonusFinishKey = "ExpBonusInfoFinishDate", BeginnerKey = "isBiginer";
    const int FarSeaEpisode = 11, TowerAreaID = 37, MiraEpisodeAreaID = 208;

    ExpUpWindow? _expUpWindow;
    string _campaignText = "";

    /// <summary>
    /// Open when there is no next main quest, or when its episode has index 11 or more; at 10 it is
    /// still closed. An episode that isn't found gives null, and null &gt;= 11 is false.
    /// </summary>
    static bool IsFarSeaOpen => DataManager.quest.nextMainQuest is not { } next || DataManager.episode.getEpisodeDesc(next.quest_id)?.index >= FarSeaEpisode;

    /// <summary>
    /// The end must be past, later than the last one told of, and the flag still 1. With an end of
    /// 500, a finish of 0 and Now at 600 this holds; showExpBonusFinishInfo then writes 500 and
    /// lowers the flag, and either of these makes it false.
    /// </summary>
    static bool HasBeginnersBonusEnded =>
        LocalSettings.GetInt(ExpBonusKey) is var end && end > LocalSettings.GetInt(ExpBonusFinishKey) && end < Now && LocalSettings.GetInt(BeginnerKey) == 1;

    static bool IsTotalWarNew => DataManager.gameinfo.totalWar is { totalwar_id: > 0 and var id } && id != LocalSettings.GetInt(_playerPrefsTotalWarID);

    static bool IsTowerSeasonNew => DataManager.tower.GetTowerMasterByTime(Now) is { } season && season.tower_id != LocalSettings.GetInt(TowerSeasonKey, -1)
        && DataManager.tower.IsTowerPlayable() && Client.lastAreaID != TowerAreaID;

    /// <summary>
    /// The feature's number is the index, so _playerPrefs has to keep the order of the enum.
    /// </summary>
    static string KeyOf(PanelCommonTutorialDialog.Type feature) => PanelCommonTutorialDialog._playerPrefs[(int)feature];

    void ShowFeature(PanelCommonTutorialDialog.Type feature, string template) => Open(Make<PanelCommonTutorialDialog>(template), dialog => dialog.Initialize(Object), _ =>
    {
        Remember(KeyOf(feature));
        Next();
    });

    void showFarSeaAreaOpenInfo() => Tell("彼方的海域及新的外傳開放了！\n 前往新的海域，\n可以從主線畫面的「大陸選擇」移動。\n\n 去找尋還沒見過的夥伴吧！",
        ThenNext(() => LocalSettings.Set(FarSeaKey, 1)), "彼方海域開放了");

    void showAlchemyOpenInfo() => Tell("武器進化卡當做素材、\n可以做成新武器進化卡。\n\n請利用Menu內的武器鍊金。\n詳細請確認HELP。",
        ThenNext(() => LocalSettings.Set(_playerPrefsAlchemyOpenInfo, 1)), "可以進行武器鍊金了");

    void ShowEnableMiraEpisode()
    {
        if (Make<PanelMiraEpisodeDialog>("Common/Ver3/Panel_MiraEpisodeDialog") is not { } dialog)
        {
            Next();
            return;
        }
        dialog.SetOkButtonCallback(ThenNext(Close));
        // There is no Next here, unlike at the OK button, because the player leaves for another
        // place.
        dialog.SetMiraButtonCallback(() =>
        {
            Close();
            SequenceManager.GoToPlaceWithEventAreaID(MiraEpisodeAreaID, 1, 0);
        });
        dialog.Initialize();

        void Close()
        {
            dialog.Dismiss(true);
            Player?.SetViewMiraEpisode();
        }
    }

    void showExpBonusInfo()
    {
        // The step compares the bonus's end with this value, so only a later end is told again.
        // HasBeginnersBonusEnded reads it afterwards to learn when the bonus is over.
        LocalSettings.Set(ExpBonusKey, DataManager.navigation.data!.exp_bonus!.end);
        OpenExpUpWindow(isFinish: false);
    }

    void showExpBonusFinishInfo()
    {
        LocalSettings.Set(ExpBonusFinishKey, LocalSettings.GetInt(ExpBonusKey));
        LocalSettings.Set(BeginnerKey, 0);
        OpenExpUpWindow(isFinish: true);
    }

    void OpenExpUpWindow(bool isFinish)
    {
        // If a window was made, moving on is left to DissmissExpUpWindow, which needs this field
        // to take it down.
        _expUpWindow = ExpUpWindow.Create(_nullExpUpDialog, Object, isFinish);
        if (!_expUpWindow)
            Next();
    }

    void DissmissExpUpWindow()
    {
        _expUpWindow?.Object.Destroy();
        _expUpWindow = null;
        Next();
    }

    void showTotalWarProgressInfo()
    {
        var war = DataManager.gameinfo.totalWar!;
        // Only the calendar dates count: a start at 08:00 and Now at 23:00 are the same day, but
        // 23:00 and 01:00 two hours later are not.
        var isStartday = DataManager.getDateTime(war.event_start).Date == DataManager.getDateTime(Now).Date;
        LocalSettings.Set(_playerPrefsTotalWarID, war.totalwar_id);
        Tell("來自公會的委託開始了！\n" + (isStartday ? "收到毎日席爾瓦的委託，\n" : "接受席爾瓦的委託、\n") + "獲得獎勵吧！", Next, "活動資訊");
    }

    void showTowerSeasonSwitchInfo()
    {
        var season = DataManager.tower.GetTowerMasterByTime(Now)!.tower_id;
        string title, message;
        // Read before the callback below saves the season. After that the -1 for "none told yet"
        // is gone, and the restart text is chosen from then on.
        if (LocalSettings.GetInt(TowerSeasonKey, -1) == -1)
            TowerMessage.GetFirstStartNotify(out title, out message);
        else
            TowerMessage.GetRestartNotify(out title, out message);
        Tell(message, ThenNext(() =>
        {
            LocalSettings.Set(TowerSeasonKey, season);
            Remember("NewTowerHelpPrefs");
        }), title, sound: "SE_TOUCH");
    }

    void CreateHQActionDialog()
    {
        if (ConfirmationDialog.Create(_nullCommonDialog, Object) is not { } dialog)
        {
            Next();
            return;
        }
        dialog.BringIn("義勇軍本部", "發生今天最後的表白了！\n在義勇軍本部誇獎角色吧！", (_, isTicked) =>
        {
            dialog.Dismiss(true);
            if (isTicked)
                Remember("NotInformHQActionMax");
            Next();
        }, okEnable: true, cancelEnable: false, outsideEnable: false, isCheck: false);
        dialog.SetOkButtonLabel("OK");
        dialog.SetNoticeText("此通知可在設定中設定ON/OFF", encodeFlag: false);
        dialog.WindowAdjust();
    }

    void showNewGachaOpen()
    {
        Client.newBarOpen = false;
        Tell("可以去新的酒場了。\n 去找尋新朋友吧！", Next, OpenNewBarTitlePrefab, TitleType.Prefab, "SE_TOUCH");
    }

    /// <returns>Whether there is one. The map's text replaces the battle's.</returns>
    bool TakeCampaignText()
    {
        // This method is a step's test that also uses up what it finds, so a second call gives
        // false until new text has come. The result stays in this field for
        // showNewGachaShopArrival.
        _campaignText = "";
        // The later guide wins but both are emptied: "A" from the battle and "B" from the map
        // leave "B", while "A" alone leaves "A". The tuple reads guide.text before overwriting it.
        foreach (var guide in (ReadOnlySpan<CampaignGuide?>)[Earning?.arrive_gacha_campaign, DataManager.map._campaignGuide])
            if (guide is { text.Length: > 0 })
                (_campaignText, guide.text) = (guide.text, "");
        return _campaignText != "";
    }

    void showNewGachaShopArrival() => OpenDialog(_campaignText, "【期間限定商品】到貨", TitleType.CommonBase, "前往商店", "稍候再看", closeAnywhere: false, goes =>
    {
        PanelItemShop.SetForceShopUpdate();
        if (goes)
        {
            Sfx.Play("SE_FIX");
            GoToShop();
            return;
        }
        _commonDialog.Dismiss("SE_TOUCH");
        _commonMenu?.AddBalloonInfo("商店內「期間限定商品」\n 追加了！", 0, closeOnTouch: true);
        Next();
    });

    void ShowSuggestRoyalPlan()
    {
        if (Make<SuggestPlanDialog>("Map/Ver3/Home/SuggestPlanDialog") is not { } dialog)
        {
            Next();
            return;
        }
        dialog.Initialize(Object);
        dialog.BringIn(goes =>
        {
            // Saved for either answer, before the shop can take the player away.
            daShop.SaveSuggestPlanDialogPrefs();
            if (goes)
                GoToShop();
            else
                dialog.Dismiss(true);
        }, _ => Next());
    }

    static void GoToShop()
    {
        Client.showShopType = ClientData.ShopToggleType.None;
        SequenceManager.ChangeSequence(SequenceManager.ChangePattern.Shop);
    }

    /// <summary>Not in a race's area: who is there has come for the race.</summary>
    static bool ShowV4SuggestBalloon() => IsUnset(PanelCommonMenu.ShowedV4BalloonKey) && !FirstDays.IsTooEarly(1) && Scenes.Current == "Map"
        && (SeqMap._currentMapType == SeqMap.MapType.World || SeqMap._currentMapType == SeqMap.MapType.Area && !SeqMap.isCoverOrMopupEventArea);

    void PointToFourthPart()
    {
        // The world map will do in any case, an area only outside the cover and mop-up events,
        // since && binds before ||.
        if (!ShowV4SuggestBalloon())
            return;
        _commonMenu?.AddBalloonInfo("第４部在這裡！", 0, closeOnTouch: false);
        _commonMenu?.SetVersionButtonEffect();
    }
}
