/*
 * Picks the step the map opens with and swaps steps while the screen is covered. OnStart may first
 * ask the server whether the day has moved on, then Initialize builds the shared menu and notices
 * and sends the result of StartStep to ChangeSequence; an embedded map goes through StartEmbedded
 * instead. Each swap destroys the old step's panels, sets up the new ones and raises _transition.
 * OnFrame watches that flag and lifts the cover once the step can be seen, so a new step needs its
 * own answer in IsStepShown.
 */
using static Veylorn.PanelNotify;

namespace Veylorn;

/// <summary>
/// The third map. One of its steps is on the screen at a time, below the overlay, the notices and what a battle has brought.
/// The scenes of events hold one too, for the helper selection and the entry.
/// </summary>
public sealed partial class PanelV3Map : Component
{
    /// <summary>
    /// The order matters: IsStepShown compares with Raid, so a step placed before it counts as
    /// shown at once unless it has its own case, and one placed from Raid on does not.
    /// </summary>
    public enum SequenceType { None, Home, Area, Town, HelperSelect, Raid, Uzu, Tower, Speedrun, TotalWar, EventArea, UniverseQuest, NewRaid, Max }

    const string Folder = "2D/Prefab/Map/Ver3/";

    [Ui(Optional = true)] SceneObject _nullHome, _nullArea, _nullTown, _nullHelperSelect, _nullUzu, _nullTower, _nullCommon, _nullCommonDialog, _nullPanelNotify;
    [Ui(Optional = true)] SceneObject _rootDrama, _root3D, _nullBackGroundLayer;
    [Ui(Optional = true)] SceneObject? _nullPanelQuestResult, _nullPortal;
    [Ui(Optional = true)] MapTextureManager? _mapTextureManager;

    readonly ScreenDialog _commonDialog;
    PanelMapCommon? _panelMapCommon;
    PanelQuestResult? _panelQuestResult;
    EventBannerManager? _eventBannerManager;
    SequenceType _lastType;
    /// <summary>
    /// Initialize sets _initialize as its last act, and OnFrame does nothing before that.
    /// _masterUpdate carries the server's answer from OnStart into Initialize.
    /// </summary>
    bool _initialize, _masterUpdate;

    /// <summary>The screen is covered, and it is for this map to lift the cover.</summary>
    bool _transition = true;

    public PanelV3Map() => _commonDialog = new(this);

    public SequenceType currentType { get; set; }
    public PanelNotify? panelNotify { get; private set; }
    public bool IsQuestResultRun => _panelQuestResult is { IsRunning: true };

    /// <summary>
    /// The home and the area must report that they are ready, while for the other steps it is
    /// enough that the panel exists. An embedded map counts as ready from the start.
    /// </summary>
    public bool IsReady => _panelV3Home is { IsReady: true } || _panelV3Area is { ready: true } || _dummyInitialized
        || _panelV3Town || _panelV3HelperSelect || _panelRaid || _panelUzu || _panelTower || _panelEventArea || _panelUniverseQuestArea;

    static ClientData Client => DataManager.clientData;

    /// <summary>To the home of the map that the player chose last.</summary>
    public static void GoHome(TransitionType transitionType) => MapCommonUtil.JumpToHome(SequenceManager.GetPrefsSequenceMap(0) switch
    {
        2 => MapCommonUtil.HomeType.Home_V4,
        1 => MapCommonUtil.HomeType.Home_V3,
        _ => MapCommonUtil.HomeType.Home_V1V2,
    }, resetQuestData: true, transitionType);

    public static PanelWebDialog? CreateWeb(SceneObject owner, string title, string webUrl, Action? callback, bool alwaysHideGoBackButton) =>
        MapCommonUtil.CreateWeb(owner, title, webUrl, callback, alwaysHideGoBackButton);

