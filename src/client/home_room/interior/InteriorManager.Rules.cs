using static Veylorn.InteriorUserData;
using static Veylorn.InteriorUserData.InteriorPlace;
using Cell = (int X, int Y);

namespace Veylorn;

// What stands on each cell, and what may.
public sealed partial class InteriorManager
{
    /// <summary>Nothing stands at this height or above.</summary>
    public const float _interiorHeightLimit = 3.9999f;

    /// <summary>Cells that differ by less than this carry one piece together.</summary>
    const float LevelTolerance = 0.00999999f;

    /// <summary>From the bottom up, for the floor and for each wall, whose cells have no row.</summary>
    readonly Dictionary<(InteriorPlace Place, Cell Cell), List<InteriorObject>> _interiorSettingData = [];

    public bool CanInstalledInterior(InteriorObject piece, List<InteriorObject>? removed = null) =>
        piece.IsWallInteriorType ? CanInstalledInteriorWall(piece, piece.Entry.x, piece.Entry.pl, removed)
        : piece.IsFloorInteriorType && CanInstalledInteriorFloor(piece, piece.Entry.x, piece.Entry.y, piece.Entry.rot, removed);

    /// <param name="removed">Pieces that are about to go: nothing can stand on them.</param>
    public bool CanInstalledInteriorFloor(InteriorObject piece, int x, int y, InteriorRotation turn, List<InteriorObject>? removed = null) =>
        piece.Entry.pl == OnFloor && IsFloorHeghtConsistent(CreateRotationPos(piece.Info.width, piece.Info.height, x, y, turn), piece, removed);

    public bool CanInstalledInteriorWall(InteriorObject piece, int i, InteriorPlace wall, List<InteriorObject>? removed = null) =>
        CheckRangeWall(i, wall)
        && Enumerable.Range(i, piece.Info.width).All(cell => !BaseData.IsWallProhibitedZone(cell, wall) && checkWallInteriorCanSet(Stack((cell, 0), wall), piece))
        && (!piece.IsWallThick || IsFloorHeghtConsistent(CreateWallThickSetInteriorFloorPosData(piece.Info.width, i, wall), piece, removed));

    /// <summary>Takes the piece off its cells and puts it on those of its entry, if it may stand there.</summary>
    public bool UpdateInteriorSetting(InteriorObject piece)
    {
        subDeleteInteriorSetting(piece);
        return subCreateInteriorSettingData(piece);
    }

    /// <summary>Finds the pieces that may no longer stand where they do, with all that they carry.</summary>
    /// <param name="checkOnly">Else they go into storage.</param>
    public List<InteriorObject> CheckSettingInterior(bool checkOnly)
    {
        var failing = new List<InteriorObject>();
        foreach (var piece in _interiorList)
            if ((piece.IsWallInteriorType || piece.IsFloorInteriorType) && !CanInstalledInterior(piece, failing))
                failing.Add(piece);
        if (!checkOnly)
            failing.ForEach(DeleteInteriorRoom);
        return failing;
    }

    /// <summary>The first place where the piece may stand; the turn is <see cref="InteriorRotation.Max"/> when there is none.</summary>
    public (Cell Cell, InteriorRotation Turn, InteriorPlace Place) SearchInteriorSpace(InteriorObject piece)
    {
        InteriorRotation[] turns = piece.Info.width == piece.Info.height ? [InteriorRotation.Rot0] : [InteriorRotation.Rot0, InteriorRotation.Rot90];
        var places = piece.Entry.IsOnWall
            ? from spot in Along(OnCenterWall).Concat(Along(OnLeftWall).Reverse()).Concat(Along(OnRightWall))
              where CanInstalledInteriorWall(piece, spot.Index, spot.Wall)
              select ((spot.Index, 0), InteriorRotation.Rot0, spot.Wall)
            : from cell in BaseData.Cells
              from turn in turns
              where CanInstalledInteriorFloor(piece, cell.X, cell.Y, turn)
              select (cell, turn, OnFloor);
        return places.FirstOrDefault(((-1, -1), InteriorRotation.Max, piece.Entry.pl));

        IEnumerable<(int Index, InteriorPlace Wall)> Along(InteriorPlace wall) => Enumerable.Range(0, WallLength(wall)).Select(i => (i, wall));
    }

