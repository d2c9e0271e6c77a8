using static Veylorn.daTower;
using static Veylorn.TowerViews;

namespace Veylorn;

// What follows a won battle. The map shows the rewards meanwhile, and each waits for the other at the places below.
public sealed partial class PanelTower
{
    const float MusicFade = 0.2f, LowMusic = 0.3f, FloorUpPause = 1, PointPause = 0.5f;

    bool _finishGetQuestReward, _finishGetFloorReward;

    public void PlayTowerQuestClearEffect() => _floor?.StartQuestClearEffect();
    public void PlayTowerQuestNextEffect() => _floor?.StartQuestNextEffect();
    public void SetFinishGetQuestReward() => _finishGetQuestReward = true;
    public void SetFinishGetFloorReward() => _finishGetFloorReward = true;

    public bool IsFinishTowerQuestClearEffect() => _floor?.IsFinishTowerQuestClearEffect() ?? true;
    public bool IsFinishTowerFloorEffect() => _floor?.IsFinishTowerFloorEffect() ?? true;
    public bool IsFinishTowerFloorUpdate() => IsStateWait();

    /// <summary>Also in the frame before the cut-in: the map may be the first to see that the floor has come to rest.</summary>
    public bool IsPlayingFloorClearEffect() => _state is State.FloorClear_WaitPreQuestDark or State.FloorClear_WaitFloorEffect;

    bool IsTowerExReleasing() => _towerType == TowerType.Normal && IsTowerReleasing();

    static bool IsTowerReleasing() => Store._towerResultInfo is { PreResultTowerUser: { } before, NewResultTowerUser: { } after }
        && !before.IsReleasedTowerType(TowerType.Hard) && after.IsReleasedTowerType(TowerType.Hard);

    PanelTower3DBG.AnimMode GetStart3DBgMode(bool first, TowerResultInfo? result) =>
        first ? PanelTower3DBG.AnimMode.Start
        : result?.IsClearSummit() == true ? BgMode(result.PreResultTowerUser!, complete: true)
        : BgMode(result?.NewResultTowerUser ?? Progress, cleared: result?.IsFloorClear() == true);

    PanelTower3DBG.AnimMode BgMode(TowerPlayerInfo at, bool cleared = false, bool complete = false) =>
        PanelTower3DBG.GetAnimMode(_towerMaster.GetFloorNum(_towerType), at.GetFloor(_towerType), cleared, complete);

    void ShowFloor(TowerResultInfo result, bool allClear = false)
    {
        PlayTweens(forward: true);
        CreateFloor().BringIn(result, allClear, next: Store.IsQuestRewardJump);
    }

    IEnumerator QuestClear(TowerResultInfo result)
    {
        Open(State.QuestClear_Init, result);
        ShowFloor(result);
        yield return Until(State.QuestClear_WaitClearEffect, IsFinishTowerFloorEffect);
        yield return Until(State.QuestClear_WaitGetQuestReward, () => _finishGetQuestReward);
        _panel3DBg.PlayAnimation(_start3DBgMode);
    }

    IEnumerator FloorClear(TowerResultInfo result)
    {
        Open(State.FloorClear_Init, result);
        if (Store.IsFloorRewardJump)
            _tweenChallenge.Rest(atEnd: true);
        else
        {
            ShowFloor(result);
            yield return Until(State.FloorClear_WaitClearEffect, () => IsFinishTowerQuestClearEffect() || _finishGetQuestReward);
            yield return Until(State.FloorClear_WaitGetQuestReward, () => _finishGetQuestReward);
            yield return Until(State.FloorClear_WaitPreQuestDark, IsFinishTowerFloorEffect);
            Music.FadeOut(MusicFade, LowMusic);
            Sfx.Play("JINGLE_VEYLORN_STAGE_CLEAR_01");
            yield return PlayFloorClearEffect(State.FloorClear_WaitFloorEffect, result.PreResultTowerUser!.GetFloor(_towerType));
            yield return Until(State.FloorClear_WaitGetFloorReward, () => _finishGetFloorReward);
            Music.FadeIn(MusicFade);
            _floor!.CloseFloor();
            SlidePlates(forward: false);
        }
        yield return Until(State.FloorClear_CloseFloor, () => !IsFloorShown);
        yield return Pause(State.FloorClear_WaitToFloorUp, FloorUpPause);
        yield return PlayFloorUpEffect(result.NewResultTowerUser!);
        SlidePlates(forward: true);
        if (IsTowerExReleasing())
            yield return PlayTowerExReleaseEffect();
    }

