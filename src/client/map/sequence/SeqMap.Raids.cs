/*
 * Handles raid bosses and total war requests picked on the map, and the way into and out of the
 * raid screens. The Select methods check the state or store the target, then either leave for a
 * raid scene under a cover or go on to the helper selection. TakeRaidChoice does the latter for a
 * choice made in _panelRaid, and ReturnToRaidList refreshes that panel. The two icons follow the
 * single banner of the moment and are removed when the raid turns out to be over.
 */
namespace Veylorn;

// The targets that are chosen on the map itself: raid bosses and the requests of the total war.
public sealed partial class SeqMap
{
    const string RaidOver = "魔神來襲活動已結束";

    PanelRaid? _panelRaid;
    RaidBossIcon? _raidBossIcon;
    NewRaidBossIcon? _newRaidBossIcon;

    /// <summary>
    /// The pattern covers all three states before &amp;&amp; applies, so being in the raid town
    /// blocks the choice in each of them.
    /// </summary>
    bool CanSelectRaid => _state is MapSeqState.WorldMap or MapSeqState.AreaMap or MapSeqState.SelectQuest && !isRaidTown;

    public void SelectRaidBoss()
    {
        if (!CanSelectRaid)
            return;
        // A raid that is only about to open may be entered too.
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
        // Without target data the selection is null. The -1 below says that no quest or boss id
        // belongs to this choice.
        Select(target: DataManager.totalwar.targetdata?.getTargetInfo(targetID));
        DataManager.totalwar.clientData.selected_target_id = targetID;
        GoToHelperSelect(TownExecMode.TotalWar, -1);
    }

    public void ExitRaid()
    {
        // Does nothing without the panel, so the dialog for an ended raid can call it from the
        // plain map as well.
        if (!_panelRaid || _state == MapSeqState.InfoWait)
            return;
        Client.LeaveRaid();
        Client.ResetQuestData(back: false);
        // The panel is swapped for the map only once the screen is covered.
        Cover(TransitionType.Fade, () =>
        {
            Remove(ref _panelRaid);
            _disableExitButton = false;
            ShowOverlayOfWorld(false);
            CreateMap(_currentMapType);
            SetRaidBossButtonActive(true);
        });
    }

    void SetRaidBossButtonActive(bool active) => _raidBossIcon?.SetButtonActive(active);

    void UpdateRaidIcons()
    {
        // In a cover event's area this is None, which removes both icons.
        var single = isCoverOrMopupEventArea ? SingleEventBannerCtrl.BannerEvent.None : SingleEventBannerCtrl.DispSingleBanner();
        // An icon is created only from area 0 on. On the world map, at -1, none is added, but one
        // that is still due isn't removed here.
        if (single != SingleEventBannerCtrl.BannerEvent.Raid || !RaidBossIcon.IsDue)
            Remove(ref _raidBossIcon);
        else if (!_raidBossIcon && _currentAreaID >= 0)
            (_raidBossIcon = Create<RaidBossIcon>("NetEvent/Raid/Ver3/Button_BossIcon", _nullRaidBossItem)).Initialize(Object, isHome: false);

        if (single != SingleEventBannerCtrl.BannerEvent.NewRaid)
            Remove(ref _newRaidBossIcon);
        else if (!_newRaidBossIcon && _currentAreaID >= 0)
            (_newRaidBossIcon = Create<NewRaidBossIcon>("NetEvent/Raid/NewRaid/Button_NewBossIcon", _nullRaidBossItem)).Initialize(Object, SelectNewRaidBoss, false, false);
    }

    void DestroyRaidBossIcon()
    {
        Remove(ref _raidBossIcon);
        Remove(ref _newRaidBossIcon);
    }

    void createOldNewRaidEventEndDialog(string message) => _commonDialog.Tell(message, () =>
    {
        DestroyRaidBossIcon();
        ExitRaid();
    });

    void SetDisableExitButton(bool disable) => _disableExitButton = disable;
    void SetTotalWarEventEffect(bool enable) => _panelAreaMap?.SetTotalWarEventEffect(enable);

    void LeaveForRaid(Action jump) => Cover(TransitionType.FadeWait, () =>
    {
        RaidCommonObjectSetting();
        jump();
    });

    void RaidCommonObjectSetting()
    {
        ShowExitButton(false);
        ShowOverlayOfWorld(false);
        HideScreens();
    }

    void TakeRaidChoice()
    {
        // The boss's id comes first, then the quest's; with neither, nothing happens.
        if (_panelRaid is not { IsRaidSelected: true } || (_panelRaid.GetSelectedRaidBossInfo()?.boss_id ?? _panelRaid.GetSelectedQuest()?.quest_id) is not { } id)
            return;
        Select(_panelRaid.GetSelectedQuest(), _panelRaid.GetSelectedRaidBossInfo());
        GoToHelperSelect(_selectedRaidInfo is null ? TownExecMode.Quest : TownExecMode.Raid, id);
    }

    /// <returns>Whether the screen stays covered until the list is fresh.</returns>
    bool ReturnToRaidList()
    {
        if (!_panelRaid || !Client.isRaidArea)
            return false;
        _panelRaid.ClearSelected();
        // The caller must leave the cover on when this returns true, since the answer lifts it,
        // whatever the result. The panel may be gone by then, hence the null check.
        this.Request(DataManager.accessor.updateRaidInfo, _ =>
        {
            SequenceManager.FinishTransition();
            _panelRaid?.Object.Active = true;
        });
        return true;
    }
}
