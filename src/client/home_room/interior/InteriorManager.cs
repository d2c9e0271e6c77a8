using System.Numerics;
using static Veylorn.AssetBundleManager;
using static Veylorn.InteriorUserData;

namespace Veylorn;

/// <summary>The room as furniture: its grid, its designs and every piece in it, with the assets that they need.</summary>
public sealed partial class InteriorManager : Component
{
    /// <summary>Every node of every piece has this tag.</summary>
    public const string TagInterior = "Interior";

    public const int MainRoom = 1;

    /// <summary>The edge of a cell.</summary>
    public readonly float MasuLength = 1.5f;

    static readonly InteriorPlace[] DesignParts = [InteriorPlace.LeftWall, InteriorPlace.RightWall, InteriorPlace.CenterWall, InteriorPlace.Floor, InteriorPlace.Rug];

    static InteriorManager? _instance;

    /// <summary>In the order in which they are saved and built again.</summary>
    readonly List<InteriorObject> _interiorList = [];
    readonly Dictionary<AssetInfo, int> _dicInteriorCacheList = [];
    InteriorObject? _roomInteriorWallL, _roomInteriorWallR, _roomInteriorWallC, _roomInteriorFloor, _roomInteriorRug;
    HeadquartersBaseData? _roomBaseData;
    InternalBaseData _mergeBaseData = new();
    Vector3 _roomOrigin;

    /// <summary>Missing while no room is open.</summary>
    public static InteriorManager? Instance => _instance ? _instance : null;

    public int NowRoomNo { get; private set; } = MainRoom;
    public bool IsMainRoom => NowRoomNo == MainRoom;
    public int[]? CustomRoomCharaList { get; set; }

    /// <summary>Only a room that was built to its end may be saved: what is missing from any other would be lost.</summary>
    public bool IsRoomComplete { get; private set; }

    /// <summary>The room model's own grid, and the grid that counts.</summary>
    public HeadquartersBaseData? RoomBaaseData => _roomBaseData;
    public InternalBaseData BaseData => _mergeBaseData;

    /// <summary>The corner of the left and the centre wall. Columns run from there towards -x, rows towards +z.</summary>
    public Vector3 RoomOrigin => _roomOrigin;

    public HeadquartersBaseObject? HeadquartersBaseObject { get; set; }
    public IReadOnlyList<InteriorObject> InteriorList => _interiorList;

    public InteriorObject? RoomInteriorWallL => _roomInteriorWallL;
    public InteriorObject? RoomInteriorWallR => _roomInteriorWallR;
    public InteriorObject? RoomInteriorWallC => _roomInteriorWallC;
    public InteriorObject? RoomInteriorFloor => _roomInteriorFloor;
    public InteriorObject? RoomInteriorRug => _roomInteriorRug;

    /// <summary>Raised each frame for the pieces that are on their way.</summary>
    public event Action? InteriorObjectUpdateEvent;

    public InteriorObject? Design(InteriorPlace part) => Slot(part);

    public void SetRoomBaseData(HeadquartersBaseData? data)
    {
        _roomBaseData = data;
        if (!data)
            return;
        _roomOrigin = new Vector3(data._roomSize.X, 0, -data._roomSize.Y) * MasuLength / 2;
        FindNodes(data.Object);
        RebuildBaseData();
        InitializeInteriorSettingDataList();
    }

    public void SetRoomBaseObject(HeadquartersBaseObject? room) => HeadquartersBaseObject = room;

    /// <summary>The room model's grid with those of the designs that it wears now.</summary>
    public void RebuildBaseData()
    {
        BaseData.Clear(RoomBaaseData?._roomSize ?? default);
        BaseData.MergeBaseData(RoomBaaseData);
        foreach (var part in DesignParts)
            BaseData.MergeBaseData(Slot(part));
    }

    /// <summary>After the room, a design or a piece has come.</summary>
    public void PostRoomLoad()
    {
        CreateHeightColliders();
        RoomBaaseData?.SettingLayer();
        if (ShadowManager.Instance is not { } shadows)
            return;
        shadows.ClearReceiverMaterial();
        foreach (var floor in new[] { _roomItemFloor, _roomUserFloor }.OfType<SceneObject>())
            shadows.AddReceiver(floor);
    }

    /// <summary>Forgets the room. Its objects go with the room model.</summary>
    public void Clear()
    {
        foreach (var piece in _interiorList)
            Retire(piece);
        HeadquartersBaseObject?.BundleInfo.Release();
        _interiorList.Clear();
        _roomInteriorWallL = _roomInteriorWallR = _roomInteriorWallC = _roomInteriorFloor = _roomInteriorRug = null;
        FindNodes(null);
        (_roomBaseData, _mergeBaseData, _roomOrigin) = (null, new(), default);
        (HeadquartersBaseObject, InteriorObjectUpdateEvent, IsRoomComplete, _loads) = (null, null, false, null);
        InitializeInteriorSettingDataList();
    }

    /// <summary>Counts who needs an asset; without anybody it is released.</summary>
    public void AddInteriorCacheData(AssetInfo asset) => _dicInteriorCacheList[asset] = _dicInteriorCacheList.GetValueOrDefault(asset) + 1;

    public void ReleaseInteriorCacheData(AssetInfo asset)
    {
        if (!_dicInteriorCacheList.ContainsKey(asset))
            return;
        _dicInteriorCacheList[asset]--;
        if (_dicInteriorCacheList[asset] > 0)
            return;
        _dicInteriorCacheList.Remove(asset);
        AssetBundleManager.Get().ReleaseObject(asset);
    }

    protected override void OnCreate() => _instance = this;

    protected override void OnFrame()
    {
        InteriorObjectUpdateEvent?.Invoke();
        UpdateBalloonDailyItem();
    }

    ref InteriorObject? Slot(InteriorPlace part)
    {
        switch (part)
        {
            case InteriorPlace.LeftWall: return ref _roomInteriorWallL;
            case InteriorPlace.RightWall: return ref _roomInteriorWallR;
            case InteriorPlace.CenterWall: return ref _roomInteriorWallC;
            case InteriorPlace.Floor: return ref _roomInteriorFloor;
            default: return ref _roomInteriorRug;
        }
    }

    /// <summary>Taps on raised cells meet these.</summary>
    void CreateHeightColliders()
    {
        const string Name = "HeightFloor";
        if (RoomInteriorFloor?.Object is not { } floor)
            return;
        foreach (var old in floor.Children.Where(static child => child.Name == Name).ToArray())
            old.DestroyNow();
        foreach (var cell in BaseData.Cells.Where(cell => GetFloorHeightRawData(cell) != 0))
        {
            var step = new SceneObject(Name, floor) { Tag = TagInterior, LocalPosition = ConvertRoom2Dto3D(cell, GetFloorHeightRawData(cell)) }.Add<BoxCollider>();
            (step.Center, step.Size) = (new(0, -0.005f, 0), new(MasuLength, 0.01f, MasuLength));
        }
    }
}
