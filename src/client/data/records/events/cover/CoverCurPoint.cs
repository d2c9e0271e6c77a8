namespace Veylorn;

/// <summary>What the player holds of the three mop-up point kinds.</summary>
public sealed class CoverCurPoint
{
    public long point0, point1, point2;

    public void Clear() => point0 = point1 = point2 = -1;

    public long[] GetPointList() => [point0, point1, point2];

    public long GetPoint(int index) => GetPointList().ElementAtOrDefault(index);
}

public sealed class CoverResult
{
    public int cover_id;
    public string name = "";
    public string text = "";
    public int rank;
    public int point;
}

public sealed class CoverReward
{
    public ItemDetail[]? item_list;
}

/// <summary>A reward for points, waiting to be announced.</summary>
public sealed class CoverPointReward
{
    public TreasureKind type;
    public int id;
    public long val;

    public ItemDetail ToItemDetail() => new() { treasure = TreasureType.Normal, type = type, id = id, val = val };
}
