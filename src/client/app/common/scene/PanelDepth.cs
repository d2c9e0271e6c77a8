namespace Veylorn;

/// <summary>Puts whole groups of panels above others. Panels of another tag than the group's keep their depth.</summary>
public static class PanelDepth
{
    const int Gap = 10;

    public static int GetLowestDepth(IReadOnlyList<Panel> panels) => Tagged(panels).Select(panel => panel.Depth).DefaultIfEmpty().Min();
    public static int GetHighestDepth(IReadOnlyList<Panel> panels) => Tagged(panels).Select(panel => panel.Depth).DefaultIfEmpty().Max();

    static IEnumerable<Panel> Tagged(IReadOnlyList<Panel> panels) => panels.Where(panel => panel.Object.Tag == panels[0].Object.Tag);

    /// <summary>Moves all panels here and below so that the lowest comes to that depth.</summary>
    public static void SetDepthToAllChildren(SceneObject? parent, int minDepth)
    {
        if (!parent || parent.GetAllBelow<Panel>() is not { Count: > 0 } panels)
            return;
        var up = minDepth - GetLowestDepth(panels);
        foreach (var panel in panels.Where(panel => panel.Object.Tag == parent.Tag))
            panel.Depth += up;
    }

    public static void SetDepthAboveParentAndSiblings(SceneObject? obj)
    {
        if (obj?.Parent is { } parent)
            SetDepthToAllChildren(obj, GetHighestDepth(parent.GetAllBelow<Panel>()) + Gap);
    }
}
