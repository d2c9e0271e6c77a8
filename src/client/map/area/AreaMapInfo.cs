using System.Numerics;

namespace Veylorn;

/// <summary>An area's picture, places and paths, read from a description of its own in place of the world's tables.</summary>
public sealed class AreaMapInfo
{
    public sealed class AreaInfo
    {
        public int id;
        public string maptex = "";
        public float sizex, sizey, scalex, scaley;
        public LandmarkInfo[]? landmarks;
        public PathInfo[]? path;
    }

    public sealed class LandmarkInfo
    {
        public int placeid;
        public float xpos, ypos;
    }

    public sealed class PathInfo
    {
        public int fromid, toid;
        /// <summary>The angle is in degrees.</summary>
        public float dist, rot;
    }

    AreaInfo? _currentInfo;

    /// <summary>-1 without a description.</summary>
    public int _currentID { get; private set; } = -1;

    /// <summary>A text without a description leaves the one before in place.</summary>
    public void CreateAreaInfo(int areaID, string jsonData)
    {
        if (Json.Deserialize(jsonData) is Dictionary<string, object?> top && Json.ToObjectArray2<AreaInfo>(top.GetValueOrDefault(nameof(AreaMapInfo))) is [{ } first, ..])
            (_currentID, _currentInfo) = (areaID, first);
    }

    public void DeleteInfo() => (_currentID, _currentInfo) = (-1, null);

    public string GetMapTextureName() => _currentInfo?.maptex ?? "";
    public Vector3 GetMapSize() => _currentInfo is { } area ? new(area.sizex, area.sizey, 1) : Vector3.Zero;
    public Vector3 GetMapScale() => _currentInfo is { } area ? new(area.scalex, area.scaley, 1) : Vector3.One;
    public int GetLandmarkNum() => _currentInfo?.landmarks?.Length ?? 0;
    public int GetPathNum() => _currentInfo?.path?.Length ?? 0;

    public Vector3 GetLandmarkPos(int id) =>
        _currentInfo?.landmarks?.FirstOrDefault(landmark => landmark.placeid == id) is { } found ? new(found.xpos, found.ypos, 0) : Vector3.Zero;

    /// <returns>Where the path begins. It is found only in its own direction.</returns>
    public Vector3 GetPathInfo(int fromID, int toID, out float dist, out float rot) =>
        GetPathInfo(Array.FindIndex(_currentInfo?.path ?? [], path => (path.fromid, path.toid) == (fromID, toID)), out dist, out rot, out _, out _);

    public Vector3 GetPathInfo(int idx, out float dist, out float rot, out int fromID, out int toID)
    {
        var path = _currentInfo?.path?.ElementAtOrDefault(idx);
        (dist, rot, fromID, toID) = path is null ? default : (path.dist, path.rot, path.fromid, path.toid);
        return path is null ? Vector3.Zero : GetLandmarkPos(fromID);
    }
}
