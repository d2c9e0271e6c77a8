/*
 * Holds what the views of the fourth map have in common and lets them reach it through one object.
 * Initialize creates the overlay and the notices, and InitNotify must follow, since it hands the
 * overlay's menu to the notices. SetSequence then sets the visible parts for each view, while
 * OnFrame polls the notices. The portal and the dialogs are made on demand, and IsDispWindow tells
 * whether any of these windows is in the way.
 */
using static Veylorn.PanelMapCommon.ObjectType;
using View = Veylorn.V4MapManager.SequenceType;

namespace Veylorn;

/// <summary>What lies over every view of the fourth map: the overlay, the notices, the portal and a dialog.</summary>
public sealed class V4MapCommonContents : Component
{
    /// <summary>
    /// Has to stand above Parts: static fields are initialised in the order of the text, and Parts
    /// spreads this array.
    /// </summary>
    static readonly PanelMapCommon.ObjectType[] HiddenByCharaInfo = [ButtonBack, GameInfo, EventBanner_Town, ExpUp];
    static readonly PanelMapCommon.ObjectType[] Parts = [.. HiddenByCharaInfo, EventBanner_HomeV1, EventBanner_HomeV3, EventBanner_Area];

    [Ui] SceneObject _nullCommon, _nullCommonDialog, _nullPanelNotify, _nullPortal, _rootDrama;

    PanelMapCommon _panelMapCommon;
    PanelNotify _panelNotify;
    PanelPortal? _panelPortal;
    /// <summary>
    /// Holds the parts that were visible when the character view opened, until ExitSpPartyCharaInfo
    /// shows them again.
    /// </summary>
    PanelMapCommon.ObjectType[] _backupObjectActive = [];

    public PanelNotify Notify => _panelNotify;

    /// <summary>For what the home's own buttons open in it.</summary>
    public PanelMapCommon Overlay => _panelMapCommon;

    /// <summary>
    /// Reads the notices and the overlay without a null check, so it may be asked only after
    /// Initialize.
    /// </summary>
    public bool IsDispWindow => !_panelNotify.IsWaitMode() || Dialog.IsOpen || _panelMapCommon.IsDispWindow || _panelPortal;
    public bool IsProtectedBackKey => SequenceManager.IsTutorial() || _panelMapCommon.IsProtectedBackKey || IsDispWindow;

    /// <summary>
    /// Made at first use and then kept, so callers share one dialog holder.
    /// </summary>
    internal ScreenDialog Dialog => field ??= new(this) { Holder = _nullCommonDialog };

    static V4MapManager Map => V4MapManager.Instance!;

    public void Initialize()
    {
        _panelMapCommon = Resources.Instantiate<PanelMapCommon>(PanelMapCommon.TemplatePath, _nullCommon)!;
        _panelMapCommon.InitializeV4(Object, Map.EventBanner, createBanner: true);
        _panelNotify = PanelNotify.Create(_nullPanelNotify)!;
    }

    public void InitNotify() => _panelNotify.Initialize(Object, _rootDrama, _panelMapCommon.GetCommonMenu());

    protected override void OnFrame()
    {
        // Notices hold back while a quest result is running or the map is not yet set up.
        if (_panelNotify && !Map.IsExecutingResult && Map.V4Map.IsInitialized)
            _panelNotify.CheckNotification();
    }

    protected override void OnPause(bool paused)
    {
        // On return to the app the check starts over, but only from wait mode, so that a notice in
        // progress is not cut off.
        if (!paused && _panelNotify && !SequenceManager.IsTutorial() && _panelNotify.IsWaitMode())
            _panelNotify.notifyMode = PanelNotify.NotifyMode.CheckEntry;
    }

    public void NotifyMasterUpdate()
    {
        _panelNotify.notifyMode = PanelNotify.NotifyMode.MasterDataUpdate;
        _panelNotify.showUpdateMasterData(true);
    }

    public void SetSequence(View view)
    {
        _panelMapCommon.CloseCommonMenu();
        // A view that is not listed, such as HelperSelect, gets an empty list and hides every
        // part.
        PanelMapCommon.ObjectType[] shown = view switch
        {
            View.Home => [GameInfo, EventBanner_HomeV3],
            View.Area => [ButtonBack, GameInfo, EventBanner_Area, ExpUp],
            View.Town => [ButtonBack, GameInfo, EventBanner_Town, ExpUp],
            _ => [],
        };
        // Goes through all parts, not just the shown ones, so that those of the previous view are
        // switched off. EventBanner_HomeV1 is in no list above and is hidden for every view.
        foreach (var part in Parts)
            SetObjectActive(part, shown.Contains(part));
        // The label names where the button leads: the home page from an area, the map from
        // elsewhere.
        _panelMapCommon.SetBackText(view == View.Area ? "首頁" : "地圖");
        if (view == View.Home)
            _panelMapCommon.CreateTotalWarBanner(SingleEventBannerCtrl.DispSingleBanner());
    }

