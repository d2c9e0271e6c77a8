/*
 * Opens, switches and closes a window of mission tabs. Both OnSelectMission overloads end in
 * Toggle, which picks a tab, lets SwitchTab fill the list and starts _tweenPanel;
 * OnFinishTweenScale runs at the end of either direction and tells them apart by IsShown. _state
 * goes from Max through In, Stay and Out back to Max, and a tap on the background or the back key
 * counts only in Stay. PanelType is also the index into MissionKind.All and _missionTabs, so their
 * order must agree. Initialize has to run before the first opening, because SwitchTab indexes the
 * tabs.
 */
namespace Veylorn;

/// <summary>The window with the player's missions: a tab for each kind, and the presentation of their rewards.</summary>
public sealed partial class PanelMissionWindow : Component, IWindow
{
    public enum PanelType { DailyMission, WeeklyMission, NormalMission, Event1Mission, Event2Mission, StartMission, HonorMission, Max }

    public enum MissionGroup { Daily, Weekly, Normal, Event, Start, Honor, Max }

    enum PanelTweenState { In, Stay, Out, Max }

    /// <summary>Which tab opens by itself, if it has something to offer.</summary>
    static readonly PanelType[] OrderList =
        [PanelType.StartMission, PanelType.Event1Mission, PanelType.Event2Mission, PanelType.DailyMission, PanelType.WeeklyMission, PanelType.HonorMission];

    /// <summary>From the beginning of its opening to the beginning of its closing.</summary>
    public static bool IsShown;

    [Ui] Tween _tweenPanel;
    [Ui] SceneObject _fadeBG, _touchBlock, _nullEffect, _nullCommonDialog;
    [Ui] Grid _tabGrid;
    [Ui] PanelMissionBase _panelMission;
    [Ui] PanelMissionHelp _panelHelp;

    MissionTab[] _missionTabs = [];
    PanelType _curMissionType = PanelType.Max;
    MenuMissionButton? _menuBtn;
    Action<bool>? _callback;
    int _focusMissionId = -1;
    /// <summary>
    /// Whether the end of the closing tween destroys the window or only deactivates it for the next
    /// opening.
    /// </summary>
    bool _destroy;
    PanelTweenState _state = PanelTweenState.Max;

    public bool IsPanelIn => _state == PanelTweenState.Stay;
    public bool IsHelpIn => _panelHelp.IsHelpIn;

    static MissionKind KindOf(PanelType type) => MissionKind.All[(int)type];

    public static PanelType GetEventMissionPanelType(daMission.EventMissionId tabId) =>
        tabId == daMission.EventMissionId.Event_2 ? PanelType.Event2Mission : PanelType.Event1Mission;

    bool IWindow.IsOpen() => _fadeBG.Active;

    public void Initialize()
    {
        _missionTabs = Array.ConvertAll(MissionKind.All, kind =>
        {
            var tab = Resources.Instantiate<MissionTab>("2D/Prefab/Map/Ver3/Mission/MissionTab", _tabGrid.Object)!;
            tab.Initialize(kind, TapTab);
            return tab;
        });
        _panelMission.Initialize(Object.GetOrAdd<CardResourceManager>(), this);
    }

    /// <summary>Opens on a mission, or closes when it is open already.</summary>
    public void OnSelectMission(Action<bool>? closeCallback, MenuMissionButton? menuBtn, MissionGroup group, int missionId) =>
        Toggle(closeCallback, menuBtn, () => GetPanelType(group, missionId), missionId);

    /// <summary>Opens on an event's tab.</summary>
    public void OnSelectMission(Action<bool>? closeCallback, MenuMissionButton? menuBtn, daMission.EventMissionId tabId) =>
        Toggle(closeCallback, menuBtn, () => GetEventMissionPanelType(tabId), -1);

    /// <summary>
    /// IsShown must be false before the tween is reversed, since its finish handler reads it. The
    /// callback comes last and so finds the window already marked as closed.
    /// </summary>
    public void Dismiss(bool destroy)
    {
        if (!IsShown)
            return;
        (IsShown, _state, _fadeBG.Active, _destroy) = (false, PanelTweenState.Out, false, destroy);
        _panelMission.ResetList();
        _tweenPanel.PlayReverse();
        _callback?.Invoke(false);
    }

    /// <summary>After anything that changed the missions: the bar's button, the tabs and their badges.</summary>
    public void UpdateMission()
    {
        _menuBtn?.UpdateDispState();
        foreach (var (kind, tab) in MissionKind.All.Zip(_missionTabs))
        {
            // The selected tab stays visible after its kind has closed, except for the start
            // missions, whose tab goes as soon as they do.
            tab.Object.Active = kind.IsMissionOpen || kind.Type == _curMissionType && kind.Type != PanelType.StartMission;
            tab.SetBadge(kind.Missions().Count(static mission => mission.IsCleared));
            tab.SetSelect(kind.Type == _curMissionType);
        }
        _tabGrid.Reposition();
    }

