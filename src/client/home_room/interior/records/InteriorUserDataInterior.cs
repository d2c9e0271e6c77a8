using static Veylorn.InteriorDefine;
using static Veylorn.InteriorUserData;
using static Veylorn.LayoutText;

namespace Veylorn;

/// <summary>One entry of a layout: a design, the rug or a piece, and where it stands.</summary>
public sealed class InteriorUserDataInterior
{
    /// <summary>The group and the variation.</summary>
    public int gid, id;

    /// <summary>The cell about which a piece turns; on a wall, x counts along that wall.</summary>
    public int x, y;

    public InteriorRotation rot;
    public InteriorPlace pl;

    /// <summary>Whom goods show, and how.</summary>
    public int cid;
    public long attr;

    public InteriorGimmickData[]? gmk;

    /// <summary>While the room stands.</summary>
    public InteriorObject? ParentInterior { get; private set; }

    public bool IsOnWall => pl is InteriorPlace.OnLeftWall or InteriorPlace.OnRightWall or InteriorPlace.OnCenterWall;

    IEnumerable<InteriorGimmickBase> Gimmicks => ParentInterior ? ParentInterior.GetGimmickList().Where(static gimmick => gimmick) : [];

    public (int X, int Y) GetPos2D() => (x, y);

    /// <summary>For a piece that comes out of storage.</summary>
    public InteriorUserDataInterior SetData(HeadquartersInteriorInfo info)
    {
        gid = info.group_id;
        id = info.variation_id;
        x = 0;
        y = 0;
        rot = InteriorRotation.Rot0;
        cid = 0;
        attr = 0;
        pl = InteriorObject.GetInteriorSetType(gid) switch
        {
            SetType.FloorSet or SetType.TableSet => InteriorPlace.OnFloor,
            SetType.WallSet or SetType.WallThickSet => InteriorPlace.OnCenterWall,
            SetType.WallDesign => InteriorPlace.Wall,
            SetType.FloorDesign => InteriorPlace.Floor,
            SetType.FloorRug => InteriorPlace.Rug,
            _ => pl,
        };
        return this;
    }

    /// <summary>Ties the entry to its piece, whose scripts take up their saved state.</summary>
    public void InitInteriorObject(InteriorObject? piece)
    {
        ParentInterior = piece;
        foreach (var gimmick in Gimmicks.Where(static gimmick => gimmick.IsSavedParam))
            foreach (var saved in gmk ?? [])
                if (saved is not null && gimmick.LoadSaveGimmickParam(saved))
                    break;
    }

    public void UpdateGimmickSaveData() =>
        gmk = Gimmicks.Any() ? [.. Gimmicks.Select(static gimmick => gimmick.CreateGimmickSaveData()).OfType<InteriorGimmickData>()] : null;

    public InteriorUserDataInterior Clone()
    {
        var copy = (InteriorUserDataInterior)MemberwiseClone();
        copy.gmk = gmk?.OfType<InteriorGimmickData>().Select(static saved => saved.Clone()).ToArray();
        return copy;
    }

    /// <summary>The scripts' state is that of the piece as it stands now.</summary>
    internal string ToJson() => Members(
        ("gid", Number(gid)), ("id", Number(id)), ("rot", Number((int)rot)), ("x", Number(x)), ("y", Number(y)), ("pl", Number((int)pl)),
        ("cid", Number(cid)), ("attr", Number(attr)), ("gmk", List(Gimmicks.Select(static gimmick => gimmick.GimmickSaveParam()))));
}
