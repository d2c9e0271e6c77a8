using static Veylorn.daTower;
using static Veylorn.TowerViews;

namespace Veylorn;

/// <summary>The tower's screen within the third map: its plates, the column of floors and the floor's window.</summary>
public sealed partial class PanelTower : Component
{
    public enum State
    {
        None, Connecting, Loading, Start_Init, Start_WaitNotify, Start_Tutorial, FirstVisit_Init, FirstVisit_Dialog, Normal_Init,
        QuestClear_Init, QuestClear_WaitClearEffect, QuestClear_WaitGetQuestReward,
        FloorClear_Init, FloorClear_WaitClearEffect, FloorClear_WaitGetQuestReward, FloorClear_WaitPreQuestDark, FloorClear_WaitFloorEffect,
        FloorClear_WaitGetFloorReward, FloorClear_CloseFloor, FloorClear_WaitToFloorUp, FloorClear_FloorUp,
        Complete_Init, Complete_WaitClearEffect, Complete_WaitGetQuestReward, Complete_WaitPreQuestDark,
        Complete_WaitGetFloorReward, Complete_CloseFloor, Complete_WaitToFloorUp, Complete_FinishEffect, Complete_ResetWindow,
        Skip_Connecting, Skip_Init, Skip_WaitStartAction, Skip_WaitAction, Skip_WaitRewardShow, Skip_RewardDialog,
        ReleasedHardStart, ReleasedHard, ReleasedHardButton, CheckPoint, WaitForPoint, WaitPoint, CheckSomeDialog, WaitDialog, Wait,
    }

    [Ui] SceneObject _touchFilter, _nullFloor, _nullCutIn, _nullCommonDialog;
    [Ui] Button _exitButton;
    [Ui] Label _exitButtonLabel;
    [Ui] TowerChallengeList _challengeList;
    [Ui] PanelTower3DBG _panel3DBg;
    [Ui] CardResourceManager _resourceManager;

    SceneObject _owner;
    PanelNotify? _panelNotify;
    TowerMaster _towerMaster;
    TowerType _towerType;
    TowerFloor? _floor;
    MapTextureManager? _mapTexManager;
    State _state;
    PanelTower3DBG.AnimMode _start3DBgMode;

    static daTower Store => DataManager.tower;
    static TowerPlayerInfo Progress => Store.player!;
    static PlayerInfo Player => DataManager.user.player!;
    static int Now => DataManager.getServerTime();
    static BgmPlayer Music => SoundManager.GetBgmPlayer();

    bool IsFloorShown => _floor?.IsDispFloor() == true;
    bool AreNoticesIdle => _panelNotify is null or { notifyMode: PanelNotify.NotifyMode.None };

    public static PanelTower? Create(SceneObject parent) => Resources.Instantiate<PanelTower>("2D/Prefab/Tower/Panel_Tower", parent);

    public bool IsStateWait() => _state == State.Wait;
    public bool IsSpDramaWait() => _state == State.Start_WaitNotify;

    /// <param name="first">The player has just joined the season.</param>
    public void Initialize(SceneObject owner, PanelNotify? panelNotify, TowerMaster? towerMaster, bool first)
    {
        (_owner, _panelNotify, _towerType, _mapTexManager) = (owner, panelNotify, Store.NowTowerType, MapTextureManager.Find());
        ChangeState(State.Connecting);
        Request(DataManager.accessor.StartTower, result =>
        {
            if (result == DP_RESULT.OK && towerMaster is not null && Store.player is not null)
            {
                _towerMaster = towerMaster;
                Load(first);
                return;
            }
            if (result == DP_RESULT.OK)
                DebugUtils.LogError(TowerName + "のユーザーデータがありません");
            SequenceManager.FinishTransition();
            SequenceManager.SetErrorWindow(_ => ExitTower(), TowerMessage.GetTowerSomeErrorGoHome(), "OK");
        });
    }

    protected override void OnFrame()
    {
        if (SequenceManager.PollBackButton() && IsValidAndroidBackKey() && SequenceManager.PollBackButton(this))
            OnTapBack();
    }

    bool IsValidAndroidBackKey() => _exitButton.IsLive && !_touchFilter.Active && IsStateWait() && !IsFloorShown && !IsOpenSomeDialog() && AreNoticesIdle;

    void Load(bool first)
    {
        ChangeState(State.Loading);
        SetTouchFilter(true);
        var result = Store._towerResultInfo;
        if ((result?.PreResultTowerUser ?? Progress) is var initial && initial.IsThroughBattleResult(_towerType))
            initial.ResetByIrregularQuest(_towerType);
        Store.NowTowerId = _towerMaster.tower_id;
        NotePosition();
        if (!IsDramaDue())
            Store.PlayTowerBgm();
        LoadTowerIconTextures();
        CreatePlates();
        _start3DBgMode = GetStart3DBgMode(first, result);
        _panel3DBg.Initialize(_towerType, _start3DBgMode);
        StartRoutine(Run(first ? Start()
            : result?.IsClearSummit() == true ? Complete(result)
            : result?.IsFloorClear() == true ? FloorClear(result)
            : result?.IsQuestClear() == true ? QuestClear(result)
            : IsNeedShotFirstVisit() ? FirstVisit()
            : Normal()));
    }

    /// <summary>The tower's own story brings its own music.</summary>
    static bool IsDramaDue() => DataManager.spdrama.masterData is { } dramas
        && dramas.GetSpDramaDataList(SpDramaData.Trigger.Tower).Count > 0 && !dramas.IsRead(SpDramaData.Trigger.Tower);

