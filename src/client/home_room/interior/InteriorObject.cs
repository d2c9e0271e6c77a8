/*
 * Binds one item of the room to its model, its catalogue info and its user entry. init has to come
 * first: it sets the room, info and entry that the other members read, and gathers the goods,
 * gimmicks and colliders. Afterwards the object answers for its cells, its next turn and its name,
 * and draws the selection boxes from the colliders. InteriroDestroy marks it as gone and ends its
 * movement.
 */
using System.Numerics;
using static Veylorn.InteriorDefine;
using static Veylorn.InteriorUserData;
using static Veylorn.InteriorUserData.InteriorRotation;
using Cell = (int X, int Y);

namespace Veylorn;

/// <summary>A piece, a design or the rug as it stands in the room.</summary>
public sealed partial class InteriorObject : Component
{
    /// <summary>
    /// The order of turning in steps of 45 degrees. It needs a table because GetNextRot reaches the
    /// next quarter turn by adding 1 to the enum, so the enum itself does not run in this order.
    /// </summary>
    static readonly InteriorRotation[] EighthTurns = [Rot0, Rot45, Rot90, Rot135, Rot180, Rot225, Rot270, Rot315];

    InteriorManager _room;
    HeadquartersInteriorInfo _interiorInfo;
    InteriorUserDataInterior _userInteriorData;
    SceneObject _bundleObj;
    List<InteriorGimmickBase> _gimmickBaseList = [];
    List<BoxCollider> _interiorColliderList = [];
    /// <summary>
    /// Boxes and materials are filled and cleared together; the second list spares a search for the
    /// renderer at each change of colour.
    /// </summary>
    readonly List<SceneObject> _interiorSelectCubeList = [];
    readonly List<Material> _interiorSelectMaterialList = [];
    float _colorCounter;
    /// <summary>
    /// Set by InteriroDestroy and not taken back. A marked piece ignores taps and is not handed to
    /// the editor as the selection.
    /// </summary>
    bool _destroyFlag;

    public HeadquartersInteriorInfo Info => _interiorInfo;

    /// <summary>The three walls share one.</summary>
    public InteriorUserDataInterior Entry => _userInteriorData;

    public InteriorAssetBundleInfo BundleInfo { get; } = new();
    public SetType InteriorSettingType { get; private set; }

    public bool IsFloorInteriorType => InteriorSettingType is SetType.FloorSet or SetType.TableSet;
    public bool IsWallInteriorType => InteriorSettingType is SetType.WallSet or SetType.WallThickSet;
    public bool IsWallThick => InteriorSettingType == SetType.WallThickSet;
    public bool IsRugInteriorType => InteriorSettingType == SetType.FloorRug;
    public bool IsFloorType => InteriorSettingType == SetType.FloorDesign;
    public bool IsWallType => InteriorSettingType == SetType.WallDesign;

    /// <summary>Other pieces may stand on it, so much higher.</summary>
    public bool IsInteriorOnInterior => Info.IsInteriorFlag(HeadquartersInteriorInfo.InteriorFlag.InteriorOnInterior);
    public float HeightInteriorOnInterior => Info.elevation;

    /// <summary>
    /// Limited to one cell, since a larger footprint at 45 degrees would not fall on whole cells.
    /// </summary>
    public bool IsInteriorRotation45 => Info is { width: 1, height: 1 } && Info.IsInteriorFlag(HeadquartersInteriorInfo.InteriorFlag.Rotation45);

    /// <summary>
    /// An unknown group gives None, for which none of the type properties above is true.
    /// </summary>
    public static SetType GetInteriorSetType(int groupId) => DataManager.headquartersInterior.GetInteriorGroup(groupId)?.type ?? SetType.None;
    public static string NameOf(HeadquartersInteriorInfo info) => $"{DataManager.headquartersInterior.GetInteriorGroup(info.group_id)?.name}・{info.name}";

    /// <param name="model">A piece's hangs below this object, which stands on the entry's cell.</param>
    public InteriorObject init(InteriorManager room, SceneObject model, HeadquartersInteriorInfo info, InteriorUserDataInterior entry)
    {
        _room = room;
        _bundleObj = model;
        _interiorInfo = info;
        _userInteriorData = entry;
        InteriorSettingType = GetInteriorSetType(info.group_id);
        // The search starts at this object and not at the model, so a piece's model must already
        // hang below it when init is called.
        _goodsInteriorList = Object.GetAllBelow<CharaGoodsInteriorBase>();
        _goodsInteriorList.ForEach(static goods => goods.Initialize());
        _gimmickBaseList = Object.GetAllBelow<InteriorGimmickBase>();
        SearchCollider();
        return this;
    }

    public IReadOnlyList<InteriorGimmickBase> GetGimmickList() => _gimmickBaseList;

