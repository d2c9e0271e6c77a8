/*
 * Runs the raid screen from load to exit. OnFrame starts Initialize, which builds the list, loads
 * the pictures and moves _state to Update; from there OnFrame refreshes the period or leaves.
 * CreateRaidList replaces the whole list and sets _isToExit when it is empty. Dialogs go through
 * Tell, which holds the open one in _commonDialog, and IsDispWindow joins it with the other
 * windows to hold back the automatic exit. Leaving ends in Exit, which tells the parent one time,
 * so SetParent must have been called by then.
 */
namespace Veylorn;

/// <summary>The raid's screen: its bosses and quests before its picture. Its host hears "SelectRaid" and "ExitRaid".</summary>
public sealed partial class PanelRaid : Component
{
    /// <summary>
    /// Only Init and Update do work in OnFrame; LoadWait and EndWait keep it idle during loading or
    /// once the event was found closed.
    /// </summary>
    enum RaidState { Init, LoadWait, Update, EndWait }

    public const string ObjectName = "Panel_Raid", Folder = "2D/Prefab/NetEvent/Raid/Ver3/", CoopFolder = "2D/Prefab/NetEvent/CoopRaid/";

    [Ui] Picture _raidBannerTex;
    [Ui] ClipPlayer _raidBgAnim;
    [Ui] Label _labelName, _eventCloseTime;
    [Ui] SceneObject _nullBG, _nullEnable, _nullRaidtList, _nullQuestNone, _nullPanelLinkIconList, _nullEventEffect, _nullCommonWindow, _nullCommonDialog;
    [Ui] RaidBossIcon _raidIcon;
    [Ui] RaidEventState _raidState;
    [Ui] PanelLinkIconList _panelLinkIconList;
    [Ui] RoyalPlanVipButton _vipBadge;
    [Ui] CardResourceManager _cardResourceManager;
    [Ui] CommonStatusCheck _statusCheck;

    readonly RoyalPlanVipTownUtil _vipUtil = new();
    RaidState _state;
    SceneObject? _parent;
    PanelV3Map? _panelV3Map;
    PanelRaidList? _panelRaidList;
    PanelCommonDialog? _commonDialog;
    RaidInfo? _selectedRaid;
    QuestDigest? _selectedQuest;
    int _shownTime;
    bool _exit, _isSelected, _isToExit;

    public bool IsReady { get; private set; }
    public bool IsRaidSelected => _isSelected;
    public bool IsDispWindow => _commonDialog || _apBoost.IsOpen || _vipUtil.IsDispWindow() || _raidWindow || _panelCoopRaidCutIn || _coopRaidWindow
        || _panelCoopRaidResult || _panelCoopRaidPlayEnd || _panelSPPartyWindow || _statusCheck.IsDispWindow();

    /// <summary>Nothing of its own is shown, or about to be: after a battle the boss's record comes first.</summary>
    public bool IsIdle => IsReady && !IsDispWindow && !SequenceManager.GetBlockFlag();

    static ClientData Client => DataManager.clientData;
    static daRaid Raid => DataManager.raid;
    /// <summary>
    /// Null when no raid is set or when it is neither open nor pre-open, so callers test one value.
    /// </summary>
    static RaidEvent? Running => DataManager.gameinfo.raid is { } raid && (raid.isOpen() || raid.isPreOpen()) ? raid : null;

    public void SetParent(SceneObject parent) => _parent = parent;
    public void SetV3Map(PanelV3Map map) => _panelV3Map = map;
    public RaidInfo? GetSelectedRaidBossInfo() => _selectedRaid;
    public QuestDigest? GetSelectedQuest() => _selectedQuest;
    public void ClearSelected() => (_selectedRaid, _selectedQuest, _isSelected) = (null, null, false);

    public void ButtonExit()
    {
        if (!_exit)
            Sfx.Play("SE_FIX");
        Exit();
    }

    public void BackRaid()
    {
        // While the play-end window is up, going back acts as its OK and does not call for the
        // exit.
        if (_panelCoopRaidPlayEnd)
            _panelCoopRaidPlayEnd.OnTapOK();
        else
            ButtonExit();
    }

    protected override void OnCreate() => (Object.Name, ApBoostDialog.ApBoostQuest) = (ObjectName, null);

    protected override void OnFrame()
    {
        if (_state == RaidState.Init)
        {
            if (Running is { } raid)
                StartRoutine(Initialize(raid));
            else
                ShowRaidEventNotOpen();
        }
        if (_state != RaidState.Update || _exit)
            return;
        // An emptied list does not leave over an open window; the exit waits until the player has
        // dealt with it.
        if (_isToExit && Client.isRaidArea && !IsDispWindow)
            ExitForGood();
        else if (_shownTime != DataManager.getServerTime())
            ShowPeriod();
    }

