/*
 * Joins the level bar and the stage list so that both show the same selection. A tap on the bar
 * arrives as SelectStageLv and moves the list; when the list has stopped, it sends UpdateStageNo,
 * which marks the stage in both. After a battle that opened stages, the panels are first built
 * from the earlier record, then ShowNewStages plays the opening with touches blocked.
 */
namespace Veylorn;

/// <summary>The level bar beside the list of stages, and the show when a battle has opened a new level.</summary>
public sealed class PanelUzuQuest : Component
{
    const float Pause = 0.2f, BringInSeconds = 0.7f, BossBringInSeconds = 1.2f, BandSeconds = 0.5f;

    [Ui] SceneObject _nullStageBar, _nullQuestList, _nullNewStageNotice;

    SceneObject _parent;
    PanelUzuStageBar _stageBar;
    PanelUzuQuestList _questList;

    /// <summary>
    /// False only during ShowNewStages; PanelUzu refuses the back key meanwhile.
    /// </summary>
    public bool IsStateWait { get; private set; } = true;

    static daUzu Uzu => DataManager.Uzu;

    public void Initialize(SceneObject parent, MapTextureManager? mapTexManager, UzuMasterData uzuMaster, UzuUserData userData, List<UzuMasterStage> masterStageList) =>
        CreatePanels(parent, mapTexManager, uzuMaster, userData, userData, masterStageList);

    public void Initialize(SceneObject parent, MapTextureManager? mapTexManager, UzuMasterData uzuMaster, UzuResultInfo uzuResultInfo, List<UzuMasterStage> masterStageList)
    {
        // Both records must be present. The bar gets the earlier one, while the list hides stages
        // by the earlier and sets its limit by the newer.
        var (preUzuUser, nowUzuUser) = (uzuResultInfo.PreResultUzuUser!, uzuResultInfo.NewResultUzuUser!);
        CreatePanels(parent, mapTexManager, uzuMaster, preUzuUser, nowUzuUser, masterStageList);
        // Picks the stages whose required level has just been reached: when cleared_lv goes from 2
        // to 3, those requiring 3 were built hidden and are now brought in.
        StartRoutine(ShowNewStages([.. masterStageList.Where(stage => stage.cleared_lv == nowUzuUser.cleared_lv).Select(stage => stage.stage)]));
    }

    public void SetSelectedStageNo(int stageNo)
    {
        _stageBar.SetSelected(stageNo);
        _questList.SetSelected(stageNo);
    }

    void CreatePanels(SceneObject parent, MapTextureManager? mapTexManager, UzuMasterData uzuMaster, UzuUserData uzuUser, UzuUserData newUzuUser, List<UzuMasterStage> stages)
    {
        _parent = parent;
        _stageBar = Resources.Instantiate<PanelUzuStageBar>("2D/Prefab/Uzu/Panel_UzuStageBar", _nullStageBar)!;
        _stageBar.Initialize(Object, stages, uzuUser);
        _questList = Resources.Instantiate<PanelUzuQuestList>("2D/Prefab/Uzu/Panel_UzuQuestList", _nullQuestList)!;
        _questList.Initialize(Object, mapTexManager, uzuMaster, uzuUser, newUzuUser, stages);
        // Comes last because it touches both panels.
        UpdateStageNo();
    }

    IEnumerator ShowNewStages(List<int> newStageNoList)
    {
        IsStateWait = false;
        _parent.Send("SetAllTouchEnable", false);
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        yield return Wait.Seconds(Pause);
        var stageId = Uzu.GetMasterStageId(Uzu.NowUzuId, Uzu.NowUzuScheduleId);
        _questList.SlideNextStage();
        // SlideNextStage has already stored the next number, so after stage 3 this lights the
        // level of stage 4.
        _stageBar.ShowOpenEffect(stageId, Uzu.GetStageLv(stageId, Uzu.SelectedStageNo));
        yield return Wait.For(() => !_questList.IsTweenPlaying);
        yield return Wait.Seconds(Pause);
        _questList.BringInStages(newStageNoList);
        yield return Wait.Seconds(Uzu.IsBoss(stageId, Uzu.SelectedStageNo) ? BossBringInSeconds : BringInSeconds);
        var band = Resources.Instantiate<UzuNewStageNotice>("2D/Prefab/Uzu/UzuNewStageNotice", _nullNewStageNotice)!;
        band.Show();
        yield return Wait.Seconds(BandSeconds);
        // The notice tests false once it is gone, and only then are touches given back.
        yield return Wait.For(() => !band);
        _parent.Send("SetAllTouchEnable", true);
        IsStateWait = true;
    }

    void UpdateStageNo() => SetSelectedStageNo(Uzu.SelectedStageNo);
    void SelectStageLv(int stageNo) => _questList.MoveQuestByStageNo(stageNo, PanelUzuQuestList.MoveTime);
    void SelectUzuQuest() => _parent.Send(nameof(SelectUzuQuest), required: true);
}