    /// <summary>The floor cells under it; for what hangs on a wall, those in front of it.</summary>
    public Cell[] GetRoomArea() => Entry.IsOnWall
        ? _room.CreateWallThickSetInteriorFloorPosData(Info.width, Entry.x, Entry.pl)
        : InteriorManager.CreateRotationPos(Info.width, Info.height, Entry.x, Entry.y, Entry.rot);

    /// <summary>Its cell that is nearest to a point; for designs and rugs, the cell under the point.</summary>
    public Cell GetNearPos2D(Vector3 point) => (IsFloorInteriorType || IsWallInteriorType) && GetRoomArea() is { Length: > 0 } area
        ? area.MinBy(cell => Vector3.DistanceSquared(_room.ConvertRoom2Dto3D(cell), point))
        : _room.Convert3DtoRoom2D(point);

    /// <summary>
    /// Both ways of turning wrap round: in eighths, Rot315 is index 7 and (7 + 1) % 8 leads to
    /// Rot0; in quarters, whatever is not below Rot270 goes to Rot0. A value from Max upwards is
    /// returned unchanged.
    /// </summary>
    public InteriorRotation GetNextRot(bool isRotation45) =>
        Entry.rot >= Max ? Entry.rot
        : isRotation45 ? EighthTurns[(Array.IndexOf(EighthTurns, Entry.rot) + 1) % EighthTurns.Length]
        : Entry.rot < Rot270 ? Entry.rot + 1 : Rot0;

    /// <summary>
    /// Plain goods get a prefix, and goods with a character get its title and name. TrimStart takes
    /// away the space that an empty title leaves in front. Without a goods name, or with no
    /// character name on goods that are not plain, the catalogue name is used.
    /// </summary>
    public string GetInteriorName() => Goods switch
    {
        { GoodsName: not "", IsPlain: true } => "素色的" + Goods.GoodsName,
        { GoodsName: not "", TargetCharaName: not "" } => $"{Goods.GoodsName}『{$"{Goods.TargetCharaTitle} {Goods.TargetCharaName}".TrimStart()}』",
        _ => NameOf(Info),
    };

    public void SendSignalGimmickEnable(bool isShown)
    {
        foreach (var gimmick in _gimmickBaseList)
            if (isShown)
                gimmick.SendSignalObjectEnable();
            else
                gimmick.SendSignalObjectDisable();
    }

    public void InteriroDestroy()
    {
        _destroyFlag = true;
        // A piece that is retired in the middle of a move would otherwise go on being moved by the
        // room's event.
        _room.InteriorObjectUpdateEvent -= UpdateFunc;
        _goodsInteriorList.ForEach(static goods => goods.DestroyGoods());
    }

    /// <summary>
    /// Replaces the whole list, so it has to run again whenever the model's colliders change, and
    /// before CreateSelectCube.
    /// </summary>
    public void SearchCollider() => _interiorColliderList = _bundleObj.GetAllBelow<BoxCollider>();

    /// <summary>A box of light around each collider.</summary>
    public void CreateSelectCube()
    {
        // Selecting the same piece twice must not stack a second set of boxes.
        DestroySelectCube();
        if (InteriorEditManager.Instance?.SelectCubeObject is not { } original)
            return;
        foreach (var collider in _interiorColliderList.Where(static collider => collider))
        {
            // The box becomes a child of the collider's object, so the collider's centre and size
            // fit without conversion. The extra 0.001 keeps its faces just off those of the
            // collider.
            var cube = original.Clone(collider.Object);
            (cube.LocalPosition, cube.LocalScale, cube.Active) = (collider.Center, collider.Size + new Vector3(0.001f), true);
            _interiorSelectCubeList.Add(cube);
            _interiorSelectMaterialList.Add(cube.Get<Renderer>()!.Material!);
        }
    }

    public void DestroySelectCube()
    {
        _interiorSelectCubeList.ForEach(static cube => cube.Destroy());
        _interiorSelectCubeList.Clear();
        _interiorSelectMaterialList.Clear();
    }

    public void ChangeColorSelectCube(Color color)
    {
        foreach (var material in _interiorSelectMaterialList)
            material.Color = color;
    }

    public void UpdataSelectCubeColor()
    {
        // The counter gains 0.6 a second and wraps at 1. The absolute sine peaks twice in each
        // round, so the alpha pulses 1.2 times a second: 0.3 at counter 0, 0.45 at 0.25 and 0.3
        // again at 0.5. Only the alpha changes; the rest of the colour comes from the first box
        // and is given to them all.
        _colorCounter = (_colorCounter + Time.Delta * 0.6f) % 1;
        if (_interiorSelectMaterialList is [var material, ..])
            ChangeColorSelectCube(material.Color.WithAlpha(MathF.Abs(MathF.Sin(MathF.Tau * _colorCounter)) * 0.15f + 0.3f));
    }
}
