/*
 * Plain rows of the map tables, which daMap.createAreaInfo reads and daMap then looks up by id,
 * and the reward that a daPlaceInfo carries.
 */
namespace Veylorn;

public sealed class daWorldInfo
{
    public int id;
    public string name;
    public string text;
}

/// <summary>Where a place's background stands.</summary>
public sealed class daPlaceBGInfo
{
    public int id;
    public int x, y;
    public int ofs_x, ofs_y;
}

/// <summary>
/// Each id must be unique, because daMap.createAreaInfo builds a dictionary from these rows and a
/// duplicate throws.
/// </summary>
public sealed class daCharaPlace
{
    public int id;
    public string name;
}

public sealed class daPlaceReward
{
    public int id;
    public TreasureKind type;
    public int val;
}
