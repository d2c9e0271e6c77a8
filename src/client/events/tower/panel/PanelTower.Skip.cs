using static Veylorn.TowerViews;

namespace Veylorn;

// Past the floors that the player has mastered before, in one step.
public sealed partial class PanelTower
{
    const PresentCommonUtil.CheckBoxSizeType SkipBoxCheck = PresentCommonUtil.CheckBoxSizeType.Before_TowerSkip;
    const float SkipLeadIn = 0.25f, SkipLeast = 1.5f, SkipLeadOut = 0.5f, SkipFlash = 0.1f, SkipMusicReturn = 0.5f;

    TowerSkipWindow? _skipWindow;
    TowerSkipRewardDialog? _skipRewardDialog;

    void CallSkipCheck() => WhenOpen(CheckTicketForSkip);

    void CheckTicketForSkip()
    {
        if (LacksTicket)
            CreateTicketRecoverSelect();
        else
            ShowSkipCheck();
    }

    void ShowSkipCheck()
    {
        if (!_skipWindow)
            _skipWindow = Create<TowerSkipWindow>("Panel_TowerSkipWindow", _nullCommonDialog);
        _skipWindow.Initialize(CallTapSkipWindowButton, CallCloseSkipWindow);
        _skipWindow.BringIn(Progress.before_max_floor, Progress.skip_floor,
            Progress.GetStatus(_towerType) != TowerPlayerInfo.PlayStatus.NoChallenge, Progress.IsCleared(_towerType));
    }

    void CallTapSkipWindowButton(TowerSkipWindow.Result result)
    {
        if (result != TowerSkipWindow.Result.Skip)
            return;
        if (!PresentCommonUtil.IsCloseToBoxSizeLimit(SkipBoxCheck))
            SkipExec();
        else
            CheckPresentBoxRecommend(SkipBoxCheck, goesOn =>
            {
                if (goesOn)
                    SkipExec();
                else
                    _skipWindow?.ForceClose();
            });
    }

    void SkipExec()
    {
        ChangeState(State.Skip_Connecting);
        Request(DataManager.accessor.SkipTower, result =>
        {
            if (result == DP_RESULT.OK)
            {
                NotePosition();
                SetTouchFilter(true);
                _skipWindow?.Dismiss(true);
            }
            else if (result is DP_RESULT.ERR_TOWER_NOT_USE_TOWER_KEY or DP_RESULT.ERR_TOWER_UNKNOWN_USE_TOWER_OPEN_ITEM)
                ShowError(TowerMessage.GetTowerSomeErrorGoHome(), () => Reload(TransitionType.FadeWait));
            else
                ShowError(result);
        });
    }

    void CallCloseSkipWindow(TowerSkipWindow.Result result)
    {
        _skipWindow = null;
        if (result == TowerSkipWindow.Result.Skip)
            StartRoutine(PresentSkip(Store._towerSkipResult!));
    }

    IEnumerator PresentSkip(TowerSkipResult skipped)
    {
        ChangeState(State.Skip_Init);
        Music.FadeOut(MusicFade, LowMusic);
        yield return Pause(State.Skip_WaitStartAction, SkipLeadIn);
        var effect = Create<TowerSkipEffect>("Panel_TowerSkipEffect", _nullCutIn);
        effect.Play();
        Sfx.Play("SE_KYOTEN_CLEAR");
        _panel3DBg.PlayAnimation(BgMode(Progress));
        yield return Pause(State.Skip_WaitAction, SkipFlash);
        CallSkipUpdateDisp();
        yield return Wait.Seconds(SkipLeast - SkipFlash);
        yield return Wait.For(() => !_challengeList.IsMoving && !_panel3DBg.IsPlayAnimation());
        yield return Watch(State.Skip_WaitAction, effect);
        yield return Pause(State.Skip_WaitRewardShow, SkipLeadOut);
        ChangeState(State.Skip_RewardDialog);
        _skipRewardDialog = Create<TowerSkipRewardDialog>("Panel_TowerSkipRewardDialog", _nullCommonDialog);
        _skipRewardDialog.Initialize(_resourceManager, CallCloseSkipReward);
        _skipRewardDialog.BringIn(skipped.skip_result?.add_point ?? 0, skipped._beforeVeySkillLv, Player.veylorn_power,
            skipped.skip_result?.GetQuestAndFloorRewardList() ?? [], skipped.present ?? []);
        Sfx.Play("SE_QUEST_NEXT_01");
    }

    void CallSkipUpdateDisp()
    {
        UpdatePlates();
        _challengeList.CreateQuests(Progress, null);
        UpdateOpenTowerDisp();
    }

    void CallCloseSkipReward()
    {
        _skipRewardDialog = null;
        Music.FadeIn(SkipMusicReturn);
        ChangeState(State.Wait);
    }
}
