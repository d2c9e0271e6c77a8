/*
 * Moves a resident over the floor cell by cell and turns it gradually. WalkRoutine repeats
 * WalktoTgtRoutine, which has a neighbouring cell reserved through the manager, moves there frame
 * by frame, then frees the old cell and marks the new one. While _tgtAreaIndex differs from
 * _areaIndex a step is unfinished, and the next walk takes it up again. ResetPosition sets both to
 * the same cell, so that nothing is left to finish.
 */
using System.Numerics;

namespace Veylorn;

// From cell to cell.
public sealed partial class HeadquartersChara
{
    /// <summary>Degrees in a frame.</summary>
    const float WalkTurn = 10, QuickTurn = 30;
    const int StepsToForget = 10;

    int _areaIndex, _preAreaIndex, _tgtAreaIndex, _walkGridNum, _walkCounterTouchTargetPos;

    public int AreaIndex => _areaIndex;

    /// <summary>The cell that is reserved for the step under way; else the one stood on.</summary>
    public int TgtAreaIndex => _tgtAreaIndex;

    /// <summary>The cell that the player has pointed at, until it is near or forgotten.</summary>
    public (int X, int Y)? TouchTargetPos
    {
        get;
        set => (field, _walkCounterTouchTargetPos) = (value, StepsToForget);
    }

    HeadquartersCharaArea Area => _manager.Area;
    Vector3 ToCamera => (_manager.GetCamera().Object.Position - Object.Position) with { Y = 0 };

    /// <summary>The caller marks the cells.</summary>
    public void ResetPosition(int areaindex)
    {
        _areaIndex = _preAreaIndex = _tgtAreaIndex = areaindex;
        Object.Position = Area.Get3DPosition(areaindex) with { Y = 0 };
    }

    public void SetDirection(Vector3 dir) => Object.Rotation = Angles.About(Vector3.UnitY, HeadingOf(dir));

    static float HeadingOf(Vector3 dir) => float.RadiansToDegrees(MathF.Atan2(dir.X, dir.Z));

    void LookTgtDirection(float angleMax, Vector3 tgtdir)
    {
        if (tgtdir.LengthSquared() <= 0.01f)
            return;
        var heading = HeadingOf(Object.Forward);
        // The remainder gives the shorter way round: from heading 170 to -170 the difference of
        // -340 becomes 20, which WalkTurn cuts to 10 for this frame.
        Object.Rotation = Angles.About(Vector3.UnitY, heading + Math.Clamp(MathF.IEEERemainder(HeadingOf(tgtdir) - heading, 360), -angleMax, angleMax));
    }

    /// <summary>
    /// With the previous cell set to the current one, the first draw may take any free neighbour;
    /// later draws leave out the cell just come from. At least one step is tried, and outside Free
    /// the walk ends after it.
    /// </summary>
    IEnumerator WalkRoutine()
    {
        (_preAreaIndex, _walkGridNum) = (_areaIndex, 0);
        do
            yield return WalktoTgtRoutine();
        while (_activeType == ActiveType.Free && Rng.Value > _param.ToStayProbability && ++_walkGridNum < _param.WalkGridMax);
        GotoStay();
    }

    /// <summary>A step that was interrupted is finished first.</summary>
    IEnumerator WalktoTgtRoutine()
    {
        yield return UntilFree();
        // Equal indexes mean that no step is open, so a neighbour is drawn and reserved. Otherwise
        // the old step goes on, but only if its cell is still reserved.
        var canGo = _tgtAreaIndex == _areaIndex ? _manager.SetReserved(_tgtAreaIndex = Area.GetTargetIndex(_areaIndex, _preAreaIndex)) : Area.IsReserved(_tgtAreaIndex);
        CountTouchTarget();
        if (!canGo)
        {
            _tgtAreaIndex = _areaIndex;
            yield break;
        }

        CrossFade(HasHeart ? MOTION.BelovedWalk : MOTION.Walk);
        var (speed, baseSpeed) = CurMotion.Motion switch
        {
            MOTION.BelovedWalk => (_param.WalkSpeedTapAction, _param.WalkSpeedTapActionBase),
            MOTION.ItemWalk => (_param.WalkSpeedItemAction, _param.WalkSpeedItemActionBase),
            _ => (_param.WalkSpeed, _param.WalkSpeedBase),
        };
        SetAnimSpeed(CurMotion, _param.ValiableSpeed ? speed / baseSpeed : 1);
        var (cell, target) = (_tgtAreaIndex, Area.Get3DPosition(_tgtAreaIndex) with { Y = 0 });
        // Ends as soon as one frame's movement would cover the rest, so the resident is not
        // carried past the cell.
        while (Vector3.Distance(target, Object.Position) > speed * Time.Delta)
        {
            if (_activeType != ActiveType.Freeze)
            {
                var way = Vector3.Normalize(target - Object.Position);
                Object.Position += way * speed * Time.Delta;
                LookTgtDirection(WalkTurn, way);
            }
            yield return null;
            // Put somewhere else meanwhile.
            if (_tgtAreaIndex != cell)
                yield break;
        }
        Area.SetFree(_areaIndex);
        (_preAreaIndex, _areaIndex) = (_areaIndex, cell);
        Area.SetExist(cell);
    }

    void CountTouchTarget()
    {
        if (TouchTargetPos is not { } tapped)
            return;
        var (x, y) = Area.GetXYIndex(_tgtAreaIndex);
        _walkCounterTouchTargetPos--;
        if (_walkCounterTouchTargetPos == 0 || Math.Abs(tapped.X - x + tapped.Y - y) <= 1)
            TouchTargetPos = null;
    }
}
