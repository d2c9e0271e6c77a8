namespace Veylorn;

/// <summary>An area of the first map.</summary>
[Unbuilt("the panel")]
public sealed partial class PanelAreaMap
{
    /// <summary>The next visit shows a route opening.</summary>
    public static bool _setRouteOpenEffect = true, _setRouteOpenReward;
}
