/*
 * Runs the sortie scene as a state machine whose states are coroutines that hand over through
 * context.Change. OnStart begins with StateInitializeWait, which fetches the player's data, or
 * with the result after a visit to the rewards. StatePreCompute draws the outcome, and the way
 * then leads past an optional drama to StateEntrance, StatePartyConfirm and StateBattle, whose
 * result leads back to StatePreCompute. The outcome lies in SortieTemporary.Instance, which all
 * states share. A refused fetch or entry goes through GiveUp, which shows an error and parks the
 * machine in StateEnd.
 */
using ORVO;
using Context = ORVO.FSM<Veylorn.SeqSortie>.Context;

namespace Veylorn;

/// <summary>The scene of the sortie, in which all of the player's characters set out at once. A play is drawn first, and only shown afterwards.</summary>
public sealed partial class SeqSortie : Component
{
    public const string PathCommonPanel = "2D/Prefab/Sortie/Panel_Sortie", PathEntrancePanel = "2D/Prefab/Sortie/Panel_SortieEntrance";
    public const string PathPartyConfirmPanel = "2D/Prefab/Sortie/Panel_SortiePartyConfirm";
    const string FieldMusic = "BGM_FIELD_SYUTSUGEKI";

    [Ui] Camera _uiCamera;
    [Ui] SceneObject _root3D, _nullMain, _nullCommonDialog, _nullCommonPanel;

    PanelSortie _panelSortie = null!;
    SortieInfo? _sortieInfo;
    FSM<SeqSortie>? _fsm;
    SpDramaData? _spDrama;
    /// <summary>
    /// True only when the reward scene takes over; OnDestroy then leaves the outcome alone, so that
    /// the returning scene can show it.
    /// </summary>
    bool _isNotDestroyTemporary;

    /// <summary>
    /// Static, so that it outlives the change of scene. OnStart reads it once and clears it.
    /// </summary>
    public static bool isBackFromReward { get; set; }

    static SortieTemporary Outcome => SortieTemporary.Instance;
    static ResponseSortiePlayData PlayData => DataManager.sortie.playData ?? new();
    /// <summary>
    /// Looked up anew at each access with the current server time, so two reads may give different
    /// sorties.
    /// </summary>
    static SortieInfo? OpenSortie => DataManager.sortie.GetOpeningSortieInfo(DataManager.getServerTime());

    protected override void OnStart()
    {
        _panelSortie = CreatePanel<PanelSortie>(_nullCommonPanel, PathCommonPanel);
        _panelSortie.Object.Name = PanelSortie.ObjectName;
        _panelSortie.Initialize(_nullCommonDialog);
        _panelSortie.SetHomeButtonCallback(ReturnToHome);
        // The flag alone isn't enough: without a kept result there is nothing to show, and the
        // scene starts from the beginning.
        var showsResult = isBackFromReward && Outcome.result is not null;
        isBackFromReward = false;
        (_fsm = new(this)).Run(showsResult ? StateResultIdle : StateInitializeWait);
    }

    protected override void OnDestroy()
    {
        if (!_isNotDestroyTemporary)
            SortieTemporary.Destroy();
    }

    static void ReturnToHome() => SequenceManager.ChangeSequence("Map");

    static T CreatePanel<T>(SceneObject parent, string path) where T : Component => Resources.Instantiate<T>(path, parent)!;

    /// <summary>The screen stays covered until the next one is there.</summary>
    static IEnumerator FadeOutAndDestroy(Component panel)
    {
        yield return SequenceManager.Covered();
        panel.Object.Destroy();
        // Waits until the panel really tests as gone, so that the next screen is not built beside
        // the old one.
        yield return Wait.For(() => !panel);
    }

    /// <summary>
    /// The window's button leads home, while StateEnd keeps the machine still until then. Callers
    /// must leave their coroutine afterwards, since the state has already been changed here.
    /// </summary>
    static void GiveUp(Context context, string logLine, DP_RESULT result)
    {
        DebugUtils.LogWarning(logLine + result);
        SequenceManager.ShowProgressIcon(false);
        SequenceManager.SetErrorWindow(_ => ReturnToHome(), MapCommonUtil.WithCode(result switch
        {
            DP_RESULT.ERR_SORTIE_EVENT_CLOSED or DP_RESULT.ERR_SORTIE_EVENT_ALREADY_FINISHED => "「絆之大出擊」的開放期間\n已結束。",
            DP_RESULT.ERR_SORTIE_REMAINING_PLAY_COUNT_ZERO => "今天的出擊次數已用完。",
            DP_RESULT.ERR_USER_NOT_ENOUGH_STAMINA => "出擊所需的AP不足。",
            _ => "無法進行「絆之大出擊」。",
        }, result), "OK");
        context.Change(StateEnd);
    }

