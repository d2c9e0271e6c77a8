/*
 * Turns a tap or a drag on a piece into calls to the editor. OnTapInterior notes the touched floor
 * cell and, unless the camera is being dragged, passes the tap to TapPositionInteriorMove. That
 * method goes by the place in the entry: WallTap and FloorTap move a piece or drop the selection,
 * and what is left becomes the selection itself.
 */
using System.Numerics;
using static Veylorn.HeadquartersManager;
using static Veylorn.InteriorUserData;
using Cell = (int X, int Y);

namespace Veylorn;

// What a tap or a drag that meets this piece means to the editor.
public sealed partial class InteriorObject
{
    public void OnTapInterior(Vector3 point, InteriorObject hit)
    {
        if (_destroyFlag)
            return;
        if (HeadquartersManager.Instance is { } manager)
        {
            // The cell is noted even during a camera drag; that holds back only the move.
            if (hit.GetNearPos2D(point) is var cell && _room.CheckRangeFloor(cell))
                manager.SetLastTouchFloor(cell);
            if (manager.IsCameraDrag())
                return;
        }
        TapPositionInteriorMove(null, point, hit, isAnim: true);
    }

    /// <param name="target">The piece that is dragged; none for a tap, which moves the selected one.</param>
    public void TapPositionInteriorMove(InteriorObject? target, Vector3 point, InteriorObject hit, bool isAnim)
    {
        // Without a HeadquartersManager the mode is not checked, and the editor's own state
        // decides.
        if (_destroyFlag || InteriorEditManager.Instance is not { IsInteriorLoading: false } editor || !editor.GetEnable()
            || HeadquartersManager.Instance is { } manager && manager.GetNowModeHeadquarters() != ModeHeadquarters.Interior)
            return;
        var cell = hit.GetNearPos2D(point);
        // In move mode a rug or a piece that can bear others counts as floor, so a tap on a table
        // puts the selected piece there. Outside it, the same tap selects the table.
        if (Entry.pl == InteriorPlace.Wall)
            WallTap(editor, target, point, isAnim);
        else if (Entry.pl == InteriorPlace.Floor || editor.IsMoveMode && (Entry.pl == InteriorPlace.Rug || IsInteriorOnInterior))
            FloorTap(editor, target, cell, isAnim);
        else
        {
            Sfx.Play("SE_TOUCH");
            // The last selection is settled before the topmost piece is looked up, because
            // settling can change what stands on the cell.
            SelectInteriorSettingOrCancel(editor);
            var chosen = IsInteriorOnInterior ? _room.GetMostTopInteriorPos2D(cell, _room.GetUpperInteriorPos2D(cell)) ?? this : this;

            // A new piece that fits nowhere has just gone back into storage.
            editor.SetSelectInterior(chosen._destroyFlag ? null : chosen);
        }
    }

    void FloorTap(InteriorEditManager editor, InteriorObject? target, Cell cell, bool isAnim)
    {
        if (!editor.IsMoveMode && target is null)
            Deselect(editor);
        if (!editor.IsMoveMode || !_room.CheckRangeFloor(cell))
            return;
        if (target is null)
            editor.ChangePositionSelectInteriorOnFloor(cell, isAnim);
        else
            editor.ChangePositionInteriorOnFloor(target, cell, isAnim);
    }

    void WallTap(InteriorEditManager editor, InteriorObject? target, Vector3 point, bool isAnim)
    {
        // The walls share one entry, which cannot tell which of them was hit, so the object's own
        // position has to.
        var wall = InteriorManager.OnWall(_room.GetWhereWall(Object));
        var i = _room.Convert3DtoWall2D(point, wall);
        if (!editor.IsMoveMode)
            Deselect(editor);
        if (!editor.IsMoveMode || !_room.CheckRangeWall(i, wall))
            return;
        if (target is null)
            editor.ChangePositionSelectInteriorOnWall(i, wall, isAnim);
        else
            editor.ChangePositionInteriorOnWall(target, i, wall, isAnim);
    }

    static void Deselect(InteriorEditManager editor)
    {
        // The sound is for a selection that really ends; a tap with nothing selected stays silent.
        if (editor.SelectInterior)
            Sfx.Play("SE_CANCEL");
        editor.SetSelectInterior(null);
    }

    void SelectInteriorSettingOrCancel(InteriorEditManager editor)
    {
        if (editor.SelectInterior is not { } selected)
            return;
        if (_room.CanInstalledInterior(selected))
            editor.TouchInteriorSet();
        else
            editor.TouchInteriorSelectStop();
    }
}
