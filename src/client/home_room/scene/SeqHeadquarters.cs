/*
 * Decides what the home scene is doing at any moment and which requests it accepts. OnCreate ties
 * each state to its work, OnFrame drives the current one, and the save routine begun in OnStart
 * runs beside them. Callers ask through the Go and Exec methods, which store what the next state
 * needs in a field and then switch, because the routines take no arguments. Exec methods that
 * return a bool refuse when the scene is busy, and then change nothing. Present mode is a flag
 * across states, not a state of its own.
 */
using static Veylorn.HeadquartersManager;

namespace Veylorn;

/// <summary>The scene of the home room. It knows what goes on in it; the work is the manager's.</summary>
public sealed partial class SeqHeadquarters : Qor.SceneSingleton<SeqHeadquarters>, ISavesAtEnd
{
    /// <summary>
    /// Free is polled every frame, Error has nothing registered, and each other state runs a
    /// coroutine. A new state needs its entry in RegistStateMachine as well.
    /// </summary>
    public enum State : byte
    {
        Init, Free, Beloved, ItemPresent, MemberChange, Talk2, UniverseDialog, BelovedDialog, TutorialDialog, DateChanged, MoveRoom, SelectRoomChara, End, Error,
    }

    [Ui] SceneObject _nullCommonDialog;

    readonly Qor.StateMachine<State> _stateMachine = new(State.Init);
    bool _presentMode, _gotoQuest;
    int _indexBelovedAction, _indexItemAction, _moveRoomNo;
    int[] _charaList = [];
    /// <summary>
    /// A date without a time of day, set when the Init state begins.
    /// </summary>
    DateTime _inTime;

    public SceneObject NullCommonDialog => _nullCommonDialog;

    /// <summary>The residents show the presents that they wish for, in place of their hearts.</summary>
    public bool PresentMode => _presentMode;

    static HeadquartersManager Manager => HeadquartersManager.Instance!;
    static bool IsInMainRoom => InteriorManager.Instance is { IsMainRoom: true };

    public bool IsFreeState() => _stateMachine.Current == State.Free;
    public bool IsTalk2State() => _stateMachine.Current == State.Talk2;
    public bool IsItemPresentState() => _stateMachine.Current == State.ItemPresent;

    /// <summary>Nothing goes on that a touch would disturb.</summary>
    public bool IsIdle => IsFreeState() || IsTalk2State();

    /// <summary>
    /// Stricter than PresentMode, which is the bare flag: this also asks for the main room, an idle
    /// state and the Normal mode.
    /// </summary>
    public bool IsPresentMode() => IsInMainRoom && IsIdle && _presentMode && Manager.GetNowModeHeadquarters() == ModeHeadquarters.Normal;
    public bool CanGotoHome() => IsIdle && IsRoomInView;
    public bool CanCharaAction() => (IsIdle || _stateMachine.Current == State.Beloved) && IsRoomInView;
    public static bool HasBelovedAction(int cid) => DataManager.headquarters.HasBelovedAction(cid);

    static bool IsRoomInView => !Manager.IsDisplayWindow() && Manager.GetNowModeHeadquarters() == ModeHeadquarters.Normal;

    public void GoMoveRoom(int roomNo)
    {
        _moveRoomNo = roomNo;
        _stateMachine.Next(State.MoveRoom);
    }

    public void GoSelectRoomCharaLoad(int[] charaList)
    {
        _charaList = charaList;
        _stateMachine.Next(State.SelectRoomChara);
    }

    public void GoFreeState() => _stateMachine.Next(State.Free);
    public void ExecEnd() => _stateMachine.Next(State.End);

    /// <summary>Leaves for the map with the home fetched anew, since it is not what the server holds.</summary>
    public void ErrorForceEnd()
    {
        (_gotoQuest, DataManager.headquarters.UpdateRequest) = (false, true);
        ExecEnd();
    }

    public bool ExecBelovedAction(int index)
    {
        // Free alone will do here: unlike the dialogs and presents, this does not break off a
        // Talk2 dialogue.
        if (!IsInMainRoom || !IsFreeState())
            return false;
        _indexBelovedAction = index;
        return Interrupt(State.Beloved);
    }

