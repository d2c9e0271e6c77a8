namespace Veylorn;

// The targets that are chosen on the map itself: raid bosses and the requests of the total war.
public sealed partial class SeqMap
{
    const string RaidOver = "魔神來襲活動已結束";

    PanelRaid? _panelRaid;

    bool CanSelectRaid => _state is MapSeqState.WorldMap or MapSeqState.AreaMap or MapSeqState.SelectQuest && !isRaidTown;

    public void SelectRaidBoss()
    {
        if (!CanSelectRaid)
            return;
        if (DataManager.gameinfo.raid is { } raid && (raid.isOpen() || raid.isPreOpen()))
            LeaveForRaid(MapCommonUtil.JumpToRaid);
        else
            createOldNewRaidEventEndDialog(RaidOver);
    }

    public void SelectNewRaidBoss()
    {
        if (!CanSelectRaid)
            return;
        if (DataManager.gameinfo.GetNewRaidPeriod() != daGameInfo.NewRaidPeriod.None)
            LeaveForRaid(() => SequenceManager.ChangeSequence("NewRaid", TransitionType.FadeWait));
        else
            createOldNewRaidEventEndDialog(RaidOver);
    }

    public void SelectTotalWarTarget(int targetID)
    {
        Select(target: DataManager.totalwar.targetdata?.getTargetInfo(targetID));
        DataManager.totalwar.clientData.selected_target_id = targetID;
        GoToHelperSelect(TownExecMode.TotalWar, -1);
    }

    public void ExitRaid()
    {
        if (!_panelRaid || _state == MapSeqState.InfoWait)
            return;
        Client.ResetRaidArea();
        Client.ResetNewRaidArea();
        ForgetRaid();
        Cover(TransitionType.Fade, () =>
        {
            Remove(ref _panelRaid);
            _disableExitButton = false;
            ShowOverlayOfWorld(false);
            CreateMap(_currentMapType);
            SetRaidBossButtonActive(true);
        });
    }

    void SetDisableExitButton(bool disable) => _disableExitButton = disable;
    void SetTotalWarEventEffect(bool enable) => _panelAreaMap?.SetTotalWarEventEffect(enable);

    void LeaveForRaid(Action jump) => Cover(TransitionType.FadeWait, () =>
    {
        ShowExitButton(false);
        HideScreens();
        jump();
    });

    void TakeRaidChoice()
    {
        if (_panelRaid is not { isSelected: true } || (_panelRaid.selectedRaid?.boss_id ?? _panelRaid.selectedQuest?.quest_id) is not { } id)
            return;
        Select(_panelRaid.selectedQuest, _panelRaid.selectedRaid);
        GoToHelperSelect(_selectedRaidInfo is null ? TownExecMode.Quest : TownExecMode.Raid, id);
    }

    /// <returns>Whether the screen stays covered until the list is fresh.</returns>
    bool ReturnToRaidList()
    {
        if (!_panelRaid || !Client.isRaidArea)
            return false;
        ForgetRaid();
        _panelRaid.ClearSelected();
        Request(DataManager.accessor.updateRaidInfo, _ =>
        {
            SequenceManager.FinishTransition();
            _panelRaid?.Object.Active = true;
        });
        return true;
    }

    static void ForgetRaid()
    {
        DataManager.raid.clearExecCurrent();
        Client.lastPlayedRaidInfo = null;
    }
}
