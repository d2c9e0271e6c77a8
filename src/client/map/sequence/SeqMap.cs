/*
 * Starts the map, runs its frame loop and holds the tools that the other parts of the class share.
 * OnStart settles whether a new login is due, and StartMap then builds the overlay, the screen and
 * the notices in that order. From then on OnFrame picks one step by _state, so a method moves the
 * scene on by setting that field; Max stops the loop altogether. Cover changes the screen inside
 * the scene, while Leave gives it up for another. Beside the loop, AsyncReceiver refreshes the
 * counts from the server.
 */
using static Veylorn.PanelMapCommon;

namespace Veylorn;

/// <summary>
/// The scene of the first map: the world, an area or a town, under the overlay. The panels only say what the player chose;
/// the scene reads that each frame and acts on it.
/// </summary>
public sealed partial class SeqMap : Component
{
    /// <summary>
    /// Set in OnCreate and cleared in OnDestroy, so it is null while no map scene exists.
    /// </summary>
    static SeqMap? s_instance;
    /// <summary>
    /// Server time after which AsyncReceiver asks again; checkRefreshTmpData sets it to 0 to end
    /// the wait early.
    /// </summary>
    static int _nextTmpUpdateTime;

    [Ui] Camera _camera;
    [Ui] SeqMapTutorial _mapTutorial;
    [Ui] SceneObject _nullWorldMap, _nullAreaMap, _nullTown, _nullItemGetEffect, _nullCommonDialog, _nullExpUpDialog, _nullCharaQuest;
    [Ui] SceneObject _nullRaidBossItem, _nullPanelTouhaBanner, _nullAreaCompItem, _nullPanelMopUp, _nullCasinoInfo, _nullEventEffect, _nullExpUpInfo, _nullUzu;
    [Ui] SceneObject _nullHelperSelect, _nullPortal, _nullMapCommon, _root3D, _rootDrama;
    [Ui] Button _btnExit;
    [Ui] Label _labelButtonExit;
    [Ui] Sprite _spriteButtonExit;
    [Ui] Collider _touchBlock;
    [Ui] SceneObject[] _sideCover;
    [Ui] PanelNotify _panelNotify;
    [Ui] EventBannerManager _eventBannerManager;
    [Ui] CardResourceManager _cardResourceManager;
    [Ui] MapTextureManager _mapTexManager;

    readonly ScreenDialog _commonDialog;
    /// <summary>
    /// Max means that the scene is starting or leaving, and OnFrame then does nothing. A value
    /// without a step there, such as FadeWait, only lets the frame's common updates run.
    /// </summary>
    MapSeqState _state;
    PanelHome? _panelWorldMap;
    PanelAreaMap? _panelAreaMap;
    PanelTown? _panelTown;
    PanelMapCommon? _panelMapCommon;
    PanelCommonMenu? _panelCommonMenu;
    /// <summary>
    /// InitUzu sets it; while it is true StepTown keeps the exit button hidden.
    /// </summary>
    bool _disableExitButton;

    public SeqMap() => _commonDialog = new(this);

    public MapSeqState state { get => _state; set => _state = value; }

    static ClientData Client => DataManager.clientData;
    static PlayerInfo Player => DataManager.user.player!;
    static bool IsTutorial => SequenceManager.IsTutorial();
    static bool IsUncovered => SequenceManager.IsFinishTransition(TransitionType.FadeWait);

    public static SeqMap? getInstance() => s_instance;
    public MapSeqState GetMapSeqState() => _state;
    public PanelAreaMap? getPanelAreaMap() => _panelAreaMap;
    public void InitAreaIcons() => _panelWorldMap?.InitAreaIcons();
    public void DismissMenuBalloon() => _panelCommonMenu?.DismissBalloon();
    public bool IsTouchBlocked => _touchBlock.Enabled;
    public void SetTouchBlock(bool block) => _touchBlock.Enabled = block;

