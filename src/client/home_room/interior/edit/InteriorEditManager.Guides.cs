/*
 * Builds the meshes and height labels that guide the player while a piece is moved. ResetZoneMesh
 * makes the four guides that depend on the grid alone, and ChangeZoneMesh shows the floor pair or
 * the wall pair to suit the selected piece. The guides on top of furniture depend on that piece,
 * so ChangeZoneMesh makes them anew at each call. The shapes start in Frame as strips of four
 * corners, are copied to their cells and end in Show, which fills and colours the mesh.
 * updateMeshColor has to run each frame for the closed zones to pulse.
 */
using System.Globalization;
using System.Numerics;
using static Veylorn.InteriorUserData;
using Cell = (int X, int Y);

namespace Veylorn;

// The outlines that show where a piece may go: free cells plain, closed ones crossed out, and the tops of supports with their height.
public sealed partial class InteriorEditManager
{
    /// <summary>
    /// WallGuideHeight is measured from height 0, not from the floor: over a cell at 0.3 the
    /// outline is 5.5 tall, so the tops line up along a wall with steps.
    /// </summary>
    const float _heightOffset = 0.01f, WallGuideHeight = 5.8f, ZoneLine = 0.05f;

    static readonly Color _validInteriorColor = new(0.1f, 0.7f, 0.1f, 0.5f), _invalidInteriorColor = new(0.7f, 0.1f, 0.1f, 0.5f);

    [Ui] MeshRenderer _prohibitedZoneMesh, _validZoneMesh, _wallProhibitedZoneMesh, _wallValidZoneMesh, _interiorOnFloorMesh, _interiorOnFloorProhibitedZoneMesh;
    [Ui] SceneObject _elevationLabel, _elevationLabelRoot;

    readonly List<SceneObject> _elevationLabelList = [];
    /// <summary>
    /// True once the four grid guides are built. SetEnable builds them only while this is false, so
    /// a later change of the grid shows only after another ResetZoneMesh.
    /// </summary>
    bool _initZoneMesh;
    float _colorCounter;

    static InternalBaseData Grid => Room.BaseData;

    /// <summary>
    /// At least one decimal and at most two: 2 gives "2.0" and 1.25 gives "1.25".
    /// </summary>
    public static string InteriorElevationToString(float elevation) => elevation.ToString("0.0#", CultureInfo.InvariantCulture);

    /// <summary>After the grid has changed.</summary>
    public void ResetZoneMesh()
    {
        _initZoneMesh = true;
        CreateValidZoneMesh();
        CreateProhibitedZoneMesh();
        CreateWallValidZoneMesh();
        CreateWallProhibitedZoneMesh();
    }

    public void ChangeZoneMesh(bool enable)
    {
        // Null when disabled or when nothing is selected; the patterns below then fail and all six
        // meshes are hidden.
        var piece = enable ? SelectInterior : null;
        _prohibitedZoneMesh.Object.Active = _validZoneMesh.Object.Active = piece is { IsFloorInteriorType: true };
        _wallProhibitedZoneMesh.Object.Active = _wallValidZoneMesh.Object.Active = piece is { IsFloorInteriorType: false };
        var stacks = piece is { IsFloorInteriorType: true } or { IsWallThick: true };
        _interiorOnFloorMesh.Object.Active = _interiorOnFloorProhibitedZoneMesh.Object.Active = stacks;
        // Comes before the return, or the labels for the last piece would stay in the room after
        // its guides are hidden.
        DestroyInteriorOnFloorMesh();
        if (!stacks)
            return;
        CreateInteriorOnFloorMesh(piece!, isInvalid: false);
        CreateInteriorOnFloorMesh(piece!, isInvalid: true);
    }

