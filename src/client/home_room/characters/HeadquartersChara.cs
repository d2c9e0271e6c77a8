/*
 * Runs one resident as a state machine whose states are mostly coroutines. Init ties the routines
 * to their states and enters LoadWait; once the model is loaded the resident rests in StartWait
 * until a call such as StartAction moves it on. In Stay it draws by lot whether to walk or make a
 * gesture, and both lead back to Stay, while a tap can break in with a gesture towards the camera.
 * The routines share _activeType and read it frame by frame to wait, count time or halt; Stop and
 * Move change it from outside.
 */
using System.Numerics;
using static Veylorn.HeadquartersManager;

namespace Veylorn;

/// <summary>A resident: stands, walks, talks, and answers the player's finger.</summary>
public sealed partial class HeadquartersChara : HeadquartersCharaModel
{
    public enum State : byte { Init, LoadWait, StartWait, Stay, Walk, Beloved, ItemPresent, Talk, Talk2, Listen, StayAction, TapAction, Temp }

    /// <summary>Without action the step that is begun is finished; a freeze halts in the middle of it.</summary>
    public enum ActiveType : byte { Free, NonAction, Freeze }

    [Ui] HeadquartersChara2DPos _chara2DPos;

    readonly Qor.StateMachine<State> _stateMachine = new(State.Init);
    HeadquartersParameter _param;
    HeadquartersCharaManager _manager;
    State _preState;
    ActiveType _activeType = ActiveType.NonAction;
    int _stopCount;
    bool _isEnablePointerClick = true;

    public int Cid { get; private set; }

    /// <summary>The place in the manager's list.</summary>
    public int Index { get; set; }

    static SeqHeadquarters Seq => SeqHeadquarters.Instance!;
    bool HasHeart => SeqHeadquarters.HasBelovedAction(Cid);
    MOTION IdleMotion => HasHeart ? MOTION.BelovedIdle : MOTION.Idle;

    public void Init(HeadquartersCharaManager manager, int cid, int index, int areaindex)
    {
        (_manager, _param, Cid, Index) = (manager, manager.Param, cid, index);
        ResetPosition(areaindex);
        SetDirection(Vector3.UnitZ);
        // The exit of StartWait turns NonAction into Free, whichever state comes next; until then
        // the routines that wait in UntilFree would not go on.
        _stateMachine.Register(State.StartWait, exit: () =>
        {
            _activeType = ActiveType.Free;
            ForceCrossFade(IdleMotion);
        });
        (State State, Func<IEnumerator> Routine)[] routines =
        [
            (State.LoadWait, LoadWaitRoutine), (State.Stay, StayRoutine), (State.Walk, WalkRoutine), (State.Talk, TalkRoutine), (State.Talk2, Talk2Routine),
            (State.StayAction, () => GestureRoutine(facesPlayer: false)), (State.TapAction, () => GestureRoutine(facesPlayer: true)),
            (State.Beloved, BelovedRoutine), (State.ItemPresent, ItemPresentRoutine),
        ];
        foreach (var (state, routine) in routines)
            _stateMachine.RegisterCoroutine(state, routine);
        _stateMachine.Set(State.LoadWait);
    }

    public bool IsReady() => _stateMachine.Current == State.StartWait;
    public bool IsTalkState() => _stateMachine.Current == State.Talk;
    public bool CanAction() => _stateMachine.Current is State.Stay or State.Walk or State.StayAction or State.TapAction;
    /// <summary>
    /// Unlike CanAction this admits Talk, which a tap may cut short, and leaves out TapAction, so
    /// that a tap gesture plays to its end before another begins.
    /// </summary>
    public bool CanTapAction() => Seq.IsIdle && !Seq.IsPresentMode() && _stateMachine.Current is State.Stay or State.Walk or State.StayAction or State.Talk;

    public void StartAction() => _stateMachine.Next(Lot(Rng.Value, _param.ToWalkProbabilityStart, _param.ToActionProbabilityStart));
    public void GotoStay() => _stateMachine.Next(State.Stay);
    /// <summary>
    /// Temp has no routine, so the resident does nothing of its own accord until another state is
    /// requested.
    /// </summary>
    public void GotoTemp() => _stateMachine.Next(State.Temp);
    public void SetActive(ActiveType type) => _activeType = type;
    public void SetEnablePointerClick(bool flag) => _isEnablePointerClick = flag;
    public Vector3 GetEffectStartPos() => _chara2DPos.GetEffectScreenPosition();

    /// <summary>Each stop needs a <see cref="Move"/> of its own.</summary>
    public void Stop()
    {
        _stopCount++;
        // Only the first stop freezes and pushes the speed, so that a single pop in Move matches
        // it. After two stops and one Move the count is 1 and the resident stays frozen.
        if (_stopCount > 1)
            return;
        _activeType = ActiveType.Freeze;
        PushAnimSpeed(0);
    }

    public void Move()
    {
        _stopCount = Math.Max(0, _stopCount - 1);
        if (_stopCount > 0)
            return;
        _activeType = ActiveType.Free;
        PopAnimSpeed();
    }

