/*
 * Drives the raid scene as a small state machine that shows either the quest list or the helper
 * selection. OnStart checks whether the day has changed, then builds the panel and picks the first
 * state; from there ChangeState fades and SetState swaps the screens. A yes in the helper
 * selection sends the battle request, whose callbacks either lower the AP and jump to the battle
 * or return to the list. The _isQuestRequest flag is shared by these paths and keeps a second
 * request from going out while one is under way.
 */
using static Veylorn.PanelMapCommon.ObjectType;

namespace Veylorn;

/// <summary>The scene of the new raid: its panel or the helper selection, and the entry into its three kinds of quest.</summary>
public sealed class NewRaidTownManager : SceneSingleton<NewRaidTownManager>
{
    public enum State { None, QuestSelect, HelperSelect }
    /// <summary>
    /// The order matters: RememberedList casts a stored number to this type, and
    /// PanelNewRaid.CallSelectSwitch stores 0 for the normal list and 1 for the boss list.
    /// </summary>
    public enum QuestListType { NormalList, BossList }

    /// <summary>What a screen opens with.</summary>
    sealed record StateParam(QuestListType SelectListType, QuestDigest? SelectQuestDigest = null, NewRaidQuestInfo? SelectRaidInfo = null);

    [Ui] MapTextureManager _mapTexManager;
    [Ui] CardResourceManager _resourceManager;
    [Ui] EventBannerManager _eventBannerManager;
    [Ui] PanelMapCommon _mapCommon;
    [Ui] PanelNewRaid _panelNewRaid;
    [Ui] NewRaidQuestPanels _questPanels;
    [Ui] SceneObject _nullPanelNotify, _nullDrama, _nullCommonDialog;
    [Ui] CommonStatusCheck _statusCheck;

    PanelNotify? _panelNotify;
    State _currentState;
    /// <summary>
    /// _transition means that the cover over a newly set screen has yet to be lifted. It starts
    /// true for the entry into the scene.
    /// </summary>
    bool _transition = true, _isQuestRequest;

    public PanelNewRaid PanelNewRaid => _panelNewRaid;
    /// <summary>
    /// In HelperSelect the screen is ready once it exists. In the list state the panel must have
    /// got past CreateUI.
    /// </summary>
    public bool IsReady => _currentState == State.HelperSelect ? _questPanels.IsReady : _panelNewRaid.IsReady;

    /// <summary>A notice or a story is shown, or about to be.</summary>
    public bool IsTelling => _panelNotify is { IsRunning: true };

    static ClientData Client => DataManager.clientData;
    static StateParam RememberedList => new((QuestListType)Client._newRaidSelectedListType);

    public static void PlayRaidAreaBgm()
    {
        if (DataManager.gameinfo.new_raid is { } raid)
            SoundManager.GetBgmPlayer().PlayIntroLoop(raid._areaBgmIntro, raid._areaBgmLoop);
    }

    /// <summary>
    /// The selections are cleared before the sequence changes, so that no raid quest is still
    /// marked as chosen when the map opens.
    /// </summary>
    public static void Exit()
    {
        Client.LeaveRaid();
        (Client.selectedQuestDigest, Client.SelectNewRaidQuestInfo, Client.PlayedNewRaidQuestInfo) = (null, null, null);
        DataManager.newRaid._client.ClearInResultFinish();
        SequenceManager.ChangeSequence("Map");
    }

    public void CallSelectQuest(QuestDigest quest) => ChangeState(State.HelperSelect, ParamOf(quest));
    public void CallSelectAngerBossQuest(NewRaidQuestInfo boss) => ChangeState(State.HelperSelect, new(QuestListType.BossList, SelectRaidInfo: boss));

    /// <summary>For a quest that needs no helper.</summary>
    public void CallDirectExecQuest(QuestDigest quest) => ExecQuestRequest(quest);

    /// <summary>For event quests and boss quests alike.</summary>
    void ExecQuestRequest(QuestDigest quest)
    {
        // The flag is released when the player declines the warning below, or by Refused when the
        // request fails. After a success it stays set, as the scene is about to be left.
        if (_isQuestRequest)
            return;
        (Client.selectedQuestDigest, _isQuestRequest) = (quest, true);
        // The warning comes up for an infinite quest while the player's onStatusUpAffect is true.
        // With no player loaded the comparison with true fails, and the quest starts directly.
        if (!quest.is_infinite || DataManager.user.player?.onStatusUpAffect != true)
            StartExecQuest(quest);
        else
            PanelV3Map.ShowAttentionForChallenge(_nullCommonDialog, starts =>
            {
                _isQuestRequest = starts;
                if (starts)
                    StartExecQuest(quest);
                else
                    _questPanels.ResetHelperSelectButtons();
            });
    }

