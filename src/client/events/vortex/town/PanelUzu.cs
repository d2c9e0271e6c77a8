/*
 * Hosts the town view of one vortex and decides when it may be left or a stage entered. Initialize
 * empties the three holders and loads the background; once that is placed, its callback publishes
 * the open vortex's ids to the shared data, builds the info and quest panels and moves the state
 * to Wait. A chosen stage climbs from the list to SelectUzuQuest, which checks cards and keys
 * before telling the town object. The back key works only in Wait, outside transitions and with no
 * window open.
 */
namespace Veylorn;

/// <summary>One vortex, with its boss and its stages. Its parent hears "ExitUzu", and its town "SelectUzu".</summary>
public sealed class PanelUzu : Component
{
    enum State { None, Loading, Wait }

    public const string BackgroundName = "Panel_TownBG_3002";

    [Ui] SceneObject _nullInfo, _nullQuest, _nullBackground, _touchBlock;
    [Ui] Button _exitButton;
    [Ui] CardResourceManager _resourceManager;
    [Ui] CommonStatusCheck _statusCheck;

    SceneObject _parent, _townObj;
    MapTextureManager? _mapTexManager;
    PanelUzuInfo? _panelInfo;
    PanelUzuQuest? _panelQuest;
    State _state;
    bool _isTransition;

    public bool IsPreparationOk => _state == State.Wait;

    static daUzu Uzu => DataManager.Uzu;

    /// <summary>
    /// A panel that does not exist does not block the key, as both patterns accept null. The exit
    /// button must exist, be live and be enabled.
    /// </summary>
    bool TakesBackKey => IsPreparationOk && !_isTransition && SequenceManager.IsTransitionStateNone() && !SequenceManager.IsTutorial()
        && _panelInfo is not { IsOpenWindow: true } && _panelQuest is not { IsStateWait: false } && !_statusCheck.IsDispWindow() && _exitButton is { IsLive: true, IsEnabled: true };

    public static PanelUzu Create(SceneObject parent) => Resources.Instantiate<PanelUzu>("2D/Prefab/Uzu/Panel_Uzu", parent)!;

    /// <summary>Shows the vortex that the player has picked. What was cleared in an earlier period no longer counts.</summary>
    public void InitializeSelected(SceneObject parent, SceneObject townObj)
    {
        // This runs before Initialize because the panels read the cleared levels while they are
        // built.
        if (Uzu.GetUzuUser(Uzu.MapSelectedUzuId) is { } user && user.last_schedule_id != Uzu.MapSelectedScheduleId)
            user.ResetCleared(Uzu.MapSelectedScheduleId);
        Object.Active = true;
        Initialize(parent, townObj, MapTextureManager.Find(), Uzu.MapSelectedUzuId, Uzu.MapSelectedAreaId, Uzu.MapSelectedScheduleId);
    }

    public void Initialize(SceneObject parent, SceneObject townObj, MapTextureManager? mapTexManager, int uzuId, int areaId, int scheduleId)
    {
        (_parent, _townObj, _mapTexManager, _state) = (parent, townObj, mapTexManager, State.Loading);
        SetAllTouchEnable(true);
        // A background still loading from an earlier call would otherwise finish later and build
        // panels for the old ids.
        StopAllRoutines();
        // ToList takes the children before the first is destroyed, so the walk does not depend on
        // holders that are changing.
        foreach (var old in new[] { _nullInfo, _nullQuest, _nullBackground }.SelectMany(holder => holder.Children).ToList())
            old.DestroyNow();
        (_panelInfo, _panelQuest) = (null, null);
        StartRoutine(ServedPicture.Place("Town/Prefab", BackgroundName, _nullBackground, _ =>
        {
            (Uzu.NowUzuId, Uzu.NowUzuAreaId, Uzu.NowUzuScheduleId) = (uzuId, areaId, scheduleId);
            // The ids above are set first because CreateTown reaches Remember, which saves under
            // NowUzuId. Without a master no panels are built, yet the transition still finishes.
            if (Uzu.GetUzuMaster(uzuId) is { } master)
                CreateTown(master, scheduleId);
            SequenceManager.FinishTransition();
            (_isTransition, _state) = (false, State.Wait);
        }));
    }

    public void ResetTransitionFlag() => _isTransition = false;
    public void SetExitButtonActive(bool active) => _exitButton.Object.Active = active;
    public void SetAllTouchEnable(bool enable) => _touchBlock.Active = !enable;
    public void OnTapBack() => _parent.Send("ExitUzu", required: true);

    public void SelectUzuQuest()
    {
        // The key check comes second and applies only if a stage has been stored in selectedInfo.
        if (!_statusCheck.CheckCardNum())
            return;
        if (Uzu.selectedInfo is { } stage && !CommonStatusCheck.IsEnoughUzuChallengeKey(stage._needUzuKey))
            _statusCheck.NotEnoughUzuChallengeKey(stage._needUzuKey);
        else
        {
            // Keeps the back key off until ResetTransitionFlag or the end of another Initialize.
            _isTransition = true;
            _townObj.Send("SelectUzu", required: true);
        }
    }

    /// <summary>
    /// When the status check raises its event, the selection starts over from the card check.
    /// </summary>
    protected override void OnCreate() => _statusCheck.OnCommonStatusCheckExec += SelectUzuQuest;

    protected override void OnFrame()
    {
        if (SequenceManager.PollBackButton() && TakesBackKey && SequenceManager.PollBackButton(this))
            OnTapBack();
    }

    void CreateTown(UzuMasterData master, int scheduleId)
    {
        var user = Uzu.GetUzuUser(master.uzu_id) ?? new() { uzu_id = master.uzu_id };
        _mapTexManager?.CreateUzuIconTextures(["QI_Uzu_Default", "QI_Uzu_chara_Default", $"QI_Uzu_chara_{master.boss_id:D5}"]);
        var stored = LocalSettings.GetInt(daUzu.GetPlayerPrefsSelectedStageWord(master.uzu_id), -1);
        // Keeps the stored stage within what can be selected: 7 with a highest of 5 gives 5. With
        // nothing stored, the -1 is raised to at least UzuStageNoMin.
        PanelUzuQuestList.Remember(Math.Max(Math.Min(stored, Uzu.GetSelecteableStageNoMax(master.uzu_id, scheduleId, user)), daUzu.UzuStageNoMin));

        _panelInfo = Resources.Instantiate<PanelUzuInfo>("2D/Prefab/Uzu/Panel_UzuInfo", _nullInfo)!;
        _panelInfo.Initialize(_resourceManager, _mapTexManager, master, user, master.GetMasterSchedule(scheduleId)?.data?.home ?? 0);

        var stages = Uzu.GetMasterContent(master.uzu_id, scheduleId)?.GetSortedStageList() ?? [];
        _panelQuest = Resources.Instantiate<PanelUzuQuest>("2D/Prefab/Uzu/Panel_UzuQuest", _nullQuest)!;
        // The show needs new stages, none of them shown yet, and a result from this same schedule.
        // Otherwise the panel is built from the user's present record.
        if (Uzu.GetResultNewStageList(master.uzu_id, scheduleId) is { Count: > 0 } && !Uzu.IsNewStageAppear() && Uzu.uzuResultInfo is { } result && result.ScheduleId == scheduleId)
        {
            result.IsStageAppeared = true;
            _panelQuest.Initialize(Object, _mapTexManager, master, result, stages);
        }
        else
            _panelQuest.Initialize(Object, _mapTexManager, master, user, stages);
    }
}
