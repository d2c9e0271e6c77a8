/*
 * Moves a piece to a new place within a fraction of a second, by a hop on the floor or a slide
 * along the walls. StartAnimRotationPosition and SetGoalPositionWall take the start from the
 * entry, so they must be called before the entry gets its new place. Begin then hooks UpdateFunc
 * to the room's frame event, and UpdateFunc drives Hop or Slide until the time is up and unhooks
 * itself.
 */
using System.Numerics;
using static Veylorn.InteriorUserData;
using Cell = (int X, int Y);

namespace Veylorn;

// A piece hops to its new cell, or slides along the walls and round their corners.
public sealed partial class InteriorObject
{
    const float _animDefaultHeight_Floor = 2, _animDefaultTimeMaxMove_Floor = 0.2f, _animDefaultTimeMaxRot_Floor = 0.3f;
    const float _animDefaultHeight_Wall = 0.5f, _animDefaultTimeMaxMove_Wall = 0.5f;

    float _animTimeCount, _animTimeMax, _animHeight;
    bool _setAnimWall, _setAnimFloor;
    Quaternion _startRot, _endRot;

    Vector3 _startPos, _endPos;

    /// <summary>The way along all three walls, and the height.</summary>
    float _startWallX, _endWallX, _startWallY, _endWallY;

    /// <summary>How high it stands once it has landed.</summary>
    public float RestingHeight => Entry.IsOnWall ? _endWallY : _endPos.Y;

    public static Quaternion RotationOf(InteriorRotation turn) => Angles.About(-Vector3.UnitY, RotEnumToDegRot(turn));

    /// <summary>From where the entry still says.</summary>
    public void StartAnimRotationPosition(InteriorRotation turn, Cell cell)
    {
        (_startRot, _endRot) = (Object.LocalRotation, RotationOf(turn));
        (_startPos, _endPos) = (PlaceOnFloor(Entry.GetPos2D(), Entry.rot), PlaceOnFloor(cell, turn));
        // A step in height is added to the arc: from 0 up to 1.5 the hop aims 3.5 above the
        // straight line at half time.
        _animHeight = MathF.Abs(_startPos.Y - _endPos.Y) + _animDefaultHeight_Floor;
        Begin(isOnWall: false, turn == Entry.rot ? _animDefaultTimeMaxMove_Floor : _animDefaultTimeMaxRot_Floor);
    }

    public void SetGoalPositionWall(int i, InteriorPlace wall)
    {
        (_startWallX, _startWallY) = PlaceOnWalls(Entry.x, Entry.pl);
        (_endWallX, _endWallY) = PlaceOnWalls(i, wall);
        // Slide uses this once away from the wall and three times upwards: at half time the piece
        // is 0.5 off the wall and 1.5 above its line.
        _animHeight = _animDefaultHeight_Wall;
        Begin(isOnWall: true, _animDefaultTimeMaxMove_Wall);
    }

    /// <summary>Puts it where it is going.</summary>
    public void FinishAnim()
    {
        _animTimeCount = _animTimeMax;
        UpdateFunc();
    }

    Vector3 PlaceOnFloor(Cell cell, InteriorRotation turn) =>
        _room.ConvertRoom2Dto3D(cell, _room.GetInteriorFloorHeight(Info.width, Info.height, cell.X, cell.Y, turn, this));

    (float Way, float Height) PlaceOnWalls(int i, InteriorPlace wall) => (_room.ConveretWall2DtoFloat(i, wall),
        IsWallThick ? _room.GetWallThickSetInteriorFloorHeight(Info.width, i, wall, this) : _room.GetFloorHeight(_room.GetWallPos2Floor(i, wall)));

    void Begin(bool isOnWall, float seconds)
    {
        (_setAnimWall, _setAnimFloor, _animTimeCount, _animTimeMax) = (isOnWall, !isOnWall, 0, seconds);
        // Taking it off first keeps a single subscription when a move starts during another. With
        // two, the clock would run twice as fast.
        _room.InteriorObjectUpdateEvent -= UpdateFunc;
        _room.InteriorObjectUpdateEvent += UpdateFunc;
    }

    void UpdateFunc()
    {
        // The ratio is capped, so the frame time added after FinishAnim does no harm: 0.25 s of
        // 0.2 s counts as 1.
        var t = Math.Min((_animTimeCount += Time.Delta) / _animTimeMax, 1);
        var lift = t < 1 ? _animHeight * MathF.Sin(t * MathF.PI) : 0;
        if (_setAnimFloor)
            Hop(t, lift);
        else if (_setAnimWall)
            Slide(float.Lerp(_startWallX, _endWallX, t), float.Lerp(_startWallY, _endWallY, t), lift);
        if (t < 1)
            return;
        // With both flags off, a later FinishAnim moves nothing.
        _setAnimFloor = _setAnimWall = false;
        _room.InteriorObjectUpdateEvent -= UpdateFunc;
    }

    /// <summary>It is pulled from where it is, so a new goal in mid-air makes no jump.</summary>
    void Hop(float t, float lift)
    {
        Object.LocalRotation = Quaternion.Slerp(Object.LocalRotation, Quaternion.Slerp(_startRot, _endRot, t), t);
        Object.LocalPosition = Vector3.Lerp(Object.LocalPosition, Vector3.Lerp(_startPos, _endPos, t) + Vector3.UnitY * lift, t);
    }

    void Slide(float way, float height, float bump)
    {
        var (index, along, wall) = _room.ConvertWallFloatToPosition(way);
        if (index < 0)
            return;
        var corner = _room.RoomOrigin;
        // In a 10 by 8 room the corner is (7.5, 0, -6). As along grows, z runs from 6 to -6 on the
        // left wall, x from 7.5 to -7.5 on the centre wall and z from -6 to 6 on the right wall,
        // so the walls join end to end. The bump points into the room on each.
        var (place, turn) = wall switch
        {
            InteriorPlace.OnLeftWall => (new Vector3(corner.X - bump, 0, -corner.Z - along), InteriorRotation.Rot90),
            InteriorPlace.OnRightWall => (new(bump - corner.X, 0, corner.Z + along), InteriorRotation.Rot270),
            _ => (new(corner.X - along, 0, corner.Z + bump), InteriorRotation.Rot0),
        };
        // Round a corner the piece changes parent, so that it is hidden with the wall on which it
        // now hangs. The local pose is set afterwards because it counts from the new parent.
        if (_room.Anchor(wall) is { } anchor && anchor != Object.Parent)
            Object.SetParent(anchor);
        (Object.LocalPosition, Object.LocalRotation) = (place with { Y = height + 3 * bump }, RotationOf(turn));
    }
}
