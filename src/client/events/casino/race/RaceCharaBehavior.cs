/*
 * Moves one runner through paddock, line-up and race. setRaceMode picks a coroutine for the mode,
 * and Begin replaces the running one with it, so one behaviour has control at a time. The
 * coroutines set targets on MoveCtrl and wait for it to come to rest; during the race OnStep
 * instead feeds the elapsed time to _task until that finishes. _bStartFlag reports the end of a
 * phase, and isPreStart and isGoal read it together with the mode. Initialize must come first,
 * since it sets the positions that the routines use.
 */
using System.Numerics;
using static Veylorn.CasinoRaceManager;
using static Veylorn.eCharaMotionState;
using static Veylorn.RaceCharacter;

namespace Veylorn;

/// <summary>A runner on the course: it strolls in the paddock, lines up, and runs to its plan.</summary>
public sealed partial class RaceCharaBehavior : Component
{
    /// <summary>Chances out of ten to turn round, by the type of name: at the far end of the paddock, and back at the start.</summary>
    static readonly int[] TurnsAtFarEnd = [4, 1, 9, 4, 2, 6, 4, 2, 7], TurnsAtStart = [4, 9, 1, 4, 6, 2, 4, 7, 2];

    /// <summary>
    /// The first row whose UpTo reaches the lot gives the number of legs: 45 passes over 10 and 30
    /// and gets 3. The last row must cover the highest lot, or First would throw.
    /// </summary>
    static readonly (int UpTo, int Legs)[] LegCounts = [(10, 1), (30, 2), (60, 3), (120, 4), (130, 5), (135, 7)];

    /// <summary>
    /// Null until the race begins, which keeps OnStep idle before that.
    /// </summary>
    RaceTask? _task;
    eRaceMode _raceMode;
    Vector3 _startPos, _goalPos;
    float _RacePassTime;

    /// <summary>Ready to start; in the race, arrived.</summary>
    bool _bStartFlag;

    public RaceCharacter raceCharaData { get; private set; }
    public RaceMoveCtrl MoveCtrl { get; private set; }
    public bool isDispResult { get; set; }

    public bool isPreStart => _raceMode == eRaceMode.kPreStart && _bStartFlag;
    public bool isGoal => _raceMode == eRaceMode.kRacing && _bStartFlag;
    public float defaultMotSp => raceCharaData.getMotionSpeed;
    /// <summary>
    /// Held at 0 for a runner that is over its time.
    /// </summary>
    public float leftTime => Math.Max(raceCharaData._totalTime - _RacePassTime, 0);
    public float leftLength => MathF.Sqrt(leftLength2);
    /// <summary>
    /// Without the root, which is enough for comparing distances.
    /// </summary>
    public float leftLength2 => Vector3.DistanceSquared(Object.Position, _goalPos);

    /// <summary>
    /// Two boxes longer than the paddock.
    /// </summary>
    static float CourseLength => (GroundManager.groundWidth + 1) * GroundManager.boxWidth;
    static float PaddockLength => (GroundManager.groundWidth - 1) * GroundManager.boxWidth;

    /// <param name="line">Where its lane crosses the start line.</param>
    public void Initialize(RaceCharacter racer, Vector3 line)
    {
        (raceCharaData, racer._chara, MoveCtrl) = (racer, this, Add<RaceMoveCtrl>());
        MoveCtrl.Initialize(this);
        // Set back by the radius, so that the front of the body touches the line and not its
        // middle. The goal below is measured from here, so this must come first.
        _startPos = line - BodyRadius * Vector3.UnitX;
        _goalPos = Ahead(CourseLength - 0.75f - BodyRadius);
        charaMat?.DirectionSpeed = (racer.RacerTypeArray[0] % 10) switch { 0 or 2 => 0.13f, 1 or 3 => 0.15f, _ => 0.12f };
        // Last, because the stroll it starts reads the positions set above.
        setRaceMode(eRaceMode.kPaddock);
    }

    public void setRaceMode(eRaceMode mode)
    {
        // Setting the current mode again must not restart its routine.
        if (mode == _raceMode)
            return;
        _raceMode = mode;
        Begin(mode switch { eRaceMode.kPaddock => Stroll(), eRaceMode.kPreStart => WalkBehindStart(), _ => Race() });
    }

    /// <summary>
    /// Leaves the mode as it is, so isPreStart turns false here and true again once the runner
    /// stands at the line.
    /// </summary>
    public void startEntry() => Begin(StepUp());

    /// <summary>Leaves the course for a place before the camera.</summary>
    public void Celebrate(SceneObject camera)
    {
        // The routine and the mover are stopped first, or they could go on moving the runner while
        // the camera carries it.
        StopAllRoutines();
        MoveCtrl.Enabled = false;
        _ScopeObject?.Active = false;
        charaMat?.Enabled = false;
        Object.SetParent(camera, keepPlace: true);
        playMotion(MotionWalk, 2);
    }

    protected override void OnStep()
    {
        if (_task is null || _bStartFlag)
            return;
        // The task gets the time before the step is added, so its first update sees 0.
        _task.update_sc(_RacePassTime);
        _RacePassTime += Time.Step;
        _bStartFlag = _task.isFinish;
    }

