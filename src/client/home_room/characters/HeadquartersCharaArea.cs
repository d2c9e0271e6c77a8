using System.Numerics;

namespace Veylorn;

/// <summary>The floor as the residents share it: who stands on which cell, and who is on the way there.</summary>
public sealed class HeadquartersCharaArea : Component
{
    /// <summary>A cell that is closed to them counts as stood on.</summary>
    public enum AreaState : byte { Free, Exist, Reserved }

    readonly record struct Rect(int X, int Y, int Width, int Height);

    const int NeighbourWeight = 10;

    static readonly Rect _roomCharaMoveArea = new(1, 2, 8, 6);

    /// <summary>Where each of so many residents begins.</summary>
    static readonly Rect[][] _initRectIndexTbl =
    [
        [new(3, 6, 4, 2)],
        [new(1, 6, 4, 5), new(1, 3, 4, 5)],
        [new(5, 5, 4, 3), new(1, 5, 4, 3), new(1, 3, 8, 2)],
        [new(5, 5, 4, 3), new(1, 5, 4, 3), new(5, 2, 4, 3), new(1, 2, 4, 3)],
        [new(5, 7, 4, 1), new(1, 7, 4, 1), new(2, 6, 6, 1), new(5, 2, 4, 2), new(1, 2, 4, 2)],
    ];

    int _xSize = 8, _ySize = 6;
    AreaState[] _areaState = [];
    InteriorManager _interiorManager;

    /// <summary>The room must stand by now.</summary>
    public void Init()
    {
        _interiorManager = InteriorManager.Instance!;
        if (_interiorManager.BaseData.RoomSize is ( > 0, > 0) size)
            (_xSize, _ySize) = size;
        _areaState = new AreaState[_xSize * _ySize];
        Clear();
    }

    public void Clear()
    {
        for (var idx = 0; idx < _areaState.Length; idx++)
        {
            var isClosed = _interiorManager.BaseData.IsFloorDeskZone(GetXYIndex(idx))
                || _interiorManager.IsMainRoom && !IsContainsRect(_roomCharaMoveArea, idx);
            _areaState[idx] = isClosed ? AreaState.Exist : AreaState.Free;
        }
    }

    public bool IsFree(int idx) => _areaState[idx] == AreaState.Free && !IsUnderInterior(idx)
        && (IsContainsRect(_roomCharaMoveArea, idx) || _interiorManager.GetFloorHeightRawData(GetXYIndex(idx)) == 0);

    public bool IsUnderInterior(int idx) => _interiorManager.GetPos2DInteriorNum(GetXYIndex(idx)) > 0;
    public bool IsReserved(int idx) => _areaState[idx] == AreaState.Reserved;
    public void SetExist(int idx) => _areaState[idx] = AreaState.Exist;
    public void SetReserved(int idx) => _areaState[idx] = AreaState.Reserved;
    public void SetFree(int idx) => _areaState[idx] = AreaState.Free;

    public (int X, int Y) GetXYIndex(int idx) => (idx % _xSize, idx / _xSize);
    public int GetIndex(int x, int y) => x + y * _xSize;
    public Vector3 Get3DPosition(int idx) => _interiorManager.ConvertRoom2Dto3D(GetXYIndex(idx));

    /// <summary>The neighbours; -1 beyond the room.</summary>
    public int GetUpIndex(int idx) => idx >= _xSize ? idx - _xSize : -1;
    public int GetDownIndex(int idx) => idx + _xSize < _areaState.Length ? idx + _xSize : -1;
    public int GetRightIndex(int idx) => idx % _xSize + 1 < _xSize ? idx + 1 : -1;
    public int GetLeftIndex(int idx) => idx % _xSize > 0 ? idx - 1 : -1;

    /// <summary>Where the first (0) and the second of a dialogue stand.</summary>
    public int GetTalk2Index(int idx) => GetIndex(_xSize / 2, _ySize / 2 + 2) - (idx == 0 ? 0 : 1);

    /// <summary>A free neighbour other than the one just left; without any, the cell itself.</summary>
    public int GetTargetIndex(int idx, int preidx)
    {
        Span<int> cells = [GetUpIndex(idx), GetDownIndex(idx), GetRightIndex(idx), GetLeftIndex(idx)];
        var count = 0;
        foreach (var cell in cells)
            if (cell >= 0 && cell != preidx && IsFree(cell))
                cells[count++] = cell;
        return count == 0 ? idx : cells[Math.Max(0, Rng.Range(0, count * NeighbourWeight) - 1) / NeighbourWeight];
    }

    /// <summary>A cell for one of so many residents to begin on; the first one when all are taken.</summary>
    public int GetInitIndex(int allnum, int idx) => allnum < 1 || allnum > _initRectIndexTbl.Length || idx < 0 || idx >= allnum ? 0
        : Pick(_initRectIndexTbl[allnum - 1][idx]) is >= 0 and var cell ? cell : Math.Max(0, GetEnableIndexAllArea());

    /// <summary>A free cell, or -1.</summary>
    public int GetEnableIndexAllArea() => Pick(_roomCharaMoveArea);
    public int GetEnableIndexAllRoomArea() => Pick(new(0, 0, _xSize, _ySize));

    int Pick(Rect rect) => GetEnableArea(rect) is { Count: > 0 } cells ? cells[Rng.Range(0, cells.Count - 1)] : -1;

    List<int> GetEnableArea(Rect rect) => [.. Enumerable.Range(0, _areaState.Length).Where(idx => IsContainsRect(rect, idx) && IsFree(idx))];

    bool IsContainsRect(Rect rect, int idx) =>
        GetXYIndex(idx) is var (x, y) && x >= rect.X && x < rect.X + rect.Width && y >= rect.Y && y < rect.Y + rect.Height;
}