    void NotePosition() => (Store.NowFloorNo, Store.NextQuestNo) = (Progress.GetFloor(_towerType), Progress.GetQuest(_towerType));

    void LoadTowerIconTextures() => _mapTexManager?.CreateTowerIconTextures(
        Enumerable.Range(0, _towerMaster.GetFloorNum(_towerType)).SelectMany(floor => Store.GetFloorMaster(_towerMaster, _towerType, floor)?.quest_list ?? [])
            .Where(quest => quest.IsAddBossMark()).Select(quest => quest.icon),
        [DefaultTowerQuestIconName, DefaultTowerExQuestIconName]);

    IEnumerator Run(IEnumerator opening)
    {
        yield return opening;
        if (_state == State.Complete_ResetWindow)
            yield break;
        yield return CheckPoint();
        CheckSomeDialog();
    }

    IEnumerator Start()
    {
        Open(State.Start_Init);
        yield return Until(State.Start_WaitNotify, () => AreNoticesIdle);
        PlayTweens(forward: true);
        if (LocalSettings.GetInt(TowerFirstTutorialReadPrefsName) <= 0)
        {
            CreateTutorialDialog();
            yield return Until(State.Start_Tutorial, () => !_multipleTutorialDialog);
            Remember(TowerFirstTutorialReadPrefsName, 1);
        }
        _panel3DBg.PlayAnimation(_start3DBgMode);
    }

    bool IsNeedShotFirstVisit() => _towerType == TowerType.Hard && LocalSettings.GetInt(GetTowerFirstVisitReadPrefsName(_towerType)) <= 0;

    IEnumerator FirstVisit()
    {
        Open(State.FirstVisit_Init);
        PlayTweens(forward: true);
        TowerMessage.GetFirstVisit(out var title, out var message);
        Tell(message, null, title);
        yield return Until(State.FirstVisit_Dialog, () => !_commonDialog);
        Remember(GetTowerFirstVisitReadPrefsName(_towerType), 1);
        _panel3DBg.PlayAnimation(_start3DBgMode);
    }

    IEnumerator Normal()
    {
        Open(State.Normal_Init);
        PlayTweens(forward: true);
        if (Store.NowTowerDispMode == TowerDispMode.Floor)
            CreateFloor().BringIn(Progress, skip: true);
        _panel3DBg.PlayAnimation(_start3DBgMode);
        yield break;
    }

    /// <param name="shown">A result whose progress from before the battle the column begins with.</param>
    void Open(State state, TowerResultInfo? shown = null)
    {
        ChangeState(state);
        _challengeList.CreateQuests(shown?.PreResultTowerUser ?? Progress, shown?.NewResultTowerUser);
        UpdateOpenTowerDisp();
        SequenceManager.FinishTransition();
    }

    void CheckSomeDialog()
    {
        ChangeState(State.CheckSomeDialog);
        string title, message;
        if (LocalSettings.GetInt(NewSeasonDialogPrefsName, -1) != Store.NowTowerId)
        {
            TowerMessage.GetRestartNotify(out title, out message);
            TellThenWait(() =>
            {
                LocalSettings.Set(PlayerPrefNewTowerHelp, 1);
                Remember(NewSeasonDialogPrefsName, Store.NowTowerId);
            });
        }
        else if (Store.IsCompleted)
        {
            TowerMessage.GetCompleteRetry(out title, out message, _towerMaster.GetLowestFloor(_towerType), _towerType);
            TellThenWait(() => Store.IsCompleted = false);
        }
        else if (Store.GetTowerMasterNow() is not null && !IsSeasonCurrent)
            CreateSeazonEndDialog(TowerMessage.DialogMode.Normal);
        ChangeState(_commonDialog ? State.WaitDialog : State.Wait);

        void TellThenWait(Action read) => Tell(message, () =>
        {
            read();
            ChangeState(State.Wait);
        }, title);
    }

    void ChangeState(State state)
    {
        _state = state;
        if (state is not (State.WaitDialog or State.Wait))
            return;
        Store.IsTowerBattleBack = Store.IsQuestRewardJump = Store.IsFloorRewardJump = false;
        Store._towerResultInfo = null;
        SetTouchFilter(state != State.Wait);
    }

    Wait Until(State state, Func<bool> isOver)
    {
        ChangeState(state);
        return Wait.For(isOver);
    }

    Wait Pause(State state, float seconds)
    {
        ChangeState(state);
        return Wait.Seconds(seconds);
    }

    void SetTouchFilter(bool active) => _touchFilter.Active = active;

    static void Remember(string key, int value)
    {
        LocalSettings.Set(key, value);
        LocalSettings.Save();
    }

    TowerFloor CreateFloor()
    {
        if (!_floor)
            _floor = Create<TowerFloor>("TowerFloor", _nullFloor);
        _floor.Initialize(Object, _resourceManager, _mapTexManager, _towerMaster, _towerType);
        return _floor;
    }

    void SwitchTower(TowerType towerType)
    {
        if (towerType == _towerType)
            return;
        Sfx.Play("SE_FIX");
        Store.NowTowerType = towerType;
        Reload(TransitionType.FadeWait);
    }

    static void Reload(TransitionType transition)
    {
        Store.NowTowerDispMode = TowerDispMode.Top;
        SequenceManager.ChangeSequence("V3Map", transition);
    }

    void OnTapBack()
    {
        Sfx.Play("SE_FIX");
        ExitTower();
    }

    void ExitTower()
    {
        _exitButton.Object.Active = false;
        _owner.Send("ExitTower");
    }
}