    void Begin(IEnumerator behaviour)
    {
        // Cleared before the new routine starts, since the old phase's flag would pass for the new
        // one's.
        _bStartFlag = false;
        StopAllRoutines();
        StartRoutine(behaviour);
    }

    Vector3 Ahead(float way) => _startPos + way * Vector3.UnitX;
    Wait Arrival() => Wait.For(() => MoveCtrl.NowMode == RaceMoveCtrl.eMoveMode.kWait);

    Wait WalkTo(Vector3 target, float seconds, float motionSpeed, eCharaMotionState motion = MotionWalk)
    {
        playMotion(motion, motionSpeed);
        // The goal is set before Arrival is asked for; a mover still at rest would end that wait
        // at once.
        MoveCtrl.setGoal(target, seconds);
        return Arrival();
    }

    IEnumerator Stroll()
    {
        // Laziness runs from 0 in the best condition to 1 in the worst.
        var (laziness, farEnd) = (1 - raceCharaData._baseFig / 100f, Ahead(PaddockLength));
        Object.Position = Ahead(Rng.Range(0, 0.7f) * PaddockLength);
        yield return Wait.Seconds(Rng.Value);
        while (true)
        {
            playMotion(MotionWalk, defaultMotSp);
            // The time shrinks with the way left: the full length takes 5 to 12 seconds by
            // laziness, and a start from halfway takes half of that.
            MoveCtrl.setGoal_2(farEnd, (laziness * 7 + 5) * Vector3.Distance(Object.Position, farEnd) / PaddockLength, defaultMotSp * 0.7f);
            yield return Arrival();
            yield return Rest(TurnsAtFarEnd);
            yield return WalkTo(_startPos, laziness * 6 + 6, defaultMotSp);
            yield return Rest(TurnsAtStart);
        }

        Wait Rest(int[] turns)
        {
            playMotion(MotionWait, defaultMotSp);
            // An entry of 4 means a turn in 4 of 10 rests. RacerType comes from the name, so a
            // runner keeps its habit.
            if (Rng.Range(0, 10) < turns[raceCharaData.RacerType % 9])
                Face(toGoal: charaMat?.GetDirection() == eCharaType.PLAYER);
            return Wait.Seconds(Math.Min(Rng.Range(1.5f, 5) + Rng.Range(0.2f, 0.4f) * laziness * 5, 7.5f));
        }
    }

    IEnumerator WalkBehindStart()
    {
        var behind = Ahead(-4.5f);
        // Takes 1 second plus 2 for each 13.5 of distance, and up to half a second at random so
        // that the runners don't arrive together.
        yield return WalkTo(behind, Vector3.Distance(Object.Position, behind) / 13.5f * 2 + 1 + Rng.Range(0, 0.5f), 2 * defaultMotSp);
        playMotion(MotionWait, 1);
        Face(toGoal: true);
        // Set last, so that isPreStart means the runner stands and faces the goal.
        _bStartFlag = true;
    }

    IEnumerator StepUp()
    {
        yield return WalkTo(_startPos, Rng.Range(0.5f, 1), defaultMotSp);
        playMotion(MotionWait, defaultMotSp);
        _bStartFlag = true;
    }

    IEnumerator Race()
    {
        var (racer, lot) = (raceCharaData, Rng.Range(0, 135));
        playMotion(MotionWait, defaultMotSp);
        _task = new(this);
        // _totalTime is -1 until it is assigned, so it must be set before the runner is put into
        // the racing mode.
        _task.schedule(LegCounts.First(row => row.UpTo >= lot).Legs, _goalPos, racer._totalTime, defaultMotSp * 0.5f);
        // OnStep raises the flag when the task is finished; what follows is the walk-out behind
        // the goal.
        yield return Wait.For(() => _bStartFlag);

        MoveCtrl.ReverseDirection = false;
        if (racer._rank == 0)
            Sfx.Play("SE_CHEER");
        // Ranks count from 0, so from fourth place on all but the calm limp; the spent limp even
        // when they win.
        var limps = racer._prostration == Prostration.Spent || racer._prostration != Prostration.Calm && racer._rank > 2;
        yield return WalkTo(Ahead(CourseLength), racer._rank * 0.4f + 0.5f, defaultMotSp * 1.5f, limps ? MotionWalkWarn : MotionWalk);
        // The order of the arms counts. The calm and a ByPlace winner stand at ease, a spent
        // runner below normal condition or a tired one in the worst lies down, and the rest stand
        // worn out.
        var pose = (racer._prostration, racer._baseConditin) switch
        {
            (Prostration.Calm, _) => MotionWait,
            (Prostration.ByPlace, _) when racer._rank == 0 => MotionWait,
            (Prostration.Spent, < MonstersCondition.Normal) or (Prostration.Tired, MonstersCondition.Worst) => MotionDead,
            _ => MotionWaitWarn,
        };
        playMotion(pose, pose == MotionDead ? 1 : defaultMotSp);
    }
}
