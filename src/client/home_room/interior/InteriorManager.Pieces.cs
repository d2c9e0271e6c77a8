using System.Numerics;
using static Veylorn.AssetBundleManager;
using static Veylorn.InteriorDefine;
using static Veylorn.InteriorUserData;

namespace Veylorn;

// Pieces come and go.
public sealed partial class InteriorManager
{
    /// <summary>Makes one wall, the floor or the rug, in place of the last one.</summary>
    public InteriorObject? subFinishLoadFloorWall(InteriorPlace part, AssetInfo asset, HeadquartersInteriorInfo? info, InteriorUserDataInterior entry)
    {
        if (Anchor(part) is not { } anchor || asset.assetObject is not SceneObject original)
            return null;
        if (Design(part) is { } old)
            DeleteInteriorRoom(old);
        if (info is null)
        {
            DebugUtils.LogError("MasterData is null." + asset.assetName);
            return null;
        }
        var piece = Slot(part) = CreateInteriorObjectWallFloor(original.Clone(anchor), info, entry, part);
        return Admit(piece, asset);
    }

    /// <summary>None when the piece can't stand where its entry says.</summary>
    public InteriorObject? FinishLoadInteriorData((int Group, int Variation) ids, AssetInfo asset, HeadquartersInteriorInfo info, InteriorUserDataInterior entry)
    {
        if (subCreateInterior(ids, asset, info, entry) is not { } piece)
            return null;
        if (subCreateInteriorSettingData(piece))
            return Admit(piece, asset);
        piece.Object.DestroyNow();
        return null;
    }

    /// <summary>The piece goes to the first free place, and takes up no cells until the player sets it down.</summary>
    public InteriorObject? CreateInteriorFromStorage((int Group, int Variation) ids, AssetInfo asset, HeadquartersInteriorInfo info)
    {
        var entry = new InteriorUserDataInterior().SetData(info);
        if (subCreateInterior(ids, asset, info, entry) is not { } piece)
            return null;
        var (cell, turn, place) = SearchInteriorSpace(piece);
        if (turn != InteriorRotation.Max && (cell, turn, place) != (entry.GetPos2D(), entry.rot, entry.pl))
            SetAnimationInteriorPositionRotation(piece, cell.X, cell.Y, turn, place);
        return Admit(piece, asset);
    }

    public void DeleteInteriorRoom(InteriorObject piece)
    {
        subDeleteInteriorSetting(piece);
        _interiorList.Remove(piece);
        foreach (var part in DesignParts)
            if (ReferenceEquals(Slot(part), piece))
                Slot(part) = null;
        Retire(piece);
        piece.Object.Active = false;
        piece.Object.Destroy();
    }

    /// <param name="keepDesigns">Walls and floor stay; the rug does not.</param>
    public void AllDeleteInteriorRoom(bool keepDesigns)
    {
        foreach (var piece in _interiorList.FindAll(piece => !keepDesigns || !(piece.IsWallType || piece.IsFloorType)))
            DeleteInteriorRoom(piece);
    }

    /// <summary>What was set down last is built last, so after all that it may stand on.</summary>
    public void InteriorLastInsert(InteriorObject piece)
    {
        if (_interiorList.Remove(piece))
            _interiorList.Add(piece);
    }

    public void DestroyAllSelectCube() => _interiorList.ForEach(static piece => piece.DestroySelectCube());

    public static void SetInteriorTag(SceneObject node, string tag)
    {
        node.Tag = tag;
        foreach (var child in node.Children)
            SetInteriorTag(child, tag);
    }

    /// <summary>What lies under a point of the screen, the nearest first, as far as no button guards it.</summary>
    public static IEnumerable<RayHit> HitsAt(Camera camera, Vector2 point, float reach, RayHit[] buffer) =>
        buffer.Take(Physics.Cast(camera.ScreenRay(point), buffer, reach)).OrderBy(static hit => hit.Distance)
            .TakeWhile(static hit => !hit.Object.Name.StartsWith("ButtonGuard", StringComparison.Ordinal));