    IEnumerator StateInitializeWait(Context context)
    {
        // Null stands for no answer yet, so an error ends the wait just as a success does.
        DP_RESULT? result = null;
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.GetUserSortiePlayData(answer => result = answer);
        yield return Wait.For(() => result is not null);
        if (result != DP_RESULT.OK)
        {
            GiveUp(context, "playdata 通信エラー:", result!.Value);
            yield break;
        }
        Outcome.SetMasterData(OpenSortie, OpenSortie?.currentTheme);
        // Without this reset the next wait would end at once on the OK of the first request.
        result = null;
        DataManager.accessor.getUserPlayedProgress(answer => result = answer);
        yield return Wait.For(() => result is not null);
        context.Change(StatePreCompute);
    }

    IEnumerator StatePreCompute(Context context)
    {
        SequenceManager.ShowProgressIcon(false);
        _xwrMember = ComputeOutcome();
        // Each member adds 0.0001 to a rate of 1, up to 1000 members: 250 give 1.025, and 1500
        // give 1.1 just as 1000 do. The cast to float keeps the division from dropping the
        // fraction.
        _xwrBonusRate = (float)Math.Min(_xwrMember, UtilSortie.XwrBonusRateMaxMemberNum) / UtilSortie.XwRBonusRateCoefficient + 1;
        yield return null;
        context.Change(TakeDrama(SpDramaData.Trigger.SortieTutorial) ? StateOpeningDrama : StateEntrance);
    }

    /// <summary>
    /// Takes the first drama for the trigger and marks it as read right away, before it plays.
    /// Without master data or a matching drama it returns false, and the caller skips the drama
    /// state.
    /// </summary>
    bool TakeDrama(SpDramaData.Trigger trigger)
    {
        var dramas = DataManager.spdrama.masterData;
        _spDrama = dramas?.GetSpDramaDataList(trigger).FirstOrDefault();
        if (_spDrama is not null)
            dramas!.AddReadIDList(_spDrama.drama_id);
        return _spDrama is not null;
    }

    /// <summary>
    /// Needs a drama set by TakeDrama. It stops the music and doesn't restart it: StateEventDrama
    /// does so itself, and StateOpeningDrama leaves it to StateEntrance.
    /// </summary>
    IEnumerator PlayDrama()
    {
        SoundManager.GetBgmPlayer().Stop();
        _panelSortie.PlayDrama(_spDrama!.drama_id, isForbiddenSkip: false);
        yield return Wait.For(() => _panelSortie.isDoneDrama);
        // The screen is covered before the drama closes, so the scene behind it doesn't show in
        // between.
        yield return SequenceManager.Covered();
        _panelSortie.CloseDrama();
        _spDrama = null;
    }

    IEnumerator StateOpeningDrama(Context context)
    {
        yield return PlayDrama();
        context.Change(StateEntrance);
    }

    IEnumerator StateEventDrama(Context context)
    {
        yield return PlayDrama();
        SoundManager.GetBgmPlayer().Play(FieldMusic);
        context.Change(StatePartyConfirm);
    }

    IEnumerator StateEntrance(Context context)
    {
        SoundManager.GetBgmPlayer().Play(FieldMusic);
        var (entrance, starts) = (CreatePanel<PanelSortieEntrance>(_nullMain, PathEntrancePanel), false);
        // The outcome was drawn for the sortie that was open on arrival; one that has begun since needs a new visit.
        _sortieInfo = OpenSortie?.sortie_id == Outcome.sortieInfo?.sortie_id ? OpenSortie : null;
        entrance.Initialize(
            () => starts = true, _sortieInfo, PlayData.playable, PlayData.max_damage, (SortieEvaluation)PlayData.max_rank, PlayData.next_border, _xwrMember, _xwrBonusRate);
        entrance.SetBackHomeCallback(ReturnToHome);
        _panelSortie.SetActiveHomeButton(true);
        _panelSortie.SetActiveCommonEdge(false);
        _panelSortie.SetActiveCommonAccessBar(true);
        // A start pressed while the tutorial dialog is open takes effect only once the dialog has
        // closed.
        yield return Wait.For(() => starts && !entrance.IsShowTutorialDialog);
        yield return FadeOutAndDestroy(entrance);
        _panelSortie.SetActiveHomeButton(false);
        _panelSortie.SetActiveCommonAccessBar(false);
        context.Change(TakeDrama(SpDramaData.Trigger.SortieEvent) ? StateEventDrama : StatePartyConfirm);
    }