    public PanelCommonDialog? CreateCommonDialog() => _commonDialog.Create();
    public void DismissCommonDialog(string seName = "") => _commonDialog.Dismiss(seName);
    public bool IsDispDialog() => _commonDialog.IsOpen;
    public bool IsOpenCommonWindow() => _commonDialog.IsOpen;

    public void SetSideCover(bool set)
    {
        foreach (var cover in _sideCover)
            cover.Active = set;
    }

    public void SetHomeSideButtonActive(bool story, bool uzuOrBeginner, bool tower, bool speedrun, bool homeEvent) =>
        _panelMapCommon?.SetHomeSideButtonActive(story, uzuOrBeginner, tower, speedrun, homeEvent);

    /// <summary>
    /// Compares calendar days, not a span of time: a stamp from 23:59 is out of date two minutes
    /// later. OnFrame then clears the cut-in.
    /// </summary>
    public static bool IsEnableTotalWarCutInDate() =>
        DataManager.getDateTime(DataManager.totalwar.clientData.unixTime).Date == DataManager.getDateTime(DataManager.getServerTime()).Date;

    protected override void OnCreate()
    {
        s_instance = this;
        _commonDialog.Holder = _nullCommonDialog;
        _panelNotify.notifyMode = PanelNotify.NotifyMode.CheckEntry;
    }

    protected override void OnDestroy()
    {
        // A newer scene may have registered itself already, and its entry must not be wiped.
        if (ReferenceEquals(s_instance, this))
            s_instance = null;
    }

    protected override void OnStart()
    {
        // PlayBGM reads the world id, so it is loaded first. A missing or lower setting becomes 1.
        _currentWorldID = Math.Max(LocalSettings.GetInt(WorldIdKey, 1), 1);
        PlayBGM();
        _state = MapSeqState.Max;
        SetTouchBlock(true);
        SetSideCover(false);

        var isDue = _checkReloginAfter || DataManager.accessor.isNeedRelogin();
        // A due login is put off once while a quest is open or its effects are still to come. The
        // first start sets the flag and builds the map; a start that finds it set counts as due,
        // clears it and asks the server, whatever is still open.
        _checkReloginAfter = isDue && !_checkReloginAfter && (_selectedQuestId >= 1 || NeedCheckReloginAfter());
        if (!isDue || _checkReloginAfter)
            StartMap();
        else
            this.Request(DataManager.accessor.checkDayProceed, OnDayChecked);
    }

    void OnDayChecked(DP_RESULT result)
    {
        // Other errors start the map as well. Only outdated master data keeps it from being built:
        // the state stays Max, and the cover is lifted so that the update notice can be seen.
        if (result != DP_RESULT.ERR_MASTER_NEEDUPDATE)
        {
            StartMap();
            return;
        }
        SequenceManager.FinishTransition();
        _panelNotify.notifyMode = PanelNotify.NotifyMode.MasterDataUpdate;
        _panelNotify.showUpdateMasterData(false);
    }

    /// <summary>The effects of the last quest are still to be shown, and a new login would forget them.</summary>
    bool NeedCheckReloginAfter()
    {
        if (isRaidTown)
            return PanelTown.lastMode == PanelTown.LastMode.AfterRaid && DataManager.gameinfo.raid?.isOpen() == true && _panelRaid?.GetSelectedRaidBossInfo() is not null;
        if (IsTutorial || isCoverOrMopupEventArea && !DataManager.cover.isPlayable
            || DataManager.map.getAreaInfo(_currentAreaID) is not { } area || DataManager.quest.lastPlayedQuest is not { } played)
            return false;
        // No town means the area map, where the effect still to come is a route opening. It counts
        // only if the last quest's area and both ends match a route that isn't an event's.
        if (_currentTownID < 0)
            return PanelAreaMap._setRouteOpenEffect && DataManager.quest.isRouteOpenQuest
                && area.routes.Exists(route => !route.events && (route.areaId, route.from, route.to) == (played.area_id, played.from, played.to));
        if (!PanelTown._setQuestEffect || DataManager.quest.getDigestProgress(played.quest_id) is not { } now)
            return false;
        // With a treasure list, a box that was closed before and is open now counts; Zip pairs
        // them by position and stops at the shorter list. Without one the steps decide: 2 before
        // and 3 now gives true.
        return played.eneset_treasure is { } before
            ? before.Zip(now.eneset_treasure ?? []).Any(pair => pair.First.isClosed && !pair.Second.isClosed)
            : played.stepCurrent < now.stepCurrent;
    }