    IEnumerator Complete(TowerResultInfo result)
    {
        Open(State.Complete_Init, result);
        if (!Store.IsFloorRewardJump)
        {
            ShowFloor(result, allClear: Store.IsQuestRewardJump);
            yield return Until(State.Complete_WaitClearEffect, IsFinishTowerFloorEffect);
            yield return Until(State.Complete_WaitGetQuestReward, () => _finishGetQuestReward);
            yield return Until(State.Complete_WaitPreQuestDark, IsFinishTowerFloorEffect);
            yield return Until(State.Complete_WaitGetFloorReward, () => _finishGetFloorReward);
            _floor!.CloseFloor();
            PlayTweens(forward: false);
        }
        yield return Until(State.Complete_CloseFloor, () => !IsFloorShown);
        yield return Pause(State.Complete_WaitToFloorUp, FloorUpPause);
        _panel3DBg.PlayAnimation(_start3DBgMode);
        Music.FadeOut(1, volume: 0);
        Sfx.Play("JINGLE_VEYLORN_STAGE_CLEAR_02");
        yield return Until(State.Complete_FinishEffect, () => !_panel3DBg.IsPlayAnimation());
        yield return PlayFloorClearEffect(State.Complete_ResetWindow, TowerClearCutIn.Summit);
        (Store.IsCompleted, Store._towerResultInfo) = (true, null);
        Music.Stop();
        Reload(TransitionType.Tower_Enter);
    }

    IEnumerator PlayFloorClearEffect(State state, int floorNo)
    {
        var cutIn = Create<TowerClearCutIn>("Panel_TowerClearCutin", _nullCutIn);
        cutIn.PlayAnimation(_towerType, floorNo);
        return Watch(state, cutIn);
    }

    IEnumerator PlayFloorUpEffect(TowerPlayerInfo after)
    {
        Store.NowTowerDispMode = TowerDispMode.Top;
        var cutIn = Create<TowerUpCutIn>("Panel_TowerUpCutin", _nullCutIn);
        cutIn.PlayAnimation(_towerType, after.GetFloor(_towerType));
        Sfx.Play("SE_VEYLORN_STAGE_OPEN");
        _challengeList.PlayTweenNextFloor();
        _panel3DBg.PlayAnimation(_start3DBgMode);
        return Watch(State.FloorClear_FloorUp, cutIn);
    }

    IEnumerator PlayTowerExReleaseEffect()
    {
        ChangeState(State.ReleasedHardStart);
        var cutIn = Create<TowerExReleaseCutIn>("Panel_TowerEXopenCutin", _nullCutIn);
        cutIn.PlayAnimation();
        Sfx.Play("SE_VEYELORN_EX_OPEN");
        Music.FadeOut(MusicFade, volume: 0);
        yield return Watch(State.ReleasedHard, cutIn);
        _tweenSwitchButton.Rest(atEnd: true);
        _switchButton.ShowButton(TowerType.Normal);
        _switchButton.PlayExReleaseAnimation();
        yield return Until(State.ReleasedHardButton, () => !_switchButton.IsAnimationPlaying());
        Music.FadeIn(MusicFade);
    }

    IEnumerator Watch(State state, TowerCutIn cutIn)
    {
        yield return Until(state, () => !cutIn.IsPlaying());
        cutIn.Object.Destroy();
    }

    IEnumerator CheckPoint()
    {
        ChangeState(State.CheckPoint);
        if (Store._towerResultInfo?.tower_result is not { point_reward_flag: true })
            yield break;
        yield return Pause(State.WaitForPoint, PointPause);
        Tell(TowerMessage.GetPointRewardPresent());
        yield return Until(State.WaitPoint, () => !_commonDialog);
    }
}