    void updateMeshColor()
    {
        var shown = _prohibitedZoneMesh.Object.Active ? _prohibitedZoneMesh : _wallProhibitedZoneMesh;
        if (!shown.Object.Active)
            return;
        // The remainder keeps the phase below 1, where the sine meets itself without a jump. Alpha
        // swings twice in each round: 0.2 at phase 0, 0.6 at 0.25, 0.2 again at 0.5.
        _colorCounter = (_colorCounter + Time.Delta) % 1;
        shown.Material!.Color = _invalidInteriorColor.WithAlpha(MathF.Abs(MathF.Sin(MathF.Tau * _colorCounter)) * 0.4f + 0.2f);
    }

    void CreateValidZoneMesh() => CreateFloorZone(_validZoneMesh, isClosed: false);
    void CreateProhibitedZoneMesh() => CreateFloorZone(_prohibitedZoneMesh, isClosed: true);
    void CreateWallValidZoneMesh() => CreateWallZone(_wallValidZoneMesh, isClosed: false);
    void CreateWallProhibitedZoneMesh() => CreateWallZone(_wallProhibitedZoneMesh, isClosed: true);

    static void CreateFloorZone(MeshRenderer guide, bool isClosed) =>
        Show(guide, isClosed, Tiles(Grid.Cells.Where(cell => Grid.IsFloorProhibitedZone(cell.X, cell.Y) == isClosed), isClosed));

    static void CreateWallZone(MeshRenderer guide, bool isClosed)
    {
        var upright =
            from wall in InteriorManager.Walls
            from i in Enumerable.Range(0, Room.WallLength(wall))
            where Grid.IsWallProhibitedZone(i, wall) == isClosed
            let turn = Angles.About(Vector3.UnitY, wall switch { InteriorPlace.OnLeftWall => -90, InteriorPlace.OnRightWall => 90, _ => 0 })
            let cell = Room.GetWallPos2Floor(i, wall)
            let height = Room.GetFloorHeight(cell)
            from corner in createWallBaseBox(ZoneLine * Room.MasuLength, WallGuideHeight - height, isClosed)
            select Vector3.Transform(corner, turn) + Room.ConvertRoom2Dto3D(cell, height);
        // A corner cell touches two walls and counts as closed here if either is, while the
        // upright outlines judge each wall alone. The left wall counts against Y: in a room 10
        // deep, the cell at Y 0 asks for index 9.
        var atWalls = Grid.Cells.Where(cell => Room.IsFloorByWall(cell) && (Grid.IsFloorProhibitedZone(cell.X, cell.Y) || subCreateWallProhibitedZoneMesh(cell)) == isClosed);
        Show(guide, isClosed, Tiles(atWalls, isClosed).Concat(upright));
    }

    static IEnumerable<Vector3> Tiles(IEnumerable<Cell> cells, bool isClosed)
    {
        var tile = createFloorBaseBox(ZoneLine * Room.MasuLength, 0, isClosed);
        return from cell in cells from corner in tile select corner + Room.ConvertRoom2Dto3D(cell, Room.GetFloorHeight(cell) + _heightOffset);
    }

    /// <summary>Whether a wall that the cell touches is closed there.</summary>
    static bool subCreateWallProhibitedZoneMesh(Cell cell) =>
        cell.Y == 0 && Grid.IsWallCenterProhibitedZone(cell.X)
        || cell.X == 0 && Grid.IsWallLeftProhibitedZone(Grid.RoomSize.Y - 1 - cell.Y)
        || cell.X == Grid.RoomSize.X - 1 && Grid.IsWallRightProhibitedZone(cell.Y);

