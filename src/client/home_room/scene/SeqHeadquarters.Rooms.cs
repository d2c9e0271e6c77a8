/*
 * Runs the scene's longer passages as coroutines: entering, changing rooms, swapping a room's
 * residents and leaving. The state machine starts one when its state begins, and each closes by
 * choosing the next state or by ending the manager. Entering and moving share BuildRoom, which
 * fetches the home's data if needed, then creates the room and after it the residents. The layout
 * is saved while its room still stands. Request turns a call that answers through a callback into
 * something a coroutine can wait for.
 */
using static Veylorn.HeadquartersManager;

namespace Veylorn;

// Coming, going from room to room, and leaving.
public sealed partial class SeqHeadquarters
{
    const float CharaFadeSeconds = 0.2f;

    IEnumerator InitRoutine()
    {
        var manager = Manager;
        _inTime = Today;
        DataManager.headquarters.belovedItem.MakeList();
        manager.InitVipMode();
        yield return manager.PlayDramaRoutine();
        manager.CreateHeadquarters3D();
        HeadquartersMainPanel.PreLoadMoveRoomEffectRequest();
        yield return BuildRoom(HeadquartersHome.MainRoomNo);
        manager.CreateMainPanel();
        // The answer is kept because the wait comes only after the shop panel is made, and is
        // skipped when nothing loads.
        var loadsEffect = manager.MainPanel.LoadMoveRoomEffectRequest();
        manager.SetRoomName(InteriorManager.Instance!.GetRoomName());
        manager.EnableMainPanelTouchBlock(true);
        manager.CreateShopPanel();
        if (loadsEffect)
            yield return manager.MainPanel.LoadMoveRoomEffectWaitRoutine();
        yield return Wait.For(manager.IsReadyCharas);
        // Drawn before the transition is finished, since a won draw moves the residents. The
        // result decides twice below: ordinary actions are not started, and the first state is
        // Talk2.
        var opensWithDialogue = DrawDialogue();
        yield return manager.GimmickSendSignalLoadEnd();

        SequenceManager.FinishTransition();
        // At least FadeOut, not exactly: a transition that is already further on must not leave
        // the routine waiting.
        yield return Wait.For(static () => SequenceManager.GetTransitionState() >= (int)LoadingTransition.TransitionState.FadeOut);
        SoundManager.GetBgmPlayer().Play(InteriorGimmickManager.BasicBGMName);
        yield return ReportLoadError();
        yield return manager.TutorialDialogRoutine();
        yield return manager.NobodyDialogRoutine();
        yield return manager.GimmickSendSignalMainRoomStart();

        manager.EnableMainPanelTouchBlock(false);
        manager.SetEnableMainPanelFullEffect(true);
        manager.ChangeMode(ModeHeadquarters.Normal);
        if (!opensWithDialogue)
            manager.Charas.StartActionCharas();
        _stateMachine.Next(opensWithDialogue ? State.Talk2 : State.Free);
    }

    IEnumerator MoveRoomRoutine()
    {
        var manager = Manager;
        FinishPresentMode();
        manager.ChangeMode(ModeHeadquarters.WaitMoveRoom);
        yield return Wait.For(manager.MainPanel.IsMoveRoomEffectLoop);
        // The layout is read from the standing room, so this has to come before DestroyRoom. A
        // refused save holds the move here until its dialog is answered.
        yield return InteriorDataSave();
        manager.HeadquartersDestroyMemberChangeRoutine();
        manager.DestroyRoom();
        AppInit.CleanupMemory();
        yield return BuildRoom(_moveRoomNo);
        _moveRoomNo = 0;
        manager.SetRoomName(InteriorManager.Instance!.GetRoomName());
        yield return Wait.For(manager.IsReadyCharas);
        yield return ReportLoadError();

        manager.Charas.StartActionCharas();
        if (IsInMainRoom)
            manager.SetEnableMainPanelFullEffect(true);
        yield return manager.GimmickSendSignalLoadEnd();
        manager.ChangeMode(ModeHeadquarters.Normal);
        yield return manager.GimmickSendSignalMainRoomStart();
        // A won draw moves the residents, so the test for the main room comes first and spares
        // other rooms the draw.
        _stateMachine.Next(IsInMainRoom && DrawDialogue() ? State.Talk2 : State.Free);
    }