    /// <summary>What comes next for a draw from 0 to 1. Standing has what the other two leave.</summary>
    public static State Lot(float draw, float walk, float action)
    {
        // With walk 0.3 and action 0.2 standing gets 0.5: a draw of 0.4 gives Stay, 0.6 StayAction
        // and 0.9 Walk. If the two add up to more than 1, standing gets 0 and the gesture has its
        // share before the walk.
        var stay = Math.Clamp(1 - walk - action, 0, 1);
        return draw <= stay ? State.Stay : draw <= stay + action ? State.StayAction : draw <= stay + action + walk ? State.Walk : State.Stay;
    }

    protected override void OnFrame()
    {
        _stateMachine.Update();
        // A clip that has run out is replaced by idling. ItemPresent takes the plain Idle even for
        // a resident with a heart, since OnTapChara looks for just that motion before it plays a
        // gesture.
        if (IsLoadFinish() && !IsAnimPlaying())
            ForceCrossFade(_stateMachine.Current == State.ItemPresent ? MOTION.Idle : IdleMotion);
    }

    protected override void OnLate()
    {
        // The manager is not set before Init.
        if (_manager)
            Place2D();
    }

    protected override void OnDestroy() => Destroy2D();

    void OnTapChara()
    {
        // A finger that has moved the view may leave on the same resident.
        if (!_isEnablePointerClick || HeadquartersManager.Instance is not { } room || room.IsCameraDrag())
            return;
        switch (room.GetNowModeHeadquarters(), _stateMachine.Current)
        {
            case (ModeHeadquarters.Normal, State.Talk2 or State.Listen):
                _talk2TouchCallBack?.Invoke();
                Talk2Touch();
                Sfx.Play("SE_TOUCH");
                break;
            case (ModeHeadquarters.Normal, State.ItemPresent):
                Sfx.Play("SE_VIGNETTE_TOUCH");
                if (_itemPresentWaiting && CurMotion.Motion == MOTION.Idle)
                    PlayOneOf(MOTION.StayMotion, NoarmalMotionNum);
                break;
            // The checks run from left to right and the first that holds uses up the tap; a plain
            // tap gesture comes only after all three fail. Ornamental mode skips them.
            case (ModeHeadquarters.Normal, _) when CheckPresentAction(icon: false) || CheckBelovedAction() || !Seq.CanCharaAction():
                break;
            case (ModeHeadquarters.Normal or ModeHeadquarters.Ornamental, _):
                subOnTapCharaOther();
                break;
        }
    }

    void subOnTapCharaOther()
    {
        Sfx.Play("SE_VIGNETTE_TOUCH");
        if (!CanTapAction())
            return;
        // The tap gesture takes the place of TalkRoutine before its end, so the balloon and the
        // callback are dealt with here. Without the callback the manager would still count this
        // resident as speaking and choose nobody else.
        if (IsTalkState())
        {
            DestroyBalloon();
            _talk1Callback?.Invoke();
        }
        _manager.SetLastTouchChara(this);
        _stateMachine.Next(State.TapAction);
    }

    IEnumerator LoadWaitRoutine()
    {
        yield return Wait.For(IsLoadFinish);
        _stateMachine.Next(State.StartWait);
    }

    IEnumerator StayRoutine()
    {
        CrossFade(IdleMotion);
        yield return UntilFree();
        // Looked at once, on coming to stand: a resident who is chosen during the wait below
        // speaks only after its next walk or gesture.
        if (_manager.IsNextTalker(Index))
        {
            ExecTalk1Action();
            yield break;
        }
        var next = State.Stay;
        while (next == State.Stay)
        {
            // Time counts only while Free, so a freeze prolongs the wait. When the lot says Stay
            // again, a new wait is drawn.
            for (var left = Rng.Range(_param.StayLotTimeMin, _param.StayLotTimeMax); left > 0; left -= _activeType == ActiveType.Free ? Time.Delta : 0)
                yield return null;
            next = Lot(Rng.Value, _param.ToWalkProbability, _param.ToActionProbability);
        }
        _stateMachine.Next(next);
    }

    IEnumerator GestureRoutine(bool facesPlayer)
    {
        // The zero vector is too short for LookTgtDirection, which then leaves the heading alone.
        // The direction to the camera is taken once, at the start of the gesture.
        var toPlayer = facesPlayer ? ToCamera : default;
        for (var left = PlayOneOf(MOTION.StayMotion, NoarmalMotionNum); left > 0;)
        {
            if (_activeType != ActiveType.Freeze)
            {
                LookTgtDirection(QuickTurn, toPlayer);
                left -= Time.Delta;
            }
            yield return null;
        }
        GotoStay();
    }

    /// <returns>How long it takes.</returns>
    float PlayOneOf(MOTION motion, int variants)
    {
        ForceCrossFade(new(motion, Rng.Range(1, variants + 1)));
        return GetAnimationLength(CurMotion);
    }

    IEnumerator UntilFree()
    {
        // NonAction holds the routine back as well as Freeze.
        while (_activeType != ActiveType.Free)
            yield return null;
    }
}