    /// <summary>A change to the step that is shown already is dropped, whatever its parameter.</summary>
    public void ChangeSequence(SequenceType type, int param)
    {
        // currentType changes before the cover is down, so a second call for the same step during
        // the fade is dropped too. To show the same step with another parameter, go round this
        // method as ChangeAreaEffect does.
        if (type == currentType)
            return;
        (_lastType, currentType) = (currentType, type);
        // These steps take FadeWait. Home and Town do so only when the map is not embedded; the
        // rest, such as HelperSelect, take the plain Fade.
        var waits = type is SequenceType.Area or SequenceType.Raid or SequenceType.Tower or SequenceType.EventArea or SequenceType.UniverseQuest or SequenceType.NewRaid
            || !_dummyInitialized && type is SequenceType.Home or SequenceType.Town;
        UnderCover(waits ? TransitionType.FadeWait : TransitionType.Fade, () => SetSequence(type, param));
    }

    /// <summary>From one area straight to a town of another, whose marker is yet to appear.</summary>
    public void ChangeAreaEffect(int area_id, int town_id)
    {
        // From area to area the type stays Area, which ChangeSequence would drop, so the swap goes
        // to UnderCover directly. The town's marker is switched off only after SetSequence has
        // built the new area.
        if (currentType == SequenceType.Area)
            UnderCover(TransitionType.FadeWait, () =>
            {
                SetSequence(SequenceType.Area, area_id);
                SetTownPos(town_id);
                SetNextActive(town_id, false);
            });
    }

    protected override void OnStart()
    {
        // Without a need to log in again, or in a universe quest area, the map starts at once.
        // Otherwise Initialize waits for the reply and runs whatever the result is;
        // ERR_MASTER_NEEDUPDATE only adds the update notice.
        if (!MapCommonUtil.NeedRelogin() || Client.IsUniverseQuestArea())
            Initialize();
        else
            this.Request(DataManager.accessor.checkDayProceed, result =>
            {
                _masterUpdate = result == DP_RESULT.ERR_MASTER_NEEDUPDATE;
                Initialize();
            });
    }

    protected override void OnFrame()
    {
        if (!_initialize)
            return;
        // Runs once for each swap, since the flag falls here and only a new swap raises it.
        // TransitionFlag lifts the cover even when the step does not yet report itself as shown.
        if (_transition && (SequenceManager.TransitionFlag || IsStepShown))
        {
            SequenceManager.FinishTransition();
            _transition = false;
        }
        // Asking for the key uses it up, and the helper selection may want it.
        if (SequenceManager.PollBackButton() && TakesBackKey && SequenceManager.PollBackButton(this))
            OnBackKey();
        if (RunsNotices)
            panelNotify?.CheckNotification();
    }

    protected override void OnPause(bool paused)
    {
        // Coming back to the app outside the tutorial makes waiting notices start again from the
        // entry check.
        if (!paused && !SequenceManager.IsTutorial() && panelNotify?.IsWaitMode() == true)
            panelNotify.notifyMode = NotifyMode.CheckEntry;
    }

    /// <summary>The steps of events lift the cover themselves.</summary>
    bool IsStepShown => currentType switch
    {
        SequenceType.None when _startType is SequenceType.EventArea or SequenceType.Raid or SequenceType.Uzu or SequenceType.UniverseQuest => false,
        SequenceType.Home => _panelV3Home is { IsReady: true },
        SequenceType.Area => _panelV3Area is { ready: true },
        SequenceType.Town => _dummyInitialized || _panelV3Town is { ready: true },
        _ => currentType < SequenceType.Raid,
    };

    /// <summary>
    /// Notices need either a result panel that exists and has stopped, or an embedded map with no
    /// raid or event to go to. After that, a busy tower, a raid that is not idle while no notice
    /// runs, or an open universe quest area still holds them back.
    /// </summary>
    bool RunsNotices => (_panelQuestResult is { IsRunning: false } || _dummyInitialized && Client is { goRaidArea: < 1, goNewRaidArea: < 1, goEventArea: < 1 })
        && (!_panelTower || _panelTower.IsSpDramaWait() || _panelTower.IsStateWait() && !_panelTower.IsOpenSomeDialog())
        && (!_panelRaid || _panelRaid.IsIdle || panelNotify is { IsRunning: true })
        && !(_panelUniverseQuestArea && Client.IsUniverseQuestArea());