    IEnumerator SelectRoomCharaRoutine()
    {
        var manager = Manager;
        SequenceManager.ShowProgressIcon(true);
        yield return manager.HeadquartersFadeOutRoutine(CharaFadeSeconds);
        manager.HeadquartersDestroyMemberChangeRoutine();
        // The new residents are built from _charaList; only then does the room take over that
        // array and the field start again with an empty one.
        yield return manager.CreateCharasCustomRoom(_charaList);
        yield return Wait.For(manager.IsReadyCharas);
        (InteriorManager.Instance!.CustomRoomCharaList, _charaList) = (_charaList, []);
        manager.Charas.StartActionCharas();
        yield return manager.HeadquartersFadeInRoutine(CharaFadeSeconds);
        SequenceManager.ShowProgressIcon(false);
        yield return InteriorDataSave();
        manager.ChangeMode(ModeHeadquarters.Normal);
        GoFreeState();
    }

    IEnumerator EndRoutine()
    {
        if (DataManager.headquarters.UpdateRequest)
            yield return Request(DataManager.accessor.GetHeadquartersUserData);
        yield return InteriorDataSave();
        // An earlier transition may still be running, as when a failed fetch leads here through
        // its dialog, and has to be over before ChangeSequence starts another.
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        if (_gotoQuest)
            SequenceManager.ChangeSequence("UniverseQuestArea", TransitionType.UniverseQuest_Enter);
        else
            SequenceManager.ChangeSequence("Map", TransitionType.Fade);
        yield return Wait.For(static () => SequenceManager.GetTransitionState() == (int)LoadingTransition.TransitionState.WaitTransition);
        Manager.End();
    }

    /// <summary>Waits for an answer behind the progress icon.</summary>
    public static IEnumerator Request(Action<Action<DP_RESULT>> send, Action<DP_RESULT>? answered = null)
    {
        // Null means unanswered, so any result ends the wait, even the enum's zero. The answer may
        // come at once or frames later.
        DP_RESULT? result = null;
        SequenceManager.ShowProgressIcon(true);
        send(answer => result = answer);
        yield return Wait.For(() => result is not null);
        SequenceManager.ShowProgressIcon(false);
        answered?.Invoke(result!.Value);
    }

    IEnumerator BuildRoom(int roomNo)
    {
        if (DataManager.headquarters.NeedUpdateUserData())
            yield return GetHeadquartersUserDataRoutine();
        HeadquartersCharaManager.PreLoadCharaModels();
        yield return Manager.CreateRoom(roomNo);
        yield return Manager.CreateCharas();
    }

    /// <summary>A refusal ends the state that has asked, and only the dialog leads on.</summary>
    IEnumerator GetHeadquartersUserDataRoutine()
    {
        var result = DP_RESULT.OK;
        yield return Request(DataManager.accessor.GetHeadquartersUserData, answer => result = answer);
        if (result == DP_RESULT.OK)
            yield break;
        SequenceManager.FinishTransition();
        Manager.CreateErrorDialog(result, ExecEnd);
        // No routine is registered for Error, so the scene rests there until the dialog calls
        // ExecEnd.
        _stateMachine.ReserveNext(State.Error);
        // Gives the reserved state its chance to take over; otherwise BuildRoom would go on to
        // create a room without the fetched data.
        yield return null;
    }

    static IEnumerator ReportLoadError()
    {
        if (InteriorManager.Instance is { IsLoadErrorDialog: true } room)
            yield return room.InteriorLoadErrorDialog();
    }

    /// <summary>Whoever waits to be touched has no mind to chat.</summary>
    static bool DrawDialogue()
    {
        if (Manager.HasAction() || !Manager.Charas.Talk2EventLot())
            return false;
        Manager.Charas.SetTalk2Position();
        return true;
    }
}
