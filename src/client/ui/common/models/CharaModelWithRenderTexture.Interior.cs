/*
 * Loads a piece of furniture, or walls and floor together, under a hidden root, and swaps it in
 * for the shown piece when the last part arrives. CreateInteriorModel starts the loader, AddPart
 * takes what comes, SetInterior makes the swap and Frame sets the camera by the measured size.
 * _loadingRoot tells the present request from older ones, whose late parts are kept as assets but
 * not shown. The kept assets go back to the InteriorManager when the list is full or the view
 * ends.
 */
using System.Numerics;
using static Veylorn.InteriorDefine;

namespace Veylorn;

// Furniture, walls and floors.
public sealed partial class CharaModelWithRenderTexture
{
    /// <summary>More assets than these are not kept for one view.</summary>
    public static readonly int MaxAssetBundleNum = 20;

    /// <summary>
    /// In order of arrival, so index 0 is the one that Keep gives up first.
    /// </summary>
    readonly List<AssetBundleManager.AssetInfo> _loadedInteriorAssetInfo = new(MaxAssetBundleNum);
    /// <summary>
    /// A piece is measured once for each view, so the choice about hidden parts has to be made
    /// before it is first shown.
    /// </summary>
    readonly Dictionary<(int Group, int Variation), Bounds> _interiorBoundsDic = [];

    SetType _setType = SetType.None;
    int _groupId, _variationId;
    /// <summary>Takes the parts of the latest request. The root of an earlier one is gone, and so are its parts.</summary>
    SceneObject? _loadingRoot;
    bool _includeInactive;
    Action? _loadFinishCallback;
    Routine? _interiorModelLoadCoroutine, _charaGoodsCoroutine;
    CharaGoodsInteriorBase[] _goodsInteriorList = [];
    int _charaGoodsCID;

    /// <summary>Called for each part that arrives.</summary>
    public void SetLoadFinishCallback(Action? callback) => _loadFinishCallback = callback;

    /// <summary>Whether hidden parts count for the size of a piece.</summary>
    public void SetBoundsBoxIncludeInactive(bool include) => _includeInactive = include;

    public void SetEnableInteriorCamera(bool enable) => _camera3D.Object.Active = enable;

    /// <summary>Shows a piece as soon as it is loaded; until then the last one stays.</summary>
    public void CreateInteriorModel(SetType setType, int groupId, int variationId, CameraType cameraType)
    {
        _type = ModelType.Interior;
        (_setType, _groupId, _variationId) = (setType, groupId, variationId);
        // The old piece still hangs below _modelTransform and stays visible, but IsModelSet is
        // false until the new one is in. DestroyModel finds the old one by its parent, not by this
        // field.
        _model3D = null;
        // A character or weapon still loading would otherwise put itself in later.
        StopCoroutines();
        _interiorModelLoadCoroutine?.Stop();
        _loadingRoot?.Destroy();

        var root = _loadingRoot = new SceneObject($"Interior_{groupId:D4}_{variationId:D2}") { Active = false };
        // Both functions hold on to this request's own root, by which AddPart recognises a part
        // that comes too late.
        void Part((int, int) _, AssetBundleManager.AssetInfo? asset) => AddPart(asset, root, isLast: false, cameraType);
        void Last((int, int) _, AssetBundleManager.AssetInfo? asset) => AddPart(asset, root, isLast: true, cameraType);
        switch (setType)
        {
            // A wall is shown with the room's floor and a floor with its walls, so four parts are
            // loaded and the fourth completes the piece. Without an InteriorManager the next case
            // catches both types and loads nothing, which keeps them from the default loader.
            case SetType.WallDesign or SetType.FloorDesign when InteriorManager.Instance is { } room:
                var (wall, floor) = RoomWith(room, setType, groupId, variationId);
                _interiorModelLoadCoroutine = StartRoutine(
                    HeadquartersInteriorLoader.HeadquartersWallFloorLoad(wall.Group, wall.Variation, floor.Group, floor.Variation, Part, Part, Part, Last));
                break;
            case SetType.WallDesign or SetType.FloorDesign:
                break;
            case SetType.FloorRug:
                _interiorModelLoadCoroutine = StartRoutine(HeadquartersInteriorLoader.HeadquartersRugLoad(groupId, variationId, Last));
                break;
            default:
                _interiorModelLoadCoroutine = StartRoutine(HeadquartersInteriorLoader.HeadquartersInteriorLoad(groupId, variationId, Last));
                break;
        }
    }

