namespace Veylorn;

/// <summary>The vignettes of one category that may show now.</summary>
public sealed class VignetteCategoryData(VignetteData first)
{
    public VignetteData.Category category = first.v_category;
    public int priority = first.priority;
    public List<VignetteData> list = [first];

    public VignetteData GetVignetteData() => list[Rng.Range(0, list.Count)];
}
