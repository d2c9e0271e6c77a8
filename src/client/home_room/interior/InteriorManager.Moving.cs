/*
 * Moves, turns and tints furniture while it is being placed. The movers give the object its goal
 * on the floor or along a wall and write the new values to its entry, which ChangeSelectColor then
 * checks against the placement rules. The cell stacks stay untouched here; UpdateInteriorSetting
 * has to run before a piece counts on its new cells.
 */
using System.Numerics;
using static Veylorn.InteriorUserData;

namespace Veylorn;

// Putting pieces somewhere. The entry changes at once and the object follows, so rules only ever ask the entry.
public sealed partial class InteriorManager
{
    static readonly Color Allowed = new(0, 1, 0, 0.4f), Forbidden = new(1, 0, 0, 0.4f);

    /// <summary>
    /// Keeps the turn; a place that is neither OnFloor nor a wall sets no goal and changes only the
    /// entry.
    /// </summary>
    public void SetInteriorPosition(InteriorObject piece, int x, int y, InteriorPlace place, bool isAnim)
    {
        if (place == InteriorPlace.OnFloor)
            piece.StartAnimRotationPosition(piece.Entry.rot, (x, y));
        else if (WallLength(place) > 0)
            piece.SetGoalPositionWall(x, place);
        if (!isAnim)
            piece.FinishAnim();
        (piece.Entry.x, piece.Entry.y, piece.Entry.pl) = (x, y, place);
    }

    public void SetInteriorPositionRotation(InteriorObject piece, int x, int y, InteriorRotation turn, InteriorPlace place)
    {
        SetAnimationInteriorPositionRotation(piece, x, y, turn, place);
        piece.FinishAnim();
    }

    public void SetAnimationInteriorPositionRotation(InteriorObject piece, int x, int y, InteriorRotation turn, InteriorPlace place)
    {
        if (piece.IsRugInteriorType)
            return;
        if (piece.IsWallInteriorType)
            piece.SetGoalPositionWall(x, place);
        else
            piece.StartAnimRotationPosition(turn, (x, y));
        (piece.Entry.x, piece.Entry.y, piece.Entry.rot, piece.Entry.pl) = (x, y, turn, place);
        // Has to follow the entry update, because the check reads cell, turn and place from there.
        ChangeSelectColor(piece);
    }

    /// <summary>One step further, about the middle of the largest square at the piece's first cell.</summary>
    public void CalcInteriorFloorNextRotaton(InteriorObject piece)
    {
        var entry = piece.Entry;
        if (entry.pl != InteriorPlace.OnFloor)
            return;
        var turn = piece.GetNextRot(piece.IsInteriorRotation45);
        // Half of the shorter side less one, in cells: a 3x2 piece gives half a cell each way, a
        // 3x1 piece zero, so it turns about its first cell.
        var toMiddle = new Vector3(-1, 0, 1) * MasuLength * (Math.Min(piece.Info.width, piece.Info.height) - 1) / 2;
        var middle = ConvertRoom2Dto3D(entry.GetPos2D()) + Vector3.Transform(toMiddle, InteriorObject.RotationOf(entry.rot));
        // Stepping back from the same middle under the new turn finds the new first cell: a 2x2
        // piece on (3, 4) going from Rot0 to Rot90 keeps its four cells from (3, 5).
        var cell = Convert3DtoRoom2D(middle - Vector3.Transform(toMiddle, InteriorObject.RotationOf(turn)));
        piece.StartAnimRotationPosition(turn, cell);
        (entry.x, entry.y, entry.rot) = (cell.X, cell.Y, turn);
    }

    /// <summary>Shows on the piece and on the button whether it may be set down here.</summary>
    public bool ChangeSelectColor(InteriorObject piece)
    {
        // CanInstalledInterior is false for a piece placed as Rug, so that place is let through
        // first.
        var isAllowed = piece.Entry.pl == InteriorPlace.Rug || CanInstalledInterior(piece);
        piece.ChangeColorSelectCube(isAllowed ? Allowed : Forbidden);
        HeadquartersManager.Instance?.SetButtonEnable_InteriorSet(isAllowed);
        return isAllowed;
    }
}