    /// <summary>-1 outside the room.</summary>
    public int GetPos2DInteriorNum(Cell cell, InteriorObject? ignore = null) =>
        !CheckRangeFloor(cell) ? -1 : Stack(cell).Count - (ignore is not null && Stack(cell).Contains(ignore) ? 1 : 0);

    /// <summary>On the four cells around it, and on the wall beside it.</summary>
    public int GetPos2DAdjacentInteriorNum(Cell cell)
    {
        var (index, wall) = GetFloorByWallPlace(cell);
        return Stack((cell.X - 1, cell.Y)).Count + Stack((cell.X + 1, cell.Y)).Count + Stack((cell.X, cell.Y - 1)).Count + Stack((cell.X, cell.Y + 1)).Count
            + Stack((index, 0), wall).Count;
    }

    public InteriorObject? GetUpperInteriorPos2D(Cell cell) => Stack(cell).LastOrDefault();

    /// <summary>What has to be taken off first, before the piece on that cell can move; the piece itself when it carries nothing.</summary>
    public InteriorObject? GetMostTopInteriorPos2D(Cell cell, InteriorObject? piece)
    {
        if (piece is not { IsInteriorOnInterior: true })
            return piece;
        foreach (var other in piece.GetRoomArea())
            if (other != cell && Stack(other) is [.., var top] stack && top != piece && stack.Contains(piece))
                return GetMostTopInteriorPos2D(other, top);
        return piece;
    }

    void InitializeInteriorSettingDataList() => _interiorSettingData.Clear();

    IReadOnlyList<InteriorObject> Stack(Cell cell, InteriorPlace place = OnFloor) =>
        _interiorSettingData.TryGetValue((place, cell), out var stack) ? stack : Array.Empty<InteriorObject>();

    /// <summary>All of the stack, if the piece is not in it.</summary>
    static IEnumerable<InteriorObject> Below(IEnumerable<InteriorObject> stack, InteriorObject? piece) => stack.TakeWhile(other => !ReferenceEquals(other, piece));

    static bool canSettingInterior(IEnumerable<InteriorObject> stack, InteriorObject piece) => Below(stack, piece).All(static other => other.IsInteriorOnInterior);

    static bool checkWallInteriorCanSet(IEnumerable<InteriorObject> stack, InteriorObject piece) =>
        piece.IsWallThick ? canSettingInterior(stack, piece) : stack.All(other => other == piece);

    /// <summary>All cells are open, level and not too high, and whatever is under the piece carries it.</summary>
    bool IsFloorHeghtConsistent(Cell[] cells, InteriorObject piece, List<InteriorObject>? removed)
    {
        if (cells.Length == 0)
            return true;
        var level = GetFloorHeightWithInterior(cells[0], piece, removed).Height;
        return level < _interiorHeightLimit && cells.All(cell =>
            CheckRangeFloor(cell) && !BaseData.IsFloorProhibitedZone(cell.X, cell.Y)
            && canSettingInterior(Stack(cell), piece) && !Below(Stack(cell), piece).Intersect(removed ?? []).Any()
            && GetFloorHeightWithInterior(cell, piece, removed) is (var height, IsFloating: false) && MathF.Abs(height - level) < LevelTolerance);
    }

    bool subCreateInteriorSettingData(InteriorObject piece)
    {
        if (!CanInstalledInterior(piece))
            return false;
        var entry = piece.Entry;
        var onWall = Enumerable.Range(entry.x, entry.IsOnWall ? piece.Info.width : 0).Select(i => (entry.pl, (i, 0)));
        var onFloor = (entry.IsOnWall && !piece.IsWallThick ? [] : piece.GetRoomArea()).Select(static cell => (OnFloor, cell));
        foreach (var key in onWall.Concat(onFloor))
            if (!_interiorSettingData.TryAdd(key, [piece]))
                _interiorSettingData[key].Add(piece);
        return true;
    }

    void subDeleteInteriorSetting(InteriorObject piece)
    {
        foreach (var stack in _interiorSettingData.Values)
            stack.Remove(piece);
    }
}