    /// <summary>The room's own walls and floor, but for the one that is to be seen.</summary>
    static ((int Group, int Variation) Wall, (int Group, int Variation) Floor) RoomWith(InteriorManager room, SetType setType, int groupId, int variationId)
    {
        if (room.RoomInteriorWallC?.Info is not { } wall || room.RoomInteriorFloor?.Info is not { } floor)
            return ((-1, -1), (-1, -1));
        // Wall 5, variation 2, in a room with floor 3, variation 1, gives ((5, 2), (3, 1)).
        return setType == SetType.WallDesign ? ((groupId, variationId), (floor.group_id, floor.variation_id)) : ((wall.group_id, wall.variation_id), (groupId, variationId));
    }

    void AddPart(AssetBundleManager.AssetInfo? asset, SceneObject root, bool isLast, CameraType cameraType)
    {
        // The lists have been emptied by then and nothing would release this asset later, so it is
        // given back at once.
        if (IsDestroyed && asset is not null)
            AssetBundleManager.Get().ReleaseObject(asset);
        else if (asset is not null)
        {
            Keep(asset);
            // The root is gone or another one if a newer request has begun. The asset was kept
            // above all the same, so that it is released in its turn.
            if (root && ReferenceEquals(root, _loadingRoot))
            {
                if (asset.assetObject is SceneObject original)
                    ShowGoods(original.Clone(root));
                if (isLast)
                    SetInterior(root, cameraType);
            }
        }
        // Called for a part that failed to load as well, so that whoever counts parts doesn't wait
        // forever.
        _loadFinishCallback?.Invoke();
    }

    /// <summary>
    /// An asset already listed is neither added twice nor moved to the end: what counts is the
    /// first arrival, not the last use. With 20 in the list, a new one pushes out the oldest.
    /// </summary>
    void Keep(AssetBundleManager.AssetInfo asset)
    {
        if (_loadedInteriorAssetInfo.Contains(asset))
            return;
        if (_loadedInteriorAssetInfo.Count >= MaxAssetBundleNum)
        {
            InteriorManager.Instance?.ReleaseInteriorCacheData(_loadedInteriorAssetInfo[0]);
            _loadedInteriorAssetInfo.RemoveAt(0);
        }
        InteriorManager.Instance?.AddInteriorCacheData(asset);
        _loadedInteriorAssetInfo.Add(asset);
    }

    void ReleaseInteriors()
    {
        foreach (var asset in _loadedInteriorAssetInfo)
            InteriorManager.Instance?.ReleaseInteriorCacheData(asset);
        // Both Destroy and OnDestroy come here; the emptied list keeps the second call from
        // releasing anything twice.
        _loadedInteriorAssetInfo.Clear();
    }