    public void SetTouchBlock(bool set) => _touchBlock.Active = set;
    public void BringInHelp(string helpTxt) => _panelHelp.BringIn(helpTxt);
    public void DismissHelp() => _panelHelp.Dismiss();

    /// <summary>The last of the first steps is done, and their tab gone.</summary>
    public void FinishStartMission() => SwitchTab(GetDefaultTab());

    public void SwitchTab(PanelType type)
    {
        // While the list is focusing on a mission a switch is dropped, not postponed.
        if (type == _curMissionType || _panelMission.IsFocusing)
            return;
        // UpdateMission marks the selected tab by _curMissionType, so the field has to change
        // first.
        _curMissionType = type;
        UpdateMission();
        _panelMission.BringIn(KindOf(type), _missionTabs[(int)type]);
    }

    /// <summary>The first tab with a reward waiting, else the first with something to do.</summary>
    public static PanelType GetDefaultTab() =>
        OrderList.Where(static type => KindOf(type).IsExistClearedMission)
            .Concat(OrderList.Where(static type => KindOf(type).IsExistChallengeableMission))
            .FirstOrDefault(PanelType.DailyMission);

    static PanelType GetPanelType(MissionGroup group, int missionId)
    {
        if (group == MissionGroup.Event && DataManager.missionlist.GetDigestProgress(missionId) is { } mission)
            return GetEventMissionPanelType(mission.TabId);
        // An event mission that is not in the list is logged here and then falls to the daily tab
        // below.
        if (group == MissionGroup.Event)
            DebugUtils.LogError($"Get Mission Error. group[{group}] missionId[{missionId}]");
        return group switch
        {
            MissionGroup.Daily or MissionGroup.Event => PanelType.DailyMission,
            MissionGroup.Weekly => PanelType.WeeklyMission,
            MissionGroup.Normal => PanelType.NormalMission,
            MissionGroup.Start when DataManager.missionlist.IsExistStartMission() => PanelType.StartMission,
            _ => GetDefaultTab(),
        };
    }

    /// <summary>
    /// The tab comes as a function so that it is worked out only for an opening. A call that closes
    /// the window ignores its arguments, and Dismiss answers the callback of the opening before.
    /// </summary>
    void Toggle(Action<bool>? callback, MenuMissionButton? menuBtn, Func<PanelType> choose, int focus)
    {
        if (SequenceManager.IsTutorial())
            return;
        if (IsShown)
        {
            Dismiss(destroy: false);
            return;
        }
        var type = choose();
        if (type is PanelType.Event1Mission or PanelType.Event2Mission && !DataManager.missionlist.IsExistAllEventMission())
            type = PanelType.DailyMission;
        (_callback, _menuBtn, _focusMissionId, _destroy) = (callback, menuBtn, focus, false);
        // The touch block stays on until the opening tween has finished. An opening may also
        // interrupt a closing: IsShown is true again and _destroy false, so the finish handler
        // keeps the window.
        IsShown = _touchBlock.Active = _fadeBG.Active = _tweenPanel.Object.Active = true;

        // Progress may have come since the window was last open, also on the same tab.
        (_curMissionType, _state) = (PanelType.Max, PanelTweenState.In);
        // _curMissionType was set to Max just above, so SwitchTab does not take the type for the
        // tab already selected and loads the list again. _menuBtn has to be set by now, as
        // UpdateMission refreshes that button.
        SwitchTab(type);
        _tweenPanel.Restart();
    }

    void TapTab(PanelType type)
    {
        Sfx.Play("SE_TOUCH");
        SwitchTab(type);
    }

    void OnTapClose()
    {
        Sfx.Play("SE_TOUCH");
        Dismiss(destroy: false);
    }

    /// <summary>
    /// Unlike the close button, which keeps the window for the next opening, a tap outside destroys
    /// it, and only once the opening is complete.
    /// </summary>
    void OnTapBG()
    {
        if (IsPanelIn)
            Dismiss(destroy: true);
    }

    void OnFinishTweenScale()
    {
        if (IsShown)
        {
            (_state, _touchBlock.Active) = (PanelTweenState.Stay, false);
            _panelMission.ShowMissionItem(_focusMissionId);
            return;
        }
        (_state, _tweenPanel.Object.Active, _touchBlock.Active) = (PanelTweenState.Max, false, false);
        if (_destroy)
            Object.Destroy();
    }

    protected override void OnFrame()
    {
        // PollBackButton is asked last, so the key is not polled while the window moves, a touch
        // block is set or an effect plays.
        if (IsPanelIn && !_touchBlock.Active && !_panelMission.IsEffectPlaying && SequenceManager.PollBackButton(this))
            Dismiss(destroy: true);
    }

    protected override void OnDestroy()
    {
        if (DataManager.isInitialize)
            DataManager.missionlist._favorite.DeleteUnManagedPrefsData();
    }
}
