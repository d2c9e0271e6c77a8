/*
 * Shows the player what releasing the finger would do, and keeps the marks of orders already
 * given. While a drag lasts, OnFrame calls UpdateMarks and then FollowFinger, which lays the line
 * anew and marks either a unit or a cell, not both. SelectGround and SelectCharacterSub act only
 * when the target changes, so sounds and marks are not repeated in each frame. EndDrag takes down
 * the line and the cell, while the sight may linger and destination marks stay until UpdateMarks
 * finds them out of date.
 */
using System.Numerics;

namespace Veylorn;

// What shows where an order would go: the line to the finger, the cell or the sight under it, and where units are walking to.
public sealed partial class DragMarker
{
    const string _dragLineTemplate = "Battle/DragLine";
    const float LineHeight = 0.4f, FarAway = 50, SightSize = 1.5f, SightLinger = 0.5f, SightSeconds = 0.15f;

    static readonly Color CellColor = new(1, 0.86f, 0.3f, 0.7f);

    /// <summary>Turns a flat mark towards the camera.</summary>
    static readonly Vector3 SightTilt = new(-40, 0, 0);

    readonly List<(CharaBehavior Unit, FieldMark Mark)> _targetPt = new(4);
    LineRenderer? _lineRenderer;
    FieldMark? _TargetField, _TargetCursor;
    /// <summary>
    /// _targetCharaSub is the unit under the finger and is cleared with the drag. _sighted outlives
    /// it, so the sight can stay on a target for a moment after the release.
    /// </summary>
    CharaBehavior? _targetCharaSub, _sighted;
    float _sightAge, _sightLeft;

    static FieldMark CreateCellMark(string name, Vector3 cell) =>
        FieldMark.Create(name, FieldMark.Shape.Square, CellColor).Lay(cell, GroundManager.boxWidth, GroundManager.boxDepth);

    /// <summary>
    /// Height is left out of the comparison. Exact equality works because both positions come from
    /// the same snapping to cells.
    /// </summary>
    static bool LiesOn(FieldMark mark, Vector3 cell) => mark.Object.Position with { Y = cell.Y } == cell;

    void FollowFinger(CharaBehavior unit)
    {
        // Over a control there is no target, just as a release there gives no order. Looking must
        // not use up a unit's turn, so nothing is remembered.
        var hit = IsOverControl(_dragFingerPos) ? null : FindTarget(_BattleCamera.ScreenRay(_dragFingerPos), unit, remembers: false);
        if (!_lineRenderer)
            _lineRenderer = Templates.Create<LineRenderer>(_dragLineTemplate)!;
        _lineRenderer.Points.Clear();
        _lineRenderer.Points.Add(unit.Position + Vector3.UnitY * LineHeight);
        _lineRenderer.Points.Add(hit?.Point ?? _BattleCamera.ScreenToWorld(new(_dragFingerPos, FarAway)));
        if (hit is { } met && UnitOf(met) is { } other)
        {
            SelectCharacterSub(other);
            return;
        }
        UnselectCharacterSub();
        // On leaving a unit the sight goes without lingering.
        _sightLeft = 0;
        if (hit is { } ground && !GroundManager.isEnemyOutbound(ground.Point))
            SelectGround(unit, CellOf(ground.Point));
        else
            DropCell();
    }

    void SelectGround(CharaBehavior unit, Vector3 cell)
    {
        if (_TargetField && LiesOn(_TargetField, cell))
            return;
        // Must come before the new mark, as it destroys the old one. The count is then set to 0,
        // or the range due after a selection would still appear once the drag is over.
        DropCell();
        (_TargetField, _targetCount) = (CreateCellMark("TargetField", cell), 0);
        Sfx.Play("SE_CHARA_CURSOR", cell);
        ShowJobRange(unit, cell, 0);
    }

