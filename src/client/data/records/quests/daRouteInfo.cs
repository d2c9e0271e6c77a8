namespace Veylorn;

/// <summary>A path between two places of an area, and the quest that is played along it.</summary>
public sealed class daRouteInfo
{
    public int areaId;
    public int from, to;
    public int battleBg;

    [Unbuilt("the quest on the route")] public bool events => false;
    [Unbuilt("the quest on the route")] public bool notifications => false;
    [Unbuilt("the quest on the route")] public void clearQuestCurrent() { }
}
