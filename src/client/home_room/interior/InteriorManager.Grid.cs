using System.Numerics;
using static Veylorn.InteriorUserData;
using static Veylorn.InteriorUserData.InteriorPlace;
using Cell = (int X, int Y);

namespace Veylorn;

// Cells and places. The walls count in one direction: along the left one towards the back, across, and along the right one to the front.
public sealed partial class InteriorManager
{
    /// <summary>A height from this one up marks a cell and lifts nothing.</summary>
    const float MarkHeight = 100;

    public static readonly InteriorPlace[] Walls = [OnLeftWall, OnCenterWall, OnRightWall];

    Cell Size => BaseData.RoomSize;

    /// <summary>The middle of a cell.</summary>
    public Vector3 ConvertRoom2Dto3D(Cell cell, float height = 0) => RoomOrigin + new Vector3(-MasuLength * (cell.X + 0.5f), height, MasuLength * (cell.Y + 0.5f));

    /// <summary>Points just behind the first row or column still count for it.</summary>
    public Cell Convert3DtoRoom2D(Vector3 position) => (-(int)((position.X - RoomOrigin.X) / MasuLength), (int)((position.Z - RoomOrigin.Z) / MasuLength));

    public int Convert3DtoWall2D(Vector3 position, InteriorPlace wall) => OnWall(wall) switch
    {
        OnCenterWall => Convert3DtoRoom2D(position).X,
        OnRightWall => Convert3DtoRoom2D(position).Y,
        OnLeftWall => Size.Y - 1 - Convert3DtoRoom2D(position).Y,
        _ => -1,
    };

    public bool CheckRangeFloor(Cell cell) => cell.X >= 0 && cell.X < Size.X && cell.Y >= 0 && cell.Y < Size.Y;
    public bool CheckRangeWall(int i, InteriorPlace wall) => i >= 0 && i < WallLength(wall);

    /// <summary>In cells; 0 for what is no wall.</summary>
    public int WallLength(InteriorPlace wall) => OnWall(wall) switch { OnCenterWall => Size.X, OnLeftWall or OnRightWall => Size.Y, _ => 0 };

    /// <summary>The place of the pieces that hang on a wall design's part.</summary>
    public static InteriorPlace OnWall(InteriorPlace part) => part switch { LeftWall => OnLeftWall, RightWall => OnRightWall, CenterWall => OnCenterWall, _ => part };

    public InteriorPlace GetWhereWall(SceneObject node) =>
        node == RoomInteriorWallL?.Object ? LeftWall : node == RoomInteriorWallR?.Object ? RightWall : node == RoomInteriorWallC?.Object ? CenterWall : Floor;

    public bool IsFloorByWall(Cell cell) => cell.Y == 0 || cell.X == 0 || cell.X == Size.X - 1;

    /// <summary>Both corners belong to the centre wall.</summary>
    public (int Index, InteriorPlace Place) GetFloorByWallPlace(Cell cell) =>
        cell.Y == 0 ? (cell.X, OnCenterWall) : cell.X == 0 ? (Size.Y - 1 - cell.Y, OnLeftWall) : cell.X == Size.X - 1 ? (cell.Y, OnRightWall) : (-1, OnFloor);

    public Cell GetWallPos2Floor(int i, InteriorPlace wall) => wall switch { OnLeftWall => (0, Size.Y - 1 - i), OnRightWall => (Size.X - 1, i), _ => (i, 0) };

    /// <summary>How far along all three walls the middle of a cell lies.</summary>
    public float ConveretWall2DtoFloat(int i, InteriorPlace wall) =>
        wall switch { OnLeftWall => i + 0.5f, OnCenterWall => Size.Y + i + 0.5f, OnRightWall => Size.Y + Size.X + i + 0.5f, _ => 0 } * MasuLength;

    /// <summary>The index is negative beyond the walls' ends.</summary>
    public (int Index, float Offset, InteriorPlace Place) ConvertWallFloatToPosition(float way)
    {
        foreach (var wall in Walls)
        {
            var length = MasuLength * WallLength(wall);
            if (way >= 0 && way < length)
                return ((int)(way / MasuLength), way, wall);
            way -= length;
        }
        return (-1, 0, OnFloor);
    }

    /// <summary>The cells of a piece, which turn about the first one.</summary>
    public static Cell[] CreateRotationPos(int width, int height, int x, int y, InteriorRotation turn)
    {
        var (a, b) = turn switch
        {
            InteriorRotation.Rot90 => (-1, 0),
            InteriorRotation.Rot180 => (0, -1),
            InteriorRotation.Rot270 => (1, 0),
            < InteriorRotation.Max => (0, 1),
            _ => (0, 0),
        };
        return [.. from e in Enumerable.Range(0, height) from d in Enumerable.Range(0, width) select (x + d * b - e * a, y + d * a + e * b)];
    }

    /// <summary>The floor in front of a wall piece, by rising row or column.</summary>
    public Cell[] CreateWallThickSetInteriorFloorPosData(int width, int i, InteriorPlace wall) =>
        WallLength(wall) == 0 ? [] : [.. Enumerable.Range(i, width).Select(cell => GetWallPos2Floor(cell, wall)).Order()];

    public float GetFloorHeightRawData(Cell cell) => BaseData.GetFloorHeight(cell.X, cell.Y);
    public float GetFloorHeight(Cell cell) => GetFloorHeightRawData(cell) is > -MarkHeight and < MarkHeight and var height ? height : 0;

    /// <summary>How high something would stand on a cell, and whether a support there has lost what carried it.</summary>
    /// <param name="ignore">Neither it nor what stands above it counts, and so with the removed ones.</param>
    public (float Height, bool IsFloating) GetFloorHeightWithInterior(Cell cell, InteriorObject? ignore, List<InteriorObject>? removed = null)
    {
        var (height, isFloating) = (GetFloorHeight(cell), false);
        foreach (var support in Below(Stack(cell), ignore).TakeWhile(piece => removed?.Contains(piece) != true).Where(static piece => piece.IsInteriorOnInterior))
        {
            isFloating |= support.RestingHeight > height + 0.001f;
            height += support.HeightInteriorOnInterior;
        }
        return (height, isFloating);
    }

    public float GetInteriorFloorHeight(int width, int height, int x, int y, InteriorRotation turn, InteriorObject? ignore) =>
        Highest(CreateRotationPos(width, height, x, y, turn), ignore);

    public float GetWallThickSetInteriorFloorHeight(int width, int i, InteriorPlace wall, InteriorObject? ignore) =>
        Highest(CreateWallThickSetInteriorFloorPosData(width, i, wall), ignore);

    float Highest(Cell[] cells, InteriorObject? ignore) => cells.Select(cell => GetFloorHeightWithInterior(cell, ignore).Height).Append(0).Max();
}
