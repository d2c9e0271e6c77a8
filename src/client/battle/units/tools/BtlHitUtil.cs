using System.Numerics;

namespace Veylorn;

/// <summary>
/// Whether a unit is inside a shape, and the shapes that rows give as pairs of digits: XX the width or radius,
/// YY the depth, ZZ how far in front, all in tenths.
/// </summary>
public static class BtlHitUtil
{
    const int KeepX = 1, KeepZ = 2, KeepBoth = 3;

    /// <param name="charaRadiusRate">How much of the unit's body counts.</param>
    public static bool IsHit_Circle(CharaBehavior chara, Vector3 center, float radius, float charaRadiusRate) =>
        IsHit_Circle(chara, center, radius, charaRadiusRate, out _);

    public static bool IsHit_Circle(CharaBehavior chara, Vector3 center, float radius, float charaRadiusRate, out float length) =>
        (length = Vector3.Distance(chara.Position, center)) < chara.Radius * charaRadiusRate + radius;

    public static bool IsHit_Rect(CharaBehavior chara, HitRect rect, float charaRadiusRate) =>
        Math.Abs(chara.Position.X - rect.x) <= chara.Radius * charaRadiusRate + rect.width * 0.5f
        && Math.Abs(chara.Position.Z - rect.y) <= chara.Radius * charaRadiusRate + rect.height * 0.5f;

    /// <summary>Takes those who are outside off the list, and counts the rest.</summary>
    public static int CheckHitList_Circle(List<CharaBehavior> charaList, Vector3 center, float radius, float charaRadiusRate)
    {
        for (var i = charaList.Count - 1; i >= 0; i--)
            if (charaList[i] && !IsHit_Circle(charaList[i], center, radius, charaRadiusRate))
                charaList.RemoveAt(i);
        return charaList.Count;
    }

    public static int CheckHitList_Rect(List<CharaBehavior> charaList, HitRect rect, float charaRadiusRate)
    {
        for (var i = charaList.Count - 1; i >= 0; i--)
            if (charaList[i] && !IsHit_Rect(charaList[i], rect, charaRadiusRate))
                charaList.RemoveAt(i);
        return charaList.Count;
    }

    /// <summary>Here YY is how far in front the centre lies.</summary>
    public static Vector3 ConvXXYYtoCircle(int code, Vector3 position, bool facesLeft, bool clampX, out float radius)
    {
        radius = Math.Abs(code / 100) / 10f;
        position.X += Math.Abs(code % 100) / 10f * (facesLeft ? -1 : 1);
        return clampX ? position with { X = GroundManager.ClampPosX(position.X) } : position;
    }

    public static Vector3 ConvXXYYtoCircle(int code, CharaBehavior chara, bool clampX, out float radius) =>
        ConvXXYYtoCircle(code, chara.Position, chara.IsPlayer, clampX, out radius);

    public static HitRect ConvXXYYtoRect(int code, Vector3 position, bool facesLeft) => ConvXXYYZZVtoRect(code * 1000, position, facesLeft);
    public static HitRect ConvXXYYZZtoRect(int code, Vector3 position, bool facesLeft) => ConvXXYYZZVtoRect(code * 10, position, facesLeft);

    /// <summary>V keeps the rectangle on the field: 1 along the lanes, 2 across them, 3 both.</summary>
    public static HitRect ConvXXYYZZVtoRect(int code, Vector3 position, bool facesLeft)
    {
        var (width, depth, keep) = (Math.Abs(code / 100000) / 10f, Math.Abs(code / 1000 % 100) / 10f, Math.Abs(code % 10));
        var x = position.X + code / 10 % 100 / 10f * (facesLeft ? -1 : 1);
        return new(keep is KeepX or KeepBoth ? GroundManager.ClampPosX(x, width) : x,
            keep is KeepZ or KeepBoth ? GroundManager.ClampPosZ(position.Z, depth) : position.Z, width, depth);
    }

    /// <summary>Whether the target lies near the way from p1 to p0 on the ground. Of a way shorter than twice the range only the ends count.</summary>
    public static bool IsHit_P2PCircle(Vector3 p0, Vector3 p1, Vector3 target, float range, out float dist)
    {
        Vector2 way = Flat(p0 - p1), toTarget = Flat(target - p1);
        dist = toTarget.Length();
        if (dist < range)
            return true;
        dist = (toTarget - way).Length();
        if (dist < range)
            return true;
        var (length, along) = (way.Length(), Vector2.Dot(way, toTarget));
        if (length < 2 * range || along < 0 || along > length * length)
            return false;
        dist = Math.Abs(way.X * toTarget.Y - way.Y * toTarget.X) / length;
        return dist < range;
    }

    public static Vector2 Flat(Vector3 point) => new(point.X, point.Z);
}
