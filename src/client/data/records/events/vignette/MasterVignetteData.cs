namespace Veylorn;

/// <summary>All vignettes; the home screen shows one category at a time.</summary>
public sealed class MasterVignetteData
{
    public VignetteData[]? vignette;
    public VignetteMotionData[]? vignette_motion;

    /// <summary>The categories that have something to show, the most important first; null when none has.</summary>
    public VignetteCategoryData[]? GetVignetteDataList()
    {
        var categories = new List<VignetteCategoryData>();
        foreach (var data in vignette ?? [])
            if (data.enable())
                AddCategoryList(categories, data);
        if (categories.Count == 0)
            return null;
        categories.Sort(ComparePriority);
        return [.. categories];
    }

    /// <summary>The vignette to show: from the next or previous category, or from a drawn one at first.</summary>
    public VignetteData? GetVignetteData(int direction)
    {
        if (GetVignetteDataList() is not { } categories)
            return null;
        var client = DataManager.clientData;
        if (client.vignetteIndex == -1)
            client.vignetteIndex = DrawCategory(categories);
        else
            client.vignetteIndex = (client.vignetteIndex + direction) switch
            {
                < 0 => categories.Length - 1,
                var next => next < categories.Length ? next : 0,
            };
        return categories[client.vignetteIndex].GetVignetteData();
    }

    public VignetteMotionData? GetVignetteMotionData(int motionId) =>
        vignette_motion?.FirstOrDefault(motion => motion.v_motionid == motionId);

    public static int ComparePriority(VignetteCategoryData a, VignetteCategoryData b) =>
        (b.priority, a.category).CompareTo((a.priority, b.category));

    static void AddCategoryList(List<VignetteCategoryData> categories, VignetteData data)
    {
        if (categories.Find(held => held.category == data.v_category) is { } category)
            category.list.Add(data);
        else
            categories.Add(new(data));
    }

    // A category is as likely as its priority; the first one has a draw more than its share.
    static int DrawCategory(VignetteCategoryData[] categories)
    {
        var drawn = Rng.Range(0, categories.Sum(category => category.priority));
        var sum = 0;
        return Math.Max(0, Array.FindIndex(categories, category => (sum += category.priority) >= drawn));
    }
}
