namespace Veylorn;

/// <summary>All edge bars of the present screen, for whoever must hide them or ask for their menus.</summary>
public static class PanelCommonEdgeStaticHolder
{
    static readonly List<WeakReference<PanelCommonEdge>> s_commonEdgeList = [];

    public static void AddCommonEdge(PanelCommonEdge? bar)
    {
        if (bar && !Live().Contains(bar))
            s_commonEdgeList.Add(new(bar));
    }

    public static void RemoveCommonEdge(PanelCommonEdge? bar)
    {
        UpdateReference();
        s_commonEdgeList.RemoveAll(r => r.TryGetTarget(out var target) && ReferenceEquals(target, bar));
    }

    /// <summary>Forgets the bars that are gone.</summary>
    public static void UpdateReference() => s_commonEdgeList.RemoveAll(r => !r.TryGetTarget(out var bar) || !bar);

    public static void HideMainMenu(bool hide)
    {
        foreach (var bar in Live())
            bar.Object.Active = !hide;
    }

    public static bool IsDispWindow() => Live().Exists(bar => bar.panelCommonMenu is { IsDispWindow: true } menu && menu);

    static List<PanelCommonEdge> Live()
    {
        UpdateReference();
        return s_commonEdgeList.ConvertAll(r => r.TryGetTarget(out var bar) ? bar : null!);
    }
}