    /// <summary>
    /// The order matters: the builders reach the overlay through null checks and would silently
    /// skip their parts without it, and the notices take the menu that CreateOverlay stores.
    /// </summary>
    void StartMap()
    {
        _eventBannerManager.Initialize();
        UpdateMapInfo();
        LeaveAreaOfPastEvent();
        if (IsTutorial)
        {
            _mapTutorial.Object.Active = true;
            _mapTutorial.StartTutorial();
            _panelNotify.notifyMode = PanelNotify.NotifyMode.None;
        }
        CreateOverlay();

        // Any of these means that the player was choosing a helper, so that choice opens again
        // over the finished map. The boost flag is up only while CreateMap runs.
        var reopen = _selectedQuestId >= 1 || DataManager.totalwar.clientData.selected_target_id >= 0 || PanelHelperSelect._isHelperSelected;
        PanelTown.ApBoostFlag = reopen;
        CreateMap(_currentMapType);
        PanelTown.ApBoostFlag = false;
        _panelNotify.Initialize(Object, _rootDrama, _panelCommonMenu);
        if (reopen)
            ReopenHelperSelect();
        StartRoutine(AsyncReceiver());
    }

    void UpdateMapInfo()
    {
        DataManager.quest.updateMap();
        // StepAreaMap and StepTown act on this flag once their screen is idle.
        _showCoverFeverEffect = DataManager.cover.isPlayable && DataManager.cover.hasFeverEffect();
        PanelLvUpChara._newQuestCharaList.Clear();
    }

    void CreateOverlay()
    {
        _panelMapCommon = Resources.Instantiate<PanelMapCommon>(TemplatePath, _nullMapCommon)!;
        _panelMapCommon.Initialize(Object, _eventBannerManager, dummyMapCommon: false, createBanner: true);
        ShowOverlayOfWorld(true);
        _panelMapCommon.seqMap = this;
        _panelCommonMenu = _panelMapCommon.GetCommonMenu();
    }

    protected override void OnFrame()
    {
        // A back key that was handled uses up the whole frame, so no step acts on a state it has
        // just changed.
        if (_state == MapSeqState.Max || updateBackKey())
            return;
        UpdateMapDispStatus();
        UpdateExpUpIcon();
        if (!IsEnableTotalWarCutInDate())
            (DataManager.totalwar.clientData.cutin, DataManager.totalwar.clientData.unixTime) = (false, 0);

        switch (_state)
        {
            case MapSeqState.WorldMap: StepWorldMap(); break;
            case MapSeqState.AreaMap: StepAreaMap(); break;
            case MapSeqState.SelectQuest: StepTown(); break;
            case MapSeqState.SelectHelper: StepHelperSelect(); break;
            case MapSeqState.TreasureOpen: StepTreasureBox(); break;
            case MapSeqState.ItemGetEffect: StepItemGetEffect(); break;
            case MapSeqState.TownAnimWait: StepLeavingTown(); break;
            case MapSeqState.DecAP: DecreaseAP(); break;
            case MapSeqState.ForceBattle: SequenceManager.ChangeSequence(SequenceManager.ChangePattern.Battle); break;
        }
    }