    IEnumerator Initialize(RaidEvent raid)
    {
        (_state, _nullEnable.Active, _labelName.Text) = (RaidState.LoadWait, true, StringUtil.GetVerticalString(raid.name)!);
        _vipUtil.InitVipTown(_vipBadge, _nullCommonWindow);
        CreateRaidList();
        _raidIcon.Initialize(Object, isHome: false);
        _raidState.Initialize();
        _panelLinkIconList.Initialize(Object, PanelLinkIconList.EventType.Raid, nameof(CallBackLinkIconQuest));
        ShowPeriod();

        // Requested before the background is awaited, so that the two can load side by side.
        var banner = RequestRaidBannerLoad();
        if (raid.bg > 0)
            yield return ServedPicture.Place("Town/Prefab", $"Panel_TownBG_{raid.bg}", _nullBG, _ => { });
        yield return banner;
        _raidBannerTex.Texture = banner.Asset;
        _raidBgAnim.Play("RaidBanner");

        // A list that is empty on arrival is no reason to leave.
        (_state, IsReady, _isToExit, Client.isRaidArea) = (RaidState.Update, true, false, true);
        SequenceManager.FinishTransition();
        if (!CheckRaidResult())
            TellOfEndedBoss();
    }

    void TellOfEndedBoss()
    {
        // Takes the first match only; once the dialog is read, that boss goes to SelectRaid.
        if (Raid.raidEventList?.FirstOrDefault(boss => boss.own && (boss.smashed || IsExpired(boss))) is { } ended)
            Tell("您發現的魔神任務已經結束", () => SelectRaid(ended), "確認履歷");
    }

    static AssetWait<Texture> RequestRaidBannerLoad() => new("RaidBanner", "RaidBanner");

    void CreateRaidList()
    {
        _panelRaidList?.Object.DestroyNow();
        _panelRaidList = Resources.Instantiate<PanelRaidList>(Folder + "Panel_RaidList", _nullRaidtList)!;
        _panelRaidList.Initialize(Object, Raid.raidEventList ?? [], MapTextureManager.Find()!);
        // Rows of either kind count here, while numBoss below counts bosses alone: a list with two
        // quests and no boss stays open with numBoss 0.
        _isToExit = _nullQuestNone.Active = _panelRaidList.IsQuestNone;
        Raid.numBoss = _panelRaidList.GetRaidList().Count;
    }

    void ShowPeriod()
    {
        // Needs gameinfo.raid to be set. _shownTime keeps the server time last written, so OnFrame
        // redraws only when that value changes.
        var raid = DataManager.gameinfo.raid!;
        (_shownTime, _nullPanelLinkIconList.Active) = (DataManager.getServerTime(), !raid.isPreOpen());
        // Pre-open is tested first; an event for which both isOpen and isClose hold falls through
        // to the third case and reads as ended.
        _eventCloseTime.Text = raid.isPreOpen() ? "距離本篇開放還剩" + DataManager.getDiffTime(raid.main_start)
            : raid.isOpen() && !raid.isClose() ? "至活動結束剩" + DataManager.getDiffTime(raid.close)
            : raid.isAfter() || raid.isClose() ? "活動結束" : "活動尚未開放";
    }

    void ShowRaidEventNotOpen()
    {
        // Takes OnFrame out of Init or Update, so that the dialog is not opened again on the next
        // frame.
        _state = RaidState.EndWait;
        SequenceManager.FinishTransition();
        Tell(DataManager.gameinfo.raid?.isBefore() == true ? "魔神襲來活動即將開放\n還請各位玩家稍候" : "魔神襲來活動已結束", Exit);
    }

    void Tell(string message, Action? read = null, string button = "OK", string title = "") => _commonDialog = PanelCommonDialog.Ask(_nullCommonDialog, message, _ =>
    {
        // Cleared before read runs, as read may open another dialog and store it in the same
        // field.
        _commonDialog = null;
        read?.Invoke();
    }, button, title: title, titleType: PanelCommonDialog.TitleType.CommonBase);

    void UpdateRaidInfo()
    {
        Sfx.Play("SE_TOUCH");
        this.Request(DataManager.accessor.updateRaidInfo, _ =>
        {
            // The event may have ended by the time the reply comes, so it is checked again.
            if (Running is null)
            {
                ShowRaidEventNotOpen();
                return;
            }
            CreateRaidList();
            TellOfEndedBoss();
        });
    }

    void ShowMissionInfo(int missionId) => _panelV3Map?.Object.Send(nameof(ShowMissionInfo), missionId);

    void CallBackLinkIconQuest()
    {
        if (Client.goEventArea > 0)
        {
            Exit();
            return;
        }
        Client.lastEventID = 1;
        MapCommonUtil.JumpToEventArea();
    }

    void ExitForGood()
    {
        Raid.ClearProgress();
        Exit();
    }

    void Exit()
    {
        if (_exit)
            return;
        _exit = true;
        _parent?.Send("ExitRaid", required: true);
    }
}