    public bool ExecItemPresentAction(int index)
    {
        if (!IsPresentMode())
            return false;
        _indexItemAction = index;
        return Interrupt(State.ItemPresent);
    }

    public bool ExecUniverseDialog() => Interrupt(State.UniverseDialog);
    public bool ExecBelovedDialog() => Interrupt(State.BelovedDialog);
    public bool ExecTutorialDialog() => Interrupt(State.TutorialDialog);

    public void ChangePresentMode()
    {
        if (!IsInMainRoom || !IsIdle)
            return;
        // No state is chosen here. Once Talk2Routine has ended, ThenFree leads to Free by itself.
        if (IsTalk2State())
            Manager.ForceExitTalk2();
        _presentMode = !_presentMode;
        // Running small talk is ended once; UpdateFree draws no more of it while the flag stands.
        if (_presentMode)
            Manager.Charas.EndTalk1Charas();
        Manager.ShowCharaIcons();
    }

    /// <summary>
    /// Has no test for an idle state, because MoveRoomRoutine calls it when the state is already
    /// MoveRoom and ChangePresentMode would do nothing.
    /// </summary>
    public void FinishPresentMode()
    {
        if (!_presentMode)
            return;
        _presentMode = false;
        Manager.ShowCharaIcons();
    }

    /// <summary>Sends the player home when the day has turned since the scene began.</summary>
    public bool CheckDate()
    {
        // Only dates are compared, not hours passed: a player who came at 23:50 is sent off at
        // 00:05, one who came at 00:05 may stay until midnight.
        if (Today == _inTime)
            return false;
        _stateMachine.Next(State.DateChanged);
        return true;
    }

    static DateTime Today => DataManager.Clock.GetLocalNow().Date;

    protected override void OnCreate()
    {
        base.OnCreate();
        RegistStateMachine();
    }

    protected override void OnStart() => StartRoutine(SaveWhileFurnishingRoutine());

    protected override void OnFrame() => _stateMachine.Update();

    /// <summary>
    /// The table holds functions, not running routines, so each entry into a state can get a fresh
    /// enumerator, and the lambdas look up Manager only when they are called.
    /// </summary>
    void RegistStateMachine()
    {
        _stateMachine.Register(State.Free, update: UpdateFree);
        (State State, Func<IEnumerator> Routine)[] routines =
        [
            (State.Init, InitRoutine),
            (State.Beloved, BelovedRoutine),
            (State.ItemPresent, ItemPresentRoutine),
            (State.MemberChange, () => ThenFree(Manager.HeadquartersMemberChangeRoutine())),
            (State.Talk2, () => ThenFree(Manager.Charas.Talk2Routine())),
            (State.UniverseDialog, UniverseDialogRoutine),
            (State.BelovedDialog, () => ThenFree(Manager.BelovedDialogRoutine())),
            (State.TutorialDialog, () => ThenFree(Manager.OpenTutorialDialogRoutine())),
            (State.DateChanged, DateChangedRoutine),
            (State.MoveRoom, MoveRoomRoutine),
            (State.SelectRoomChara, SelectRoomCharaRoutine),
            (State.End, EndRoutine),
        ];
        foreach (var (state, routine) in routines)
            _stateMachine.RegisterCoroutine(state, routine);
    }

    void UpdateFree()
    {
        if (!_presentMode)
            Manager.Charas.Talk1EventLot();
    }

    /// <summary>A dialogue gives way to the player; anything else is waited for.</summary>
    bool Interrupt(State next)
    {
        // False tells the caller that the request was dropped; it is not kept for later.
        if (!IsIdle)
            return false;
        if (IsTalk2State())
            Manager.ForceExitTalk2();
        _stateMachine.Next(next);
        return true;
    }

    /// <summary>
    /// For routines of the manager and the residents, which do not choose a state themselves;
    /// without this the scene would not return to Free after them.
    /// </summary>
    IEnumerator ThenFree(IEnumerator routine)
    {
        yield return routine;
        GoFreeState();
    }
}