    protected override void OnStart()
    {
        _eventBannerManager.Initialize();
        _mapCommon.InitializeNewRaid(Object);
        _questPanels.Initialize(_resourceManager, _mapTexManager);
        Client.VisitRaid(isNew: true);
        Client.isNewRaidArea = true;
        // The request answers later. Until then _currentState is None and OnFrame does nothing.
        if (!MapCommonUtil.NeedRelogin())
            InitializeAfterLoginCheck(DP_RESULT.OK);
        else
            MapCommonUtil.Request(DataManager.accessor.checkDayProceed, InitializeAfterLoginCheck);
    }

    protected override void OnFrame()
    {
        if (_currentState == State.None)
            return;
        // Lifts the cover once per screen. SetState arms _transition, not ChangeState, so the old
        // screen, still ready during the fade, cannot end the fade too early.
        if (_transition && (SequenceManager.TransitionFlag || IsReady))
        {
            SequenceManager.FinishTransition();
            _transition = false;
        }
        // Notices wait until the list has finished its results and stands still.
        if (_currentState == State.QuestSelect && _panelNewRaid.IsStateStay)
            _panelNotify?.CheckNotification();
    }

    protected override void OnPause(bool paused)
    {
        if (!paused && !SequenceManager.IsTutorial() && _panelNotify?.IsWaitMode() == true)
            _panelNotify.notifyMode = PanelNotify.NotifyMode.CheckEntry;
    }

    /// <summary>The panel is built only now: a new day may have brought another period, or another event.</summary>
    void InitializeAfterLoginCheck(DP_RESULT result)
    {
        // The answer to the day check can arrive after the scene has been destroyed.
        if (this.IsDestroyedWithAssert())
            return;
        DataManager.quest.updateMap();
        _panelNotify = PanelNotify.Create(_nullPanelNotify);
        _panelNotify?.Initialize(Object, _nullDrama, _mapCommon.GetCommonMenu());
        // The update notice is raised, yet the panel is still built below, so the scene has a
        // state and its cover can be lifted.
        if (result == DP_RESULT.ERR_MASTER_NEEDUPDATE)
        {
            _panelNotify?.notifyMode = PanelNotify.NotifyMode.MasterDataUpdate;
            _panelNotify?.showUpdateMasterData(false);
        }
        _panelNewRaid.Initialize(this, _resourceManager, _mapTexManager, _statusCheck, _mapCommon);
        InitializeState();
        PlayRaidAreaBgm();
    }

    /// <summary>
    /// Decides where the player lands. With a helper already selected, a stored raging boss comes
    /// first, then a stored boss quest. Otherwise, or if neither is stored, the quest with
    /// lastQuestID is looked up, and the remembered list opens when that finds nothing.
    /// </summary>
    void InitializeState()
    {
        var (chosen, isPending) = (DataManager.newRaid._client._selectedData, PanelHelperSelect._isHelperSelected);
        if (isPending && chosen.AngerQuestInfo is { } boss)
            CallSelectAngerBossQuest(boss);
        else if (((isPending ? chosen.BossQuestDigest : null) ?? DataManager.quest.getDigestProgress(Client.lastQuestID)) is { } quest)
            CallSelectQuest(quest);
        else
            ChangeState(State.QuestSelect, RememberedList);
    }

    static StateParam ParamOf(QuestDigest quest) => new(quest.IsNewRaidBoss() ? QuestListType.BossList : QuestListType.NormalList, quest);

    void ChangeState(State state, StateParam param)
    {
        if (state == _currentState)
            return;
        // Set before the fade ends, so a repeated call for the same state is dropped at once. If a
        // transition is already running, as when the scene is entered, the screens are swapped
        // without starting another.
        _currentState = state;
        if (SequenceManager.IsTransitionStateNone())
            SequenceManager.StartTransition(TransitionType.FadeWait, () => SetState(state, param));
        else
            SetState(state, param);
    }