    IEnumerator StatePartyConfirm(Context context)
    {
        // After a step back to the entrance an earlier preload may still be running. It is stopped
        // before a new one starts, and the flag is cleared because the stopped routine no longer
        // can.
        StopRoutine(nameof(BattleResourceLoadCoroutine));
        _isLoadingBattleResource = false;
        // Without a play left no battle can follow, so nothing is loaded for one.
        if (PlayData.playable >= 1)
            StartRoutine(BattleResourceLoadCoroutine(Outcome.attendCharaList, Outcome.cutinOrderList, Outcome.chainNum));
        var (starts, goesBack) = (false, false);
        _panelSortie.SetBackButtonCallback(() => goesBack = true);
        _panelSortie.SetActiveCommonEdge(true);
        var confirm = CreatePanel<PanelSortiePartyConfirm>(_nullMain, PathPartyConfirmPanel);
        confirm.Initialize(() =>
        {
            starts = true;
            SequenceManager.ShowProgressIcon(true);
        }, Outcome.attendCharaList, _sortieInfo, Outcome.themeSetting, _panelSortie.panelCommonEdge, _uiCamera, _xwrBonusRate, _root3D);
        confirm.SetBackHomeCallback(ReturnToHome);
        confirm.SetBackCallback(() => goesBack = true);
        _panelSortie.RegisterCommonEdgeReceiver(confirm.Object);
        _panelSortie.SetActiveSwitchState(true);
        SequenceManager.FinishTransition();

        // If both are set by the time this wakes, starting wins, since it is tested first here and
        // in the final choice of state.
        yield return Wait.For(() => starts || goesBack);
        if (starts)
            yield return SubStateDataEntry(context);
        // A failed entry has already changed the state through GiveUp; going on would change it a
        // second time.
        if (!context.IsActive)
            yield break;
        yield return FadeOutAndDestroy(confirm);
        _panelSortie.SetActiveSwitchState(false);
        _panelSortie.SetActiveCommonAccessBar(false);
        _panelSortie.SetActiveCommonEdge(false);
        // Stays on from here into StateBattle, which hides it when its resources are ready.
        SequenceManager.ShowLoadingIcon(starts);
        context.Change(starts ? StateBattle : StateEntrance);
    }

    /// <summary>
    /// Enters the play with the server and waits until the AP display has finished. Runs inside
    /// StatePartyConfirm, which decides the next state; only a failure changes the state here.
    /// </summary>
    IEnumerator SubStateDataEntry(Context context)
    {
        DP_RESULT? result = null;
        // One callback sets both values, so the entry is in place when the wait ends.
        DataManager.accessor.EntrySortie((answer, entry) => (result, Outcome.result) = (answer, entry), _sortieInfo!.sortie_id, Outcome.totalDamage);
        yield return Wait.For(() => result is not null);
        // An OK without an entry counts as a failure too, because the result screens read the
        // entry without a null check.
        if (result != DP_RESULT.OK || Outcome.result is null)
        {
            GiveUp(context, "entry 通信エラー:", result == DP_RESULT.OK ? DP_RESULT.ERR_SORTIE_NOT_FOUND_ENTRY : result!.Value);
            yield break;
        }
        var isPaid = false;
        _panelSortie.SetActiveCommonEdge(false);
        _panelSortie.DecleaseAP(() => isPaid = true);
        yield return Wait.For(() => isPaid);
    }

    /// <summary>
    /// Leaves the machine idle after an error or once the reward scene is called; the change of
    /// scene ends it.
    /// </summary>
    static IEnumerator StateEnd(Context context) => context.Idling();
}
