/*
 * Splits a run into legs with random ends and hands them one after the other to the runner's
 * RaceMoveCtrl. Call schedule once, which also starts the first leg, then update_sc with the time
 * since the start. When the controller waits, update_sc sets the next leg, and it also fits the
 * walking motion to the speed.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A runner's plan: legs of changing speed that end at the goal exactly at its time.</summary>
public sealed class RaceTask(RaceCharaBehavior runner)
{
    /// <param name="_endTime">Counted from the start, so that late frames don't add up from leg to leg and change the order.</param>
    sealed record RaceMoveCtrlA(Vector3 _pos, float _endTime, float _sp);

    readonly List<RaceMoveCtrlA> _child = [];
    int _runIndex = -1, _calcMotionCount = runner.raceCharaData._laneNum;

    public bool isFinish => _runIndex >= _child.Count;

    public void schedule(int legs, Vector3 goal, float time, float speed)
    {
        // A roll of 0.1 gives a delay of 0.3 seconds, and a roll of 0 or less gives none.
        var delay = Rng.Range(-0.3f, 0.4f) is > 0 and var late ? late + 0.2f : 0;
        // The runner waits by a leg to its own place at speed 0, so the leg after it also starts
        // from 0 and not from the given speed.
        if (delay > 0)
            _child.Add(new(runner.Object.Position, delay, 0));
        schedule_sub(legs, goal, delay, time, speed, runner.raceCharaData.RacerType % 9);
        nextSetting(0);
    }

    public void update_sc(float raceTime)
    {
        if (runner.MoveCtrl.NowMode == RaceMoveCtrl.eMoveMode.kWait)
            nextSetting(raceTime);
        // The counter begins at the lane number, so neighbouring lanes renew their motion on
        // different frames.
        if (isFinish || _calcMotionCount++ % 3 != 0)
            return;
        var pace = (Math.Clamp(runner.MoveCtrl.getVecFrame.Length() / Time.Step, 0.05f, 1) - 0.05f) / 0.95f;
        runner.playMotion(eCharaMotionState.MotionWalk, Math.Max(1 + 1.6f * pace, runner.defaultMotSp * 0.7f));
    }

    /// <param name="type">Some run the early legs quickly, some the late ones.</param>
    void schedule_sub(int legs, Vector3 goal, float from, float to, float speed, int type)
    {
        var (behind, ahead) = type switch { 1 or 7 => (0.025f, 0.175f), 2 or 8 => (0.175f, 0.025f), 4 => (0.06f, 0.12f), 5 => (0.12f, 0.06f), _ => (0.15f, 0.15f) };
        var (start, time, way) = (runner.Object.Position, 0f, 0f);
        for (var leg = 1; leg < legs; leg++)
        {
            var (even, next) = (leg / (float)legs, (leg + 1f) / legs);
            // With 4 legs, the first ends evenly at 0.25 of the time; types 1 and 4 draw from
            // 0.1875 to 0.275, types 2 and 5 from 0.225 to 0.3125.
            time = type switch
            {
                >= 6 => float.Lerp(time, next, Rng.Range(0.485f, 0.515f)),
                1 or 4 => Rng.Range(float.Lerp(time, next, 0.375f), float.Lerp(even, next, 0.1f)),
                2 or 5 => Rng.Range(float.Lerp(even, time, 0.1f), float.Lerp(next, time, 0.375f)),
                _ => float.Lerp(time, next, Rng.Range(0.475f, 0.525f)),
            };
            // The share of the way stays between the last one and the next even mark, so a runner
            // doesn't turn back.
            way = float.Lerp(way, next, Rng.Range(0.5f - behind, 0.5f + ahead));
            _child.Add(new(Vector3.Lerp(start, goal, way), float.Lerp(from, to, time), speed));
        }
        _child.Add(new(goal, to, speed));
    }

    void nextSetting(float raceTime)
    {
        _runIndex++;
        // A leg gets only the time left: if it should end at 5 and starts at 2.03, it has 2.97
        // seconds.
        if (_runIndex < _child.Count && _child[_runIndex] is var leg)
            runner.MoveCtrl.setGoal_2(leg._pos, leg._endTime - raceTime, _runIndex == 0 ? leg._sp : runner.MoveCtrl.NowSpeed);
    }
}