    void Initialize()
    {
        _commonDialog.Holder = _nullCommonDialog;
        if (!_dummyInitialized)
        {
            DataManager.quest.updateMap();
            (_eventBannerManager = Get<EventBannerManager>())?.Initialize();
            // Must come before the notices and the first step: the notices are given its common
            // menu, and StartStep asks it for an open window to choose between Home and Tower.
            _panelMapCommon = Resources.Instantiate<PanelMapCommon>(PanelMapCommon.TemplatePath, _nullCommon);
            _panelMapCommon?.Initialize(Object, _eventBannerManager, dummyMapCommon: false, createBanner: true);
        }
        panelNotify = PanelNotify.Create(_nullPanelNotify);
        panelNotify?.Initialize(Object, _rootDrama, _panelMapCommon?.GetCommonMenu());
        if (_masterUpdate)
        {
            panelNotify?.notifyMode = NotifyMode.MasterDataUpdate;
            panelNotify?.showUpdateMasterData(true);
        }
        // StartStep takes the first case that fits, so its order is a ranking. With goRaidArea 1
        // and lastTownID 3 the map opens on Raid; with lastQuestID 5 as well, it opens on
        // HelperSelect with parameter 5.
        if (_dummyInitialized)
            StartEmbedded();
        else if (StartStep() is var (type, param))
            ChangeSequence(type, param);
        if (_nullPanelQuestResult)
            (_panelQuestResult ??= Resources.Instantiate<PanelQuestResult>(Folder + "Panel_QuestResult", _nullPanelQuestResult))?.Initialize(this);
        _initialize = true;
    }

    (SequenceType, int) StartStep() => Client switch
    {
        _ when Client.lastQuestID != -1 || DataManager.totalwar.clientData.selected_target_id != -1 || PanelHelperSelect._isHelperSelected => (SequenceType.HelperSelect, Client.lastQuestID),
        { goRaidArea: >= 1 } => (SequenceType.Raid, 0),
        { goNewRaidArea: >= 1 } => (SequenceType.NewRaid, 0),
        { goSpeedrun: >= 1 } => (SequenceType.Speedrun, 0),
        { goTowerArea: >= 1 } => _panelMapCommon is { IsDispWindow: true } ? (SequenceType.Home, 0) : (SequenceType.Tower, -1),
        _ when Client.IsUzuArea() => (SequenceType.Uzu, DataManager.Uzu.MapSelectedUzuId),
        _ when Client.IsTotalWarArea() => (SequenceType.TotalWar, 0),
        _ when Client.IsUniverseQuestArea() => (SequenceType.UniverseQuest, 0),
        { goEventArea: >= 1 } => (SequenceType.EventArea, 0),
        { lastTownID: not -1 } => (SequenceType.Town, Client.lastTownID),
        { lastAreaID: not -1 } => (SequenceType.Area, Client.lastAreaID),
        _ => (SequenceType.Home, 0),
    };

    /// <summary>Replaces the step's panels where the player can't see it.</summary>
    void UnderCover(TransitionType cover, Action setUp)
    {
        // When a transition is already running no second one is started, and the panels are
        // replaced at once. Otherwise Replace is handed to StartTransition as its callback.
        if (SequenceManager.IsTransitionStateNone())
            SequenceManager.StartTransition(cover, Replace);
        else
            Replace();

        void Replace()
        {
            // The callback can come after the map itself has been destroyed, and then there is
            // nothing left to set up.
            if (this.IsDestroyedWithAssert())
                return;
            // The old panels go first, because IsReady and the notices judge by which panels
            // exist.
            DestroyStepPanels();
            setUp();
            _transition = true;
        }
    }
}
