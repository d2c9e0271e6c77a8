/*
 * Holds the grid in flat arrays: blocked cells of floor and walls, desk cells and floor heights.
 * Clear must come first, because it sets the size that a part has to match before MergeBaseData
 * accepts it. Each merge then adds to what is there, and the readers also have an answer for an
 * index outside the arrays.
 */
using static Veylorn.InteriorUserData;

namespace Veylorn;

/// <summary>The grid of the room as it is now: that of its model together with those of its designs.</summary>
public sealed class InternalBaseData
{
    bool[] _floorProhibitedZone = [], _wallLeftProhibitedZone = [], _wallCenterProhibitedZone = [], _wallRightProhibitedZone = [], _floorDeskZone = [];
    float[] _floorHeight = [];

    public (int X, int Y) RoomSize { get; private set; }

    /// <summary>Row by row.</summary>
    public IEnumerable<(int X, int Y)> Cells => Enumerable.Range(0, RoomSize.X * RoomSize.Y).Select(index => (index % RoomSize.X, index / RoomSize.X));

    public void Clear((int X, int Y) size)
    {
        // A side wall has one cell for each row, the centre wall one for each column.
        var cells = size.X * size.Y;
        (RoomSize, _floorProhibitedZone, _floorDeskZone, _floorHeight) = (size, new bool[cells], new bool[cells], new float[cells]);
        (_wallLeftProhibitedZone, _wallCenterProhibitedZone, _wallRightProhibitedZone) = (new bool[size.Y], new bool[size.X], new bool[size.Y]);
    }

    /// <summary>
    /// A missing design, or one without grid data, adds nothing.
    /// </summary>
    public void MergeBaseData(InteriorObject? piece) => MergeBaseData(piece?.Get<HeadquartersBaseData>());

    /// <summary>What was made for a room of another size says nothing of this one.</summary>
    public void MergeBaseData(HeadquartersBaseData? part)
    {
        if (!part || part._roomSize != RoomSize)
            return;
        Join(_floorProhibitedZone, part._floorProhibitedZone);
        Join(_wallLeftProhibitedZone, part._wallLeftProhibitedZone);
        Join(_wallCenterProhibitedZone, part._wallCenterProhibitedZone);
        Join(_wallRightProhibitedZone, part._wallRightProhibitedZone);
        // Desk data count only if they cover the whole grid; the other zones are joined as far as
        // they reach.
        if (part._floorDeskZone.Length == _floorDeskZone.Length)
            Join(_floorDeskZone, part._floorDeskZone);
        // The higher floor wins: 0 and 0.5 give 0.5. The order of the parts therefore makes no
        // difference.
        for (var i = 0; i < Math.Min(_floorHeight.Length, part._floorHeight.Length); i++)
            _floorHeight[i] = Math.Max(_floorHeight[i], part._floorHeight[i]);
    }

    /// <summary>
    /// With 10 columns, cell (3, 2) is index 3 + 10 * 2 = 23. The column has to lie within the row,
    /// as only the finished index is compared with the array.
    /// </summary>
    public float GetFloorHeight(int x, int y) => At(_floorHeight, x + RoomSize.X * y, 0);
    public bool IsFloorProhibitedZone(int x, int y) => At(_floorProhibitedZone, x + RoomSize.X * y, true);
    public bool IsFloorDeskZone((int X, int Y) cell) => At(_floorDeskZone, cell.X + RoomSize.X * cell.Y, false);
    public bool IsWallLeftProhibitedZone(int i) => At(_wallLeftProhibitedZone, i, true);
    public bool IsWallCenterProhibitedZone(int i) => At(_wallCenterProhibitedZone, i, true);
    public bool IsWallRightProhibitedZone(int i) => At(_wallRightProhibitedZone, i, true);

    public bool IsWallProhibitedZone(int i, InteriorPlace wall) => wall switch
    {
        InteriorPlace.OnLeftWall => IsWallLeftProhibitedZone(i),
        InteriorPlace.OnCenterWall => IsWallCenterProhibitedZone(i),
        InteriorPlace.OnRightWall => IsWallRightProhibitedZone(i),
        _ => true,
    };

    /// <summary>
    /// Outside the array a zone counts as prohibited, a desk as absent and the floor as 0 high.
    /// </summary>
    static T At<T>(T[] cells, int index, T outside) => index >= 0 && index < cells.Length ? cells[index] : outside;

    static void Join(bool[] own, bool[] other)
    {
        for (var i = 0; i < Math.Min(own.Length, other.Length); i++)
            own[i] |= other[i];
    }
}