    public static InteriorObject? searchParentInteriorObject(SceneObject? node) => SearchTaggedParent<InteriorObject>(node);

    /// <summary>The nearest component at or above a node, as far as the nodes belong to furniture.</summary>
    public static T? SearchTaggedParent<T>(SceneObject? node) where T : Component
    {
        for (; node is { Tag: TagInterior }; node = node.Parent)
            if (node.Get<T>() is { } found)
                return found;
        return null;
    }

    InteriorObject Admit(InteriorObject piece, AssetInfo asset)
    {
        SetInteriorTag(piece.Object, TagInterior);
        piece.BundleInfo.Hold(asset);
        InteriorGimmickManager.Instance?.SearchGimmickBehavior(piece);
        _interiorList.Add(piece);
        piece.Entry.InitInteriorObject(piece);
        return piece;
    }

    static void Retire(InteriorObject piece)
    {
        InteriorGimmickManager.Instance?.DestroySearchGimmickObject(piece.Object);
        piece.BundleInfo.Release();
        piece.InteriroDestroy();
    }

    /// <summary>Walls and floor reach far beyond what is seen of them, so that a dragged piece never loses them.</summary>
    InteriorObject CreateInteriorObjectWallFloor(SceneObject model, HeadquartersInteriorInfo info, InteriorUserDataInterior entry, InteriorPlace part)
    {
        const float Thin = 0.01f, High = 30;
        var (width, depth) = (MasuLength * BaseData.RoomSize.X, MasuLength * BaseData.RoomSize.Y);
        if (part != InteriorPlace.Rug)
        {
            var collider = model.Add<BoxCollider>();
            (collider.Center, collider.Size) = part switch
            {
                InteriorPlace.Floor => (new Vector3(0, -0.015f, 0), new Vector3(2 * width, Thin, 2 * depth)),
                InteriorPlace.LeftWall => (new((width + Thin) / 2, 0, 0), new(Thin, High, depth)),
                InteriorPlace.RightWall => (new(-(width + Thin) / 2, 0, 0), new(Thin, High, depth)),
                _ => (new(0, 0, -(depth + Thin) / 2), new(width, High, Thin)),
            };
        }
        var piece = model.Add<InteriorObject>().init(this, model, info, entry);
        BaseData.MergeBaseData(piece);
        return piece;
    }

    /// <summary>A piece whose bundle is another one's is not made.</summary>
    InteriorObject? subCreateInterior((int Group, int Variation) ids, AssetInfo asset, HeadquartersInteriorInfo info, InteriorUserDataInterior entry)
    {
        if (ids != (info.group_id, info.variation_id) || asset.assetObject is not SceneObject original
            || Anchor(InteriorPlace.OnFloor) is null || Walls.Any(wall => Anchor(wall) is null))
            return null;
        var piece = CreateInteriorObject(original, info, entry);
        SetInteriorPositionRotation(piece, entry.x, entry.y, entry.rot, entry.pl);
        return piece;
    }

    /// <summary>The holder stands on the entry's cell, the model in the middle of all its cells.</summary>
    InteriorObject CreateInteriorObject(SceneObject original, HeadquartersInteriorInfo info, InteriorUserDataInterior entry)
    {
        var holder = new SceneObject(original.Name, Anchor(entry.pl));
        var model = original.Clone(holder);
        var (width, depth) = (MasuLength * Math.Max(1, info.width), MasuLength * Math.Max(1, info.height));
        var forward = !entry.IsOnWall ? (depth - MasuLength) / 2 : InteriorObject.GetInteriorSetType(info.group_id) == SetType.WallThickSet ? depth / 2 : 0;
        (model.LocalPosition, model.LocalScale) = (new((MasuLength - width) / 2, 0, forward), Vector3.One);
        if (entry.IsOnWall)
            model.SetLayer(HeadquartersBaseData.LayerHung);
        return holder.Add<InteriorObject>().init(this, model, info, entry);
    }
}
