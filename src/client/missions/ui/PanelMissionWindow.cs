namespace Veylorn;

/// <summary>The window with the player's missions: a tab for each kind, and the presentation of their rewards.</summary>
public sealed partial class PanelMissionWindow : Component, IWindow
{
    public enum PanelType { DailyMission, WeeklyMission, NormalMission, Event1Mission, Event2Mission, StartMission, HonorMission, Max }

    public enum MissionGroup { Daily, Weekly, Normal, Event, Start, Honor, Max }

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
    bool _destroy;

    public bool IsPanelIn { get; private set; }

    public PanelMissionHelp Help => _panelHelp;

    static MissionKind KindOf(PanelType type) => MissionKind.All[(int)type];

    public static PanelType GetEventMissionPanelType(int tabId) => tabId == 2 ? PanelType.Event2Mission : PanelType.Event1Mission;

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
    public void OnSelectMission(Action<bool>? closeCallback, MenuMissionButton? button, MissionGroup group, int missionId) =>
        Toggle(closeCallback, button, () => GetPanelType(group, missionId), missionId);

    /// <summary>Opens on an event's tab.</summary>
    public void OnSelectMission(Action<bool>? closeCallback, MenuMissionButton? button, int tabId) =>
        Toggle(closeCallback, button, () => GetEventMissionPanelType(tabId), -1);

    public void Dismiss(bool destroy)
    {
        if (!IsShown)
            return;
        (IsShown, IsPanelIn, _fadeBG.Active, _destroy) = (false, false, false, destroy);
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
            var missions = kind.Missions();
            var (done, all) = kind.Count(missions);
            tab.Object.Active = kind.HasTab || kind.Type == _curMissionType && kind.Type != PanelType.StartMission;
            tab.SetBadge(missions.Count(static mission => mission.IsCleared));
            tab.SetMissionNum(done, all);
            tab.SetSelect(kind.Type == _curMissionType);
        }
        _tabGrid.Reposition();
    }

    public void SetTouchBlock(bool set) => _touchBlock.Active = set;

    public void SwitchTab(PanelType type)
    {
        if (type == _curMissionType || _panelMission.IsFocusing)
            return;
        _curMissionType = type;
        UpdateMission();
        _panelMission.BringIn(KindOf(type));
    }

    /// <summary>The first tab with a reward waiting, else the first with something to do.</summary>
    public static PanelType GetDefaultTab() =>
        OrderList.Where(static type => KindOf(type).Missions().Exists(static mission => mission.IsCleared))
            .Concat(OrderList.Where(static type => KindOf(type).Missions().Exists(static mission => mission.IsRunning)))
            .FirstOrDefault(PanelType.DailyMission);

    static PanelType GetPanelType(MissionGroup group, int missionId)
    {
        if (group == MissionGroup.Event && DataManager.missionlist.GetDigestProgress(missionId) is { } mission)
            return GetEventMissionPanelType(mission.TabId);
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

    void Toggle(Action<bool>? callback, MenuMissionButton? button, Func<PanelType> choose, int focus)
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
        (_callback, _menuBtn, _focusMissionId, _destroy) = (callback, button, focus, false);
        IsShown = _touchBlock.Active = _fadeBG.Active = _tweenPanel.Object.Active = true;

        // Progress may have come since the window was last open, also on the same tab.
        _curMissionType = PanelType.Max;
        SwitchTab(type);
        _tweenPanel.Restart();
    }

    void TapTab(PanelType type)
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        SwitchTab(type);
    }

    void OnTapClose()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        Dismiss(destroy: false);
    }

    void OnTapBG()
    {
        if (IsPanelIn)
            Dismiss(destroy: true);
    }

    void OnFinishTweenScale()
    {
        if (IsShown)
        {
            (IsPanelIn, _touchBlock.Active) = (true, false);
            _panelMission.ShowMissionItem(_focusMissionId);
            return;
        }
        _tweenPanel.Object.Active = _touchBlock.Active = false;
        if (_destroy)
            Object.Destroy();
    }

    protected override void OnFrame()
    {
        if (IsPanelIn && !_touchBlock.Active && !_panelMission.IsEffectPlaying && SequenceManager.PollBackButton(this))
            Dismiss(destroy: true);
    }

    protected override void OnDestroy()
    {
        if (DataManager.isInitialize)
            DataManager.missionlist._favorite.DeleteUnManagedPrefsData();
    }
}