    public void SetObjectActive(PanelMapCommon.ObjectType type, bool active) => _panelMapCommon.SetObjectActive(type, active);

    public void CloseWindow()
    {
        _panelMapCommon.CloseWindow();
        Dialog.Dismiss();
    }

    public void ShowHeadquartersOpenInfo(Action? callback)
    {
        // Stored before the dialog is made, so V4MapManager.ShowHeadquartersOpenInfo is false from
        // here on, even if the dialog is never answered.
        V4MapManager.Remember(V4MapManager.PlayerPrefsHeadquartersOpenInfo, 1);
        var dialog = Resources.Instantiate<PanelCommonTutorialDialog>("2D/Prefab/Map/Ver4/Home/Panel_HeadquartersOpenDialog", _nullCommonDialog)!;
        dialog.Initialize(Object);
        dialog.BringIn(_ =>
        {
            // Once this object is gone, the callback and the dismissal are both skipped.
            if (!this)
                return;
            callback?.Invoke();
            dialog.Dismiss(true);
        });
    }

    /// <summary>Asks before the first visit to the third map.</summary>
    public void ShowFirstVer3Info(Action callback) => SequenceManager.ShowFirstVer3(yes =>
    {
        if (!this)
            return;
        // Either answer closes the dialog; only yes runs the callback.
        Dialog.Dismiss();
        if (yes)
            callback();
    }, Dialog.Create()!, isCharaQuest: false);

    public void ShowFirstVer3WithBannerInfo(BannerInfo banner) =>
        ShowFirstVer3Info(() => SequenceManager.GoToPlaceWithEventAreaID(banner.area_id, banner.place_id, banner.event_area_name));

    public void CreatePortal()
    {
        // One portal at a time: the field stays set until the closing callback below clears it.
        if (_panelPortal)
            return;
        var portal = PanelPortal.Create(_nullPortal);
        _panelPortal = portal;
        if (!portal)
            return;
        var client = DataManager.clientData;
        // On closing, the callback clears the field, which ends IsDispWindow for the portal, and
        // the mark that the next line sets. PanelV4Town.Initialize clears that mark too.
        portal.Initialize(Object, Map.EventBanner, () => (client.HomeInitOpenType, _panelPortal) = (ClientData.HomeOpenType.None, null), Map.CardResourceManager, Map.MapTexManager);
        client.HomeInitOpenType = ClientData.HomeOpenType.Portal;
        portal.BringIn(tweenSkip: false);
    }

    void CallPortalBringIn() => Map.V4Map.RefreshPortalButton();

    public void SelectRaidBoss() => LeaveForRaid(MapCommonUtil.JumpToRaid);

    public void SelectNewRaidBoss() => LeaveForRaid(() => SequenceManager.ChangeSequence("NewRaid", TransitionType.FadeWait));

    static void LeaveForRaid(Action covered)
    {
        // Taps are ignored until the map is ready and while a result runs. The jump itself is
        // handed to the transition instead of being run here.
        if (Map.IsReady && !Map.IsExecutingResult)
            SequenceManager.StartTransition(TransitionType.FadeWait, covered);
    }

    /// <summary>
    /// The jump into battle hangs on the callback, so it waits for the overlay to finish with the
    /// points.
    /// </summary>
    public void DecreaseAP() => _panelMapCommon.DecleaseAP(_ => MapCommonUtil.JumpToBattleAndDrama());
    public void ShowMissionInfo(int missionId) => _panelMapCommon.ShowMissionWindow(PanelMissionWindow.MissionGroup.Event, missionId);
    public void CallOpenMission(daMission.EventMissionId tabId) => _panelMapCommon.ShowMissionWindow(tabId);

    void OnClickBack() => Map.OnClickBack();

    public void EnterSpPartyCharaInfo()
    {
        // Keeps only what is visible now: if ExpUp is already hidden, it is not shown on the way
        // out. Enter and exit must alternate, because a second enter would find these parts hidden
        // and overwrite the backup with an empty one.
        _backupObjectActive = Array.FindAll(HiddenByCharaInfo, _panelMapCommon.GetObjectActive);
        foreach (var part in _backupObjectActive)
            SetObjectActive(part, false);
    }

    public void ExitSpPartyCharaInfo()
    {
        foreach (var part in _backupObjectActive)
            SetObjectActive(part, true);
        // Emptied so that a further exit shows nothing by mistake.
        _backupObjectActive = [];
    }
}