    void CreateInteriorOnFloorMesh(InteriorObject piece, bool isInvalid)
    {
        const float Lift = 0.005f;
        var tile = createFloorBaseBox(0.1f * Room.MasuLength, Lift, batu: false);
        // A height equal to the limit is already too high, and no top lands in both meshes. The
        // list is kept because the tops are read twice, for the mesh and for the labels.
        var tops = (
            from cell in Grid.Cells
            where !piece.IsWallThick || Room.IsFloorByWall(cell)
            where Room.GetPos2DInteriorNum(cell, piece) > 0 && Room.GetUpperInteriorPos2D(cell) is { } top && (top == piece || top.IsInteriorOnInterior)
            let height = Room.GetFloorHeightWithInterior(cell, piece).Height
            where height >= InteriorManager._interiorHeightLimit == isInvalid
            select Room.ConvertRoom2Dto3D(cell, height)).ToList();
        Show(isInvalid ? _interiorOnFloorProhibitedZoneMesh : _interiorOnFloorMesh, isInvalid, from top in tops from corner in tile select corner + top);
        foreach (var top in tops)
        {
            var made = _elevationLabel.Clone(_elevationLabelRoot);
            var label = made.GetBelow<Label>()!;
            (label.Text, label.Color) = (InteriorElevationToString(top.Y), ColorOf(isInvalid).WithAlpha(1));
            (made.LocalPosition, made.Active) = (top + Vector3.UnitY * Lift, true);
            _elevationLabelList.Add(made);
        }
    }

    void DestroyInteriorOnFloorMesh()
    {
        _elevationLabelList.ForEach(static label => label.Destroy());
        _elevationLabelList.Clear();
    }

    static Color ColorOf(bool isInvalid) => isInvalid ? _invalidInteriorColor : _validInteriorColor;

    /// <param name="corners">Four for each strip.</param>
    static void Show(MeshRenderer guide, bool isInvalid, IEnumerable<Vector3> corners)
    {
        guide.Mesh = new(guide.Name) { Positions = [.. corners] };
        subCreateMesh_createUVIndex(guide.Mesh);
        guide.Material!.Color = ColorOf(isInvalid);
    }

    /// <summary>
    /// i ^ 3 reverses each four, 0 1 2 3 into 3 2 1 0 and 4 5 6 7 into 7 6 5 4, which flips the
    /// side a strip faces. The number of corners must be a multiple of four, and ushort indices
    /// reach 65536 corners at most.
    /// </summary>
    static void subCreateMesh_createUVIndex(Mesh strips) => strips.SetQuads([.. Enumerable.Range(0, strips.Positions.Length).Select(static i => (ushort)(i ^ 3))]);

    /// <param name="batu">With a cross.</param>
    static Vector3[] createFloorBaseBox(float width, float heightOffset, bool batu) =>
        Array.ConvertAll(Frame(width, -Room.MasuLength / 2, Room.MasuLength / 2, batu), corner => new Vector3(corner.X, heightOffset, corner.Y));

    /// <summary>Upright, just in front of the cell's back edge.</summary>
    static Vector3[] createWallBaseBox(float width, float wallHeight, bool batu) =>
        Array.ConvertAll(Frame(width, 0, wallHeight, batu), static corner => new Vector3(corner, 0.04f - Room.MasuLength / 2));

    /// <summary>Strips of that width around a rectangle as wide as a cell.</summary>
    static Vector2[] Frame(float w, float low, float high, bool isCrossed)
    {
        var h = Room.MasuLength / 2;
        // The strips at low and high stop short of the side strips, since translucent colours look
        // denser where two overlap. With a cell 1 wide and w at 0.05 they run from 0.45 to -0.45.
        Vector2[] outline =
        [
            new(h, low), new(h, high), new(h - w, high), new(h - w, low),
            new(w - h, low), new(w - h, high), new(-h, high), new(-h, low),
            new(h - w, low), new(h - w, low + w), new(w - h, low + w), new(w - h, low),
            new(h - w, high - w), new(h - w, high), new(w - h, high), new(w - h, high - w),
        ];
        // Two slanted strips make 24 corners in place of 16. They go round in the same direction
        // as the others, so that the reversed indices turn them to the same side.
        return !isCrossed ? outline :
        [
            .. outline,
            new(h, low), new(w - h, high), new(-h, high), new(h - w, low),
            new(w - h, low), new(h, high), new(h - w, high), new(-h, low),
        ];
    }
}