    void SetInterior(SceneObject root, CameraType cameraType)
    {
        // At once, or the last piece would be measured with this one.
        DestroyModel();
        // Other types keep the turn that the player gave to the piece before.
        if (NonRotateSetTypes.Contains(_setType))
            _modelTransform.LocalRotation = Quaternion.Identity;
        // SetWeapon may have left it shifted along z.
        _modelTransform.LocalPosition = Vector3.Zero;
        root.SetParent(_modelTransform);
        (root.LocalPosition, root.LocalRotation, root.Active) = (Vector3.Zero, Quaternion.Identity, true);
        (_model3D, _loadingRoot) = (root, null);
        // Far from where characters are shown.
        _place = new(60, 0, 0);
        // Now rather than in OnLate, because Frame works with positions in the world.
        StayInPlace();
        root.SetLayer(Effect);

        var eye = _camera3D.Object;
        (eye.LocalPosition, eye.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        (_camera3D.FieldOfView, _camera3D.Near, _camera3D.Far) = (30, 1, 50);
        if (_setType is SetType.WallDesign or SetType.FloorDesign)
        {
            eye.LocalPosition = new(0, _setType == SetType.WallDesign ? 5.5f : 2, 5);
            eye.LocalRotation = Angles.About(Vector3.UnitY, 180) * Angles.About(Vector3.UnitX, 15);
        }
        else
            Frame(root, cameraType == CameraType.Far_A ? 1.6f : 1);
    }

    /// <summary>Moves the camera so far away that the whole piece is seen however it turns, a little from above.</summary>
    void Frame(SceneObject model, float share)
    {
        var (place, eye) = (_modelTransform.Position, _camera3D.Object);
        var bounds = MeasureInterior(place);
        // Half the angle of view in radians: 30 degrees give 15, or about 0.262.
        var half = _camera3D.FieldOfView * MathF.PI / 360;
        // In a picture taller than wide the width is the tighter limit, so the horizontal half
        // angle counts: at aspect 0.5, 15 degrees shrink to about 7.6. A rug uses it at any
        // aspect, which brings the camera nearer in a wide picture.
        if (_camera3D.Aspect < 1 || _setType == SetType.FloorRug)
            half = MathF.Atan(_camera3D.Aspect * MathF.Tan(half));
        // Half the diagonal of the box is the radius of a sphere that holds the piece in whatever
        // direction it turns.
        var radius = bounds.Size.Length() / 2;
        // At this distance the edge of the view just touches the sphere: radius 1 and 15 degrees
        // give about 3.86, and Far_A makes that 6.18.
        var distance = share * radius / MathF.Sin(half);

        // The camera moves along its own view and so looks away from the piece at first; the half
        // turn at the end makes it look back.
        eye.Position = model.Position + eye.Forward * distance + new Vector3(0, bounds.Center.Y - place.Y, 0);
        var orbit = Angles.About(-Vector3.UnitX, 15);
        var center = model.Position + bounds.Center - place;
        // Position and rotation take the same 15 degrees around the centre of the piece, so the
        // distance stays as computed.
        eye.Position = center + Vector3.Transform(eye.Position - center, orbit);
        eye.Rotation = orbit * eye.Rotation;
        eye.LocalRotation *= Angles.About(Vector3.UnitY, 180);
        // Reaches just to the far side of the sphere.
        _camera3D.Far = radius + distance;
    }

    Bounds MeasureInterior(Vector3 place)
    {
        if (_interiorBoundsDic.TryGetValue((_groupId, _variationId), out var known))
            return known;
        var turn = _modelTransform.LocalRotation;
        // The box follows the axes of the world, so a turned piece would measure too large, and
        // that size would then be remembered. The turn is put back below.
        _modelTransform.LocalRotation = Quaternion.Identity;
        var bounds = SceneObjectUtil.CalcObjectEdgeBounds(_modelTransform, _includeInactive);

        // What hangs on a wall has its origin far below, on the floor.
        if (_setType != SetType.WallSet)
            bounds = bounds.With(place);
        _modelTransform.LocalRotation = turn;
        return _interiorBoundsDic[(_groupId, _variationId)] = bounds;
    }

    /// <summary>The character on goods that show one.</summary>
    public void SetCharaGoodsCID(int cid)
    {
        // Goods already shown are cleared and not loaded again here; the new number counts from
        // the next part that arrives.
        DestroyGoods();
        _charaGoodsCID = cid;
    }

    public string GetGoodsNameByBundle() => _goodsInteriorList.Length > 0 ? _goodsInteriorList[0].GoodsName : "";

    void ShowGoods(SceneObject part)
    {
        _goodsInteriorList = [.. part.GetAllBelow<CharaGoodsInteriorBase>()];
        foreach (var goods in _goodsInteriorList)
            goods.Initialize();
        _charaGoodsCoroutine = StartRoutine(LoadGoods());
    }

    IEnumerator LoadGoods()
    {
        foreach (var goods in _goodsInteriorList)
        {
            goods.ClearAttr();
            yield return goods.LoadDataRoutine(_charaGoodsCID);
        }
    }

    void DestroyGoods()
    {
        // Stopped first, or the routine would go on loading into goods that are being destroyed.
        _charaGoodsCoroutine?.Stop();
        foreach (var goods in _goodsInteriorList)
            goods.DestroyGoods();
        _goodsInteriorList = [];
    }
}
