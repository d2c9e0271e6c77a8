/*
 * Describes a shop with its point kind, and looks up the player's balance of a kind by its number.
 */
namespace Veylorn;

/// <summary>One shop and the points that it takes.</summary>
public sealed class ExchangeShopSingle
{
    public int shop_id;
    public int point_type;
    public string point_name = "";
    public string point_unit = "";
    public string name = "";
    public string icon_bndl = "";

    /// <summary>
    /// Sizes count from 0 but the suffix from 1, in two digits: size 0 ends in _01.
    /// </summary>
    public string GetIcon(int size) => $"{icon_bndl}_{size + 1:D2}";

    public string GetPointShopName() => name;
}

/// <summary>What the player holds of the four point kinds.</summary>
public sealed class ExchangeUserData
{
    public long point_type1, point_type2, point_type3, point_type4;

    public long GetPoint(int pointTypeId)
    {
        // An id outside 1 to 4 is logged and counts as 0 points.
        switch (pointTypeId)
        {
            case 1: return point_type1;
            case 2: return point_type2;
            case 3: return point_type3;
            case 4: return point_type4;
        }
        DebugUtils.LogError("Point get error! PointTypeId is Invalid.");
        return 0;
    }
}