    protected override void OnPause(bool paused)
    {
        // Only the return to the app matters here.
        if (paused)
            return;
        if (_panelNotify.IsWaitMode())
            RestartNotices();
        if (DataManager.config.resume_update)
            checkRefreshTmpData();
    }

    /// <summary>Keeps the counts of presents and raids fresh, whatever the server answers.</summary>
    static IEnumerator AsyncReceiver()
    {
        var interval = DataManager.gameinfo.TmpDataRefreshInterval;
        while (true)
        {
            // Each round sets its own deadline, so an early refresh also starts a full new
            // interval.
            _nextTmpUpdateTime = DataManager.getServerTime() + interval;
            var answered = false;
            yield return Wait.For(static () => _nextTmpUpdateTime < DataManager.getServerTime());
            DataManager.accessor.refreshTmpData(_ => answered = true);
            // The next round begins only after an answer, so two of these requests never overlap.
            // The result itself is ignored.
            yield return Wait.For(() => answered);
        }
    }

    /// <summary>Brings the next refresh forward once three tenths of its interval have passed.</summary>
    static void checkRefreshTmpData()
    {
        // With an interval of 300 and a last round at time T, the deadline is T + 300 and 210 is
        // taken off, so calls after T + 90 set it to 0. The division comes first and drops a
        // remainder: 305 also takes off 210.
        if (_nextTmpUpdateTime - DataManager.gameinfo.TmpDataRefreshInterval / 10 * 7 < DataManager.getServerTime())
            _nextTmpUpdateTime = 0;
    }

    void RestartNotices()
    {
        // StartMap turns the notices off for the tutorial, and this check keeps later screens from
        // turning them on again.
        if (!IsTutorial)
            _panelNotify.notifyMode = PanelNotify.NotifyMode.CheckEntry;
    }

    /// <summary>Changes something behind a cover. After <see cref="TransitionType.FadeWait"/> the new screen says when it may be seen.</summary>
    void Cover(TransitionType type, Action change)
    {
        // FadeWait has no step in OnFrame, so no choice is acted on until the change sets a new
        // state.
        _state = MapSeqState.FadeWait;
        DismissMenuBalloon();
        SequenceManager.StartTransition(type, () =>
        {
            // A plain fade is released here, before the change runs. FadeWait stays closed until
            // the new screen finishes it.
            if (type == TransitionType.Fade)
                SequenceManager.FinishTransition();
            // The callback comes later, when the scene may already be destroyed.
            if (this)
                change();
        });
    }

    void Leave(string scene, TransitionType type = TransitionType.Fade)
    {
        // Stops the steps at once, so the same choice can't be acted on again while the scene
        // changes.
        _state = MapSeqState.Max;
        SequenceManager.ChangeSequence(scene, type);
    }

    /// <summary>
    /// The action runs only after the player has closed the window, and not if the scene is gone by
    /// then.
    /// </summary>
    void ShowError(string message, Action read) => SequenceManager.SetErrorWindow(_ =>
    {
        if (!this.IsDestroyedWithAssert())
            read();
    }, message, "OK");

    static T Create<T>(string template, SceneObject holder) where T : Component
    {
        var made = Resources.Instantiate<T>("2D/Prefab/" + template, holder)!;
        // The object is named after the last part of the template: "Map/Panel_Home" gives
        // "Panel_Home".
        made.Object.Name = Path.GetFileName(template);
        return made;
    }

    /// <summary>
    /// Taking the field by reference lets it be cleared here, so a later ??= makes a new panel.
    /// Null is accepted and does nothing.
    /// </summary>
    static void Remove<T>(ref T? panel) where T : Component
    {
        panel?.Object.Active = false;
        panel?.Object.Destroy();
        panel = null;
    }

    void ShowOverlay(bool show, params ReadOnlySpan<ObjectType> parts)
    {
        // Before CreateOverlay has run there is no overlay, and the call has no effect.
        foreach (var part in parts)
            _panelMapCommon?.SetObjectActive(part, show);
    }
}