    void SetState(State state, StateParam param)
    {
        _transition = true;
        SetMapCommonObjects(state);
        _panelNewRaid.Object.Active = state == State.QuestSelect;
        if (state == State.QuestSelect)
        {
            // Destroying the helper screen makes the next selection start with a new one.
            _questPanels.DestroyAll();
            Client.ResetQuestData(back: true);
            _panelNewRaid.StartCreate(param.SelectListType == QuestListType.BossList ? PanelNewRaid.ListMode.BossList : PanelNewRaid.ListMode.EventList);
            return;
        }
        if (param.SelectRaidInfo is { } boss)
            _questPanels.SetHelperSelect(boss, Answered(() => StartExecAngerBossQuest(boss)));
        else
            _questPanels.SetHelperSelect(param.SelectQuestDigest!, Answered(() => ExecQuestRequest(param.SelectQuestDigest!)));
        _mapCommon.CloseWindow();

        // Turns two outcomes into one callback: yes runs the given start, no goes back to the
        // list.
        Action<bool> Answered(Action start) => starts => (starts ? start : Back)();
    }

    void SetMapCommonObjects(State state)
    {
        _mapCommon.CloseCommonMenu();
        _mapCommon.SetHomeSideButtonActive(false, false, false, false, false);
        // In the list state GameInfo, EventBanner_Town and ExpUp are shown and the other four
        // hidden. In the helper state the type test still matches, but the state test fails, so
        // the seven are hidden.
        foreach (var part in new[] { ButtonBack, EventBanner_HomeV1, EventBanner_HomeV3, EventBanner_Area, GameInfo, EventBanner_Town, ExpUp })
            _mapCommon.SetObjectActive(part, state == State.QuestSelect && part is GameInfo or EventBanner_Town or ExpUp);
    }

    void Back()
    {
        // A cancel during a fade is ignored, so the screens are not swapped in the middle of it.
        if (SequenceManager.IsTransitionStateNone())
            ChangeState(State.QuestSelect, RememberedList);
    }

    void StartExecQuest(QuestDigest quest)
    {
        // The list is worked out before the request, so a refusal brings the player back to the
        // one the quest came from.
        var refused = Refused(ParamOf(quest).SelectListType);
        if (quest.IsNewRaidBoss())
            MapCommonUtil.ExecNewRaidBossQuestRequest(quest, DataManager.battle.partyIdx, DecreaseAP, refused);
        else
            MapCommonUtil.ExecQuestRequest(quest.type, quest.quest_id, DataManager.battle.partyIdx, DecreaseAP, refused);
    }

    void StartExecAngerBossQuest(NewRaidQuestInfo boss)
    {
        if (_isQuestRequest)
            return;
        (_isQuestRequest, Client.selectedQuestDigest) = (true, null);
        // The digest was set to null above, so that an earlier quest is not taken for the one
        // being played.
        MapCommonUtil.ExecNewRaidAngerBossQuestRequest(boss.boss_id, DataManager.battle.partyIdx, DecreaseAP, Refused(QuestListType.BossList));
    }

    /// <summary>
    /// Makes the callback for a failed request; the result code is ignored. A quest started without
    /// a helper is still in QuestSelect, so the ChangeState at the end does nothing and releasing
    /// the flag is what lets the player try again.
    /// </summary>
    Action<bool> Refused(QuestListType list) => _ =>
    {
        if (this.IsDestroyedWithAssert())
            return;
        _questPanels.DismissPartySelect();
        _questPanels.CancelHelperMode();
        _isQuestRequest = false;
        DataManager.newRaid.ResetRaidInfoListUpdateTime();
        ChangeState(State.QuestSelect, new(list));
    };

    void DecreaseAP()
    {
        // PanelNewRaidQuestResult.StartCheck looks for this mark after the battle; without it the
        // results would be skipped. The jump waits for the AP display to finish.
        DataManager.newRaid._record.NewRaidAreaBattle = true;
        _mapCommon.DecleaseAP(_ => MapCommonUtil.JumpToBattleAndDrama());
    }

    /// <summary>From the status check, which has refilled the AP.</summary>
    void OnTouchQuest(QuestDigest quest) => _panelNewRaid.SelectQuestFromRecovered(quest);
}
