namespace Veylorn;

public static class CellLists
{
    /// <summary>Makes or destroys cells until there are so many. The first ones stay, and are numbered for a grid that sorts by name.</summary>
    public static void Resize<T>(this List<T> cells, int count, string template, SceneObject parent) where T : Component
    {
        while (cells.Count < count)
        {
            cells.Add(Resources.Instantiate<T>(template, parent)!);
            cells[^1].Object.Name = $"{cells.Count - 1:D2}_{Path.GetFileName(template)}";
        }
        foreach (var surplus in cells.Skip(count))
            surplus.Object.DestroyNow();
        cells.RemoveRange(count, cells.Count - count);
    }
}
