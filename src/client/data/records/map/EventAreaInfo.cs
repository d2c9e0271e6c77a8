namespace Veylorn;

/// <summary>One event of an event area.</summary>
[Unbuilt("the rest of the record")]
public sealed partial class EventAreaInfo
{
    public int id;
    public int area_id;
}
