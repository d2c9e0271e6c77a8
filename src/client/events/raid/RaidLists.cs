namespace Veylorn;

/// <summary>What the short lists of both raids share.</summary>
static class RaidLists
{
    /// <summary>Brings a row to the top of the view, as far as the list reaches.</summary>
    public static void Focus(this ScrollView view, SceneObject row)
    {
        view.ResetPosition();
        var (centre, size) = view.Panel.Clip;
        var hidden = Math.Max(view.ContentBounds.Size.Y - size.Y + 2 * view.Panel.ClipSoftness.Y, 0);
        view.MoveRelative(new(0, Math.Clamp(centre.Y + size.Y / 2 - view.Panel.ClipSoftness.Y - Bounds.Of(row, view.Object).Max.Y, 0, hidden), 0));
    }

    /// <summary>One row for each entry, named by its place. Rows that stand are filled anew.</summary>
    public static void Refill<TRow, TEntry>(this List<TRow> rows, IReadOnlyList<TEntry> entries, string template, SceneObject parent, Action<TRow, TEntry> fill, string group = "")
        where TRow : Component
    {
        for (; rows.Count > entries.Count; rows.RemoveAt(rows.Count - 1))
            rows[^1].Object.DestroyNow();
        foreach (var (i, entry) in entries.Index())
        {
            if (i == rows.Count)
                rows.Add(Resources.Instantiate<TRow>(template, parent)!);
            rows[i].Object.Name = $"{group}{i:D3}_{typeof(TRow).Name}";
            fill(rows[i], entry);
        }
    }
}