    static void ShowJobRange(CharaBehavior unit, Vector3? cell, float seconds)
    {
        // DispJobRange only adds marks, so the old ones are cleared first.
        CharaMarker.ClearRangeMarkAllChara();
        unit._marker?.DispJobRange(cell, seconds);
        // A living buddy shows its range too, at the place where it would wait for that cell, or
        // along with itself when no cell is given.
        if (unit.buddyChara is { IsAlive: true } buddy)
            buddy._marker?.DispJobRange(cell is { } place ? buddy.GetBuddyWaitPosition(place) : null, seconds);
    }

    void DropCell()
    {
        _TargetField?.Object.Destroy();
        _TargetField = null;
        CharaMarker.ClearRangeMarkAllChara();
    }

    void SelectCharacterSub(CharaBehavior unit)
    {
        DropCell();
        // Renewed in each frame that the finger is on the unit, even an unchanged one, so the half
        // second runs from the last contact.
        _sightLeft = SightLinger;
        if (unit == _targetCharaSub)
            return;
        UnselectCharacterSub();
        Sfx.Play("SE_CHARA_CURSOR", unit.Position);
        SetBlinking(_sighted = _targetCharaSub = unit, true);
        // The colour given here doesn't matter, since the next step sets it for each new target.
        if (!_TargetCursor)
            _TargetCursor = FieldMark.Create("TargetCursor", FieldMark.Shape.Sight, default);
        (_TargetCursor.Color, _TargetCursor.Object.LocalAngles, _sightAge) = (unit.IsPlayer ? Color.White : Hud.Red, SightTilt, 0);
    }

    void UnselectCharacterSub()
    {
        SetBlinking(_targetCharaSub, false);
        _targetCharaSub = null;
    }

    void EndDrag()
    {
        UnselectCharacterSub();
        DropCell();
        _lineRenderer?.Object.Destroy();
        _lineRenderer = null;
        // Other modes are left alone, so ending a drag doesn't select a unit or switch the mode of
        // a skill preview.
        if (_dragMode == DragMode.PlayerDrag)
            _dragMode = DragMode.PlayerSelect;
    }

    void CheckExistingTargetMarker(CharaBehavior unit)
    {
        // Find gives a pair of nulls when the unit has no mark, hence the null check. Move comes
        // through here before it adds a mark, which keeps one for each unit.
        _targetPt.Find(goal => goal.Unit == unit).Mark?.Object.Destroy();
        _targetPt.RemoveAll(goal => goal.Unit == unit);
    }

    void UpdateMarks()
    {
        // Whoever has arrived in the enemies' half is sent back at once, so it isn't the walking that tells.
        for (var i = _targetPt.Count - 1; i >= 0; i--)
            if (_targetPt[i] is var (unit, mark) && (!unit || !unit.IsAlive || !unit._isMoveReq || !LiesOn(mark, CellOf(unit._moveTarget))))
            {
                // A mark goes when its unit is gone, dead, no longer walking or bound for another
                // cell. The loop runs backwards so that removing an entry doesn't shift those
                // still to be checked.
                mark.Object.Destroy();
                _targetPt.RemoveAt(i);
            }
        if (!_TargetCursor)
            return;
        if (_sighted)
            _sightLeft -= Time.RealDelta;
        // If the sighted unit has been destroyed, its test gives false and the sight is hidden.
        _TargetCursor.Object.Active = _sighted && _sightLeft > 0;
        if (!_TargetCursor.Object.Active)
            return;
        // It closes in on its target, then breathes.
        _sightAge += Time.RealDelta;
        var radius = _sighted!._bodySphereColliderRadius;
        _TargetCursor.Object.Position = _sighted.Position + GroundManager.GetOffsetMarker() + Vector3.UnitY * (radius - 0.5f);
        // The size starts near 3, twice SightSize, and closes in within 0.15 seconds. After that
        // the sine moves it between 1.41 and 1.59.
        _TargetCursor.Object.LocalScale = new(SightSize * (1 + Math.Max(0, 1 - _sightAge / SightSeconds) + 0.06f * MathF.Sin(_sightAge * 10)));
    }
}
