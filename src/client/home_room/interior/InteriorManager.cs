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

    static InteriorManager? _instance;

    /// <summary>In the order in which they are saved and built again.</summary>
    readonly List<InteriorObject> _interiorList = [];
    readonly Dictionary<AssetInfo, int> _dicInteriorCacheList = [];
    readonly Dictionary<InteriorPlace, InteriorObject> _designs = [];
    readonly HashSet<InteriorPlace> _hiddenWalls = [];

    /// <summary>Missing while no room is open.</summary>
    public static InteriorManager? Instance => _instance ? _instance : null;

    public int NowRoomNo { get; private set; } = MainRoom;
    public bool IsMainRoom => NowRoomNo == MainRoom;
    public int[]? CustomRoomCharaList { get; set; }

    /// <summary>Only a room that was built to its end may be saved: what is missing from any other would be lost.</summary>
    public bool IsRoomComplete { get; private set; }

    /// <summary>The room model's own grid, and the grid that counts.</summary>
    public HeadquartersBaseData? RoomBaaseData { get; private set; }
    public InternalBaseData BaseData { get; private set; } = new();

    /// <summary>The corner of the left and the centre wall. Columns run from there towards -x, rows towards +z.</summary>
    public Vector3 RoomOrigin => new(MasuLength * BaseData.RoomSize.X / 2, 0, -MasuLength * BaseData.RoomSize.Y / 2);

    public HeadquartersBaseObject? HeadquartersBaseObject { get; set; }
    public IReadOnlyList<InteriorObject> InteriorList => _interiorList;

    public InteriorObject? RoomInteriorWallL => Design(InteriorPlace.LeftWall);
    public InteriorObject? RoomInteriorWallR => Design(InteriorPlace.RightWall);
    public InteriorObject? RoomInteriorWallC => Design(InteriorPlace.CenterWall);
    public InteriorObject? RoomInteriorFloor => Design(InteriorPlace.Floor);
    public InteriorObject? RoomInteriorRug => Design(InteriorPlace.Rug);

    /// <summary>Raised each frame for the pieces that are on their way.</summary>
    public event Action? InteriorObjectUpdateEvent;

    public InteriorObject? Design(InteriorPlace part) => _designs.GetValueOrDefault(part);

    public void SetRoomBaseData(HeadquartersBaseData? data)
    {
        RoomBaaseData = data;
        if (!data)
            return;
        RebuildBaseData();
        InitializeInteriorSettingDataList();
    }

    public void SetRoomBaseObject(HeadquartersBaseObject? room) => HeadquartersBaseObject = room;

    /// <summary>The room model's grid with those of the designs that it wears now.</summary>
    public void RebuildBaseData()
    {
        BaseData.Clear(RoomBaaseData?._roomSize ?? default);
        BaseData.MergeBaseData(RoomBaaseData);
        foreach (var design in _designs.Values)
            BaseData.MergeBaseData(design);
    }

    /// <summary>After the room, a design or a piece has come.</summary>
    public void PostRoomLoad()
    {
        CreateHeightColliders();
        RoomBaaseData?.SettingLayer();
        if (ShadowManager.Instance is not { } shadows)
            return;
        shadows.ClearReceiverMaterial();
        foreach (var floor in new[] { Node("Item_Floor"), Node("User_Floor") }.OfType<SceneObject>())
            shadows.AddReceiver(floor);
    }

    /// <summary>Forgets the room. Its objects go with the room model.</summary>
    public void Clear()
    {
        foreach (var piece in _interiorList)
            Retire(piece);
        HeadquartersBaseObject?.BundleInfo.Release();
        _interiorList.Clear();
        _designs.Clear();
        _hiddenWalls.Clear();
        (RoomBaaseData, BaseData, HeadquartersBaseObject, InteriorObjectUpdateEvent, IsRoomComplete) = (null, new(), null, null, false);
        InitializeInteriorSettingDataList();
    }

    /// <summary>Counts who needs an asset; without anybody it is released.</summary>
    public void AddInteriorCacheData(AssetInfo asset) => _dicInteriorCacheList[asset] = _dicInteriorCacheList.GetValueOrDefault(asset) + 1;

    public void ReleaseInteriorCacheData(AssetInfo asset)
    {
        if (!_dicInteriorCacheList.ContainsKey(asset) || --_dicInteriorCacheList[asset] > 0)
            return;
        _dicInteriorCacheList.Remove(asset);
        AssetBundleManager.Get().ReleaseObject(asset);
    }

    /// <summary>The camera hides the wall behind which it stands.</summary>
    public void EnableLeftWall(bool show) => EnableWall(InteriorPlace.OnLeftWall, "L", show);
    public void EnableRightWall(bool show) => EnableWall(InteriorPlace.OnRightWall, "R", show);
    public void EnableCenterWall(bool show) => EnableWall(InteriorPlace.OnCenterWall, "C", show);

    /// <summary>The node of the room model under which a design or a piece of that place hangs.</summary>
    public SceneObject? Anchor(InteriorPlace place) => Node(place switch
    {
        InteriorPlace.OnLeftWall or InteriorPlace.LeftWall => "User_WallL",
        InteriorPlace.OnRightWall or InteriorPlace.RightWall => "User_WallR",
        InteriorPlace.OnCenterWall or InteriorPlace.CenterWall => "User_WallC",
        _ => "User_Floor",
    });

    protected override void OnCreate() => _instance = this;

    protected override void OnFrame()
    {
        InteriorObjectUpdateEvent?.Invoke();
        UpdateBalloonDailyItem();
    }

    SceneObject? Node(string name) => RoomBaaseData ? HeadquartersBaseData.searchNode(RoomBaaseData.Object, name) : null;

    void EnableWall(InteriorPlace wall, string side, bool show)
    {
        if (!(show ? _hiddenWalls.Remove(wall) : _hiddenWalls.Add(wall)))
            return;
        WallGimmickSendSignal(wall, show);
        foreach (var part in (ReadOnlySpan<string>)["Item_Wall", "Item_Outside", "User_Wall", "User_Outside"])
            Node(part + side)?.Active = show;
    }

    void WallGimmickSendSignal(InteriorPlace wall, bool show)
    {
        foreach (var piece in _interiorList.Where(piece => piece.Entry.pl == wall))
            piece.SendSignalGimmickEnable(show);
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
